/** The Quran's screens beside the page reader: the Mushaf tab, search, notes, large print, the verse to reflect on. */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { kept, open } from './open'

const texts = (page: Page, selector: string) => page.locator(selector).allTextContents()
const show = (page: Page, view: string) => page.evaluate(key => window.__S!.show(key), view)

async function tab(start: Parameters<typeof open>[0] = {}) {
  const page = await open({ view: 'mushaf', ...start })
  await page.waitForSelector('#mIdx [data-open]')
  return page
}

/**
 * The replacement sits on the prototype, so each later setItem in this page throws, until a
 * reload. Call it once everything the test needs has been stored.
 */
const refuseWrites = (page: Page) =>
  page.evaluate(() => {
    Storage.prototype.setItem = () => {
      throw new Error('full')
    }
  })

test('the index finds a surah or juz by number or name', async () => {
  const page = await tab()
  const cases: [mode: string, typed: string, rows: string[]][] = [
    ['s', '2', ['سورة البقرة', 'الجزء 2']],
    ['s', 'جزء عم', ['الجزء 30']],
    ['j', 'صفحة 50', ['صفحة 50']],
    ['s', 'الأَنْفَال', ['سورة الأنفال']],
    ['s', 'انفال', ['سورة الأنفال']],
    ['s', 'سورة الكهف', ['سورة الكهف']],
    ['s', 'Surah Al Kahf', ['سورة الكهف']],
    ['s', 'yasin', ['سورة يس']],
    ['j', '2', ['الجزء 2']],
    ['j', 'النساء', ['الجزء 5', 'الجزء 6']],
    ['s', '٢', ['سورة البقرة', 'الجزء 2']],
    ['s', 'ظظظظ', []],
  ]
  // The text is typed before the mode is chosen, so changing the mode must run the same query
  // again. '2' gives a surah and a juz in one mode, and the juz alone in the other.
  for (const [mode, typed, rows] of cases) {
    await page.fill('#mIdxQ', typed)
    await page.click(`[data-midx=${mode}]`)
    expect(await texts(page, '#mIdx b'), typed).toEqual(rows)
  }
  expect(await page.textContent('#mIdx')).toBe('لا نتائج')

  const english = await tab({ lang: 'en' })
  await english.fill('#mIdxQ', 'kahf')
  expect(await texts(english, '#mIdx :is(b, small)')).toEqual([
    'Surah Al\u2011Kahf',
    'Meccan · 110 ayat · Page 293',
  ])
})

test('a reading of al-Kahf begins anew with it, and not with the end of the surah before', async () => {
  // The reading starts at page 293 and was left at 304, where the surah ends, so opening it begins
  // again. Page 293 also holds the end of the surah before, and the heading must name al-Kahf all
  // the same.
  const store = { myPos: [{ k: 'u1', n: 'الجمعة', p: 293 }], positions: { u1: 304 } }
  const page = await tab({ store })
  await page.click('[data-pos=u1] [data-open]')
  await expect.poll(() => page.textContent('#rSura')).toBe('سورة الكهف')
})

test('a reading of one’s own is added, read in, and deleted only when asked twice', async () => {
  const read = Object.fromEntries(Array.from({ length: 302 }, (_, i) => [i + 1, 1]))
  const page = await tab({ at: '2026-03-01T12:00', store: { khatmaMax: 604, myKh: { r: read } } })
  // 302 of 604 pages are read, which is 50%, and the next one is 303. The stored khatmaMax of 604
  // must not decide the place, or the reading would seem finished.
  expect(await page.textContent('[data-pos=khatma] small')).toBe('صفحة 303 · سورة الكهف · أتممت 50٪')
  await page.click('#posNew')
  // Pressed with no name yet. The sheet has to stay open, since the name is filled in right after.
  await page.click('#posOk')
  await page.fill('#posN', ' <i>ورد</i> ')
  await page.keyboard.press('Enter')
  expect(await texts(page, '.mreading b')).toEqual(['الحفظ', 'المراجعة', 'القيام', '<i>ورد</i>'])
  // Enter closes the sheet, and the same key press must not go on to open a reading in the list
  // behind it.
  expect([await page.isVisible('#sheet'), await page.isVisible('#reader')]).toEqual([false, false])

  await page.locator('.mreading button.mpill').last().press('Enter')
  await page.waitForSelector('#reader')
  await page.keyboard.press('ArrowLeft')
  await page.clock.runFor(12_000)
  await page.keyboard.press('Escape')
  expect(await page.textContent('.mreading:last-child small')).toBe('صفحة 2 · سورة البقرة من أولها')
  expect(await texts(page, '#mOpen :is(b, small)')).toEqual([
    'كمّل القراءة',
    'صفحة 2 · سورة البقرة · <i>ورد</i>',
  ])

  for (const agree of [false, true]) {
    await page.click('[data-pdel]')
    await page.click(`.question [value=${agree ? 'yes' : 'no'}]`)
    await page.waitForSelector('.question', { state: 'detached' })
    // `+!agree` is the number of readings expected to be left: 1 after no, 0 after yes. The reader
    // must stay closed both times, as the delete button sits in a row that opens it.
    expect([await page.locator('[data-pdel]').count(), await page.isVisible('#reader')]).toEqual([
      +!agree,
      false,
    ])
  }
  // The deleted reading was the last one used. The active place must fall back to the khatma and
  // not point to a reading that is gone.
  expect(await kept(page, 'activePos')).toBe('khatma')
})

