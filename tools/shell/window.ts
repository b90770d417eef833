/** Windows: each is a real one of the browser's. Hidden means minimised. */
import { setTimeout as wait } from 'node:timers/promises'
import type {
  BrowserWindowConstructorOptions as Options,
  BrowserWindow as Real,
  WebContents as RealContents,
  Rectangle,
} from 'electron'
import { type Session, session } from './chromium'
import { WebContents } from './contents'
import { Events, kept } from './kept'

type Target = { targetId: string; session: Session }
type Bounds = { windowState?: 'normal' | 'minimized' | 'fullscreen' } & Partial<Rectangle>

export let browser: Session
let keeper: Target
let awaited: ((target: Target) => void) | undefined
/** Windows open one after another, so that each is told from the next. */
let opening = Promise.resolve() as Promise<unknown>
const windows: BrowserWindow[] = []

export const lifeless = new Events()

const nextTarget = () =>
  new Promise<Target>(found => {
    awaited = found
  })

/** Takes over the browser's first page, which stays minimised and opens all others. */
export async function keepWindows(from: Session) {
  browser = from
  browser.on('Target.attachedToTarget', ({ sessionId, targetInfo: { targetId, type } }) => {
    const target = { targetId, session: session(sessionId) }
    if (type === 'page' && awaited) {
      awaited(target)
      awaited = undefined
    } else {
      // A page's popup, or one that the user opened: the window-open handler has had its address.
      if (type === 'page') void browser.send('Target.closeTarget', { targetId }).catch(() => {})
      void target.session.send('Runtime.runIfWaitingForDebugger').catch(() => {})
    }
  })
  browser.on('Target.detachedFromTarget', ({ targetId }) => {
    if (targetId === keeper?.targetId) lifeless.emit('gone')
    windows.find(window => window.target?.targetId === targetId)?.closedByUser()
  })
  const first = nextTarget()
  await browser.send('Target.setAutoAttach', {
    autoAttach: true,
    waitForDebuggerOnStart: true,
    flatten: true,
  })
  keeper = await first
  const loaded = new Promise<unknown>(done => keeper.session.on('Page.loadEventFired', done))
  await keeper.session.send('Page.enable')
  await keeper.session.send('Runtime.runIfWaitingForDebugger')
  await loaded
  await place(keeper, { windowState: 'minimized' })
  return keeper.session
}

async function place({ targetId }: Target, { windowState, x: left, y: top, width, height }: Bounds) {
  const { windowId } = await browser.send('Browser.getWindowForTarget', { targetId })
  const set = (bounds: object) => browser.send('Browser.setWindowBounds', { windowId, bounds })
  if (windowState) await set({ windowState })
  // A window manager may still be bringing the window back, and then puts it where it was.
  for (let i = 0; width && i < 10; i++) {
    await set({ left, top, width, height })
    const { bounds } = await browser.send('Browser.getWindowForTarget', { targetId })
    if (bounds.left === left && bounds.top === top) return
    await wait(30)
  }
}

function openTarget({ x, y, width, height }: Rectangle) {
  const opened = opening.then(async () => {
    const target = nextTarget()
    const features = `popup,noopener,left=${x},top=${y},width=${width},height=${height}`
    const expression = `void open('about:blank', '_blank', '${features}')`
    await keeper.session.send('Runtime.evaluate', { expression, userGesture: true })
    return target
  })
  opening = opened.catch(() => {})
  return opened
}

