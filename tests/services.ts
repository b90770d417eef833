/** The services of recitation and radio as their documentation describes them, with real sound files, for one test. */
import { readFileSync } from 'node:fs'
import type { IncomingMessage, RequestListener, ServerResponse } from 'node:http'
import type { Page } from 'playwright-core'
import type { Quran } from '../app/quran/model'
import { silentMp3 } from './sound'

export const quran: Quran = JSON.parse(readFileSync('app/public/quran.json', 'utf8'))

/** In a whole surah's recording every ayah lasts so many ms, and its words share them. */
export const AYAH = 10_000

export function wordsOf(surah: number, ayah: number) {
  const text = quran.pages.flat().find(([s, a]) => s === surah && a === ayah)![4]
  return text.split(/\s+/).filter(word => /[\u0621-\u064A]/.test(word))
}

const ayatOf = (surah: number) => Array.from({ length: quran.surahs[surah - 1][2] }, (_, i) => i + 1)

function wordTimings(surah: number) {
  const verse_timings = ayatOf(surah).map(ayah => {
    const [from, words] = [(ayah - 1) * AYAH, wordsOf(surah, ayah)]
    const at = (place: number) => from + (place * AYAH) / words.length
    const segments = words.map((_, i) => [i + 1, at(i), at(i + 1)])
    return { verse_key: `${surah}:${ayah}`, timestamp_from: from, timestamp_to: from + AYAH, segments }
  })
  return { audio_files: [{ verse_timings }] }
}

/** The service writes the Mushaf's signs in the common encoding, in which some of them mean others. */
const COMMON: Record<string, string> = {
  '\u06E1': '\u0652',
  '\u0652': '\u06DF',
  '\u0657': '\u064B\u06ED',
  '\u065E': '\u064C\u06ED',
  '\u0656': '\u064D\u06E2',
  '\u064E\u06E2': '\u064B\u06E2',
  '\u064F\u06E2': '\u064C\u06E2',
  '\u0650\u06E2': '\u064D\u06ED',
  '\u064E\u0670': '\u064E\u0640\u0670',
}
const common = (text: string) =>
  text.replace(new RegExp(Object.keys(COMMON).join('|'), 'g'), sign => COMMON[sign])

/** Each word lasts 100 ms without a gap. As in truth, the files of single words don't bear their places. */
export function verse(surah: number, ayah: number) {
  const words = wordsOf(surah, ayah)
  return {
    words: [
      ...words.map((text, i) => ({
        char_type_name: 'word',
        text_uthmani: common(text),
        translation: { text: `meaning ${i + 1}` },
        transliteration: { text: `sound ${i + 1}` },
        audio_url: `wbw/file${2 * i + 1}.mp3`,
      })),
      {
        char_type_name: 'end',
        text_uthmani: String(ayah),
        translation: { text: `(${ayah})` },
        transliteration: { text: null },
        audio_url: null,
      },
    ],
    audio: {
      url: `//mirrors.quranicaudio.com/words/${surah}-${ayah}.mp3`,
      segments: words.map((_, i) => [i, i + 1, i * 100, i * 100 + 100]),
    },
  }
}

export const json = (response: ServerResponse, body: unknown) =>
  response.writeHead(200, { 'content-type': 'application/json' }).end(JSON.stringify(body))

/** A file of which any part can be asked. With `cut`, the connection breaks at that byte. */
export function sound(request: IncomingMessage, response: ServerResponse, seconds: number, cut = Infinity) {
  const file = silentMp3(seconds)
  const from = Number(/\d+/.exec(request.headers.range ?? '0')![0])
  response.writeHead(request.headers.range ? 206 : 200, {
    'content-type': 'audio/mpeg',
    'accept-ranges': 'bytes',
    'content-length': file.length - from,
    ...(request.headers.range && { 'content-range': `bytes ${from}-${file.length - 1}/${file.length}` }),
  })
  if (cut < file.length) response.write(file.subarray(from, cut), () => response.destroy())
  else response.end(file.subarray(from))
}

