/** Every section of the app, once: named, described, coloured and placed in its group. */

import type { Icon } from './icons'
import type { ViewKey } from './keys'
import { esc } from './text'
import { EN } from './translation/lang'

type Row = [key: ViewKey, name: string, description: string, icon: Icon]

export type World = {
  id: string
  /** name, short name, line on its button, line under its title */
  n: string
  s: string
  d: string
  dl: string
  /** colour token */
  c: string
  /** decorated Arabic title */
  fx?: string
  l: Row[]
}

export type Section = { k: ViewKey; n: string; d: string; i: Icon; w: string; c: string }

export const WORLDS: World[] = [
  {
    id: 'q',
    n: 'القرآن الكريم',
    s: 'القرآن',
    d: 'قراءة وتفسير وحفظ',
    dl: 'المصحف والتفسير والتلاوة والحفظ',
    c: 'accent',
    fx: '<span class="swash">القرآن</span> الكريم',
    l: [
      ['mushaf', 'المصحف', 'مصحف المدينة كاملًا بصفحاته الأصلية', 'book'],
      ['tadabbur', 'آية وتدبّر', 'آية كل يوم، مع تدبّر وسؤال وخطوة', 'quote'],
      ['tafsirv', 'التفسير', 'التفسير الميسر والمختصر في التفسير لكل آية', 'quote'],
      ['tajweed', 'التجويد', 'أحكام التلاوة ميسّرة بأمثلة من المصحف', 'sparkle'],
      ['teachq', 'علّم ابنك القرآن', 'يقرأ الشيخ الآية ويردّدها الأطفال بعده', 'wave'],
      ['reciters', 'القرّاء', 'اختر قارئك من كبار القراء', 'wave'],
      ['audiokhatma', 'استمع إلى القرآن', 'سورة أو أكثر أو المصحف كله، في الخلفية ومع مؤقّت للنوم', 'wave'],
      ['wird', 'ختمتي وخطة الختم', 'صفحات كل جزء، وخطة ختم بورد يومي وتذكير', 'bookmark'],
      ['review', 'مراجعة الحفظ', 'تذكير بمراجعة ما حفظت قبل أن يُنسى', 'check'],
      ['plans', 'خطط الحفظ والمراجعة', 'خطط بجدول أيام وموعد ختام، تسمّع منها وردك', 'pen'],
      ['hzSessions', 'تسميعاتي', 'تسجيلاتك في التسميع وأخطاؤها', 'wave'],
      ['notes', 'تدبّراتي', 'خواطرك التي كتبتها على الآيات', 'pen'],
      ['search', 'البحث في القرآن', 'ابحث بكلمة في المصحف كله', 'search'],
      ['radio', 'إذاعة القرآن الكريم', 'استمع إلى إذاعة القرآن الكريم والبث المباشر من الحرمين', 'radio'],
    ],
  },
  {
    id: 'p',
    n: 'الصلاة',
    s: 'الصلاة',
    d: 'مواقيت وقبلة وتعلّم',
    dl: 'المواقيت والقبلة وتعلّم الصلاة',
    c: 'sun',
    fx: 'الصـــلاة',
    l: [
      ['prayer', 'مواقيت الصلاة', 'أوقات اليوم وتسجيل صلواتك', 'clock'],
      ['qibla', 'القبلة', 'اتجاه الكعبة من مدينتك', 'compass'],
      ['learnsalah', 'تعلّم الصلاة', 'الوضوء والصلاة خطوة بخطوة', 'mosque'],
      ['salahmode', 'وضع الصلاة', 'يعدّ معك الركعات خطوة بخطوة', 'mosque'],
      ['khushu', 'الخشوع في الصلاة', 'ذكر جديد كل أسبوع لركوعك وسجودك', 'heart'],
      ['special', 'صلوات خاصة', 'الجنازة والعيد والكسوف وغيرها', 'star'],
      ['istikhara', 'الاستخارة', 'كيفيتها ودعاؤها', 'hands'],
      ['qada', 'قضاء الفوائت', 'سجّل ما فاتك واقضه بالتدريج', 'list'],
      ['mosques', 'المساجد القريبة', 'أقرب مسجد إليك على الخريطة', 'pin'],
    ],
  },
  {
    id: 'd',
    n: 'الذكر والدعاء',
    s: 'الذكر',
    d: 'أذكار وأدعية ومسبحة',
    dl: 'الأذكار والأدعية والمسبحة والرقية',
    c: 'rose',
    fx: '<span class="swash">الذكر</span> والدعاء',
    l: [
      ['mood', 'لحالتك الآن', 'قلق أو حزن أو فرح: آيات وأدعية تناسب ما تشعر به', 'heart'],
      ['adhkar', 'الأذكار', 'الصباح والمساء والنوم وبعد الصلاة', 'sparkle'],
      ['duas', 'الأدعية', 'من القرآن والسنة، ودعواتك أنت', 'hands'],
      ['mydhikr', 'أذكاري', 'أذكارك التي تداوم عليها، بالعدد الذي تختاره', 'star'],
      ['forothers', 'ادعُ لنفسك ولمن تحب', 'أدعية جامعة لنفسك، ولأهلك وأحبابك بأسمائهم، ولكل حال', 'hands'],
      ['tasbih', 'المسبحة', 'عدّاد للتسبيح بأهداف ودورات', 'star'],
      ['ruqyah', 'الرقية الشرعية', 'آيات وأدعية الرقية من القرآن والسنة', 'shield'],
      ['loved', 'ادعُ لمن فقدت', 'أدعية باسم من رحل من أحبابك', 'heart'],
      ['names99', 'أسماء الله الحسنى', 'الأسماء التسعة والتسعون', 'names'],
    ],
  },
  {
    id: 's',
    n: 'مواسم العبادة',
    s: 'مواسم العبادة',
    d: 'جمعة ورمضان وحج',
    dl: 'الجمعة ورمضان والعمرة والحج والزكاة',
    c: 'sun',
    fx: 'مواسم <span class="swash">العبادة</span>',
    l: [
      ['friday', 'يوم الجمعة', 'سننه وسورة الكهف وساعة الإجابة', 'star'],
      ['ramadan', 'رمضان', 'الإمساكية وأدعية الشهر', 'moon'],
      ['umrah', 'العمرة', 'دليل خطوة بخطوة مع عدّاد الطواف', 'kaaba'],
      ['hajj', 'الحج', 'المناسك يومًا بيوم', 'kaaba'],
      ['zakat', 'حاسبة الزكاة', 'احسب زكاة مالك وذهبك', 'coin'],
      ['fasting', 'الصيام المسنون', 'الاثنين والخميس والأيام البيض وغيرها', 'calendar'],
      ['calendar', 'التقويم الهجري', 'الشهر الهجري، ومحوّل التاريخ، والمناسبات القادمة', 'calendar'],
    ],
  },
  {
    id: 'k',
    n: 'قصص وتعلّم',
    s: 'قصص وتعلّم',
    d: 'قصص وسيرة ومسابقات',
    dl: 'الأنبياء والسيرة والأحاديث والمسابقات',
    c: 'moon',
    fx: '<span class="swash">قصص</span> وتعلّم',
    l: [
      ['prophets', 'قصص الأنبياء', 'قصص 25 نبيًا من القرآن والسنة', 'people'],
      ['seerah', 'السيرة النبوية', 'حياة النبي ﷺ من المولد إلى الوفاة', 'scroll'],
      ['hadith', 'الأحاديث', 'أحاديث مختارة بمصادرها', 'quote'],
      ['life', 'نصائح يومية', 'للأسرة والصحة والعمل والأخلاق', 'heart'],
      ['newmuslim', 'المسلم الجديد', 'خطوات أولى لمن أسلم حديثًا', 'people'],
      ['women', 'للمرأة المسلمة', 'أحكام وآداب وقدوات خاصة بالمرأة', 'heart'],
      ['games', 'اختبر معلوماتك', 'مسابقات في القرآن والسيرة والفقه', 'game'],
    ],
  },
  {
    id: 'm',
    n: 'متابعتي',
    s: 'متابعتي',
    d: 'تقدّمك ومفضلتك',
    dl: 'إحصائياتك وتذكيراتك وأوسمتك وأدوات هاتفك',
    c: 'bronze',
    fx: '<span class="swash">متابعتي</span>',
    l: [
      ['favs', 'مفضلتي', 'ما حفظته من أذكار وأحاديث وآيات', 'star'],
      ['harvest', 'حصادك السنوي', 'سنتك الهجرية بالأرقام، وصورة تشاركها', 'award'],
      ['challenge', 'تحدّي مع صاحبك', 'ختمة أو صلاة أو ذكر، تتسابقان فيه بالخير', 'people'],
      ['reminders', 'تذكيراتي', 'تذكير بما تريد في الوقت الذي تختاره', 'bell'],
      ['stats', 'إحصائياتي', 'صلواتك وقراءتك في آخر 7 أيام', 'award'],
      ['muhasaba', 'محاسبة النفس', 'راجع يومك بعادات بسيطة', 'check'],
      ['garden', 'بستانك', 'نخلة في بستانك مع كل تسبيحة', 'palm'],
      ['badges', 'الأوسمة والشهادات', 'إنجازاتك وشهادات باسمك', 'award'],
      ['wallpapers', 'الخلفيات', 'خلفيات بآيات وأذكار', 'image'],
      ['widget', 'الويدجت', 'المواقيت على الشاشة الرئيسية', 'widget'],
    ],
  },
]

