/** Hands that shake, and people who double-click everything: one press does one thing, wherever the second lands. */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { kept, open } from './open'

/** Four px away the browser counts a first press again. */
const APART = [
  [0, 0],
  [4, 0],
  [-9, 9],
  [0, -19],
]

/** Two presses of one hand. The clock stands still between them, however slow the machine. */
async function shake(page: Page, control: string, [dx, dy]: number[], more = 0) {
  const one = page.locator(control).first()
  let box: Awaited<ReturnType<typeof one.boundingBox>> = null
  // a view that is drawn again meanwhile, as when the Quran arrives, has it anew
  const place = () => one.scrollIntoViewIfNeeded().then(() => one.boundingBox())
  await expect.poll(async () => (box = await place().catch(() => null))).toBeTruthy()
  const { x, y, width, height } = box!
  const [left, top] = [x + width / 2, y + height / 2]
  await page.mouse.click(left, top)
  await page.mouse.click(left + dx, top + dy)
  for (; more; more--) {
    await page.clock.runFor(300)
    await page.mouse.click(left + dx, top + dy)
  }
  await page.clock.runFor(1000)
}

const still = (page: Page) => page.clock.pauseAt('2026-03-05T12:00Z')

const abc = ['a', 'b', 'c']
const person = (n: string) => ({ n, g: 'm', days: [] })
const known = { lvl: 4, next: '2026-03-01' }
const plan = {
  id: 'p',
  n: 'a',
  fs: 112,
  fa: 1,
  ts: 112,
  ta: 0,
  u: 'a',
  v: 5,
  wd: 7,
  start: 1,
  done: {},
  pos0: 0,
  cycle: 1,
}

/** Where a press deletes at once, and where it only asks. */
const DELETERS: [
  view: string,
  key: string,
  list: unknown,
  control: string,
  asks?: boolean,
  first?: string,
][] = [
  ['reminders', 'myRem', abc.map(id => ({ id, t: id, h: '07:00', on: true })), '[data-remdel]'],
  ['duas', 'myDuas', abc, '[data-undua="0"]', false, '[data-group=mine]'],
  ['mysecs', 'mySecs', ['qibla', 'hadith', 'radio'], '[data-unpin]'],
  ['favs', 'favs', abc.map(x => ({ id: x, t: 'dua', x })), '[data-unstar]'],
  ['review', 'hifzRev', { 18: known, 36: known, 67: known }, '[data-drop]'],
  ['mydhikr', 'myDhikr', abc.map(t => ({ t, c: 1 })), '[data-drop="0"]', false, '#mydEdit'],
  ['loved', 'loved', abc.map(person), '[data-forget]'],
  ['forothers', 'forOthers', abc.map(person), '[data-forget]', true, '[data-part=love]'],
  ['challenge', 'chal', ['A', 'B'].map(x => ({ c: `ZQK30-20260301-AB${x}` })), '[data-end]', true],
  [
    'hzSessions',
    'hzSess',
    abc.map(id => ({ id, at: Date.parse('2026-03-04'), s: 1, a: 1, ls: 1, la: 7, n: 9 })),
    '[data-delete]',
    true,
  ],
  ['plans', 'plans', [plan, { ...plan, id: 'q' }], '#plDelete', true, '.plan'],
  ['mushaf', 'myPos', abc.map((n, p) => ({ k: `u${n}`, n, p: p + 9 })), '[data-pdel]', true],
  ['khatma', 'famKhatma', { n: 'a', j: Array(30).fill({ p: 'b', d: true }) }, '#famAnew', true],
]
test.each(DELETERS)(
  '%s: of %s one goes, or none before a question is answered',
  async (view, key, list, control, asks, first) => {
    const page = await open({ view, at: '2026-03-05T11:00Z', store: { [key]: list } })
    await still(page)
    const left = async () => Object.keys((await kept(page, key)) ?? {}).length
    for (const apart of APART) {
      await page.clock.runFor(1000)
      await page.evaluate(([k, all]) => localStorage.setItem(`app4:${k}`, JSON.stringify(all)), [
        key,
        list,
      ] as const)
      await page.evaluate(v => window.__S!.show(v), view)
      if (first && !(await page.isVisible(control))) await page.click(first)
      const before = await left()
      await shake(page, control, apart)
      expect([apart, await left(), await page.isVisible('.question')]).toEqual([
        apart,
        before - (asks ? 0 : 1),
        !!asks,
      ])
      if (!asks) continue
      // nor does a slip once the hand is at rest again
      await page.mouse.down()
      await page.mouse.up()
      expect(await left()).toBe(before)
    }
  },
)

test.each([
  ['prayer', '[data-pray="fajr"]'],
  ['friday', '[data-fri]'],
  ['muhasaba', '[data-habit]'],
  ['newmuslim', '[data-nm]'],
])('%s: what goes on and off is left on by a double click', async (view, control) => {
  const page = await open({ view, at: '2026-03-06T11:00Z' })
  await page.clock.pauseAt('2026-03-06T12:00Z')
  for (const apart of APART) {
    const was = await page.locator(control).first().getAttribute('aria-pressed')
    await shake(page, control, apart, 2)
    expect([apart, await page.locator(control).first().getAttribute('aria-pressed')]).toEqual([
      apart,
      String(was !== 'true'),
    ])
  }
})

