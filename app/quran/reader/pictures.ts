/** The pictures of the pages: cut from their packs, fitted to the window, kept around the page being read. */
import { type Fit, fillPage, fitOf, PLAIN } from './fill'
import { page } from './state'

type Place = [pack: number, offset: number, length: number]

const PACKS_KEPT = 8
const NEAR = 5
const VARIANTS_KEPT = 24

async function file(name: string) {
  const answer = await fetch(`mushaf/${name}`)
  if (!answer.ok) throw new Error(`${name}: ${answer.status}`)
  return answer
}

let index: Promise<Place[]> | undefined

async function placeOf(p: number) {
  index ??= file('index.json').then(answer => answer.json())
  try {
    return (await index)[p - 1]
  } catch (error) {
    index = undefined
    throw error
  }
}

const packs = new Map<number, Promise<ArrayBuffer>>()

function getPack(n: number) {
  const kept = packs.get(n)
  if (kept) return kept
  const pack = file(`pack${String(n).padStart(3, '0')}.webp`).then(answer => answer.arrayBuffer())
  packs.set(n, pack)
  pack.catch(() => packs.delete(n))
  if (packs.size > PACKS_KEPT) packs.delete(packs.keys().next().value!)
  return pack
}

async function plainOf(p: number) {
  if (p <= 2) return (await file(`p00${p}.webp`)).arrayBuffer()
  const [pack, offset, length] = await placeOf(p)
  return (await getPack(pack)).slice(offset, offset + length)
}

async function addressOf(p: number, fit: Fit, wanted: () => boolean) {
  const asItIs = !fit.aspect && !fit.width
  if (asItIs && p <= 2) return `mushaf/p00${p}.webp`
  const plain = await plainOf(p)
  const picture = asItIs ? undefined : await fillPage({ p, plain, fit, wanted })
  return URL.createObjectURL(picture ?? new Blob([plain], { type: 'image/webp' }))
}

/** Holding the picture keeps it loaded, so that an element given its address shows it in the same frame. */
type Kept = { p: number; picture: HTMLImageElement; url: Promise<string>; done?: string }

const kept = new Map<string, Kept>()

/** A page in one fit. */
export const urlKey = (p: number, { aspect, width } = fitOf(p)) =>
  `${p}|${aspect ? aspect.toFixed(3) : 0}${width ? `|${width}` : ''}`

/** The address of a page as it is to be shown now, if it is ready. */
export const urlDone = (p: number) => kept.get(urlKey(p))?.done

async function load(picture: HTMLImageElement, address: Promise<string>) {
  const url = await address
  await new Promise((onload, onerror) => Object.assign(picture, { onload, onerror, src: url }))
  return url
}

export function pageURL(p: number, fit = fitOf(p)) {
  const key = urlKey(p, fit)
  const known = kept.get(key)
  if (known) return known.url
  const picture = new Image()
  const wanted = () => kept.get(key)?.picture === picture
  const entry: Kept = { p, picture, url: load(picture, addressOf(p, fit, wanted)) }
  kept.set(key, entry)
  entry.url.then(
    url => (entry.done = url),
    () => wanted() && drop(key, entry),
  )
  prune(p, key)
  return entry.url
}

/**
 * Makes pages ready for a turn, for as long as they are wanted: fitted side by side, then decoded one after the other.
 * The pages of a drawing are not decoded so: the frame that shows them decodes both at once.
 */
export async function prepare(pages: number[], wanted: () => boolean) {
  const urls = wanted() ? pages.map(p => pageURL(p).catch(() => {})) : []
  for (const [i, url] of urls.entries()) {
    await url
    if (!wanted()) return
    const picture = kept.get(urlKey(pages[i]))?.picture
    // A decode can stay pending without end.
    await Promise.race([picture?.decode().catch(() => {}), new Promise(done => setTimeout(done, 800))])
  }
}

function drop(key: string, { picture, url }: Kept) {
  kept.delete(key)
  const release = () => {
    URL.revokeObjectURL(picture.src)
    picture.removeAttribute('src')
  }
  url.then(release, release)
}

/** An address that a picture on screen or a neighbour still holds is kept for a later round. */
function prune(p: number, added: string) {
  const held = new Set([...document.images].map(img => img.getAttribute('src')))
  const needed = [added, urlKey(p, PLAIN), urlKey(p)]
  for (const [key, entry] of kept) {
    const far = Math.abs(entry.p - page) > NEAR
    const spare = kept.size > VARIANTS_KEPT && entry.p === p && !needed.includes(key)
    if ((far || spare) && !(entry.done && held.has(entry.done))) drop(key, entry)
  }
}