/** A window of ten segments that moves on with the clock. */
function livePlaylist(response: ServerResponse) {
  const first = Math.floor(Date.now() / 2000)
  const segments = Array.from({ length: 10 }, (_, i) => `#EXTINF:2.011,\n${first + i}.mp3`)
  response.end(
    ['#EXTM3U', '#EXT-X-TARGETDURATION:2', `#EXT-X-MEDIA-SEQUENCE:${first}`, ...segments].join('\n'),
  )
}

/** Answers in place of the service when it gives anything but undefined. */
export type Fault = (address: string, request: IncomingMessage, response: ServerResponse) => unknown

export function services({ ayahSeconds = 0.3 } = {}) {
  const world = {
    asked: [] as string[],
    fault: undefined as Fault | undefined,
    answer: (() => {}) as RequestListener,
  }
  world.answer = (request, response) => {
    const { hostname, pathname, searchParams } = new URL(request.url!, `https://${request.headers.host}`)
    const address = hostname + pathname
    const [number = 0, second = 0] = pathname.match(/\d+(?=\.mp3|:|$)/g)?.map(Number) ?? []
    world.asked.push(address)
    response.setHeader('access-control-allow-origin', '*').setHeader('cache-control', 'no-store')
    if (world.fault?.(address, request, response) !== undefined) return
    if (address.includes('everyayah')) sound(request, response, ayahSeconds)
    else if (/^(download|cdn)\./.test(hostname))
      sound(request, response, (ayatOf(number).length * AYAH) / 1000)
    else if (hostname === 'api.qurancdn.com') json(response, wordTimings(Number(searchParams.get('chapter'))))
    else if (hostname === 'www.mp3quran.net') {
      const ayat = [0, ...ayatOf(Number(searchParams.get('surah')))]
      json(
        response,
        ayat.map(ayah => ({ ayah, start_time: (ayah - 1) * AYAH, end_time: ayah * AYAH })),
      )
    } else if (hostname === 'api.quran.com') json(response, { verse: verse(number, second) })
    else if (hostname === 'stream.radiojar.com')
      response.writeHead(302, { location: `http://n07.radiojar.com${pathname}` }).end()
    else if (hostname === 'n07.radiojar.com')
      response.writeHead(200, { 'content-type': 'audio/mpeg' }).write(silentMp3(90))
    else if (pathname.endsWith('.m3u8')) livePlaylist(response)
    else sound(request, response, hostname === 'audio.qurancdn.com' ? 0.2 : 2)
  }
  return world
}

declare global {
  interface Window {
    /** Every element that was asked to play, and the parts of recordings that were played through a context. */
    played: HTMLMediaElement[]
    cuts: number[][]
    /** The handlers of the system's media keys. */
    keys: Record<string, MediaSessionActionHandler | null>
  }
}

/** Runs in the page, and changes nothing of what it overhears. */
export function overhear() {
  Object.assign(window, { played: [], cuts: [], keys: {} })
  const { play } = HTMLMediaElement.prototype
  HTMLMediaElement.prototype.play = function () {
    if (!window.played.includes(this)) window.played.push(this)
    return play.call(this)
  }
  const { start } = AudioBufferSourceNode.prototype
  AudioBufferSourceNode.prototype.start = function (...times) {
    window.cuts.push(times.slice(1).map(time => Math.round(time! * 1000)))
    start.apply(this, times)
  }
  const { setActionHandler } = MediaSession.prototype
  MediaSession.prototype.setActionHandler = function (action, handler) {
    window.keys[action] = handler
    setActionHandler.call(this, action, handler)
  }
}

/** Runs in the page: the sources that truly sound, without their scheme; a copy in memory is "blob". */
export const audible = () =>
  window.played
    .filter(one => !one.paused && !one.error && one.readyState > 2 && one.played.length)
    .map(one => one.src.replace(/^https:\/\/|(?<=^blob):.*/g, ''))

export const pressKey = (page: Page, action: MediaSessionAction) =>
  page.evaluate(action => window.keys[action]!({ action }), action)
