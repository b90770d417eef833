import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { TIMES } from '../app/adhkar/counts'
import { kept, open, type Start } from './open'

/** Riyadh, around 7 April 2026: Fajr 4:19, sunrise 5:38, Dhuhr 11:56, Asr 3:23, Maghrib 6:13, Isha 7:43. */
const at = (time: string, day = '04-07') => `2026-${day}T${time}:00+03:00`
const today = (start: Start) => open({ timezoneId: 'Asia/Riyadh', at: at('13:00'), ...start })

const texts = (page: Page, selector: string) => page.locator(selector).allTextContents()
const view = (page: Page) => page.getAttribute('body', 'data-v')

/** After midnight the night is still the last day's. */
const nightBefore = (day: string) =>
  new Date(Date.parse(`2026-${day}`) - 86_400_000).toISOString().slice(0, 10)

/** The store's entries for days on which all the adhkar were said. */
const allSaid = (...days: string[]) => ({
  ...Object.fromEntries(days.map(day => [`dz:${nightBefore(day)}:nawm`, { ...TIMES.nawm }])),
  ...Object.fromEntries(
    days.flatMap(day => Object.entries(TIMES).map(([id, times]) => [`dz:2026-${day}:${id}`, { ...times }])),
  ),
  // and no prayer or night came in since
  dzSalah: Date.parse('2027-01-01'),
  dzNawm: Date.parse('2027-01-01'),
})

/** Today as it is drawn at that time. */
async function drawAt(page: Page, time: string) {
  await page.clock.setSystemTime(new Date(time))
  await page.evaluate(() => window.__S!.show('today'))
}

test('left open, today follows the prayers and the date, and leaves an open sheet alone', async () => {
  const page = await today({
    lang: 'en',
    at: at('11:50', '04-10'),
    store: { profile: { name: ' يوسف ' }, hijriAdj: 1 },
  })
  await page.waitForSelector('.dailyc .enmean')
  const head = async () => (await texts(page, '.hello, .hdate span, .pn, .mptimes .on i')).join('|')
  expect(await head()).toBe('Welcome, يوسف|Friday April 10|Shawwal 23, 1447 AH|Jumu’ah|Jumu’ah')

  await page.click('.mpall')
  expect([await view(page), await page.isVisible('.mptimes')]).toEqual(['today', true])
  await page.click('#hlBell')
  await page.clock.fastForward('10:00')
  await expect.poll(head).toMatch(/\|Asr\|Asr$/)
  expect(await page.textContent('#tdCount')).toMatch(/^in 3:2\d:\d\d$/)
  await page.clock.fastForward('12:01:00')
  await expect.poll(head).toMatch(/\|Saturday April 11\|Shawwal 24, 1447 AH\|Fajr\|Fajr$/)
  expect(await page.textContent('#tdCount')).toMatch(/^in 4:1\d:\d\d$/)
  expect([await page.isVisible('#wirdH'), await page.isVisible('.mptimes')]).toEqual([true, true])

  await page.keyboard.press('Escape')
  await page.press('.mpnext', 'Enter')
  await expect.poll(() => view(page)).toBe('prayer')
})

test('a button that is held while its screen is due anew is pressed all the same, and holds up no clock', async () => {
  const page = await today({ lang: 'en', at: at('11:50') })
  await page.clock.pauseAt(+new Date(at('11:56')) - 1000)
  const next = () => page.textContent('#tdPrayer .pn')
  await page.hover('.mpall')
  await page.mouse.down()
  await page.clock.runFor(2000)
  await page.mouse.up()
  await page.clock.runFor(1000)
  expect([await next(), await page.isVisible('.mptimes')]).toEqual(['Asr', true])

  await page.hover('.mpall')
  await page.mouse.down()
  await page.clock.fastForward('04:00:00')
  await page.clock.runFor(5000)
  expect(await next()).toBe('Maghrib')
})

