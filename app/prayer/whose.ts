/** Whose times these are, in words. The first view needs none of it. */
import { store } from '../runtime/store'
import type { City } from './cities/geo'
import { city } from './city'
import type { Method } from './methods'
import { tableFor, whoseTable } from './tables'
import { hanafi, ownMethod, prAdj, SIX } from './times'

const METHODS: Record<Method, [name: string, line: string]> = {
  Egyptian: ['الهيئة المصرية العامة للمساحة', 'الفجر 19.5° · العشاء 17.5°'],
  UmmAlQura: ['أم القرى (مكة المكرمة)', 'الفجر 18.5° · العشاء بعد المغرب بـ 90 دقيقة'],
  MuslimWorldLeague: ['رابطة العالم الإسلامي', 'الفجر 18° · العشاء 17°'],
  NorthAmerica: ['أمريكا الشمالية (ISNA)', 'الفجر 15° · العشاء 15°'],
  Turkey: ['رئاسة الشؤون الدينية التركية', 'الفجر 18° · العشاء 17°'],
  Dubai: ['دبي', 'الفجر 18.2° · العشاء 18.2°'],
  Gulf: ['منطقة الخليج', 'الفجر 19.5° · العشاء بعد المغرب بـ 90 دقيقة'],
  Kuwait: ['الكويت', 'الفجر 18° · العشاء 17.5°'],
  Qatar: ['قطر', 'الفجر 18° · العشاء بعد المغرب بـ 90 دقيقة'],
  Karachi: ['جامعة العلوم الإسلامية بكراتشي', 'الفجر 18° · العشاء 18°'],
  Morocco: ['وزارة الأوقاف والشؤون الإسلامية بالمغرب', 'الفجر 19° · العشاء 17°'],
  Algeria: ['وزارة الشؤون الدينية والأوقاف الجزائرية', 'الفجر 18° · العشاء 17°'],
  Tunisia: ['وزارة الشؤون الدينية التونسية', 'الفجر 18° · العشاء 18°'],
  Jordan: ['وزارة الأوقاف الأردنية', 'الفجر 18° · العشاء 18°'],
  Singapore: ['سنغافورة وجنوب شرق آسيا', 'الفجر 20° · العشاء 18°'],
  JAKIM: ['إدارة التنمية الإسلامية الماليزية (JAKIM)', 'الفجر 18° · العشاء 18°'],
  Kemenag: ['وزارة الشؤون الدينية الإندونيسية', 'الفجر 20° · العشاء 18°'],
  France: ['اتحاد المنظمات الإسلامية في فرنسا', 'الفجر 12° · العشاء 12°'],
  Russia: ['الإدارة الدينية لمسلمي روسيا', 'الفجر 16° · العشاء 15°'],
  Portugal: ['الجماعة الإسلامية في لشبونة', 'الفجر 18° · العشاء بعد المغرب بـ 77 دقيقة'],
  Tehran: ['معهد الجيوفيزياء بجامعة طهران', 'الفجر 17.7° · العشاء 14° · المغرب 4.5°'],
  MoonsightingCommittee: ['لجنة رؤية الهلال', 'زوايا تتغير مع الفصول وخط العرض'],
}

