/** Fits minutes that a user has set beside a bare method to his mosques' table: he keeps the times that he chose. */
import { store } from '../runtime/store'
import { storedRecord } from '../runtime/stored'
import { city } from './city'
import { type Table, tableFor } from './tables'
import {
  besideTables,
  type Key,
  MINUTE,
  minutesKey,
  ownMethod,
  prAdj,
  reckon,
  rulesFor,
  SIX,
  TABLED,
} from './times'

/** The rule of the bare methods: in the far north each twilight takes a seventh of the night at most. */
const bare = (): Table => (Math.abs(city.lat) > 48 ? { night: [1 / 7, 1 / 7] } : {})

function chosenSchool() {
  // a chosen method has the earlier Asr
  if (ownMethod() && !store.get('prAsr', '')) store.set('prAsr', 'shafi')
  // where all else is automatic, it was a reset that stored the earlier Asr: nobody chose it
  const reset = ['prMethod', 'prHL', 'prRamIsha'].every(key => store.get<string>(key, '') === 'auto')
  if (reset && store.get<string>('prAsr', '') === 'shafi') store.drop('prAsr')
}

/**
 * How many minutes the table adds to a time at least, or takes from it, on the 15th of four winter months. What it changes
 * in a summer's short nights is no matter of minutes, and would put Fajr after dawn in Ramadan.
 */
function addedByTables() {
  const year = new Date().getFullYear()
  const days = [0, 1, 10, 11].map(month => new Date(year, month, 15, 12))
  const then = days.map(day => reckon(day, city, rulesFor(day, city, bare())))
  const now = days.map(day => reckon(day, city))
  return (key: Key) => {
    const minutes = days.map((_, n) => Math.round((+now[n][key] - +then[n][key]) / MINUTE))
    return Math.max(0, Math.min(...minutes)) + Math.min(0, Math.max(...minutes))
  }
}

export function followTables() {
  chosenSchool()
  const addedTo = addedByTables()
  const own = storedRecord('prAdj')
  for (const key of SIX.filter(prAdj)) {
    const added = addedTo(key)
    if (Math.abs(added) < 2) continue
    // what is left beside the table may be a minute of rounding: then the table is what the user was after
    const rest = prAdj(key) - added
    own[key] = Math.abs(rest) > 1 ? rest : 0
  }
  // minutes towards the later Asr have no use where the table has it
  if (own.asr && tableFor(city)?.hanafi && !store.get('prAsr', '')) own.asr = 0
  besideTables()
  const kept = Object.fromEntries(SIX.map(key => [minutesKey(key), own[key]]))
  if (SIX.some(prAdj) && !store.set('prAdj', kept)) store.drop(TABLED)
}
