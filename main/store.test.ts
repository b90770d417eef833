import path from 'node:path'
import { build, type Rolldown } from 'vite'
import { expect, test } from 'vitest'
import type { Changes } from '../bridge/messages'

const LIVES = Number(process.env.LIVES) || 300

/** The same lives at each run. */
let seed = Number(process.env.SEED) || 1
function random() {
  seed = (seed * 48_271) % 2_147_483_647
  return seed / 2_147_483_647
}
const any = <T>(list: T[]) => list[Math.floor(random() * list.length)]
const chance = (part: number) => random() < part

let now = 0
let due: [at: number, run: () => void][] = []
const after = (ms: number, run: () => void) => due.push([now + ms, run])

/** Lets time run. A program that was killed does nothing more. */
async function pass(ms: number) {
  const end = now + ms
  while (!disk.ended) {
    due.sort(([a], [b]) => a - b)
    if (!due.length || due[0][0] > end) break
    const [at, run] = due.shift()!
    now = at
    run()
    await null
  }
  now = end
}

/**
 * A disk with so much room, and its files in the pieces that were written. Killed in the middle of one, the program
 * leaves a part of it.
 */
const disk = { files: new Map<string, string[]>(), room: 0, ending: false, ended: false }

function write(file: string, text: string) {
  disk.ended = disk.ending
  const fits = disk.ending ? random() * text.length : Math.max(0, disk.room)
  disk.files.get(file)!.push(text.slice(0, fits))
  disk.room -= Math.min(fits, text.length)
  if (fits < text.length) throw new Error('ENOSPC')
}

function cut(file: string, size = 0) {
  if (disk.ended) throw new Error('ended')
  disk.room += disk.files.get(file)?.splice(size).join('').length ?? 0
}

const fs = {
  existsSync: (file: string) => disk.files.has(file),
  readFileSync: (file: string) => disk.files.get(file)!.join(''),
  statSync: (file: string) => ({ size: disk.files.get(file)!.length }),
  appendFileSync: write,
  writeFileSync(file: string, text: string) {
    disk.files.set(file, [])
    write(file, text)
  },
  truncateSync: cut,
  renameSync(from: string, to: string) {
    cut(to)
    disk.files.set(to, disk.files.get(from)!)
    disk.files.delete(from)
  },
  rmSync(file: string) {
    cut(file)
    disk.files.delete(file)
  },
}

/**
 * Chromium's store. What changed is written within a second, perhaps in the middle of what changes at once. What the
 * disk has refused never is, and of what comes later it may take nothing more until the next start, or all that fits.
 * After eight times everything is thrown away. When its file is damaged, it is as it was some time ago.
 */
const chromium = {
  written: [] as Map<string, string>[],
  shown: new Map<string, string>(),
  changed: new Set<string>(),
  size: 0,
  refused: 0,
  stuck: false,
}

function commit() {
  const { shown, changed, size } = chromium
  if (!changed.size) return
  if (chromium.stuck || disk.room < size) {
    chromium.stuck ||= chance(0.5)
    if (++chromium.refused > 8) chromium.written = []
  } else {
    const rest = [...(chromium.written.at(-1) ?? [])].filter(([key]) => !changed.has(key))
    chromium.written.push(new Map([...rest, ...[...shown].filter(([key]) => changed.has(key))]))
  }
  Object.assign(chromium, { changed: new Set(), size: 0 })
}

function touch(key: string, size: number) {
  if (!chromium.changed.size) after(random() * 1000, commit)
  if (chance(0.05)) commit()
  chromium.changed.add(key)
  chromium.size += size
}

/** A part in one text, which begins anew in no time. */
async function textOf(entry: string) {
  const lib = { entry, formats: ['cjs'] as 'cjs'[] }
  const rolldownOptions = { external: [/^node:/, 'electron'] }
  const built = await build({
    configFile: false,
    logLevel: 'error',
    build: { write: false, lib, rolldownOptions },
  })
  return (built as Rolldown.RolldownOutput[])[0].output[0].code
}
const PROGRAM = await textOf('main/store.ts')
const PRELOAD = await textOf('bridge/store.ts')
const PAGE = await textOf('app/runtime/store.ts')

function run<T>(text: string, parts: Record<string, unknown>, globals: Record<string, unknown> = {}) {
  const exports = {} as T
  const require = (name: string) => parts[name]
  new Function('require', 'exports', ...Object.keys(globals), text)(
    require,
    exports,
    ...Object.values(globals),
  )
  return exports
}

let program: typeof import('./store')
let page: typeof import('../app/runtime/store')

/** Since when the program tells that the disk is full. */
let fullSince = Number.POSITIVE_INFINITY
function hear(written: boolean) {
  fullSince = written ? Number.POSITIVE_INFINITY : Math.min(fullSince, now)
}

