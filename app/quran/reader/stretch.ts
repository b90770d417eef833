/**
 * A page taller than it was printed. No glyph is scaled: only the gaps between the fifteen lines grow, and
 * every mark travels with the line it belongs to. Line k stands in the k-th of fifteen equal bands, as in print.
 */
export type Pixels = { data: Uint8ClampedArray; width: number; height: number }

const LINES = 15
/** Red, green and blue together: below the one is ink, above the other is paper. */
const INK = 690
const WHITE = 762

/** Most of a page is paper, which one look at the whole pixel tells. */
const PAPER = -1
const whole = (data: Uint8ClampedArray) => new Int32Array(data.buffer)

/** The height at which a picture fills a box of this aspect; 0 when that would gain too little. */
export const filledHeight = (width: number, height: number, aspect: number) =>
  !width || !height || aspect * width < 1.04 * height ? 0 : Math.round(Math.min(aspect * width, 1.7 * height))

/** Which pixels are ink, and how dark each row is, from 0 to 255. */
type Ink = { dark: Uint8Array; rows: Float64Array; W: number; H: number }

function inkOf({ data, width: W, height: H }: Pixels): Ink {
  const dark = new Uint8Array(W * H)
  const rows = new Float64Array(H)
  const pixels = whole(data)
  for (let y = 0, i = 0; y < H; y++)
    for (const end = i + W; i < end; i++) {
      if (pixels[i] === PAPER) continue
      const sum = data[4 * i] + data[4 * i + 1] + data[4 * i + 2]
      if (sum < INK) dark[i] = 1
      rows[y] += (255 - sum / 3) / W
    }
  return { dark, rows, W, H }
}

/** The emptiest row near each border between two lines, judged as on a picture 240 wide. */
function cutsOf({ rows, W, H }: Ink) {
  const line = H / LINES
  const coarse = W / 240
  const reach = Math.round(1.5 * coarse)
  const cuts = [0]
  for (let k = 1; k < LINES; k++) {
    const border = k * line
    let least = Number.POSITIVE_INFINITY
    for (let y = Math.round(border - 0.3 * line); y <= border + 0.3 * line; y++) {
      const near = rows.subarray(y - reach, y + reach + 1).reduce((sum, ink) => sum + ink)
      const cost = near + 0.15 * Math.abs(y - border)
      if (cost < least) [least, cuts[k]] = [cost, y]
    }
  }
  return [...cuts, H]
}

/** Pixels of ink that hang together, with their bounds and their mean row. */
type Piece = { pixels: Int32Array; x0: number; x1: number; y0: number; y1: number; middle: number }

/** The pieces between two rows, grown through ink up to 5 rows and 3 columns apart. */
function* piecesIn({ dark, W }: Ink, top: number, bottom: number): Generator<Piece> {
  const free = dark.slice(top * W, (bottom + 1) * W)
  const stack = new Int32Array(free.length)
  for (let start = free.indexOf(1); start >= 0; start = free.indexOf(1, start)) {
    const piece = { x0: W, x1: 0, y0: top + Math.floor(start / W), y1: 0, middle: 0 }
    let count = 1
    stack[0] = start + top * W
    free[start] = 0
    for (let next = 0; next < count; next++) {
      const y = Math.floor(stack[next] / W)
      const x = stack[next] - y * W
      piece.x0 = Math.min(piece.x0, x)
      piece.x1 = Math.max(piece.x1, x)
      piece.y1 = Math.max(piece.y1, y)
      piece.middle += y
      const left = Math.max(0, x - 3)
      const right = Math.min(W - 1, x + 3)
      for (let row = Math.max(top, y - 5) - top; row <= Math.min(bottom, y + 5) - top; row++)
        for (let at = row * W + left; at <= row * W + right; at++)
          if (free[at]) {
            free[at] = 0
            stack[count++] = at + top * W
          }
    }
    yield { ...piece, middle: piece.middle / count, pixels: stack.subarray(0, count) }
  }
}

/** A floating mark goes with the ink that stands nearest, straight above or below it. */
function floatsUp({ dark, W, H }: Ink, { x0, x1, y0, y1, middle }: Piece, cut: number) {
  const inked = (y: number) =>
    y >= 0 && y < H && dark.subarray(y * W + Math.max(0, x0 - 3), y * W + Math.min(W, x1 + 4)).includes(1)
  for (let step = 1; step <= Math.round((0.6 * H) / LINES); step++) {
    const [above, below] = [inked(y0 - step), inked(y1 + step)]
    if (above !== below) return above
    if (above) break
  }
  return middle < cut
}

/** The line, counted from 1, that owns each pixel of ink near a cut; 0 where the row decides. */
function ownersOf(ink: Ink, cuts: number[]) {
  const owner = new Uint8Array(ink.dark.length)
  const zone = Math.round((0.3 * ink.H) / LINES)
  for (let k = 1; k < LINES; k++) {
    const [top, bottom] = [cuts[k] - zone, cuts[k] + zone]
    for (const piece of piecesIn(ink, top, bottom)) {
      const [above, below] = [piece.y0 === top, piece.y1 === bottom]
      if (above && below) continue
      const line = above || (!below && floatsUp(ink, piece, cuts[k])) ? k : k + 1
      for (const at of piece.pixels) owner[at] = line
    }
  }
  return owner
}

/** The pixels of the same page, `tall` rows high. */
export function stretch(picture: Pixels, tall: number) {
  const { data, width: W, height: H } = picture
  const ink = inkOf(picture)
  const cuts = cutsOf(ink)
  const owner = ownersOf(ink, cuts)
  const shift = Array.from({ length: LINES }, (_, k) => Math.round(((k + 0.5) * (tall - H)) / LINES))
  const out = new Uint8ClampedArray(W * tall * 4).fill(255)
  const pixels = whole(data)
  for (let y = 0, k = 0, i = 0; y < H; y++) {
    while (y >= cuts[k + 1]) k++
    for (const end = i + W; i < end; i++) {
      const from = 4 * i
      if (pixels[i] === PAPER || data[from] + data[from + 1] + data[from + 2] > WHITE) continue
      const to = from + 4 * W * shift[owner[i] ? owner[i] - 1 : k]
      for (let c = 0; c < 3; c++) out[to + c] = Math.min(out[to + c], data[from + c])
    }
  }
  return out
}
