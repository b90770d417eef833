/**
 * Everything that crosses between a page and the main process. Values cross as copies of plain data;
 * "none" is null. A page may send, ask and listen on the channels of these lists and on no other.
 */

export type PrayerKey = 'fajr' | 'sunrise' | 'dhuhr' | 'asr' | 'maghrib' | 'isha'

export type Prayer = {
  k: PrayerKey
  n: string
  at: number
  /** The date of the day whose prayer it is: a late Isha falls on the next. */
  day: string
  /** It is obligatory: sunrise is a time, and no prayer. */
  fard: boolean
}

/** Today's six times, then tomorrow's. While the user is asked for his city there are none, and `city` asks for it. */
export type Schedule = {
  city: string
  list: Prayer[]
  adhan: string
  /** By how many days the user moves the Hijri calendar. */
  hijriAdj?: number
  /** In a woman's days of excuse she is called, and nothing asks her to get up and pray. */
  excused?: boolean
}

export type PlayerState = {
  k: 'radio' | 'quran' | 'ayah' | null
  t: string
  s: string
  on: boolean
  /** The reciter of whole-Quran listening. */
  rec: string
  /** The active station, -1 when the radio is off. */
  st: number
  vol: number
  fav: string[]
  sur: number
  pos?: number
  dur?: number
  /** What plays stands alone: nothing comes before it or after it. */
  alone?: boolean
}

export type PlayerLists = {
  /** Key, display name, country. */
  recs: [string, string, string][]
  lands: string[]
  stations: string[]
  surahs: string[]
}

export type PlayerCommand =
  | { a: 'toggle' | 'next' | 'prev' | 'stop' | 'quran' | 'radio' }
  | { a: 'vol'; v: number }
  | { a: 'rec'; k: string }
  | { a: 'surah'; s: number }
  | { a: 'station'; i: number }

export type Settings = {
  mode: 'pause' | 'notify' | 'off'
  /** How many minutes a pause lasts, and how many after the call it can be told that the prayer was prayed. */
  pauseMin: number
  prayedAfter: number
  /** A note so many minutes before a prayer, and a dhikr every so many; 0 for none. */
  pre: number
  nudge: number
  daily: boolean
  sound: boolean
  login: boolean
  pill: boolean
}

export type Status = 'due' | 'done' | 'pause' | 'skip' | 'later'

/** Day key, then prayer key. */
export type Log = Record<string, Partial<Record<PrayerKey, Status>>>

export type MiniState = {
  sched: Schedule | null
  set: Settings
  log: Log
  tasbih: number
  snooze: boolean
  platform: string
  /** Whether the system will start the program, whatever `set` wishes; null where it can't be told to. */
  atLogin: boolean | null
  update: { v: string; notes: string } | null
  version: string
  thread: { n: string; k: PrayerKey; start: number } | null
}

export type PauseInfo = {
  p: Prayer
  start: number
  until: number
  /** The pause that comes back shortly before the prayer's time runs out. */
  last: boolean
  adhanPlayed: boolean
  now: number
  sound: boolean
  adhan: string
  prayedAfter: number
  city: string | null
}

export type Note = {
  kind: 'pre' | 'adhan' | 'daily' | 'dhikr' | 'update' | 'info'
  title: string
  text: string
  p?: Prayer
  /** The view that a daily note opens. */
  go?: string
  /** The voice that an adhan note plays. */
  adhan?: string | null
  /** The call tells the time, and doesn't ask whether she has prayed. */
  excused?: boolean
}

export type Position = { latitude: number; longitude: number; accuracy: number }

export type NoteAction = 'done' | 'go' | 'update' | 'later'

/** Under this the page's store keeps the number of its last change. */
export const LAST = 'changes'

/** Entries of the page's store as they are now, null for one that went, and the number of the last change. */
export type Changes = { last: number; entries: [key: string, text: string | null][] }

export type Sends = {
  'desk:store': Changes
  'desk:schedule': Schedule
  'desk:media': PlayerState
  'desk:mlists': PlayerLists
}

export type Requests = {
  'mini:state': () => MiniState
  'mini:set': (part: Partial<Settings>) => MiniState
  'mini:go': (view: string) => void
  'mini:count': (count: number) => void
  'mini:hide': () => void
  'mini:quit': () => void
  'mini:update': () => void
  'mini:prayed': () => MiniState
  'mini:media': (
    ask: 'state' | PlayerCommand,
  ) => true | { media: PlayerState | null; lists: PlayerLists | null }
  'pause:info': () => PauseInfo | null
  'pause:done': () => void
  'pause:later': () => boolean
  'pause:skip': () => void
  'pause:end': () => void
  'thread:info': () => { start: number; n: string } | null
  /** With the milliseconds for which the press was held. */
  'pill:click': (held: number) => void
  'pill:move': (by: { dx: number; dy: number }) => void
  'pill:moved': () => void
  'toast:info': () => Note | null
  'toast:action': (action: NoteAction) => void
  'toast:close': () => void
  /** Where the computer is, for a page that is hidden. */
  'desk:where': () => Promise<Position | null>
}

type Pushes = {
  /** Silence, at the adhan. */
  'desk:hush': null
  'desk:mcmd': PlayerCommand
  /** A view's key, or "kahf". */
  'desk:go': string
  /** What was said beside the clock: a prayer was prayed, and so much dhikr. */
  'desk:prayed': Pick<Prayer, 'k' | 'day'>
  'desk:dhikr': number
  'mini:refresh': MiniState
  'mini:media': PlayerState
  'toast:update': Note | null
}

/** The one door between a page and the main process. */
export type Desk = {
  platform: string
  send<C extends keyof Sends>(channel: C, value: Sends[C]): void
  invoke<C extends keyof Requests>(
    channel: C,
    ...value: Parameters<Requests[C]>
  ): Promise<Awaited<ReturnType<Requests[C]>>>
  on<C extends keyof Pushes>(channel: C, handler: (value: Pushes[C]) => void): void
}

export const SEND: (keyof Sends)[] = ['desk:store', 'desk:schedule', 'desk:media', 'desk:mlists']

export const REQUEST: (keyof Requests)[] = [
  'mini:state',
  'mini:set',
  'mini:go',
  'mini:count',
  'mini:hide',
  'mini:quit',
  'pause:info',
  'pause:done',
  'pause:later',
  'mini:prayed',
  'thread:info',
  'pill:click',
  'mini:media',
  'mini:update',
  'pill:move',
  'pill:moved',
  'pause:skip',
  'pause:end',
  'toast:info',
  'toast:action',
  'toast:close',
  'desk:where',
]

export const LISTEN: (keyof Pushes)[] = [
  'desk:hush',
  'desk:mcmd',
  'desk:go',
  'desk:prayed',
  'desk:dhikr',
  'mini:refresh',
  'mini:media',
  'toast:update',
]

declare global {
  interface Window {
    /** Only where the app runs as a desktop program. */
    desk?: Desk
  }
}
