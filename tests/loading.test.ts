/** What the start carries, and how the rest comes when it is asked for. */
import type { Page } from 'playwright-core'
import { describe, expect, test } from 'vitest'
import { startWeight } from '../tools/bench/start'
import { hold, open } from './open'

/**
 * Read once, this tells the view at that moment; where the change may still be on its way, the
 * tests poll it.
 */
const view = (page: Page) => page.getAttribute('body', 'data-v')

test.each(['ar', 'en', 'bn'])('the first view needs at most 350 kB of script and style: %s', async lang => {
  // The lower bound guards the measuring itself: a count that missed the files and came out near 0
  // kB would meet the upper limit and prove nothing.
  const kB = await startWeight(await open({ lang }))
  expect(kB).toBeGreaterThan(100)
  expect(kB).toBeLessThanOrEqual(350)
})

test('another view waits for the texts that all but the first share', async () => {
  const page = await open({ lang: 'en' })
  // The first load already has these files, so they are held only for the reload that follows.
  const texts = await hold(page, 'more-en-*.js')
  await page.reload()
  await page.waitForSelector('body[data-v]')
  // The wait starts before the click, or a quick answer could be missed. Once the code has arrived
  // whole, the texts alone can still keep the view at `today`.
  const code = page.waitForResponse('**/screen-*.js')
  await page.click('[data-tab="prayer"]')
  await (await code).finished()
  expect(await view(page)).toBe('today')
  await texts()
  await expect.poll(() => view(page)).toBe('prayer')
  expect(await page.textContent('#main')).toContain('Qibla direction')
})

test('a view that comes late is shown only if no other was asked for meanwhile', async () => {
  const page = await open()
  // With both files held, the test sets the order: settings is asked for first and also arrives
  // first, but by then the widget has been asked for.
  const [settings, widget] = [await hold(page, 'settings-*.js'), await hold(page, 'widget-*.js')]
  await page.click('#barSet')
  await page.click('[data-go="widget"]')
  // today draws itself again meanwhile, which asks for nothing
  await page.click('[data-dtab="d"]')
  await settings()
  // This shows that the late settings code has been taken in. Without the wait, `today` could be
  // read before the page had any chance to switch wrongly.
  await page.waitForFunction(() => typeof window.__S!.VIEWS.settings === 'object')
  expect(await view(page)).toBe('today')
  await widget()
  await expect.poll(() => view(page)).toBe('widget')
  // Back leads from the widget straight to `today`, so the settings that were never shown left no
  // step between them.
  await page.click('#barBack')
  expect(await view(page)).toBe('today')
})

test('a view that cannot be had leaves the screen as it was, with a note; as the first view it leaves today', async () => {
  const page = await open({ view: 'prayer', errors: /Not loaded/ })
  await page.route(/settings-.*\.js/, route => route.abort())
  await page.click('#barSet')
  await expect.poll(() => page.textContent('#toast')).toContain('تعذّر فتح')
  expect([await view(page), await page.isHidden('#barBack')]).toEqual(['prayer', true])

  // The hash outlasts the reload, and so does the route that aborts the file; settings is now the
  // first view asked for, with no earlier screen to stay on.
  await page.evaluate(() => (location.hash = 'settings'))
  await page.reload()
  await expect.poll(() => view(page)).toBe('today')
})

test.each(['ground-*.js', 'index-*.css'])(
  'a start that lacks %s says so, and offers to try again',
  async file => {
    const page = await open()
    // The file is cut off only after one whole load, since `open` waits for a view and would not
    // return without it.
    await page.route(`**/${file}`, route => route.abort())
    await page.reload()
    const again = page.getByText('Try again')
    await again.waitFor()
    // The routes go before the button is pressed, so that the second try can get the file.
    await page.unrouteAll()
    await again.click()
    await page.waitForSelector('body[data-v=today]')
    expect(await again.isHidden()).toBe(true)
  },
)

test.each(['hifz', 'search'])(
  'without the Quran a note tells it, and it is asked for again: %s',
  async view => {
    const page = await open({ errors: /The Quran is missing/ })
    await page.route('**/quran.json', route => route.fulfill({ status: 404 }))
    await page.evaluate(view => (location.hash = view), view)
    await page.reload()
    await expect.poll(() => page.textContent('#toast')).toContain('نص القرآن')
    if (view === 'search') await page.fill('#qFind', 'الصبر')
    // Taken while the text is still missing. Nothing is pressed after the routes are lifted, so
    // the page has to ask again by itself for this to change.
    const before = await page.textContent('#main')
    await page.unrouteAll()
    await expect.poll(() => page.textContent('#main')).not.toBe(before)
  },
)

describe('a page that an update has left behind', () => {
  /** The parts that this page names are gone; a new one would be whole. */
  async function update(page: Page) {
    // Files still under way would otherwise meet the 404 too, and the page would lack more than
    // the parts it has yet to ask for.
    await page.waitForLoadState('networkidle')
    // This fits names with a dash before the ending, such as `settings-x1.js`, but not
    // `quran.json`.
    await page.route(/-[\w-]+\.js$/, route => route.fulfill({ status: 404 }))
    // The mark lives on the window and goes with the document, so its absence proves that the page
    // was loaded again.
    await page.evaluate(() => Object.assign(window, { old: true }))
    page.on('request', request => request.isNavigationRequest() && page.unrouteAll())
  }
  const isOld = (page: Page) => page.evaluate(() => 'old' in window)

  test('loads again when it is asked for one of them, and keeps what was being written', async () => {
    const page = await open({ view: 'tadabbur', errors: /Not loaded/ })
    await page.fill('#tdbText', 'نصف خاطرة')
    await update(page)
    // `void` keeps `evaluate` from waiting for the view, as the reload would tear down the page
    // under that wait.
    await page.evaluate(() => void window.__S!.show('settings'))
    await page.waitForFunction(() => !('old' in window) && document.body?.dataset.v)
    await page.evaluate(() => void window.__S!.show('settings'))
    await expect.poll(() => view(page)).toBe('settings')
    await page.evaluate(() => void window.__S!.show('tadabbur'))
    await expect.poll(() => page.inputValue('#tdbText')).toBe('نصف خاطرة')
  })

  test('stays while the new one is still being built', async () => {
    const page = await open({ errors: /Not loaded/ })
    await update(page)
    // The page's own address, such as `/?viewscan`, now answers 404 as well. Had the page
    // navigated all the same, the mark that `isOld` looks for would be gone.
    await page.route(/\/(\?.*)?$/, route => route.fulfill({ status: 404 }))
    await page.click('#barSet')
    await expect.poll(() => page.textContent('#toast')).toContain('تعذّر فتح')
    expect(await isOld(page)).toBe(true)
  })
})

test.each([
  ['hadith', 'velmor.json', '[data-go=velmor]'],
  ['velmor', 'velmor.json', '#velShare'],
])('%s, left open without %s, asks again until it is there', async (view, file, shown) => {
  const page = await open()
  // Only the first request fails. Nothing is pressed afterwards, so the awaited element depends on
  // the page asking a second time.
  await page.route(`**/${file}`, route => route.fulfill({ status: 404 }), { times: 1 })
  await page.evaluate(view => window.__S!.show(view), view)
  expect(await page.textContent('#main')).toContain('جاري التحميل')
  await page.waitForSelector(shown)
})
