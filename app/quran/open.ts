/** The ways into the page reader, whose code comes when it is first needed. */
import { withTexts } from '../layers/load'
import { bring } from '../runtime/load'
import { Q } from './model'
import { lastRead, positions, setActive } from './positions'
import { withReader } from './recite'

let reader: typeof import('./reader/wiring') | undefined

export async function fetchReader() {
  const [wiring, ...others] = await Promise.all([
    withTexts(import('./reader/wiring')),
    ...withReader.map(load => load()),
  ])
  if (!reader) for (const part of [wiring, ...others]) part.start()
  return (reader = wiring)
}

export async function openReader(page?: unknown) {
  await (reader ?? (await bring(fetchReader())))?.openReader(page)
}

/** Makes a reading the active one and opens the reader at its page. */
function openPosition(key: string, page = positions()[key]) {
  setActive(key)
  return openReader(page)
}

export function goLastRead() {
  const { p, k } = lastRead()
  return openPosition(k, p)
}

export const openSura = (surah: number) => openReader(Q?.surahs[surah - 1]?.[3])

/** Any element of the app may carry a page, or one of the reader's places. */
function press(e: MouseEvent) {
  const target = e.target as Element
  const open = target.closest<HTMLElement>('[data-open]')?.dataset.open
  const place = target.closest<HTMLElement>('[data-pos]')?.dataset.pos
  if (open) void openReader(open)
  else if (place) void openPosition(place)
}

export function start() {
  document.addEventListener('click', press)
}
