/** A daily reader with two facing pages: what counts as read, and the tools on either page. */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { jump, reading, showing, shown, standing, stored, until } from './reading'

async function clicks(page: Page, ...selectors: string[]) {
  for (const selector of selectors) await page.click(selector)
}

test('what is looked up counts for nothing until he goes on, and then for the khatma, which keeps its place', async () => {
  const page = await reading(603, { at: '2026-03-01T12:00:00', store: { positions: { khatma: 41 } } })
  const stay = async (...pages: number[]) => {
    await showing(page, ...pages)
    await page.clock.runFor(12_000)
  }
  await stay(603, 604)
  await clicks(page, '#rClose', '#mOpen')
  await stay(41, 42)
  await clicks(page, '#tMoreB', '#rtScrub')
  await page.fill('#scrub', '299')
  await page.click('#scrubGo')
  await stay(299, 300)
  await page.keyboard.press('ArrowLeft')
  await stay(301, 302)
  const read = [41, 42, 299, 300, 301, 302]
  expect([await standing(page, 'khatma'), await stored(page, 'readDays')]).toEqual([
    41,
    { '2026-03-01': read },
  ])
  expect(Object.keys((await stored(page, 'myKh')).r).map(Number)).toEqual(read)
  await clicks(page, '#rClose', '[data-mtab=r]', '[data-pos=khatma]')
  await showing(page, 41, 42)
})

test('the tafsir covers both pages, and each kind of mark goes on the one that is chosen', async () => {
  const page = await reading(41, { lang: 'en' })
  await showing(page, 41, 42)
  await page.click('#tTafsirB')
  await until(() => page.locator('.tafitem').count()).toBe(8)
  expect(await page.textContent('#sheet .sheethead b')).toBe('Tafsir · Pages 41 and 42')
  await clicks(page, '#tafScope :text("ayah")', '#tafAyat :text("255")')
  await until(() => page.textContent('#tafBody')).toContain('His Kursi')
  // the way to an ayah's options for who has no pointer
  await page.focus('#tafAyah')
  await page.keyboard.press('Enter')
  await until(() => page.innerText('#sheet .badge')).toBe('Ayah 255')
  await page.keyboard.press('Escape')

  await clicks(page, '#tMoreB', '#rtMark', '[data-which="42"]')
  await clicks(page, '#tMoreB', '#rtHifzMark', '[data-which="42"]')
  await clicks(page, '#tMoreB', '#rtMarks', '#markAdd', '[data-which="41"]')
  await page.keyboard.press('Enter')
  const marks: { p: number }[] = await stored(page, 'marks')
  expect([marks.map(({ p }) => p), await standing(page, 'hifz')]).toEqual([[41, 42], 42])
})

test('a note being typed outlives a click beside it, Escape and a restart, and no page turns under it', async () => {
  const page = await reading(41, { store: { notes: { 41: 'قديم' } } })
  await showing(page, 41, 42)
  const write = () => clicks(page, '#tMoreB', '#rtNote')
  await write()
  await page.click('[data-note="42"]')
  await page.keyboard.type('آية')
  for (const key of ['Tab', 'ArrowLeft']) await page.keyboard.press(key)
  expect([await page.isVisible('#noteText'), await shown(page)]).toEqual([true, [41, 42]])
  await page.mouse.click(30, 200)
  await write()
  await page.keyboard.type(' الكرسي')
  await page.keyboard.press('Escape')
  await page.reload()
  await jump(page, 41)
  await write()
  expect([await page.inputValue('#noteText'), await page.isVisible('#noteDraft')]).toEqual([
    'آية الكرسي',
    true,
  ])
  expect(await stored(page, 'notes')).toEqual({ 41: 'قديم' })
  await page.click('[data-note="41"]')
  await page.keyboard.type(' وجديد')
  await page.click('#noteSave')
  expect([await stored(page, 'notes'), await stored(page, 'noteDrafts')]).toEqual([
    { 41: 'قديم وجديد', 42: 'آية الكرسي' },
    {},
  ])
})

test('a slip that replaced a note’s text is a draft: it can be thrown away, and isn’t saved with the other page', async () => {
  const page = await reading(41, { store: { notes: { 41: 'قديم' }, noteDrafts: { 41: 'ش' } } })
  await showing(page, 41, 42)
  await clicks(page, '#tMoreB', '#rtNote', '[data-note="42"]')
  await page.keyboard.type('آية')
  await page.click('#noteSave')
  expect(await stored(page, 'notes')).toEqual({ 41: 'قديم', 42: 'آية' })
  await clicks(page, '#tMoreB', '#rtNote')
  expect(await page.inputValue('#noteText')).toBe('ش')
  await page.click('#noteDraft button')
  expect([await page.inputValue('#noteText'), await stored(page, 'noteDrafts')]).toEqual(['قديم', {}])
  await page.click('#toast button')
  expect([await page.inputValue('#noteText'), await stored(page, 'noteDrafts')]).toEqual(['ش', { 41: 'ش' }])
  await page.click('#noteSave')
  expect(await stored(page, 'notes')).toEqual({ 41: 'ش', 42: 'آية' })
  await page.click('#toast button')
  expect([await stored(page, 'notes'), await stored(page, 'noteDrafts')]).toEqual([
    { 41: 'قديم', 42: 'آية' },
    { 41: 'ش' },
  ])
  // taken back while one writes on, it takes nothing of that along; and an emptied note is there again
  const write = async (text: string) => {
    await clicks(page, '#tMoreB', '#rtNote')
    await page.fill('#noteText', text)
  }
  await write('ش')
  await page.click('#noteSave')
  await write('شكر')
  await page.click('#toast button')
  expect([await page.inputValue('#noteText'), await page.isVisible('#noteDraft')]).toEqual(['شكر', true])
  expect(await stored(page, 'noteDrafts')).toEqual({ 41: 'شكر' })
  await page.fill('#noteText', '')
  await page.click('#noteSave')
  await page.click('#toast button')
  await clicks(page, '#tMoreB', '#rtNote')
  expect(await page.inputValue('#noteText')).toBe('قديم')
})

test('a note that another window saves meanwhile isn’t undone by the next word in this one', async () => {
  const page = await reading(42, { width: 800 })
  const other = await page.context().newPage()
  await other.goto(page.url())
  await other.waitForSelector('#mIdx [data-open]')
  await jump(other, 42)
  for (const one of [page, other]) await clicks(one, '#tMoreB', '#rtNote')
  await other.fill('#noteText', 'من هناك')
  await other.click('#noteSave')
  await until(() => page.inputValue('#noteText')).toBe('من هناك')
  await page.type('#noteText', ' ومن هنا')
  await page.click('#noteSave')
  expect(await stored(page, 'notes')).toEqual({ 42: 'من هناك ومن هنا' })
})
