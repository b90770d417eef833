/**
 * Where the tables of the further languages are. The list is longer than all the English texts that a start needs, so it
 * comes to their readers only.
 */
import type { Texts } from '../runtime/translation/tables'

export const FILES = import.meta.glob<Texts>(['./*/*.json', './*/tables/*.json', '!./en/**'], {
  import: 'default',
})
