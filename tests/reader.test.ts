/** The page reader in a real browser. */
import type { Page } from 'playwright-core'
import { expect, test, vi } from 'vitest'
import type { Word } from '../app/quran/model'
import { open } from './open'
import { jump, layout, reading, showing, shown, still, stored, until, wordsOn } from './reading'

vi.setConfig({ testTimeout: 90_000 })

/** The file does not come until the answer is called. */
async function hold(page: Page, file: string) {
  let open: () => void
  const gate = new Promise<void>(done => (open = done))
  await page.route(`**/${file}`, route => gate.then(() => route.continue()))
  return async () => {
    const answer = page.waitForResponse(`**/${file}`)
    open()
    await (await answer).finished()
  }
}

/** The boxes cover every word of the ayah, and no other. */
async function covers(page: Page, selector: string, p: number, ayah: string) {
  const words = await wordsOn(page, p)
  await until(async () => {
    const boxes = await page.$$eval(selector, all => all.map(box => box.getBoundingClientRect().toJSON()))
    return words.filter(({ x, y }) => boxes.some(b => x > b.left && x < b.right && y > b.top && y < b.bottom))
  }).toEqual(words.filter(word => word.ayah === ayah))
}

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

test('a reading: from the index to al-Kahf, on by key and tap, a word, a colour, a search, and back', async () => {
  const page = await open({ view: 'mushaf' })
  await page.click('#mIdx [data-open]:has-text("سورة الكهف")')
  await showing(page, 293, 294)
  await page.keyboard.press('ArrowLeft')
  await showing(page, 295, 296)
  await page.mouse.click(60, 400)
  await showing(page, 297, 298)
  await page.mouse.click(1220, 400)
  await showing(page, 295, 296)

  const word = (await wordsOn(page, 296)).filter(({ ayah }) => ayah === '18:24')[5]
  await page.mouse.move(word.x, word.y)
  await page.mouse.down()
  expect(await page.textContent('#wpWord .q')).toBe(word.text)
  await page.mouse.up()
  await covers(page, '.ahl', 296, '18:24')
  await page.click('#wpAyah')
  await page.click('[data-colour="1"]')
  await covers(page, '.aycm', 296, '18:24')
  expect(await stored(page, 'ayc')).toEqual({ '18:24': 1 })

  await page.click('#tFindB')
  await page.fill('#rFind', 'لا تأخذه سنة ولا نوم')
  await page.click('#rFindHits .hit')
  await showing(page, 41, 42)
  await covers(page, '.ahl', 42, '2:255')

  await page.click('#rClose')
  expect(await page.isVisible('#reader')).toBe(false)
  await page.reload()
  await page.click('#mOpen')
  await showing(page, 41, 42)
  await until(() => page.textContent('#rSura')).toBe('سورة البقرة')
})

test('with two pages the opening ones stand alone and none is skipped, either way', async () => {
  const page = await reading(1)
  const walk = [[1], [2], [3, 4], [5, 6]]
  for (const [key, steps] of [
    ['ArrowLeft', walk.slice(1)],
    ['ArrowRight', [...walk.toReversed().slice(1), [1]]],
  ] as const)
    for (const pages of steps) {
      await page.keyboard.press(key)
      await showing(page, ...pages)
    }
  await jump(page, 700)
  await page.keyboard.press('ArrowLeft')
  await showing(page, 603, 604)
  expect(await stored(page, 'khatmaMax')).toBe(6)
})

test('arrows typed in a field turn no page, and a wrong number keeps the index open', async () => {
  const page = await reading(50)
  await page.click('#rSura')
  await page.click('[data-idx="p"]')
  await page.fill('#idxP', '605')
  await page.keyboard.press('ArrowLeft')
  await page.click('#idxGo')
  expect([await page.textContent('#toast'), (await stored(page, 'lastRead')).p]).toEqual([
    'اكتب رقم من 1 لـ 604',
    50,
  ])
  await page.fill('#idxP', '77')
  await page.keyboard.press('Enter')
  await showing(page, 77, 78)
  expect(await page.isVisible('#sheet')).toBe(false)
})

