/** The calculation methods. Those that the `adhan` package knows itself have no values here. */

/** The twilights: Fajr's angle, or its minutes before sunrise; Isha's angle, or its minutes after Maghrib. */
export type Twilights = [fajr: number, isha: number]
/** No twilight ends as low: the rest are minutes. */
export const isAngle = (twilight: number) => twilight < 50

/** Minutes by which the six columns of a printed table stand off the sun: its margin of caution. */
export type Margins = [
  fajr: number,
  sunrise: number,
  dhuhr: number,
  asr: number,
  maghrib: number,
  isha: number,
]

/** In the order in which they are offered. */
export const PR_LIST = [
  'Egyptian',
  'UmmAlQura',
  'MuslimWorldLeague',
  'NorthAmerica',
  'Turkey',
  'Dubai',
  'Gulf',
  'Kuwait',
  'Qatar',
  'Karachi',
  'Morocco',
  'Algeria',
  'Tunisia',
  'Jordan',
  'Singapore',
  'JAKIM',
  'Kemenag',
  'France',
  'Russia',
  'Portugal',
  'Tehran',
  'MoonsightingCommittee',
] as const
export type Method = (typeof PR_LIST)[number]

export const isMethod = (key: unknown): key is Method => PR_LIST.includes(key as Method)

/** The parameters of the methods that the calculator doesn't bring. */
export const PR_CUSTOM: Record<string, { sun: Twilights; add?: Margins } | undefined> = {
  Gulf: { sun: [19.5, 90] },
  Morocco: { sun: [19, 17], add: [0, -4, 5, 0, 5, 0] },
  Algeria: { sun: [18, 17] },
  Tunisia: { sun: [18, 18] },
  Jordan: { sun: [18, 18], add: [0, 0, 0, 0, 5, 0] },
  JAKIM: { sun: [18, 18], add: [0, 0, 1, 0, 0, 0] },
  Kemenag: { sun: [20, 18], add: [2, -3, 3, 3, 3, 2] },
  France: { sun: [12, 12] },
  Russia: { sun: [16, 15] },
  Portugal: { sun: [18, 77], add: [0, 0, 5, 0, 3, 0] },
}
