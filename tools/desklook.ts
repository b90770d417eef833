/**
 * Pictures of the desktop pages at their real sizes, each with a small stand-in for the bridge:
 * npm run desklook -- mini pause --at=2026-03-06T15:40
 */
import { mkdirSync } from 'node:fs'
import { type BrowserContext, chromium } from 'playwright-core'
import type { Log, MiniState, PrayerKey, Settings } from '../bridge/messages'
import { needBrowser } from './browser'
import build from './build'
import { serve } from './serve'

const at = (clock: string, day = 0) => {
  const date = new Date(`${when.slice(0, 10)}T${clock}:00`)
  return date.setDate(date.getDate() + day)
}
let when = '2026-03-06T14:52:13'

const SIX: [PrayerKey, string, string][] = [
  ['fajr', 'الفجر', '04:58'],
  ['sunrise', 'الشروق', '06:21'],
  ['dhuhr', 'الظهر', '12:06'],
  ['asr', 'العصر', '15:25'],
  ['maghrib', 'المغرب', '17:58'],
  ['isha', 'العشاء', '19:15'],
]

const day = (n: number) => new Date(at('12:00', n)).toISOString().slice(0, 10)

function answers() {
  const list = [0, 1].flatMap(n =>
    SIX.map(([k, name, clock]) => ({ k, n: name, at: at(clock, n), day: day(n), fard: k !== 'sunrise' })),
  )
  const now = +new Date(when)
  const p = list.filter(one => one.fard && one.at > now)[0]
  const done: Log[string] = { fajr: 'done', dhuhr: 'done', asr: 'done', maghrib: 'done', isha: 'done' }
  const log: Log = {
    [day(-5)]: done,
    [day(-4)]: { ...done, fajr: 'skip', asr: 'later' },
    [day(-3)]: { ...done, isha: 'pause' },
    [day(-2)]: done,
    [day(-1)]: { ...done, fajr: 'pause' },
    [day(0)]: { fajr: 'done', dhuhr: 'due' },
  }
  const set: Settings = {
    mode: 'pause',
    pauseMin: 10,
    pre: 5,
    nudge: 0,
    daily: true,
    sound: true,
    login: true,
    prayedAfter: 3,
    pill: true,
  }
  const mini: MiniState = {
    sched: { city: 'القاهرة', adhan: 'haram', list },
    set,
    log,
    tasbih: 33,
    snooze: false,
    platform: 'win32',
    atLogin: true,
    update: null,
    version: '1.3.1',
    thread: null,
  }
  const note = { kind: 'daily', title: 'أذكار الصباح', text: 'دقائق تحفظ يومك كله', go: 'adhkar' }
  const pause = {
    p: { ...p, at: now },
    start: now,
    until: now + 600_000,
    now,
    sound: true,
    adhan: 'haram',
    prayedAfter: 3,
  }
  return {
    'mini:state': mini,
    'mini:media': { media: null, lists: null },
    'pause:info': { ...pause, city: 'القاهرة', last: false, adhanPlayed: false },
    'toast:info': note,
  }
}

type Answers = Record<string, object | null>
type Shot = {
  page: string
  size: [number, number]
  change?: (all: Answers) => void
  act?: string
  far?: true
}

const over = (key: string, part: object) => (all: Answers) => {
  all[key] = { ...all[key], ...part }
}
const playing = {
  media: {
    k: 'quran',
    t: 'سورة الكهف',
    s: 'محمود خليل الحصري',
    on: true,
    rec: 'a',
    st: -1,
    vol: 0.7,
    fav: [],
    sur: 18,
    pos: 400,
    dur: 1800,
  },
  lists: {
    recs: [['a', 'محمود خليل الحصري', 'مصر']],
    lands: ['مصر'],
    stations: [],
    surahs: Array.from({ length: 114 }, (_, i) => (i === 17 ? 'الكهف' : `سورة ${i + 1}`)),
  },
}
const note = (kind: string, title: string, text: string, rest = {}) =>
  over('toast:info', { kind, title, text, go: undefined, ...rest })

