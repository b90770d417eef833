/** A list of ayat with its repeats, and the way through it. */
import type { Ayah } from '../quran/ayat'

export type Playlist = {
  list: Ayah[]
  i: number
  /** Plays of each ayah, 0 for ever; and those still due of the present one, itself included. */
  rep: number
  left: number
  /** The same for the whole list. */
  all: number
  allLeft: number
}

export const playlist = (list: Ayah[], rep: number, all: number): Playlist => ({
  list,
  i: 0,
  rep,
  left: rep,
  all,
  allLeft: all,
})

/** The playlist after an ayah has ended; null when all is played. */
export function advanced(pl: Playlist): Playlist | null {
  if (!pl.rep) return pl
  if (pl.left > 1) return { ...pl, left: pl.left - 1 }
  if (pl.i + 1 < pl.list.length) return { ...pl, i: pl.i + 1, left: pl.rep }
  if (pl.all && pl.allLeft <= 1) return null
  return { ...pl, i: 0, left: pl.rep, allLeft: pl.all && pl.allLeft - 1 }
}

/** The ayah that plays after the present one. */
export function plNextAy(pl: Playlist): Ayah | undefined {
  const next = advanced(pl)
  return next?.list[next.i]
}

/** How far the repeats have come, in words. `always` tells of a range that repeats for ever. */
export function repeatsOf({ rep, left, all, allLeft }: Playlist, always: string) {
  const each = rep ? rep > 1 && `التكرار ${rep - left + 1} من ${rep}` : 'تكرار الآية دائمًا'
  const whole = all ? all > 1 && `المدى ${all - allLeft + 1} من ${all}` : always
  return [each, whole].filter(part => part !== false)
}
