/** The keys that reach the program while another is in front. What another has taken before stays with it. */
import { globalShortcut } from 'electron'
import { IS_MAC, IS_WINDOWS } from './page'

const SUMMON = IS_MAC ? 'Command+Alt+G' : 'Control+Alt+G'
/**
 * Windows leaves the keys with the program in front, also under a pause. These two would close something there, so the
 * pause takes them; and a program whose key was pressed may come forward.
 */
const LEAVING = IS_WINDOWS ? ['Escape', 'Alt+F4'] : []

export const hearSummon = (come: () => void) => globalShortcut.register(SUMMON, come)

export function takeKeys(come: () => void) {
  for (const key of LEAVING) globalShortcut.register(key, come)
}

export function giveKeysBack() {
  for (const key of LEAVING) globalShortcut.unregister(key)
}

export const forgetKeys = () => globalShortcut.unregisterAll()
