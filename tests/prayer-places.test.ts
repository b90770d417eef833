import type { Page } from 'playwright-core'
import { expect, test, vi } from 'vitest'
import { CITIES, gpsPlace } from '../app/prayer/cities/cities'
import { timesFor } from '../app/prayer/times'
import { kept, open, type Start } from './open'

const MINUTE = 60_000
const AT = '2026-03-01T09:00+03:00'
const index = (name: string) => CITIES.findIndex(({ n }) => n === name)
const [RIYADH, JEDDAH, LONDON, ISTANBUL, JAKARTA] = ['الرياض', 'جدة', 'لندن', 'إسطنبول', 'جاكرتا'].map(index)
const spot = (city: number) => ({ latitude: CITIES[city].lat, longitude: CITIES[city].lng })
const standingIn = (city: number) => ({ geolocation: spot(city), permissions: ['geolocation'] })

const show = (page: Page, view: string) => page.evaluate(key => window.__S!.show(key), view)
const toast = (page: Page) => page.textContent('#toast')
const listed = (page: Page) => page.locator('[data-city]:visible b').allTextContents()
const set = (page: Page, what: string, to: string | number) =>
  page.click(`[data-to="${to}"]:is([data-set="${what}"], [data-set="${what}"] > *)`)

async function choose(page: Page, city: number) {
  await show(page, 'today')
  await page.click('#homeCity')
  await page.fill('#cityFind', CITIES[city].n)
  await page.click(`[data-city="${city}"]`)
}

async function calculationSheet(page: Page) {
  await show(page, 'settings')
  await page.$eval('#setPr', (row: HTMLElement) => row.click())
}

const FIVE = ['fajr', 'dhuhr', 'asr', 'maghrib', 'isha'] as const

/** What the prayer screen says, and the moment at which it says it. */
const screen = (page: Page) =>
  page.evaluate(() => {
    const text = (selector: string) => document.querySelector(selector)!.textContent!
    const [h, m, s] = text('#prCount').match(/\d+/g)!.map(Number)
    const buttons = [...document.querySelectorAll<HTMLButtonElement>('[data-pray]')]
    return {
      moment: Date.now(),
      day: new Date().getDate(),
      left: ((h * 60 + m) * 60 + s) * 1000,
      name: text('.nextname').toLowerCase(),
      time: text('.nextcard time'),
      marks: buttons.map(b => (b.ariaPressed === 'true' ? '1' : b.disabled ? '-' : '0')).join(''),
    }
  })

test('a day and a night over midnight, the start of summer time, another clock form and another city', async () => {
  const start = {
    timezoneId: 'Europe/London',
    at: '2026-03-28T09:10Z',
    store: { missAsk: false, adhan: 'system' },
  }
  const page = await open({ ...start, lang: 'en', view: 'prayer', store: { ...start.store, city2: LONDON } })
  await page.clock.pauseAt('2026-03-28T09:20:30Z')
  let [city, hour12] = [LONDON, true]
  const marked = new Set<string>()

  for (let step = 0; step < 36; step++) {
    if (step === 22) {
      await calculationSheet(page)
      await set(page, 'open', 'c')
      await set(page, 'clock24', 24)
      hour12 = false
    }
    if (step === 28) {
      await choose(page, ISTANBUL)
      city = ISTANBUL
    }
    if (step === 22 || step === 28) await show(page, 'prayer')
    await page.clock.fastForward(59 * MINUTE)

    const { moment, day, left, ...shown } = await screen(page)
    const [today, tomorrow] = [day, day + 1].map(d => timesFor(new Date(2026, 2, d, 12), CITIES[city]))
    /** Last night's Isha keeps its row until Fajr. */
    const of = (k: string) => (k === 'isha' && +today.fajr > moment ? day - 1 : day)
    const name = FIVE.find(k => +today[k] > moment)
    const at = name ? today[name] : tomorrow.fajr
    const form = {
      timeZone: CITIES[city].tz,
      hour: hour12 ? 'numeric' : '2-digit',
      minute: '2-digit',
    } as const
    expect({ ...shown, time: shown.time.replace(/\s/, ' ') }, new Date(moment).toISOString()).toEqual({
      name: name ?? 'fajr',
      time: at.toLocaleTimeString(hour12 ? 'en-US' : 'en-GB', form).replace(/\s/, ' '),
      marks: FIVE.map(k =>
        marked.has(`${of(k)} ${k}`) ? '1' : of(k) === day && +today[k] > moment ? '-' : '0',
      ).join(''),
    })
    expect(left).toBe(+at - moment)

    const due = FIVE[shown.marks.indexOf('0')]
    if (!due) continue
    await page.$eval(`[data-pray=${due}]`, (button: HTMLElement) => button.click())
    marked.add(`${of(due)} ${due}`)
  }
  expect(marked.size).toBe(10)
}, 60_000)

