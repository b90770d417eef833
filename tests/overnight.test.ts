/** A window that stands open over midnight tells the new day, whatever it shows. */
import { expect, test } from 'vitest'
import { open } from './open'

const EVENING = '2026-03-05'
const pages = (from: number, to: number) =>
  Object.fromEntries(Array.from({ length: to - from + 1 }, (_, i) => [from + i, 1]))

/** Something of everything that goes by days, done on the evening's day and due on the next. */
const STORE = {
  myKh: { r: pages(1, 24), p: { u: 'page', n: 4, set: 1, day: { k: EVENING, from: 21, to: 24 } } },
  positions: { khatma: 25 },
  readDays: { [EVENING]: [21, 22, 23, 24] },
  [`prayed:${EVENING}`]: { fajr: true, dhuhr: true, asr: true, maghrib: true, isha: true },
  hifzRev: { 18: { lvl: 1, next: '2026-03-06' }, 67: { lvl: 0, next: '2026-03-06' } },
  hplan: { known: [114, 112], from: 67, to: 67, amt: 'a3', days: 7, pos: 3, start: Date.parse(EVENING) },
  [`hpLog:${EVENING}`]: { n: 3, f: [67, 1], l: [67, 3], r: 1 },
  plans: [
    { id: 'p', t: 'h', fs: 78, fa: 1, ts: 78, ta: 0, u: 'a', v: 3, wd: 7, done: { 0: EVENING }, cycle: 1 },
  ],
  hzWk: { a: { '2:255': { e: 1, c: 0, iv: 1, due: Date.parse('2026-03-06T12:00Z'), t: 1 } } },
}

test('every view left open over midnight shows what it would show when opened in the morning', async () => {
  const page = await open({ at: `${EVENING}T21:00:00Z`, timezoneId: 'UTC', store: STORE })
  /** Its lines, but for a countdown. */
  const seen = async () =>
    (await page.innerText('#main')).split('\n').filter(line => !/\d:\d\d:\d\d/.test(line))
  const opened = async (view: string, arg?: string) => {
    for (const key of ['settings', view]) {
      await page.evaluate(([key, arg]) => window.__S!.show(key, arg), [key, arg] as const)
      await page.waitForSelector(`body[data-v="${key}"]`)
    }
    await page.waitForLoadState('networkidle')
    return seen()
  }
  /** A line that the morning brings only when the view is opened again. */
  const missing = async (view: string) => {
    await page.clock.setSystemTime(`${EVENING}T23:50:00Z`)
    await opened(view, view === 'plan' ? 'p' : undefined)
    await page.clock.setSystemTime('2026-03-06T00:10:00Z')
    await page.clock.runFor(2000)
    const left = await seen()
    const [fresh, again] = [await opened(view), await opened(view)]
    // a quiz is another each time
    return fresh.join() === again.join() ? fresh.find(line => !left.includes(line)) : undefined
  }
  const stale: string[] = []
  for (const view of await page.evaluate(() => Object.keys(window.__S!.VIEWS))) {
    // what a view first had to fetch is there at the second try
    const line = (await missing(view)) && (await missing(view))
    if (line) stale.push(`${view}: ${line}`)
  }
  expect(stale).toEqual([])
}, 600_000)

test('a portion begun in the evening ends at four, also in a window left open', async () => {
  const day = { k: EVENING, from: 1, to: 4 }
  const store = { myKh: { r: pages(1, 2), p: { u: 'page', n: 4, set: 1, day } }, positions: { khatma: 3 } }
  const page = await open({ at: `${EVENING}T23:50:00Z`, timezoneId: 'UTC', store, view: 'mykh' })
  const portion = (text: string) => expect.poll(() => page.textContent('#mkToday p')).toBe(text)
  await portion('من صفحة 1 إلى 4')
  await page.clock.setSystemTime('2026-03-06T04:01:00Z')
  await page.clock.runFor(2000)
  await portion('من صفحة 3 إلى 6')
})
