/** The ways into the page reader, whose code comes when it is first needed. */
import { withTexts } from '../layers/load'
import { bring } from '../runtime/load'
import { Q } from './model'
import { lastRead, positions, posList } from './positions'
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

/** Opens the reader at a page: for the surah on it that was asked for, or for a reading that was opened by its name. */
export async function openReader(page?: unknown, surah?: number, reading?: string) {
  await (reader ?? (await bring(fetchReader())))?.openReader(page, surah, reading)
}

/** Opens the reader at an ayah and lights it. */
export async function openAyah(page: number, surah: number, ayah: number) {
  if (!(await bring(fetchReader()))) return
  const { rGoAyah } = await import('./reader/toayah')
  await rGoAyah(page, surah, ayah)
}

/**
 * Opens a reading by its name: at its place, or at another page. The page at which it began is opened for the surah that
 * begins there.
 */
export function openReading(key: string, page = positions()[key]) {
  const isFirst = posList().some(({ k, p }) => k === key && p === page)
  const begins = isFirst && Q?.surahs.find(([, , , first]) => first === page)
  return openReader(page, begins ? begins[0] : 0, key)
}

export function goLastRead() {
  const { p, k } = lastRead()
  return openReading(k, p)
}

export const openSura = (surah: number) => openReader(Q?.surahs[surah - 1]?.[3], surah)

/**
 * Any element of the app may carry a page or an ayah, one of the reader's readings, or a page that is read in one of
 * them.
 */
function press(e: MouseEvent) {
  const { open, pos, surah, ayah } =
    (e.target as Element).closest<HTMLElement>('[data-open], [data-pos]')?.dataset ?? {}
  if (pos) void openReading(pos, open ? Number(open) : undefined)
  else if (open && ayah) void openAyah(Number(open), Number(surah), Number(ayah))
  else if (open) void openReader(open, Number(surah))
}

export function start() {
  document.addEventListener('click', press)
}
