/** Reminders the user writes, each shown once a day at its time while the app runs. */
import { dayKey, now } from '../runtime/days'
import { redraw, type View } from '../runtime/router'
import { noteBox, toast } from '../runtime/sheet'
import { store } from '../runtime/store'
import { $, $$, esc, pad, vib } from '../runtime/text'

export type Reminder = { id: string; t: string; h: string; on: boolean }

export function myRem(): Reminder[] {
  const kept = store.get<unknown>('myRem', [])
  return Array.isArray(kept) ? kept.filter(r => typeof r?.id === 'string' && typeof r.t === 'string') : []
}

const row = (r: Reminder) => `<div class="row"><span class="grow"><b data-ar dir="auto">${esc(r.t)}</b>
  <small>كل يوم · ${esc(r.h)}</small></span>
  <button type="button" class="sw" role="switch" aria-label="تشغيل" aria-checked="${r.on}" data-remon="${esc(r.id)}"></button>
  <button type="button" class="round" aria-label="حذف" data-remdel="${esc(r.id)}">✕</button></div>`

function add() {
  const t = $<HTMLInputElement>('#remT')!.value.trim()
  const h = $<HTMLInputElement>('#remH')!.value
  if (!t || !h) return toast('اكتب التذكير واختر وقته')
  if (!store.set('myRem', [...myRem(), { id: Date.now().toString(36), t, h, on: true }])) return
  toast('أُضيف التذكير')
  redraw('reminders')
}

export const reminders: View = {
  title: () => 'تذكيراتي',
  render() {
    const list = myRem()
    return `<p class="ref">اكتب ما تريد أن يذكّرك به التطبيق، واختر وقته، فيصلك كل يوم.</p>
      <div class="card form">
        <label>التذكير<input class="field" id="remT" maxlength="80" placeholder="مثل: اقرأ سورة الملك قبل النوم"></label>
        <label>الوقت<input class="field" id="remH" type="time" value="21:30"></label>
        <button type="button" class="btn wide" id="remAdd">أضف التذكير</button></div>
      ${list.length ? `<div class="list">${list.map(row).join('')}</div>` : ''}`
  },
  after() {
    $('#remAdd')!.addEventListener('click', add)
    for (const sw of $$('#main [data-remon]'))
      sw.addEventListener('click', () => {
        const list = myRem().map(r => (r.id === sw.dataset.remon ? { ...r, on: !r.on } : r))
        store.set('myRem', list)
        sw.setAttribute('aria-checked', String(list.find(r => r.id === sw.dataset.remon)?.on ?? false))
      })
    for (const del of $$('#main [data-remdel]'))
      del.addEventListener('click', () => {
        store.set(
          'myRem',
          myRem().filter(r => r.id !== del.dataset.remdel),
        )
        redraw('reminders')
      })
  },
}

/** A reminder that another notice kept away comes at the next look within its minute. */
function fire() {
  const date = now()
  const time = `${pad(date.getHours())}:${pad(date.getMinutes())}`
  for (const { id, t, h, on } of myRem()) {
    const mark = `rem:${dayKey(date)}:${id}`
    if (!on || h !== time || store.get(mark, false) || !noteBox(t, 'تذكيرك')) continue
    store.set(mark, true)
    vib([30, 40, 30])
  }
}

export const start = () => setInterval(fire, 20_000)
