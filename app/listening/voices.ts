/** Who recites, and where each one's recordings lie. Every table of reciters is drawn from these records. */

export type Reciter = {
  /** The name. */
  n: string
  /** The style or riwayah, " · ", and the country or one of the two mosques. */
  s: string
}

type Voice = Reciter & {
  /** A file for each ayah. */
  ayat?: { dir: string; mirror?: true; partial?: true }
  /** Whole surahs whose words are timed. */
  timed?: [id: number, path: string, threeDigits: 0 | 1]
  /** Whole surahs on the second host; their ayat are timed, unless the riwayah is not that of Hafs. */
  second?: [id: number, folder: string, otherRiwayah?: 1]
  /** Whole surahs without timings. */
  plain?: string
}

/** A key that ends in `_mj` holds the mujawwad recordings of the reciter without that ending. */
const READERS: Record<string, Voice> = {
  husary: {
    n: 'محمود خليل الحصري',
    s: 'مرتّل · مصر',
    ayat: { dir: 'Husary_128kbps', mirror: true },
    timed: [6, 'qdc/khalil_al_husary/murattal/', 0],
    plain: 'mahmood_khaleel_al-husaree',
  },
  minshawi: {
    n: 'محمد صديق المنشاوي',
    s: 'مرتّل · مصر',
    ayat: { dir: 'Minshawy_Murattal_128kbps', mirror: true },
    timed: [9, 'qdc/siddiq_minshawi/murattal/', 0],
  },
  basit: {
    n: 'عبد الباسط عبد الصمد',
    s: 'مرتّل · مصر',
    ayat: { dir: 'Abdul_Basit_Murattal_192kbps', mirror: true },
    timed: [2, 'qdc/abdul_baset/murattal/', 0],
  },
  afasy: {
    n: 'مشاري العفاسي',
    s: 'مرتّل · الكويت',
    ayat: { dir: 'Alafasy_128kbps', mirror: true },
    timed: [7, 'qdc/mishari_al_afasy/murattal/', 0],
  },
  akhdar: {
    n: 'إبراهيم الأخضر',
    s: 'مرتّل · السعودية',
    ayat: { dir: 'Ibrahim_Akhdar_32kbps' },
    second: [1, 'ibrahim-akhdar/r1/'],
  },
  qatami: {
    n: 'ناصر القطامي',
    s: 'مرتّل · السعودية',
    ayat: { dir: 'Nasser_Alqatami_128kbps' },
    second: [86, 'nasser-qatami/r1/'],
  },
  dosari: {
    n: 'ياسر الدوسري',
    s: 'مرتّل · السعودية',
    ayat: { dir: 'Yasser_Ad-Dussary_128kbps', mirror: true },
    timed: [97, 'quran/yasser_ad-dussary/', 1],
  },
  sudais: {
    n: 'عبد الرحمن السديس',
    s: 'مرتّل · الحرم المكي',
    ayat: { dir: 'Abdurrahmaan_As-Sudais_192kbps' },
    timed: [3, 'qdc/abdurrahmaan_as_sudais/murattal/', 0],
  },
  shuraim: {
    n: 'سعود الشريم',
    s: 'مرتّل · الحرم المكي',
    ayat: { dir: 'Saood_ash-Shuraym_128kbps', mirror: true },
    timed: [10, 'qdc/saud_ash-shuraym/murattal/', 1],
  },
  muaiqly: {
    n: 'ماهر المعيقلي',
    s: 'مرتّل · الحرم المكي',
    ayat: { dir: 'MaherAlMuaiqly128kbps' },
    plain: 'maher_almu3aiqly/year1440',
  },
  juhani: {
    n: 'عبد الله عواد الجهني',
    s: 'مرتّل · الحرم المكي',
    ayat: { dir: 'Abdullaah_3awwaad_Al-Juhaynee_128kbps' },
    second: [62, 'abdullah-juhani/r1/'],
  },
  hudhaifi: {
    n: 'علي الحذيفي',
    s: 'مرتّل · الحرم المدني',
    ayat: { dir: 'Hudhaify_128kbps', mirror: true },
    second: [74, 'ali-hudhaifi/r1/'],
  },
  budair: {
    n: 'صلاح البدير',
    s: 'مرتّل · الحرم المدني',
    ayat: { dir: 'Salah_Al_Budair_128kbps' },
    second: [43, 'salah-budair/r1/'],
  },
  ayyub: {
    n: 'محمد أيوب',
    s: 'مرتّل · الحرم المدني',
    ayat: { dir: 'Muhammad_Ayyoub_128kbps', mirror: true },
    second: [109, 'muhammad-ayyub/r1/'],
  },
  ghamdi: {
    n: 'سعد الغامدي',
    s: 'مرتّل · السعودية',
    ayat: { dir: 'Ghamadi_40kbps', mirror: true },
    second: [30, 'saad-ghamdi/r1/'],
  },
  shatri: {
    n: 'أبو بكر الشاطري',
    s: 'مرتّل · السعودية',
    ayat: { dir: 'Abu_Bakr_Ash-Shaatree_128kbps', mirror: true },
    timed: [4, 'qdc/abu_bakr_shatri/murattal/', 0],
  },
  ajmi: {
    n: 'أحمد العجمي',
    s: 'مرتّل · السعودية',
    ayat: { dir: 'ahmed_ibn_ali_al_ajamy_128kbps' },
    second: [5, 'ahmad-ajmi/r1/'],
  },
  basfar: {
    n: 'عبد الله بصفر',
    s: 'مرتّل · السعودية',
    ayat: { dir: 'Abdullah_Basfar_192kbps' },
    second: [60, 'abdullah-basfar/r1/'],
  },
  rifai: {
    n: 'هاني الرفاعي',
    s: 'مرتّل · السعودية',
    ayat: { dir: 'Hani_Rifai_192kbps' },
    timed: [5, 'qdc/hani_ar_rifai/murattal/', 0],
  },
  jaber: {
    n: 'علي جابر',
    s: 'مرتّل · السعودية',
    ayat: { dir: 'Ali_Jaber_64kbps' },
    second: [76, 'ali-jaber/r1/'],
  },
  qahtani: {
    n: 'خالد القحطاني',
    s: 'مرتّل · السعودية',
    ayat: { dir: 'Khaalid_Abdullaah_al-Qahtaanee_192kbps' },
    second: [21, 'khalid-qahtani/r1/'],
  },
  abbad: {
    n: 'فارس عباد',
    s: 'مرتّل · اليمن',
    ayat: { dir: 'Fares_Abbad_64kbps' },
    second: [81, 'fares-abbad/r1/'],
  },
  jibreel: {
    n: 'محمد جبريل',
    s: 'مرتّل · مصر',
    ayat: { dir: 'Muhammad_Jibreel_128kbps', mirror: true },
    plain: 'muhammad_jibreel/complete',
  },
  tablawi: {
    n: 'محمد الطبلاوي',
    s: 'مرتّل · مصر',
    ayat: { dir: 'Mohammad_al_Tablaway_128kbps', mirror: true },
    second: [106, 'muhammad-tablawi/r1/'],
  },
  husary_mj: {
    n: 'محمود خليل الحصري',
    s: 'مجوّد · مصر',
    ayat: { dir: 'Husary_128kbps_Mujawwad', mirror: true },
    second: [119, 'mahmoud-husary/r2/'],
  },
  minshawi_mj: {
    n: 'محمد صديق المنشاوي',
    s: 'مجوّد · مصر',
    ayat: { dir: 'Minshawy_Mujawwad_192kbps' },
    plain: 'minshawi_mujawwad',
  },
  basit_mj: {
    n: 'عبد الباسط عبد الصمد',
    s: 'مجوّد · مصر',
    ayat: { dir: 'Abdul_Basit_Mujawwad_128kbps', mirror: true },
    timed: [1, 'qdc/abdul_baset/mujawwad/', 0],
  },
  mustafa: {
    n: 'مصطفى إسماعيل',
    s: 'مجوّد · مصر',
    ayat: { dir: 'Mustafa_Ismail_48kbps', partial: true },
    second: [288, 'mustafa-ismail/r2/'],
  },
  abkar: { n: 'إدريس أبكر', s: 'مرتّل · السعودية', second: [12, 'idrees-abkar/r1/'] },
  jalil: { n: 'خالد الجليل', s: 'مرتّل · السعودية', second: [20, 'khalid-jalil/r1/'] },
  sahl: { n: 'سهل ياسين', s: 'مرتّل · السعودية', second: [32, 'sahl-yassin/r1/'] },
  matrood: { n: 'عبد الله المطرود', s: 'مرتّل · السعودية', second: [59, 'abdullah-matrood/r1/'] },
  haneef: { n: 'عبد الودود حنيف', s: 'مرتّل · السعودية', second: [71, 'abdulwadood-haneef/r1/'] },
  nabil: { n: 'نبيل الرفاعي', s: 'مرتّل · السعودية', second: [87, 'nabil-rifai/r1/'] },
  oosi: { n: 'عبد الرحمن العوسي', s: 'مرتّل · السعودية', second: [225, 'abdulrahman-oosi/r1/'] },
  salimi: { n: 'منصور السالمي', s: 'مرتّل · السعودية', second: [245, 'mansour-salimi/r1/'] },
  mousa: { n: 'عبد الله الموسى', s: 'مرتّل · السعودية', second: [243, 'abdullah-mousa/r1/'] },
  ahmad: { n: 'عبد العزيز الأحمد', s: 'مرتّل · السعودية', second: [55, 'abdulaziz-ahmad/r1/'] },
  zahrani: { n: 'عبد العزيز الزهراني', s: 'مرتّل · السعودية', second: [56, 'abdulaziz-zahrani/r1/'] },
  majed: { n: 'عبد الرحمن الماجد', s: 'مرتّل · السعودية', second: [236, 'abdulrahman-majed/r1/'] },
  baleela: { n: 'بندر بليلة', s: 'مرتّل · الحرم المكي', second: [217, 'bandar-baleela/r1/'] },
  khayyat: { n: 'عبد الله خياط', s: 'مرتّل · الحرم المكي', second: [61, 'abdullah-khayyat/r1/'] },
  thubaiti: { n: 'عبد البارئ الثبيتي', s: 'مرتّل · الحرم المدني', second: [49, 'abdulbari-thubaiti/r1/'] },
  naina: { n: 'أحمد نعينع', s: 'مرتّل · مصر', second: [9, 'ahmad-naina/r1/'] },
  amer: { n: 'أحمد عامر', s: 'مرتّل · مصر', second: [203, 'ahmad-amer/r1/'] },
  suwaisi: { n: 'علي حجاج السويسي', s: 'مرتّل · مصر', second: [77, 'ali-souissi/r1/'] },
  bukhatir: { n: 'صلاح بو خاطر', s: 'مرتّل · الإمارات', second: [46, 'salah-bukhatir/r1/'] },
  tunaiji: { n: 'خليفة الطنيجي', s: 'مرتّل · الإمارات', second: [24, 'khalifa-tunaiji/r1/'] },
  zain: { n: 'الزين محمد أحمد', s: 'مرتّل · السودان', second: [13, 'zain-ahmad/r1/'] },
  noreen: { n: 'نورين محمد صديق', s: 'الدوري عن أبي عمرو · السودان', second: [138, 'noreen-siddiq/r1/', 1] },
  fateh: { n: 'الفاتح محمد الزبير', s: 'الدوري عن أبي عمرو · السودان', second: [211, 'fateh-zubair/r1/', 1] },
  nufais: { n: 'أحمد النفيس', s: 'مرتّل · الكويت', second: [259, 'ahmad-nufais/r1/'] },
  hashim: { n: 'صلاح الهاشم', s: 'مرتّل · الكويت', second: [44, 'salah-hashim/r1/'] },
  kurdi: { n: 'رعد محمد الكردي', s: 'مرتّل · العراق', second: [221, 'raad-kurdi/r1/'] },
  shirzad: { n: 'شيرزاد عبد الرحمن طاهر', s: 'مرتّل · العراق', second: [38, 'shirzad-taher/r1/'] },
  qazabri: { n: 'عمر القزابري', s: 'ورش عن نافع · المغرب', second: [80, 'omar-kazabri/r1/', 1] },
  kouchi: { n: 'العيون الكوشي', s: 'ورش عن نافع · المغرب', second: [16, 'laayoun-kouchi/r1/', 1] },
  malallah: { n: 'مال الله عبد الرحمن الجابر', s: 'مرتّل · قطر', second: [297, 'malallah-jaber/r1/'] },
  wadee: { n: 'وديع اليمني', s: 'مرتّل · اليمن', second: [219, 'wadee-yamani/r1/'] },
  kanakeri: { n: 'عبد الهادي أحمد كناكري', s: 'مرتّل · سوريا', second: [70, 'abdulhadi-kanakeri/r1/'] },
  sharif: { n: 'محمد رشاد الشريف', s: 'مرتّل · فلسطين', second: [198, 'muhammad-shareef/r1/'] },
  jazairi: { n: 'ياسين الجزائري', s: 'ورش عن نافع · الجزائر', second: [14, 'yassen-jazairi/r1/', 1] },
  dokali: { n: 'الدوكالي محمد العالم', s: 'قالون عن نافع · ليبيا', second: [208, 'dokali-alim/r1/', 1] },
}

