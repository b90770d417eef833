/** A guide's steps as numbered cards. */
import { ART2 } from '../runtime/art'
import { EN, RTL } from '../runtime/translation/lang'
import { lettersHTML, lettersOf, saidHTML } from '../runtime/translation/said'
import { fold, noteHTML } from './lessons'
import type { Step } from './texts/guides'

/** A note for readers in whose own letters the words stand. */
const HELP = 'الألفاظ مكتوبة بحروف لغتك لتعينك حتى تسمعها من قارئ.'

/**
 * Words to say get the reader's own letters under them, and outside Arabic their meaning, unless the steps give it
 * themselves. `end` comes under the steps.
 */
export function steps(list: Step[], { meanings = true, end = '' } = {}) {
  const under = (x: string) => (!EN ? '' : meanings ? saidHTML(x) : lettersHTML(lettersOf(x)))
  const explained = (body: string) =>
    body.replace(/<p class="tx">([^<]*)<\/p>/g, (said, x) => said + under(x))
  const cards = list.map(([title, body, picture], i) => {
    const image = picture ? `<img src="${ART2(picture)}" alt="" loading="lazy">` : ''
    return fold(title, image + explained(body), i + 1)
  })
  const letters =
    cards.some(card => card.includes('aloud')) || list.some(([, body]) => body.includes('data-sura'))
  return cards.join('') + end + (EN && !RTL && letters ? noteHTML(HELP) : '')
}
