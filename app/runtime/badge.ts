/** A badge that is told of at the moment it is earned. */
import { dayKey } from './days'
import { toast } from './sheet'
import { store } from './store'
import { storedRecord } from './stored'

/** Recorded with its day, or the badges would tell of it again. */
export function newBadge(key: string, words: string) {
  toast(words)
  store.set('earned', { [key]: dayKey(), ...storedRecord('earned') })
}
