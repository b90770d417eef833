/** Who the app speaks to. */
import { keep } from './sheet'
import { store } from './store'

export type Profile = { name: string; g: '' | 'm' | 'f' }

export const NAME_LENGTH = 30

export function profile(): Profile {
  const kept = store.get<Partial<Profile> | null>('profile', null)
  return {
    name: typeof kept?.name === 'string' ? kept.name.slice(0, NAME_LENGTH) : '',
    g: kept?.g === 'm' || kept?.g === 'f' ? kept.g : '',
  }
}

export const setProfile = (change: Partial<Profile>) => keep('profile', { ...profile(), ...change })

/** The name that the user gave, or nothing. */
export const pname = () => profile().name.trim()

/** The form that fits the user's gender; masculine when it was never chosen. */
export const GN = (m: string, f: string) => (profile().g === 'f' ? f : m)
/** Whether the user is a woman. */
export const isF = () => profile().g === 'f'

/** The days-of-excuse mode with its first day; nothing while it is off. */
export function udhr(): { since: string } | undefined {
  const kept = isF() ? store.get<{ since?: unknown } | null>('udhr', null) : null
  return typeof kept?.since === 'string' ? { since: kept.since } : undefined
}
