/** A restored backup can hold anything: whatever the store answers, every screen draws and nothing of it runs. */
import { readdirSync, readFileSync } from 'node:fs'
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { kept, open } from './open'

const MARKUP = `"'></textarea></select><img data-ran src=x><i x="" data-ran="`
const DAY = '2026-03-06'

/** The first and the last day that a key can name. */
const FAR = ['0001-01-01', '9999-12-31']

/** Every short name that code which reads the store takes from a record, and keys of the kinds that records have. */
const FIELDS = [
  ...new Set(
    readdirSync('app', { recursive: true, encoding: 'utf8' })
      .filter(file => file.endsWith('.ts'))
      .map(file => readFileSync(`app/${file}`, 'utf8'))
      .filter(code => /\/stored?'/.test(code))
      .flatMap(code => code.match(/(?<=\.)[a-z]\w{0,6}\b(?!\()/g) ?? []),
  ),
  ...['fajr', 'dhuhr', 'asr', 'maghrib', 'isha', '2', '2:2', DAY, ...FAR, MARKUP],
]

const recordOf = (value: (field: number) => unknown) =>
  Object.fromEntries(FIELDS.map((f, i) => [f, value(i)]))

/** Records with a fair number in some fields and markup in the rest, so that some pass a first check. */
const MIXED = Array.from({ length: 12 }, (_, n) =>
  recordOf(i => (Math.sin((n + 1) * (i + 1) ** 2) > 0 ? 2 : MARKUP)),
)

const WRONG: Record<string, unknown> = {
  null: null,
  markup: MARKUP,
  'a name that every object has': 'constructor',
  'a huge number': 1e99,
  'a broken number below zero': -1.5,
  'a record that is no text': { toString: 1, valueOf: 1 },
  'a record of markup': recordOf(() => MARKUP),
  'a record of nothing': recordOf(() => null),
  'a record of lists': recordOf(() => [null, MARKUP]),
  'a mixed record': MIXED[0],
  'a record of far times': recordOf(i => [...FAR, 8.64e15, -8.64e15, 4e12][i % 5]),
  'a list of anything': [null, MARKUP, 1e99, [], {}, [MARKUP], 'constructor', ...FAR],
  'a list of records': [recordOf(() => MARKUP), recordOf(() => 1e99), ...MIXED],
}

/** What the views that take an argument are also shown with. */
const ARGUMENTS: Record<string, string[] | undefined> = {
  adhkarCat: ['nawm', 'constructor', MARKUP],
  moodv: ['sad', MARKUP],
  hadith: ['m'],
  velmor: ['42'],
  search: ['الصبر', MARKUP],
  hzSession: [MARKUP],
  plan: [MARKUP],
  planNew: ['r', MARKUP],
  mutash: ['55', '0', MARKUP],
  teachq: ['112', '999', MARKUP],
  game: ['quiz', 'speed', 'sq2', 'sq999', MARKUP],
}

/** From the next load on, every entry holds this text until the app writes it; so no key can be forgotten here. */
function spoil(page: Page, text: string) {
  return page.addInitScript(wrong => {
    const { getItem, setItem } = Storage.prototype
    const sound = new Set(['app4:onbDone4', 'app4:tourDone', 'app4:dmOn'])
    Storage.prototype.getItem = function (key) {
      return sound.has(key) ? getItem.call(this, key) : wrong
    }
    Storage.prototype.setItem = function (key, value) {
      sound.add(key)
      setItem.call(this, key, value)
    }
  }, text)
}

/** What is amiss in the text and the elements of the page. */
const amiss = (page: Page, place: string) =>
  page.evaluate(selector => {
    const text = document.querySelector(selector)!.textContent.trim()
    return [
      !document.querySelector(`${selector} > * > *`) && 'is empty',
      text.match(/.{0,20}(\bNaN|undefined|Infinity|\[object |native code).{0,20}/)?.[0],
      document.querySelector('[data-ran]')?.parentElement?.outerHTML.slice(0, 200),
    ].filter(Boolean)
  }, place)

test.each(Object.keys(WRONG))('every entry of the store holds %s', async kind => {
  const page = await open({ at: `${DAY}T13:00:00Z`, store: { [`prayed:${DAY}`]: {} } })
  const faults = new Set<string>()
  const look = async (name: string, place: string) => {
    for (const fault of await amiss(page, place)) faults.add(`${name}: ${fault}`)
  }
  await spoil(page, JSON.stringify(WRONG[kind]))
  await page.reload()
  await page.waitForSelector('body[data-v]')
  const show = (view: string, arg?: string) =>
    page.evaluate(([key, arg]) => window.__S!.show(key!, arg), [view, arg])
  // Once the index stands, the Quran is there, and every view draws itself whole.
  await show('mushaf')
  await page.waitForSelector('#mIdx [data-open]')

  for (const view of await page.evaluate(() => Object.keys(window.__S!.VIEWS))) {
    for (const arg of [undefined, ...(ARGUMENTS[view] ?? [])]) {
      await show(view, arg)
      await look(view, '#main')
    }
  }
  await show('mushaf')
  await page.dispatchEvent('#mOpen', 'click')
  await page.waitForFunction(() => document.querySelector<HTMLImageElement>('#pageImg')?.naturalWidth)
  await look('reader', '#reader')
  for (const button of ['#rSura', '#rJuz', '#rMore']) {
    await page.dispatchEvent(button, 'click')
    await page.waitForSelector('#sheet')
    await look(`reader ${button}`, '#sheet')
    await page.keyboard.press('Escape')
  }
  await page.clock.fastForward(61_000)
  await look('the timers', 'body')
  await page.context().close()
  expect([...faults]).toEqual([])
})

/** Sound entries, and the press that writes them again: on this view, with this field filled in. */
const SOUND: [key: string, entries: object, view: string, button: string, field?: string][] = [
  ['myDhikr', [{ t: 'ذكر', c: 3 }], 'mydhikr', '[data-take="0"]'],
  ['myRem', [{ id: 'a', t: 'x', h: '07:00', on: true }], 'reminders', '#remAdd', '#remT'],
  ['favs', [{ id: 'ay:112:1', k: 'ayah', s: 112, a: 1, b: 1, r: 'x' }], 'hadith', '[data-star="1"]'],
  ['loved', [{ n: 'Ali', g: 'm', days: [DAY] }], 'loved', '#whoAdd', '#whoName'],
  ['chal', [{ c: 'ZQK30-20260301-ABC' }], 'challenge', '#chBegin'],
  ['mySecs', ['tasbih'], 'mysecs', '[data-pin=qibla]'],
  ['akFav', [2], 'audiokhatma', '#akLove'],
  ['n99Seen', [3], 'names99', '.n99i[data-name="5"]'],
  ['notes', { 3: 'x' }, 'tadabbur', '#tdbSave', '#tdbText'],
  ['hifzRev', { 112: { lvl: 1, next: DAY } }, 'review', '#revAdd'],
  ['qada', { 1: 2 }, 'qada', '[data-owed="0"][data-n="1"]'],
  ['myKh', { r: { 1: 1 } }, 'mykh', '#mkSave'],
  ['nmPath', { 2: true }, 'newmuslim', '[data-nm="0"]'],
  [`habits:${DAY}`, { 1: true }, 'muhasaba', '[data-habit="0"]'],
]

test('a sound entry outlives the broken ones beside it', async () => {
  const broken = [null, MARKUP, {}, 1e99]
  const store = SOUND.map(([key, sound]) => [
    key,
    Array.isArray(sound) ? [...broken, ...sound] : { ...broken, ...sound },
  ])
  const page = await open({
    view: 'mushaf',
    at: `${DAY}T13:00:00Z`,
    store: { ...Object.fromEntries(store), pickOpen: ['p'], hdTab: 'm' },
  })
  await page.waitForSelector('#mIdx [data-open]')
  for (const [key, sound, view, button, field] of SOUND) {
    await page.evaluate(view => window.__S!.show(view), view)
    await page.waitForSelector(`body[data-v="${view}"]`)
    const before = JSON.stringify(await kept(page, key))
    if (field) await page.fill(field, 'Omar')
    await page.click(button)
    await expect.poll(async () => JSON.stringify(await kept(page, key)), { message: key }).not.toBe(before)
    const after = await kept(page, key)
    const whole = (entry: unknown) => (typeof entry === 'object' ? expect.objectContaining(entry!) : entry)
    if (Array.isArray(sound)) expect(after, key).toContainEqual(whole(sound[0]))
    else expect(after, key).toMatchObject(sound)
    await page.keyboard.press('Escape')
  }
})
