/** A guide's steps as numbered cards. */
import { enMean } from '../quran/meaning'
import { ART2 } from '../runtime/art'
import { fold } from './lessons'
import type { Step } from './texts/guides'

const explained = (body: string) =>
  body.replace(/<p class="tx">([^<]*)<\/p>/g, (said, x) => said + enMean({ x }))

/** Outside Arabic, words to say get their meaning under them, unless the steps give it themselves. */
export function steps(list: Step[], { meanings = true } = {}) {
  const cards = list.map(([title, body, picture], i) => {
    const image = picture ? `<img src="${ART2(picture)}" alt="" loading="lazy">` : ''
    return fold(title, image + (meanings ? explained(body) : body), i + 1)
  })
  return cards.join('')
}
