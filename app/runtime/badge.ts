/** A badge that is told of at the moment it is earned. */
import { dayKey } from './days'
import { toast } from './sheet'
import { store } from './store'
import { storedRecord } from './stored'

/** Tells of a badge and records its day, or the next check of all badges would tell of it again. */
export function newBadge(key: string, words: string) {
  toast(words)
  store.set('earned', { [key]: dayKey(), ...storedRecord('earned') })
}
