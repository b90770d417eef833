/** What is heard among the adhkar: passages, the recorded voice, the ruqyah. All recordings here are silence. */
import type { Page, Route } from 'playwright-core'
import { expect, test } from 'vitest'
import { kept, open } from './open'
import { silentMp3 } from './sound'

/** Answers as a real host does: a player seeks only where it may ask for parts. */
const recording = (seconds: number) => (route: Route) => {
  const whole = silentMp3(seconds)
  const from = Number(/\d+/.exec(route.request().headers().range ?? '')?.[0] ?? 0)
  const headers = {
    'accept-ranges': 'bytes',
    'content-range': `bytes ${from}-${whole.length - 1}/${whole.length}`,
  }
  return route.fulfill({ status: 206, contentType: 'audio/mpeg', headers, body: whole.subarray(from) })
}

/** As of a service that lets no page fetch from it: each ayah is played by its address. */
const toPlayersOnly = (seconds: number) => (route: Route) =>
  route.request().resourceType() === 'fetch' ? route.abort() : recording(seconds)(route)

/** Notes every start of a player: its file, and the second that it starts from. */
async function overhear(page: Page) {
  await page.evaluate(() => {
    const { play } = HTMLMediaElement.prototype
    const heard = { starts: [] as string[], players: new Set<HTMLMediaElement>() }
    Object.assign(window, { heard })
    HTMLMediaElement.prototype.play = function () {
      heard.starts.push(`${/(\w+)\.mp3/.exec(this.src)![1]}@${Math.round(this.currentTime)}`)
      heard.players.add(this)
      return play.call(this)
    }
  })
  return {
    starts: () => page.evaluate<string[]>('heard.starts.splice(0)'),
    sounding: () => page.evaluate<number>('[...heard.players].filter(one => !one.paused).length'),
  }
}

async function afterPrayer(ranges: Record<number, number[]>, mode = 'one') {
  const page = await open({ store: { dzLevel: 'full', dzMode2: mode } })
  await page.route('**/dzv/index.json', route => route.fulfill({ json: { salah: ranges } }))
  await page.route('**/dzv/salah.mp3', recording(40))
  await page.waitForSelector('.dailyc .q')
  const ear = await overhear(page)
  await page.evaluate(() => window.__S!.show('adhkarCat', 'salah'))
  await page.waitForSelector('#dzAuto')
  return { page, ...ear }
}

const note = (page: Page) => page.textContent('#toast')
const ayat = (surah: number, count: number) => Array.from({ length: count }, (_, i) => `${surah}00${i + 1}@0`)

test('a row says each dhikr its number of times, hands passages to the reciter, and counts nothing', async () => {
  const { page, starts, sounding } = await afterPrayer({ 0: [0, 0.1], 11: [39, 45] })
  await page.route('https://everyayah.com/**', toPlayersOnly(0.05))
  await page.click('#dzAuto')
  await expect.poll(() => note(page), { timeout: 30_000 }).toBe('انتهت أذكار بعد الصلاة، تقبّل الله')
  expect(await starts()).toEqual([
    ...['salah@0', 'salah@0', 'salah@0', '002255@0'],
    ...[...ayat(112, 4), ...ayat(113, 5), ...ayat(114, 6)],
    'salah@39',
  ])
  expect(await page.textContent('#dzPos')).toBe('12 من 12')
  expect([await page.innerText('#dzAuto'), await sounding(), await kept(page, 'dzTotal')]).toEqual([
    'استمع إليها متتالية',
    0,
    null,
  ])
})

test('a row begins at the next card that can be heard, outlasts a count, and ends with the screen', async () => {
  const { page, starts, sounding } = await afterPrayer({ 0: [0, 1], 3: [2, 39] })
  await page.click('#dzNext')
  await page.click('#dzAuto')
  await page.click('.dz.cur .words')
  expect([await starts(), await page.textContent('#dzPos'), await sounding()]).toEqual([
    ['salah@2'],
    '4 من 12',
    1,
  ])
  expect(await page.getAttribute('[data-voice="3"]', 'aria-pressed')).toBe('true')
  await page.click('#barBack')
  expect(await sounding()).toBe(0)
})

test('a row that gave way to a passage goes on where it was', async () => {
  const { page, starts, sounding } = await afterPrayer({ 0: [0, 0.1], 1: [5, 39] }, 'list')
  await page.route('https://everyayah.com/**', toPlayersOnly(30))
  await page.click('#dzAuto')
  await expect.poll(starts).toContain('salah@5')
  await page.click('[data-listen="8"]')
  await expect.poll(() => page.innerText('#dzAuto')).toBe('استمع إليها متتالية')
  await starts()
  await page.click('#dzAuto')
  expect([await starts(), await page.innerText('#dzAuto'), await sounding()]).toEqual([
    ['salah@5'],
    'إيقاف الاستماع',
    1,
  ])
})

