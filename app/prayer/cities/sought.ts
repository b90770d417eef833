/** Which cities somebody means by what was typed. */
import ENGLISH from '../../layers/en/start/places.json'
import { heard, tight } from '../../runtime/fold'
import { loadList, whenIdle } from '../../runtime/load'
import { BARE, BEGINS, bareName, type Key, keyOf, meantOf, NONE, ranks } from '../../runtime/names'
import type { Findable } from '../../runtime/sections'
import { EN } from '../../runtime/translation/lang'
import { tl } from '../../runtime/translation/translate'
import { CITIES, CITY_EN } from './cities'
import { type City, cityName } from './geo'
import { type Land, townsOf } from './towns'
import { COUNTRY_EN } from './world'

export const shownCity = (place: City) => tl(cityName(place))
/** From the list first: the tables know Tunis and Algiers by the names of their countries. */
export const shownCountry = (country: string) => tl((EN && COUNTRY_EN[country]) || country)

/** Its people name the state, which no country's name finds (data-ar). */
const KERALA = ['kerala', 'كيرالا', 'کیرالہ', 'কেরালা']

/** Other names that people look a city up by (data-ar). */
const ALSO: Record<string, string[] | undefined> = {
  'مكة المكرمة': ['مكة', 'mecca', 'makkah', 'mekah'],
  'المدينة المنورة': ['المدينة', 'medina', 'madinah', 'মদীনা'],
  القدس: ['al-quds', 'بيت المقدس', 'یروشلم', 'kudüs', 'জেরুজালেম'],
  فاس: ['fez'],
  مراكش: ['marrakech'],
  إسطنبول: ['اسلامبول', 'استنبول'],
  'الدار البيضاء': ['كازابلانكا'],
  دكا: ['dacca', 'ڈھاکہ', 'ڈھاکا'],
  شيتاغونغ: ['chattogram', 'চিটাগাং', 'চিটাগং'],
  لندن: ['لنڈن', 'লণ্ডন'],
  برادفورد: ['بریڈ فورڈ'],
  نيويورك: ['نیو یارک', 'নিউ ইয়র্ক'],
  مومباي: ['bombay', 'بومباي', 'بمبئی', 'বোম্বে'],
  نيودلهي: ['delhi', 'dehli', 'دلهي', 'دہلی', 'দিল্লি'],
  كلكتا: ['calcutta', 'کلکتہ', 'کولکاتا', 'کولکتہ', 'কলিকাতা', 'কোলকাতা'],
  تشيناي: ['madras', 'مدراس'],
  بنغالور: ['bengaluru', 'ব্যাঙ্গালোর'],
  كوتشي: ['cochin', 'كوشين', ...KERALA],
  كوزيكود: ['calicut', 'كاليكوت', ...KERALA],
  مالابورام: KERALA,
  تيروفانانتابورام: ['trivandrum', 'تريفاندروم', ...KERALA],
  كانور: ['cannanore', ...KERALA],
  سمرقند: ['সমরখন্দ'],
  ملقا: ['melaka'],
  أدابازاري: ['sakarya'],
  إزميت: ['kocaeli'],
  مينغورا: ['swat', 'سوات'],
  بوغرا: ['bogura'],
  سوراكارتا: ['solo'],
  يوجياكارتا: ['jogja', 'jogjakarta'],
  دينباسار: ['bali', 'بالي'],
  ماتارام: ['lombok', 'لومبوك'],
  ماكاسار: ['ujung pandang'],
  بينانغ: ['pulau pinang'],
  'كوتا بهارو': ['kelantan'],
  'كوتا كينابالو': ['sabah'],
  كوتشينغ: ['sarawak'],
  أنطاكية: ['hatay'],
  فاراناسي: ['banaras', 'benares', 'بنارس'],
  غواهاتي: ['gauhati'],
  تيروتشيرابالي: ['trichy'],
  فيساخاباتنام: ['vizag'],
  أوسكيمن: ['ust-kamenogorsk'],
  أورال: ['uralsk'],
  بتروبافل: ['petropavlovsk'],
  سيمي: ['semipalatinsk'],
  كولونيا: ['köln', 'كولن'],
  ميونخ: ['münchen'],
  فيينا: ['wien'],
  جنيف: ['genf'],
  بكين: ['peking'],
  كييف: ['kiev'],
  لاهاي: ['den haag'],
  'هو تشي منه': ['saigon', 'سايغون'],
}

