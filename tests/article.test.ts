/** The stories and the Seerah, read in the article reader. */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { foreignLeft } from '../tools/texts/views'
import { hold, kept, open } from './open'

const story = (i: number) => `.story[data-bkpr="${i}"]`

/** How far under the window's top edge a section begins. */
const top = (page: Page, k: number) =>
  page.evaluate(
    at => Math.round(document.querySelectorAll('#artPage section')[at]?.getBoundingClientRect().top),
    k,
  )

/** Waits until the section stands under the bar. */
const standsAt = (page: Page, k: number) =>
  expect.poll(async () => Math.abs((await top(page, k)) - 56)).toBeLessThan(3)

/**
 * The article scrolls inside its own element, so scrolling the window would not move it.
 */
const toEnd = (page: Page) => page.$eval('#artPage', article => article.scrollTo(0, article.scrollHeight))
/**
 * Pairs the section kept for a story with its mark as finished, which is null until the end has
 * been reached.
 */
const record = (page: Page, i: number) => Promise.all([`art:${i}`, `bkd:pr${i}`].map(key => kept(page, key)))

test('a story is read into, left, taken up again after a restart and finished', async () => {
  const page = await open({ view: 'prophets' })
  await page.waitForSelector(`${story(10)} >> text=8 مشاهد`)
  await page.click(story(10))
  await page.click('.contents [data-section="3"]')
  // While the section is not there yet, its distance is NaN, which is not less than 3, so standsAt
  // goes on polling.
  await standsAt(page, 3)
  // The place is stored only after a pause in scrolling, hence the poll.
  await expect.poll(() => record(page, 10)).toEqual([3, null])

  await page.click('#artSize')
  await page.click('[data-fs="25"]')
  expect(await page.$eval('section .prose p', p => getComputedStyle(p).fontSize)).toBe('25px')
  // Larger letters lengthen everything above the section, so the article has to correct its scroll
  // position to keep it under the bar.
  await standsAt(page, 3)
  // One Escape closes one layer: first the sheet, with the article still open, then the article.
  await page.keyboard.press('Escape')
  expect([await page.isVisible('#sheet'), await page.isVisible('#article')]).toEqual([false, true])
  await page.keyboard.press('Escape')
  expect(await page.innerText('#styGo')).toMatch(/تابع من حيث وقفت\s+يوسف\s+المشهد 3 من 8/)
  // The focus returns to the card that opened the story, so someone using the keyboard does not
  // lose his place in the list.
  expect(await page.$eval(story(10), card => card === document.activeElement)).toBe(true)

  await page.reload()
  await page.click('#styGo')
  await page.waitForSelector('#artPage .ayat')
  // Fonts that arrive late change the height of the lines, so positions are measured only once
  // they are loaded.
  await page.evaluate(() => document.fonts.ready)
  await standsAt(page, 3)
  expect(await page.$eval('section .prose p', p => getComputedStyle(p).fontSize)).toBe('25px')

  // on to the next story at once, before the pause after which a place is kept
  await page.$eval('#artPage', article => {
    // Scroll and click run in one evaluate, with no round trip between them in which the pause
    // could pass.
    article.scrollTo(0, article.scrollHeight)
    article.querySelector<HTMLElement>('.onward')!.click()
  })
  expect(await page.textContent('#artTitle')).toBe('أيوب')
  await page.click('#artBack')
  // Story 10 has 8 scenes and counts as finished although it was left at once. Story 11 was only
  // opened, so it has its beginning and no mark.
  expect([await record(page, 10), await record(page, 11)]).toEqual([
    [8, 1],
    [0, null],
  ])
  expect(await page.textContent('.journey h2')).toBe('قرأت 1 من 25 قصة')
  await page.click('[data-fl="done"]')
  expect(await page.locator('.story:visible b').allTextContents()).toEqual(['يوسف'])
  await page.click('[data-fl="ul"]')
  // The name is found despite the leading space and the missing hamza.
  await page.fill('#styFind', ' ابراهيم')
  expect(await page.locator('.story:visible b').allTextContents()).toEqual(['إبراهيم'])
})

test('the back key closes a sheet, then the article and nothing else, then the page', async () => {
  const page = await open({ view: 'library' })
  // Going from the library to the Seerah gives the last step back a page to return to.
  await page.evaluate(() => window.__S!.show('seerah'))
  await page.click('[data-bksr="2"]')
  await standsAt(page, 2)
  await page.click('#artIndex')
  const state = async () => [
    await page.isVisible('#sheet'),
    await page.isVisible('#article'),
    await page.getAttribute('body', 'data-v'),
  ]
  // Each row is the state after one more step back: sheet closed, article closed, then the
  // library.
  for (const after of [
    [false, true, 'seerah'],
    [false, false, 'seerah'],
    [false, false, 'library'],
  ]) {
    await page.evaluate(() => history.back())
    // history.back() returns before the navigation has happened, so the state is polled.
    await expect.poll(state).toEqual(after)
  }
  await page.evaluate(() => window.__S!.show('seerah'))
  expect(await page.innerText('#srOpen')).toBe('تابع القراءة')
  await page.click('#srOpen')
  await standsAt(page, 2)
  await toEnd(page)
  await page.keyboard.press('Escape')
  // Once the end is reached the button offers a fresh start instead of going on.
  expect(await page.innerText('#srOpen')).toBe('اقرأ السيرة')
})

