/** For those who can't see the screen, or have no mouse. */
import type { Page } from 'playwright-core'
import sharp from 'sharp'
import { expect, test } from 'vitest'
import { axe } from './axe'
import { open } from './open'
import { reading, showing, until } from './reading'

const focused = (page: Page) => page.evaluate(() => document.activeElement!.textContent!.trim())

/** The control that has the focus, and what describes it. */
const told = (page: Page) =>
  page.evaluate(() => {
    const at = document.activeElement!
    return [at, ...(at.ariaDescribedByElements ?? [])].map(one => one.textContent.trim())
  })

test('the page reader reads, tells each turn, and gives its ayat and words to the keys', async () => {
  const page = await reading(41, { lang: 'en' })
  await showing(page, 41, 42)
  const ayat = page.locator('#rText p')
  expect(await ayat.count()).toBe(8)
  expect(await ayat.nth(4).locator('[lang=ar]').textContent()).toContain('بَعۡضَهُمۡ عَلَىٰ')
  await page.keyboard.press('ArrowLeft')
  await until(() => page.textContent('#rSaid')).toBe('Page 43 · Surah Al\u2011Baqarah')

  await page.focus('#rMore')
  await page.keyboard.press('Tab')
  await page.keyboard.press('ArrowDown')
  expect(await focused(page)).toBe('Ayah 258')
  await page.keyboard.press('Enter')
  await until(() => page.textContent('#sheet .badge')).toBe('Ayah 258')
  await page.keyboard.press('Escape')
  expect(await focused(page)).toBe('Ayah 258')
  for (const _ of 'ab') await page.keyboard.press('Shift+ArrowLeft')
  expect(await page.textContent('#rSaid [lang=ar]')).toBe('تَرَ')
  await page.keyboard.press('Enter')
  expect(await page.textContent('#wpWord .q')).toBe('تَرَ')
  await page.keyboard.press('Escape')
  await page.keyboard.press('ArrowLeft')
  await showing(page, 45, 46)
  await until(() => focused(page)).toBe('Ayah 265')
})

test.each(['light', 'dark'] as const)(
  'in high contrast the %s look has its page and its colours',
  async look => {
    const page = await reading(41, { look })
    await page.emulateMedia({ forcedColors: 'active', colorScheme: look === 'dark' ? 'light' : 'dark' })
    await showing(page, 41, 42)
    const contrast = async (part: string) => {
      const { channels } = await sharp(await page.locator(part).first().screenshot()).stats()
      return channels[2].stdev
    }
    expect(await contrast('#pgs')).toBeGreaterThan(25)
    await page.locator('#rText [data-a]').first().press('Enter')
    expect(await contrast('[data-colour]')).toBeGreaterThan(25)
  },
)

test('in high contrast what is done or chosen still shows the focus', async () => {
  const r = Object.fromEntries(Array.from({ length: 30 }, (_, i) => [i + 1, 1]))
  const page = await open({ view: 'mykh', lang: 'en', store: { myKh: { r } } })
  await page.emulateMedia({ forcedColors: 'active', colorScheme: 'dark', reducedMotion: 'reduce' })
  const juz = page.locator('.juztiles .done').first()
  const light = async () => (await sharp(await juz.screenshot()).stats()).channels[0].mean
  const before = await light()
  await page.keyboard.press('Tab')
  await juz.focus()
  expect(await light()).toBeGreaterThan(before + 5)
})

test('in high contrast a page recited from memory stays covered', async () => {
  const page = await open({ view: 'hifz', look: 'light' })
  await page.emulateMedia({ forcedColors: 'active', colorScheme: 'dark', reducedMotion: 'reduce' })
  const word = await page.waitForSelector('#hzPage .covered:not(.next)')
  const ink = async () => (await sharp(await word.screenshot()).stats()).channels[1].stdev
  const covered = await ink()
  await word.evaluate(one => one.classList.remove('covered'))
  expect(await ink()).toBeGreaterThan(covered + 20)
})

