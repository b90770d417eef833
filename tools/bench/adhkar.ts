/** A press on a card of the longest group, shown as a whole list: until it is stored, translated and laid out. */
import type { Browser } from 'playwright-core'
import { type Bench, median, opened, type Row } from '../bench'

/** Runs in the page. The baseline puts the finished cards back, as a press that drew them all anew would. */
async function measure() {
  const timed = async (step: () => void) => {
    await new Promise(requestAnimationFrame)
    const start = performance.now()
    step()
    await Promise.resolve()
    document.body.getBoundingClientRect()
    return performance.now() - start
  }
  const list = document.querySelector('#dzList')!
  const card = list.querySelector<HTMLElement>('[data-i="20"]')!
  const [ms, base]: number[][] = [[], []]
  card.scrollIntoView({ block: 'center' })
  for (let n = 0; n < 99; n++) ms.push(await timed(() => card.click()))
  if (card.querySelector('.ring b')!.textContent !== '1') throw new Error('The presses did not count')
  const markup = list.innerHTML
  for (let n = 0; n < 9; n++) base.push(await timed(() => (list.innerHTML = markup)))
  return { ms, base }
}

async function rows(browser: Browser, url: string, lang: string): Promise<Row[]> {
  // a press also writes to the records of all days: here they are as long as they get
  const dzDays = Array.from({ length: 400 }, (_, i) => new Date(2024, 0, i, 12).toISOString().slice(0, 10))
  const dzByDay = Object.fromEntries(dzDays.map(day => [day, 353]))
  const store = { lang, dzLevel: 'full', dzMode2: 'list', dzDays, dzByDay }
  const page = await opened(browser, `${url}#adhkarCat`, store)
  await page.waitForSelector('.dz .q')
  const { ms, base } = await page.evaluate(measure)
  await page.close()
  const beside = { beside: 'all 24 cards put back', base: median(base), goal: 'under 16 ms' }
  return [
    { what: `Adhkar: a press (${lang})`, ms: median(ms), ...beside },
    { what: `Adhkar: the slowest press (${lang})`, ms: Math.max(...ms), ...beside },
  ]
}

const adhkar: Bench = async (browser, url) => [
  ...(await rows(browser, url, 'ar')),
  ...(await rows(browser, url, 'en')),
]
export default adhkar
