/**
 * The ayah in everyday spelling, as people type it. The marks become Latin letters first, so that the rules can
 * be read: a u i the vowels, N the open or closed double a, o no vowel, A the small alef, H a hamza without a
 * seat, e one below its seat, ~ the prolongation, 0 a silent letter, y w n the small letters.
 * The calling يا stays joined to its word, as on the page and in the press's own plain text.
 */
const SIGNS: [RegExp, string][] = [
  [/\u0640?\u0654/g, 'H'],
  [/\u0655/g, 'e'],
  [/[\u064B\u0657]/g, 'N'],
  [/\u064E/g, 'a'],
  [/[\u064C\u064F\u065E]/g, 'u'],
  [/[\u064D\u0650\u0656]/g, 'i'],
  [/\u06E1/g, 'o'],
  [/\u0670/g, 'A'],
  [/\u0653/g, '~'],
  [/[\u0652\u06E0]/g, '0'],
  [/\u06E5/g, 'w'],
  [/[\u06E6\u06E7]/g, 'y'],
  [/\u06E8/g, 'n'],
  [/ٱ/g, 'ا'],
  [/[^ء-يa-zA-Z0~]|ـ/g, ''],
]

/** The rules, applied in this order. */
const RULES: [RegExp, string][] = [
  [/^هaA~?(?=أaنتuم)/, 'ها '],
  [/أ~/g, 'آ'],
  [/~/g, ''],
  // a silent letter inside a word, or behind a hamza that has a seat already
  [/(?<=.)ا0(?=[ذي])/, ''],
  [/(?<=[اA])ؤuا0$/, 'ء'],
  [/(?<=a)ؤuا0$/, 'أ'],
  [/ؤuا0$/, 'ؤ'],
  [/وaا0$/, 'و'],
  [/(?<=ء)uو$/, 'وا'],
  [/(?<=ا)ل(?=aيoل|aAتi|aAHi|aذaا|aذaيo)/, 'لل'],
  // hamza takes its seat
  [/ايi?ei?$/, 'اء'],
  [/يi?ei?/, 'ئ'],
  [/وi?ei?$/, 'ؤ'],
  [/^([وف]a)سo(?=Ha?i?o?ل)/, '$1اس'],
  [/(?<=ي[io]?)Ha(?=[اAتة])/, 'ئ'],
  [/(?<=aHN)ا/, ''],
  [/(?<=ي[io]?|io?|[طخ]o)H(?=N)/, 'ئ'],
  [/Ha[اA]|[ءأ]a[اA]/g, 'آ'],
  [/(?<=[اA])Hu/, 'ء'],
  [/(?<=[aou])Hu(?=و)|(?<=[au])ءu(?=و)/, 'ؤ'],
  [/H(?=[iu])|(?<=i)H/, 'ئ'],
  [/(?<=u)H/, 'ؤ'],
  [/H/g, 'أ'],
  [/(?<=i)ء(?=[iu][يو])|(?<=[اA])ء(?=iي)|(?<=^أa)ء(?=i)/, 'ئ'],
  [/(?<=رa)ء(?=aي)|^ء(?=aأ)/, 'أ'],
  [/(?<=u)ء(?=o)/, 'ؤ'],
  // the small letters that are written in full today
  [/(?<=يi)y$/, 'ي'],
  [/[wy]$/, ''],
  [/(?<=^بaنuو)ا0$/, ''],
  [/(?<=لaعoنa)ت(?=[au]?$)/, 'ة'],
  [/^لaدaا$/, 'لدى'],
  [/y/g, 'ي'],
  [/w/g, 'و'],
  [/n/g, 'ن'],
  // words that are still written without their alef
  [/(?<=ذa)A(?=لi)|(?<=هa)A(?=ذa|ذi|ؤuل|كaذ)|(?<=لa)A(?=كiن|ئiك(?!aت|aة)|ه)|(?<=حoمa)A(?=ن)/, ''],
  // the small alef: on its own, or on the letter that it replaces
  [/[وى]A(?=.)/, 'ا'],
  [/(?<=ى)A/, ''],
  [/A/g, 'ا'],
  [/[a-z0N]/g, ''],
  // an open t where a round one is written today
  [/^([بلو]*)(ابن|امرأ|بقي|بين|جمال|جن|رحم|سن|شجر|فطر|قر|كلم|معصي|نعم)ت$/, '$1$2ة'],
  // the alef behind a w that is no plural of a verb
  [/^([سو]?)(أولو|باسطو|صالو|مهلكو|ملاقو|[أي]دعو|[أيت]تلو|[يت]رجو|يربو|أشكو|تبلو|يعفو)ا$/, '$1$2'],
  [/داوود/, 'داود'],
]

/** Words that no rule reaches, by what the rules make of them. */
const WORDS = Object.fromEntries(
  `
  أءلقي أؤلقي · أئله أإله · آعجمي أأعجمي · ءآلهتنا أآلهتنا · أخرتن أخرتني · أفإين أفإن · أقصا أقصى
  الأقصا الأقصى · الرباا الربا · العلى العلا · أيه أيها · بأييد بأيد · بأييكم بأيكم · بصطة بسطة · تترا تترى
  تراآ تراءى · ثمودا ثمود · رآ رأى · سأوريكم سأريكم · سعو سعوا · سلاسلا سلاسل · سوآ سوءا · سوءة سوأة · طغا طغى
  فاداراءتم فادارأتم · لأيكة الأيكة · ليسوئوا ليسوءوا · نبإي نبإ · نحي نحيي · ورآ ورأى · ورءيا ورئيا
  وثمودا وثمود · وعتو وعتوا · وملإيه وملئه · وملإيهم وملئهم · ونآ ونأى · ويبصط ويبسط · يشإ يشأ
  يحي يحيي · ويحي ويحيي · تحي تحيي · وأحي وأحيي · لمحي لمحيي
  الزنى الزنا · تبوأ تبوء · زكى زكا · ياأيه ياأيها`
    .split(/[·\n]/)
    .filter(pair => pair.trim())
    .map(pair => pair.trim().split(' ')),
)

const apply = (text: string, rules: [RegExp, string][]) =>
  rules.reduce((now, [from, to]) => now.replace(from, to), text)

export const plain = (words: string[]) =>
  words
    .flatMap(word => word.split('\u00A0'))
    .flatMap(word => apply(apply(word, SIGNS), RULES).split(' '))
    .map(word => WORDS[word] ?? word)
    .join(' ')
    .trim()
