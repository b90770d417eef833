/**
 * Lines that carry a number, a name or a date: the Arabic with slots, and its English. These come with the start.
 * Slots: [n] digits · [d] digits and points · [x] any text · [one|two] one of these words; less often
 * [part] text up to the next " · " · [word] one word · [latin] a Latin name · [juz] a juz by its name ·
 * [amount] ayat or pages · [days] · [week].
 * In the English, $1 is the first slot as it stands, ⟦1⟧ the first slot translated, ⟪1⟫ an amount;
 * where that isn't enough, a function receives the slots. The order of the lines means nothing.
 */
import type { LineRow } from '../../../runtime/translation/rules'
import { enSura, JUZ_N } from '../../../runtime/translation/suras'
import { enTx } from '../../../runtime/translation/translate'

export const juz = (name: string) => JUZ_N.indexOf(name) + 1
const compilers = (names: string) =>
  names
    .split(/ و(?=ال|أ|اب)/)
    .map(enTx)
    .join(' & ')
export const counted = (n: string, noun: string, many = `${noun}s`) => `${n} ${n === '1' ? noun : many}`
const count = (noun: string, many?: string) => (n: string) => counted(n, noun, many)

/** Tried before a text is cut at its " · ": only for lines that must stay whole. */
export const whole: LineRow[] = [
  // runtime
  ['الجزء [juz]', name => `Juz ${juz(name)}`],
]

export const lines: LineRow[] = [
  // runtime
  ['سورة [x]', name => `Surah ${enSura(name)}`],
  // a label that was translated by half comes round again
  ['Surah [part] · [x]', (name, rest) => `Surah ${enSura(name)} · ${rest}`],
  ['Surah [latin] ص [n]', 'Surah $1 · p. $2'],
  ['الجزء [n]', 'Juz $1'],
  ['صفحة [n]', 'Page $1'],
  ['النتائج: [n]', 'Results: $1'],
  ['[n] [سور|سورة]', count('surah')],
  ['[n] [آيات|آية]', count('ayah', 'ayat')],
  ['[n] [صفحات|صفحة]', count('page')],
  ['[n] [أيام|يومًا|يوم]', count('day')],
  ['[n] [نجوم|نجمة]', count('star')],
  ['[n] [صلوات|صلاة]', count('prayer')],
  ['[n] [أسئلة|سؤالًا|سؤال]', count('question')],
  ['[n] [أجزاء|جزءًا|جزء]', '$1 juz'],
  ['[n] [دقائق|دقيقة]', count('minute')],
  ['[n] [أذكار|ذكرًا|ذكر]', count('dhikr', 'adhkar')],
  ['[n] [أقسام|قسمًا]', count('section')],
  ['[n] مرات', count('time')],
  ['[n] مرة', n => (n === '1' ? 'Once' : `${n}×`)],
  ['[n] من [n]', '$1 of $2'],
  ['[n] / [n]', '$1 / $2'],
  ['[n]٪', '$1%'],
  ['[n] د', '$1 min'],
  ['[n] ص', '$1 p'],
  ['بعد [x]', 'in ⟦1⟧'],
  ['بعد [n] [يوم|أيام]', n => `in ${counted(n, 'day')}`],
  ['بعد نحو [n] يوم', n => `in about ${counted(n, 'day')}`],
  ['من [x] إلى [x]', (from, to) => `From ${enSura(from)} to ${enSura(to)}`],
  ['حذف «[x]»؟', 'Delete «⟦1⟧»?'],
  ['رواه [x]', names => compilers(names)],
  ['رواه [x] وصححه [x]', (names, by) => `${compilers(names)}, graded authentic by ${enTx(by)}`],
  ['«[x]» رواه [x]', (saying, names) => `${enTx(`«${saying}»`)} ${compilers(names)}`],
  ['«[x]» متفق عليه', saying => `${enTx(`«${saying}»`)} ${enTx('متفق عليه')}`],
  [
    '[n] [محرم|صفر|ربيع الأول|ربيع الآخر|جمادى الأولى|جمادى الآخرة|رجب|شعبان|رمضان|شوال|ذو القعدة|ذو الحجة|ذي الحجة]',
    '$1 ⟦2⟧',
  ],
  ['[x] [n] هـ', '⟦1⟧ $2 AH'],

  // quran
  ['سورة [x] · الآية [n]', (name, n) => `Surah ${enSura(name)} · Ayah ${n}`],
  ['الآية [n]', 'Ayah $1'],
  ['سيذكّرك التطبيق بوردك كل يوم الساعة [x]', 'The app will remind you of your wird every day at $1'],

  // prayer
  ['قرب [x]', 'Near ⟦1⟧'],
  ['اقتربت صلاة [x]', '⟦1⟧ is near'],
  ['صلاة الجمعة [x]', 'Jumu’ah prayer $1'],
  ['صلاة الجمعة [x] · بكّر إليها', 'Jumu’ah prayer $1 · go early'],
  ['ساعة الإجابة [x]', 'Dua hour $1'],
  ['⏳ بعد [x]', '⏳ in $1'],
  ['مواقيت الصلاة الآن حسب [x]', 'Prayer times now follow ⟦1⟧'],
  ['حان الآن وقت صلاة [x]', 'It is time for ⟦1⟧'],
  ['بعد [x] · استعد بالوضوء', 'In ⟦1⟧ · get ready with wudu'],
  ['أيام العذر · اليوم [n]', 'Days of excuse · day $1'],
  [
    'هل [صلّيت|صلّيتِ] [x] [x]؟',
    (_, prayer, day) => `Did you pray ${enTx(prayer)} ${day === 'أمس' ? 'yesterday' : 'today'}?`,
  ],

  // listening
  ['يُتلى الآن: سورة [x]', name => `Now reciting: Surah ${enSura(name)}`],

  // memorisation
  ['لديك [n] [سورة|سور] للمراجعة اليوم', n => `${n} ${n === '1' ? 'surah' : 'surahs'} to review today`],

  // journey
  ['من صفحة [n] إلى [n]', 'Page $1 to $2'],
  ['أتممت الجزء [x]، تقبّل الله منك 🤍', 'You finished juz $1, may Allah accept it 🤍'],
]
