/**
 * What logic needs of the page, without a browser. Every test begins with an empty store. A file that is to
 * run in another language says so before its imports: `vi.hoisted(() => localStorage.setItem('app4:lang', '"fr"'))`.
 */
import { readFile } from 'node:fs/promises'
import { beforeEach, vi } from 'vitest'

/** As in the page, the entries are the storage's own properties. */
const entries: Record<string, string> = Object.create({
  getItem: (key: string) => entries[key] ?? null,
  setItem: (key: string, text: string) => (entries[key] = String(text)),
  removeItem: (key: string) => delete entries[key],
  clear: () => {
    for (const key of Object.keys(entries)) delete entries[key]
  },
  key: (i: number) => Object.keys(entries)[i] ?? null,
  get length() {
    return Object.keys(entries).length
  },
})
vi.stubGlobal('localStorage', entries)
vi.stubGlobal(
  'BroadcastChannel',
  class {
    postMessage() {}
  },
)

beforeEach(() => {
  vi.stubGlobal('localStorage', entries)
  localStorage.clear()
})

/** Puts these keys into the store. */
export function seed(all: Record<string, unknown>) {
  for (const [key, value] of Object.entries(all)) entries[`app4:${key}`] = JSON.stringify(value)
}

/**
 * From now on the app's data files can be fetched. `made` stands in for some, as data or as a whole answer; null is
 * missing.
 */
export function withFiles(made: Record<string, unknown> = {}, { font = true } = {}) {
  const fetch = vi.fn(async (file: string) => {
    const own = made[file]
    if (own) return own instanceof Response ? own : Response.json(own)
    const bytes = file in made ? null : await readFile(`app/public/${file}`).catch(() => null)
    return new Response(bytes, { status: bytes ? 200 : 404 })
  })
  vi.stubGlobal('fetch', fetch)
  // every vowel stands where it belongs
  const canvas = { getContext: () => ({ fillText() {}, getImageData: () => ({ data: [255] }) }) }
  vi.stubGlobal('document', { fonts: { add() {} }, createElement: () => canvas })
  vi.stubGlobal(
    'FontFace',
    class {
      load = () => (font ? Promise.resolve(this) : Promise.reject(new Error('no font')))
    },
  )
  return fetch
}

/** The real Quran, loaded as the app loads it. */
export async function withQuran(made: Record<string, unknown> = {}) {
  withFiles(made)
  const model = await import('../app/quran/model')
  await model.start()
  return model.Q!
}
