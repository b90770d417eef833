/** Questions on the life of the Prophet ﷺ (data-ar). */
import type { QuestionRow } from './rows'

/**
 * The right answer is known only by its place: no row holds an index or flag for it, so the first
 * of the four choices must be the correct one. For Badr the list runs 2, 1, 3, 5 AH, and sorting
 * it by year would make 1 AH the answer. The Arabic and English choices keep the same order, so a
 * change in one list needs the same change in the other. Wrong choices must stay wrong under the
 * exact wording: Thuwaybah also nursed the Prophet ﷺ, and it is the mention of Banu Sa’d that
 * leaves Halimah as the one answer.
 */
export const SEERAH_ROWS: QuestionRow[] = [
  {
    ar: ['في أي مدينة وُلد النبي ﷺ؟', ['مكة', 'المدينة', 'الطائف', 'خيبر']],
    en: ['In which city was the Prophet ﷺ born?', ['Makkah', 'Madinah', 'Taif', 'Khaybar']],
  },
  {
    ar: ['في أي يوم من الأسبوع وُلد النبي ﷺ؟', ['الاثنين', 'الخميس', 'الأربعاء', 'السبت']],
    en: ['On which day of the week was the Prophet ﷺ born?', ['Monday', 'Thursday', 'Wednesday', 'Saturday']],
  },
  {
    ar: [
      'ماذا يسمى العام الذي قصد فيه أبرهة هدم الكعبة؟',
      ['عام الفيل', 'عام الحزن', 'عام الوفود', 'عام الرمادة'],
    ],
    en: [
      'What is the year called in which Abrahah set out to destroy the Kaaba?',
      ['Year of the Elephant', 'Year of Sorrow', 'Year of Delegations', 'Year of the Drought'],
    ],
  },
  {
    ar: ['من أم النبي ﷺ؟', ['آمنة بنت وهب', 'فاطمة بنت أسد', 'هالة بنت خويلد', 'الشيماء بنت الحارث']],
    en: [
      'Who was the mother of the Prophet ﷺ?',
      ['Aminah bint Wahb', 'Fatimah bint Asad', 'Halah bint Khuwaylid', 'Ash-Shayma bint al-Harith'],
    ],
  },
  {
    ar: ['ما اسم والد النبي ﷺ؟', ['عبد الله', 'عبد المطلب', 'عبد مناف', 'هاشم']],
    en: [
      'What was the name of the father of the Prophet ﷺ?',
      ['Abdullah', 'Abd al-Muttalib', 'Abd Manaf', 'Hashim'],
    ],
  },
  {
    ar: ['من التي أرضعت النبي ﷺ في بادية بني سعد؟', ['حليمة', 'ثويبة', 'أم أيمن', 'أم معبد']],
    en: [
      'Who nursed the Prophet ﷺ in the desert of Banu Sa’d?',
      ['Halimah', 'Thuwaybah', 'Umm Ayman', 'Umm Ma’bad'],
    ],
  },
  {
    ar: ['من كفل النبي ﷺ بعد وفاة جده؟', ['أبو طالب', 'العباس', 'حمزة', 'أبو لهب']],
    en: [
      'Who took the Prophet ﷺ into his care after his grandfather died?',
      ['Abu Talib', 'Al-Abbas', 'Hamzah', 'Abu Lahab'],
    ],
  },
  {
    ar: ['من أولى زوجات النبي ﷺ؟', ['خديجة', 'عائشة', 'سودة', 'حفصة']],
    en: ['Who was the first wife of the Prophet ﷺ?', ['Khadijah', 'Aishah', 'Sawdah', 'Hafsah']],
  },
  {
    ar: ['كم كان عمر النبي ﷺ حين بُعث؟', ['40', '45', '48', '50']],
    en: ['How old was the Prophet ﷺ when his mission began?', ['40', '45', '48', '50']],
  },
  {
    ar: ['أين كان النبي ﷺ حين جاءه الوحي أول مرة؟', ['غار حراء', 'غار ثور', 'دار الأرقم', 'جبل الصفا']],
    en: [
      'Where was the Prophet ﷺ when revelation first came to him?',
      ['The cave of Hira', 'The cave of Thawr', 'The house of al-Arqam', 'Mount Safa'],
    ],
  },
  {
    ar: [
      'إلى من ذهبت خديجة بالنبي ﷺ بعد نزول الوحي أول مرة؟',
      ['ورقة بن نوفل', 'زيد بن عمرو', 'حكيم بن حزام', 'المطعم بن عدي'],
    ],
    en: [
      'To whom did Khadijah take the Prophet ﷺ after the first revelation?',
      ['Waraqah ibn Nawfal', 'Zayd ibn Amr', 'Hakim ibn Hizam', 'Al-Mut’im ibn Adi'],
    ],
  },
  {
    ar: ['إلى أين كانت أول هجرة للمسلمين؟', ['الحبشة', 'اليمن', 'الشام', 'البحرين']],
    en: ['Where did the Muslims first emigrate to?', ['Abyssinia', 'Yemen', 'The Levant', 'Bahrain']],
  },
  {
    ar: ['إلى أي مسجد أُسري بالنبي ﷺ؟', ['المسجد الأقصى', 'المسجد النبوي', 'مسجد قباء', 'مسجد الخيف']],
    en: [
      'To which mosque was the Prophet ﷺ taken on the Night Journey?',
      ['Al-Aqsa Mosque', 'The Prophet’s Mosque', 'Quba Mosque', 'Al-Khayf Mosque'],
    ],
  },
  {
    ar: [
      'ما العبادة التي فُرضت ليلة المعراج؟',
      ['الصلوات الخمس', 'صوم رمضان', 'زكاة المال', 'حج البيت الحرام'],
    ],
    en: [
      'Which act of worship was prescribed on the night of the Ascension?',
      ['The five prayers', 'Fasting Ramadan', 'Zakat on wealth', 'Hajj to the Kaaba'],
    ],
  },
  {
    ar: [
      'من كان مع النبي ﷺ في الغار يوم الهجرة؟',
      ['أبو بكر الصديق', 'علي بن أبي طالب', 'عمر بن الخطاب', 'زيد بن حارثة'],
    ],
    en: [
      'Who was with the Prophet ﷺ in the cave during the Hijrah?',
      ['Abu Bakr as-Siddiq', 'Ali ibn Abi Talib', 'Umar ibn al-Khattab', 'Zayd ibn Harithah'],
    ],
  },
  {
    ar: ['في أي جبل الغار الذي اختبأ فيه النبي ﷺ في هجرته؟', ['ثور', 'حراء', 'أحد', 'أبو قبيس']],
    en: [
      'In which mountain is the cave where the Prophet ﷺ hid during the Hijrah?',
      ['Thawr', 'Hira', 'Uhud', 'Abu Qubays'],
    ],
  },
  {
    ar: ['ماذا كان اسم المدينة قبل الهجرة؟', ['يثرب', 'بكة', 'تيماء', 'فدك']],
    en: ['What was Madinah called before the Hijrah?', ['Yathrib', 'Bakkah', 'Tayma', 'Fadak']],
  },
  {
    ar: [
      'في دار من نزل النبي ﷺ بالمدينة حتى بُني مسجده ومسكنه؟',
      ['أبو أيوب الأنصاري', 'سعد بن عبادة', 'أبو سعيد الخدري', 'جابر بن عبد الله'],
    ],
    en: [
      'In whose house did the Prophet ﷺ stay in Madinah while his mosque and home were built?',
      ['Abu Ayyub al-Ansari', 'Sa’d ibn Ubadah', 'Abu Sa’id al-Khudri', 'Jabir ibn Abdullah'],
    ],
  },
  {
    ar: ['في أي سنة كانت غزوة بدر الكبرى؟', ['2 هـ', '1 هـ', '3 هـ', '5 هـ']],
    en: ['In which year was the great Battle of Badr?', ['2 AH', '1 AH', '3 AH', '5 AH']],
  },
  {
    ar: ['في أي غزوة استُشهد حمزة بن عبد المطلب؟', ['أحد', 'بدر', 'حنين', 'خيبر']],
    en: ['In which battle was Hamzah ibn Abd al-Muttalib martyred?', ['Uhud', 'Badr', 'Hunayn', 'Khaybar']],
  },
  {
    ar: ['ما الاسم الآخر لغزوة الأحزاب؟', ['الخندق', 'العسرة', 'ذات الرقاع', 'بنو المصطلق']],
    en: [
      'What is the other name of the Battle of the Confederates?',
      ['The Trench', 'The Hardship', 'Dhat ar-Riqa', 'Banu al-Mustaliq'],
    ],
  },
  {
    ar: ['أين كانت بيعة الرضوان؟', ['الحديبية', 'العقبة', 'الجعرانة', 'قباء']],
    en: ['Where was the Pledge of Ridwan given?', ['Al-Hudaybiyah', 'Al-Aqabah', 'Al-Ji’ranah', 'Quba']],
  },
  {
    ar: ['في أي سنة كان فتح مكة؟', ['8 هـ', '6 هـ', '7 هـ', '10 هـ']],
    en: ['In which year was Makkah conquered?', ['8 AH', '6 AH', '7 AH', '10 AH']],
  },
  {
    ar: ['في أي سنة كانت حجة الوداع؟', ['10 هـ', '7 هـ', '8 هـ', '9 هـ']],
    en: ['In which year was the Farewell Pilgrimage?', ['10 AH', '7 AH', '8 AH', '9 AH']],
  },
  {
    ar: ['في حجرة أي زوجاته توفي النبي ﷺ؟', ['عائشة', 'حفصة', 'أم سلمة', 'سودة']],
    en: [
      'In the room of which of his wives did the Prophet ﷺ die?',
      ['Aishah', 'Hafsah', 'Umm Salamah', 'Sawdah'],
    ],
  },
  {
    ar: ['ما اسم الدابة التي ركبها النبي ﷺ ليلة الإسراء؟', ['البراق', 'القصواء', 'العضباء', 'دلدل']],
    en: [
      'What was the mount of the Prophet ﷺ on the Night Journey called?',
      ['Al-Buraq', 'Al-Qaswa', 'Al-Adba', 'Duldul'],
    ],
  },
  {
    ar: ['أي غزوة سُمّي جيشها جيش العسرة؟', ['تبوك', 'حنين', 'خيبر', 'أحد']],
    en: [
      'The army of which expedition was called the Army of Hardship?',
      ['Tabuk', 'Hunayn', 'Khaybar', 'Uhud'],
    ],
  },
  {
    ar: ['من أي بطون قريش كان النبي ﷺ؟', ['بنو هاشم', 'بنو أمية', 'بنو مخزوم', 'بنو عدي']],
    en: [
      'To which clan of Quraysh did the Prophet ﷺ belong?',
      ['Banu Hashim', 'Banu Umayyah', 'Banu Makhzum', 'Banu Adi'],
    ],
  },
  {
    ar: ['أي بنات النبي ﷺ عاشت بعد وفاته؟', ['فاطمة', 'زينب', 'رقية', 'أم كلثوم']],
    en: ['Which daughter of the Prophet ﷺ outlived him?', ['Fatimah', 'Zaynab', 'Ruqayyah', 'Umm Kulthum']],
  },
  {
    ar: [
      'من الفارس الذي لحق بالنبي ﷺ في طريق الهجرة فساخت قوائم فرسه؟',
      ['سراقة بن مالك', 'عكرمة بن أبي جهل', 'صفوان بن أمية', 'سهيل بن عمرو'],
    ],
    en: [
      'Whose horse sank into the ground as he pursued the Prophet ﷺ during the Hijrah?',
      ['Suraqah ibn Malik', 'Ikrimah ibn Abi Jahl', 'Safwan ibn Umayyah', 'Suhayl ibn Amr'],
    ],
  },
]
