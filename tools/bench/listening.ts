/** Listening: the gap between two ayat, a frame of the lit words, and what an hour of ayat leaves behind. */
import type { Browser, Page } from 'playwright-core'
import { silentMp3 } from '../../tests/sound'
import { type Bench, median, type Row } from '../bench'
import { furnish } from '../browser'

const headers = { 'access-control-allow-origin': '*' }

/** Notes the silence from each end to the next sound, whichever element has it, and the bytes held in copies. */
const WATCH = `{
  const { play } = HTMLMediaElement.prototype
  const watched = new WeakSet()
  let end = 0
  window.gaps = []
  HTMLMediaElement.prototype.play = function () {
    if (!watched.has(this)) {
      watched.add(this)
      // an element tells of its pause just before its end, and before the player hears of that
      this.addEventListener('pause', () => { if (this.ended) end = performance.now() })
      this.addEventListener('playing', () => {
        if (end) gaps.push(performance.now() - end)
        end = 0
        if (window.onlyEnds && this.currentTime < 9) this.currentTime = 9.95
      })
    }
    return play.call(this)
  }
  const [make, release] = [URL.createObjectURL, URL.revokeObjectURL]
  window.blobs = new Map()
  URL.createObjectURL = blob => { const url = make(blob); if (blob.type === 'audio/mpeg') blobs.set(url, blob.size); return url }
  URL.revokeObjectURL = url => { blobs.delete(url); release(url) }
}`

async function start(browser: Browser, url: string, view: string, store: object) {
  const page = await browser.newPage({ viewport: { width: 1280, height: 860 } })
  await page.addInitScript(WATCH)
  await furnish(page, { lpTip: true, ...store })
  await page.goto(`${url}#${view}`)
  return page
}

/** The Quran from its third page on, each ayah so long and answered so late. */
async function reciting(browser: Browser, url: string, seconds: number, late: number, ahead = true) {
  const page = await start(browser, url, 'mushaf', { lsRange: 'all', lastRead: { p: 3, k: 'khatma' } })
  const body = silentMp3(seconds)
  // only where parts can be asked for can a player go to the end
  const part = { ...headers, 'content-range': `bytes 0-${body.length - 1}/${body.length}` }
  const answer = { status: 206, body, headers: part, contentType: 'audio/mpeg' }
  await page.route('https://everyayah.com/**', route => {
    if (!ahead && route.request().resourceType() === 'fetch') return route.abort()
    setTimeout(() => route.fulfill(answer).catch(() => {}), late)
  })
  await page.waitForSelector('#mIdx [data-open]')
  for (const button of ['#mOpen', '#tListen', '#lsGo']) await page.click(button)
  return page
}

const heard = (page: Page, count: number) =>
  page.waitForFunction(n => Reflect.get(window, 'gaps').length >= n, count, {
    timeout: 600_000,
    polling: 250,
  })

async function gaps(page: Page, count: number) {
  await heard(page, count)
  const all = await page.evaluate<number[]>('gaps')
  await page.close()
  return all
}

async function between(browser: Browser, url: string): Promise<Row[]> {
  const ahead = await gaps(await reciting(browser, url, 0.8, 300), 21)
  const base = median(await gaps(await reciting(browser, url, 0.1, 300, false), 5))
  const row = { beside: 'not fetched ahead', base, goal: 'under 50 ms' }
  return [
    { what: 'Listening: from an ayah to the next', ms: median(ahead), ...row },
    { what: 'Listening: the longest of 21, with a turn', ms: Math.max(...ahead), ...row },
  ]
}

/** Script, style and layout for each frame, over the longest ayah with a new word every 100 ms. */
async function highlight(browser: Browser, url: string): Promise<Row> {
  const page = await start(browser, url, 'mushaf', { akS: 2 })
  const verse_timings = Array.from({ length: 286 }, (_, i) => ({
    verse_key: `2:${i + 1}`,
    timestamp_from: 0,
    timestamp_to: i < 281 ? 1 : 13_000,
    segments: Array.from({ length: 128 }, (_, k) => [k + 1, k * 100, k * 100 + 100]),
  }))
  await page.route('https://api.qurancdn.com/**', route =>
    route.fulfill({ json: { audio_files: [{ verse_timings }] }, headers }),
  )
  await page.route('https://download.quranicaudio.com/**', route => route.fulfill({ body: silentMp3(60) }))
  await page.click('#mListen')
  await page.waitForSelector('#akAy .q')
  const session = await page.context().newCDPSession(page)
  await session.send('Performance.enable')
  const spent = async () => {
    const { metrics } = await session.send('Performance.getMetrics')
    const parts = metrics.filter(({ name }) => /^(Script|RecalcStyle|Layout)Duration$/.test(name))
    return parts.reduce((sum, { value }) => sum + value * 1000, 0)
  }
  const perFrame = async () => {
    const before = await spent()
    await page.evaluate(async () => {
      for (let i = 0; i < 240; i++) await new Promise(requestAnimationFrame)
    })
    return ((await spent()) - before) / 240
  }
  const base = await perFrame()
  await page.click('#akPlay')
  await page.waitForSelector('#akAy .on:nth-child(n + 3)')
  const ms = await perFrame()
  await page.close()
  return { what: 'Listening: a frame of the lit words', ms, beside: 'in silence', base, goal: 'under 2 ms' }
}

/** 360 ayat of ten seconds, of which only the ends are played. */
async function hour(browser: Browser, url: string): Promise<Row> {
  const page = await reciting(browser, url, 10, 0)
  const session = await page.context().newCDPSession(page)
  await page.evaluate('window.onlyEnds = true')
  const after = async (ayat: number) => {
    await heard(page, ayat)
    await session.send('HeapProfiler.collectGarbage')
    const { usedSize } = await session.send('Runtime.getHeapUsage')
    return (usedSize + (await page.evaluate<number>('[...blobs.values()].reduce((a, b) => a + b, 0)'))) / 1e6
  }
  const base = await after(30)
  const ms = await after(360)
  await page.close()
  return {
    what: 'Listening: memory after an hour of ayat',
    ms,
    beside: 'after 5 minutes',
    base,
    unit: 'MB',
    goal: 'flat',
  }
}

const listening: Bench = async (browser, url) => [
  ...(await between(browser, url)),
  await highlight(browser, url),
  await hour(browser, url),
]
export default listening
