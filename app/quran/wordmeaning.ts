/**
 * What the Quran's words mean: in Arabic from a book of its difficult words, else word by word from the verse service.
 */

import './wordmeaning.css'
import { LOADING, sheetHead } from '../runtime/controls'
import { VERSES } from '../runtime/hosts'
import { openSheet } from '../runtime/sheet'
import { store } from '../runtime/store'
import { $, esc } from '../runtime/text'
import { EN, FR, LANG, type Lang, RTL } from '../runtime/translation/lang'
import { lettersHTML, lettersOf } from '../runtime/translation/said'
import { gIdx } from './ayat'
import { creditOf } from './edition'
import { explaining, standsIn } from './explained'
import { Q, sName } from './model'
import { printed } from './spelling'
import { theirPlaces, wordsOf } from './words'

export const OFFLINE = '<p class="ref">تحتاج إلى اتصال بالإنترنت أول مرة</p>'

/** "2:7": a line for each word or phrase that the book explains. */
type Book = Record<string, string | undefined>

/** Null until it is there, and for good when it can't be had. */
let GHRB: Book | null = null
let loading: Promise<void> | undefined

/** Fetches the meanings of the rare words. */
export function ghrbLoad() {
  loading ??= fetch('gharib.json')
    .then(async answer => {
      if (answer.ok) GHRB = await answer.json()
    })
    .catch(() => {})
  return loading
}

/**
 * Hides a button that leads to meanings while there are none: without the book, every ayah would pass for an easy one.
 */
export async function offerMeanings(button: HTMLElement) {
  if (EN || GHRB) return
  button.hidden = true
  await ghrbLoad()
  button.hidden = !GHRB
}

/** The book's lines on an ayah; one out of form has no phrase, and is all text. */
const entries = (s: number, a: number) =>
  (GHRB?.[`${s}:${a}`] ?? '')
    .split('\n')
    .filter(line => line.trim())
    .map(line => {
      const [, phrase = '', text = line] = /^\uFD3F([^\uFD3E]+)\uFD3E\s*:?\s*(.*)$/.exec(line) ?? []
      return { phrase, text }
    })

/** The words of an ayah as they are written today, each at the place of the Mushaf's. */
function everyday(s: number, a: number, ours: string[]) {
  const words = Q!.search[gIdx(s, a) - 1][3].split(' ')
  return ours.map(word => words.splice(0, printed(word).split(' ').length).join(' '))
}

/** The markup of the meaning of the word at this place; empty when the book has none. */
export function wordGharib(s: number, a: number, index: number) {
  const lines = entries(s, a).filter(({ phrase }) => phrase)
  if (!lines.length) return ''
  const ours = wordsOf(s, a)
  const phrases = lines.map(({ phrase }) => phrase)
  const found = lines[explaining(ours, everyday(s, a, ours), phrases, index)]
  return found ? `<p><b>${esc(found.phrase)}</b>: ${esc(found.text)}</p>` : ''
}

/** The rare words of an ayah with their meanings. */
export function ghrbHTML(s: number, a: number) {
  const words = Q!.search[gIdx(s, a) - 1][3].split(' ')
  const items = entries(s, a)
    .filter(({ phrase }) => standsIn(words, phrase))
    .map(({ phrase, text }) => `<li>${phrase && `<b class="q">${esc(phrase)}</b> `}${esc(text)}</li>`)
  return items.length
    ? `<ul class="ghrb">${items.join('')}</ul>`
    : '<p>لا كلمات غريبة في هذه الآية، فمعناها واضح.</p>'
}

/** The sheet of an ayah's rare words. */
export async function ghrbSheet(s: number, a: number) {
  openSheet(
    `${sheetHead(`معاني الكلمات · سورة ${sName(s)} · الآية ${a}`)}<div id="ghrb">${LOADING}</div>
    <p class="ref"><span>المعاني من كتاب «السراج في بيان غريب القرآن»</span> <span class="nw" id="ghrbCredit"></span></p>`,
    'in-meanings',
  )
  const [box, line] = [$('#ghrb')!, $('#ghrbCredit')!]
  const [credit] = await Promise.all([creditOf('gharib.json'), ghrbLoad()])
  box.innerHTML = ghrbHTML(s, a)
  line.innerHTML = credit
}

