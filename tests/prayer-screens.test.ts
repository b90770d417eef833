import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { CITIES } from '../app/prayer/cities/cities'
import { timesFor } from '../app/prayer/times'
import { kept, open } from './open'

/** Riyadh, 1 March 2026: Fajr 4:57, sunrise 6:14, Dhuhr 12:06, Asr 3:27, Maghrib 5:58, Isha 7:58. */
const RIYADH = { timezoneId: 'Asia/Riyadh' }
const at = (time: string, day = '2026-03-01') => `${day}T${time}:00+03:00`

const check = (key: string) => `[data-pray=${key}]`
const marks = (page: Page) =>
  page.$$eval('[data-pray]', all =>
    all
      .map(b => (b.getAttribute('aria-pressed') === 'true' ? '1' : b.hasAttribute('disabled') ? '-' : '0'))
      .join(''),
  )
const toast = (page: Page) => page.textContent('#toast')

test('a day on the prayer screen, left open past midnight', async () => {
  // the badge's note would follow the fifth prayer's at once
  const store = { earned: { five: '2026-02-01' } }
  const page = await open({ ...RIYADH, view: 'prayer', at: at('15:26'), store })
  const next = () => page.textContent('.nextname')
  expect([await next(), await marks(page)]).toEqual(['العصـــر', '00---'])

  await page.clock.runFor(2 * 60_000)
  expect([await next(), await marks(page)]).toEqual(['المغرب\u200c', '000--'])
  await page.click(check('asr'))
  expect(await toast(page)).toBe('تقبّل الله منك')

  await page.clock.fastForward(5 * 3_600_000)
  await page.clock.runFor(2000)
  for (const key of ['fajr', 'dhuhr', 'maghrib', 'isha']) await page.click(check(key))
  expect(await toast(page)).toBe('ما شاء الله، صلّيت الخمس ✨')
  expect([await next(), await marks(page)]).toEqual(['الفجـــر', '11111'])
  expect(await page.textContent('#prCount')).toMatch(/^⏳ بعد 8:2\d:\d\d$/)

  await page.clock.fastForward(4 * 3_600_000)
  await page.clock.runFor(2000)
  // last night's Isha can be marked until Fajr
  expect([await next(), await marks(page)]).toEqual(['الفجـــر', '----1'])
  expect(await kept(page, 'prayed:2026-03-01')).toMatchObject({ fajr: true, isha: true })
  expect(await kept(page, 'prayed:2026-03-02')).toBeNull()
})

test('a missed prayer is asked about once, owed, and made up', async () => {
  const store = { 'prayed:2026-02-28': { isha: true } }
  const page = await open({ ...RIYADH, view: 'prayer', at: at('15:30'), store })
  const question = '.notebox.missed'
  await page.clock.runFor(4500)
  expect(await page.textContent(`${question} b`)).toBe('هل صلّيت الفجر اليوم؟')
  await page.click(`${question} .soft`)
  expect(await toast(page)).toContain('«من نسي صلاة أو نام عنها')
  expect([await kept(page, 'qada'), await kept(page, 'missed:2026-03-01')]).toEqual([
    { 0: 1 },
    { fajr: true },
  ])
  expect(await page.textContent(check('fajr'))).toBe('✗')

  await page.clock.runFor(61_000)
  expect(await page.textContent(`${question} b`)).toBe('هل صلّيت الظهر اليوم؟')
  await page.click(`${question} [data-yes]`)
  await page.clock.runFor(120_000)
  expect(await page.locator(question).count()).toBe(0)

  await page.click(check('fajr'))
  expect(await toast(page)).toBe('تقبّل الله قضاءك')
  expect([await kept(page, 'qada'), await marks(page)]).toEqual([{ 0: 0 }, '110--'])
  await page.click(check('fajr'))
  expect(await kept(page, 'qada')).toEqual({ 0: 1 })
  expect(await page.textContent(check('fajr'))).toBe('✗')
})

test('marking a prayer on the screen answers the question about it, and no other', async () => {
  const store = { 'prayed:2026-02-28': { isha: true } }
  const page = await open({ ...RIYADH, view: 'prayer', at: at('15:30'), store })
  const question = page.locator('.notebox.missed')
  await page.clock.runFor(4500)
  await page.click(check('asr'))
  expect(await question.count()).toBe(1)
  await page.click(check('fajr'))
  expect(await question.count()).toBe(0)
})

