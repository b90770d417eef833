/** The hadith, the guides and the seasons, and the ways that lead to them. */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { hold, kept, open } from './open'

/**
 * Goes to a view directly, without needing a link to it on the current screen.
 */
const show = (page: Page, view: string) => page.evaluate(key => window.__S!.show(key), view)
const view = (page: Page) => page.getAttribute('body', 'data-v')

test('the forty are leafed through without a trail, and a hit of the search opens among the selected hadith', async () => {
  const page = await open({ view: 'hadith' })
  await page.click('[data-go="velmor"][data-arg="41"]')
  await page.click('#velNext')
  // 42 is the last, so the button for the next one is gone.
  expect([await page.textContent('article small'), await page.isVisible('#velNext')]).toEqual([
    'الحديث 42',
    false,
  ])
  await page.click('#velShare')
  await page.waitForSelector('#sheet >> text=صمّم صورة للحديث')
  await page.keyboard.press('Escape')
  // One step back from 42 reaches the list, not 41: leafing on adds no step of its own.
  await page.click('#barBack')
  expect(await view(page)).toBe('hadith')

  await show(page, 'find')
  // The order matters: the last phrase leaves its results standing for the click after the loop.
  for (const [typed, view] of [
    ['يونس', 'prophets'],
    ['الحديبية', 'seerah'],
    ['صل رحمك', 'life'],
    ['بوجه طلق', 'hadith'],
  ]) {
    await page.fill('#findIn', typed)
    await page.waitForSelector(`#findRes [data-go="${view}"]`)
  }
  await page.click('#findRes [data-go="hadith"]')
  await page.click('.found [data-star]')
  expect(await kept(page, 'favs')).toMatchObject([{ id: 'hd:17', k: 'hadith', r: 'رواه مسلم' }])
})

test("today's card fetches the hadith only for their tab, and shows the day's among all 28", async () => {
  // day 20,467 since 1970: the 28th
  const page = await open({ lang: 'en', at: '2026-01-14T10:00Z' })
  // Names are joined into one text, because `toContain` on an array would ask for a whole name
  // equal to 'hadith'.
  const fetched = () =>
    page.evaluate(() =>
      performance
        .getEntriesByType('resource')
        .map(file => file.name)
        .join(),
    )
  expect(await fetched()).not.toContain('hadith')
  await page.click('[data-dtab="h"]')
  await page.waitForSelector('[data-dsh="hd"]')
  const ofToday = await page.textContent('#dayBody .hadith')
  await page.evaluate(() => window.__S!.show('hadith', 'm'))
  // 20,467 is 730 × 28 + 27, so the day's hadith has index 27, the last of the list.
  expect((await page.locator('.selected .hadith').allTextContents()).indexOf(ofToday!)).toBe(27)
})

/**
 * Four rounds done, with a time ten minutes before the page opens, so the count is still taken as
 * current.
 */
const UMRAH = { 'um:tawaf': 4, 'um:at': { tawaf: Date.parse('2026-04-07T11:50Z') } }

test('the umrah counts each rite to seven, and its ayat come with the Quran', async () => {
  const page = await open({ view: 'umrah', at: '2026-04-07T12:00Z', store: UMRAH })
  // The Quran's file is held back until `quran()` is called below. The reload comes after, so that
  // the page asks for it under this hold and the counter has to work without it.
  const quran = await hold(page, 'quran.json')
  await page.reload()
  await page.click('details summary')
  // With the clock stopped, the time between presses is just what `fastForward` adds.
  await page.clock.pauseAt('2026-04-07T12:10Z')
  await page.focus('#umBtn')
  // The held key and the double click after it fall at one moment of the stopped clock, so
  // together they add one: 4 becomes 5.
  for (const _ of [1, 2, 3]) await page.keyboard.down('Enter')
  await page.keyboard.up('Enter')
  await page.dblclick('#umBtn')
  expect([await kept(page, 'um:tawaf'), await page.textContent('.sofar')], 'a hand that shakes').toEqual([
    5,
    'تمّ 5 من 7، فاضغط حين تُتمّ الشوط 6.',
  ])
  // The second click must not undo the reset that the first one made. The separate press on undo
  // then brings back 5.
  await page.dblclick('#umReset')
  expect(await kept(page, 'um:tawaf')).toBe(0)
  await page.click('#umUndo')
  // the sixth, one too soon, the seventh, and one more
  for (const pause of [1600, 1000, 600, 1600]) {
    // From 5: after 1600 ms the press gives 6; 1000 ms later it is ignored; 600 ms more makes 1600
    // since the last counted press, so it gives 7. An ignored press therefore does not start the
    // wait anew. The last press finds the rite full and stays at 7.
    await page.clock.fastForward(pause)
    await page.focus('#umBtn')
    await page.keyboard.press('Enter')
  }
  expect([await kept(page, 'um:tawaf'), await page.innerText('#umBtn')]).toEqual([7, 'تمّ الطواف ✓'])
  await page.clock.resume()
  await page.click('[data-um="sai"]')
  await page.click('#umBtn')
  expect(await page.textContent('.count p')).toBe('من المروة إلى الصفا')
  await page.click('#umReset')
  // Resetting one rite leaves the other's count alone.
  expect([await kept(page, 'um:tawaf'), await kept(page, 'um:sai')]).toEqual([7, 0])
  // The fold opened at the start is still open after all the presses and the change of rite.
  expect(await page.locator('details[open]').count()).toBe(1)

  await quran()
  // Drops vowel signs and other marks, so that plain letters can be compared. The sign ۞ is kept
  // on purpose of the match: if it were shown before 2:158, the comparison would fail.
  const letters = async (slot: string) =>
    (await page.textContent(`[data-ay^="${slot}"]`))!.replace(/[^\u0621-\u064A\u0671 ﴿﴾۞]/g, '')
  await expect.poll(() => letters('2:158')).toBe('﴿إن ٱلصفا وٱلمروة من شعائر ٱلله﴾')
  expect(await letters('2:201')).toMatch(/^﴿ربنا .* ٱلنار﴾$/)
})

