/**
 * A second copy of what the page has stored. When the disk is full for some seconds, or one of its files is damaged,
 * Chromium throws the whole store away and begins an empty one.
 */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { app, type WebContents } from 'electron'
import { MINUTE } from '../app/desk/next'
import { unwritten, writeMeanwhile } from './file'

const STEP = 5 * MINUTE

/** So many entries are read in one go, or written: no press waits for more. */
const READ = 1000
const WRITTEN = 100

/** Beside the store it belongs to: Electron and the browser that stands in for it each have their own. */
const file = () => join(app.getPath('sessionData'), 'copy.json')

/** All entries of the copy. */
let held = new Map<string, string>()

/** How many copies were made. The store counts them too: one with a lower count has lost what came after it. */
let copies = 0

/** What changed since the last copy. */
let changed = new Set<string>()

/** Entries of the copy that the page has not told of since it was loaded. Those left in the end are gone. */
let untold = new Set<string>()

declare global {
  interface Window {
    /** The page's entries that are still to be copied. */
    uncopied: Set<string>
  }
}

/** Runs in the page, which has copied nothing yet, and notes from now on what changes. */
function follow() {
  const uncopied = new Set<string>()
  for (let i = 0; i < localStorage.length; i++) uncopied.add(localStorage.key(i)!)
  window.uncopied = uncopied
  const { setItem, removeItem } = Storage.prototype
  Storage.prototype.setItem = function (key, text) {
    setItem.call(this, key, text)
    uncopied.add(key)
  }
  Storage.prototype.removeItem = function (key) {
    removeItem.call(this, key)
    uncopied.add(key)
  }
}

/** Runs in the page: the next entries to be copied; nothing when the store was lost meanwhile. */
function next(copies: number, some: number) {
  if (Number(localStorage.getItem('copies')) < copies) return null
  const entries: [string, string | null][] = []
  for (const key of window.uncopied) {
    if (entries.length === some) break
    window.uncopied.delete(key)
    entries.push([key, localStorage.getItem(key)])
  }
  return entries
}

/** Runs in the page. What has not changed is never written: each entry goes, and comes back. */
function writeAnew(keys: string[]) {
  localStorage.removeItem('copies')
  for (const key of keys) {
    const text = localStorage.getItem(key)
    localStorage.setItem(key, '')
    localStorage.removeItem(key)
    if (text !== null) localStorage.setItem(key, text)
  }
}

/** Runs in the page. The count comes last: a store that has it has all before it. */
function putBack(entries: [string, string][], copies: number) {
  localStorage.clear()
  for (const [key, text] of entries) localStorage.setItem(key, text)
  localStorage.setItem('copies', `${copies}`)
  // What is being written now is newer than its copy: the app notes it at each key.
  window.document?.activeElement?.dispatchEvent(new Event('input', { bubbles: true }))
  // The page began with another store, and neither it nor a copy under way may touch the one put back.
  for (const change of ['setItem', 'removeItem', 'clear'] as const) Storage.prototype[change] = () => {}
  location.reload()
}

const run = <V extends unknown[], T>(page: WebContents, fn: (...values: V) => T, ...values: V): Promise<T> =>
  page.executeJavaScript(`(${fn})(${values.map(value => JSON.stringify(value))})`)

const count = (page: WebContents) => page.executeJavaScript(`localStorage.setItem('copies', '${copies}')`)

function parses(text = '') {
  try {
    return JSON.parse(text) !== undefined
  } catch {
    return false
  }
}

/** Takes an entry over as it stands in the store now. False for one that was damaged there: the copy keeps its own. */
function take(key: string, text: string | null) {
  const old = held.get(key)
  untold.delete(key)
  if (key === 'copies' || text === (old ?? null)) return true
  if (text !== null && key.startsWith('app4:') && !parses(text) && parses(old)) return false
  changed.add(key)
  if (text === null) held.delete(key)
  else held.set(key, text)
  return true
}

/** One after another, each with all that is known by then. */
let writing = Promise.resolve(true)
function write() {
  writing = writing.then(() =>
    writeMeanwhile(file(), JSON.stringify({ copies: `${copies}`, ...Object.fromEntries(held) })),
  )
  return writing
}

/** While the store is written anew it has no count, and would pass for a lost one. */
let renewing: Promise<void> | undefined

/** The full disk kept these from the store's own file, too, without a word. */
async function renew(page: WebContents, keys: string[]) {
  while (keys.length) await run(page, writeAnew, keys.splice(0, WRITTEN))
  await count(page)
}

/** Keeps the copy like the store, or puts it back in place of one that was lost or damaged. */
export async function copyStore(page: WebContents) {
  try {
    await renewing
    let sound = true
    for (let full = true; full; ) {
      const entries = await run(page, next, copies, READ)
      if (!entries) return await run(page, putBack, [...held], copies)
      for (const [key, text] of entries) sound = take(key, text) && sound
      full = entries.length === READ
    }
    if (!sound) return await run(page, putBack, [...held], copies)
    for (const key of untold) take(key, null)
    if (!changed.size) return void (await writing)
    copies++
    await count(page)
    const refused = unwritten.has(file())
    const now = [...changed]
    changed = new Set()
    if (!(await write())) changed = new Set([...now, ...changed])
    else if (refused) await (renewing = renew(page, now).catch(() => {}))
  } catch {}
}

/** After each load: the store can also be lost while the program runs, and shows it when the page comes back. */
async function begin(page: WebContents) {
  renewing = undefined
  untold = new Set(held.keys())
  await run(page, follow).catch(() => {})
  await copyStore(page)
}

export function followStore(page: WebContents) {
  try {
    const { copies: known, ...entries } = JSON.parse(readFileSync(file(), 'utf8'))
    if (Number(known)) [copies, held] = [Number(known), new Map(Object.entries(entries))]
  } catch {}
  page.on('did-finish-load', () => begin(page))
  setInterval(() => copyStore(page), STEP)
}