test('the line that is read stays at any size of the text, and the Seerah goes on at its station', async () => {
  const page = await open({ view: 'seerah', width: 400, at: '2026-04-07T12:00Z' })
  /** The station in view, and the share of its text that is above the bar. */
  const line = () =>
    page.evaluate(() => {
      const all = [...document.querySelectorAll('.station p:last-child')]
      // The first text whose lower edge is below the bar, 56 pixels down, is the one being read.
      const k = all.findIndex(text => text.getBoundingClientRect().bottom > 56)
      const { top, height } = all[k].getBoundingClientRect()
      // The whole part is the station and the fraction is how much of its text has passed. If text
      // 7 is 200 high and its top is at 6, then 50 of 200 are hidden and the result is 7.25.
      return k + Math.max(0, 56 - top) / height
    })
  await page.click('#srOpen')
  await page.$$eval('.station', all => all[7].scrollIntoView({ block: 'start' }))
  await page.$eval('#artPage', article => article.scrollBy(0, 420))
  const before = await line()
  await page.click('#artSize')
  for (const size of [25, 16, 19]) {
    await page.click(`[data-fs="${size}"]`)
    // One decimal allows a difference of less than 0.05, a twentieth of the station's text. A
    // fixed number of pixels would not do, as the text changes height with its size.
    expect(await line(), `${size}`).toBeCloseTo(before, 1)
  }
  await page.keyboard.press('Escape')
  // The article takes the focus back from the sheet, so the keys act on it again.
  expect(await page.$eval('#artPage', article => article === document.activeElement)).toBe(true)
  await page.keyboard.press('Escape')
  // The section kept is 0, yet the button offers to go on, so a place within the first section
  // counts as begun.
  expect([await kept(page, 'art:sr'), await page.innerText('#srOpen')]).toEqual([0, 'تابع القراءة'])
  await page.click('#srOpen')
  await expect
    .poll(() => page.$$eval('.station', all => Math.round(all[7].getBoundingClientRect().top)))
    .toBe(56)
})

test('what the search looks up in the Seerah takes nobody’s place there, until he reads on', async () => {
  const page = await open({ view: 'find', store: { 'art:sr': 3, 'art:sr:station': 5 } })
  const place = () => Promise.all(['art:sr', 'art:sr:station'].map(key => kept(page, key)))
  /** Scrolls to a station, 0 being the very top, and stays until its place would be kept. */
  const stayAt = (station: number) =>
    page.$eval(
      '#artPage',
      (article, at) =>
        new Promise(done => {
          // The listener is set before scrolling, and 420 ms from the first scroll event outlast
          // the pause after which a place is kept. A target where the article already stands fires
          // no event, and the promise would then never resolve.
          article.addEventListener('scroll', () => setTimeout(done, 420), { once: true })
          if (at) article.querySelectorAll('.station')[at - 1].scrollIntoView()
          else article.scrollTo(0, 0)
        }),
      station,
    )
  await page.fill('#findIn', 'حلف الفضول')
  // Each row gives the stops made after opening the search result, then the section and station
  // stored afterwards. A stop at station 9, or back at the top, keeps the old place; going down
  // from the top to 4, or on to 10, replaces it.
  for (const [stations, after] of [
    [[9], [3, 5]],
    [[0], [3, 5]],
    [
      [0, 4],
      [0, 4],
    ],
    [[10], [0, 10]],
  ]) {
    await page.click('[data-go=seerah][data-arg]')
    await page.waitForSelector('.station .found')
    await page.evaluate(() => document.fonts.ready)
    for (const station of stations) await stayAt(station)
    await page.click('#artBack')
    await expect.poll(place, { message: `${stations}` }).toEqual(after)
  }
  await page.click('[data-go=seerah][data-arg]')
  await page.click('#artIndex')
  // A section picked from the contents is his own choice, so it replaces the kept place at once,
  // even though the search opened the article.
  await page.click('#sheet [data-section="0"]')
  await expect.poll(place, { message: 'a section that he chooses' }).toEqual([0, 0])
})

test('a story that is opened before its file has come loses nothing, and goes to its place then', async () => {
  const page = await open({ store: { 'art:13': 4, 'sty:13': 14, 'styn:13': 38 } })
  // Holds back the answer for the stories until file() is called, so the article is first opened
  // without its text.
  const file = await hold(page, 'prophets-ar.json')
  await page.evaluate(() => window.__S!.show('prophets'))
  await page.click(story(13))
  // Without text the article is already at its end. That must neither mark the story as finished
  // nor overwrite section 4.
  await toEnd(page)
  await page.keyboard.press('Escape')
  expect(await record(page, 13)).toEqual([4, null])
  await page.click(story(13))
  await file()
  await standsAt(page, 4)
})

test('in English the stories lead on to the Mushaf, a quiz and the Seerah, and hold no Arabic but the Quran', async () => {
  const page = await open({ view: 'prophets', lang: 'en', debug: true })
  await page.click(story(23))
  await page.waitForSelector('#artPage .meant')
  await page.click('[data-surah]')
  await page.waitForSelector('#reader:visible')
  expect(await page.isVisible('#article')).toBe(false)
  await page.keyboard.press('Escape')

  await page.click(story(23))
  // Each title is what the onward button leads to: the first pass starts in story 23, the second
  // in the story reached by the first, and it ends in the Seerah.
  for (const title of ['Muhammad ﷺ', 'Seerah']) {
    await page.click('#artIndex')
    // Runs while the contents are open, so their headings are searched for Arabic as well.
    expect(await page.evaluate(foreignLeft)).toEqual([])
    // The last row leads to the last section, where the button to the next text stands.
    await page.click('#sheet .row:last-child')
    await page.click('.onward')
    expect(await page.textContent('#artTitle')).toBe(title)
  }
  expect(await page.evaluate(foreignLeft)).toEqual([])
  await page.keyboard.press('Escape')

  await page.click(story(0))
  await page.click('[data-quiz]')
  await page.waitForSelector('body[data-v="game"] .opt')
  expect(await page.isVisible('#article')).toBe(false)
})
