/** Who has set minutes by hand goes on seeing the times that he chose, also once another timetable counts. */
import { store } from '../runtime/store'
import { storedRecord } from '../runtime/stored'
import { city } from './city'
import * as regions from './regions'
import { type Table, tableFor } from './tables'
import {
  besideTables,
  type Key,
  MINUTE,
  ownMethod,
  prAdj,
  prTable,
  reckon,
  rulesFor,
  SIX,
  TABLED,
} from './times'

/** The timetables of 2026, as the minutes stood beside them. */
const TABLES_2026 = new Map<string, Table[]>(
  Object.entries({
    مصر: [{ sun: [19.5, 17.5] }],
    السعودية: [{ sun: [18.5, 90], add: [0, -1, 0, 0, 0, 0], up: true }],
    الإمارات: [{}],
    الكويت: [{}],
    قطر: [{ sun: [18, 90], add: [-1, 0, 0, 0, 2, 0] }],
    البحرين: [{ by: 'bahrain', sun: [18, 18], add: [-1, -1, 1, 0, 0, 0] }],
    عُمان: [{ by: 'oman', sun: [18, 18], add: [0, 0, 5, 5, 5, 0] }],
    اليمن: [{ by: 'aden', sun: [16.5, 17], add: [0, 0, 2, 0, 0, 0], up: true, in: [[12.78, 45.04, 60]] }],
    الأردن: [{ sun: [18, 18], add: [-1, -7, 0, 0, 6, 0], up: true }],
    فلسطين: [{ by: 'aqsa', sun: [18, 18], add: [-1, -3, 0, 0, 6, 0] }],
    لبنان: [{ by: 'lebanon', sun: [19.5, 17.5], add: [0, 0, 0, -1, 4, 0] }],
    العراق: [{ by: 'iraq', sun: [18, 17], add: [0, -1, 5, 3, 3, 0] }],
    تونس: [{ sun: [18, 18], add: [-1, -1, 7, 0, 3, 1] }],
    الجزائر: [{ sun: [18, 17], add: [1, 0, 0, 1, 4, 1], up: true }],
    'المملكة المغربية': [{}],
    'الصحراء الغربية': [{}],
    موريتانيا: [{ by: 'mauritania', sun: [19.5, 17.5], add: [0, 0, 0, 0, 3, 0] }],
    السنغال: [{ by: 'cerfi', sun: [18, 60], add: [-2, 0, 1, 1, 1, 0], up: true }],
    تركيا: [{}],
    إيران: [{}],
    باكستان: [{ hanafi: true }],
    أفغانستان: [{ hanafi: true }],
    الهند: [{ in: regions.KERALA }, { hanafi: true }],
    طاجيكستان: [{ hanafi: true }],
    بنغلاديش: [{ by: 'dhaka', sun: [18, 18], add: [1, 0, 3, 0, 4, 2], hanafi: true }],
    أوزبكستان: [{ by: 'islomUz', sun: [15.6, 15.3], add: [0, 0, 0, 0, 4, 0], hanafi: true }],
    كازاخستان: [{ by: 'kazakhstan', sun: [15, 15], add: [0, -3, 3, 3, 3, 0], hanafi: true }],
    قيرغيزستان: [{ by: 'kyrgyzstan', sun: [18, 16], add: [0, 0, 0, 2, 7, 0], hanafi: true }],
    سريلانكا: [{ by: 'ceylon', sun: [20, 18], add: [0, 0, 1, 1, 1, 0], up: true }],
    المالديف: [{ by: 'male', sun: [19, 19], add: [0, -2, 4, 1, 2, 0] }],
    إندونيسيا: [{ sun: [20, 18], add: [2, -4, 3, 2, 3, 2], up: true }],
    ماليزيا: [
      { sun: [18, 18], add: [0, -2, 1, 0, 0, 0], up: true, in: [[3.14, 101.43, 60]], at: [3.14, 101.43] },
      { sun: [18, 18], add: [0, -1, 1, 0, 0, 0], up: true },
    ],
    سنغافورة: [{}],
    روسيا: [{ sun: [18, 15], add: [0, -5, 5, 0, 4, 0] }],
    بلجيكا: [{ by: 'belgium', sun: [18, 18], add: [0, -2, 0, 1, 2, 0] }],
    'البوسنة والهرسك': [{ by: 'bosnia', sun: [19, 17], add: [0, -7, 1, 0, 6, 0], from: [43.85, 18.36] }],
  } satisfies Record<string, Table[]>),
)

/** Without a table the far north had a seventh of the night. */
const bare = (): Table => (Math.abs(city.lat) > 48 ? { night: [1 / 7, 1 / 7] } : {})

/** From the first version on, whose times were those of the bare methods. */
function chosenSchool() {
  // a chosen method brought the earlier Asr with it
  if (ownMethod() && !store.get('prAsr', '')) store.set('prAsr', 'shafi')
  // the way back to the original settings left the earlier Asr behind, which nobody had chosen
  const reset = ['prMethod', 'prHL', 'prRamIsha'].every(key => store.get<string>(key, '') === 'auto')
  if (reset && store.get<string>('prAsr', '') === 'shafi') store.drop('prAsr')
}

/**
 * By how many minutes a time comes later than by that timetable, all winter long: then every twilight is its own. What a
 * summer's short nights change is no matter of minutes, and would put Fajr after dawn in Ramadan.
 */
function addedTo(table: Table) {
  const year = new Date().getFullYear()
  const days = [0, 1, 10, 11].map(month => new Date(year, month, 15, 12))
  const then = days.map(day => reckon(day, city, rulesFor(day, city, table)))
  const now = days.map(day => reckon(day, city))
  return (key: Key) => {
    const minutes = days.map((_, n) => Math.round((+now[n][key] - +then[n][key]) / MINUTE))
    return Math.max(0, Math.min(...minutes)) + Math.min(0, Math.max(...minutes))
  }
}

export function followTables() {
  const known = store.get<unknown>(TABLED, false)
  // at first they counted while the method was automatic, then also for the method that is their own
  const beside = known === 2 || (!!known && !ownMethod())
  if (!beside) chosenSchool()

  const before = beside ? tableFor(city, TABLES_2026) : undefined
  const since = addedTo((prTable() && before) ?? bare())
  const own = storedRecord('prAdj')
  for (const key of SIX.filter(prAdj)) {
    const added = since(key)
    if (Math.abs(added) < 2) continue
    // what is left beside the table may be a minute of rounding: then the table is what the user was after
    const rest = prAdj(key) - added
    own[key] = Math.abs(rest) > 1 ? rest : 0
  }
  // minutes towards the later Asr have no use once it has come
  const came = tableFor(city)?.hanafi && !before?.hanafi && !store.get('prAsr', '')
  if (came && own.asr) own.asr = 0
  besideTables()
  if (SIX.some(prAdj) && !store.set('prAdj', own)) store.set(TABLED, known)
}
