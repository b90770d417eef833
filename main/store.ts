/**
 * The page's store in a file of the program's own, since Chromium loses of its own what a full disk refuses, or all when
 * one of its files is damaged. What stands in the file is there at the next start. Each change has a number, which both
 * keep: where the file is damaged, the page begins with whichever has more (bridge/store.ts).
 *
 * Node's own SQLite would do the same, and isn't in Node 20.
 */
import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { app } from 'electron'
import type { Changes } from '../bridge/messages'
import { addTo, writeWhole } from './file'

/** Grown by so many characters, the file is written anew. */
const GROWN = 1_000_000

/** Beside the store it belongs to: Electron and the browser that stands in for it each have their own. */
const file = () => join(app.getPath('sessionData'), 'store.jsonl')

const held = new Map<string, string>()

/** The last change. Without a file it is less than that of a page which has counted none. */
let last = -1

/** Whether the file is whole, so that changes may follow at its end. */
let sound = false

/** Whether the file was whole at the start, and no page has begun since. */
let leads = false

/** Changes that the file still lacks. */
let lacking = ''

/** How many characters of changes follow the whole store in the file. */
let grown = 0

const whole = (): Changes => ({ last, entries: [...held] })

function writeAnew() {
  if (!writeWhole(file(), JSON.stringify(whole()))) return
  sound = true
  lacking = ''
}

function take(changes: Changes) {
  last = changes.last
  for (const [key, text] of changes.entries)
    if (text === null) held.delete(key)
    else held.set(key, text)
}

/** Reads the file. What follows a damaged line isn't believed. */
export function loadStore() {
  try {
    const [begin, ...changes] = readFileSync(file(), 'utf8').split('\n')
    take(JSON.parse(begin))
    for (const line of changes) {
      take(JSON.parse(line))
      grown += line.length
    }
    sound = leads = true
  } catch {}
}

/** Writes what the file lacks, and tells whether it has all changes now. */
export function writeStore() {
  if (lacking && !(sound && existsSync(file()))) writeAnew()
  else if (lacking && addTo(file(), lacking)) lacking = ''
  return !lacking
}

/** Takes over changes of the page, and tells whether the file has them. */
export function keepChanges(changes: Changes) {
  const line = `\n${JSON.stringify(changes)}`
  take(changes)
  lacking += line
  grown += line.length
  return writeStore()
}

/** Writes a long file anew. After years that takes a moment: for when the user has turned away. */
export function shortenStore() {
  if (grown < GROWN) return
  grown = 0
  writeAnew()
}

/** The whole store, for a page whose last change is another, or whose entries have another size. */
export function otherStore(asked: unknown) {
  const [count, size] = asked as [number, number]
  let own = 0
  for (const [key, text] of held) own += key.length + text.length
  const same = count === last && size === own
  // on a full disk the page's number may have gone on, though it lacks what was too large for it
  if (leads) last = Math.max(last, count)
  leads = false
  return same ? null : whole()
}
