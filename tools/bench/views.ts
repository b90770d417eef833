/** Every view's first press, until it is painted, each in a page of its own; and what ten rounds through all leave. */
import type { Browser, Page } from 'playwright-core'
import type { ViewKey } from '../../app/runtime/keys'
import { type Bench, median, opened, type Row } from '../bench'

/** In ms: so long the pointer stands on a link before it is pressed, at the least. */
const HOVER = 100

const start = (browser: Browser, url: string, lang = 'ar') =>
  opened(browser, `${url}?viewscan`, { lang, geoAsked: true })

const viewsOf = (page: Page) =>
  page.evaluate(() => Object.keys(window.__S!.VIEWS).filter(key => key !== 'today') as ViewKey[])

/** Without a hover as by a key, which gives no warning. */
const press = (page: Page, view: ViewKey, hover = 0) =>
  page.evaluate(
    async ([key, hover]) => {
      const link = document.body.appendChild(document.createElement('i'))
      link.dataset.go = key
      if (hover) {
        link.dispatchEvent(new PointerEvent('pointerover', { bubbles: true }))
        await new Promise(done => setTimeout(done, hover))
      }
      await new Promise(requestAnimationFrame)
      const began = performance.now()
      const shown = new Promise<void>(done => {
        new MutationObserver((_, observer) => {
          observer.disconnect()
          done()
        }).observe(document.querySelector('#main')!, { childList: true })
      })
      link.click()
      link.remove()
      await shown
      await new Promise(painted => requestAnimationFrame(() => setTimeout(painted)))
      return performance.now() - began
    },
    [view, hover] as const,
  )

async function firstPress(browser: Browser, url: string, lang: string, view: ViewKey, hover: number) {
  const page = await start(browser, url, lang)
  return press(page, view, hover).finally(() => page.close())
}

/** Each view once, then the slowest again: a single look at one is chance. */
async function slowest(browser: Browser, url: string, lang: string): Promise<Row> {
  const page = await start(browser, url, lang)
  const views = await viewsOf(page).finally(() => page.close())
  const times = async (view: ViewKey, count: number, hover = HOVER) => {
    const list: number[] = []
    while (list.length < count) list.push(await firstPress(browser, url, lang, view, hover))
    return { view, ms: median(list) }
  }
  const slow = async (views: ViewKey[], count: number) => {
    const found = []
    for (const view of views) found.push(await times(view, count))
    return found.sort((a, b) => b.ms - a.ms)
  }
  const few = (await slow(views, 1)).slice(0, 4).map(({ view }) => view)
  const [{ view, ms }] = await slow(few, 5)
  return {
    what: `First press, the slowest: ${view} (${lang})`,
    ms,
    beside: 'by a key, not the pointer',
    base: (await times(view, 5, 0)).ms,
    goal: 'under 100 ms',
  }
}

async function memory(browser: Browser, url: string): Promise<Row> {
  const page = await start(browser, url)
  const tools = await page.context().newCDPSession(page)
  const views = await viewsOf(page)
  const after = async (rounds: number) => {
    for (let i = 0; i < rounds; i++) for (const view of views) await press(page, view)
    await press(page, 'today')
    await page.waitForTimeout(1000)
    await tools.send('HeapProfiler.collectGarbage')
    const { usedSize, embedderHeapUsedSize, backingStorageSize } = await tools.send('Runtime.getHeapUsage')
    return (usedSize + embedderHeapUsedSize + backingStorageSize) / 1e6
  }
  const base = await after(2)
  const ms = await after(10)
  await page.close()
  return {
    what: 'Memory after ten rounds of all views',
    ms,
    beside: 'before them',
    base,
    unit: 'MB',
    goal: 'flat',
  }
}

const views: Bench = async (browser, url) => [
  await slowest(browser, url, 'ar'),
  await slowest(browser, url, 'en'),
  await memory(browser, url),
]
export default views
