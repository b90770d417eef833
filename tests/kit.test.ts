/*
 * Drives the app in a browser page to check how questions, sheets and presses behave, above all
 * when a key is held down or a click is doubled. A test opens a page with a view and stored
 * entries, acts by keys and mouse, then reads the screen back or, through `kept`, the store. The
 * question helpers work in order: `withReading` makes a row that can be deleted, `ask` puts its
 * question, and `answered` waits until that question has left the page.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { kept, open } from './open'

const focused = (page: Page) => page.evaluate(() => document.activeElement!.textContent)

/** The Mushaf tab with a reading of the user's own, whose deletion asks first. */
async function withReading() {
  const page = await open({ view: 'mushaf', lang: 'en' })
  await page.click('#posNew')
  await page.fill('#posN', 'mine')
  await page.click('#posOk')
  return page
}

async function ask(page: Page) {
  // The event goes straight to the element, so this works while a sheet or the reader covers the
  // row, and it does not move the focus as a real click would.
  await page.dispatchEvent('[data-pdel]', 'click')
  await page.getByRole('alertdialog', { name: 'Delete this reading?' }).waitFor()
  // Focus begins on Cancel, so a stray Enter deletes nothing. The Tab counts in the tests start
  // from here.
  expect(await focused(page)).toBe('Cancel')
}

const answered = (page: Page) => page.waitForSelector('.question', { state: 'detached' })

test('a question is yes only by its button, and leaves the sheet under it as it was', async () => {
  const page = await withReading()
  await page.evaluate(() => window.__S!.openSheet('<input id="draft"><button id="asks">asks</button>'))
  await page.fill('#draft', 'kept')
  await page.focus('#asks')
  const keys = async (...all: string[]) => {
    for (const key of all) await page.keyboard.press(key)
  }
  // Each of these must count as no. Two Tabs from Cancel come round to a button that declines, so
  // the focus has to stay within the question.
  for (const no of [
    () => keys('Tab', 'Tab', 'Enter'),
    () => keys('Escape'),
    () => page.mouse.click(5, 5),
    () => page.evaluate(() => history.back()),
  ]) {
    await ask(page)
    await no()
    await answered(page)
    // The focus must return to the button that had it before the question, and the typed draft
    // must survive.
    expect([await page.isVisible('#sheet'), await page.inputValue('#draft'), await focused(page)]).toEqual([
      true,
      'kept',
      'asks',
    ])
  }
  // A change of view takes the question away without a yes: the next `ask` still finds the reading
  // there to delete.
  await ask(page)
  await page.evaluate(() => window.__S!.show('mushaf'))
  await answered(page)
  await ask(page)
  // One Tab from Cancel reaches the button that deletes, and the row's going proves it.
  await keys('Tab', 'Enter')
  await page.waitForSelector('[data-pdel]', { state: 'detached' })
})

test('over the reader a question holds the keys, and Escape closes it alone', async () => {
  const page = await withReading()
  await page.click('#mOpen')
  await page.waitForSelector('#reader')
  await ask(page)
  const place = await page.textContent('#rPage')
  await page.keyboard.press('ArrowLeft')
  await page.keyboard.press('Escape')
  await answered(page)
  // The same page label as before shows that ArrowLeft did not reach the reader beneath, and the
  // visible reader that Escape closed one layer.
  expect([await page.isVisible('#reader'), await page.textContent('#rPage')]).toEqual([true, place])
})

test.each([
  ['ar', false],
  ['en', true],
])('beside the rail a sheet stands in the middle of the column (%s, large: %s)', async (lang, bigMode) => {
  const page = await open({ lang, store: { bigMode } })
  await page.evaluate(() => window.__S!.openSheet('<p>sheet</p>'))
  const middle = async (selector: string) => {
    const { x, y, width, height } = (await page.locator(selector).boundingBox())!
    // Rounded, so that half pixels do not matter: x 100 with width 301 gives 250.5, which becomes
    // 251.
    return [x + width / 2, y + height / 2].map(Math.round)
  }
  // The sheet is centred across `#main`, not across the window. Polling gives it time to come to
  // rest.
  await expect.poll(() => middle('#sheet')).toEqual([(await middle('#main'))[0], 430])
})