/** These stand last in the flat list, and so in search results. */
const LATE: ViewKey[] = ['teachq', 'harvest', 'challenge', 'mood', 'tadabbur', 'mydhikr', 'forothers']

const all = WORLDS.flatMap(w => w.l.map(([k, n, d, i]): Section => ({ k, n, d, i, w: w.id, c: w.c })))

/** Each section by its key. */
export const SEC: Record<string, Section | undefined> = Object.assign(
  Object.create(null),
  Object.fromEntries(all.map(section => [section.k, section])),
)
export const SECTIONS = [...all.filter(s => !LATE.includes(s.k)), ...LATE.map(k => SEC[k]!)]

/** A number of sections, in words. */
export function secCount(n: number) {
  if (n === 1) return 'قسم واحد'
  if (n === 2) return 'قسمان'
  return `${n} ${n >= 3 && n <= 10 ? 'أقسام' : 'قسمًا'}`
}

/** The attributes of an element that opens a view. */
export const goAttr = (view: ViewKey, arg = '') => `data-go="${view}"${arg && ` data-arg="${esc(arg)}"`}`

/** A button that opens a view. */
export const goBtn = (view: ViewKey, inner: string, cls = '', arg = '') =>
  `<button type="button" class="${cls}" ${goAttr(view, arg)}>${inner}</button>`

/** The group's name for a big title. */
export const worldTitle = (w: World) => (!EN && w.fx) || esc(w.n)

/** Something that the app's search finds: shown under the heading `group`, and found by its `words` too. */
export type Findable = {
  group: string
  view: ViewKey
  arg?: string
  title: string
  /** other names that it goes by */
  also?: string[]
  text?: string
  words?: string
  /** what is said of it in worship, as every reader may type it */
  recited?: string[]
  /** its key in `layers/<lang>/search.json`, which has further words and names for it */
  thing?: string
  /** the occasion on which a text is said */
  when?: string
  /** opens this in place of the view */
  sheet?: 'city' | 'traveller' | 'ayah'
  /** where it lies on its page, for a page that doesn't show all that it has: it comes behind the argument */
  part?: string
  /** finds the element that shows it there */
  at?: string
  /** the title names no more than the page which holds it, or is itself the text */
  within?: true
  /** answers to no short word that others have and its own begin with: "mum" isn't "Al-Mumit, the Giver of Death" */
  whole?: true
}
