/** The reader's sheets in a real browser. */
import type { Page } from 'playwright-core'
import { expect, test, vi } from 'vitest'
import { VERSES } from '../app/runtime/hosts'
import type { Start } from './open'
import { jump, reading, showing, standing, stored, until, wordsOn } from './reading'
import { verse, wordsOf } from './services'

vi.setConfig({ testTimeout: 90_000 })

/** On the typed page every word is an element. */
const typed = (p: number, start: Start = {}) =>
  reading(p, { ...start, store: { mushafText: true, ...start.store } })

async function clicks(page: Page, ...selectors: string[]) {
  for (const selector of selectors) await page.click(selector)
}
const word = (a: number, i: number) => `#mp .w[data-a="${a}"] >> nth=${i}`
const end = (a: number) => `#mp .ae[data-a="${a}"]`
const says = (page: Page, note: string) => until(() => page.textContent('#toast')).toBe(note)
const texts = (page: Page, selector: string) => page.locator(`#sheet ${selector}:visible`).allInnerTexts()
const close = (page: Page) => page.keyboard.press('Escape')

/** Fills the store to its last character, under keys that begin so. */
const fill = (page: Page, start: string) =>
  page.evaluate(start => {
    let n = 0
    for (let size = 1 << 22; size; size >>= 1)
      try {
        for (;;) localStorage.setItem(`app4:${start}${n++}`, 'x'.repeat(size))
      } catch {}
  }, start)

test('an ayah is copied whole, kept as a favourite, coloured and cleared', async () => {
  const page = await typed(42, { permissions: ['clipboard-read', 'clipboard-write'] })
  await page.click(end(253))
  const text = (await page.textContent('.aytext'))!
  expect(text).not.toContain('۞')
  await page.click('#ayCopy')
  await says(page, 'نُسخت الآية')
  const copied = await page.evaluate(() => navigator.clipboard.readText())
  // other programs have other fonts: the open tanween and the silent letter's sign go in the common encoding
  const common = text.replaceAll('\u0656', '\u08F2').replaceAll('\u0652', '\u06DF')
  expect(common).not.toBe(text)
  expect(copied).toBe(`﴿۞\u00A0${common}﴾ [البقرة: 253]`)

  await clicks(page, end(255), '#ayFav')
  expect(await stored(page, 'favs')).toEqual([
    { id: 'ay:2:255', k: 'ayah', s: 2, a: 255, b: 255, r: 'سورة البقرة · الآية 255' },
  ])
  await clicks(page, end(255), '#ayFav[aria-pressed="true"]:has-text("في مفضلتي")')
  expect(await stored(page, 'favs')).toEqual([])

  await clicks(page, word(255, 3), '[data-colour="4"]', end(255), '[data-colour="2"]', end(255))
  expect(await page.getAttribute('.colours [aria-pressed="true"]', 'data-colour')).toBe('2')
  await page.click('.colours .link')
  await says(page, 'أُزيل لون الآية')
  expect([await stored(page, 'ayc'), await stored(page, 'wdc')]).toEqual([{}, { '2:255:3': 4 }])
})

test('the tafsir of an ayah on the left of two pages is that ayah’s', async () => {
  const page = await reading(41, { lang: 'en' })
  await showing(page, 41, 42)
  const { x, y } = (await wordsOn(page, 42)).filter(({ ayah }) => ayah === '2:255')[8]
  await page.mouse.move(x, y)
  await page.mouse.down()
  // a hand that trembles
  await page.mouse.move(x + 5, y - 4)
  await page.waitForSelector('#wpAyah')
  await page.mouse.up()
  await clicks(page, '#wpAyah', '#ayTafsir')
  await until(() => page.innerText('#sheet')).toContain('Neither drowsiness overtakes Him')
})

