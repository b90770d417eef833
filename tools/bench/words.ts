/** What translation costs: a view of 300 texts until it is ready to be laid out, beside the same in Arabic. */
import type { Browser } from 'playwright-core'
import { type Bench, median } from '../bench'
import { furnish } from '../browser'
import { entries } from '../texts/tables'

/** Whole texts, lines with a number, lines of parts, and texts that nothing knows, which cost most. */
function markup() {
  const known = [...entries('en/start'), ...entries('en')].map(one => one.key)
  const rows = Array.from({ length: 60 }, (_, i) => {
    const [title, line, label] = [0, 1, 2].map(k => known[((i * 3 + k) * 5) % known.length])
    return `<button class="row" aria-label="${label}"><b>${title}</b><small>${line}</small>
      <small>سورة الكهف · الآية ${i}</small><i>صفحة ${i}</i><i>نص لا يعرفه أحد ${i}</i></button>`
  })
  return rows.join('')
}

async function drawing(browser: Browser, url: string, lang: string) {
  const page = await browser.newPage()
  await furnish(page, { lang })
  await page.goto(`${url}?viewscan`, { waitUntil: 'networkidle' })
  const times = await page.evaluate(async html => {
    const main = document.querySelector('#main')!
    const all: number[] = []
    for (let i = 0; i < 21; i++) {
      await new Promise(requestAnimationFrame)
      const began = performance.now()
      main.innerHTML = html
      // the watcher runs in this gap
      await null
      all.push(performance.now() - began)
    }
    return all
  }, markup())
  await page.close()
  return { first: times[0], again: median(times.slice(1)) }
}

const words: Bench = async (browser, url) => {
  const arabic = await drawing(browser, url, 'ar')
  const english = await drawing(browser, url, 'en')
  const row = { beside: 'in Arabic', goal: 'under 16 ms' }
  return [
    { what: 'Words: 300 texts in English, the first time', ms: english.first, base: arabic.first, ...row },
    { what: 'Words: 300 texts in English, again', ms: english.again, base: arabic.again, ...row },
  ]
}
export default words