const SHOTS: Record<string, Shot> = {
  mini: { page: 'mini', size: [372, 704] },
  player: { page: 'mini', size: [372, 704], change: over('mini:media', playing) },
  ayah: {
    page: 'mini',
    size: [372, 704],
    change: over('mini:media', {
      ...playing,
      media: { ...playing.media, k: 'ayah', t: 'تلاوة من المصحف' },
    }),
  },
  waiting: {
    page: 'mini',
    size: [372, 704],
    change: all => {
      over('mini:state', {
        thread: { n: 'الظهر', k: 'dhuhr', start: +new Date(when) - 1_500_000 },
        update: { v: '1.4.0', notes: '' },
        snooze: true,
      })(all)
    },
  },
  empty: { page: 'mini', size: [372, 704], change: over('mini:state', { sched: null, log: {}, tasbih: 0 }) },
  radio: {
    page: 'mini',
    size: [372, 668],
    change: over('mini:media', {
      media: { ...playing.media, k: 'radio', t: 'إذاعة القرآن الكريم', s: 'القاهرة', on: false, st: 0 },
      lists: { ...playing.lists, stations: ['إذاعة القرآن الكريم'] },
    }),
  },
  settings: { page: 'mini', size: [372, 704], act: '[data-panel=open]' },
  nologin: {
    page: 'mini',
    size: [372, 704],
    act: '[data-panel=open]',
    change: all => Object.assign(all['mini:state']!, { platform: 'darwin', atLogin: null }),
  },
  pause: { page: 'pause', size: [1920, 1080] },
  small: { page: 'pause', size: [1366, 768] },
  far: { page: 'pause', size: [1440, 900], far: true },
  last: { page: 'pause', size: [1440, 900], change: over('pause:info', { last: true, prayedAfter: 0 }) },
  amen: { page: 'pause', size: [1440, 900], change: over('pause:info', { prayedAfter: 0 }), act: '#done' },
  pill: { page: 'pill', size: [210, 44] },
  thread: { page: 'thread', size: [1920, 4] },
  daily: { page: 'toast', size: [384, 150] },
  pre: {
    page: 'toast',
    size: [384, 150],
    change: note('pre', 'العصر بعد 5 دقائق', 'استعد للصلاة، وأنهِ ما في يدك على مهل'),
  },
  adhan: {
    page: 'toast',
    size: [384, 150],
    change: note('adhan', 'حان الآن وقت العصر', 'حيّ على الصلاة، حيّ على الفلاح', { adhan: null }),
  },
  dhikr: {
    page: 'toast',
    size: [384, 150],
    change: note('dhikr', 'ذكر', 'لا إله إلا الله وحده لا شريك له، له الملك وله الحمد وهو على كل شيء قدير'),
  },
  news: {
    page: 'toast',
    size: [384, 150],
    change: note('update', 'نسخة جديدة من زرقين', 'نزّلها وثبّتها فوق نسختك، وتبقى إعداداتك كما هي'),
  },
}

async function shoot(context: BrowserContext, url: string, name: string) {
  const { page: file, size, change, act, far } = SHOTS[name]
  const all: Answers = answers()
  change?.(all)
  const page = await context.newPage()
  page.on('pageerror', error => console.log(`${name}: ${error.message}`))
  await page.setViewportSize({ width: size[0], height: size[1] })
  await page.clock.install({ time: new Date(when) })
  await page.addInitScript(`
    const answers = ${JSON.stringify(all)}
    window.desk = { platform: 'win32', send() {}, on() {}, invoke: async channel => answers[channel] ?? null }
  `)
  await page.goto(`${url}desk/${file}.html${far ? '' : '?main=1'}`)
  if (file === 'pause') await page.waitForSelector(far ? '#sky.on' : '#sky.on ~ main #ayah.in')
  if (file === 'mini' && name !== 'empty') await page.waitForSelector('#sky.on')
  if (act) await page.click(act)
  await page.evaluate(() => document.fonts.ready)
  await page.clock.runFor(2500)
  await page.evaluate(() => {
    for (const move of document.getAnimations()) move.currentTime = 2500
  })
  const path = `.cache/look/desk-${name}.png`
  await page.screenshot({ path, omitBackground: true })
  await page.close()
  console.log(path)
}

export default async function desklook(args: string[]) {
  when = args.find(arg => arg.startsWith('--at='))?.slice(5) ?? when
  const names = args.filter(arg => !arg.startsWith('--'))
  await build()
  mkdirSync('.cache/look', { recursive: true })
  const { url, server } = await serve('dist/app')
  const browser = await chromium.launch({ executablePath: needBrowser() })
  const context = await browser.newContext({ deviceScaleFactor: 1, timezoneId: process.env.TZ })
  try {
    for (const name of names.length ? names : Object.keys(SHOTS)) await shoot(context, url, name)
  } finally {
    await browser.close()
    server.close()
  }
}