/** Other names that people call a country by, in any of the app's languages (data-ar). */
const LAND_ALSO: Record<string, string[] | undefined> = {
  بريطانيا: [
    ...['uk', 'gb', 'britain', 'great britain', 'england', 'scotland', 'wales', 'northern ireland'],
    ...['المملكة المتحدة', 'إنجلترا', 'إنكلترا', 'اسكتلندا', 'ويلز'],
    ...['angleterre', 'grande-bretagne', 'écosse', 'pays de galles', 'inggris', 'skotlandia'],
    ...['ingiltere', 'britanya', 'iskoçya', 'galler', 'یوکے', 'انگلینڈ', 'انگلستان', 'اسکاٹ لینڈ'],
    ...['ইউকে', 'ব্রিটেন', 'ইংল্যান্ড', 'বিলাত', 'স্কটল্যান্ড', 'ওয়েলস'],
  ],
  'الولايات المتحدة': [
    ...['usa', 'us', 'america', 'أمريكا', 'أميركا', 'amérique', 'amerika', 'امریکا', 'یو ایس اے'],
    ...['আমেরিকা', 'মার্কিন যুক্তরাষ্ট্র', 'ইউএসএ'],
  ],
  الإمارات: [
    ...['united arab emirates', 'emirates', 'emirats', 'eau', 'emirlikler'],
    ...['امارات', 'یو اے ای', 'ইউএই'],
  ],
  السعودية: ['ksa', 'المملكة العربية السعودية', 'saudi', 'saoudite', 'saudia', 'arabistan', 'سعودیہ', 'সৌদি'],
  'المملكة المغربية': ['المغرب'],
  هولندا: ['holland', 'hollande', 'ہالینڈ', 'হল্যান্ড'],
  تركيا: ['türkiye', 'ترکی'],
  الهند: ['bharat', 'hindustan', 'ہندوستان', 'انڈیا', 'ইন্ডিয়া'],
  ألمانيا: ['deutschland'],
  سويسرا: ['schweiz'],
  النمسا: ['österreich'],
  'البوسنة والهرسك': ['bosnia', 'البوسنة', 'bosnie', 'bosna', 'بوسنیا', 'বসনিয়া'],
  التشيك: ['czech republic'],
  'ساحل العاج': ['cote d’ivoire', 'كوت ديفوار'],
  'كوريا الجنوبية': ['korea', 'كوريا', 'corée', 'kore', 'کوریا', 'কোরিয়া'],
  'الكونغو الديمقراطية': ['drc', 'dr congo', 'rdc'],
  ميانمار: ['burma', 'بورما', 'birma', 'برما', 'বার্মা'],
  إسواتيني: ['swaziland', 'سوازيلاند'],
  إثيوبيا: ['الحبشة'],
  الصين: ['cina'],
}

/** Whoever reads Arabic may still type London: the page has no English then. */
const english: Record<string, string | undefined> = ENGLISH

const namesOf = (place: City) =>
  [place.n, place.english || english[place.n] || '', shownCity(place), ...(ALSO[place.n] ?? [])].filter(
    Boolean,
  )

const calledLand = (c: string) => [c, shownCountry(c), COUNTRY_EN[c] ?? '', ...(LAND_ALSO[c] ?? [])]

const lands = new Map<string, string[]>()
/** What a country is called, as folded. */
function landNames(c: string) {
  const names = lands.get(c) ?? calledLand(c).map(tight).filter(Boolean)
  lands.set(c, names)
  return names
}

