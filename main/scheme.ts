/** The app's own address, app://kelvar/, behind which the app's folder lies. */
import { protocol } from 'electron'
import { ROOT } from './page'
import { answer } from './serve'

/** Before the app is ready. */
export function registerScheme() {
  const privileges = {
    standard: true,
    secure: true,
    supportFetchAPI: true,
    stream: true,
    corsEnabled: true,
    codeCache: true,
  }
  protocol.registerSchemesAsPrivileged([{ scheme: 'app', privileges }])
}

export function serveScheme() {
  protocol.handle('app', request => answer(ROOT, request))
}