test('in high contrast nothing lies on a ground of its own colour', async () => {
  const store = {
    mushafText: true,
    ayc: { '2:255': 0 },
    favs: [{ id: 'ay:112:1', k: 'ayah', s: 112, a: 1, b: 1 }],
  }
  const page = await reading(42, { lang: 'en', look: 'dark', store })
  const pixels = async (part: string) =>
    (await sharp(await page.locator(part).first().screenshot()).stats()).channels
  await page.emulateMedia({ forcedColors: 'active', colorScheme: 'dark' })
  const [red, , blue] = await pixels('.aycm')
  expect.soft(red.mean - blue.mean, 'the colour of an ayah').toBeGreaterThan(10)
  await page.keyboard.press('Escape')
  for (const [view, part, scheme, arg] of [
    ['search', '.hit mark', 'dark', 'الصبر'],
    ['library', '[aria-selected=true] .i', 'dark'],
    ['audiokhatma', '#akBar', 'dark'],
    ['favs', '[data-unstar] .i', 'light'],
  ] as const) {
    await page.emulateMedia({ colorScheme: scheme })
    await page.evaluate(([view, arg]) => window.__S!.show(view, arg), [view, arg] as const)
    expect.soft((await pixels(part))[1].stdev, part).toBeGreaterThan(40)
  }
})

test('a new view has the focus and the title; the way back finds what led away', async () => {
  const page = await open({ view: 'adhkar', lang: 'en' })
  const row = page.locator('[data-go=adhkarCat]').nth(2)
  await row.focus()
  await page.keyboard.press('Enter')
  await expect.poll(() => page.title()).toBe('Sleep adhkar · Zarqen')
  expect(await page.evaluate(() => document.activeElement!.id)).toBe('main')
  await page.keyboard.press('Escape')
  expect(await row.evaluate(row => row === document.activeElement)).toBe(true)
  expect(await page.title()).toBe('Adhkar · Zarqen')
})

test('a dhikr is text beside the button that counts it, and the next one comes with the focus', async () => {
  const page = await open({ view: 'adhkar', lang: 'en', store: { dzLevel: 'full' } })
  await page.waitForSelector('[data-arg=nawm]')
  await page.focus('[data-arg=nawm]')
  await page.keyboard.press('Enter')
  const ring = (name: string) => page.locator(`.dz.cur button:focus:has-text("${name}")`)
  await ring('Said, 3 left').press('Space')
  await ring('Said, 2 left').press('Enter')
  await ring('Said, 1 left').press('Space')
  await ring('Said, 3 left').waitFor()
  const dhikr = page.getByRole('button', { name: 'Said, 3 left', description: /ٱلۡفَلَقِ/ })
  expect([await dhikr.count(), await page.locator('.dz [lang=ar] button').count()]).toEqual([1, 0])
})

test('a row of choices is told with what it is asked for', async () => {
  const page = await open({ view: 'hplan', lang: 'en' })
  await page.getByRole('group', { name: 'Days a week for memorising' }).waitFor()
  await page.evaluate(() => window.__S!.show('mykh'))
  expect(await page.getByRole('group', { name: 'How much do you read each day?' }).count()).toBe(2)
})

test('where a sheet goes on to the next one, its button tells what has come', async () => {
  const page = await open({ view: 'names99', lang: 'en' })
  await page.click('[data-name="1"]')
  await page.focus('#n99Next')
  await page.keyboard.press('Enter')
  expect(await told(page)).toEqual(['Next', 'الرحيم'])
})

test('the next surah in large print is named, and a quiz tells what became of the last answer', async () => {
  const page = await open({ view: 'bigq', lang: 'en' })
  await page.locator('[data-sura="2"]').press('Enter')
  expect(await told(page)).toEqual(['Next surah', 'سورة البقرة'])
  const answer = async (game: string, option: string) => {
    await page.evaluate(() => window.__S!.show('games'))
    await page.click(`[data-game=${game}]`)
    await page.locator(option).first().press('Enter')
    return page.textContent('.qtext')
  }
  expect(await answer('speed', '[data-qa="1"]')).toMatch('Not quite')
  expect(await answer('speed', '[data-qa="0"]')).toMatch(/^Correct/)
})