test('the tab offers only what exists, and remembers its panel', async () => {
  const page = await tab({ store: { myKh: { r: { 1: 1 }, p: { u: 'juz', n: 1 } } } })
  const offered = () =>
    page.$$eval('#main [data-go]', all => all.every(link => window.__S!.VIEWS[link.dataset.go!]))
  expect(await offered()).toBe(true)
  await page.click('[data-mtab=r]')
  await show(page, 'mushaf')
  expect(await page.locator('[data-mpanel]:visible').getAttribute('data-mpanel')).toBe('r')
  expect(await texts(page, '[data-go=mykh] small')).toEqual([
    'وردك اليوم من صفحة 2 إلى 21',
    'الأجزاء المكتملة 0 / 30',
  ])
})

test('the search view runs a handed query once, and a result opens its page', async () => {
  const page = await tab()
  await show(page, 'find')
  await page.fill('#findIn', 'الصلاة')
  await page.getByText('ابحث عن «الصلاة» في القرآن').click()
  expect(await page.textContent('#qFindInfo')).toMatch(/^وجدنا \d+ آية، وهذه أول 40 منها$/)
  await expect.poll(() => texts(page, '.hit mark')).toEqual(Array(40).fill('الصلاة'))
  // The handed query is used up by the first visit. Opening the view again must give an empty
  // field and no results.
  await show(page, 'search')
  expect([await page.inputValue('#qFind'), await texts(page, '.hit')]).toEqual(['', []])

  await page.fill('#qFind', '<bdi>')
  expect(await page.textContent('#qFindInfo')).toContain('لا توجد نتائج. جرّب كلمة أخرى.')
  await page.fill('#qFind', 'الرقيم')
  expect(await texts(page, '#qFindInfo, .hit small')).toEqual([
    'وجدنا آية واحدة',
    'سورة الكهف · الآية 9 · صفحة 294',
  ])
  await page.click('.hit')
  await expect.poll(() => page.textContent('#pimgNo')).toBe('293 · 294')
})

test('a surah or an ayah that is named in the app’s search is at hand', async () => {
  const page = await open({ view: 'find', lang: 'en' })
  const search = async (typed: string, row: string) => {
    await show(page, 'find')
    await page.fill('#findIn', typed)
    await expect.poll(() => page.locator('#findRes .row b').first().textContent()).toBe(row)
    await page.press('#findIn', 'Enter')
  }
  await search('surah yaseen', 'Surah Ya\u2011Sin')
  // Enter in the app's search leads to the index with the surah already typed in and the field
  // focused, so a second Enter opens the one result.
  await page.waitForSelector('#mIdxQ:focus')
  expect(await texts(page, '#mIdx b')).toEqual(['Surah Ya\u2011Sin'])
  await page.keyboard.press('Enter')
  await expect.poll(() => page.textContent('#pimgNo')).toBe('439 · 440')
  await page.keyboard.press('Escape')

  await search('2:255', 'Surah Al\u2011Baqarah · Ayah 255')
  await page.waitForSelector('.ahl')
})