test('left open from Thursday to Saturday, the Friday card and the moment come and go', async () => {
  const page = await today({
    lang: 'en',
    at: at('17:00', '04-09'),
    store: { adhan: 'system', ...allSaid('04-11') },
  })
  await page.waitForSelector('.dailyc .enmean')
  await page.evaluate(() => Object.assign(document, { hasFocus: () => false }))
  for (const [time, shown] of [
    [at('17:30', '04-09'), /^$/],
    [at('18:20', '04-09'), /^The night of Jumu’ah/],
    [at('09:00', '04-10'), /^Jumu’ah Mubarak.*go early/],
    [at('16:00', '04-10'), /^Jumu’ah Mubarak.*The best day/],
    [at('17:30', '04-10'), /^Jumu’ah Mubarak.*The hour of dua is now/],
    [at('18:20', '04-10'), /^$/],
  ] as const) {
    await page.clock.setSystemTime(new Date(time))
    await page.clock.runFor(1000)
    expect((await texts(page, '.friname, .frihead small')).join(), time).toMatch(shown)
  }
  expect(await kept(page, 'nudge:2026-04-10:duha')).toBeNull()

  const card = async (time: string) => {
    await page.clock.setSystemTime(new Date(at(time, '04-11')))
    await page.clock.runFor(1000)
    return page.locator('.nowcard').evaluateAll(all => all.map(card => card.outerHTML).join())
  }
  expect(await card('00:10')).not.toBe(await card('02:00'))
})

test('the card of the moment: what the day calls for, and the adhkar of the hour before all', async () => {
  const said = allSaid(
    '03-01',
    '03-19',
    '03-20',
    '04-07',
    '04-08',
    '04-10',
    '05-26',
    '05-27',
    '05-30',
    '05-31',
  )
  const page = await today({ store: { 'habits:2026-04-08': { 0: true }, ...said } })
  const card = async (time: string) => {
    await drawAt(page, time)
    return (await texts(page, '.nowcard b')).join()
  }
  for (const [time, title] of [
    [at('13:00', '03-01'), 'رمضان كريم 🌙'],
    [at('17:00', '03-19'), 'رمضان كريم 🌙'],
    [at('18:30', '03-19'), ''],
    [at('13:00', '03-20'), 'عيد الفطر مبارك 🌙'],
    [at('13:00', '05-26'), 'العشر الأوائل من ذي الحجة'],
    [at('13:00', '05-27'), 'عيد الأضحى مبارك 🐑'],
    [at('13:00', '05-30'), 'من أيام التشريق'],
    [at('19:00', '05-30'), ''],
    [at('13:00', '05-31'), ''],
    [at('00:30'), ''],
    [at('02:00'), 'الثلث الأخير من الليل'],
    [at('04:30'), ''],
    [at('20:30'), 'حاسب نفسك قبل النوم'],
    [at('20:30', '04-08'), ''],
    [at('17:00', '04-10'), 'اليوم الجمعة 🤍'],
    [at('17:30', '04-10'), 'ساعة الإجابة الآن'],
    [at('18:30', '04-10'), ''],
  ])
    expect(await card(time), time).toBe(title)

  const hours = {
    '01:00': 'nawm',
    '05:10': 'salah',
    '05:30': 'sabah',
    '14:00': 'salah',
    '17:00': 'masa',
    '18:30': 'salah',
    '19:30': 'masa',
    '21:00': 'nawm',
  }
  for (const [time, key] of Object.entries(hours)) {
    await drawAt(page, at(time, '04-05'))
    expect(await page.getAttribute('.nowcard', 'data-arg'), time).toBe(key)
  }
})

test('each passing note comes once a day, one at a time, and not over the welcome', async () => {
  const page = await today({ at: at('05:00', '04-10'), store: allSaid('04-10') })
  await page.clock.pauseAt(at('05:30', '04-10'))
  const note = async (time: string) => {
    await page.clock.runFor(11_000)
    await drawAt(page, time)
    return (await texts(page, '.notebox b')).join()
  }
  expect(await note(at('09:00', '04-10'))).toBe('وقت صلاة الضحى')
  await drawAt(page, at('13:00', '04-10'))
  expect(await kept(page, 'nudge:2026-04-10:kahf')).toBe(null)
  expect(await note(at('09:30', '04-10'))).toBe('')
  await page.evaluate(() => localStorage.setItem('app4:preMin', '10'))
  expect(await note(at('11:48', '04-10'))).toBe('اقتربت صلاة الجمعة')
  expect(await note(at('13:00', '04-10'))).toBe('اليوم الجمعة: سورة الكهف')
  expect(await page.getAttribute('.notebox .go', 'data-open')).toBe('293')
  expect(await note(at('20:30', '04-10'))).toBe('')
  // unsaid adhkar go before all else, and nothing takes their note's place once it was shown
  expect(await note(at('09:00', '04-11'))).toBe('لم تقرأ أذكار الصباح بعد')
  expect(await note(at('09:30', '04-11'))).toBe('')
  expect(await note(at('18:40', '04-11'))).toBe('')
  expect(await note(at('23:30', '04-11'))).toBe('لم تقرأ أذكار المساء بعد')
  expect(await page.getAttribute('.notebox .go', 'data-arg')).toBe('masa')
  await page.evaluate(() => localStorage.setItem('app4:notifs', '{"smart":false}'))
  expect(await note(at('09:00', '04-12'))).toBe('')
  expect(await note(at('16:00', '04-12'))).toBe('غدًا الاثنين')
  expect(await note(at('17:00', '04-12'))).toBe('')
  // on the morning of Eid no other prayer than its own, also where it is a day later
  await page.evaluate(() => localStorage.removeItem('app4:notifs'))
  expect(await note(at('06:10', '05-27'))).toBe('')
  expect(await note(at('06:10', '05-28'))).toBe('')
  expect(await note(at('09:00', '05-28'))).toBe('لم تقرأ أذكار الصباح بعد')

  const first = await today({ at: at('09:00'), store: { onbDone4: false } })
  expect(await first.locator('.notebox').count()).toBe(0)
})