test('the city sheet ticks the city that was chosen, and none while he is asked for it', async () => {
  const ticked = async (start: Start) => {
    const page = await open({ timezoneId: 'Asia/Riyadh', ...start })
    await page.click('#homeCity')
    await page.waitForSelector('#cityList summary')
    return page.locator('#cityList :is([open] > summary b, [data-city]:has(.mark) b)').allTextContents()
  }
  expect(await ticked({ store: { city2: RIYADH } })).toEqual(['السعودية', 'الرياض'])
  expect(await ticked({ store: { city2: null } })).toEqual([])
  const landed = { city2: RIYADH, cityZone: 'Asia/Riyadh' }
  expect(await ticked({ timezoneId: 'Europe/Istanbul', store: landed })).toEqual([])
})

test('the city sheet finds a place in Arabic and English, and the choice lasts', async () => {
  const page = await open()
  await page.click('#homeCity')
  await expect.poll(() => page.locator('#cityList summary').count()).toBe(217)

  for (const [typed, found] of [
    ['مكه', ['مكة المكرمة']],
    [' GIZA', ['الجيزة']],
    ['sao paulo', ['ساو باولو']],
    ['iceland', ['أكوريري', 'ريكيافيك']],
    ['kerala', ['تيروفانانتابورام', 'كانور', 'كوتشي', 'كوزيكود', 'مالابورام']],
    ['zzz', []],
    ['', []],
  ] as const) {
    await page.fill('#cityFind', typed)
    expect([typed, await listed(page)]).toEqual([typed, found])
  }
  expect(await page.locator('#cityList details:not([hidden])').count()).toBe(217)

  await page.fill('#cityFind', 'tehran')
  await page.click('[data-city]:visible')
  expect(await page.isHidden('#sheet')).toBe(true)
  await page.reload()
  expect(await page.textContent('#homeCity')).toContain('طهران')
})

test('a city chosen in one tab counts in the others', async () => {
  const page = await open({ timezoneId: 'Asia/Jakarta', store: { city2: JAKARTA } })
  const other = await page.context().newPage()
  await other.goto(page.url())
  for (const city of [ISTANBUL, RIYADH, JAKARTA]) {
    await choose(page, city)
    await expect.poll(() => other.textContent('#homeCity')).toContain(CITIES[city].n)
  }
  // as a restored backup does that names none
  await page.evaluate(() => localStorage.removeItem('app4:city2'))
  await expect.poll(() => other.textContent('#homeCity')).toContain(CITIES[RIYADH].n)
  expect(await kept(page, 'city2')).toBeNull()
})

test('a position found in one tab counts in the others', async () => {
  const timezoneId = 'Europe/Istanbul'
  vi.stubEnv('TZ', timezoneId)
  const [before, found] = [JAKARTA, ISTANBUL].map(city => gpsPlace(CITIES[city].lat, CITIES[city].lng))
  const page = await open({
    timezoneId,
    store: { city2: JEDDAH, cityGPS: before },
  })
  const other = await page.context().newPage()
  await other.goto(page.url())
  await other.waitForSelector('#homeCity')
  await page.evaluate(place => {
    localStorage.setItem('app4:city2', '-1')
    localStorage.setItem('app4:cityGPS', JSON.stringify(place))
  }, found)
  await expect.poll(() => other.textContent('#homeCity')).toContain(CITIES[ISTANBUL].n)
})

