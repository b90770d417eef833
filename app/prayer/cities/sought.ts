/** Which cities somebody means by what was typed. */
import ENGLISH from '../../layers/en/start/places.json'
import { heard, tight } from '../../runtime/fold'
import { loadList, whenIdle } from '../../runtime/load'
import {
  BARE,
  BEGINS,
  bareName,
  EXACT,
  type Key,
  keyOf,
  meantOf,
  NEAR,
  NONE,
  ranks,
} from '../../runtime/names'
import type { Findable } from '../../runtime/sections'
import { EN } from '../../runtime/translation/lang'
import { tl } from '../../runtime/translation/translate'
import { CITIES, CITY_EN, sameClock } from './cities'
import { type City, cityName, deviceZone } from './geo'
import { type Towns, townsOf } from './towns'
import { COUNTRY_EN } from './world'
import { TZ_CC } from './zones'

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
  الأحساء: ['الحسا'],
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
  غنت: ['gent'],
  لييج: ['luik'],
  كوبنهاغن: ['københavn'],
  روما: ['roma'],
  نابولي: ['napoli'],
  فلورنسا: ['firenze'],
  البندقية: ['venezia'],
  جنوة: ['genova'],
  إشبيلية: ['sevilla'],
  براغ: ['praha'],
  بوخارست: ['bucurești'],
  بلغراد: ['beograd'],
  أثينا: ['athina'],
  سكوبيه: ['shkup'],
  موسكو: ['moskva'],
  باكو: ['bakı'],
  كنجة: ['gəncə'],
  بخارى: ['buxoro'],
  مقديشو: ['muqdisho', 'xamar'],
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

/** The list, and behind it the further towns, once something was typed. */
export const places = [...CITIES]

let keys: Key[] | undefined
export const cityKeys = () =>
  (keys ??= CITIES.map(place => keyOf(namesOf(place), CITY_EN.get(place.n) ?? '', ...landNames(place.c))))

/** Whether the further towns have come just now. */
export async function bringTowns() {
  const came = (await loadList('towns.json')) as Towns | null
  if (!came || places.length > CITIES.length) return false
  const [ofCities, lands] = came
  ofCities.forEach((also, i) => {
    const key = cityKeys()[i]
    if (also)
      cityKeys()[i] = {
        ...key,
        names: `${key.names}${also} `,
        text: `${key.text} ${also}`,
        sounds: undefined,
      }
  })
  for (const { place, names } of lands.flatMap(townsOf)) {
    places.push(place)
    cityKeys().push({ names, text: names })
  }
  return true
}

/** What people add behind a town's name, such as its state, is in no list. */
const withoutLast = (typed: string) => typed.trim().replace(/(^|[\s,،]+)[^\s,،]+$/, '')

/** "Dearborn, MI": two letters behind a name are a state, and no slip of the hand. */
const STATE = /\S[\s,]+[a-z]{2}\s*$/i

/** What stands before its name on Indonesian papers: "Kota Bandung", "Kab. Garut". */
const KIND = /^\s*(?:kota|kab(?:upaten|\.)?|dki)\s+(?=\S)/i

/** Whose clock the device keeps: that of the place's country, or only one that shows the same time. */
function clockOf({ tz }: City) {
  const zone = deviceZone()
  if (!sameClock(tz, zone)) return NONE
  return TZ_CC.get(tz!) === TZ_CC.get(zone) ? EXACT : BARE
}

/**
 * How well each place answers, and the one that Enter takes: it is called so and has the device's clock. Of the further
 * towns those count that are called so, sound so, or answer better than any city. Where nothing answers, the place does
 * whose name the words begin with.
 */
export function citiesSought(typed: string): { rank: number[]; meant?: number } {
  const whole = tight(typed)
  const rank = ranks(cityKeys(), typed)
  const meant = meantOf(rank.map((one, i) => (one <= BARE ? clockOf(places[i]) : NONE)))
  CITIES.forEach(({ c, w }, i) => {
    if (landNames(c).includes(whole)) rank[i] = Math.min(rank[i], BARE)
    if (w && rank[i] < BEGINS) rank[i] += 0.5
  })
  const best = Math.min(...rank.slice(0, CITIES.length))
  for (let i = CITIES.length; i < rank.length; i++)
    if (rank[i] > BARE && rank[i] < NEAR && rank[i] >= best) rank[i] = NONE
  if (KIND.test(typed) && Math.min(...rank) >= NEAR) return citiesSought(typed.replace(KIND, ''))
  if (whole && Math.min(...rank) >= (STATE.test(typed) ? NEAR : NONE)) {
    const begins = citiesSought(withoutLast(typed))
    if (Math.min(...begins.rank) < BEGINS) return { rank: begins.rank }
  }
  return { rank, meant }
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
  const begins = ({ names }: Key) => names.split(' ').some(name => heard(name)[0] === first)
  return places
    .filter((_, i) => rank[i] < NONE && begins(cityKeys()[i]))
    .slice(0, 3)
    .map(place => toFind(shownCity(place), shownCountry(place.c)))
}
