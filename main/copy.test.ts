import { EventEmitter } from 'node:events'
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { WebContents } from 'electron'
import { afterAll, expect, test, vi } from 'vitest'
import { copyStore, followStore } from './copy'

const folder = mkdtempSync(join(tmpdir(), 'zarqen-copy-'))
const file = join(folder, 'copy.json')
vi.mock('electron', () => ({ app: { getPath: () => folder } }))
afterAll(() => rmSync(folder, { recursive: true }))

/** As much of a page's store as the copy uses. */
class Store {
  [key: string]: unknown
  getItem(key: string) {
    return this[key] ?? null
  }
  setItem(key: string, text: string) {
    this[key] = text
  }
  clear() {
    for (const key of Object.keys(this)) delete this[key]
  }
}

class Page extends EventEmitter {
  store = new Store()
  /** After so many entries the page's process dies. */
  lives = Number.POSITIVE_INFINITY
  /** The keys that went to the disk, in their order. */
  written: string[] = []

  async executeJavaScript(code: string) {
    const page = this
    class Storage extends Store {
      setItem(key: string, text: string) {
        if (page.lives-- <= 0) throw new Error('the page is gone')
        page.written.push(key)
        super.setItem(key, text)
      }
    }
    Object.setPrototypeOf(this.store, Storage.prototype)
    const location = { reload: () => void setImmediate(() => this.emit('did-finish-load')) }
    return new Function('localStorage', 'Storage', 'location', `return eval(${JSON.stringify(code)})`)(
      this.store,
      Storage,
      location,
    )
  }
}

test('a lost store comes back whole, also when the page dies meanwhile, and never takes the place of its copy', async () => {
  const entries = { 'app4:a': '1', 'app4:b': '2', 'app4:c': '3' }
  writeFileSync(file, JSON.stringify({ copies: '7', ...entries }))
  const page = new Page()
  const contents = page as unknown as WebContents
  const copied = () => JSON.parse(readFileSync(file, 'utf8'))
  followStore(contents)
  page.lives = 2
  page.emit('did-finish-load')
  await vi.waitFor(() => expect(page.lives).toBeLessThan(0))
  expect(copied()).toMatchObject(entries)

  page.lives = Number.POSITIVE_INFINITY
  page.emit('did-finish-load')
  await vi.waitFor(() => expect(page.store).toMatchObject(entries))

  page.store.clear()
  page.store.setItem('app4:a', '0')
  await copyStore(contents)
  expect(copied()).toMatchObject(entries)
  expect(page.store).toMatchObject(entries)
})

test('what a full disk refused is written after the next copy, and the count only after it', async () => {
  const page = new Page()
  Object.assign(page.store, { copies: '50', 'app4:refused': '1' })
  await copyStore(page as unknown as WebContents)
  expect(page.written.slice(-2)).toEqual(['app4:refused', 'copies'])
  expect(page.store).toMatchObject({ copies: '51', 'app4:refused': '1' })
})
