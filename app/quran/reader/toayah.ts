/** Goes to an ayah and lights it for a few seconds. */
import { layLoad } from './lines'
import { useText, wideNow } from './look'
import { markAyah } from './overlay'
import { goTo } from './reader'
import { el, loadSeq } from './state'

const LIT = 5000

/** Opens the reader when it is closed. */
export async function rGoAyah(p: number, s: number, a: number) {
  const drawing = goTo(p, 0, s)
  const seq = loadSeq
  await Promise.all([drawing, layLoad()])
  if (seq !== loadSeq) return
  setTimeout(markAyah(s, a), LIT)
  if (useText() || wideNow()) el.stage().querySelector('.ahl')?.scrollIntoView({ block: 'center' })
}
