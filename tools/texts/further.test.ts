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
        file: 'app/layers/en/texts.json',
        text,
      })),
      ...['Page 7', 'Week 7'].map(text => ({ file: 'app/layers/en/lines.ts', text })),
    ],
    written: '',
  }
  const report = checkFurther(
    'fr',
    [
      ...table('texts', [
        ['Back', 'Retour'],
        ['Next Prayer', 'Prochaine prière'],
      ]),
      ...table('start/texts', [['Back', 'Retour']]),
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
    'missing fr/texts.json Close',
    'missing fr/texts.json Next prayer',
    'missing fr/lines.json Week 7',
    'missing fr/start/amounts.json ayah',
    'doubled fr/start/texts.json Back (also in app/layers/fr/texts.json)',
    'leftOver fr/texts.json Next Prayer (perhaps Next prayer)',
    'leftOver fr/lines.json Round [n]',
    'form fr/lines.json Page [n] (it has no slot 2)',
  ])
})

test('a text is held once and in time, and a country’s name with the towns of the world too', () => {
  const english = {
    texts: [
      ...['texts', 'start/texts'].map(name => ({ file: `app/layers/en/${name}.json`, text: 'Today' })),
      ...['texts', 'cities'].map(name => ({ file: `app/layers/en/${name}.json`, text: 'Jordan' })),
    ],
    written: '',
  }
  const late = table('texts', [
    ['Today', 'Aujourd’hui'],
    ['Jordan', 'Jordanie'],
  ])
  const told = (more: typeof late) => {
    const { missing, doubled } = checkFurther('fr', [...late, ...more], english)
    return [missing, doubled].map(found => found.map(({ file, text }) => `${file.slice(14)} ${text}`))
  }
  const missing = ['start/texts.json Today', 'cities.json Jordan']
  expect(told([])[0].slice(0, 2)).toEqual(missing)
  expect(told(table('cities', [['Jordan', 'Jordanie']]))[0]).not.toContain(missing[1])
  expect(told(table('start/texts', [['Today', 'Aujourd’hui']]))[1]).toEqual(['start/texts.json Today'])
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
