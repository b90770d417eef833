/**
 * The timetables that countries' own authorities publish, and what each adds to the country's method: other
 * angles, its margins of caution, its Asr, its rounding. They count while the method is automatic.
 */
import { type City, kmBetween, type Point } from './cities/geo'
import { METHOD_N, type Own } from './methods'

export type Table = {
  /** Whose it is, where the method doesn't bear the name. */
  by?: string
  /** In place of the method's own values. */
  own?: Own
  /** Its Asr begins when a shadow is twice its object's length. */
  hanafi?: true
  /** It begins a prayer with the next full minute; else the nearest counts. */
  up?: true
  /** No authority stands behind it here: a custom of the country, or a table that others keep. */
  loose?: true
  /** The point that it is made for, and how far around it counts. */
  at?: Point & { km: number }
  /** The land where it counts, where that is only a part of the country. */
  within?: (Point & { km: number })[]
  /** The town that it is made for; the others' twilights keep its distance from sunrise and sunset. */
  centre?: Point
}

/** Between the sea and the mountains: two of these are drawn round points far out on the water. */
const KERALA = [
  { lat: 9.9, lng: 74.2, km: 302 },
  { lat: 9.1, lng: 75, km: 252 },
  { lat: 12.65, lng: 74.85, km: 14 },
]

const OMAN: Table = {
  by: 'وزارة الأوقاف والشؤون الدينية العُمانية',
  own: [18, 18, 0, { dhuhr: 5, asr: 5, maghrib: 5 }],
}

