import { readFileSync } from 'node:fs'
import { expect, test, vi } from 'vitest'
import { seed } from '../../../tests/stand-in'
import { kmBetween } from './geo'

async function inLanguage(lang: string) {
  vi.resetModules()
  seed({ lang })
  const { loadLayers, loadTexts, withTowns } = await import('../../layers/load')
  await Promise.all([loadLayers(), loadTexts()])
  const { bringTowns, citiesSought, shownCity } = await withTowns(import('./sought'))
  const { CITIES } = await import('./cities')
  const best = (typed: string) => {
    const { rank } = citiesSought(typed)
    return CITIES[rank.indexOf(Math.min(...rank))].n
  }
  return { CITIES, bringTowns, citiesSought, shownCity, best }
}

const withTownsFile = () =>
  vi.stubGlobal('fetch', async () => new Response(readFileSync('app/public/towns.json')))

test.each(['ar', 'tr', 'ur'])(
  'Enter takes every city by the name that %s shows, unless a town of its country shares it',
  async lang => {
    withTownsFile()
    const { CITIES, bringTowns, citiesSought, shownCity } = await inLanguage(lang)
    await bringTowns()
    const taken = CITIES.map(city => {
      if (process.env.TZ !== city.tz) vi.stubEnv('TZ', city.tz)
      return citiesSought(shownCity(city)).meant
    })
    const others = taken.filter((meant, i) => meant !== i)
    expect(others.length).toBeLessThan(20)
    expect(others.filter(meant => meant !== undefined)).toEqual([])
  },
)

test.each([
  [
    'ur',
    { لنڈن: 'لندن', کلکتہ: 'كلكتا', ڈھاکا: 'دكا', 'نیو یارک': 'نيويورك', بمبئی: 'مومباي', یروشلم: 'القدس' },
  ],
  ['id', { mekah: 'مكة المكرمة', mekkah: 'مكة المكرمة', jakarta: 'جاكرتا' }],
  ['tr', { Köln: 'كولونيا', koln: 'كولونيا', istambul: 'إسطنبول', ızmir: 'إزمير' }],
  ['ar', { london: 'لندن', jeddah: 'جدة', cairo: 'القاهرة', solo: 'سوراكارتا', 'cork ireland': 'كورك' }],
  ['en', { karachy: 'كراتشي', 'sao paulo': 'ساو باولو', calcutta: 'كلكتا' }],
  ['en', { roma: 'روما', københavn: 'كوبنهاغن', bakı: 'باكو', muqdisho: 'مقديشو', moskva: 'موسكو' }],
  ['en', { helwan: 'حلوان', alamein: 'العلمين', dhahran: 'الظهران', 'al khor': 'الخور' }],
])('in %s a city is found as people spell it', async (lang, typed) => {
  const { best } = await inLanguage(lang)
  expect(Object.fromEntries(Object.keys(typed).map(name => [name, best(name)]))).toEqual(typed)
})

test.each([
  ['en', 'بريطانيا', ['uk', 'Britain', 'England', 'Scotland', 'WALES']],
  ['en', 'الولايات المتحدة', ['usa', 'America']],
  ['en', 'الإمارات', ['UAE', 'Emirates']],
  ['en', 'السعودية', ['KSA', 'saudi']],
  ['ar', 'بريطانيا', ['uk', 'انجلترا', 'المملكة المتحدة']],
  ['ar', 'المملكة المغربية', ['المغرب', 'morocco']],
  ['fr', 'بريطانيا', ['Angleterre', 'Écosse']],
  ['id', 'بريطانيا', ['Inggris']],
  ['tr', 'بريطانيا', ['İngiltere']],
  ['ur', 'الولايات المتحدة', ['امریکا', 'امریکہ']],
  ['bn', 'بريطانيا', ['ইংল্যান্ড', 'ব্রিটেন']],
  ['bn', 'هولندا', ['holland', 'হল্যান্ড']],
])('in %s the cities of a country come first by any of its names: %s', async (lang, country, names) => {
  const { CITIES, citiesSought } = await inLanguage(lang)
  const own = CITIES.filter(({ c }) => c === country).length
  for (const name of names) {
    const { rank } = citiesSought(name)
    const first = [...CITIES.keys()].sort((a, b) => rank[a] - rank[b]).slice(0, own)
    expect([name, new Set(first.map(i => CITIES[i].c))]).toEqual([name, new Set([country])])
  }
})

