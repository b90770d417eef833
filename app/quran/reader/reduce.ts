/**
 * A page made smaller once, with a Lanczos filter. The browser halves a picture again and again and then blends,
 * which smears the vowels. Most of a page is paper, so only its ink is spread over the new pixels.
 */
import type { Page } from './webp'

/** How far the filter reaches, in new pixels; so many also lie as a margin around them. */
const REACH = 3
const TAPS = 2 * REACH

const sinc = (x: number) => (x ? Math.sin(Math.PI * x) / (Math.PI * x) : 1)

/** For each old pixel of a row or column: the first new one that it touches, and its share in each. */
function filter(from: number, to: number) {
  const first = new Int32Array(from)
  const shares = new Float32Array(from * TAPS)
  const sums = new Float32Array(to + TAPS)
  for (let i = 0; i < from; i++) {
    const middle = ((i + 0.5) * to) / from - 0.5 + REACH
    first[i] = Math.floor(middle) - REACH + 1
    for (let tap = 0; tap < TAPS; tap++) {
      const off = first[i] + tap - middle
      sums[first[i] + tap] += shares[i * TAPS + tap] = sinc(off) * sinc(off / REACH)
    }
  }
  return {
    first,
    shares: shares.map((share, at) => share / sums[first[Math.floor(at / TAPS)] + (at % TAPS)]),
  }
}

/** Blue, green and red, as a bitmap has them, or one byte for grey. Its rows are whole fours of bytes. */
export type Bitmap = { data: Uint8ClampedArray<ArrayBuffer>; width: number; height: number; bytes: number }

export function reduce(page: Page, width: number, height: number): Bitmap {
  // only a page with a title has colours
  const coloured = page.colours.some(colour => colour % 0x010101)
  const inks = (coloured ? [16, 0, 8] : [0]).map(shift =>
    Array.from(page.colours, colour => 255 - ((colour >> shift) & 255)),
  )
  const bytes = inks.length
  const length = Math.ceil((width * bytes) / 4) * 4
  const data = new Uint8ClampedArray(length * height)

  const [across, down] = [filter(page.width, width), filter(page.height, height)]
  const [pixels, mask] = [8 / page.bits, (1 << page.bits) - 1]
  const row = new Float32Array((width + TAPS) * bytes)
  /** The new rows that the filter touches; each is finished once no old one reaches it any more. */
  const rows = new Float32Array(row.length * TAPS)
  let top = -REACH
  const finish = () => {
    if (top >= 0)
      for (let i = 0; i < width * bytes; i++) data[top * length + i] = 255 - rows[REACH * bytes + i]
    top++
    rows.copyWithin(0, row.length)
    rows.fill(0, row.length * (TAPS - 1))
  }
  for (let y = 0, at = 0; y < page.height; y++) {
    while (top < down.first[y] - REACH) finish()
    for (let x = 0, end = at + page.row; at < end; at++, x += pixels) {
      if (page.data[at] === page.paper) continue
      for (let i = x, left = page.data[at]; i < x + pixels; i++, left >>= page.bits)
        for (let ink = 0; ink < bytes; ink++) {
          const dark = inks[ink][left & mask]
          const to = across.first[i] * bytes + ink
          if (dark)
            for (let tap = 0; tap < TAPS; tap++) row[to + tap * bytes] += dark * across.shares[i * TAPS + tap]
        }
    }
    const shares = down.shares.subarray(y * TAPS, y * TAPS + TAPS)
    for (let x = 0; x < row.length; x++) {
      const dark = row[x]
      if (dark) for (let tap = 0; tap < TAPS; tap++) rows[tap * row.length + x] += dark * shares[tap]
    }
    row.fill(0)
  }
  while (top < height) finish()
  return { data, width, height, bytes }
}
