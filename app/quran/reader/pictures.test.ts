import { beforeEach, expect, test, vi } from 'vitest'

vi.mock('./fill', () => ({
  PLAIN: { aspect: 0, width: 0 },
  fitOf: () => ({ aspect: 0, width: 0 }),
  fillPage: async () => {},
}))

let fetched: string[]
let refused: string
let onScreen: string[]
let reader: typeof import('./pictures') & typeof import('./state')

/** Every page is one byte: its place in its pack. */
const INDEX = Array.from({ length: 604 }, (_, i) => [Math.floor(i / 4), i % 4, 1])
const realFetch = fetch

beforeEach(async () => {
  ;[fetched, refused, onScreen] = [[], '', []]
  vi.stubGlobal('fetch', async (file: string) => {
    const name = /(\w+)\.\w+$/.exec(file)![1]
    fetched.push(name)
    return new Response(name === 'index' ? JSON.stringify(INDEX) : '0123', {
      status: name === refused ? 404 : 200,
    })
  })
  vi.stubGlobal('document', {
    get images() {
      return onScreen.map(src => ({ getAttribute: () => src }))
    },
  })
  vi.stubGlobal(
    'Image',
    class {
      onload = () => {}
      url = ''
      get src() {
        return this.url
      }
      set src(url) {
        this.url = url
        queueMicrotask(this.onload)
      }
      removeAttribute() {}
    },
  )
  vi.resetModules()
  reader = { ...(await import('./pictures')), ...(await import('./state')) }
})

function read(p: number, aspect = 0) {
  reader.setPage(p)
  return reader.pageURL(p, { aspect, width: 0 })
}

const bytes = (url: string) =>
  realFetch(url).then(
    answer => answer.text(),
    () => 'released',
  )

test('four pages are cut from one pack, and the opening pages need none', async () => {
  expect([await read(1), await read(2), fetched]).toEqual(['mushaf/p001.webp', 'mushaf/p002.webp', []])
  for (const p of [17, 18, 19, 20]) expect(await bytes(await read(p))).toBe(String(p - 17))
  expect(fetched).toEqual(['index', 'pack004'])
})

test('the ninth pack takes the place of the first', async () => {
  for (let n = 1; n <= 9; n++) await read(n * 40)
  fetched = []
  await read(80)
  await read(40)
  expect(fetched).toEqual(['pack009'])
})

test.each(['index', 'pack004'])('a missing %s fails the page and is asked for again', async name => {
  refused = name
  await expect(read(17)).rejects.toThrow('404')
  refused = ''
  expect(await bytes(await read(17))).toBe('0')
})

test('addresses out of reach are released, but not while a picture shows them', async () => {
  const [far, shown, near] = [await read(93), await read(94), await read(95)]
  onScreen = [shown]
  await read(100)
  expect(await Promise.all([far, shown, near].map(bytes))).toEqual(['released', '1', '2'])
  onScreen = []
  await read(101)
  expect(await bytes(shown)).toBe('released')
})

test('a page dropped on its way and asked for again gets an address that lives', async () => {
  const [dropped, , again] = await Promise.all([read(17), read(300), read(17)])
  expect([await bytes(dropped), await bytes(again), reader.urlDone(17)]).toEqual(['released', '0', again])
})

test('of many fittings of one page the old ones go, the plain one stays', async () => {
  const urls = [await read(17)]
  for (let i = 1; i <= 30; i++) urls.push(await read(17, 2 + i / 100))
  const alive = (await Promise.all(urls.map(bytes))).map(text => text !== 'released')
  expect([alive[0], alive[1], alive[30], alive.filter(Boolean).length <= 24]).toEqual([
    true,
    false,
    true,
    true,
  ])
})
