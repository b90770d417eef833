/** The duas, those with a name in them, the feelings and the Names. */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { foreignLeft } from '../tools/texts/views'
import { kept, open } from './open'

const view = (page: Page) => page.getAttribute('body', 'data-v')
/**
 * The function is sent into the page and runs there. An empty list means it found nothing left to
 * report.
 */
const untranslated = (page: Page) => page.evaluate(foreignLeft)

test('a group of duas is left for the front page, and one list of own duas shows in two places', async () => {
  const page = await open({ view: 'adhkar', lang: 'en', debug: true })
  await page.click('[data-go="duas"]')
  await page.click('[data-group="anbiya"]')
  // The meanings may come after the Arabic, so the page is not read before the first of them is
  // there.
  await page.waitForSelector('.dua .enmean')
  expect(await page.locator('.dua .ref').nth(4).textContent()).toBe(
    'Dua of Ibrahim and Ismail (peace be upon them) · Surah Al\u2011Baqarah · Ayah 127',
  )
  expect(await page.textContent('#main'), 'the Mushaf’s sign of a quarter, at 12:101').not.toContain('۞')
  await page.click('#barBack')
  expect([await view(page), await page.isVisible('.daily .enmean')]).toEqual(['duas', true])

  await page.click('[data-group="mine"]')
  // Two spaces are no dua, but the same text twice is two entries. Of the three that are kept the
  // first is removed, which leaves two. The tags must come back as typed; read as markup they
  // would leave a bare x.
  for (const text of ['الفجر', '  ', '<i>x</i>', 'الفجر']) {
    await page.fill('#duaText', text)
    await page.click('#duaAdd')
  }
  await page.click('[data-undua="0"]')
  expect(await page.locator('.dua .tx').allTextContents()).toEqual(['<i>x</i>', 'الفجر'])
  expect(await untranslated(page)).toEqual([])

  await page.click('[data-tab="adhkar"]')
  await page.click('[data-go="forothers"]')
  await page.click('[data-part="self"]')
  // Removed from the other place where the list is shown. The count back among the duas falls from
  // two to one, so both work on the same list.
  await page.click('[data-undua="1"]')
  await page.click('[data-tab="adhkar"]')
  await page.click('[data-go="duas"]')
  expect(await page.textContent('[data-group="mine"] .end')).toBe('1')
})

test('the departed: a name stands in every dua as it was typed, in the form for a man or a woman', async () => {
  const page = await open({ view: 'loved', lang: 'en', debug: true })
  await page.waitForSelector('.q ~ .enmean')
  const add = async (name: string, gender: string) => {
    await page.click(`[data-gender="${gender}"]`)
    await page.fill('#whoName', name)
    await page.press('#whoName', 'Enter')
    return page.locator('.open .words > *').allTextContents()
  }
  // The spaces around the name are cut off when it is added: in the dua it stands between single
  // spaces.
  const [his, hisMeaning] = await add(' رمضان ', 'm')
  expect([his, hisMeaning]).toEqual([
    expect.stringContaining('لِعَبْدِكَ رمضان وَارْحَمْهُ'),
    expect.stringMatching(/رمضان.* him\b/),
  ])
  // A name to trip a careless insertion: a tag, the sign $' that String.replace would turn into
  // the text after the match, and braces like those of a placeholder.
  const odd = "<b>$' {n}"
  const hers = await add(odd, 'f')
  // Splitting at the name gives two parts when it occurs exactly once. All 36 texts must do so,
  // and those that fail are listed.
  expect([hers.length, hers.filter(text => text.split(odd).length !== 2)]).toEqual([36, []])
  expect(hers[0]).toContain(`لِأَمَتِكَ ${odd} وَارْحَمْهَا`)

  // Two presses on one day count as one day here, and the second does not take the first back.
  // Among the living it does.
  for (let n = 0; n < 2; n++) await page.click('[data-prayed="0"]')
  expect(await page.textContent('.open .badge')).toBe('Prayed for her 1 day')
  expect(await untranslated(page)).toEqual([])
  await page.fill('#whoName', 'Huda')
  const named = await kept(page, 'loved')
  // The second click falls where the next person has moved up to. He must stay, or a double click
  // would forget two.
  await page.dblclick('[data-forget="0"]')
  expect(await page.textContent('.open h3')).toBe('رمضان')
  await page.click('#toast button')
  // Undoing restores the whole list as it was, order and days included, and opens her again. The
  // name half typed in the field is left alone.
  expect([await page.textContent('.open h3'), await kept(page, 'loved')]).toEqual([odd, named])
  expect(await page.inputValue('#whoName')).toBe('Huda')
})