test('a question that comes under an open sheet is asked, and read out, when that has closed', async () => {
  const store = { 'prayed:2026-02-28': { isha: true } }
  const page = await open({ ...RIYADH, view: 'today', at: at('15:30'), store })
  await page.click('#homeCity')
  await page.waitForSelector('#cityHere')
  await page.clock.runFor(5000)
  const line = page.getByRole('status').and(page.locator('.missed'))
  const words = line.getByText('هل صلّيت الفجر اليوم؟')
  expect([await line.count(), await words.isVisible()]).toEqual([1, false])
  await page.keyboard.press('Escape')
  await words.waitFor()
})

test('one notice shows at a time: the question makes room for another, but not while it is being answered', async () => {
  const store = { 'prayed:2026-02-28': { isha: true } }
  const page = await open({ ...RIYADH, view: 'prayer', at: at('15:30'), store })
  const shown = () =>
    page.$$eval('.notebox', all =>
      all.filter(box => box.checkVisibility({ opacityProperty: true })).map(box => box.classList[1]),
    )
  const another = async () => {
    await page.evaluate(() => void window.__S!.noteBox('another'))
    await page.clock.runFor(1000)
  }
  await page.clock.runFor(4500)
  await another()
  await expect.poll(shown).toEqual(['passing'])
  await page.clock.runFor(10_000)
  await expect.poll(shown).toEqual(['missed'])
  await page.focus('.missed .go')
  await another()
  await expect.poll(shown).toEqual(['missed', 'passing'])
})

test('a question left open past midnight names its day anew, and goes after another day', async () => {
  const store = { 'prayed:2026-03-01': { fajr: true, dhuhr: true, asr: true } }
  const page = await open({ ...RIYADH, at: at('23:50'), lang: 'en', store })
  const question = () => page.locator('.notebox.missed b').allTextContents()
  await page.clock.runFor(4500)
  expect(await question()).toEqual(['Did you pray Maghrib today?'])
  await page.clock.runFor(11 * 60_000)
  expect(await question()).toEqual(['Did you pray Maghrib yesterday?'])
  await page.clock.setSystemTime(new Date(at('00:10', '2026-03-03')))
  await page.clock.runFor(60_000)
  expect(await question()).toEqual([])
})

test('who keeps no log, or has left his city, isn’t asked, and last night’s Isha is asked about after Fajr', async () => {
  const question = (page: Page) => page.locator('.notebox.missed b').allTextContents()
  const quiet = await open({ ...RIYADH, view: 'prayer', at: at('20:00') })
  await quiet.clock.runFor(70_000)
  expect(await question(quiet)).toEqual([])

  // in Jakarta Asr is over
  const landed = await open({
    ...RIYADH,
    at: at('16:00'),
    store: {
      city2: CITIES.findIndex(({ n }) => n === 'جاكرتا'),
      cityZone: 'Asia/Jakarta',
      'prayed:2026-03-01': { fajr: true, dhuhr: true },
    },
  })
  await landed.clock.runFor(4500)
  expect(await question(landed)).toEqual([])

  const page = await open({
    ...RIYADH,
    at: at('05:30'),
    store: { 'prayed:2026-02-28': { fajr: true }, profile: { g: 'f' } },
  })
  await page.clock.runFor(4500)
  expect(await question(page)).toEqual(['هل صلّيتِ العشاء أمس؟'])
})

test('after her days of excuse she is asked about the prayer in whose time they ended, and about none before', async () => {
  const store = {
    'prayed:2026-02-20': { isha: true },
    profile: { g: 'f' },
    udhr: { since: '2026-02-27' },
  }
  const page = await open({ ...RIYADH, view: 'udhr', at: at('15:40'), store })
  const questions = () => page.locator('.notebox.missed b').allTextContents()
  await page.clock.runFor(3 * 60_000)
  await page.click('#udhrTurn')
  expect(await kept(page, 'udhr')).toBeNull()
  await page.clock.runFor(2 * 3_600_000)
  expect(await questions()).toEqual([])
  await page.clock.runFor(20 * 60_000)
  expect(await questions()).toEqual(['هل صلّيتِ العصر اليوم؟'])

  // what she has answered before they begin again stays owed
  await page.click('.notebox.call .x')
  await page.click('.notebox.missed .soft')
  await page.click('#udhrTurn')
  await page.clock.runFor(5 * 3_600_000)
  expect([await questions(), await kept(page, 'qada')]).toEqual([[], { 2: 1 }])
})