function receive(changes: Changes) {
  const written = program.keepChanges(changes)
  hear(written)
  if (!written) after(1000, () => hear(program.writeStore()))
}

const localStorage = {
  get length() {
    return chromium.shown.size
  },
  key: (i: number) => [...chromium.shown.keys()][i],
  getItem: (key: string) => chromium.shown.get(key) ?? null,
  setItem(key: string, text: string) {
    touch(key, key.length + text.length)
    chromium.shown.set(key, text)
  },
  removeItem(key: string) {
    touch(key, key.length)
    chromium.shown.delete(key)
  },
}

function load() {
  const send = (_: string, changes: Changes) => after(5, () => receive(changes))
  const sendSync = (_: string, asked: unknown) => program.otherStore(asked)
  const preload = run<typeof import('../bridge/store')>(
    PRELOAD,
    { electron: { ipcRenderer: { send, sendSync } } },
    { localStorage },
  )
  preload.beginStore()
  const window = { desk: { send } }
  page = run(PAGE, {}, { localStorage, window, globalThis: { window } })
}

async function start() {
  due = []
  fullSince = Number.POSITIVE_INFINITY
  Object.assign(disk, { room: Number.POSITIVE_INFINITY, ending: false, ended: false })
  Object.assign(chromium, {
    shown: new Map(chromium.written.at(-1)),
    changed: new Set(),
    size: 0,
    refused: 0,
    stuck: false,
  })
  program = run(PROGRAM, { electron: { app: { getPath: () => '' } }, 'node:fs': fs, 'node:path': path })
  program.loadStore()
  const look = () => {
    hear(program.writeStore())
    after(10_000, look)
  }
  look()
  load()
  await null
  await pass(10)
}

const KEYS = Array.from({ length: 12 }, (_, i) => `${i}`)
const shown = () => KEYS.map(key => chromium.shown.get(`app4:${key}`)).join()
const value = (length: number) => `${random()}`.padEnd(random() * length)

function restoreBackup() {
  const length = chance(0.02) ? 100_000 : 2000
  const some = KEYS.filter(() => chance(0.8))
  page.replaceEntries(Object.fromEntries(some.map(key => [`app4:${key}`, JSON.stringify(value(length))])))
  after(900, load)
}

const DEEDS: [share: number, deed: () => void][] = [
  [0.7, () => page.store.set(any(KEYS), chance(0.1) ? undefined : value(400))],
  [0.05, restoreBackup],
  [0.1, load],
  [0.05, () => program.shortenStore()],
  [0.1, () => void (disk.room = any([0, random() * 3000, Number.POSITIVE_INFINITY]))],
]

const ENDS: (() => unknown)[] = [
  function killed() {},
  async function killedInAWrite() {
    disk.ending = !chromium.refused
    await pass(20)
  },
  async function endedWithALastWord() {
    page.store.set('last', now)
    await null
    commit()
  },
  function storeLost() {
    chromium.written = []
  },
  function storeDamaged() {
    chromium.written.splice(random() * chromium.written.length)
  },
  async function fileDamaged() {
    await pass(1000)
    const pieces = (!chromium.refused && disk.files.get('store.jsonl')) || []
    const piece = Math.floor(random() * pieces.length)
    pieces[piece] = pieces[piece]?.slice(0, 1 + random() * (pieces[piece].length - 1))
  },
]

test('whatever ends the program, all that it has not told as lost is there at the next start', async () => {
  const lost: string[] = []
  await start()
  for (let i = 0; i < LIVES; i++) {
    const states = [[now, shown()] as const]
    for (let deeds = random() * 40; deeds > 0; deeds--) {
      let part = random()
      DEEDS.find(([share]) => (part -= share) < 0)?.[1]()
      states.push([now, shown()])
      await null
      await pass(random() ** 4 * 20_000)
    }
    const safe = Math.min(now - 1000, fullSince - 10)
    const end = any(ENDS)
    await end()
    await start()
    const since = states.findLastIndex(([at]) => at <= safe)
    // on a disk that was full from the start the page's store alone had what was told as lost before
    if (since >= 0 && !states.slice(since).some(([, state]) => state === shown()))
      lost.push(`${i} ${end.name}`)
  }
  expect(lost).toEqual([])
}, 600_000)

test('a store that only the page has is kept whole, also when Chromium then loses it', async () => {
  const entries = { 'app4:city2': '5', 'app4:prAdj': '{"maghrib":4}' }
  disk.files.clear()
  chromium.written = [new Map(Object.entries(entries))]
  await start()
  chromium.written = []
  await start()
  expect(Object.fromEntries(chromium.shown)).toMatchObject(entries)
})
