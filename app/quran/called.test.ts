import { expect, test, vi } from 'vitest'
import { seed, withQuran } from '../../tests/stand-in'

async function inLanguage(lang: string) {
  vi.resetModules()
  seed({ lang })
  const { loadLayers, loadTexts } = await import('../layers/load')
  const [quran] = await Promise.all([withQuran(), loadLayers(), loadTexts()])
  const { tl } = await import('../runtime/translation/translate')
  const { surahsCalled, ayahCalled, partCalled } = await import('./called')
  const { nameShown } = await import('./model')
  const names = quran.surahs.map(([n, name]) => ({ n, name: nameShown(n), listed: tl(`سورة ${name}`) }))
  return { names, surahsCalled, ayahCalled, partCalled }
}

const unmarked = (name: string) =>
  name
    .normalize('NFD')
    .replace(/[\u0300-\u036F\u064B-\u0655]/g, '')
    .toLowerCase()

test.each(['ar', 'en', 'id', 'tr', 'ur', 'bn'])(
  'every surah is found by its name as %s writes it',
  async lang => {
    const { names, surahsCalled } = await inLanguage(lang)
    const ways = (name: string) => [name, unmarked(name), name.replace(/-/g, ' '), name.replace(/-/g, '')]
    const lost = names.flatMap(({ n, name, listed }) =>
      [listed, ...ways(name)].filter(typed => surahsCalled(typed).found[0] !== n),
    )
    expect(lost).toEqual([])
  },
)

test.each([
  ['en', 'yaseen', 36],
  ['en', 'al rahman', 55],
  ['id', 'Al-Kahfi', 18],
  ['tr', 'ihlas', 112],
  ['tr', 'Bakara suresi', 2],
  ['ur', 'سورہ یٰسین', 36],
  ['ur', 'سورۂ رحمٰن', 55],
  ['ur', 'الواقعہ', 56],
  ['bn', '১৮', 18],
  ['bn', 'সূরা লাহাব', 111],
  ['bn', 'সূরা মুমিন', 40],
  ['bn', 'বনী ইসরাঈল', 17],
  ['bn', 'আলাম নাশরাহ', 94],
  ['en', 'Suratul Fatiha', 1],
  ['en', 'Surah Iqra', 96],
  ['id', 'Surat Al-Ashr', 103],
  ['ar', '١٨', 18],
  ['ar', 'آخر سورة في القرآن', 114],
  ['en', 'the second surah', 2],
  ['ur', 'سورت التين', 95],
  ['ar', 'ص', 38],
  ['ar', 'ن', 68],
])('in %s %s is one surah, which Enter takes or the list has alone', async (lang, typed, surah) => {
  const { surahsCalled } = await inLanguage(lang)
  expect(surahsCalled(typed).found[0]).toBe(surah)
})

test('an ayah is called by its place, in any digits, and by its surah’s name', async () => {
  const { ayahCalled } = await inLanguage('ar')
  const places = [
    '2:255',
    '٢:٢٥٥',
    'سورة البقرة آية 255',
    'سورة البقرة · الآية 255',
    '[البقرة: 255]',
    '2:255-257',
    'Al-Baqarah, verse 255',
    'البقرة 255',
    'al-baqarah: 255',
    'آية الكرسي',
    'آية الكرسي مكتوبة',
    'ayat kursi',
    'what surah is ayatul kursi in',
    '2:287',
    'hadith 5',
    '115:1',
    'رب 5',
    '12',
  ]
  expect(places.map(typed => ayahCalled(typed)?.join(':'))).toEqual([
    ...Array(13).fill('2:255'),
    ...Array(5).fill(undefined),
  ])
})

test.each([
  ['tr', 'Şûrâ 38', '42:38'],
  ['bn', 'শূরা ৩৮', '42:38'],
  ['bn', 'সূরা ১৮', undefined],
  ['en', 'Sura 18', undefined],
])('ash-Shura is told from the word for surah by its letters: in %s %s', async (lang, typed, ayah) => {
  const { ayahCalled } = await inLanguage(lang)
  expect(ayahCalled(typed)?.join(':')).toBe(ayah)
})

test.each([
  ['ar', 'جزء عم', 'الجزء 30', '78:1'],
  ['ar', 'الجزء 30', 'الجزء 30', '78:1'],
  ['ar', 'حزب ١٠', 'الحزب 10', '4:88'],
  ['ar', 'صفحة 50', 'صفحة 50', '3:1'],
  ['tr', '30. cüz', 'الجزء 30', '78:1'],
  ['bn', 'পারা ৩০', 'الجزء 30', '78:1'],
  ['ar', 'الجزء الخامس', 'الجزء 5', '4:24'],
  ['ar', 'الجزء الخامس والعشرون', 'الجزء 25', '41:47'],
  ['ar', 'الحزب الحادي عشر', 'الحزب 11', '4:148'],
  ['en', 'the 5th juz', 'الجزء 5', '4:24'],
  ['en', 'last juz of the Quran', 'الجزء 30', '78:1'],
  ['fr', 'vingt-cinquième joz', 'الجزء 25', '41:47'],
  ['en', 'one juz a day', undefined, undefined],
  ['ar', 'جزء 31', undefined, undefined],
  ['ar', 'جزء من الليل', undefined, undefined],
])('in %s %s is %s', async (lang, typed, title, begins) => {
  const { partCalled } = await inLanguage(lang)
  const { gAy } = await import('./ayat')
  const part = partCalled(typed)
  expect([part?.title, part && gAy(part.first).join(':')]).toEqual([title, begins])
})

test('Urdu keeps a surah’s Arabic name where the tables know it as a word', async () => {
  await inLanguage('ur')
  const { tafsirv } = await import('./tafsir-view')
  expect(tafsirv.render()).toMatch(/>50\. ق<.*>94\. الشرح</)
})