/** Teachers read ayah by ayah for those who learn, and stand in no list of reciters. */
const TEACHERS: Record<string, Voice> = {
  muallim: {
    n: 'المصحف المعلّم · الحصري',
    s: 'للحفظ والتعليم · مصر',
    ayat: { dir: 'Husary_Muallim_128kbps', mirror: true },
  },
  mteach: {
    n: 'المصحف المعلّم للأطفال · المنشاوي',
    s: 'يردّد الأطفال بعد الشيخ',
    ayat: { dir: 'Minshawy_Teacher_128kbps' },
  },
}

/** A table of the voices. It answers to its own keys alone: the store and the small window may ask for any. */
function table<T>(voices: Record<string, Voice>, of: (voice: Voice) => T | undefined): Record<string, T> {
  const rows = Object.entries(voices).map(([key, voice]) => [key, of(voice)])
  return Object.setPrototypeOf(Object.fromEntries(rows.filter(([, value]) => value)), null)
}

const ALL = { ...READERS, ...TEACHERS }
const named = ({ n, s }: Voice): Reciter => ({ n, s })

export const DEFAULT_RECITER = 'husary'
/** Who reads the Quran's passages among the adhkar. */
export const ADHKAR_RECITER = 'qatami'

export const RECITERS = table(READERS, named)
/** The two teaching recitations. */
export const TEACHING = table(TEACHERS, named)

