/** Questions on Surah Al-Baqarah: its stories, rulings and virtues (data-ar). */
import type { QuestionRow } from './rows'

/**
 * Each row asks one question in both languages, with its options in the same order. The right one
 * comes first: for Ayat al-Kursi 255 leads, before 245, 256 and 285. The daily question takes
 * index 0 as correct, so moving an option changes the answer. Some wording is there to leave a
 * single answer. The waiting period is asked for a widow who is not pregnant, since pregnancy
 * changes it. The nights of Musa are asked as this surah tells them, because Al-Araf counts thirty
 * and then ten more.
 */
export const BAQARAH_ROWS: QuestionRow[] = [
  {
    ar: ['كم عدد آيات سورة البقرة؟', ['286', '200', '276', '296']],
    en: ['How many ayat are there in Surah Al-Baqarah?', ['286', '200', '276', '296']],
  },
  {
    ar: ['ما ترتيب سورة البقرة في المصحف؟', ['2', '1', '3', '4']],
    en: ['What is the place of Surah Al-Baqarah in the Mushaf?', ['2', '1', '3', '4']],
  },
  {
    ar: ['بأي حروف مقطعة تبدأ سورة البقرة؟', ['ألف لام ميم', 'ألف لام راء', 'طا سين ميم', 'ألف لام ميم صاد']],
    en: [
      'Which disjointed letters open Surah Al-Baqarah?',
      ['Alif Lam Mim', 'Alif Lam Ra', 'Ta Sin Mim', 'Alif Lam Mim Sad'],
    ],
  },
  {
    ar: ['ما رقم آية الكرسي في سورة البقرة؟', ['255', '245', '256', '285']],
    en: ['What is the number of Ayat al-Kursi in Surah Al-Baqarah?', ['255', '245', '256', '285']],
  },
  {
    ar: ['ما رقم آية الدَّين في سورة البقرة؟', ['282', '275', '280', '286']],
    en: ['What is the number of the ayah of debt in Surah Al-Baqarah?', ['282', '275', '280', '286']],
  },
  {
    ar: ['ما رقم الآية التي فيها ﴿لَآ إِكۡرَاهَ فِي ٱلدِّينِ﴾؟', ['256', '257', '261', '265']],
    en: [
      'What is the number of «There shall be no compulsion in [acceptance of] the religion»?',
      ['256', '257', '261', '265'],
    ],
  },
  {
    ar: ['في أي جزء تنتهي سورة البقرة؟', ['3', '2', '4', '5']],
    en: ['In which juz does Surah Al-Baqarah end?', ['3', '2', '4', '5']],
  },
  {
    ar: ['من القوم الذين أُمروا بذبح البقرة؟', ['بنو إسرائيل', 'قوم إبراهيم', 'أصحاب الأيكة', 'قوم ثمود']],
    en: [
      'Who were commanded to slaughter the cow?',
      [
        'The Children of Israel',
        'The people of Ibrahim',
        'The people of the Thicket',
        'The people of Thamud',
      ],
    ],
  },
  {
    ar: ['ما لون البقرة التي وصفتها السورة؟', ['صفراء', 'حمراء', 'بيضاء', 'شهباء']],
    en: ['What colour was the cow that the surah describes?', ['Yellow', 'Red', 'White', 'Grey']],
  },
  {
    ar: ['من النبي الذي بلّغ قومه الأمر بذبح البقرة؟', ['موسى', 'هارون', 'داود', 'عيسى']],
    en: [
      'Which prophet gave his people the command to slaughter the cow?',
      ['Musa', 'Harun', 'Dawud', 'Isa'],
    ],
  },
  {
    ar: ['لمن جعل الله الكتاب هدى في مطلع سورة البقرة؟', ['للمتقين', 'للصابرين', 'للمحسنين', 'للشاكرين']],
    en: [
      'For whom is the Book a guidance, at the opening of Surah Al-Baqarah?',
      [
        'Those conscious of Allah',
        'Those who are patient',
        'Those who excel in doing good',
        'Those who are grateful',
      ],
    ],
  },
  {
    ar: [
      'ماذا علّم الله آدم كما في سورة البقرة؟',
      ['الأسماء كلها', 'منطق الطير', 'صنعة الدروع', 'تأويل الأحاديث'],
    ],
    en: [
      'What did Allah teach Adam, as Surah Al-Baqarah tells?',
      [
        'The names of all things',
        'The speech of birds',
        'The making of armour',
        'The interpretation of dreams',
      ],
    ],
  },
  {
    ar: ['أي جبل رُفع فوق بني إسرائيل حين أُخذ ميثاقهم؟', ['الطور', 'الجودي', 'أحد', 'ثبير']],
    en: [
      'Which mountain was raised over the Children of Israel when their covenant was taken?',
      ['At-Tur', 'Al-Judi', 'Uhud', 'Thabir'],
    ],
  },
  {
    ar: ['كم ليلة واعد الله موسى كما في سورة البقرة؟', ['40', '10', '20', '50']],
    en: ['How many nights did Allah appoint for Musa, as Surah Al-Baqarah tells?', ['40', '10', '20', '50']],
  },
  {
    ar: [
      'ما الطعام الذي أنزله الله على بني إسرائيل؟',
      ['المن والسلوى', 'التين والزيتون', 'العدس والبصل', 'التمر واللبن'],
    ],
    en: [
      'Which food did Allah send down to the Children of Israel?',
      ['Manna and quails', 'Figs and olives', 'Lentils and onions', 'Dates and milk'],
    ],
  },
  {
    ar: ['في أي بلد كان هاروت وماروت؟', ['بابل', 'مدين', 'مصر', 'سبأ']],
    en: ['In which land were Harut and Marut?', ['Babylon', 'Madyan', 'Egypt', 'Saba']],
  },
  {
    ar: [
      'إلى أين حُوّلت القبلة في سورة البقرة؟',
      ['المسجد الحرام', 'المسجد الأقصى', 'المسجد النبوي', 'مسجد قباء'],
    ],
    en: [
      'To where is the qibla turned in Surah Al-Baqarah?',
      ['The Sacred Mosque', 'Al-Aqsa Mosque', 'The Prophet’s Mosque', 'Quba Mosque'],
    ],
  },
  {
    ar: ['من الذي بعثه الله ملكًا على بني إسرائيل حين طلبوا ملكًا؟', ['طالوت', 'جالوت', 'هامان', 'قارون']],
    en: [
      'Whom did Allah appoint when the Children of Israel asked for a king?',
      ['Talut', 'Jalut', 'Haman', 'Qarun'],
    ],
  },
  {
    ar: ['من الذي قتل جالوت؟', ['داود', 'طالوت', 'سليمان', 'موسى']],
    en: ['Who killed Jalut?', ['Dawud', 'Talut', 'Sulayman', 'Musa']],
  },
  {
    ar: ['بماذا ابتلى الله بني إسرائيل حين خرجوا مع ملكهم للقتال؟', ['بنهر', 'بريح', 'بصيد', 'بكنز']],
    en: [
      'With what did Allah test the Children of Israel when they marched out with their king?',
      ['A river', 'A wind', 'Wild game', 'A treasure'],
    ],
  },
  {
    ar: [
      'أين أُمر إبراهيم أن يجعل أجزاء الطير ليرى كيف يحيي الله الموتى؟',
      ['على الجبال', 'في الأودية', 'عند النهر', 'تحت الشجر'],
    ],
    en: [
      'Where was Ibrahim told to put the pieces of the birds, to see how Allah gives life to the dead?',
      ['On the mountains', 'In the valleys', 'By the river', 'Under the trees'],
    ],
  },
  {
    ar: ['كم عامًا أمات الله الرجل الذي مر على قرية خاوية ثم بعثه؟', ['100', '200', '300', '309']],
    en: [
      'For how many years did Allah leave dead the man who passed a ruined town?',
      ['100', '200', '300', '309'],
    ],
  },
  {
    ar: ['أكمل: ﴿وَأَحَلَّ ٱللَّهُ ٱلۡبَيۡعَ وَحَرَّمَ﴾…', ['الربا', 'الخمر', 'الميسر', 'الكذب']],
    en: [
      'Complete: «Allah has permitted trade and has forbidden»…',
      ['Interest', 'Wine', 'Gambling', 'Lying'],
    ],
  },
  {
    ar: ['كم سنبلة تنبت الحبة في مثل الذين ينفقون في سبيل الله؟', ['7', '3', '5', '6']],
    en: [
      'How many ears grow from the grain in the parable of those who spend for Allah?',
      ['7', '3', '5', '6'],
    ],
  },
  {
    ar: ['كم مدة الرضاعة لمن أراد أن يتمها؟', ['سنتان', 'سنة', 'سنة ونصف', 'ثلاث سنين']],
    en: [
      'How long is the nursing period for those who wish to complete it?',
      ['2 years', '1 year', '18 months', '3 years'],
    ],
  },
  {
    ar: [
      'كم عدة المتوفى عنها زوجها إن لم تكن حاملًا؟',
      ['4 أشهر و10 أيام', '3 أشهر و10 أيام', '3 أشهر', '6 أشهر'],
    ],
    en: [
      'How long is the waiting period of a widow who is not pregnant?',
      ['4 months and 10 days', '3 months and 10 days', '3 months', '6 months'],
    ],
  },
  {
    ar: ['أي سورة سماها النبي ﷺ مع البقرة الزهراوين؟', ['آل عمران', 'النساء', 'الفاتحة', 'الأنعام']],
    en: [
      'Which surah did the Prophet ﷺ pair with Al-Baqarah as the two radiant ones?',
      ['Aal-Imran', 'An-Nisa', 'Al-Fatihah', 'Al-Anam'],
    ],
  },
  {
    ar: [
      'أي آيتين من سورة البقرة من قرأهما في ليلة كفتاه؟',
      ['آخر آيتين', 'أول آيتين', 'آيتا الصيام', 'آيتا القبلة'],
    ],
    en: [
      'Which two ayat of Al-Baqarah suffice whoever recites them at night?',
      ['The last two', 'The first two', 'The two on fasting', 'The two on the qibla'],
    ],
  },
  {
    ar: [
      'ما الآية التي أقرّ النبي ﷺ أبيَّ بن كعب على أنها أعظم آية في كتاب الله؟',
      ['آية الكرسي', 'آية الدَّين', 'آية البر', 'آية الصيام'],
    ],
    en: [
      'Which ayah did the Prophet ﷺ confirm to Ubayy ibn Ka’b as the greatest in the Book of Allah?',
      ['Ayat al-Kursi', 'The ayah of debt', 'The ayah of piety', 'The ayah of fasting'],
    ],
  },
  {
    ar: ['ما الشهر الذي ذُكر باسمه في سورة البقرة؟', ['رمضان', 'رجب', 'ذو الحجة', 'المحرم']],
    en: [
      'Which month is mentioned by name in Surah Al-Baqarah?',
      ['Ramadan', 'Rajab', 'Dhul-Hijjah', 'Muharram'],
    ],
  },
  {
    ar: [
      'بماذا أُمر المؤمنون أن يستعينوا في سورة البقرة؟',
      ['بالصبر والصلاة', 'بالصوم والصدقة', 'بالذكر والدعاء', 'بالعلم والعمل'],
    ],
    en: [
      'Through what does Surah Al-Baqarah tell the believers to seek help?',
      ['Patience and prayer', 'Fasting and charity', 'Dhikr and dua', 'Knowledge and deeds'],
    ],
  },
  {
    ar: ['ماذا عبد بنو إسرائيل حين ذهب موسى لميقات ربه؟', ['العجل', 'الشمس', 'النار', 'الكواكب']],
    en: [
      'What did the Children of Israel worship while Musa was away to meet his Lord?',
      ['The calf', 'The sun', 'The fire', 'The stars'],
    ],
  },
  {
    ar: [
      'بأي حجة بُهت الذي حاجّ إبراهيم في ربه؟',
      [
        'الإتيان بالشمس من المغرب',
        'إنزال المطر من السماء',
        'إخراج الزرع من الأرض الميتة',
        'تسيير الجبال من أماكنها',
      ],
    ],
    en: [
      'Which challenge silenced the man who argued with Ibrahim about his Lord?',
      [
        'To bring the sun from the west',
        'To bring rain down from the sky',
        'To bring crops from dead earth',
        'To move the mountains',
      ],
    ],
  },
]
