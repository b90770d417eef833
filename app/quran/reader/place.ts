/** Goes to an ayah and lights it for a few seconds. */
import { layLoad } from './lines'
import { useText, wideNow } from './look'
import { markAyah } from './overlay'
import { goTo } from './reader'
import { el, loadSeq } from './state'

const LIT = 5000

function lightTyped(s: number, a: number) {
  const words = [...el.text().querySelectorAll(`[data-s="${s}"][data-a="${a}"]`)]
  for (const word of words) word.classList.add('lit')
  words[0]?.scrollIntoView({ block: 'center' })
  setTimeout(() => {
    for (const word of words) word.classList.remove('lit')
  }, LIT)
}

/** Opens the reader when it is closed. */
export async function rGoAyah(p: number, s: number, a: number) {
  const drawing = goTo(p)
  const seq = loadSeq
  await Promise.all([drawing, layLoad()])
  if (seq !== loadSeq) return
  if (useText()) return lightTyped(s, a)
  setTimeout(markAyah(s, a), LIT)
  if (wideNow()) el.pages().querySelector('.ahl')?.scrollIntoView({ block: 'center' })
}