test('outside Arabic every place can be read, and an exact name comes first', async () => {
  const page = await open({ lang: 'en' })
  await page.click('#homeCity')
  expect((await page.textContent('#cityList'))!.match(/\p{Script=Arabic}+/gu)).toBeNull()
  const countries = () => page.locator('#cityList summary b').allTextContents()
  const order = await countries()
  expect(order).toEqual(expect.arrayContaining(['Tunisia', 'Algeria', 'Iceland']))

  for (const [typed, first] of [
    ['london', 'London'],
    ['mecca', 'Makkah'],
    ['Medina', 'Madinah'],
    ['tyre', 'Tyre'],
    ['aden', 'Aden'],
  ]) {
    await page.fill('#cityFind', typed)
    expect([typed, (await listed(page))[0]]).toEqual([typed, first])
  }
  await page.fill('#cityFind', '')
  expect(await countries()).toEqual(order)

  // of a city with another clock Enter shows the way, and a second one takes it
  await page.fill('#cityFind', 'london')
  await page.keyboard.press('Enter')
  expect(await page.textContent(':focus b')).toBe('London')
  await page.keyboard.press('Enter')
  expect(await page.textContent('#homeCity')).toBe('London')
  await choose(page, index('صور'))
  await page.reload()
  expect(await page.textContent('#homeCity')).toBe('Tyre')
  await show(page, 'friday')
  expect(await page.textContent('.duahour')).toMatch(/The last hour before Maghrib: .* in Tyre/)
})

test.each([
  ['bn', 'সিলেট', 'সিলেট', 'Asia/Dhaka'],
  ['ur', 'لنڈن', 'لندن', 'Europe/London'],
  ['tr', 'köln', 'Köln', 'Europe/Berlin'],
] as const)(
  'a town is chosen by the name that its people type: %s %s',
  async (lang, typed, name, timezoneId) => {
    const page = await open({ lang, timezoneId })
    await page.click('#homeCity')
    await page.fill('#cityFind', typed)
    await page.keyboard.press('Enter')
    expect(await page.textContent('#homeCity')).toBe(name)
  },
)

test('whoever types his town has its own sun, also at the next start', async () => {
  const start = { lang: 'en', timezoneId: 'Europe/London', at: '2026-06-01T09:00+01:00' } as const
  const page = await open({ ...start, store: { clock24: true } })
  await page.click('#homeCity')
  await page.fill('#cityFind', 'Leeds')
  await expect
    .poll(() => page.textContent('#cityTowns'))
    .toMatch(/^\s*Leeds\s*United Kingdom · Near Bradford\s*$/)
  await page.keyboard.press('Enter')
  expect(await page.textContent('#homeCity')).toBe('Leeds')

  await page.reload()
  expect(await page.textContent('#homeCity')).toBe('Leeds')
  await show(page, 'prayer')
  const leeds = { lat: 53.7965, lng: -1.5479, c: 'بريطانيا', m: 'MoonsightingCommittee', n: '', tz: '' }
  const form = { timeZone: 'Europe/London', hour: '2-digit', minute: '2-digit' } as const
  const times = Object.values(timesFor(new Date(2026, 5, 1, 12), leeds))
  expect(await page.locator('.prtimes time').allTextContents()).toEqual(
    times.map(time => time.toLocaleTimeString('en-GB', form)),
  )
})

test('the school of Asr is one press from the prayer page, which shows its time at once', async () => {
  const page = await open({
    view: 'prayer',
    timezoneId: 'Europe/London',
    store: { city2: index('برمنغهام') },
  })
  const asr = () => page.locator('.prtimes time').nth(3).textContent()
  const before = await asr()
  await page.click('#prHow')
  await set(page, 'prAsr', 'hanafi')
  await expect.poll(asr).not.toBe(before)
  await page.keyboard.press('Escape')
  expect(await page.textContent('#prHow')).toContain('المذهب الحنفي')
})

test('who may have moved and gives no position is asked for his city, until he has chosen one there', async () => {
  const abroad = { at: AT, timezoneId: 'Asia/Kuala_Lumpur' }
  const store = { city2: RIYADH, cityZone: 'Asia/Riyadh' }
  const page = await open({ ...abroad, store })
  expect(await page.textContent('#homeCity')).toBe('الرياضاختر مدينتك')
  await choose(page, RIYADH)
  expect(await page.textContent('#homeCity')).toBe('الرياض')

  // he was found at home, and isn't in the hotel: the new clock alone would give him Jakarta's sun by Malaysia's time
  const found = { ...CITIES[JAKARTA], gps: 1, km: 0, zone: 'Asia/Jakarta' }
  const lost = await open({ ...abroad, store: { city2: -1, cityGPS: found, cityZone: 'Asia/Jakarta' } })
  expect(await lost.textContent('#homeCity')).toBe('جاكرتااختر مدينتك')
  await lost.click('.mpnext')
  await lost.waitForSelector('#cityFind')

  // Istanbul shows Riyadh's time, and in summer the sun sets there two hours later
  const near = await open({ at: AT, timezoneId: 'Europe/Istanbul', store })
  expect(await near.textContent('#homeCity')).toBe('الرياضاختر مدينتك')
  // who had chosen it before he flew there isn't asked, but once he is back
  const ahead = await open({ at: AT, timezoneId: 'Europe/Istanbul', store: { ...store, city2: ISTANBUL } })
  expect(await ahead.textContent('#homeCity')).toBe('إسطنبول')
  expect(await kept(ahead, 'cityZone')).toBe('Europe/Istanbul')
  // a store that doesn't tell in which zone he chose his city
  const old = await open({ at: AT, timezoneId: 'Asia/Riyadh', store: { city2: RIYADH } })
  expect(await old.textContent('#homeCity')).toBe('الرياض')
  expect(await kept(old, 'cityZone')).toBe('Asia/Riyadh')

  // a laptop may keep another clock at home
  const home = await open({ ...abroad, ...standingIn(RIYADH), store })
  await expect.poll(() => home.textContent('#homeCity')).toBe('الرياض')
})

