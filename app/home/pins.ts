/** The user's own sections, the mark on new ones, and those opened last. */
import { I, ic } from '../runtime/icons'
import type { ViewKey } from '../runtime/keys'
import { goBtn, SEC, type Section, type World } from '../runtime/sections'
import { store } from '../runtime/store'
import { storedList } from '../runtime/stored'

const NEW_SECS: ViewKey[] = ['tajweed', 'review', 'women']

/** A stored list of keys, each once. */
export const keysIn = (key: string) => [...new Set(storedList(key).filter(item => typeof item === 'string'))]

/** The sections that these keys name. */
export const sections = (keys: string[]) => keys.flatMap(key => SEC[key] ?? [])
export const sectionsOf = (w: World) => sections(w.l.map(([key]) => key))

/** The keys of the sections that the user pinned, in their order. */
export const mySecs = () => keysIn('mySecs').filter(key => SEC[key])

export const newTag = (key: ViewKey) =>
  NEW_SECS.includes(key) && !keysIn('seenSecs').includes(key)
    ? '<span class="badge t-rose newtag">جديد</span>'
    : ''

/** Runs at every show: a section once opened is no longer new, and stands first among the recent. */
export function markSeen(key: string) {
  if (!SEC[key]) return
  const seen = keysIn('seenSecs')
  if (!seen.includes(key)) store.set('seenSecs', [...seen, key])
  store.set('recentSecs', [key, ...keysIn('recentSecs').filter(k => k !== key)].slice(0, 4))
}

export const secIcon = (s: Pick<Section, 'i' | 'c'>) =>
  `<span class="ico secico t-${s.c}">${ic(I[s.i])}</span>`

export const tile = (s: Section) =>
  goBtn(s.k, `${secIcon(s)}<b>${s.n}${newTag(s.k)}</b><small>${s.d}</small>`, `card key t-${s.c}`)

/** Looks like a search box, and leads to the search. */
export const findBar = (text: string) => goBtn('find', `${ic(I.search)}<span>${text}</span>`, 'findbar')

export const pill = (s: Section) => goBtn(s.k, `${ic(I[s.i])}<span>${s.n}</span>`, `secpill t-${s.c}`)

export function recentHTML() {
  const recent = sections(keysIn('recentSecs'))
  return recent.length ? `<h3>آخر ما فتحته</h3><div class="pills">${recent.map(pill).join('')}</div>` : ''
}
