import { EventEmitter } from 'node:events'
import { existsSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { WebContents } from 'electron'
import { afterAll, expect, test, vi } from 'vitest'

let copy: typeof import('./copy')
const copyStore = () => copy.copyStore(contents)

const folder = mkdtempSync(join(tmpdir(), 'zarqen-copy-'))
const file = join(folder, 'copy.json')
vi.mock('electron', () => ({ app: { getPath: () => folder } }))
let free = 1e9
let scanned = false
vi.mock('node:fs/promises', async original => {
  const real = await original<typeof import('node:fs/promises')>()
  const rename: typeof real.rename = async (from, to) => {
    if (!scanned) return real.rename(from, to)
    scanned = false
    throw new Error('EPERM')
  }
  return { ...real, rename, statfs: async () => ({ bavail: free, bsize: 1 }) }
})
afterAll(() => rmSync(folder, { recursive: true }))

const since = join(folder, 'copy-since.json')

/** The copy as the next start finds it. */
function copied() {
  const all = JSON.parse(readFileSync(file, 'utf8'))
  const later = existsSync(since) ? JSON.parse(readFileSync(since, 'utf8')) : {}
  const { whole, ...entries } = later.whole === all.copies ? { ...all, ...later } : all
  for (const key in entries) if (entries[key] === null) delete entries[key]
  return { ...entries, copies: `${entries.copies}` }
}

class Page extends EventEmitter {
  /** What the page has stored. */
  store = new Map<string, string>()
  /** After so many entries the page's process dies. */
  lives = Number.POSITIVE_INFINITY
  /** The keys that went to the disk, in their order. */
  written: string[] = []
  #window = this.#opened()

  /** As much of a new page as the copy uses. */
  #opened() {
    const page = this
    class Storage {
      get length() {
        return page.store.size
      }
      key = (i: number) => [...page.store.keys()][i]
      getItem = (key: string) => page.store.get(key) ?? null
      setItem(key: string, text: string) {
        if (page.lives-- <= 0) throw new Error('the page is gone')
        if (page.store.get(key) === text) return
        page.written.push(key)
        page.store.set(key, text)
      }
      removeItem(key: string) {
        page.store.delete(key)
      }
      clear() {
        page.store.clear()
      }
    }
    const location = { reload: () => void setImmediate(() => this.load()) }
    return { window: {}, Storage, localStorage: new Storage(), location }
  }

  load() {
    this.#window = this.#opened()
    this.emit('did-finish-load')
  }

  async executeJavaScript(code: string) {
    const parts = this.#window
    return new Function(...Object.keys(parts), `return eval(${JSON.stringify(code)})`)(
      ...Object.values(parts),
    )
  }

  set = (key: string, text: string) =>
    this.executeJavaScript(`localStorage.setItem(${JSON.stringify(key)}, ${JSON.stringify(text)})`)
}

const page = new Page()
const contents = page as unknown as WebContents
const entries = { 'app4:a': '1', 'app4:b': '2', 'app4:c': '3' }
const stored = () => Object.fromEntries(page.store)

/** Starts the program afresh, on what the last one has left. */
async function start() {
  vi.resetModules()
  copy = await import('./copy')
  page.removeAllListeners()
  copy.followStore(contents)
  page.load()
}

test('a lost store comes back whole, also when the page dies meanwhile, and never takes the place of its copy', async () => {
  writeFileSync(file, JSON.stringify({ copies: '7', ...entries }))
  page.lives = 2
  await start()
  await vi.waitFor(() => expect(page.lives).toBeLessThan(0))
  expect(copied()).toMatchObject(entries)

  page.lives = Number.POSITIVE_INFINITY
  page.load()
  await vi.waitFor(() => expect(stored()).toMatchObject(entries))

  page.store.clear()
  await page.set('app4:a', '0')
  await copyStore()
  expect(copied()).toMatchObject(entries)
  expect(stored()).toMatchObject(entries)
})

