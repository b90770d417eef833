/**
 * A page made smaller once, with a Lanczos filter. The browser halves a picture again and again and then blends,
 * which smears the vowels. Most of a page is paper, so only its ink is spread over the new pixels.
 */
import type { Pixels } from './taller'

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

type Filter = ReturnType<typeof filter>

/** The darkness of one channel in the new pixels and their margin, `stride` to a row. */
function inkOf(
  { data, width, height }: Pixels,
  channel: number,
  across: Filter,
  down: Filter,
  stride: number,
) {
  const { first, shares } = across
  const row = new Float32Array(stride)
  const ink = new Float32Array(stride * (down.first[height - 1] + TAPS))
  for (let y = 0, at = channel; y < height; y++) {
    for (let x = 0; x < width; x++, at += 4) {
      const dark = 255 - data[at]
      if (dark) for (let tap = 0; tap < TAPS; tap++) row[first[x] + tap] += dark * shares[x * TAPS + tap]
    }
    const top = down.first[y] * stride
    const parts = down.shares.subarray(y * TAPS)
    for (let x = 0; x < stride; x++) {
      const dark = row[x]
      if (dark) for (let tap = 0; tap < TAPS; tap++) ink[top + tap * stride + x] += dark * parts[tap]
    }
    row.fill(0)
  }
  return ink
}

/** Only a page with a title has colours; of the others one channel tells all. */
function coloured({ data }: Pixels) {
  for (let at = 0; at < data.length; at += 4) if (data[at] !== data[at + 2]) return true
  return false
}

export function reduce(page: Pixels, width: number, height: number): Pixels {
  const [across, down] = [filter(page.width, width), filter(page.height, height)]
  const stride = width + TAPS
  const channels = coloured(page) ? [0, 1, 2] : [0]
  const [red, green = red, blue = red] = channels.map(channel => inkOf(page, channel, across, down, stride))
  const data = new Uint8ClampedArray(4 * width * height).fill(255)
  for (let y = 0, to = 0; y < height; y++)
    for (let x = 0, from = (y + REACH) * stride + REACH; x < width; x++, from++, to += 4) {
      data[to] -= red[from]
      data[to + 1] -= green[from]
      data[to + 2] -= blue[from]
    }
  return { data, width, height }
}
