import { beforeEach, expect, test, vi } from 'vitest'
import { dayKey } from '../app/runtime/days'
import type { Note, Prayer, PrayerKey, Settings, Status } from '../bridge/messages'

/** Only notes that remind wait for somebody who is there. */
let there: 'active' | 'idle' | 'locked'
const did: string[] = []
const open = vi.fn((p: Prayer, last = false) => {
  if (live.pause) return
  did.push(`${last ? 'last pause' : 'pause'} ${p.k}`)
  live.pause = { p, last, start: Date.now(), until: Date.now() + 600_000, adhanPlayed: last }
})
vi.mock('electron', () => ({
  app: { getPath: () => '/nowhere' },
  powerMonitor: { getSystemIdleState: () => there },
}))
/** What happens while other programs fall silent. */
let meanwhile = () => {}
vi.mock('./hush', () => ({
  async hushAll() {
    did.push('hush')
    meanwhile()
  },
}))
const endPause = (status: Status) => {
  if (live.pause) logSet(live.pause.p, status)
  live.pause = null
}
vi.mock('./pause', () => ({ openPause: open, endPause, watchPause() {} }))
const closeThread = () => {
  live.thread = null
  did.push('line ends')
}
const endOf = (p: Prayer) => live.sched!.list.find(one => one.at > p.at && (one.fard || p.k === 'fajr'))!.at
const openThread = (p: Prayer) => did.push(`line ${p.k}`)
vi.mock('./thread', () => ({ asLater: (p: Prayer) => p, closeThread, endOf, openThread }))
const texts = new Set<string>()
const showToast = (note: Note) => {
  did.push(`${note.kind} ${note.title}`)
  texts.add(note.text)
}
const closeToast = () => {
  live.note = null
  did.push('note ends')
}
vi.mock('./toast', () => ({ showToast, closeToast }))
vi.mock('./tray', () => ({ updateTray() {} }))
vi.mock('./window', () => ({ win: undefined }))

const { tick } = await import('./clock')
const { DEF, live, logSet, S } = await import('./state')

const HOURS: [PrayerKey, string, number][] = [
  ['fajr', 'الفجر', 5],
  ['sunrise', 'الشروق', 6.5],
  ['dhuhr', 'الظهر', 12],
  ['asr', 'العصر', 15.5],
  ['maghrib', 'المغرب', 18],
  ['isha', 'العشاء', 19.5],
]

/** Each test has a day of its own, since what was called is remembered by day. */
let day = Date.parse('2026-01-04T00:00:00')
const time = (clock: string) => day + Date.parse(`1970-01-01T${clock}Z`)

function schedule() {
  const list = [0, 24].flatMap(later =>
    HOURS.map(([k, n, hour]) => {
      const at = day + (hour + later) * 3_600_000
      return { k, n, at, day: dayKey(new Date(at)), fard: k !== 'sunrise' }
    }),
  )
  live.sched = { city: '', adhan: 'haram', list }
}

/** The clock's steps from one time to another; gives what they did. */
async function run(from: string, to: string, set: Partial<Settings> = {}) {
  S.set = { ...DEF, daily: false, pre: 0, ...set }
  did.length = 0
  for (let now = time(from); now <= time(to); now += 10_000) {
    vi.setSystemTime(now)
    tick()
    await Promise.resolve()
  }
  return [...did]
}

beforeEach(() => {
  day += 86_400_000
  vi.useFakeTimers({ now: day })
  Object.assign(live, { pause: null, thread: null, note: null, snoozeUntil: 0 })
  S.log = {}
  there = 'idle'
  meanwhile = () => {}
  schedule()
})

const asr = () => Object.values(S.log)[0]?.asr

test.each<[string, Partial<Settings>, string[], string | undefined]>([
  ['pause', {}, ['hush', 'pause asr'], 'due'],
  ['pause without sound', { sound: false }, ['pause asr'], 'due'],
  ['note', { mode: 'notify' }, ['hush', 'adhan حان الآن وقت العصر'], 'due'],
  ['nothing', { mode: 'off', pre: 5 }, [], undefined],
  ['a note before', { pre: 15 }, ['pre العصر بعد 15 دقيقة', 'hush', 'pause asr'], 'due'],
])('at the adhan: %s, once', async (_name, set, expected, status) => {
  expect(await run('15:00:03', '15:50:00', set)).toEqual(expected)
  expect(asr()).toBe(status)
})

