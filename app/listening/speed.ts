/** How fast a recitation may be played. */
import { storedNumber } from '../runtime/stored'

export const RATES = [0.75, 1, 1.25, 1.5]

/** An element throws at a speed that it can't play, so only these are taken from the store. */
export const storedRate = (key: string) => RATES.find(rate => rate === storedNumber(key)) ?? 1
