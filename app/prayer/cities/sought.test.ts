import { readFileSync } from 'node:fs'
import { expect, test, vi } from 'vitest'
import { seed } from '../../../tests/stand-in'

async function inLanguage(lang: string) {
  vi.resetModules()
  seed({ lang })
  const { loadLayers, loadTexts, withTowns } = await import('../../layers/load')
  await Promise.all([loadLayers(), loadTexts()])
  const { citiesSought, shownCity } = await withTowns(import('./sought'))
  const { CITIES } = await import('./cities')
  const best = (typed: string) => {
    const { rank } = citiesSought(typed)
    return CITIES[rank.indexOf(Math.min(...rank))].n
  }
  return { CITIES, citiesSought, shownCity, best }
}

test.each(['ar', 'tr', 'ur'])(
  'Enter takes every city by the name that %s shows, unless two share it',
  async lang => {
    const { CITIES, citiesSought, shownCity } = await inLanguage(lang)
    const names = CITIES.map(shownCity)
    const others = names.filter((name, i) => citiesSought(name).meant !== i)
    expect(others.length).toBeLessThan(20)
    expect(others.filter(name => citiesSought(name).meant !== undefined)).toEqual([])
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
    const { rank, known } = citiesSought(name)
    const first = [...CITIES.keys()].sort((a, b) => rank[a] - rank[b]).slice(0, own)
    expect([name, known, new Set(first.map(i => CITIES[i].c))]).toEqual([name, true, new Set([country])])
  }
})

test('a town that the list lacks is found by its name, in any letters, and with its country', async () => {
  vi.stubGlobal('fetch', async () => new Response(readFileSync('app/public/towns.json')))
  await inLanguage('en')
  const { bringTowns, citiesSought, places } = await import('./sought')
  const found = (typed: string) => {
    const { meant, known } = citiesSought(typed)
    const { english, tz, m } = places[meant ?? -1] ?? {}
    return [typed, known, english, tz, m]
  }
  expect(found('Leeds')).toEqual(['Leeds', false, undefined, undefined, undefined])
  expect([await bringTowns(), await bringTowns()]).toEqual([true, false])
  const british = ['Europe/London', 'MoonsightingCommittee']
  for (const [typed, name, ...clock] of [
    ...['Liverpool', 'Sheffield', 'Nottingham', 'Luton', 'Coventry', 'Slough', 'York'].map(n => [
      n,
      n,
      ...british,
    ]),
    ['ليدز', 'Leeds', ...british],
    ['halifax uk', 'Halifax', ...british],
    ['Dearborn', 'Dearborn', 'America/Detroit', 'NorthAmerica'],
    ['Paterson', 'Paterson', 'America/New_York', 'NorthAmerica'],
    ['mississauga', 'Mississauga', 'America/Toronto', 'NorthAmerica'],
    ['Brampton', 'Brampton', 'America/Toronto', 'NorthAmerica'],
    ['dortmund', 'Dortmund', 'Europe/Berlin', 'MuslimWorldLeague'],
    ['Duisburg', 'Duisburg', 'Europe/Berlin', 'MuslimWorldLeague'],
    ['Roubaix', 'Roubaix', 'Europe/Paris', 'MuslimWorldLeague'],
    ['طلخا', 'Talkha', 'Africa/Cairo', 'Egyptian'],
  ])
    expect(found(typed)).toEqual([typed, false, name, ...clock])
  // the list's own come first, and alone where one is called so
  expect(found('london').slice(0, 2)).toEqual(['london', true])
  const { rank } = citiesSought('london')
  expect(places.filter((place, i) => place.gps && rank[i] < 5)).toEqual([])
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
  const { readCities, cityToFind } = await import('./sought')
  await readCities()
  const found = (typed: string) => cityToFind(typed).map(({ title, text }) => [title, text])
  expect(found('londres')).toEqual([['Londres', 'Royaume-Uni']])
  expect(found('LONDON')).toEqual([['Londres', 'Royaume-Uni']])
  expect(found('egypte')).toEqual([['Égypte', undefined]])
  expect(found('lond')).toEqual([])
})
