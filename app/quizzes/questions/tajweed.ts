/**
 * Questions on tajweed, in the reading of Hafs (data-ar). Words of the Quran stand in «» and so outside the
 * Mushaf's font: they keep its letters, with the vowel signs that every face draws.
 */
import type { QuestionRow } from './rows'

/**
 * As the row has no answer field, the first choice must be the right one in both languages, with
 * the others in matching order. The third item is optional: it explains the answer, and a row has
 * it in both languages or in neither. Wording decides between close choices: «يرملون» is right for
 * all the letters of idgham, but «ينمو» for those with ghunnah alone, since lam and ra merge
 * without it. Quoted examples and letter groups stay in Arabic script in the English text too.
 * Their vowel signs matter, as the sukun or shaddah often shows the rule being asked about.
 */
export const TAJWEED_ROWS: QuestionRow[] = [
  {
    ar: [
      'ما حكم النون الساكنة في «مِن شَرِّ»؟',
      ['الإخفاء', 'الإدغام', 'الإظهار', 'الإقلاب'],
      'الشين من حروف الإخفاء الخمسة عشر، فتُخفى النون عندها مع الغنة.',
    ],
    en: [
      'What is the rule of the sakin nun in «مِن شَرِّ»?',
      ['Ikhfa (hiding)', 'Idgham (merging)', 'Izhar (clarity)', 'Iqlab (conversion)'],
      'Shin is one of the fifteen letters of ikhfa, so the nun is hidden before it, with ghunnah.',
    ],
  },
  {
    ar: ['أي مجموعة تجمع حروف القلقلة؟', ['«قطب جد»', '«يرملون»', '«ينمو»', '«حي طهر»']],
    en: ['Which phrase gathers the letters of qalqalah?', ['«قطب جد»', '«يرملون»', '«ينمو»', '«حي طهر»']],
  },
  {
    ar: ['ما مقدار المد اللازم؟', ['6 حركات', 'حركتان', '4 حركات', '5 حركات']],
    en: ['How long is the necessary madd?', ['6 counts', '2 counts', '4 counts', '5 counts']],
  },
  {
    ar: [
      'ما حكم النون الساكنة إذا جاءت بعدها الباء؟',
      ['الإقلاب', 'الإدغام', 'الإظهار', 'القلقلة'],
      'تُقلب النون ميمًا مخفاة مع الغنة، كما في «مِنۢ بَعْدِ».',
    ],
    en: [
      'What is the rule of a sakin nun followed by ba?',
      ['Iqlab (conversion)', 'Idgham (merging)', 'Izhar (clarity)', 'Qalqalah (echo)'],
      'The nun turns into a hidden mim with ghunnah, as in «مِنۢ بَعْدِ».',
    ],
  },
  {
    ar: ['ما حكم لام التعريف في «الشَّمْسُ»؟', ['الإدغام', 'الإظهار', 'الإخفاء', 'الإقلاب']],
    en: [
      'What is the rule of the lam of the article in «الشَّمْسُ»?',
      ['Idgham (merging)', 'Izhar (clarity)', 'Ikhfa (hiding)', 'Iqlab (conversion)'],
    ],
  },
  {
    ar: ['في أي كلمة لام قمرية؟', ['«الْحَمْدُ»', '«النَّاسِ»', '«النَّجْمُ»', '«الدِّينِ»']],
    en: ['Which word has a moon lam?', ['«الْحَمْدُ»', '«النَّاسِ»', '«النَّجْمُ»', '«الدِّينِ»']],
  },
  {
    ar: ['كم عدد الحروف القمرية؟', ['14', '12', '15', '16']],
    en: ['How many moon letters are there?', ['14', '12', '15', '16']],
  },
  {
    ar: [
      'كم عدد حروف الإظهار الحلقي؟',
      ['6', '7', '10', '15'],
      'هي الهمزة والهاء والعين والحاء والغين والخاء، وكلها تخرج من الحلق.',
    ],
    en: [
      'How many letters of throat izhar are there?',
      ['6', '7', '10', '15'],
      'They are «ء ه ع ح غ خ», and all of them come from the throat.',
    ],
  },
  {
    ar: [
      'ما حكم النون الساكنة في «أَنْعَمْتَ»؟',
      ['إظهار حلقي', 'إخفاء حقيقي', 'إدغام بغنة', 'إظهار شفوي'],
      'العين من حروف الحلق، فتُنطق النون قبلها واضحة.',
    ],
    en: [
      'What is the rule of the sakin nun in «أَنْعَمْتَ»?',
      ['Throat izhar', 'True ikhfa', 'Idgham with ghunnah', 'Labial izhar'],
      'Ayn is a throat letter, so the nun is sounded clearly before it.',
    ],
  },
  {
    ar: ['أي مجموعة تجمع حروف إدغام النون الساكنة كلها؟', ['«يرملون»', '«ينمو»', '«قطب جد»', '«حي طهر»']],
    en: [
      'Which phrase gathers all the letters into which a sakin nun merges?',
      ['«يرملون»', '«ينمو»', '«قطب جد»', '«حي طهر»'],
    ],
  },
  {
    ar: ['أي مجموعة تجمع حروف الإدغام بغنة وحدها؟', ['«ينمو»', '«يرملون»', '«قطب جد»', '«لن عمر»']],
    en: [
      'Which phrase gathers just the letters of idgham with ghunnah?',
      ['«ينمو»', '«يرملون»', '«قطب جد»', '«لن عمر»'],
    ],
  },
  {
    ar: [
      'ما حكم النون الساكنة في «فَمَن يَعْمَلْ»؟',
      ['إدغام بغنة', 'إدغام بغير غنة', 'إظهار حلقي', 'إخفاء حقيقي'],
    ],
    en: [
      'What is the rule of the sakin nun in «فَمَن يَعْمَلْ»?',
      ['Idgham with ghunnah', 'Idgham without ghunnah', 'Throat izhar', 'True ikhfa'],
    ],
  },
  {
    ar: [
      'ما حكم النون الساكنة في «مِن رَّبِّهِمْ»؟',
      ['إدغام بغير غنة', 'إدغام بغنة', 'إظهار مطلق', 'إخفاء حقيقي'],
      'تُدغم النون الساكنة والتنوين في اللام والراء بغير غنة.',
    ],
    en: [
      'What is the rule of the sakin nun in «مِن رَّبِّهِمْ»?',
      ['Idgham without ghunnah', 'Idgham with ghunnah', 'Absolute izhar', 'True ikhfa'],
      'A sakin nun or tanwin merges into lam and ra without ghunnah.',
    ],
  },
  {
    ar: ['ما حكم التنوين في «هُدًى لِّلْمُتَّقِينَ»؟', ['الإدغام', 'الإخفاء', 'الإظهار', 'الإقلاب']],
    en: [
      'What is the rule of the tanwin in «هُدًى لِّلْمُتَّقِينَ»?',
      ['Idgham (merging)', 'Ikhfa (hiding)', 'Izhar (clarity)', 'Iqlab (conversion)'],
    ],
  },
  {
    ar: ['ما حكم تنوين الكلمة الأولى في «عَذَابٌ عَظِيمٌ»؟', ['الإظهار', 'الإخفاء', 'الإدغام', 'الإقلاب']],
    en: [
      'What is the rule of the tanwin on the first word of «عَذَابٌ عَظِيمٌ»?',
      ['Izhar (clarity)', 'Ikhfa (hiding)', 'Idgham (merging)', 'Iqlab (conversion)'],
    ],
  },
  {
    ar: [
      'ما حكم النون الساكنة في «الدُّنْيَا»؟',
      ['إظهار مطلق', 'إدغام بغنة', 'إخفاء حقيقي', 'إدغام بغير غنة'],
      'إذا اجتمعت النون الساكنة مع الياء أو الواو في كلمة واحدة أُظهرت، كما في «صِنْوَانٌ». ويسمى إظهارًا مطلقًا.',
    ],
    en: [
      'What is the rule of the sakin nun in «الدُّنْيَا»?',
      ['Absolute izhar', 'Idgham with ghunnah', 'True ikhfa', 'Idgham without ghunnah'],
      'When a sakin nun meets ya or waw inside one word it is sounded clearly, as in «صِنْوَانٌ». This is called absolute izhar.',
    ],
  },
  {
    ar: ['كم عدد حروف الإخفاء الحقيقي؟', ['15', '6', '12', '14']],
    en: ['Before how many letters is a sakin nun hidden (true ikhfa)?', ['15', '6', '12', '14']],
  },
  {
    ar: ['في أي مثال إخفاء للنون الساكنة؟', ['«مِن قَبْلِكَ»', '«مَنْ عَمِلَ»', '«مَن يَقُولُ»', '«مِنْ هَادٍ»']],
    en: ['In which example is the sakin nun hidden?', ['«مِن قَبْلِكَ»', '«مَنْ عَمِلَ»', '«مَن يَقُولُ»', '«مِنْ هَادٍ»']],
  },
  {
    ar: ['ما حكم النون الساكنة في «أَنۢبِئْهُم»؟', ['الإقلاب', 'الإظهار', 'الإدغام', 'القلقلة']],
    en: [
      'What is the rule of the sakin nun in «أَنۢبِئْهُم»?',
      ['Iqlab (conversion)', 'Izhar (clarity)', 'Idgham (merging)', 'Qalqalah (echo)'],
    ],
  },
  {
    ar: [
      'ما حكم الميم الساكنة في «تَرْمِيهِم بِحِجَارَةٍ»؟',
      ['إخفاء شفوي', 'إظهار شفوي', 'إدغام مثلين', 'إظهار حلقي'],
      'تُخفى الميم الساكنة مع الغنة عند حرف واحد هو الباء.',
    ],
    en: [
      'What is the rule of the sakin mim in «تَرْمِيهِم بِحِجَارَةٍ»?',
      ['Labial ikhfa', 'Labial izhar', 'Idgham of like letters', 'Throat izhar'],
      'A sakin mim is hidden, with ghunnah, before one letter only: ba.',
    ],
  },
  {
    ar: ['ما حكم الميم الساكنة في «أَطْعَمَهُم مِّن»؟', ['الإدغام', 'الإخفاء', 'الإظهار', 'الإقلاب']],
    en: [
      'What is the rule of the sakin mim in «أَطْعَمَهُم مِّن»?',
      ['Idgham (merging)', 'Ikhfa (hiding)', 'Izhar (clarity)', 'Iqlab (conversion)'],
    ],
  },
  {
    ar: ['ما حكم الميم الساكنة في «أَلَمْ تَرَ»؟', ['إظهار شفوي', 'إخفاء شفوي', 'إدغام مثلين', 'إظهار حلقي']],
    en: [
      'What is the rule of the sakin mim in «أَلَمْ تَرَ»?',
      ['Labial izhar', 'Labial ikhfa', 'Idgham of like letters', 'Throat izhar'],
    ],
  },
  {
    ar: ['كم عدد أحكام الميم الساكنة؟', ['3', '2', '4', '5']],
    en: ['How many rules does the sakin mim have?', ['3', '2', '4', '5']],
  },
  {
    ar: [
      'عند أي حرفين يتأكد الحرص على إظهار الميم الساكنة؟',
      ['الواو والفاء', 'الباء والميم', 'اللام والراء', 'السين والصاد'],
      'الواو تخرج من الشفتين كالميم، والفاء قريبة منها، فيُخشى أن تُخفى الميم عندهما.',
    ],
    en: [
      'Before which two letters is special care taken to sound a sakin mim clearly?',
      ['Waw and fa', 'Ba and mim', 'Lam and ra', 'Sin and sad'],
      'Waw comes from the lips as mim does, and fa from close by, so it is easy to hide the mim by mistake.',
    ],
  },
  {
    ar: ['ما مقدار الغنة في النون والميم المشددتين؟', ['حركتان', 'حركة واحدة', '4 حركات', '6 حركات']],
    en: ['How long is the ghunnah of a doubled nun or mim?', ['2 counts', '1 count', '4 counts', '6 counts']],
  },
  {
    ar: ['ما مخرج الغنة؟', ['الخيشوم', 'الحلق', 'الجوف', 'طرف اللسان']],
    en: [
      'Where does the ghunnah come from?',
      ['The nasal passage', 'The throat', 'The hollow of the mouth', 'The tip of the tongue'],
    ],
  },
  {
    ar: ['ما مقدار المد الطبيعي؟', ['حركتان', 'حركة واحدة', '4 حركات', '6 حركات']],
    en: ['How long is the natural madd?', ['2 counts', '1 count', '4 counts', '6 counts']],
  },
  {
    ar: [
      'ما حروف المد؟',
      ['الألف والواو والياء', 'الهمزة والواو والياء', 'الألف واللام والميم', 'الألف والهاء والنون'],
    ],
    en: [
      'Which are the madd letters?',
      ['Alif, waw and ya', 'Hamzah, waw and ya', 'Alif, lam and mim', 'Alif, ha and nun'],
    ],
  },
  {
    ar: [
      'ما نوع المد في «جَآءَ»؟',
      ['متصل', 'منفصل', 'طبيعي', 'لازم'],
      'جاءت الهمزة بعد حرف المد في كلمة واحدة، فهو مد واجب متصل.',
    ],
    en: [
      'What kind of madd is in «جَآءَ»?',
      ['Connected', 'Separated', 'Natural', 'Necessary'],
      'A hamzah follows the madd letter within one word, so it is the obligatory connected madd.',
    ],
  },
  {
    ar: ['في أي مثال مد منفصل؟', ['«بِمَآ أُنزِلَ»', '«وَالسَّمَآءِ»', '«مَن يَقُولُ»', '«الصَّآخَّةُ»']],
    en: ['Which example has a separated madd?', ['«بِمَآ أُنزِلَ»', '«وَالسَّمَآءِ»', '«مَن يَقُولُ»', '«الصَّآخَّةُ»']],
  },
  {
    ar: [
      'ما نوع المد في «نَسْتَعِينُ» عند الوقف عليها؟',
      ['عارض للسكون', 'لازم كلمي', 'واجب متصل', 'جائز منفصل'],
      'سكن الحرف الأخير لأجل الوقف، فيجوز المد حركتين أو أربعًا أو ستًّا.',
    ],
    en: [
      'What kind of madd is in «نَسْتَعِينُ» when you stop on it?',
      ['Madd before a pause', 'Necessary madd', 'Connected madd', 'Separated madd'],
      'The last letter is sakin only because of the stop, so the madd may last 2, 4 or 6 counts.',
    ],
  },
  {
    ar: ['ما نوع المد في أول كلمة «ءَامَنُوا»؟', ['بدل', 'عوض', 'متصل', 'لازم']],
    en: ['What kind of madd is at the start of «ءَامَنُوا»?', ['Badal', 'Iwad', 'Connected', 'Necessary']],
  },
  {
    ar: [
      'ما نوع المد في آخر «أَفْوَاجًا» عند الوقف عليها؟',
      ['عوض', 'بدل', 'صلة', 'لين'],
      'يُوقف على تنوين الفتح بألف تُمد حركتين عوضًا عنه، إلا في التاء المربوطة.',
    ],
    en: [
      'What kind of madd ends «أَفْوَاجًا» when you stop on it?',
      ['Iwad', 'Badal', 'Silah', 'Lin'],
      'At a stop, a tanwin of fathah is replaced by an alif of two counts, except on a ta marbutah.',
    ],
  },
  {
    ar: ['ما نوع المد في ألف «الضَّآلِّينَ» التي بعد الضاد؟', ['لازم', 'متصل', 'طبيعي', 'منفصل']],
    en: [
      'What kind of madd is on the alif after the dad in «الضَّآلِّينَ»?',
      ['Necessary', 'Connected', 'Natural', 'Separated'],
    ],
  },
  {
    ar: [
      'أي مجموعة تجمع الحروف التي تُمد حركتين في فواتح السور؟',
      ['«حي طهر»', '«نقص عسلكم»', '«قطب جد»', '«ينمو»'],
    ],
    en: [
      'Which phrase gathers the opening letters of surahs that are held for two counts?',
      ['«حي طهر»', '«نقص عسلكم»', '«قطب جد»', '«ينمو»'],
    ],
  },
  {
    ar: ['كم تُمد اللام في «الٓمٓ»؟', ['6 حركات', 'حركتان', '3 حركات', '4 حركات']],
    en: ['How long is the lam held in «الٓمٓ»?', ['6 counts', '2 counts', '3 counts', '4 counts']],
  },
  {
    ar: ['ما نوع المد في هاء الضمير في «إِنَّهُۥ كَانَ» عند الوصل؟', ['صلة صغرى', 'صلة كبرى', 'مد بدل', 'مد عوض']],
    en: [
      'What kind of madd is on the pronoun ha in «إِنَّهُۥ كَانَ» when joining?',
      ['Lesser silah', 'Greater silah', 'Badal', 'Iwad'],
    ],
  },
  {
    ar: ['أي مجموعة تجمع حروف الاستعلاء؟', ['«خص ضغط قظ»', '«فحثه شخص سكت»', '«أجد قط بكت»', '«لن عمر»']],
    en: [
      'Which phrase gathers the elevated (heavy) letters?',
      ['«خص ضغط قظ»', '«فحثه شخص سكت»', '«أجد قط بكت»', '«لن عمر»'],
    ],
  },
  {
    ar: [
      'كيف تُنطق لام لفظ الجلالة في «بِسْمِ اللَّهِ»؟',
      ['مرققة', 'مفخمة', 'مقلقلة', 'مخفاة'],
      'تُرقق لام لفظ الجلالة بعد الكسر، وتُفخم بعد الفتح والضم.',
    ],
    en: [
      'How is the lam of the divine Name sounded in «بِسْمِ اللَّهِ»?',
      ['Light (tarqiq)', 'Heavy (tafkhim)', 'Echoed (qalqalah)', 'Hidden (ikhfa)'],
      'The lam of the divine Name is light after a kasrah, and heavy after a fathah or a dammah.',
    ],
  },
  {
    ar: ['كيف تُنطق الراء في «رَبِّ»؟', ['مفخمة', 'مرققة', 'مقلقلة', 'ممالة']],
    en: [
      'How is the ra sounded in «رَبِّ»?',
      ['Heavy (tafkhim)', 'Light (tarqiq)', 'Echoed (qalqalah)', 'Inclined (imalah)'],
    ],
  },
  {
    ar: ['كيف تُنطق الراء في «وَفِرْعَوْنَ»؟', ['مرققة', 'مفخمة', 'مقلقلة', 'مدغمة']],
    en: [
      'How is the ra sounded in «وَفِرْعَوْنَ»?',
      ['Light (tarqiq)', 'Heavy (tafkhim)', 'Echoed (qalqalah)', 'Merged (idgham)'],
    ],
  },
  {
    ar: ['متى يُقلقل حرف القلقلة؟', ['إذا كان ساكنًا', 'إذا كان مفتوحًا', 'إذا كان مكسورًا', 'إذا كان مضمومًا']],
    en: [
      'When is a letter of qalqalah echoed?',
      ['When it has a sukun', 'When it has a fathah', 'When it has a kasrah', 'When it has a dammah'],
    ],
  },
  {
    ar: [
      'ما نوع الإدغام في «قَد تَّبَيَّنَ»؟',
      ['متجانسان', 'متماثلان', 'متقاربان', 'متباعدان'],
      'الدال والتاء من مخرج واحد وتختلفان في بعض الصفات، فهما متجانسان.',
    ],
    en: [
      'What kind of idgham is in «قَد تَّبَيَّنَ»?',
      [
        'Related letters (mutajanisan)',
        'Identical letters (mutamathilan)',
        'Close letters (mutaqariban)',
        'Distant letters (mutabaidan)',
      ],
      'Dal and ta share one place of articulation and differ in some qualities, so they are related letters.',
    ],
  },
  {
    ar: ['ما نوع الإدغام في «اضْرِب بِّعَصَاكَ»؟', ['متماثلان', 'متجانسان', 'متقاربان', 'متباعدان']],
    en: [
      'What kind of idgham is in «اضْرِب بِّعَصَاكَ»?',
      ['Identical letters', 'Related letters', 'Close letters', 'Distant letters'],
    ],
  },
  {
    ar: ['ما نوع إدغام القاف في الكاف في «نَخْلُقكُّم»؟', ['متقاربان', 'متماثلان', 'متجانسان', 'متباعدان']],
    en: [
      'What kind of idgham joins the qaf to the kaf in «نَخْلُقكُّم»?',
      [
        'Close letters (mutaqariban)',
        'Identical letters (mutamathilan)',
        'Related letters (mutajanisan)',
        'Distant letters (mutabaidan)',
      ],
    ],
  },
  {
    ar: ['ماذا تعني علامة «مـ» في المصحف؟', ['الوقف لازم', 'الوقف ممنوع', 'الوصل أولى', 'سكتة لطيفة']],
    en: [
      'In the Mushaf, the sign «مـ» means…',
      ['You must stop', 'You must not stop', 'Joining is better', 'A short pause'],
    ],
  },
  {
    ar: [
      'ماذا تعني علامة «لا» في المصاحف التي تستعملها؟',
      ['لا تقف هنا', 'لا تصل هنا', 'لا تمد هنا', 'لا غنة هنا'],
    ],
    en: [
      'In the mushafs that use it, the sign «لا» means…',
      ['Do not stop here', 'Do not join here', 'No madd here', 'No ghunnah here'],
    ],
  },
  {
    ar: [
      'ماذا تعني علامة «ج» في المصحف؟',
      ['الوقف والوصل سواء', 'الوقف أولى من الوصل', 'الوصل أولى من الوقف', 'الوقف لازم'],
    ],
    en: [
      'In the Mushaf, the sign «ج» means…',
      ['Stop or join alike', 'Stopping is better', 'Joining is better', 'You must stop'],
    ],
  },
  {
    ar: ['ماذا تعني علامة «صلى» في المصحف؟', ['الوصل أولى', 'الوقف أولى', 'الوقف لازم', 'موضع سجدة']],
    en: [
      'In the Mushaf, the sign «صلى» means…',
      ['Joining is better', 'Stopping is better', 'You must stop', 'A place to prostrate'],
    ],
  },
  {
    ar: ['ماذا تعني علامة «قلى» في المصحف؟', ['الوقف أولى', 'الوصل أولى', 'الوقف ممنوع', 'موضع قلقلة']],
    en: [
      'In the Mushaf, the sign «قلى» means…',
      ['Stopping is better', 'Joining is better', 'You must not stop', 'A place of qalqalah'],
    ],
  },
  {
    ar: [
      'ماذا تعني النقاط الثلاث على موضعين متقاربين في الآية؟',
      [
        'يجوز الوقف على أحدهما لا كليهما',
        'قف على الموضعين كليهما وجوبًا',
        'لا يجوز الوقف على أي منهما',
        'اسكت عليهما سكتة بلا تنفس',
      ],
    ],
    en: [
      'What do three dots over two nearby places in an ayah mean?',
      [
        'You may stop at one, but not both',
        'You must stop at both of them',
        'You may not stop at either of them',
        'Pause at both without a breath',
      ],
    ],
  },
  {
    ar: [
      'ماذا يفعل القارئ لحفص من طريق الشاطبية بين كلمتي «مَنْ رَاقٍ»؟',
      ['يسكت بلا تنفس', 'يدغم بغير غنة', 'يخفي مع الغنة', 'يقلب النون ميمًا'],
      'هذه إحدى سكتات حفص الأربع، والسكت قطع الصوت لحظة بلا تنفس، فتظهر النون ولا تُدغم.',
    ],
    en: [
      'What does a reader of Hafs, by the way of ash-Shatibiyyah, do between the words «مَنْ رَاقٍ»?',
      [
        'Pauses without a breath',
        'Merges without ghunnah',
        'Hides the nun with ghunnah',
        'Turns the nun into a mim',
      ],
      'This is one of the four short pauses of Hafs: the voice stops for a moment without a breath, so the nun stays clear.',
    ],
  },
  {
    ar: ['ما الحكم الخاص بكلمة «مجراها» في سورة هود عند حفص؟', ['الإمالة', 'الإشمام', 'التسهيل', 'السكت']],
    en: [
      'What is special about «مجراها» in Surah Hud in the reading of Hafs?',
      ['Imalah', 'Ishmam', 'Tashil', 'Sakt'],
    ],
  },
  {
    ar: [
      'أي هذه الأحكام يُقرأ به لحفص في «تأمنا» في سورة يوسف؟',
      ['الإشمام', 'الإمالة', 'التسهيل', 'الإقلاب'],
    ],
    en: [
      'Which of these is applied to «تأمنا» in Surah Yusuf in the reading of Hafs?',
      ['Ishmam', 'Imalah', 'Tashil', 'Iqlab'],
    ],
  },
  {
    ar: [
      'ما حكم تعلّم قواعد التجويد النظرية على الأمة؟',
      ['فرض كفاية', 'فرض عين', 'مباح فقط', 'مكروه'],
      'العلم بقواعده إذا قام به من يكفي سقط عن الباقين. أما تصحيح التلاوة فمطلوب من كل قارئ بقدر استطاعته.',
    ],
    en: [
      'What is the ruling on studying the theory of tajweed?',
      ['A communal duty', 'A duty on everyone', 'Merely permitted', 'Disliked'],
      'When enough people master its rules, the duty is lifted from the rest. Reciting correctly is asked of every reader, as far as he is able.',
    ],
  },
  {
    ar: ['من ناظم «تحفة الأطفال»؟', ['الجمزوري', 'ابن الجزري', 'الشاطبي', 'الداني']],
    en: ['Who wrote the poem Tuhfat al-Atfal?', ['Al-Jamzuri', 'Ibn al-Jazari', 'Ash-Shatibi', 'Ad-Dani']],
  },
  {
    ar: [
      'من ناظم «المقدمة» في التجويد، وصاحب كتاب «النشر»؟',
      ['ابن الجزري', 'الجمزوري', 'الشاطبي', 'ابن مجاهد'],
    ],
    en: [
      'Who wrote the poem Al-Muqaddimah on tajweed, and the book An-Nashr?',
      ['Ibn al-Jazari', 'Al-Jamzuri', 'Ash-Shatibi', 'Ibn Mujahid'],
    ],
  },
  {
    ar: ['كم عدد مخارج الحروف التفصيلية عند ابن الجزري؟', ['17', '14', '15', '16']],
    en: ['How many places of articulation does Ibn al-Jazari count in detail?', ['17', '14', '15', '16']],
  },
  {
    ar: ['ما مخرج الميم والباء؟', ['الشفتان', 'الحلق', 'طرف اللسان', 'أقصى اللسان']],
    en: [
      'Where are mim and ba articulated?',
      ['The two lips', 'The throat', 'The tip of the tongue', 'The back of the tongue'],
    ],
  },
  {
    ar: [
      'بأي رواية تُطبع أكثر المصاحف اليوم؟',
      ['حفص عن عاصم', 'ورش عن نافع', 'قالون عن نافع', 'الدوري عن أبي عمرو'],
    ],
    en: [
      'Which reading do most printed mushafs follow today?',
      ['Hafs from Asim', 'Warsh from Nafi', 'Qalun from Nafi', 'Ad-Duri from Abu Amr'],
    ],
  },
]
