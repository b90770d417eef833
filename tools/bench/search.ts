/**
 * One key press in each of the two Quran searches, from the key to the results painted, beside the same
 * key in a box that searches nothing. Counted is the time that the page's thread works, so the sheet's
 * wait for further keys is left out. The results below the window's edge follow later, and have their own line.
 */
import type { Page } from 'playwright-core'
import { type Bench, median } from '../bench'
import { furnish } from '../browser'

/** Typed letter by letter: a word with thousands of hits, a rare one, and a phrase. */
const QUERIES = ['الله', 'الصابرين', 'الحمد لله رب']

type Work = { script: number; painted: number; rest: number }

/** Settles after the frame that shows what the next key brings. */
const NEXT_PAINT = `void (window.painted = new Promise(done => {
  const soon = () => requestAnimationFrame(() => setTimeout(done))
  const list = document.querySelector('#' + (document.activeElement.id || 'no') + 'Hits')
  if (!list) return addEventListener('input', soon, { once: true })
  const watch = new MutationObserver(() => (watch.disconnect(), soon()))
  watch.observe(list, { childList: true })
}))`

async function typing(page: Page, box: string) {
  const session = await page.context().newCDPSession(page)
  await session.send('Performance.enable', { timeDomain: 'threadTicks' })
  const worked = async () => {
    const { metrics } = await session.send('Performance.getMetrics')
    const ms = (metric: string) => metrics.find(({ name }) => name === metric)!.value * 1000
    return { script: ms('ScriptDuration'), all: ms('TaskDuration') }
  }
  const times: Work[] = []
  for (const [first, ...keys] of QUERIES) {
    await page.fill(box, first)
    await page.waitForTimeout(500)
    for (const key of keys) {
      await page.evaluate(NEXT_PAINT)
      const before = await worked()
      await page.keyboard.insertText(key)
      await page.evaluate('painted')
      const shown = await worked()
      await page.waitForTimeout(400)
      const { all } = await worked()
      times.push({
        script: shown.script - before.script,
        painted: shown.all - before.all,
        rest: all - shown.all,
      })
    }
  }
  await session.detach()
  return times
}

const search: Bench = async (browser, url) => {
  const page = await browser.newPage({ viewport: { width: 1280, height: 860 } })
  await page.setContent('<input>')
  const bare = await typing(page, 'input')
  await furnish(page)
  await page.goto(`${url}#mushaf`)
  await page.waitForSelector('#mIdx [data-open]')
  await page.click('#mOpen')
  await page.click('#tFindB')
  await page.waitForSelector('#rFind:focus')
  await page.waitForLoadState('networkidle')
  const sheet = await typing(page, '#rFind')
  await page.click('#rFindHits .hit')
  await page.keyboard.press('Escape')
  await page.click('[data-mtab=r]')
  await page.click('[data-go=search]')
  const view = await typing(page, '#qFind')
  await page.waitForSelector('#qFindHits .hit')
  await page.close()
  const row = (what: string, keys: Work[], part: keyof Work) => ({
    what,
    ms: median(keys.map(key => key[part])),
    beside: 'a key in a bare box',
    base: median(bare.map(key => key[part])),
    goal: 'under 16 ms',
  })
  return [
    row('Search view: a key, 6236 ayat searched', view, 'script'),
    row('Search view: and what is in view painted', view, 'painted'),
    row('Search view: later, the rest of 40 results', view, 'rest'),
    row('Search sheet: a key, 6236 ayat ranked', sheet, 'script'),
    row('Search sheet: and what is in view painted', sheet, 'painted'),
    row('Search sheet: later, the rest of 60 results', sheet, 'rest'),
  ]
}
export default search
