/** Reciting from memory on the real page, heard by a stand-in for the web view's recogniser. */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { kept, open, type Start } from './open'
import { proxied } from './outside'
import { overhear, pressKey, quran, services } from './services'
import { listening, say, standInSpeech } from './speech'

const IKHLAS = 'قل هو الله أحد الله الصمد لم يلد ولم يولد ولم يكن له كفوا أحد'
const NAS =
  'قل أعوذ برب الناس ملك الناس إله الناس من شر الوسواس الخناس الذي يوسوس في صدور الناس من الجنة والناس'

async function hifz(hz: object, start: Start = {}) {
  const page = await open({ view: 'hifz', ...start, store: { hz, ...start.store } })
  await standInSpeech(page)
  await page.waitForSelector('#hzPage .hzw')
  return page
}

async function recite(page: Page, words: string) {
  await page.click('#hzMic')
  await listening(page)
  await say(page, words, true)
}

const message = (page: Page) => expect.poll(() => page.textContent('#hzMsg'))
const count = (page: Page, selector: string) => page.locator(selector).count()
const view = (page: Page) => expect.poll(() => page.getAttribute('body', 'data-v'))

test('a wrong word is marked and listed, saved on leaving, and shown again without touching the choice', async () => {
  const page = await hifz({ s: 2, a: 5, r: 'surah' })
  await page.click('#hzMine')
  expect([await page.textContent('#toast'), await page.isHidden('#hzPanel')]).toEqual([
    'لا أخطاء حتى الآن',
    true,
  ])
  await recite(page, 'أولئك على هدى من <i>سيارة وأولئك هم')
  expect(await page.textContent('.hzw.amiss .hztag')).toBe('<i>سيارة')
  expect([await page.textContent('#hzBadge'), await page.textContent('#hzMsg')]).toEqual([
    '1',
    expect.stringContaining('الكلمة الصحيحة'),
  ])
  await page.click('#hzMine')
  await page.click('[data-similar]')
  await expect.poll(() => page.textContent('#sheet')).toContain('لقمان 5')
  await page.keyboard.press('Escape')
  await page.keyboard.press('Escape')
  expect(await page.isHidden('#hzPanel')).toBe(true)

  // the page follows the recitation
  await say(page, 'أولئك على هدى من <i>سيارة وأولئك هم المفلحون إن')
  expect([await page.textContent('#hzPageNo'), await count(page, '.hzw.said')]).toEqual(['صفحة 3', 1])
  await page.click('#hzBack')
  await view(page).toBe('today')
  expect(await page.evaluate(() => window.speech!.on)).toBe(false)

  await page.evaluate(() => localStorage.removeItem('app4:hz'))
  await page.click('[data-tab="mushaf"]')
  await page.click('[data-go="hzSessions"]')
  await page.click('[data-go="hzSession"]')
  await expect.poll(() => page.textContent('.slip')).toMatch(/الكلمة الصحيحة.*«<i>سيارة» · البقرة 5/s)
  expect(await kept(page, 'hz')).toBe(null)
  await page.click('#hzsAgain')
  await page.waitForSelector('#hzPage .hzw')
  expect(await kept(page, 'hz')).toMatchObject({ s: 2, a: 5, r: 'surah' })
})

test('a passage through several surahs names the one that is recited, and a remark that is taken back goes', async () => {
  const l = [
    [67, 2],
    [112, 1],
    [112, 2],
    [112, 3],
  ]
  const page = await hifz({ s: 67, a: 2, r: 'weak', l }, { at: '2026-03-03T10:00:00Z' })
  expect(await page.textContent('#hzSura')).toBe('سورة الملك')
  const mulk = 'الذي خلق الموت والحياة ليبلوكم أيكم أحسن عملا وهو العزيز الغفور'
  await recite(page, `${mulk} قل`)
  expect(await page.textContent('#hzSura')).toBe('سورة الإخلاص')
  await say(page, `${mulk} قل هو سيارة طائرة الله الصمد`)
  await message(page).toContain('أَحَدٌ')
  await say(page, `${mulk} قل هو سيارة طائرة الله الصمد قل هو الله أحد الله الصمد`)
  await message(page).toBe('نسمعك… اقرأ من حفظك')
})

/** On the only day of a plan for this surah. */
async function planned(surah: number, ayat: number) {
  const plan = { id: 'p1', t: 'h', fs: surah, fa: 1, ts: surah, ta: 0, u: 'a', v: 20, wd: 7, start: 1 }
  const l = Array.from({ length: ayat }, (_, i) => [surah, i + 1])
  const plans = [{ ...plan, done: {}, pos0: 0, cycle: 1 }]
  return hifz({ s: surah, a: 1, r: 'plan', l, plan: { id: 'p1', d: 0 } }, { store: { plans }, lang: 'en' })
}

