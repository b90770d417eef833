/** Finds the word under a finger: a long press or a double click opens its choices. */
import { vib } from '../../runtime/text'
import { lineSpans, pageRows, type Span, type Word, wordsOn, wWeight } from './lines'
import { zReset } from './look'
import { P12, SPACE } from './opening'
import { drawnRect, markAyah } from './overlay'
import { el, page, ZM } from './state'

/** What lies under the point: an ayah, and the place of a word in it unless its end was meant. */
export type Hit = { s: number; a: number; word?: number }

/** What opens for a hit; given by the sheets of words and ayat. */
export const choose: {
  word?: (s: number, a: number, i: number) => void
  ayah?: (s: number, a: number) => void
} = {}

const nearest = <T>(list: T[], distance: (one: T) => number) =>
  list.toSorted((x, y) => distance(x) - distance(y))[0] as T | undefined

const outside = (v: number, from: number, to: number) => Math.max(from - v, v - to, 0)

function hit12(x: number, y: number, p: number): Hit | undefined {
  const opening = P12[p]!
  const line = nearest(opening.L, ([top, bottom]) => outside(y, top, bottom))!
  if (outside(y, line[0], line[1]) > 120) return undefined
  const [a, left, right] = nearest(line[2], ([, from, to]) => outside(x, from, to))!
  const rows = pageRows(p).flatMap(row => (row.t === 'x' ? [row.w] : []))
  const words = (rows[opening.L.indexOf(line)] ?? []).filter(w => w[1] === a)
  const total = words.reduce((sum, w) => sum + wWeight(w), 0)
  let share = 0
  const at = (right - x) / (right - left)
  const found = words.find(w => (share += wWeight(w) / total) >= at) ?? words[words.length - 1]
  return hitOf(p, found, { s: opening.s, a })
}

function hitOf(p: number, word: Word | undefined, ayah: Hit): Hit {
  if (!word || word[3]) return ayah
  return { ...ayah, word: wordsOn(p, ayah.s, ayah.a).indexOf(word) }
}

/** The word nearest to a point of the screen, or nothing beside the lines. */
export function hitAt(clientX: number, clientY: number, img: HTMLImageElement): Hit | undefined {
  const p = Number(img.dataset.p) || page
  const D = drawnRect(img)
  const x = (clientX - D.left) / D.width
  const y = (clientY - D.top) / D.height
  if (p <= 2) return hit12(x * SPACE.w, y * SPACE.h, p)
  if (y < 0 || y > 1) return undefined
  const row = pageRows(p)[Math.min(14, Math.floor(y * 15))]
  if (row?.t !== 'x') return undefined
  const fromRight = 1 - x
  const spans = lineSpans(row)
  const inside = ({ a, b }: Span) => fromRight >= a && fromRight <= b
  const { w } = spans.find(inside) ?? nearest(spans, ({ a, b }) => Math.abs(fromRight - (a + b) / 2))!
  return hitOf(p, w, { s: w[0], a: w[1] })
}

export function selectAt(clientX: number, clientY: number, target: EventTarget | null) {
  const img = target instanceof HTMLImageElement ? target : el.main()
  const hit = hitAt(clientX, clientY, img)
  if (!hit) return
  markAyah(img, hit.s, hit.a)
  if (hit.word === undefined) choose.ayah?.(hit.s, hit.a)
  else choose.word?.(hit.s, hit.a, hit.word)
}

let timer: ReturnType<typeof setTimeout>
let fired = false

export const cancelPress = () => clearTimeout(timer)

/** The click that ends a long press is not a tap. */
export function pressEnded() {
  const was = fired
  fired = false
  return was
}

const onPicture = (target: EventTarget | null) =>
  target instanceof HTMLImageElement && target.matches('#pageImg, #pageImg2')

export function wirePress() {
  const stage = el.stage()
  stage.addEventListener('pointerdown', e => {
    fired = false
    cancelPress()
    if (!onPicture(e.target) || e.button) return
    const { clientX, clientY, target } = e
    timer = setTimeout(() => {
      fired = true
      vib(15)
      selectAt(clientX, clientY, target)
    }, 480)
  })
  for (const end of ['pointerup', 'pointercancel', 'pointerleave'] as const)
    stage.addEventListener(end, cancelPress)
  stage.addEventListener('pointermove', e => {
    if (Math.abs(e.movementX) + Math.abs(e.movementY) > 6) cancelPress()
  })
  stage.addEventListener('dblclick', e => {
    if (ZM.s > 1) zReset()
    else if (onPicture(e.target)) selectAt(e.clientX, e.clientY, e.target)
  })
  stage.addEventListener('contextmenu', e => {
    if (onPicture(e.target)) e.preventDefault()
  })
}
