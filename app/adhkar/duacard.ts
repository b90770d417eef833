/** A dua on its card: from the Quran or the Sunnah, with a name in it, or in the user's own words. */
import { quoted } from '../quran/ayat'
import { enMean, qTr } from '../quran/meaning'
import { Q, sName } from '../quran/model'
import { LOADING, type Markup, own } from '../runtime/controls'
import { takeOut } from '../runtime/question'
import { redraw } from '../runtime/router'
import { keep } from '../runtime/sheet'
import { storedList } from '../runtime/stored'
import { $, esc } from '../runtime/text'
import { arabic } from './body'
import type { Dua, QuranDua } from './dua'

/** Words over their source line; `end` closes that line. */
export const sourced = (words: Markup, source: Markup, end: Markup = '') =>
  `<div class="card dua"><div class="words">${words}</div><footer><span class="ref">${source}</span>${end}</footer></div>`

function reference({ qs, qa, who }: QuranDua) {
  const place = `سورة ${sName(qs)} · الآية ${qa}`
  if (!who) return place
  const names = who.replace(' و', ' وسيدنا ')
  return `دعاء سيدنا ${names} ${names === who ? 'عليه' : 'عليهما'} السلام · سورة ${sName(qs)} · الآية ${qa}`
}

/** Numbered unless `number` is 0. */
export function duaCard(dua: Dua, { number = 0, meaning = true } = {}) {
  const end = number ? `<span class="badge">${number}</span>` : ''
  if ('x' in dua) return sourced(arabic(esc(dua.x)) + (meaning ? enMean(dua) : ''), dua.r, end)
  if (!Q) return `<div class="card dua">${LOADING}</div>`
  const ayah = `<p class="q" lang="ar">﴿${esc(quoted(dua.qs, dua.qa))}﴾</p>`
  return sourced(ayah + (meaning ? qTr(dua.qs, dua.qa) : ''), reference(dua), end)
}

/** The dua in the form for a man or a woman, with the name in its slot just as it was typed. */
export const withName = (dua: { m: string; f: string }, { n, g }: { n: string; g: 'm' | 'f' }): Markup =>
  esc(dua[g]).replace('{n}', () => own(n))

export const onlyTexts = (list: unknown) =>
  Array.isArray(list) ? list.filter(one => typeof one === 'string') : []

/** Duas that the user wrote: how they are read, and how kept. */
export type OwnDuas = { read: () => string[]; write: (list: string[]) => boolean }

export const ownDuas = (key: 'myDuas' | 'othDuas'): OwnDuas => ({
  read: () => onlyTexts(storedList(key)),
  write: list => keep(key, list),
})

export const ownCards = (duas: string[], remove: Markup) =>
  duas
    .map((text, i) =>
      sourced(
        `<p class="tx">${own(text)}</p>`,
        'دعوة كتبتها أنت',
        `<button type="button" class="link drop" data-undua="${i}">${remove}</button>`,
      ),
    )
    .join('')

/** The field for one more, over its button. What is written there is kept as this draft until it is added. */
export const ownField = (draft: string, placeholder: string, button: Markup, label: Markup = '') =>
  `<div class="card writing">${label && `<label for="duaText">${label}</label>`}
    <textarea class="field" id="duaText" data-draft="${esc(draft)}" placeholder="${esc(placeholder)}"></textarea>
    <button type="button" class="btn wide" id="duaAdd">${button}</button></div>`

/** What those cards' and that field's buttons do, for `onPress`. */
export const ownPresses = ({ read, write }: OwnDuas) => ({
  '#duaAdd': () => {
    const field = $<HTMLTextAreaElement>('#duaText')!
    const text = field.value.trim()
    if (!text || !write([...read(), text])) return
    field.value = ''
    redraw()
  },
  '[data-undua]': ({ dataset }: HTMLElement) => takeOut('حُذف الدعاء', Number(dataset.undua), read, write),
})
