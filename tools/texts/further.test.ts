import { expect, test } from 'vitest'
import { AMOUNT_WORDS } from '../../app/runtime/translation/rules'
import { outOfForm } from './findings'
import { checkFurther } from './further'

const table = (file: string, pairs: string[][]) =>
  pairs.map(([key, value]) => ({ file: `app/layers/fr/${file}.json`, key, value }))

test('a further language: what it lacks, has twice, has in vain, and lines that never answer', () => {
  const english = {
    texts: [
      ...['Back', 'Close', 'Next prayer', 'Back · 12'].map(text => ({
        file: 'app/layers/en/runtime.json',
        text,
      })),
      ...['Page 7', 'Week 7'].map(text => ({ file: 'app/layers/en/lines.ts', text })),
    ],
    written: '',
  }
  const report = checkFurther(
    'fr',
    [
      ...table('runtime', [
        ['Back', 'Retour'],
        ['Next Prayer', 'Prochaine prière'],
      ]),
      ...table('home', [['Back', 'Retour']]),
      ...table('lines', [
        ['Page [n]', 'Page $2'],
        ['Round [n]', 'Cycle $1'],
      ]),
      ...table(
        'start/amounts',
        AMOUNT_WORDS.slice(1).map(word => [word, word]),
      ),
    ],
    english,
  )
  const told = Object.entries(report).flatMap(([kind, found]) =>
    found.map(({ file, text, note }) => `${kind} ${file.slice(11)} ${text}${note ? ` (${note})` : ''}`),
  )
  expect(told).toEqual([
    'missing fr/runtime.json Close',
    'missing fr/runtime.json Next prayer',
    'missing fr/lines.json Week 7',
    'missing fr/start/amounts.json ayah',
    'doubled fr/home.json Back (also in app/layers/fr/runtime.json)',
    'leftOver fr/runtime.json Next Prayer (perhaps Next prayer)',
    'leftOver fr/lines.json Round [n]',
    'form fr/lines.json Page [n] (it has no slot 2)',
  ])
})

test('what comes for all is held once and in time, what two screens bring stands with each, in the same words', () => {
  const text = (file: string, text: string) => ({ file: `app/layers/en/${file}`, text })
  const english = {
    texts: [
      ...[text('tables/plans.json', 'Done'), text('home.json', 'Done')],
      ...[text('home.json', 'Today'), text('start/texts.json', 'Today')],
      ...['Juz', 'Page', 'Khatma'].flatMap(one => [
        text('tables/plans.json', one),
        text('tables/seerah.ts', one),
      ]),
    ],
    written: '',
  }
  const plans = table('tables/plans', [
    ['Juz', 'Juz'],
    ['Page', 'Page'],
  ])
  const seerah = table('tables/seerah', [
    ['Juz', 'Djouz'],
    ['Page', 'Page'],
  ])
  const home = table('home', [['Today', 'Aujourd’hui']])
  const { missing, doubled } = checkFurther('fr', [...home, ...plans, ...seerah], english)
  const told = [...missing, ...doubled].map(({ file, text, note }) => [file.slice(14), text, note])
  expect(told.slice(0, 4)).toEqual([
    ['start/texts.json', 'Today', undefined],
    ['home.json', 'Done', undefined],
    ['tables/plans.json', 'Khatma', undefined],
    ['tables/seerah.json', 'Khatma', undefined],
  ])
  expect(told.at(-1)).toEqual(['tables/seerah.json', 'Juz', '"Juz" in app/layers/fr/tables/plans.json'])
})

test.each([
  ['en', 'آخر ٧ أيام', 'Last days', 'a number is missing'],
  ['en', 'النبي ﷺ', 'The Prophet', 'a sign is missing'],
  ['en', 'أ · ب', 'A, B', 'another number of " · "'],
  ['en', 'قريبًا', 'In the full app', 'the note cleaner would cut it'],
  ['fr', 'Done', 'Fini ', 'a blank at an end'],
  ['fr', 'The time', "L'heure", 'French writes ’'],
  ['fr', 'Ready?', 'Prêt?', 'French sets a blank before : ; ? ! %'],
  ['fr', 'At 5:30?', 'À 5:30 ?', undefined],
  ['id', 'dhal (ذ)', 'dzal', 'its Arabic is missing'],
  ['tr', 'Surah', 'twice', 'translated again it becomes "other"'],
  ['ur', 'Ready?', 'تیار?', 'Urdu ends a sentence with ۔ or ؟'],
  ['bn', '7 days.', '৭ দিন.', 'Bengali ends a sentence with ।'],
  ['bn', '7 days.', '৭ দিন।', undefined],
] as const)('form in %s: %s as "%s"', (lang, key, value, note) => {
  const again = (text: string) => (text === 'twice' ? 'other' : text)
  expect(outOfForm(lang, [{ file: '', key, value }], again)[0]?.note).toBe(note)
})
