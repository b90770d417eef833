/** data-ar: light Arabic stemming for the search, and the words each section answers to. None is shown. */
import { fold } from '../runtime/fold'

/** The order of the steps counts. Al-Bukhari keeps his first letter, or every text of his would answer to "istikhara". */
export function stem(word: string) {
  return fold(word)
    .replace(/^(?:وال|بال|فال|كال|لل|ال)(?=.{3})/, '')
    .replace(/^(?!بخاري)[وفب](?=.{4})/, '')
    .replace(/(?:ات|ون|ين|ان|ه|ي)$/, '')
    .replace(/^ا(?=.{3})/, '')
}

/** Else "weather" would find every line with a "the" in it. */
const LITTLE = new Set(
  'the and for you your with from its are how of to in on at an my by or is it as'.split(' '),
)

export const stems = (text: string) =>
  text
    .split(/[\s،,.:؛«»()…-]+/)
    .filter(word => word.length > 1)
    .map(stem)
    .filter(word => word.length > 1 && !LITTLE.has(word))

/** Words that say what kind of thing is meant, not which one. */
const FIND_FILL = new Set(['دعاء', 'ادعيه', 'ذكر', 'اذكار', 'ايه', 'سوره', 'قصه', 'حديث'].map(stem))

/** Every telling word of the query stands in the entry, whole or in part. */
export function stemHit(entry: string[], query: string[]) {
  const core = query.filter(q => !FIND_FILL.has(q))
  return (core.length ? core : query).every(q =>
    entry.some(w => w.includes(q) || (q.length > 2 && w.length > 2 && q.includes(w))),
  )
}

/** The further words by which the search finds each section, and a page that is none. */
export const SEC_KW: Record<string, string | undefined> = {
  mushaf: 'قرآن قران مصحف قراءة سورة آية',
  tadabbur: 'تدبر تأمل آية اليوم تفكر خاطرة reflection verse of the day tadabbur',
  tafsirv: 'تفسير معنى شرح',
  tajweed: 'تجويد احكام تلاوة مخارج نون ساكنة مد قلقلة ترتيل',
  mutash: 'متشابه تشابه حفظ similar mutashabihat',
  teachq:
    'طفل اطفال ولد اولاد ابن ابني ابنة بنت صغير صغار تحفيظ تعليم ترديد معلم kid kids child children teach',
  reciters: 'قارئ قراء تلاوة صوت استماع شيخ',
  audiokhatma: 'ختمة صوتية استماع سماع تلاوة مصحف مسموع نوم',
  wird: 'ورد يومي صفحات',
  review: 'حفظ مراجعة نسيان تثبيت تسميع',
  notes: 'تدبر خواطر ملاحظات',
  search: 'بحث كلمة',
  radio: 'راديو اذاعة بث مباشر حرم',
  prayer: 'صلاة صلوات اذان مواعيد وقت مواقيت',
  qibla: 'قبلة اتجاه كعبة بوصلة',
  learnsalah: 'وضوء طهارة تعلم صلاة غسل',
  salahmode: 'صلاة ركعة ركعات عد مبتدئ مسلم جديد خشوع',
  special: 'جنازة عيد كسوف خسوف استسقاء',
  istikhara: 'استخارة قرار حيرة اختيار',
  qada: 'قضاء فوائت فائتة',
  mosques: 'مسجد مساجد جامع قريب',
  mood: 'حال حالة شعور مشاعر قلق حزن هم غم خوف غضب وحدة مرض فقد ذنب توبة سعادة يأس وسواس امتحان دين رزق سفر نوم قرار mood feeling anxious sad',
  adhkar: 'ذكر اذكار صباح مساء نوم',
  duas: 'دعاء ادعية',
  mydhikr: 'اذكاري ذكري اذكار خاصة ورد عدد تسبيح my dhikr',
  forothers: 'دعاء لغيري ادعو لامي لابي لاخي لصديق مريض مسافر والدين زوج اولاد pray for others',
  tasbih: 'تسبيح مسبحة سبحة عداد',
  ruqyah: 'رقية حسد عين سحر مس',
  loved: 'ميت متوفى موتى وفاة فقيد فقدت مرحوم ام اب جد جدة قبر عزاء رحمة dead deceased',
  names99: 'اسماء الله حسنى',
  friday: 'جمعة كهف خطبة',
  ramadan: 'رمضان صيام صوم امساكية سحور افطار تراويح',
  umrah: 'عمرة طواف سعي احرام',
  hajj: 'حج مناسك عرفة منى',
  zakat: 'زكاة مال ذهب فضة نصاب',
  fasting: 'صيام صوم تطوع اثنين خميس عاشوراء عرفة',
  calendar: 'تقويم هجري تاريخ شهر مناسبات',
  prophets: 'نبي انبياء رسل قصص',
  seerah: 'سيرة نبي محمد رسول هجرة غزوة',
  hadith: 'حديث احاديث سنة',
  life: 'نصيحة نصائح اسرة صحة عمل اخلاق',
  newmuslim: 'مسلم جديد اسلام شهادة دخول',
  women: 'مرأة امرأة نساء حيض نفاس حجاب زوجة بنت فتاة حمل رضاعة',
  games: 'مسابقة اسئلة سؤال اختبار لعبة حفظ تسميع سورة سور تجويد',
  favs: 'مفضلة مفضلتي نجمة محفوظ favourite favorite',
  harvest: 'حصاد سنة سنوي ملخص احصائيات انجاز year wrapped harvest summary',
  challenge: 'تحدي تحديات صاحب صديق اصدقاء منافسة سباق مسابقة challenge friend compete',
  reminders: 'تذكير تذكيرات منبه موعد',
  stats: 'احصائيات تقرير تقدم شهر',
  muhasaba: 'محاسبة حساب نفس عادات يوميات تقييم توبة habits',
  garden: 'نخلة نخيل جنة بستان شجرة تسبيح',
  badges: 'وسام اوسمة شهادة جائزة انجاز تحفيز',
  wallpapers: 'خلفية خلفيات صور',
  widget: 'ويدجت شاشة رئيسية',
}