const daysDone = async (page: Page) => Object.keys((await kept(page, 'plans'))[0].done)

test("a plan's day recited to its end is celebrated and done; the microphone then begins anew", async () => {
  const page = await planned(112, 4)
  await recite(page, `بسم الله الرحمن الرحيم ${IKHLAS} قل أعوذ`)
  await message(page).toBe('Masha’Allah! You finished the recitation')
  await page.click('.cheercard .btn')
  expect(await daysDone(page)).toEqual(['0'])
  expect(await kept(page, 'hzSess')).toMatchObject([{ i: 15, n: 15, err: 0 }])
  await recite(page, 'قل هو')
  expect(await page.textContent('#hzCount')).toBe('2 / 15')
})

test("who begins with the second ayah has done the plan's day too, and sees what was left out", async () => {
  const page = await planned(114, 6)
  await recite(page, NAS.replace('قل أعوذ برب الناس ', ''))
  await message(page).toBe('Masha’Allah! You finished the recitation')
  expect(await daysDone(page)).toEqual(['0'])
  expect([await count(page, '.hzw.amiss'), await count(page, '.cheercard')]).toEqual([4, 0])
})

test("a plan's day is done once all of it was said today, in whatever order", async () => {
  const page = await planned(2, 20)
  const said = (from: number, to: number) =>
    quran.search.flatMap(([s, a, , text]) => (s === 2 && a >= from && a <= to ? [text] : [])).join(' ')
  await recite(page, said(11, 20))
  await message(page).toBe('Recitation stopped')
  expect(await daysDone(page)).toEqual([])
  await page.click('#hzAgain')
  // he stumbles in the tenth, and says it again
  await recite(page, said(1, 10).split(' ').slice(0, -4).join(' '))
  await page.click('#hzMic')
  expect(await daysDone(page)).toEqual([])
  await page.click('#hzAgain')
  await recite(page, said(10, 10))
  await page.click('#hzMic')
  expect(await daysDone(page)).toEqual(['0'])
})

test('who says only the last surah of a passage is not told that all of it was said', async () => {
  const page = await hifz({ s: 111, a: 1, r: 'juz' }, { lang: 'en', store: { hzMode: 'tajweed' } })
  await recite(page, NAS)
  await message(page).toBe('Recitation stopped')
  expect(await page.textContent('#hzCount')).toBe('20 / 81')
  await page.click('#hzMine')
  const earliest = await page.locator('[data-word]').last().getAttribute('data-word')
  expect(Number(earliest), 'nor asked how he said the others').toBeGreaterThan(60)
})

test('without listening: a glance, the faint text, a swipe and the settings', async () => {
  const page = await hifz(
    { s: 2, a: 8, r: 'one' },
    { at: '2026-03-03T10:00:00Z', width: 400, hasTouch: true },
  )
  const ink = (j: number) => page.$eval(`.hzw[data-j="${j}"]`, word => getComputedStyle(word).color)
  const hidden = await ink(0)
  await page.click('#hzHint')
  await page.click('.hzw[data-j="3"]')
  expect([await ink(0), await ink(3)]).not.toContain(hidden)
  await page.clock.fastForward(1900)
  expect([await ink(0), await ink(3)]).toEqual([hidden, hidden])
  await page.click('#hzEye')
  expect(await ink(3)).not.toBe(hidden)

  const device = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...xs: number[]) =>
    device.send('Input.dispatchTouchEvent', { type, touchPoints: xs.map(x => ({ x, y: 300 })) })
  const swipe = async (by: number) => {
    await touch('touchStart', 200)
    await touch('touchMove', 200 + by)
    await touch('touchEnd')
    return page.textContent('#hzPageNo')
  }
  await page.mouse.move(200, 300)
  await page.mouse.down()
  await page.mouse.move(300, 300)
  await page.mouse.up()
  expect([await swipe(59), await swipe(80)]).toEqual(['صفحة 3', 'صفحة 4'])
  expect(await kept(page, 'hz')).toEqual({ s: 2, a: 17, r: 'page' })
  const overflow = await page.$$eval('#hzPage .ln', lines => [
    lines.length,
    lines.some(line => line.scrollWidth > line.clientWidth + 1),
  ])
  expect(overflow).toEqual([15, false])

  await page.click('#hzSura')
  await page.click('[data-reading="tajweed"]')
  await page.waitForSelector('[data-reading="tajweed"][aria-pressed="true"]:focus')
  await page.waitForSelector('#hzNoModel')
  await page.selectOption('#hzS', '112')
  expect([await page.textContent('#hzSura'), await page.isHidden('#sheet')]).toEqual(['سورة الإخلاص', true])
})

