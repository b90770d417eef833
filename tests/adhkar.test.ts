/** The adhkar's tab, a group counted to its end, and the tasbih. */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { TIMES } from '../app/adhkar/counts'
import { inChromium, kept, open, type Start } from './open'

const DAY = '2026-04-07'
/**
 * Opens the app at 06:30 in Riyadh on DAY. `store` is merged after `...start`, so a test can add
 * stored values without losing dzLevel 'full', and can still replace it by passing its own
 * dzLevel.
 */
const morning = (start: Start = {}) =>
  open({
    timezoneId: 'Asia/Riyadh',
    at: `${DAY}T06:30:00+03:00`,
    ...start,
    store: { dzLevel: 'full', ...start.store },
  })

/**
 * page.evaluate takes a single argument, so view and arg travel as a pair.
 */
const show = (page: Page, view: string, arg?: string) =>
  page.evaluate(([key, arg]) => window.__S!.show(key!, arg), [view, arg])
const front = (page: Page) => page.getAttribute('.dz.cur', 'data-i')
/**
 * Gives the data-i of the card that holds the focus, or undefined when the focus is outside the
 * cards.
 */
const focused = (page: Page) =>
  page.evaluate(() => document.activeElement?.closest<HTMLElement>('.dz')?.dataset.i)

/** Once the passages stand, the cards are not drawn again. */
async function group(id: string, start?: Start) {
  const page = await morning({ view: 'adhkarCat', ...start })
  await page.waitForSelector('.dz .q, .dz .tx', { state: 'attached' })
  // Showing the group before the last centred .ref is gone could replace cards that a test has
  // already pressed, so both waits come before show.
  await page.waitForFunction(() => !document.querySelector('.dz .ref.center'))
  await show(page, 'adhkarCat', id)
  return page
}

test('a press just after the next card has come was meant for the last one', async () => {
  const page = await group('salah')
  // With the clock paused, time moves only through runFor, so the gap between two presses is exact
  // however slow the machine is.
  await page.clock.pauseAt(`${DAY}T07:00:00+03:00`)
  const [times] = TIMES.salah
  await page.click('.dz.cur .words', { clickCount: times })
  await page.clock.runFor(450)
  // The first pass presses right after the 450 ms that bring card 1, and nothing is added. After
  // 500 ms more, the same press in the second pass counts as the first of card 1.
  for (const counted of [{ 0: times }, { 0: times, 1: 1 }]) {
    await page.click('.dz.cur .words')
    expect([await front(page), await kept(page, `dz:${DAY}:salah`)]).toEqual(['1', counted])
    await page.clock.runFor(500)
  }
})

