/** Every kind of quiz, played to its result. The right option is the one stored first, `data-qa="0"`. */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { kept, open, type Start } from './open'

const RIGHT = '.opt[data-qa="0"]'
const WRONG = '.opt[data-qa="1"]'
const AT = '2026-03-03T10:00Z'

/** The clock stands still from here on, so that a test says when a pause is over. */
async function start(card: string, more: Start = {}) {
  const page = await open({ view: 'games', at: AT, ...more })
  await page.waitForLoadState('networkidle')
  await page.click(card)
  await page.waitForSelector('body:not([data-v="games"])')
  // The pause comes after the game's view is there, since timers stand still from then on. The
  // time must lie ahead of the page's clock, which began at 10:00, because pauseAt moves forward
  // to it.
  await page.clock.pauseAt(new Date('2026-03-03T10:05Z'))
  return page
}

const says = (page: Page) => page.innerText('#gameBox')

/** From the question's text to this option by Tab, and Enter. */
async function byKeys(page: Page, option: string) {
  // Focus is moved until it rests on the wanted option, so an option that Tab cannot reach fails
  // the test. The limit of 20 presses ends what would otherwise be an endless round.
  for (let tabs = 0; !(await page.evaluate(it => document.activeElement!.matches(it), option)); tabs++) {
    expect(tabs).toBeLessThan(20)
    await page.keyboard.press('Tab')
  }
  await page.keyboard.press('Enter')
}

test('a category, by mouse and then by keys: a right answer moves on, a wrong one waits', async () => {
  const page = await start('[data-cat="seerah"]', { store: { score: 9 } })
  // The second press of the double click must not count: the score goes from 9 to 10, not 11, and
  // ten brings the badge.
  await page.dblclick(RIGHT)
  expect([await kept(page, 'score'), await page.textContent('#toast')]).toEqual([
    10,
    'وسام جديد: المتسابق ✨',
  ])
  await page.clock.runFor(850)
  await page.click(WRONG)
  await page.clock.runFor(5000)
  expect(await says(page)).toMatch(/سؤال 2 من 10.*باللون الأخضر/s)
  expect(await page.locator(`${RIGHT}.right, ${WRONG}.wrong`).count()).toBe(2)
  await page.keyboard.press('Enter')
  // Two questions are behind it, one right and one wrong. Eight right answers follow, which makes
  // 9 of 10.
  for (let i = 2; i < 10; i++) {
    await byKeys(page, RIGHT)
    await page.clock.runFor(850)
  }
  expect(await says(page)).toMatch(/9 من 10\s+أحسنت/)
  await byKeys(page, '[data-next]')
  expect(await says(page)).toContain('سؤال 1 من 10')
  // Twenty entries, each seen once: the second round's ten questions are none of the first ten,
  // and they are counted as soon as the round is drawn.
  expect(Object.values(await kept(page, 'qSeen'))).toEqual(Array(20).fill(1))
})

test('true or false, in English, tells the fact after every answer and counts the right ones', async () => {
  const page = await start('[data-game="tf"]', { lang: 'en' })
  let right = 0
  for (let i = 0; i < 10; i++) {
    await (i % 2 ? byKeys(page, '[data-qa="1"]') : page.click('[data-qa="1"]'))
    // The same option is pressed each time, so how often it is right depends on the questions
    // drawn. The test counts along and compares with the result. The score may not be stored at
    // all when none was right, hence the 0 below.
    right += await page.locator('[data-qa="1"].right').count()
    expect(await page.innerText('.qmore')).not.toBe('')
    await page.keyboard.press('Enter')
  }
  expect(await says(page)).toContain(`You answered ${right} of 10 correctly.`)
  expect((await kept(page, 'score')) ?? 0).toBe(right)
})

test('the minute: a double press scores once, a record is kept, and leaving stops the clock', async () => {
  const page = await open({ view: 'games', at: AT, store: { speedBest: 1 } })
  await page.click('[data-game="speed"]')
  await page.waitForSelector('.clock')
  await page.dblclick(RIGHT)
  await byKeys(page, RIGHT)
  await page.keyboard.press('Enter')
  await page.click(WRONG)
  await page.clock.runFor(60_000)
  expect(await says(page)).toContain('عن 2 في دقيقة. حاول')
  expect(await kept(page, 'speedBest')).toBe(2)

  await page.click('[data-next]')
  // Three right answers would beat the record of 2. Going back before the minute is over must drop
  // the round, so a clock that ran on would show here as a 3.
  for (let i = 0; i < 3; i++) await page.click(RIGHT)
  await page.click('#barBack')
  await page.clock.runFor(61_000)
  expect(await kept(page, 'speedBest')).toBe(2)
})

