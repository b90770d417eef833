import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { kept, open } from './open'

const texts = (page: Page, selector: string) => page.locator(selector).allTextContents()

/** Stands for an Arabic tafsir that has nothing on 2:1, and explains 2:3 to 2:5 together. */
const GROUPED = { '1:7': 'سابع', '2:2': '<b>ثانٍ</b>', '2:3': 'ثالث' }

const EDITIONS: Record<string, object> = { muyassar: { version: '1.0.2' }, dorvat: { day: '2026-03-01' } }

/** The Mushaf tab, with these Arabic tafsirs or without one. */
async function start(muyassar: object | null, store = {}, dorvat: object | null = null) {
  const page = await open({ view: 'mushaf', store: { mTab: 'r', lastRead: { p: 2, k: 'khatma' }, ...store } })
  for (const [key, json] of Object.entries({ muyassar, dorvat })) {
    await page.route(`**/tafsir-${key}.json`, route => route.fulfill(json ? { json } : { status: 404 }))
    await page.route(`**/editions/tafsir-${key}.json`, route => route.fulfill({ json: EDITIONS[key] }))
  }
  await page.waitForSelector('#mIdx [data-open]')
  return page
}

async function sheet(page: Page) {
  await page.click('#mOpen')
  await page.click('#tTafsirB')
  await page.waitForSelector('#tafBody .tafitem')
}

test('without an Arabic tafsir the sheet says so and shows a translation', async () => {
  const page = await start(null)
  await sheet(page)
  expect(await texts(page, '#tafChoice :is(button, .ref)')).toEqual([
    'الترجمة الإنجليزية',
    'الترجمة الفرنسية (حميد الله)',
    'لا تتضمّن هذه النسخة تفسيرًا بالعربية، وفيها ترجمة معاني الآيات.',
  ])
  expect((await texts(page, '.taftext'))[1]).toMatch(/^This is the Book/)
  expect(await kept(page, 'tafKey')).toBeNull()

  await page.route('**/tafsir-pelrand.json', route => route.abort())
  await page.click('[data-value=pelrand]')
  await expect.poll(() => page.textContent('#tafBody')).toBe('تعذّر تحميل التفسير.')
  await page.click('[data-value=sahih]')
  await page.waitForSelector('#tafBody .tafitem')
})

test('an Arabic tafsir stands in for the other, and each is credited with its version', async () => {
  const one = await start(null, {}, { '2:1': 'مختصر' })
  await sheet(one)
  expect([(await texts(one, '.taftext'))[0], await kept(one, 'tafKey')]).toEqual(['مختصر', null])

  const page = await start(GROUPED, {}, {})
  await page.click('[data-go=tafsirv]')
  const source = expect.poll(() => page.innerText('#tvSource'))
  await source.toBe('المصدر: التفسير الميسر (عن موقع QuranEnc.com · الإصدار 1.0.2).')
  await page.click('[data-value=dorvat]')
  await source.toBe('المصدر: المختصر في التفسير (عن موقع QuranEnc.com · نسخة يوم 2026-03-01).')
})

test('ayat explained together; one ayah; a late file does not replace a later choice', async () => {
  const page = await start(GROUPED)
  await sheet(page)
  expect(await texts(page, '.taftext')).toEqual(['<b>ثانٍ</b>', 'ثالث'])
  expect((await texts(page, '#tafBody .ref')).at(-1)).toBe('(البقرة 3–5)')
  await page.click('#tafScope [data-value=ayah]')
  await page.click('#tafAyat .chip >> nth=4')
  expect(await texts(page, '#tafBody .ref')).toEqual(['(البقرة 5)', 'فُسّرت هذه الآية مع الآية 3:'])

  const held = new Promise<() => Promise<void>>(asked =>
    page.route('**/tafsir-pelrand.json', route => asked(() => route.fulfill({ json: { '2:5': 'tard' } }))),
  )
  await page.click('[data-value=pelrand]')
  await page.click('[data-value=muyassar]')
  await (await held)()
  await page.evaluate(() => fetch('hafs.txt').then(answer => answer.text()))
  expect([await texts(page, '.taftext'), await kept(page, 'tafKey')]).toEqual([['ثالث'], 'muyassar'])
})

test('the sheet turns with its page, to the beginning of the text, and the other keys read on', async () => {
  const page = await start(null, { spread: false })
  await sheet(page)
  const scrolled = () =>
    page.$eval('#sheet', ({ scrollTop, scrollHeight, clientHeight }) => [
      scrollTop,
      Math.round(scrollHeight - clientHeight - scrollTop),
    ])
  const shows = (...ayat: number[]) =>
    expect
      .poll(async () => [await texts(page, '#sheet .sheethead b'), (await texts(page, '#tafBody .ref'))[0]])
      .toEqual([[`التفسير · صفحة ${ayat[0]}`], `(البقرة ${ayat[1]})`])
  await page.keyboard.press('End')
  await expect.poll(scrolled).toEqual([expect.any(Number), 0])
  await page.keyboard.press('ArrowLeft')
  await shows(3, 6)
  expect([(await scrolled())[0], await page.textContent('#rPage')]).toEqual([0, '3'])
  await page.click('#tafScope [data-value=ayah]')
  await page.keyboard.press('ArrowLeft')
  await shows(4, 17)
  expect(await page.locator('.tafitem').count(), 'one ayah').toBe(1)
  await page.keyboard.press('ArrowRight')
  await shows(3, 6)
})

