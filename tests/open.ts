/** Opens the real page as a user would find it: with this store, language, clock and window. */
import { type Browser, type BrowserContextOptions, chromium, type Page } from 'playwright-core'
import { afterAll, expect, inject, onTestFinished, test } from 'vitest'
import { FIREFOX } from '../tools/browser'

export type Start = {
  /** store keys with their values; a first start when `onbDone4` is false */
  store?: Record<string, unknown>
  lang?: string
  look?: 'light' | 'dark' | 'black'
  /** the first view */
  view?: string
  /** the page's clock, which `page.clock` then moves */
  at?: string
  width?: number
  height?: number
  /** with every language's tables, and the handles to them */
  debug?: boolean
  /** the errors that this journey brings about; any other fails it */
  errors?: RegExp
  /** a browser or a server of the journey's own, in place of those that all share */
  own?: { browser?: Browser; url?: string }
} & Pick<
  BrowserContextOptions,
  'timezoneId' | 'geolocation' | 'permissions' | 'hasTouch' | 'colorScheme' | 'proxy' | 'ignoreHTTPSErrors'
>

/** Nothing comes up unasked: no welcome, no tour, no message, no question about the position. */
const READY = { onbDone4: true, tourDone: true, dmOn: false, geoAsked: true, lang: 'ar' }

/**
 * Two presses of a journey are two: the hand goes elsewhere between them, or strikes another key, as that of no one who
 * shakes.
 */
function steady(page: Page) {
  const strike = page.keyboard.press.bind(page.keyboard)
  page.keyboard.press = async (key, options) => {
    if (/^(Enter|Space)$/.test(key)) await strike('Shift')
    await strike(key, options)
  }
  const frame = page.mainFrame()
  const press = frame.press.bind(frame)
  frame.press = async (...what) => {
    await strike('Shift')
    await press(...what)
  }
  const focus = frame.focus.bind(frame)
  frame.focus = async (...what) => {
    await strike('Shift')
    await focus(...what)
  }
  const click = frame.click.bind(frame)
  frame.click = async (...what) => {
    await page.mouse.move(0, 0)
    await click(...what)
  }
}

/** A journey with what Chromium's own tools alone can imitate, such as fingers that swipe. */
export const inChromium = test.skipIf(FIREFOX)

/** A file that is not there is an answer like any other; what the app makes of it is the journey's matter. */
const ANSWERS = /^(Failed to load resource|Cross-Origin Request Blocked|downloadable font: download failed)/

/** Firefox leaves the window as it is when the page in it is made larger, and that would count as zoomed. */
const fitWindow = () =>
  Object.defineProperties(window, {
    outerWidth: { get: () => innerWidth },
    outerHeight: { get: () => innerHeight },
  })

let browser: ReturnType<typeof chromium.connect> | undefined

export async function open(start: Start = {}): Promise<Page> {
  browser ??= chromium.connect(inject('browser'))
  const { store, lang, look, view, at, errors, debug, own, width = 1280, height = 860, ...context } = start
  const page = await (own?.browser ?? (await browser))
    .newContext({ viewport: { width, height }, ...context })
    .then(c => c.newPage())
  steady(page)
  const faults: string[] = []
  onTestFinished(async () => {
    await page.context().close()
    expect(
      faults.filter(fault => !ANSWERS.test(fault) && !errors?.test(fault)),
      'errors on the page',
    ).toEqual([])
  })
  if (at) await page.clock.install({ time: new Date(at) })
  const entries = { ...READY, ...(lang && { lang }), ...(look && { theme3: { mode: look } }), ...store }
  await page.addInitScript(all => {
    // the blank page before the first has no store
    if (origin === 'null' || localStorage.length) return
    for (const [key, value] of Object.entries(all)) localStorage.setItem(`app4:${key}`, JSON.stringify(value))
  }, entries)
  if (FIREFOX) await page.addInitScript(fitWindow)
  page.on('pageerror', error => faults.push(error.stack ?? error.message))
  page.on('console', said => {
    if (said.type() === 'error') faults.push(said.text())
  })
  await page.goto(`${own?.url ?? inject('url')}?viewscan${debug ? '&dictdebug' : ''}#${view ?? ''}`)
  await page.waitForSelector('body[data-v]')
  return page
}

/** What the page's store holds under this key. */
export const kept = (page: Page, key: string) =>
  page.evaluate(k => JSON.parse(localStorage.getItem(`app4:${k}`) ?? 'null'), key)

/** These files do not come until the answer is called; that ends when the first has arrived. */
export async function hold(page: Page, files: string) {
  let pass = () => {}
  const gate = new Promise<void>(done => (pass = done))
  await page.route(`**/${files}`, route => gate.then(() => route.continue()))
  return async () => {
    const answer = page.waitForResponse(`**/${files}`)
    pass()
    await (await answer).finished()
  }
}

afterAll(async () => {
  await (await browser)?.close()
})
