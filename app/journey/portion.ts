/** Today's portion of the khatma: its card on today's screen, and its two buttons wherever they stand. */
import { withTexts } from '../layers/load'
import { mkDayDone, mkDayMark, mkGet, mkToday } from '../quran/khatma'
import { openReading } from '../quran/open'
import { toFirstUnread } from '../quran/positions'
import { ico, onPress } from '../runtime/controls'
import { bring } from '../runtime/load'
import { redraw, refresh } from '../runtime/router'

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

async function done(button: HTMLElement) {
  const unmark = mkDayMark()
  if (!unmark) return
  toFirstUnread()
  const card = button.closest<HTMLElement>('#mkHome')
  if (card) {
    button.ariaPressed = 'true'
    card.inert = true
    card.animate({ opacity: 0 }, { duration: 300, fill: 'forwards' })
    setTimeout(() => card.remove(), 320)
  } else redraw()
  const question = await bring(withTexts(import('../runtime/question')))
  question?.toastUndo('تقبّل الله منك، أتممت وردك اليوم 🤍', () => {
    unmark()
    toFirstUnread()
    refresh()
  })
}

export const wirePortion = () => onPress('#main', { '[data-mkread]': read, '[data-mkdone]': done })
