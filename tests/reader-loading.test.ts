import { expect, test } from 'vitest'
import { hold, open } from './open'
import { jump, reading, showing, shown, still, until } from './reading'

test('a page that comes late is announced, and never replaces a later one', async () => {
  const page = await reading(3)
  const release = await hold(page, 'pack050.webp')
  await jump(page, 201)
  await until(() => page.innerText('#pLoading')).toBe('جاري تحميل الصفحة…')
  await jump(page, 205)
  await showing(page, 205, 206)
  await release()
  await page.evaluate(() => new Promise(done => requestIdleCallback(done)))
  await still(page)
  expect([await shown(page), await page.isVisible('#pLoading')]).toEqual([[205, 206], false])
})

test('a missing pack is told, and tried again at the next drawing', async () => {
  const page = await reading(3, { lang: 'en' })
  await page.route('**/pack050.webp', route => route.fulfill({ status: 404 }))
  await jump(page, 201)
  await until(() => page.innerText('#pLoading')).toMatch(/^The page could not load/)
  await page.unrouteAll()
  await page.keyboard.press('ArrowLeft')
  await showing(page, 203, 204)
  expect(await page.isVisible('#pLoading')).toBe(false)
})

test.each(['quran.json', 'layout.json', 'words.bin', 'hafs.woff2'])(
  'without %s pages still turn',
  async file => {
    const page = await open({
      view: 'mushaf',
      store: { ayc: { '2:7': 1 }, spread: false, rFrm: true },
      errors: /The Quran is missing/,
    })
    await page.route(`**/${file}`, route => route.fulfill({ status: 404 }))
    await page.reload()
    await page.waitForSelector('body[data-v]')
    await jump(page, 2)
    await page.keyboard.press('ArrowLeft')
    await showing(page, 3)
    await page.mouse.dblclick(640, 400)
    await page.waitForSelector('.mfrm')
    if (file === 'words.bin') await page.waitForSelector('.ahl')
  },
)

test('opened before the Quran has come, the bar names the place once it is there', async () => {
  const page = await open({ view: 'mushaf' })
  const release = await hold(page, 'quran.json')
  await page.reload()
  await page.waitForSelector('body[data-v]')
  await jump(page, 604)
  await showing(page, 603, 604)
  await release()
  await until(() => page.textContent('#rJuz')).toBe('الجزء الثلاثون')
})
