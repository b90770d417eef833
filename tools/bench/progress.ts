/**
 * The screens that count, and today, over five years of records beside an empty store: until translated and laid out.
 */
import type { Browser } from 'playwright-core'
import { dayKey } from '../../app/runtime/days'
import { type Bench, median, opened, type Row } from '../bench'

const VIEWS = ['today', 'stats', 'muhasaba', 'khushu', 'harvest', 'challenge', 'mykh', 'khatma', 'favs']
const FIVE = { fajr: true, dhuhr: true, asr: true, maghrib: true, isha: true }
const DHIKR = 'اللَّهُمَّ أَعِنِّي عَلَى ذِكْرِكَ، وَشُكْرِكَ، وَحُسْنِ عِبَادَتِكَ'

const list = <T>(count: number, make: (i: number) => T) => Array.from({ length: count }, (_, i) => make(i))
const each = (keys: (string | number)[], value: unknown) => Object.fromEntries(keys.map(key => [key, value]))

/** Every day of them with all its records, and each list as long as the app lets it grow. */
function fiveYears() {
  const dates = list(1826, i => new Date(new Date().setHours(12 - 24 * (1825 - i))))
  const days = dates.map(date => dayKey(date))
  const daily = (name: string, value: unknown) =>
    each(
      days.map(day => `${name}:${day}`),
      value,
    )
  const saturdays = days.filter((_, i) => dates[i].getDay() === 6).slice(-27, -1)
  const report = {
    pr: 35,
    miss: 1,
    dz: 7,
    kh: 7,
    ayat: 35,
    rv: 7,
    th: 7,
    hb: 7,
    score: 112,
    pct: 100,
    best: days[0],
  }
  const ayah = (i: number) => ({
    id: `ay:2:${i}`,
    k: 'ayah',
    s: 2,
    a: i,
    b: i,
    r: `سورة البقرة · الآية ${i}`,
  })
  return {
    ...daily('prayed', FIVE),
    ...daily('habits', { 0: true, 1: true, 5: true }),
    ...daily('dzDone', ['sabah', 'masa']),
    ...daily('hpLog', { n: 5, r: 1, t: 1 }),
    ...daily('khHifz', { fajr: 'f', isha: 'p' }),
    readDays: each(
      days,
      list(20, i => 300 + i),
    ),
    khSaid: each(days, 1),
    khStart: +dates[0],
    khOptHifz: true,
    goodDays: days.slice(-400),
    dzDays: days.slice(-400),
    dzByDay: each(days.slice(-400), 300),
    weekReports: each(saturdays, report),
    myKh: {
      r: each(
        list(400, i => i + 1),
        1,
      ),
      c: 9,
      p: { u: 'rub', n: 4, set: 1 },
    },
    famKhatma: { n: 'ختمة العائلة', j: list(30, i => ({ p: `قارئ ${i % 6}`, d: i < 20 })) },
    chal: list(12, i => ({ c: `ZQ${'KPZ'[i % 3]}40-${days[i * 150].replaceAll('-', '')}-AB1` })),
    favs: list(100, i =>
      i % 2 ? ayah(i) : { id: `dz:salah:${i}`, k: 'dhikr', t: DHIKR, r: 'رواه أبو داود' },
    ),
  }
}

/** Runs in the page. */
async function measure(views: string[]) {
  const { show } = window.__S!
  const times: number[][] = []
  for (const view of views) {
    await show(view)
    const ms = []
    for (let run = 0; run < 15; run++) {
      await new Promise(requestAnimationFrame)
      const start = performance.now()
      await show(view, undefined, false)
      document.body.getBoundingClientRect()
      ms.push(performance.now() - start)
    }
    times.push(ms)
  }
  return times
}

async function timesWith(browser: Browser, url: string, entries: object) {
  const page = await opened(browser, `${url}?viewscan`, entries)
  await page.waitForSelector('.dref')
  const times = await page.evaluate(measure, VIEWS)
  await page.close()
  return times.map(median)
}

const progress: Bench = async (browser, url) => {
  const rows: Row[] = []
  for (const lang of ['ar', 'en']) {
    const empty = await timesWith(browser, url, { lang })
    const full = await timesWith(browser, url, { lang, ...fiveYears() })
    rows.push(
      ...VIEWS.map((view, i) => ({
        what: `Five years in the store: ${view} (${lang})`,
        ms: full[i],
        beside: 'an empty store',
        base: empty[i],
        goal: view === 'today' ? 'no slower' : 'under 50 ms',
      })),
    )
  }
  return rows
}
export default progress
