/** Sets a text and its reference on a design. */
import { ART2 } from '../runtime/art'
import type { Card } from '../runtime/sharing'
import { toAI } from '../runtime/text'
import { hexA } from '../runtime/theme'
import { artBg, artDrop, artGlow, artLinkAt, artPattern, artWord, LINK, wordmark } from './brand'
import { artImg, cover, type Pen, SANS, surface, withFaces } from './canvas'
import { DAWN, type Design, type Inks, ON_DARK, ON_LIGHT } from './designs'
import { dirOf, fitText } from './fit'

/** Lengths are pixels at full size; the text's zone and the foot's place are shares of the height. */
// biome-ignore format: a table
export const FORMATS = {
  post: { w: 1080, h: 1350, top: 0.2, end: 0.74, quran: 64, other: 46, drop: 96, foot: 0.9, word: 56, link: 17 },
  snap: { w: 1080, h: 1920, top: 0.24, end: 0.66, quran: 74, other: 52, drop: 96, foot: 0.9, word: 56, link: 17 },
  wall: { w: 1170, h: 2532, top: 0.34, end: 0.7, quran: 88, other: 62, drop: 120, foot: 0.885, word: 72, link: 21 },
}
type Format = keyof typeof FORMATS
type Frame = (typeof FORMATS)[Format]

type Picture = Card & { fmt?: Format; th: Design; logo?: boolean; scale?: number }

const HAFS = '"KFGQPC Hafs"'
const textFont = (quran: boolean, size: number) =>
  quran ? `${size}px ${HAFS}, "Amiri Quran", serif` : `500 ${size}px ${SANS}`
const REF_FONT = `600 32px ${SANS}`

/** The brightness of every so many pixels of a band across the middle; nothing where they can't be read. */
function brightness(pen: Pen, margin: number, top: number, height: number, every: number) {
  const { width: W, height: H } = pen.canvas
  const [x, y, w, h] = [margin * W, top * H, (1 - 2 * margin) * W, height * H].map(Math.round)
  try {
    const { data } = pen.getImageData(x, y, w, h)
    let [count, sum, squares] = [0, 0, 0]
    for (let i = 0; i < data.length; i += 4 * every, count++) {
      const luma = 0.2126 * data[i] + 0.7152 * data[i + 1] + 0.0722 * data[i + 2]
      sum += luma
      squares += luma ** 2
    }
    const mean = sum / count
    return { mean, spread: Math.sqrt(Math.max(0, squares / count - mean ** 2)) }
  } catch {
    return undefined
  }
}

/** Paints the ground with a veil where the text will stand, and tells which inks can be read on it. */
async function ground(pen: Pen, design: Design, fmt: Format): Promise<Inks> {
  const { top, end } = FORMATS[fmt]
  const name = (fmt === 'post' && design.post) || design.img
  const picture = name ? await artImg(ART2(name)) : null
  if (picture) cover(pen, picture, fmt === 'post' && !design.post ? 0.35 : 0.5)
  else artBg(pen, name ? DAWN : design)
  if (!name) artPattern(pen, design)
  let inks: Inks = design
  if (design.auto) inks = (brightness(pen, 0.12, top, end - top, 64)?.mean ?? 255) < 150 ? ON_DARK : ON_LIGHT
  const [x, y] = [pen.canvas.width / 2, ((top + end) / 2) * pen.canvas.height]
  if (inks.dark) artGlow(pen, x, y, '#141028', 0.34)
  else artGlow(pen, x, y, '#FFFFFF', 0.42)
  return inks
}

/**
 * The words of a quotation from the Quran. The sign of a quarter's start belongs to the page. An ayah's number
 * never opens a line, and where the Mushaf's face is there it stands in its rosette, not in brackets within brackets.
 */
function quranWords(text: string) {
  const rosettes = [...document.fonts].some(face => HAFS.includes(face.family))
  return text
    .replace(/\u06DE\s*/g, '')
    .trim()
    .replace(/\s*﴿([\d٠-٩]+)﴾/g, (_, n) => `\u00A0${rosettes ? toAI(n) : `﴿${n}﴾`}`)
    .replace(/^(?!﴿).+/s, '﴿$&﴾')
}

/** Writes the text around the zone's middle, and tells the baseline that is left for the reference. */
function writeText(pen: Pen, { text, quran = true, dir }: Card, frame: Frame, inks: Inks) {
  // a dot between two parts stays behind the first, and a number with what it counts
  const words = (quran ? quranWords(text) : text.replaceAll(' · ', '\u00A0· ').replace(/(\d) /g, '$1\u00A0'))
    .split(/[^\S\u00A0]+/)
    .filter(Boolean)
  const leading = quran ? 1.95 : 1.7
  pen.direction = dir ?? dirOf(text)
  // each word is measured once: a line's width is the sum of its words and blanks, and grows with the size
  pen.font = textFont(quran, 100)
  const widths = new Map([' ', ...words].map(word => [word, pen.measureText(word).width / 100]))
  const { size, lines } = fitText(
    words,
    {
      size: 0.72 * (quran ? frame.quran : frame.other),
      largest: 1.5 * (quran ? frame.quran : frame.other),
      leading,
      width: frame.w - 440,
      widest: frame.w - 120,
      height: (frame.end - frame.top) * frame.h - 90,
    },
    (line, size) => line.split(/( )/).reduce((sum, part) => sum + widths.get(part)! * size, 0),
  )
  const block = lines.length * size * leading
  const first = ((frame.top + frame.end) / 2) * frame.h - block / 2 + 0.75 * size - 30
  Object.assign(pen, { font: textFont(quran, size), fillStyle: inks.ink })
  for (const [i, line] of lines.entries())
    pen.fillText(line.replace(/(\d)\u00A0/g, '$1 '), frame.w / 2, first + i * size * leading, frame.w - 80)
  return first + block + 16
}

