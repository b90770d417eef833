/** Opens every view in English in a real browser, and lists what is still Arabic there. */
import type { Browser, Page } from 'playwright-core'
import type { Finding } from './findings'
import { entries } from './tables'

/** A first start on an ordinary morning, and a Friday in Ramadan for a woman who has given her name. */
const VISITS = [
  { at: '2026-01-13T06:00Z', store: {} },
  {
    at: '2026-02-27T13:30Z',
    store: { onbDone4: true, tourDone: true, dmOn: false, profile: { name: 'Maryam', g: 'f' } },
  },
]

/** Runs in the page. Quran text, adhkar, marked names, what a question quotes and what the user types may be Arabic. */
export function arabicLeft() {
  const kept = '.q, .qv, .qi, .tx, .mp, .pgs, .mhead, .n99i b, [data-ar], .qtext, .opt'
  const texts = [document.title]
  for (const element of document.body.querySelectorAll('*')) {
    if (element.closest(kept)) continue
    for (const name of ['placeholder', 'aria-label', 'title', 'alt'])
      texts.push(element.getAttribute(name) ?? '')
    if (element.matches('textarea, script, style')) continue
    for (const node of element.childNodes) if (node instanceof Text) texts.push(node.data)
  }
  const meant = new Set(Object.values(window.__D!.EN_D))
  return texts.map(text => text.trim()).filter(text => /[\u0600-\u06FF]/.test(text) && !meant.has(text))
}

/** The answer waits until what the page has asked for has come and is drawn. */
function settling(page: Page) {
  let waiting = 0
  page.on('request', () => waiting++)
  page.on('requestfinished', () => waiting--)
  page.on('requestfailed', () => waiting--)
  return async () => {
    do await page.evaluate(() => new Promise(done => requestAnimationFrame(() => setTimeout(done))))
    while (waiting)
  }
}

/** These are fetched ahead with their tables, so they are visited first. */
const TABS = ['today', 'library', 'mushaf', 'prayer', 'adhkar']

/** Runs in the page. A view must bring its own texts, and not live on those of one that was opened before it. */
function forget(texts: string[]) {
  for (const text of texts) delete window.__D!.EN_D[text]
}

export async function scanViews(browser: Browser, url: string): Promise<Finding[]> {
  const onDemand = entries('en/tables').map(({ key }) => key)
  const found = new Map<string, Finding>()
  for (const { at, store } of VISITS) {
    const context = await browser.newContext({ timezoneId: 'Asia/Riyadh' })
    await context.route(
      address => address.origin !== new URL(url).origin,
      route => route.abort(),
    )
    await context.clock.setFixedTime(new Date(at))
    await context.addInitScript(
      all => {
        for (const [key, value] of all) localStorage.setItem(`app4:${key}`, JSON.stringify(value))
      },
      Object.entries({ ...store, lang: 'en' }),
    )
    const page = await context.newPage()
    const settle = settling(page)
    await page.goto(`${url}?viewscan&dictdebug`, { waitUntil: 'networkidle' })
    await page.waitForSelector('body[data-v]')
    for (const key of new Set([...TABS, ...(await page.evaluate(() => Object.keys(window.__S!.VIEWS)))])) {
      if (!TABS.includes(key)) await page.evaluate(forget, onDemand)
      await page.evaluate(view => window.__S!.show(view), key)
      const first = await page.evaluate(arabicLeft)
      await settle()
      for (const text of [...first, ...(await page.evaluate(arabicLeft))])
        if (!found.has(text)) found.set(text, { file: `view ${key}`, text })
    }
    await context.close()
  }
  return [...found.values()]
}
