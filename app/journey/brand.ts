/** The app's look on a canvas: its ground and pattern, its star, its marks and its address. */
import { appName, DROP, DROP_CUTS } from '../runtime/brand'
import { SITE } from '../runtime/hosts'
import { hexA } from '../runtime/theme'
import { artImg, type Pen, SANS } from './canvas'
import type { Design, Inks } from './designs'

/** The site's address as a picture shows it. While there is none, pictures go without. */
export const LINK = SITE.replace(/^https?:\/\/|\/$/g, '')

const MARK_IMG = 'brand/mark.png'
/** The wordmark's width to its height, and where the letters stand in its file. */
const WIDE = 1510 / 690
const LETTERS = [52, 46, 117 * WIDE, 117] as const

/** Lays a colour over everything, thinning out from a point. */
export function artGlow(pen: Pen, x: number, y: number, colour: string, strength: number) {
  const { width: W, height: H } = pen.canvas
  const glow = pen.createRadialGradient(x, y, 0, x, y, 0.75 * W)
  glow.addColorStop(0, hexA(colour, strength))
  glow.addColorStop(1, hexA(colour, 0))
  pen.fillStyle = glow
  pen.fillRect(0, 0, W, H)
}

/** The plain ground: the design's gradient under three glows. */
export function artBg(pen: Pen, { bg, dark }: Design) {
  const { width: W, height: H } = pen.canvas
  const ground = pen.createLinearGradient(0, 0, 0.35 * W, H)
  for (const [i, colour] of bg.entries()) ground.addColorStop(i / (bg.length - 1), colour)
  pen.fillStyle = ground
  pen.fillRect(0, 0, W, H)
  const strength = dark ? 0.2 : 0.18
  artGlow(pen, 0.1 * W, 0.08 * H, '#E08A9A', strength)
  artGlow(pen, 0.95 * W, 0.92 * H, '#F2C48D', strength)
  artGlow(pen, 0.9 * W, 0.2 * H, '#8E7CC3', strength)
}

/** An eight-pointed star: two squares of half-side r, one turned. */
export function artStar(pen: Pen, x: number, y: number, r: number, fill?: string, stroke?: string) {
  for (const turn of [0, Math.PI / 4]) {
    pen.save()
    pen.translate(x, y)
    pen.rotate(turn)
    if (fill) {
      pen.fillStyle = fill
      pen.fillRect(-r, -r, 2 * r, 2 * r)
    }
    if (stroke) {
      pen.strokeStyle = stroke
      pen.strokeRect(-r, -r, 2 * r, 2 * r)
    }
    pen.restore()
  }
}

/** A faint lattice of stars over the whole surface. */
export function artPattern(pen: Pen, { line, dark }: Inks) {
  const { width: W, height: H } = pen.canvas
  const cell = W / 7
  pen.save()
  Object.assign(pen, { globalAlpha: dark ? 0.12 : 0.16, lineWidth: 1.5, strokeStyle: line })
  for (let row = 0; row * cell < H + cell; row++)
    for (let x = ((row % 2) * cell) / 2; x < W + cell; x += cell) {
      artStar(pen, x, row * cell, 0.26 * cell, undefined, line)
      pen.beginPath()
      pen.arc(x, row * cell, 0.1 * cell, 0, 2 * Math.PI)
      pen.stroke()
    }
  pen.restore()
}

/** The drop from its outline, in a box of 100 by 124. */
function drawnDrop(pen: Pen) {
  const paint = pen.createLinearGradient(23, 20, 77, 103)
  paint.addColorStop(0, '#8E7CC3')
  paint.addColorStop(0.55, '#E08A9A')
  paint.addColorStop(1, '#F2C48D')
  pen.fillStyle = paint
  pen.clip(new Path2D(DROP))
  pen.fill(new Path2D(DROP + DROP_CUTS), 'evenodd')
}

/** The app's drop, h tall, hanging from (x, top). */
export async function artDrop(pen: Pen, x: number, top: number, h: number) {
  const mark = await artImg(MARK_IMG)
  pen.save()
  pen.translate(x - (h * 50) / 124, top)
  pen.scale(h / 124, h / 124)
  if (mark) pen.drawImage(mark, 0, 0, 100, 124)
  else drawnDrop(pen)
  pen.restore()
}

export const wordmark = (dark: boolean) => artImg(`brand/wordmark${dark ? '-light' : ''}.png`)

/** The wordmark, h tall, around (x, y). */
export const artWord = (pen: Pen, word: HTMLImageElement, x: number, y: number, h: number) =>
  pen.drawImage(word, ...LETTERS, x - (h * WIDE) / 2, y - h / 2, h * WIDE, h)

/** The wordmark with the drop on its right, around (x, y). */
export async function artLockup(pen: Pen, x: number, y: number, h: number, { dark, acc }: Inks) {
  const word = await wordmark(dark)
  const [wordWidth, gap, drop] = [word ? h * WIDE : 0, 0.22 * h, 1.05 * h]
  const dropWidth = (drop * 100) / 124
  const left = x - (wordWidth + gap + dropWidth) / 2
  if (word) artWord(pen, word, left + wordWidth / 2, y, h)
  else {
    Object.assign(pen, { font: `600 ${0.5 * h}px ${SANS}`, fillStyle: acc, textAlign: 'right' })
    pen.fillText(appName, left, y + 0.18 * h)
  }
  await artDrop(pen, left + wordWidth + gap + dropWidth / 2, y - drop / 2, drop)
}

/** The site's address after a small globe, centred on x. */
export function artLinkAt(pen: Pen, x: number, base: number, px: number, dark: boolean) {
  if (!LINK) return
  const colour = dark ? hexA('#F7F6F2', 0.8) : hexA('#2E2240', 0.68)
  pen.save()
  Object.assign(pen, {
    font: `500 ${px}px ${SANS}`,
    letterSpacing: `${Math.round(0.11 * px)}px`,
    direction: 'ltr',
    textAlign: 'left',
    fillStyle: colour,
    strokeStyle: colour,
    lineWidth: Math.max(1, 0.062 * px),
  })
  const [r, gap] = [0.4 * px, 0.48 * px]
  const left = x - (2 * r + gap + pen.measureText(LINK).width) / 2
  const y = base - 0.82 * r
  pen.fillText(LINK, left + 2 * r + gap, base)
  pen.beginPath()
  pen.moveTo(left, y)
  for (const across of [r, 0.45 * r]) pen.ellipse(left + r, y, across, r, 0, 0, 2 * Math.PI)
  pen.stroke()
  pen.restore()
}