export class BrowserWindow extends Events {
  static #last = 0
  static #focused: BrowserWindow | null = null
  static getFocusedWindow = () => (kept.inFront ? BrowserWindow.#focused : null) as unknown as Real | null
  static getAllWindows = () => windows as unknown as Real[]
  static fromWebContents = (contents: RealContents) =>
    (windows.find(({ webContents }) => webContents === (contents as unknown)) ??
      null) as unknown as Real | null

  readonly id = ++BrowserWindow.#last
  readonly webContents: WebContents
  target?: Target
  /** Kept: what the desktop would do with the window. */
  level = ''
  everyWorkspace = false
  ignoresMouse = false
  #bounds: Rectangle
  #shown = false
  #minimized = false
  #fullScreen = false
  #destroyed = false
  #steps: Promise<unknown>

  constructor(readonly options: Options = {}) {
    super()
    const { width = 800, height = 600, show = true, alwaysOnTop = false } = options
    const area = kept.displays[0].workArea
    const x = options.x ?? Math.round(area.x + (area.width - width) / 2)
    const y = options.y ?? Math.round(area.y + Math.max(0, area.height - height) / 2)
    this.#bounds = { x, y, width, height }
    this.level = alwaysOnTop ? 'floating' : ''
    this.webContents = new WebContents(options.webPreferences)
    this.webContents.once('dom-ready', () => this.emit('ready-to-show'))
    this.webContents.on('page-blur', () => this.#shown && this.emit('blur'))
    this.webContents.on('page-focus', () => this.#shown && this.emit('focus'))
    windows.push(this)
    this.#steps = this.#open()
    if (show) this.show()
  }

  async #open() {
    this.target = await openTarget(this.#bounds)
    if (!this.#shown) await place(this.target, { windowState: 'minimized' })
    await this.webContents.attach(this.target.session)
  }

  /** Steps on the real window follow one another; one that no longer finds it is left out. */
  #then(step: (target: Target) => Promise<unknown>) {
    this.#steps = this.#steps.then(() => this.target && step(this.target)).catch(() => {})
  }

  /** The real window has taken every step so far. */
  settled = () => this.#steps

  loadURL = (url: string) => this.webContents.loadURL(url)

  show() {
    this.showInactive()
    this.focus()
  }

  showInactive() {
    const { x, y } = kept.displays.find(({ bounds }) => covers(bounds, this.#bounds))?.bounds ?? {}
    const full = x === this.#bounds.x && y === this.#bounds.y && this.options.frame === false
    this.#minimized = false
    if (!this.#shown) {
      this.#shown = true
      this.emit('show')
    }
    this.#then(target => place(target, { windowState: 'normal', ...this.#bounds }))
    if (full) this.#then(target => place(target, { windowState: 'fullscreen' }))
  }

  #leave() {
    if (BrowserWindow.#focused === this) BrowserWindow.#focused = null
  }

  hide() {
    if (!this.#shown) return
    this.#shown = false
    this.#leave()
    this.#then(target => place(target, { windowState: 'minimized' }))
    this.emit('hide')
  }

  /**
   * As in Electron a window that is shown takes the keys, unless it is shown inactive. Windows refuses them to a program
   * in the background.
   */
  focus() {
    if (process.platform === 'win32' && !kept.inFront) return
    if (this.#shown) {
      BrowserWindow.#focused = this
      kept.inFront = true
    }
    this.#then(target => target.session.send('Page.bringToFront'))
  }

  minimize() {
    this.#minimized = true
    this.#then(target => place(target, { windowState: 'minimized' }))
  }

  restore() {
    this.showInactive()
  }

  /** As on macOS, the change takes its time, and an event tells when it is done. */
  setFullScreen(on: boolean) {
    this.#then(target => place(target, { windowState: on ? 'fullscreen' : 'normal' }))
    this.#then(async () => {
      this.#fullScreen = on
      this.emit(on ? 'enter-full-screen' : 'leave-full-screen')
    })
  }

  close() {
    if (!this.#destroyed && this.allowed('close')) this.destroy()
  }

  destroy() {
    if (this.#destroyed) return
    this.#destroyed = true
    this.#leave()
    windows.splice(windows.indexOf(this), 1)
    this.#then(({ targetId }) => browser.send('Target.closeTarget', { targetId }))
    this.webContents.emit('destroyed')
    this.emit('closed')
    if (!windows.length) lifeless.emit('window-all-closed')
  }

  /** The real window is gone already: when the program wants to keep it, another takes its place. */
  closedByUser() {
    if (this.#destroyed) return
    this.target = undefined
    const url = this.webContents.getURL()
    lifeless.emit('closed-by-user', this)
    this.close()
    if (this.#destroyed) return
    this.#steps = this.#open()
    this.#then(() => this.loadURL(url))
  }

  isDestroyed = () => this.#destroyed
  isVisible = () => this.#shown && !this.#destroyed
  isFocused = () => BrowserWindow.getFocusedWindow() === (this as unknown as Real)
  isMinimized = () => this.#minimized
  isFullScreen = () => this.#fullScreen
  isAlwaysOnTop = () => this.level !== ''

  getBounds = () => ({ ...this.#bounds })
  getPosition = () => [this.#bounds.x, this.#bounds.y]
  getSize = () => [this.#bounds.width, this.#bounds.height]

  setBounds(bounds: Partial<Rectangle>) {
    Object.assign(this.#bounds, bounds)
    if (this.#shown) this.#then(target => place(target, this.#bounds))
  }

  setAlwaysOnTop(on: boolean, level = 'floating') {
    this.level = on ? level : ''
  }

  setVisibleOnAllWorkspaces(on: boolean) {
    this.everyWorkspace = on
  }

  setIgnoreMouseEvents(on: boolean) {
    this.ignoresMouse = on
  }
}

const covers = (display: Rectangle, { width, height }: Rectangle) =>
  width >= display.width && height >= display.height