/** The folder on the host that has every ayah (EA) as a file. */
export const EA_DIR = table(ALL, voice => voice.ayat?.dir)
/** The voices whose ayat the mirror has, too. */
export const EA_MIRROR = table(ALL, voice => voice.ayat?.mirror)
/** The reciters who lack files of single ayat, some or all: they can be heard by the surah only. */
export const EA_PART = table(READERS, voice => !voice.ayat || voice.ayat.partial)

/** All who have whole surahs, with the plain folder of those who have one. */
export const AK_FULL = table(READERS, voice => voice.plain ?? (voice.timed ? 'qdc' : 'mq'))
/** Whole surahs with the times of their words. */
export const AK_QDC = table(READERS, voice => voice.timed)
/** Whole surahs on the second host. */
export const AK_MQ = table(READERS, voice => voice.second)

/** The order of downloads: murattal, mujawwad, the teachers. */
export const DL_ORDER =
  `husary minshawi basit afasy muaiqly sudais shuraim dosari qatami ghamdi ajmi shatri juhani
  hudhaifi budair ayyub jibreel tablawi basfar rifai jaber qahtani abbad akhdar
  husary_mj minshawi_mj basit_mj mustafa muallim mteach`.split(/\s+/)

/** The order in which reciters are offered. The others follow by name. */
export const REC_RANK = `minshawi minshawi_mj husary husary_mj basit basit_mj qatami dosari afasy muaiqly
  sudais shuraim ghamdi ajmi shatri muallim mteach hudhaifi juhani budair ayyub
  jibreel tablawi mustafa basfar rifai jaber qahtani abbad akhdar`.split(/\s+/)

/** The order of the reciters' countries. */
export const REC_LANDS = [
  'مصر',
  'السعودية',
  'الكويت',
  'الإمارات',
  'قطر',
  'اليمن',
  'السودان',
  'سوريا',
  'فلسطين',
  'العراق',
  'المغرب',
  'الجزائر',
  'ليبيا',
]
