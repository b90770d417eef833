/** Reminders the user writes, each shown once a day at its time while the app runs. */
import { ART2 } from '../runtime/art'
import { own, row, toggle } from '../runtime/controls'
import { dayKey, now } from '../runtime/days'
import { redraw, type View } from '../runtime/router'
import { keep, noteBox, toast } from '../runtime/sheet'
import { store } from '../runtime/store'
import { storedList } from '../runtime/stored'
import { $, $$, esc, pad, vib } from '../runtime/text'
import { EN } from '../runtime/translation/lang'

/** Its text, and its time of day as 21:30. */
export type Reminder = { id: string; t: string; h: string; on: boolean }

/** The one reminder that the app words itself: the daily portion of the Quran. */
export const WIRD = 'wird'

export function myRem(): Reminder[] {
  return (storedList('myRem') as Reminder[])
    .filter(r => [r?.id, r?.t, r?.h].every(field => typeof field === 'string') && /^\d\d:\d\d$/.test(r.h))
    .map(r => ({ ...r, on: !!r.on }))
}

export const saveRem = (list: Reminder[]) => keep('myRem', list)

const reminderRow = (r: Reminder) =>
  row({
    title: r.id === WIRD ? `<bdi>${esc(r.t)}</bdi>` : own(r.t),
    line: `كل يوم · ${r.h}`,
    end: `${toggle(EN ? 'مفعّل' : 'تشغيل', r.on, { 'data-remon': r.id })}
      <button type="button" class="round" aria-label="حذف" data-remdel="${esc(r.id)}">✕</button>`,
  })

const noneYet = () => `<div class="card remnone"><img src="${ART2('empty-reminders')}" alt="">
  <p class="ref">لا تذكيرات بعد. اكتب أول تذكير، وسيصلك في وقته كل يوم.</p></div>`

function add() {
  const t = $<HTMLInputElement>('#remT')!.value.trim()
  const h = $<HTMLInputElement>('#remH')!.value
  if (!t || !h) return toast('اكتب التذكير واختر وقته')
  if (!saveRem([...myRem(), { id: Date.now().toString(36), t, h, on: true }])) return
  toast('أُضيف التذكير')
  redraw('reminders')
}

export const reminders: View = {
  title: () => 'تذكيراتي',
  render() {
    const list = myRem()
    return `<p class="ref">اكتب ما تريد أن يذكّرك به التطبيق، واختر وقته، فيصلك كل يوم.</p>
      <form class="card remform" novalidate>
        <label class="remfield">التذكير<input class="field" id="remT" maxlength="80" autocomplete="off" placeholder="مثل: اقرأ سورة الملك قبل النوم"></label>
        <label class="remfield">الوقت<input class="field" id="remH" type="time" value="21:30"></label>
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
      del.addEventListener('click', () => {
        if (saveRem(myRem().filter(r => r.id !== del.dataset.remdel))) redraw('reminders')
      })
  },
}

/** Reminders whose minute has come, each with the mark of its day, until there is room to show them. */
const waiting = new Map<string, string>()

function fire() {
  const date = now()
  const time = `${pad(date.getHours())}:${pad(date.getMinutes())}`
  for (const { id, t, h, on } of myRem()) {
    if (h === time) waiting.set(id, `rem:${dayKey(date)}:${id}`)
    const mark = waiting.get(id)
    if (!mark || !on || store.get(mark, false)) {
      waiting.delete(id)
      continue
    }
    const box = noteBox(t, 'تذكيرك')
    if (!box) continue
    box.querySelector('b')!.toggleAttribute('data-ar', id !== WIRD)
    store.set(mark, true)
    vib([30, 40, 30])
  }
}

export function start() {
  setInterval(fire, 20_000)
}