test('a key that is held down presses once, though its press takes the control away', async () => {
  const entry = { lvl: 0, next: '2999-01-01' }
  const page = await open({ view: 'review', store: { hifzRev: { 18: entry, 36: entry, 67: entry } } })
  await page.focus('[data-drop="18"]')
  // Without a keyup between them, Playwright sends the second and third down as repeats of a held
  // key. If repeats pressed too, rows 36 and 67 could follow 18.
  for (const _ of [1, 2, 3]) await page.keyboard.down('Enter')
  expect(Object.keys(await kept(page, 'hifzRev'))).toEqual(['36', '67'])
  // A browser drops the focus to the body when the focused element is removed, so the app has to
  // place it elsewhere.
  expect(await page.evaluate(() => document.activeElement === document.body)).toBe(false)
})

test('nor does it answer the question that its press has put', async () => {
  const page = await open({ view: 'forothers', store: { forOthers: [{ n: 'a', g: 'm', days: [] }] } })
  await page.click('[data-part=love]')
  await page.focus('[data-forget]')
  for (const _ of [1, 2, 3]) await page.keyboard.down('Enter')
  expect(await page.isVisible('.question')).toBe(true)
})

test('nor does it delete the next row, where rows go by their place', async () => {
  const page = await open({ view: 'duas', store: { myDuas: ['a', 'b', 'c'] } })
  await page.click('[data-group=mine]')
  await page.focus('[data-undua="0"]')
  // Rows are named by index: once 'a' is gone, 'b' is row 0, and a repeat that counted would
  // delete it as well.
  for (const _ of [1, 2, 3]) await page.keyboard.down('Enter')
  expect(await kept(page, 'myDuas')).toEqual(['b', 'c'])
})

test('a double click marks a whole juz, and does not clear its marks again; the next press leaves what was read before', async () => {
  const r = Object.fromEntries(Array.from({ length: 28 }, (_, i) => [i + 1, 1]))
  const page = await open({ view: 'mykh', store: { myKh: { r }, positions: { khatma: 29 } } })
  await page.click('[data-juz="2"]')
  await page.locator('#juzAll').dblclick()
  // Juz 2 spans pages 22 to 41. Pages 1 to 28 were marked already, so 13 are new: 28 + 13 = 41.
  // Had the second click counted, it would have cleared marks again.
  expect(Object.keys((await kept(page, 'myKh')).r)).toHaveLength(41)
  await page.click('#juzAll')
  // Pages 22 to 28 lie in this juz but were read before, so clearing has to give back exactly `r`
  // and leave the position at 29.
  expect([(await kept(page, 'myKh')).r, await kept(page, 'positions')]).toEqual([r, { khatma: 29 }])
})

test('whoever opens things by a double click has them opened, and nothing pressed in them', async () => {
  const store = { myDhikr: ['a', 'b', 'c'].map(t => ({ t, c: 9 })) }
  const page = await open({ view: 'settings', lang: 'en', store })
  await page.dblclick('#main button')
  expect(await page.isVisible('#sheet')).toBe(true)
  // nor does closing it so open the fold that lies below
  const below = page.locator('summary').first()
  const { x, y } = (await below.boundingBox())!
  await page.evaluate(() =>
    window.__S!.openSheet('<button id="over" style="position:fixed;inset:0" data-close></button>'),
  )
  // The first click closes the sheet through the button that fills the screen; the second falls on
  // the summary at the same point and must not open it.
  await page.mouse.dblclick(x + 20, y + 20)
  expect([await page.isVisible('#sheet'), await page.locator('details[open]').count()]).toEqual([false, 0])
  await page.evaluate(() => window.__S!.show('adhkar'))
  await page.dblclick('[data-go=mydhikr]')
  await page.waitForSelector('[data-say]')
  // The second click falls on the newly opened list, where it must not count a dhikr: no total has
  // been written.
  expect(await kept(page, 'dzTotal')).toBe(null)
})

test('a key that is held down counts once', async () => {
  const page = await open({ view: 'garden' })
  await page.focus('#gardenGo')
  for (const _ of [1, 2, 3]) await page.keyboard.down('Enter')
  expect(await kept(page, 'palms')).toBe(1)
})

test('far enlarged, a celebration is scrolled to its button', async () => {
  const page = await open({ view: 'library', width: 320, height: 256 })
  // `void` drops what `cheer` returns, so that `evaluate` cannot wait on a promise that might
  // settle only after the press below.
  await page.evaluate(() => void window.__S!.cheer({ title: 'ما شاء الله', html: '<p>أحسنت</p>'.repeat(4) }))
  await page.click('.cheer .btn', { timeout: 3000 })
  await page.waitForSelector('.cheer', { state: 'detached' })
})
