/**
 * Lines that carry a number, a name or a date: the Arabic with slots, and its English.
 * Slots: [n] digits · [d] digits and points · [x] any text · [one|two] one of these words; less often
 * [part] text up to the next " · " · [word] one word · [latin] a Latin name · [juz] a juz by its name ·
 * [amount] ayat or pages · [days] · [week].
 * In the English, $1 is the first slot as it stands, ⟦1⟧ the first slot translated, ⟪1⟫ an amount;
 * where that isn't enough, a function receives the slots. The order of the lines means nothing.
 */
import { ar as western } from '../../runtime/text'
import { type LineRow, letter } from '../../runtime/translation/rules'
import { enSura, JUZ_N } from '../../runtime/translation/suras'
import { enTx } from '../../runtime/translation/translate'

/**
 * Turns a juz name from a [juz] slot into its number by its place in JUZ_N, so the order of that
 * list is the numbering: a name at index 4 gives 5. The match is exact, so the slot has to hold
 * the name spelled just as the list spells it. A name that isn't in the list doesn't throw:
 * indexOf gives -1 and the result is 0, which would read "Juz 0". Both juz rows in the table below
 * put this number straight into their English, so a change to the list shows up in each of them.
 */
const juz = (name: string) => JUZ_N.indexOf(name) + 1
/**
 * Cuts a list of hadith compilers at the joining " و", translates each name by itself and joins
 * them with " & ". The lookahead splits only where ال, أ or اب follows, and leaves those letters
 * in the next piece: «أبو داود والترمذي» becomes «أبو داود» and «الترمذي». In «البخاري ومسلم» a م
 * follows the و, so the text stays whole and enTx gets it as one phrase. A name with another
 * beginning needs its first letters added to the pattern before it is split off. A single name
 * comes back without "&". The word رواه isn't rendered here; callers pass only the names.
 */
const compilers = (names: string) =>
  names
    .split(/ و(?=ال|أ|اب)/)
    .map(enTx)
    .join(' & ')
/**
 * Puts a number before its noun and picks singular or plural. The number stays a string and is
 * compared with '1' exactly, so '1' gives "1 page", while '0', '5' and '1.5' give "0 pages", "5
 * pages" and "1.5 pages"; rows with a [d] slot rely on that for fractions. The digit has to be a
 * western one, since '١' would take the plural. The default plural is built from noun at each call
 * by adding "s"; nouns that don't work that way pass their own, such as 'ayat' for 'ayah'. An
 * undefined third argument also brings the default in.
 */
const counted = (n: string, noun: string, many = `${noun}s`) => `${n} ${n === '1' ? noun : many}`
/**
 * Makes the function for a row whose whole English is a number and a noun: the noun is fixed when
 * the table is built, the number arrives when a text matches. Only the first slot is taken, so in
 * '[n] [آيات|آية]' the Arabic word caught by the second slot is dropped, and English picks its own
 * form: count('ayah', 'ayat') gives "1 ayah" for '1' and "7 ayat" for '7'. When many is left out
 * it goes on to counted as undefined, which sets off the default "s" there. It fits only rows
 * where the number is the first slot.
 */
const count = (noun: string, many?: string) => (n: string) => counted(n, noun, many)
/**
 * Lowers the first letter of a translated phrase that ends up in the middle of an English
 * sentence, because phrases in the tables are written to stand alone with a capital: "The range
 * twice" becomes "the range twice" after "Each ayah 3 times, ". Only the first character changes,
 * so a name later in the phrase keeps its capital, but a name at the very start would lose it. An
 * empty text stays empty, since charAt(0) gives '' instead of undefined, and a phrase that starts
 * with a digit isn't changed.
 */
const small = (text: string) => text.charAt(0).toLowerCase() + text.slice(1)

/** Tried before a text is cut at its " · ": only for lines that must stay whole. */
export const whole: LineRow[] = [
  // runtime
  ['الجزء [juz]', name => `Juz ${juz(name)}`],

  // quran
  ['بداية الجزء [juz]', name => `Start of Juz ${juz(name)}`],
  ['بداية الحزب [word]', n => `Start of Hizb ${western(n)}`],
  ['التكرار للحفظ · سورة [x]', name => `Repeat to memorize · Surah ${enSura(name)}`],

  // prayer

  // listening

  // adhkar

  // memorisation

  // knowledge

  // journey
  ['ختمة القرآن · في [n] يومًا', n => `${enTx('ختمة القرآن')} in ${counted(n, 'day')}`],

  // quizzes

  // home
]

