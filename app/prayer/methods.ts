/** The calculation methods by name. Those the `adhan` package knows itself have no values here. */

/**
 * Fajr angle, Isha angle, Isha minutes after Maghrib, and the minutes by which the authority's
 * published table stands off the bare angles, its margin of caution.
 */
export type Own = [fajr: number, isha?: number, interval?: number, minutes?: Record<string, number>]

const ROWS: [key: string, name: string, line: string, own?: Own][] = [
  ['Egyptian', 'الهيئة المصرية العامة للمساحة', 'الفجر 19.5° · العشاء 17.5°'],
  ['UmmAlQura', 'أم القرى (مكة المكرمة)', 'الفجر 18.5° · العشاء بعد المغرب بـ 90 دقيقة'],
  ['MuslimWorldLeague', 'رابطة العالم الإسلامي', 'الفجر 18° · العشاء 17°'],
  ['NorthAmerica', 'أمريكا الشمالية (ISNA)', 'الفجر 15° · العشاء 15°'],
  ['Turkey', 'رئاسة الشؤون الدينية التركية', 'الفجر 18° · العشاء 17°'],
  ['Dubai', 'دبي', 'الفجر 18.2° · العشاء 18.2°'],
  ['Gulf', 'منطقة الخليج', 'الفجر 19.5° · العشاء بعد المغرب بـ 90 دقيقة', [19.5, 0, 90]],
  ['Kuwait', 'الكويت', 'الفجر 18° · العشاء 17.5°'],
  ['Qatar', 'قطر', 'الفجر 18° · العشاء بعد المغرب بـ 90 دقيقة'],
  ['Karachi', 'جامعة العلوم الإسلامية بكراتشي', 'الفجر 18° · العشاء 18°'],
  [
    'Morocco',
    'وزارة الأوقاف والشؤون الإسلامية بالمغرب',
    'الفجر 19° · العشاء 17°',
    [19, 17, 0, { sunrise: -4, dhuhr: 5, maghrib: 5 }],
  ],
  ['Algeria', 'وزارة الشؤون الدينية والأوقاف الجزائرية', 'الفجر 18° · العشاء 17°', [18, 17]],
  ['Tunisia', 'وزارة الشؤون الدينية التونسية', 'الفجر 18° · العشاء 18°', [18, 18]],
  ['Jordan', 'وزارة الأوقاف الأردنية', 'الفجر 18° · العشاء 18°', [18, 18, 0, { maghrib: 5 }]],
  ['Singapore', 'سنغافورة وجنوب شرق آسيا', 'الفجر 20° · العشاء 18°'],
  ['JAKIM', 'إدارة التنمية الإسلامية الماليزية (JAKIM)', 'الفجر 18° · العشاء 18°', [18, 18, 0, { dhuhr: 1 }]],
  [
    'Kemenag',
    'وزارة الشؤون الدينية الإندونيسية',
    'الفجر 20° · العشاء 18°',
    [20, 18, 0, { fajr: 2, sunrise: -3, dhuhr: 3, asr: 3, maghrib: 3, isha: 2 }],
  ],
  ['France', 'اتحاد المنظمات الإسلامية في فرنسا', 'الفجر 12° · العشاء 12°', [12, 12]],
  ['Russia', 'الإدارة الدينية لمسلمي روسيا', 'الفجر 16° · العشاء 15°', [16, 15]],
  [
    'Portugal',
    'الجماعة الإسلامية في لشبونة',
    'الفجر 18° · العشاء بعد المغرب بـ 77 دقيقة',
    [18, 0, 77, { dhuhr: 5, maghrib: 3 }],
  ],
  ['Tehran', 'معهد الجيوفيزياء بجامعة طهران', 'الفجر 17.7° · العشاء 14° · المغرب 4.5°'],
  ['MoonsightingCommittee', 'لجنة رؤية الهلال', 'زوايا تتغير مع الفصول وخط العرض'],
]

/** In the order in which they are offered. */
export const PR_LIST = ROWS.map(([key]) => key)
/** The name of each calculation method. */
export const METHOD_N: Record<string, string> = {
  ...Object.fromEntries(ROWS.map(([key, name]) => [key, name])),
  custom: 'مخصّص',
}
/** The line that tells each method's angles. */
export const PR_ANG: Record<string, string | undefined> = Object.fromEntries(
  ROWS.map(([key, , line]) => [key, line]),
)
/** The parameters of the methods that the calculator doesn't bring. */
export const PR_CUSTOM: Record<string, Own | undefined> = Object.fromEntries(
  ROWS.flatMap(([key, , , own]) => (own ? [[key, own]] : [])),
)
