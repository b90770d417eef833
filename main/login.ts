/** Starting with the system, hidden. */
import { app } from 'electron'
import { IS_MAC, IS_WINDOWS } from './page'
import { S } from './state'

/** Windows groups the program's windows under this name, and gives it to the login entry. */
export const MODEL_ID = 'com.zarqen.desktop'

/** Run from its sources the program is Electron's own, which must be told the app's folder. macOS can't. */
const possible = () => app.isPackaged || !IS_MAC

/** The user switched the entry off in the Task Manager. */
function disabled() {
  const entries = IS_WINDOWS ? app.getLoginItemSettings().launchItems : undefined
  return entries?.find(({ name }) => name === MODEL_ID)?.enabled === false
}

export const startedHidden = () =>
  process.argv.includes('--hidden') || (IS_MAC && app.getLoginItemSettings().wasOpenedAtLogin)

/** Whether the system will start the program; null where it can't be told to. */
export const atLogin = () => (possible() ? S.set.login && !disabled() : null)

/** Only the user's own press on the switch overrules what he told the system. */
export function applyLogin({ pressed = false } = {}) {
  if (!possible()) return
  // Bare, though Electron's types advise quotes: it quotes each argument itself, and escapes those it finds.
  const folder = app.isPackaged ? [] : [app.getAppPath()]
  try {
    app.setLoginItemSettings({
      openAtLogin: S.set.login,
      enabled: pressed || !disabled(),
      args: [...folder, '--hidden'],
    })
  } catch {}
}