/**
 * Slot numbers count every bracket, word choices included: in '[أتممت|أتممتِ] [x]' the text is
 * slot 2, so adding or removing a bracket means renumbering the English or the function's
 * parameters. Sura names go through enSura, other translatable words through enTx or ⟦ ⟧, and text
 * to be kept as typed, such as a bookmark's name, through $. Punctuation is part of the pattern,
 * which is why ayah ranges have one row with "-" and another with "–". Where a function cuts a
 * phrase apart, it puts the Arabic back together before enTx, as with the «» around a saying.
 */
export const lines: LineRow[] = [
  // runtime
  ['سورة [x]', name => `Surah ${enSura(name)}`],
  // a label that was translated by half comes round again
  ['Surah [part] · [x]', (name, rest) => `Surah ${enSura(name)} · ${rest}`],
  ['Surah [latin] ص [n]', 'Surah $1 · p. $2'],
  ['الجزء [n]', 'Juz $1'],
  ['صفحة [n]', 'Page $1'],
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
  ['عن سورة [x]', name => `About Surah ${enSura(name)}`],
  ['عن صفحة [n]', 'About page $1'],
  ['الحزب [n]', 'Hizb $1'],
  ['[ربع|نصف|ثلاثة أرباع] الحزب [n]، صفحة [n]', '⟦1⟧ of Hizb $2, page $3'],
  ['يبدأ بسورة [part]', name => `Begins in Surah ${enSura(name)}`],
  ['صفحة [n]، الوجه الأيمن', 'Page $1, on the right'],
  ['صفحة [n]، الوجه الأيسر', 'Page $1, on the left'],
  ['الصفحة [n] من [n] في الجزء', 'Page $1 of $2 in the juz'],
  ['[الربع الأول|الربع الثاني|الربع الثالث|الربع الرابع] من الحزب', '⟦1⟧ of the hizb'],
  ['[n] من 8 في الجزء', '$1 of 8 in the juz'],
  ['من [part] [n] إلى [n]', (name, a, b) => `${enSura(name)} ${a} to ${b}`],
  ['صفحة [n] من مصحف المدينة النبوية', 'Page $1 of the Madinah Mushaf'],
  ['سورة [x] · الآية [n]', (name, n) => `Surah ${enSura(name)} · Ayah ${n}`],
  ['سورة [x] · الآيات [n]–[n]', (name, a, b) => `Surah ${enSura(name)} · Ayat ${a}–${b}`],
  ['سورة [x] · [n]-[n]', (name, a, b) => `Surah ${enSura(name)} · ${a}-${b}`],
  [
    'سورة [x] · الآية [n] · الكلمة [n] من [n]',
    (name, a, w, n) => `Surah ${enSura(name)} · Ayah ${a} · word ${w} of ${n}`,
  ],
  [
    'من سورة [x] [n] إلى سورة [x] [n]',
    (s, a, t, b) => `From Surah ${enSura(s)}\u00A0${a} to Surah ${enSura(t)}\u00A0${b}`,
  ],
  ['من سورة [x] إلى سورة [x]', (s, t) => `From Surah ${enSura(s)} to Surah ${enSura(t)}`],
  ['من [x] [n] إلى [x] [n]', (s, a, t, b) => `From ${enSura(s)} ${a} to ${enSura(t)} ${b}`],
  ['الآية [n]', 'Ayah $1'],
  ['الآية [n] من [n]', 'Ayah $1 of $2'],
  ['الآيات [n]-[n]', 'Ayat $1-$2'],
  ['الآيات [n]–[n]', 'Ayat $1–$2'],
  ['من الآية [n] إلى الآية [n]', 'Ayah $1 to $2'],
  ['من الآية [n]', 'From ayah $1'],
  ['الكلمة [n] من [n]', 'word $1 of $2'],
  ['الآية [n] · الكلمة [n]', 'Ayah $1 · word $2'],
  ['[x] · الصفحة [n]', '⟦1⟧ · Page $2'],
  ['صفحة [n] · [x]', 'Page $1 · ⟦2⟧'],
  ['[x] · صفحة [n]', '⟦1⟧ · page $2'],
  ['المصحف · سورة [x] ص [n]', (name, n) => `Mushaf · Surah ${enSura(name)} · p. ${n}`],
  ['ابحث عن «[x]» في القرآن', 'Search the Quran for «$1»'],
  ['اقرأ في سورة [x]', name => `Read in Surah ${enSura(name)}`],
  ['كل آية [n] مرات', 'Each ayah $1 times'],
  ['كل آية مرتين', 'Each ayah twice'],
  ['كل آية دائمًا', 'Each ayah always'],
  ['المدى [n] مرات', 'The range $1 times'],
  ['المدى مرتين', 'The range twice'],
  ['المدى دائمًا', 'The range always'],
  ['ثم المدى [n] مرات', 'Then the range $1 times'],
  ['كل آية [x]، [x]', (each, range) => `${enTx(`كل آية ${each}`)}, ${small(enTx(range))}`],
  ['تعتيم: [n]٪', 'Dim: $1%'],
  ['تقليب تلقائي: كل [n] د', 'Auto turn: every $1 min'],
  ['كل [n] دقيقة', 'every $1 min'],
  ['وقت القراءة: اليوم [n] دقيقة', 'Reading time today: $1 min'],
  ['هذا الأسبوع [n] دقيقة', 'this week: $1 min'],
  ['وجدنا آية واحدة', 'Found 1 ayah'],
  ['وجدنا آية واحدة، الأقرب أولًا', 'Found 1 ayah'],
  ['وجدنا [x]', 'Found ⟦1⟧'],
  ['وجدنا [x]، وهذه أول 40 منها', 'Found ⟦1⟧ (first 40 shown)'],
  ['فُسّرت هذه الآية مع الآية [n]:', 'This ayah is explained with ayah $1:'],
  ['مفسّرة مع الآية [n]', 'explained with ayah $1'],
  ['[n]. سورة [x]', (n, name) => `${n}. Surah ${enSura(name)}`],
  ['وجدنا [x]، الأقرب أولًا', 'Found ⟦1⟧, closest first'],
  ['وجدنا [x]، الأقرب أولًا، وهذه أول 60 منها', 'Found ⟦1⟧, closest first (first 60 shown)'],
  ['سيذكّرك التطبيق بوردك كل يوم الساعة [x]', 'The app will remind you of your wird every day at $1'],
  [
    'علّمنا موضع حفظك: صفحة [word]، ووردك في الختمة كما هو',
    n => `Your memorising place is marked: page ${western(n)}; your khatma is unchanged`,
  ],
  ['لون [n]', 'Colour $1'],
  ['وُضعت [x]', '⟦1⟧ placed'],
  ['أُزيلت [x]', '⟦1⟧ removed'],
  ['الآن: [part] [n]', (name, n) => `Now: ${enSura(name)} ${n}`],
  ['حُفظت العلامة «[x]»', 'Bookmark «$1» saved'],
  ['الصفحتان [n] و[n]', 'Pages $1 and $2'],
  ['علامة على صفحة [n]', 'Bookmark on page $1'],
  ['وُضعت علامة على صفحة [n]', 'Page $1 is bookmarked'],
  ['استمع إليها بالتجويد بصوت [x] أو [x]', 'Hear it with tajweed from ⟦1⟧ or ⟦2⟧'],
  ['معناها، واستمع إليها بالتجويد بصوت [x] أو [x]', 'Its meaning, and hear it with tajweed from ⟦1⟧ or ⟦2⟧'],
  ['تتقلب الصفحة كل [n] دقيقة', 'The page turns every $1 min'],
  ['وردك اليوم من صفحة [n] إلى [n]', 'Today’s portion: pages $1 to $2'],
  ['باقي [n] [صفحات|صفحة]', '$1 pages left'],
  ['موضع حفظك: صفحة [x]', 'Your memorising place: page $1'],
  ['ختمتك: [x] من [x] صفحة', 'Your khatma: $1 of $2 pages'],

  // prayer
  [
    'طريقة الحساب: [x]، والعصر على المذهب الحنفي. تُحسب المواقيت على جهازك، وقد تختلف دقيقة أو دقيقتين عن مسجدك.',
    'Calculation method: ⟦1⟧, with Asr by the Hanafi school. Times are calculated on your device and may differ by a minute or two from your mosque.',
  ],
  [
    'هل [صلّيت|صلّيتِ] [x] [اليوم|أمس]؟',
    (_, prayer, day) => `Did you pray ${enTx(prayer)} ${day === 'أمس' ? 'yesterday' : 'today'}?`,
  ],
  ['اقتربت صلاة [x]', '⟦1⟧ is near'],
  ['صلاة الجمعة [x] · بكّر إليها', 'Jumu’ah prayer $1 · go early'],
  ['ساعة الإجابة [x]', 'Dua hour $1'],
  ['[الفجر|العشاء|المغرب] [d]°', '⟦1⟧ $2°'],
  ['العشاء بعد المغرب بـ [n] دقيقة', 'Isha $1 min after Maghrib'],
  ['⏳ بعد [x]', '⏳ in $1'],
  ['مضبوط لـ [n] [صلاة|صلوات]', n => `Adjusted for ${n} prayer${n === '1' ? '' : 's'}`],
  ['قرب [x]', 'Near ⟦1⟧'],
  ['مختار الآن: [x]', 'selected: ⟦1⟧'],
  ['مواقيت الصلاة الآن حسب [x]', 'Prayer times now follow ⟦1⟧'],
  ['صلّيت [x]', 'Prayed ⟦1⟧'],
  ['قضيت صلاة [x]', 'Made up ⟦1⟧'],
  ['أضف صلاة [x]', 'Add ⟦1⟧'],
  ['طريقة الحساب: [x]', 'Calculation method: ⟦1⟧'],
  [
    'طريقة الحساب: [x]. تُحسب المواقيت على جهازك، وقد تختلف دقيقة أو دقيقتين عن مسجدك.',
    'Calculation method: ⟦1⟧. Times are calculated on your device and may differ by a minute or two from your mosque.',
  ],
  ['[n]° من الشمال · [x]', '$1° from north · ⟦2⟧'],
  ['[n]° ناحية [x]', (degrees, way) => `${degrees}° ${enTx(`ناحية ${way}`)}`],
  ['يبدأ الثلث الأخير [x]', 'Last third starts ⟦1⟧'],
  ['آخر ساعة قبل المغرب: من [x] إلى [x] في [x]', 'The last hour before Maghrib: ⟦1⟧ to ⟦2⟧ in ⟦3⟧'],
  ['حان الآن وقت صلاة [x]', 'It is time for ⟦1⟧'],
  ['بعد [x] · استعد بالوضوء', 'In ⟦1⟧ · get ready with wudu'],
  ['بعد [n] [دقائق|دقيقة] · استعد بالوضوء', n => `In ${counted(n, 'minute')} · get ready with wudu`],
  ['الركعة [n] من [n]', 'Rakah $1 of $2'],
  ['[n] ركعات', '$1 rakahs'],
  ['أيام العذر · اليوم [n]', 'Days of excuse · day $1'],
  ['اليوم [n] من أيام عذرك', 'Day $1 of your days of excuse'],
  ['[x]، والعصر على المذهب الحنفي', '⟦1⟧, with Asr by the Hanafi school'],
  ['فاتتك [x]', 'You missed ⟦1⟧'],
  ['صفحة [n] في المصحف', 'Page $1 of the Mushaf'],
  [
    'هل [صلّيت|صلّيتِ] [x] [x]؟',
    (_, prayer, day) => `Did you pray ${enTx(prayer)} ${day === 'أمس' ? 'yesterday' : 'today'}?`,
  ],

  // listening
  ['القارئ الحالي: [x]', 'Current reciter: ⟦1⟧'],
  ['القارئ: [x]', 'Reciter: ⟦1⟧'],
  ['يُتلى الآن: سورة [x]', name => `Now reciting: Surah ${enSura(name)}`],
  ['التكرار [n] من [n]', 'Repeat $1 of $2'],
  ['المدى [n] من [n]', 'Range $1 of $2'],
  ['النوم · [n] د', 'Sleep · $1 min'],
  ['تتوقف التلاوة بعد [n] دقيقة', 'The recitation stops in $1 minutes'],
  ['انتهت سورة [x]', name => `Surah ${enSura(name)} has ended`],
  [
    'من الآية [n] إلى سورة [x] الآية [n]',
    (a, name, b) => `From ayah ${a} to Surah ${enSura(name)}, ayah ${b}`,
  ],
  [
    'هذه التلاوة برواية [x]، فلا تُعرض الآية معها لأن المصحف هنا برواية حفص',
    'This recitation follows the riwayah of ⟦1⟧. The ayah is not shown with it, since the Mushaf here follows Hafs',
  ],
  ['[x] · مجوّد', '⟦1⟧ · Mujawwad'],
  ['صفحة [n] من 604', 'Page $1 of 604'],
  ['نحو [n] دقيقة', n => `About ${counted(n, 'minute')}`],
  ['سمعت [n] سورة من [n]', 'Heard $1 of $2 surahs'],
  ['[n]٪ من آيات القرآن', '$1% of the Quran’s ayat'],
  ['استمعت اليوم [n] دقيقة', 'Today: $1 min'],
  ['وفي آخر ٧ أيام [n] دقيقة', 'Last 7 days: $1 min'],
  ['كمّل من سورة [part]', name => `Continue from Surah ${enSura(name)}`],
  ['السرعة [d]×', 'Speed $1×'],
  ['سورة [x] محفوظة على هاتفك ✓', name => `Surah ${enSura(name)} is saved on your phone ✓`],
  ['أُضيفت سورة [x] إلى المفضلة', name => `Surah ${enSura(name)} added to favourites`],
  ['أُزيلت سورة [x] من المفضلة', name => `Surah ${enSura(name)} removed from favourites`],
  ['تتوقف التلاوة بعد نهاية سورة [x]', name => `The recitation stops after Surah ${enSura(name)}`],
  ['احفظ سورة [x]', name => `Save Surah ${enSura(name)}`],
  ['حُفظ [n] من [n]، والباقي يحتاج إنترنت', 'Saved $1 of $2; the rest needs internet'],

  // adhkar
  ['أتممت دورة، والآن: [x]', 'Round complete. Now: $1'],
  ['الهدف [n]', 'Goal $1'],
  ['بصوت الشيخ [x]', 'Recited by Sheikh ⟦1⟧'],
  ['[أتممت|أتممتِ] [x]، تقبّل الله منا ومنك.', 'Completed: ⟦2⟧. May Allah accept it from us and from you.'],
  ['انتهت [x]، تقبّل الله', 'Finished: ⟦1⟧. May Allah accept it'],
  ['أتممت اليوم [n] من [n]', 'Completed today: $1 of $2'],
  ['[n] [مرة|مرتان|مرات] كل يوم', n => (n === '1' ? 'Once a day' : `${n} times a day`)],
  ['أيام دعائك [له|لها]: [n]', (whom, n) => `Days you prayed for ${whom === 'له' ? 'him' : 'her'}: ${n}`],
  [
    'أيام الدعاء [له|لها]: [n]',
    (whom, n) => `Prayed for ${whom === 'له' ? 'him' : 'her'} ${n} ${n === '1' ? 'day' : 'days'}`,
  ],
  ['ذكر جديد بعد [x]، فثبّت ما معك.', 'A new dhikr in ⟦1⟧; keep firm what you have.'],
  [
    'دعاء سيدنا [x] [عليه|عليهما] السلام · سورة [x] · الآية [n]',
    (names, whom, sura, n) =>
      `Dua of ${enTx(names.replace(' وسيدنا ', ' و'))} (peace be upon ${whom === 'عليهما' ? 'them' : 'him'}) · Surah ${enSura(sura)} · Ayah ${n}`,
  ],

  // memorisation
  ['ورد اليوم: [x]', 'Today’s portion: ⟦1⟧'],
  ['ورد اليوم: [x] · وأوراد أخرى ([n])', 'Today’s portion: ⟦1⟧ · $2 more'],
  ['الورد القادم · [x]', 'Next portion · $1'],
  ['الورد القادم [x]: [x]', 'Next portion $1: ⟦2⟧'],
  ['اليوم [n] · [x]', 'Day $1 · $2'],
  ['[n] من [days] · تختم بإذن الله [x]', '$1 of ⟪2⟫ · ends $3, God willing'],
  ['[n] من [days] · [amount] [week]', '$1 of ⟪2⟫ · ⟪3⟫ ⟪4⟫'],
  ['[days] · تختم بإذن الله [x]', '⟪1⟫ · ends $2, God willing'],
  ['تختم بإذن الله [x]', 'Ends $1, God willing'],
  ['[n] من [days]', '$1 of ⟪2⟫'],
  ['[amount] [week]', '⟪1⟫ ⟪2⟫'],
  ['[days] أتممتها', '⟪1⟫ done'],
  ['وبعدها [days]، حتى [x]', 'Then ⟪1⟫ more, until $2'],
  ['[amount] · نحو [d] صفحة', '⟪1⟫ · about $2 pages'],
  [
    '[amount] · نحو [d] صفحة · من آخر المصحف نحو أوله، وكل سورة من أولها',
    '⟪1⟫ · about $2 pages · from the end of the Mushaf back to its start, each surah from its beginning',
  ],
  ['[amount] في كل يوم من أيام الخطة', '⟪1⟫ on each day of the plan'],
  ['تحفظ [x]، [amount] [week].', 'You will memorise ⟦1⟧, ⟪2⟫ ⟪3⟫.'],
  ['تراجع [x]، [amount] [week].', 'You will review ⟦1⟧, ⟪2⟫ ⟪3⟫.'],
  ['الدورة [n]', 'Round $1'],
  [
    'آخر تسميعاتك ([n])، بصوتك وأخطائك. اضغط على أي تسميع لتسمعه كاملًا أو تسمع كلمة بعينها.',
    n =>
      `Your last ${n === '1' ? 'recitation' : `${n} recitations`}, with your voice and mistakes. Tap any recitation to hear all of it, or a single word.`,
  ],
  ['قرأت [n] من [n] كلمة', 'Read $1 of $2 words'],
  ['الأخطاء: [n]', 'Mistakes: $1'],
  ['أجبت عن [n] من [n]', 'You answered $1 of $2 correctly'],
  ['أجبت عن [n] من [n]. [x]', 'You answered $1 of $2 correctly. ⟦3⟧'],
  ['تسجيلاتك وأخطاؤك ([n])', 'Your recordings and mistakes ($1)'],
  [
    '[تخطّيت كلمة|نطق قريب، راجع حروفها|الكلمة الصحيحة|قلتها خطأ ثم صحّحتها|لم نسمعها جيدًا، تأكد أنك قلتها|راجع نطق حرف فيها]:',
    '⟦1⟧:',
  ],
  ['راجع نطق [word]، سمعناها [word]', (a, b) => `Check your ${letter(a)}: we heard ${letter(b)}`],
  [
    'راجع نطق [word]، سمعناها [word] · [x] [n]',
    (a, b, sura, n) => `Check your ${letter(a)}: we heard ${letter(b)} · ${enSura(sura)} ${n}`,
  ],
  [
    'قلت «[x]» ثم صحّحتها · [x] [n]',
    (said, sura, n) => `You said “${said}”, then corrected it · ${enSura(sura)} ${n}`,
  ],
  [
    'لم نسمعها جيدًا، تأكد أنك قلتها · [x] [n]',
    (sura, n) => `We didn’t hear it clearly; make sure you said it · ${enSura(sura)} ${n}`,
  ],
  ['سمعناها: «[x]» · [x] [n]', (heard, sura, n) => `Heard: “${heard}” · ${enSura(sura)} ${n}`],
  ['لم تُقرأ · [x] [n]', (sura, n) => `Not read · ${enSura(sura)} ${n}`],
  ['تكرّر معك خطأ في [x] ([n] مرات)', 'You keep missing ⟦1⟧ ($2 times)'],
  ['سُجّل خطأ في [x]', 'Marked as a mistake in ⟦1⟧'],
  ['تراجعها بعد [n] أيام', 'Review in $1 days'],
  [
    'ثبتت [n] آية بعد مراجعتها، ما شاء الله',
    n => `${n === '1' ? 'One verse is' : `${n} verses are`} now firm after review, ma sha Allah`,
  ],
  ['آيات تشبهها ([n])', 'Verses like it ($1)'],
  ['لديك [n] [سورة|سور] للمراجعة اليوم', n => `${n} ${n === '1' ? 'surah' : 'surahs'} to review today`],
  ['المراجعة القادمة: [اليوم]', 'Next review: today'],
  ['المراجعة القادمة: [x]', 'Next review: $1'],
  ['جاري التحميل… [n]٪', 'Downloading… $1%'],
  ['تحفظ [d] صفحة في نحو [x]', (n, time) => `You will memorise ${counted(n, 'page')} in about ${enTx(time)}`],
  ['مراجعتك اليومية نحو [d] صفحة', n => `Your daily review is about ${counted(n, 'page')}`],
  ['نحو [d] صفحة', n => `about ${counted(n, 'page')}`],
  [
    'ستحفظ من آخر المصحف نحو أوله، وكل سورة من أولها.',
    'You will memorise from the end of the Mushaf towards its start, each surah from its beginning.',
  ],
  [
    'ستحفظ من آخر المصحف نحو أوله، وكل سورة من أولها. [x]',
    'You will memorise from the end of the Mushaf towards its start, each surah from its beginning. ⟦1⟧',
  ],
  ['ستحفظ من أول المصحف نحو آخره.', 'You will memorise from the start of the Mushaf towards its end.'],
  [
    'ستحفظ من أول المصحف نحو آخره. [x]',
    'You will memorise from the start of the Mushaf towards its end. ⟦1⟧',
  ],
  [
    'تختم ما اخترته بإذن الله في [x]، بورد [amount] [week]، مع مراجعة يومية وتثبيت [x].',
    'God willing, you will finish what you chose on $1, with ⟪2⟫ ⟪3⟫, with daily review and consolidation: ⟦4⟧.',
  ],
  ['تختم بإذن الله في [x]', 'Ends $1, God willing'],
  ['[n] آية من [n]', '$1 of $2 ayat'],
  ['من [n]', 'of $1'],
  ['[n] أيام في الأسبوع', '$1 days a week'],
  ['سورة [part] [n]–[n]', (name, a, b) => `Surah ${enSura(name)} ${a}–${b}`],
  ['حفظت [x].', 'Memorised: ⟦1⟧.'],
  ['ثبّت آخر آية حفظته:', 'Consolidate the last ayah you memorised:'],
  ['ثبّت آخر صفحة حفظته:', 'Consolidate the last page you memorised:'],
  ['ثبّت آخر [ربع حزب|سورة|جزء] حفظته:', unit => `Consolidate the last ${small(enTx(unit))} you memorised:`],
  ['أحسنت، المراجعة القادمة بعد [n] أيام', n => `Well done, the next review is in ${counted(n, 'day')}`],

  // knowledge
  ['[x] عليه السلام', '$1 (peace be upon him)'],
  ['بقي [n] يومًا على رمضان', days => `${counted(days, 'day')} until Ramadan`],
  ['بقي [n] يومًا و[n] صفحة', (days, pages) => `${counted(days, 'day')} and ${counted(pages, 'page')} left`],
  ['صار وردك اليومي [n] صفحة', pages => `Your daily portion is now ${counted(pages, 'page')}`],
  ['رمضان [n] هـ · [x]', 'Ramadan $1 AH · ⟦2⟧'],
  [
    'يبدأ [x] (وفق تقويم أم القرى، وقد تغيّر الرؤية الموعد يومًا)',
    'Starts $1 (per the Umm al-Qura calendar; moon sighting may shift it by a day)',
  ],
  ['أتممت الشوط [n]', 'Finished circuit $1'],
  ['الحديث [n]', 'Hadith $1'],
  ['المشهد [n] من [n]', 'Scene $1 of $2'],
  ['[n] مشاهد', '$1 scenes'],
  ['[n] قصة', n => (n === '1' ? '1 story' : `${n} stories`)],
  ['[n] فصول', '$1 chapters'],
  ['نحو [n] دقيقة قراءة', 'about $1 min read'],
  ['الفصل [n] من [n]', 'Chapter $1 of $2'],
  ['[n] أبواب', '$1 parts'],
  ['[n] محطة', '$1 stations'],
  ['أتممت قصة [x]', 'You completed the story of ⟦1⟧'],
  ['قرأت [n] من [n] قصة', 'Read $1 of $2 stories'],
  ['أتممت [n]٪', '$1% done'],

  // journey
  ['قرأت [n] من [n]', 'Read $1 of $2'],
  [
    'بهذا المعدل تختم المصحف في نحو [n] يومًا.',
    n => `At this pace you’ll complete the Quran in about ${counted(n, 'day')}.`,
  ],
  ['من صفحة [n] إلى [n]', 'Page $1 to $2'],
  ['كمّل من صفحة [n]', 'Continue from page $1'],
  ['صفحات [n] – [n] · قرأت [n] من [n]', 'Pages $1–$2 · $3 of $4 read'],
  ['[x] · صفحات [n] – [n] · قرأت [n] من [n]', '$1 · Pages $2–$3 · $4 of $5 read'],
  ['بهذا الورد تختم في نحو [x]، بإذن الله.', 'At this pace you finish in about ⟦1⟧, in sha Allah.'],
  ['أتممت الجزء [x]، تقبّل الله منك 🤍', 'You finished juz $1, may Allah accept it 🤍'],
  ['ختمتَ القرآن [x] من قبل، ما شاء الله', 'You have completed the Quran ⟦1⟧ before, masha’Allah'],
  ['[عدد الصفحات كل يوم|عدد الأرباع كل يوم|عدد الأحزاب كل يوم|عدد الأجزاء كل يوم]: [x]', '⟦1⟧: ⟦2⟧'],
  ['[n] من [n] أجزاء', '$1 of $2 juz'],
  ['انضممت إلى «[x]»', 'You joined «$1»'],
  ['[n] من [n] عادات اليوم', '$1 of $2 habits today'],
  ['كل يوم · [x]', 'Every day · ⟦1⟧'],
  ['من [n] إلى [n]', 'From $1 to $2'],
  ['خلفية [n]', 'Wallpaper $1'],
  ['تُحفظ الصورة على جهازك باسم [x]', 'Saving the picture to your device as $1'],
  ['وسام جديد: [x]', 'New badge: ⟦1⟧'],
  ['لم تحصل عليها بعد: [x]', 'Not earned yet: ⟦1⟧'],
  ['أتممت [x]', 'Completed: ⟦1⟧'],
  ['الأسبوع [n]', 'Week $1'],
  ['الرمز: [x]', 'Code: $1'],
  ['اليوم [n] من [n]', 'Day $1 of $2'],
  ['[n] صفحة من [n]', '$1 of $2 pages'],
  ['[n] يوم من [n]', '$1 of $2 days'],
  ['[n] من [n] صلاة', '$1 of $2 prayers'],
  ['الأذكار [n] أيام', n => `Adhkar on ${counted(n, 'day')}`],
  ['حفظت [n] آية', n => `Memorised ${n} ${n === '1' ? 'ayah' : 'ayat'}`],
  ['راجعت [n] أيام', n => `Reviewed on ${counted(n, 'day')}`],
  ['فاتتك [n]', '$1 missed'],
  ['هل قضيت صلاة [x]؟', 'Have you made up ⟦1⟧?'],
  ['حصادك في سنة [n] هـ', 'Your harvest of $1 AH'],
  ['افتح «[x]» ← الختمة الجماعية، والصق هذا الرمز', 'open «⟦1⟧» → Family khatma, and paste this code'],

  // quizzes
  ['سؤال [n] من [n]', 'Question $1 of $2'],
  ['[n] سؤال عن قصصها وأحكامها وفضلها', '$1 questions on its stories, rulings and virtues'],
  ['[n] معلومة، ومع كل إجابة تصحيحها', '$1 facts, each with the correct answer'],
  ['أجبت إجابة صحيحة عن [n] من [n]', 'You answered $1 of $2 correctly.'],
  ['أجبت إجابة صحيحة عن [n] من [n].', 'You answered $1 of $2 correctly.'],
  ['أجبت إجابة صحيحة عن [n] من [n]. [x]', 'You answered $1 of $2 correctly.'],
  ['أجبت إجابة صحيحة عن [n] في دقيقة.', 'You answered $1 correctly in a minute.'],
  ['أجبت إجابة صحيحة عن [n] في دقيقة. [x]', 'You answered $1 correctly in a minute. ⟦2⟧'],
  ['أفضل نتيجة: [x]', 'Best: $1'],
  ['أفضل نتيجة لك: [n] من 10', 'Your best: $1 of 10'],
  ['الإجابات الصحيحة: [n] · أفضل نتيجة لك: [n]', 'Correct: $1 · Your best: $2'],
  ['رقم قياسي جديد: [n]', 'New record: $1'],
  ['صحيح: [n]', 'Correct: $1'],
  ['أكمل الكلمة الناقصة · الآية [n]', 'Fill in the missing word · Ayah $1'],
  ['[n] آية · أفضل نتيجة: [n] من 10', '$1 ayat · best: $2 of 10'],

  // home
  ['لا توجد نتائج في الأقسام لـ«[x]».', 'No results in the sections for «$1».'],
  ['[n] قسمًا في ست مجموعات', '$1 sections in six groups'],
  ['[n] قسمًا في ست مجموعات · اكتشفت [n] منها', '$1 sections in six groups · you have explored $2'],
  ['في ست مجموعات · اكتشفت [n] منها', 'in six groups · you have explored $1'],
  ['اكتشفت [n] [أقسام|قسمًا] حتى الآن', 'Explored $1 sections so far'],
  ['اكتشفت قسمين حتى الآن', 'Explored 2 sections so far'],
  ['اكتشفت [n] من [n]', 'Explored $1 of $2'],
  ['اكتشفت [n] من [n] قسمًا', 'You have explored $1 of $2 sections'],
  ['أقسام القرآن · [n] قسمًا', 'Quran sections · $1'],
  ['أقسام [x] · [x]', '⟦1⟧ · ⟦2⟧'],
  ['[n] [أقسام|قسمًا] ‹', '$1 sections ›'],
  ['اخترت لـ [n] صلاة', 'Chosen for $1 prayer'],
  ['اخترت لـ [n] صلوات', 'Chosen for $1 prayers'],
  ['الخطوة [n] من [n]', 'Step $1 of $2'],
  [
    'إذا اختلف تقويم بلدك عن تقويم أم القرى بيوم بسبب رؤية الهلال · اليوم: [x]',
    'If your country’s calendar differs from Umm al-Qura by a day because of moon sighting · today: ⟦1⟧',
  ],
  ['جرّب اليوم: [x]', 'Try today: ⟦1⟧'],
  [
    'تصميم خاص بـ«[x]» مستوحى من المحراب: [x]',
    name =>
      `${enTx(name)}’s own design, inspired by the mihrab: the arch fills as the next prayer comes closer, the countdown ticks every second, and the prayers you have prayed are marked.`,
  ],
]
