import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs'
import { createServer, type RequestListener, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { setTimeout as wait } from 'node:timers/promises'
import { expect, onTestFinished, test } from 'vitest'
import { silentMp3 } from '../../tests/sound'
import { commons } from './commons'
import { fetchOnce, type Source } from './once'
import { quranEnc } from './quranenc'

async function host(answer: RequestListener) {
  const server = createServer(answer)
  await new Promise<void>(ready => server.listen(0, '127.0.0.1', ready))
  onTestFinished(() => void server.close().closeAllConnections())
  return `http://127.0.0.1:${(server.address() as AddressInfo).port}/`
}

function machine() {
  const folder = mkdtempSync(join(tmpdir(), 'zarqen-fetch-'))
  onTestFinished(() => rmSync(folder, { recursive: true }))
  return {
    /** One start; gives what it said. */
    async start(sources: Source[], patience = { first: 10_000, later: 10_000 }) {
      let said = ''
      await fetchOnce(folder, sources, { say: text => (said += text), patience })
      return said
    },
    has: () =>
      readdirSync(folder, { recursive: true, withFileTypes: true }).flatMap(one =>
        one.isFile() ? one.name : [],
      ),
    read: (file: string) => readFileSync(join(folder, file)),
    json: (file: string) => JSON.parse(readFileSync(join(folder, file), 'utf8')),
  }
}

const COUNTS = [4, 2]
const TAFSIR = [
  ['أ', 'ب', 'ب', 'أ'],
  ['أ', 'ج: د\nهـ'],
]
const RARE = [
  ['رَيْبَ: شك: وتردد\r\n\r\n\uFD3Fهُدًى\uFD3E : بيان\nسطر بلا نقطتين', '', null, ' '],
  ['لَا يَئُودُهُ:لا يثقله', 'قَيُّوم: قائم'],
]
const rowsOf = (key: string, sura: number) =>
  (key === 'arabic_seraj' ? RARE : TAFSIR)[sura - 1].map((translation, i) => ({
    sura: `${sura}`,
    aya: `${i + 1}`,
    translation,
  }))

/** The service; `fault` answers for the second surah of every book. */
const service = (fault?: (response: ServerResponse, rows: object[]) => void) =>
  host(({ url }, response) => {
    const [, key, sura] = /^\/translation\/sura\/(\w+)\/(\d+)$/.exec(url!) ?? []
    if (!key) response.end(JSON.stringify({ translations: [{ key: 'arabic_moyassar', version: '1.0.2' }] }))
    else if (fault && sura === '2') fault(response, rowsOf(key, 2))
    else response.end(JSON.stringify({ result: rowsOf(key, +sura) }))
  })

test('the books are stored in the app’s form, with their versions, and asked for once', async () => {
  const { start, json } = machine()
  expect(await start([quranEnc(COUNTS, await service())])).toMatch(/… [\d.]+ s\n$/)
  const grouped = { '1:1': 'أ', '1:2': 'ب', '1:4': 'أ', '2:1': 'أ', '2:2': 'ج: د\nهـ' }
  expect([json('tafsir-muyassar.json'), json('tafsir-dorvat.json')]).toEqual([grouped, grouped])
  expect(json('gharib.json')).toEqual({
    '1:1': '\uFD3Fرَيْبَ\uFD3E: شك: وتردد\n\uFD3Fهُدًى\uFD3E: بيان\nسطر بلا نقطتين',
    '2:1': '\uFD3Fلَا يَئُودُهُ\uFD3E:لا يثقله',
    '2:2': '\uFD3Fقَيُّوم\uFD3E: قائم',
  })
  const day = expect.stringMatching(/^\d{4}-\d\d-\d\d$/)
  expect(json('editions/tafsir-muyassar.json')).toEqual({ version: '1.0.2', day })
  expect(json('editions/gharib.json')).toEqual({ day })
  expect(await start([quranEnc(COUNTS, 'http://127.0.0.1:1/')])).toBe('')
})

const result = (rows: object[]) => JSON.stringify({ result: rows })

test.each<[string, Parameters<typeof service>[0], string]>([
  ['a log-in page', response => response.end('<html>Log in</html>'), 'other than its texts'],
  ['an error', response => response.writeHead(503).end(), 'answered 503'],
  ['half a surah', (response, rows) => response.end(result(rows.slice(0, 1))), 'left out 2:2'],
  ['another surah', response => response.end(result(rowsOf('', 1))), 'left out 2:1'],
  [
    'no Arabic',
    (response, rows) => response.end(result(rows.map(row => ({ ...row, translation: 'null' })))),
    'has only',
  ],
  ['a line that breaks', response => response.write('{"result":[', () => response.destroy()), 'broke off'],
])('%s is never stored, and a later start makes up for it', async (_, fault, reason) => {
  const { start, has } = machine()
  const said = await start([quranEnc(COUNTS, await service(fault))])
  expect([has(), said]).toEqual([[], expect.stringContaining(reason)])
  expect(said).toMatch(/^.*lacks: Arabic tafsirs, meanings of rare words\.\n$/)
  await start([quranEnc(COUNTS, await service())])
  expect(has()).toHaveLength(6)
})

const MP3 = silentMp3(3)
const opening = (hex: string) => Buffer.concat([Buffer.from(hex, 'hex'), MP3])
const soundOf = (url: string) =>
  url.endsWith('.mp3') ? MP3 : opening(url.endsWith('.ogg') ? '4f676753' : '1a45dfa3')

test('recordings keep their bytes and endings; one whose hash is known must have it', async () => {
  const { start, has, read } = machine()
  const agents = new Set<string | undefined>()
  const address = await host(({ url, headers }, response) => {
    agents.add(headers['user-agent'])
    response.end(soundOf(url!))
  })
  expect(await start([commons(address)])).toContain('lacks: adhan recordings (1 of 4).')
  expect(has().sort()).toEqual(['haram.webm', 'lumar.mp3', 'tovrin.ogg'])
  expect(read('audio/adhan/commons/lumar.mp3').equals(MP3)).toBe(true)
  expect([...agents]).toEqual([expect.stringMatching(/^Zarqen\/\d/)])
})

test.each<[string, RequestListener]>([
  ['a long log-in page', (_, response) => response.end('<html>'.padEnd(200_000))],
  ['a few bytes', ({ url }, response) => response.end(soundOf(url!).subarray(0, 5000))],
  [
    'less than was announced',
    ({ url }, response) =>
      response.writeHead(200, { 'content-length': 1e6 }).write(soundOf(url!), () => response.destroy()),
  ],
  [
    'an answer of no known length',
    ({ url, socket }) => socket.end(Buffer.concat([Buffer.from('HTTP/1.0 200 OK\r\n\r\n'), soundOf(url!)])),
  ],
])('%s is no recording', async (_, answer) => {
  const { start, has } = machine()
  expect(await start([commons(await host(answer))])).toContain('lacks: adhan recordings.')
  expect(has()).toEqual([])
})

test('offline, a silent host is waited for once, and one line tells all', async () => {
  const { start, has } = machine()
  let asked = 0
  const silent = await host(() => asked++)
  const said = await start([quranEnc(COUNTS, 'http://127.0.0.1:1/'), commons(silent)], {
    first: 1000,
    later: 600_000,
  })
  expect(said).toMatch(
    /^.*can't be reached.*lacks: Arabic tafsirs, meanings of rare words, adhan recordings\.\n$/,
  )
  expect([has(), asked]).toEqual([[], 1])
})

test('a slow line is waited for, a stalled one is not', async () => {
  const { start, has } = machine()
  const address = await host(async ({ url }, response) => {
    response.write(soundOf(url!))
    if (!url!.endsWith('.webm')) return
    for (let i = 0; i < 10; i++) response.write(await wait(200, MP3))
    response.end()
  })
  expect(await start([commons(address)], { first: 1500, later: 1500 })).toContain('fell silent')
  expect(has()).toEqual(['haram.webm'])
})