/** Of several tables the first that holds for a place counts. */
const TABLES = new Map<string, Table[]>(
  Object.entries({
    مصر: [{ own: [19.5, 17.5] }],
    السعودية: [{ own: [18.5, 0, 90, { sunrise: -1 }], up: true }],
    الإمارات: [{}],
    الكويت: [{}],
    قطر: [{ own: [18, 0, 90, { fajr: -1, maghrib: 2, isha: 2 }] }],
    // Isha's 18° is the Council's word; the rest was seen in May and June
    البحرين: [
      {
        by: 'المجلس الأعلى للشؤون الإسلامية في البحرين',
        own: [18, 18, 0, { fajr: -1, sunrise: -1, dhuhr: 1 }],
      },
    ],
    عُمان: [
      // the capital's lies west of its old town
      { ...OMAN, at: { lat: 23.6, lng: 58.35, km: 45 } },
      OMAN,
    ],
    // seen in November
    اليمن: [
      {
        by: 'تقويم عدن',
        own: [16.5, 17, 0, { dhuhr: 2 }],
        up: true,
        at: { lat: 12.7794, lng: 45.0367, km: 60 },
      },
    ],
    الأردن: [{ own: [18, 18, 0, { fajr: -1, sunrise: -7, maghrib: 6 }], up: true }],
    فلسطين: [{ by: 'تقويم المسجد الأقصى', own: [18, 18, 0, { fajr: -1, sunrise: -3, maghrib: 6 }] }],
    لبنان: [{ by: 'دار الفتوى في لبنان', own: [19.5, 17.5, 0, { asr: -1, maghrib: 4 }] }],
    العراق: [
      {
        by: 'ديوان الوقف السني في العراق',
        own: [18, 17, 0, { sunrise: -1, dhuhr: 5, asr: 3, maghrib: 3 }],
      },
    ],
    تونس: [{ own: [18, 18, 0, { fajr: -1, sunrise: -1, dhuhr: 7, maghrib: 3, isha: 1 }] }],
    الجزائر: [
      { own: [18, 17, 0, { maghrib: 3 }], up: true, at: { lat: 36.7525, lng: 3.042, km: 40 } },
      // elsewhere whole minutes are added to the capital's times
      { own: [18, 17, 0, { fajr: 1, asr: 1, maghrib: 4, isha: 1 }], up: true },
    ],
    'المملكة المغربية': [{}],
    'الصحراء الغربية': [{}],
    // seen in one Ramadan
    موريتانيا: [{ by: 'وزارة الشؤون الإسلامية الموريتانية', own: [19.5, 17.5, 0, { maghrib: 3 }] }],
    // seen in November
    السنغال: [
      {
        by: 'تقويم CERFI في داكار',
        own: [18, 0, 60, { fajr: -2, dhuhr: 1, asr: 1, maghrib: 1, isha: 1 }],
        up: true,
        loose: true,
      },
    ],
    تركيا: [{}],
    إيران: [{}],
    باكستان: [{ hanafi: true }],
    أفغانستان: [{ hanafi: true, loose: true }],
    // most of Kerala is Shafi'i, and its calendars have the earlier Asr
    الهند: [
      { within: KERALA, loose: true },
      { hanafi: true, loose: true },
    ],
    طاجيكستان: [{ hanafi: true, loose: true }],
    بنغلاديش: [
      {
        by: 'تقويم دكا الدائم',
        own: [18, 18, 0, { fajr: 1, dhuhr: 3, maghrib: 4, isha: 2 }],
        hanafi: true,
        loose: true,
      },
    ],
    // seen in October and November
    أوزبكستان: [{ by: 'تقويم islom.uz', own: [15.6, 15.3, 0, { maghrib: 4 }], hanafi: true, loose: true }],
    // seen in December
    كازاخستان: [
      {
        by: 'الإدارة الدينية لمسلمي كازاخستان',
        own: [15, 15, 0, { sunrise: -3, dhuhr: 3, asr: 3, maghrib: 3 }],
        hanafi: true,
      },
    ],
    // seen in November
    قيرغيزستان: [
      { by: 'الإدارة الدينية لمسلمي قيرغيزستان', own: [18, 16, 0, { asr: 2, maghrib: 7 }], hanafi: true },
    ],
    سريلانكا: [
      {
        by: 'جمعية علماء عموم سيلان',
        own: [20, 18, 0, { dhuhr: 1, asr: 1, maghrib: 1 }],
        up: true,
      },
    ],
    // seen in December
    المالديف: [
      {
        by: 'تقويم ماليه',
        own: [19, 19, 0, { sunrise: -2, dhuhr: 4, asr: 1, maghrib: 2 }],
        loose: true,
      },
    ],
    إندونيسيا: [
      { own: [20, 18, 0, { fajr: 2, sunrise: -4, dhuhr: 3, asr: 2, maghrib: 3, isha: 2 }], up: true },
    ],
    ماليزيا: [
      // a zone's times are those of its outermost point, for the capital's the coast
      {
        own: [18, 18, 0, { sunrise: -2, dhuhr: 1 }],
        up: true,
        at: { lat: 3.14, lng: 101.43, km: 60 },
      },
      { own: [18, 18, 0, { sunrise: -1, dhuhr: 1 }], up: true },
    ],
    سنغافورة: [{}],
    // seen in October and November
    روسيا: [{ own: [18, 15, 0, { sunrise: -5, dhuhr: 5, maghrib: 4 }] }],
    // seen in December
    بلجيكا: [{ by: 'الهيئة التنفيذية لمسلمي بلجيكا', own: [18, 18, 0, { sunrise: -2, asr: 1, maghrib: 2 }] }],
    'البوسنة والهرسك': [
      {
        by: 'المشيخة الإسلامية في البوسنة والهرسك',
        own: [19, 17, 0, { sunrise: -7, dhuhr: 1, maghrib: 6 }],
        centre: { lat: 43.8486, lng: 18.3564 },
      },
    ],
  }),
)

/** The table that a place follows: its country's, or that of its part of the country. */
export const tableFor = (place: City) =>
  TABLES.get(place.c || (place.land ?? ''))?.find(
    ({ at, within = at && [at] }) => !within || within.some(round => kmBetween(place, round) < round.km),
  )

/** Whose times a place has while the method is automatic. */
export const whoseTimes = (place: City) => tableFor(place)?.by ?? METHOD_N[place.m]
