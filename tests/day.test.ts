/** A whole day with the app, from the first start to midnight, and then all of it back from a backup. */
import { buffer } from 'node:stream/consumers'
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { addDay } from '../app/runtime/days'
import { open } from './open'
import { proxied } from './outside'
import { until } from './reading'
import { audible, overhear, services } from './services'
import { reloadBy, unfold } from './settings'
import { silentMp3 } from './sound'

/** Riyadh on 7 April 2026: Fajr 4:20, sunrise 5:39, Dhuhr 11:55, Isha 7:42. */
const at = (time: string) => new Date(`2026-04-07T${time}:00+03:00`)

const says = (page: Page, selector: string, words: string) =>
  until(async () => (await page.locator(selector).allTextContents()).join()).toContain(words)

async function press(page: Page, ...buttons: string[]) {
  for (const button of buttons) await page.click(button)
}

async function welcome(page: Page) {
  await page.fill('#onb input', 'مريم')
  await press(page, '#onb [data-g=f]', '#onbCity')
  await page.fill('#cityFind', 'الرياض')
  await press(page, '#cityList [data-city]:visible', '#onbGo', '.tourskip')
  await says(page, '.hello', 'مريم')
}

const prayed = (page: Page, count: number) =>
  until(() => page.locator('[data-pray][aria-pressed=true]').count()).toBe(count)

async function fajr(page: Page) {
  const sounds = () => until(() => page.evaluate(audible))
  await page.clock.runFor(120_000)
  await says(page, '.notebox.call', 'حان الآن وقت صلاة')
  await sounds().toEqual([expect.stringContaining('audio/adhan/')])
  await page.click('.notebox.call .go')
  await sounds().toEqual([])

  await press(page, '.mpnext', '[data-pray=fajr]')
  await prayed(page, 1)
  // nobody asks about the day before
  await page.clock.runFor(60_000)
  expect(await page.locator('.notebox.missed').count()).toBe(0)
}

async function morningAdhkar(page: Page) {
  await press(page, '[data-tab=today]', '.nowcard[data-arg=sabah]', '[data-level=begin]')
  await page.click('.dz.cur .words', { clickCount: 100 })
  await says(page, '.cheer', 'أتممتِ أذكار الصباح')
  await page.click('.cheer .btn')
}

async function quranPortion(page: Page, asked: string[]) {
  await press(page, '[data-tab=mushaf]', '[data-mtab=r]', '[data-go=mykh]', '[data-amount="1"]', '#mkSave')
  await press(page, '[data-mkread]', '#tListen', '#lsGo')
  await until(async () => asked.filter(address => address.startsWith('everyayah.com')).length).toBe(7)
  await page.waitForSelector('#player', { state: 'hidden' })
  // a page counts as read once the reader has stayed on it
  await page.clock.runFor(15_000)
  await page.click('#rClose')
  await says(page, '#mkToday', 'أتممت وردك اليوم')
}

async function storyAndQuiz(page: Page) {
  await press(page, '[data-tab=library]', '[data-world=k]', '#sheet [data-go=prophets]', '#styGo')
  await page.waitForSelector('#artPage section')
  await page.$eval('#artPage', story => story.scrollTo(0, story.scrollHeight))
  await page.click('[data-quiz]')
  for (let question = 1; question <= 10; question++) {
    await says(page, '.qhead', `سؤال ${question} من 10`)
    await page.click('.opt[data-qa="0"]')
    await page.clock.runFor(850)
  }
  await says(page, '.qend', '10 من 10')
}

async function picture(page: Page) {
  await press(page, '[data-tab=today]', '[data-dsh]')
  await page.waitForSelector('#shImg:not([hidden])')
  const [download] = await Promise.all([page.waitForEvent('download'), page.click('#shKeep')])
  expect(download.suggestedFilename()).toBe('ayah-17-36-post.png')
  await page.click('#sheet [data-close]')
}

async function evening(page: Page) {
  await page.clock.runFor(60_000)
  await says(page, '.notebox.missed', 'هل صلّيتِ الظهر اليوم؟')
  await press(page, '[data-yes]', '.mpnext', '[data-pray=asr]', '[data-pray=maghrib]', '[data-pray=isha]')
  await prayed(page, 5)

  await press(page, '[data-tab=today]', '.nowcard[data-arg=nawm]', '.dz.cur .words', '.cheer .btn')
  await press(page, '[data-tab=today]', '.nowcard[data-go=muhasaba]', '[data-habit="0"]', '[data-habit="1"]')
  await says(page, '.habits', '2 من 8')
  await page.click('[data-tab=today]')
}

async function midnight(page: Page) {
  await says(page, '.hdate', 'الثلاثاء 7 أبريل')
  await page.clock.runFor(90_000)
  await says(page, '.hdate', 'الأربعاء 8 أبريل')
  // the night belongs to its evening, whose portion is read
  expect(await page.locator('#mkHome').count()).toBe(0)
  await page.clock.setSystemTime(addDay(at('04:01'), 1))
  await page.clock.runFor(2000)
  await says(page, '#mkHome', 'من صفحة 2')
}

const SCREENS = ['today', 'prayer', 'adhkar', 'mykh', 'prophets', 'games', 'muhasaba', 'stats', 'badges']

/** What stands on a screen, but for the countdown. */
async function screen(page: Page, key: string) {
  await page.evaluate(view => window.__S!.show(view), key)
  await page.waitForSelector(`body[data-v="${key}"]`)
  return (await page.innerText('#main')).replace(/\d+:\d\d:\d\d/, '')
}

async function backup(page: Page) {
  await page.click('#barSet')
  await unfold(page, 'نقل تقدّمك')
  const [download] = await Promise.all([page.waitForEvent('download'), page.click('#bkOut')])
  return buffer(await download.createReadStream())
}

async function restore(page: Page, file: Buffer) {
  await press(page, '#onbGo', '.tourskip', '#barSet')
  await unfold(page, 'نقل تقدّمك')
  await page.setInputFiles('#bkFile', { name: 'day.json', mimeType: 'application/json', buffer: file })
  await reloadBy(page, () => page.click('#bkGo'))
}

test('a day with the app, and all of it back from a backup', async () => {
  const world = services()
  const page = await open({
    at: at('04:18').toISOString(),
    timezoneId: 'Asia/Riyadh',
    store: { onbDone4: false, tourDone: false },
    ...(await proxied(world.answer)),
  })
  await page.route('**/audio/adhan/**', route => route.fulfill({ body: silentMp3(60) }))
  await page.evaluate(overhear)
  const later = (time: string) => page.clock.setSystemTime(at(time))

  await welcome(page)
  await fajr(page)
  await later('05:25')
  await morningAdhkar(page)
  await later('09:00')
  await quranPortion(page, world.asked)
  await storyAndQuiz(page)
  await later('13:00')
  await picture(page)
  await later('21:00')
  await evening(page)
  await later('23:59')
  await midnight(page)

  const before: Record<string, string> = {}
  for (const key of SCREENS) before[key] = await screen(page, key)
  const file = await backup(page)
  const stored = () => page.evaluate(() => ({ ...localStorage }))
  const all = await stored()
  await page.evaluate(() => localStorage.clear())
  await page.reload()
  await restore(page, file)
  expect(await stored()).toEqual(all)
  for (const key of SCREENS) await until(() => screen(page, key)).toBe(before[key])
}, 400_000)