test('a search tells how many are left, and a favourite which one it would remove', async () => {
  const favs = [1, 2].map(a => ({ id: `ay:112:${a}`, k: 'ayah', s: 112, a, b: a, r: 'x' }))
  const page = await open({ view: 'sqpick', lang: 'en', store: { favs }, at: '2026-04-07T10:00Z' })
  await page.waitForSelector('#sqList .row')
  await page.fill('#sqFind', 'ya')
  const left = await page.locator('#sqList .row:visible').count()
  await expect.poll(() => page.textContent('#found')).toBe(`Results: ${left}`)
  await page.fill('#sqFind', '112')
  await page.press('#sqFind', 'Enter')
  await page.waitForSelector('#sqFind', { state: 'hidden' })
  await page.clock.runFor(700)
  expect(await page.textContent('#found'), 'who has gone on hears no more of it').toBe('')
  await page.click('#barBack')
  await page.fill('#sqFind', 'xyz')
  await expect.poll(() => page.textContent('#found')).toBe('No results')
  await page.evaluate(() => window.__S!.show('favs'))
  await page.getByRole('button', { name: 'Remove', description: /أَحَدٌ/ }).waitFor()
})

test('a hint from memory is said too, and the keys go on from it word by word', async () => {
  const page = await open({ view: 'hifz', lang: 'en' })
  await page.waitForSelector('#hzPage .hzw')
  for (const j of [0, 1]) {
    await page.locator('#hzHint').press('Enter')
    expect(await page.textContent('#hzGlanced')).toBe(await page.textContent(`.hzw[data-j="${j}"]`))
  }
})

test('whoever enlarges everything can still read the page that is recited from memory', async () => {
  const page = await open({ view: 'hifz', width: 640, height: 430 })
  const word = page.locator('#hzPage .hzw').last()
  await expect
    .poll(() => word.evaluate(word => Number.parseFloat(getComputedStyle(word).fontSize)))
    .toBeGreaterThan(15)
  await word.click()
})

const ITS_PLAYER = { k: 'quran', t: '', s: '', on: true, rec: 'a', st: -1, vol: 1, fav: [], sur: 1 }

test('the small window is led by keys', async () => {
  const page = await open()
  await page.addInitScript(player => {
    const heard: Record<string, (said: unknown) => void> = {}
    const recs = ['a', 'b', 'c'].map(name => [name, name, 'x'])
    let media: object | null = null
    let thread: object | null = { n: '', start: Date.now() }
    const answer = (channel: string, ask: { a: string; k: string } | string) => {
      if (channel === 'mini:prayed') thread = null
      if (/state|prayed/.test(channel)) return { log: {}, set: {}, tasbih: 0, thread }
      if (channel !== 'mini:media' || typeof ask === 'string')
        return { media, lists: { recs, lands: ['x'], stations: [], surahs: ['1'] } }
      media = ask.a === 'stop' ? null : { ...player, rec: ask.k ?? 'a' }
      heard['mini:media'](media)
      return true
    }
    Object.assign(window, {
      desk: {
        on: (channel: string, hear: () => void) => (heard[channel] = hear),
        invoke: async (channel: string, ask: string) => answer(channel, ask),
      },
    })
  }, ITS_PLAYER)
  await page.goto(`${new URL('desk/mini.html', page.url())}`)
  const at = () => page.evaluate(() => ({ ...(document.activeElement as HTMLElement).dataset }))
  await page.locator('[data-play=quran]').press('Enter')
  await expect.poll(at).toEqual({ play: 'toggle' })
  await page.focus('[data-play=rec]')
  for (const _ of 'ab') await page.keyboard.press('ArrowDown')
  await expect.poll(() => page.inputValue('[data-play=rec]')).toBe('c')
  await page.locator('[data-play=stop]').press('Enter')
  await expect.poll(at).toEqual({ play: 'quran' })
  await page.locator('[data-ask="mini:prayed"]').press('Enter')
  await expect.poll(() => focused(page)).toBe('صلواتك هذا الأسبوع')
  await page.focus('[data-dhikr=one]')
  for (const _ of 'abc') await page.keyboard.down('Enter')
  expect(await page.textContent('[data-dhikr=one]')).toBe('1')
  await page.keyboard.up('Enter')
  await page.locator('[data-panel=open]').press('Enter')
  expect(await at()).toEqual({ panel: 'close' })
})

