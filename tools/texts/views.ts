/** Opens every view in a real browser, and lists what is still Arabic in English, or English in Bengali. */
import type { Browser, Page } from 'playwright-core'
import type { Finding } from './findings'

/** A first start on an ordinary morning, and a Friday in Ramadan for a woman who has given her name. */
const VISITS = [
  { at: '2026-01-13T06:00Z', store: {} },
  {
    at: '2026-02-27T13:30Z',
    store: { onbDone4: true, tourDone: true, dmOn: false, profile: { name: 'Maryam', g: 'f' } },
  },
]

/**
 * Runs in the page. Quran text, adhkar, marked names, what a question quotes and what the user types may be Arabic.
 * Bengali tells for all further languages: what is in Latin letters there came past their tables.
 */
export function foreignLeft() {
  const kept = '.q, .qv, .qi, .tx, .mp, .pgs, .mhead, .n99i b, [data-ar], .qtext, .opt'
  const texts = [document.title]
  for (const element of document.body.querySelectorAll('*')) {
    if (element.closest(kept)) continue
    for (const name of ['placeholder', 'aria-label', 'title', 'alt'])
      texts.push(element.getAttribute(name) ?? '')
    if (element.matches('textarea, script, style')) continue
    for (const node of element.childNodes) if (node instanceof Text) texts.push(node.data)
  }
  const { EN_D, L2D } = window.__D!
  const bengali = document.documentElement.lang === 'bn'
  const meant = new Set(Object.values(bengali ? L2D.bn! : EN_D))
  const foreign = bengali ? /[A-Za-z]{3}/ : /[\u0600-\u06FF]/
  // the month before a Hijri year stays English, and a code is none of any language
  const bare = /[A-Z][\w -]+ \d{4} হিজরি|^ZQK\S+$/
  return texts
    .map(text => text.trim())
    .filter(text => foreign.test(text.replace(bare, '')) && !meant.has(text))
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

export async function scanViews(browser: Browser, url: string, lang = 'en'): Promise<Finding[]> {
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
      Object.entries({ ...store, lang }),
    )
    const page = await context.newPage()
    const settle = settling(page)
    await page.goto(`${url}?viewscan&dictdebug`, { waitUntil: 'networkidle' })
    await page.waitForSelector('body[data-v]')
    for (const key of await page.evaluate(() => Object.keys(window.__S!.VIEWS))) {
      await page.evaluate(view => window.__S!.show(view), key)
      const first = await page.evaluate(foreignLeft)
      await settle()
      for (const text of [...first, ...(await page.evaluate(foreignLeft))])
        if (!found.has(text)) found.set(text, { file: `view ${key}`, text })
    }
    await context.close()
  }
  return [...found.values()]
}
