/** The mouse on the pages: it finds the very word, and a double click does nothing else. */
import type { Page } from 'playwright-core'
import { expect, test, vi } from 'vitest'
import type { Word } from '../app/quran/model'
import { FIREFOX } from '../tools/browser'
import { layout, reading, showing, still, stored, until, wordsOn } from './reading'

vi.setConfig({ testTimeout: 90_000 })

/**
 * At a hand's pace: between the two clicks the page has time to change under the pointer. Firefox counts the clicks
 * itself, by the clock.
 */
async function doubleClick(page: Page, { x, y }: { x: number; y: number }) {
  if (FIREFOX) return page.mouse.dblclick(x, y)
  await page.mouse.click(x, y)
  await still(page)
  await page.mouse.down({ clickCount: 2 })
  await page.mouse.up({ clickCount: 2 })
}

async function hideBars(page: Page) {
  await page.mouse.click(page.viewportSize()!.width / 2, 300)
  await until(() => page.isVisible('#rClose')).toBe(false)
}

/** In one step, since every repaint makes the tints anew. */
const tintOf = (page: Page): Promise<DOMRect> =>
  page.evaluate(() => document.querySelector('.wdcm')!.getBoundingClientRect().toJSON())

/** The picture has as many pixels as its box has on the screen. */
const sharp = (page: Page) =>
  until(() =>
    page.$$eval('#pgs > img[src]', (all: HTMLImageElement[]) =>
      all.every(img => img.naturalWidth === img.width),
    ),
  ).toBe(true)

test.each([
  ['two pages', 1280, [41, 42]],
  ['a filled page', 400, [42]],
])(
  'on %s both ends of a short word give that word, and its tint covers it alone',
  async (_, width, pages) => {
    const page = await reading(42, { width })
    await showing(page, ...pages)
    await sharp(page)
    const words = await wordsOn(page, 42)
    const at = words.findIndex(({ text }) => text === 'أَن')
    const { y, left, right } = words[at]
    for (const x of [Math.ceil(left), Math.floor(right)]) {
      if (await page.isVisible('#sheet')) await page.keyboard.press('Escape')
      // nobody presses a third time within the time of a double click
      await page.waitForTimeout(600)
      await doubleClick(page, { x, y })
      await page.waitForSelector('#wpWord')
      expect(await page.textContent('#wpWord .q')).toBe('أَن')
      await still(page)
    }
    await page.click('[data-colour="1"]')
    const tint = await tintOf(page)
    const edges = [words[at + 1].right, tint.x, left, right, tint.x + tint.width, words[at - 1].left]
    expect(edges).toEqual(edges.toSorted((a, b) => a - b))
  },
)

test('with the bars hidden, a double click on the last line presses no tool and leaves them hidden', async () => {
  const page = await reading(50, { look: 'light', store: { spread: false } })
  await showing(page, 50)
  const night = (await page.locator('#tNightB').boundingBox())!
  await hideBars(page)
  const word = (await wordsOn(page, 50)).findLast(({ x }) => x > night.x && x < night.x + night.width)!
  const onBoth = { x: word.x, y: word.y + 8 }
  expect(onBoth.y).toBeGreaterThan(night.y)
  await doubleClick(page, onBoth)
  expect(await page.textContent('#wpWord .q')).toBe(word.text)
  expect([await stored(page, 'mNight'), await page.isVisible('#rClose')]).toEqual([null, false])
})

test.each([
  ['two pages', 1100, 1000, 0, [41, 42], [43, 44]],
  ['a page as wide as the window', 820, 480, 300, [42], [43]],
])(
  'at the edge of %s a click turns, and a double click takes the word it fell on',
  async (_, width, height, down, here, next) => {
    const page = await reading(42, { width, height, hasTouch: true })
    await showing(page, ...here)
    await page.mouse.move(width / 2, height / 2)
    await page.mouse.wheel(0, 300)
    const scrolled = () => page.$eval('#stage', stage => stage.scrollTop)
    await until(scrolled).toBe(down)
    const word = (await wordsOn(page, 42)).find(
      ({ x, y, text }) => x < 0.12 * width && y > 100 && text.length > 3,
    )!
    await doubleClick(page, word)
    await page.waitForSelector('#wpWord')
    expect([await page.textContent('#wpWord .q'), await scrolled()]).toEqual([word.text, down])
    await showing(page, ...here)
    await page.keyboard.press('Escape')
    await page.mouse.move(width / 2, 5)
    await page.mouse.click(word.x, word.y)
    await showing(page, ...next)
    // no finger can be imitated there
    if (FIREFOX) return
    await page.touchscreen.tap(width - 20, word.y)
    await showing(page, ...here)
  },
)

test('beside the pages each of two quick clicks turns', async () => {
  const page = await reading(41)
  await showing(page, 41, 42)
  await page.mouse.dblclick(8, 500)
  await showing(page, 45, 46)
})

test('the opening pages show the colours of words and ayat, and the marks', async () => {
  const page = await reading(1, {
    store: { ayc: { '1:7': 2, '2:3': 0 }, wdc: { '1:2:1': 1 }, akm: { read: { s: 2, a: 2, p: 2, t: 1 } } },
  })
  const drawn = () =>
    Promise.all(['.aycm:not(.wdcm, .akmm)', '.wdcm', '.akmm'].map(what => page.locator(what).count()))
  await until(drawn).toEqual([3, 1, 0])
  await sharp(page)
  const { x, y, width, height } = await tintOf(page)
  await doubleClick(page, { x: x + width / 2, y: y + height / 2 })
  expect(await page.textContent('#wpWord .q')).toBe((layout[0][2][1] as Word[])[1][2])
  for (const key of ['Escape', 'ArrowLeft']) await page.keyboard.press(key)
  await until(drawn).toEqual([2, 0, 1])
})
