import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { SECTIONS, WORLDS } from '../app/runtime/sections'
import { kept, open } from './open'

const view = (page: Page) => page.getAttribute('body', 'data-v')
const targets = (page: Page, selector: string) =>
  page.$$eval(selector, all => all.map(one => one.getAttribute('data-go')))
const show = (page: Page, key: string) => page.evaluate(k => window.__S!.show(k), key)

test('every section has its view, and is two taps away', async () => {
  const page = await open({ view: 'library' })
  const views = await page.evaluate(() => Object.keys(window.__S!.VIEWS))
  const offered = []
  for (const group of await page.$$('.world')) {
    await group.click()
    offered.push(...(await targets(page, '#sheet [data-go]')))
    await page.click('.sheetx')
  }
  expect(offered.sort()).toEqual(SECTIONS.map(s => s.k).sort())
  expect(views).toEqual(expect.arrayContaining(offered))
  expect((await page.locator('.wcount').allTextContents()).map(parseFloat)).toEqual(
    WORLDS.map(world => world.l.length),
  )
})

test('a group’s sheet opens again on the way back, not after a tab; a long pull closes it', async () => {
  const page = await open({ view: 'library', hasTouch: true, at: '2026-04-07T10:00Z' })
  const qibla = () => page.click('#sheet [data-go=qibla]')
  await page.click('[data-world=p]')
  await qibla()
  await page.click('#barBack')
  await qibla()
  await page.click('[data-tab=library]')
  await page.clock.runFor(200)
  expect([await page.isVisible('#sheet'), await kept(page, 'libWorld')]).toEqual([false, 'p'])

  await page.click('[data-world=p]')
  const pull = async (by: number) => {
    for (const [type, clientY] of [
      ['touchstart', 300],
      ['touchend', 300 + by],
    ] as const) {
      const touches = [{ identifier: 1, clientY }]
      await page.dispatchEvent('#sheet', type, { touches, changedTouches: touches })
    }
    return page.isVisible('#sheet')
  }
  expect([await pull(110), await pull(111)]).toEqual([true, false])
})

test('pins: eight at most, in the user’s order, and never among the day’s discoveries', async () => {
  const page = await open({ at: '2026-04-07T10:00Z', store: { mySecs: ['gone'] } })
  await page.waitForSelector('.dref')
  await show(page, 'today')
  expect(await targets(page, '.key')).toEqual(['zakat', 'umrah', 'fasting', 'newmuslim'])

  await show(page, 'mysecs')
  await page.click('[data-group=q] summary')
  const nine = ['tajweed', 'review', 'notes', 'audiokhatma', 'search', 'radio', 'wird', 'plans', 'reciters']
  for (const key of nine) {
    await expect.poll(() => kept(page, 'pickOpen')).toEqual(['q'])
    await page.click(`[data-pin=${key}]`)
  }
  expect(await page.textContent('#toast')).toBe('اختر 8 أقسام على الأكثر')
  await page.click('[data-down=tajweed]')
  await page.click('[data-up=audiokhatma]')
  await page.click('[data-unpin=radio]')
  const pins = ['review', 'tajweed', 'audiokhatma', 'notes', 'search', 'wird', 'plans']
  expect(await kept(page, 'mySecs')).toEqual(pins)
  await show(page, 'today')
  expect(await targets(page, '.key')).toEqual(['games', 'qada', 'istikhara', 'zakat'])

  await show(page, 'library')
  expect(await targets(page, '.secpill')).toEqual(pins)
  for (const key of ['review', 'qibla', 'settings', 'zakat', 'hajj', 'umrah', 'zakat', 'find'])
    await show(page, key)
  expect(await targets(page, '.secpill')).toEqual(['zakat', 'umrah', 'hajj', 'qibla'])
  await show(page, 'library')
  await page.click('[data-world=q]')
  expect(await targets(page, '.key:has(.newtag)')).toEqual(['tajweed'])
})

test.each([
  [
    'ar',
    {
      قبل: 'qibla,review',
      والقِبْلَة: 'qibla,review',
      بوصلة: 'qibla',
      'دعاء الاستخارة': 'istikhara',
      حزن: 'mood',
    },
  ],
  [
    'en',
    {
      qib: 'qibla',
      MECCA: 'qibla',
      'jumu’ah': 'friday',
      'times for salah': 'prayer',
      weather: '',
      بوصلة: 'qibla',
    },
  ],
])('the search in %s', async (lang, queries) => {
  const page = await open({ view: 'library', lang })
  await show(page, 'find')
  // the other groups come when they come
  const sections = `#findRes h3:text-is("${lang === 'ar' ? 'الأقسام' : 'Sections'}") + .list .row`
  for (const [query, keys] of Object.entries(queries)) {
    await page.fill('#findIn', query)
    expect.soft((await targets(page, sections)).join(), query).toBe(keys)
  }
  await page.fill('#findIn', lang === 'ar' ? 'ال' : 'er')
  expect(await page.locator(sections).count()).toBe(8)
})

