/** Loaded before the main script when a test holds the reins: takes what the test sets, then what it asks. */
import { textOf } from './contents'
import * as electron from './electron'
import { display, kept } from './kept'
import { BrowserWindow, browser } from './window'

type Area = { x: number; y: number; width: number; height: number }

export type Start = {
  /** Where the clock stands; it runs by itself when left out. */
  at?: number
  displays?: Area[]
  /** The page app's store. */
  store?: Record<string, unknown>
  /** The system that the program believes it runs on. */
  platform?: NodeJS.Platform
  /** Where the program lies. */
  execPath?: string
  /** What the system holds before the program starts. */
  system?: Partial<
    Pick<
      typeof kept,
      'loginAllowed' | 'loginItem' | 'outside' | 'packaged' | 'position' | 'switches' | 'trayless'
    >
  >
}

const windows = () => BrowserWindow.getAllWindows() as unknown as BrowserWindow[]

const leap = (ms: number) => move('leapTo', Date.now() + ms)

/** What a test's functions are given in the main process. */
const shell = {
  ...electron,
  kept,
  display,
  advance,
  leap,
  windows,
  browser: () => browser,
  clock: () => shellClock,
}
export type Shell = typeof shell

type Asked = { id: number; run: string; value?: unknown }

const CLOCK = textOf('clock.js')

type Move = 'runTo' | 'leapTo'

declare const shellClock: Record<Move, (date: number) => Promise<void>>

/** Moves this process's clock, then every page's; ends when all are at rest. */
async function move(how: Move, date: number) {
  await shellClock[how](date)
  const follow = async (window: BrowserWindow) => {
    const page = window.webContents
    await window.settled()
    await page.loaded
    if (!page.isCrashed()) await page.executeJavaScript(`shellClock.${how}(${date})`)
  }
  // Twice: the first round's messages may open or close another page.
  for (let i = 0; i < 2; i++) await Promise.allSettled(windows().map(follow))
}

/** Lets time run, step by step. */
async function advance(ms: number, step: number) {
  const end = Date.now() + ms
  do await move('runTo', Math.min(end, Date.now() + step))
  while (Date.now() < end)
}

async function answer({ id, run, value }: Asked) {
  try {
    process.send?.({ id, value: await new Function(`return (${run})`)()(shell, value) })
  } catch (error) {
    process.send?.({ id, error: error instanceof Error ? error.stack : String(error) })
  }
}

function begin({
  at,
  displays = [{ x: 0, y: 0, width: 1920, height: 1080 }],
  store = {},
  platform,
  execPath,
  system,
}: Start) {
  if (platform) Object.defineProperty(process, 'platform', { value: platform })
  if (execPath) Object.defineProperty(process, 'execPath', { value: execPath })
  Object.assign(kept, { driven: true, position: {} }, system)
  kept.displays = displays.map((area, i) => display(i + 1, area, { ...area, height: area.height - 40 }))
  // the blank page of a window that is opening has no store
  const fill = `if (origin !== 'null') for (const [key, value] of Object.entries(${JSON.stringify(store)}))
    if (localStorage['app4:' + key] === undefined) localStorage['app4:' + key] = JSON.stringify(value);`
  kept.firstScript = () => (at ? `(${CLOCK})(${Date.now()});${fill}` : fill)
  if (at) new Function(`(${CLOCK})(${at})`)()
}

await new Promise<void>(begun => {
  process.on('message', (message: Start | Asked) => {
    if ('run' in message) return void answer(message)
    begin(message)
    begun()
  })
})
process.on('disconnect', () => process.exit())
