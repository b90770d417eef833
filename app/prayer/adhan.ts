/** The call to prayer from the page itself, where no desktop program calls; and the voices' previews. */
import { dayKey, now } from '../runtime/days'
import { cur } from '../runtime/router'
import { noteBox } from '../runtime/sheet'
import { store } from '../runtime/store'
import { city, FARD, type Prayer, prayerName, T } from './clock'
