/**
 * A page made smaller once, with a Lanczos filter. The browser halves a picture again and again and then blends,
 * which smears the vowels. Most of a page is paper, so only its ink is spread over the new pixels.
 */
import type { Pixels } from './stretch'

/** How far the filter reaches, in new pixels; so many also lie as a margin around them. */
const REACH = 3
const TAPS = 2 * REACH
const PAPER = -1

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

export function reduce({ data, width: W, height: H }: Pixels, width: number, height: number): Pixels {
  const [across, down] = [filter(W, width), filter(H, height)]
  const pixels = new Int32Array(data.buffer)
  const stride = 3 * (width + TAPS)
  const row = new Float32Array(stride)
  const ink = new Float32Array(stride * (height + TAPS))
  for (let y = 0; y < H; y++) {
    for (let x = 0, i = y * W; x < W; x++, i++) {
      if (pixels[i] === PAPER) continue
      for (let tap = 0, to = 3 * across.first[x]; tap < TAPS; tap++) {
        const share = across.shares[x * TAPS + tap]
        row[to++] += share * (255 - data[4 * i])
        row[to++] += share * (255 - data[4 * i + 1])
        row[to++] += share * (255 - data[4 * i + 2])
      }
    }
    for (let x = 0; x < stride; x++) {
      if (!row[x]) continue
      for (let tap = 0, to = down.first[y] * stride + x; tap < TAPS; tap++, to += stride)
        ink[to] += down.shares[y * TAPS + tap] * row[x]
      row[x] = 0
    }
  }
  const out = new Uint8ClampedArray(4 * width * height).fill(255)
  for (let y = 0, to = 0; y < height; y++)
    for (let x = 0, from = (y + REACH) * stride + 3 * REACH; x < width; x++, to += 4)
      for (let c = 0; c < 3; c++) out[to + c] = 255 - ink[from++]
  return { data: out, width, height }
}
