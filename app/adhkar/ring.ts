/** The small ring that fills as a dhikr is said, around the number that is left. */
import type { Markup } from '../runtime/controls'

const AROUND = 2 * Math.PI * 20

const gap = (said: number, times: number) => (AROUND * (1 - Math.min(1, said / times))).toFixed(1)

/** The number in the ring says too little alone: a screen reader gets a whole phrase. */
const face = (said: number, times: number) =>
  said < times
    ? `<span class="unseen">قلته، بقي ${times - said}</span><b aria-hidden="true">${times - said}</b><small aria-hidden="true">اضغط</small>`
    : '<span class="unseen">تمّ</span><b aria-hidden="true">✓</b>'

/** The button that counts the dhikr whose words have this id. */
export const ringHTML = (said: number, times: number, words: string): Markup =>
  `<button type="button" class="ring" data-said="${said}" aria-describedby="${words}"><svg viewBox="0 0 46 46" aria-hidden="true"><circle cx="23" cy="23" r="20"/>
    <circle class="arc" cx="23" cy="23" r="20" stroke-dasharray="${AROUND.toFixed(1)}" stroke-dashoffset="${gap(said, times)}"/></svg>
    <span aria-live="polite">${face(said, times)}</span></button>`

/** Gives a card's ring the focus, so that the next Space or Enter counts it. */
export const focusRing = (card: Element | null | undefined) =>
  card?.querySelector<HTMLElement>('.ring')?.focus({ preventScroll: true })

/** Brings a card and its ring up to date in place, so that the arc glides and the ring keeps the focus. */
export function paintRing(card: Element, said: number, times: number) {
  const ring = card.querySelector<HTMLElement>('.ring')!
  if (ring.dataset.said === String(said)) return
  ring.dataset.said = String(said)
  ring.querySelector('.arc')!.setAttribute('stroke-dashoffset', gap(said, times))
  ring.lastElementChild!.innerHTML = face(said, times)
  card.classList.toggle('done', said >= times)
}

/** Plays a movement from its beginning, unless the system asks for stillness. */
export function move(element: Element, frames: PropertyIndexedKeyframes, duration: number) {
  if (!matchMedia('(prefers-reduced-motion: reduce)').matches)
    element.animate(frames, { duration, easing: 'ease-out' })
}

/** The answer to a press that counted. */
export const pulse = (card: Element) => move(card.querySelector('.ring')!, { scale: [0.88, 1.08, 1] }, 250)
