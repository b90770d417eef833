/** The city sheet with its thousand rows: opening it, and letters typed into its search once all towns have come. */
import type { Browser } from 'playwright-core'
import { type Bench, median } from '../bench'
import { furnish } from '../browser'

/** Each key of these counts, and each that takes it back: first letters that many share, and names to their ends. */
const TYPED = [...'abcdeghijklmnoprstu', 'san', 'gazipur', 'dearborn', 'karachy', ...'امبتسكقن', 'لندن', 'ঢাকা']

/** Runs in the page: milliseconds until the result is translated and laid out. */
async function measure(typed: string[]) {
  const times: Record<string, number[]> = { empty: [], open: [], key: [] }
  const keys = typed.flatMap(word => {
    const begun = [...word].map((_, i) => word.slice(0, i + 1))
    return [...begun, ...begun.toReversed().slice(1), '']
  })
  for (let round = 0; round < 5; round++)
    for (const step of ['empty', 'open', ...keys]) {
      await new Promise(done => requestAnimationFrame(() => setTimeout(done, 30)))
      const from = performance.now()
      if (step === 'empty') window.__S!.openSheet('<p>…</p>')
      else if (step === 'open') {
        document.getElementById('homeCity')!.click()
        // the sheet's code comes on demand
        await new Promise(drawn => {
          const watch = new MutationObserver(() => drawn(watch.disconnect()))
          watch.observe(document.getElementById('sheet')!, { childList: true })
        })
      } else {
        const field = document.querySelector<HTMLInputElement>('#cityFind')!
        field.value = step
        field.dispatchEvent(new Event('input'))
      }
      await Promise.resolve()
      document.getElementById('sheet')!.getBoundingClientRect()
      ;(times[step] ?? times.key).push(performance.now() - from)
      // the first letter fetches the towns
      if (step && !times[step] && !round) await new Promise(done => setTimeout(done, 100))
    }
  return times
}

async function inLanguage(browser: Browser, url: string, lang: string) {
  const page = await browser.newPage()
  await furnish(page, { lang })
  await page.goto(`${url}?viewscan`)
  await page.waitForSelector('#homeCity')
  const { empty, open, key } = await page.evaluate(measure, TYPED)
  await page.close()
  // a key as it usually is, of its five rounds
  const each = key
    .slice(0, key.length / 5)
    .map((_, i, all) => median(key.filter((_, k) => k % all.length === i)))
  const base = { beside: 'an empty sheet', base: median(empty) }
  return [
    { what: `City sheet: first opening (${lang})`, ms: open[0], ...base },
    { what: `City sheet: opening again (${lang})`, ms: median(open), ...base },
    { what: `City sheet: a key press (${lang})`, ms: median(key), ...base, goal: 'under 16 ms' },
    { what: `City sheet: the slowest key (${lang})`, ms: Math.max(...each), ...base, goal: 'under 50 ms' },
  ]
}

const cities: Bench = async (browser, url) => [
  ...(await inLanguage(browser, url, 'ar')),
  ...(await inLanguage(browser, url, 'en')),
]
export default cities
