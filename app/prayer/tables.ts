/**
 * The timetables that hang in the mosques, by country. They count while the method is automatic.
 *
 * Yours is missing? Add a line to your country, and its name to `whose.ts`. The twilights are those that your mosque
 * names. Then hold some days against the app: by how many minutes the printed columns differ, that is `add`. Of two
 * tables take the careful one: Fajr no later, Maghrib no earlier.
 */
import { type City, kmBetween } from './cities/geo'
import type { Margins, Twilights } from './methods'
import * as regions from './regions'
import type { Whose } from './whose'

export type Spot = [lat: number, lng: number]

export type Table = {
  /** Whose table it is; without this, that of the country's method. */
  by?: Whose
  /** In place of the method's twilights and margins. */
  sun?: Twilights
  add?: Margins
  /** Its Asr begins when a shadow is twice its object's length. */
  hanafi?: true
  /** It begins a prayer with the next full minute; else the nearest counts. */
  up?: true
  /** No authority stands behind it here: a custom of the country, or a table that others keep. */
  loose?: true
  /** The shares of the night that Fajr and Isha take at most: in a northern summer the sun doesn't sink so far. */
  night?: [fajr: number, isha: number]
  /** Where it counts, if that is only a part of the country. */
  in?: regions.Circle[]
  /** The point whose sun all of them go by. */
  at?: Spot
  /** The town that it is made for: elsewhere the twilights keep their distance there from sunrise and sunset. */
  from?: Spot
}

