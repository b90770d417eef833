/** Selecting on a page picture, as a long press does: the ayah is lit and the choices of the word open. */
import { vib } from '../../runtime/text'
import { ayahSheet } from './ayah'
import { pageBoxes } from './boxes'
import { hitAt } from './hit'
import { layLoad } from './lines'
import { drawnRect, markAyah } from './overlay'
import { el, loadSeq } from './state'
import { wpick } from './word'

const HOLD = 480
/** A hand that holds the mouse still may tremble so many px. */
const TREMBLE = 12

const pictureOf = ({ target }: Event) => [el.main(), el.second()].find(img => img === target)

/** A point of a page in parts of its picture, and the drawing that showed it. */
type Spot = { p: number; x: number; y: number; seq: number }

export function under(e: MouseEvent): Spot | undefined {
  const img = pictureOf(e)
  if (!img) return undefined
  const { left, top, width, height } = drawnRect(img)
  return {
    p: Number(img.dataset.p),
    x: (e.clientX - left) / width,
    y: (e.clientY - top) / height,
    seq: loadSeq,
  }
}

export async function select({ p, x, y, seq }: Spot) {
  await layLoad()
  const hit = seq === loadSeq && hitAt(p, pageBoxes(p), x, y)
  if (!hit) return
  if (hit.word === undefined) return ayahSheet(hit.s, hit.a)
  markAyah(hit.s, hit.a)
  wpick(hit.s, hit.a, hit.word)
}

let press: { x: number; y: number; timer: ReturnType<typeof setTimeout> } | undefined
let fired = false

export function cancelPress() {
  clearTimeout(press?.timer)
  press = undefined
}

/** The click that ends a long press is not a tap. */
export function pressEnded() {
  const was = fired
  fired = false
  return was
}

function pressStart(e: PointerEvent) {
  fired = false
  cancelPress()
  const spot = under(e)
  if (!spot || e.button) return
  const timer = setTimeout(() => {
    fired = true
    vib(15)
    void select(spot)
  }, HOLD)
  press = { x: e.clientX, y: e.clientY, timer }
}

export function wirePress() {
  const stage = el.stage()
  stage.addEventListener('pointerdown', pressStart)
  for (const end of ['pointerup', 'pointercancel', 'pointerleave'] as const)
    stage.addEventListener(end, cancelPress)
  stage.addEventListener('pointermove', e => {
    if (press && Math.abs(e.clientX - press.x) + Math.abs(e.clientY - press.y) > TREMBLE) cancelPress()
  })
  // The lifted finger would click the scrim of the sheet it has just opened.
  stage.addEventListener('touchend', e => fired && e.cancelable && e.preventDefault())
  stage.addEventListener('contextmenu', e => pictureOf(e) && e.preventDefault())
}