test('without the layout the passage is a paragraph, and is followed all the same', async () => {
  const page = await open({ store: { hz: { s: 112, a: 1 } } })
  await page.route('**/layout.json', route => route.abort())
  await page.reload()
  await standInSpeech(page)
  await page.evaluate(() => window.__S!.show('hifz'))
  await recite(page, 'قل هو الله')
  expect([await count(page, '#hzText .hzw.said'), await count(page, '#hzText .hzw')]).toEqual([3, 15])
})

test('with tajweed a rule can be marked, and one that keeps coming back is told of', async () => {
  const page = await hifz({ s: 112, a: 1 }, { store: { hzMode: 'tajweed', hzTjErr: { q: 2 } } })
  await recite(page, 'قل هو الله أحد')
  await page.click('#hzMine')
  const chip = '[data-word="3"][data-rule="q"]'
  await page.click(chip)
  expect(await page.textContent('.repeated b')).toBe('تكرّر معك خطأ في القلقلة (3 مرات)')
  await page.keyboard.press('Enter')
  expect([await kept(page, 'hzTjErr'), await count(page, '.repeated')]).toEqual([{ q: 2 }, 0])
  await page.click(chip)
  await page.click('[data-reset]')
  await page.click(chip)
  expect(await kept(page, 'hzTjErr')).toEqual({ q: 0 })
})

test('a reciter who begins while the user recites is not taken for the user', async () => {
  const page = await open({ view: 'audiokhatma', ...(await proxied(services().answer)) })
  await page.evaluate(overhear)
  await standInSpeech(page)
  await page.click('#akPlay:below(#akAy .q)')
  await page.evaluate(() => window.__S!.show('hifz'))
  await recite(page, 'بسم الله')
  await pressKey(page, 'play')
  await message(page).toBe('توقّف التسميع')
  expect(await page.evaluate(() => window.speech!.on)).toBe(false)
})

test('ten minutes without the passage end the recitation, whoever talks; a press goes on from there', async () => {
  const page = await hifz({ s: 67, a: 1 }, { at: '2026-03-03T10:00:00Z' })
  const live = () => page.evaluate(() => window.speech!.on)
  let text = 'تبارك الذي بيده الملك'
  const later = async (minutes: number, words: string) => {
    await page.clock.fastForward(minutes * 60_000)
    await say(page, (text += ` ${words}`), true)
    return live()
  }
  await recite(page, text)
  // who learns an ayah says it again and again, and comes no further
  expect(await later(9, 'تبارك الذي بيده الملك')).toBe(true)
  expect(await later(9, 'تعال يا أحمد الأكل جاهز على الطاولة')).toBe(true)
  expect(await later(2, 'هل تريد شاي أو قهوة')).toBe(false)
  await message(page).toBe('توقّف التسميع')
  expect([await count(page, '.hzw.said'), await count(page, '.hzw.amiss')]).toEqual([4, 0])
  await recite(page, 'وهو على كل شيء قدير')
  expect([await count(page, '.hzw.said'), await count(page, '.hzw.amiss')]).toEqual([9, 0])
})

test('the microphone goes off when the Mushaf opens over the recitation', async () => {
  const page = await hifz({ s: 2, a: 5, r: 'surah' })
  await recite(page, 'أولئك على هدى من سيارة وأولئك هم')
  await page.click('#hzMine')
  await page.click('[data-similar]')
  await page.click('#sheet [data-open]')
  await page.waitForSelector('#reader #pageImg')
  expect(await page.evaluate(() => window.speech!.on)).toBe(false)
})

test('a recogniser that fails says why, and a missing service is not blamed on the connection', async () => {
  const page = await hifz({ s: 112, a: 1 }, { at: '2026-03-03T10:00:00Z' })
  const fail = async (error: string, onLine: boolean) => {
    await page.evaluate(
      value => Object.defineProperty(navigator, 'onLine', { value, configurable: true }),
      onLine,
    )
    await recite(page, '')
    await page.evaluate(error => window.speech!.onerror!({ error }), error)
  }
  await fail('network', true)
  await message(page).toContain('يحتاج إلى نموذج التسميع')
  await fail('network', false)
  await message(page).toContain('اتصال بالإنترنت')
  await fail('no-speech', true)

  await page.clock.pauseAt('2026-03-03T10:05:00Z')
  const sessionEnds = async (after: number) => {
    await page.clock.runFor(after)
    await page.evaluate(() => window.speech!.onend!())
    await page.clock.runFor(80)
  }
  for (const lasted of [0, 0, 0, 1500, 0, 0]) await sessionEnds(lasted)
  await say(page, 'قل هو', true)
  expect([await count(page, '#hzMic.live'), await count(page, '.hzw.said')]).toEqual([1, 2])
  await sessionEnds(0)
  await message(page).toContain('تعذّر الاستماع الآن')
})

