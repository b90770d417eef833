/** Reading the store by kind. A restored backup can hold anything: what is of another kind reads as absent. */
import { dayKey } from './days'
import { store } from './store'

export function storedRecord(key: string): Record<string, unknown> {
  const kept = store.get<unknown>(key, null)
  return kept && typeof kept === 'object' && !Array.isArray(kept) ? (kept as Record<string, unknown>) : {}
}

export function storedList(key: string): unknown[] {
  const kept = store.get<unknown>(key, null)
  return Array.isArray(kept) ? kept : []
}

/** The value if it is a number, for the fields of a stored record. */
export const numberOr = (value: unknown, fallback = 0) =>
  typeof value === 'number' && Number.isFinite(value) ? value : fallback

export const storedNumber = (key: string, fallback = 0) => numberOr(store.get<unknown>(key, null), fallback)

/** For a view's `moment`: the day, and what stands under these keys, which a second window may have changed. */
export const dayWith =
  (...keys: string[]) =>
  () =>
    dayKey() + JSON.stringify(keys.map(key => store.get<unknown>(key, null)))
