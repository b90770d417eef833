/** A tap on a word of the typed page. */
import { choose } from './select'
import { el } from './state'

export function tapWord(word: HTMLElement, s: number, a: number) {
  for (const lit of el.text().querySelectorAll('.sel')) lit.classList.remove('sel')
  word.classList.add('sel')
  const ayah = [...el.text().querySelectorAll(`.w[data-s="${s}"][data-a="${a}"]`)]
  choose.word?.(s, a, ayah.indexOf(word))
}