test('the copy follows what changes and goes, and writes nothing into the store but its count', async () => {
  await vi.waitFor(() => expect(page.executeJavaScript('window.uncopied.size')).resolves.toBe(0))
  await page.set('app4:a', '4')
  await page.executeJavaScript(`localStorage.removeItem('app4:b')`)
  page.written = []
  await copyStore()
  expect(copied()).toEqual({ copies: stored().copies, 'app4:a': '4', 'app4:c': '3' })
  expect(page.written).toEqual(['copies'])
})

test('a value that was damaged in the store comes back from the copy, and never goes over it', async () => {
  await page.set('app4:notes', '{"1":"mine"}')
  await copyStore()
  page.store.set('app4:notes', '{"1":"mine')
  page.load()
  await vi.waitFor(() => expect(stored()['app4:notes']).toBe('{"1":"mine"}'))
  expect(copied()['app4:notes']).toBe('{"1":"mine"}')
})

test('a virus scanner that holds a new file for a moment is no full disk', async () => {
  scanned = true
  await page.set('app4:a', '5')
  await copyStore()
  expect(copied()['app4:a']).toBe('5')
  expect(copy.leads).toBe(false)
})

test('what a full disk kept from the store comes back at the next start, also when the copy itself was never refused', async () => {
  for (const refused of [false, true]) {
    if (refused) mkdirSync(`${file}.new`)
    else copy.lead()
    await page.set('app4:refused', `${refused}`)
    await copyStore()
    await page.set('app4:later', `${refused}`)
    await copyStore()

    const kept = stored()
    page.store.delete('app4:refused')
    await start()
    await vi.waitFor(() => expect(stored()).toEqual({ ...kept, copies: copied().copies }))
  }
})

test('a copy that is under way when the page is loaded anew loses nothing', async () => {
  copy.lead()
  await page.set('app4:a', '7')
  const run = page.executeJavaScript
  page.executeJavaScript = async code => {
    const answer = await run.call(page, code)
    page.executeJavaScript = () => new Promise(() => {})
    page.load()
    return answer
  }
  await copyStore()
  page.executeJavaScript = run
  expect(copied()).toMatchObject({ ...stored(), copies: expect.any(String) })
})

test('a page that is loaded anew before it has heard of its new count is no lost one', async () => {
  await start()
  await vi.waitFor(() => page.executeJavaScript('window.uncopied.size'))
  await copyStore()
  await page.set('app4:a', '20')
  const run = page.executeJavaScript
  page.executeJavaScript = async code => {
    const answer = await run.call(page, code)
    page.executeJavaScript = async () => {
      throw new Error('on its way')
    }
    return answer
  }
  await copyStore()
  page.executeJavaScript = run
  page.store.set('app4:a', '21')
  page.load()
  await vi.waitFor(() => expect(copied()).toEqual({ ...stored(), 'app4:a': '21' }))
})

test('at the start after a nearly full disk only what the store lacks is written, and nothing before the page is there', async () => {
  await start()
  await vi.waitFor(() => page.executeJavaScript('window.uncopied.size'))
  copy.lead()
  await page.set('app4:a', '8')
  await copyStore()
  page.written = []
  await start()
  await vi.waitFor(() => expect(stored().copies).toBe(copied().copies))
  expect(page.written).toEqual(['copies'])

  await page.set('app4:a', '9')
  const store = page.store
  page.removeAllListeners()
  page.load()
  page.store = new Map()
  const early = copyStore()
  page.store = store
  await early
  expect(stored()['app4:a']).toBe('9')
})

test('what is done while the disk has no room for another whole copy outlasts the next start', async () => {
  await start()
  await vi.waitFor(() => page.executeJavaScript('window.uncopied.size'))
  await page.set('app4:long', `"${'x'.repeat(5000)}"`)
  copy.lead()
  await copyStore()
  free = 1000
  await page.set('app4:a', '10')
  await page.executeJavaScript(`localStorage.removeItem('app4:c')`)
  await copyStore()
  const kept = stored()
  await start()
  await vi.waitFor(() => expect(Number(stored().copies)).toBeGreaterThan(Number(kept.copies)))
  expect(stored()).toEqual({ ...kept, copies: stored().copies })
})