test('reminders: the daily portion and one of the user’s own, in the user’s own words', async () => {
  const page = await today({ lang: 'en', at: at('21:25') })
  await page.waitForSelector('.dailyc .enmean')
  for (const time of ['20:00', '21:30']) {
    await page.click('#hlBell')
    await page.fill('#wirdH', time)
    await page.click('#wirdSet')
  }
  expect(await kept(page, 'myRem')).toMatchObject([{ id: 'wird', h: '21:30', on: true }])
  expect(await page.isVisible('#hlBell.on')).toBe(true)

  await page.evaluate(() => window.__S!.show('reminders'))
  await page.click('#remAdd')
  expect(await page.textContent('#toast')).toBe('Write the reminder and choose its time')
  await page.fill('#remT', 'سورة الكهف')
  await page.press('#remT', 'Enter')
  expect(await texts(page, '.remlist b')).toEqual([expect.stringMatching(/^It is time/), 'سورة الكهف'])

  await page.click('[data-remon=wird]')
  await page.evaluate(() => {
    const seen: string[] = []
    Object.assign(window, { seen })
    new MutationObserver(() =>
      seen.push(...[...document.querySelectorAll('.notebox b')].map(b => b.textContent)),
    ).observe(document.body, { childList: true })
  })
  await page.clock.setSystemTime(new Date(at('21:30')))
  await page.clock.runFor(60_000)
  expect(await page.evaluate('seen')).toEqual(['سورة الكهف'])

  for (let i = 0; i < 2; i++) await page.click('[data-remdel]')
  expect([await kept(page, 'myRem'), await page.isVisible('.nothing')]).toEqual([[], true])
})

test('no reminder is swallowed: not by a hidden window, an unanswered question, or others of its minute', async () => {
  const myRem = [...'abcde'].map(id => ({ id, t: id, h: '15:10', on: true }))
  const store = { myRem, preMin: 10, 'prayed:2026-04-06': { isha: true } }
  const page = await today({ at: at('15:08'), store })
  await page.clock.pauseAt(at('15:09'))
  const hide = (hidden: boolean) =>
    page.evaluate(value => Object.defineProperty(document, 'hidden', { value, configurable: true }), hidden)
  await hide(true)
  await page.clock.runFor(125_000)
  expect(await page.locator('.notebox:not(.missed)').count()).toBe(0)
  await hide(false)
  const seen = new Set<string>()
  for (let i = 0; i < 80; i++) {
    await page.clock.runFor(5000)
    for (const title of await texts(page, '.notebox b')) seen.add(title)
  }
  expect([...seen]).toEqual(['هل صلّيت الفجر اليوم؟', ...'abcde', 'اقتربت صلاة العصـــر'])
  // his reminders stay until he closes them
  expect(await texts(page, '.notebox b')).toEqual(['هل صلّيت الفجر اليوم؟', ...'abcde'])
})

test('a reminder has one notice: another’s never keeps it away, and the next day’s takes its place', async () => {
  const rem = (id: string, h: string) => ({ id: `"${id} ]`, t: id, h, on: true })
  const store = { myRem: [rem('a', '08:00'), rem('b', '09:00'), rem('c', '10:00')] }
  const page = await today({ view: 'reminders', at: at('07:59'), store })
  const notices = async (time: string, day?: string) => {
    await page.clock.setSystemTime(new Date(at(time, day)))
    await page.clock.runFor(30_000)
    return (await texts(page, '.notebox.in b')).join('')
  }
  expect(await notices('08:01')).toBe('a')
  await page.click('[data-remdel]')
  expect(await notices('09:01')).toBe('ab')
  expect(await notices('10:01')).toBe('abc')

  expect(await notices('09:01', '04-08')).toBe('acb')
  await page.locator('.notebox .x').last().click()
  expect(await notices('14:00', '04-08')).toBe('ac')
  await page.fill('#remT', 'd')
  await page.fill('#remH', '13:00')
  await page.click('#remAdd')
  expect(await notices('14:01', '04-08')).toBe('ac')
  expect(await notices('13:01', '04-09')).toBe('abcd')
})

