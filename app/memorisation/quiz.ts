/** Questions drawn from what the user has memorised. */
import { type Ayah, ayahText } from '../quran/ayat'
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

/** What the plans hold as memorised, each ayah once; without any, the surahs under review. */
function pool() {
  const single = hp()
  const known = [...(single ? hpKnown(single) : []), ...plKnown()]
  if (!known.length) return Object.keys(revList()).flatMap(surah => hpSeq(+surah, +surah))
  return [...new Map(known.map(ayah => [String(ayah), ayah])).values()]
}

const chance = (below: number) => Math.floor(Math.random() * below)
const textOf = (ayah: Ayah) => ayahText(...ayah).replace(/^۞\s/, '')
const wordsOf = (ayah: Ayah) => textOf(ayah).split(/\s+/)

/** The answer and two of the others. Texts that differ only in their marks can't be told apart, and count as one. */
function withOptions(question: Omit<Asked, 'opts'>, others: string[]): Asked[] {
  const wrong = new Map(shuffle(others).map(text => [norm(text), text]))
  wrong.delete(norm(question.ans))
  return wrong.size < 2
    ? []
    : [{ ...question, opts: shuffle([question.ans, ...[...wrong.values()].slice(0, 2)]) }]
}

function completing(source: Ayah[]) {
  const long = source.filter(ayah => wordsOf(ayah).length >= 4)
  const y = long[chance(long.length)]
  if (!y) return []
  const words = wordsOf(y)
  const n = Math.min(3, Math.floor(words.length / 3))
  const endings = source.map(wordsOf).flatMap(other => (other.length > n ? other.slice(-n).join(' ') : []))
  return withOptions(
    { t: 'c', y, stem: words.slice(0, -n).join(' '), ans: words.slice(-n).join(' ') },
    endings,
  )
}

function following(source: Ayah[]) {
  const at = chance(source.length - 1)
  const [y, next] = source.slice(at)
  if (next[0] !== y[0] || next[1] !== y[1] + 1) return []
  const others = source.map(textOf).filter(text => text !== textOf(y))
  return withOptions({ t: 'n', y, stem: textOf(y), ans: textOf(next) }, others)
}

/** Up to five questions and one to reflect on; null when too little is memorised. */
export function hqBuild(): Question[] | null {
  const source = pool().slice(-NEWEST)
  if (source.length < FEWEST) return null
  const asked = [completing, completing, completing, following, following].flatMap(make => make(source))
  return [...shuffle(asked), { t: 'r', y: source[chance(source.length)] }]
}
