/**
 * From navigation to the first view painted, beside an empty page. Twice: in a window that is there, and in a
 * new one, whose process must first be given its memory, its calendars and its fonts.
 *
 * In the new process (264 ms, an empty page 40) the finished markup alone, without any script, takes 208. Without
 * `early.js` it takes 28 more, without the faces for the further Latin letters some 20 less. Nothing is gained by
 * preloading those, nor by script in ASCII or with long-lived headers.
 */
import type { Browser, Page } from 'playwright-core'
import { type Bench, median } from '../bench'
import { serve } from '../serve'

async function painted(page: Page, address: string) {
  await page.goto(address)
  const ms = await page.evaluate(
    () =>
      new Promise<number>(done => {
        new PerformanceObserver(list => {
          for (const { startTime } of list.getEntriesByName('first-contentful-paint')) done(startTime)
        }).observe({ type: 'paint', buffered: true })
      }),
  )
  await page.waitForLoadState('networkidle')
  return ms
}

async function starts(browser: Browser, address: string, lang = 'ar') {
  const context = await browser.newContext()
  await context.addInitScript(
    `Object.assign(localStorage, { 'app4:onbDone4': true, 'app4:dmOn': false, 'app4:lang': '"${lang}"' })`,
  )
  const fresh: number[] = []
  const again: number[] = []
  for (let i = 0; i < 9; i++) {
    const page = await context.newPage()
    fresh.push(await painted(page, address))
    again.push(await painted(page, address))
    await page.close()
  }
  const page = await context.newPage()
  await painted(page, address)
  const kB = await startWeight(page)
  await context.close()
  return { fresh: median(fresh), again: median(again), kB }
}

/** The script and style, in kB, that a loaded page had asked for when it painted its first view. */
export const startWeight = (page: Page) =>
  page.evaluate(async () => {
    let paint: PerformanceEntry | undefined
    while (!([paint] = performance.getEntriesByName('first-contentful-paint')).length)
      await new Promise(requestAnimationFrame)
    const files = (performance.getEntriesByType('resource') as PerformanceResourceTiming[]).filter(
      file => /\.(js|css)$/.test(file.name) && file.startTime < paint!.startTime,
    )
    return files.reduce((sum, file) => sum + file.decodedBodySize, 0) / 1000
  })

const start: Bench = async (browser, url) => {
  const { url: folder, server } = await serve('tools/bench')
  const empty = await starts(browser, `${folder}empty.html`).finally(() => server.close())
  const [ar, en, bn] = [
    await starts(browser, url),
    await starts(browser, url, 'en'),
    await starts(browser, url, 'bn'),
  ]
  const row = (what: string, of: typeof empty, kind: keyof typeof empty) => ({
    what,
    ms: of[kind],
    beside: 'an empty page',
    base: empty[kind],
    goal: 'less than 250 ms over it',
  })
  return [
    {
      what: 'Start: script and style before it (ar)',
      ms: ar.kB,
      beside: 'in English',
      base: en.kB,
      goal: 'at most 350 kB',
      unit: 'kB',
    },
    {
      what: 'Start: script and style before it (bn)',
      ms: bn.kB,
      beside: 'in English',
      base: en.kB,
      goal: 'at most 350 kB',
      unit: 'kB',
    },
    row('Start: first view painted (ar)', ar, 'again'),
    row('Start: first view painted (en)', en, 'again'),
    {
      what: 'Start: first view painted (bn)',
      ms: bn.again,
      beside: 'in English',
      base: en.again,
      goal: 'less than 50 ms over it',
    },
    row('Start: the same in a new process (ar)', ar, 'fresh'),
    row('Start: the same in a new process (en)', en, 'fresh'),
  ]
}
export default start