test('in Arabic, meanings are offered only from the book, and for the words it explains', async () => {
  const page = await typed(42)
  await page.route('**/gharib.json', route => route.fulfill({ status: 404 }))
  await Promise.all([page.waitForResponse('**/gharib.json'), page.click(end(255))])
  expect(await texts(page, '.rt')).toEqual(['صمّم صورة', 'نسخ', 'علامة', 'مفضلة'])

  const hard = await page.textContent(word(255, 6))
  await page.route('**/gharib.json', route =>
    route.fulfill({ json: { '2:255': `\uFD3F${hard}\uFD3E: شرح` } }),
  )
  await page.reload()
  await jump(page, 42)
  await clicks(page, word(255, 6), '#wpWord:has-text("معناها")')
  await until(() => page.innerText('#wdMean')).toBe(`${hard}: شرح`)
  await page.click('#wdNext')
  expect(await page.textContent('.wdref')).toBe('سورة البقرة · الآية 255 · الكلمة 8 من 50')
  expect(await page.isVisible('#wdMean')).toBe(false)
  await clicks(page, '#wdAyah', '#ayWords')
  await until(() => texts(page, 'li')).toEqual([`${hard} شرح`])
})

test('word by word: a failure and an empty answer are asked again, a list is kept beside the Mushaf’s words', async () => {
  const page = await typed(604, { lang: 'en' })
  const { words } = verse(112, 1)
  words[0].translation.text = '<i>Say'
  const answers = [undefined, [], words]
  const asked: string[] = []
  await page.route(/\?language=/, route => {
    const words = answers[asked.push(route.request().url()) - 1]
    return words ? route.fulfill({ json: { verse: { words } } }) : route.abort()
  })
  await clicks(page, word(1, 0), '#wpWord')
  await until(() => page.innerText('#wdMean')).toBe('Needs the internet the first time')
  expect(await page.isDisabled('#wdPrev')).toBe(true)
  await clicks(page, '#wdAyah', '#ayWords')
  await page.waitForSelector('.wbw', { state: 'attached' })
  expect(await stored(page, 'wbw:en:112:1')).toBe(null)
  await close(page)
  await clicks(page, end(1), '#ayWords')
  await until(() => texts(page, '.wbw span')).toEqual(['<i>Say', 'meaning 2', 'meaning 3', 'meaning 4'])
  expect(await texts(page, '.wbw .q')).toEqual(wordsOf(112, 1))
  await close(page)
  await clicks(page, word(1, 1), '#wpWord')
  await until(() => page.innerText('#wdMean b')).toBe('meaning 2')
  expect(asked).toEqual(
    Array(3).fill(`${VERSES}/api/v4/verses/by_key/112:1?language=en&words=true&word_fields=text_uthmani`),
  )
})

test('a full store: word lists give way, and what is still refused is not called saved', async () => {
  const page = await typed(42)
  await clicks(page, '#tMoreB', '#rtMarks', '#markAdd')
  await fill(page, 'wbw:en:')
  await page.keyboard.press('Enter')
  await says(page, 'حُفظت العلامة «سورة البقرة»')
  expect(await stored(page, 'marks')).toEqual([{ n: 'سورة البقرة', p: 42 }])

  await clicks(page, '#tMoreB', '#rtMarks', '#markAdd')
  await fill(page, 'other')
  await page.fill('#markName', 'ورد الفجر وما بعده من النهار')
  await page.keyboard.press('Enter')
  await says(page, 'تعذّر الحفظ، فمساحة التخزين ممتلئة')
  expect(await page.locator('#markName:visible').inputValue()).toBe('ورد الفجر وما بعده من النهار')
  await close(page)
  await clicks(page, end(255), '#ayFav')
  expect([await page.textContent('#toast'), await stored(page, 'favs')]).toEqual([
    'تعذّر الحفظ، فمساحة التخزين ممتلئة',
    null,
  ])
})

test('a fixed mark moves, leads back to its ayah, and comes off where it stands', async () => {
  const page = await typed(42)
  const mark = (a: number) => clicks(page, end(a), '#ayMark', '[data-akm="1"]')
  await mark(254)
  await mark(255)
  expect(await stored(page, 'akm')).toEqual({ hifz: { s: 2, a: 255, p: 42, t: expect.any(Number) } })
  await jump(page, 300)
  await clicks(page, '#tMoreB', '#rtMarks', '[data-akm="hifz"]')
  await page.waitForSelector('#mp .ahl')
  await mark(255)
  await says(page, 'أُزيلت علامة الحفظ')
  expect(await stored(page, 'akm')).toEqual({})
})