test('a position found before the laptop has changed its zone gets the new country’s clock in the open window', async () => {
  const penang = { latitude: 5.4141, longitude: 100.3288 }
  const page = await open({
    lang: 'en',
    at: '2026-03-01T18:00+08:00',
    geolocation: penang,
    store: { clock24: true },
  })
  const zone = await page.context().newCDPSession(page)
  const moveTo = (timezoneId: string) => zone.send('Emulation.setTimezoneOverride', { timezoneId })
  await moveTo('Asia/Bangkok')
  await page.click('#homeCity')
  await page.waitForSelector('#cityHere')
  await page.context().grantPermissions(['geolocation'])
  await page.click('#cityHere')
  await expect.poll(() => page.textContent('.tmb')).toMatch(/^18:3/)
  await moveTo('Asia/Kuala_Lumpur')
  await expect.poll(() => page.textContent('.tmb')).toMatch(/^19:3/)
  expect(await kept(page, 'cityGPS')).toMatchObject({ c: 'ماليزيا', lat: 5.4141, lng: 100.3288 })
})

test('my location: a refusal changes nothing, a position is named after its city', async () => {
  const page = await open({ width: 400 })
  await page.click('#homeCity')
  await page.click('#cityHere')
  await expect.poll(() => toast(page)).toContain('لم نتمكن من تحديد موقعك')
  // the open sheet doesn't cover the answer
  const { y, height } = (await page.locator('#toast').boundingBox())!
  expect(y + height).toBeLessThanOrEqual((await page.locator('#sheet').boundingBox())!.y)
  expect(await kept(page, 'city2')).toBeNull()

  // known only by the network's address, which may be that of another city
  await page.context().grantPermissions(['geolocation'])
  await page.context().setGeolocation({ latitude: 24.7, longitude: 46.7, accuracy: 400_000 })
  await page.click('#cityHere')
  await expect.poll(() => toast(page)).toContain('لم نتمكن من تحديد موقعك')
  expect(await kept(page, 'city2')).toBeNull()

  await page.context().setGeolocation({ latitude: 41.05123, longitude: 29.01 })
  await page.click('#cityHere')
  await expect
    .poll(() => kept(page, 'cityGPS'))
    .toMatchObject({ n: 'إسطنبول', lat: 41.0512, m: 'Turkey', gps: 1 })
  await page.reload()
  await page.click('#homeCity')
  expect(await page.textContent('#cityHere small')).toContain('مختار الآن: إسطنبول')
  expect(await page.locator('#cityList [open], #cityList .mark').count()).toBe(0)
})

test('in Makkah the qibla follows a walk from one side of the Kaaba to the other', async () => {
  const { lat, lng } = CITIES[3]
  const north = { ...CITIES[3], lat: lat + 0.03, gps: 1, km: 3, rough: 50, zone: 'Asia/Riyadh' }
  const page = await open({
    view: 'qibla',
    timezoneId: 'Asia/Riyadh',
    geolocation: { latitude: lat - 0.01, longitude: lng, accuracy: 50 },
    permissions: ['geolocation'],
    store: { city2: -1, cityGPS: north },
  })
  await expect.poll(() => page.textContent('.qibla h2')).toBe('0° من الشمال · ناحية الشمال')
})