test('an open question about a prayer goes when her days of excuse lift it', async () => {
  const store = { 'prayed:2026-02-28': { fajr: true, isha: true }, profile: { g: 'f' } }
  const page = await open({ ...RIYADH, view: 'udhr', at: at('07:30'), store })
  const questions = () => page.locator('.notebox.missed b').allTextContents()
  await page.clock.runFor(4500)
  expect(await questions()).toEqual(['هل صلّيتِ الفجر اليوم؟'])
  await page.click('#udhrTurn')
  expect(await questions()).toEqual([])
  await page.clock.runFor(4 * 3_600_000)
  expect([await questions(), await kept(page, 'qada')]).toEqual([[], null])
})

test('a traveller, who may join two prayers in the time of the second, is asked only after that', async () => {
  const store = {
    'prayed:2026-02-28': { maghrib: true, isha: true },
    'prayed:2026-03-01': { fajr: true },
    travel: { at: 1 },
    homeLoc: { lat: 30.0444, lng: 31.2357 },
    city2: -1,
    cityGPS: { ...CITIES[5], gps: 1, km: 0 },
  }
  const page = await open({ ...RIYADH, at: at('16:30'), store })
  const asked = async (time: string, day?: string) => {
    await page.clock.setSystemTime(new Date(at(time, day)))
    await page.clock.runFor(61_000)
    return (await page.locator('.notebox.missed b').allTextContents()).join()
  }
  expect(await asked('17:40')).toBe('')
  expect(await asked('18:10')).toBe('هل صلّيت الظهر اليوم؟')
  await page.click('.notebox.missed [data-yes]')
  await page.clock.runFor(1000)
  expect(await asked('20:10')).toBe('هل صلّيت العصر اليوم؟')
  await page.click('.notebox.missed [data-yes]')
  await page.clock.runFor(1000)
  expect(await asked('23:30')).toBe('')
  expect(await asked('05:20', '2026-03-02')).toBe('هل صلّيت المغرب أمس؟')
})

test('the prayer screen names the city, and its clock where the device keeps another', async () => {
  const place = async (timezoneId: string) => {
    const page = await open({ timezoneId, view: 'prayer', at: at('15:26'), store: { city2: 5 } })
    return page.textContent('.nextplace')
  }
  expect(await place('Asia/Riyadh')).toBe('الرياض')
  expect(await place('America/New_York')).toBe('الرياض · بتوقيت المدينة')
})

test('all five owed prayers are in sight, and go up and down, never below none', async () => {
  const page = await open({ view: 'qada', store: { qada: { 1: 1 } }, width: 900 })
  expect(await page.locator('.qada').evaluate(list => list.scrollWidth - list.clientWidth)).toBe(0)
  const press = (index: number, n: number) => page.click(`[data-owed="${index}"][data-n="${n}"]`)
  await press(4, 1)
  await press(4, 1)
  await press(1, -1)
  await press(1, -1)
  expect(await page.locator('output').allTextContents()).toEqual(['0', '0', '0', '0', '2'])
  expect(await page.textContent('.owed')).toBe('إجمالي ما عليك: صلاتان')
})

test('the note before a prayer comes once, on the home screen', async () => {
  const page = await open({
    ...RIYADH,
    lang: 'en',
    at: at('15:10'),
    store: { preMin: 10, notifs: { smart: false } },
  })
  const note = page.locator('.notebox')
  await page.clock.pauseAt(at('15:16'))
  expect(await note.count()).toBe(0)
  await page.clock.fastForward(80_000)
  expect(await note.textContent()).toMatch(/Asr is near\s*In 10 minutes · get ready with wudu/)
  await page.clock.runFor(180_000)
  expect(await note.count()).toBe(0)
})

test('the page calls to prayer once, and never beside the desktop program', async () => {
  const call = (page: Page) => page.locator('.notebox.call').count()
  const page = await open({ ...RIYADH, at: at('15:26') })
  await page.clock.runFor(120_000)
  await page.click('.notebox.call .go')
  await page.clock.runFor(40_000)
  expect(await call(page)).toBe(0)
  expect(await kept(page, 'adh:2026-03-01:asr')).toBe(true)
  // the clock ran ahead, and is set right
  await page.clock.setSystemTime(at('14:26'))
  await page.clock.runFor(21_000)
  await page.clock.setSystemTime(at('15:26'))
  await page.clock.runFor(120_000)
  expect(await call(page)).toBe(1)

  const desktop = await open({ ...RIYADH, at: at('15:26') })
  await desktop.evaluate(() => Object.assign(window, { desk: { send() {} } }))
  await desktop.clock.runFor(120_000)
  expect([await call(desktop), await kept(desktop, 'adh:2026-03-01:asr')]).toEqual([0, null])
})