test('a surah that begins down the page is recited, explained and drawn from its first ayah', async () => {
  const page = await start(null)
  await page.click('#mIdx [data-open="440"]')
  await page.click('#tListen')
  expect(await page.textContent('#lsStart .grow')).toBe('يس 1')
  await page.keyboard.press('Escape')
  await page.click('#tTafsirB')
  /** How far an explanation begins below the title. */
  const below = (ayah: string) =>
    page
      .locator(`.tafitem:has(.ref:text-is("(${ayah})"))`)
      .evaluate(
        one =>
          one.getBoundingClientRect().top -
          document.querySelector('#sheet .sheethead')!.getBoundingClientRect().bottom,
      )
  await expect.poll(async () => Math.abs(await below('يس 1')) < 3).toBe(true)
  expect(await below('فاطر 39')).toBeLessThan(-100)
  await page.click('#tafScope [data-value=ayah]')
  expect(await texts(page, '#tafAyat [aria-pressed=true]')).toEqual(['يس 1'])
  await page.keyboard.press('Escape')
  for (const button of ['#tMoreB', '#rtShare', '[data-which="440"]']) await page.click(button)
  await expect.poll(() => page.getAttribute('#shImg', 'alt')).toBe('سورة يس · الآية 1')
  await page.click('#sheet [data-close]')
  await page.waitForSelector('#sheet', { state: 'hidden' })
})

test('a refrain is translated wherever it stands', async () => {
  const page = await start(null, { lastRead: { p: 532, k: 'khatma' } })
  await sheet(page)
  expect(await page.locator('.tafitem:has(.taftext)').count()).toBe(await page.locator('.tafitem').count())
})

test('what is selected and copied tells the same reading in every font, and the tafsir keeps its own signs', async () => {
  const tafsir = 'من يَوْمِهِمْ'
  const page = await open({
    view: 'tafsirv',
    store: { tvS: 52, tvA: 37 },
    permissions: ['clipboard-read', 'clipboard-write'],
  })
  await page.route('**/tafsir-muyassar.json', route => route.fulfill({ json: { '52:37': tafsir } }))
  await page.reload()
  await page.waitForSelector('#tvOut .taftext')
  await page.evaluate(() => getSelection()!.selectAllChildren(document.querySelector('#tvOut')!))
  await page.keyboard.press('Control+C')
  const lines = (await page.evaluate(() => navigator.clipboard.readText())).split('\n')
  expect([lines[0].split(' ').at(-1), lines.at(-1)]).toEqual(['ٱلۡمُص\u06E3\u064Eيۡطِرُونَ﴾', tafsir])
})

/** A voice that notes what it is given, and like a real one reports the end of a cancelled piece. */
const VOICE = `window.said = []
  let now
  window.finish = () => now.onend()
  speechSynthesis.speak = piece => said.push(now = piece)
  speechSynthesis.cancel = () => now?.onend()`

test('read aloud in short pieces, in the language of the text, until stopped', async () => {
  const page = await start({ '2:1': `${'ن'.repeat(400)}. ﴿ذَٰلِكَ﴾ تم` })
  await page.evaluate(VOICE)
  await sheet(page)
  const said = () =>
    page.evaluate<[string, string][]>('said.splice(0).map(piece => [piece.lang, piece.text])')
  await page.click('#tafScope [data-value=ayah]')
  await page.click('#tafSpeak')
  expect(await page.textContent('#tafSpeak')).toBe('⏹ إيقاف القراءة')
  await page.evaluate('for (let i = 0; i < 4; i++) finish()')
  const pieces = await said()
  expect(pieces.map(([lang, text]) => `${lang} ${text.length}`).slice(0, 2)).toEqual([
    'ar-SA 180',
    'ar-SA 180',
  ])
  expect(pieces.slice(2).map(([, text]) => text.slice(-2))).toEqual(['ن.', 'تم'])
  expect(pieces.join(), 'no ayah is read').not.toMatch(/[﴿()\u0670\u0671]/)
  expect(await page.textContent('#tafSpeak')).toBe('🔊 استمع إلى التفسير')

  await page.click('#tafScope [data-value=page]')
  await page.click('[data-value=pelrand]')
  await page.waitForSelector('.taftext[lang=fr-FR]')
  for (const stop of ['#tafSpeak', '#sheet [data-close]']) {
    await page.click('#tafSpeak')
    await page.click(stop)
    await page.evaluate('finish()')
    expect((await said()).map(([lang]) => lang)).toEqual(['fr-FR'])
  }
})

test('the view walks across surahs, stops at both ends and keeps its place', async () => {
  const page = await start(GROUPED, { tvS: 2, tvA: 999 })
  await page.click('[data-go=tafsirv]')
  const at = (...lines: string[]) => expect.poll(() => texts(page, '#tvAt, #tvOut .ref')).toEqual(lines)
  await at('الآية 286 من 286', 'سورة البقرة · الآية 286 · مفسّرة مع الآية 3')
  await page.click('#tvNext')
  await at('الآية 1 من 200', 'سورة آل عمران · الآية 1')
  expect([await page.inputValue('#tvSura'), await page.textContent('.taftext')]).toEqual(['3', ''])
  await page.click('#tvPrev')
  expect([await kept(page, 'tvS'), await kept(page, 'tvA')]).toEqual([2, 286])
  await page.selectOption('#tvSura', '1')
  expect(await page.isDisabled('#tvPrev')).toBe(true)
  await page.selectOption('#tvSura', '114')
  for (let i = 0; i < 5; i++) await page.click('#tvNext')
  await page.reload()
  await page.click('[data-go=tafsirv]')
  await at('الآية 6 من 6', 'سورة الناس · الآية 6')
  expect(await page.isDisabled('#tvNext')).toBe(true)
})