const inLand = (key: Key, c: string): Key => ({ ...key, text: [key.text, ...landNames(c)].join(' ') })

/** The list, and behind it the further towns, once it had no such name. */
export const places = [...CITIES]

let keys: Key[] | undefined
export const cityKeys = () =>
  (keys ??= CITIES.map(place => inLand(keyOf(namesOf(place), CITY_EN.get(place.n) ?? ''), place.c)))

/** Whether the further towns have come just now. */
export async function bringTowns() {
  const further = await loadList<Land>('towns.json')
  if (!further || places.length > CITIES.length) return false
  for (const { place, names } of further.flatMap(townsOf)) {
    places.push(place)
    cityKeys().push(inLand({ names, bare: names, words: [], text: names.join(' ') }, place.c))
  }
  return true
}

/**
 * How well each place answers, and the one that Enter takes. Of two that answer alike, the app's own list comes first;
 * a further town counts where it answers better than any city. `known` tells that a city or a country is called so.
 */
export function citiesSought(typed: string): { rank: number[]; meant?: number; known: boolean } {
  const whole = tight(typed)
  const all = ranks(cityKeys(), typed)
  CITIES.forEach(({ c }, i) => {
    if (landNames(c).includes(whole)) all[i] = Math.min(all[i], BARE)
  })
  const best = Math.min(...all.slice(0, CITIES.length))
  for (let i = CITIES.length; i < all.length; i++) if (all[i] >= best) all[i] = NONE
  const rank = all.map((one, i) => (one < BEGINS && places[i].w ? one + 0.5 : one))
  return { rank, meant: whole ? meantOf(all) : undefined, known: !whole || best <= BARE }
}

/** Each city and country by its whole name: what it is called here, and where it lies. */
const called = new Map<string, [title: string, text?: string]>()
const AT_ONCE = 60

function learn(names: string[], ...told: [title: string, text?: string]) {
  for (const name of names.flatMap(name => [tight(name), bareName(name)]))
    if (!called.has(name)) called.set(name, told)
}

/** Reads the names a few at a time, for a search that knows no other way to a city. */
export const readCities = () =>
  whenIdle(
    Array.from({ length: Math.ceil(CITIES.length / AT_ONCE) }, (_, i) => async () => {
      for (const place of CITIES.slice(i * AT_ONCE, (i + 1) * AT_ONCE)) {
        const country = shownCountry(place.c)
        learn(namesOf(place), shownCity(place), country)
        learn(calledLand(place.c), country)
      }
    }),
  )

const toFind = (title: string, text?: string): Findable => ({
  group: 'اختر مدينتك',
  view: 'prayer',
  sheet: 'city',
  arg: title,
  title,
  text,
})

const named = (typed: string) => called.get(tight(typed)) ?? called.get(bareName(typed))

/** The city or country of this name, which opens in the sheet where a city is chosen. */
export function cityToFind(typed: string): Findable[] {
  const known = named(typed)
  return known ? [{ ...toFind(...known), also: [typed] }] : []
}

/**
 * The longest name of a city at either end of what was typed, and what is asked about it: "prayer times in | Dubai".
 * Countries are left out: Morocco is called as the prayer at sunset.
 */
export function cityAndRest(typed: string): { city: Findable; rest: string } | undefined {
  const all = typed.trim().split(/\s+/)
  for (let length = all.length - 1; length; length--)
    for (const from of [0, all.length - length]) {
      const known = named(all.slice(from, from + length).join(' '))
      if (known?.[1]) return { city: toFind(...known), rest: all.toSpliced(from, length).join(' ') }
    }
}

/** Cities that are spelt nearly so, and begin alike: hands slip later. */
export function citiesNear(typed: string): Findable[] {
  const { rank } = citiesSought(typed)
  const [first] = heard(bareName(typed))
  return places
    .filter((_, i) => rank[i] < NONE && cityKeys()[i].bare.some(name => heard(name)[0] === first))
    .slice(0, 3)
    .map(place => toFind(shownCity(place), shownCountry(place.c)))
}
