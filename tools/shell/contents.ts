/** A window's page: loading, links, messages, pictures. */
import { readFileSync } from 'node:fs'
import type { NativeImage, WebContents as Real, WebPreferences } from 'electron'
import type { Session } from './chromium'
import { receive } from './ipc'
import { Events, kept } from './kept'
import { appAddress, askAddress, webAddress } from './origin'

type Handler = Parameters<Real['setWindowOpenHandler']>[0]

/** The function that a file holds, as text for the page. */
export function textOf(name: string) {
  const text = readFileSync(new URL(name, import.meta.url), 'utf8')
  return text.slice(text.indexOf('function'))
}

const PAGE = textOf('page.js')

const FAILED = -2
const ABORTED = -3

export class WebContents extends Events {
  session?: Session
  #url = ''
  #awaited = ''
  /** Settles when the last load has ended, well or not. */
  loaded: Promise<unknown> = Promise.resolve()
  #script = ''
  #crashed = false
  #ask = askAddress(this)
  #handler: Handler = () => ({ action: 'deny' })
  #open: () => void = () => {}
  /** Settles once the real page is there. */
  #opened = new Promise<void>(open => {
    this.#open = open
  })

  constructor(private preferences: WebPreferences = {}) {
    super()
  }

  async attach(session: Session) {
    this.session = session
    this.#script = ''
    const { send } = session
    session.on('Runtime.bindingCalled', ({ payload }) => {
      const { event, ...message } = JSON.parse(payload)
      if (event) this.emit(`page-${event}`)
      else void receive(this, message)
    })
    session.on('Runtime.exceptionThrown', ({ exceptionDetails: { exception, text } }) => {
      if (kept.driven) console.log(`page error: ${exception?.description ?? text}`)
    })
    session.on('Page.domContentEventFired', () => this.emit('dom-ready'))
    session.on('Page.loadEventFired', () => this.emit('did-finish-load'))
    session.on('Page.frameNavigated', ({ frame }) => {
      if (!frame.parentId) this.#url = appAddress(frame.url)
    })
    session.on('Inspector.targetCrashed', () => {
      this.#crashed = true
      this.emit('render-process-gone', {}, { reason: 'crashed', exitCode: 1 })
    })
    session.on('Page.windowOpen', ({ url }) => {
      this.#handler({ url: appAddress(url) } as Parameters<Handler>[0])
    })
    session.on('Page.javascriptDialogOpening', ({ hasBrowserHandler }) => {
      if (!hasBrowserHandler) void send('Page.handleJavaScriptDialog', { accept: true })
    })
    session.on('Fetch.requestPaused', ({ requestId, request }) => {
      const url = appAddress(request.url)
      const own = url === this.#awaited
      this.#awaited = ''
      const stays = !own && !this.allowed('will-navigate', { url, isMainFrame: true }, url)
      if (stays) void send('Fetch.failRequest', { requestId, errorReason: 'Aborted' })
      else void send('Fetch.continueRequest', { requestId })
    })
    await Promise.all([
      send('Page.enable'),
      send('Inspector.enable'),
      send('Runtime.enable'),
      send('Runtime.addBinding', { name: 'shellCall' }),
      send('Fetch.enable', { patterns: [{ resourceType: 'Document' }] }),
      kept.position === undefined || send('Emulation.setGeolocationOverride', kept.position),
    ])
    await send('Runtime.runIfWaitingForDebugger')
    this.#open()
  }

  /** Has the next document begin with the present time, when the clock stands still, and the preload. */
  async #prepare() {
    const { preload } = this.preferences
    const code = preload ? readFileSync(preload, 'utf8') : ''
    const given = `${JSON.stringify(process.platform)}, ${JSON.stringify(this.#ask)}`
    const old = this.#script
    const added = await this.session?.send('Page.addScriptToEvaluateOnNewDocument', {
      source: `${kept.firstScript()};(${PAGE})(${given}, (require, process, module, exports) => {${code}\n})`,
    })
    this.#script = added?.identifier ?? ''
    if (old) await this.session?.send('Page.removeScriptToEvaluateOnNewDocument', { identifier: old })
  }

  loadURL(url: string) {
    const loading = this.#load(url)
    this.loaded = loading.catch(() => {})
    return loading
  }

  async #load(url: string) {
    await this.#opened
    if (this.#crashed) await this.session!.send('Page.navigate', { url: 'about:blank' })
    this.#crashed = false
    await this.#prepare()
    const finished = new Promise(done => {
      this.once('did-finish-load', done)
      this.once('render-process-gone', done)
      this.once('destroyed', done)
    })
    this.#awaited = url
    const { errorText } = await this.session!.send('Page.navigate', { url: webAddress(url) })
    if (!errorText) return void (await finished)
    const code = errorText.endsWith('ABORTED') ? ABORTED : FAILED
    this.emit('did-fail-load', {}, code, errorText, url, true)
    throw new Error(`${errorText} (${code}) loading '${url}'`)
  }

  getURL = () => this.#url
  isCrashed = () => this.#crashed

  send(channel: string, ...values: unknown[]) {
    this.#hear('message', channel, ...values)
  }

  answer(id: number, value: unknown) {
    this.#hear('answer', id, value)
  }

  refuse(id: number, text: string) {
    this.#hear('refusal', id, text)
  }

  #hear(...values: unknown[]) {
    const expression = `globalThis.shellHear?.(${values.map(value => JSON.stringify(value) ?? 'undefined')})`
    void this.session?.send('Runtime.evaluate', { expression }).catch(() => {})
  }

  async executeJavaScript(code: string, userGesture = false) {
    await this.#opened
    const { result, exceptionDetails } = await this.session!.send('Runtime.evaluate', {
      expression: code,
      userGesture,
      awaitPromise: true,
      returnByValue: true,
    })
    if (exceptionDetails) throw new Error(exceptionDetails.exception?.description ?? exceptionDetails.text)
    return result.value
  }

  /** Only its keeping is tried here: the real one enlarges as a browser does. */
  zoomLevel = 0
  setZoomMode() {}
  setZoomLevel(level: number) {
    this.zoomLevel = level
  }

  setWindowOpenHandler(handler: Handler) {
    this.#handler = handler
  }

  async capturePage() {
    const { data } = await this.session!.send('Page.captureScreenshot')
    return { toPNG: () => Buffer.from(data, 'base64') } as NativeImage
  }
}
