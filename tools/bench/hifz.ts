/** Reciting from memory: what the sound costs, and what one more word costs the page. */
import { readFileSync } from 'node:fs'
import type { Browser } from 'playwright-core'
import { fbank, SR } from '../../app/asr/qasr'
import { newHearing, nextPass } from '../../app/asr/stretch'
import { cut, writer } from '../../app/asr/tape'
import type { Quran } from '../../app/quran/model'
import { listening, standInSpeech } from '../../tests/speech'
import { type Bench, median } from '../bench'
import { furnish } from '../browser'

const sound = (seconds: number) =>
  Float32Array.from({ length: seconds * SR }, (_, i) => (i % 3200 < 2400 ? Math.random() - 0.5 : 0))

const timed = (work: () => unknown) =>
  median(
    Array.from({ length: 21 }, () => {
      const began = performance.now()
      work()
      return performance.now() - began
    }),
  )

function features(seconds: number) {
  const samples = sound(seconds)
  return timed(() => fbank(samples))
}

/** The page's share of a pass over the last 8 s of a listening this long; the rest is the worker's. */
function pass(seconds: number) {
  const hearing = newHearing()
  writer(hearing, SR)(sound(seconds))
  hearing.seg = hearing.n - 8 * SR
  return timed(() => cut(hearing, nextPass(hearing)!.from, hearing.n))
}

/** All of al-Baqarah as one growing text: for each word, the time until it is uncovered and laid out. */
async function following(browser: Browser, url: string) {
  const { search }: Quran = JSON.parse(readFileSync('app/public/quran.json', 'utf8'))
  const words = search.flatMap(([s, , , text]) => (s === 2 ? text.split(' ') : []))
  const page = await browser.newPage()
  await furnish(page, { hz: { s: 2, a: 1 }, hzEngine: 'system' })
  await page.goto(`${url}#hifz`)
  await standInSpeech(page)
  await page.waitForSelector('#hzPage .hzw')
  await page.click('#hzMic')
  await listening(page)
  const times = await page.evaluate(async all => {
    const taken: number[] = []
    let transcript = ''
    for (const word of all) {
      if (taken.length % 50 === 0) await new Promise(requestAnimationFrame)
      transcript += ` ${word}`
      const began = performance.now()
      window.speech!.onresult!({ results: [{ 0: { transcript } }] })
      await null
      document.body.getBoundingClientRect()
      taken.push(performance.now() - began)
    }
    return taken
  }, words)
  await page.close()
  return { start: median(times.slice(0, 300)), end: median(times.slice(-300)) }
}

const hifz: Bench = async (browser, url) => {
  const { start, end } = await following(browser, url)
  return [
    {
      what: 'Hifz: the features of 8 s of sound',
      ms: features(8),
      beside: 'of 1 s',
      base: features(1),
      goal: 'under 40 ms',
    },
    {
      what: "Hifz: the page's share of a pass, at 10 min",
      ms: pass(600),
      beside: 'at 20 s',
      base: pass(20),
      goal: 'under 4 ms',
    },
    {
      what: "Hifz: one more word, at al-Baqarah's end",
      ms: end,
      beside: 'at its start',
      base: start,
      goal: 'under 4 ms',
    },
  ]
}
export default hifz
