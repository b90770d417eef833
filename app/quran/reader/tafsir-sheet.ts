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
import { pagesShown } from './look'

function item(tafsir: Tafsir, ayah: PageAyah) {
  const { at, text } = explained(tafsir, ayah[0], ayah[1])
  return `<div class="tafitem"><p class="q">﴿${splitNum(ayah[4])[0]}﴾</p><p class="ref" data-ar>(${tl(ayLabel(ayah))})</p>
    ${at === ayah[1] ? '' : `<p class="ref">فُسّرت هذه الآية مع الآية ${at}:</p>`}${tafsirText(text)}</div>`
}

const LOADING = '<p class="ref">جاري تحميل التفسير…</p>'
const speakLabel = () => (speaking() ? '⏹ إيقاف القراءة' : '🔊 استمع إلى التفسير')

type Scope = 'page' | 'ayah'

/** What else can be done with an ayah. Its own sheet fills this, and itself leads here. */
export const ayahOptions: { open?: (surah: number, ayah: number) => void } = {}

/** Explains pages, by default those on show in the reader: all of them, or the ayah at this place among theirs. */
export function openTafsir(scope: Scope = 'page', place = 0, pages = pagesShown()) {
  const ayat = pages.flatMap(p => Q?.pages[p - 1] ?? [])
  const facing = pages.length > 1
  let tafScope = scope
  let chosen = ayat[place] ? place : 0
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
    await offered()
    const key = tafKey
    const tafsir = await loadTafsir(key)
    if (!body.isConnected || !sheetOpen() || key !== tafKey) return
    const shown = tafScope === 'page' ? ayat : ayat.slice(chosen, chosen + 1)
    body.innerHTML = tafsir
      ? shown.map(ayah => item(tafsir, ayah)).join('')
      : '<p class="ref">تعذّر تحميل التفسير.</p>'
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
  row.children[chosen]?.scrollIntoView({ block: 'nearest', inline: 'center' })
  $('#tafSpeak')!.addEventListener('click', speakTafsir)
  options.addEventListener('click', () => ayahOptions.open?.(ayat[chosen][0], ayat[chosen][1]))
}

/** Starts reading the sheet aloud, or stops the reading under way. */
function speakTafsir() {
  const label = () => {
    const button = $('#tafSpeak')
    if (button) button.textContent = speakLabel()
  }
  // no machine reads the Quran, not even what a tafsir quotes of it; and ayat explained together share one text
  const texts = $$('#tafBody .taftext').map(one => one.textContent.replace(/﴿[^﴾]*﴾/g, ' '))
  const text = [...new Set(texts)].join('\n')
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
