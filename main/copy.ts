/**
 * A second copy of what the page has stored. When the disk is full for some seconds, or one of its files is damaged,
 * Chromium throws the whole store away and begins an empty one.
 */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { app, type WebContents } from 'electron'
import { MINUTE } from '../app/desk/next'
import { writeWhole } from './file'

const STEP = 5 * MINUTE

/** Beside the store it belongs to: Electron and the browser that stands in for it each have their own. */
const file = () => join(app.getPath('sessionData'), 'copy.json')

/** Runs in the page: all entries as one text. It reads them at once, since one by one thousands hold the page up. */
function everything() {
  const all = { ...localStorage }
  return JSON.stringify(all, Object.keys(all).sort())
}

/** `copies` counts the copies: a store with a lower count has lost what came after it. */
const ALL = `(${everything})()`

let last = ''

/** Runs in the page: counts one more copy, unless the store has lost what the last one holds. */
function count(known: number) {
  const copies = Number(localStorage.getItem('copies'))
  if (copies < known) return false
  localStorage.setItem('copies', `${copies + 1}`)
  return true
}

/** Runs in the page. The count comes last: a store that has it has all before it. */
function write({ copies, ...entries }: Record<string, string>) {
  localStorage.clear()
  for (const [key, text] of Object.entries(entries)) localStorage.setItem(key, text)
  localStorage.setItem('copies', copies)
}

/** Runs in the page. It began with an empty store, and neither it nor a copy under way may touch the one put back. */
function startAgain() {
  for (const change of ['setItem', 'removeItem', 'clear'] as const) Storage.prototype[change] = () => {}
  location.reload()
}

/** Keeps the copy like the store, or puts it back in place of one that was lost. */
export async function copyStore(page: WebContents) {
  try {
    if ((await page.executeJavaScript(ALL)) === last) return
    const known = last ? Number(JSON.parse(last).copies) : 0
    const text = await page.executeJavaScript(`(${count})(${known}) && ${ALL}`)
    if (!text) return await page.executeJavaScript(`(${write})(${last}); (${startAgain})()`)
    writeWhole(file(), text)
    last = text
    // What was changed while the disk was full is in the page, but not in its file: now all is written anew.
    await page.executeJavaScript(`if (localStorage.copies) (${write})({ ...localStorage })`)
  } catch {}
}

export function followStore(page: WebContents) {
  try {
    const text = readFileSync(file(), 'utf8')
    if (Number(JSON.parse(text).copies)) last = text
  } catch {}
  // At each load: the store can also be lost while the program runs, and shows it when the page comes back.
  page.on('did-finish-load', () => copyStore(page))
  setInterval(() => copyStore(page), STEP)
}
