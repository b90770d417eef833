/** Loaded before the main script when a test holds the reins: takes what the test sets, then what it asks. */
import { textOf } from './contents'
import * as electron from './electron'
import { display, kept } from './kept'
import { BrowserWindow } from './window'

type Area = { x: number; y: number; width: number; height: number }

export type Start = {
  /** Where the clock stands; it runs by itself when left out. */
  at?: number
  displays?: Area[]
  /** The page app's store. */
  store?: Record<string, unknown>
}

/** What a test's functions are given in the main process. */
export const shell = { ...electron, kept, display, advance }
export type Shell = typeof shell

type Asked = { id: number; run: string; value?: unknown }

const CLOCK = textOf('clock.js')

const moveTo = (now: number): Promise<void> =>
  (globalThis as unknown as Record<string, typeof moveTo>).shellClock(now)

/** Moves the time on in this process and in all pages, step by step; each step ends when all are at rest. */
async function advance(ms: number, step: number) {
  for (const end = Date.now() + ms; Date.now() < end; ) {
    await moveTo(Math.min(end, Date.now() + step))
    await rest()
  }
  await Promise.all(windows().map(({ webContents }) => webContents.prepare()))
}

const windows = () => BrowserWindow.getAllWindows() as unknown as BrowserWindow[]

async function rest() {
  const settle = async (window: BrowserWindow) => {
    await window.settled()
    await window.webContents.loaded
    if (!window.webContents.isCrashed())
      await window.webContents.executeJavaScript(`shellClock(${Date.now()})`)
  }
  // Twice: the first round's messages may open or load another page.
  for (let i = 0; i < 2; i++) await Promise.allSettled(windows().map(settle))
}

async function answer({ id, run, value }: Asked) {
  try {
    process.send?.({ id, value: await new Function(`return (${run})`)()(shell, value) })
  } catch (error) {
    process.send?.({ id, error: error instanceof Error ? error.stack : String(error) })
  }
}

function begin({ at, displays = [{ x: 0, y: 0, width: 1920, height: 1080 }], store = {} }: Start) {
  kept.driven = true
  kept.position = {}
  kept.displays = displays.map((area, i) => display(i + 1, area, { ...area, height: area.height - 40 }))
  const fill = `for (const [key, value] of Object.entries(${JSON.stringify(store)}))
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
