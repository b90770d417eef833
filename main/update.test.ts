import { beforeEach, expect, test, vi } from 'vitest'
import type { Note } from '../bridge/messages'

const fetched = vi.fn()
const opened = vi.fn(async () => {})
vi.mock('electron', () => ({
  app: { getVersion: () => '1.3.1', getPath: () => '/nowhere' },
  net: { fetch: (...args: unknown[]) => fetched(...args) },
  shell: { openExternal: opened },
  BrowserWindow: {},
}))
vi.mock('./mini', () => ({ refreshMini() {} }))
const shown: Note[] = []
vi.mock('./toast', () => ({ showToast: (note: Note) => shown.push(note) }))

const { checkUpdate, getUpdate, newer } = await import('./update')
const { live, S } = await import('./state')

const answer = (manifest: unknown) => fetched.mockResolvedValue({ ok: true, json: async () => manifest })
const release = (win: object, rest = {}) => answer({ win, ...rest })

beforeEach(() => {
  vi.stubEnv('ZARQEN_UPDATE_URL', 'https://maker.test/desktop.json?os=x')
  vi.useFakeTimers({ now: Date.parse('2026-03-01T12:00:00') })
  live.upd = live.pause = null
  S.updTold = undefined
  shown.length = 0
})

test.each([
  ['1.3.2', true],
  ['1.4', true],
  ['2.0.0', true],
  ['1.3.1', false],
  ['1.3.1.9', false],
  ['1.3', false],
  ['1.2.9', false],
  ['1.3.x', false],
])('%s is newer than 1.3.1: %s', (version, expected) => expect(newer(version, '1.3.1')).toBe(expected))

test('tells of a version once, and again after three days', async () => {
  release({ version: '1.4.0', url: 'https://maker.test/a.exe' }, { notes: '<b>new</b>' })
  await checkUpdate()
  expect(fetched.mock.lastCall?.[0]).toBe(`https://maker.test/desktop.json?os=x&t=${Date.now()}`)
  expect(shown).toMatchObject([{ kind: 'update', text: '<b>new</b>' }])
  for (const days of [1, 1.9, 0.2]) {
    vi.setSystemTime(Date.now() + days * 86_400_000)
    await checkUpdate()
  }
  expect(shown).toHaveLength(2)
  getUpdate()
  expect(opened).toHaveBeenLastCalledWith('https://maker.test/a.exe')
})

test.each([
  [
    'no address that another could answer',
    { version: '1.4.0', url: 'http://maker.test/a.exe' },
    { page: 'javascript:0' },
    null,
  ],
  [
    'its page when the release has none',
    { version: '1.4.0' },
    { page: 'https://maker.test' },
    'https://maker.test',
  ],
  ['no release that is not newer', { version: '1.3.1', url: 'https://maker.test/a.exe' }, {}, null],
])('takes %s', async (_name, win, rest, url) => {
  live.upd = { v: '1.3.9', notes: '', url: 'https://old.test', page: null }
  release(win, rest)
  await checkUpdate()
  expect(live.upd?.url ?? null).toBe(url)
})

test('a failed check changes nothing, and during a pause nothing is told', async () => {
  release({ version: '1.4.0', url: 'https://maker.test/a.exe' })
  live.pause = {
    p: { k: 'asr', n: 'العصر', at: 0, day: '2026-01-01', fard: true },
    start: 0,
    until: 1,
    last: false,
    adhanPlayed: false,
  }
  await checkUpdate()
  expect([live.upd?.v, shown, S.updTold]).toEqual(['1.4.0', [], undefined])
  fetched.mockRejectedValueOnce(new Error('offline'))
  await checkUpdate()
  fetched.mockResolvedValueOnce({ ok: false })
  await checkUpdate()
  answer('no manifest')
  fetched.mockResolvedValueOnce({ ok: true, json: async () => JSON.parse('{') })
  await checkUpdate()
  expect(live.upd?.v).toBe('1.4.0')
})
