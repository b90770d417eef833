/** The tafsirs and published translations on offer, and the one the user reads. */
import './tafsir-choice.css'
import { type Choice, onPress, segment } from '../runtime/controls'
import { hasFile } from '../runtime/files'
import { keep } from '../runtime/sheet'
import { store } from '../runtime/store'
import { esc, pressOnly } from '../runtime/text'
import { EN, LANG, LANGS, QTR } from '../runtime/translation/lang'
import { creditOf } from './edition'
import type { Tafsir } from './tafsir'

const own = ['id', 'tr', 'ur', 'bn'].includes(QTR[0])

/** The key of each, which names its data file, and its name on the screen. */
const TAFSIRS: Record<string, string> = {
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
/** The language tag of a tafsir or translation. */
export const tongue = (key: string) => TONGUES[key] ?? 'ar-SA'

const stored = store.get<string>('tafKey', '')
/** The tafsir or translation that the user reads. */
export let tafKey = Object.hasOwn(TAFSIRS, stored) ? stored : EN ? QTR[0] : 'muyassar'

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
/** The keys of those that can be read here. */
export const offered = () => (offer ??= findOffer())

const nameOf = (key: string) => `<bdi ${TONGUES[key] ? 'data-ar' : ''}>${TAFSIRS[key]}</bdi>`

/** Writes into a line where the chosen text comes from, and these words after it. */
export async function tafsirSource(line: HTMLElement, more = '') {
  const key = tafKey
  const credit = TONGUES[key] ? '' : ` ${await creditOf(`tafsir-${key}.json`)}`
  if (key === tafKey) line.innerHTML = `<span>المصدر:</span> ${nameOf(key)}${credit}. ${more}`
}

/** Lets one button of a row be the pressed one. */
export function oneOf(row: HTMLElement, chosen: (value: string) => void) {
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
    keep('tafKey', key)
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
