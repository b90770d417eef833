/** Searching the Quran from the reader: the nearest ayat first. */
import { sheetHead } from '../../runtime/controls'
import { openSheet } from '../../runtime/sheet'
import { nOf } from '../../runtime/text'
import { gIdx } from '../ayat'
import { readNames } from '../called'
import { form, hintHTML, hitsOf, LOADING, NOTHING, paint, partCard, parts, surahCard } from '../hits'
import { prepare, rankedHits } from '../match'
import { Q } from '../model'
import { rGoAyah } from './toayah'

const SHEET_HINT = 'في المصحف كله، ولا يلزم كتابة التشكيل. اضغط على أي نتيجة تنتقل إلى صفحتها.'

/** So many are listed at first. */
const MOST = 60

/** The search, as a sheet over the reader. */
export function rFindSheet() {
  openSheet(
    `${sheetHead('ابحث في المصحف')}
    ${form('rFind', 'اكتب كلمة، مثلًا: الصبر', hintHTML(SHEET_HINT))}`,
    'in-hits',
  )
  const { box, info, list } = parts('rFind')

  function run() {
    if (!list.isConnected) return
    if (!Q) {
      info.textContent = LOADING
      return
    }
    const typed = box.value
    const found = hitsOf(typed, rankedHits)
    const hits = found ?? []
    const page = (surah: number) => `صفحة ${Q!.surahs[surah - 1][3]}`
    const named = [...partCard(typed), ...surahCard(typed, page, surah => `data-row="${gIdx(surah, 1) - 1}"`)]
    const count = nOf(hits.length, 'آية', true)
    if (hits.length > MOST) info.textContent = `وجدنا ${count}، الأقرب أولًا، وهذه أول 60 منها`
    else if (hits.length) info.textContent = `وجدنا ${count}، الأقرب أولًا`
    else if (!found) info.innerHTML = hintHTML(SHEET_HINT)
    else info.innerHTML = named.length ? '' : hintHTML(NOTHING, typed)
    const further = () => (info.textContent = `وجدنا ${count}، الأقرب أولًا`)
    paint(list, named, hits, MOST, further)
  }

  let typing: ReturnType<typeof setTimeout>
  box.addEventListener('input', () => {
    clearTimeout(typing)
    typing = setTimeout(run, 180)
  })
  box.addEventListener('keydown', e => e.key === 'Enter' && box.blur())
  list.addEventListener('click', e => {
    const row = (e.target as Element).closest<HTMLElement>('[data-row]')?.dataset.row
    if (!row) return
    const [surah, ayah, page] = Q!.search[+row]
    void rGoAyah(page, surah, ayah)
  })
  box.focus()
  readNames()
  // once the sheet has risen, so that the first search finds the text folded
  setTimeout(() => prepare(), 250)
}