test('who flew back over a date line, and opens the app on the day that he lives twice, hears its calls', async () => {
  const page = await open({ ...RIYADH, at: at('15:15'), store: { 'adh:2026-03-01:asr': true } })
  await page.clock.runFor(13 * 60_000)
  expect(await page.locator('.notebox.call').count()).toBe(1)
})

test('an Isha after midnight is called, and takes the place of a call left open', async () => {
  const store = { city2: CITIES.findIndex(({ n }) => n === 'زيورخ') }
  const { maghrib, isha } = timesFor(new Date(2026, 5, 20, 12), CITIES[store.city2])
  expect(isha > new Date('2026-06-21T00:00+02:00')).toBe(true)
  const page = await open({ timezoneId: 'Europe/Zurich', lang: 'en', at: maghrib.toISOString(), store })
  const calls = () => page.locator('.notebox.call b').allTextContents()
  await page.clock.runFor(21_000)
  await expect.poll(calls).toEqual(['It is time for Maghrib'])
  await page.clock.setSystemTime(isha)
  await page.clock.runFor(21_000)
  await expect.poll(calls).toEqual(['It is time for Isha'])
})

test('who corrects the city after a wrong call hears the right one, which is gone in the morning', async () => {
  const algiers = CITIES.findIndex(({ n }) => n === 'الجزائر')
  const sunset = (city: number) => timesFor(new Date(2026, 10, 5, 12), CITIES[city]).maghrib
  const start = { timezoneId: 'Africa/Algiers', lang: 'en', at: sunset(5).toISOString() }
  const page = await open({ ...start, store: { city2: 5 } })
  const calls = () => page.locator('.notebox.call').allInnerTexts()
  await page.clock.runFor(21_000)
  await expect.poll(calls).toEqual([expect.stringMatching(/Maghrib\s+Riyadh/)])
  await page.click('#homeCity')
  await page.fill('#cityFind', 'Algiers')
  await page.click(`[data-city="${algiers}"]`)
  await page.clock.runFor(21_000)
  expect(await calls()).toEqual([])
  await page.clock.setSystemTime(sunset(algiers))
  await page.clock.runFor(21_000)
  await expect.poll(calls).toEqual([expect.stringMatching(/Maghrib\s+Algiers/)])
  await page.clock.setSystemTime('2026-11-06T08:00:00Z')
  await page.clock.runFor(21_000)
  expect(await calls()).toEqual([])

  // who never chose a city isn't called to Riyadh's prayers: on its clock he may live in Jeddah
  const unchosen = await open({
    ...start,
    timezoneId: 'Asia/Riyadh',
    view: 'prayer',
    store: { city2: null },
  })
  await unchosen.clock.runFor(21_000)
  expect([
    await unchosen.locator('.notebox.call').count(),
    await kept(unchosen, 'adh:2026-11-05:maghrib'),
  ]).toEqual([0, null])
  await unchosen.click('#prCity')
  await unchosen.waitForSelector('#cityFind')
})

test('an Isha after midnight is marked for its own day, until Fajr; then the Maghrib before it is asked about', async () => {
  const store = {
    city2: CITIES.findIndex(({ n }) => n === 'زيورخ'),
    'prayed:2026-06-20': { fajr: true, dhuhr: true, asr: true },
    adhan: 'system',
  }
  const page = await open({
    timezoneId: 'Europe/Zurich',
    view: 'prayer',
    at: '2026-06-21T00:01+02:00',
    store,
  })
  // Maghrib's time lasts until then, and Asr's ended late in the evening
  expect(await marks(page)).toBe('--10-')
  await page.clock.fastForward('40:00')
  await page.click(check('isha'))
  expect([await marks(page), await toast(page)]).toEqual(['--101', 'تقبّل الله منك'])
  expect(await kept(page, 'prayed:2026-06-20')).toMatchObject({ isha: true })
  await page.clock.fastForward('03:00:00')
  await expect.poll(() => marks(page)).toBe('0----')
  await expect.poll(() => page.textContent('.notebox.missed b')).toBe('هل صلّيت المغرب أمس؟')
  expect(await kept(page, 'prayed:2026-06-21')).toBeNull()
})

