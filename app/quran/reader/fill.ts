/**
 * A page taller than it was printed: its fifteen lines are spread over the height of the window. No
 * glyph is scaled; only the gaps grow, and every mark travels with the line it belongs to. Line k stands
 * in the k-th of fifteen equal bands, as on the printed page.
 */
import { store } from '../../runtime/store'
import { spreadOn, useText, wideNow } from './look'
import { el } from './state'

export const mFillOn = () => store.get<boolean>('mFill', true)

/** The last shape of the pages box with the bars hidden and shown, to prepare the other one's pictures. */
export const ASP: [hidden: number, shown: number] = [0, 0]

/** Height by width that page p is to fill; 0 leaves the picture as it is. */
export function fillAspect(p: number) {
  if (!mFillOn() || p <= 2 || spreadOn() || useText() || wideNow()) return 0
  const { clientWidth: w, clientHeight: h } = el.pages()
  if (w < 50 || h < 50) return 0
  return (ASP[el.reader().classList.contains('ui') ? 1 : 0] = h / w)
}

const LINES = 15
const INK = 690
const WHITE = 762

function canvas(width: number, height: number) {
  const made = document.createElement('canvas')
  made.width = width
  made.height = height
  const context = made.getContext('2d', { willReadFrequently: true })!
  context.fillStyle = '#fff'
  context.fillRect(0, 0, width, height)
  return { made, context }
}

/** The emptiest row near each border between two lines. */
function cutsOf(picture: HTMLImageElement, H: number) {
  const w = 240
  const h = Math.round((w * picture.naturalHeight) / picture.naturalWidth)
  const { context } = canvas(w, h)
  context.drawImage(picture, 0, 0, w, h)
  const { data } = context.getImageData(0, 0, w, h)
  const ink = new Float64Array(h)
  for (let y = 0, i = 0; y < h; y++)
    for (let x = 0; x < w; x++, i += 4) ink[y] += 255 - (data[i] + data[i + 1] + data[i + 2]) / 3
  const line = h / LINES
  const cuts = [0]
  for (let k = 1; k < LINES; k++) {
    const border = k * line
    let best = Math.round(border)
    let least = Number.POSITIVE_INFINITY
    const last = Math.min(h - 2, Math.round(border + 0.3 * line))
    for (let y = Math.max(1, Math.round(border - 0.3 * line)); y <= last; y++) {
      const cost = ink[y - 1] + ink[y] + ink[y + 1] + 0.15 * w * Math.abs(y - border)
      if (cost < least) {
        least = cost
        best = y
      }
    }
    cuts.push(Math.round((best * H) / h))
  }
  return [...cuts, H]
}

/**
 * The line that owns each piece of ink near a border: 1 + its index, 0 where the row decides. Pieces are
 * grown through ink up to 5 rows and 3 columns apart.
 */
function ownersOf(dark: Uint8Array, W: number, H: number, cuts: number[]) {
  const owner = new Uint8Array(W * H)
  const line = H / LINES
  const seen = new Uint8Array(W * H)
  const stack = new Int32Array(W * H)
  for (let k = 1; k < LINES; k++) {
    const top = Math.max(0, cuts[k] - Math.round(0.3 * line))
    const bottom = Math.min(H - 1, cuts[k] + Math.round(0.3 * line))
    for (let start = top * W; start < (bottom + 1) * W; start++) {
      if (!dark[start] || seen[start]) continue
      let filled = 1
      stack[0] = start
      seen[start] = 1
      let [x0, x1, y0, y1, rows] = [W, 0, H, 0, 0]
      for (let next = 0; next < filled; next++) {
        const y = Math.floor(stack[next] / W)
        const x = stack[next] - y * W
        x0 = Math.min(x0, x)
        x1 = Math.max(x1, x)
        y0 = Math.min(y0, y)
        y1 = Math.max(y1, y)
        rows += y
        const [left, right] = [Math.max(0, x - 3), Math.min(W - 1, x + 3)]
        for (let ny = Math.max(top, y - 5); ny <= Math.min(bottom, y + 5); ny++)
          for (let at = ny * W + left; at <= ny * W + right; at++)
            if (dark[at] && !seen[at]) {
              seen[at] = 1
              stack[filled++] = at
            }
      }
      const above = y0 === top && top > 0
      const below = y1 === bottom && bottom < H - 1
      if (above && below) continue
      let belongs = above ? k : k + 1
      if (!above && !below) {
        const near = nearestInk(
          dark,
          W,
          H,
          Math.max(0, x0 - 3),
          Math.min(W - 1, x1 + 3),
          y0,
          y1,
          Math.round(0.6 * line),
        )
        belongs = (near || (rows / filled < cuts[k] ? -1 : 1)) < 0 ? k : k + 1
      }
      for (let i = 0; i < filled; i++) owner[stack[i]] = belongs
    }
  }
  return owner
}

/** -1 when ink stands nearer above the piece, 1 when below, 0 when neither. */
function nearestInk(
  dark: Uint8Array,
  W: number,
  H: number,
  x0: number,
  x1: number,
  y0: number,
  y1: number,
  reach: number,
) {
  const inked = (y: number) => {
    if (y < 0 || y >= H) return false
    for (let at = y * W + x0; at <= y * W + x1; at++) if (dark[at]) return true
    return false
  }
  for (let step = 1; step <= reach; step++) {
    const above = inked(y0 - step)
    const below = inked(y1 + step)
    if (above !== below) return above ? -1 : 1
    if (above) return 0
  }
  return 0
}

/** The address of the filled picture; the given one, which is otherwise released, when it needs no filling. */
export async function fillPage(url: string, aspect: number): Promise<string> {
  const picture = new Image()
  picture.src = url
  await picture.decode()
  const { naturalWidth: W, naturalHeight: H } = picture
  if (!W || !H || aspect * W < 1.04 * H) return url
  const tall = Math.round(Math.min(aspect * W, 1.7 * H))

  const source = canvas(W, H)
  source.context.drawImage(picture, 0, 0)
  const { data } = source.context.getImageData(0, 0, W, H)
  const dark = new Uint8Array(W * H)
  for (let i = 0, j = 0; i < dark.length; i++, j += 4)
    dark[i] = data[j] + data[j + 1] + data[j + 2] < INK ? 1 : 0

  const cuts = cutsOf(picture, H)
  const owner = ownersOf(dark, W, H, cuts)
  const [band, line] = [tall / LINES, H / LINES]
  const shift = Array.from({ length: LINES }, (_, k) => Math.round(k * band + (band - line) / 2 - k * line))

  const target = canvas(W, tall)
  const out = target.context.getImageData(0, 0, W, tall)
  for (let y = 0, k = 0, i = 0; y < H; y++) {
    while (y >= cuts[k + 1]) k++
    for (let x = 0; x < W; x++, i++) {
      const j = i * 4
      if (data[j] + data[j + 1] + data[j + 2] > WHITE) continue
      const row = y + shift[owner[i] ? owner[i] - 1 : k]
      if (row < 0 || row >= tall) continue
      const to = (row * W + x) * 4
      for (let c = 0; c < 3; c++) out.data[to + c] = Math.min(out.data[to + c], data[j + c])
    }
  }
  target.context.putImageData(out, 0, 0)
  const blob = await new Promise<Blob | null>(done => target.made.toBlob(done, 'image/webp', 0.92))
  if (!blob) return url
  URL.revokeObjectURL(url)
  return URL.createObjectURL(blob)
}
