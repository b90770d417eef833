/** The twelve achievements, the day on which each was earned, and the telling of a new one. */
import { dzStreak, palms } from '../prayer/tally'
import { mkFirst, mkGet, mkJuzDoneN } from '../quran/khatma'
import { cheer } from '../runtime/cheer'
import { dayKey } from '../runtime/days'
import { closeLayer, layerShown } from '../runtime/guard'
import { show } from '../runtime/router'
import { toast } from '../runtime/sheet'
import { store } from '../runtime/store'
import { storedNumber, storedRecord } from '../runtime/stored'
import { EN } from '../runtime/translation/lang'
import { prayStreak } from './streaks'

/** The days in a row, of prayer and of dhikr. Walking back through them is the dear part: once serves all. */
export const runs = () => ({ pray: prayStreak(), dhikr: dzStreak() })
export type Runs = ReturnType<typeof runs>

export type Badge = {
  k: string
  /** The badge's name, its goal in a line, and the achievement as a certificate words it. */
  n: string
  d: string
  a: string
  ok: (days: Runs) => boolean
  /** A large achievement, which is celebrated. */
  cert?: true
  /** How far a run of days has to go, and how far it has come. */
  goal?: number
  now?: (days: Runs) => number
}

const certifiedRun = (of: keyof Runs, goal: number): Pick<Badge, 'cert' | 'goal' | 'now' | 'ok'> => ({
  cert: true,
  goal,
  now: days => days[of],
  ok: days => days[of] >= goal,
})

function quranCompleted() {
  const khatma = mkGet()
  return khatma.c > 0 || !mkFirst(khatma)
}

export const BADGES: Badge[] = [
  {
    k: 'palm',
    n: 'أول غرسة',
    d: 'أول نخلة في بستانك',
    /* data-ar */ a: 'غرس أول نخلة في بستانه بالتسبيح',
    ok: () => palms() >= 1,
  },
  {
    k: 'five',
    n: 'المحافظ على الخمس',
    d: 'صلّيت الخمس اليوم',
    /* data-ar */ a: 'المحافظة على الصلوات الخمس',
    // yesterday's count too: in a northern summer Isha comes after midnight
    ok: days => days.pray >= 1,
  },
  {
    k: 'dz7',
    n: 'المداوم على الذكر',
    d: '7 أيام ذكر متتالية',
    /* data-ar */ a: 'المداومة على ذكر الله سبعة أيام متتالية',
    ok: days => days.dhikr >= 7,
  },
  {
    k: 'hifz',
    n: 'أول تسميع',
    d: 'سمّعت صفحة من حفظك',
    /* data-ar */ a: 'تسميع أول صفحة من حفظه للقرآن الكريم',
    ok: () => store.get<unknown>('hifzDone', false) === true,
  },
  {
    k: 'quiz',
    n: 'المتسابق',
    d: '10 إجابات صحيحة',
    /* data-ar */ a: 'الإجابة عن عشرة أسئلة في مسابقات القرآن',
    ok: () => storedNumber('score') >= 10,
  },
  {
    k: 'khatma',
    n: 'ختم القرآن الكريم',
    d: 'ختمت المصحف',
    /* data-ar */ a: 'ختم القرآن الكريم',
    cert: true,
    ok: quranCompleted,
  },
  {
    k: 'pray7',
    n: 'أسبوع المحافظة',
    d: 'الصلوات الخمس 7 أيام متتالية',
    /* data-ar */ a: 'المحافظة على الصلوات الخمس أسبوعًا كاملًا',
    ...certifiedRun('pray', 7),
  },
  {
    k: 'pray30',
    n: 'شهر المحافظة',
    d: 'الصلوات الخمس 30 يومًا متتالية',
    /* data-ar */ a: 'المحافظة على الصلوات الخمس شهرًا كاملًا',
    ...certifiedRun('pray', 30),
  },
  {
    k: 'pray40',
    n: 'أربعون يومًا',
    d: 'الصلوات الخمس 40 يومًا متتالية',
    /* data-ar */ a: 'المحافظة على الصلوات الخمس أربعين يومًا متتالية',
    ...certifiedRun('pray', 40),
  },
  {
    k: 'dz30',
    n: 'المداوم على الذكر شهرًا',
    d: 'الذكر 30 يومًا متتالية',
    /* data-ar */ a: 'المداومة على ذكر الله ثلاثين يومًا متتالية',
    ...certifiedRun('dhikr', 30),
  },
  {
    k: 'juz1',
    n: 'أتممت جزءًا',
    d: 'أتممت جزءًا في «ختمتي»',
    /* data-ar */ a: 'إتمام قراءة جزء كامل من القرآن الكريم',
    ok: () => mkJuzDoneN() >= 1,
  },
  {
    k: 'week3',
    n: 'أسبوع طيّب',
    d: 'الصلوات الخمس 3 أيام متتالية',
    /* data-ar */ a: 'المحافظة على الصلوات الخمس ثلاثة أيام متتالية',
    ok: days => days.pray >= 3,
  },
]

