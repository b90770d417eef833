/** What the pages may use of the machine. Left to itself, Electron allows everything. */
import { session, systemPreferences } from 'electron'
import { IS_MAC } from './page'

/** What the pages may use beside the microphone. For the position the page asks the user itself. */
const ALLOWED = ['geolocation', 'geolocation-approximate', 'clipboard-sanitized-write', 'screen-wake-lock']

/** macOS asks the user once, and keeps his answer. */
const microphone = async () => !IS_MAC || systemPreferences.askForMediaAccess('microphone').catch(() => false)

export function limitPermissions() {
  session.defaultSession.setPermissionCheckHandler((_page, permission, _origin, { mediaType }) =>
    permission === 'media' ? mediaType === 'audio' : ALLOWED.includes(permission),
  )
  session.defaultSession.setPermissionRequestHandler((_page, permission, answer, details) => {
    const devices = 'mediaTypes' in details ? details.mediaTypes : undefined
    if (permission === 'media' && devices?.join() === 'audio') void microphone().then(answer)
    else answer(ALLOWED.includes(permission))
  })
}
