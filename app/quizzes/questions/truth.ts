/** Statements to judge true or false (data-ar). */
import type { TruthRow } from './rows'

/**
 * Each row has one truth value, 1 for true and 0 for false, shared by both languages, so a
 * reworded statement must keep the same verdict in Arabic and English. The second text gives the
 * proof of a true statement or the correction of a false one: 2 + 4 + 4 + 3 + 4 = 17 bears out the
 * rakahs, while "120 surahs" is answered with 114. Negating a statement means changing its truth
 * value and its second text together. In Arabic, ﴿﴾ marks words of the Quran and «» those of a
 * hadith; the English uses «» for both, so the source named after the quotation tells them apart.
 */
export const TRUTH_ROWS: TruthRow[] = [
  {
    truth: 1,
    ar: ['ليلة القدر خير من ألف شهر', '﴿لَيۡلَةُ ٱلۡقَدۡرِ خَيۡرٞ مِّنۡ أَلۡفِ شَهۡرٖ﴾ سورة القدر'],
    en: [
      'Laylat al-Qadr is better than a thousand months',
      '«The Night of Decree is better than a thousand months» Surah Al-Qadr',
    ],
  },
  {
    truth: 0,
    ar: ['عدد سور القرآن 120 سورة', 'سور القرآن 114، أولها الفاتحة وآخرها الناس'],
    en: ['The Quran has 120 surahs', 'It has 114, from Al-Fatihah to An-Nas'],
  },
  {
    truth: 1,
    ar: ['مجموع ركعات الصلوات الخمس للمقيم 17 ركعة', '2 + 4 + 4 + 3 + 4 = 17'],
    en: ['The five daily prayers of a resident add up to 17 rakahs', '2 + 4 + 4 + 3 + 4 = 17'],
  },
  {
    truth: 1,
    ar: ['علّم الله سليمان عليه السلام منطق الطير', '﴿عُلِّمۡنَا مَنطِقَ ٱلطَّيۡرِ﴾ سورة النمل'],
    en: [
      'Allah taught Sulayman (peace be upon him) the speech of birds',
      '«we have been taught the language of birds» Surah An-Naml',
    ],
  },
  {
    truth: 0,
    ar: ['أُنزل الإنجيل على موسى عليه السلام', 'أُنزل الإنجيل على عيسى، والتوراة على موسى عليهما السلام'],
    en: [
      'The Injil was sent down to Musa (peace be upon him)',
      'The Injil was given to Isa, and the Torah to Musa (peace be upon them)',
    ],
  },
  {
    truth: 1,
    ar: ['صيام يوم عرفة يكفّر ذنوب سنتين', '«يكفر السنة الماضية والباقية» رواه مسلم'],
    en: [
      'Fasting the Day of Arafah expiates the sins of two years',
      '«It expiates the past year and the coming year» Muslim',
    ],
  },
  {
    truth: 0,
    ar: ['يجب الحج على المستطيع كل عام', 'يجب مرة واحدة في العمر، وما زاد فتطوع'],
    en: [
      'Hajj is due every year from those who are able',
      'It is due once in a lifetime; any more is voluntary',
    ],
  },
  {
    truth: 0,
    ar: ['كانت غزوة أحد قبل غزوة بدر', 'كانت بدر في السنة الثانية للهجرة، وأحد في الثالثة'],
    en: ['The Battle of Uhud came before the Battle of Badr', 'Badr was in 2 AH, and Uhud in 3 AH'],
  },
  {
    truth: 1,
    ar: ['زكاة النقود 2.5%', 'هي ربع العشر إذا بلغت النصاب وحال عليها الحول، وللزروع والأنعام مقادير أخرى'],
    en: [
      'Zakat on money is 2.5%',
      'It is a fortieth, once the money reaches the nisab and is held for a lunar year; crops and livestock have other rates',
    ],
  },
  {
    truth: 1,
    ar: [
      'صلى المسلمون إلى بيت المقدس قبل تحويل القبلة',
      'صلوا إليه في المدينة ستة عشر أو سبعة عشر شهرًا، ثم حُوّلت القبلة إلى الكعبة',
    ],
    en: [
      'The Muslims prayed towards Jerusalem before the qibla was changed',
      'They faced it for sixteen or seventeen months in Madinah; then the qibla became the Kaaba',
    ],
  },
  {
    truth: 0,
    ar: ['خُلق إبليس من طين', '﴿خَلَقۡتَنِي مِن نَّارٖ وَخَلَقۡتَهُۥ مِن طِينٖ﴾ سورة الأعراف، والمخلوق من طين هو آدم'],
    en: [
      'Iblis was created from clay',
      '«You created me from fire and created him from clay» Surah Al-Araf. It was Adam who was made of clay',
    ],
  },
  {
    truth: 1,
    ar: ['خُلقت الملائكة من نور', '«خلقت الملائكة من نور» رواه مسلم'],
    en: ['The angels were created from light', '«The angels were created from light» Muslim'],
  },
  {
    truth: 0,
    ar: ['يُستحب صيام يوم عيد الفطر', 'نهى النبي ﷺ عن صوم يوم الفطر ويوم الأضحى'],
    en: [
      'Fasting on Eid al-Fitr is recommended',
      'The Prophet ﷺ forbade fasting on the days of al-Fitr and al-Adha',
    ],
  },
  {
    truth: 1,
    ar: ['في القرآن سورة باسم النحل', 'هي السورة السادسة عشرة في المصحف'],
    en: ['The Quran has a surah named after the bee', 'It is An-Nahl, the sixteenth surah of the Mushaf'],
  },
  {
    truth: 1,
    ar: ['كانت غزوة بدر في رمضان', 'في 17 رمضان سنة 2 هـ'],
    en: ['The Battle of Badr took place in Ramadan', 'On 17 Ramadan, 2 AH'],
  },
  {
    truth: 0,
    ar: ['يُؤذَّن لصلاة العيد كما يُؤذَّن للجمعة', 'صلى النبي ﷺ العيدين بغير أذان ولا إقامة'],
    en: [
      'The adhan is called for the Eid prayer as it is for Friday',
      'The Prophet ﷺ prayed both Eids without adhan or iqamah',
    ],
  },
  {
    truth: 1,
    ar: ['محمد ﷺ خاتم النبيين', '﴿وَلَٰكِن رَّسُولَ ٱللَّهِ وَخَاتَمَ ٱلنَّبِيِّـۧنَ﴾ سورة الأحزاب'],
    en: [
      'Muhammad ﷺ is the last of the prophets',
      '«the Messenger of Allah and last of the prophets» Surah Al-Ahzab',
    ],
  },
  {
    truth: 0,
    ar: ['يقصر المسافر صلاة المغرب إلى ركعتين', 'لا تُقصر إلا الرباعية: الظهر والعصر والعشاء'],
    en: [
      'A traveller shortens Maghrib to two rakahs',
      'Only the prayers of four rakahs are shortened: Dhuhr, Asr and Isha',
    ],
  },
  {
    truth: 1,
    ar: ['الكلمة الطيبة صدقة', '«والكلمة الطيبة صدقة» رواه البخاري ومسلم'],
    en: ['A good word is a charity', '«A good word is a charity» Bukhari & Muslim'],
  },
  {
    truth: 0,
    ar: ['نجا أبناء نوح عليه السلام كلهم من الطوفان', 'أبى أحد أبنائه أن يركب السفينة فغرق، كما في سورة هود'],
    en: [
      'All the sons of Nuh (peace be upon him) were saved from the flood',
      'One son refused to board the ark and drowned, as Surah Hud tells',
    ],
  },
  {
    truth: 1,
    ar: ['الأشهر الحرم أربعة', '﴿مِنۡهَآ أَرۡبَعَةٌ حُرُمٞ﴾ سورة التوبة، وهي ذو القعدة وذو الحجة والمحرم ورجب'],
    en: [
      'There are four sacred months',
      '«of these, four are sacred» Surah At-Tawbah. They are Dhul-Qadah, Dhul-Hijjah, Muharram and Rajab',
    ],
  },
  {
    truth: 1,
    ar: ['حمزة بن عبد المطلب عم النبي ﷺ', 'هو عمه وأخوه من الرضاعة'],
    en: [
      'Hamzah ibn Abd al-Muttalib was an uncle of the Prophet ﷺ',
      'He was his uncle, and his brother through nursing too',
    ],
  },
  {
    truth: 0,
    ar: ['نزل القرآن على النبي ﷺ دفعة واحدة', 'نزل عليه مفرّقًا في نحو ثلاث وعشرين سنة'],
    en: [
      'The Quran came down to the Prophet ﷺ all at once',
      'It came to him in portions, over about twenty-three years',
    ],
  },
  {
    truth: 1,
    ar: ['للجنة ثمانية أبواب', '«في الجنة ثمانية أبواب» رواه البخاري'],
    en: ['Paradise has eight gates', '«In Paradise there are eight gates» Bukhari'],
  },
  {
    truth: 0,
    ar: ['تبدأ السنة الهجرية بشهر رمضان', 'أول شهورها المحرم، ورمضان تاسعها'],
    en: ['The Hijri year begins with Ramadan', 'Its first month is Muharram; Ramadan is the ninth'],
  },
  {
    truth: 1,
    ar: ['بشّر عيسى عليه السلام برسول اسمه أحمد', '﴿وَمُبَشِّرَۢا بِرَسُولٖ يَأۡتِي مِنۢ بَعۡدِي ٱسۡمُهُۥٓ أَحۡمَدُ﴾ سورة الصف'],
    en: [
      'Isa (peace be upon him) gave good news of a messenger named Ahmad',
      '«and bringing good tidings of a messenger to come after me, whose name is Ahmad» Surah As-Saff',
    ],
  },
  {
    truth: 0,
    ar: ['عثمان بن عفان ثاني الخلفاء الراشدين', 'هو ثالثهم، بعد أبي بكر وعمر رضي الله عنهم'],
    en: [
      'Uthman ibn Affan was the second Rightly Guided Caliph',
      'He was the third, after Abu Bakr and Umar (may Allah be pleased with them)',
    ],
  },
  {
    truth: 1,
    ar: ['السحور سنة للصائم', '«تسحروا فإن في السحور بركة» رواه البخاري ومسلم'],
    en: [
      'The meal before dawn is Sunnah for one who fasts',
      '«Take the meal before dawn, for there is blessing in it» Bukhari & Muslim',
    ],
  },
  {
    truth: 1,
    ar: ['رعى النبي ﷺ الغنم', 'رعاها لأهل مكة، وأخبر أنه ما من نبي إلا رعى الغنم'],
    en: [
      'The Prophet ﷺ herded sheep',
      'He herded them for the people of Makkah, and said that every prophet had herded sheep',
    ],
  },
  {
    truth: 0,
    ar: ['الوقوف بعرفة من أعمال العمرة', 'الوقوف بعرفة ركن في الحج وحده، ولا وقوف في العمرة'],
    en: ['Standing at Arafah is a rite of Umrah', 'It is a pillar of Hajj alone; Umrah has no such rite'],
  },
  {
    truth: 1,
    ar: ['الحسن والحسين حفيدا النبي ﷺ', 'هما ابنا فاطمة وعلي رضي الله عنهم'],
    en: [
      'Al-Hasan and al-Husayn were grandsons of the Prophet ﷺ',
      'They were the sons of Fatimah and Ali (may Allah be pleased with them)',
    ],
  },
  {
    truth: 0,
    ar: ['دُفن النبي ﷺ في مكة', 'دُفن في المدينة، في حجرة عائشة رضي الله عنها'],
    en: [
      'The Prophet ﷺ was buried in Makkah',
      'He was buried in Madinah, in the room of Aishah (may Allah be pleased with her)',
    ],
  },
  {
    truth: 1,
    ar: ['في القرآن سورة باسم لقمان', 'هي السورة الحادية والثلاثون، وفيها وصاياه لابنه'],
    en: [
      'The Quran has a surah named after Luqman',
      'It is the thirty-first surah, and holds his counsel to his son',
    ],
  },
]