test('named marks: all are kept, no twins, and one quick bookmark among them', async () => {
  const old = Array.from({ length: 59 }, (_, i) => ({ n: `old ${i}`, p: 50, s: 3, a: 1 }))
  const page = await typed(42, { store: { marks: old } })
  const name = async (n: string, ...way: string[]) => {
    await clicks(page, ...way)
    await page.fill('#markName', n)
    await page.keyboard.press('Enter')
  }
  // an ayah of the page may be so named too
  await name('twin', word(255, 0), '#wpMark', '#akmNamed')
  old.unshift({ n: 'twin', p: 42, s: 2, a: 255 })
  for (const n of ['twin', ' twin ']) await name(n, '#tMoreB', '#rtMarks', '#markAdd')
  expect(await stored(page, 'marks')).toEqual([{ n: 'twin', p: 42 }, ...old])
  await name('', word(255, 0), '#wpMark', '#akmNamed')
  const unnamed = { n: 'سورة البقرة 255', p: 42, s: 2, a: 255 }
  expect(await stored(page, 'marks')).toEqual([unnamed, { n: 'twin', p: 42 }, ...old])

  for (const p of [77, 78]) {
    await jump(page, p)
    await clicks(page, '#tMoreB', '#rtMark')
  }
  await clicks(page, '#tMoreB', '#rtMarks', '[data-drop="1"]')
  expect((await texts(page, '.named b')).slice(0, 4)).toEqual(['علامتي', 'twin', 'twin', 'old 0'])
  expect(await stored(page, 'bookmark')).toBe(78)
  await page.locator('.named:has-text("twin") [data-page]').first().click()
  await until(() => page.textContent('#pimgNo')).toBe('42')
})

test('a mark on the first ayah of Ya-Sin, and the way back from reciting it, lead to Ya-Sin', async () => {
  const page = await typed(42, { store: { marks: [{ n: 'ورد', p: 440, s: 36, a: 1 }] } })
  await clicks(page, '#tMoreB', '#rtMarks', '.named [data-page]')
  await until(() => page.textContent('#rSura')).toBe('سورة يس')
  await clicks(page, '#tMoreB', '#rtHifz')
  await page.waitForSelector('#reader', { state: 'hidden' })
  await page.goBack()
  await until(() => page.textContent('#rSura')).toBe('سورة يس')
})

test('what one press took away or moved comes back, by the note’s button or Ctrl+Z', async () => {
  const store = {
    positions: { hifz: 230, review: 90 },
    akm: { hifz: { s: 2, a: 100, p: 15, t: 1 } },
    marks: [
      { n: 'علامتي', p: 77 },
      { n: 'درس', p: 3 },
      { n: 'ورد', p: 5, s: 2, a: 30 },
    ],
  }
  const page = await typed(42, { store })
  const kept = () => Promise.all(Object.keys(store).map(key => stored(page, key)))
  const slips = [
    ['#tMoreB', '#rtHifzMark'],
    ['#tMoreB', '#rtMark'],
    [end(255), '#ayMark', '[data-akm="1"]'],
    ['#tMoreB', '#rtSettings', '#rPos [data-value="review"]'],
    ['#tMoreB', '#rtMarks', '[data-drop="1"]'],
  ]
  for (const [i, slip] of slips.entries()) {
    await clicks(page, ...slip)
    await page.waitForSelector('#toast:not([hidden]) button')
    expect(await kept()).not.toEqual(Object.values(store))
    if (i % 2) await page.keyboard.press('Control+z')
    else await page.click('#toast button')
    expect(await kept()).toEqual(Object.values(store))
    if (i === 3) await close(page)
  }
  // three slips in a row, a double click on the first way back, and the keys of a French keyboard
  for (const i of [1, 0, 2]) await page.click(`[data-drop="${i}"]`)
  expect(await stored(page, 'marks')).toEqual([])
  await page.dblclick('#toast button')
  expect(await stored(page, 'marks')).toEqual(store.marks.slice(2))
  const z = { key: 'z', code: 'KeyW', ctrlKey: true }
  for (const _ of [1, 2]) await page.evaluate(z => dispatchEvent(new KeyboardEvent('keydown', z)), z)
  expect(await kept()).toEqual(Object.values(store))
  expect(await texts(page, '.named b')).toEqual(['علامتي', 'درس', 'ورد'])
  // from the open sheet Tab leads to it, too, and the press back
  await page.click('[data-drop="1"]')
  await page.focus('#sheet [data-close]')
  await page.keyboard.press('Shift+Tab')
  await page.keyboard.press('Enter')
  expect(await kept()).toEqual(Object.values(store))
  expect(await page.evaluate(() => document.activeElement?.matches('#sheet [data-close]'))).toBe(true)
})

