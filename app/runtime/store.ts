/** The app's memory: one JSON text for each key, in the web view's local storage. */
import { note } from './changes'

const PREFIX = 'app4:'
let frozen = false

/** A record with a `toString` of its own, as only a hand-made backup has, throws wherever it is taken for a text. */
const parse = (text: string) =>
  JSON.parse(
    text,
    /toString|\\u/.test(text) ? (key, value) => (key === 'toString' ? undefined : value) : undefined,
  )

function get<T>(key: string, fallback: T): T {
  try {
    const text = localStorage.getItem(PREFIX + key)
    return text === null ? fallback : parse(text)
  } catch {
    return fallback
  }
}

function write(key: string, text?: string) {
  note(key)
  if (text === undefined) localStorage.removeItem(key)
  else localStorage.setItem(key, text)
}

function put(key: string, value: unknown) {
  try {
    write(PREFIX + key, JSON.stringify(value))
    return true
  } catch {
    return false
  }
}

/** How the keys begin of entries that can be had again: they give way when the store is full. */
export const spare: string[] = []

/** Who tells the user that the store had no room for a value. */
export const full = { tell() {} }

/** Stores a value, and tells whether it was kept. Writing `undefined` removes the entry. */
function set(key: string, value: unknown): boolean {
  if (frozen) return false
  if (put(key, value)) return true
  for (const old of spare.flatMap(storedKeys)) put(old, undefined)
  if (put(key, value)) return true
  full.tell()
  return false
}

function drop(key: string) {
  set(key, undefined)
}

export const store = { get, set, drop }

/** Whether the browser lets the app store nothing at all. */
export function refused() {
  try {
    return !localStorage
  } catch {
    return true
  }
}

const marks = new Set<string>()

/** Whether something that happens once has happened. */
export const marked = (key: string) => marks.has(key) || !!get<unknown>(key, false)

/** Marks it as done: until the app closes that holds in a full store too, or the adhan would call again and again. */
export function mark(key: string) {
  marks.add(key)
  set(key, true)
}

/** Takes a mark back: what it stands for may happen once more. */
export function unmark(key: string) {
  marks.delete(key)
  drop(key)
}

/** A stored record with those of its entries that are in form. */
export function record<T>(name: string, sound: (key: string, value: T) => boolean): Record<string, T> {
  const kept = get<Record<string, T> | null>(name, null) ?? {}
  return Object.fromEntries(Object.entries(kept).filter(([key, value]) => sound(key, value)))
}

/** The app's keys, one by one: after years `Object.keys` takes half a second for them. */
const rawKeys = () =>
  Array.from({ length: localStorage.length }, (_, i) => localStorage.key(i)!).filter(key =>
    key.startsWith(PREFIX),
  )

/** The keys that begin with `start`. */
export function storedKeys(start: string) {
  try {
    return rawKeys()
      .map(key => key.slice(PREFIX.length))
      .filter(key => key.startsWith(start))
  } catch {
    return []
  }
}

/** Every entry with its storage key and raw text, as backups carry them. */
export const rawEntries = (): Record<string, string> =>
  Object.fromEntries(rawKeys().map(key => [key, localStorage.getItem(key)!]))

/** No browser keeps more characters for a page. To find that out by trying may take minutes. */
const MOST = 5.25e6

/**
 * Puts these raw entries in place of all present ones. If one is refused, the old ones come back
 * and the answer is false. After a success nothing more is written until the page loads again,
 * so that no timer lays old state over the new.
 */
export function replaceEntries(entries: Record<string, string>): boolean {
  if (Object.entries(entries).reduce((sum, [key, text]) => sum + key.length + text.length, 0) > MOST)
    return false
  const before = rawEntries()
  const replace = (all: Record<string, string>) => {
    for (const key of rawKeys()) write(key)
    for (const [key, text] of Object.entries(all)) if (key.startsWith(PREFIX)) write(key, text)
  }
  try {
    replace(entries)
    frozen = true
    return true
  } catch {
    replace(before)
    return false
  }
}
