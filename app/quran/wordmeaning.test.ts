import { expect, test } from 'vitest'
import { withFiles, withQuran } from '../../tests/stand-in'
import { ghrbHTML, ghrbLoad, wordGharib } from './wordmeaning'

const { pages, search } = await withQuran()
const printed = (ayah: number) => pages[0][ayah - 1][4].split(/\s/)
const plain = (ayah: number) => search[ayah - 1][3].split(' ')
const line = (phrase: string, meaning: string) => `\uFD3F${phrase}\uFD3E${meaning}`

const book = {
  '1:1': [
    line(plain(1).slice(0, 2).join(' '), ' : first <b>'),
    line(plain(1)[1], 'second'),
    line(plain(1)[2], ': third'),
  ].join('\n'),
  '1:4': `${plain(4)[1]}: <out of form>\n\n${line(plain(4)[2].slice(2), ': bare')}`,
  '1:7': line(plain(7)[0], ': path'),
  '1:6': line(plain(6)[1].slice(0, 2), ': two letters'),
}
withFiles({ 'gharib.json': book })
await ghrbLoad()

test.each([
  ['in the Mushaf’s spelling', 1, 2, `<b>${plain(1)[2]}</b>: third`],
  [
    'inside a phrase, the earlier line first',
    1,
    1,
    `<b>${plain(1).slice(0, 2).join(' ')}</b>: first &lt;b&gt;`,
  ],
  ['whose alef the Mushaf has small', 7, 0, `<b>${plain(7)[0]}</b>: path`],
  ['with its article', 4, 2, `<b>${plain(4)[2].slice(2)}</b>: bare`],
  ['that the book passes over', 1, 3, ''],
  ['on a line out of form', 4, 1, ''],
  ['that only holds two letters of an entry', 6, 1, ''],
  ['of an ayah without entry', 2, 0, ''],
])('the meaning of a word %s', (_, ayah, word, meaning) => {
  expect(wordGharib(1, ayah, printed(ayah)[word])).toBe(meaning && `<p>${meaning}</p>`)
})

test('the list shows a line out of form as text, and says when an ayah has no entry', () => {
  expect(ghrbHTML(1, 4).match(/<li>.*?<\/li>/g)).toEqual([
    `<li>${plain(4)[1]}: &lt;out of form&gt;</li>`,
    `<li><b class="q">${plain(4)[2].slice(2)}</b> bare</li>`,
  ])
  expect(ghrbHTML(1, 2)).toContain('لا كلمات غريبة')
})
