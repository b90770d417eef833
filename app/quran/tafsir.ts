/** The tafsirs and published translations, and the one the user reads. */
import { store } from '../runtime/store'
import { EN, LANG, LANGS, QTR } from '../runtime/translation/lang'

/** "2:255": text. An ayah explained together with earlier ones stands under the first of them. */
export type Tafsir = Record<string, string>

const own = ['id', 'tr', 'ur', 'bn'].includes(QTR[0])

/** The key of each, which names its data file, and its name on the screen. */
export const TAFSIRS: Record<string, string> = {
  muyassar: 'التفسير الميسر',
  sahih: EN ? 'English (Sahih Intl.)' : 'الترجمة الإنجليزية',
  pelrand: EN ? 'Français (Hamidullah)' : 'الترجمة الفرنسية (حميد الله)',
  ...(own && { [QTR[0]]: `${LANGS[LANG][0]} (${QTR[1]})` }),
}

const stored = store.get<string>('tafKey', '')
export let tafKey = Object.hasOwn(TAFSIRS, stored) ? stored : EN ? QTR[0] : 'muyassar'

export function chooseTafsir(key: string) {
  tafKey = key
  store.set('tafKey', key)
}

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
