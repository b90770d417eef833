/** The choices of how often a thing is played; 0 is for ever. */
import type { Choice } from '../runtime/controls'

/** `once` names the choice of a single time. */
export const timesChoices = (once: string, counts = [2, 3, 5]): Choice[] => [
  [1, once],
  ...counts.map((n): Choice => [n, `${n} مرات`]),
  [0, '∞ دائمًا'],
]

/** The stored value if it is one of the choices. */
export const among = <T>(choices: readonly T[], value: unknown, fallback: T) =>
  choices.includes(value as T) ? (value as T) : fallback

export const TIMES = [1, 2, 3, 5, 0]