test('a city’s name opens the choice of cities, and a traveller finds how to pray', async () => {
  const page = await open({ view: 'find', lang: 'en' })
  await page.fill('#findIn', 'londres')
  expect(await page.locator('[data-sheet]').count()).toBe(0)
  await page.fill('#findIn', 'london')
  await page.click('[data-sheet=city]')
  expect(await page.inputValue('#cityFind')).toBe('London')
  await page.click('#cityList [data-city]:visible')
  expect((await kept(page, 'city2')) > 0).toBe(true)
  await page.fill('#findIn', 'how do I pray when travelling')
  await page.click('[data-sheet=traveller]')
  await expect.poll(() => page.textContent('#sheet')).toContain('traveller')
})

test('a hit lights its text; any query, markup too, goes on to the Quran', async () => {
  const page = await open({ lang: 'en', at: '2026-04-07T10:00Z' })
  await page.click('.findbar')
  await page.waitForSelector('#findIn:focus')
  await page.keyboard.type('kahf')
  await page.clock.pauseAt('2026-04-07T10:30Z')
  // the view comes late, and the light waits for it
  await page.route(/friday-view-.*\.js/, route => page.clock.runFor(500).then(() => route.continue()))
  await page.click('#findRes [data-go=friday]')
  await page.waitForSelector('#friSal')
  expect(await page.textContent('.found')).toContain('Al\u2011Kahf')
  await page.clock.resume()
  await page.click('#barBack')
  expect(await page.inputValue('#findIn')).toBe('kahf')
  // who calls a guide by its name sees it from its beginning, with the counter
  await page.fill('#findIn', 'umrah')
  await page.click('#findRes [data-go=umrah]')
  await page.waitForSelector('#umBtn')
  expect(await page.locator('.found').count()).toBe(0)
  await page.click('#barBack')

  const query = '"><img src=x> $1 ظظظ'
  await page.fill('#findIn', query)
  await expect.poll(() => page.textContent('.findnone')).toBe(`No results in the sections for «${query}».`)
  await page.click('.findq')
  await page.waitForSelector('[data-v=search]')
  expect([await view(page), await page.inputValue('#main input')]).toEqual(['search', query])
})

test('without the Quran the search finds all else, and the surahs once it has come', async () => {
  const page = await open({ lang: 'en', errors: /The Quran is missing/ })
  await page.route('**/quran.json', route => route.fulfill({ status: 503 }))
  await page.evaluate(() => (location.hash = 'find'))
  await page.reload()
  await page.fill('#findIn', 'ayat al kursi')
  await page.fill('#findIn', 'zzzz')
  await expect.poll(() => page.textContent('.findnone')).toContain('No results')
  await page.fill('#findIn', 'yunus')
  await expect.poll(() => targets(page, '#findRes .row')).toContain('prophets')
  await page.unroute('**/quran.json')
  await expect.poll(() => targets(page, '#findRes .row'), { timeout: 20_000 }).toContain('mushaf')
})

test('Enter waits for what is still being read, and a text far down its page ends up in view', async () => {
  const page = await open({ lang: 'en', view: 'find', width: 400, height: 700 })
  // of the sections alone another one would come first
  await page.fill('#findIn', 'dua for rain')
  await page.keyboard.press('Enter')
  await expect.poll(() => view(page)).toBe('adhkarCat')
  await page.goBack()
  await page.fill('#findIn', 'qunoot')
  await page.click('[data-go=duas][data-at]')
  const place = () => page.$eval('.found', found => found.getBoundingClientRect().top)
  await expect.poll(place).toBeLessThan(200)
  expect(await place()).toBeGreaterThan(50)
})

const BEGINNER = { dzLevel: 'begin' }

