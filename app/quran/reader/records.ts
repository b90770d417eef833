/** What a reader lays on the Mushaf: colours of ayat and words, the three ayah marks and the named marks. */
import { record, store } from '../../runtime/store'

/** The colours for ayat and words, each with its name for those who can't tell it by sight; stored as a place here. */
export const AYC: [colour: string, name: string][] = [
  ['#F2C25B', 'أصفر'],
  ['#7FCBA4', 'أخضر'],
  ['#A996F0', 'بنفسجي'],
  ['#F29BB0', 'زهري'],
  ['#8FC3F0', 'أزرق'],
  ['#F5A97A', 'برتقالي'],
  ['#B9D97F', 'أخضر فاتح'],
  ['#C9B8A6', 'بيج'],
]

export const colourOf = (index: unknown) => (AYC[Number(index)] ?? AYC[0])[0]

/** "s:a" → colour; "s:a:i" → colour of the i-th word. */
export const aycAll = () => record<number>('ayc', key => /^\d+:\d+$/.test(key))
/** The coloured words, by "surah:ayah:word". */
export const wdcAll = () => record<number>('wdc', key => /^\d+:\d+:\d+$/.test(key))

type AyahMark = { s: number; a: number; p: number; t: number }
/** The fixed marks that can be put on an ayah. */
export const AKM: [key: string, name: string, description: string, colour: string][] = [
  ['read', 'علامة القراءة', 'وقفت هنا في القراءة', '#C2415B'],
  ['hifz', 'علامة الحفظ', 'وصلت هنا في الحفظ', '#E0892B'],
  ['rev', 'علامة المراجعة', 'أراجع من هنا', '#3F9D6B'],
]
export const NAMED_COLOUR = '#7C6BD6'

const upTo = (n: unknown, most: number) => Number.isInteger(n) && Number(n) >= 1 && Number(n) <= most

/** Where each fixed mark stands. */
export const akmAll = () =>
  record<AyahMark | undefined>('akm', (_, at) => upTo(at?.s, 114) && upTo(at?.a, 286) && upTo(at?.p, 604))

export type NamedMark = { n: string; p: number; s?: number; a?: number }

/** The name of the quick bookmark among the named marks. */
export const MY_MARK = 'علامتي'

/** The user's named marks, newest first. An old quick bookmark becomes the first of them. */
export function rMarks(): NamedMark[] {
  const kept = store.get<unknown>('marks', null)
  if (Array.isArray(kept)) return kept.filter(one => typeof one?.n === 'string' && upTo(one.p, 604))
  const bookmark = store.get<unknown>('bookmark', null)
  const marks = upTo(bookmark, 604) ? [{ n: MY_MARK, p: bookmark as number }] : []
  store.set('marks', marks)
  return marks
}
