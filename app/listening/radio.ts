/**
 * The Quran radio: four live stations. A stream that fails, ends or stalls is connected anew: three times, and one that
 * was being heard for as long as a network is waited for.
 */
import type Hls from 'hls.js'
import { RADIO_CAIRO, RADIO_QURAN, RADIO_SAUDI, RADIO_SUNNAH } from '../runtime/hosts'
import { toast } from '../runtime/sheet'
import { release, tend, watchHeld } from './element'
import { announce } from './mediakeys'
import { type Steered, tellPlayback } from './players'
import { LOST_FOR } from './retry'

/** Name, line, tint and address. The `live` ones are television channels, sent as HLS. */
export const STATIONS = [
  {
    n: 'إذاعة القرآن الكريم من القاهرة',
    s: 'جمهورية مصر العربية · الهيئة الوطنية للإعلام',
    c: 'sun',
    u: RADIO_CAIRO,
  },
  { n: 'إذاعة القرآن الكريم', s: 'المملكة العربية السعودية', u: RADIO_SAUDI },
  {
    n: 'البث المباشر من المسجد الحرام',
    s: 'قناة القرآن الكريم · مكة المكرمة',
    c: 'sun',
    u: RADIO_QURAN,
    live: true,
  },
  {
    n: 'البث المباشر من المسجد النبوي',
    s: 'قناة السنة النبوية · المدينة المنورة',
    u: RADIO_SUNNAH,
    live: true,
  },
]

/** The radio's element. */
export const rdA = new Audio()
/** The station in use; -1 when the radio is off. */
export let rdOn = -1
/** The station that was started last. */
let rdLast = 0
/** When the user paused the radio; 0 while it plays. */
export let RD_PAUSE = 0

/** Tries since the stream last played for 5 s. */
let RD_TRY = 0
/** When the first of those tries was made. */
let lost = 0
/** The stream was heard for 5 s since the user began it. */
let heard = false
let retrying: ReturnType<typeof setTimeout> | undefined
/** Where in the stream this connection began to sound. */
let began = Infinity
let hls: Hls | undefined
/** Raised with every connection that ends: what was asked for it is no longer wanted. */
let connection = 0

function disconnect() {
  connection++
  clearTimeout(retrying)
  retrying = undefined
  began = Infinity
  hls?.destroy()
  hls = undefined
  release(rdA)
}

/**
 * The element says "maybe" to such a playlist, and then fails on some. Only the sound is wanted: the smallest picture
 * will do.
 */
function attach(Library: typeof Hls, playlist: string) {
  hls = new Library({ startLevel: 0, backBufferLength: 10 })
  hls.on(Library.Events.MANIFEST_PARSED, () => (hls!.autoLevelCapping = 0))
  hls.on(Library.Events.ERROR, (_, { fatal }) => fatal && rdRetry())
  hls.loadSource(playlist)
  hls.attachMedia(rdA)
}

/** Connects, always by the station's own address: the service hands out another relay each time. */
async function connect() {
  disconnect()
  const mine = connection
  const { u, live } = STATIONS[rdOn]
  try {
    if (live) {
      const library = await import('hls.js')
      if (mine !== connection) return
      attach(library.default, u)
    } else rdA.src = u
    await rdA.play()
  } catch (error) {
    if (mine === connection && (error as Error).name !== 'AbortError') rdRetry()
  }
}

function rdRetry() {
  if (rdOn < 0 || RD_PAUSE || retrying) return
  if (!RD_TRY) lost = Date.now()
  if (++RD_TRY === 4) toast('تعذّر تشغيل البث الآن، حاول بعد قليل')
  if (RD_TRY > 3 && !heard) return rdStop()
  // a station that was lost for long doesn't begin to sound by itself
  const again = () => (Date.now() - lost < LOST_FOR ? connect() : rdStop())
  retrying = setTimeout(again, RD_TRY > 3 ? 5000 : 700 * RD_TRY)
  tellPlayback()
}

function tune() {
  RD_PAUSE = RD_TRY = 0
  heard = false
  void connect()
  announce(player, STATIONS[rdOn].n, STATIONS[rdOn].s, { art: 'np-radio.jpg' })
}

/** Starts a station. The one in use is switched off, or goes on if it was paused. */
export function rdPlay(station: number) {
  if (!STATIONS[station]) return
  if (station === rdOn) return RD_PAUSE ? rdResume() : rdStop()
  enter()
  rdOn = rdLast = station
  tune()
}

/** Switches the radio off. */
function rdStop() {
  disconnect()
  rdOn = -1
  RD_PAUSE = 0
  tellPlayback()
}

/** The element keeps its source, or the system would take the media keys away; but nothing more is asked for. */
function rdPause() {
  if (rdOn < 0) return
  RD_PAUSE ||= Date.now()
  connection++
  clearTimeout(retrying)
  retrying = undefined
  hls?.stopLoad()
  rdA.pause()
  tellPlayback()
}

/** A live stream goes on from now, not from where it was paused. */
export function rdResume() {
  if (rdOn < 0) rdPlay(rdLast)
  else if (RD_PAUSE || rdA.paused) tune()
}

const step = (by: number) => rdPlay((rdOn + by + STATIONS.length) % STATIONS.length)

const player: Steered = {
  element: rdA,
  live: true,
  lasting: true,
  on: () => rdOn >= 0,
  sounds: () => rdOn >= 0 && !RD_PAUSE,
  stop: rdStop,
  pause: rdPause,
  play: rdResume,
  next: () => step(1),
  previous: () => step(-1),
  about: () => [STATIONS[rdOn].n, STATIONS[rdOn].s],
}

let entered = false

/** Wires the radio, once, before its first sound. */
function enter() {
  if (entered) return
  entered = true
  for (const event of ['error', 'ended']) rdA.addEventListener(event, rdRetry)
  rdA.addEventListener('playing', () => (began = Math.min(began, rdA.currentTime)))
  rdA.addEventListener('timeupdate', () => {
    if (rdA.currentTime <= began + 5) return
    RD_TRY = 0
    heard = true
  })
  tend(rdA, player, rdRetry, () => RD_TRY)
  // between two tries it is silent, and waits for its own timer
  watchHeld(player, () => !!retrying)
}