test.each([
  ['ar', {}],
  ['en', BEGINNER],
])('all that the search finds opens, and its text stands there, in %s', async (lang, store) => {
  const page = await open({ view: 'find', lang, store })
  const lost = await page.evaluate(async () => {
    const { everyHit, show } = window.__S!
    const letters = (text = '') => text.toLowerCase().replace(/[^\p{L}\p{N}]/gu, '')
    const lost: string[] = []
    for (const { row, view, at, text, title } of await everyHit()) {
      if (!at) continue
      await show('find')
      const results = document.querySelector('#findRes')!
      results.innerHTML = row
      results.querySelector('button')!.click()
      while (document.body.dataset.v !== view) await new Promise(done => setTimeout(done))
      await Promise.resolve()
      const found = document.querySelector(at)
      // what it folds away it opens as it lights it
      const there = (found?.closest('details') ?? found)?.checkVisibility() ? letters(found!.textContent) : ''
      if (![text, title].some(said => said && there.includes(letters(said).slice(0, 40))))
        lost.push(`${view} ${at} ${title} ${text?.slice(0, 40)}`)
    }
    return lost
  })
  expect(lost).toEqual([])
})

test('the arrows go through what was found, and the way back from a surah leads there again', async () => {
  const page = await open({ view: 'find', lang: 'en', at: '2026-04-07T10:00Z' })
  await page.fill('#findIn', 'surah yasin')
  await page.waitForSelector('[data-go=mushaf]')
  const focused = () => page.evaluate(() => document.activeElement!.textContent || document.activeElement!.id)
  await page.focus('#findIn')
  await page.keyboard.press('ArrowDown')
  expect(await focused()).toContain('Ya\u2011Sin')
  await page.keyboard.press('ArrowUp')
  expect(await focused()).toBe('findIn')
  await page.keyboard.press('Enter')
  await page.waitForSelector('#mIdx [data-surah="36"]')
  await page.clock.runFor(200)
  await page.goBack()
  await expect.poll(() => view(page)).toBe('find')
  expect(await page.inputValue('#findIn')).toBe('surah yasin')
})

test('from a story that the search has found one step back leads there again', async () => {
  const page = await open({ view: 'find', lang: 'en' })
  for (const [typed, go] of [
    ['yunus', 'prophets'],
    ['battle of badr', 'seerah'],
  ])
    for (const leave of [() => page.goBack(), () => page.click('#artBack')]) {
      await page.fill('#findIn', typed)
      await page.click(`[data-go=${go}][data-arg]`)
      await page.waitForSelector('#article:not([hidden])')
      await leave()
      await expect.poll(() => view(page)).toBe('find')
      expect(await page.inputValue('#findIn')).toBe(typed)
    }
  // who opens a story from the list comes back to the list
  await page.evaluate(() => window.__S!.show('prophets'))
  await page.click('.story')
  await page.click('#artBack')
  expect(await view(page)).toBe('prophets')
})

test.each(['ar', 'en'])('every suggestion finds something at once, in %s', async lang => {
  const page = await open({ view: 'find', lang })
  const chips = await page.$$eval('[data-try]', all => all.map(chip => chip.getAttribute('data-try')!))
  expect(chips).toHaveLength(6)
  for (const chip of chips) {
    await page.fill('#findIn', '')
    await page.click(`[data-try="${chip}"]`)
    expect.soft(await page.textContent('#findRes .row b'), chip).toBeTruthy()
  }
  await page.fill('#findIn', 'المتشابهات')
  expect(await targets(page, '#findRes .row')).toContain('mutash')
})

test('a suggestion leaves the keyboard in the field, where Enter opens the first hit', async () => {
  const page = await open({ view: 'find', lang: 'en' })
  await page.click('[data-try]')
  const [first] = await targets(page, '#findRes .row')
  await page.keyboard.press('Enter')
  await expect.poll(() => view(page)).toBe(first)
})

test('the voice button fills the field, or says why not', async () => {
  const page = await open({ view: 'find' })
  const press = async (recogniser: string) => {
    await page.evaluate(
      `window.webkitSpeechRecognition = undefined; window.SpeechRecognition = ${recogniser}; 0`,
    )
    await page.click('#findMic')
    return page.textContent('#toast')
  }
  const that = (type: string, more = '{}') =>
    `class extends EventTarget { start() { for (const type of ['${type}', 'end']) this.dispatchEvent(Object.assign(new Event(type), ${more})) } }`
  expect(await press('undefined')).toBe('البحث بالصوت غير متاح في هذا المتصفح')
  expect(await press(that('error'))).toBe('لم نتمكن من سماعك هنا، فاكتب بحثك')
  await press(that('result', '{ results: [[{ transcript: "بوصلة" }]] }'))
  expect([await targets(page, '#findRes .row'), await page.isVisible('.hearing')]).toEqual([['qibla'], false])
})
