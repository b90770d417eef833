import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { kept, open } from './open'
import { reloadBy, unfold } from './settings'

const AT = '2026-03-03T10:00:00Z'
const FIRST = { onbDone4: false, tourDone: false }

/** Takes the tour to its end, and tells the title of each stop. */
async function takeTour(page: Page) {
  const titles: string[] = []
  await page.waitForSelector('.tournext')
  while (await page.isVisible('.tour')) {
    titles.push(await page.innerText('#tourTitle'))
    await page.keyboard.press('Enter')
  }
  return titles
}

test('a first start, the tour, a search, a new look, and all of it back from a backup', async () => {
  const page = await open({ store: FIRST, at: AT })
  // A word that the translation knows, so that it would show if a name were translated.
  await page.fill('#onb input', '  الفجر ')
  await page.click('#onbLang')
  await reloadBy(page, () => page.click('[data-lang=en]'))
  expect(await page.innerText('#onb h1')).toBe('Welcome')
  expect(await page.inputValue('#onb input')).toBe('الفجر')
  await page.click('#onb [data-g=f]')
  await page.click('#onbCity')
  await page.fill('#cityFind', 'Cairo')
  // this machine keeps no country's clock
  await page.keyboard.press('Enter')
  await page.keyboard.press('Enter')
  expect(await page.innerText('#onbCity b')).toBe('Cairo')
  await page.click('#onbGo')
  expect(await kept(page, 'profile')).toEqual({ name: 'الفجر', g: 'f' })

  const stops = await takeTour(page)
  expect([stops[0], ...stops.slice(-2)]).toEqual(['Next prayer', 'All sections', 'Settings'])
  expect(await page.innerText('.hello')).toContain('الفجر')
  expect(await page.innerText('#homeCity')).toBe('Cairo')

  await page.click('#main [data-go=find]')
  await page.locator('#findIn').pressSequentially('qib')
  await page.click('#findRes [data-go=qibla]')
  await page.waitForSelector('body[data-v=qibla]')

  await page.click('#barSet')
  await unfold(page, 'ملفك')
  await page.click('[data-mode=light]')
  await page.click('[data-uiz="1.2"]')
  await unfold(page, 'نقل تقدّمك')
  const seen = () =>
    page.evaluate(() => {
      const main = document.querySelector('#main')!.cloneNode(true) as Element
      // which recordings the machine has is told a moment later, and is in no backup
      for (const line of main.querySelectorAll('#adhSilent, [name=adhan] ~ * small')) line.remove()
      return {
        root: [...document.documentElement.classList].sort().join(' '),
        zoom: getComputedStyle(document.querySelector('#main')!).zoom,
        text: main.textContent,
        name: document.querySelector<HTMLInputElement>('#main .person input')!.value,
      }
    })
  const before = await seen()
  expect(before).toMatchObject({ root: expect.not.stringContaining('dark'), zoom: '1.344' })
  const [download] = await Promise.all([page.waitForEvent('download'), page.click('#bkOut')])
  expect(download.suggestedFilename()).toBe('zarqen-backup-2026-03-03.json')
  const buffer = Buffer.concat(await (await download.createReadStream()).toArray())
  expect(String(buffer)).toMatch(/^\{"app":"zarqen","v":1,"at":17725\d{8},"d":\{"app4:/)

  await page.evaluate(() => localStorage.clear())
  await page.reload()
  await page.waitForSelector('#onbGo')
  expect(await page.innerText('#onb h1')).toBe('أهلًا بك')
  await page.click('#onbGo')
  await page.click('.tourskip')
  await page.click('#barSet')
  await unfold(page, 'نقل تقدّمك')
  const [picker] = await Promise.all([page.waitForEvent('filechooser'), page.click('#bkIn')])
  await picker.setFiles({ name: 'backup.json', mimeType: 'application/json', buffer })
  expect(await page.innerText('.restore')).toContain('3 مارس 2026')
  await reloadBy(page, async () => {
    const restored = await page.evaluate(() => {
      document.querySelector<HTMLElement>('#bkGo')!.click()
      return { ...localStorage }
    })
    expect(restored).toEqual(JSON.parse(String(buffer)).d)
  })

  expect(await page.isVisible('#onb')).toBe(false)
  await page.click('#barSet')
  await page.waitForSelector('[data-v=settings]')
  expect(await seen()).toEqual(before)
  await page.click('[data-tab=today]')
  expect(await page.innerText('#homeCity')).toContain('Cairo')
}, 180_000)

test('the welcome holds the page behind it, and no tour follows for one who took it', async () => {
  const page = await open({ store: { onbDone4: false }, at: AT, view: 'widget', width: 400 })
  await page.click('#onb input')
  await page.keyboard.type('x'.repeat(31))
  for (let i = 0; i < 8; i++) {
    await page.keyboard.press('Tab')
    expect(await page.evaluate(() => !!document.activeElement?.closest('.app'))).toBe(false)
  }
  await page.goBack()
  await page.click('#onbGo')
  await page.clock.runFor(2000)
  expect(await page.getAttribute('body', 'data-v')).toBe('today')
  expect(await page.isVisible('.tour')).toBe(false)
  expect(await page.innerText('#homeCity')).toMatch(/^الرياض\s+اختر مدينتك$/)
  expect(await kept(page, 'profile')).toEqual({ name: 'x'.repeat(30), g: '' })
})

test('in a low window with the largest text every tip is whole, and no notice hides its place', async () => {
  const store = { bigMode: true, uiz: 1.2 }
  const page = await open({ view: 'settings', at: '2026-03-27T10:00Z', width: 900, height: 600, store })
  await page.click('#setTour')
  await page.evaluate(() => window.__S!.noteBox('a notice', '', '', { kind: 'other', stay: Infinity }))
  await page.waitForSelector('.tournext')
  // it fades
  await expect.poll(() => page.locator('.notebox:visible').count()).toBe(0)
  while (await page.isVisible('.tour')) {
    const { y, height } = (await page.locator('.tourtip').boundingBox())!
    expect([y >= 0, y + height <= 600], await page.innerText('#tourTitle')).toEqual([true, true])
    await page.click('.tournext')
  }
})

test('the tour skips what is not there, keeps its numbers and follows the window', async () => {
  const page = await open({ view: 'settings', lang: 'en', at: AT, width: 400 })
  await page.addStyleTag({ content: '.moments { display: none } .tourhole { transition: none }' })
  await page.click('#setTour')
  await page.click('.tournext')
  expect(await page.innerText('.tourtip small')).toBe('Step 3 of 6')
  const placed = async () => {
    const [tab, hole, tip] = await Promise.all(
      ['[data-tab=mushaf]', '.tourhole', '.tourtip'].map(async s => (await page.locator(s).boundingBox())!),
    )
    const around = [tab.x - hole.x, tab.y - hole.y, (hole.width - tab.width) / 2].map(Math.round)
    const gaps = { above: tab.y - tip.y - tip.height, beside: tip.x - tab.x - tab.width }
    return [...around, Object.entries(gaps).find(([, gap]) => Math.round(gap) === 22)?.[0]]
  }
  expect(await placed()).toEqual([8, 8, 8, 'above'])
  await page.setViewportSize({ width: 1280, height: 860 })
  await expect.poll(placed).toEqual([8, 8, 8, 'beside'])
  await page.keyboard.press('Escape')
  await page.click('#barSet')
  await page.waitForSelector('body[data-v=settings]')
})
