/** The tasbih's phrases and where its count stands. */
import { store } from '../runtime/store'
import { numberOr, storedRecord } from '../runtime/stored'

/** The phrases of the tasbih. */
export const TZ = [
  'سُبْحَانَ اللَّهِ',
  'الْحَمْدُ لِلَّهِ',
  'لَا إِلَهَ إِلَّا اللَّهُ',
  'اللَّهُ أَكْبَرُ',
  'أَسْتَغْفِرُ اللَّهَ',
  'سُبْحَانَ اللَّهِ وَبِحَمْدِهِ',
  'سُبْحَانَ اللَّهِ الْعَظِيمِ وَبِحَمْدِهِ',
  'لَا حَوْلَ وَلَا قُوَّةَ إِلَّا بِاللَّهِ',
  'اللَّهُمَّ صَلِّ عَلَى مُحَمَّدٍ',
]

/** The phrase of `TZ` that plants a palm. */
export const PALM_PHRASE = 6

export const TARGETS = [33, 100, 500, 1000]

/** `i` is the phrase; `count` runs up to `target`, and then one more of the `rounds` is complete. */
type Beads = { i: number; target: number; count: number; rounds: number }

const below = (value: unknown, limit: number) =>
  Number.isInteger(value) && numberOr(value) >= 0 && numberOr(value) < limit ? numberOr(value) : 0

function read(): Beads {
  const kept = storedRecord('tz')
  const target = TARGETS.find(one => one === kept.target) ?? TARGETS[0]
  return {
    i: below(kept.i, TZ.length),
    target,
    count: below(kept.count, target),
    rounds: below(kept.rounds, Number.MAX_SAFE_INTEGER),
  }
}

/** The record that a full store had no room for. */
let homeless: Beads | undefined

/** The tasbih's record. Another window may count on it too, so it is read anew each time. */
export const tz = (): Readonly<Beads> => homeless ?? read()

export function setTz(change: Partial<Beads>) {
  const beads = { ...tz(), ...change }
  homeless = store.set('tz', beads) ? undefined : beads
}

/** A palm planted in the garden moves the tasbih too, while that stands on the same phrase. It completes no round. */
export function tzFollow() {
  const { i, count, target } = tz()
  if (i === PALM_PHRASE) setTz({ count: (count + 1) % target })
}
