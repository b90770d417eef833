/** A mistake as a row of a list, for the recitation on screen and for a saved one. */
import './slips.css'
import { sName } from '../quran/model'
import type { Markup } from '../runtime/controls'
import { I, ic } from '../runtime/icons'
import { esc } from '../runtime/text'
import { HZ_KIND, hzReal, type Moment } from './match'
import type { Mistake, PassageWord } from './passage'
import { hzPlay } from './playback'

type Slip = Pick<Mistake, 'kind' | 'heard' | 'note'>

/** The address of each recording; one that is not ready has none. */
type Links = (string | null)[]

/** The button that plays a moment of the user's voice; nothing while there is no such recording. */
export const hzPlayBtn = (at: Moment | null | undefined, links: Links) =>
  at && links[at.r]
    ? `<button type="button" class="hzplay" data-moment="${at.r} ${at.t.toFixed(2)} ${at.d.toFixed(2)}" aria-label="استمع إلى قراءتك">${ic(I.play)}</button>`
    : ''

/** Answers a press on that button. */
export function playMoment(button: HTMLElement, links: Links) {
  const [r, t, d] = button.dataset.moment!.split(' ').map(Number)
  const link = links[r]
  if (link) hzPlay(link, t, d)
}

/** What happened at the word, and where. */
function story({ kind, heard, note }: Slip, { s, a }: PassageWord) {
  const surah = sName(s)
  if (kind === 'skip') return `لم تُقرأ · ${surah} ${a}`
  if (kind === 'faint') return `لم نسمعها جيدًا، تأكد أنك قلتها · ${surah} ${a}`
  if (kind === 'fixed') return `قلت «${esc(heard)}» ثم صحّحتها · ${surah} ${a}`
  return kind === 'letter' && note
    ? `${esc(note)} · ${surah} ${a}`
    : `سمعناها: «${esc(heard) || '—'}» · ${surah} ${a}`
}

/** A word of the Mushaf at the head of its row. */
export const wordHead = (word: PassageWord, beside: Markup, play: Markup) =>
  `<div class="sliphead"><bdi class="q">${word.w}</bdi><div class="grow">${beside}</div>${play}</div>`

export function slipRow(slip: Slip, word: PassageWord, play: Markup, more: Markup = '') {
  const label = `<span class="badge ${hzReal(slip) ? 'real' : 'remark'}">${HZ_KIND[slip.kind]}</span>`
  return `<div class="slip">${wordHead(word, label, play)}<small>${story(slip, word)}</small>${more}</div>`
}