test('a passage of a row that is paused goes on with it, and another in its place ends the row', async () => {
  const { page, sounding } = await afterPrayer({ 0: [0, 0.1], 1: [1, 1.1] }, 'list')
  await page.route('https://everyayah.com/**', toPlayersOnly(30))
  const row = () => page.innerText('#dzAuto')
  await page.click('#dzAuto')
  await page.click('[data-listen][aria-pressed=true]')
  expect([await row(), await sounding()]).toEqual(['استمع إليها متتالية', 0])
  await page.click('#dzAuto')
  await page.click('[data-listen][aria-pressed=true]')
  await page.click('[data-listen="9"]')
  expect([await row(), await sounding()]).toEqual(['استمع إليها متتالية', 1])
})

test('midnight draws the cards anew, and interrupts nobody', async () => {
  const page = await open({ at: '2026-03-05T23:59:50', store: { dzLevel: 'full', dzMode2: 'list' } })
  await page.route('https://everyayah.com/**', toPlayersOnly(60))
  await page.waitForSelector('.dailyc .q')
  const { sounding } = await overhear(page)
  await page.evaluate(() => window.__S!.show('adhkarCat', 'sabah'))
  await page.click('[data-listen="0"]')
  const before = await page.$('[data-listen="0"]')
  await page.clock.runFor(20_000)
  expect([await before!.evaluate(button => button.isConnected), await sounding()]).toEqual([false, 1])
  await page.click('[data-listen="0"][aria-pressed=true]')
  expect(await sounding()).toBe(0)
})

test('one dhikr or passage: a second press silences it; a failure is told, and the next press brings it', async () => {
  const { page, starts, sounding } = await afterPrayer({ 1: [5, 39] }, 'list')
  await page.route('https://everyayah.com/**', toPlayersOnly(30))
  for (const [button, after] of [
    ['[data-voice="1"]', 1],
    ['[data-voice="1"]', 0],
    ['[data-listen="8"]', 1],
    ['[data-listen="7"]', 0],
  ] as const) {
    await page.click(button)
    expect(await sounding(), button).toBe(after)
  }
  expect([await starts(), await kept(page, 'dzTotal')]).toEqual([['salah@5', '112001@0'], null])
  await page.route('https://everyayah.com/**', route => route.abort())
  await page.click('[data-listen="7"]')
  await expect.poll(() => note(page)).toBe('تعذّر تشغيل الصوت')
  await page.route('https://everyayah.com/**', toPlayersOnly(30))
  await page.click('[data-listen="7"]')
  const second = () => page.evaluate<number>('[...heard.players].find(one => !one.paused)?.currentTime')
  await expect.poll(second).toBeGreaterThan(0)
})

test('the ruqyah tells a length only when it knows one, changes reciter in mid-play, and plays on elsewhere', async () => {
  const page = await open({ view: 'ruqyah', store: { ruqRec: 'gone' } })
  const { starts, sounding } = await overhear(page)
  const time = () => page.textContent('#rqTime')
  await page.waitForSelector('.q')
  expect([await time(), await page.locator('.basmala').count()]).toEqual([expect.not.stringMatching(/\d/), 3])

  // the first never arrives, so its play is still waiting when the reciter changes
  await page.route('**/113IsdaaratRoqya/085.mp3', () => {})
  await page.route('**/113IsdaaratRoqya/098.mp3', recording(65.5))
  await page.route('**/113IsdaaratRoqya/012.mp3', route => route.abort())
  await page.click('#rqPlay')
  await page.click('[data-reciter="sudais"]')
  await expect.poll(time).toMatch(/^0:\d\d \/ 1:05$/)
  expect([await starts(), await page.isHidden('#toast')]).toEqual([['085@0', '098@0'], true])

  await page.click('#barBack')
  expect(await sounding()).toBe(1)
  await page.evaluate(() => window.__S!.show('ruqyah'))
  expect(await page.getAttribute('#rqPlay', 'aria-label')).toBe('إيقاف مؤقت')
  await page.click('[data-reciter="ghamdi"]')
  await expect.poll(() => note(page)).toMatch(/^تعذّر/)
  expect([await page.getAttribute('#rqPlay', 'aria-label'), await sounding()]).toEqual(['تشغيل', 0])
})
