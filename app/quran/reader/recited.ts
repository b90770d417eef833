/** The light on the ayah that is being recited. Unlike a selection's, it outlasts a turn of the page. */
import type { Ayah } from '../ayat'
import { ayahBoxes } from './boxes'
import { boxOn, margin, place, sheets, wipe } from './overlay'
import { ZM } from './state'

let recited: Ayah | undefined
/** A page taller than the window moves to each ayah once; after that the user may scroll away. */
let seen = false

export function paintRecited() {
  wipe('.arec')
  if (!recited) return
  const [s, a] = recited
  const lit = sheets().flatMap(({ D, lines }) =>
    ayahBoxes(lines, s, a).map(box => place('arec', boxOn(D, box, margin(D, 3)))),
  )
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
