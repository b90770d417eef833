/** What all pages share: their permissions, and a word in their requests to the outside. */
import type { Session as Real, WebRequestFilter } from 'electron'
import type { Session as Browser } from './chromium'
import { kept } from './kept'

type Check = NonNullable<Parameters<Real['setPermissionCheckHandler']>[0]>
type Ask = NonNullable<Parameters<Real['setPermissionRequestHandler']>[0]>
type Permission = Parameters<Check>[1]
type Device = 'audio' | 'video'

type Headers = Record<string, string | string[]>
type Details = { url: string; requestHeaders?: Headers; responseHeaders?: Headers }
type Listener = (details: Details, answer: (changed: Omit<Details, 'url'>) => void) => void
type Stage = 'Request' | 'Response'

/** The browser's name for a permission, and Electron's. */
const PERMISSIONS: [name: string, permission: Permission, device?: Device][] = [
  ['camera', 'media', 'video'],
  ['microphone', 'media', 'audio'],
  ['clipboard-read', 'clipboard-read'],
  ['clipboard-write', 'clipboard-sanitized-write'],
  ['geolocation', 'geolocation'],
  ['notifications', 'notifications'],
  ['persistent-storage', 'persistent-storage'],
  ['screen-wake-lock', 'screen-wake-lock'],
  ['window-management', 'window-management'],
]

const listed = (headers: Headers = {}) =>
  Object.entries(headers).flatMap(([name, values]) => [values].flat().map(value => ({ name, value })))

function gathered(list: { name: string; value: string }[]) {
  const headers: Record<string, string[]> = {}
  for (const { name, value } of list) headers[name] = [...(headers[name] ?? []), value]
  return headers
}

/** In Electron's patterns a star before a host stands for the host itself and all below it. */
const matches = (pattern: string, url: string) =>
  new RegExp(
    `^${pattern.replace(/\*\.|\*|\W/g, sign => ({ '*.': '([^/]+\\.)?', '*': '.*' })[sign] ?? `\\${sign}`)}$`,
  ).test(url)

class Session {
  #browser?: Browser
  #ask: Ask = (_page, _permission, answer) => answer(true)
  #listeners = new Map<Stage, { urls: string[]; listener: Listener }>()

  /** As in Electron, everything is allowed until a handler says otherwise, and nobody is asked. */
  attach(browser: Browser) {
    this.#browser = browser
    browser.on('Fetch.requestPaused', ({ requestId, request, responseStatusCode, ...response }) => {
      const { url, headers: requestHeaders } = request
      // The page may have left meanwhile.
      const send: Browser['send'] = (...call) => browser.send(...call).catch(() => undefined as never)
      if (response.responseErrorReason) void send('Fetch.continueRequest', { requestId })
      else if (responseStatusCode)
        this.#tell('Response', { url, responseHeaders: gathered(response.responseHeaders ?? []) }, changed =>
          send('Fetch.fulfillRequest', {
            requestId,
            responseCode: responseStatusCode,
            responseHeaders: listed(changed.responseHeaders),
          }),
        )
      else
        this.#tell('Request', { url, requestHeaders }, changed =>
          send('Fetch.continueRequest', { requestId, headers: listed(changed.requestHeaders) }),
        )
    })
    return this.#permit(() => true)
  }

  #permit(check: Check) {
    const set = PERMISSIONS.map(([name, permission, mediaType]) =>
      this.#browser?.send('Browser.setPermission', {
        permission: { name },
        setting: check(null, permission, '', { mediaType, isMainFrame: true }) ? 'granted' : 'denied',
      }),
    )
    return Promise.allSettled(set)
  }

  flushStorageData() {
    kept.flushes++
  }

  setPermissionCheckHandler(check: Check) {
    void this.#permit(check)
  }

  setPermissionRequestHandler(ask: Ask) {
    this.#ask = ask
  }

  /** The browser hands no request on, and goes by the checks alone: a test puts the question itself. */
  request = (permission: Permission, mediaTypes?: Device[]) =>
    new Promise<boolean>(answer =>
      this.#ask(null as never, permission, answer, { isMainFrame: true, requestingUrl: '', mediaTypes }),
    )

  #tell(stage: Stage, ...[details, answer]: Parameters<Listener>) {
    const { urls, listener } = this.#listeners.get(stage)!
    if (urls.some(pattern => matches(pattern, details.url))) listener(details, answer)
    else answer(details)
  }

  #listen =
    (stage: Stage) =>
    ({ urls }: WebRequestFilter, listener: Listener) => {
      this.#listeners.set(stage, { urls, listener })
      const patterns = [...this.#listeners].flatMap(([requestStage, { urls }]) =>
        urls.map(url => ({ urlPattern: url.replace('*.', '*'), requestStage })),
      )
      void this.#browser?.send('Fetch.enable', { patterns }).catch(() => {})
    }

  readonly webRequest = {
    onBeforeSendHeaders: this.#listen('Request'),
    onHeadersReceived: this.#listen('Response'),
  }
}

export const session = { defaultSession: new Session() }