/** The language that the service is asked for; it has no French. */
const WBW_L: Partial<Record<Lang, string>> = {
  en: 'en',
  fr: 'en',
  ur: 'ur',
  bn: 'bn',
  id: 'id',
  tr: 'tr',
}

type WordMeaning = [word: string, meaning: string, sound: string]

type Served = {
  char_type_name: string
  text?: string
  text_uthmani?: string
  translation?: { text?: string }
  transliteration?: { text?: string }
}

async function ask(s: number, a: number, language: string): Promise<WordMeaning[]> {
  const answer = await fetch(
    `${VERSES}/api/v4/verses/by_key/${s}:${a}?language=${language}&words=true&word_fields=text_uthmani`,
    { signal: AbortSignal.timeout(15_000) },
  )
  if (!answer.ok) throw new Error(`verse service: ${answer.status}`)
  const words: Served[] = (await answer.json()).verse.words
  return words
    .filter(word => word.char_type_name === 'word')
    .map(word => [
      word.text_uthmani ?? word.text ?? '',
      word.translation?.text ?? '',
      word.transliteration?.text ?? '',
    ])
}

/** Whether these words have meanings: an answer that says nothing isn't kept. */
const isList = (kept: unknown): kept is WordMeaning[] =>
  Array.isArray(kept) &&
  kept.every(word => Array.isArray(word) && word.length === 3) &&
  kept.some(([, meaning]) => meaning)

async function served(s: number, a: number) {
  const language = WBW_L[LANG] ?? 'en'
  const key = `wbw:${language}:${s}:${a}`
  const kept = store.get<unknown>(key, null)
  if (isList(kept)) return kept
  const list = await ask(s, a, language).catch(() => null)
  if (isList(list)) store.set(key, list)
  return list
}

/**
 * The Mushaf's words of an ayah with their meanings, asked for once and then kept; null when they can't be had.
 * The service writes the words with the signs of other fonts, and divides some ayat otherwise.
 */
export async function wordByWord(s: number, a: number) {
  const list = await served(s, a)
  const theirs = list?.map(([word]) => String(word)) ?? []
  return (
    list &&
    wordsOf(s, a).map((word, i, ours): WordMeaning => {
      const own = theirPlaces(ours, i, theirs).map(place => list[place])
      return [word, own.map(([, meaning]) => meaning).join(' '), own.map(([, , sound]) => sound).join(' ')]
    })
  )
}

const gridHTML = (list: WordMeaning[]) => `
  <div class="wbw" dir="rtl" data-ar>${list
    .map(
      ([word, meaning, sound]) =>
        `<div><b class="q">${esc(word)}</b><small dir="ltr">${esc(sound)}</small><span dir="auto">${esc(meaning)}</span></div>`,
    )
    .join('')}</div>
  ${FR ? '<p class="ref" data-ar>Sens mot à mot en anglais (pas encore disponible en français).</p>' : ''}
  <p class="ref">معاني الكلمات من خدمة Quran.com</p>`

/** The words run from the right. Whoever reads letters from the left has the whole ayah in his own order above them. */
const inOrder = (s: number, a: number, list: WordMeaning[]) =>
  EN && !RTL ? lettersHTML(lettersOf(`${s}:${a}`) || esc(list.map(([, , sound]) => sound).join(' '))) : ''

/** The sheet of an ayah's meaning word by word. */
export async function wbwSheet(s: number, a: number) {
  openSheet(`${sheetHead('كلمة كلمة')}<div id="wbw">${LOADING}</div>`, 'in-meanings')
  const box = $('#wbw')!
  const list = await wordByWord(s, a)
  box.innerHTML = list ? inOrder(s, a, list) + gridHTML(list) : OFFLINE
}
