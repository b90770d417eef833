/**
 * A page taller than it was printed. No glyph is scaled: only the gaps between the fifteen lines grow. Every line
 * is drawn within its own fifteenth of the picture, marks and all, and so each fifteenth moves whole.
 */
import type { Page } from './webp'

const LINES = 15

/** The height at which a picture fills a box of this aspect; 0 when that would gain too little. */
export const filledHeight = (width: number, height: number, aspect: number) =>
  !width || !height || aspect * width < 1.04 * height ? 0 : Math.round(Math.min(aspect * width, 1.7 * height))

/** The same page, `tall` rows high: line k stands in the middle of the k-th of fifteen equal bands. */
export function stretch(page: Page, tall: number): Page {
  const { data, row, height, paper } = page
  const out = new Uint8Array(row * tall).fill(paper)
  for (let k = 0; k < LINES; k++) {
    const [top, bottom] = [k, k + 1].map(n => Math.round((n * height) / LINES))
    const shift = Math.round(((k + 0.5) * (tall - height)) / LINES)
    out.set(data.subarray(top * row, bottom * row), (top + shift) * row)
  }
  return { ...page, data: out, height: tall }
}
