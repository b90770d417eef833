/** Questions on the prophets, from what the Quran and sound hadith tell of them (data-ar). */
import type { QuestionRow } from './rows'

/**
 * Each row is a question text and four options, once in Arabic and once in English, and the first
 * option is the right one. The two languages must list the options in one order: the stars of
 * Yusuf read 11, 7, 10, 12 in both, and a number out of step fails the tests. The tests pin this
 * bank at 31 rows and allow no question text to recur in another bank. An ayah between ﴿ and ﴾
 * needs its published meaning between « and » in the English. The row "named most often" is looked
 * up by those words and its answer counted from the Quran text.
 */
export const PROPHETS_ROWS: QuestionRow[] = [
  {
    ar: ['من النبي الذي أمر الله الملائكة بالسجود له؟', ['آدم', 'نوح', 'إبراهيم', 'إدريس']],
    en: ['To which prophet did Allah command the angels to prostrate?', ['Adam', 'Nuh', 'Ibrahim', 'Idris']],
  },
  {
    ar: ['من النبي الذي صنع السفينة بأمر الله؟', ['نوح', 'هود', 'يونس', 'صالح']],
    en: ['Which prophet built the ark at Allah’s command?', ['Nuh', 'Hud', 'Yunus', 'Salih']],
  },
  {
    ar: ['كم لبث نوح عليه السلام في قومه كما ذكر القرآن؟', ['950 سنة', '850 سنة', '900 سنة', '1000 سنة']],
    en: [
      'How long did Nuh (peace be upon him) remain among his people, as the Quran tells?',
      ['950 years', '850 years', '900 years', '1000 years'],
    ],
  },
  {
    ar: ['من النبي الذي أُرسل إلى قوم عاد؟', ['هود', 'صالح', 'شعيب', 'لوط']],
    en: ['Which prophet was sent to the people of Aad?', ['Hud', 'Salih', 'Shuayb', 'Lut']],
  },
  {
    ar: ['من النبي الذي كانت آيته الناقة؟', ['صالح', 'هود', 'شعيب', 'إلياس']],
    en: ['Which prophet was given the she-camel as a sign?', ['Salih', 'Hud', 'Shuayb', 'Ilyas']],
  },
  {
    ar: ['من النبي الذي جعل الله النار عليه بردًا وسلامًا؟', ['إبراهيم', 'إسماعيل', 'موسى', 'أيوب']],
    en: ['For which prophet did Allah make the fire cool and safe?', ['Ibrahim', 'Ismail', 'Musa', 'Ayyub']],
  },
  {
    ar: ['من الذي رفع قواعد الكعبة مع إبراهيم عليه السلام؟', ['إسماعيل', 'إسحاق', 'يعقوب', 'لوط']],
    en: [
      'Who raised the foundations of the Kaaba with Ibrahim (peace be upon him)?',
      ['Ismail', 'Ishaq', 'Yaqub', 'Lut'],
    ],
  },
  {
    ar: ['من النبي الذي أُرسل إلى أهل مدين؟', ['شعيب', 'صالح', 'يونس', 'إلياس']],
    en: ['Which prophet was sent to the people of Madyan?', ['Shuayb', 'Salih', 'Yunus', 'Ilyas']],
  },
  {
    ar: ['من النبي الذي ألقاه إخوته في البئر؟', ['يوسف', 'يونس', 'يحيى', 'هارون']],
    en: ['Which prophet was thrown into a well by his brothers?', ['Yusuf', 'Yunus', 'Yahya', 'Harun']],
  },
  {
    ar: ['من والد يوسف عليه السلام؟', ['يعقوب', 'إسحاق', 'إبراهيم', 'إسماعيل']],
    en: ['Who was the father of Yusuf (peace be upon him)?', ['Yaqub', 'Ishaq', 'Ibrahim', 'Ismail']],
  },
  {
    ar: ['كم كوكبًا رأى يوسف عليه السلام في منامه؟', ['11', '7', '10', '12']],
    en: ['How many stars did Yusuf (peace be upon him) see in his dream?', ['11', '7', '10', '12']],
  },
  {
    ar: ['من النبي الذي نشأ في قصر فرعون؟', ['موسى', 'هارون', 'يوسف', 'شعيب']],
    en: ['Which prophet grew up in Pharaoh’s palace?', ['Musa', 'Harun', 'Yusuf', 'Shuayb']],
  },
  {
    ar: ['من النبي الذي سأل موسى ربه أن يجعله وزيرًا له؟', ['هارون', 'شعيب', 'إلياس', 'داود']],
    en: ['Which prophet did Musa ask his Lord to make his helper?', ['Harun', 'Shuayb', 'Ilyas', 'Dawud']],
  },
  {
    ar: ['من النبي الذي آتاه الله الزبور؟', ['داود', 'سليمان', 'موسى', 'عيسى']],
    en: ['To which prophet did Allah give the Zabur?', ['Dawud', 'Sulayman', 'Musa', 'Isa']],
  },
  {
    ar: ['من النبي الذي سخّر الله له الريح والجن؟', ['سليمان', 'داود', 'يوسف', 'إدريس']],
    en: [
      'To which prophet did Allah subject the wind and the jinn?',
      ['Sulayman', 'Dawud', 'Yusuf', 'Idris'],
    ],
  },
  {
    ar: ['أي طائر جاء سليمان عليه السلام بخبر سبأ؟', ['الهدهد', 'الغراب', 'الحمامة', 'الصقر']],
    en: [
      'Which bird brought Sulayman (peace be upon him) news of Saba?',
      ['The hoopoe', 'The crow', 'The dove', 'The falcon'],
    ],
  },
  {
    ar: ['من النبي الذي التقمه الحوت؟', ['يونس', 'أيوب', 'نوح', 'إلياس']],
    en: ['Which prophet was swallowed by the great fish?', ['Yunus', 'Ayyub', 'Nuh', 'Ilyas']],
  },
  {
    ar: ['من النبي الذي دعا ربه: ﴿أَنِّي مَسَّنِيَ ٱلضُّرُّ﴾؟', ['أيوب', 'يعقوب', 'زكريا', 'يونس']],
    en: [
      'Which prophet called to his Lord, «Indeed, adversity has touched me»?',
      ['Ayyub', 'Yaqub', 'Zakariyya', 'Yunus'],
    ],
  },
  {
    ar: ['من النبي الذي كفل مريم عليها السلام؟', ['زكريا', 'يحيى', 'إلياس', 'سليمان']],
    en: [
      'Which prophet was the guardian of Maryam (peace be upon her)?',
      ['Zakariyya', 'Yahya', 'Ilyas', 'Sulayman'],
    ],
  },
  {
    ar: ['من النبي الذي كلّم الناس في المهد؟', ['عيسى', 'إسحاق', 'موسى', 'إسماعيل']],
    en: ['Which prophet spoke to people from the cradle?', ['Isa', 'Ishaq', 'Musa', 'Ismail']],
  },
  {
    ar: ['من النبي الذي بُشّر به زكريا عليه السلام على كِبَر؟', ['يحيى', 'عيسى', 'إسحاق', 'يعقوب']],
    en: [
      'Of which son was Zakariyya (peace be upon him) given good news in his old age?',
      ['Yahya', 'Isa', 'Ishaq', 'Yaqub'],
    ],
  },
  {
    ar: ['من النبي الذي يُلقّب بكليم الله؟', ['موسى', 'إبراهيم', 'عيسى', 'نوح']],
    en: [
      'Which prophet is called Kalim Allah, the one to whom Allah spoke?',
      ['Musa', 'Ibrahim', 'Isa', 'Nuh'],
    ],
  },
  {
    ar: ['من النبي الذي ذكر القرآن أن الله اتخذه خليلًا؟', ['إبراهيم', 'إسماعيل', 'موسى', 'آدم']],
    en: [
      'Which prophet does the Quran say Allah took as a close friend?',
      ['Ibrahim', 'Ismail', 'Musa', 'Adam'],
    ],
  },
  {
    ar: ['من النبي الذي ألان الله له الحديد؟', ['داود', 'أيوب', 'إدريس', 'زكريا']],
    en: ['For which prophet did Allah make iron soft?', ['Dawud', 'Ayyub', 'Idris', 'Zakariyya']],
  },
  {
    ar: ['من أكثر الأنبياء ذكرًا باسمه في القرآن؟', ['موسى', 'إبراهيم', 'نوح', 'عيسى']],
    en: ['Which prophet is named most often in the Quran?', ['Musa', 'Ibrahim', 'Nuh', 'Isa']],
  },
  {
    ar: ['من النبي الذي يُسمّى إسرائيل؟', ['يعقوب', 'إسحاق', 'يوسف', 'موسى']],
    en: ['Which prophet is also named Israil?', ['Yaqub', 'Ishaq', 'Yusuf', 'Musa']],
  },
  {
    ar: ['من النبي الذي قال الله فيه: ﴿وَرَفَعۡنَٰهُ مَكَانًا عَلِيًّا﴾؟', ['إدريس', 'إلياس', 'إسماعيل', 'هارون']],
    en: [
      'Of which prophet does Allah say, «And We raised him to a high station»?',
      ['Idris', 'Ilyas', 'Ismail', 'Harun'],
    ],
  },
  {
    ar: ['من النبي الذي أنكر على قومه عبادة صنم اسمه بعل؟', ['إلياس', 'يونس', 'شعيب', 'صالح']],
    en: [
      'Which prophet rebuked his people for worshipping an idol named Baal?',
      ['Ilyas', 'Yunus', 'Shuayb', 'Salih'],
    ],
  },
  {
    ar: ['على أي جبل استقرت السفينة بعد الطوفان؟', ['الجودي', 'الطور', 'أحد', 'ثبير']],
    en: [
      'On which mountain did the ark come to rest after the flood?',
      ['Al-Judi', 'At-Tur', 'Uhud', 'Thabir'],
    ],
  },
  {
    ar: ['من النبي الذي سأله الحواريون مائدة من السماء؟', ['عيسى', 'موسى', 'يحيى', 'سليمان']],
    en: [
      'Which prophet did the disciples ask for a table from heaven?',
      ['Isa', 'Musa', 'Yahya', 'Sulayman'],
    ],
  },
  {
    ar: ['من النبي الذي كان يصوم يومًا ويفطر يومًا؟', ['داود', 'سليمان', 'زكريا', 'يوسف']],
    en: ['Which prophet used to fast every other day?', ['Dawud', 'Sulayman', 'Zakariyya', 'Yusuf']],
  },
]