test('midnight and a second window: a name that is being written stays hers, and nobody else is forgotten', async () => {
  const store = { loved: ['أبي', 'جدي', 'عمي'].map(n => ({ n, g: 'm', days: [] })) }
  const page = await open({ view: 'loved', store, at: '2026-04-07T23:59' })
  await page.click('[data-gender="f"]')
  await page.fill('#whoName', 'جتي')
  // Arabic runs from right to left: Home goes before the first letter, and ArrowLeft moves past
  // it. The missing letter belongs there, between the first and the second.
  await page.press('#whoName', 'Home')
  await page.press('#whoName', 'ArrowLeft')
  const main = await page.$('.view')
  await page.clock.runFor(90_000)
  // The old element is out of the document, so the view was really redrawn at midnight. Without
  // this check the typing below would prove nothing.
  expect(await main!.evaluate(one => one.isConnected), 'drawn anew').toBe(false)
  // Typed at the keyboard and not into a field by name, so it lands right only if both the focus
  // and the place of the caret outlived the redraw.
  await page.keyboard.type('د')

  // A second page of the same context shares its storage, as a second window of one browser does.
  const other = await page.context().newPage()
  await other.goto(page.url())
  await other.click('[data-forget="0"]')
  const names = () => page.locator('.someone h3').allTextContents()
  await page.clock.runFor(1000)
  await expect.poll(names).toEqual(['جدي', 'عمي'])
  await page.click('#whoAdd')
  // The new name comes first, with its letter in the right place, and 'f' was still chosen after
  // the redraw and the change from the other window.
  expect((await kept(page, 'loved'))[0]).toEqual({ n: 'جدتي', g: 'f', days: [] })
})

test('left open overnight the duas have a new one for the day, and what another window removed is gone here too', async () => {
  const store = { myDuas: ['الأولى', 'الثانية', 'الثالثة'] }
  const page = await open({ view: 'duas', store, at: '2026-04-07T23:59' })
  const ofTheDay = await page.textContent('.daily')
  await page.clock.runFor(90_000)
  expect(await page.textContent('.daily')).not.toBe(ofTheDay)

  await page.click('[data-group="mine"]')
  // A page gets no storage event for what it writes itself, so it has to notice this change in
  // some other way within the second that follows.
  await page.evaluate(() => localStorage.setItem('app4:myDuas', '["الثانية","الثالثة"]'))
  await page.clock.runFor(1000)
  // Place 0 must now be the second dua. With the old list in hand the click would remove the first
  // one and write the second back.
  await page.click('[data-undua="0"]')
  expect(await kept(page, 'myDuas')).toEqual(['الثالثة'])
})

test('the living: own duas for one person, a day that can be taken back, a question before forgetting', async () => {
  const page = await open({ view: 'forothers', lang: 'en', debug: true, at: '2026-04-07T12:00' })
  await page.click('[data-part="self"]')
  await page.waitForSelector('.q')
  // The check comes before the click, so it looks at the part opened by the step before. The last
  // one, 'love', is checked further down, with people in it.
  for (const part of ['occ', 'mine', 'love']) {
    expect(await untranslated(page)).toEqual([])
    await page.click(`[data-part="${part}"]`)
  }
  for (const name of ['أبي', 'Huda']) {
    await page.fill('#whoName', name)
    await page.click('#whoAdd')
    // Pressed after the first name was added, so it holds for Huda and leaves the father as 'm'.
    await page.click('[data-gender="f"]')
  }
  await page.click('[data-unfold="1"]')
  await page.fill('#duaText', 'دعوة')
  await page.click('#duaAdd')
  await page.fill('#duaText', 'لم تكتمل')
  // The second press on Huda takes her day back, and the father keeps his. New people come first,
  // so she is 0 and he is 1.
  for (const i of [0, 0, 1]) await page.click(`[data-prayed="${i}"]`)
  await page.click('[data-unfold="0"]')
  expect(await page.inputValue('#duaText')).toBe('')
  await page.click('[data-unfold="1"]')
  expect(await page.inputValue('#duaText'), 'each person has a draft of their own').toBe('لم تكتمل')
  expect(await kept(page, 'forOthers')).toEqual([
    { n: 'Huda', g: 'f', days: [], my: [] },
    { n: 'أبي', g: 'm', days: ['2026-04-07'], my: ['دعوة'] },
  ])
  await page.click('[data-undua="0"]')
  // Zayd moves the father from place 1 to place 2 before the dua is brought back. Had the undo
  // remembered the place, Huda would get it.
  await page.fill('#whoName', 'Zayd')
  await page.click('#whoAdd')
  await page.click('#toast button')
  const theirs = (await kept(page, 'forOthers')).map(({ n, my }: { n: string; my: string[] }) => [n, ...my])
  expect(theirs, 'a dua comes back to whom it was for').toEqual([['Zayd'], ['Huda'], ['أبي', 'دعوة']])
  expect(await untranslated(page)).toEqual([])
  await page.click('[data-forget="0"]')
  await page.click('.question [value="yes"]')
  // With Zayd gone, place 1 is the father again. His unfinished draft has to go too, or it would
  // stay in storage with nobody to belong to.
  await page.click('[data-forget="1"]')
  await page.click('.question [value="yes"]')
  await expect.poll(() => page.locator('.someone h3').allTextContents()).toEqual(['Huda'])
  expect(await kept(page, 'drafts'), 'what was begun for him goes with him').toEqual({})
})

