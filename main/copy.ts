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

const file = () => join(app.getPath('userData'), 'store.json')

/** All entries as one text. `copies` counts them: a store with a lower count has lost what came after it. */
const ALL = 'JSON.stringify(localStorage)'

let last = ''

/** Runs in the page. A store that lost its count gives nothing: its copy is all there is. */
function take(known: number) {
  const copies = Number(localStorage.getItem('copies'))
  if (copies < known) return ''
  localStorage.setItem('copies', `${copies + 1}`)
  return JSON.stringify(localStorage)
}

/** Runs in the page. */
function putBack({ copies, ...entries }: Record<string, string>) {
  localStorage.clear()
  for (const [key, text] of Object.entries(entries)) localStorage.setItem(key, text)
  // Last, so that whatever ends this halfway has it done again.
  localStorage.setItem('copies', copies)
  // This page began with the empty store, and would write that over it.
  Storage.prototype.setItem = () => {}
  location.reload()
}

/** Keeps the copy like the store, or puts it back in place of one that was lost. */
export async function copyStore(page: WebContents) {
  try {
    if ((await page.executeJavaScript(ALL)) === last) return
    const known = last ? Number(JSON.parse(last).copies) : 0
    const text = await page.executeJavaScript(`(${take})(${known})`)
    if (!text) return await page.executeJavaScript(`(${putBack})(${last})`)
    writeWhole(file(), text)
    last = text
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
