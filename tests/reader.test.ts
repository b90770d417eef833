/*
 * Drives the page reader in a real browser by key, mouse and search, and compares what it shows
 * and stores with the data files of the app. Each test opens a page of its own, but the steps
 * inside a test build on one another, so their order matters. Pages turn with a delay, which is
 * why the pages on show are polled for, and a check that reads something once comes after such a
 * wait or after an action that must take effect at once. Where time itself counts, the page's
 * clock is moved by hand.
 */
import { readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import type { Quran, Word } from '../app/quran/model'
import { open } from './open'
import { covers, jump, layout, reading, showing, stored, until, wordsOn } from './reading'

const quran: Quran = JSON.parse(readFileSync('app/public/quran.json', 'utf8'))

test('a reading: from the index to al-Kahf, on by key and tap, a word, a colour, a search, and back', async () => {
  const page = await open({ view: 'mushaf', at: '2026-03-01T12:00:00' })
  await page.click('#mIdx [data-open]:has-text("سورة الكهف")')
  await showing(page, 293, 294)
  // the page opens with the last surah's end
  expect(await page.locator('.rname').allTextContents()).toEqual([
    'سورة الكهف',
    'الجزء الخامس عشر',
    '293 · 294',
  ])
  await page.keyboard.press('ArrowLeft')
  await showing(page, 295, 296)
  // A click near the left edge goes on, as the left arrow key does, and one near the right edge
  // goes back.
  await page.mouse.click(60, 400)
  await showing(page, 297, 298)
  await page.mouse.click(1220, 400)
  await showing(page, 295, 296)

  const word = (await wordsOn(page, 296)).filter(({ ayah }) => ayah === '18:24')[5]
  await page.mouse.move(word.x, word.y)
  await page.mouse.down()
  // The text is read while the button is still down, so holding the press has to be enough to open
  // the sheet. Letting go must not close it, since the next steps use it.
  expect(await page.textContent('#wpWord .q')).toBe(word.text)
  await page.mouse.up()
  await covers(page, '.ahl', 296, '18:24')
  await page.click('#wpAyah')
  await page.click('[data-colour="1"]')
  await covers(page, '.aycm', 296, '18:24')
  expect(await stored(page, 'ayc')).toEqual({ '18:24': 1 })
  // Twelve seconds pass on 295 and 296 before the search leads away. After the reload the button
  // has to lead back there, and not to 41, which was opened last.
  await page.clock.runFor(12_000)

  await page.click('#tFindB')
  await page.fill('#rFind', 'لا تأخذه سنة ولا نوم')
  await page.click('#rFindHits .hit')
  await showing(page, 41, 42)
  await covers(page, '.ahl', 42, '2:255')

  await page.click('#rClose')
  expect(await page.isVisible('#reader')).toBe(false)
  await page.reload()
  await page.click('#mOpen')
  await showing(page, 295, 296)
  await until(() => page.textContent('#rSura')).toBe('سورة الكهف')
})

test('with two pages the opening ones stand alone and none is skipped, either way', async () => {
  const page = await reading(1)
  // From page 3 on, a pair starts with an odd number. Going back drops the pair already on show
  // and ends with [1] twice: one more press on the first page must change nothing.
  const walk = [[1], [2], [3, 4], [5, 6]]
  for (const [key, steps] of [
    ['ArrowLeft', walk.slice(1)],
    ['ArrowRight', [...walk.toReversed().slice(1), [1]]],
  ] as const)
    for (const pages of steps) {
      await page.keyboard.press(key)
      await showing(page, ...pages)
    }
  // A number past the end leads to the last pair, and a further press forward stays there.
  await jump(page, 700)
  await page.keyboard.press('ArrowLeft')
  await showing(page, 603, 604)
})

test('each of the 604 pages has one name, that of the surah it opens with', async () => {
  const page = await reading(106, { store: { spread: false } })
  // The first entry of a page begins with its surah number. Surahs are numbered from 1 but the
  // list starts at 0, hence the minus one.
  const first = quran.pages.map(([[surah]]) => `سورة ${quran.surahs[surah - 1][1]}`)
  await until(() => page.textContent('#rSura')).toBe('سورة النساء')
  for (const button of ['#tMoreB', '#rtMarks', '#markAdd']) await page.click(button)
  expect(await page.inputValue('#markName')).toBe('سورة النساء')
  await page.keyboard.press('Escape')
  for (const button of ['#tMoreB', '#rtScrub']) await page.click(button)
  const named = await page.$eval('#scrub', (slider: HTMLInputElement) =>
    Array.from({ length: 604 }, (_, i) => {
      // Setting the value from a script fires no event, so the input event is sent by hand. The
      // name is read straight after it, which works because the label is updated within that
      // event.
      slider.valueAsNumber = i + 1
      slider.dispatchEvent(new Event('input'))
      return document.querySelector('#scrubPlace')!.textContent!.split(' · ')[0]
    }),
  )
  expect(named).toEqual(first)
})

test('arrows typed in a field turn no page, and a wrong number keeps the index open', async () => {
  const page = await reading(50)
  await page.click('#rSura')
  await page.click('[data-idx="p"]')
  await page.fill('#idxP', '605')
  // The field still has the focus from being filled. Had the key reached the reader, 49 and 50
  // would no longer be on show below.
  await page.keyboard.press('ArrowLeft')
  await page.click('#idxGo')
  expect(await page.textContent('#toast')).toBe('اكتب رقم من 1 لـ 604')
  await showing(page, 49, 50)
  // or Firefox adds to the number that stands there
  await page.fill('#idxP', '')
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
  // No click on the slider comes first, so it must have taken the focus when it opened. End goes
  // to 604, and the right arrow counts down here: 603, then 602, whose pair is 601 and 602.
  for (const key of ['End', 'ArrowRight', 'ArrowRight', 'Enter']) await page.keyboard.press(key)
  await showing(page, 601, 602)
  await page.click('#rSura')
  await page.click('.leads:has-text("سورة الناس")')
  await until(() => page.textContent('#rSura')).toBe('سورة الناس')
  await page.click('#tFindB')
  await page.keyboard.type('الصبر')
  expect(await page.inputValue('#rFind')).toBe('الصبر')
})

test('by keys alone: in, the bars away, what the page is, and back to the button that led in', async () => {
  const page = await open({
    view: 'mushaf',
    store: { lpTip: true, spread: false, lastRead: { p: 62, k: 'khatma' } },
  })
  const focused = () => page.evaluate(() => document.activeElement?.id)
  await page.focus('#mOpen')
  await page.keyboard.press('Enter')
  await showing(page, 62)
  expect(await focused()).toBe('reader')
  await page.keyboard.press('Enter')
  await page.focus('[data-mh="j"]')
  await page.keyboard.press('Enter')
  // the page opens with the last ayah of the juz before
  expect(await page.innerText('.pagefacts')).toMatch(/7 من 60.*الربع الأول من الحزب · 1 من 8/s)
  await page.click('#mhJ')
  await covers(page, '.ahl', 62, '3:93')
  await page.keyboard.press('Escape')
  await until(focused).toBe('mOpen')
})

test('large writing scrolls by key, and a double click on a typed word leaves its sheet open', async () => {
  const page = await reading(3, { store: { rdZoom: 2.1 } })
  // The first click opens the sheet of the word; the second must not count as a click beside it
  // that closes it again.
  await page.dblclick('#mp .w')
  expect(await page.isVisible('#wpWord')).toBe(true)
  await page.keyboard.press('Escape')
  await page.keyboard.press('PageDown')
  await until(() => page.$eval('#mp', text => text.scrollTop)).toBeGreaterThan(300)
})

test('the typed page keeps its fifteen lines inside the stage, with and without the bars', async () => {
  const page = await reading(293, { width: 400, store: { mushafText: true } })
  const fit = () =>
    page.$$eval('#mp .ln', lines => {
      const below = document.querySelector('#stage')!.getBoundingClientRect().bottom
      // With no lines at all the rest would be the whole height down to the stage's lower edge,
      // far over 20, so an empty page cannot pass as fitting.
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
  // Counted from 0, entry 293 is page 294, the one just turned to. From there it is the first
  // line, its third word and the text of that word.
  expect(await page.textContent('#wpWord .q')).toBe((layout[293][0][1] as Word[])[2][2])
})

test('notes, recent pages and reading time follow the reading', async () => {
  // The stored reading time is deliberately not a record of days; the count at the end must work
  // all the same.
  const page = await reading(19, { at: '2026-03-01T12:00:00', store: { lpTip: false, readT: 'broken' } })
  await showing(page, 19, 20)
  // From here on the clock stands still except when it is run by hand, so the waits and the
  // seconds below are exact.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 10_000))
  expect(await stored(page, 'lpTip')).toBe(true)
  const noteAfter = async (key: string, ...pages: number[]) => {
    // The wait before the key lets an earlier note go away, so that a note seen afterwards belongs
    // to this turn. The result is its text, or false when none is visible.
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
  // Newest first, and a short look does not count: 175 and the second visit to 21 had 400 ms on
  // the clock, while 173, 23 and the first visit to 21 had at least 3100.
  expect(recent.slice(0, 3)).toEqual([173, 23, 21])

  const seconds = async () => (await stored(page, 'readT'))['2026-03-01'] ?? 0
  const before = await seconds()
  await page.clock.runFor(60_000)
  await page.keyboard.press('Escape')
  await page.clock.runFor(60_000)
  // Two minutes pass but the reader is open for the first alone, so exactly 60 seconds are added.
  expect((await seconds()) - before).toBe(60)
})

test('a screen lock that arrives after the closing is given back at once', async () => {
  const page = await open({ view: 'mushaf' })
  // The lock is granted when the test calls grant, which lets the reader close first. The final 0
  // is needed because Playwright calls a function that an evaluated string results in, and would
  // then wait for a promise that nobody fulfils.
  await page.evaluate(`navigator.wakeLock.request = () => new Promise(give => {
    window.grant = () => give({ addEventListener() {}, release: async () => (window.released = true) })
  }); 0`)
  await jump(page, 3)
  await page.keyboard.press('Escape')
  await page.evaluate('grant()')
  await until(() => page.evaluate('window.released')).toBe(true)
})