test('all that was found can be reached', async () => {
  const page = await open({ view: 'search' })
  await page.fill('#qFind', 'موسى')
  // Results come 40 at a time: 40, 80, 120, and the last press adds the remaining 11. The button
  // is not pressed at 131, where it should be gone.
  for (const shown of [40, 80, 120, 131]) {
    await expect.poll(() => page.locator('.hit').count()).toBe(shown)
    if (shown < 131) await page.getByRole('button', { name: 'المزيد' }).click()
  }
  expect(await page.textContent('#qFindInfo')).toBe('وجدنا 131 آية')
  expect(await page.getByRole('button', { name: 'المزيد' }).count()).toBe(0)
  await page.fill('#qFind', 'صبر')
  expect(await texts(page, '#qFindHits h3')).toEqual(['الكلمة نفسها', 'كلمات فيها هذه الحروف'])
  // The typed words run over two ayat, so no single ayah holds them all. The near match is shown
  // under its own heading, with just the part found in ayah 1 marked.
  await page.fill('#qFind', 'والليل إذا يغشى والنهار إذا تجلى')
  expect(await texts(page, '#qFindHits :is(h3, small, mark)')).toEqual([
    'كتابة قريبة',
    'سورة الليل · الآية 1 · صفحة 595',
    'والليل إذا يغشى',
  ])
  await page.fill('#qFind', 'kun fayakun')
  expect(await page.textContent('#qFindInfo')).toContain('فاكتب الكلمة بالعربية')
})

test('the reader’s search ranks under headings, and goes to the ayah', async () => {
  const page = await tab({ lang: 'en' })
  await page.click('#mOpen')
  await page.click('#tFindB')
  const hint = await page.textContent('#rFindInfo')
  const search = async (typed: string, info: string | RegExp, hits: number, headings: string[] = []) => {
    await page.fill('#rFind', typed)
    await expect.poll(() => page.textContent('#rFindInfo')).toMatch(info)
    const listed = async () => [await page.locator('.hit').count(), await texts(page, '#rFindHits h3')]
    await expect.poll(listed).toEqual([hits, headings])
  }
  const ranks = ['The word itself', 'Words that start with it', 'Words with these letters']
  await search('صبر', /^Found \d+ ayat, closest first \(first 60 shown\)$/, 60, ranks)
  // One letter is too little to search for. The field goes back to the hint read at the start, and
  // the results before it are cleared.
  await search('ص', hint!, 0)
  await search('لا تأخذه سنة', /^Found 1 ayah$/, 1)
  await page.click('.hit')
  await page.waitForSelector('.ahl')
  expect([await page.textContent('#pimgNo'), await page.isVisible('#sheet')]).toEqual(['41 · 42', false])
})

test('notes: in the order of the pages, as text whatever they hold, and never lost unsaid', async () => {
  const hostile = '</textarea><img src=x>\nسورة الكهف'
  // Three entries are no notes to show: a key that is not a number, page 605 beyond the last page,
  // 604, and a value that is not text. The rest must come by number, 9 before 10 before 100.
  const notes = { 100: 'c', 9: hostile, 10: 'b', '"><i>': 'x', 605: 'x', 11: { a: 1 } }
  const page = await tab({ lang: 'en', store: { notes, mTab: 'r' } })
  await page.click('[data-go=notes]')
  await expect.poll(() => texts(page, '.pagenote b')).toEqual(['Page 9', 'Page 10', 'Page 100'])
  expect(await page.textContent('.pagenote p')).toBe(hostile)

  await page.click('[data-open="9"]')
  const write = async () => {
    await page.click('#tMoreB')
    await page.click('#rtNote')
  }
  await write()
  expect(await page.inputValue('#noteText')).toBe(hostile)
  await page.fill('#noteText', ' \n ')
  // In the field the arrow must move the caret and not turn the page behind it. The blank text
  // then deletes the note of page 9, and the store is left with the two other proper notes.
  await page.keyboard.press('ArrowLeft')
  await page.click('#noteSave')
  expect(await kept(page, 'notes')).toEqual({ 10: 'b', 100: 'c' })
  expect(await texts(page, '.pagenote b')).toEqual(['Page 10', 'Page 100'])

  await write()
  await refuseWrites(page)
  await page.fill('#noteText', 'mine')
  await page.click('#noteSave')
  expect(await page.textContent('#toast')).toMatch(/^Could not save/)
  // When saving fails, the sheet stays open with the text in it. After closing, the text is listed
  // as a draft, so it is still within reach.
  expect([await page.isVisible('#noteText'), await page.inputValue('#noteText')]).toEqual([true, 'mine'])
  await page.click('#sheet [data-close]')
  await expect
    .poll(() => texts(page, '.pagenote p'))
    .toEqual(['This draft is not saved yet.', 'mine', 'b', 'c'])
})