test.each(['complete', 'completeB', 'which'])('%s: one ayah by mouse, the next by keys', async kind => {
  const page = await start(`[data-game="${kind}"]`)
  await page.click(WRONG)
  expect(await says(page)).toContain('باللون الأخضر.')
  // A double press must move on by one ayah. The next one is still unanswered then, and its right
  // option gives the single point.
  await page.dblclick('[data-next]')
  await byKeys(page, RIGHT)
  expect(await says(page)).toContain('أحسنت')
  expect(await kept(page, 'score')).toBe(1)
})

test('an ayah is ordered word by word, and counts once', async () => {
  const page = await start('[data-game="order"]')
  const [, name, ayah] = /سورة (.+) · الآية (\d+)/.exec(await says(page))!
  // trying every word finds the one that is due
  for (let tries = 0; !(await page.isVisible('[data-next]')); tries++) {
    const left = page.locator('.opt:enabled')
    // The remainder walks through the words that are still enabled, starting over at the end, so
    // each gets its turn while their number shrinks. Mouse and Enter take turns as well.
    const word = left.nth(tries % (await left.count()))
    await (tries % 2 ? word.press('Enter') : word.click())
  }
  const quran = await page.evaluate(() => fetch('quran.json').then(answer => answer.json()))
  const [surah] = quran.surahs.find((one: unknown[]) => one[1] === name)
  const text = quran.pages.flat().find(([s, a]: number[]) => s === surah && a === Number(ayah))[4]
  expect(text).toContain(await page.textContent('.placed'))
  expect(await kept(page, 'score')).toBe(1)
})

test('a surah is found, tested and remembered with its best result', async () => {
  const page = await start('[data-go="sqpick"]', { store: { sqLast: [1, 67, 2, 3, 4, 5] } })
  await page.fill('#sqFind', 'MULK')
  await page.click('#sqList .row:visible')
  for (let i = 0; i < 10; i++) {
    await page.click(i < 2 ? WRONG : RIGHT)
    // A wrong answer waits for a press, and a right one goes on by itself after the pause. Two
    // wrong of ten leave 8, and surah 67 moves to the front of the recent ones without being
    // listed twice.
    await ((await page.isVisible('[data-next]')) ? page.keyboard.press('Enter') : page.clock.runFor(850))
  }
  expect([await kept(page, 'sqBest'), await kept(page, 'sqLast')]).toEqual([{ 67: 8 }, [67, 1, 2, 3, 4, 5]])
  await page.click('#barSet')
  await page.waitForSelector('body[data-v="settings"]')
  await page.click('#barBack')
  expect(await page.innerText('#main')).toMatch(/سورة الملك.*8 من 10/s)
})

test('without a kind the classic quiz plays, and goes on in the runner', async () => {
  const page = await open({ view: 'game', at: AT })
  for (let i = 0; i < 10; i++) {
    // An answered question's options are disabled, so `:enabled` makes the click wait for the next
    // question. The first answer is wrong, hence 9 of 10.
    await page.click(`${i ? RIGHT : WRONG}:enabled`)
    await page.clock.runFor(1200)
  }
  expect(await says(page)).toContain('عن 9 من 10')
  await page.click('[data-next]')
  expect(await says(page)).toContain('صحيح: 0')
})

test('the question of the day is answered once, under the day that chose it', async () => {
  const page = await open({ at: '2026-03-03T22:30Z', timezoneId: 'Asia/Riyadh' })
  await page.click('[data-dtab="q"]')
  await page.dblclick(RIGHT)
  // It is 01:30 on 4 March in Riyadh, but the answer is kept under the 3rd. Two hours later, at
  // 03:30 there, a new question must be open. The 0 is the chosen option's index.
  expect([await kept(page, 'qod:2026-03-03'), await kept(page, 'score')]).toEqual([0, 1])
  await page.reload()
  await page.waitForSelector(`${RIGHT}.right:disabled`)
  await page.clock.fastForward('02:00:00')
  await page.waitForSelector(`${RIGHT}:enabled`)
})