test('whatever the store holds, every screen is drawn, with no way to a page that is missing', async () => {
  const keys = [
    'prCustom',
    'prAdj',
    'prHL',
    'clock24',
    'qada',
    'prTab',
    'cityGPS',
    'homeLoc',
    'dzDays',
    'dzByDay',
    'notifs',
  ]
  const ofDay = ['prayed', 'missed', 'missAsked', 'fri', 'friSal'].map(key => `${key}:2026-03-01`)
  const markup = '<u id="evil">'
  for (const junk of [null, markup, { 0: markup, f: markup, im: markup, lat: markup, fajr: markup }]) {
    const store = Object.fromEntries([...keys, ...ofDay].map(key => [key, junk]))
    const page = await open({
      ...RIYADH,
      at: at('13:00'),
      store: { ...store, city2: -1, prMethod: 'custom' },
    })
    for (const view of ['prayer', 'qada', 'qibla', 'friday']) {
      const [markup, dead] = await page.evaluate(async key => {
        const { show, VIEWS } = window.__S!
        await show(key)
        const links = [...document.querySelectorAll<HTMLElement>('#main [data-go]')]
        return [
          document.querySelector('#main .view')!.innerHTML,
          links.filter(a => !VIEWS[a.dataset.go!]).length,
        ]
      }, view)
      expect([view, markup !== '', dead]).toEqual([view, true, 0])
      expect(markup).not.toMatch(/evil|NaN|undefined/)
    }
    await page.click('#friSal')
    expect([await page.textContent('#friSal'), await kept(page, 'dzTotal')]).toEqual(['1', 1])
    await page.click('[data-tab=prayer]')
    expect(await page.isVisible('[data-panel=in]')).toBe(true)
  }
})

test('mosques: the next service when one is down, the wider circle when the near one is empty', async () => {
  const here = { latitude: 24.71361, longitude: 46.67529 }
  const page = await open({ view: 'mosques', geolocation: here, permissions: ['geolocation'] })
  const asked: string[] = []
  const found = [
    { lat: 24.7501, lon: 46.675, tags: { name: 'جامع <i>الحي</i>' } },
    { center: { lat: 24.7141, lon: 46.675 }, tags: {} },
    { tags: { name: 'بلا مكان' } },
  ]
  await page.context().route(/^https:/, route => {
    const query = new URLSearchParams(route.request().postData()!).get('data')!
    asked.push(`${new URL(route.request().url()).host} ${/around:(\d+),24.714,46.675/.exec(query)?.[1]}`)
    if (asked.length === 1) return route.fulfill({ status: 504 })
    return route.fulfill({ json: { elements: query.includes('around:8000') ? found : [] } })
  })
  await page.click('#msqGo')
  await page.waitForSelector('#msqL .row')
  expect(asked.map(request => request.split(' ')[1])).toEqual(['3000', '3000', '8000'])
  expect(new Set(asked.slice(0, 2).map(request => request.split(' ')[0])).size).toBe(2)
  expect(await page.locator('#msqL .row b').allTextContents()).toEqual(['مسجد', 'جامع <i>الحي</i>'])
  expect(await page.locator('#msqL .row').last().getAttribute('href')).toContain('destination=24.7501,46.675')
  expect(await page.isHidden('#msqGo')).toBe(true)
  expect(await page.textContent('#msqL')).toContain('متر')
})

test('mosques: where a service has more than it gives, the nearest are found all the same', async () => {
  const here = { latitude: 41.01, longitude: 28.97 }
  const page = await open({ view: 'mosques', geolocation: here, permissions: ['geolocation'] })
  // one every 15 m to the north, mapped from the far end
  const city = Array.from({ length: 200 }, (_, i) => 3000 - i * 15)
  await page.context().route(/^https:/, route => {
    const radius = Number(/around%3A(\d+)/.exec(route.request().postData()!)![1])
    const near = city.filter(far => far <= radius).slice(0, 60)
    const elements = near.map(far => ({ lat: 41.01 + far / 111_195, lon: 28.97, tags: { name: `${far}` } }))
    return route.fulfill({ json: { elements } })
  })
  await page.click('#msqGo')
  await page.waitForSelector('#msqL .row')
  const names = await page.locator('#msqL .row b').allTextContents()
  expect([names.length, names[0]]).toEqual([15, '15'])
})

