/** What goes on beside the reading: the screen stays on, time and pages are counted, sajdahs and juz announced. */

import { addDay, dayKey, now } from '../../runtime/days'
import { toast } from '../../runtime/sheet'
import { record, store } from '../../runtime/store'
import { EN } from '../../runtime/translation/lang'
import { JUZ_N, juzObject } from '../../runtime/translation/suras'
import { ayPage, SAJ } from '../ayat'
import { mkRub } from '../khatma'
import { Q } from '../model'
import { pagesShown } from './look'
import { isPage, page, readerOpen } from './state'

let lock: WakeLockSentinel | undefined

/** Asks for the screen to stay on, or gives it back. A lock that arrives after the closing goes back at once. */
export async function rAwake() {
  const wanted = () => readerOpen() && store.get<boolean>('rAwake', true)
  try {
    if (wanted() && !lock) {
      const got = await navigator.wakeLock.request('screen')
      if (!wanted() || lock) return void (await got.release())
      lock = got
      got.addEventListener('release', () => {
        if (lock === got) lock = undefined
      })
    } else if (!wanted() && lock) {
      const held = lock
      lock = undefined
      await held.release()
    }
  } catch {}
}

/** Seconds read, by day. */
const readT = () => record<number>('readT', (_, seconds) => Number.isFinite(seconds))

function countTime() {
  if (!readerOpen() || document.hidden) return
  const days = readT()
  days[dayKey()] = (days[dayKey()] || 0) + 15
  store.set('readT', Object.fromEntries(Object.entries(days).sort().slice(-60)))
}

/** Minutes read today, and in the seven days that end today. */
export function rReadMin(): [today: number, week: number] {
  const days = readT()
  const seconds = Array.from({ length: 7 }, (_, i) => days[dayKey(addDay(now(), -i))] ?? 0)
  return [Math.round(seconds[0] / 60), Math.round(seconds.reduce((sum, s) => sum + s, 0) / 60)]
}

type Recent = { p: number; t: number }
export const recentPages = () => {
  const kept = store.get<unknown>('recentPages', [])
  return (Array.isArray(kept) ? kept : []).filter((r): r is Recent => isPage(r?.p))
}

let staying: ReturnType<typeof setTimeout>

/** Adds a page to the recent ones, if the reader stays on it. */
function rRecent(p: number) {
  clearTimeout(staying)
  staying = setTimeout(() => {
    if (!readerOpen() || page !== p) return
    store.set('recentPages', [{ p, t: Date.now() }, ...recentPages().filter(r => r.p !== p)].slice(0, 6))
  }, 3000)
}

/** The reader's page at the last drawing, and the last page then on show. */
let seen = { page: 0, last: 0 }
let juzNoted = Number.NEGATIVE_INFINITY

function rJuzTip(shown: number[]) {
  const before = seen
  seen = { page, last: shown.at(-1)! }
  const onward = before.page && page > before.page && page <= before.page + 2
  if (!Q || !onward || !store.get<boolean>('jzTip', true)) return
  for (let p = before.last + 1; p <= seen.last; p++) {
    const juz = Q.juz.find(([n, first]) => n > 1 && first === p)
    const hizb = mkRub().findIndex((first, q) => q > 0 && q % 4 === 0 && first === p) / 4
    if (!juz && hizb <= 0) continue
    toast(juz ? `بداية الجزء ${EN ? JUZ_N[juz[0] - 1] : juzObject(juz[0])}` : `بداية الحزب ${hizb + 1}`)
    juzNoted = performance.now()
    return
  }
}

let announced = 0

function rSajdah(shown: number[]) {
  const here = SAJ.some(([s, a]) => shown.includes(ayPage(s, a)))
  if (!here) announced = 0
  else if (announced !== shown[0]) {
    announced = shown[0]
    const wait = performance.now() - juzNoted < 400 ? 2800 : 350
    setTimeout(() => {
      if (readerOpen() && shown.includes(page)) toast('۩ في هذه الصفحة سجدة تلاوة')
    }, wait)
  }
}

export function afterDrawing() {
  const shown = pagesShown()
  rRecent(page)
  rJuzTip(shown)
  rSajdah(shown)
}

export function afterClosing() {
  seen = { page: 0, last: 0 }
  void rAwake()
}

export function start() {
  setInterval(countTime, 15_000)
  document.addEventListener('visibilitychange', () => {
    if (!document.hidden) void rAwake()
  })
}
