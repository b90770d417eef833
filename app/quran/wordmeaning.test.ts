import { expect, test, vi } from 'vitest'
import { verse } from '../../tests/services'
import { withFiles, withQuran } from '../../tests/stand-in'
import { ghrbHTML, ghrbLoad, wordByWord, wordGharib } from './wordmeaning'
import { wordsOf } from './words'

const { search } = await withQuran()
const plain = (ayah: number) => search[ayah - 1][3].split(' ')
const line = (phrase: string, meaning: string) => `\uFD3F${phrase}\uFD3E${meaning}`

/** An ayah, the phrases that the book explains there, a word by its place, and which phrase is to explain it. */
const CASES: [why: string, ayah: string, phrases: string[], word: number, explained?: number][] = [
  ['a word that is also in another phrase', '109:6', ['لكم دينكم', 'لي دين'], 3, 1],
  ['a word whose letters another phrase has too', '30:30', ['فطرة الله', 'فطر الناس عليها'], 7, 1],
  ['a word of the same letters and other vowels', '10:35', ['يَهِدِّي'], 5],
  ['a word of the same letters and other vowels, behind a particle', '7:169', ['خَلْفٌ'], 0],
  ['letters inside another word', '33:33', ['الجاهلية الأولى'], 21],
  ['a particle inside another word', '3:19', ['الإسلام'], 10],
  ['a particle beside the word that a phrase explains', '17:23', ['لا تنهرهما', 'قولا كريما'], 19],
  ['a particle explained by itself', '78:1', ['عمّ'], 0, 0],
  ['a word explained twice, first alone', '3:140', ['قرح', 'قرح مثله'], 2, 0],
  ['a word explained twice, then in a phrase', '3:140', ['قرح', 'قرح مثله'], 6, 1],
  ['a phrase explained twice', '2:196', ['من الهدي', 'يبلغ الهدي', 'من الهدي'], 43, 2],
  ['a hard word of two letters', '22:27', ['فج عميق'], 12, 0],
  ['a phrase without the particle of the ayah', '103:3', ['تواصوا بالصبر'], 7, 0],
  ['a word with another ending', '2:10', ['مرض'], 5, 0],
  ['a word in another spelling', '2:255', ['لا يؤوده'], 45, 0],
  ['a phrase with a slip of the book', '2:228', ['ثلاث قروء'], 4, 0],
  ['a phrase whose hamza sits on another letter', '2:90', ['فباؤوا'], 20, 0],
  ['a word that is told where the book explains the command', '2:131', ['أسلِم'], 6],
  ['a word that is only akin', '28:63', ['أغوينا'], 11],
  ['a word that is theirs, where this one is yours', '5:5', ['طعام'], 10],
]

const book = {
  ...Object.fromEntries(
    CASES.map(([, ayah, phrases]) => [ayah, phrases.map((phrase, i) => line(phrase, `: ${i}`)).join('\n')]),
  ),
  '1:1': line(plain(1).join(' '), ' : <b>'),
  '2:78': [line('أميون', ': 0'), line('بروح القدس', ': 1')].join('\n'),
  '1:4': `${plain(4)[1]}: <out of form>\n\n${line(plain(4)[2], ': judgement')}`,
}
withFiles({ 'gharib.json': book })
await ghrbLoad()

test.each(CASES)('the meaning of %s (%s)', (_, ayah, phrases, word, explained) => {
  const [s, a] = ayah.split(':').map(Number)
  const meaning = explained === undefined ? '' : `<p><b>${phrases[explained]}</b>: ${explained}</p>`
  expect(wordGharib(s, a, word)).toBe(meaning)
})

test('a meaning is shown as text; a line out of form and an ayah without entry explain no word', () => {
  expect(wordGharib(1, 1, 1)).toBe(`<p><b>${plain(1).join(' ')}</b>: &lt;b&gt;</p>`)
  expect([wordGharib(1, 4, 1), wordGharib(1, 2, 0)]).toEqual(['', ''])
})

test('the list shows a line out of form as text, and says when an ayah has no entry', () => {
  expect(ghrbHTML(1, 4).match(/<li>.*?<\/li>/g)).toEqual([
    `<li>${plain(4)[1]}: &lt;out of form&gt;</li>`,
    `<li><b class="q">${plain(4)[2]}</b> judgement</li>`,
  ])
  expect(ghrbHTML(1, 2)).toContain('لا كلمات غريبة')
  // the book has a few lines under a neighbour of their ayah
  expect(ghrbHTML(2, 78).match(/<li>.*?<\/li>/g)).toEqual(['<li><b class="q">أميون</b> 0</li>'])
})

test.each([
  [1, 1],
  [2, 5],
  [2, 181],
  [37, 130],
])(
  'word by word, %i:%i has the Mushaf’s own words, however the service writes and divides them',
  async (s, a) => {
    const served = verse(s, a)
    vi.stubGlobal('fetch', async () => Response.json({ verse: served }))
    const list = (await wordByWord(s, a))!
    expect(list.map(([word]) => word)).toEqual(wordsOf(s, a))
    const meanings = served.words.slice(0, -1).map(({ translation }) => translation.text)
    expect(list.map(([, meaning]) => meaning).join(' ')).toBe(meanings.join(' '))
  },
)

test('an answer without any meaning isn’t kept, and the next one counts', async () => {
  const served = verse(112, 1)
  const empty = { words: served.words.map(word => ({ ...word, translation: { text: null } })) }
  vi.stubGlobal('fetch', async () => Response.json({ verse: empty }))
  const meanings = async () => (await wordByWord(112, 1))!.map(([, meaning]) => meaning)
  expect(await meanings()).toEqual(['', '', '', ''])
  vi.stubGlobal('fetch', async () => Response.json({ verse: served }))
  expect(await meanings()).toEqual(['meaning 1', 'meaning 2', 'meaning 3', 'meaning 4'])
})