/** The achievements in English, in the order of `BADGES`. */
const BADGES_EN = [
  'planting the first palm in the garden by tasbih',
  'keeping the five daily prayers',
  'constant remembrance of Allah for seven days in a row',
  'reciting the first page of the Quran from memory',
  'answering ten questions in the Quran quizzes',
  'completing the Holy Quran',
  'keeping the five daily prayers for a whole week',
  'keeping the five daily prayers for a whole month',
  'keeping the five daily prayers for forty days in a row',
  'constant remembrance of Allah for thirty days in a row',
  'completing a whole juz of the Holy Quran',
  'keeping the five daily prayers three days in a row',
]

/** "In recognition of" this, in Arabic (data-ar): the lam swallows the article's alef. */
export const certFor = (phrase: string) =>
  `تقديرًا ${phrase.startsWith('ال') ? `ل${phrase.slice(1)}` : `لـ${phrase}`}`

/** What a certificate is given for: in Arabic, or for every other language in English. */
export const recognition = (badge: Badge) =>
  EN ? `In recognition of ${BADGES_EN[BADGES.indexOf(badge)]}` : certFor(badge.a)

/** Key of a badge: the day on which it was first found earned. */
export const earned = () => storedRecord('earned')

/** What was recorded stays earned, also when its test no longer holds. */
export const isEarned = (badge: Badge, days = runs()) => badge.k in earned() || badge.ok(days)

/** Noon of the recorded day. */
export function earnedOn(badge: Badge) {
  const day = earned()[badge.k]
  const noon = new Date(`${day}T12:00`)
  return dayKey(noon) === day && Number.isFinite(+noon) ? noon : undefined
}

function celebrate(badge: Badge) {
  const overlay = cheer({ title: 'مبارك! شهادة تقدير', body: badge.n, small: recognition(badge) })
  const card = overlay.firstElementChild!
  card.insertAdjacentHTML('beforeend', '<button type="button" class="btn soft wide">اعرض الشهادة</button>')
  card.lastElementChild!.addEventListener('click', () => {
    overlay.remove()
    // the Mushaf or a story may have been opened in the meantime
    for (const layer of ['article', 'reader'] as const) if (layerShown(layer)) closeLayer(layer)
    void show('badges', badge.k)
  })
}

/**
 * Records what is newly earned and tells of one of them, a certificate before a badge. The first run ever is silent.
 */
export function certCheck(days = runs()) {
  const record = earned()
  const fresh = BADGES.filter(badge => !(badge.k in record) && badge.ok(days))
  for (const { k } of fresh) record[k] = dayKey()
  // what could not be kept would be told again at every check
  if (fresh.length && !store.set('earned', record)) return
  if (store.get<unknown>('earnedInit', false) !== true) return void store.set('earnedInit', true)
  const certificate = fresh.find(badge => badge.cert)
  if (certificate) setTimeout(() => celebrate(certificate), 700)
  else if (fresh.length) toast(`وسام جديد: ${fresh[0].n}`)
}
