/** When the day's message from the Quran comes. Its card is fetched only then. */
import { withTexts } from '../layers/load'
import { T } from '../prayer/clock'
import { Q, qReady } from '../quran/model'
import { dayKey, now } from '../runtime/days'
import { layerShown } from '../runtime/guard'
import { bring } from '../runtime/load'
import { mark, marked, store } from '../runtime/store'
import { $ } from '../runtime/text'

export const dmOn = () => store.get<unknown>('dmOn', true) !== false
/** The first opening after Dhuhr, the first of the day, or every one. */
export const dmMode = () => store.get<unknown>('dmMode', 'noon')

/** Whether the welcome and the tour are over, which come before the first message. */
const welcomed = () => !!store.get('onbDone4', false) && !layerShown('onboarding')

function due() {
  if (!dmOn() || !welcomed()) return false
  if (dmMode() === 'open') return true
  return !marked(`dmSeen:${dayKey()}`) && (dmMode() === 'day' || now() >= T.dhuhr)
}

let starting = true
/** Whether the message is about to rise: a note that comes once a day would pass unseen behind it. */
export const dmComing = () => starting && due()

/** Shows the message when it is due, or in any case when it was asked for. */
export async function dmOpen(force = false) {
  starting = false
  if (!Q || $('.in-message') || !(force || due())) return
  const coming = withTexts(import('./messagecard'))
  // one that comes by itself is no reason to say that it can't, or to load the page again under an open sheet
  const card = await (force ? bring(coming) : coming.catch(() => undefined))
  if (!card || $('.in-message')) return
  mark(`dmSeen:${dayKey()}`)
  card.showMessage()
}

/** A window that opens out of sight, as after a login, keeps its message until somebody looks. */
function whenLookedAt() {
  if (document.hasFocus()) void dmOpen()
  else addEventListener('focus', () => dmOpen(), { once: true })
}

export function start() {
  void qReady.then(() => setTimeout(whenLookedAt, 250))
  document.addEventListener('visibilitychange', () => {
    if (!document.hidden) setTimeout(dmOpen, 600)
  })
}
