/** The mouse on the pages: it finds the very word, and a double click does nothing else. */
import type { Page } from 'playwright-core'
import { expect, test, vi } from 'vitest'
import type { Word } from '../app/quran/model'
import { layout, reading, showing, shown, still, stored, until, wordsOn } from './reading'

vi.setConfig({ testTimeout: 90_000 })

/** At a hand's pace: between the two clicks the page has time to change under the pointer. */
async function doubleClick(page: Page, { x, y }: { x: number; y: number }) {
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
  expect(word.y).toBeGreaterThan(night.y)
  await doubleClick(page, word)
  expect(await page.textContent('#wpWord .q')).toBe(word.text)
  expect([await stored(page, 'mNight'), await page.isVisible('#rClose')]).toEqual([null, false])
})

test('in the turning strip a mouse takes the word and turns only beside it; a finger turns on it too', async () => {
  const page = await reading(41, { width: 1100, height: 1000, hasTouch: true })
  await showing(page, 41, 42)
  const word = (await wordsOn(page, 42)).find(({ x, text }) => x < 0.12 * 1100 && text.length > 3)!
  await doubleClick(page, word)
  expect([await page.textContent('#wpWord .q'), await shown(page)]).toEqual([word.text, [41, 42]])
  await page.keyboard.press('Escape')
  await page.mouse.dblclick(8, 500)
  await showing(page, 45, 46)
  await page.touchscreen.tap(word.x, word.y)
  await showing(page, 47, 48)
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
