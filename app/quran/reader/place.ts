/** Goes to an ayah and lights it for a few seconds. */
import { useText, wideNow } from './look'
import { clearHl, markAyah, pictures } from './overlay'
import { goTo, openReader } from './reader'
import { el, page, readerOpen } from './state'

const LIT = 5000

function lightTyped(s: number, a: number) {
  const words = [...el.text().querySelectorAll<HTMLElement>(`[data-s="${s}"][data-a="${a}"]`)]
  for (const word of words) word.classList.add('lit')
  words[0]?.scrollIntoView({ block: 'center' })
  setTimeout(() => {
    for (const word of words) word.classList.remove('lit')
  }, LIT)
}

export async function rGoAyah(p: number, s: number, a: number) {
  if (!readerOpen()) openReader(p)
  await goTo(p)
  if (useText()) return lightTyped(s, a)
  await el
    .main()
    .decode()
    .catch(() => {})
  setTimeout(() => {
    const img = pictures().find(picture => picture.dataset.p === String(p))
    if (!img || page !== p) return
    markAyah(img, s, a)
    if (wideNow()) el.pane().querySelector('.ahl')?.scrollIntoView({ block: 'center' })
    setTimeout(() => page === p && clearHl(), LIT)
  }, 80)
}
