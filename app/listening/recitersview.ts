/** The reciters who can read ayah by ayah, to choose the one who does. */
import './recitersview.css'
import { caption, onPress } from '../runtime/controls'
import { I, ic } from '../runtime/icons'
import type { View } from '../runtime/router'
import { keep } from '../runtime/sheet'
import { $, $$, pressOnly } from '../runtime/text'
import { recSought } from './picker'
import { ayahReciters, recKey, recSort } from './reciters'

const rows = () =>
  recSort(ayahReciters()).map(
    ([key, { n, s }]) =>
      `<button type="button" class="row" data-rec="${key}" aria-pressed="${key === recKey()}"><i class="dot"></i>${caption(n, s)}</button>`,
  )

function filter(query: string) {
  const all = $$('#main [data-rec]')
  const asked = recSought(ayahReciters(), query)
  for (const row of all) row.hidden = !asked.has(row.dataset.rec!)
  $('#rcNone')!.hidden = all.some(row => !row.hidden)
}

export const reciters: View = {
  root: 'in-reciters',
  title: () => 'القرّاء',
  tab: 'mushaf',
  render: () => `
    <label class="findbox">${ic(I.search)}<input type="search" id="rcFind" aria-controls="rcList" placeholder="ابحث عن قارئ" aria-label="ابحث عن قارئ" autocomplete="off"></label>
    <div class="list" id="rcList">${rows().join('')}</div><p class="ref center" id="rcNone" hidden>لا نتائج</p>
    <p class="ref">افتح أي صفحة في المصحف، واضغط «استماع» في الأسفل. يمكنك سماع الصفحة كلها، أو البدء من آية معينة، أو سماع آية واحدة وتكرارها.</p>
    <button type="button" class="btn wide" data-open="1">${ic(I.play)}<span>افتح الفاتحة واسمع</span></button>`,
  after() {
    const field = $<HTMLInputElement>('#rcFind')!
    field.addEventListener('input', () => filter(field.value))
    onPress('#main', {
      '[data-rec]': row => {
        if (keep('reciter', row.dataset.rec)) pressOnly(row)
      },
    })
  },
}
