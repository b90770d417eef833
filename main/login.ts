/** Starting with the system, hidden. */
import { app } from 'electron'
import { IS_MAC, IS_WINDOWS } from './page'
import { S, save } from './state'

/** Windows groups the program's windows under this name, and gives it to the login entry. */
export const MODEL_ID = 'com.zarqen.desktop'

/** Run from its sources the program is Electron's own, which must be told the app's folder. Only Windows can. */
const possible = () => IS_WINDOWS || (IS_MAC && app.isPackaged)

/** Whether the user has switched the entry off in the Task Manager. */
function disabled() {
  if (!IS_WINDOWS) return false
  // Without the quotes Electron ends its own path at the first blank (electron/electron#53911), and finds no entry.
  const { launchItems } = app.getLoginItemSettings({ path: `"${process.execPath}"` })
  return launchItems.find(({ name }) => name === MODEL_ID)?.enabled === false
}

export const startedHidden = () =>
  process.argv.includes('--hidden') || (IS_MAC && app.getLoginItemSettings().wasOpenedAtLogin)

/** Whether the system will start the program; null where it can't be told to. */
export function atLogin() {
  if (!possible()) return null
  // macOS may wait for the user's leave, and he may take it back in its own settings.
  if (IS_MAC) return app.getLoginItemSettings().status === 'enabled'
  return S.set.login && !disabled()
}

/** Only the user's own press on the switch overrules what he told the system. */
export function applyLogin({ pressed = false } = {}) {
  // macOS doesn't tell an entry that the user took away from one that never was: it is told once.
  if (!possible() || (IS_MAC && S.loginTold && !pressed)) return
  // Bare, though Electron's types advise quotes: it quotes each argument itself, and escapes those it finds.
  const folder = app.isPackaged ? [] : [app.getAppPath()]
  try {
    app.setLoginItemSettings({
      openAtLogin: S.set.login,
      enabled: pressed || !disabled(),
      args: [...folder, '--hidden'],
    })
  } catch {}
  if (!IS_MAC || S.loginTold) return
  S.loginTold = true
  save()
}
