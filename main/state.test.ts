import { spawn } from 'node:child_process'
import { existsSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join, resolve } from 'node:path'
import { build } from 'vite'
import { afterAll, expect, test, vi } from 'vitest'
import { dayKey } from '../app/runtime/days'
import type { Prayer } from '../bridge/messages'
import * as state from './state'

const folder = mkdtempSync(join(tmpdir(), 'zarqen-state-'))
const file = join(folder, 'desk.json')
vi.mock('electron', () => ({ app: { getPath: () => folder } }))
afterAll(() => rmSync(folder, { recursive: true }))

function loaded(saved: unknown) {
  writeFileSync(file, JSON.stringify(saved))
  state.load()
  return state.S
}

test('values of the wrong form take their defaults, and unknown members stay', () => {
  const set = { mode: 'off', pauseMin: null, pre: '5', sound: false }
  const log = { '2026-03-01': 'done', '2026-03-02': { asr: 'done' } }
  expect(loaded({ set, log, tasbih: { a: 'x' }, pillPos: { x: 1 }, updTold: 3, later: [1] })).toEqual({
    set: { ...state.DEF, mode: 'off', sound: false },
    log: { '2026-03-02': { asr: 'done' } },
    tasbih: {},
    toldHide: false,
    later: [1],
  })
})

test('the log keeps 120 days, "done" stays done, and a burst of changes is written once, after it', () => {
  vi.useFakeTimers()
  const { log } = loaded({})
  rmSync(file)
  const asr = (day: number): Prayer => ({
    k: 'asr',
    n: '',
    fard: true,
    at: 0,
    day: dayKey(new Date(2026, 0, 1 + day)),
  })
  for (let day = 0; day <= 120; day++) {
    state.logSet(asr(day), day === 1 ? 'done' : 'due')
    state.logSet(asr(day), 'skip')
    vi.advanceTimersByTime(299)
  }
  expect(Object.entries(log).slice(0, 2)).toEqual([
    ['2026-01-02', { asr: 'done' }],
    ['2026-01-03', { asr: 'skip' }],
  ])
  expect(existsSync(file)).toBe(false)
  vi.advanceTimersByTime(1)
  expect(JSON.parse(readFileSync(file, 'utf8')).log).toEqual(log)
  vi.useRealTimers()
})

test('what a full disk refused is written once there is room, at the latest when the program ends', () => {
  vi.useFakeTimers()
  loaded({})
  rmSync(file)
  mkdirSync(file)
  state.setCount(33)
  vi.runAllTimers()
  rmSync(file, { recursive: true })
  state.saveNow()
  state.load()
  expect(state.count()).toBe(33)
  vi.useRealTimers()
})

/** Starts as the program does and tells the number it finds; then saves one more and tells it, without end. */
const WRITER = `
  import { writeSync } from 'node:fs'
  import { load, S, saveNow, setSet } from ${JSON.stringify(resolve('main/state.ts'))}
  load()
  S.filler = 'x'.repeat(200_000)
  for (;;) {
    writeSync(1, S.set.nudge + ' ')
    setSet({ nudge: S.set.nudge + 1 })
    saveNow()
  }`

/** As one plain script, which starts fast. */
async function writer() {
  const [entry, electron] = [join(folder, 'entry.js'), join(folder, 'electron.js')]
  writeFileSync(entry, WRITER)
  writeFileSync(electron, 'export const app = { getPath: () => process.argv[2] }')
  await build({
    configFile: false,
    logLevel: 'error',
    resolve: { alias: { electron } },
    build: {
      outDir: join(folder, 'out'),
      lib: { entry, formats: ['es'], fileName: () => 'writer.mjs' },
      rolldownOptions: { external: [/^node:/] },
    },
  })
  return join(folder, 'out/writer.mjs')
}

async function runAndKill(script: string, data: string) {
  const child = spawn(process.execPath, [script, data])
  let told = ''
  child.stdout.once('data', () => setTimeout(() => child.kill('SIGKILL'), Math.random() * 40))
  child.stdout.on('data', text => {
    told += text
  })
  await new Promise(ended => child.on('close', ended))
  return told.trim().split(' ').map(Number)
}

test('killed a hundred times while it writes, it starts again with the last saved state', async () => {
  const script = await writer()
  const lane = async () => {
    const data = mkdtempSync(join(folder, 'lane-'))
    let saved = 0
    for (let kills = 0; kills <= 25; kills++) {
      const told = await runAndKill(script, data)
      // The kill may come between the saving and the telling.
      expect([saved, saved + 1]).toContain(told[0])
      saved = told.at(-1)!
    }
    expect(saved).toBeGreaterThan(0)
  }
  await Promise.all(Array.from({ length: 4 }, lane))
}, 120_000)