test('far down in the list, a second press in one place takes away the next mark', async () => {
  const marks = Array.from({ length: 40 }, (_, i) => ({ n: String(i), p: 50 }))
  const page = await typed(42, { store: { marks } })
  await clicks(page, '#tMoreB', '#rtMarks')
  const drop = page.locator('[data-drop="30"]')
  await drop.scrollIntoViewIfNeeded()
  const { x, y } = (await drop.boundingBox())!
  for (const left of [39, 38]) {
    await page.mouse.move(0, 0)
    await page.mouse.click(x + 5, y + 5)
    await until(async () => (await stored(page, 'marks')).length).toBe(left)
  }
  expect(await stored(page, 'marks')).toEqual(marks.toSpliced(30, 2))
})

test('whatever a backup brought stays text, and breaks no sheet', async () => {
  const evil = '"><img src=x id=evil>'
  const page = await typed(42, {
    lang: 'en',
    store: {
      marks: [null, { n: evil, p: 5 }, { n: 'الصلاة', p: 6 }, { n: 'far', p: evil }],
      akm: { read: { s: 2, a: evil, p: 42 }, hifz: 7 },
      ayc: { [evil]: 1, '18:10': evil, '2:9': 1, '200:1': 1 },
      wdc: evil,
      favs: { id: 1 },
      myPos: [{ k: evil, n: evil, p: 3 }],
    },
  })
  await clicks(page, '#tMoreB', '#rtMarks')
  expect(await texts(page, '.named b')).toEqual([evil, 'الصلاة'])
  expect(await texts(page, '.swatch + .grow')).toEqual([
    'Surah Al\u2011Baqarah · Ayah 9',
    'Surah Al\u2011Kahf · Ayah 10',
  ])
  for (const way of [[], ['#rMore'], [word(255, 0), '#wpAyah', '#ayMark', '#akmNamed']]) {
    await clicks(page, ...way)
    expect(await page.locator('#evil').count()).toBe(0)
    await close(page)
  }
})

test('settings act at once under the sheet, and the reset leaves what is no look', async () => {
  const page = await reading(41, { store: { rThk: true } })
  await clicks(page, '#rMore', '#lay-one')
  await showing(page, 41)
  await page.click('#lay-two')
  await showing(page, 41, 42)
  await clicks(page, '#rFrm', '#rNoCol [data-value="true"]', '#mRub [data-value="false"]', '#rdPin')
  await page.waitForSelector('#reader.nocol .mfrm')
  await page.click('#rBg [data-value="auto"]')
  expect(await page.isVisible('#rBgLine')).toBe(true)
  await clicks(page, '#rBg [data-value="night"]', '#rPos [data-value="review"]', '#rdZoom [data-value="2.1"]')
  await page.waitForSelector('.mnight #mp.flow')
  expect([await page.isVisible('#rBgLine'), await standing(page, 'review')]).toEqual([false, 41])

  await page.click('#rReset')
  await showing(page, 41, 42)
  expect(await page.getAttribute('#reader', 'class')).not.toMatch(/mnight|nocol|frm/)
  expect(await texts(page, '[aria-pressed="true"]')).toEqual([
    ...['يملأ الشاشة', 'بدون', 'فاتح', 'عادي', ' ملوّنة', 'صفحتان', 'المراجعة'],
  ])
  expect([await stored(page, 'rThk'), await stored(page, 'rdPin')]).toEqual([null, null])
})

