/** The size of texts that are read at length, and the mode that draws the whole app larger. */
import { store } from './store'

/** The reading sizes, with their names. */
export const RS: [number, string][] = [
  [1, 'عادي'],
  [1.15, 'كبير'],
  [1.3, 'أكبر'],
]

/** The chosen reading size. */
export function readingSize() {
  const size = Number(store.get<unknown>('rs', 1))
  return size >= 0.5 && size <= 3 ? size : 1
}

/** Gives the page the chosen reading size. */
export const applyRS = () => document.documentElement.style.setProperty('--rs', String(readingSize()))

/** Whether the elderly mode is on. */
export const isBig = () => store.get<unknown>('bigMode', false) === true

/** Gives the page the elderly mode, or takes it away. */
export const applyBig = () => document.documentElement.classList.toggle('big', isBig())

export function start() {
  applyRS()
  applyBig()
}
