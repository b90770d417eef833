/** The tafsirs and published translations, the one the user reads, and the reader's sheet that shows it. */

import { type Choice, onPress, segment, sheetHead } from '../runtime/controls'
import { hasFile } from '../runtime/files'
import { openSheet, sheetOpen } from '../runtime/sheet'
import { store } from '../runtime/store'
import { $, esc, pressOnly } from '../runtime/text'
import { EN, LANG, LANGS, QTR } from '../runtime/translation/lang'
import { hush, readAloud, speaking } from './aloud'
import { ayLabel } from './ayat'
import { creditOf } from './edition'
import { type PageAyah, Q, splitNum } from './model'
import { pagesShown } from './reader/look'

/** "2:255": text. An ayah explained together with earlier ones stands under the first of them. */
export type Tafsir = Record<string, string>

const own = ['id', 'tr', 'ur', 'bn'].includes(QTR[0])

/** The key of each, which names its data file, and its name on the screen. */
export const TAFSIRS: Record<string, string> = {
  muyassar: 'التفسير الميسر',
  dorvat: 'المختصر في التفسير',
  sahih: EN ? 'English (Sahih Intl.)' : 'الترجمة الإنجليزية',
  pelrand: EN ? 'Français (Hamidullah)' : 'الترجمة الفرنسية (حميد الله)',
  ...(own && { [QTR[0]]: `${LANGS[LANG][0]} (${QTR[1]})` }),
}

/** The language of each translation. What is not named here is a tafsir, in Arabic. */
const TONGUES: Record<string, string | undefined> = {
  sahih: 'en-US',
  pelrand: 'fr-FR',
  id: 'id-ID',
  tr: 'tr-TR',
  ur: 'ur-PK',
  bn: 'bn-BD',
}
const tongue = (key: string) => TONGUES[key] ?? 'ar-SA'

const stored = store.get<string>('tafKey', '')
export let tafKey = Object.hasOwn(TAFSIRS, stored) ? stored : EN ? QTR[0] : 'muyassar'

const loads = new Map<string, Promise<Tafsir | null>>()

/** One load for each file in the app's life; null when it can't be had. */
export function loadTafsir(key: string) {
  let load = loads.get(key)
  if (!load) {
    load = fetch(`tafsir-${key}.json`)
      .then(answer => (answer.ok ? answer.json() : null))
      .catch(() => null)
    loads.set(key, load)
  }
  return load
}

let offer: Promise<string[]> | undefined

/**
 * Every build has the translations, but the tafsirs only once they are fetched. What stands in for a missing one
 * is not stored: it is the choice again when it comes.
 */
async function findOffer() {
  const all = Object.keys(TAFSIRS)
  const there = await Promise.all(all.map(key => TONGUES[key] ?? hasFile(`tafsir-${key}.json`)))
  const keys = all.filter((_, i) => there[i])
  if (!keys.includes(tafKey)) tafKey = EN ? QTR[0] : keys[0]
  return keys
}
const offered = () => (offer ??= findOffer())

const nameOf = (key: string) => `<bdi ${TONGUES[key] ? 'data-ar' : ''}>${TAFSIRS[key]}</bdi>`

/** Writes into a line where the chosen text comes from, and these words after it. */
export async function tafsirSource(line: HTMLElement, more = '') {
  const key = tafKey
  const credit = TONGUES[key] ? '' : ` ${await creditOf(`tafsir-${key}.json`)}`
  if (key === tafKey) line.innerHTML = `<span>المصدر:</span> ${nameOf(key)}${credit}. ${more}`
}

/** Lets one button of a row be the pressed one. */
function oneOf(row: HTMLElement, chosen: (value: string) => void) {
  onPress(row, {
    button: button => {
      pressOnly(button)
      chosen(button.dataset.value!)
    },
  })
}

/** Fills a place with the choice of tafsirs. `fill` runs once the choice is known, and after each change. */
export async function tafsirChoice(place: HTMLElement, fill: () => void) {
  const keys = await offered()
  const names = keys.map((key): Choice => [key, nameOf(key)])
  const lacking = !EN && keys.every(key => TONGUES[key])
  place.innerHTML = `${segment('value', tafKey, names)}
    ${lacking ? '<p class="ref">لا تتضمّن هذه النسخة تفسيرًا بالعربية، وفيها ترجمة معاني الآيات.</p>' : ''}`
  oneOf(place.querySelector('.seg')!, key => {
    tafKey = key
    store.set('tafKey', key)
    fill()
  })
  fill()
}

/** The ayah's own text, else that of the nearest earlier ayah of its surah; `at` tells whose it is. */
export function explained(tafsir: Tafsir, surah: number, ayah: number) {
  for (let at = ayah; at >= 1; at--) {
    const text = tafsir[`${surah}:${at}`]
    if (text) return { at, text }
  }
  return { at: ayah, text: '' }
}

/** Text of the chosen tafsir, running in the direction of its own language. */
export const tafsirText = (text: string) =>
  `<p class="taftext" lang="${tongue(tafKey)}" dir="${/^(ar|ur)/.test(tongue(tafKey)) ? 'rtl' : 'ltr'}" data-ar>${esc(text)}</p>`

function item(tafsir: Tafsir, ayah: PageAyah) {
  const { at, text } = explained(tafsir, ayah[0], ayah[1])
  return `<div class="tafitem"><p class="q">﴿${splitNum(ayah[4])[0]}﴾</p><p class="ref" data-ar>(${ayLabel(ayah)})</p>
    ${at === ayah[1] ? '' : `<p class="ref">فُسّرت هذه الآية مع الآية ${at}:</p>`}${tafsirText(text)}</div>`
}

const LOADING = '<p class="ref">جاري تحميل التفسير…</p>'
const speakLabel = () => (speaking() ? '⏹ إيقاف القراءة' : '🔊 استمع إلى التفسير')

export type Scope = 'page' | 'ayah'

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
      `<button type="button" class="chip" data-value="${i}" aria-pressed="${i === chosen}" data-ar>${ayLabel(ayah)}</button>`,
  )
  const where = facing ? `الصفحتان ${pages[0]} و${pages[1]}` : `صفحة ${pages[0]}`
  openSheet(`${sheetHead(`التفسير · ${where}`)}
    <div class="tafchoice" id="tafChoice"></div>${segment('value', scope, scopes, { id: 'tafScope' })}
    <div class="chips" id="tafAyat" ${scope === 'ayah' ? '' : 'hidden'}>${chips.join('')}</div>
    <div id="tafBody">${LOADING}</div>
    <button type="button" class="btn soft wide" id="tafSpeak">${speakLabel()}</button>
    <p class="ref" id="tafSource"></p>`)
  const body = $('#tafBody')!
  const source = $('#tafSource')!
  const row = $('#tafAyat')!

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
    row.hidden = tafScope === 'page'
    void fill()
  })
  oneOf(row, value => {
    chosen = Number(value)
    void fill()
  })
  row.children[chosen]?.scrollIntoView({ block: 'nearest', inline: 'center' })
  $('#tafSpeak')!.addEventListener('click', speakTafsir)
}

/** Starts reading the sheet aloud, or stops the reading under way. */
export function speakTafsir() {
  const label = () => {
    const button = $('#tafSpeak')
    if (button) button.textContent = speakLabel()
  }
  // biome-ignore lint/performance/useDomNodeTextContent: as laid out, so that paragraphs stay apart
  const text = $('#tafBody')?.innerText ?? ''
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