test('a key that is struck twice means one press, wherever the focus went', async () => {
  const day = '2026-03-05'
  const rem = (id: string) => ({ id, t: id, h: '07:00', on: true })
  const store = { myRem: ['a', 'b'].map(rem), forOthers: [person('a')] }
  const page = await open({ view: 'reminders', at: `${day}T11:00Z`, store })
  await still(page)
  const twice = async (control: string) => {
    await page.focus(control)
    for (const _ of 'ab') {
      await page.keyboard.down('Enter')
      await page.keyboard.up('Enter')
    }
    await page.clock.runFor(1000)
  }
  await twice('[data-remdel=a]')
  expect(await kept(page, 'myRem')).toEqual([rem('b')])
  await page.evaluate(() => window.__S!.show('prayer'))
  await twice('[data-pray=fajr]')
  expect(await kept(page, `prayed:${day}`)).toEqual({ fajr: true })
  await page.evaluate(() => window.__S!.show('challenge'))
  await twice('#chBegin')
  expect(await kept(page, 'chal')).toHaveLength(1)
  await page.evaluate(() => window.__S!.show('garden'))
  await twice('#gardenGo')
  expect(await kept(page, 'palms')).toBe(2)
  await page.evaluate(() => window.__S!.show('mushaf'))
  await twice('#posNew')
  expect(await page.isVisible('#posN')).toBe(true)
  await page.keyboard.type('a')
  await twice('#posN')
  expect(await page.isVisible('#posN'), 'saved by Enter in its field').toBe(false)
  await page.evaluate(() => window.__S!.show('forothers'))
  await page.click('[data-part=love]')
  await twice('[data-forget]')
  expect(await page.isVisible('.question')).toBe(true)
})

test('in the small window a switch is turned once by a double click, and a count goes on', async () => {
  const page = await open({ at: '2026-03-05T11:00Z' })
  await page.addInitScript(() => {
    const state = { log: {}, set: { sound: true }, tasbih: 0, thread: null }
    const invoke = async (channel: string, change: object) => {
      if (channel === 'mini:set') Object.assign(state.set, change)
      return channel === 'mini:media' ? { media: null, lists: null } : state
    }
    Object.assign(window, { desk: { on() {}, invoke } })
  })
  await page.goto(`${new URL('desk/mini.html', page.url())}`)
  await page.waitForSelector('[data-dhikr=one]')
  await still(page)
  await shake(page, '[data-dhikr=one]', [4, 0])
  expect(await page.textContent('[data-dhikr=one]')).toBe('2')
  await shake(page, '[data-panel=open]', [4, 0])
  await shake(page, '[data-set=sound]', [4, 0])
  expect(await page.getAttribute('[data-set=sound]', 'aria-checked')).toBe('false')
})

test('a counter counts each press, and "next" turns at each, however quick', async () => {
  const page = await open({
    view: 'mydhikr',
    at: '2026-03-05T11:00Z',
    store: { dzLevel: 'full', myDhikr: [{ t: 'a', c: 99 }], mySecs: ['qibla', 'hadith', 'radio'] },
  })
  await page.clock.pauseAt('2026-03-05T12:00Z')
  for (const control of ['.ring', '[data-say] .tx'])
    for (const apart of APART.slice(0, 2)) await shake(page, control, apart)
  expect(await kept(page, 'mydz:2026-03-05')).toEqual({ 0: 8 })
  await page.evaluate(() => window.__S!.show('adhkarCat', 'sabah'))
  await shake(page, '#dzNext', [4, 0])
  expect(await page.textContent('#dzPos')).toMatch(/^3/)
  await page.evaluate(() => window.__S!.show('mysecs'))
  await shake(page, '[data-down=qibla]', [4, 0])
  expect(await kept(page, 'mySecs'), 'a row that has moved').toEqual(['hadith', 'qibla', 'radio'])
  await page.focus('[data-up=radio]')
  for (const _ of 'ab') await page.keyboard.press('Enter')
  expect(await kept(page, 'mySecs'), 'the keys go along').toEqual(['radio', 'hadith', 'qibla'])
})

test('a double click on the back arrow goes back one view, a quick hand gets out', async () => {
  const page = await open({ view: 'library', at: '2026-03-05T11:00Z' })
  await still(page)
  const pressed = async (times: number) => {
    for (const view of ['library', 'zakat', 'hajj', 'umrah'])
      await page.evaluate(v => window.__S!.show(v), view)
    const night = await page.getAttribute('html', 'class')
    const { x, y, width, height } = (await page.locator('#barBack').boundingBox())!
    await page.mouse.move(0, 0)
    for (let i = 0; i < times; i++) await page.mouse.click(x + width / 2, y + height / 2)
    expect(await page.getAttribute('html', 'class'), 'the night button takes the arrow’s place').toBe(night)
    return page.getAttribute('body', 'data-v')
  }
  expect([await pressed(2), await pressed(3), await pressed(5), await pressed(8)]).toEqual([
    'hajj',
    'zakat',
    'library',
    'library',
  ])
})

test('a surah that is put among the favourites by a double click is one', async () => {
  const page = await open({ view: 'audiokhatma', at: '2026-03-05T11:00Z' })
  await page.waitForSelector('#akName :text("سورة")')
  await page.clock.pauseAt('2026-03-05T12:00Z')
  await shake(page, '#akLove', [4, 0])
  expect(await kept(page, 'akFav')).toHaveLength(1)
})
