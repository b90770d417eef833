/** The program's life: one instance, ready, quit. */
import { spawn, spawnSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { createServer, type Server } from 'node:net'
import { homedir, tmpdir } from 'node:os'
import { join, resolve } from 'node:path'
import type { App, Display, LoginItemSettings } from 'electron'
import { needBrowser } from '../browser'
import { ended, type Session, startChromium } from './chromium'
import { display, Events, kept } from './kept'
import { KEEPER, serve } from './origin'
import { session } from './session'
import { BrowserWindow, keepWindows, lifeless } from './window'

const { argv, env, execPath: node, platform } = process

const folder = resolve(argv[1], '../..')
const record = JSON.parse(readFileSync(join(folder, 'package.json'), 'utf8'))

const settings: Partial<Record<NodeJS.Platform, string>> = {
  darwin: join(homedir(), 'Library/Application Support'),
  win32: env.APPDATA ?? homedir(),
}
const userData =
  argv.find(arg => arg.startsWith('--user-data-dir='))?.slice('--user-data-dir='.length) ??
  join(
    settings[platform] ?? env.XDG_CONFIG_HOME ?? join(homedir(), '.config'),
    record.productName ?? record.name,
  )

/** The browser's own folder, with all that its pages store. */
const sessionData = join(userData, 'browser')

/** Reaches the instance that listens there, and hands it the arguments. */
const REACH = `const s = require('net').connect(process.argv[1], () => s.end(process.argv[2]));
  s.on('error', () => process.exit(1))`

/** The program that a command names, as Windows reads it: up to the first blank, unless it stands in quotes. */
const programOf = (command: string) =>
  (/^"([^"]*)"/.exec(command)?.[1] ?? command.split(' ')[0]).toLowerCase()

const hasDisplay = platform !== 'linux' || !!(env.DISPLAY || env.WAYLAND_DISPLAY)

class Life extends Events {
  #ready?: Promise<void>
  #quitting = false
  #lock?: Server
  #browser?: Session
  readonly name: string = record.productName ?? record.name
  readonly runningUnderARM64Translation = false
  readonly commandLine = {
    appendSwitch: (name: string, value?: string) =>
      void kept.switches.push(value === undefined ? `--${name}` : `--${name}=${value}`),
  }

  get isPackaged() {
    return kept.packaged
  }

