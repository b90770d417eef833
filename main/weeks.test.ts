/** Weeks beside the clock. At each call the user does something else; what he postponed waits until he has prayed. */
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterAll, expect, test, vi } from 'vitest'
import { MINUTE } from '../app/desk/next'
import type { Prayer } from '../bridge/messages'

type Answer = (event: object, value?: unknown) => unknown
type Item = { label?: string; click?: () => void }

const shell = vi.hoisted(() => ({
  asked: {} as Record<string, Answer>,
  told: {} as Record<string, (value: unknown) => void>,
  folder: '',
  menu: [] as Item[],
}))
vi.mock('electron', () => {
  /** For all that nobody looks at here: whatever is done with it gives the same again, as a number 0. */
  const dummy: object = new Proxy(class {}, {
    get: (_, name) => (name === 'then' ? undefined : name === Symbol.toPrimitive ? () => 0 : dummy),
    apply: () => dummy,
    construct: () => dummy,
  })
  const dummyWith = (own: object) => new Proxy(own, { get: (_, name) => Reflect.get(own, name) ?? dummy })
  const hear = (channel: string, answer: Answer) => void (shell.asked[channel] = answer)
  const send = (channel: string, value: unknown) => shell.told[channel]?.(value)
  const others = 'globalShortcut nativeImage net protocol screen session shell systemPreferences Tray'
  return {
    ...Object.fromEntries(others.split(' ').map(name => [name, dummy])),
    app: dummyWith({ getPath: () => shell.folder, whenReady: async () => {} }),
    BrowserWindow: function Window() {
      return dummyWith({ webContents: dummyWith({ send }) })
    },
    ipcMain: { on: hear, handle: hear },
    Menu: {
      setApplicationMenu() {},
      buildFromTemplate(items: Item[]) {
        shell.menu = items
        return { items: [] }
      },
    },
    powerMonitor: { on() {}, getSystemIdleState: () => 'active' },
  }
})
vi.mock('../app/listening', () => ({ fetchRemote: () => new Promise(() => {}) }))
vi.stubGlobal('document', { addEventListener() {}, querySelector: () => null })

const { deskBridge } = await import('../app/home/desktop')
const { OWN_CITIES } = await import('../app/prayer/cities/own-cities')
const { setCity, prayed, retimed } = await import('../app/prayer/clock')
const { store } = await import('../app/runtime/store')

shell.folder = mkdtempSync(join(tmpdir(), 'zarqen-weeks-'))
afterAll(() => rmSync(shell.folder, { recursive: true }))

const ask = (channel: string, value?: unknown) =>
  shell.asked[channel]({ senderFrame: { url: 'app://kelvar/' } }, value)
const press = (label: string) => shell.menu.find(item => item.label?.startsWith(label))!.click!()

let live: typeof import('./state')['live']

/** The program begins, and its page after it. */
async function start() {
  const now = Date.now()
  vi.clearAllTimers()
  vi.setSystemTime(now)
  vi.resetModules()
  await import('./main')
  live = (await import('./state')).live
  retimed.length = 0
  const desk = { send: ask, on: (channel: string, hear: () => void) => void (shell.told[channel] = hear) }
  vi.stubGlobal('window', { desk })
  deskBridge(desk as never)
}

/** A minute from that moment on. */
async function at(moment: number) {
  vi.setSystemTime(moment)
  for (let step = 0; step < 6; step++) {
    vi.advanceTimersByTime(10_000)
    await Promise.resolve()
  }
}

const mark = ({ k, day }: Prayer) => store.set(`prayed:${day}`, { ...prayed(day), [k]: true })

/** What he does at a call, and what becomes of the prayer. */
const WAYS: [name: string, then: 'prayed' | 'waits' | '', act: (p: Prayer) => unknown][] = [
  ['prays', 'prayed', () => ask('pause:done')],
  ['leaves', '', () => ask('pause:skip')],
  ['is away', '', p => at(p.at + 12 * MINUTE)],
  ['postpones', 'waits', () => ask('pause:later')],
  ['postpones, starts again', 'waits', p => ask('pause:later') && at(p.at + 2 * MINUTE).then(start)],
  ['postpones, marks it in the app', 'prayed', p => ask('pause:later') && mark(p)],
  ['postpones, prays', 'prayed', () => ask('pause:later') && ask('mini:prayed')],
]

test('each prayer is called once, and what was postponed waits until it is prayed', async () => {
  vi.stubEnv('TZ', 'Africa/Cairo')
  vi.useFakeTimers({ now: Date.parse('2026-04-20T00:10+02:00') })
  const cairo = OWN_CITIES.findIndex(({ tz }) => tz === 'Africa/Cairo')
  setCity(OWN_CITIES[cairo], cairo)
  await start()
  const seen = () => [live.pause?.p.k, live.pause?.last, live.thread?.p.k]
  for (let n = 0; n < 100; n++) {
    await at(Date.now())
    const { list } = live.sched!
    const [p, next] = list.filter(({ fard, at }) => fard && at > Date.now())
    const end = p.k === 'fajr' ? list.find(({ k, day }) => k === 'sunrise' && day === p.day)! : next
    const stops = n % 5 === 4
    const [name, then, act] = WAYS[n % WAYS.length]
    const story = `${p.day} ${p.k}: ${stops ? 'stops the calls' : name}`
    await at(p.at - 3 * MINUTE)
    if (stops) press('أوقف')
    await at(p.at)
    expect(seen(), story).toEqual(stops ? [undefined, undefined, p.k] : [p.k, false, undefined])
    await (stops ? press('أعد') : act(p))
    await at(p.at + 15 * MINUTE)
    const waits = stops || then === 'waits'
    expect(seen(), story).toEqual([undefined, undefined, waits ? p.k : undefined])
    await at(end.at - 20 * MINUTE)
    expect(seen(), story).toEqual(waits ? [p.k, true, p.k] : [undefined, undefined, undefined])
    if (waits) ask('pause:done')
    expect([live.thread, !!prayed(p.day)[p.k]], story).toEqual([null, waits || then === 'prayed'])
  }
  vi.useRealTimers()
})