test('mosques: a position that may be streets away tells no metres', async () => {
  const here = { latitude: 24.71361, longitude: 46.67529, accuracy: 2000 }
  const page = await open({ view: 'mosques', geolocation: here, permissions: ['geolocation'] })
  await page
    .context()
    .route(/^https:/, route => route.fulfill({ json: { elements: [{ lat: 24.7141, lon: 46.675 }] } }))
  await page.click('#msqGo')
  await page.waitForSelector('#msqL .row')
  expect(await page.textContent('#msqL')).not.toContain('متر')
  expect(await page.textContent('#msqL')).toContain('بالتقريب')
})

test('mosques: every failure says so and can be tried again', async () => {
  const page = await open({ view: 'mosques' })
  const status = () => page.textContent('#msqSt')
  await page.click('#msqGo')
  await expect.poll(status).toContain('تعذّر تحديد موقعك')
  await page.context().grantPermissions(['geolocation'])
  await page.context().setGeolocation({ latitude: 24.7, longitude: 46.7 })
  // a busy service answers well, and in a remark that it has not looked
  const busy = {
    elements: [],
    remark: 'runtime error: Query timed out in "query" at line 1 after 21 seconds.',
  }
  for (const json of [undefined, {}, busy]) {
    await page.context().unrouteAll()
    await page.context().route(/^https:/, route => (json ? route.fulfill({ json }) : route.abort()))
    await page.evaluate(() => document.querySelector('#msqSt')!.replaceChildren())
    await page.click('#msqGo')
    await expect.poll(status).toContain('تعذّر البحث الآن')
    expect(await page.isEnabled('#msqGo')).toBe(true)
  }
})

test('the compass turns the shorter way and tells when the device faces the qibla', async () => {
  const page = await open({ view: 'qibla', store: { city2: 5 } })
  const turnTo = (heading: number) =>
    page.evaluate(h => {
      const event = new DeviceOrientationEvent('deviceorientationabsolute', {
        absolute: true,
        alpha: 360 - h,
      })
      dispatchEvent(event)
      return document.querySelector<HTMLElement>('#qbD')!.style.getPropertyValue('--turn')
    }, heading)
  expect(await turnTo(350)).toBe('-350deg')
  expect(await turnTo(10)).toBe('-355deg')
  const facing = () => page.evaluate(() => document.querySelector('#qbC')!.classList.contains('facing'))
  expect(await facing()).toBe(false)
  for (let i = 0; i < 20; i++) await turnTo(244)
  expect([await facing(), await page.textContent('#qbM')]).toEqual([true, 'أنت الآن باتجاه القبلة'])
})

test('Friday: its sunnahs and the salawat are kept for the day, and count as dhikr', async () => {
  const page = await open({ ...RIYADH, view: 'friday', at: at('10:00', '2026-03-06') })
  await page.click('[data-fri=ghusl]')
  await page.click('[data-fri=tib]')
  await page.click('[data-fri=tib]')
  expect(await page.textContent('.sunan small')).toBe('1 من 7')
  for (let i = 0; i < 3; i++) await page.click('#friSal')
  expect(await page.textContent('#friSal')).toBe('3')
  expect([
    await kept(page, 'fri:2026-03-06'),
    await kept(page, 'friSal:2026-03-06'),
    await kept(page, 'dzTotal'),
  ]).toEqual([{ ghusl: true, tib: false }, 3, 3])
  await page.click('[data-open]')
  await expect.poll(() => page.textContent('#rSura')).toBe('سورة الكهف')
})

test('salah mode counts the rakahs, back and forth', async () => {
  const page = await open({ view: 'salahmode' })
  const title = () => page.textContent('#smTap b')
  await page.click('[data-sm="3"]')
  await page.click('#smTap')
  await page.click('#smBack')
  await page.click('#smBack')
  expect(await title()).toBe('الركعة 1 من 3')
  await page.click('#smTap')
  for (let i = 0; i < 3; i++) await page.keyboard.press('Space')
  expect(await title()).toBe('تقبّل الله منك')
  await page.click('#smBack')
  expect(await page.locator('[data-sm]').count()).toBe(7)
  expect(await page.getAttribute(':focus', 'data-sm')).toBe('3')
})
