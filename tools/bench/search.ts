/** One key press in each of the two Quran searches, beside folding every ayah anew at each key. */
import { type Bench, median } from '../bench'

/** Typed letter by letter: a word with thousands of hits, a rare one, and a phrase. */
const KEYS = ['الله', 'الصابرين', 'الحمد لله رب'].flatMap(query =>
  [...query].map((_, i) => query.slice(0, i + 1)).slice(1),
)

/** From the key to the results laid out. The sheet's wait for further keys is left out. */
const TYPE = `async (id, keys) => {
  const box = document.getElementById(id)
  const wait = window.setTimeout
  const times = []
  for (const typed of keys) {
    await new Promise(done => requestAnimationFrame(() => wait(done, 30)))
    box.value = typed
    window.setTimeout = (step, ms) => (ms === 180 ? step() : wait(step, ms))
    const start = performance.now()
    box.dispatchEvent(new Event('input'))
    await null
    if (!document.querySelector('#' + id + 'Hits .hit').offsetHeight) throw new Error('no result')
    times.push(performance.now() - start)
    window.setTimeout = wait
  }
  return times
}`

const UNPREPARED = `async keys => {
  const { search } = await (await fetch('quran.json')).json()
  const fold = text => text.replace(/[\\u064B-\\u065F\\u0670\\u06D6-\\u06ED\\u0640]/g, '')
    .replace(/[أإآٱ]/g, 'ا').replace(/ى/g, 'ي').replace(/ة/g, 'ه').replace(/ؤ/g, 'و').replace(/ئ/g, 'ي')
  return keys.map(typed => {
    const start = performance.now()
    const query = fold(typed)
    search.filter(row => fold(row[3]).includes(query))
    return performance.now() - start
  })
}`

const search: Bench = async (browser, url) => {
  const page = await browser.newPage({ viewport: { width: 1280, height: 860 } })
  await page.addInitScript(`for (const key of ['onbDone4', 'tourDone']) localStorage['app4:' + key] = 'true'`)
  const run = (code: string, ...args: unknown[]) =>
    page.evaluate<number[]>(`(${code})(...${JSON.stringify(args)})`)
  await page.goto(`${url}#mushaf`)
  await page.waitForSelector('#mIdx [data-open]')
  await page.click('[data-go=search]')
  const view = await run(TYPE, 'qFind', KEYS)
  await page.click('#qFindHits .hit')
  await page.click('#tFindB')
  await page.waitForSelector('#rFind:focus')
  await page.waitForLoadState('networkidle')
  const sheet = await run(TYPE, 'rFind', KEYS)
  const base = median(await run(UNPREPARED, KEYS))
  await page.close()
  const row = (what: string, ms: number) => ({
    what,
    ms,
    beside: 'only folding and matching, unprepared',
    base,
    goal: 'under 16 ms',
  })
  return [
    row('Search: a key in the view, 40 results', median(view)),
    row('Search: a key in the ranked sheet, 60 results', median(sheet)),
    row('Search: the slowest key of either', Math.max(...view, ...sheet)),
  ]
}
export default search
