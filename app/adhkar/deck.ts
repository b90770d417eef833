/** The open group, and which of its cards is in front when they are shown one at a time. */
import { store } from '../runtime/store'
import { $, $$ } from '../runtime/text'
import { RTL } from '../runtime/translation/lang'
import type { CategoryId } from './adhkar'
import { adIdx } from './counts'
import { focusRing, move } from './ring'

/** The open group. */
export let adCat: CategoryId = 'sabah'
/** The place of the card in front, among the shown ones. */
export let adOne = 0

/** An entry that was asked for, which a beginner sees behind his week's share. */
let asked: number | undefined

export function setDeck(place: number) {
  adOne = place
}

/** Opens a group. Another entry may be asked for than the one that is next. */
export function openDeck(group: CategoryId, entry?: number) {
  adCat = group
  asked = entry
}

/** The open group's entries as they lie on the screen. */
export function inDeck() {
  const share = adIdx(adCat)
  return asked === undefined || share.includes(asked) ? share : [...share, asked]
}

/** One card at a time, or the whole list. */
export const dzMode = () => (store.get<unknown>('dzMode2', 'one') === 'list' ? 'list' : 'one')

export const cards = () => $$('#dzList .dz')

/** The card of an entry of the open group, if it is on the screen. */
export const cardOf = (entry: number) => $(`#dzList .dz[data-i="${entry}"]`)

/** Puts the card at `adOne` in front; it slides in from the side that it is reached from. */
export function dzFocus(slide?: 'on' | 'back') {
  const all = cards()
  if (dzMode() !== 'one' || !all.length) return
  const front = all[adOne]
  const hadFocus = !!document.activeElement?.closest('.dz')
  for (const card of all) card.classList.toggle('cur', card === front)
  $('#dzPos')!.textContent = `${adOne + 1} من ${all.length}`
  $('#dzPrev')!.ariaDisabled = String(adOne === 0)
  $('#dzNext')!.ariaDisabled = String(adOne === all.length - 1)
  if (hadFocus) focusRing(front)
  if (!slide) return
  // after a long surah, the next card is read from its beginning
  if (front.getBoundingClientRect().top < $('.bar')!.offsetHeight) $('.dznav')!.scrollIntoView()
  const from = (slide === 'on') === RTL ? -32 : 32
  move(front, { translate: [`${from}px`, '0'], opacity: [0, 1] }, 220)
}

/** Moves to the card at this place, if there is one. */
export function turnTo(place: number) {
  if (place === adOne || !cards()[place]) return
  const slide = place > adOne ? 'on' : 'back'
  adOne = place
  dzFocus(slide)
}

/** Moves to the card of this entry, if it is shown. */
export const turnToEntry = (entry: number) => turnTo(cards().indexOf(cardOf(entry)!))