test('the umrah’s counts last for a day, and its page begins with the tawaf', async () => {
  // These counts come without an `um:at` time, and so are not taken up: the page starts from 0.
  const page = await open({ view: 'umrah', at: '2026-04-07T12:00Z', store: { 'um:tawaf': 2, 'um:sai': 3 } })
  const count = () => page.textContent('.sofar')
  expect(await count(), 'of another visit').toBe('تمّ 0 من 7، فاضغط حين تُتمّ الشوط 1.')
  await page.click('[data-um="sai"]')
  await page.click('#umBtn')
  await page.reload()
  expect(await count()).toBe('تمّ 0 من 7، فاضغط حين تُتمّ الشوط 1.')
  // 23 hours after the press the count of 1 still stands; at 13:00, after 25 hours, it is void.
  await page.clock.setSystemTime('2026-04-08T11:00Z')
  await page.click('[data-um="sai"]')
  expect(await count(), 'after a rest').toBe('تمّ 1 من 7، فاضغط حين تصل إلى الصفا.')
  await page.clock.setSystemTime('2026-04-08T13:00Z')
  // left open until the next umrah
  await expect.poll(count).toBe('تمّ 0 من 7، فاضغط حين تُتمّ الشوط 1.')
})

test('in English, whatever a guide has one say has its meaning under it', async () => {
  const page = await open({ lang: 'en' })
  for (const key of ['ramadan', 'newmuslim', 'hajj', 'learnsalah', 'special', 'istikhara']) {
    await show(page, key)
    const said = await page.locator('#main .tx').count()
    // `said > 0` keeps a guide without any such text from passing as 0 of 0, and `key` names the
    // guide when the comparison fails.
    expect([key, said > 0, await page.locator('#main .tx + .enmean').count()]).toEqual([key, true, said])
  }
})

test('the prayer lesson has al-Fatihah in letters and leads to who recites it, on a page that is no child’s', async () => {
  const page = await open({ lang: 'en', view: 'learnsalah' })
  await page.click('details:nth-of-type(3) summary')
  const letters = page.locator('[data-sura="1"] .aloud')
  // Al-Fatihah has seven ayat, which may arrive after the fold opens, hence the poll. `nth(5)` is
  // the sixth.
  await expect.poll(() => letters.count()).toBe(7)
  expect(await letters.nth(5).textContent()).toBe('Ihdinas-sirâtal-mustaqîm')
  await page.click('[data-go="teachq"][data-arg="1"]')
  await page.waitForSelector('#barTitle >> text=Listen and repeat')
  await page.click('[data-repeat="1"]')
  await page.click('[data-surah="112"]')
  expect(await page.textContent('#barTitle')).toBe('Listen and repeat')
  // The title depends on the way in: reached from the lesson it stays "Listen and repeat" even on
  // another surah, while opened afresh it speaks of a child.
  await show(page, 'library')
  await show(page, 'teachq')
  expect(await page.textContent('#barTitle')).toBe('Teach your child the Quran')
})