test('a prayer is called within two minutes, and never twice', async () => {
  expect(await run('15:32:00', '15:40:00')).toEqual([])
  expect(await run('17:00:00', '18:01:00')).toEqual(['hush', 'pause maghrib'])
  live.pause = null
  schedule()
  live.sched!.list[4].at += 60_000
  expect(await run('18:01:10', '18:10:00')).toEqual([])
})

test.each<[string, () => void, string[]]>([
  ['the lid is closed for two hours', () => vi.setSystemTime(time('14:00:00')), []],
  ['calls are switched off', () => void (S.set.mode = 'off'), []],
  ['they are stopped for an hour', () => void (live.snoozeUntil = time('13:00:00')), ['line dhuhr']],
])('%s just before a call begins: then it does not', async (_name, act, expected) => {
  meanwhile = act
  expect(await run('11:59:50', '12:00:00')).toEqual(['hush', ...expected])
  there = 'active'
  expect(await run('14:00:00', '15:00:00')).toEqual(expected.length ? [] : ['daily دخل وقت الظهر'])
})

test('the note before a prayer tells what is left, also to who wakes the computer late', async () => {
  expect(await run('15:28:00', '15:29:50', { pre: 15 })).toEqual(['pre العصر بعد دقيقتين'])
  expect(await run('17:59:20', '17:59:50', { pre: 5 })).toEqual(['pre المغرب بعد دقيقة واحدة'])
})

test('a city that is corrected after a wrong call has its own', async () => {
  expect(await run('17:59:00', '18:05:00')).toEqual(['hush', 'pause maghrib'])
  live.pause = null
  const p = { ...live.sched!.list[4] }
  live.thread = { p, start: p.at, end: time('19:30:00'), remindAt: time('19:10:00'), reminded: false }
  live.sched!.city = 'وهران'
  live.sched!.list[4].at = time('18:07:00')
  expect(await run('18:05:00', '18:05:00')).toEqual(['line ends'])
  live.thread = null
  expect(await run('18:05:10', '18:10:00')).toEqual([])
  live.sched!.list[4].at = time('19:00:00')
  expect(await run('18:30:00', '19:10:00')).toEqual(['hush', 'pause maghrib'])
})

test('who chooses the later Asr after the earlier one was called hears it too', async () => {
  expect(await run('15:29:00', '15:45:00')).toEqual(['hush', 'pause asr'])
  live.pause = null
  live.sched!.list[3].at = time('16:17:00')
  expect(await run('15:45:00', '16:20:00', { pre: 5 })).toEqual([
    'pre العصر بعد 5 دقائق',
    'hush',
    'pause asr',
  ])
})

test('a clock that ran an hour ahead calls again once it is set right, but not for some minutes', async () => {
  expect(await run('11:55:00', '12:05:00', { pre: 5 })).toEqual([
    'pre الظهر بعد 5 دقائق',
    'hush',
    'pause dhuhr',
  ])
  live.pause = null
  expect(await run('11:58:00', '12:05:00', { pre: 5 })).toEqual([])
  await run('12:05:00', '12:57:00')
  expect(await run('11:57:00', '12:05:00')).toEqual(['hush', 'pause dhuhr'])
})

test('an Isha after midnight is called, and the next one before midnight too', async () => {
  const { list } = live.sched!
  list[5].at = time('00:01:00')
  list[11].at = time('23:59:00')
  expect(await run('00:00:00', '00:10:00', { pre: 5 })).toEqual([
    'pre العشاء بعد دقيقة واحدة',
    'hush',
    'pause isha',
  ])
  live.pause = null
  expect(await run('23:50:00', '23:59:50', { pre: 5 })).toEqual([
    'pre العشاء بعد 5 دقائق',
    'hush',
    'pause isha',
  ])
})

test('snoozed there is neither note nor call, and the prayer is postponed', async () => {
  live.snoozeUntil = time('15:35:00')
  expect(await run('15:00:00', '16:00:00', { pre: 10 })).toEqual(['line asr'])
  expect(asr()).toBe('later')
})

