/** The forms of what comes from outside: from a page, or from the state file. */
import { isDayKey } from '../app/runtime/days'
import type { Changes, PlayerCommand, PlayerLists, PlayerState, Prayer, Settings } from '../bridge/messages'

type Check = (value: unknown) => boolean

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

export const isText = (value: unknown) => typeof value === 'string'
export const isNumber = (value: unknown): value is number => Number.isFinite(value)
const isFlag = (value: unknown) => typeof value === 'boolean'

export const text = (value: unknown) => (isText(value) ? value : '')
export const number = (value: unknown) => (isNumber(Number(value)) ? Number(value) : 0)

const oneOf =
  (...values: unknown[]): Check =>
  value =>
    values.includes(value)

const listOf =
  (fits: Check): Check =>
  value =>
    Array.isArray(value) && value.every(fits)

const optional =
  (fits: Check): Check =>
  value =>
    value === undefined || fits(value)

export const form =
  <T>(fields: Record<keyof T, Check>) =>
  (value: unknown): value is T =>
    isRecord(value) && Object.entries<Check>(fields).every(([key, fits]) => fits(value[key]))

export const isPrayer = form<Prayer>({
  k: oneOf('fajr', 'sunrise', 'dhuhr', 'asr', 'maghrib', 'isha'),
  n: isText,
  at: isNumber,
  day: isDayKey,
  fard: isFlag,
})

export const isPlayerState = form<PlayerState>({
  k: oneOf('radio', 'quran', 'ayah', null),
  t: isText,
  s: isText,
  on: isFlag,
  rec: isText,
  st: isNumber,
  vol: isNumber,
  fav: listOf(isText),
  sur: isNumber,
  pos: optional(isNumber),
  dur: optional(isNumber),
  alone: optional(isFlag),
})

export const isPlayerLists = form<PlayerLists>({
  recs: listOf(listOf(isText)),
  lands: listOf(isText),
  stations: listOf(isText),
  surahs: listOf(isText),
})

const isEntry: Check = entry =>
  Array.isArray(entry) && isText(entry[0]) && (entry[1] === null || isText(entry[1]))

export const isChanges = form<Changes>({ last: isNumber, entries: listOf(isEntry) })

const COMMANDS = [
  form({ a: oneOf('toggle', 'next', 'prev', 'stop', 'quran', 'radio') }),
  form({ a: oneOf('vol'), v: isNumber }),
  form({ a: oneOf('rec'), k: isText }),
  form({ a: oneOf('surah'), s: isNumber }),
  form({ a: oneOf('station'), i: isNumber }),
]

export const isCommand = (value: unknown): value is PlayerCommand => COMMANDS.some(fits => fits(value))

const SETTINGS: Record<keyof Settings, Check> = {
  mode: oneOf('pause', 'notify', 'off'),
  pauseMin: isNumber,
  pre: isNumber,
  nudge: isNumber,
  prayedAfter: isNumber,
  daily: isFlag,
  sound: isFlag,
  login: isFlag,
  pill: isFlag,
}

/** Those members of a record that fit. */
export const only = (record: unknown, fits: (value: unknown, key: string) => boolean) =>
  Object.fromEntries(
    Object.entries(isRecord(record) ? record : {}).filter(([key, value]) => fits(value, key)),
  )

export const settingsIn = (values: unknown): Partial<Settings> =>
  only(values, (value, key) => Object.hasOwn(SETTINGS, key) && SETTINGS[key as keyof Settings](value))