  async #start() {
    const file = needBrowser()
    const port = await serve()
    if (!existsSync(sessionData)) {
      mkdirSync(join(sessionData, 'Default'), { recursive: true })
      writeFileSync(
        join(sessionData, 'Default/Preferences'),
        JSON.stringify({ translate: { enabled: false } }),
      )
    }
    const rules = [`MAP *.localhost:80 127.0.0.1:${port}`]
    for (const [from, to] of Object.entries(kept.outside)) rules.push(`MAP *:${from} 127.0.0.1:${to}`)
    if (kept.driven) rules.push('MAP * ~NOTFOUND', 'EXCLUDE 127.0.0.1')
    const screens = kept.displays.map(
      ({ bounds: { x, y, width, height } }) => `{${x},${y} ${width}x${height}}`,
    )
    this.#browser = startChromium(file, [
      `--app=http://${KEEPER}.localhost/`,
      `--user-data-dir=${sessionData}`,
      `--host-resolver-rules=${rules.join(' , ')}`,
      '--test-type',
      '--no-first-run',
      '--password-store=basic',
      '--use-mock-keychain',
      '--hide-crash-restore-bubble',
      '--disable-backgrounding-occluded-windows',
      ...kept.switches,
      ...(hasDisplay ? [] : ['--headless=new', '--mute-audio', `--screen-info=${screens.join('')}`]),
      ...(process.getuid?.() === 0 ? ['--no-sandbox'] : []),
    ])
    let opened = false
    const failed = new Promise<void>(() =>
      ended.once('ended', why => {
        if (this.#quitting) return
        if (opened) this.exit()
        else this.#giveUp(why)
      }),
    )
    const open = async (browser: Session) => {
      const keeper = await keepWindows(browser)
      await session.defaultSession.attach(browser)
      if (!kept.displays.length) kept.displays = await realDisplays(keeper)
    }
    // a browser that has ended never gets ready
    await open(this.#browser).catch(() => failed)
    opened = true
    this.emit('ready')
  }

  #giveUp(why: string) {
    if (this.emit('unopened', why)) return
    console.error(why)
    this.exit(1)
  }

  /** On a full disk, say, the browser's folder can't be made: it never gets ready. */
  whenReady = () =>
    (this.#ready ??= this.#start().catch((error: Error) => {
      this.#giveUp(error.message)
      return new Promise<void>(() => {})
    }))

  requestSingleInstanceLock() {
    mkdirSync(userData, { recursive: true })
    const id = createHash('sha256').update(userData).digest('hex').slice(0, 16)
    const inFolder = join(userData, 'instance.sock')
    const short = inFolder.length < 100 ? inFolder : join(tmpdir(), `${this.name}-${id}.sock`)
    const place = platform === 'win32' ? `\\\\.\\pipe\\${this.name}-${id}` : short
    const said = JSON.stringify(argv)
    if (spawnSync(node, ['-e', REACH, place, said], { timeout: 5000 }).status === 0) return false
    rmSync(place, { force: true })
    this.#lock = createServer(other => {
      let text = ''
      other.on('data', data => {
        text += data
      })
      other.on('error', () => {})
      other.on('end', () => text && this.emit('second-instance', {}, JSON.parse(text), '', null))
    })
      .listen(place)
      .unref()
    return true
  }

  hasSingleInstanceLock = () => !!this.#lock

  releaseSingleInstanceLock() {
    this.#lock?.close()
    this.#lock = undefined
  }

  quit() {
    if (this.#quitting || !this.allowed('before-quit')) return
    this.#quitting = true
    for (const window of [...BrowserWindow.getAllWindows()]) window.close()
    this.#quitting = !BrowserWindow.getAllWindows().length && this.allowed('will-quit')
    if (this.#quitting) this.exit()
  }

  exit(code = 0) {
    this.emit('quit', {}, code)
    const end = () => {
      if (kept.relaunch && !kept.driven) {
        const imports = ['tsx', new URL('alias.ts', import.meta.url).href].flatMap(file => ['--import', file])
        const options = { cwd: folder, detached: true, stdio: 'ignore' } as const
        spawn(node, [...imports, ...kept.relaunch], options).unref()
      }
      process.exit(code)
    }
    ended.once('ended', end)
    if (this.#browser) this.#browser.send('Browser.close').catch(end)
    else end()
  }

  relaunch({ args = argv.slice(1) } = {}) {
    kept.relaunch = args
  }

  getPath(name: string) {
    if (name === 'userData') return userData
    if (name === 'sessionData') return sessionData
    if (name === 'temp') return tmpdir()
    throw new Error(`Failed to get '${name}' path`)
  }
  getVersion = (): string => record.version
  getAppPath = () => folder

  get dock() {
    if (process.platform !== 'darwin') return undefined
    return { setIcon: (file: string) => void (kept.dockIcon = file) }
  }

  setAppUserModelId(id: string) {
    kept.modelId = id
  }
  setLoginItemSettings(settings: typeof kept.loginItem) {
    kept.loginItem = { enabled: true, ...settings }
  }
  getLoginItemSettings({ path = process.execPath } = {}) {
    const { openAtLogin = false, enabled, args } = kept.loginItem
    const status: LoginItemSettings['status'] = !openAtLogin
      ? 'not-registered'
      : kept.loginAllowed
        ? 'enabled'
        : 'requires-approval'
    const found = openAtLogin && programOf(path) === programOf(`"${process.execPath}"`)
    const launchItems = found ? [{ name: kept.modelId, args, enabled }] : []
    return {
      openAtLogin,
      wasOpenedAtLogin: false,
      ...(process.platform === 'win32' && { launchItems }),
      ...(process.platform === 'darwin' && { status }),
    }
  }
}

export const app = new Life() as Life & Pick<App, 'whenReady' | 'quit' | 'exit' | 'getVersion'>

/** All displays, the primary one first. */
async function realDisplays(keeper: Session): Promise<Display[]> {
  const expression = `getScreenDetails().then(
    ({ screens }) => screens.map(s => [s.isPrimary, s.left, s.top, s.width, s.height,
      s.availLeft, s.availTop, s.availWidth, s.availHeight]),
    () => [[true, 0, 0, screen.width, screen.height, 0, 0, screen.availWidth, screen.availHeight]])`
  const { result } = await keeper.send('Runtime.evaluate', {
    expression,
    awaitPromise: true,
    returnByValue: true,
  })
  const screens: [boolean, ...number[]][] = result.value
  const area = ([x, y, width, height]: number[]) => ({ x, y, width, height })
  return screens
    .toSorted(([a], [b]) => Number(b) - Number(a))
    .map(([, ...s], id) => display(id + 1, area(s.slice(0, 4)), area(s.slice(4))))
}

lifeless.on('window-all-closed', () => {
  if (!app.emit('window-all-closed')) app.quit()
})
lifeless.on('gone', () => app.quit())
lifeless.on('closed-by-user', ({ options }: BrowserWindow) => {
  // Without a tray icon nothing could bring a hidden window back.
  if (options.frame !== false && !kept.driven) app.quit()
})

for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.once(signal, () => app.quit())