test('the morning adhkar, by mouse and by keys, through a restart, to the celebration and past midnight', async () => {
  const page = await morning({ store: { dzLevel: '', profile: { g: 'f' } } })
  await page.waitForSelector('.dailyc .q')
  await page.click('.nowcard[data-arg="sabah"]')
  await page.click('[data-level="full"]')
  // Works through the given entries, checking that each is in front before pressing it as often as
  // TIMES.sabah asks. The 450 ms bring the next card and the 500 ms outlast the time in which a
  // press is still ignored; without them the first press on the next card would be lost.
  const say = async (entries: number[], press: (times: number) => Promise<void>) => {
    for (const i of entries) {
      expect(await front(page)).toBe(String(i))
      await press(TIMES.sabah[i])
      await page.clock.fastForward(450)
      await page.clock.fastForward(500)
    }
  }
  const all = [...TIMES.sabah.keys()]
  await say(all.slice(0, 7), clickCount => page.click('.dz.cur .words', { clickCount }))
  // One press on entry 7, left unfinished on purpose, so that the reload has a partial count to
  // bring back: of its 4 times, 3 remain on the ring.
  await page.click('.dz.cur .ring')

  await page.reload()
  await page.waitForSelector('.dailyc .q')
  await page.click('.nowcard')
  // The position counts from one, so entry 7 reads as 8 of 24.
  await expect.poll(() => page.textContent('#dzPos')).toBe('8 من 24')
  expect(await page.textContent('.dz.cur .ring b')).toBe('3')
  await page.keyboard.down('Enter')
  // A second down without an up between them arrives as a key repeat, which must not count. The
  // two downs together take the ring from 3 to 2.
  await page.keyboard.down('Enter')
  await page.keyboard.up('Enter')
  expect(await page.textContent('.dz.cur .ring b'), 'a key that is held').toBe('2')
  // These two presses take entry 7 from 2 to 0, and the two waits then bring entry 8 to the front,
  // where say expects it.
  for (const key of ['Enter', 'Space']) await page.keyboard.press(key)
  for (const ms of [450, 500]) await page.clock.fastForward(ms)
  await say(all.slice(8), times => page.keyboard.type(' '.repeat(times)))

  // The s flag lets the dot match line breaks between the parts of the cheer.
  expect(await page.textContent('.cheer')).toMatch(/أحسنتِ!أتممتِ أذكار الصباح.*سُجّل لك/s)
  // The total includes what was pressed before the reload. It is the figure that the later press
  // on Space must leave alone.
  expect([await kept(page, `dzDone:${DAY}`), await kept(page, 'dzTotal')]).toEqual([['sabah'], 353])
  await page.click('.cheer .btn')
  await page.clock.fastForward(400)
  // The group is finished, so Space must neither bring the cheer back nor raise the total.
  await page.keyboard.press('Space')
  expect([await page.locator('.cheer').count(), await kept(page, 'dzTotal')]).toEqual([0, 353])
  await show(page, 'today')
  expect(await page.locator('.nowcard[data-arg]').count()).toBe(0)

  await show(page, 'adhkarCat', 'sabah')
  // setSystemTime changes the date without running timers, so the first key after midnight meets a
  // page still drawn for the day before.
  await page.clock.setSystemTime(new Date('2026-04-08T00:00:30+03:00'))
  // Arabic runs from right to left, so the left arrow goes on to the next card, here entry 1.
  await page.keyboard.press('ArrowLeft')
  await page.keyboard.press('Space')
  // The press is stored under the new date and holds nothing of yesterday's finished counts.
  expect(await kept(page, 'dz:2026-04-08:sabah')).toEqual({ 1: 1 })
  expect(await page.locator('.dz.done').count()).toBe(0)

  await page.clock.fastForward('24:00:00')
  // This time no key is pressed: the page has to notice the new day by itself, hence the poll.
  // Entry 1 is back at its full 3, without yesterday's press.
  await expect.poll(() => page.textContent('#dzPos'), { message: 'left open overnight' }).toBe('1 من 24')
  expect(await page.textContent('.dz[data-i="1"] .ring b')).toBe('3')
}, 400_000)

test('in the list a press keeps scroll and focus, and only the words and the ring count', async () => {
  // A window 600 high leaves the list something to scroll; `top > 0` below proves that it did, as
  // an unchanged 0 would show nothing.
  const page = await group('baqiyat', { height: 600, store: { dzMode2: 'list' } })
  const card = '.dz[data-i="3"]'
  // Centred beforehand, the card needs no scrolling by Playwright when it is clicked, so a change
  // in scrollY could come only from the app.
  await page.locator(`${card} .ring`).evaluate(one => one.scrollIntoView({ block: 'center' }))
  const top = await page.evaluate(() => scrollY)
  await page.click(`${card} .words`)
  expect([await page.textContent('#toast'), await kept(page, 'palms')]).toEqual(['وسام جديد: أول غرسة 🌴', 1])
  // it still moves from the first press
  await page.click(`${card} .ring`, { force: true })
  await page.keyboard.press('Space')
  expect([top > 0, await page.evaluate(() => scrollY), await focused(page)]).toEqual([true, top, '3'])

  // Neither the source nor the star may count. The 3 expected below are the presses on the words,
  // on the ring and on Space.
  await page.click(`${card} .ref`)
  await page.click(`${card} [data-fav]`)
  expect(await kept(page, 'favs')).toMatchObject([{ id: 'dz:baqiyat:3', k: 'dhikr' }])
  // The star has the focus after its click, so Enter presses the star again and takes the
  // favourite off instead of counting the card.
  await page.keyboard.press('Enter')
  expect([await kept(page, 'favs'), await kept(page, `dz:${DAY}:baqiyat`)]).toEqual([[], { 3: 3 }])
  await page.click(`${card} [data-picture]`)
  await page.waitForSelector('#shImg[alt*="الترمذي"]', { state: 'attached' })
  // Opening the picture adds no count either: the palms match the three presses.
  expect(await kept(page, 'palms')).toBe(3)
})

