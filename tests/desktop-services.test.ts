/** The way to the outside services, as the players and the recogniser take it: policy, redirects, headers. */
import type { RequestListener } from 'node:http'
import { expect, test } from 'vitest'
import * as hosts from '../app/runtime/hosts'
import { openDesk } from './desk'
import { outside } from './outside'

/** 40 frames of MP3 that hold silence: about a second. */
const SOUND = Buffer.concat(Array(40).fill(Buffer.concat([Buffer.from('fffb90c0', 'hex')], 417)))

/** Hands on to `?to=`, else gives the sound: with `?allow=` for that origin, and with `?live` without an end. */
const service: RequestListener = (request, response) => {
  const asked = new URL(request.url!, 'http://any').searchParams
  if (asked.has('to')) return response.writeHead(302, { location: asked.get('to')! }).end()
  if (asked.has('allow')) response.setHeader('Access-Control-Allow-Origin', asked.get('allow')!)
  response.setHeader('content-type', 'audio/mpeg')
  if (asked.has('live')) response.write(Buffer.concat(Array(20).fill(SOUND)))
  else response.end(SOUND)
}

const via = (from: string, to: string) => `${from}?to=${encodeURIComponent(to)}`

test('sound plays from wherever a service hands it on, over plain http only from the radio', async () => {
  const { app } = await openDesk({ system: await outside(service) })
  const plays = (url: string) =>
    app.run(async url => {
      const audio = new Audio(url)
      const [{ status }] = await Promise.allSettled([audio.play()])
      audio.src = ''
      return status === 'fulfilled'
    }, url)
  const cases: [string, boolean][] = [
    [via(hosts.RADIO_CAIRO, 'http://n07.radiojar.com/?live'), true],
    [via(hosts.RADIO_SAUDI, 'https://n12.radiojar.com/?live'), true],
    [`${hosts.RADIO_CAIRO}?live`, true],
    [via(hosts.RUQYAH, 'https://ia8.us.archive.org/085.mp3'), true],
    [via(hosts.SURAH_AUDIO, 'https://files.test/1.mp3'), true],
    [via(hosts.RADIO_CAIRO, 'http://files.test/1.mp3'), false],
  ]
  for (const [url, heard] of cases) expect([url, await plays(url)]).toEqual([url, heard])
})

test('the listed services can be fetched, also behind a redirect and without their header; no other can', async () => {
  const referers = new Map<string, string | undefined>()
  const system = await outside((request, response) => {
    referers.set(request.headers.host!, request.headers.referer)
    service(request, response)
  })
  const { app } = await openDesk({ system })
  const fetched = (url: string, method = 'GET') =>
    app.run(
      ([url, method]) =>
        fetch(url, { method, referrerPolicy: 'no-referrer' }).then(
          async answer => (await answer.blob()).size > 0,
          () => false,
        ),
      [url, method],
    )
  const { AYAH_AUDIO, AYAH_MIRROR, AYAH_TIMINGS, RADIO_QURAN, RUQYAH, WORD_AUDIO, WORD_TIMINGS } = hosts
  const listed = [
    ...[AYAH_AUDIO, AYAH_MIRROR, AYAH_TIMINGS, RADIO_QURAN, WORD_AUDIO, WORD_TIMINGS, hosts.VERSE_AUDIO],
    `${WORD_TIMINGS}?allow=*`,
    `${WORD_TIMINGS}?allow=https://quran.com`,
    via(AYAH_AUDIO, 'https://www.everyayah.com/001001.mp3'),
    via(hosts.SURAH_SECOND, 'https://server13.mp3quran.net/001.mp3'),
    via(RUQYAH, 'https://ia8.us.archive.org/085.mp3'),
  ]
  for (const url of listed) expect([url, await fetched(url)]).toEqual([url, true])
  for (const url of [via(AYAH_AUDIO, 'https://files.test/?allow=*'), 'https://notarchive.org/?allow=*'])
    expect([url, await fetched(url)]).toEqual([url, false])
  expect([referers.has('files.test'), referers.has('notarchive.org')]).toEqual([false, false])

  // A host that may only be listened to doesn't get the header.
  const readable = await app.run(() => {
    const audio = Object.assign(new Audio(), { crossOrigin: 'anonymous', src: 'https://files.test/' })
    return audio.play().then(
      () => true,
      () => false,
    )
  })
  expect([readable, referers.has('files.test')]).toEqual([false, true])

  expect(await fetched(hosts.OVERPASS[0], 'POST')).toBe(true)
  expect([referers.get('overpass-api.de'), referers.get('everyayah.com')]).toEqual([
    expect.stringContaining('zarqen'),
    undefined,
  ])
})

test('a worker runs WebAssembly, and a media source plays what was fetched', async () => {
  const { app } = await openDesk({ system: await outside(service) })
  const compiled = await app.run(() => {
    const code = 'WebAssembly.compile(new Uint8Array([0, 97, 115, 109, 1, 0, 0, 0]))'
    const script = new Blob([`${code}.then(() => true, () => false).then(postMessage)`])
    const worker = new Worker(URL.createObjectURL(script))
    return new Promise(done => worker.addEventListener('message', ({ data }) => done(data)))
  })
  const played = await app.run(async url => {
    const source = new MediaSource()
    const audio = new Audio(URL.createObjectURL(source))
    const piece = fetch(url).then(answer => answer.arrayBuffer())
    source.addEventListener('sourceopen', async () =>
      source.addSourceBuffer('audio/mpeg').appendBuffer(await piece),
    )
    await audio.play()
    return !audio.paused
  }, hosts.RADIO_SUNNAH)
  expect([compiled, played]).toEqual([true, true])
})
