import { describe, expect, test, vi } from 'vitest'
import { loadLayers, loadTexts } from '../../layers/load'
import { nameSuras } from './suras'
import { AMOUNTS, addLines, addTable, L2D, L2R, L2R0 } from './tables'
import { enTx, into, tl } from './translate'

vi.hoisted(() => localStorage.setItem('app4:lang', '"fr"'))

await loadLayers()
await loadTexts()
nameSuras(['سورة الفاتحة', 'البقرة'])

describe('into English', () => {
  test.each([
    ['Al-Kahf 12', 'Al-Kahf 12'],
    ['العصـــر', 'Asr'],
    ['الجزء الحادي والعشرون', 'Juz 21'],
    ['سورة البقرة · الآية 255', 'Surah Al-Baqarah · Ayah 255'],
    ['سورة البقرة · الآية 2 · الكلمة 3 من 7', 'Surah Al-Baqarah · Ayah 2 · word 3 of 7'],
    [
      'من سورة الفاتحة 1 إلى سورة البقرة 5 · الصفحة 1',
      'From Surah Al-Fatihah\u00A01 to Surah Al-Baqarah\u00A05 · Page 1',
    ],
    ['سؤال 3 من 10', 'Question 3 of 10'],
    ['أجبت إجابة صحيحة عن 7 من 10. ما شاء الله!', 'You answered 7 of 10 correctly.'],
    ['أيام الدعاء لها: 5', 'Prayed for her 5 days'],
    ['بعد 10 دقائق · استعد بالوضوء', 'In 10 minutes · get ready with wudu'],
    ['أقسام القرآن · 11 قسمًا', 'Quran sections · 11'],
    ['نصف صفحة في كل يوم من أيام الخطة', 'half a page on each day of the plan'],
    ['3 من 30 يومًا · 1.5 صفحة 5 أيام في الأسبوع', '3 of 30 days · 1.5 pages 5 days a week'],
    ['راجع نطق الذال، سمعناها الزاي', 'Check your dhal (ذ): we heard zay (ز)'],
    ['انضممت إلى «الفجر $1 $&»', 'You joined «الفجر $1 $&»'],
    ['رجب بعد يوم', 'Rajab in days'],
    ['رجب بعد يوم غريب', 'رجب بعد يوم غريب'],
  ])('%s', (arabic, english) => expect(enTx(arabic)).toBe(english))
})

describe('from English onwards', () => {
  const texts = { Fajr: 'Aube', Asr: 'Après-midi', Dollar: '$1 ⟦1⟧', 'dhal (ذ)': 'ذ', 'zay (ز)': 'ز' }
  const lines = {
    'in [x]': 'dans ⟦1⟧',
    'in [n] days': 'd’ici $1 jours',
    'Page [n]': 'p. $1',
    'Speed [d]×': 'Vitesse $1×',
    'From [x] on': 'Dès $1',
    '[n] [day|days]': '$1 j',
    '1 of [n] prayers': '1 prière sur $1',
    '[n] of [n] prayers': '$1 prières sur $2',
    '1 story': '1 récit',
    '[n] stories': '$1 récits',
    'Surah [x] · Ayah [n]': 'Sourate $1 · Verset $2',
    '[x] on each day of the plan': '⟪1⟫ chaque jour du plan',
    'You will memorise [x], [x] [n] days a week.': 'Vous mémoriserez ⟦1⟧, $3 jours par semaine ⟪2⟫.',
    'Check your [x]: we heard [x]': '⟦1⟧ ≠ ⟦2⟧',
  }
  const amounts = { ayah: 'verset', ayahs: 'versets', half: 'une demi-page', wk: '{n} jours par semaine' }
  for (const known of [L2D, L2R0, L2R]) delete known.fr
  addTable('fr', texts)
  addLines('fr', Object.entries(lines))
  AMOUNTS.fr = amounts

  test.each([
    ['الفجر', 'Aube'],
    ['الإعدادات', 'Settings'],
    ['constructor', 'constructor'],
    ['بعد العصر', 'dans Après-midi'],
    ['بعد 3 أيام', 'd’ici 3 jours'],
    ['in Dollar', 'dans $1 ⟦1⟧'],
    ['5:12 AM · Fajr', '5:12 AM · Aube'],
    ['سورة البقرة · الآية 255', 'Sourate Al-Baqarah · Verset 255'],
    ['Page 7 · Al-Kahf', 'p. 7 · Al-Kahf'],
    ['نصف صفحة في كل يوم من أيام الخطة', 'une demi-page chaque jour du plan'],
    ['آية واحدة في كل يوم من أيام الخطة', '1 verset chaque jour du plan'],
    ['0 stories', '0 récit'],
    ['10 stories', '10 récits'],
    ['0 of 5 prayers', '0 prière sur 5'],
    ['2.5 pages on each day of the plan', '2,5 pages chaque jour du plan'],
    ['Speed 0.75×', 'Vitesse 0,75×'],
    ['From 16.28 on', 'Dès 16.28'],
    ['5 days a week on each day of the plan', '5 jours par semaine chaque jour du plan'],
    ['صفحتان في كل يوم من أيام الخطة', '2 pages chaque jour du plan'],
    ['تحفظ الفجر، 5 آيات 3 أيام في الأسبوع.', 'Vous mémoriserez Aube, 3 jours par semaine 5 versets.'],
    ['راجع نطق الذال، سمعناها الزاي', 'ذ ≠ ز'],
  ])('%s', (text, french) => expect(tl(text)).toBe(french))

  test('a language without tables stays English', () => {
    expect(into('tr')('Page 7 · Fajr')).toBe('Page 7 · Fajr')
  })
})
