/** Searching the Quran from the reader: the nearest ayat first. */
import { sheetHead } from '../../runtime/controls'
import { openSheet } from '../../runtime/sheet'
import { nOf } from '../../runtime/text'
import { card, form, LOADING, NOTHING, paint, parts } from '../hits'
import { type Hit, prepare, type Rank, rankedHits } from '../match'
import { Q } from '../model'
import { folded } from '../spelling'
import { rGoAyah } from './place'

const RANKS: Record<Rank, string> = {
  1: 'الكلمة نفسها',
  2: 'كلمات تبدأ بها',
  3: 'كلمات فيها هذه الحروف',
  4: 'كتابة قريبة',
}
const SHEET_HINT = 'في المصحف كله، ولا يلزم كتابة التشكيل. اضغط على أي نتيجة تنتقل إلى صفحتها.'

function rankedCards(hits: Hit[]) {
  const headed = hits[0]?.rank !== hits.at(-1)?.rank
  const heading = ({ rank }: Hit, i: number) =>
    headed && rank !== hits[i - 1]?.rank ? `<h3>${RANKS[rank]}</h3>` : ''
  return hits.map((hit, i) => heading(hit, i) + card(hit, `data-row="${hit.row}"`))
}

/** The search, as a sheet over the reader. */
export function rFindSheet() {
  openSheet(
    `${sheetHead('ابحث في المصحف')}
    ${form('rFind', 'اكتب كلمة، مثلًا: الصبر', SHEET_HINT)}`,
    'in-hits',
  )
  const { box, info, list } = parts('rFind')

  function run() {
    if (!list.isConnected) return
    const q = folded(box.value)
    if (!Q) {
      info.textContent = LOADING
      return
    }
    const hits = q.length < 2 ? [] : rankedHits(box.value)
    const count = nOf(hits.length, 'آية', true)
    if (hits.length > 60) info.textContent = `وجدنا ${count}، الأقرب أولًا، وهذه أول 60 منها`
    else if (hits.length) info.textContent = `وجدنا ${count}، الأقرب أولًا`
    else info.textContent = q.length < 2 ? SHEET_HINT : NOTHING
    paint(list, rankedCards(hits.slice(0, 60)))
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
  // once the sheet has risen, so that the first search finds the text folded
  setTimeout(() => prepare(), 250)
}
