/** The writing is as large and as sharp as the window allows. */
import { expect, test } from 'vitest'
import { reading, showing, until } from './reading'

test.each([
  [1, 1920, 1080],
  [42, 1920, 1080],
  [42, 400, 860],
])('page %i at %i by %i: each writing size is larger than the one before', async (p, width, height) => {
  const page = await reading(p, { width, height, store: { mushafText: true } })
  const size = () =>
    page.locator('#mp .w >> nth=0').evaluate(word => Number.parseFloat(getComputedStyle(word).fontSize))
  const withBars = await size()
  await page.click('#mp .mh')
  await until(() => page.isVisible('#rClose')).toBe(false)
  await page.evaluate(() => new Promise(done => requestAnimationFrame(() => requestAnimationFrame(done))))
  let before = Math.max(withBars, await size())
  await page.click('#mp .mh')
  await page.click('#rMore')
  for (const name of ['كبير', 'الأكبر']) {
    await page.click(`#sheet .seg button:text-is("${name}")`)
    expect(await size(), name).toBeGreaterThan(1.1 * before)
    before = await size()
  }
})

test('both pages get pictures with the pixels of their boxes, anew when the bars, the window or the frame change', async () => {
  const page = await reading(41, { width: 1100, height: 700 })
  await showing(page, 41, 42)
  const widths = () =>
    page.$$eval('#pgs > img', (all: HTMLImageElement[]) => all.flatMap(img => [img.width, img.naturalWidth]))
  await until(widths).toEqual(Array(4).fill(352))
  await page.mouse.click(550, 300)
  await until(widths).toEqual(Array(4).fill(394))
  await page.setViewportSize({ width: 1920, height: 1080 })
  await until(widths).toEqual(Array(4).fill(630))
  await page.mouse.click(960, 300)
  await until(widths).toEqual(Array(4).fill(588))
  await page.click('#rMore')
  await page.click('#rFrm')
  await until(widths).toEqual(Array(4).fill(550))
})
