/** Today's portion of the khatma: its card on today's screen, and its two buttons wherever they stand. */
import { mkDayDone, mkDayMark, mkGet, mkToday } from '../quran/khatma'
import { openReading } from '../quran/open'
import { byHand } from '../quran/positions'
import { ico, onPress } from '../runtime/controls'
import { redraw } from '../runtime/router'

/** The card, while a plan that the user saved has pages left for today. */
export function mkHomeCard() {
  const portion = mkGet().p?.set && mkToday()
  if (!portion || mkDayDone(portion)) return ''
  return `<div class="card nowcard t-sun" id="mkHome">${ico('sunrise')}
    <span class="grow"><b>وردك اليوم من الختمة</b><span class="ref">من صفحة ${portion.from} إلى ${portion.to}</span></span>
    <button type="button" class="check" data-mkdone aria-label="قرأته">✓</button>
    <button type="button" class="btn soft small t-accent" data-mkread>اقرأ</button></div>`
}

function read() {
  const portion = mkToday()
  if (!portion) return
  const { r } = mkGet()
  let page = portion.from
  while (page < portion.to && r[page]) page++
  void openReading('khatma', page)
}

function done(button: HTMLElement) {
  if (!byHand(mkDayMark)) return
  const card = button.closest<HTMLElement>('#mkHome')
  if (!card) return redraw()
  button.ariaPressed = 'true'
  card.inert = true
  card.animate({ opacity: 0 }, { duration: 300, fill: 'forwards' })
  setTimeout(() => card.remove(), 320)
}

export const wirePortion = () => onPress('#main', { '[data-mkread]': read, '[data-mkdone]': done })
