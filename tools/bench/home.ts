/** The search from a key to its hits, and today drawn again: each until it is translated and laid out. */
import type { Browser } from 'playwright-core'
import { type Bench, median, opened, type Row } from '../bench'

/** Runs in the page. A baseline puts the finished markup back, which is what the browser alone needs. */
async function measure() {
  const { show } = window.__S!
  const timed = async (step: () => void) => {
    await new Promise(requestAnimationFrame)
    const start = performance.now()
    step()
    await Promise.resolve()
    document.body.getBoundingClientRect()
    return performance.now() - start
  }
  const runs = async (steps: (() => void)[], box: () => Element) => {
    const [ms, base]: number[][] = [[], []]
    for (const step of steps) {
      ms.push(await timed(step))
      const markup = box().innerHTML
      base.push(await timed(() => (box().innerHTML = markup)))
    }
    return { ms, base }
  }

  const today = await runs(
    Array.from({ length: 41 }, () => () => show('today', undefined, false)),
    () => document.querySelector('#main .view')!,
  )

  await show('find')
  const field = document.querySelector<HTMLInputElement>('#findIn')!
  const words =
    document.documentElement.lang === 'ar' ? 'مواقيت الصلاة,القرآن,تذكير' : 'prayer times,quran,remind'
  const keys = words.split(',').flatMap(word =>
    [...word].slice(1).map((_, i) => () => {
      field.value = word.slice(0, i + 2)
      field.dispatchEvent(new Event('input'))
    }),
  )
  const search = await runs([...keys, ...keys], () => document.querySelector('#findRes')!)
  return { today, search }
}

async function rows(browser: Browser, url: string, lang: string): Promise<Row[]> {
  const page = await opened(browser, `${url}?viewscan`, { lang })
  await page.waitForSelector('.dref')
  const { today, search } = await page.evaluate(measure)
  await page.close()
  const row = (what: string, { ms, base }: typeof today, pick = median) => ({
    what: `${what} (${lang})`,
    ms: pick(ms),
    beside: 'its finished markup put back',
    base: pick(base),
    goal: 'under 16 ms',
  })
  return [
    row('Today drawn again', today),
    row('Search: key to hits', search),
    row('Search: the slowest key', search, list => Math.max(...list)),
  ]
}

const home: Bench = async (browser, url) => [
  ...(await rows(browser, url, 'ar')),
  ...(await rows(browser, url, 'en')),
]
export default home
