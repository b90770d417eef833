/** Questions on the Companions (data-ar). */
import type { QuestionRow } from './rows'

/**
 * No test works these answers out from data, so standing first is the only mark of the right
 * option; reordering a list changes the answer. Names differ much in length, so choose wrong
 * options of similar size: if the longest wrong one has 20 characters, a right one over 27 fails.
 * Sayings of the Prophet ﷺ stand in « » in both languages, not in ﴿ ﴾, which keeps them out of the
 * comparison with the Quran. Names such as Ka’b use the curly apostrophe, as a straight one would
 * end the string. The tests expect 21 rows.
 */
export const SAHABA_ROWS: QuestionRow[] = [
  {
    ar: ['من أول الخلفاء الراشدين؟', ['أبو بكر الصديق', 'عمر بن الخطاب', 'عثمان بن عفان', 'علي بن أبي طالب']],
    en: [
      'Who was the first Rightly Guided Caliph?',
      ['Abu Bakr as-Siddiq', 'Umar ibn al-Khattab', 'Uthman ibn Affan', 'Ali ibn Abi Talib'],
    ],
  },
  {
    ar: [
      'من الصحابي الملقب بالفاروق؟',
      ['عمر بن الخطاب', 'أبو بكر الصديق', 'خالد بن الوليد', 'علي بن أبي طالب'],
    ],
    en: [
      'Which Companion is known as al-Faruq?',
      ['Umar ibn al-Khattab', 'Abu Bakr as-Siddiq', 'Khalid ibn al-Walid', 'Ali ibn Abi Talib'],
    ],
  },
  {
    ar: [
      'من الصحابي الملقب بذي النورين؟',
      ['عثمان بن عفان', 'علي بن أبي طالب', 'الزبير بن العوام', 'مصعب بن عمير'],
    ],
    en: [
      'Which Companion is known as Dhun-Nurayn, the one with two lights?',
      ['Uthman ibn Affan', 'Ali ibn Abi Talib', 'Az-Zubayr ibn al-Awwam', 'Mus’ab ibn Umayr'],
    ],
  },
  {
    ar: [
      'من الصحابي الذي تزوج فاطمة بنت النبي ﷺ؟',
      ['علي بن أبي طالب', 'عثمان بن عفان', 'جعفر بن أبي طالب', 'زيد بن حارثة'],
    ],
    en: [
      'Which Companion married Fatimah, the daughter of the Prophet ﷺ?',
      ['Ali ibn Abi Talib', 'Uthman ibn Affan', 'Ja’far ibn Abi Talib', 'Zayd ibn Harithah'],
    ],
  },
  {
    ar: ['من أول مؤذن في الإسلام؟', ['بلال بن رباح', 'عمار بن ياسر', 'سلمان الفارسي', 'أنس بن مالك']],
    en: [
      'Who was the first muezzin in Islam?',
      ['Bilal ibn Rabah', 'Ammar ibn Yasir', 'Salman al-Farisi', 'Anas ibn Malik'],
    ],
  },
  {
    ar: [
      'من الصحابي الملقب بسيف الله؟',
      ['خالد بن الوليد', 'عمرو بن العاص', 'سعد بن أبي وقاص', 'أسامة بن زيد'],
    ],
    en: [
      'Which Companion is known as the Sword of Allah?',
      ['Khalid ibn al-Walid', 'Amr ibn al-As', 'Sa’d ibn Abi Waqqas', 'Usamah ibn Zayd'],
    ],
  },
  {
    ar: [
      'من الصحابي الذي سماه النبي ﷺ أمين هذه الأمة؟',
      ['أبو عبيدة بن الجراح', 'عبد الرحمن بن عوف', 'عبد الله بن الزبير', 'حذيفة بن اليمان'],
    ],
    en: [
      'Whom did the Prophet ﷺ call the trusted one of this nation?',
      [
        'Abu Ubaydah ibn al-Jarrah',
        'Abd ar-Rahman ibn Awf',
        'Abdullah ibn az-Zubayr',
        'Hudhayfah ibn al-Yaman',
      ],
    ],
  },
  {
    ar: ['من أول شهيدة في الإسلام؟', ['سمية بنت خياط', 'نسيبة بنت كعب', 'أسماء بنت عميس', 'خولة بنت ثعلبة']],
    en: [
      'Who was the first woman martyred in Islam?',
      ['Sumayyah bint Khayyat', 'Nusaybah bint Ka’b', 'Asma bint Umays', 'Khawlah bint Tha’labah'],
    ],
  },
  {
    ar: ['من أكثر الصحابة رواية للحديث؟', ['أبو هريرة', 'ابن عمر', 'أنس بن مالك', 'ابن عباس']],
    en: [
      'Which Companion narrated the most hadith?',
      ['Abu Hurayrah', 'Ibn Umar', 'Anas ibn Malik', 'Ibn Abbas'],
    ],
  },
  {
    ar: [
      'من الصحابية الملقبة بذات النطاقين؟',
      ['أسماء بنت أبي بكر', 'عائشة بنت أبي بكر', 'حفصة بنت عمر', 'فاطمة بنت الخطاب'],
    ],
    en: [
      'Who is known as Dhat an-Nitaqayn, the woman of the two belts?',
      ['Asma bint Abi Bakr', 'Aishah bint Abi Bakr', 'Hafsah bint Umar', 'Fatimah bint al-Khattab'],
    ],
  },
  {
    ar: [
      'من الصحابي الذي دعا له النبي ﷺ: «اللهم فقهه في الدين»؟',
      ['عبد الله بن عباس', 'عبد الله بن عمر', 'عبد الله بن مسعود', 'عبد الله بن الزبير'],
    ],
    en: [
      'For whom did the Prophet ﷺ pray, «O Allah, give him understanding of the religion»?',
      ['Abdullah ibn Abbas', 'Abdullah ibn Umar', 'Abdullah ibn Masud', 'Abdullah ibn az-Zubayr'],
    ],
  },
  {
    ar: [
      'من الصحابي الذي خدم النبي ﷺ عشر سنين في المدينة منذ كان غلامًا؟',
      ['أنس بن مالك', 'زيد بن ثابت', 'جابر بن عبد الله', 'أبو سعيد الخدري'],
    ],
    en: [
      'Which Companion, from boyhood, served the Prophet ﷺ for ten years in Madinah?',
      ['Anas ibn Malik', 'Zayd ibn Thabit', 'Jabir ibn Abdullah', 'Abu Sa’id al-Khudri'],
    ],
  },
  {
    ar: [
      'من الصحابي الذي اهتز لموته عرش الرحمن؟',
      ['سعد بن معاذ', 'سعد بن عبادة', 'معاذ بن جبل', 'مصعب بن عمير'],
    ],
    en: [
      'At whose death did the Throne of the Most Merciful shake?',
      ['Sa’d ibn Mu’adh', 'Sa’d ibn Ubadah', 'Mu’adh ibn Jabal', 'Mus’ab ibn Umayr'],
    ],
  },
  {
    ar: [
      'من الصحابي الذي سماه النبي ﷺ حواريَّه؟',
      ['الزبير بن العوام', 'طلحة بن عبيد الله', 'سعد بن أبي وقاص', 'عبد الرحمن بن عوف'],
    ],
    en: [
      'Which Companion did the Prophet ﷺ call his disciple (hawari)?',
      ['Az-Zubayr ibn al-Awwam', 'Talhah ibn Ubaydullah', 'Sa’d ibn Abi Waqqas', 'Abd ar-Rahman ibn Awf'],
    ],
  },
  {
    ar: [
      'من الصحابي المعروف بصاحب سر النبي ﷺ؟',
      ['حذيفة بن اليمان', 'أبو ذر الغفاري', 'سلمان الفارسي', 'أبو موسى الأشعري'],
    ],
    en: [
      'Which Companion is known as the keeper of the secret of the Prophet ﷺ?',
      ['Hudhayfah ibn al-Yaman', 'Abu Dharr al-Ghifari', 'Salman al-Farisi', 'Abu Musa al-Ash’ari'],
    ],
  },
  {
    ar: [
      'من الصحابي الذي كُلّف بجمع القرآن بعد معركة اليمامة؟',
      ['زيد بن ثابت', 'معاذ بن جبل', 'عبد الله بن مسعود', 'أبو موسى الأشعري'],
    ],
    en: [
      'Which Companion was charged with gathering the Quran after the Battle of Yamamah?',
      ['Zayd ibn Thabit', 'Mu’adh ibn Jabal', 'Abdullah ibn Masud', 'Abu Musa al-Ash’ari'],
    ],
  },
  {
    ar: [
      'من الصحابي الذي اشتهر بلقب شاعر الرسول ﷺ؟',
      ['حسان بن ثابت', 'زيد بن ثابت', 'أبي بن كعب', 'عمار بن ياسر'],
    ],
    en: [
      'Which Companion is famed as the poet of the Messenger ﷺ?',
      ['Hassan ibn Thabit', 'Zayd ibn Thabit', 'Ubayy ibn Ka’b', 'Ammar ibn Yasir'],
    ],
  },
  {
    ar: [
      'من الصحابي الذي بعثه النبي ﷺ إلى المدينة قبل الهجرة يُقرئ أهلها القرآن؟',
      ['مصعب بن عمير', 'معاذ بن جبل', 'زيد بن حارثة', 'خالد بن الوليد'],
    ],
    en: [
      'Whom did the Prophet ﷺ send to Madinah before the Hijrah to teach its people the Quran?',
      ['Mus’ab ibn Umayr', 'Mu’adh ibn Jabal', 'Zayd ibn Harithah', 'Khalid ibn al-Walid'],
    ],
  },
  {
    ar: [
      'من الصحابي الملقب بذي الجناحين؟',
      ['جعفر بن أبي طالب', 'زيد بن حارثة', 'طلحة بن عبيد الله', 'أبو عبيدة بن الجراح'],
    ],
    en: [
      'Which Companion is known as the one with two wings?',
      ['Ja’far ibn Abi Talib', 'Zayd ibn Harithah', 'Talhah ibn Ubaydullah', 'Abu Ubaydah ibn al-Jarrah'],
    ],
  },
  {
    ar: [
      'من الصحابي الذي قال له النبي ﷺ: «لقد أوتيت مزمارا من مزامير آل داود»؟',
      ['أبو موسى الأشعري', 'عبد الله بن مسعود', 'أبو سعيد الخدري', 'بلال بن رباح'],
    ],
    en: [
      'To whom did the Prophet ﷺ say, «You have been given one of the flutes of the family of Dawud»?',
      ['Abu Musa al-Ash’ari', 'Abdullah ibn Masud', 'Abu Sa’id al-Khudri', 'Bilal ibn Rabah'],
    ],
  },
  {
    ar: ['عند أي أمهات المؤمنين حُفظت صحف القرآن بعد وفاة عمر؟', ['حفصة', 'عائشة', 'أم سلمة', 'صفية']],
    en: [
      'Which Mother of the Believers kept the sheets of the Quran after Umar died?',
      ['Hafsah', 'Aishah', 'Umm Salamah', 'Safiyyah'],
    ],
  },
]
