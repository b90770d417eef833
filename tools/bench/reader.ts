/** The page reader: from a key or a click to the frame that shows the new page, and what 200 turns leave behind. */
import type { Browser, Page } from 'playwright-core'
import { type Bench, median, type Row } from '../bench'
import { furnish } from '../browser'

const TWO = { width: 1280, height: 860 }
const NARROW = { width: 400, height: 860 }
const FAR = [100, 500, 200, 400, 50, 550, 150, 450, 250]

/** The page's picture reports its paints, from the moment that the reader has come and made it. */
const TIME_PAINTS = `new MutationObserver((_, observer) => {
  const picture = document.querySelector('#pageImg')
  picture?.setAttribute('elementtiming', 'page')
  if (picture) observer.disconnect()
}).observe(document, { childList: true, subtree: true })`

/** Keeps count of the bytes behind the addresses that are not yet released. */
const COUNT_BLOBS = `{
  const [make, release] = [URL.createObjectURL, URL.revokeObjectURL]
  window.blobs = new Map()
  URL.createObjectURL = blob => { const url = make(blob); blobs.set(url, blob.size); return url }
  URL.revokeObjectURL = url => { blobs.delete(url); release(url) }
}`

async function start(browser: Browser, url: string, viewport: typeof TWO) {
  const page = await browser.newPage({ viewport })
  await page.addInitScript(COUNT_BLOBS)
  await page.addInitScript(TIME_PAINTS)
  await furnish(page, { lpTip: true })
  await page.goto(`${url}#mushaf`)
  await page.waitForSelector('#mIdx [data-open]')
  return page
}

/** Opens a page, or turns without one; ends when the browser says that the new page reached the screen. */
const time = (page: Page, to?: number) =>
  page.evaluate(
    p =>
      new Promise<number>(done => {
        const old = document.querySelector<HTMLImageElement>('#pageImg')?.src
        const from = performance.now()
        new PerformanceObserver((list, observer) => {
          const paints = list.getEntries().map(entry => entry.toJSON())
          const paint = paints.find(({ url }) => url !== old)
          if (!paint) return
          observer.disconnect()
          done(paint.startTime - from)
        }).observe({ type: 'element' })
        const link = document.body.appendChild(document.createElement('i'))
        link.dataset.open = String(p)
        if (p) link.click()
        else link.dispatchEvent(new KeyboardEvent('keydown', { key: 'ArrowLeft', bubbles: true }))
        link.remove()
      }),
    to,
  )

/** What the browser alone needs for one page's picture. */
const decode = (page: Page, p: number) =>
  page.evaluate(async p => {
    const [pack, offset, length] = (await (await fetch('mushaf/index.json')).json())[p - 1]
    const bytes = await (await fetch(`mushaf/pack${String(pack).padStart(3, '0')}.webp`)).blob()
    const from = performance.now()
    ;(await createImageBitmap(bytes.slice(offset, offset + length))).close()
    return performance.now() - from
  }, p)

/** One after the other, with a reader's pause before each. */
async function middle(pages: number[], pause: number, measure: (p: number) => Promise<number>) {
  const times: number[] = []
  for (const p of pages) {
    await new Promise(done => setTimeout(done, pause))
    times.push(await measure(p))
  }
  return median(times)
}

async function megabytes(page: Page) {
  const tools = await page.context().newCDPSession(page)
  await page.waitForTimeout(1000)
  await tools.send('HeapProfiler.collectGarbage')
  const { usedSize, embedderHeapUsedSize, backingStorageSize } = await tools.send('Runtime.getHeapUsage')
  const blobs = await page.evaluate<number>('[...blobs.values()].reduce((sum, size) => sum + size, 0)')
  return (usedSize + embedderHeapUsedSize + backingStorageSize + blobs) / 1e6
}

async function memory(page: Page): Promise<Row> {
  await time(page, 3)
  for (let i = 0; i < 20; i++) await time(page)
  const base = await megabytes(page)
  for (let i = 0; i < 200; i++) await time(page)
  const ms = await megabytes(page)
  return {
    what: 'Reader: memory after 200 more turns',
    ms,
    beside: 'after 20',
    base,
    unit: 'MB',
    goal: 'flat',
  }
}

const reader: Bench = async (browser, url) => {
  const rows: Row[] = []
  const page = await start(browser, url, TWO)
  const add = async (what: string, ms: number, goal?: string) => {
    const base = await middle(FAR, 0, p => decode(page, p))
    rows.push({ what: `Reader: ${what}`, ms, beside: 'decoding one picture', base, goal })
  }
  const first = await middle(FAR.slice(0, 5), 0, async p => {
    const fresh = await start(browser, url, TWO)
    await fresh.waitForTimeout(500)
    return time(fresh, p).finally(() => fresh.close())
  })
  await add('first opening, two pages', first)

  await time(page, 3)
  await add('turn, two pages', await middle(FAR, 600, () => time(page)), 'under 50 ms')
  await add('far jump, two pages', await middle(FAR, 600, p => time(page, p)), 'under 130 ms')

  const narrow = await start(browser, url, NARROW)
  await time(narrow, 3)
  await add('turn, one filled page', await middle(FAR, 1500, () => time(narrow)), 'under 50 ms')
  await add('far jump, one filled page', await middle(FAR, 1500, p => time(narrow, p)), 'under 130 ms')
  await narrow.close()

  rows.push(await memory(page))
  await page.close()
  return rows
}
export default reader