test('the index opens at the place being read; the slider and the search take the keys at once', async () => {
  const page = await reading(501)
  await page.click('#rSura')
  const here = (await page.locator('.leads[data-goto="499"]').boundingBox())!
  expect(here.y + here.height).toBeLessThan(860)
  await page.keyboard.press('Escape')
  await page.click('#tMoreB')
  await page.click('#rtScrub')
  for (const key of ['End', 'ArrowRight', 'ArrowRight', 'Enter']) await page.keyboard.press(key)
  await showing(page, 601, 602)
  await page.click('#tFindB')
  await page.keyboard.type('الصبر')
  expect(await page.inputValue('#rFind')).toBe('الصبر')
})

test('large writing scrolls by key, and a double click on a typed word leaves its sheet open', async () => {
  const page = await reading(3, { store: { rdZoom: 2.1 } })
  await page.dblclick('#mp .w')
  expect(await page.isVisible('#wpWord')).toBe(true)
  await page.keyboard.press('Escape')
  await page.keyboard.press('PageDown')
  await until(() => page.$eval('#mp', text => text.scrollTop)).toBeGreaterThan(300)
})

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

test('a swipe turns when it is long or quick, and shows the quarter mark on its way', async () => {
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

test('a pinch magnifies, and a pull at the edge turns to a page of normal size', async () => {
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

test('the typed page keeps its fifteen lines inside the stage, with and without the bars', async () => {
  const page = await reading(293, { width: 400, store: { mushafText: true } })
  const fit = () =>
    page.$$eval('#mp .ln', lines => {
      const below = document.querySelector('#stage')!.getBoundingClientRect().bottom
      const rest = below - (lines.at(-1)?.getBoundingClientRect().bottom ?? 0)
      return [
        lines.length,
        rest > 0 && rest < 20,
        lines.some(line => line.scrollWidth > line.clientWidth + 1),
      ]
    })
  await until(fit).toEqual([15, true, false])
  await page.click('#mp .mpt')
  await until(() => page.isVisible('#rClose')).toBe(false)
  await until(fit).toEqual([15, true, false])
  await page.keyboard.press('ArrowLeft')
  await page.click('#mp .w[data-s="18"][data-a="5"] >> nth=2')
  expect(await page.textContent('#wpWord .q')).toBe((layout[293][0][1] as Word[])[2][2])
})

test('notes, recent pages and reading time follow the reading', async () => {
  const page = await reading(19, { at: '2026-03-01T12:00:00', store: { lpTip: false, readT: 'broken' } })
  await showing(page, 19, 20)
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 10_000))
  expect(await stored(page, 'lpTip')).toBe(true)
  const noteAfter = async (key: string, ...pages: number[]) => {
    await page.clock.runFor(3100)
    await page.keyboard.press(key)
    await showing(page, ...pages)
    await page.clock.runFor(400)
    return (await page.isVisible('#toast')) && page.textContent('#toast')
  }
  expect(await noteAfter('ArrowLeft', 21, 22)).toBe('بداية الجزء الثاني')
  expect(await noteAfter('ArrowLeft', 23, 24)).toBe(false)
  expect(await noteAfter('ArrowRight', 21, 22)).toBe(false)
  await jump(page, 173)
  await showing(page, 173, 174)
  expect(await noteAfter('ArrowLeft', 175, 176)).toContain('سجدة')
  const recent = (await stored(page, 'recentPages')).map(({ p }: { p: number }) => p)
  expect(recent.slice(0, 3)).toEqual([173, 23, 21])

  const seconds = async () => (await stored(page, 'readT'))['2026-03-01'] ?? 0
  const before = await seconds()
  await page.clock.runFor(60_000)
  await page.keyboard.press('Escape')
  await page.clock.runFor(60_000)
  expect((await seconds()) - before).toBe(60)
})

test('a screen lock that arrives after the closing is given back at once', async () => {
  const page = await open({ view: 'mushaf' })
  await page.evaluate(`navigator.wakeLock.request = () => new Promise(give => {
    window.grant = () => give({ addEventListener() {}, release: async () => (window.released = true) })
  }); 0`)
  await jump(page, 3)
  await page.keyboard.press('Escape')
  await page.evaluate('grant()')
  await until(() => page.evaluate('window.released')).toBe(true)
})
