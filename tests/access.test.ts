/** For those who can't see the screen, or have no mouse. */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { axe } from './axe'
import { open } from './open'
import { reading, showing, until } from './reading'

const focused = (page: Page) => page.evaluate(() => document.activeElement!.textContent!.trim())

test('the page reader reads, tells each turn, and gives its ayat and words to the keys', async () => {
  const page = await reading(41, { lang: 'en' })
  await showing(page, 41, 42)
  const ayat = page.locator('#rText p')
  expect(await ayat.count()).toBe(8)
  expect(await ayat.nth(4).locator('[lang=ar]').textContent()).toContain('بَعۡضَهُمۡ عَلَىٰ')
  await page.keyboard.press('ArrowLeft')
  await until(() => page.textContent('#rSaid')).toBe('Page 43 · Surah Al\u2011Baqarah')

  await page.focus('#rMore')
  await page.keyboard.press('Tab')
  await page.keyboard.press('ArrowDown')
  expect(await focused(page)).toBe('Ayah 258')
  await page.keyboard.press('Enter')
  await until(() => page.textContent('#sheet .badge')).toBe('Ayah 258')
  await page.keyboard.press('Escape')
  expect(await focused(page)).toBe('Ayah 258')
  for (const _ of 'ab') await page.keyboard.press('Shift+ArrowLeft')
  expect(await page.textContent('#rSaid [lang=ar]')).toBe('تَرَ')
  await page.keyboard.press('Enter')
  expect(await page.textContent('#wpWord .q')).toBe('تَرَ')
  await page.keyboard.press('Escape')
  await page.keyboard.press('ArrowLeft')
  await showing(page, 45, 46)
  await until(() => focused(page)).toBe('Ayah 265')
})

test('a new view has the focus and the title; the way back finds what led away', async () => {
  const page = await open({ view: 'adhkar', lang: 'en' })
  const row = page.locator('[data-go=adhkarCat]').nth(2)
  await row.focus()
  await page.keyboard.press('Enter')
  await expect.poll(() => page.title()).toBe('Sleep adhkar · Zarqen')
  expect(await page.evaluate(() => document.activeElement!.id)).toBe('main')
  await page.keyboard.press('Escape')
  expect(await row.evaluate(row => row === document.activeElement)).toBe(true)
  expect(await page.title()).toBe('Adhkar · Zarqen')
})

// not among the journeys that open every view already: their clock is a stand-in, on which axe-core crawls
test('axe-core finds nothing in any view', { timeout: 240_000 }, async () => {
  const page = await open({ view: 'mushaf', lang: 'en', look: 'light', colorScheme: 'light' })
  await page.waitForSelector('#mIdx [data-open]')
  const faults: string[] = []
  for (const view of await page.evaluate(() => Object.keys(window.__S!.VIEWS))) {
    await page.evaluate(view => window.__S!.show(view), view)
    for (const fault of await axe(page)) faults.push(`${view}: ${fault}`)
  }
  expect(faults).toEqual([])
})
