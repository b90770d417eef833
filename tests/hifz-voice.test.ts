/** The whole road for real: a sound file as the microphone, the worklet, the model in its worker, the page. */
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { chromium, type Page } from 'playwright-core'
import { expect, onTestFinished, test } from 'vitest'
import { answer } from '../main/serve'
import { findBrowser } from '../tools/browser'
import { readText } from '../tools/quran/text'
import { listen } from '../tools/serve'
import { openDesk, soon } from './desk'
import { kept, open } from './open'
import { toneModel, toneVoice, wav } from './tones'

const SURAHS = readText()

/** The switches that make this recitation the browser's microphone, from its start at every opening. */
function microphone(ayat: string[][], lead = 1) {
  const folder = mkdtempSync(join(tmpdir(), 'zarqen-voice-'))
  onTestFinished(() => rmSync(folder, { recursive: true }))
  writeFileSync(join(folder, 'voice.wav'), wav(toneVoice(ayat, { lead })))
  return [
    '--use-fake-device-for-media-stream',
    `--use-file-for-fake-audio-capture=${join(folder, 'voice.wav')}%noloop`,
  ]
}

async function browserHearing(ayat: string[][]) {
  const args = [...microphone(ayat), '--use-fake-ui-for-media-stream']
  const browser = await chromium.launch({ executablePath: findBrowser(), args })
  onTestFinished(() => browser.close())
  return browser
}

/** Runs in the page. */
const storeModel = (bytes: number[]) =>
  new Promise<void>(stored => {
    const request = indexedDB.open('zarqen-files', 1)
    request.onupgradeneeded = () => request.result.createObjectStore('f')
    request.onsuccess = () => {
      const transaction = request.result.transaction('f', 'readwrite')
      transaction.objectStore('f').put(new Uint8Array(bytes).buffer, 'asr-model')
      transaction.oncomplete = () => stored()
    }
  })

/** Keeps what the page opens where the journey can look at it. */
const spy = (page: Page) =>
  page.evaluateHandle(() => {
    const seen = {
      tracks: [] as MediaStreamTrack[],
      taps: 0,
      player: undefined as HTMLMediaElement | undefined,
      from: -1,
    }
    const { getUserMedia } = MediaDevices.prototype
    MediaDevices.prototype.getUserMedia = async function (wish) {
      const stream = await getUserMedia.call(this, wish)
      seen.tracks.push(...stream.getTracks())
      return stream
    }
    window.AudioWorkletNode = class extends AudioWorkletNode {
      number = ++seen.taps
    }
    const { play } = HTMLMediaElement.prototype
    HTMLMediaElement.prototype.play = function () {
      seen.player = this
      this.addEventListener('playing', () => (seen.from = this.currentTime), { once: true })
      return play.call(this)
    }
    return seen
  })

/** The sound does not wait for the worker's first start, so that is got over with before. */
async function recite(page: Page) {
  await page.click('#hzMic')
  await page.waitForSelector('#hzMic.live', { timeout: 60_000 })
  await page.click('#hzAgain')
  await page.click('#hzMic')
}

const ended = (page: Page) => page.waitForSelector('#hzMsg b', { timeout: 60_000 })

