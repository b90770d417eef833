/** Questions on one surah, made anew from its text for every test. */
import { MADANI } from '../quran/ayat'
import { Q, surahAyat } from '../quran/model'
import type { Question } from '../runtime/quizbanks'
import { norm, shuffle } from '../runtime/text'
import { anyOf, fitting, quoted, sqQv, threeOthers, wordsOf } from './drawing'

/** A word that may be hidden: one that carries a sign of pause or prostration would give itself away. */
const sqWord = (word: string) =>
  /[\u0621-\u064A\u0671]/.test(word) && !/[\u06D6-\u06DC\u06DE\u06E9]/.test(word) && norm(word).length >= 2

/** The first k words. */
function sqHead(text: string, k: number) {
  const words = wordsOf(text)
  return words.length > k ? `${words.slice(0, k).join(' ')} …` : words.join(' ')
}

/** The last k words. */
function sqTail(text: string, k: number) {
  const words = wordsOf(text)
  return words.length > k ? `… ${words.slice(-k).join(' ')}` : words.join(' ')
}

/** The surah's number, its ayat, and the first ayat of the surahs around it. */
type Surah = { n: number; ayat: string[]; near: string[] }

/** A maker gives nothing where the surah has no such question. */
type Maker = (surah: Surah) => Question | undefined

const textsOf = (n: number) => surahAyat(n).map(([, text]) => text)
const anyPlace = (count: number) => Math.floor(Math.random() * count)
const kicker = (text: string) => `<span>${text}</span>`
const opening = (text: string) => sqHead(text, 7)

function ofTexts(question: string, right: string, candidates: string[]): Question | undefined {
  // a text that breaks off reads like the same words standing whole
  const whole = (text: string) => text.replace(/ …$/, '')
  const others = threeOthers(whole(right), candidates.map(whole))
  const shown = others?.map(other => candidates.find(text => whole(text) === other)!)
  return shown && [question, [right, ...shown].map(sqQv)]
}

function ofNumbers(question: string, right: number, [least, most, step = 1]: number[]): Question | undefined {
  const others = shuffle([-3, -2, -1, 1, 2, 3])
    .map(steps => right + steps * step)
    .filter(value => value >= least && value <= most)
  return others.length < 3 ? undefined : [question, [right, ...others.slice(0, 3)].map(String)]
}

const missingWord: Maker = ({ ayat, near }) => {
  const all = ayat.map(wordsOf)
  const long = all.filter(words => words.length >= 4 && words.length <= 30 && words.some(sqWord))
  if (!long.length) return
  const words = anyOf(long)
  const hidden = anyOf([...words.keys()].filter(i => sqWord(words[i])))
  const right = fitting(all, words, hidden)
  const candidates = [...shuffle(all.flat()), ...shuffle(near.flatMap(wordsOf))].filter(
    word => sqWord(word) && !right.has(norm(word)),
  )
  const question = kicker(`أكمل الكلمة الناقصة · الآية ${all.indexOf(words) + 1}`) + quoted(words, hidden)
  return ofTexts(question, words[hidden], candidates)
}

/** Whether what is shown of an ayah returns in its surah: then only its number would tell which is meant. */
function returns(ayat: string[], i: number, show: (text: string) => string) {
  const shown = norm(show(ayat[i]))
  return ayat.some((text, k) => k !== i && norm(show(text)) === shown)
}

function neighbour({ ayat, near }: Surah, title: string, steps: 1 | -1, show: (text: string) => string) {
  const shown = anyPlace(ayat.length - 1) + (steps < 0 ? 1 : 0)
  if (returns(ayat, shown, show)) return
  const asked = shown + steps
  const question = `${kicker(title)}${quoted([show(ayat[shown])])}<span class="ref">الآية ${shown + 1}</span>`
  const rest = ayat.filter((_, i) => i !== shown && i !== asked)
  return ofTexts(question, opening(ayat[asked]), [...shuffle(rest), ...shuffle(near)].map(opening))
}

const nextAyah: Maker = surah => neighbour(surah, 'ما الآية التي تليها؟', 1, text => sqTail(text, 14))

const previousAyah: Maker = surah => neighbour(surah, 'ما الآية التي قبلها؟', -1, text => sqHead(text, 14))

const ayahNumber: Maker = ({ ayat }) => {
  const show = (text: string) => sqHead(text, 16)
  const i = anyPlace(ayat.length)
  if (returns(ayat, i, show)) return
  return ofNumbers(kicker('ما رقم هذه الآية في السورة؟') + quoted([show(ayat[i])]), i + 1, [1, ayat.length])
}

const firstOrLast: Maker = ({ n }) => {
  const [title, at] = anyOf([
    ['ما أول آية في السورة؟', 0],
    ['ما آخر آية في السورة؟', -1],
  ] as const)
  const of = (surah: number) => opening(textsOf(surah).at(at)!)
  // the first ayah of the first surah is said before the others, too
  const others = shuffle(Q!.surahs.map(([surah]) => surah).filter(surah => surah !== n && surah > 1))
  return ofTexts(kicker(title), of(n), others.slice(0, 8).map(of))
}

function facts({ n }: Surah): (Question | undefined)[] {
  const [, , count, page, juz] = Q!.surahs[n - 1]
  const places = MADANI.includes(n) ? ['مدنية', 'مكية'] : ['مكية', 'مدنية']
  const countStep = count > 60 ? 5 : count > 20 ? 2 : 1
  return [
    ofNumbers('<span class="ofcount">كم عدد آيات السورة؟</span>', count, [3, 286, countStep]),
    ofNumbers(kicker('ما ترتيب السورة في المصحف؟'), n, [1, 114]),
    [kicker('هل السورة مكية أم مدنية؟'), places, 'بحسب ما في مصحف المدينة النبوية.'],
    ofNumbers(kicker('في أي جزء تبدأ السورة؟'), juz, [1, 30]),
    ofNumbers(kicker('في أي صفحة تبدأ السورة في مصحف المدينة؟'), page, [1, 604, page > 20 ? 4 : 1]),
  ]
}

const BY_CHANCE = [missingWord, missingWord, missingWord, nextAyah, nextAyah, previousAyah, ayahNumber]

/** Up to `want` questions on surah n; a short surah may give fewer. */
export function surahQs(n: number, want: number): Question[] {
  const around = [n - 1, n + 1, n - 2, n + 2, n - 3, n + 3].filter(other => other >= 1 && other <= 114)
  const surah = { n, ayat: textsOf(n), near: around.flatMap(other => textsOf(other).slice(0, 10)) }
  const questions = new Map<string, Question>()
  // an ayah that returns would else be asked about twice, under another number
  const add = (question?: Question) =>
    question && questions.set(question[0].replace(/الآية \d+/, ''), question)
  for (const fact of shuffle(facts(surah)).slice(0, 2)) add(fact)
  add(firstOrLast(surah))
  for (let tries = 0; tries < 90 && questions.size < want; tries++) add(anyOf(BY_CHANCE)(surah))
  return shuffle([...questions.values()]).slice(0, want)
}
