/** The city sheet with its thousand rows: opening it, and a letter typed into its search. */
import type { Browser } from 'playwright-core'
import { type Bench, median } from '../bench'
import { furnish } from '../browser'

/** Runs in the page: milliseconds until the result is translated and laid out. */
async function measure() {
  const times: Record<string, number[]> = { empty: [], open: [], key: [] }
  const steps = ['empty', 'open', 's', 'sa', 'san', 'sa', '']
  for (let round = 0; round < 7; round++)
    for (const step of steps) {
      await new Promise(done => requestAnimationFrame(() => setTimeout(done, 30)))
      const from = performance.now()
      if (step === 'empty') window.__S!.openSheet('<p>…</p>')
      else if (step === 'open') {
        document.getElementById('homeCity')!.click()
        // its code comes on demand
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
    }
  return times
}

async function inLanguage(browser: Browser, url: string, lang: string) {
  const page = await browser.newPage()
  await furnish(page, { lang })
  await page.goto(`${url}?viewscan`)
  await page.waitForSelector('#homeCity')
  const { empty, open, key } = await page.evaluate(measure)
  await page.close()
  const base = { beside: 'an empty sheet', base: median(empty) }
  return [
    { what: `City sheet: first opening (${lang})`, ms: open[0], ...base },
    { what: `City sheet: opening again (${lang})`, ms: median(open), ...base },
    { what: `City sheet: a key press (${lang})`, ms: median(key), ...base },
  ]
}

const cities: Bench = async (browser, url) => [
  ...(await inLanguage(browser, url, 'ar')),
  ...(await inLanguage(browser, url, 'en')),
]
export default cities
