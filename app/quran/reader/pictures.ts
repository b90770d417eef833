/** The pictures of the pages: cut from their packs, filled to the window, kept around the page being read. */
import { fillAspect, fillPage } from './fill'
import { page } from './state'

type Place = [pack: number, offset: number, length: number]

const PACKS_KEPT = 8
const NEAR = 5
const VARIANTS_KEPT = 24

let index: Promise<Place[]> | undefined

function placeOf(p: number) {
  index ??= fetch('mushaf/index.json')
    .then(answer => (answer.ok ? answer.json() : Promise.reject(new Error('no page index'))))
    .catch(error => {
      index = undefined
      throw error
    })
  return index.then(places => places[p - 1])
}

const packs = new Map<number, Promise<ArrayBuffer>>()

function getPack(n: number) {
  const kept = packs.get(n)
  if (kept) return kept
  const pack = fetch(`mushaf/pack${String(n).padStart(3, '0')}.webp`).then(answer =>
    answer.ok ? answer.arrayBuffer() : Promise.reject(new Error(`pack ${n}: ${answer.status}`)),
  )
  packs.set(n, pack)
  pack.catch(() => packs.delete(n))
  if (packs.size > PACKS_KEPT) packs.delete(packs.keys().next().value!)
  return pack
}

async function pageBlobURL(p: number) {
  if (p <= 2) return `mushaf/p00${p}.webp`
  const [pack, offset, length] = await placeOf(p)
  const bytes = (await getPack(pack)).slice(offset, offset + length)
  return URL.createObjectURL(new Blob([bytes], { type: 'image/webp' }))
}

const urls = new Map<string, Promise<string>>()
/** Addresses whose picture is ready, by key. */
export const urlDone = new Map<string, string>()

/** A page in one fitting; an aspect of 0 is the plain picture. */
export const urlKey = (p: number, aspect: number) => `${p}|${aspect ? aspect.toFixed(3) : 0}`

async function makeURL(p: number, aspect: number, key: string) {
  const plain = await pageBlobURL(p)
  const url = aspect ? await fillPage(plain, aspect).catch(() => plain) : plain
  const picture = new Image()
  picture.src = url
  await Promise.race([picture.decode().catch(() => {}), new Promise(done => setTimeout(done, 800))])
  if (urls.has(key)) urlDone.set(key, url)
  return url
}

export function pageURL(p: number, aspect = fillAspect(p)) {
  const key = urlKey(p, aspect)
  const kept = urls.get(key)
  if (kept) return kept
  const url = makeURL(p, aspect, key)
  urls.set(key, url)
  url.catch(() => urls.delete(key))
  prune(p, key)
  return url
}

/** An address that a picture on screen still shows is kept for a later round. */
const shown = (url: string | undefined) => [...document.images].some(picture => picture.src === url)

function prune(p: number, added: string) {
  for (const [key, url] of urls) {
    const n = Number.parseInt(key, 10)
    const far = Math.abs(n - page) > NEAR
    const spare = urls.size > VARIANTS_KEPT && n === p && key !== added && key !== urlKey(p, 0)
    if ((!far && !spare) || shown(urlDone.get(key))) continue
    urls.delete(key)
    urlDone.delete(key)
    url.then(
      address => {
        if (address.startsWith('blob:') && !shown(address)) URL.revokeObjectURL(address)
      },
      () => {},
    )
  }
}
