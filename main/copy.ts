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
/** Until a lost store has been put back, the copy must not be taken from it. */
let sound = false

/** Runs in the page. */
function putBack({ copies, ...entries }: Record<string, string>) {
  if (Number(localStorage.getItem('copies')) >= Number(copies)) return
  localStorage.clear()
  for (const [key, text] of Object.entries(entries)) localStorage.setItem(key, text)
  // Last, so that whatever ends this halfway has it done again.
  localStorage.setItem('copies', copies)
  // This page began with the empty store, and would write that over it.
  Storage.prototype.setItem = () => {}
  location.reload()
}

export async function copyStore(page: WebContents) {
  if (!sound) return
  try {
    if ((await page.executeJavaScript(ALL)) === last) return
    const count = last ? Number(JSON.parse(last).copies) + 1 : 1
    const text = await page.executeJavaScript(`localStorage.setItem('copies', ${count}); ${ALL}`)
    writeWhole(file(), text)
    last = text
  } catch {}
}

export function followStore(page: WebContents) {
  try {
    const text = readFileSync(file(), 'utf8')
    if (Number(JSON.parse(text).copies)) last = text
  } catch {}
  page.once('did-finish-load', async () => {
    if (last) await page.executeJavaScript(`(${putBack})(${last})`).catch(() => {})
    sound = true
  })
  setInterval(() => copyStore(page), STEP)
}