/** The reference between two short rules. A long one gets smaller, and then takes a second line. */
function writeReference(pen: Pen, ref: string, frame: Frame, inks: Inks, base: number) {
  const middle = frame.w / 2
  const room = frame.w - 2 * (26 + 80 + 40)
  const font = (size: number) => `600 ${size}px ${SANS}`
  const measure = (line: string, size: number) => {
    pen.font = font(size)
    return pen.measureText(line).width
  }
  const space = { size: 32, leading: 1.5, width: room, widest: room, height: 80 }
  const { size, lines } = fitText(ref.split(/\s+/), space, measure)
  Object.assign(pen, { direction: dirOf(ref), font: font(size), fillStyle: inks.acc })
  for (const [i, line] of lines.entries()) pen.fillText(line, middle, base + i * size * 1.5)
  const half = Math.max(...lines.map(line => measure(line, size))) / 2
  const y = base - 11 + (lines.length - 1) * size * 0.75
  pen.fillStyle = hexA(inks.line, 0.7)
  for (const x of [middle - half - 26 - 80, middle + half + 26]) pen.fillRect(x, y - 0.75, 80, 1.5)
}

/** The wordmark and the address. A dark or busy foot gets a rising shade, and the marks in ivory. */
async function foot(pen: Pen, { w, h, foot, word, link }: Frame, inks: Inks, scale: number) {
  const y = foot * h
  const seen = brightness(pen, 0.2, (y - 1.5 * word) / h, (3.5 * word) / h, 16)
  const dark = seen ? seen.mean < 140 || seen.spread > 26 : inks.dark
  if (seen && dark) {
    const shade = pen.createLinearGradient(0, 0.66 * h, 0, h)
    shade.addColorStop(0, hexA('#0C091A', 0))
    shade.addColorStop(0.55, hexA('#0C091A', 0.5))
    shade.addColorStop(1, hexA('#0C091A', 0.82))
    pen.fillStyle = shade
    pen.fillRect(0, 0.66 * h, w, 0.34 * h)
  }
  const letters = await wordmark(dark)
  pen.save()
  pen.shadowColor = dark ? hexA('#0A0818', 0.55) : hexA('#FFFFFF', 0.6)
  pen.shadowBlur = 18 * scale
  if (letters) artWord(pen, letters, w / 2, y, word)
  pen.restore()
  artLinkAt(pen, w / 2, y + 1.12 * word, link, dark)
}

/**
 * All that is written casts one soft shadow: in Firefox a line with a number that casts its own is cut short. A quarter
 * of its size is enough for a blur, and takes half the time.
 */
function castShadow(pen: Pen, words: HTMLCanvasElement, shadowColor: string, blur: number) {
  const soft = surface(Math.ceil(words.width / 4), Math.ceil(words.height / 4))
  const { width, height } = soft.canvas
  // the words themselves stay beside it
  Object.assign(soft, { shadowColor, shadowBlur: blur / 4, shadowOffsetX: width })
  soft.drawImage(words, -width, 0, width, height)
  pen.drawImage(soft.canvas, 0, 0, words.width, words.height)
}

/** A new canvas with the picture. At a smaller scale it is the same picture, line for line. */
export async function artPicCard({ fmt = 'post', th, logo = true, scale = 1, ...card }: Picture) {
  const frame = FORMATS[fmt]
  const { text, ref = '', quran = true } = card
  const pen = surface(Math.round(frame.w * scale), Math.round(frame.h * scale))
  const [inks] = await Promise.all([
    ground(pen, th, fmt),
    withFaces([textFont(quran, 60), `${text} ﴿﴾`], [REF_FONT, ref], [textFont(false, 17), LINK]),
  ])
  pen.scale(scale, scale)
  // a story's picture cut to a post has lost its marks
  if (th.baked ? fmt === 'post' && !th.post : logo) {
    await artDrop(pen, frame.w / 2, 0.06 * frame.h, frame.drop)
    await foot(pen, frame, inks, scale)
  }
  const words = surface(pen.canvas.width, pen.canvas.height)
  words.scale(scale, scale)
  words.textAlign = 'center'
  writeReference(words, ref, frame, inks, writeText(words, card, frame, inks))
  pen.resetTransform()
  castShadow(pen, words.canvas, inks.dark ? hexA('#000000', 0.35) : hexA('#FFFFFF', 0.6), 18 * scale)
  pen.drawImage(words.canvas, 0, 0)
  return pen.canvas
}

/** A new canvas with the picture, on the first design unless another is named. */
export const artCard = (picture: Omit<Picture, 'th'> & { th?: Design }) =>
  artPicCard({ ...picture, th: picture.th ?? DAWN })
