/** What the desktop layer remembers: desk.json for good, `live` until the program ends. */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { app } from 'electron'
import { dayKey } from '../app/runtime/days'
import type {
  Log,
  Note,
  PauseInfo,
  PlayerLists,
  PlayerState,
  Prayer,
  Schedule,
  Settings,
  Status,
} from '../bridge/messages'
import { writeWhole } from './file'
import { form, isNumber, isRecord, isText, number, only, settingsIn } from './forms'

const LOG_DAYS = 120

/** The settings of a first start. */
export const DEF: Settings = {
  mode: 'pause',
  pauseMin: 10,
  pre: 5,
  nudge: 0,
  daily: true,
  sound: true,
  login: true,
  prayedAfter: 3,
  pill: process.platform === 'win32',
}

type Saved = {
  set: Settings
  log: Log
  /** Today's count of the small window's dhikr card, under its day key. */
  tasbih: Record<string, number>
  /** The user was told that the app goes on when its window is closed. */
  toldHide: boolean
  /** macOS was told whether to start the program at login. */
  loginTold?: boolean
  pillPos?: { x: number; y: number }
  updTold?: { v: string; at: number }
  /** How many steps the app is enlarged. */
  zoom?: number
}

/** All that is saved in the state file. */
export let S: Saved = { set: { ...DEF }, log: {}, tasbih: {}, toldHide: false }

/** A prayer that the user postponed; the line of light stands for it. */
type Thread = { p: Prayer; start: number; end: number; remindAt: number; reminded: boolean }

export const live = {
  sched: null as Schedule | null,
  media: null as PlayerState | null,
  mlists: null as PlayerLists | null,
  pause: null as Pick<PauseInfo, 'p' | 'start' | 'until' | 'last' | 'adhanPlayed'> | null,
  thread: null as Thread | null,
  note: null as Note | null,
  upd: null as { v: string; notes: string; url: string; page: string | null } | null,
  snoozeUntil: 0,
  quitting: false,
}

/** A call has the corner for five minutes: no recording is longer, and another note would cut it off. */
export const calling = () => live.note?.kind === 'adhan' && Date.now() - (live.note.p?.at ?? 0) < 5 * 60_000

/** Called after a change of the settings with their keys, after a change of the log with none. */
export const changed: ((keys: string[]) => void)[] = []

const file = () => join(app.getPath('userData'), 'desk.json')

const isPlace = form<{ x: number; y: number }>({ x: isNumber, y: isNumber })
const isTold = form<{ v: string; at: number }>({ v: isText, at: isNumber })

/** What is missing or of the wrong form takes its default; members that nobody knows are kept. */
export function load() {
  try {
    const read: unknown = JSON.parse(readFileSync(file(), 'utf8'))
    if (!isRecord(read)) return
    S = {
      ...read,
      set: { ...DEF, ...settingsIn(read.set) },
      log: only(read.log, isRecord) as Log,
      tasbih: only(read.tasbih, isNumber) as Saved['tasbih'],
      toldHide: read.toldHide === true,
      loginTold: read.loginTold === true || undefined,
      pillPos: isPlace(read.pillPos) ? read.pillPos : undefined,
      updTold: isTold(read.updTold) ? read.updTold : undefined,
      zoom: isNumber(read.zoom) ? read.zoom : undefined,
    }
  } catch {}
}

let waiting: NodeJS.Timeout | undefined

export function save() {
  clearTimeout(waiting)
  waiting = setTimeout(saveNow, 300)
}

/** Writes what still waits, and tells whether all is written. On a full disk it goes on waiting until there is room. */
export function saveNow() {
  clearTimeout(waiting)
  if (waiting && writeWhole(file(), JSON.stringify(S))) waiting = undefined
  return !waiting
}

const tell = (keys: string[] = []) => {
  for (const hear of changed) hear(keys)
}

/** Which prayer of which day. */
export type Which = Pick<Prayer, 'k' | 'day'>

/** Records what became of a prayer; one that was prayed stays so. */
export function logSet({ k, day }: Which, status: Status) {
  S.log[day] ??= {}
  if (S.log[day][k] !== 'done') S.log[day][k] = status
  const days = Object.keys(S.log).sort()
  for (const old of days.slice(0, -LOG_DAYS)) delete S.log[old]
  save()
  tell()
}

/** Takes back that a prayer was prayed. */
export function logBack({ k, day }: Which) {
  delete S.log[day][k]
  save()
  tell()
}

/** Changes some settings, saves them and tells who listens. */
export function setSet(part: Partial<Settings>) {
  Object.assign(S.set, part)
  save()
  tell(Object.keys(part))
}

export const count = () => S.tasbih[dayKey()] ?? 0

export function setCount(value: unknown) {
  S.tasbih = { [dayKey()]: Math.max(0, number(value)) }
  save()
}