test("a beginner's path in English: the week's share, its meaning, and buttons that act on what is shown", async () => {
  // From 30 March to the morning of 7 April is 8 full days: one week is over, so it is week 2, and
  // 6 days remain until day 14.
  const begun = +new Date('2026-03-30T00:00+03:00')
  const page = await group('sabah', { lang: 'en', store: { dzLevel: 'begin', 'dzBegStart:sabah': begun } })
  expect((await page.innerText('.dzpath')).split(/\n+/)).toEqual([
    'The gradual path · Week 2',
    '2 of 24',
    'A new dhikr in 6 days; keep firm what you have.',
    'I read the full adhkar',
  ])
  expect(await page.locator('.dz.cur .enmean').allTextContents()).toEqual([
    'Subhânallâhi wa bihamdih',
    'Glory be to Allah, and praise be to Him.',
  ])
  expect(await page.locator('[data-listen], [data-voice], #dzAuto').count()).toBe(0)
  await page.click('.dz.cur [data-fav]')
  // The favourite is named by the entry's index in the whole group, 21, and not by its place in
  // the beginner's share.
  expect(await kept(page, 'favs')).toMatchObject([{ id: 'dz:sabah:21' }])
  await page.click('[data-level="full"]')
  expect(await page.textContent('#dzPos')).toBe('1 of 24')
})

inChromium('a swipe turns the card and never counts', async () => {
  const page = await group('karb', { hasTouch: true, width: 400 })
  // Playwright's own touchscreen only taps, so the drag is sent through the DevTools protocol,
  // which ties this test to Chromium.
  const device = await page.context().newCDPSession(page)
  // The first x puts the finger down and the later ones move it. A touchEnd carries no points,
  // since no finger is left on the screen.
  const swipe = async (...xs: number[]) => {
    for (const [i, x] of xs.entries())
      await device.send('Input.dispatchTouchEvent', {
        type: i ? 'touchMove' : 'touchStart',
        touchPoints: [{ x, y: 420 }],
      })
    await device.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
    await page.clock.fastForward(300)
  }
  // A swipe to the left goes back in Arabic, and the first card has none before it, so card 0
  // stays.
  await swipe(300, 250, 150)
  expect(await front(page)).toBe('0')
  await swipe(100, 150, 250)
  await expect.poll(() => front(page)).toBe('1')
  // Null means that no total was ever written, which is stricter than a total of 0.
  expect(await kept(page, 'dzTotal')).toBeNull()
  await page.tap('.dz.cur .words')
  await expect.poll(() => kept(page, `dz:${DAY}:karb`)).toEqual({ 1: 1 })
})

test("the tab's filter and the app's search lead to the very card", async () => {
  const page = await morning({ view: 'adhkar', lang: 'en' })
  const shown = () => page.locator('.groups .row:visible b').allTextContents()
  // decode() rejects for a picture that is missing or broken, so this proves that every group's
  // picture loads, one for each key of TIMES.
  expect(
    await page.$$eval('.groups img', all => Promise.all(all.map(one => (one as HTMLImageElement).decode()))),
  ).toHaveLength(Object.keys(TIMES).length)
  // The leading space and the alif without its hamza must not matter, and Arabic finds a group
  // even though the app is in English.
  await page.fill('#dzFind', ' اذكار النوم')
  expect(await shown()).toEqual(['Sleep adhkar'])
  await page.fill('#dzFind', 'EVENING')
  expect(await shown()).toEqual(['Evening adhkar'])

  await show(page, 'find')
  await page.fill('#findIn', 'القدوس')
  await page.waitForSelector('[data-go="names99"]:has-text("Quddus")')
  await page.fill('#findIn', 'ومداد كلماته')
  // The argument holds the group and the entry's index, and that index is the card expected in
  // front.
  await page.click('[data-go="adhkarCat"][data-arg="sabah 18"]')
  await expect.poll(() => front(page)).toBe('18')
})