/** With the further towns, in English: what Enter takes where the device keeps this clock. */
async function taking() {
  withTownsFile()
  await inLanguage('en')
  const { bringTowns, citiesSought, places } = await import('./sought')
  expect([await bringTowns(), await bringTowns()]).toEqual([true, false])
  const taken = (typed: string, zone: string) => {
    vi.stubEnv('TZ', zone)
    return places[citiesSought(typed).meant ?? -1]
  }
  return { citiesSought, places, taken }
}

test('Enter takes the town that is called so and has the device’s clock, with its country’s method', async () => {
  const { taken } = await taking()
  for (const [zone, method, ...names] of [
    ['Europe/London', 'MoonsightingCommittee', 'Liverpool', 'Luton', 'Coventry', 'Slough', 'York', 'Halifax'],
    ['America/Detroit', 'NorthAmerica', 'Dearborn'],
    ['America/Toronto', 'NorthAmerica', 'Mississauga', 'Brampton', 'London'],
    ['Europe/Berlin', 'MuslimWorldLeague', 'Dortmund', 'Duisburg'],
    ['Europe/Paris', 'MuslimWorldLeague', 'Roubaix'],
    ['Europe/Istanbul', 'Turkey', 'Sinop', 'Menemen'],
    ['Asia/Jakarta', 'Kemenag', 'Garut', 'Karawang', 'Kudus', 'Cilegon'],
  ])
    for (const name of names) {
      const { english, tz, m } = taken(name.toLowerCase(), zone) ?? {}
      expect([name, english, tz, m]).toEqual([name, name, zone, method])
    }
  expect(taken('ليدز', 'Europe/London')?.english).toBe('Leeds')
  expect(taken('میرپور', 'Asia/Karachi')?.lat).toBeCloseTo(33.1, 1)
  expect(taken('البيرة', 'Asia/Hebron')?.english).toBe('Al-Bireh')
  // of two on one clock the one in its country
  expect(taken('العقبة', 'Asia/Amman')?.n).toBe('العقبة')
  expect(taken('الحسا', 'Asia/Riyadh')?.n).toBe('الأحساء')
  // as pilgrims write them
  const [makkah, madinah] = ['مكة المكرمة', 'المدينة المنورة']
  for (const [typed, name] of [
    ['Mekkah', makkah],
    ['مکہ مکرمہ', makkah],
    ['Medinah', madinah],
    ['مدینہ منورہ', madinah],
  ])
    expect([typed, taken(typed, 'Asia/Riyadh')?.n]).toEqual([typed, name])
  expect(taken('st denis', 'Europe/Paris')?.english).toBe('Saint-Denis')
  expect(taken('Kota Bandung', 'Asia/Jakarta')?.n).toBe('باندونغ')
  expect(taken('Kab. Garut', 'Asia/Jakarta')?.english).toBe('Garut')
  // called so, with another clock; only holding the letters; shared by two; perhaps Rostov-on-Don, Sanaa
  for (const [typed, zone] of [
    ['London', 'Asia/Jakarta'],
    ['Sinop', 'Europe/London'],
    ['Liverpoo', 'Europe/London'],
    ['Columbus', 'America/New_York'],
    ['Rostov', 'Europe/Moscow'],
    ['Sana', 'Asia/Aden'],
  ])
    expect([typed, taken(typed, zone)]).toEqual([typed, undefined])
})