test('Ramadan has its timetable and plan; the calendar converts; zakat follows the typing', async () => {
  const p = { u: 'page', n: 4, t: '06:00', on: true, set: 1 }
  const store = { positions: { khatma: 200 }, myKh: { p } }
  const page = await open({ at: '2026-02-28T10:30Z', timezoneId: 'Asia/Riyadh', store, view: 'ramadan' })
  expect(await page.locator('tbody tr').count()).toBe(30)
  expect(await page.textContent('tr[aria-current] td')).toBe('11')
  await page.click('#ramPlan')
  // About 404 of the 604 pages remain, for the 20 days from the 11th to the 30th with today
  // counted: 20.2 a day, rounded up to 21. The user's own plan takes the new number and keeps its
  // other fields.
  expect([await kept(page, 'wirdPages'), (await kept(page, 'myKh')).p]).toEqual([21, { ...p, n: 21 }])
  await page.click('#toast button')
  // Undo restores both entries, `wirdPages` to not being there at all.
  expect([await kept(page, 'wirdPages'), (await kept(page, 'myKh')).p]).toEqual([null, p])
  // Written past the app, straight under its key prefix. At page 604 nothing is left to plan.
  await page.evaluate(() => localStorage.setItem('app4:positions', '{"khatma":604}'))
  await show(page, 'ramadan')
  expect(await page.isDisabled('#ramPlan')).toBe(true)

  await show(page, 'calendar')
  // 1 February 2026 is a Sunday, so a week that begins on Saturday has one empty cell before it.
  expect(await page.locator('.days td:empty').count()).toBe(1)
  await page.fill('#cvDate', '2026-06-16')
  expect(await page.textContent('#cvRes b')).toBe('1 محرم 1448 هـ')
  await page.click('[data-from="h"]')
  // The Hijri side starts from today's date, not from the June day typed on the other side.
  expect(await page.textContent('#cvRes b')).toBe('28 فبراير 2026 م')
  await page.fill('#cvYear', '1501')
  expect(await page.textContent('#cvRes')).toContain('بين 1356 و1500')
  // 10:30Z is 13:30 in Riyadh, so 14 hours lead to 03:30 on 1 March. The mark must move while the
  // typed year stays.
  await page.clock.fastForward('14:00:00')
  await expect.poll(() => page.textContent('.days [aria-current] b')).toBe('1')
  expect(await page.inputValue('#cvYear'), 'on the next day').toBe('1501')

  await show(page, 'zakat')
  await page.fill('[name="cash"]', '٤٠٬٠٠٠')
  await page.fill('[name="price"]', '400')
  // Arabic digits and their separator are read as 40,000. The threshold is 85 × 400 = 34,000, and
  // the due a fortieth: 40,000 / 40 = 1,000.
  expect(await page.locator('#zkRes b').allTextContents()).toEqual(['40,000', '34,000', '1,000'])
  await page.fill('[name="price"]', '-')
  expect(await page.textContent('#zkRes')).toContain('اكتب سعر')
  // The store keeps the fields as they were typed, even a price that is no number.
  expect(await kept(page, 'zakat')).toEqual({ cash: '٤٠٬٠٠٠', gold: '', price: '-' })
})

test('the days of excuse begin from the women’s page, show on today and the prayer screen, and end', async () => {
  const page = await open({ view: 'women', at: '2026-01-13T13:00Z', store: { profile: { g: 'f' } } })
  await page.click('.udhrcard')
  await page.click('#udhrTurn')
  await page.clock.setSystemTime('2026-01-15T13:00Z')
  for (const key of ['today', 'prayer', 'settings']) {
    await show(page, key)
    // The first day counts as 1, so the 15th is day 3 of an excuse begun on the 13th.
    expect(await page.textContent('.udhrcard')).toContain('اليوم 3')
  }
  await show(page, 'today')
  // in the hour after the call
  expect(await page.textContent('.nowcard')).toContain('أذكار المساء')
  await page.click('.udhrcard')
  await page.click('#udhrTurn')
  await show(page, 'today')
  expect(await page.locator('.udhrcard').count()).toBe(0)
})

test('the prayer screen leads to the lesson, the path keeps its ticks, and tajweed ends in a quiz', async () => {
  const page = await open({ view: 'prayer' })
  await page.click('[data-part="lr"]')
  await page.click('[data-go="learnsalah"]')
  await expect.poll(() => page.locator('details.fold').count()).toBe(4)

  await show(page, 'newmuslim')
  // Step 0 is ticked and unticked again: it stays in the store as false, and the tally counts just
  // step 2.
  for (const step of [0, 2, 0]) await page.click(`[data-nm="${step}"]`)
  expect([await kept(page, 'nmPath'), await page.textContent('.cardhead small')]).toEqual([
    { 0: false, 2: true },
    '1 من 8',
  ])

  await show(page, 'tajweed')
  await expect.poll(() => page.locator('details .q').count()).toBe(17)
  await page.waitForSelector('#tjQuiz >> text=سؤال 1 من 10')
})
