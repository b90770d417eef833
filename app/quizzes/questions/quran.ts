/** Questions on the Quran: its surahs, its revelation, its gathering and its virtues (data-ar). */
import type { QuestionRow } from './rows'

/**
 * The tests work out many of these answers from the Quran text and find the row by words of its
 * English question, such as "comes last", so rewording one means changing the test too. Where the
 * right answer is a number, it stands bare, as 114 does. The row on the earliest ayah quotes four
 * ayat as options; the first ﴿ ﴾ is matched with the first « », and so on, so both languages need
 * the same order and exact wording. The row on Al-Mujadilah puts only a name in « », with no ﴿ ﴾,
 * and is not matched.
 */
export const QURAN_ROWS: QuestionRow[] = [
  {
    ar: ['كم عدد سور القرآن الكريم؟', ['114', '115', '116', '120']],
    en: ['How many surahs are there in the Quran?', ['114', '115', '116', '120']],
  },
  {
    ar: ['ما أطول سورة في القرآن؟', ['البقرة', 'آل عمران', 'النساء', 'الأعراف']],
    en: ['Which is the longest surah in the Quran?', ['Al-Baqarah', 'Aal-Imran', 'An-Nisa', 'Al-Araf']],
  },
  {
    ar: ['أطول آية في القرآن هي آية…', ['الدَّين', 'الكرسي', 'النور', 'المواريث']],
    en: ['The longest ayah in the Quran is the ayah of…', ['Debt', 'Al-Kursi', 'The Light', 'Inheritance']],
  },
  {
    ar: [
      'أي هذه الآيات نزلت على النبي ﷺ قبل غيرها؟',
      ['﴿ٱقۡرَأۡ بِٱسۡمِ رَبِّكَ ٱلَّذِي خَلَقَ﴾', '﴿سَبِّحِ ٱسۡمَ رَبِّكَ ٱلۡأَعۡلَى﴾', '﴿قُمِ ٱلَّيۡلَ إِلَّا قَلِيلٗا﴾', '﴿مَا وَدَّعَكَ رَبُّكَ وَمَا قَلَىٰ﴾'],
    ],
    en: [
      'Which of these ayat came down to the Prophet ﷺ before the others?',
      [
        '«Recite in the name of your Lord who created»',
        '«Exalt the name of your Lord, the Most High»',
        '«Arise [to pray] the night, except for a little»',
        '«Your Lord has not taken leave of you, [O Muhammad], nor has He detested [you]»',
      ],
    ],
  },
  {
    ar: ['ما السورة التي لا تبدأ بالبسملة؟', ['التوبة', 'الأنفال', 'يونس', 'محمد']],
    en: ['Which surah does not begin with the basmalah?', ['At-Tawbah', 'Al-Anfal', 'Yunus', 'Muhammad']],
  },
  {
    ar: ['في أي سورة وردت البسملة كاملة في أثناء آياتها؟', ['النمل', 'النحل', 'القصص', 'الشعراء']],
    en: [
      'Which surah has the whole basmalah in the midst of its ayat?',
      ['An-Naml', 'An-Nahl', 'Al-Qasas', 'Ash-Shuara'],
    ],
  },
  {
    ar: ['كم عدد أجزاء القرآن؟', ['30', '20', '40', '60']],
    en: ['How many juz are there in the Quran?', ['30', '20', '40', '60']],
  },
  {
    ar: ['في أي سورة آية الكرسي؟', ['البقرة', 'آل عمران', 'النساء', 'المائدة']],
    en: ['Which surah holds Ayat al-Kursi?', ['Al-Baqarah', 'Aal-Imran', 'An-Nisa', 'Al-Maidah']],
  },
  {
    ar: ['أي سورة تبدأ بقوله تعالى ﴿قُلۡ هُوَ ٱللَّهُ أَحَدٌ﴾؟', ['الإخلاص', 'الفلق', 'الناس', 'الكافرون']],
    en: [
      '«Say, "He is Allah, [who is] One"» opens which surah?',
      ['Al-Ikhlas', 'Al-Falaq', 'An-Nas', 'Al-Kafirun'],
    ],
  },
  {
    ar: ['ما السورة التي أخبر النبي ﷺ أنها أعظم سورة في القرآن؟', ['الفاتحة', 'البقرة', 'يس', 'الرحمن']],
    en: [
      'Which surah did the Prophet ﷺ call the greatest in the Quran?',
      ['Al-Fatihah', 'Al-Baqarah', 'Ya-Sin', 'Ar-Rahman'],
    ],
  },
  {
    ar: ['من حفظ عشر آيات من أولها عُصم من الدجال. ما هذه السورة؟', ['الكهف', 'مريم', 'الدخان', 'الواقعة']],
    en: [
      'Whoever memorises its first ten ayat is protected from the Dajjal. Which surah is it?',
      ['Al-Kahf', 'Maryam', 'Ad-Dukhan', 'Al-Waqiah'],
    ],
  },
  {
    ar: ['ما السورة التي آياتها ثلاثون، وشفعت لرجل حتى غُفر له؟', ['الملك', 'القلم', 'الواقعة', 'يس']],
    en: [
      'Which surah of thirty ayat interceded for a man until he was forgiven?',
      ['Al-Mulk', 'Al-Qalam', 'Al-Waqiah', 'Ya-Sin'],
    ],
  },
  {
    ar: ['ما أقصر سورة في القرآن؟', ['الكوثر', 'الإخلاص', 'الفلق', 'قريش']],
    en: ['Which is the shortest surah in the Quran?', ['Al-Kawthar', 'Al-Ikhlas', 'Al-Falaq', 'Quraysh']],
  },
  {
    ar: ['ما آخر سورة في ترتيب المصحف؟', ['الناس', 'الفلق', 'الإخلاص', 'النصر']],
    en: ['Which surah comes last in the Mushaf?', ['An-Nas', 'Al-Falaq', 'Al-Ikhlas', 'An-Nasr']],
  },
  {
    ar: ['بأي سورة يبدأ الجزء الثلاثون؟', ['النبأ', 'النازعات', 'المرسلات', 'الأعلى']],
    en: ['Which surah opens the thirtieth juz?', ['An-Naba', 'An-Naziat', 'Al-Mursalat', 'Al-Ala']],
  },
  {
    ar: ['بأي سورة يبدأ الجزء التاسع والعشرون؟', ['الملك', 'القلم', 'التحريم', 'المجادلة']],
    en: ['Which surah opens the twenty-ninth juz?', ['Al-Mulk', 'Al-Qalam', 'At-Tahrim', 'Al-Mujadilah']],
  },
  {
    ar: ['من المرأة الوحيدة التي ذُكرت باسمها في القرآن؟', ['مريم', 'آسية', 'هاجر', 'سارة']],
    en: ['Who is the only woman mentioned by name in the Quran?', ['Maryam', 'Asiyah', 'Hajar', 'Sarah']],
  },
  {
    ar: [
      'من الصحابي الذي ذُكر باسمه في القرآن؟',
      ['زيد بن حارثة', 'أبو بكر الصديق', 'عمر بن الخطاب', 'أبي بن كعب'],
    ],
    en: [
      'Which Companion is mentioned by name in the Quran?',
      ['Zayd ibn Harithah', 'Abu Bakr as-Siddiq', 'Umar ibn al-Khattab', 'Ubayy ibn Ka’b'],
    ],
  },
  {
    ar: [
      'من الخليفة الذي أمر بجمع القرآن في صحف بعد معركة اليمامة؟',
      ['أبو بكر الصديق', 'عمر بن الخطاب', 'عثمان بن عفان', 'علي بن أبي طالب'],
    ],
    en: [
      'Which caliph had the Quran gathered on sheets after the Battle of Yamamah?',
      ['Abu Bakr as-Siddiq', 'Umar ibn al-Khattab', 'Uthman ibn Affan', 'Ali ibn Abi Talib'],
    ],
  },
  {
    ar: [
      'من الخليفة الذي نسخ المصاحف وأرسلها إلى الأمصار؟',
      ['عثمان بن عفان', 'أبو بكر الصديق', 'عمر بن الخطاب', 'علي بن أبي طالب'],
    ],
    en: [
      'Which caliph had copies of the Mushaf made and sent to the provinces?',
      ['Uthman ibn Affan', 'Abu Bakr as-Siddiq', 'Umar ibn al-Khattab', 'Ali ibn Abi Talib'],
    ],
  },
  {
    ar: ['في أي شهر أُنزل القرآن؟', ['رمضان', 'شعبان', 'رجب', 'المحرم']],
    en: ['In which month was the Quran sent down?', ['Ramadan', 'Shaban', 'Rajab', 'Muharram']],
  },
  {
    ar: ['من المَلَك الذي نزل بالقرآن على النبي ﷺ؟', ['جبريل', 'ميكائيل', 'إسرافيل', 'مالك']],
    en: ['Which angel brought the Quran down to the Prophet ﷺ?', ['Jibril', 'Mikail', 'Israfil', 'Malik']],
  },
  {
    ar: [
      'ما السورتان اللتان تسميان المعوذتين؟',
      ['الفلق والناس', 'الكافرون والإخلاص', 'الضحى والشرح', 'الفيل وقريش'],
    ],
    en: [
      'Which two surahs are called al-Muawwidhatayn?',
      ['Al-Falaq & An-Nas', 'Al-Kafirun & Al-Ikhlas', 'Ad-Duha & Ash-Sharh', 'Al-Fil & Quraysh'],
    ],
  },
  {
    ar: ['ما السورة التي تعدل ثلث القرآن؟', ['الإخلاص', 'الفاتحة', 'الكوثر', 'الكافرون']],
    en: ['Which surah equals a third of the Quran?', ['Al-Ikhlas', 'Al-Fatihah', 'Al-Kawthar', 'Al-Kafirun']],
  },
  {
    ar: [
      'ما السورة التي ورد لفظ الجلالة «الله» في كل آية من آياتها؟',
      ['المجادلة', 'الحشر', 'الممتحنة', 'الحديد'],
    ],
    en: [
      'Which surah has the name «Allah» in every one of its ayat?',
      ['Al-Mujadilah', 'Al-Hashr', 'Al-Mumtahanah', 'Al-Hadid'],
    ],
  },
  {
    ar: [
      'في أي سورة يتكرر قوله تعالى ﴿فَبِأَيِّ ءَالَآءِ رَبِّكُمَا تُكَذِّبَانِ﴾؟',
      ['الرحمن', 'القمر', 'المرسلات', 'الواقعة'],
    ],
    en: [
      'Which surah repeats «So which of the favors of your Lord would you deny»?',
      ['Ar-Rahman', 'Al-Qamar', 'Al-Mursalat', 'Al-Waqiah'],
    ],
  },
  {
    ar: ['كم عدد آيات سورة الفاتحة؟', ['7', '8', '9', '10']],
    en: ['How many ayat are there in Surah Al-Fatihah?', ['7', '8', '9', '10']],
  },
  {
    ar: ['كم عدد أحزاب القرآن؟', ['60', '30', '120', '240']],
    en: ['How many hizbs are there in the Quran?', ['60', '30', '120', '240']],
  },
  {
    ar: ['ما السورة التي تلي سورة الكهف في المصحف؟', ['مريم', 'طه', 'الإسراء', 'الأنبياء']],
    en: ['Which surah follows Al-Kahf in the Mushaf?', ['Maryam', 'Taha', 'Al-Isra', 'Al-Anbiya']],
  },
  {
    ar: ['في أي سورة وردت قصة ذي القرنين؟', ['الكهف', 'القصص', 'الأنبياء', 'سبأ']],
    en: ['Which surah tells the story of Dhul-Qarnayn?', ['Al-Kahf', 'Al-Qasas', 'Al-Anbiya', 'Saba']],
  },
  {
    ar: ['في أي سورة وردت قصة قارون وكنوزه؟', ['القصص', 'النمل', 'الروم', 'يونس']],
    en: [
      'Which surah tells the story of Qarun and his treasures?',
      ['Al-Qasas', 'An-Naml', 'Ar-Rum', 'Yunus'],
    ],
  },
  {
    ar: ['ما أول سورة في ترتيب المصحف تبدأ بحروف مقطعة؟', ['البقرة', 'آل عمران', 'الأعراف', 'يونس']],
    en: [
      'Which is the first surah in the Mushaf to open with disjointed letters?',
      ['Al-Baqarah', 'Aal-Imran', 'Al-Araf', 'Yunus'],
    ],
  },
]
