/** Where each reading stands. Each has an entry of its own, so that two windows don't write over one another's. */
import { record, store } from '../runtime/store'
import { PAGES } from './reader/state'

/**
 * A reading's page, and the one at which it began, where that is known; `was` is where it stood before somebody leafed
 * far on, until it is read on from there.
 */
export type Standing = { p: number; from?: number; was?: number }

export const isPage = (p: unknown): p is number => Number.isInteger(p) && Number(p) >= 1 && Number(p) <= PAGES

/** Once a single record held the pages of all readings. What it says counts until a reading moves. */
const old = () => record<number>('positions', (_, p) => isPage(p))

/** Nothing for a reading that hasn't begun. */
export function standing(key: string): Standing | undefined {
  const { p, from, was } = store.get<Partial<Standing> | null>(`at:${key}`, null) ?? {}
  if (isPage(p)) return { p, ...(isPage(from) && { from }), ...(isPage(was) && { was }) }
  const pages = old()
  return Object.hasOwn(pages, key) ? { p: pages[key] } : undefined
}

export const stand = (key: string, at: Standing) => store.set(`at:${key}`, at)

export function leave(key: string) {
  const { [key]: _, ...others } = old()
  store.set('positions', others)
  store.drop(`at:${key}`)
}
