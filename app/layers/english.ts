/** Where the English tables are that the first view does without. */
import type { Texts } from '../runtime/translation/tables'

export const FILES = import.meta.glob<Texts>(['./en/*.json', './en/tables/*.json'], { import: 'default' })
