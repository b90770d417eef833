/** What must hold before a word of the Quran reaches the app. Each fault names its ayah or page. */
import type { Layout, Quran } from '../../app/quran/model'
import { RUB, SAJ } from '../../app/quran/tables'
import { toAI } from '../../app/runtime/text'
import type { Surah } from './text'
import { WORDS } from './words'

function must(holds: boolean, fault: string) {
  if (!holds) throw new Error(fault)
}

export function check(surahs: Surah[], layout: Layout, quran: Quran) {
  checkLines(layout)
  checkText(surahs, quran)
  checkSigns(quran)
  const words = layout
    .flat()
    .flatMap(([, words]) => (Array.isArray(words) ? words.filter(([, , , end]) => !end) : []))
  must(words.length === WORDS, `${words.length} words in place of ${WORDS}`)
}

/** Pages 1 and 2 have eight lines, all others fifteen; none is missing. */
function checkLines(layout: Layout) {
  must(layout.length === 604, `${layout.length} pages`)
  layout.forEach((lines, i) => {
    const numbers = lines.map(([line]) => line).join()
    const wanted = Array.from({ length: i < 2 ? 8 : 15 }, (_, line) => line + 1).join()
    must(numbers === wanted, `page ${i + 1} has the lines ${numbers}`)
  })
}

/** Every ayah in its turn, whole, on one page, and the page and search rows tell the same. */
function checkText(surahs: Surah[], quran: Quran) {
  const rows = quran.pages.flatMap((ayat, i) => ayat.map(ayah => [i + 1, ...ayah] as const))
  const ayat = surahs.flatMap((surah, i) =>
    surah.ayat.map((words, j) => [i + 1, j + 1, words.join(' ')] as const),
  )
  must(surahs.length === 114 && ayat.length === 6236, `${surahs.length} surahs, ${ayat.length} ayat`)
  ayat.forEach(([surah, ayah, text], i) => {
    const key = `${surah}:${ayah}`
    const [page, s, a, , , found] = rows[i] ?? []
    must(s === surah && a === ayah, `${key} is not in its place, or on two pages`)
    must(found === `${text}\u00A0${toAI(ayah)}`, `${key}: the words on the lines are not its text`)
    must(quran.search[i].slice(0, 3).join() === [surah, ayah, page].join(), `${key} is not in the search`)
    must(/^[ء-غف-ي ]+$/.test(quran.search[i][3]), `${key}: marks are left in "${quran.search[i][3]}"`)
  })
  must(rows.length === ayat.length, `${rows.length} ayat on the pages`)
}

/** The signs in the text stand where the app's tables have quarters and sajdahs. */
function checkSigns(quran: Quran) {
  const withSign = (sign: string) =>
    quran.pages.flatMap(ayat =>
      ayat.filter(([, , , , text]) => text.includes(sign)).map(([s, a]) => `${s}:${a}`),
    )
  const same = (what: string, a: string[], b: string[]) => {
    const odd = a.find(key => !b.includes(key)) ?? b.find(key => !a.includes(key))
    must(!odd, `${odd}: ${what} in the text or the table only`)
  }
  const quarters = RUB.map(n => quran.search[n - 1].slice(0, 2) as [number, number])
  const opening = quarters.filter(([, ayah]) => ayah === 1)
  must(opening.length === 41, `${opening.length} quarters open a surah`)
  const inside = quarters.filter(([, ayah]) => ayah > 1)
  same(
    'a quarter',
    inside.map(key => key.join(':')),
    withSign('۞'),
  )
  same(
    'a sajdah',
    SAJ.map(key => key.join(':')),
    withSign('۩'),
  )
}
