/** What only its own day reads goes when that day is long past: after years it would be most of the store. */
import { addDay, DAY, dayKey, isDayKey, now } from './days'
import { whenIdle } from './load'
import { store, storedKeys } from './store'

/** How the keys begin of entries that belong to a day, which follows in the key. */
export const daily: string[] = []

/** A clock that was set wrong for a while takes nothing along. */
const KEPT = 90
const STEP = 20

async function dropPassed() {
  const first = dayKey(addDay(now(), -KEPT))
  const passed = (key: string) =>
    daily.some(start => {
      const day = key.startsWith(start) && key.slice(start.length, start.length + first.length)
      return isDayKey(day) && day < first
    })
  const old = storedKeys('').filter(passed)
  const steps = Array.from({ length: Math.ceil(old.length / STEP) }, (_, i) =>
    old.slice(i * STEP, (i + 1) * STEP),
  )
  await whenIdle(steps.map(keys => async () => keys.forEach(store.drop)))
}

export function start() {
  void whenIdle([dropPassed])
  setInterval(() => whenIdle([dropPassed]), DAY)
}
