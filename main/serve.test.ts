import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterAll, expect, test } from 'vitest'
import { answer } from './serve'

const folder = mkdtempSync(join(tmpdir(), 'zarqen-scheme-'))
const root = join(folder, 'app')
mkdirSync(join(root, 'audio'), { recursive: true })
mkdirSync(join(root, 'assets'))
mkdirSync(join(folder, 'app-other'))
writeFileSync(join(root, 'assets/page-D0NIBXga.js'), '1')
writeFileSync(join(root, 'index.html'), '<title>home</title>')
writeFileSync(join(root, 'audio/a b.mp3'), '0123456789')
writeFileSync(join(root, 'Data.JSON'), '{}')
writeFileSync(join(root, 'empty.css'), '')
writeFileSync(join(folder, 'secret.txt'), 'secret')
writeFileSync(join(folder, 'app-other/secret.txt'), 'secret')
afterAll(() => rmSync(folder, { recursive: true }))

const get = (address: string, range?: string) =>
  answer(root, new Request(address, { headers: range ? { range } : {} }))

test.each([
  ['app://kelvar/', '<title>home</title>', 'text/html; charset=utf-8'],
  ['app://kelvar', '<title>home</title>', 'text/html; charset=utf-8'],
  ['app://kelvar/?x=1#y', '<title>home</title>', 'text/html; charset=utf-8'],
  ['app://kelvar/audio/a%20b.mp3', '0123456789', 'audio/mpeg'],
  ['app://kelvar/Data.JSON', '{}', 'application/json; charset=utf-8'],
  ['app://kelvar/empty.css', '', 'text/css; charset=utf-8'],
])('serves %s', async (address, text, type) => {
  const response = await get(address)
  expect([response.status, await response.text(), response.headers.get('content-type')]).toEqual([
    200,
    text,
    type,
  ])
})

test('only what never changes under its name is kept for good', async () => {
  const kept = async (path: string) => (await get(`app://kelvar/${path}`)).headers.get('cache-control')
  expect([await kept('assets/page-D0NIBXga.js'), await kept('index.html'), await kept('Data.JSON')]).toEqual([
    'max-age=31536000, immutable',
    null,
    null,
  ])
})

test.each([
  '../secret.txt',
  '%2e%2e/secret.txt',
  '..%2fsecret.txt',
  'audio/..%2f..%2fsecret.txt',
  '%2e%2e%2fapp-other%2fsecret.txt',
  '..%5csecret.txt',
  '%252e%252e/secret.txt',
  '/etc/passwd',
  '%2fetc%2fpasswd',
  'index.html%00.txt',
  '%E0%A4%A',
  'audio',
  'audio/',
  'missing.json',
])('finds nothing at %s', async path => {
  const response = await get(`app://kelvar/${path}`)
  expect([response.status, await response.text()]).toEqual([404, 'Not found'])
})

test.each([
  ['bytes=2-4', 206, '234', 'bytes 2-4/10'],
  ['bytes=7-', 206, '789', 'bytes 7-9/10'],
  ['bytes=-3', 206, '789', 'bytes 7-9/10'],
  ['bytes=8-99', 206, '89', 'bytes 8-9/10'],
  ['bytes=10-', 416, '', 'bytes */10'],
  ['bytes=-0', 416, '', 'bytes */10'],
])('answers the range %s', async (range, status, text, span) => {
  const response = await get('app://kelvar/audio/a%20b.mp3', range)
  expect([response.status, await response.text(), response.headers.get('content-range')]).toEqual([
    status,
    text,
    span,
  ])
})
