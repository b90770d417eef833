/** From navigation to the first view painted, beside an empty page. */
import type { Browser } from 'playwright-core'
import { type Bench, median } from '../bench'
import { serve } from '../serve'

async function firstPaint(browser: Browser, address: string) {
  const context = await browser.newContext()
  await context.addInitScript(() => {
    if (!localStorage.length) localStorage.setItem('app4:onbDone4', 'true')
  })
  const times: number[] = []
  for (let i = 0; i < 12; i++) {
    const page = await context.newPage()
    await page.goto(address)
    const paint = await page.evaluate(
      () =>
        new Promise<number>(done => {
          new PerformanceObserver(list => done(list.getEntries()[0].startTime)).observe({
            type: 'paint',
            buffered: true,
          })
        }),
    )
    times.push(paint)
    await page.close()
  }
  await context.close()
  return median(times.slice(2))
}

const start: Bench = async (browser, url) => {
  const empty = await serve('tools/bench')
  const base = await firstPaint(browser, `${empty.url}empty.html`)
  empty.server.close()
  const ms = await firstPaint(browser, url)
  return [
    {
      what: 'Start: first view painted',
      ms,
      beside: 'an empty page',
      base,
      goal: 'less than 250 ms over it',
    },
  ]
}
export default start