const AUTHORITIES = {
  aden: 'تقويم عدن',
  albania: 'الجماعة الإسلامية في ألبانيا',
  aqsa: 'تقويم المسجد الأقصى',
  austria: 'الهيئة الدينية الإسلامية في النمسا',
  bahrain: 'المجلس الأعلى للشؤون الإسلامية في البحرين',
  bashkortostan: 'الإدارة الدينية لمسلمي باشكورتوستان',
  belgium: 'الهيئة التنفيذية لمسلمي بلجيكا',
  bosnia: 'المشيخة الإسلامية في البوسنة والهرسك',
  bulgaria: 'دار الإفتاء العامة في بلغاريا',
  caucasus: 'إدارة مسلمي القوقاز',
  cdum: 'الإدارة الدينية المركزية لمسلمي روسيا',
  cerfi: 'تقويم CERFI في داكار',
  ceylon: 'جمعية علماء عموم سيلان',
  cosim: 'المجلس الأعلى للأئمة في ساحل العاج',
  croatia: 'المشيخة الإسلامية في كرواتيا',
  cyprus: 'رئاسة الشؤون الدينية في شمال قبرص',
  dagestan: 'دار الإفتاء في داغستان',
  denmark: 'مساجد الدنمارك',
  dhaka: 'تقويم دكا الدائم',
  edmonton: 'مركز الإسلام في إدمونتون',
  england: 'مساجد إنجلترا',
  fiji: 'رابطة مسلمي فيجي',
  helsinki: 'المركز الإسلامي في هلسنكي',
  hongKong: 'أمناء صندوق الجالية الإسلامية في هونغ كونغ',
  hyderabad: 'لجنة رؤية الهلال في حيدر آباد',
  iraq: 'ديوان الوقف السني في العراق',
  ireland: 'المؤسسة الإسلامية في أيرلندا',
  islomUz: 'تقويم islom.uz',
  jamiat: 'جمعية علماء جنوب أفريقيا',
  kabul: 'وزارة الإرشاد والحج والأوقاف الأفغانية',
  kazakhstan: 'الإدارة الدينية لمسلمي كازاخستان',
  komotini: 'دار الإفتاء في كوموتيني',
  kosovo: 'المشيخة الإسلامية في كوسوفو',
  kyrgyzstan: 'الإدارة الدينية لمسلمي قيرغيزستان',
  lebanon: 'دار الفتوى في لبنان',
  libya: 'الهيئة العامة للأوقاف والشؤون الإسلامية في ليبيا',
  london: 'جدول لندن الموحد',
  macedonia: 'الجماعة الإسلامية في مقدونيا الشمالية',
  madrid: 'المركز الثقافي الإسلامي في مدريد',
  male: 'تقويم ماليه',
  mauritania: 'وزارة الشؤون الإسلامية الموريتانية',
  montenegro: 'المشيخة الإسلامية في الجبل الأسود',
  netherlands: 'مساجد هولندا',
  norway: 'المجلس الإسلامي في النرويج',
  oman: 'وزارة الأوقاف والشؤون الدينية العُمانية',
  rome: 'المركز الإسلامي الثقافي في إيطاليا',
  samara: 'الإدارة الدينية الإقليمية لمسلمي سامارا',
  sanaa: 'الهيئة العامة للأوقاف في صنعاء',
  scotland: 'مساجد اسكتلندا',
  slovenia: 'المشيخة الإسلامية في سلوفينيا',
  sweden: 'الرابطة الإسلامية في السويد',
  syria: 'وزارة الأوقاف السورية',
  tajikistan: 'مجلس علماء طاجيكستان',
  tatarstan: 'الإدارة الدينية لمسلمي تتارستان',
  thailand: 'مكتب شيخ الإسلام في تايلاند',
  ukraine: 'الإدارة الدينية لمسلمي أوكرانيا',
}
export type Whose = Method | keyof typeof AUTHORITIES

/** The name of each calculation method. */
export const METHOD_N: Record<string, string> = {
  ...Object.fromEntries(Object.entries(METHODS).map(([key, [name]]) => [key, name])),
  custom: 'مخصّص',
}
/** The line that tells each method's angles. */
export const PR_ANG: Record<string, string | undefined> = Object.fromEntries(
  Object.entries(METHODS).map(([key, [, line]]) => [key, line]),
)
const NAMES: Record<string, string> = { ...METHOD_N, ...AUTHORITIES }

/** Whose times a place has while the method is automatic. */
export const whoseTimes = (place: City) => NAMES[whoseTable(place)]

/** Whether an authority's timetable stands behind a place's times while the method is automatic. */
export function hasTimetable(place: City) {
  const table = tableFor(place)
  return !!table && !table.loose
}

/** Whose times these are. */
export const prName = () => METHOD_N[ownMethod() ?? ''] ?? whoseTimes(city)

/** How the times are computed, in a line. */
export const prSummary = () =>
  [
    store.get<string>('prMethod', 'auto') === 'auto' && 'تلقائي',
    prName(),
    hanafi() && 'العصر على المذهب الحنفي',
    SIX.some(prAdj) && 'مع ضبط يدوي',
  ]
    .filter(Boolean)
    .join(' · ')