test('the automatic turn skips no page, waits for a sheet, and ends with the reader', async () => {
  const page = await reading(1, { at: '2026-03-01T12:00' })
  const after = async (minutes: number) => {
    await page.clock.fastForward(minutes * 60_000)
    return page.textContent('#rPage')
  }
  await clicks(page, '#rMore', '#rAuto', '#rdAuto [data-value="5"]')
  expect([await after(3), await after(2), await after(5), await after(5)]).toEqual([
    '1',
    '2',
    '3 · 4',
    '5 · 6',
  ])
  await page.click('#rMore')
  expect([await page.textContent('#rAuto small'), await after(5)]).toEqual(['كل 5 دقيقة', '5 · 6'])
  await close(page)
  await page.click('#rClose')
  await jump(page, 9)
  await after(5)
  await showing(page, 9, 10)
})

test('the slider names its page and keeps within the Mushaf; the memorising place is apart', async () => {
  const page = await typed(1)
  await clicks(page, '#tMoreB', '#rtScrub', '#scrubDown')
  expect(await page.textContent('#scrubPage')).toBe('صفحة 1')
  await page.fill('#scrub', '299')
  await page.click('#scrubUp')
  expect(await page.textContent('#scrubPlace')).toBe('سورة الكهف · الجزء الخامس عشر')
  await clicks(page, '#scrubGo', '#tMoreB', '#rtHifzMark')
  expect([await standing(page, 'hifz'), await standing(page, 'khatma')]).toEqual([300, undefined])
  await jump(page, 10)
  await clicks(page, '#tMoreB', '#rtHifzOpen')
  expect([await page.textContent('#rPage'), await stored(page, 'activePos')]).toEqual(['300', 'hifz'])
})

test('a sheet is as dark as the page under it, and the app keeps its own look', async () => {
  const page = await reading(42, { look: 'light', store: { mNight: true } })
  const ground = (part: string) => page.$eval(part, one => getComputedStyle(one).backgroundColor)
  await page.click('#tFindB')
  const dark = await ground('#sheet')
  await close(page)
  await clicks(page, '#tNightB', '#tFindB')
  expect(await ground('#sheet')).not.toBe(dark)
  await close(page)
  await clicks(page, '#tNightB', '#rClose')
  expect([await ground('html'), (await stored(page, 'theme3')).mode]).toEqual(['rgb(245, 241, 232)', 'light'])
})

const day = '2026-03-01'
const plan = { u: 'page', n: 4, set: 1, day: { k: day, from: 50, to: 53 } }
const read = (from: number, count: number) =>
  Object.fromEntries(Array.from({ length: count }, (_, i) => [from + i, 1]))

test.each([
  [
    'ar',
    { r: read(51, 1), p: plan },
    {},
    'وردك اليوم من صفحة 50 إلى 53 · باقي 3 صفحات',
    'وقت القراءة: اليوم أقل من دقيقة',
  ],
  ['ar', { r: read(1, 302) }, { [day]: 600 }, 'ختمتك: 302 من 604 صفحة', 'وقت القراءة: اليوم 10 دقيقة'],
  [
    'en',
    { r: read(50, 3), p: plan },
    { [day]: 600, '2026-02-27': 600 },
    'Today’s portion: pages 50 to 53 · 1 page left',
    'Reading time today: 10 min · this week: 20 min',
  ],
])('the tools tell the day’s reading: %s %#', async (lang, myKh, readT, portion, time) => {
  const page = await typed(400, { lang, at: `${day}T12:00`, store: { myKh, readT } })
  await page.click('#tMoreB')
  expect(await texts(page, '.rtoday > :is(b, small)')).toEqual([portion, time])
})
