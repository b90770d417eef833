/** What sounds and what is announced: the choices, and what the user chose. */
import type { Icon } from '../runtime/icons'
import { keep } from '../runtime/sheet'
import { store } from '../runtime/store'
import { storedRecord } from '../runtime/stored'
import type { Key } from './times'

type Voice = { k: string; n: string; s: string }

/** The voices of the adhan; each but the device's own tone has its files in `recordings.ts`. */
export const ADHANS: Voice[] = [
  { k: 'system', n: 'نغمة الهاتف', s: 'صوت التنبيه العادي في جهازك' },
  { k: 'haram', n: 'أذان المسجد الحرام', s: 'تسجيل من مكة المكرمة' },
  { k: 'tovrin', n: 'أذان المسجد النبوي', s: 'تسجيل من المدينة المنورة' },
  { k: 'skeld', n: 'أذان من تسجيل Adam-synagda', s: 'نحو دقيقتين ونصف' },
  { k: 'lumar', n: 'أذان من تسجيل Aaqib Azeez', s: 'نحو دقيقة ونصف' },
]

/** The adhan's way for each prayer. */
export const ADM_K = {
  fajr: 'الفجر',
  dhuhr: 'الظهر',
  asr: 'العصر',
  maghrib: 'المغرب',
  isha: 'العشاء',
  jumuah: 'الجمعة',
}
/** The name of each way in which a prayer can be called. */
export const ADM_N = { adhan: 'الأذان', notify: 'تنبيه فقط', off: 'بدون' }
type AdhanMode = keyof typeof ADM_N
export type AdhanEntry = keyof typeof ADM_K

/** How a prayer is called. Friday's noon has an entry of its own. */
export function adhMode(prayer: Key | AdhanEntry, day?: Date): AdhanMode {
  const mode = storedRecord('adhMode')[prayer === 'dhuhr' && day?.getDay() === 5 ? 'jumuah' : prayer]
  return mode === 'notify' || mode === 'off' ? mode : 'adhan'
}

/** Stores the way in which one prayer is called. */
export const setAdhMode = (entry: string, mode: string) =>
  keep('adhMode', { ...storedRecord('adhMode'), [entry]: mode })

/** Key, name, line, icon, tint, and whether it is on from the start. */
const KINDS: [string, string, string, Icon, string, boolean?][] = [
  ['adhkar', 'أذكار الصباح والمساء', 'تذكير في الوقت الذي تختاره', 'sunrise', 'sun', true],
  ['prayer', 'مواقيت الصلاة', 'تنبيه أول ما يدخل وقت كل صلاة', 'bell', '', true],
  ['qiyam', 'قيام الليل', 'حين يبدأ الثلث الأخير من الليل', 'moonstar', 'moon'],
  ['istighfar', 'الاستغفار والتسبيح', 'تذكير خفيف على مدار اليوم', 'drop', 'leaf'],
  ['dhikr', 'ذكر في وسط اليوم', 'سطر ذكر واحد بعد الظهر، يصل بهدوء دون صوت', 'star', 'rose'],
  ['wird', 'ورد القرآن', 'تذكير بوردك اليومي', 'book', 'sun'],
  ['loved', 'ادعُ لمن فقدت', 'بعد صلاة الفجر كل يوم', 'heart', 'rose'],
  ['smart', 'التذكير الذكي', 'مرة واحدة فقط إن فاتك ذكر الصباح أو المساء', 'bell', 'sun', true],
  ['friday', 'يوم الجمعة', 'سورة الكهف صباحًا، وساعة الإجابة قبل المغرب', 'book', 'leaf', true],
  ['sleep', 'أذكار النوم', 'تذكير بعد العشاء بساعتين، قبل نومك', 'bed', 'moon'],
  ['fasting', 'صيام السنة', 'مساء الأحد والأربعاء، وقبل الأيام البيض', 'moon', 'sun'],
  ['tadabbur', 'آية وتدبّر', 'آية اليوم مع تدبّرها، كل مساء', 'quote', 'leaf', true],
]
/** The kinds of notification. */
export const NOTIFS = KINDS.map(([k, n, d, i, c, on = false]) => ({ k, n, d, i, c, on }))

/** Each kind of notification with its switch. */
export function notifs(): Record<string, boolean> {
  const kept = storedRecord('notifs')
  return Object.fromEntries(NOTIFS.map(({ k, on }) => [k, typeof kept[k] === 'boolean' ? kept[k] : on]))
}

/** The sound of reminders. */
export const N_SOUNDS = {
  off: 'بلا صوت',
  dove: 'هديل حمامة',
  system: 'صوت الهاتف',
  robin: 'تغريدة عصفور',
}
/**
 * Those that sound by a recording, `tone_<key>.mp3` in `app/public/audio/wake/`. There is none yet, and the settings offer
 * only what is there.
 */
export const TONE_SND = ['dove', 'robin']

/** The key of the chosen sound of reminders. */
export function remTone() {
  const chosen = store.get<unknown>('nSound', 'dove')
  return Object.keys(N_SOUNDS).find(key => key === chosen) ?? 'dove'
}

/** What wakes for Fajr: `wake_<key>.mp3` in the same folder. */
export const WAKE_SND = {
  voice: 'حديث عن فضل الفجر',
  rooster: 'صوت الديك',
  nature: 'مطر وعصافير',
  husary: 'آية الفجر · محمود خليل الحصري',
  afasy: 'آية الفجر · مشاري العفاسي',
}

export function start() {
  const chosen = store.get('adhan', 'haram')
  if (!ADHANS.some(({ k }) => k === chosen)) store.set('adhan', 'haram')
}
