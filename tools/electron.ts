/** Electron's own program: found where it lies, or brought by its installer, which checks what it downloads. */
import { spawn, spawnSync } from 'node:child_process'
import { closeSync, existsSync, openSync, readFileSync, rmSync, statSync } from 'node:fs'
import { join, resolve } from 'node:path'
import { setTimeout as wait } from 'node:timers/promises'
import { leaveWord } from './save'

const PACKAGE = 'node_modules/electron'
/** The version that could not be had, and in a second line why; after a day it is tried again. */
const MISSING = '.cache/no-electron'
const DAY = 86_400_000

export const asRoot = process.getuid?.() === 0 ? ['--no-sandbox'] : []

/** The proxy of the shell, or npm's. The installer goes through one only when it is told to. */
export function proxy(env = process.env) {
  const address = env.https_proxy || env.HTTPS_PROXY || env.npm_config_https_proxy || env.npm_config_proxy
  return address ? { ELECTRON_GET_USE_PROXY: 'true', HTTPS_PROXY: address } : undefined
}

/**
 * The last line of what a program complained of, apart from the steps of a stack. Chromium puts the time and its source
 * before each, and where there is no desktop it complains of the bus, too.
 */
export const lastLine = (text?: string) =>
  text
    ?.split('\n')
    .filter(line => !/^\s*(at |#\d)|dbus/.test(line))
    .map(line => line.replace(/^\[[^\]]*\] /, '').trim())
    .findLast(line => line)

/** `broken`: the program lies there, and doesn't run on this machine. */
type Found = { program?: string; why?: string; broken?: boolean }

/** A terminal inside another Electron program may pass this on, and Electron would be a plain Node. */
const { ELECTRON_RUN_AS_NODE: _, ...env } = process.env

/** The program, when it lies there and runs on this machine. */
export function findElectron(root = '.'): Found {
  const path = join(root, PACKAGE, 'path.txt')
  if (!existsSync(path)) return {}
  const program = resolve(root, PACKAGE, 'dist', readFileSync(path, 'utf8'))
  if (!existsSync(program)) return {}
  const tried = spawnSync(program, ['--version', ...asRoot], { timeout: 20_000, encoding: 'utf8', env })
  if (tried.status === 0) return { program }
  const why =
    tried.error?.message ?? lastLine(tried.stderr) ?? `it ended with ${tried.signal ?? tried.status}`
  return { why, broken: true }
}

function install(root: string): Found {
  console.log('Downloading Electron, about 120 MB …')
  const hook = new URL('fetch/tell.js', import.meta.url).href
  const { status, stderr } = spawnSync(
    process.execPath,
    ['--import', hook, join(root, PACKAGE, 'install.js')],
    {
      stdio: ['ignore', 'inherit', 'pipe'],
      env: { ...process.env, ...proxy() },
      encoding: 'utf8',
    },
  )
  return status === 0 ? findElectron(root) : { why: lastLine(stderr) }
}

/** The program, or why there is none. `now` doesn't wait for the day to pass since the last failure. */
export function bringElectron({ root = '.', now = false } = {}): Found {
  const found = findElectron(root)
  if (found.program || found.broken) return found
  const { version } = JSON.parse(readFileSync(join(root, PACKAGE, 'package.json'), 'utf8'))
  const mark = join(root, MISSING)
  if (!now && existsSync(mark) && Date.now() - statSync(mark).mtimeMs < DAY) {
    const [missing, why] = readFileSync(mark, 'utf8').split('\n')
    if (missing === version) return { why }
  }
  const brought = install(root)
  if (brought.program) return brought
  leaveWord(mark, `${version}\n${brought.why ?? ''}`)
  return brought
}

/** What the program writes until it ends: a pipe to here would break with this process. */
const SAID = '.cache/electron.log'

function openLog() {
  leaveWord(SAID, '')
  try {
    return openSync(SAID, 'w')
  } catch {}
}

const said = () => (existsSync(SAID) ? lastLine(readFileSync(SAID, 'utf8')) : undefined)

/** The program writes it once its window is there. On Windows Electron doesn't support Node's own channel. */
const SHOWN = '.cache/shown'
const LOOK = 200

/**
 * Opens the program on its own, so that it outlives the terminal, and waits until its window is there. When it ends
 * before, its exit code comes back. A slow machine may take half a minute; then it is left to itself.
 */
export async function leaveOpen(program: string, args: string[], patience = 30_000) {
  const log = openLog()
  rmSync(SHOWN, { force: true })
  const child = spawn(program, args, {
    detached: true,
    stdio: ['ignore', 'ignore', log ?? 'ignore'],
    env: { ...env, ZARQEN_SHOWN: resolve(SHOWN) },
  })
  if (log !== undefined) closeSync(log)
  const ended = new Promise<{ code: number; why?: string }>(done => {
    child.once('exit', code => done({ code: code ?? 1, why: log === undefined ? undefined : said() }))
    child.once('error', error => done({ code: 1, why: error.message }))
  })
  const waiting = new AbortController()
  async function shown(): Promise<undefined> {
    for (let left = patience; left > 0 && !existsSync(SHOWN); left -= LOOK)
      await wait(LOOK, undefined, waiting)
  }
  try {
    return await Promise.race([ended, shown()])
  } finally {
    waiting.abort()
    child.unref()
  }
}
