/** The rules of tajweed that a word of the Mushaf holds, by one-letter codes, and their lessons. */

/** Each rule's name, and how it is said in Hafs. */
export const TJ: Record<string, [name: string, how: string]> = {
  w: ['همزة الوصل', 'لا تُنطق في وصل الكلام، وتُنطق عند البدء بها'],
  s: ['اللام الشمسية', 'تُدغم اللام في الحرف الذي بعدها فلا تُنطق'],
  n: ['المد الطبيعي', 'حركتان'],
  p: ['المد الجائز', 'المنفصل أربع أو خمس حركات، والعارض للسكون حركتان أو أربع أو ست'],
  o: ['المد الواجب المتصل', 'أربع أو خمس حركات'],
  l: ['المد اللازم', 'ست حركات لزومًا'],
  g: ['الغنة', 'النون والميم المشددتان: غنة بمقدار حركتين'],
  q: ['القلقلة', 'اضطراب الحرف الساكن من قطب جد حتى يُسمع له نبرة'],
  k: ['الإخفاء', 'النون الساكنة أو التنوين قبل حروف الإخفاء: صوت بين الإظهار والإدغام مع غنة حركتين'],
  K: ['الإخفاء الشفوي', 'الميم الساكنة قبل الباء: تُخفى مع غنة حركتين'],
  d: ['الإدغام بغنة', 'النون الساكنة أو التنوين قبل (ينمو): تُدغم مع غنة حركتين'],
  D: ['الإدغام بغير غنة', 'النون الساكنة أو التنوين قبل اللام والراء: تُدغم بلا غنة'],
  S: ['إدغام المثلين الصغير', 'الميم الساكنة قبل الميم: تُدغم مع غنة حركتين'],
  b: ['الإقلاب', 'النون الساكنة أو التنوين قبل الباء: تُقلب ميمًا مخفاة مع غنة'],
  j: ['إدغام المتجانسين', 'يُدغم الحرف في مجانسه المخرج'],
  r: ['إدغام المتقاربين', 'يُدغم الحرف في مقاربه'],
  x: ['حرف لا يُنطق', 'يُكتب ولا يُقرأ في الوصل'],
}

/** The lesson of each rule. */
export const TJ_CLS: Record<string, string> = {
  w: 'ham_wasl',
  s: 'laam_shamsiyah',
  n: 'madda_normal',
  p: 'madda_permissible',
  o: 'madda_obligatory',
  l: 'madda_necessary',
  g: 'ghunnah',
  q: 'qalaqah',
  k: 'ikhafa',
  K: 'ikhafa_shafawi',
  d: 'idgham_ghunnah',
  D: 'idgham_wo_ghunnah',
  S: 'idgham_shafawi',
  b: 'iqlab',
  j: 'idgham_mutajanisayn',
  r: 'idgham_mutaqaribayn',
  x: 'slnt',
}

/** The rules worth listening for. */
const TJ_KEY = 'olpgqkKdDSbjr'

/** A word's codes that are worth listening for. */
export const listenedFor = (codes: string) => [...codes].filter(code => TJ_KEY.includes(code))

/** For each ayah, "2:255", the codes of its words; null until they have come. */
export let HZJ: Record<string, string[] | undefined> | null = null

const optional = (file: string) =>
  fetch(file)
    .then(answer => (answer.ok ? answer.json() : null))
    .catch(() => null)

/** Brings `HZJ`. Without the file no word has a rule. */
export async function tjLoad() {
  HZJ ??= await optional('hztj.json')
}

export type Lessons = Record<string, { video?: string } | undefined>
let lessons: Promise<Lessons> | undefined

/** The lessons by their class; none without the file. */
export const tjLessons = () => (lessons ??= optional('hzlessons.json').then(file => file?.lessons ?? {}))

/** A word's rules as buttons. Given the word's index, they can be marked as said wrong. */
export function tjChips(codes: string, word?: number, marks?: Set<string>) {
  const chips = listenedFor(codes).map(code => {
    const [name, how] = TJ[code]
    const mark =
      word === undefined ? '' : `data-word="${word}" aria-pressed="${!!marks?.has(`${word}:${code}`)}"`
    return `<button type="button" class="chip" data-rule="${code}" title="${how}" ${mark}>${name}</button>`
  })
  return chips.length ? `<div class="chips">${chips.join('')}</div>` : ''
}