test('the screen stays on; a window that is hidden ends the recitation, and what was said outlives the page', async () => {
  const page = await hifz({ s: 112, a: 1 })
  const held = await page.evaluateHandle(() => {
    const held = new Set<object>()
    navigator.wakeLock.request = async () => {
      const lock = { release: async () => void held.delete(lock) } as WakeLockSentinel
      held.add(lock)
      return lock
    }
    return held
  })
  const awake = () => expect.poll(() => held.evaluate(({ size }) => size))
  const saved = async () => (await kept(page, 'hzSess')).map(({ i }: { i: number }) => i)
  const hide = (hidden: boolean) =>
    page.evaluate(hidden => {
      Object.defineProperty(document, 'hidden', { value: hidden, configurable: true })
      document.dispatchEvent(new Event('visibilitychange'))
    }, hidden)
  await recite(page, 'قل هو الله')
  await awake().toBe(1)
  await hide(true)
  await awake().toBe(0)
  expect([
    await page.evaluate(() => window.speech!.on),
    await count(page, '#hzMic.idle'),
    await saved(),
  ]).toEqual([false, 1, [3]])
  await hide(false)
  await recite(page, 'أحد الله الصمد')
  await page.reload()
  expect(await saved()).toEqual([6])
})

test('the desktop program without its model says so before the microphone is pressed, and offers no other way', async () => {
  const page = await open({ view: 'mushaf' })
  await page.evaluate(() => {
    Object.assign(window, { desk: { send() {}, on() {}, invoke: async () => null } })
    return window.__S!.show('hifz')
  })
  await message(page).toContain('يحتاج إلى نموذج التسميع')
  await page.click('#hzMic')
  await message(page).toContain('يحتاج إلى نموذج التسميع')
  await page.click('#hzSet')
  await page.waitForSelector('#hzNoModel:not([hidden])')
  expect(await count(page, '[data-engine]')).toBe(0)
  await page.evaluate(() => window.__S!.show('hzWeak'))
  await expect.poll(() => page.textContent('.nothing')).toContain('نموذج التسميع غير موجود')
})

test('the reader leads to the first ayah of its page, and the way back to that page', async () => {
  const page = await open({ view: 'mushaf' })
  await page.click('#mIdx [data-open="50"]')
  await page.waitForSelector('#pageImg')
  await page.dispatchEvent('#tMoreB', 'click')
  await page.click('#rtHifz')
  await page.waitForSelector('#hzPage .hzw')
  expect(await page.textContent('#hzSura')).toBe('سورة آل عمران')
  await page.click('#hzBack')
  await page.waitForSelector('#reader #pageImg')
  expect(await page.textContent('#rSura')).toContain('آل عمران')
})

test('recitations are deleted one by one or by age, and the sound of an earlier run says that it is gone', async () => {
  const days = (n: number) => Date.parse('2026-03-30T10:00:00Z') - n * 86_400_000
  const saved = (id: string, at: number) => ({
    id,
    at,
    s: 1,
    a: 1,
    ls: 1,
    la: 7,
    n: 29,
    i: 29,
    recs: ['blob:http://gone/1'],
  })
  const hzSess = [saved('a', days(1)), saved('b', days(2)), saved('c', days(9)), saved('d', days(31))]
  const page = await open({
    view: 'hzSessions',
    at: '2026-03-30T10:00:00Z',
    store: { hzSess },
    errors: /local resource/,
  })
  const ids = () =>
    expect.poll(async () => (await kept(page, 'hzSess')).map(({ id }: { id: string }) => id).join(''))
  await page.click('[data-keep="7"]')
  await page.keyboard.press('Escape')
  expect(await page.locator('.recitation').count()).toBe(3)
  await page.click('[data-keep="7"]')
  await page.click('.question [value="yes"]')
  await ids().toBe('ab')
  await page.click('[data-delete="a"]')
  await page.click('.question [value="yes"]')
  await ids().toBe('b')
  await page.click('[data-arg="b"]')
  await page.click('[data-all]')
  await expect.poll(() => page.textContent('#toast')).toBe('تعذّر تشغيل التسجيل')
  expect(await page.getAttribute('[data-all]', 'aria-pressed')).toBe('false')
  await page.click('#hzsDelete')
  await page.click('.question [value="yes"]')
  await view(page).toBe('hzSessions')
  expect(await page.textContent('#main')).toContain('لا توجد تسميعات بعد')
})
