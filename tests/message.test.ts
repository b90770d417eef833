/*
 * Drives the card of the daily message through days and hours that the tests choose, and checks
 * when it comes, what it recites and what has to wait for it. Where recitation matters, `opening`
 * puts a world of answers behind the page, whose record of requests and switchable fault the tests
 * then use. `comeBack` moves the clock and makes the page look at it again, so each check of an
 * absent card follows a real chance for it to appear. The last two tests need no such world and
 * look only at the order of welcome, tour, card and notes.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { kept, open, type Start } from './open'
import { proxied } from './outside'
import { audible, overhear, services } from './services'

/** Riyadh: Dhuhr comes at 11:56. */
const at = (time: string, day = '2026-01-01') => `${day}T${time}:00+03:00`

async function opening(start: Start) {
  const world = services({ ayahSeconds: 1 })
  const page = await open({ timezoneId: 'Asia/Riyadh', ...start, ...(await proxied(world.answer)) })
  await page.evaluate(overhear)
  return { page, world }
}

/**
 * A locator looks anew at each use, so it can count the card before it comes and after it has
 * gone.
 */
const card = (page: Page) => page.locator('.cheercard.dm')

/** The user comes back to the window at that time. */
async function comeBack(page: Page, time: string) {
  // Setting the time fires no timers. The event therefore comes after it, to be handled at the new
  // hour, and the two seconds then let the timers it started run out.
  await page.clock.setSystemTime(new Date(time))
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await page.clock.runFor(2000)
}

test('the message comes once a day, after Dhuhr, is recited to its end, and can be shared', async () => {
  const { page, world } = await opening({ at: at('09:00'), store: { dmOn: true } })
  // Without this wait, a card count of 0 could just mean that the page was not drawn yet.
  await page.waitForSelector('.dailyc .q')
  await comeBack(page, at('09:30'))
  expect(await card(page).count()).toBe(0)

  await comeBack(page, at('13:30'))
  await expect.poll(() => card(page).locator('.ref').textContent()).toBe('سورة الزلزلة · الآيات 7–8')
  // The day is marked while the card is still up; the return at 15:00 finds that mark, and the
  // next day has a key of its own.
  expect(await kept(page, 'dmSeen:2026-01-01')).toBe(true)
  // The button must first be seen playing, because a class without `on` is also what it has before
  // the recitation starts.
  await expect.poll(() => page.getAttribute('#dmPlay', 'class')).toContain('on')
  await expect.poll(() => page.getAttribute('#dmPlay', 'class')).not.toContain('on')
  const recited = world.asked.filter(address => address.includes('everyayah'))
  // The last ten characters hold surah and ayah: `099007.mp3` is 99:7. They are sorted, so the
  // order of the requests does not matter.
  expect(recited.map(address => address.slice(-10)).toSorted()).toEqual(['099007.mp3', '099008.mp3'])

  await page.click('#dmShare')
  await page.waitForSelector('#sheet #shImg:not([hidden])')
  expect(await page.getAttribute('#shImg', 'alt')).toBe('سورة الزلزلة · الآيات 7–8')
  await page.keyboard.press('Escape')
  await comeBack(page, at('15:00'))
  expect(await card(page).count()).toBe(0)
  await comeBack(page, at('13:00', '2026-01-02'))
  await expect.poll(() => card(page).locator('.ref').textContent()).toBe('سورة آل عمران · الآية 185')
})

test('a recitation that can’t be had is tried again, then told; leaving the card ends it', async () => {
  const { page, world } = await opening({
    at: at('09:00'),
    view: 'settings',
    store: { setOpen: ['رسالة اليوم من القرآن'], dmRec: 'husary' },
  })
  world.fault = (_, __, response) => response.writeHead(503).end()
  // It is 09:00, before Dhuhr, and `dmOn` is off, yet this button brings the card.
  await page.click('#dmTry')
  await card(page).waitFor()
  await expect
    .poll(() => page.clock.runFor(1000).then(() => page.textContent('#toast')))
    .toBe('تعذّر تحميل التلاوة، تأكد من اتصالك بالإنترنت')
  // The part before the first slash is the host. The set drops repeats, as one host may be asked
  // more than once.
  const hosts = world.asked.filter(one => one.endsWith('099007.mp3')).map(one => one.split('/')[0])
  expect(new Set(hosts)).toEqual(new Set(['everyayah.com', 'mirrors.quranicaudio.com']))

  world.fault = undefined
  await page.click('#dmPlay')
  // One sound must be heard first, or the empty list after Escape would prove nothing.
  await expect.poll(() => page.evaluate(audible)).toHaveLength(1)
  await page.keyboard.press('Escape')
  await expect.poll(() => page.evaluate(audible)).toEqual([])
  await expect.poll(() => card(page).count()).toBe(0)
})

test('at a first start the message follows the tour, and no note is spent behind them', async () => {
  const page = await open({
    timezoneId: 'Asia/Riyadh',
    at: at('13:00'),
    store: { dmOn: true, dmAuto: false, dmMode: 'open', onbDone4: false, tourDone: false },
  })
  // A key written while the welcome or the tour covers the page would use up that day's note
  // unseen. The keys carry a prefix, so the pattern is not tied to their start.
  const spent = () =>
    page.evaluate(() => Object.keys(localStorage).filter(key => /nudge:|eve:|dmSeen/.test(key)))
  const nothing = async () => {
    await comeBack(page, at('13:05'))
    expect([await card(page).count(), await page.locator('.notebox').count(), await spent()]).toEqual([
      0,
      0,
      [],
    ])
  }
  await nothing()
  await page.click('#onbGo')
  await page.waitForSelector('.tournext')
  await nothing()
  await page.click('.tourskip')
  await card(page).waitFor()
})

test('a note that comes once a day waits until the message has left', async () => {
  const page = await open({
    timezoneId: 'Asia/Riyadh',
    at: at('13:00'),
    store: { dmOn: true, dmAuto: false },
  })
  await card(page).waitFor()
  expect(await page.locator('.notebox').count()).toBe(0)
  await page.click('.dm .leave')
  await page.waitForSelector('.notebox')
})
