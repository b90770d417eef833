/**
 * The page's store in a file of the program's own, since Chromium throws its own away when the disk is full for some
 * seconds, or one of its files is damaged. Each change has a number. The page's store and the file both keep the last
 * one, and the page begins with whichever has more (bridge/store.ts).
 *
 * Node's own SQLite would do the same, and isn't in Node 20.
 */
import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { app } from 'electron'
import type { Changes } from '../bridge/messages'
import { addTo, writeWhole } from './file'
import { dropOlder, olderCopy } from './older'

/** Grown by so many characters, the file is written anew. */
const GROWN = 1_000_000

/** Beside the store it belongs to: Electron and the browser that stands in for it each have their own. */
const file = () => join(app.getPath('sessionData'), 'store.jsonl')

const held = new Map<string, string>()

/** The last change. Without a file it is less than that of a page which has stored nothing. */
let last = -1

/** Changes that the file still lacks. */
let lacking = ''

/** How many characters of changes follow the whole store in the file. */
let grown = 0

const whole = (): Changes => ({ last, entries: [...held] })
const writeAnew = () => writeWhole(file(), JSON.stringify(whole())) && dropOlder()

function take(changes: Changes) {
  last = changes.last
  for (const [key, text] of changes.entries)
    if (text === null) held.delete(key)
    else held.set(key, text)
}

export function loadStore() {
  try {
    const [begin, ...changes] = readFileSync(file(), 'utf8').split('\n')
    take(JSON.parse(begin))
    for (const line of changes) {
      grown += line.length
      try {
        take(JSON.parse(line))
      } catch {} // the program was ended in the middle of it
    }
  } catch {
    grown = GROWN
  }
  const copy = olderCopy()
  if (!copy) return
  held.clear()
  take(copy)
  writeAnew()
}

/** Tells whether the file has all changes. */
export function writeStore() {
  if (lacking && (existsSync(file()) ? addTo(file(), lacking) : writeAnew())) lacking = ''
  return !lacking
}

/** Tells whether the file has them now. */
export function keepChanges(changes: Changes) {
  const line = `\n${JSON.stringify(changes)}`
  take(changes)
  lacking += line
  grown += line.length
  return writeStore()
}

/** After years this takes a moment: for when the user has turned away. */
export function shortenStore() {
  if (grown < GROWN) return
  grown = 0
  if (writeAnew()) lacking = ''
}

/** All of it, for a page whose last change is another. */
export const otherStore = (count: unknown) => (count === last ? null : whole())
