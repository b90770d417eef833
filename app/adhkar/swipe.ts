/** A finger draws the card in front aside, and the next one comes. */
import { RTL } from '../runtime/translation/lang'
import { adOne, cards, turnTo } from './deck'

type Swipe = { card: HTMLElement; x: number; y: number; at: number; dx: number; way?: 'aside' | 'along' }

function place(card: HTMLElement, transform = '', opacity = '', transition = '') {
  Object.assign(card.style, { transform, opacity, transition })
}

function letGo({ card, dx, at }: Swipe) {
  const step = dx > 0 === RTL ? 1 : -1
  const speed = Math.abs(dx) / Math.max(1, performance.now() - at)
  if (!(Math.abs(dx) > 40 || speed > 0.35) || !cards()[adOne + step]) return place(card, '', '', '0.22s')
  place(card, `translateX(${Math.sign(dx) * 110}%)`, '0', '0.16s')
  setTimeout(() => {
    place(card)
    if (card.isConnected) turnTo(adOne + step)
  }, 150)
}

export function wireSwipe(list: HTMLElement) {
  let swipe: Swipe | undefined

  function begin({ touches: [{ clientX: x, clientY: y }] }: TouchEvent) {
    swipe = { card: cards()[adOne], x, y, at: performance.now(), dx: 0 }
    place(swipe.card)
  }

  function follow(e: TouchEvent) {
    if (!swipe) return
    const dx = e.touches[0].clientX - swipe.x
    const dy = Math.abs(e.touches[0].clientY - swipe.y)
    if (Math.max(Math.abs(dx), dy) > 6) swipe.way ??= Math.abs(dx) > dy ? 'aside' : 'along'
    if (swipe.way !== 'aside') return
    if (e.cancelable) e.preventDefault()
    swipe.dx = dx
    const opacity = 1 - Math.min(0.45, Math.abs(dx) / 700)
    place(swipe.card, `translateX(${dx}px) rotate(${dx / 60}deg)`, String(opacity))
  }

  function end(e: TouchEvent) {
    if (swipe?.way === 'aside') {
      // no click follows, so a swipe never counts
      if (Math.abs(swipe.dx) > 8 && e.cancelable) e.preventDefault()
      letGo(swipe)
    }
    swipe = undefined
  }

  list.addEventListener('touchstart', begin, { passive: true })
  list.addEventListener('touchmove', follow, { passive: false })
  list.addEventListener('touchend', end)
  list.addEventListener('touchcancel', () => swipe && place(swipe.card, '', '', '0.22s'))
}
