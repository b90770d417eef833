/*
 * Offers backup files to the settings page and checks what becomes of localStorage. backupOf
 * builds a file, offer hands it to the file input, and the app then either refuses it with a note
 * or opens a sheet that has to be confirmed before anything is replaced. Each test starts from the
 * values in MINE, and most compare snapshots taken with everything.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { gpsPlace } from '../app/prayer/cities/cities'
import { kept, open } from './open'
import { reloadBy } from './settings'

const MINE = { profile: { name: 'Mona', g: 'f' }, clock24: true, setOpen: ['نقل تقدّمك'] }

const settings = () => open({ view: 'settings', lang: 'en', store: MINE, at: '2026-03-03T10:00:00Z' })
/**
 * Spreading copies the entries into a plain object, a snapshot that later writes do not change.
 */
const everything = (page: Page) => page.evaluate(() => ({ ...localStorage }))

const offer = (page: Page, content: string | Buffer) =>
  page.setInputFiles('#bkFile', {
    name: 'a.json',
    mimeType: 'application/json',
    buffer: Buffer.from(content),
  })

/** A backup of these values, with `more` laid over its members. */
function backupOf(values: Record<string, unknown>, more = {}) {
  // Each value is a JSON text of its own under the prefix app4:, just as the app stores it, so the
  // file as a whole is encoded twice.
  const d = Object.fromEntries(Object.entries(values).map(([k, v]) => [`app4:${k}`, JSON.stringify(v)]))
  // `more` comes last so that it can replace even `app` or `d`. Months count from 0 in Date.UTC,
  // so 11 is the December that the restore sheet shows.
  return JSON.stringify({ app: 'zarqen', v: 1, at: Date.UTC(2025, 11, 14, 12), d, ...more })
}

test('a file that is no backup is refused with a note, and nothing changes', async () => {
  const page = await settings()
  const before = await everything(page)
  const whole = backupOf({ lang: 'ar', onbDone4: true })
  const files = {
    'a picture': Buffer.from([0xff, 0xd8, 0xff, 0xe0, 0, 0x10]),
    'an empty file': '',
    'half a file': whole.slice(0, whole.length / 2),
    null: 'null',
    'another app': backupOf({ lang: 'ar' }, { app: 'other' }),
    'no entries': backupOf({}),
    'a text for the entries': backupOf({}, { d: 'app4:lang' }),
    'only foreign entries': backupOf({}, { d: { lang: '"ar"' } }),
    'no entry that is a text': backupOf({}, { d: { 'app4:profile': { name: 'x' } } }),
  }
  for (const [what, content] of Object.entries(files)) {
    // Each refusal brings the same words, so the note is emptied first; otherwise the one from the
    // previous file would satisfy the poll.
    await page.evaluate(() => document.querySelector('#toast')!.replaceChildren())
    await offer(page, content)
    await expect
      .poll(() => page.textContent('#toast'), { message: what })
      .toBe('This file is not a Zarqen copy')
    expect(await page.isVisible('#sheet'), what).toBe(false)
  }
  // A good file changes nothing either until it is confirmed: closing the sheet leaves the store
  // as it was.
  await offer(page, whole)
  await page.click('#sheet [data-close]')
  expect(await everything(page)).toMatchObject(before)
})

test('a backup from a phone replaces everything, and what this app has no use for is kept', async () => {
  const page = await settings()
  await page.evaluate(() => localStorage.setItem('foreign', 'stays'))
  const phone = {
    lang: 'en',
    theme2: { mode: 'light' },
    adhan: 'retired',
    adhLoud: true,
    profile: { name: 'Omar' },
  }
  const file = JSON.parse(backupOf(phone, { v: 2 }))
  // The file starts with a byte order mark and is indented, and must still be read. Its entry
  // `foreign` lacks the prefix, so it may not replace the one already stored.
  await offer(page, `\uFEFF${JSON.stringify({ ...file, d: { ...file.d, foreign: 'comes' } }, null, 2)}`)
  expect(await page.innerText('.restore')).toContain('December 14, 2025')
  await reloadBy(page, async () => {
    // In the moment before the page loads again, the old one still tries to write.
    const note = await page.evaluate(async () => {
      document.querySelector<HTMLElement>('#bkGo')!.click()
      document.querySelector<HTMLElement>('[data-mode=black]')!.click()
      // Gives up one turn, so that work waiting on promises runs before the note is read.
      await null
      return document.querySelector('#toast')!.textContent
    })
    expect(note).toBe('Your progress is restored ✓')
  })
  expect(await page.inputValue('#onb input')).toBe('Omar')
  // The older theme2 arrives as theme3, and the click on black has not overwritten it.
  expect(await kept(page, 'theme3')).toMatchObject({ mode: 'light' })
  // clock24 was set before but is not in the backup, so it has to go: restoring replaces and does
  // not merge.
  expect(await kept(page, 'clock24')).toBe(null)
  expect(await everything(page)).toMatchObject({
    foreign: 'stays',
    'app4:adhLoud': 'true',
    'app4:adhan': '"haram"',
  })
})

test('scripts in the names of a hand-made backup are shown as text', async () => {
  const page = await settings()
  // Put into the page as markup, this would close an attribute and create an element with the id
  // `ran`. The loop below looks for that element in every view that shows the name.
  const name = '"><img id=ran src=x>'
  const values = {
    onbDone4: true,
    profile: { name },
    city2: -1,
    cityGPS: { ...gpsPlace(30, 31), n: name, m: 'Egyptian' },
    myRem: [{ id: name, t: name, h: '07:00', on: true }],
  }
  // The name also stands in for the date, which cannot be read as one, so the sheet leaves the
  // copy date out.
  await offer(page, backupOf(values, { at: name }))
  expect(await page.innerText('.restore')).not.toContain('Copy date')
  await reloadBy(page, () => page.click('#bkGo'))
  for (const view of ['settings', 'today', 'widget', 'reminders']) {
    await page.evaluate(key => window.__S!.show(key), view)
    expect(await page.textContent('#main'), view).toContain(name)
    expect(await page.locator('#ran').count(), view).toBe(0)
  }
})

test('a backup that the store has no room for leaves the old data, and the app goes on', async () => {
  const page = await settings()
  const before = await everything(page)
  // just more than Chromium keeps
  await offer(page, backupOf({ profile: { name: 'Omar' }, notes: 'x'.repeat(5_244_000) }))
  await page.click('#bkGo')
  expect(await page.textContent('#toast')).toBe('There is no room for this copy; your data is as it was')
  // The old values are all there again and no `notes` remain, so a restore that fails midway
  // leaves no mixture of the two.
  expect(await everything(page)).toMatchObject(before)
  expect(await kept(page, 'notes')).toBe(null)
  // Switching the theme proves that the store still accepts writes after the failure.
  await page.click('#barNight')
  expect(await kept(page, 'theme3')).toMatchObject({ mode: 'light' })
})
