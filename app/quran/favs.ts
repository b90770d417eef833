/** The user's favourite ayat, adhkar and hadith. */
import { ic } from '../runtime/icons'
import { MOST_AYAT, sharing } from '../runtime/sharing'
import { keep, toast } from '../runtime/sheet'
import { store } from '../runtime/store'
import { ayatPlace, ayatText } from './item'

/** `r` is the reference shown under it, `g` its group. An ayah's text is never stored. */
export type Favourite = { id: string; r: string; g?: string } & (
  | { k: 'ayah'; s: number; a: number; b: number }
  | { k: 'hadith' | 'dhikr'; t: string }
)

type Passage = Extract<Favourite, { k: 'ayah' }>

/** Opens the designer on a passage of the Quran; a long surah begins with its first ayat, to be widened there. */
export function picturePassage({ s, a, b }: Passage) {
  if (b - a < MOST_AYAT) sharing.shareText(ayatText(s, a, b), ayatPlace(s, a, b), true)
  else sharing.shareAyah(s, a, a + 2)
}

/** Newest first. */
export function favs(): Favourite[] {
  const kept = store.get<unknown>('favs', [])
  return Array.isArray(kept) ? kept.filter(one => typeof one?.id === 'string') : []
}

export const isFav = (id: string) => favs().some(one => one.id === id)

const STAR = 'm12 3.5 2.6 5.4 5.9.8-4.3 4.2 1 5.9-5.2-2.8-5.2 2.8 1-5.9-4.3-4.2 5.9-.8z'

/** The star of a favourite, filled while it is one. */
export const starIco = (on: boolean) =>
  ic(`<path d="${STAR}" ${on ? 'style="color:var(--bronze);fill:currentColor;stroke:currentColor"' : ''}/>`)

/** The groups of those taken out since the app began: a star that is pressed again gives its favourite back to them. */
const groups: Record<string, string | undefined> = {}

/** Adds the record or takes it out, and tells whether it is a favourite now. */
export function toggleFav(record: Favourite) {
  const was = isFav(record.id)
  const others = favs().filter(one => one.id !== record.id)
  const g = favs().find(one => one.id === record.id)?.g
  if (!keep('favs', was ? others : [{ ...record, g: groups[record.id] }, ...others])) return was
  groups[record.id] = g
  toast(was ? 'أُزيلت من مفضلتي' : 'أُضيفت إلى مفضلتي ⭐')
  return !was
}
