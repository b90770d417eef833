/** data-ar: light Arabic stemming for the search, and the words each section answers to. None is shown. */
import { norm } from '../runtime/text'

/** The order of the steps counts. */
export function stem(word: string) {
  return norm(word.toLowerCase())
    .replace(/^(?:وال|بال|فال|كال|لل|ال)(?=.{3})/, '')
    .replace(/^[وفب](?=.{4})/, '')
    .replace(/(?:ات|ون|ين|ان|ه|ي)$/, '')
    .replace(/^ا(?=.{3})/, '')
}

export const stems = (text: string) =>
  text
    .split(/[\s،,.:؛«»()…-]+/)
    .filter(word => word.length > 1)
    .map(stem)
    .filter(word => word.length > 1)

/** Words that say what kind of thing is meant, not which one. */
const GENERAL = new Set(['دعاء', 'ادعيه', 'ذكر', 'اذكار', 'ايه', 'سوره', 'قصه', 'حديث'].map(stem))

/** Every telling word of the query stands in the entry, whole or in part. */
export function stemHit(entry: string[], query: string[]) {
  const core = query.filter(q => !GENERAL.has(q))
  return (core.length ? core : query).every(q =>
    entry.some(w => w.includes(q) || (q.length > 2 && w.length > 2 && q.includes(w))),
  )
}

export const SEC_KW: Record<string, string | undefined> = {
  mushaf: 'قرآن قران مصحف قراءة سورة آية',
  tadabbur: 'تدبر تأمل آية اليوم تفكر خاطرة reflection verse of the day tadabbur',
  tafsirv: 'تفسير معنى شرح',
  tajweed: 'تجويد احكام تلاوة مخارج نون ساكنة مد قلقلة ترتيل',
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
