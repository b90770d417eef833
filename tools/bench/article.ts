/** The longest story and the Seerah, from the press until the page is painted. */
import type { Browser } from 'playwright-core'
import { type Bench, median, opened, type Row } from '../bench'

/** Runs in the page. The first opening also builds the layer; the baseline puts the finished markup back. */
async function measure(opener: string) {
  const timed = async (step: () => void) => {
    await new Promise(requestAnimationFrame)
    const start = performance.now()
    step()
    await new Promise(painted => requestAnimationFrame(() => setTimeout(painted)))
    return performance.now() - start
  }
  const element = (selector: string) => document.querySelector<HTMLElement>(selector)!
  const [ms, base]: number[][] = [[], []]
  for (let run = 0; run < 9; run++) {
    ms.push(await timed(() => element(opener).click()))
    const markup = element('#artPage').innerHTML
    base.push(await timed(() => (element('#artPage').innerHTML = markup)))
    element('#artBack').click()
  }
  return { ms, base }
}

/** Musa's is the longest story. */
const TEXTS = [
  ['The longest story', 'prophets', '.story[data-bkpr="13"]'],
  ['The Seerah', 'seerah', '#srOpen'],
]

async function rows(browser: Browser, url: string, lang: string) {
  const found: Row[] = []
  for (const [name, view, opener] of TEXTS) {
    const page = await opened(browser, `${url}#${view}`, { lang })
    // a story's card tells its length once the file of the stories has come
    await page.locator(opener, { hasText: view === 'prophets' ? '·' : '' }).waitFor()
    const { ms, base } = await page.evaluate(measure, opener)
    await page.close()
    const row = { beside: 'its finished markup put back', base: median(base), goal: 'under 150 ms' }
    found.push(
      { ...row, what: `${name} opens, first time (${lang})`, ms: ms[0] },
      { ...row, what: `${name} opens again (${lang})`, ms: median(ms.slice(1)) },
    )
  }
  return found
}

const article: Bench = async (browser, url) => [
  ...(await rows(browser, url, 'ar')),
  ...(await rows(browser, url, 'en')),
]
export default article
