/** The settings of the day's message. */
import { onPress, row, segment, toggle } from '../../runtime/controls'
import { redraw } from '../../runtime/router'
import { keep } from '../../runtime/sheet'
import { store } from '../../runtime/store'
import { esc, pressOnly } from '../../runtime/text'
import { dmMode, dmOn, dmOpen } from '../message'
import { dmRec, dmReciters } from '../messagevoice'
import type { Group } from './groups'

const TITLE = 'رسالة اليوم من القرآن'

const auto = () => store.get<unknown>('dmAuto', true) !== false

const choices = () => `<div>${segment('mode', dmMode(), [
  ['noon', 'مرة بعد الظهر'],
  ['day', 'أول فتح في اليوم'],
  ['open', 'كل مرة أفتح التطبيق'],
])}</div>
  ${row({ title: 'اقرأها لي بصوت الشيخ', line: 'تبدأ التلاوة وحدها مع ظهور الرسالة', end: toggle('التلاوة التلقائية', auto(), { id: 'dmAuto' }) })}
  <div><select class="field" id="dmRecSel" aria-label="القارئ">${dmReciters().map(
    ([key, name]) => `<option value="${key}" ${key === dmRec() ? 'selected' : ''}>${esc(name)}</option>`,
  )}</select></div>`

export const message: Group = {
  title: TITLE,
  icon: 'book',
  html: () => `${row({ title: 'اعرض آية عند فتح التطبيق', line: 'تذكير بالآخرة وبالعمل الصالح، ثم «بسم الله، نبدأ اليوم»', end: toggle(TITLE, dmOn(), { id: 'dmOn' }) })}
    ${dmOn() ? choices() : ''}
    <div><button type="button" class="btn soft" id="dmTry">اعرض رسالة اليوم</button></div>`,
  wire(body) {
    onPress(body, {
      '#dmOn': () => {
        keep('dmOn', !dmOn())
        redraw()
      },
      '#dmAuto': button => {
        keep('dmAuto', !auto())
        button.ariaChecked = String(auto())
      },
      '[data-mode]': button => keep('dmMode', button.dataset.mode) && pressOnly(button),
      '#dmTry': () => dmOpen(true),
    })
    const reciter = body.querySelector<HTMLSelectElement>('#dmRecSel')
    reciter?.addEventListener('change', () => keep('dmRec', reciter.value))
  },
}
