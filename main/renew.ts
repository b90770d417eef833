/**
 * Run from its sources, the program starts afresh once they were built anew: its page would ask for parts that are
 * gone.
 */
import { statSync } from 'node:fs'
import { join } from 'node:path'
import { app } from 'electron'
import { live } from './state'
import { win } from './window'

const STEP = 10_000

/** When the program was built. The mark is written last. */
const built = () => statSync(join(import.meta.dirname, '.built'), { throwIfNoEntry: false })?.mtimeMs ?? 0
const own = built()

/** False when this is the newest build, or a prayer pause is open. */
export function renew(hidden = false) {
  if (app.isPackaged || live.pause || built() <= own) return false
  const args = process.argv.slice(1).filter(arg => arg !== '--hidden')
  app.relaunch({ args: hidden ? [...args, '--hidden'] : args })
  app.quit()
  return true
}

/** Unasked it waits until nothing is lost by it; a new window would come forward over what the user does there. */
export function followBuild() {
  const idle = () =>
    !win?.isVisible() && !live.thread && !live.note && !live.media?.on && Date.now() >= live.snoozeUntil
  if (!app.isPackaged) setInterval(() => idle() && renew(true), STEP)
}