test('a clock set back while snoozed does not keep the calls away for longer', async () => {
  live.snoozeUntil = time('19:00:00')
  expect(await run('15:29:00', '15:31:00')).toEqual(['hush', 'pause asr'])
})

test('in the far north Asr comes four minutes after Dhuhr, and its call takes the place of the pause', async () => {
  live.sched!.list[3].at = time('12:04:00')
  expect(await run('11:59:00', '12:05:00')).toEqual(['hush', 'pause dhuhr', 'hush', 'pause asr'])
  expect(Object.values(S.log)).toEqual([{ dhuhr: 'pause', asr: 'due' }])
})

test('a note due during a pause is left out; a reminder follows, until the next prayer', async () => {
  there = 'active'
  open(live.sched!.list[0])
  expect(await run('06:40:00', '06:53:00', { daily: true })).toEqual([])
  live.pause = null
  expect(await run('06:53:00', '07:30:00', { daily: true })).toEqual(['daily أذكار الصباح'])
  there = 'idle'
  expect(await run('15:29:50', '17:30:00', { daily: true, mode: 'notify' })).toHaveLength(2)
  there = 'active'
  expect(await run('17:30:10', '17:50:00', { daily: true })).toEqual(['daily أذكار المساء'])
  expect(await run('17:59:00', '19:20:00', { daily: true })).toEqual(['hush', 'pause maghrib'])
})

test('whoever opens the computer in the middle of Asr is told once, when he can read it', async () => {
  there = 'locked'
  expect(await run('16:00:00', '16:10:00')).toEqual([])
  there = 'active'
  expect(await run('16:10:10', '16:11:00', { mode: 'off' })).toEqual([])
  expect(await run('16:11:10', '17:59:50')).toEqual(['daily دخل وقت العصر'])
})

test('who wakes the computer further west isn’t told of Maghrib by the last city’s times', async () => {
  there = 'active'
  expect(await run('18:10:00', '18:10:50')).toEqual([])
  // meanwhile he was found
  for (const p of live.sched!.list) p.at += 30 * 60_000
  expect(await run('18:11:00', '18:30:00')).toEqual(['daily دخل وقت العصر', 'hush', 'pause maghrib'])
})

test('a clock that was hours ahead at the start keeps no note away once it is set right', async () => {
  there = 'active'
  expect(await run('20:00:00', '20:00:30')).toEqual([])
  expect(await run('16:00:00', '16:02:00')).toEqual(['daily دخل وقت العصر'])
})

test('the morning’s adhkar come also where the computer’s clock passes midnight after the city’s sunrise', async () => {
  there = 'active'
  live.sched!.list[1].at = time('00:00:00') - 10 * 60_000
  expect(await run('00:00:00', '00:20:00', { daily: true })).toEqual(['daily أذكار الصباح'])
})

test('while nothing calls since the city is not known, a note says so once a day to who wants to be called', async () => {
  there = 'active'
  live.sched!.list = []
  expect(await run('00:00:00', '00:59:50', { mode: 'off' })).toEqual([])
  expect(await run('01:00:00', '23:00:00', { daily: false })).toEqual(['daily اختر مدينتك'])
  day += 86_400_000
  expect(await run('08:00:00', '09:00:00', { daily: false })).toEqual(['daily اختر مدينتك'])
})

test('al-Kahf on Fridays at ten', async () => {
  there = 'active'
  const found: string[] = []
  for (let i = 0; i < 7; i++, day += 86_400_000) {
    schedule()
    await run('09:00:00', '09:00:00', { daily: true })
    if ((await run('09:55:00', '10:10:00', { daily: true })).length) found.push(new Date(day).toDateString())
  }
  expect(found).toEqual([expect.stringMatching(/^Fri/)])
})

test('where it is Saturday already, nobody is sent to al-Kahf by a clock that still has Friday', async () => {
  while (new Date(day).getDay() !== 5) day += 86_400_000
  schedule()
  for (const p of live.sched!.list) p.day = dayKey(new Date(p.at + 86_400_000))
  await run('09:00:00', '09:00:00', { daily: true })
  expect(await run('09:55:00', '10:10:00', { daily: true })).toEqual([])
})

