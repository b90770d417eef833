/**
 * Prepares what is missing and opens the app: with Electron where its program can be had, else the same program
 * over an installed browser, else as a page with its address.
 */
import { spawn, spawnSync } from 'node:child_process'
import { existsSync, mkdirSync, readFileSync, statSync, writeFileSync } from 'node:fs'
import { join, resolve } from 'node:path'
import { pathToFileURL } from 'node:url'
import { findBrowser } from './browser'
import build from './build'
import { serve } from './serve'

/** The web page's store belongs to the address, so the port stays the same from start to start. */
const PORT = 47_860

const ELECTRON = 'node_modules/electron'
/** Holds the version that could not be had; after a day it is tried again. */
const MISSING = '.cache/no-electron'
const DAY = 86_400_000

const { env, platform } = process

const hasDisplay = () => platform !== 'linux' || !!(env.DISPLAY || env.WAYLAND_DISPLAY)

const asRoot = process.getuid?.() === 0 ? ['--no-sandbox'] : []

/** Where Electron's program lies, when it runs on this machine. */
function electronProgram(): string | undefined {
  const path = join(ELECTRON, 'path.txt')
  const program = existsSync(path) && resolve(ELECTRON, 'dist', readFileSync(path, 'utf8'))
  if (program && spawnSync(program, ['--version', ...asRoot], { timeout: 20_000 }).status === 0)
    return program
}

/** A few seconds tell whether the download can be reached. */
export async function canDownload(version: string) {
  if (env.ELECTRON_MIRROR || env.npm_config_electron_mirror) return true
  const file = `electron-v${version}-${platform}-${process.arch}.zip`
  const url = `https://github.com/electron/electron/releases/download/v${version}/${file}`
  return fetch(url, { method: 'HEAD', signal: AbortSignal.timeout(5000) }).then(
    ({ ok }) => ok,
    () => false,
  )
}

/** Electron's own installer checks what it downloads. */
async function bringElectron(): Promise<string | undefined> {
  const { version } = JSON.parse(readFileSync(join(ELECTRON, 'package.json'), 'utf8'))
  const tried = statSync(MISSING, { throwIfNoEntry: false })
  if (tried && Date.now() - tried.mtimeMs < DAY && readFileSync(MISSING, 'utf8') === version) return
  const found = electronProgram()
  if (found) return found
  if (await canDownload(version)) {
    console.log('Downloading Electron, about 120 MB …')
    spawnSync(process.execPath, [join(ELECTRON, 'install.js')], { stdio: ['ignore', 'inherit', 'ignore'] })
  }
  const program = electronProgram()
  if (program) return program
  mkdirSync('.cache', { recursive: true })
  writeFileSync(MISSING, version)
  console.log("Electron's program can't be had here: an installed browser takes its place.")
}

function runElectron(program: string, args: string[]) {
  const child = spawn(program, ['.', ...asRoot, ...args], { stdio: 'inherit' })
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(signal, () => child.kill(signal))
  return new Promise<number>(ended => child.on('exit', code => ended(code ?? 0)))
}

/** The release's main script in this very process, with its `electron` from tools/shell/. */
async function runOverBrowser(args: string[]) {
  const main = resolve('dist/main.js')
  process.argv.splice(1, Number.POSITIVE_INFINITY, main, ...args)
  await import('./shell/alias')
  const { app } = await import('./shell/electron')
  app.once('ready', () => console.log('Zarqen is open. Closing its window ends it.'))
  app.once('quit', () => {
    if (!app.hasSingleInstanceLock()) console.log('Zarqen is open already: its window comes forward.')
  })
  await import(pathToFileURL(main).href)
}

async function openPage() {
  const { url } = await serve('dist/app', PORT).catch(() => serve('dist/app'))
  console.log(`Zarqen is at ${url}  (Ctrl+C ends it)`)
}

/** When npm is ended, it tells nobody: its child finds itself without a parent. */
function endWithParent() {
  const parent = process.ppid
  const look = () => process.ppid === parent || process.kill(process.pid, 'SIGTERM')
  setInterval(look, 1000).unref()
}

export default async function start(args: string[]) {
  endWithParent()
  await build()
  if (args.includes('--web') || !hasDisplay()) return openPage()
  const electron = await bringElectron()
  if (electron) return runElectron(electron, args)
  if (findBrowser()) return runOverBrowser(args)
  console.log('No Chromium, Chrome or Edge was found for a window of its own.')
  return openPage()
}