test('the prayer pause lets go whoever presses through a screen reader, and nobody by a quick press', async () => {
  const page = await open()
  await page.addInitScript(() => {
    const asked: string[] = []
    const prayer = { k: 'asr', n: '', at: Date.now(), day: '2026-01-01', fard: true }
    const info = { p: prayer, start: Date.now(), now: Date.now(), until: Date.now() + 600_000, last: true }
    const invoke = async (channel: string) => {
      asked.push(channel)
      return info
    }
    Object.assign(window, { asked, desk: { invoke } })
  })
  await page.goto(`${new URL('desk/pause.html?main=1', page.url())}`)
  const hold = page.locator('#hold')
  for (const key of ['Enter', 'Space']) await hold.press(key)
  await hold.dblclick()
  expect(await page.evaluate('asked')).toEqual(['pause:info'])
  await hold.evaluate((bar: HTMLElement) => bar.click())
  expect(await page.evaluate('asked')).toEqual(['pause:info', 'pause:skip'])
})

test('what leaves soon is told where a screen reader listens, and is the first stop of the Tab key', async () => {
  const page = await open({ view: 'library', lang: 'en' })
  await page.evaluate(() => {
    const go = '<button type="button" class="go">Go</button>'
    const box = window.__S!.noteBox('title', '', go) as HTMLElement
    if (box.querySelector('b')!.checkVisibility({ visibilityProperty: true }))
      throw Error('the line must be there before its words')
  })
  await page.waitForSelector('.notebox.in .go')
  await page.keyboard.press('Tab')
  expect(await focused(page)).toBe('Go')
})

// not among the journeys that open every view already: their clock is a stand-in, on which axe-core crawls
test('axe-core finds nothing in any view', { timeout: 240_000 }, async () => {
  const page = await open({
    view: 'mushaf',
    lang: 'en',
    look: 'light',
    colorScheme: 'light',
    // or the adhkar show only their first question
    store: { dzLevel: 'full', dzMode2: 'list' },
  })
  await page.waitForSelector('#mIdx [data-open]')
  const faults: string[] = []
  for (const view of await page.evaluate(() => Object.keys(window.__S!.VIEWS))) {
    await page.evaluate(view => window.__S!.show(view), view)
    for (const fault of await axe(page)) faults.push(`${view}: ${fault}`)
  }
  expect(faults).toEqual([])
})

test('read by ear, a page is turned by a button in its text, and the next one begins at its first ayah', async () => {
  const page = await reading(261, { lang: 'en' })
  for (const [name, first] of [
    ['Next page', 'Ayah 16'],
    ['Previous page', 'Ayah 43'],
  ]) {
    await page.getByRole('button', { name }).press('Enter')
    await expect.poll(() => focused(page)).toBe(first)
  }
})

test('by ear, rows are told apart and the calendar is a table that knows today', async () => {
  const page = await open({
    view: 'mysecs',
    lang: 'en',
    at: '2026-03-05T12:00Z',
    store: { mySecs: ['qibla', 'radio'] },
  })
  const described = await page.$$eval('[aria-label="Remove"]', all =>
    all.map(one => one.ariaDescribedByElements![0].textContent),
  )
  expect(described).toEqual(['Qibla', 'Quran radio'])
  await page.evaluate(() => window.__S!.show('calendar'))
  expect(await page.getByRole('cell', { name: 'Today' }).getAttribute('aria-current')).toBe('date')
  expect(await page.getByRole('columnheader').allTextContents()).toContain('Fri')
})
