/** The writing is as large and as sharp as the window allows. */
import { expect, test } from 'vitest'
import { inChromium } from './open'
import { jump, liesOn, reading, showing, stored, until } from './reading'

test.each([
  [1, 1920, 1080],
  [42, 1920, 1080],
  [42, 400, 860],
])('page %i at %i by %i: each writing size is larger than the one before', async (p, width, height) => {
  // The typed page is asked for because its words are elements with a font size that can be read,
  // which a picture does not have.
  const page = await reading(p, { width, height, store: { mushafText: true } })
  const size = () =>
    page.locator('#mp .w >> nth=0').evaluate(word => Number.parseFloat(getComputedStyle(word).fontSize))
  const withBars = await size()
  await page.click('#mp .mh')
  await until(() => page.isVisible('#rClose')).toBe(false)
  await page.evaluate(() => new Promise(done => requestAnimationFrame(() => requestAnimationFrame(done))))
  // The next size has to beat the larger of the two standard ones, with the bars and without. Had
  // they been 30 and 34 px, large writing would need more than 37.4 px although the bars are back
  // by then.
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
  // Gives two numbers for a picture, the width it is laid out at and the width of its pixels. Four
  // equal numbers therefore mean exactly two pictures, both drawn one to one, neither stretched
  // nor shrunk.
  const widths = () =>
    page.$$eval('#pgs > img', (all: HTMLImageElement[]) => all.flatMap(img => [img.width, img.naturalWidth]))
  await until(widths).toEqual(Array(4).fill(352))
  // A click in the middle turns no page but puts the bars away, and the pictures grow from 352 to
  // 394. The later click at 960 brings the bars back, so there the width falls from 630 to 588.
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

test.each([
  ['typed page', { mushafText: true }, 1280],
  ['large writing', { rdZoom: 1.35 }, 1280],
  ['largest writing', { rdZoom: 2.1 }, 400],
])('the %s shows what is coloured, marked and found', async (_, look, width) => {
  const page = await reading(42, {
    width,
    store: { ...look, ayc: { '2:254': 1 }, akm: { read: { s: 2, a: 255, p: 42, t: 1 } } },
  })
  // The colour of a word and the reading mark also have boxes of class aycm. They are left out
  // here, so that what remains must lie on ayah 254 alone.
  await liesOn(page, '.aycm:not(.wdcm, .akmm)', '[data-a="254"]')
  // The third word of the ayah is picked. Words are counted from 0 in the store, hence the key
  // 2:256:2 below.
  await page.click('#mp .w[data-a="256"] >> nth=2')
  await page.click('[data-colour="4"]')
  expect(await stored(page, 'wdc')).toEqual({ '2:256:2': 4 })
  // A window 60 pixels narrower moves the words, so boxes kept from the old layout would miss
  // them. The reading mark is counted afterwards because drawing anew must not leave a second one.
  await page.setViewportSize({ width: width - 60, height: 700 })
  await liesOn(page, '.wdcm', '.sel')
  await liesOn(page, '.aycm:not(.wdcm, .akmm)', '[data-a="254"]')
  expect(await page.locator('.akmm').count()).toBe(1)
  await page.click('#tFindB')
  await page.fill('#rFind', 'لا تأخذه سنة ولا نوم')
  await page.click('#rFindHits .hit')
  await liesOn(page, '.ahl', '[data-a="255"]')
})

test('a window taller than wide shows one page, as wide as it can be', async () => {
  const page = await reading(41, { width: 1000, height: 760 })
  await showing(page, 41, 42)
  await page.setViewportSize({ width: 760, height: 1000 })
  await showing(page, 41)
})

test('a sheet covers no line in part: it lies on the other page, beside a page alone, or across it', async () => {
  const page = await reading(41, { width: 1280, height: 860 })
  await page.click('#tMoreB')
  /** Which of the pages on show, from the left, has the sheet over all of its lines, over some of them, or beside it. */
  const places = () =>
    page.evaluate(() => {
      const sheet = document.querySelector('#sheet')!.getBoundingClientRect()
      // The pages run from right to left, so the first picture in the document is the rightmost.
      // Reversed, 41 and 42 become 42, 41, and "covered, free" means that the sheet lies on 42 and
      // leaves 41 to be read.
      return [...document.querySelectorAll('#pgs > img:not([hidden])')].reverse().map(img => {
        const { left, right } = img.getBoundingClientRect()
        // Edges that merely touch count as free. Any partial overlap ends up as "torn", which no
        // row below expects.
        if (right <= sheet.left || left >= sheet.right) return 'free'
        return left >= sheet.left && right <= sheet.right ? 'covered' : 'torn'
      })
    })
  for (const [p, width, height, ...expected] of [
    [41, 1280, 860, 'covered', 'free'],
    [41, 1920, 1080, 'covered', 'free'],
    [41, 1100, 700, 'covered', 'free'],
    [1, 1280, 860, 'free'],
    [1, 1150, 1400, 'covered'],
  ] as const) {
    await page.setViewportSize({ width, height })
    await jump(page, p)
    await until(places).toEqual(expected)
  }
})

test('large writing is seen beside the sheet that it is chosen in', async () => {
  const page = await reading(41)
  await page.click('#rMore')
  await page.click('#sheet .seg button:text-is("كبير")')
  // A line starts at its right end, so the first word is the one farthest from a sheet on the
  // left. The whole word has to lie to the right of the sheet.
  const start = (await page.locator('#mp .w').first().boundingBox())!
  const sheet = (await page.locator('#sheet').boundingBox())!
  expect(start.x).toBeGreaterThan(sheet.x + sheet.width)
})

test('one page fills the width of a low window; any other that is wider than tall shows two', async () => {
  const page = await reading(41)
  const filled = () => page.$eval('#pageImg', img => img.clientWidth > 0.95 * innerWidth)
  // Shape alone does not decide: 820 by 480 is 1.71 times as wide as tall and shows one page,
  // while 1280 by 561 is 2.28 times and shows two. At a width of 1280 the change comes between 561
  // and 560.
  for (const [width, height, low] of [
    [1280, 641, false],
    [820, 600, false],
    [820, 480, true],
    [1280, 561, false],
    [1280, 560, true],
  ] as const) {
    await page.setViewportSize({ width, height })
    await showing(page, ...(low ? [41] : [41, 42]))
    expect(await filled()).toBe(low)
  }
})

inChromium.each([
  [1366, 700],
  [1280, 860],
  [1920, 1000],
])(
  'whoever enlarges a window of %i by %i gets larger writing, until the page fills the width',
  async (width, height) => {
    const page = await reading(261, { width, height })
    await showing(page, 261, 262)
    // Playwright fixes the pixel ratio when a context is made. Changing it on an open page takes a
    // DevTools session, which exists in Chromium alone.
    const tools = await page.context().newCDPSession(page)
    const line = () =>
      page.$eval('#pageImg', (img: HTMLImageElement) => {
        const { width, height } = img.getBoundingClientRect()
        // The picture keeps its proportions inside its box, so its drawn height is the smaller of
        // the box height and 1.609 times the width. A fifteenth of that is one line, turned into
        // device pixels so that different enlargements can be compared.
        return (Math.min(height, width * 1.609) / 15) * devicePixelRatio
      })
    let before = await line()
    for (const deviceScaleFactor of [1.25, 1.5, 2, 3]) {
      const size = {
        width: Math.round(width / deviceScaleFactor),
        height: Math.round(height / deviceScaleFactor),
      }
      await tools.send('Emulation.setDeviceMetricsOverride', { ...size, deviceScaleFactor, mobile: false })
      await showing(page, 261)
      // Just under the line height of a page that fills the width: for 1280 that page has lines of
      // 1280 × 1.609 / 15 = 137 device pixels, and the limit is 134.7. Past it, a further gain of
      // a tenth is no longer asked for.
      const filled = width / 9.5
      await until(line).toBeGreaterThan(Math.min(1.1 * before, filled))
      before = await line()
    }
  },
)

test('the settings light the layout that shows', async () => {
  const lit = '#rLayout [aria-pressed="true"]'
  for (const [height, layout] of [
    [700, 'lay-two'],
    [480, 'lay-wide'],
  ] as const) {
    const page = await reading(41, { width: 820, height })
    await page.click('#rMore')
    expect(await page.getAttribute(lit, 'id')).toBe(layout)
  }
})

test("beside a browser's own panel two pages stay two", async () => {
  const page = await reading(41, { width: 1280, height: 860 })
  await page.evaluate(() => {
    // A panel at the side takes width and hardly any height: 1640 to 1280 is 1.28, but 950 to 860
    // is 1.10. Enlarging the page would change both ratios alike. Setting the values fires no
    // event, so the resize is sent by hand.
    Object.defineProperties(window, { outerWidth: { value: 1640 }, outerHeight: { value: 950 } })
    dispatchEvent(new Event('resize'))
  })
  await jump(page, 43)
  await showing(page, 43, 44)
})

test('in the largest text a narrow window still names the surah where a recitation begins', async () => {
  const store = { uiz: 1.2, bigMode: true }
  const page = await reading(42, { lang: 'tr', width: 400, height: 700, store })
  await page.click('#tMoreB')
  await page.click('#rtListen')
  await page.click('#sheet [data-kind="custom"]')
  expect(await page.$eval('#lsS0', list => list.clientWidth)).toBeGreaterThan(110)
  // No difference between the two widths means that nothing in the sheet sticks out sideways.
  expect(await page.$eval('#sheet', sheet => sheet.scrollWidth - sheet.clientWidth)).toBe(0)
})
