/** Questions drawn from what the user has memorised. */
import { type Ayah, quoted } from '../quran/ayat'
import { Q } from '../quran/model'
import { norm, shuffle } from '../runtime/text'
import { hpKnown } from './known'
import { plKnown } from './plans'
import { hpSeq } from './portions'
import { revList } from './review'
import { hp } from './single'

/** About the ayah `y`: complete it (`c`), name the next one (`n`), or reflect on it (`r`). */
export type Question = Asked | { t: 'r'; y: Ayah }
export type Asked = { t: 'c' | 'n'; y: Ayah; stem: string; ans: string; opts: string[] }

const NEWEST = 60
const FEWEST = 4

/** What the plans hold as memorised, each ayah once, where it was last done; without any, the surahs under review. */
function pool() {
  const single = hp()
  const known = [...(single ? hpKnown(single) : []), ...plKnown()]
  if (!known.length) return Object.keys(revList()).flatMap(surah => hpSeq(+surah, +surah))
  return [...new Map(known.toReversed().map(ayah => [String(ayah), ayah])).values()].toReversed()
}

const textOf = (ayah: Ayah) => quoted(...ayah)
const wordsOf = (ayah: Ayah) => textOf(ayah).split(/\s+/)

/** Every ayah, folded. */
let everyAyah: string[] | undefined
const quran = () => (everyAyah ??= Q!.pages.flat().map(([s, a]) => norm(textOf([s, a]))))

/** The answer and two of the others. Texts that differ only in their marks can't be told apart, and count as one. */
function withOptions(question: Omit<Asked, 'opts'>, others: string[]): Asked[] {
  const wrong = new Map(shuffle(others).map(text => [norm(text), text]))
  wrong.delete(norm(question.ans))
  return wrong.size < 2
    ? []
    : [{ ...question, opts: shuffle([question.ans, ...[...wrong.values()].slice(0, 2)]) }]
}

/** An ayah to be completed. What ends another ayah that begins with the same words would be right, too. */
function completing(y: Ayah, source: Ayah[]) {
  const words = wordsOf(y)
  const n = Math.min(3, Math.floor(words.length / 3))
  const stem = words.slice(0, -n).join(' ')
  const begun = `${norm(stem)} `
  const rests = quran().flatMap(text => (text.startsWith(begun) ? text.slice(begun.length) : []))
  const endings = source.map(wordsOf).flatMap(other => (other.length > n ? other.slice(-n).join(' ') : []))
  return withOptions(
    { t: 'c', y, stem, ans: words.slice(-n).join(' ') },
    endings.filter(ending => !rests.some(rest => rest.startsWith(norm(ending)))),
  )
}

/** What follows an ayah. One that returns in the Quran is not asked about: each time another follows. */
function following(y: Ayah, source: Ayah[]) {
  const stem = textOf(y)
  if (quran().filter(text => text === norm(stem)).length > 1) return []
  const others = source.map(textOf).filter(text => text !== stem)
  return withOptions({ t: 'n', y, stem, ans: textOf([y[0], y[1] + 1]) }, others)
}

/** Up to five questions, none of them twice, and one to reflect on; null when too little is memorised. */
export function hqBuild(): Question[] | null {
  const source = pool().slice(-NEWEST)
  if (source.length < FEWEST) return null
  const long = source.filter(ayah => wordsOf(ayah).length >= 4)
  const followed = source.filter(([s, a], i) => source[i + 1]?.[0] === s && source[i + 1][1] === a + 1)
  const draw = (make: typeof completing, from: Ayah[], most: number) => {
    const drawn = new Map<string, Asked>()
    for (const y of from) {
      if (drawn.size === most) break
      for (const question of make(y, source)) drawn.set(norm(question.stem), question)
    }
    return [...drawn.values()]
  }
  const next = draw(following, shuffle(followed), 2)
  // whoever reads an ayah in one question could complete it in another
  const isRead = ([s, a]: Ayah) => next.some(({ y }) => y[0] === s && (y[1] === a || y[1] === a - 1))
  const unread = shuffle(long).sort((one, other) => Number(isRead(one)) - Number(isRead(other)))
  const asked = [...draw(completing, unread, 3), ...next]
  return asked.length ? [...shuffle(asked), { t: 'r', y: shuffle(source)[0] }] : null
}
