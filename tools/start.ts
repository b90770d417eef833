/**
 * Prepares what is missing and opens the app: with Electron where its program can be had, else the same program
 * over an installed browser, else as a page with its address.
 */
import { spawn } from 'node:child_process'
import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { resolve } from 'node:path'
import { pathToFileURL } from 'node:url'
import { findBrowser } from './browser'
import build from './build'
import data from './data'
import { asRoot, bringElectron, findElectron, leaveOpen } from './electron'
import { serve } from './serve'

/** The web page's store belongs to the address, so the port stays the same from start to start. */
const PORT = 47_860

/** Holds the switch that opens what last took Electron's place, and with that the store it kept. */
const STOOD_IN = '.cache/stood-in'

const { env, platform } = process

const hasDisplay = () => platform !== 'linux' || !!(env.DISPLAY || env.WAYLAND_DISPLAY)

/** What it writes to be looked into needs the terminal. */
function watchElectron(program: string, args: string[]) {
  const child = spawn(program, args, { stdio: 'inherit' })
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(signal, () => child.kill(signal))
  return new Promise<number>(ended => child.on('exit', code => ended(code ?? 0)))
}

async function runElectron(program: string, more: string[]) {
  const args = ['.', ...asRoot, ...more]
  if (env.ZARQEN_DEBUG) return watchElectron(program, args)
  const code = await leaveOpen(program, args)
  if (code) console.log(`Electron could not open Zarqen: it ended with ${code}.`)
  else if (code === 0) console.log('Zarqen was open already: its window comes forward.')
  else
    console.log(`Zarqen is open. This terminal can be closed, and so can the window: the program stays beside the clock
and calls to prayer. The menu of its icon there ends it.`)
  return code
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

/** Electron can't see what a browser has stored. */
function tellOfOtherStore() {
  if (!existsSync(STOOD_IN)) return
  console.log(`Zarqen now opens in Electron. What you did while a browser stood in is still there. To bring it along:
  1. npm start -- ${readFileSync(STOOD_IN, 'utf8')}, then Settings, "Move your progress", "Save a backup"
  2. npm start, and in the same place "Restore a backup", which replaces what Electron holds`)
}

function standIn(why: string | undefined, args: string[]) {
  const windowed = !!findBrowser()
  console.log(`Electron's program is missing${why ? ` (${why})` : ''}.
A browser takes its place, with a store of its own. npm start -- --electron tries again now.`)
  mkdirSync('.cache', { recursive: true })
  writeFileSync(STOOD_IN, windowed ? '--browser' : '--web')
  if (windowed) return runOverBrowser(args)
  console.log('No Chromium, Chrome or Edge was found for a window of its own.')
  return openPage()
}

export default async function start(all: string[]) {
  const way = all.find(arg => ['--web', '--browser', '--electron'].includes(arg))
  const args = all.filter(arg => arg !== way)
  endWithParent()
  await data()
  await build()
  // Who goes back to the browser of his own accord has understood where his store is.
  const told = existsSync(STOOD_IN) && readFileSync(STOOD_IN, 'utf8') === way
  if (told && findElectron().program) rmSync(STOOD_IN)
  if (way === '--web' || !hasDisplay()) return openPage()
  if (way === '--browser') return runOverBrowser(args)
  const { program, why } = bringElectron({ now: way === '--electron' })
  if (!program) return standIn(why, args)
  tellOfOtherStore()
  return runElectron(program, args)
}