/** What readers of other languages call a section, where its English title and line don't say it. */
export const EN_KW: Record<string, string | undefined> = {
  mushaf: 'quran koran mushaf read surah ayah verse juz',
  tafsirv: 'tafseer meaning explanation commentary translation',
  tajweed: 'tajwid pronunciation',
  reciters: 'qari sheikh audio listen',
  audiokhatma: 'audio recitation player',
  wird: 'khatm wird daily portion',
  review: 'hifz memorise memorize revision',
  plans: 'hifz memorise memorize',
  notes: 'notes journal',
  search: 'find verse ayah',
  prayer: 'salah salat namaz adhan azan athan fajr dhuhr asr maghrib isha sunrise',
  qibla: 'qiblah kaaba makkah mecca compass direction',
  learnsalah: 'salah salat wudu ablution',
  salahmode: 'salah salat rakah rakat counter beginner',
  special: 'janazah funeral duha',
  qada: 'qada qaza',
  mosques: 'masjid',
  adhkar: 'azkar athkar dhikr zikr remembrance',
  duas: 'supplication',
  tasbih: 'tasbeeh misbaha beads',
  ruqyah: 'healing evil eye',
  names99: '99 asma husna',
  friday: 'jumuah jummah khutbah',
  ramadan: 'fasting suhur iftar taraweeh',
  hajj: 'pilgrimage arafah mina',
  zakat: 'zakah charity nisab',
  fasting: 'sawm ashura arafah',
  seerah: 'sirah biography muhammad',
  newmuslim: 'convert revert shahada',
  games: 'quiz game',
  reminders: 'alarm alert notification',
  stats: 'statistics progress',
  garden: 'palm jannah',
}
