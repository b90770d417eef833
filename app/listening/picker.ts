/** The sheet in which a reciter is chosen: favourites, the best known, and each country's, with a search. */
import './picker.css'
import { caption, ico, onPress, sheetHead } from '../runtime/controls'
import { keepFocus } from '../runtime/focus'
import { I, ic } from '../runtime/icons'
import { type Key, keyOf, sought } from '../runtime/names'
import { closeSheet, openSheet, toast } from '../runtime/sheet'
import { $, $$ } from '../runtime/text'
import { EN } from '../runtime/translation/lang'
import { tl } from '../runtime/translation/translate'
import {
  ayahReciters,
  fullName,
  recFavs,
  recFavToggle,
  recKey,
  recLand,
  recRecent,
  recSet,
  recSort,
} from './reciters'
import { REC_LANDS, REC_RANK, RECITERS, type Reciter } from './voices'

type Row = [key: string, reciter: Reciter]
type Group = { title: string; rows: Row[]; pinned?: boolean }

/** The country by a name of its own: Morocco's is also that of the sunset prayer, and Algeria's that of its capital. */
const place = (text: string) =>
  EN ? text.replace(/المغرب$/, 'المملكة المغربية').replace(/الجزائر$/, 'الجمهورية الجزائرية') : text

const known = new Map<string, Key>()

/** What a reciter is found by: his name, his style and his country, in Arabic and as the reader sees them. */
function keyFor([key, { n, s }]: Row) {
  const more = [s, place(s), place(recLand(key) ?? '')]
  if (!known.has(key)) known.set(key, keyOf([n, tl(n)], [...more, ...more.map(tl)].join(' ')))
  return known.get(key)!
}

/** The keys of the reciters who were asked for. */
export const recSought = (rows: Row[], query: string) =>
  new Set(sought(rows, rows.map(keyFor), query).found.map(([key]) => key))

function groupsOf(rows: Row[]): Group[] {
  const sorted = recSort(rows)
  const favourites = recFavs().flatMap(key => sorted.filter(([one]) => one === key))
  const known = sorted.filter(([key]) => REC_RANK.includes(key) && !key.endsWith('_mj')).slice(0, 8)
  const lands = REC_LANDS.map(land => ({
    title: place(land),
    rows: sorted.filter(([key]) => recLand(key) === land),
  }))
  return [
    { title: 'المفضّلون', rows: favourites, pinned: true },
    { title: 'الأشهر', rows: known, pinned: true },
    ...lands,
  ].filter(group => group.rows.length)
}

function rowHTML([key, { n, s }]: Row, current: string) {
  const loved = recFavs().includes(key)
  return `<div class="pickrow"><button type="button" class="row" data-rec="${key}" aria-pressed="${key === current}">
      <span class="end mark" aria-hidden="true">${key === current ? '✓' : ''}</span>${caption(n, place(s))}</button>
    <button type="button" class="round star${loved ? ' on' : ''}" data-star="${key}" aria-label="${loved ? 'أزل من المفضّلين' : 'أضف إلى المفضّلين'}">${ic('@fav')}</button></div>`
}

const groupHTML = ({ title, rows }: Group, current: string, open: boolean) =>
  `<details class="fold" data-group="${title}"${open ? ' open' : ''}><summary><b class="grow">${title}</b>
    <small>${rows.length}${rows.some(([key]) => key === current) ? ' · ✓' : ''}</small></summary>
    ${rows.map(row => rowHTML(row, current)).join('')}</details>`

/** The sheet stays open after a choice: what follows is the caller's matter. */
function recSheet(rows: Row[], current: string, pick: (key: string) => void, head?: string) {
  openSheet(
    `${sheetHead('اختر القارئ', head)}
    <label class="findbox">${ic(I.search)}<input type="search" id="recFind" aria-controls="recList" placeholder="ابحث عن قارئ أو بلد" aria-label="ابحث عن قارئ أو بلد" autocomplete="off"></label>
    <p class="ref">اضغط النجمة بجانب أي قارئ ليظهر في أول القائمة</p><div id="recList" class="picklist"></div>`,
    'in-picker',
  )
  const [field, list] = [$<HTMLInputElement>('#recFind')!, $('#recList')!]
  /** The group that was opened last. */
  let opened: string | undefined

  function draw() {
    const query = field.value.trim()
    const refocus = keepFocus(list)
    const asked = recSought(rows, query)
    const found = groupsOf(rows).map(group => {
      const shown = group.rows.filter(([key]) => asked.has(key))
      const open = query ? !group.pinned : group.title === opened
      return shown.length ? groupHTML({ ...group, rows: shown }, current, open) : ''
    })
    list.innerHTML = found.join('') || '<p class="ref none">لا نتائج</p>'
    refocus()
    onPress(list, {
      summary: summary => !query && unfold(summary.parentElement as HTMLDetailsElement),
      '[data-rec]': row => pick(row.dataset.rec!),
      '[data-star]': star => {
        recFavToggle(star.dataset.star!)
        draw()
      },
    })
  }

  /** Heard before the press has opened or closed the group. */
  function unfold(group: HTMLDetailsElement) {
    opened = group.open ? undefined : group.dataset.group
    for (const other of $$<HTMLDetailsElement>('#recList details')) if (other !== group) other.open = false
    if (opened) setTimeout(() => group.scrollIntoView({ block: 'nearest', behavior: 'smooth' }), 30)
  }

  field.addEventListener('input', draw)
  draw()
}

/** The sheet closes with the choice. */
export function recPick(rows: Row[], current: string, pick: (key: string) => void) {
  recSheet(rows, current, key => {
    closeSheet()
    pick(key)
  })
}

/** The choice of who reads ayah by ayah; `back` follows a choice and the way back alike. */
export function recPicker(back: () => void) {
  const pick = (key: string) => {
    if (recSet(key)) toast(`القارئ: ${RECITERS[key].n}`)
    back()
  }
  recSheet(ayahReciters(), recKey(), pick, '<button type="button" class="link" id="recBack">رجوع</button>')
  onPress('#sheet', { '#recBack': () => back() })
}

export function reciterButton(key: string, hint?: string) {
  const { n, s } = RECITERS[key]
  return `<button type="button" class="row reciter" id="recBtn">${ico('voice')}${caption(n, hint ? `${s} · ${hint}` : s)}<span class="link">تغيير</span></button>`
}

/** The present reciter, and those who were heard before him. */
export function recPickHTML() {
  const recent = recRecent().map(
    key => `<button type="button" class="chip" data-recent="${key}">${fullName(key)}</button>`,
  )
  return (
    reciterButton(recKey()) +
    (recent.length
      ? `<div class="chips recent"><span class="ref">استمعت مؤخرًا إلى</span>${recent.join('')}</div>`
      : '')
  )
}
