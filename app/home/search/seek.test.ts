import { readFileSync } from 'node:fs'
import { expect, test, vi } from 'vitest'
import { seed, withQuran } from '../../../tests/stand-in'
import { LANGS } from '../../runtime/translation/lang'
import { KINDS } from './stems'

/** The search as a reader of this language has it. */
async function inLanguage(lang: string) {
  vi.stubGlobal('requestIdleCallback', (read: () => void) => setTimeout(read))
  vi.resetModules()
  seed({ lang })
  const { loadLayers, loadTexts } = await import('../../layers/load')
  await Promise.all([loadLayers(), loadTexts(), withQuran()])
  const [{ partOf }, { seekWithTowns }, { sectionsToFind }, { SOURCES, towns }, { SECTIONS }, { tl }] =
    await Promise.all([
      import('./seek'),
      import('./towns'),
      import('./findable'),
      import('./sources'),
      import('../../runtime/sections'),
      import('../../runtime/translation/translate'),
    ])
  const parts = [sectionsToFind(), ...(await Promise.all(SOURCES.map(source => source())))].map(partOf)
  const cities = await towns()
  const things = parts.flatMap(({ entries }) => entries.flatMap(({ thing = [] }) => thing))
  const hits = (typed: string) =>
    [...seekWithTowns(parts, cities, typed).values()].flatMap(entries => entries.slice(0, 8))
  const found = (typed: string) => hits(typed).map(({ view, arg }) => (arg ? `${view} ${arg}` : view))
  const surahs = parts.flatMap(({ entries }) => entries.filter(({ view, arg }) => view === 'mushaf' && arg))
  const names = [
    ...SECTIONS.map(({ k, n }) => [tl(n), k]),
    ...surahs.map(({ title, arg }) => [tl(title), `mushaf ${arg}`]),
  ]
  return { hits, found, things, names }
}

