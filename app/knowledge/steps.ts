/** A guide's steps as numbered cards. */
import { enMean } from '../quran/meaning'
import { ART2 } from '../runtime/art'
import { RTL, TT } from '../runtime/translation/lang'
import { fold } from './lessons'
import { ALOUD } from './texts/aloud'
import type { Step } from './texts/guides'

/** In Arabic and Urdu, one who can read the page can read the words. */
function aloudHTML(x: string) {
  const letters = RTL ? undefined : ALOUD.find(([words]) => words === x)?.[1]
  return letters ? `<span class="enmean aloud" data-ar>${TT(letters)}</span>` : ''
}

/**
 * Words to say get the reader's own letters under them, and outside Arabic their meaning, unless the steps give it
 * themselves.
 */
export function steps(list: Step[], { meanings = true } = {}) {
  const explained = (body: string) =>
    body.replace(
      /<p class="tx">([^<]*)<\/p>/g,
      (said, x) => said + aloudHTML(x) + (meanings ? enMean({ x }) : ''),
    )
  const cards = list.map(([title, body, picture], i) => {
    const image = picture ? `<img src="${ART2(picture)}" alt="" loading="lazy">` : ''
    return fold(title, image + explained(body), i + 1)
  })
  return cards.join('')
}