test('the calculation sheet moves the times, within limits, and goes back', async () => {
  const page = await open({
    timezoneId: 'Asia/Riyadh',
    at: '2026-03-01T09:00+03:00',
    store: { clock24: true, prAdjTable: true, prAdj: { dhuhr: 29, 'maghrib تركيا Turkey': -7 } },
  })
  const times = () => page.locator('.option .inside .row small').allTextContents()
  await calculationSheet(page)
  await set(page, 'open', 'd')
  const before = await times()
  await set(page, 'dhuhr', 1)
  await set(page, 'dhuhr', 1)
  expect([before[2], (await times())[2]]).toEqual(['12:35', '12:36'])

  await set(page, 'open', 'a')
  await set(page, 'prAsr', 'hanafi')
  await set(page, 'open', 'm')
  await set(page, 'prMethod', 'custom')
  await set(page, 'f', 1)
  await set(page, 'kind', 90)
  await set(page, 'im', -1)
  expect(await kept(page, 'prCustom')).toEqual({ f: 18.5, i: 17, im: 85 })
  expect(await page.locator('[data-set=open][data-to=r]').count()).toBe(0)
  expect(await page.textContent('#setPrSub')).toBe('مخصّص · العصر على المذهب الحنفي · مع ضبط يدوي')

  await page.click('[data-set=reset]')
  await set(page, 'open', 'd')
  expect(await times()).toEqual(before.with(2, '12:06'))
  expect(await page.locator('[data-set=reset]').count()).toBe(0)
  // what fits another country's timetable to a mosque there stays
  expect(await kept(page, 'prAdj')).toMatchObject({ 'maghrib تركيا Turkey': -7 })
})

test('on a journey the times follow, and coming home ends it', async () => {
  const page = await open({ ...standingIn(JEDDAH), at: AT, store: { city2: RIYADH } })
  await page.click('#trvPray')
  await expect.poll(() => page.textContent('#sheet')).toContain('فاقبلوا صدقته» رواه مسلم')
  expect(await page.textContent('#homeCity')).toContain('جدة')
  await page.keyboard.press('Escape')

  // Known only by the network's address, which may be that of another country.
  await page.context().setGeolocation({ ...spot(LONDON), accuracy: 50_000 })
  await page.reload()
  await page.clock.runFor(3000)
  await page.evaluate(() => new Promise(done => navigator.geolocation.getCurrentPosition(() => done(0))))
  expect(await page.textContent('#homeCity')).toContain('جدة')

  await page.context().setGeolocation(spot(RIYADH))
  await page.reload()
  await page.clock.runFor(3000)
  await expect.poll(() => page.textContent('#homeCity')).toContain('الرياض')
  expect(await page.locator('.travelcard').count()).toBe(0)
})

test('on the road an open window follows, and a network that comes after the lid was opened tells where it is', async () => {
  const page = await open({ at: AT, permissions: ['geolocation'], view: 'prayer', store: { city2: RIYADH } })
  await page.clock.runFor(3000)
  await expect.poll(() => kept(page, 'trvAt')).toBeTruthy()
  const before = await kept(page, 'trvAt')
  await page.clock.runFor(31 * MINUTE)
  await expect.poll(() => kept(page, 'trvAt')).toBeGreaterThan(before)
  await page.context().setGeolocation(spot(JEDDAH))
  // without a network in between, which would take away what the page is still loading
  await page.evaluate(() => dispatchEvent(new Event('online')))
  await page.clock.runFor(2000)
  await expect.poll(() => page.textContent('.nextcard')).toContain('جدة')
})

test('a new zone has him looked for at once, whatever is on the screen', async () => {
  const page = await open({ at: AT, permissions: ['geolocation'], view: 'prayer', store: { city2: RIYADH } })
  await page.clock.runFor(3000)
  await expect.poll(() => kept(page, 'trvAt')).toBeTruthy()
  await page.context().setGeolocation(spot(ISTANBUL))
  const zone = await page.context().newCDPSession(page)
  await zone.send('Emulation.setTimezoneOverride', { timezoneId: 'Europe/Istanbul' })
  await page.clock.runFor(MINUTE)
  await expect.poll(() => page.textContent('.nextcard')).toContain('إسطنبول')
})

test.each(['prayer', 'qibla', 'ramadan'])(
  'who lands where the clock shows the same hour is asked for his city, though %s was open',
  async view => {
    const page = await open({ at: AT, view, store: { city2: RIYADH } })
    const device = await page.context().newCDPSession(page)
    for (const timezoneId of ['Asia/Riyadh', 'Europe/Istanbul']) {
      await device.send('Emulation.setTimezoneOverride', { timezoneId })
      await page.clock.runFor(10_000)
    }
    await expect.poll(() => page.textContent('#main')).toContain('اختر مدينتك')
  },
)

