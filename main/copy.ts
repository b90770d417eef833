/**
 * A second copy of what the page has stored. When the disk is full for some seconds, or one of its files is damaged,
 * Chromium throws the whole store away and begins an empty one.
 */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { app, type WebContents } from 'electron'
import { MINUTE } from '../app/desk/next'
import { discard, unwritten, writeMeanwhile } from './file'

const STEP = 5 * MINUTE

/** So many entries are read in one go: no press waits for more. */
const READ = 1000

/** Beside the store it belongs to: Electron and the browser that stands in for it each have their own. */
const file = (name: 'copy' | 'copy-since') => join(app.getPath('sessionData'), `${name}.json`)

/** All entries of the copy. */
const held = new Map<string, string>()

/**
 * What has changed since the copy was written whole; null for what went. When the disk has no room for another, this is
 * written beside it: else the store, which finds room for a little, would be newer than the copy that takes its place.
 */
let since = new Map<string, string | null>()

/** The count of the copy that was written whole. */
let whole = 0

/** How many copies were made. The store counts them too: one with a lower count has lost what came after it. */
let copies = 0

/** Something has changed since the last copy. */
let changed = false

/**
 * The disk was full: the store's own file lacks what was done then, without a word, and perhaps all that follows. Until
 * the program ends the copy counts further than the store, and so takes its place at the next start.
 */
export let leads = false

export function lead() {
  changed ||= !leads
  leads = true
}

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
  // missing, and thrown for, in a page still on its way: it may show another store
  const keys = window.uncopied.values()
  if (Number(localStorage.getItem('copies')) < copies) return null
  const entries: [string, string | null][] = []
  for (const key of keys) {
    if (entries.length === some) break
    window.uncopied.delete(key)
    entries.push([key, localStorage.getItem(key)])
  }
  return entries
}

/**
 * Runs in the page, and tells the store's new count. Were it known before the store has it, a page that is loaded anew
 * just then would show a sound store that passes for a lost one.
 */
function countOn(copies: number) {
  const fresh = Number(localStorage.getItem('copies')) + 1
  if (fresh <= copies) throw new Error('lost meanwhile')
  localStorage.setItem('copies', `${fresh}`)
  return fresh
}

/**
 * Runs in the page. After a nearly full disk the store mostly lacks nothing, and the page stays; written whole, it would
 * take the last room. The count comes last: a store that has it has all before it.
 */
function putBack(entries: [string, string][], copies: number) {
  const kept = new Map(entries)
  const keys = Array.from({ length: localStorage.length }, (_, i) => localStorage.key(i)!)
  const extra = keys.filter(key => key !== 'copies' && !kept.has(key))
  const lacking = entries.filter(([key, text]) => localStorage.getItem(key) !== text)
  for (const key of extra) localStorage.removeItem(key)
  for (const [key, text] of lacking) localStorage.setItem(key, text)
  localStorage.setItem('copies', `${copies}`)
  if (!extra.length && !lacking.length) return
  // What is being written now is newer than its copy: the app notes it at each key.
  window.document?.activeElement?.dispatchEvent(new Event('input', { bubbles: true }))
  // The page began with another store, and neither it nor a copy under way may touch the one put back.
  for (const change of ['setItem', 'removeItem', 'clear'] as const) Storage.prototype[change] = () => {}
  location.reload()
}

const run = <V extends unknown[], T>(page: WebContents, fn: (...values: V) => T, ...values: V): Promise<T> =>
  page.executeJavaScript(`(${fn})(${values.map(value => JSON.stringify(value))})`)

function parses(text = '') {
  try {
    return JSON.parse(text) !== undefined
  } catch {
    return false
  }
}

function hold(key: string, text: string | null) {
  if (text === null) held.delete(key)
  else held.set(key, text)
}

/** Takes an entry over as it stands in the store now. False for one that was damaged there: the copy keeps its own. */
function take(key: string, text: string | null) {
  const old = held.get(key)
  if (key === 'copies' || text === (old ?? null)) return true
  if (text !== null && key.startsWith('app4:') && !parses(text) && parses(old)) return false
  changed = true
  since.set(key, text)
  hold(key, text)
  return true
}

const textOf = (counts: Record<string, number>, entries: Map<string, string | null>) =>
  JSON.stringify({ ...counts, ...Object.fromEntries(entries) })

/** The copy's own count: killed between the two, the program leaves a store that is one further. */
const count = () => (leads ? Math.max(copies, whole) + 2 : copies)

async function writeWhole() {
  const [fresh, before] = [count(), since]
  since = new Map()
  if (!(await writeMeanwhile(file('copy'), textOf({ copies: fresh }, held)))) {
    since = new Map([...before, ...since])
    return false
  }
  whole = fresh
  await discard(file('copy-since'))
  return true
}

function writeSince() {
  lead()
  // nobody is told of a full disk while nothing is lost by it
  unwritten.delete(file('copy'))
  return writeMeanwhile(file('copy-since'), textOf({ copies: count(), whole }, since))
}

/** One after another, each with all that is known by then. */
let writing = Promise.resolve(true)
function write() {
  writing = writing.then(async () => (await writeWhole()) || writeSince())
  return writing
}

/**
 * Keeps the copy like the store, or puts it back in place of one that was lost or damaged. False when the page was still
 * on its way.
 */
export async function copyStore(page: WebContents) {
  // the page may be loaded anew meanwhile, and this copy then hears nothing of its entries
  const gone = untold
  try {
    let sound = true
    for (let full = true; full; ) {
      const entries = await run(page, next, copies, READ)
      if (!entries) return await run(page, putBack, [...held], copies)
      for (const [key, text] of entries) {
        gone.delete(key)
        sound = take(key, text) && sound
      }
      full = entries.length === READ
    }
    if (!sound) return await run(page, putBack, [...held], copies)
    for (const key of gone) take(key, null)
    if (!changed && (await writing)) return
    // the first count is what tells this store from a lost one
    if (!leads || !copies) copies = await run(page, countOn, copies)
    changed = false
    await write()
  } catch {
    return false
  }
}

/** After each load: the store can also be lost while the program runs, and shows it when the page comes back. */
async function begin(page: WebContents) {
  untold = new Set(held.keys())
  await run(page, follow).catch(() => {})
  await copyStore(page)
}

function read(name: 'copy' | 'copy-since') {
  try {
    const { copies, whole, ...entries } = JSON.parse(readFileSync(file(name), 'utf8'))
    return {
      copies: Number(copies) || 0,
      whole,
      entries: new Map<string, string | null>(Object.entries(entries)),
    }
  } catch {
    return { copies: 0, entries: new Map<string, string | null>() }
  }
}

function load() {
  const all = read('copy')
  const later = read('copy-since')
  copies = whole = all.copies
  if (later.whole === whole) [copies, since] = [later.copies, later.entries]
  for (const [key, text] of [...all.entries, ...since]) hold(key, text)
}

export function followStore(page: WebContents) {
  // after years this takes a moment, which no start waits for
  page.once('did-finish-load', load)
  page.on('did-finish-load', () => begin(page))
  setInterval(() => copyStore(page), STEP)
}