test('a mother is prayed for as a woman unasked, and who was entered as a man can be put right', async () => {
  const store = { loved: [{ n: 'أمي', g: 'm', days: ['2026-04-06'] }] }
  const page = await open({ view: 'loved', store })
  const first = () => page.textContent('.open .words')
  expect(await first()).toContain('لِعَبْدِكَ أمي')
  // Changes the form for someone already in the list, and the words of the dua follow at once.
  await page.click('[data-as="f"]')
  expect(await first()).toContain('لِأَمَتِكَ أمي')

  const add = async (name: string) => {
    await page.fill('#whoName', name)
    await page.press('#whoName', 'Enter')
  }
  await add('جدتي')
  await page.click('[data-gender="m"]')
  await add('أم كلثوم')
  await add('أخي')
  await add('My aunt')
  const genders = (await kept(page, 'loved')).map(({ g }: { g: string }) => g)
  // Newest first: the aunt, the brother, the name added after 'm' was pressed, the grandmother and
  // the corrected mother. What is pressed by hand outweighs what the name suggests, but it no
  // longer holds when the aunt is added.
  expect(genders.join('')).toBe('fmmff')
})

test('a feeling stays through a redraw, and its ayah opens the Mushaf', async () => {
  const page = await open({ view: 'mood', lang: 'en', debug: true })
  await page.click('[data-arg="anxious"]')
  await page.waitForSelector('.q + .enmean')
  await page.click('#barSet')
  await page.waitForSelector('body[data-v="settings"]')
  await page.click('#barBack')
  expect([await page.textContent('.comfort h2'), await page.textContent('.dua .ref')]).toEqual([
    'Anxious',
    expect.stringMatching(/^Surah Ar.Ra.?d · Ayah 28$/),
  ])
  expect(await untranslated(page)).toEqual([])
  await page.click('[data-open="252"]')
  await page.waitForSelector('#reader')
})

test('a Name is learned by opening it; a call from the Quran keeps its Arabic and gets its meaning', async () => {
  const page = await open({ view: 'names99', lang: 'en', at: '2026-04-07T23:59Z' })
  // From the first day of 1970 to 7 April 2026 it is 20,550 days. That is 207 rounds of 99 and 57
  // over, so the Name of the day is number 57.
  expect(await page.getAttribute('.n99day', 'data-name')).toBe(String(20_550 % 99))
  await page.click('.n99i[data-name="96"]')
  // The Arabic stays between its ornate brackets, and the meaning follows in round ones, starting
  // with a Latin letter or a digit.
  expect(await page.innerText('.call')).toMatch(/^﴿.+﴾ \(\w.+/)
  expect(await page.locator('.call .qv').count()).toBe(1)
  await page.click('#n99Prev')
  // One back and three on: 95, then 96, 97 and 98. Counting starts at 0, so 98 is the last of the
  // 99 and the button has nowhere to go.
  for (let n = 0; n < 3; n++) await page.click('#n99Next')
  expect([await page.isDisabled('#n99Next'), await page.textContent('#sheet .name')]).toEqual([
    true,
    'الصبور',
  ])
  // Kept in the order of first opening. Number 96 was opened twice and is there once, so four
  // Names are tinted.
  expect([await kept(page, 'n99Seen'), await page.locator('.n99i.tint').count()]).toEqual([
    [96, 95, 97, 98],
    4,
  ])
})