test('a passing dhikr each half hour, only for someone who is there', async () => {
  there = 'active'
  await run('08:00:00', '08:00:00', { nudge: 30 })
  expect(await run('08:00:10', '09:00:00', { nudge: 30 })).toEqual(['dhikr ذكر', 'dhikr ذكر'])
  there = 'idle'
  expect(await run('09:00:10', '09:40:00', { nudge: 30 })).toEqual([])
  there = 'active'
  expect(await run('09:40:10', '10:00:00', { nudge: 30 })).toEqual(['dhikr ذكر'])
})

test.each([30, 60, 120])('each passing dhikr comes in its turn, every %d minutes', async nudge => {
  there = 'active'
  texts.clear()
  await run('00:00:00', '23:00:00', { mode: 'off', nudge })
  expect(texts.size).toBe(Math.min(9, Math.floor((23 * 60) / nudge)))
})

test('a passing dhikr takes the place of no other note, and of a call only after five minutes', async () => {
  there = 'active'
  await run('11:29:00', '11:29:00', { nudge: 30 })
  const [, , p] = live.sched!.list
  live.note = { kind: 'pre', title: '', text: '', p }
  expect(await run('11:59:50', '11:59:50', { nudge: 30 })).toEqual([])
  live.note = { kind: 'adhan', title: '', text: '', p, adhan: null }
  expect(await run('12:00:10', '12:04:50', { nudge: 30, mode: 'notify' })).not.toContain('dhikr ذكر')
  expect(await run('12:05:00', '12:06:00', { nudge: 30, mode: 'notify' })).toEqual(['dhikr ذكر'])
})

test('a call that nobody answered leaves the corner when its time is over', async () => {
  const [, , p] = live.sched!.list
  live.note = { kind: 'adhan', title: '', text: '', p, adhan: null }
  expect(await run('12:10:00', '15:29:50')).toEqual([])
  expect(await run('15:30:00', '15:30:00', { mode: 'off' })).toEqual(['note ends'])
})

test('the note before Asr leaves the call to Dhuhr in its corner, a quarter of an hour before', async () => {
  const { list } = live.sched!
  list[3].at = time('12:16:00')
  live.note = { kind: 'adhan', title: '', text: '', p: list[2], adhan: 'haram' }
  expect(await run('12:00:50', '12:02:00', { pre: 15, mode: 'notify' })).not.toContain(
    'pre العصر بعد 15 دقيقة',
  )
})

test('in days of excuse only the adhan’s voice comes, and a postponed prayer no longer waits', async () => {
  const { list } = live.sched!
  live.sched!.excused = true
  live.thread = { p: list[2], start: day, end: time('15:30:00'), remindAt: time('15:09:00'), reminded: false }
  expect(await run('15:00:00', '15:00:00', { pre: 15 })).toEqual(['line ends'])
  live.thread = null
  expect(await run('15:00:10', '18:10:00', { pre: 15 })).toEqual([
    'hush',
    'adhan حان الآن وقت العصر',
    'hush',
    'adhan حان الآن وقت المغرب',
  ])
  // where the adhan is silent, nothing is left of it
  expect(await run('18:10:10', '23:00:00', { sound: false })).toEqual([])
  expect(S.log).toEqual({})
})

test('the line of light brings the pause back once, and ends with its time', async () => {
  const p = live.sched!.list[2]
  const line = {
    p,
    start: time('12:01:00'),
    end: time('15:29:00'),
    remindAt: time('15:09:00'),
    reminded: false,
  }
  live.thread = line
  live.snoozeUntil = time('15:20:00')
  expect(await run('14:00:00', '15:08:50')).toEqual([])
  expect(await run('15:09:00', '15:28:50')).toEqual(['last pause dhuhr'])
  live.pause = null
  expect(await run('15:28:50', '15:29:00')).toEqual(['line ends'])
})

test('the last reminder covers the screen only while the pause is chosen, and not the call to the next prayer', async () => {
  const p = live.sched!.list[2]
  const end = time('15:30:00')
  live.thread = { p, start: p.at, end, remindAt: time('15:10:00'), reminded: false }
  expect(await run('15:10:00', '15:26:50', { mode: 'notify' })).toEqual([])
  expect(await run('15:27:00', '15:31:00')).toEqual(['last pause dhuhr', 'line ends', 'hush', 'pause asr'])
})
