/**
 * Boxes over the words of a page. On pictures they lie in the box of the pages and are placed by layout, which
 * knows no transforms: so they slide, zoom and grow with the page, and can be drawn in mid-motion.
 */
import { ayahBoxes, pageBoxes, type WordBox, wordBox } from './boxes'
import { el } from './state'
import { typedSheet } from './typed'

type Box = { left: number; top: number; width: number; height: number }
/** A picture's place in the box of the pages. */
type Area = { x: number; y: number; w: number; h: number }

/** A picture is shown whole and centred in its element. */
function fitted(img: HTMLImageElement, box: Box): Box {
  const k = Math.min(box.width / img.naturalWidth, box.height / img.naturalHeight) || 1
  const width = img.naturalWidth * k
  const height = img.naturalHeight * k
  return { left: box.left + (box.width - width) / 2, top: box.top + (box.height - height) / 2, width, height }
}

/** Where a picture is drawn on the screen at this moment. */
export const drawnRect = (img: HTMLImageElement) => fitted(img, img.getBoundingClientRect())

export function areaOf(img: HTMLImageElement): Area {
  const at = img.closest<HTMLElement>('.pgnbw') ?? img
  const box = { left: at.offsetLeft, top: at.offsetTop, width: img.offsetWidth, height: img.offsetHeight }
  const { left, top, width, height } = fitted(img, box)
  return { x: left, y: top, w: width, h: height }
}

const ready = (img: HTMLImageElement) => img.complete && img.naturalWidth > 0 && !img.closest('[hidden]')

/** The pictures on show, the right one first. */
const pictures = () => [el.main(), el.second()].filter(ready)

/** All pictures, with the neighbours that wait beside those on show. */
export const allPictures = () => [...el.pages().querySelectorAll('img')].filter(ready)

const typed = () => !el.text().hidden

/** The pages on show, or these pictures, with what is needed to draw on them. */
export const sheets = (among?: HTMLImageElement[]) =>
  !among && typed()
    ? [typedSheet()]
    : (among ?? pictures()).map(img => {
        const p = Number(img.dataset.p)
        return { p, D: areaOf(img), lines: pageBoxes(p) }
      })

/** Where a box of a page lies in the box of the pages, wider at each side by so many pixels. */
export const boxOn = (D: Area, { left, right, top, bottom }: WordBox, widen = 0): Box => ({
  left: D.x + D.w * left - widen,
  top: D.y + D.h * top,
  width: D.w * (right - left) + 2 * widen,
  height: D.h * (bottom - top),
})

export function place(cls: string, box: Box, colour = '') {
  const mark = document.createElement('div')
  mark.className = cls
  for (const key of ['left', 'top', 'width', 'height'] as const) mark.style[key] = `${box[key]}px`
  if (colour) mark.style.background = colour
  const ground = typed() ? el.text() : el.pages()
  ground.append(mark)
  return mark
}

export function wipe(selector: string) {
  for (const box of el.stage().querySelectorAll(selector)) box.remove()
}

/** A tint's margin beside its words: on a small page less, so that it never lies on the next word. */
export const margin = (D: Area, most: number) => Math.min(most, D.w / 200)

let lit: { s: number; a: number; word?: number } | undefined

export function paintLit() {
  wipe('.ahl')
  if (!lit) return
  const { s, a, word } = lit
  for (const { D, lines } of sheets()) {
    const boxes = word === undefined ? ayahBoxes(lines, s, a) : [wordBox(lines, s, a, word)]
    for (const box of boxes) if (box) place('ahl', boxOn(D, box, margin(D, 3)))
  }
}

/**
 * Lights an ayah, or one word of it, also on a picture still to come. The answer puts out this light and no later one.
 */
export function markAyah(s: number, a: number, word?: number) {
  const mine = { s, a, word }
  lit = mine
  paintLit()
  return () => lit === mine && clearHl()
}

/** Takes the light off the lit ayah. */
export function clearHl() {
  lit = undefined
  wipe('.ahl')
}