test('the tasbih: a round leads on to the next phrase, or stays; the palm phrase plants', async () => {
  const page = await morning({ view: 'tasbih', store: { tz: { i: 5, target: 33, count: 31, rounds: 0 } } })
  // The count stands at 31 of 33, so this click and the Space after it complete a round: count 0,
  // rounds 1, and phrase 6 in place of 5.
  await page.click('#tzRing')
  await page.keyboard.press('Space')
  expect(await kept(page, 'tz')).toEqual({ i: 6, target: 33, count: 0, rounds: 1 })
  await page.waitForSelector('.palm')
  await page.click('#tzAuto')
  // The click on #tzAuto moved the focus there, where Enter would switch it back.
  await page.focus('#tzRing')
  // With the automatic change off, 33 of the 34 presses complete round 2 on the same phrase and
  // the last begins the next.
  await page.keyboard.type('\n'.repeat(34))
  expect(await page.locator('#tzCount, #tzRounds').allTextContents()).toEqual(['1', '2'])
  // The total is 2 + 34 = 36, but only the 34 presses on phrase 6 planted palms.
  expect([await kept(page, 'palms'), await kept(page, 'dzTotal')]).toEqual([34, 36])
  // Another target starts the count afresh and keeps the rounds: 1 falls to 0, and Space makes it
  // 1 again.
  await page.click('[data-target="100"]')
  await page.keyboard.press('Space')
  expect(await kept(page, 'tz')).toEqual({ i: 6, target: 100, count: 1, rounds: 2 })
  await page.click('#tzReset')
  expect(await kept(page, 'tz')).toEqual({ i: 6, target: 100, count: 0, rounds: 0 })
  await page.keyboard.press('Control+z')
  expect(await page.locator('#tzCount, #tzRounds').allTextContents()).toEqual(['1', '2'])
})

test('whoever reads no Arabic chooses the phrase of the tasbih in his own letters', async () => {
  const page = await morning({ view: 'tasbih', lang: 'bn', store: { tz: { i: 2, target: 33, count: 32 } } })
  await page.click('.chip >> text=আল্লাহু আকবার')
  expect(await kept(page, 'tz')).toMatchObject({ i: 3, count: 0 })
  // The link in the note undoes the choice and brings back phrase 2 at 32 of 33, so a single press
  // completes the round and leads to phrase 3.
  await page.click('#toast .link')
  await page.click('#tzRing')
  await expect.poll(() => page.textContent('#toast')).toBe('চক্র পূর্ণ। এখন: আল্লাহু আকবার')
})

test("one's own adhkar: added, counted, reset and deleted", async () => {
  const page = await morning({ view: 'mydhikr' })
  const note = () => page.textContent('#toast')
  await page.click('#mydAdd')
  expect(await note()).toBe('اكتب الذكر أولًا')
  // The stored times show the limits: 2 stays, 20000 is cut to 10,000, and 0 becomes 33.
  for (const [text, times] of [
    ['<b>ذكري</b>', '2'],
    ['ب', '20000'],
    ['ج', '0'],
  ]) {
    await page.fill('#mydText', text)
    await page.fill('#mydTimes', times)
    await page.click('#mydAdd')
  }
  await page.fill('#mydText', 'لم يكتمل')
  // The first click adds the suggestion with its 10 times, the second finds it already there.
  // Neither may clear the text still being typed.
  for (let n = 0; n < 2; n++) await page.click('[data-take="5"]')
  expect(await page.inputValue('#mydText')).toBe('لم يكتمل')
  expect(await note()).toBe('هذا الذكر في أذكارك')
  expect(await kept(page, 'myDhikr')).toMatchObject([{ c: 2 }, { c: 10_000 }, { c: 33 }, { c: 10 }])

  // Entry 0 needs 2, so its third press only brings the note. The counts are then 2, 1 and 1, with
  // one entry of four done.
  for (const i of [1, 2, 0, 0, 0]) await page.click(`[data-say="${i}"]`)
  expect([await note(), await page.textContent('#mydDone'), await page.textContent('.done .tx')]).toEqual([
    'أتممت هذا الذكر اليوم، تقبّل الله منك',
    'أتممت اليوم 1 من 4',
    '<b>ذكري</b>',
  ])
  await page.click('#mydEdit')
  await page.click('[data-zero="1"]')
  expect(await kept(page, `mydz:${DAY}`)).toEqual({ 0: 2, 2: 1 })
  const state = () => Promise.all([kept(page, 'myDhikr'), kept(page, `mydz:${DAY}`)])
  const before = await state()
  // Counts are stored by index, so deleting entry 1 must move the count of entry 2 down to 1.
  // Otherwise it would pass to a different dhikr.
  await page.click('[data-drop="1"]')
  expect((await state())[1]).toEqual({ 0: 2, 1: 1 })
  await page.click('[data-drop="0"]')
  expect((await state())[1]).toEqual({ 0: 1 })
  // The deletions are undone in reverse order, last one first, so each entry returns to the index
  // its count belongs to.
  for (const _ of [1, 2]) await page.keyboard.press('Control+z')
  expect(await state(), 'each comes back with what was said of it today').toEqual(before)
})