test('al-Fatihah uncovers as it is said; a word left out is marked, and the voice plays at any word', async () => {
  const ayat = SURAHS[0].ayat.map((words, i) => (i === 3 ? words.toSpliced(1, 1) : words))
  const page = await open({
    view: 'hifz',
    store: { hzMode: 'tajweed' },
    own: { browser: await browserHearing(ayat) },
  })
  await page.evaluate(storeModel, [...toneModel()])
  const seen = await spy(page)
  await page.waitForSelector('#hzPage .hzw')
  await recite(page)
  await page.waitForSelector('.hzw.said[data-j="5"]')
  expect(await page.locator('.hzw.covered').count()).toBeGreaterThan(5)
  await ended(page)
  expect(await page.locator('.hzw.covered').count()).toBe(0)
  expect(await page.textContent('.hzw.amiss[data-j="11"]')).toBe(`${SURAHS[0].ayat[3][1]}—`)
  expect(await seen.evaluate(({ tracks, taps }) => [taps, ...tracks.map(track => track.readyState)])).toEqual(
    [2, 'ended', 'ended'],
  )

  await expect.poll(async () => (await kept(page, 'hzSess'))[0].recs).toHaveLength(1)
  const [{ i, wt }] = await kept(page, 'hzSess')
  expect(i).toBe(29)
  expect((await kept(page, 'hzWk')).a['1:4']).toMatchObject({ c: 0, iv: 1 })

  // a recording has no length of its own, and must be found in all the same
  await page.click('#hzMine')
  const [, t, d] = wt[19]
  await page.click(`[data-moment="0 ${t.toFixed(2)} ${d.toFixed(2)}"]`)
  await expect.poll(() => seen.evaluate(({ player, from }) => from >= 0 && player!.paused)).toBe(true)
  const [from, to] = await seen.evaluate(({ player, from }) => [from, player!.currentTime])
  expect(from).toBeGreaterThan(t - 0.61)
  expect(to).toBeGreaterThan(t + d + 0.79)
  expect(to).toBeLessThan(t + d + 4)
}, 150_000)

test('a model beside the app serves too, and a wrong last word ends it; a stored file that is no model is thrown away', async () => {
  const model = toneModel(10_000_001)
  const { port, server } = await listen(request =>
    request.url.endsWith('/asr/model.int8.onnx')
      ? answer(folder, new Request('http://here/model', request))
      : answer('dist/app', request),
  )
  const folder = mkdtempSync(join(tmpdir(), 'zarqen-model-'))
  writeFileSync(join(folder, 'model'), model)
  onTestFinished(() => {
    server.close()
    rmSync(folder, { recursive: true })
  })
  const ayah = SURAHS[111].ayat[0].with(-1, SURAHS[113].ayat[0].at(-1)!)
  const own = { browser: await browserHearing([ayah]), url: `http://127.0.0.1:${port}/` }
  const page = await open({ view: 'hifz', store: { hz: { s: 112, a: 1, r: 'one' } }, own })
  await page.evaluate(() =>
    Object.assign(window, { SpeechRecognition: undefined, webkitSpeechRecognition: undefined }),
  )
  await page.evaluate(storeModel, [...readFileSync('app/index.html')])
  await page.click('#hzMic')
  await expect
    .poll(() => page.textContent('#hzMsg'), { timeout: 60_000 })
    .toContain('تعذّر تشغيل نموذج التسميع')
  await recite(page)
  await ended(page)
}, 150_000)

test('in the desktop program the worklet, the worker and its engine pass the scheme and the policy', async () => {
  const switches = microphone([SURAHS[111].ayat[0]], 2)
  const { desk, app } = await openDesk({ system: { switches }, store: { hz: { s: 112, a: 1, r: 'one' } } })
  const count = (selector: string) =>
    app.run(selector => document.querySelectorAll(selector).length, selector)
  await app.run(storeModel, [...toneModel()])
  await app.run(() => {
    // without it only the worklet can hear
    Reflect.deleteProperty(BaseAudioContext.prototype, 'createScriptProcessor')
    document.body.insertAdjacentHTML('beforeend', '<a id="toHifz" data-go="hifz"></a>')
  })
  await app.press('#toHifz')
  // the page's clock stands, and its data, like the later passes, wait on it
  await soon(async () => {
    await desk.advance(200)
    return count('#hzPage .hzw')
  }).toBe(4)
  await app.press('#hzMic')
  await soon(() => count('#hzMic.live')).toBe(1)
  await app.press('#hzAgain')
  await app.press('#hzMic')
  await soon(async () => {
    await desk.advance(200)
    return app.text('#hzMsg')
  }).toContain('أتممت التسميع')
}, 150_000)
