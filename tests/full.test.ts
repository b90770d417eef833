/** A store without room: what the user makes is told as not saved, and the screen shows what is kept. */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { open } from './open'

const FULL = 'Could not save: the storage is full'
const DAY = '2026-03-06'

/** From now on the store takes nothing more. */
const fill = (page: Page) =>
  page.evaluate(() => {
    Storage.prototype.setItem = () => {
      throw new DOMException('no room', 'QuotaExceededError')
    }
  })

/** On each view, what is pressed there, after a field is filled in. */
const PRESSES: [view: string, button: string, field?: string][] = [
  ['prayer', '[data-pray=fajr]'],
  ['qada', '[data-owed="0"][data-n="1"]'],
  ['friday', '[data-fri=ghusl]'],
  ['tadabbur', '#tdbSave', '#tdbText'],
  ['mydhikr', '#mydAdd', '#mydText'],
  ['reciters', '[data-rec=minshawi]'],
  ['audiokhatma', '#akReset'],
  ['audiokhatma', '#akLove'],
  ['review', '#revAdd'],
  ['mykh', '#mkSave'],
  ['khatma', '#famBegin', '#famPeople'],
  ['muhasaba', '[data-habit="0"]'],
  ['khushu', '#khSay'],
  ['newmuslim', '[data-nm="0"]'],
  ['udhr', '#udhrTurn'],
  ['ramadan', '#ramPlan'],
  ['mysecs', '[data-pin=qibla]'],
]

test('what a full store refuses is never announced as saved, nor shown as if it were', async () => {
  const page = await open({
    lang: 'en',
    view: 'mushaf',
    at: `${DAY}T10:00:00Z`,
    store: { akHeard: { 1: 1 }, profile: { g: 'f' }, pickOpen: ['p'] },
  })
  await page.waitForSelector('#mIdx [data-open]')
  await fill(page)
  const states = () =>
    page.$$eval('#main :is([aria-pressed], [aria-checked])', all =>
      all.map(one => one.ariaPressed ?? one.ariaChecked).join(),
    )
  for (const [view, button, field] of PRESSES) {
    await page.evaluate(key => window.__S!.show(key), view)
    await page.waitForSelector(`body[data-v="${view}"]`)
    const before = await states()
    if (field) await page.fill(field, 'Omar')
    await page.evaluate(() => document.querySelector('#toast')!.replaceChildren())
    await page.click(button)
    await expect.poll(() => page.textContent('#toast'), { message: `${view} ${button}` }).toBe(FULL)
    expect(await states(), `${view} ${button}`).toBe(before)
  }
})

test('with a full store the adhan still calls once', async () => {
  const page = await open({ timezoneId: 'Asia/Riyadh', at: `${DAY}T15:27:00+03:00` })
  await fill(page)
  await page.clock.runFor(60_000)
  await page.click('.notebox.call .go')
  await page.waitForSelector('.notebox.call', { state: 'detached' })
  await page.clock.runFor(60_000)
  expect(await page.locator('.notebox.call').count()).toBe(0)
})

test('with a full store the home screen doesn’t look for him without end', async () => {
  const page = await open({ at: `${DAY}T10:00Z`, geolocation: { latitude: 41.01, longitude: 28.95 } })
  await fill(page)
  await page.clock.runFor(3000)
  await page.context().grantPermissions(['geolocation'])
  await page.evaluate(() => {
    const { geolocation } = navigator
    const look = geolocation.getCurrentPosition
    geolocation.getCurrentPosition = (...how) => {
      document.body.dataset.looks = `${+(document.body.dataset.looks ?? 0) + 1}`
      look.apply(geolocation, how)
    }
    dispatchEvent(new Event('online'))
  })
  await page.clock.runFor(1500)
  await expect.poll(() => page.textContent('#homeCity')).toContain('إسطنبول')
  await page.waitForTimeout(300)
  expect(await page.getAttribute('body', 'data-looks')).toBe('1')
})

test('a browser that refuses all storage is named, also to who asks for a backup', async () => {
  const page = await open({ lang: 'en', view: 'settings', store: { setOpen: ['نقل تقدّمك'] } })
  await page.evaluate(() =>
    Object.defineProperty(window, 'localStorage', {
      get() {
        throw new DOMException('denied', 'SecurityError')
      },
    }),
  )
  for (const button of ['#bkOut', '#barNight']) {
    await page.evaluate(() => document.querySelector('#toast')!.replaceChildren())
    await page.click(button)
    await expect.poll(() => page.textContent('#toast'), { message: button }).toContain('Your browser')
  }
})
