/** The page reader in a narrow window, and under fingers. */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { inChromium } from './open'
import { covers, reading, showing, shown, still, until, wordsOn } from './reading'

/** Fingers on the glass; each call tells where all of them are, `ms` after the last. */
async function fingers(page: Page) {
  const tools = await page.context().newCDPSession(page)
  let timestamp = Date.now() / 1000
  return (type: 'touchStart' | 'touchMove' | 'touchEnd', xs: number[], ms = 20) =>
    tools.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: xs.map((x, id) => ({ x, y: 400, id })),
      timestamp: (timestamp += ms / 1000),
    })
}

async function swipe(page: Page, dx: number, speed: number) {
  const touch = await fingers(page)
  const from = 200 - dx / 2
  await touch('touchStart', [from])
  for (let i = 1; i <= 4; i++) await touch('touchMove', [from + (dx * i) / 4], Math.abs(dx) / 4 / speed)
  await touch('touchEnd', [], 1)
}

const filled = (page: Page) =>
  until(() =>
    page.$eval('#pageImg', (img: HTMLImageElement) =>
      Math.abs((img.naturalHeight / img.naturalWidth) * img.clientWidth - img.clientHeight),
    ),
  ).toBeLessThan(2)

test('a narrow window is filled with and without the bars, and colours stay on their words', async () => {
  const page = await reading(41, { width: 400, store: { ayc: { '2:255': 1 } } })
  await showing(page, 41)
  await page.keyboard.press('ArrowLeft')
  await showing(page, 42)
  for (const bars of [true, false]) {
    await until(() => page.isVisible('#rClose')).toBe(bars)
    await filled(page)
    await covers(page, '.aycm', 42, '2:255')
    await page.mouse.click(200, 400)
  }
})

test('a double click takes the word it began on, though its first click moves the page', async () => {
  const page = await reading(3, { store: { ayc: { '2:6': 0 } } })
  await page.waitForSelector('.aycm')
  const word = (await wordsOn(page, 3)).at(-4)!
  await page.mouse.click(word.x, word.y)
  await still(page)
  await page.mouse.down({ clickCount: 2 })
  await page.mouse.up({ clickCount: 2 })
  expect(await page.textContent('#wpWord .q')).toBe(word.text)
})

test('the header line opens its sheets and leaves the bars alone; pinned bars stay', async () => {
  const page = await reading(582, { store: { spread: false } })
  await showing(page, 582)
  await page.mouse.click(640, 400)
  await page.click('#pimgHead [data-mh="j"]')
  expect(await page.innerText('#sheet')).toContain('الصفحة 1 من 23 في الجزء')
  expect(await page.isVisible('#rClose')).toBe(false)
  await page.click('#mhQ')
  await showing(page, 585)
  await covers(page, '.ahl', 585, '80:1')
  await page.click('#pimgHead [data-mh="s"]')
  await page.click('#mhIdx')
  expect(await page.innerText('#sheet .seg [aria-pressed="true"]')).toBe('السورة')

  const pinned = await reading(582, { store: { rdPin: true } })
  await showing(pinned, 581, 582)
  await pinned.mouse.click(640, 400)
  expect(await pinned.isVisible('#rClose')).toBe(true)
})

inChromium('a swipe turns when it is long or quick, and shows the quarter mark on its way', async () => {
  const page = await reading(21, { width: 400, hasTouch: true, store: { mFill: false } })
  await showing(page, 21)
  for (const [dx, speed, lands] of [
    [100, 0.1, 21],
    [100, 0.5, 22],
    [-150, 0.1, 21],
    [150, 0.1, 22],
  ]) {
    await swipe(page, dx, speed)
    await page.waitForSelector('#stage:not(.drag)')
    await showing(page, lands)
  }
  const touch = await fingers(page)
  await touch('touchStart', [300])
  await touch('touchMove', [150])
  await page.waitForSelector('.rubk.tall:has-text("الجزء ٢")')
  await page.waitForSelector('#pgNbR[data-p="21"]')
})

inChromium('two fingers turn no page in large print', async () => {
  const page = await reading(50, { width: 400, hasTouch: true, store: { rdZoom: 1.35 } })
  await page.waitForSelector('#mp .w')
  const text = await page.textContent('#mp')
  const touch = await fingers(page)
  await touch('touchStart', [180])
  await touch('touchStart', [180, 220])
  for (const step of [1, 2, 3]) await touch('touchMove', [180 + step * 40, 220 + step * 50])
  await touch('touchEnd', [])
  await still(page)
  expect(await page.textContent('#mp')).toBe(text)
})

inChromium('a pinch magnifies, and a pull at the edge turns to a page of normal size', async () => {
  const page = await reading(50, { width: 400, hasTouch: true, store: { mFill: false } })
  await showing(page, 50)
  const touch = await fingers(page)
  const drag = async (from: number[], to: number[]) => {
    await touch('touchStart', from)
    await touch('touchMove', to)
    await touch('touchEnd', [])
  }
  const width = async () => Math.round((await page.locator('#pimg').boundingBox())!.width)
  await drag([180, 220], [20, 380])
  await until(width).toBe(1600)
  await until(() => page.$eval('#pageImg', (img: HTMLImageElement) => img.naturalWidth)).toBe(1418)
  for (let i = 0; i < 2; i++) await drag([20], [380])
  expect([(await page.locator('#pimg').boundingBox())!.x, await shown(page)]).toEqual([0, [50]])
  await drag([100], [200])
  await showing(page, 51)
  expect(await width()).toBe(400)
})
