/** Where the tables of the further languages are that the first view does without. */
import type { Texts } from '../runtime/translation/tables'

export const FILES = import.meta.glob<Texts>(['./*/*.json', './*/tables/*.json', '!./en/**'], {
  import: 'default',
})
