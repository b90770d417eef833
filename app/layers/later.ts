/** Where the texts are that the first view does without. A list of its own: the start needs none of it. */
import type { Texts } from '../runtime/translation/tables'

export const FILES = import.meta.glob<Texts>('./*/*.json', { import: 'default' })