test('the question about a prayer stands above open reminders: closing them brings no answer under the hand', async () => {
  const myRem = [...'ab'].map(id => ({ id, t: id, h: '15:10', on: true }))
  const store = { myRem, adhan: 'system', 'prayed:2026-04-07': { fajr: true } }
  const page = await today({ at: at('15:09'), store })
  const shown = () =>
    page.$$eval('.notebox', all =>
      all
        .filter(box => box.checkVisibility({ opacityProperty: true }))
        .sort((a, b) => a.getBoundingClientRect().top - b.getBoundingClientRect().top)
        .map(box => box.querySelector('b')!.textContent),
    )
  await page.clock.runFor(2 * 60_000)
  await expect.poll(shown).toEqual(['a', 'b'])
  await page.clock.runFor(15 * 60_000)
  await expect.poll(shown).toEqual(['هل صلّيت الظهر اليوم؟', 'a', 'b'])
})

test('a reminder that fell due while the app was closed is told when it opens, after midnight too', async () => {
  const rem = (id: string, h: string, on = true) => ({ id, t: id, h, on })
  const store = { myRem: [rem('late', '21:30'), rem('off', '21:30', false), rem('early', '19:00')] }
  const page = await today({ at: at('20:00', '04-06'), store })
  await page.clock.setSystemTime(new Date(at('08:00', '04-07')))
  await page.reload()
  const seen = new Set<string>()
  for (let i = 0; i < 30; i++) {
    await page.clock.runFor(5000)
    for (const text of await texts(page, '.notebox .grow')) seen.add(text)
  }
  expect([...seen].filter(text => /late|off|early/.test(text))).toEqual(['lateتذكيرك · 9:30 م'])
})

test('the daily card: the ayah of the day, until there is a verse to reflect on', async () => {
  const page = await today({})
  const reference = () => page.textContent('.dref .ref')
  await page.route('**/tadabbur.json', route => route.fulfill({ status: 404 }))
  await page.reload()
  expect(await reference()).toBe('سورة المزمل · الآية 20')
  await page.click('[data-dtab=d]')
  expect([await reference(), await kept(page, 'dailyTab2')]).toEqual(['سورة آل عمران · الآية 9', 'd'])

  await page.route('**/tadabbur.json', route =>
    route.fulfill({ json: [{ a: [1, 5, 6], q: { en: '<b>Why?' } }] }),
  )
  await page.click('[data-dtab=a]')
  expect([await page.textContent('.tdbq'), await reference()]).toEqual(['<b>Why?', 'سورة الفاتحة · الآية 5'])
  await page.click('.dailyc [data-go=tadabbur]')
  await expect.poll(() => view(page)).toBe('tadabbur')
})

test('a store full of wrong kinds and markup breaks none of these screens', async () => {
  const bad = '"><img src=x id=ran>'
  const page = await today({
    store: {
      profile: { name: bad },
      myRem: [null, 7, { id: 'wird', t: 'a', h: bad, on: true }, { id: bad, t: bad, h: '07:05', on: bad }],
      mySecs: ['qibla', 'qibla', 'constructor', bad, 3],
      'habits:2026-04-07': null,
      ...Object.fromEntries(
        ['favs', 'recentSecs', 'seenSecs', 'pickOpen', 'libWorld', 'dailyTab2'].map(key => [key, { bad }]),
      ),
    },
  })
  const counts = {
    today: '.dailyc',
    library: '.secpill',
    mysecs: '.pinned .row',
    reminders: '.remlist .row',
    find: '#findIn',
  }
  await page.waitForSelector('.dref')
  await page.click('#hlBell')
  expect(await page.inputValue('#wirdH')).toBe('21:00')
  for (const [key, one] of Object.entries(counts)) {
    await page.evaluate(k => window.__S!.show(k), key)
    expect([await page.locator(one).count(), await page.locator('#ran').count()], key).toEqual([1, 0])
  }
})
