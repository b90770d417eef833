/** The reader's sheet that explains a page or an ayah, and reads it aloud. */
import './tafsir-sheet.css'
import { segment, sheetHead } from '../../runtime/controls'
import { openSheet, sheetOpen } from '../../runtime/sheet'
import { $, $$ } from '../../runtime/text'
import { tl } from '../../runtime/translation/translate'
import { hush, readAloud, speaking } from '../aloud'
import { ayLabel } from '../ayat'
import { type PageAyah, Q, splitNum } from '../model'
import { loadTafsir, type Tafsir } from '../tafsir'
import {
  explained,
  offered,
  oneOf,
  tafKey,
  tafsirChoice,
  tafsirSource,
  tafsirText,
  tongue,
} from '../tafsir-choice'
import { keepInSight } from './beside'
import { pagesShown } from './look'
import { surahOn, turn } from './reader'
import { page } from './state'

/** Ayat that one text explains together, and the ayah under which it stands. */
type Passage = { ayat: PageAyah[]; at: number; text: string }

function passages(tafsir: Tafsir, ayat: PageAyah[]) {
  const all: Passage[] = []
  for (const ayah of ayat) {
    const [surah, n] = ayah
    const { at, text } = explained(tafsir, surah, n)
    const same = all.filter(one => text && one.text === text && one.ayat[0][0] === surah)
    // a refrain was explained where it came first, but is translated each time
    const before = tongue(tafKey) === 'ar-SA' && same[0]
    if (same.length && same.at(-1) === all.at(-1)) same.at(-1)!.ayat.push(ayah)
    else if (before) all.push({ ayat: [ayah], at: before.ayat[0][1], text: '' })
    else all.push({ ayat: [ayah], at, text })
  }
  return all
}

function item({ ayat, at, text }: Passage) {
  const [first, ...more] = ayat
  const label = tl(ayLabel(first)) + (more.length ? `–${more.at(-1)![1]}` : '')
  const quoted = more.length ? ayat.map(ayah => ayah[4]).join(' ') : splitNum(first[4])[0]
  const note = more.length || !text ? `مفسّرة مع الآية ${at}` : `فُسّرت هذه الآية مع الآية ${at}:`
  return `<div class="tafitem"><p class="q">﴿${quoted}﴾</p><p class="ref" data-ar>(${label})</p>
    ${at === first[1] ? '' : `<p class="ref">${note}</p>`}${text && tafsirText(text)}</div>`
}

const LOADING = '<p class="ref">جاري تحميل التفسير…</p>'
const speakLabel = () => (speaking() ? '⏹ إيقاف القراءة' : '🔊 استمع إلى التفسير')

type Scope = 'page' | 'ayah'

/** What else can be done with an ayah. Its own sheet fills this, and itself leads here. */
export const ayahOptions: { open?: (surah: number, ayah: number) => void } = {}

/**
 * Explains pages, by default those on show in the reader: all of them, or one ayah. It opens at the ayah at this place
 * among theirs, by default where the surah begins that the reader's bar names.
 */
export function openTafsir(scope: Scope = 'page', place?: number, pages = pagesShown()) {
  const ayat = pages.flatMap(p => Q?.pages[p - 1] ?? [])
  const facing = pages.length > 1
  let tafScope = scope
  let chosen = Math.max(0, place ?? ayat.findIndex(([surah]) => surah === surahOn()))
  const scopes: [Scope, string][] = [
    ['page', facing ? 'الصفحتان معًا' : 'الصفحة كلها'],
    ['ayah', 'آية معينة'],
  ]
  const chips = ayat.map(
    (ayah, i) =>
      `<button type="button" class="chip" data-value="${i}" aria-pressed="${i === chosen}" data-ar>${tl(ayLabel(ayah))}</button>`,
  )
  const where = facing ? `الصفحتان ${pages[0]} و${pages[1]}` : `صفحة ${pages[0]}`
  openSheet(
    `${sheetHead(`التفسير · ${where}`)}
    <div class="tafchoice" id="tafChoice"></div>${segment('value', scope, scopes, { id: 'tafScope' })}
    <div class="chips" id="tafAyat" ${scope === 'ayah' ? '' : 'hidden'}>${chips.join('')}</div>
    <div id="tafBody">${LOADING}</div>
    <div class="tafacts"><button type="button" class="btn soft" id="tafSpeak">${speakLabel()}</button>
    <button type="button" class="btn soft" id="tafAyah" ${scope === 'ayah' ? '' : 'hidden'}>خيارات الآية</button></div>
    <p class="ref" id="tafSource"></p>`,
    'in-tafsir in-tafsheet',
  )
  const body = $('#tafBody')!
  const source = $('#tafSource')!
  const row = $('#tafAyat')!
  const options = $('#tafAyah')!

  async function fill() {
    row.children[chosen]?.scrollIntoView({ block: 'nearest', inline: 'center' })
    await offered()
    const key = tafKey
    const tafsir = await loadTafsir(key)
    if (!body.isConnected || !sheetOpen() || key !== tafKey) return
    const shown = tafScope === 'page' ? ayat : ayat.slice(chosen, chosen + 1)
    if (!tafsir) return void (body.innerHTML = '<p class="ref">تعذّر تحميل التفسير.</p>')
    const all = passages(tafsir, shown)
    body.innerHTML = all.map(item).join('')
    const at = all.findIndex(passage => passage.ayat.includes(ayat[chosen]))
    if (at > 0) body.children[at].scrollIntoView()
  }

  void tafsirChoice($('#tafChoice')!, () => {
    void tafsirSource(source, '<span>القراءة الصوتية بصوت جهازك.</span>')
    body.innerHTML = LOADING
    void fill()
  })
  oneOf($('#tafScope')!, value => {
    tafScope = value as Scope
    row.hidden = options.hidden = tafScope === 'page'
    void fill()
  })
  oneOf(row, value => {
    chosen = Number(value)
    void fill()
  })
  $('#tafSpeak')!.addEventListener('click', speakTafsir)
  options.addEventListener('click', () => ayahOptions.open?.(ayat[chosen][0], ayat[chosen][1]))
}

/** What the sheet explains, if it is the one that is open. */
const scopeShown = () =>
  $('#sheet:not([hidden]) #tafScope [aria-pressed="true"]')?.dataset.value as Scope | undefined

/** Turns the page under this sheet, if it is the one that is open, and explains the new one from its beginning. */
export function turnTafsir(step: 1 | -1) {
  const scope = scopeShown()
  if (!scope || !turn(step)) return
  keepInSight(page)
  openTafsir(scope, 0)
}

/** The recitation is on this page: a sheet that explains whole pages leaves it in sight, and turns with it. */
export function followTafsir(recited: number, turned: boolean) {
  if (scopeShown() !== 'page') return
  keepInSight(recited)
  if (turned) openTafsir('page', 0)
}

/** Starts reading the sheet aloud, or stops the reading under way. */
function speakTafsir() {
  const label = () => {
    const button = $('#tafSpeak')
    if (button) button.textContent = speakLabel()
  }
  // no machine reads the Quran, not even what a tafsir quotes of it
  const texts = $$('#tafBody .taftext').map(one => one.textContent.replace(/﴿[^﴾]*﴾/g, ' '))
  const text = texts.join('\n')
  if (speaking()) hush()
  else readAloud(text, tongue(tafKey), label)
  label()
}

/** Any close link silences the voice, also that of a later sheet. */
export function start() {
  document.addEventListener('click', e => {
    if ((e.target as Element).closest('[data-close]')) hush()
  })
}
