/** The app as it is once the model has an address: the offer, the download, and what may go wrong after it. */
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { Page, Worker } from 'playwright-core'
import { build } from 'vite'
import { beforeAll, expect, test } from 'vitest'
import { ASR_SIZE } from '../app/asr/files'
import { answer } from '../main/serve'
import { listen } from '../tools/serve'
import { kept, open } from './open'
import { listening, standInSpeech } from './speech'
import { toneModel } from './tones'

let url: string
/** What the model's host answers. */
let host: () => Response

beforeAll(async () => {
  const outDir = mkdtempSync(join(tmpdir(), 'zarqen-offer-'))
  const transform = (code: string, id: string) =>
    id.endsWith('/hosts.ts') ? code.replace(/(?<=const ASR_MODEL = ).*/, '"/host/model"') : undefined
  await build({
    logLevel: 'silent',
    plugins: [{ name: 'address', transform }],
    build: { outDir, copyPublicDir: false },
  })
  const { port, server } = await listen(async request => {
    if (request.url.endsWith('/host/model')) return host()
    const built = await answer(outDir, request)
    return built.ok ? built : answer('app/public', request)
  })
  url = `http://127.0.0.1:${port}/`
  return () => {
    server.close()
    rmSync(outDir, { recursive: true })
  }
}, 120_000)

const hifz = (store = {}) => open({ view: 'hifz', store, own: { url } })

const storedKeys = (page: Page) =>
  page.evaluate(async () => {
    const result = <T>(request: IDBRequest<T>) =>
      new Promise<T>(done => (request.onsuccess = () => done(request.result)))
    return result(
      (await result(indexedDB.open('zarqen-files'))).transaction('f').objectStore('f').getAllKeys(),
    )
  })

test('the offer comes by itself once in a run, and can be put off; the quick way is remembered', async () => {
  const page = await hifz({ asrPromoN: 2 })
  await standInSpeech(page)
  await page.click('#asrLater')
  expect(await kept(page, 'asrPromoN')).toBe(3)
  await page.click('#hzSet')
  await page.click('#hzOffer button')
  await page.waitForSelector('#asrLater')
  await page.keyboard.press('Escape')

  // dismissed, the choice counts for this start alone
  await page.click('#hzMic')
  await page.waitForSelector('#asrNow')
  await page.keyboard.press('Escape')
  await listening(page)
  expect(await kept(page, 'hzEngine')).toBe(null)
  await page.click('#hzMic')
  await page.click('#hzMic')
  await page.click('#asrNow')
  await listening(page)
  expect(await kept(page, 'hzEngine')).toBe('system')
})

test('nothing but the whole model is stored; then a refused microphone and a dying worker each have their note', async () => {
  const page = await hifz({ asrPromoN: 3 })
  await page.evaluate(() => {
    navigator.mediaDevices.getUserMedia = () => Promise.reject(new DOMException('', 'NotAllowedError'))
  })
  const model = toneModel(ASR_SIZE) as Uint8Array<ArrayBuffer>
  await page.click('#hzMic')
  for (const wrong of [
    new Response('<p>Log in', { headers: { 'content-type': 'text/html' } }),
    new Response(model.slice(0, 2_000_000)),
  ]) {
    host = () => wrong
    await page.click('#asrGet')
    await expect.poll(() => page.textContent('#asrLoad')).toContain('تعذّر التحميل')
    expect([await storedKeys(page), await page.isVisible('#asrNow')]).toEqual([[], true])
  }
  host = () => new Response(model)
  await page.click('#asrGet')
  await expect
    .poll(() => page.textContent('#hzMsg'), { timeout: 60_000 })
    .toBe('اسمح للتطبيق بالميكروفون من الإعدادات')
  expect([await storedKeys(page), await page.isHidden('#sheet')]).toEqual([['asr-model'], true])

  await page.evaluate(() => {
    const sound = new AudioContext()
    // like a voice it comes and goes: a steady sound is the room's, and nothing would be asked of the worker
    const buffer = sound.createBuffer(1, 9000, sound.sampleRate)
    buffer.copyToChannel(
      Float32Array.from({ length: 6000 }, (_, i) => Math.sin(i / 30) / 2),
      0,
    )
    const hum = new AudioBufferSourceNode(sound, { buffer, loop: true })
    const line = sound.createMediaStreamDestination()
    hum.connect(line)
    hum.start()
    navigator.mediaDevices.getUserMedia = async () => line.stream
  })
  const workers: Worker[] = []
  page.on('worker', worker => workers.push(worker))
  await page.click('#hzMic')
  await page.waitForSelector('#hzMic.live', { timeout: 60_000 })
  await workers[0].evaluate(() =>
    addEventListener('message', () => {
      throw new Error('The end')
    }),
  )
  await expect.poll(() => page.textContent('#hzMsg')).toContain('نعيد تشغيله')
  await expect.poll(() => workers.length).toBe(2)
}, 150_000)
