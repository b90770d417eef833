/** Draws a certificate. No translation reaches a canvas: it is in Arabic, or for every other language in English. */
import { hijri } from '../prayer/clock'
import { ART2 } from '../runtime/art'
import { appName } from '../runtime/brand'
import { now } from '../runtime/days'
import { kash } from '../runtime/lettering'
import { store } from '../runtime/store'
import { isDark } from '../runtime/theme'
import { EN } from '../runtime/translation/lang'
import { type Badge, earnedOn, recognition } from './badges'
import { artBg, artLinkAt, artLockup, artStar, LINK } from './brand'
import { artImg, cover, type Pen, surface, withFaces } from './canvas'
import { DAWN, NIGHT } from './designs'
import { dirOf } from './fit'

type Template = [key: string, name: string, dark: boolean]

/** The papers that a certificate can be on. */
export const CERT_TPL: Template[] = [
  ['lux-light', 'عاجي', false],
  ['lux-dark', 'كحلي', true],
  ['tpl-marble', 'رخام', false],
  ['tpl-violet', 'بنفسجي', true],
]

/** The chosen paper; until one is chosen, the one that suits the look. */
export const certTpl = () =>
  CERT_TPL.find(([key]) => key === store.get<unknown>('certTpl', '')) ?? CERT_TPL[isDark() ? 1 : 0]

/** The hadith is Muslim's, 783. data-ar */
const LINES = EN
  ? {
      title: 'Certificate of Appreciation',
      presents: 'Zarqen is pleased to present this certificate to',
      nobody: 'Your name',
      hadith: '«The deeds dearest to Allah the Exalted are the most constant, even if small.» (Muslim)',
    }
  : {
      title: 'شهادة تقدير',
      presents: `يسعد تطبيق «${appName}» أن يمنح هذه الشهادة إلى`,
      nobody: 'اسمك هنا',
      hadith: '«أَحَبُّ الْأَعْمَالِ إِلَى اللَّهِ تَعَالَى أَدْوَمُهَا وَإِنْ قَلَّ» رواه مسلم',
    }

// biome-ignore format: a table of paints
const INKS = {
  light: { title: '#8A6A2E', presents: '#625A6E', name: ['#4A3A7A', '#8A6A2E'], deed: '#2E2240', hadith: '#5B4A8B', date: '#7A7186' },
  dark: { title: '#E9C98B', presents: '#D9D2E6', name: ['#F7F6F2', '#E9C98B'], deed: '#F7F6F2', hadith: '#D9CCF2', date: '#B7AFC4' },
}
const GOLD = '#C9A45C'

const [W, H, MIDDLE] = [1200, 800, 600]
/** The width between the frame's ornaments. */
const ROOM = 880
const TEXT = '"IBM Plex Sans Arabic", "Thmanyah Sans", sans-serif'
const NAME = `"Thmanyah Serif Display", Amiri, ${TEXT}`

/** A word that ends in a letter with a bowl of its own is not drawn out. */
const BOWL = /[نيىلقسشصضعغحجخ][\u064B-\u0652\u0670]*$/

/** The name as a calligrapher would write it: the longest word that allows it is drawn out. */
export function drawnOut(name: string) {
  const words = name.split(/\s+/)
  const [longest] = words
    .filter(word => !BOWL.test(word) && kash(word) !== word)
    .sort((one, other) => other.length - one.length)
  return (longest ? words.with(words.indexOf(longest), kash(longest)) : words).join(' ')
}

/** Fills the canvas with a paper's picture. */
const certImg = cover

async function paper(pen: Pen, [key, , dark]: Template) {
  const picture =
    (await artImg(ART2(`cert-${key}`))) ?? (await artImg(ART2(dark ? 'cert-dark-v2' : 'cert-light-v2')))
  if (picture) certImg(pen, picture)
  else artBg(pen, dark ? NIGHT : DAWN)
}

/** A line in the middle, in smaller letters where it would reach the frame. */
function writeLine(pen: Pen, text: string, y: number, size: number, colour: string, weight = 400) {
  pen.direction = dirOf(text)
  pen.font = `${weight} ${size}px ${TEXT}`
  pen.font = `${weight} ${size * Math.min(1, ROOM / pen.measureText(text).width)}px ${TEXT}`
  pen.fillStyle = colour
  pen.fillText(text, MIDDLE, y)
}

/** The name in the largest letters that keep off the frame, the line above and the rule below. */
function writeName(pen: Pen, name: string, [from, to]: string[]) {
  pen.direction = dirOf(name)
  const sized = (size: number) => {
    pen.font = `700 ${size}px ${NAME}`
    const { width, actualBoundingBoxAscent: head, actualBoundingBoxDescent: tail } = pen.measureText(name)
    return { width, tail, fits: width <= ROOM && head + tail <= 108 }
  }
  let size = 88
  while (size > 48 && !sized(size).fits) size -= 4
  const { width, tail } = sized(size)
  const half = Math.min(ROOM + 100, width) / 2
  const paint = pen.createLinearGradient(MIDDLE - half, 0, MIDDLE + half, 0)
  paint.addColorStop(0, from)
  paint.addColorStop(1, to)
  pen.fillStyle = paint
  // a letter with a long tail would cross the rule
  pen.fillText(name, MIDDLE, Math.min(372, 388 - tail), 2 * half)
}

/** A new canvas with the certificate of this badge, in this name. */
export async function drawCert(typed: string, badge: Badge, template: Template) {
  const dark = template[2]
  const inks = dark ? INKS.dark : INKS.light
  const plain = typed.trim() || LINES.nobody
  const name = EN || !typed.trim() ? plain : drawnOut(plain)
  const deed = recognition(badge)
  const date = hijri(earnedOn(badge) ?? now())
  const pen = surface(W, H)
  await Promise.all([
    paper(pen, template),
    withFaces(
      [`700 74px ${TEXT}`, LINES.title],
      [`700 88px ${NAME}`, name],
      [`33px ${TEXT}`, LINES.presents + deed + LINES.hadith + date],
      [`500 16px ${TEXT}`, LINK],
    ),
  ])
  pen.textAlign = 'center'
  writeLine(pen, LINES.title, 196, 74, inks.title, 700)
  writeLine(pen, LINES.presents, 262, 29, inks.presents)
  pen.fillStyle = GOLD
  pen.fillRect(380, 399, 440, 2)
  artStar(pen, MIDDLE, 400, 7, GOLD)
  writeName(pen, name, inks.name)
  writeLine(pen, deed, 458, 33, inks.deed)
  writeLine(pen, LINES.hadith, 510, 27, inks.hadith)
  writeLine(pen, date, 550, 21, inks.date)
  await artLockup(pen, MIDDLE, 636, 40, dark ? NIGHT : DAWN)
  artLinkAt(pen, MIDDLE, 675.2, 16, dark)
  return pen.canvas
}
