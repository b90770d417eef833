/** The light on the ayah that is being recited. Unlike a selection's, it outlasts a turn of the page. */
import type { Ayah } from '../ayat'
import { ayahBoxes } from './boxes'
import { boxOn, margin, place, sheets, wipe } from './overlay'
import { el, ZM } from './state'

let recited: Ayah | undefined
/** A page taller than the window moves to each ayah once; after that the user may scroll away. */
let seen = false

function marks([s, a]: Ayah) {
  if (el.text().hidden)
    return sheets().flatMap(({ D, lines }) =>
      ayahBoxes(lines, s, a).map(box => place('arec', boxOn(D, box, margin(D, 3)))),
    )
  const words = [...el.text().querySelectorAll(`[data-s="${s}"][data-a="${a}"]`)]
  for (const word of words) word.classList.add('recited')
  return words
}

export function paintRecited() {
  wipe('.arec')
  for (const word of el.text().querySelectorAll('.recited')) word.classList.remove('recited')
  const lit = recited ? marks(recited) : []
  if (!lit.length || seen) return
  seen = true
  if (ZM.s === 1) for (const end of [lit.at(-1)!, lit[0]]) end.scrollIntoView({ block: 'nearest' })
}

export function showRecited(ayah: Ayah | undefined) {
  if (!ayah && !recited) return
  recited = ayah
  seen = false
  paintRecited()
}
