/**
 * Prepares what is missing and opens the app: with Electron where its program can be had, else the same program
 * over an installed browser, else as a page with its address.
 */
import { spawn } from 'node:child_process'
import { existsSync, readFileSync, rmSync } from 'node:fs'
import { resolve } from 'node:path'
import { pathToFileURL } from 'node:url'
import { servePage } from './address'
import { findBrowser } from './browser'
import build from './build'
import data from './data'
import { asRoot, bringElectron, findElectron, leaveOpen } from './electron'
import { leaveWord } from './save'

/** Holds the switch that opens what last took Electron's place, and with that the store it kept. */
const STOOD_IN = '.cache/stood-in'

const { env, platform } = process

const hasDisplay = () => platform !== 'linux' || !!(env.DISPLAY || env.WAYLAND_DISPLAY)

/** Runs Electron in this terminal, which shows what it writes to be looked into. */
function watchElectron(program: string, args: string[]) {
  const child = spawn(program, args, { stdio: 'inherit' })
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(signal, () => child.kill(signal))
  return new Promise<number>(ended => child.on('exit', code => ended(code ?? 0)))
}

/** Opens the app in Electron. Gives the exit code, or why it didn't open. */
async function runElectron(program: string, more: string[]) {
  const args = ['.', ...asRoot, ...more]
  if (env.ZARQEN_DEBUG) return watchElectron(program, args)
  const ended = await leaveOpen(program, args)
  if (ended?.code) return ended.why ?? `it ended with ${ended.code}`
  if (ended) console.log('Zarqen was open already: its window comes forward.')
  else
    console.log(`Zarqen is open. This terminal can be closed, and so can the window: the program stays beside the clock
and calls to prayer. The menu of its icon there ends it.`)
  return 0
}

/** The release's main script in this very process, with its `electron` from tools/shell/. */
async function runOverBrowser(args: string[]) {
  if (!findBrowser())
    return void (await openPage('No Chromium, Chrome or Edge was found for a window of its own.'))
  const main = resolve('dist/main.js')
  process.argv.splice(1, Number.POSITIVE_INFINITY, main, ...args)
  await import('./shell/alias')
  const { app } = await import('./shell/electron')
  app.once('ready', () => console.log('Zarqen is open. Closing its window ends it.'))
  app.once('quit', () => {
    if (!app.hasSingleInstanceLock()) console.log('Zarqen is open already: its window comes forward.')
  })
  app.once('unopened', (why: string) => {
    app.releaseSingleInstanceLock()
    app.removeAllListeners('quit')
    const end = (error?: Error) => {
      if (error) console.error(error.message)
      process.exit(error ? 1 : 0)
    }
    openPage(`${findBrowser()} could not open a window: ${why}`).then(serves => serves || end(), end)
  })
  await import(pathToFileURL(main).href)
}

/** Opens the app as a page, and tells whether this process serves it. */
async function openPage(why = '') {
  if (why) console.log(why)
  const { url, running, instead } = await servePage('dist/app')
  if (instead)
    console.log(`Another program has taken ${instead}. What you did there is not lost, and not here.`)
  console.log(running ? `Zarqen is open already, at ${url}` : `Zarqen is at ${url}  (Ctrl+C ends it)`)
  return !running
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
  console.log(`Zarqen now opens in Electron. What you did while a browser stood in is still there. To bring it along,
end Zarqen from its icon beside the clock, and then
  1. npm start -- ${readFileSync(STOOD_IN, 'utf8')}, then Settings, "Move your progress", "Save a copy"
  2. npm start, and in the same place "Restore a copy", which replaces what Electron holds`)
}

/** Ubuntu lets no program in a home folder build its own sandbox. */
const SANDBOX = `Its sandbox is the reason. This allows it, until its packages change:
  sudo chown root: node_modules/electron/dist/chrome-sandbox
  sudo chmod 4755 node_modules/electron/dist/chrome-sandbox`

function standIn(why: string, args: string[]) {
  console.log(`${why}\nA browser takes its place, with a store of its own.`)
  leaveWord(STOOD_IN, findBrowser() ? '--browser' : '--web')
  return runOverBrowser(args)
}

export default async function start(all: string[]) {
  const way = all.find(arg => ['--web', '--browser', '--electron'].includes(arg))
  const args = all.filter(arg => arg !== way)
  endWithParent()
  await data()
  await build()
  // whoever names the browser again knows that his store is there
  const told = existsSync(STOOD_IN) && readFileSync(STOOD_IN, 'utf8') === way
  if (told && findElectron().program) rmSync(STOOD_IN)
  if (way === '--web') return void (await openPage())
  if (!hasDisplay())
    return void (await openPage('No desktop was found to open a window on, so a page is served.'))
  if (way === '--browser') return runOverBrowser(args)
  const { program, why, broken } = bringElectron({ now: way === '--electron' })
  if (!program && !broken)
    return standIn(
      `Electron's program is missing${why ? ` (${why})` : ''}. npm start -- --electron tries again now.`,
      args,
    )
  const ended = program ? await runElectron(program, args) : why
  if (typeof ended === 'number') {
    tellOfOtherStore()
    return ended
  }
  const remedy = platform === 'linux' && /sandbox|namespace/i.test(`${ended}`) ? `\n${SANDBOX}` : ''
  return standIn(`Electron is there, but could not open Zarqen: ${ended}${remedy}`, args)
}
