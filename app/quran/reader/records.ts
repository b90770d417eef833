/** What a reader lays on the Mushaf: colours of ayat and words, the three ayah marks and the named marks. */
import { store } from '../../runtime/store'

export const AYC = ['#F2C25B', '#7FCBA4', '#A996F0', '#F29BB0', '#8FC3F0', '#F5A97A', '#B9D97F', '#C9B8A6']

export const colourOf = (index: unknown) => AYC[Number(index)] ?? AYC[0]

type Colours = Record<string, number>
const record = (key: string) => {
  const kept = store.get<unknown>(key, {})
  return kept && typeof kept === 'object' ? (kept as Record<string, unknown>) : {}
}

/** "s:a" → colour; "s:a:i" → colour of the i-th word. */
export const aycAll = () => record('ayc') as Colours
export const wdcAll = () => record('wdc') as Colours

export type AyahMark = { s: number; a: number; p: number; t: number }
export const AKM: [key: string, name: string, description: string, colour: string][] = [
  ['read', 'علامة القراءة', 'وقفت هنا في القراءة', '#C2415B'],
  ['hifz', 'علامة الحفظ', 'وصلت هنا في الحفظ', '#E0892B'],
  ['rev', 'علامة المراجعة', 'أراجع من هنا', '#3F9D6B'],
]
export const NAMED_COLOUR = '#7C6BD6'

export const akmAll = () => record('akm') as Record<string, AyahMark | undefined>

export type NamedMark = { n: string; p: number; s?: number; a?: number }

const isPage = (p: unknown) => Number.isInteger(p) && Number(p) >= 1 && Number(p) <= 604

/** The user's named marks, newest first. An old quick bookmark becomes the first of them. */
export function rMarks(): NamedMark[] {
  const kept = store.get<unknown>('marks', null)
  if (Array.isArray(kept)) return kept.filter(one => typeof one?.n === 'string' && isPage(one.p))
  const bookmark = store.get<unknown>('bookmark', null)
  const marks = isPage(bookmark) ? [{ n: 'علامتي', p: bookmark as number }] : []
  store.set('marks', marks)
  return marks
}
