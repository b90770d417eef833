/**
 * The copy that older versions kept of the page's store, in two files on a full disk. It is taken over once: where there
 * is one, an older version ran last.
 */
import { readFileSync, rmSync } from 'node:fs'
import { join } from 'node:path'
import { app } from 'electron'
import type { Changes } from '../bridge/messages'

const NAMES = ['copy.json', 'copy-since.json']
const files = () => NAMES.map(name => join(app.getPath('sessionData'), name))

function read(file: string) {
  try {
    return JSON.parse(readFileSync(file, 'utf8'))
  } catch {}
}

export function olderCopy(): Changes | undefined {
  const [all, since] = files().map(read)
  if (!all) return
  const { copies, whole: _, ...entries } = since?.whole === all.copies ? { ...all, ...since } : all
  // the page counted before each copy, and not what came after: one that has counted as far is half a change ahead
  return { last: copies - 0.5, entries: Object.entries(entries) }
}

export function dropOlder() {
  for (const file of files())
    try {
      rmSync(file, { force: true })
    } catch {} // a virus scanner reads it: then at the next start
}
