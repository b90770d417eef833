/** What the questions made from the Quran's text share: its words, a draw by chance, wrong options. */
import { esc, norm } from '../runtime/text'

/** The sign of a quarter's start is no word. */
export const wordsOf = (text: string) => text.split(/\s+/).filter(word => word && word !== '\u06DE')

export const anyOf = <T>(list: readonly T[]) => list[Math.floor(Math.random() * list.length)]

/** All words that fit, folded, where one is hidden: another ayah may have these same words around another one. */
export const fitting = (ayat: string[][], words: string[], hidden: number) =>
  new Set(
    ayat
      .filter(
        ayah =>
          ayah.length === words.length &&
          ayah.every((word, i) => i === hidden || norm(word) === norm(words[i])),
      )
      .map(ayah => norm(ayah[hidden])),
  )

/** The first three candidates that read neither like the right text nor like each other. */
export function threeOthers(right: string, candidates: Iterable<string>) {
  const seen = new Set([norm(right)])
  const others: string[] = []
  for (const candidate of candidates) {
    if (seen.has(norm(candidate))) continue
    seen.add(norm(candidate))
    if (others.push(candidate) === 3) return others
  }
}

/** Quran text as an option. */
export const sqQv = (text: string) => `<span class="qv">${esc(text)}</span>`

/** Words of an ayah under a question; the one at `hidden` is left out. */
export function quoted(words: string[], hidden = -1) {
  const shown = words.map((word, i) => (i === hidden ? '<span class="gap">⬚⬚⬚</span>' : esc(word)))
  return `<p class="q">﴿${shown.join(' ')}﴾</p>`
}