/** Of a country's tables the first that holds for a place counts. */
const TABLES = new Map(
  Object.entries<Table[]>({
    // Arab countries
    مصر: [{ sun: [19.5, 17.5] }],
    السعودية: [{ sun: [18.5, 90], add: [0, -1, 0, 0, 0, 0], up: true }],
    الإمارات: [{ sun: [18.2, 18.2], add: [0, -4, 3, 1, 3, 0] }],
    الكويت: [{}],
    قطر: [{ sun: [18, 90], add: [-1, 0, 0, 0, 2, 0] }],
    // Isha's 18° is the Council's word; the rest is known from May and June alone
    البحرين: [{ by: 'bahrain', sun: [18, 18], add: [-1, -1, 1, 0, 0, 0] }],
    عُمان: [
      // the capital's times are made for a point west of its old town
      { by: 'oman', sun: [18, 18], add: [0, 0, 5, 5, 5, 0], in: [[23.6, 58.35, 45]], at: [23.6, 58.35] },
      { by: 'oman', sun: [18, 18], add: [0, 0, 5, 5, 5, 0] },
    ],
    // known from November alone
    اليمن: [
      { by: 'aden', sun: [16.5, 17], add: [0, 0, 2, 0, 0, 0], up: true, in: [[12.78, 45.04, 60]] },
      { by: 'sanaa', sun: [18, 16], add: [0, 0, 10, 0, 6, 0], in: regions.YEMEN_COAST },
      { by: 'sanaa', sun: [18, 16], add: [0, 0, 10, 0, 10, 0], in: regions.YEMEN_HIGHLANDS },
    ],
    الأردن: [
      { sun: [18, 18], add: [-1, -3, 0, 0, 3, 0], up: true, in: [[29.53, 35.01, 45]] }, // Aqaba
      { sun: [18, 18], add: [-1, -7, 0, 0, 6, 0], up: true },
    ],
    فلسطين: [{ by: 'aqsa', sun: [18, 18], add: [-2, -3, 0, 0, 6, 0] }],
    لبنان: [{ by: 'lebanon', sun: [19.5, 17.5], add: [-2, 0, 0, -1, 4, 0] }],
    سوريا: [{ by: 'syria', sun: [18, 17], add: [0, 0, 1, 0, 3, 0] }],
    العراق: [{ by: 'iraq', sun: [18, 17], add: [0, -1, 5, 3, 3, 0] }],
    ليبيا: [{ by: 'libya', sun: [18.5, 18.3], add: [0, 0, 4, 0, 4, 0] }],
    تونس: [
      { sun: [18.9, 18.9], add: [0, -5, 7, 0, 7, 0], in: regions.TUNISIAN_HIGHLANDS },
      { sun: [18.5, 18.5], add: [0, -3, 7, 0, 5, 0], in: regions.TUNISIAN_HILLS },
      { sun: [18, 18], add: [-1, -1, 7, 0, 3, 1] },
    ],
    الجزائر: [
      { sun: [18, 17], add: [0, 0, 0, 0, 3, 0], up: true, in: [[36.7525, 3.042, 40]] },
      // elsewhere whole minutes are added to the capital's times
      { sun: [18, 17], add: [1, 0, 0, 1, 4, 1], up: true },
    ],
    'المملكة المغربية': [{ add: [0, -3, 0, 0, 2, 0], in: regions.MOROCCAN_HIGHLANDS }, {}],
    'الصحراء الغربية': [{}],
    // known from one Ramadan alone
    موريتانيا: [{ by: 'mauritania', sun: [19.5, 17.5], add: [0, 0, 0, 0, 3, 0] }],

    // Africa
    // its dawn keeps its distance from sunrise
    السنغال: [{ by: 'cerfi', sun: [76, 60], add: [0, 0, 1, 1, 1, 0], up: true, loose: true }],
    // its own Fajr is at 15°, but its Ramadan sheets end the meal a quarter of an hour before
    'ساحل العاج': [{ by: 'cosim', sun: [18, 15], loose: true }],
    // the table of three councils; the Cape has others
    'جنوب أفريقيا': [
      { by: 'jamiat', sun: [18, 18], add: [0, 0, 5, 0, 3, 0], loose: true, in: [[-27.5, 29.5, 560]] },
    ],

    // Asia
    تركيا: [{}],
    // the north, Nicosia with it
    قبرص: [{ by: 'cyprus', sun: [18, 17.3], add: [0, -5, 7, 6, 9, 0], in: [[36.2, 33.5, 135]] }],
    إيران: [{}],
    باكستان: [{ hanafi: true }],
    أفغانستان: [
      { by: 'kabul', sun: [18, 18], add: [0, 0, 0, 0, 3, 0], hanafi: true, in: [[34.53, 69.17, 20]] },
      { hanafi: true, loose: true },
    ],
    // most of Kerala is Shafi'i, and its calendars have the earlier Asr
    الهند: [
      { by: 'hyderabad', add: [0, 0, 0, 0, 5, 0], hanafi: true, loose: true, in: [[17.385, 78.47, 40]] },
      { in: regions.KERALA, loose: true },
      { hanafi: true, loose: true },
    ],
    بنغلاديش: [{ by: 'dhaka', sun: [18, 18], add: [-2, 0, 3, 0, 4, 2], hanafi: true, loose: true }],
    سريلانكا: [{ by: 'ceylon', sun: [20, 18], add: [0, 0, 1, 1, 1, 0], up: true }],
    // known from December alone
    المالديف: [{ by: 'male', sun: [19, 19], add: [0, -2, 4, 1, 2, 0], loose: true }],
    أذربيجان: [{ by: 'caucasus', sun: [16, 15], add: [0, 0, 0, 0, 16, 0], hanafi: true }],
    // its dawn keeps its distance from sunrise; the north has the capital's times, moved
    طاجيكستان: [
      { by: 'tajikistan', sun: [96, 90], add: [0, 0, 0, 0, 14, 0], hanafi: true, in: [[40.2, 69.9, 110]] },
      { by: 'tajikistan', sun: [96, 90], add: [0, 0, 0, 0, 11, 0], hanafi: true },
    ],
    أوزبكستان: [{ by: 'islomUz', sun: [15.6, 15.3], add: [0, 0, 0, 0, 4, 0], hanafi: true, loose: true }],
    كازاخستان: [
      { by: 'kazakhstan', sun: [15, 15], add: [0, -5, 5, 5, 5, 0], hanafi: true, in: regions.KAZAKH_NORTH },
      { by: 'kazakhstan', sun: [15, 15], add: [0, -3, 3, 3, 3, 0], hanafi: true },
    ],
    قيرغيزستان: [{ by: 'kyrgyzstan', sun: [18, 16], add: [0, 0, 0, 2, 7, 0], hanafi: true }],
    تايلاند: [{ by: 'thailand', sun: [19.9, 18], up: true }],
    إندونيسيا: [
      { sun: [20, 18], add: [2, -8, 3, 2, 7, 2], up: true, in: regions.INDONESIAN_HIGHLANDS },
      { sun: [20, 18], add: [2, -4, 3, 2, 3, 2], up: true },
    ],
    // a zone's times are those of its outermost point
    ماليزيا: [
      // Kuala Selangor, then Kuala Lumpur, Kuching, Kuantan, Kelantan
      { sun: [18, 18], add: [1, -1, 2, 2, 2, 2], up: true, in: [[3.35, 101.22, 20]] },
      { sun: [18, 18], add: [0, -2, 1, 0, 0, 0], up: true, in: [[3.14, 101.43, 60]], at: [3.14, 101.43] },
      { sun: [18, 18], add: [0, -1, 1, 0, 0, 0], up: true, in: [[1.8, 109.76, 80]], at: [1.8, 109.76] },
      { sun: [18, 18], add: [0, -1, 1, 0, 0, 0], up: true, in: [[3.75, 103.33, 40]], at: [3.04, 102.75] },
      { sun: [18, 17], add: [1, -1, 2, 1, 1, 1], up: true, in: [[5.6, 101.95, 70]] },
      { sun: [18, 18], add: [0, -1, 2, 1, 1, 1], up: true },
    ],
    سنغافورة: [{}],
    'هونغ كونغ': [{ by: 'hongKong', sun: [18.4, 80], add: [0, 0, 5, 1, 3, 0] }],
    فيجي: [{ by: 'fiji', sun: [18, 75], add: [0, 0, 5, 0, 3, 0] }],

    // Europe
    // from May to August the boards' Fajr and Isha follow no angle
    روسيا: [
      { by: 'tatarstan', sun: [18, 15], add: [-2, 0, 0, 0, 0, 0], hanafi: true, in: regions.TATARSTAN },
      {
        by: 'bashkortostan',
        sun: [16, 15],
        add: [0, 0, 0, 0, 4, 0],
        hanafi: true,
        in: regions.BASHKORTOSTAN,
      },
      { by: 'samara', sun: [18, 15], add: [0, 0, 5, 0, 5, 0], hanafi: true, in: regions.SAMARA },
      { by: 'dagestan', sun: [17.6, 15], add: [0, -2, 5, 1, 5, 0], in: regions.DAGESTAN },
      { by: 'cdum', sun: [18, 17], add: [-3, -2, 2, 2, 2, 2], hanafi: true, in: regions.VOLGA_AND_URALS },
      { sun: [18, 15], add: [0, -5, 5, 0, 4, 0] },
    ],
    // its dawn keeps its distance from sunrise
    أوكرانيا: [{ by: 'ukraine', sun: [109, 90], add: [0, -9, 5, 5, 9, 0] }],
    'البوسنة والهرسك': [{ by: 'bosnia', sun: [18, 16], add: [0, -7, 1, 0, 6, 0], from: [43.85, 18.36] }],
    كوسوفو: [{ by: 'kosovo', sun: [19, 17], add: [-1, -6, 4, 5, 8, 10], at: [42.67, 21.17] }],
    ألبانيا: [{ by: 'albania', sun: [18, 17], add: [0, -7, 5, 4, 7, 0] }],
    'مقدونيا الشمالية': [{ by: 'macedonia', sun: [19, 18], add: [0, -6, 7, 2, 8, 0] }],
    // two calendars that differ by five minutes at sunset: the later one
    'الجبل الأسود': [{ by: 'montenegro', sun: [19.5, 17.5], add: [0, -7, 1, 0, 7, 0] }],
    سلوفينيا: [{ by: 'slovenia', sun: [18.9, 17], add: [0, -6, 2, 0, 6, 0] }],
    كرواتيا: [{ by: 'croatia', sun: [19.5, 80], add: [0, -6, 2, 0, 8, 0] }],
    // Sofia's times, moved by whole minutes
    بلغاريا: [{ by: 'bulgaria', sun: [18.2, 17], add: [-1, -7, 5, 4, 9, 0] }],
    // Western Thrace alone has muftis
    اليونان: [{ by: 'komotini', sun: [18, 17], add: [0, -7, 5, 4, 7, 0], in: [[41.2, 25.6, 90]] }],
    // most mosques are Turkish
    ألمانيا: [{ by: 'Turkey', sun: [18, 16], add: [0, -7, 5, 4, 8, 0], night: [0.24, 0.2], loose: true }],
    النمسا: [{ by: 'austria', sun: [18, 16], add: [0, -7, 5, 4, 7, 0], night: [0.24, 0.2] }],
    السويد: [{ by: 'sweden', sun: [18, 16], add: [0, -7, 5, 3, 8, 0], night: [0.24, 0.2], loose: true }],
    النرويج: [{ by: 'norway', sun: [16, 15], add: [0, 0, 5, 0, 4, 0], night: [0.26, 0.19], loose: true }],
    'سفالبارد وجان ماين': [
      { by: 'norway', sun: [16, 15], add: [0, 0, 5, 0, 4, 0], night: [0.26, 0.19], loose: true },
    ],
    الدنمارك: [{ by: 'denmark', sun: [18, 15], add: [0, 0, 5, 0, 4, 0], night: [0.5, 0.3], loose: true }],
    فنلندا: [{ by: 'helsinki', sun: [18, 17], add: [0, -4, 2, 0, 5, 0], night: [0.4, 0.28], loose: true }],
    // known from December alone
    بلجيكا: [{ by: 'belgium', sun: [18, 18], add: [0, -2, 0, 1, 2, 0] }],
    // the mosques' common table; in summer it has Fajr no earlier than 3:30, Isha no later than 23:30
    هولندا: [{ by: 'netherlands', sun: [18, 17], add: [0, -2, 0, 0, 2, 0], loose: true }],
    // the mosques' tables differ in Fajr, not in Maghrib
    فرنسا: [{ sun: [18, 17], add: [0, 0, 5, 0, 4, 0], loose: true }],
    إيطاليا: [{ by: 'rome', sun: [19, 90], add: [0, 0, 1, 1, 1, 0], loose: true }],
    إسبانيا: [{ by: 'madrid', sun: [18, 17], add: [0, -2, 1, 2, 2, 2], loose: true }],
    البرتغال: [{ by: 'Portugal', sun: [18, 77], add: [0, -1, 5, 0, 3, 0] }],
    أيرلندا: [{ by: 'ireland', sun: [16.5, 15], add: [0, -2, 2, 0, 5, 0], night: [0.29, 0.26], loose: true }],
    بريطانيا: [
      { by: 'london', add: [-6, -3, 0, 0, 0, 5], loose: true, in: [[51.5, -0.12, 45]] },
      { by: 'scotland', sun: [18, 15], add: [0, 0, 5, 0, 6, 0], loose: true, in: [[57, -4.4, 237]] },
      // elsewhere in England most print the Moonsighting Committee's later dawn
      {
        by: 'england',
        sun: [18, 15],
        add: [0, 0, 5, 0, 3, 0],
        night: [0.28, 0.18],
        loose: true,
        in: regions.ENGLISH_TOWNS,
      },
    ],

    // America
    كندا: [
      {
        by: 'edmonton',
        sun: [18, 15],
        add: [0, 0, 5, 0, 3, 0],
        night: [0.31, 0.22],
        loose: true,
        in: [[53.55, -113.47, 40]],
      },
    ],
  }),
)

/** The tables that hold for a place: that of its part of the country stands before the country's. */
export const tablesFor = (place: City): Table[] =>
  (TABLES.get(place.c || (place.land ?? '')) ?? []).filter(
    table => !table.in || table.in.some(([lat, lng, km]) => kmBetween(place, { lat, lng }) < km),
  )

/** The table that a place follows. */
export const tableFor = (place: City) => tablesFor(place).at(0)

/** Whose times a place has while the method is automatic. */
export const whoseTable = (place: City) => tableFor(place)?.by ?? place.m