test('every town of the table is found as its people write it, and in English', async () => {
  const { citiesSought, places } = await taking()
  const rows = readFileSync('tools/places/towns.tsv', 'utf8').trim().split('\n').slice(1)
  const missing = rows.flatMap(row => {
    const [, latin, own, others, lat, lng] = row.split('\t')
    const at = { lat: +lat, lng: +lng }
    return [latin, own, ...others.split('|')].filter(Boolean).filter(name => {
      const { rank } = citiesSought(name)
      return !places.some((place, i) => rank[i] < 2 && kmBetween(place, at) < 20)
    })
  })
  expect(rows.length).toBeGreaterThan(600)
  expect(missing).toEqual([])
})

test('all towns of a name are shown, also with a state behind it', async () => {
  const { citiesSought, places } = await taking()
  const called = (typed: string) => {
    const { rank } = citiesSought(typed)
    return places
      .filter((_, i) => rank[i] < 2)
      .map(({ n, english, c }) => `${english || n} ${c}`)
      .sort()
  }
  const londons = ['London كندا', 'لندن بريطانيا']
  expect([called('london'), called('London, Ontario')]).toEqual([londons, londons])
  expect(called('Halifax')).toEqual(['Halifax بريطانيا', 'Halifax كندا'])
  expect(called('dearborn michigan')).toEqual(['Dearborn الولايات المتحدة'])
  expect(called('Dearborn, MI')).toEqual(['Dearborn الولايات المتحدة'])
})

test('of all places of a name the one that Enter takes stands first, then the cities, then further towns', async () => {
  const { citiesSought, places } = await taking()
  const { CITIES } = await import('./cities')
  const first = (typed: string, zone: string) => {
    vi.stubEnv('TZ', zone)
    const { rank } = citiesSought(typed)
    return rank.indexOf(Math.min(...rank))
  }
  const halifax = ['Europe/London', 'America/Halifax', 'Asia/Riyadh'].map(zone => first('halifax', zone))
  expect(halifax.map(i => places[i].c)).toEqual(['بريطانيا', 'كندا', 'كندا'])
  const behind = CITIES.filter(({ english, n }) => first(english || n, 'Asia/Riyadh') >= CITIES.length)
  expect(behind).toEqual([])
})

test('half a name finds the towns of one’s own country, before other countries’ cities', async () => {
  const { citiesSought, places } = await taking()
  const first = (typed: string, zone: string) => {
    vi.stubEnv('TZ', zone)
    const { rank } = citiesSought(typed)
    return places[rank.indexOf(Math.min(...rank))].english
  }
  for (const [typed, zone, town] of [
    ['العل', 'Africa/Algiers', 'El Eulma'],
    ['hamil', 'America/Toronto', 'Hamilton'],
  ])
    expect([typed, first(typed, zone)]).toEqual([typed, town])
})

test('no town is called by what its accents leave: "st" is not Söğüt', async () => {
  const { citiesSought } = await taking()
  expect(Math.min(...citiesSought('st').rank)).toBe(2)
})

test('no name is read out of the end of one word and the start of the next: Bulgaristan, Bulgaria', async () => {
  const { CITIES, citiesSought } = await inLanguage('tr')
  const { rank } = citiesSought('istanbul')
  expect(CITIES.filter((_, i) => rank[i] < 5).map(({ n }) => n)).toEqual(['إسطنبول'])
})

test('what is only spelt like a town is shown, and never taken unseen', async () => {
  const { best, citiesSought } = await inLanguage('en')
  expect([best('karachy'), citiesSought('karachy').meant]).toEqual(['كراتشي', undefined])
})

test('the app’s search knows a city or a country by its whole name, and nothing less', async () => {
  vi.stubGlobal('requestIdleCallback', (read: () => void) => setTimeout(read))
  await inLanguage('fr')
  const { readCities, cityToFind } = await import('./findable')
  await readCities()
  const found = (typed: string) => cityToFind(typed).map(({ title, text }) => [title, text])
  expect(found('londres')).toEqual([['Londres', 'Royaume-Uni']])
  expect(found('LONDON')).toEqual([['Londres', 'Royaume-Uni']])
  expect(found('egypte')).toEqual([['Égypte', undefined]])
  expect(found('lond')).toEqual([])
})