const TYPED: Record<string, Record<string, string>> = {
  ar: {
    حنفي: 'settings',
    'صلاة الجنازة': 'special',
    'وقت الفجر': 'prayer',
    حائض: 'women',
    المنشاوي: 'reciters',
    'دعاء السفر': 'adhkarCat travel',
    رمصان: 'ramadan',
    'سورة الملك': 'mushaf الملك',
    'زكاة الفطر': 'zakat',
    'نسخة احتياطية': 'settings',
    'حديث النية': 'velmor 1',
    كفارة: 'duas occasions',
    'دعاء لزوجي': 'forothers',
    'صلاة المسافر': 'prayer',
    'سورة يس مكتوبة': 'mushaf يس',
    'كتم الأذان': 'settings',
    'أحس بالوحدة': 'moodv lonely',
    ظلموني: 'moodv wronged',
    'دعاء ختم القران': 'wird',
    'الختمة الجماعية': 'khatma',
    'العشر الاواخر': 'ramadan',
    'تكبيرات العيد': 'special',
    'ما يفسد الصوم': 'fasting',
    'زكاة الفضة': 'zakat',
    'دعاء لابني': 'forothers',
    'لا يوجد ماء': 'learnsalah',
    'ما يفطر الصائم': 'fasting',
    أضحية: 'special',
    'عشر ذي الحجة': 'fasting',
    'قضاء رمضان': 'fasting',
    'مات جدي': 'loved',
    'هل يجوز للحائض قراءة القران': 'women',
    'نسيت ركعة': 'learnsalah',
    'كم زكاة 100 الف': 'zakat',
    'متى توفي الرسول': 'seerah',
    'دعاء لأمي المريضة': 'duas shifa',
    'مين اول من اسلم': 'seerah',
  },
  en: {
    hanafi: 'settings',
    'travel dua': 'adhkarCat travel',
    'family khatma': 'khatma',
    'dua for parents': 'forothers',
    'mosque near me': 'mosques',
    ramadhan: 'ramadan',
    menstruation: 'women',
    wallpaper: 'wallpapers',
    backup: 'settings',
    kibla: 'qibla',
    'surah yaseen': 'mushaf Ya-Sin',
    'the cave': 'mushaf Al-Kahf',
    mosk: 'mosques',
    'prayer tme': 'prayer',
    'in debt': 'moodv debt',
    sad: 'moodv sad',
    'prayer time in dubai': 'prayer',
    istambul: 'prayer Istanbul',
    'mute the adhan': 'settings',
    'night journey': 'seerah',
    'dua for my kids': 'forothers',
    'sahih bukhari': 'hadith',
    'i feel empty': 'moodv distant',
    'dua for jannah': 'duas akhira',
    'cant sleep': 'moodv sleepless',
    'what breaks a fast': 'fasting',
    'what is sunnah': 'newmuslim',
    'what is a juz': 'newmuslim',
    'what is dhikr': 'newmuslim',
    'learn al fatiha': 'learnsalah',
    'fatiha in english letters': 'learnsalah',
    'eid takbir': 'special',
    'i missed a prayer': 'qada',
    'do i owe prayers from before islam': 'qada',
    silver: 'zakat',
    'what do I say when I pray': 'learnsalah',
    'how to pray fajr': 'learnsalah',
    'how to pray maghrib': 'learnsalah',
    'what to wear to pray': 'learnsalah',
    'can I sit down to pray my back hurts': 'learnsalah',
    'how do I end the prayer': 'learnsalah',
    'what breaks the prayer': 'learnsalah',
    'late for prayer': 'learnsalah',
    'what do muslims believe': 'newmuslim',
    'I forgot to pray': 'qada',
    'short surahs': 'mushaf Al-Asr',
    'the prophet in the whale': 'prophets',
    'my father died': 'loved',
    'exam stress': 'moodv exam',
    'thank god for everything': 'moodv grateful',
    qurban: 'special',
    'make up fasts': 'fasting',
    'days until ramadan': 'calendar',
    'can I eat pork': 'velmor 6',
    'hadith 5': 'velmor 5',
    'is my prayer valid if i forgot a rakah': 'learnsalah',
    'where did i stop reading': 'mushaf',
    'longest surah': 'mushaf Al-Baqarah',
    'prophet who spoke to animals': 'prophets',
    'my uncle died': 'loved',
    'dua for sick mother': 'duas shifa',
  },
  fr: {
    'comment prier fajr': 'learnsalah',
    'combien de rakats pour icha': 'learnsalah',
    mosquée: 'mosques',
    jeûne: 'fasting',
    moïse: 'prophets',
    'sourate al mulk': 'mushaf Al-Mulk',
    'la caverne': 'mushaf Al-Kahf',
    'sourate yassine': 'mushaf Ya-Sin',
    'invocations coraniques': 'duas quran',
    'perdu mon travail': 'moodv provision',
    'je viens de me convertir': 'newmuslim',
    'je me sens seul': 'moodv lonely',
    'maman malade': 'duas shifa',
  },
  id: {
    kurban: 'special',
    'cara salat subuh': 'learnsalah',
    ramadan: 'ramadan',
    sholat: 'prayer',
    'surat al kahfi': 'mushaf Al-Kahf',
    'al baqoroh': 'mushaf Al-Baqarah',
    'gak bisa tidur': 'moodv sleepless',
    'ketinggalan subuh': 'qada',
    'laptop baru': 'settings',
    'qadha puasa': 'fasting',
    'doa untuk ibu sakit': 'duas shifa',
  },
  tr: {
    kurban: 'special',
    tecvit: 'tajweed',
    'ezan vakti': 'prayer',
    ihlas: 'mushaf İhlâs',
    'sabah duası': 'adhkarCat sabah',
    uyuyamıyorum: 'moodv sleepless',
    sübhaneke: 'adhkarCat salat',
    'iş arıyorum': 'moodv provision',
    'orucu bozan şeyler': 'fasting',
    'iş bulmak için dua': 'duas rizq',
    'eve girerken dua': 'adhkarCat daily',
    'izmir namaz vakitleri': 'prayer',
    'yunus peygamber': 'prophets',
    'hasta annem için dua': 'duas shifa',
  },
  ur: {
    قبلہ: 'qibla',
    'شب قدر': 'ramadan',
    'سورۃ الکہف': 'mushaf الكهف',
    زکوۃ: 'zakat',
    'کراچی نماز کا وقت': 'prayer',
    وظو: 'learnsalah',
    'گھر سے نکلنے کی دعا': 'adhkarCat daily',
    'namaz ka tarika': 'learnsalah',
    'بیمار امی': 'duas shifa',
  },
  bn: {
    'সূরা লাহাব': 'mushaf আল-মাসাদ',
    যাকাত: 'zakat',
    হতাশা: 'moodv hopeless',
    রোযা: 'fasting',
    হজ্জ: 'hajj',
    'সূরা কাহফ': 'mushaf আল-কাহফ',
    'সুরা লোকমান': 'mushaf লুকমান',
    'সূরা মরিয়ম': 'mushaf মারইয়াম',
    'হজের নিয়ম': 'hajj',
    'মসজিদে প্রবেশের দোয়া': 'adhkarCat daily',
    দিল্লি: 'prayer নয়াদিল্লি',
    সার্টিফিকেট: 'badges',
    'শহর পরিবর্তন': 'settings',
    'টয়লেটে যাওয়ার দোয়া': 'adhkarCat daily',
    'অসুস্থ মা': 'duas shifa',
  },
}

