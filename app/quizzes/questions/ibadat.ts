/** Questions on the pillars and on worship, only where the schools agree (data-ar). */
import type { QuestionRow } from './rows'

/**
 * Index 0 is the right answer here too, and the order on screen is made later. When `dayIdx(4)`
 * gives 1, the daily question shows 5, 2, 3, 4 as 2, 3, 4, 5, and pressing the last one still
 * stores 0. A stored answer is thus a place in the list, and reordering options would change what
 * it points to. Wrong options must be wrong for the exact wording: only one sacred month may stand
 * among the four, and asking about the five daily prayers keeps Witr from being a second answer
 * with three rakahs.
 */
export const IBADAT_ROWS: QuestionRow[] = [
  {
    ar: ['كم عدد أركان الإسلام؟', ['5', '2', '3', '4']],
    en: ['How many pillars of Islam are there?', ['5', '2', '3', '4']],
  },
  {
    ar: ['كم عدد أركان الإيمان في حديث جبريل؟', ['6', '7', '8', '10']],
    en: ['How many pillars of faith does the hadith of Jibril name?', ['6', '7', '8', '10']],
  },
  {
    ar: ['ما أول أركان الإسلام؟', ['الشهادتان', 'إقام الصلاة', 'إيتاء الزكاة', 'صوم رمضان']],
    en: [
      'What is the first pillar of Islam?',
      ['The testimony of faith', 'Establishing the prayer', 'Giving zakat', 'Fasting Ramadan'],
    ],
  },
  {
    ar: [
      'ما الذي عرّفه النبي ﷺ بقوله: «أن تعبد الله كأنك تراه»؟',
      ['الإحسان', 'الإيمان', 'الإسلام', 'التوكل'],
    ],
    en: [
      'What did the Prophet ﷺ define as «to worship Allah as though you see Him»?',
      ['Ihsan', 'Iman', 'Islam', 'Tawakkul'],
    ],
  },
  {
    ar: ['كم عدد ركعات فريضة الفجر؟', ['2', '1', '3', '4']],
    en: ['How many rakahs are there in the obligatory Fajr prayer?', ['2', '1', '3', '4']],
  },
  {
    ar: ['أي الصلوات الخمس ثلاث ركعات؟', ['المغرب', 'العشاء', 'الظهر', 'الفجر']],
    en: ['Which of the five daily prayers has three rakahs?', ['Maghrib', 'Isha', 'Dhuhr', 'Fajr']],
  },
  {
    ar: ['ما الصلاة التي لا ركوع فيها ولا سجود؟', ['الجنازة', 'الكسوف', 'الاستسقاء', 'العيد']],
    en: [
      'Which prayer has neither bowing nor prostration?',
      ['The funeral prayer', 'The eclipse prayer', 'The prayer for rain', 'The Eid prayer'],
    ],
  },
  {
    ar: ['ما الصلاة التي تُصلّى لطلب المطر؟', ['الاستسقاء', 'الاستخارة', 'الكسوف', 'التراويح']],
    en: ['Which prayer is offered to ask for rain?', ['Istisqa', 'Istikhara', 'Kusuf', 'Tarawih']],
  },
  {
    ar: ['ما الطهارة التي تقوم مقام الوضوء عند فقد الماء؟', ['التيمم', 'الاستجمار', 'الاستنشاق', 'السواك']],
    en: [
      'What takes the place of wudu when there is no water?',
      ['Tayammum', 'Istijmar', 'Istinshaq', 'Siwak'],
    ],
  },
  {
    ar: ['على كم عظمًا أُمر النبي ﷺ أن يسجد؟', ['7', '8', '9', '10']],
    en: ['On how many bones was the Prophet ﷺ commanded to prostrate?', ['7', '8', '9', '10']],
  },
  {
    ar: ['في أي أحوال الصلاة يكون العبد أقرب إلى ربه؟', ['السجود', 'الركوع', 'القيام', 'التشهد']],
    en: [
      'In which position of the prayer is a servant nearest to his Lord?',
      ['Prostrating', 'Bowing', 'Standing', 'Sitting for tashahhud'],
    ],
  },
  {
    ar: ['في أذان أي صلاة يقال: «الصلاة خير من النوم»؟', ['الفجر', 'العشاء', 'الظهر', 'المغرب']],
    en: [
      'In the adhan of which prayer is «Prayer is better than sleep» said?',
      ['Fajr', 'Isha', 'Dhuhr', 'Maghrib'],
    ],
  },
  {
    ar: ['ما مقدار الزكاة الواجبة في النقود؟', ['2.5%', '1.5%', '5%', '10%']],
    en: ['What is the rate of zakat on money?', ['2.5%', '1.5%', '5%', '10%']],
  },
  {
    ar: ['كم عدد أصناف المستحقين للزكاة في القرآن؟', ['8', '5', '6', '7']],
    en: ['How many kinds of people does the Quran name as recipients of zakat?', ['8', '5', '6', '7']],
  },
  {
    ar: ['ما مقدار زكاة الفطر من التمر عن الشخص الواحد؟', ['صاع', 'مُدّ', 'صاعان', 'وسق']],
    en: [
      'How much is zakat al-fitr in dates for one person?',
      ['One saa', 'One mudd', 'Two saa', 'One wasq'],
    ],
  },
  {
    ar: ['متى يبدأ وقت الإمساك للصائم؟', ['طلوع الفجر', 'شروق الشمس', 'منتصف الليل', 'ثلث الليل الأخير']],
    en: [
      'When does the day’s fast begin?',
      ['At dawn', 'At sunrise', 'At midnight', 'In the last third of the night'],
    ],
  },
  {
    ar: ['ما اسم باب الجنة الذي يدخل منه الصائمون؟', ['الريان', 'الكوثر', 'السلسبيل', 'التسنيم']],
    en: [
      'By which gate will those who fast enter Paradise?',
      ['Ar-Rayyan', 'Al-Kawthar', 'As-Salsabil', 'At-Tasnim'],
    ],
  },
  {
    ar: ['ما الشهر الذي من صام رمضان ثم أتبعه ستًّا منه كان كصيام الدهر؟', ['شوال', 'شعبان', 'المحرم', 'رجب']],
    en: [
      'Fasting Ramadan and then six days of which month is like fasting for all time?',
      ['Shawwal', 'Shaban', 'Muharram', 'Rajab'],
    ],
  },
  {
    ar: ['في أي شهر يوم عاشوراء؟', ['المحرم', 'صفر', 'رجب', 'ذو الحجة']],
    en: ['In which month is the day of Ashura?', ['Muharram', 'Safar', 'Rajab', 'Dhul-Hijjah']],
  },
  {
    ar: ['في أي يوم من ذي الحجة يقف الحجاج بعرفة؟', ['9', '8', '10', '11']],
    en: ['On which day of Dhul-Hijjah do the pilgrims stand at Arafah?', ['9', '8', '10', '11']],
  },
  {
    ar: ['كم عدد أشواط الطواف بالكعبة؟', ['7', '3', '5', '6']],
    en: ['How many circuits make one tawaf of the Kaaba?', ['7', '3', '5', '6']],
  },
  {
    ar: ['من أين يبدأ السعي؟', ['الصفا', 'المروة', 'الحجر الأسود', 'مقام إبراهيم']],
    en: ['Where does the sai begin?', ['Safa', 'Marwah', 'The Black Stone', 'The Station of Ibrahim']],
  },
  {
    ar: ['أين يرمي الحجاج الجمرات؟', ['منى', 'مزدلفة', 'عرفة', 'التنعيم']],
    en: ['Where do the pilgrims stone the Jamarat?', ['Mina', 'Muzdalifah', 'Arafah', 'At-Tan’im']],
  },
  {
    ar: [
      'ماذا تسمى الأيام الثلاثة التي تلي يوم النحر؟',
      ['أيام التشريق', 'الأيام البيض', 'أيام النسيء', 'أيام التروية'],
    ],
    en: [
      'What are the three days after the Day of Sacrifice called?',
      ['The days of Tashreeq', 'The white days', 'The days of Nasi', 'The days of Tarwiyah'],
    ],
  },
  {
    ar: ['إلى أين يتوجه الحجاج للمبيت بعد غروب شمس يوم عرفة؟', ['مزدلفة', 'منى', 'مكة', 'التنعيم']],
    en: [
      'Where do the pilgrims go for the night after sunset on the Day of Arafah?',
      ['Muzdalifah', 'Mina', 'Makkah', 'At-Tan’im'],
    ],
  },
  {
    ar: ['ما ميقات أهل المدينة؟', ['ذو الحليفة', 'الجحفة', 'قرن المنازل', 'يلملم']],
    en: [
      'What is the miqat of the people of Madinah?',
      ['Dhul-Hulayfah', 'Al-Juhfah', 'Qarn al-Manazil', 'Yalamlam'],
    ],
  },
  {
    ar: ['أي هذه الأشهر من الأشهر الحرم؟', ['رجب', 'رمضان', 'شعبان', 'شوال']],
    en: ['Which of these is one of the sacred months?', ['Rajab', 'Ramadan', 'Shaban', 'Shawwal']],
  },
  {
    ar: ['في أي شهر تعدل العمرة حجة كما أخبر النبي ﷺ؟', ['رمضان', 'رجب', 'شعبان', 'ذو القعدة']],
    en: [
      'In which month does an Umrah equal a Hajj, as the Prophet ﷺ said?',
      ['Ramadan', 'Rajab', 'Shaban', 'Dhul-Qadah'],
    ],
  },
]