test('large print keeps its size within bounds, and the basmala where it belongs', async () => {
  const page = await open({ view: 'bigq', store: { bigq: { s: '"><i>', fs: 62 } } })
  const size = () => page.$eval('#bigText .q', text => getComputedStyle(text).fontSize)
  for (let i = 0; i < 2; i++) await page.click('[data-size="4"]')
  // From 62, two steps of 4 would give 70, but the size stops at 64. The stored surah is no
  // number, so the view falls back to the first one, where the button to the one before is
  // disabled.
  expect([await size(), await page.isDisabled('[data-sura="0"]')]).toEqual(['64px', true])
  // In the first surah the basmala is itself an ayah and is among the seven numbers, so none
  // stands above it. Surah 2 has one above it, and surah 9 has none.
  expect([await page.locator('.basmala').count(), await page.locator('.ayno').count()]).toEqual([0, 7])
  await page.click('[data-sura="2"]')
  expect([await page.locator('.basmala').count(), await page.evaluate('scrollY')]).toEqual([1, 0])
  await page.selectOption('#bigSura', '9')
  expect([await page.locator('.basmala').count(), await kept(page, 'bigq')]).toEqual([0, { s: 9, fs: 64 }])
})

test('the verse to reflect on opens only with its list; it changes with the local date', async () => {
  const page = await tab({
    lang: 'en',
    at: '2026-07-01T00:30:00+01:00',
    timezoneId: 'Europe/London',
    errors: /Not loaded/,
  })
  await page.route('**/tadabbur.json', route => route.fulfill({ status: 404 }))
  await page.reload()
  await page.waitForSelector('body[data-v]')
  await show(page, 'tadabbur')
  expect(await page.textContent('#toast')).toMatch(/^This page could not be opened/)

  // 1 July is day 182, and (182 + 2026 × 366) mod 3 is 2
  const json = [{ a: [1, 1] }, { a: [1, 2] }, { a: [94, 5, 6], r: { en: '<r>', ar: 'ر' }, q: { ar: 'س' } }]
  // The route registered last is the one that answers, so this replaces the 404 from before. The
  // hash set next makes the reload open the view directly.
  await page.route('**/tadabbur.json', route => route.fulfill({ json }))
  await page.evaluate(() => history.replaceState(null, '', '#tadabbur'))
  await page.reload()
  await expect.poll(() => page.textContent('.tdb .ref')).toBe('Surah Ash\u2011Sharh · Ayat 5-6')
  // The remark exists in both languages and is shown in English, as plain text although it looks
  // like a tag. The question exists in Arabic alone and is shown in that.
  expect(await texts(page, '.tdb .ayno, .tdb > p')).toEqual(['﴿5﴾', '﴿6﴾', '<r>', 'س', ''])
  expect(await page.textContent('.tdb .enmean')).toMatch(/with hardship.*with hardship/)

  for (const text of ['first thought', ' ', 'second', 'second']) {
    await page.fill('#tdbText', text)
    await page.click('#tdbSave')
  }
  expect(await kept(page, 'tdbDone')).toEqual({ '2026-07-01': 'second' })
  // The day's answer holds the last text, while the page's note collects each new one. The blank
  // save adds nothing, and saving 'second' again does not repeat it.
  expect(await kept(page, 'notes')).toEqual({ 596: '﴿Ash-Sharh 5﴾ first thought\n\n﴿Ash-Sharh 5﴾ second' })
  expect(await kept(page, 'drafts'), 'what was saved is no draft').toEqual({})
  await refuseWrites(page)
  await page.click('#tdbSave')
  expect(await page.textContent('#toast')).toMatch(/^Could not save/)

  // One day on, the remainder goes from 2 to 0, which is the first entry. The page was not
  // reloaded, and the field must be empty, not filled with yesterday's text.
  await page.clock.setSystemTime('2026-07-02T00:00:01+01:00')
  await show(page, 'tadabbur')
  expect([await page.textContent('.tdb .ref'), await page.inputValue('#tdbText')]).toEqual([
    'Surah Al\u2011Fatihah · Ayah 1',
    '',
  ])
})