/** What is asked every day, most of it in Ramadan: Enter opens the first that is found. */
const ENTERED: Record<string, Record<string, string>> = {
  ar: {
    'قضاء الصلاة': 'qada',
    'مبطلات الصيام': 'fasting',
    'صلاة الجمعة': 'friday',
    'متى العيد': 'calendar',
    'وقف الأذان': 'settings',
    'كيف أصلي': 'learnsalah',
    'كيفية صلاة العيد': 'special',
    'الحمد لله': 'adhkarCat baqiyat',
    'استغفر الله': 'adhkarCat istighfar',
    'ذهب الظمأ': 'duas occasions',
    'اللهم صل على': 'adhkarCat sabah',
    'قصر الصلاة': 'prayer',
  },
  en: {
    'qul audhu birabbil falaq': 'mushaf Al-Falaq',
    'inna anzalnahu': 'mushaf Al-Qadr',
    'allahu akbar': 'adhkarCat baqiyat',
    'zakat al fitr': 'zakat',
    'owed prayers': 'qada',
    'stop the adhan': 'settings',
    'swallowed water': 'fasting',
    'days of excuse': 'women',
    'when is eid': 'calendar',
    convert: 'newmuslim',
  },
  fr: { 'quand est l’aïd': 'calendar', 'sourate la lumière': 'mushaf An-Nur' },
  // a surah is no city: Maun, Rome and Surat
  id: {
    'niat puasa': 'fasting',
    'niat umrah': 'umrah',
    'waktu buka puasa': 'ramadan',
    'surat al maun': "mushaf Al-Ma'un",
    'surat fajr': 'mushaf Al-Fajr',
  },
  tr: { fidye: 'fasting', 'hicri tarih düzeltme': 'settings' },
  ur: { 'سحری کا وقت': 'ramadan', 'سورہ روم': 'mushaf الروم', 'شش عید کے روزے': 'fasting' },
  // no woman's days are a Name of Allah
  bn: { 'ওজরের দিন': 'women', ঋতুস্রাব: 'women', হায়েজ: 'women', জ্বর: 'moodv sick', 'সূরা ১৮': 'mushaf আল-কাহফ' },
}

test.each(Object.entries(TYPED))(
  'in %s what is named is found first, and what people type soon',
  async (lang, typed) => {
    const { found, names } = await inLanguage(lang)
    expect(names.filter(([name, key]) => found(name)[0] !== key)).toEqual([])
    const missed = Object.entries(typed).filter(([words, place]) => !found(words).slice(0, 3).includes(place))
    expect(missed.map(([words]) => [words, found(words).slice(0, 3)])).toEqual([])
    const asked = ENTERED[lang]
    expect(Object.fromEntries(Object.keys(asked).map(words => [words, found(words)[0]]))).toEqual(asked)
    expect(['ظظظظ zzzz', 'ظظظ $1', 'weather'].flatMap(found)).toEqual([])
  },
)

const PARTS = ['surah', 'juz', 'hizb', 'page', 'ayah'].map(part => `part ${part}`)
const NUMBERS = [...Array(60).keys(), 'last'].map(n => `number ${n === 0 ? 60 : n}`)

test('nobody is told of death or grief who speaks of neither', async () => {
  const { found } = await inLanguage('en')
  const asked = [
    'my husband is not muslim',
    'what breaks a fast',
    'dua for my mother',
    'I broke my arm',
    'mum',
  ]
  // "Al-Mumit, the Giver of Death" among the Names
  const hurting = ['loved', 'moodv grieving', 'moodv sad', 'moodv hopeless', 'names99']
  expect(asked.filter(typed => found(typed).some(place => hurting.includes(place)))).toEqual([])
})

test.each([
  [
    'ar',
    {
      'دعاء الأكل': 'قبل الطعام',
      'دعاء دخول الحمام': 'قبل دخول الخلاء',
      'ماذا أقول بين السجدتين': 'بين السجدتين',
    },
  ],
  [
    'en',
    {
      'what to say when breaking fast': 'عند الإفطار',
      'leaving the house': 'عند الخروج من البيت',
      qunoot: 'قنوت الوتر',
    },
  ],
  ['tr', { 'yemekten sonra': 'بعد الطعام', 'eve girerken dua': 'عند دخول البيت يذكر اسم الله' }],
])('in %s who asks for a dua is led to that one, not to the group that holds it', async (lang, asked) => {
  const { hits } = await inLanguage(lang)
  expect(Object.keys(asked).map(typed => hits(typed)[0].when)).toEqual(Object.values(asked))
})

test.each(['ar', 'bn'])(
  'in %s the first words of all that is recited lead to it, or to a text that has them',
  async lang => {
    const { hits } = await inLanguage(lang)
    const { adhkarToFind } = await import('../../adhkar/findable')
    const { phraseOf } = await import('../../runtime/fold')
    const recited = adhkarToFind().flatMap(({ recited = [] }) => recited.filter(Boolean).map(phraseOf))
    const first = [2, 5].flatMap(n => recited.map(text => text.split(' ').slice(0, n).join(' ')))
    const missed = first.filter(words => {
      const [{ view, key }] = hits(words)
      return !['adhkarCat', 'duas'].includes(view) && !key.includes(words)
    })
    expect(first.length).toBeGreaterThan(300)
    // one word, said twice, is in most texts
    expect([...new Set(missed)]).toEqual(['الله الله'])
  },
)

test('no word is kept for a thing that isn’t there', async () => {
  const { things } = await inLanguage('ar')
  const known = ['little', ...Object.keys(KINDS).map(kind => `kind ${kind}`), ...PARTS, ...NUMBERS, ...things]
  const kept = Object.keys(LANGS).flatMap(lang =>
    Object.keys(JSON.parse(readFileSync(`app/layers/${lang}/search.json`, 'utf8'))),
  )
  expect(kept.filter(thing => !known.includes(thing))).toEqual([])
})
