/** The page where the user writes reminders, and switches them on and off. */
import './reminders-view.css'
import { ART2 } from '../runtime/art'
import { own, row, toggle } from '../runtime/controls'
import { takeOut } from '../runtime/question'
import { redraw, type View } from '../runtime/router'
import { toast } from '../runtime/sheet'
import { dayWith } from '../runtime/stored'
import { $, $$, esc } from '../runtime/text'
import { EN } from '../runtime/translation/lang'
import { clockTime, myRem, type Reminder, saveRem, WHERE_SHOWN, WIRD } from './reminders'

const reminderRow = (r: Reminder, i: number) =>
  row({
    title: `<span id="remWords${i}">${r.id === WIRD ? `<bdi>${esc(r.t)}</bdi>` : own(r.t)}</span>`,
    line: `كل يوم · ${clockTime(r.h)}`,
    end: `${toggle(EN ? 'مفعّل' : 'تشغيل', r.on, { 'data-remon': r.id, 'aria-describedby': `remWords${i}` })}
      <button type="button" class="round" aria-label="حذف" aria-describedby="remWords${i}" data-remdel="${esc(r.id)}">✕</button>`,
  })

const noneYet = () => `<div class="card nothing"><img src="${ART2('empty-reminders')}" alt="">
  <p>لا تذكيرات بعد. اكتب أول تذكير، وسيصلك في وقته كل يوم.</p></div>`

/** The time that is offered. */
const USUAL = '21:30'

function add() {
  const t = $<HTMLInputElement>('#remT')!.value.trim()
  const h = $<HTMLInputElement>('#remH')!.value
  if (!t || !h) return toast('اكتب التذكير واختر وقته')
  if (!saveRem([...myRem(), { id: Date.now().toString(36), t, h, on: true }])) return
  toast('أُضيف التذكير')
  $<HTMLInputElement>('#remT')!.value = ''
  $<HTMLInputElement>('#remH')!.value = USUAL
  redraw('reminders')
}

function remove(id: string) {
  const at = myRem().findIndex(r => r.id === id)
  takeOut('حُذف التذكير', at, myRem, saveRem)
}

export const reminders: View = {
  root: 'in-reminders',
  title: () => 'تذكيراتي',
  moment: dayWith('myRem'),
  render() {
    const list = myRem()
    return `<p class="lead">اكتب ما تريد أن يذكّرك به التطبيق، واختر وقته، فيصلك كل يوم.</p>
      <p class="ref">${WHERE_SHOWN}</p>
      <form class="card writing remform" novalidate>
        <label for="remT">التذكير</label>
        <input class="field" id="remT" data-draft="reminder" maxlength="80" autocomplete="off" placeholder="مثل: اقرأ سورة الملك قبل النوم">
        <label for="remH">الوقت</label><input class="field" id="remH" data-draft="reminderTime" type="time" value="${USUAL}">
        <button class="btn" id="remAdd">أضف التذكير</button></form>
      ${list.length ? `<div class="list remlist">${list.map(reminderRow).join('')}</div>` : noneYet()}`
  },
  after() {
    $('.remform')!.addEventListener('submit', e => {
      e.preventDefault()
      add()
    })
    for (const sw of $$('#main [data-remon]'))
      sw.addEventListener('click', () => {
        const on = sw.ariaChecked !== 'true'
        if (saveRem(myRem().map(r => (r.id === sw.dataset.remon ? { ...r, on } : r))))
          sw.ariaChecked = String(on)
      })
    for (const del of $$('#main [data-remdel]'))
      del.addEventListener('click', () => remove(del.dataset.remdel!))
  },
}