test('every open screen that names his city follows it', async () => {
  const page = await open({ at: AT, store: { city2: RIYADH } })
  let city = RIYADH
  for (const view of ['today', 'prayer', 'qibla', 'friday', 'ramadan', 'widget', 'settings']) {
    await show(page, view)
    expect(await page.textContent('#main'), view).toContain(CITIES[city].n)
    city = city === RIYADH ? JEDDAH : RIYADH
    // as another tab tells it
    await page.evaluate(index => {
      localStorage.setItem('app4:city2', String(index))
      dispatchEvent(new StorageEvent('storage', { key: 'app4:city2' }))
    }, city)
    await expect.poll(() => page.textContent('#main'), { message: view }).toContain(CITIES[city].n)
  }
})

test('who has moved house says so, and who never chose a city is no traveller', async () => {
  const moved = await open({ ...standingIn(JEDDAH), store: { city2: RIYADH } })
  await moved.click('#trvHome')
  expect(await kept(moved, 'travel')).toBeNull()
  expect(await kept(moved, 'homeLoc')).toMatchObject({ lat: 21.5433, lng: 39.1728 })
  expect(await moved.locator('.travelcard').count()).toBe(0)

  // the home screen comes with few texts
  const saharanpur = { latitude: 29.97, longitude: 77.55 }
  const town = await open({
    ...standingIn(LONDON),
    geolocation: saharanpur,
    timezoneId: 'Asia/Kolkata',
    lang: 'en',
  })
  await expect.poll(() => town.textContent('#homeCity')).toBe('Near New Delhi')

  const fresh = await open(standingIn(LONDON))
  await expect.poll(() => fresh.textContent('#homeCity')).toContain('لندن')
  expect(await kept(fresh, 'travel')).toBeNull()
})

test('the position is asked for once, at the second launch', async () => {
  const page = await open({ at: AT, geolocation: spot(ISTANBUL), store: { city2: RIYADH, geoAsked: false } })
  await page.clock.runFor(7000)
  expect([await page.isHidden('#sheet'), await kept(page, 'trvAt')]).toEqual([true, null])

  await page.reload()
  await page.clock.runFor(7000)
  await page.click('#geoYes')
  await expect.poll(() => toast(page)).toContain('لم نتمكن من تحديد موقعك')
  for (let launch = 0; launch < 3; launch++) {
    await page.reload()
    await page.clock.runFor(7000)
    expect(await page.isHidden('#sheet')).toBe(true)
  }
  // who allows it later, or is found only then, needs no question
  await page.context().grantPermissions(['geolocation'])
  await page.reload()
  await page.clock.runFor(3000)
  await page.waitForSelector('.travelcard')
})

test('the question about the position waits until it can be seen: behind the day’s message, and in a hidden window', async () => {
  const page = await open({
    at: AT,
    store: { city2: RIYADH, geoAsked: false, geoOpens: 1, dmOn: true, dmMode: 'open' },
  })
  await page.clock.runFor(1000)
  await page.waitForSelector('.in-message.in')
  await page.clock.runFor(7000)
  expect(await kept(page, 'geoAsked')).toBe(false)
  const hide = (value: boolean) =>
    page.evaluate(value => Object.defineProperty(document, 'hidden', { value, configurable: true }), value)
  await hide(true)
  await page.keyboard.press('Escape')
  await page.clock.runFor(14_000)
  expect(await kept(page, 'geoAsked')).toBe(false)
  await hide(false)
  await page.clock.runFor(7000)
  await page.waitForSelector('#geoYes')
  expect(await page.locator('.in-message').count()).toBe(0)
})

test('a sheet outlasts what arrives behind it: the Quran, its translation, a position', async () => {
  const page = await open({ at: AT, lang: 'en', geolocation: spot(JEDDAH), store: { city2: RIYADH } })
  let release = () => {}
  const held = new Promise<void>(go => (release = go))
  await page.route('**/*.json', route => held.then(() => route.continue()))
  await page.reload({ waitUntil: 'commit' })
  await page.click('#homeCity')
  await page.fill('#cityFind', 'lon')

  release()
  await page.waitForSelector('#main :text("Fatihah")')
  await page.context().grantPermissions(['geolocation'])
  await page.clock.fastForward(16 * MINUTE)
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await page.waitForSelector('.travelcard')
  await page.keyboard.type('don')
  expect([await page.isVisible('#sheet'), await page.inputValue('#cityFind')]).toEqual([true, 'london'])
})
