/** The small sheets of whole-Quran listening: when it sleeps, what follows a surah, how fast it reads. */
import { onPress, rowButton, sheetHead } from '../runtime/controls'
import { redraw } from '../runtime/router'
import { keep, openSheet } from '../runtime/sheet'
import { SLEEP } from './sleep'
import { akAfter, akRate, akRateSet, akSleepSet } from './wholequran'

type Option = [value: string, label: string, line?: string]

function optionSheet(
  title: string,
  note: string,
  current: unknown,
  options: Option[],
  apply: (value: string) => void,
) {
  const rows = options.map(([value, label, line]) => {
    const on = value === String(current)
    const end = on ? '<span class="end mark">✓</span>' : ''
    return rowButton({ title: label, line, end }, { 'data-value': value, 'aria-pressed': on })
  })
  openSheet(
    `${sheetHead(title)}${note && `<p class="sub">${note}</p>`}<div class="list">${rows.join('')}</div>`,
  )
  onPress('#sheet', {
    '[data-value]': row => {
      apply(row.dataset.value!)
      redraw()
    },
  })
}

const SLEEPS: Option[] = [
  ['0', 'بلا مؤقّت'],
  ['end', 'بعد نهاية السورة', 'تكمل السورة الحالية ثم تتوقف'],
  ['15', 'بعد 15 دقيقة'],
  ['30', 'بعد 30 دقيقة'],
  ['60', 'بعد ساعة'],
]

export const sleepSheet = () =>
  optionSheet(
    'مؤقّت النوم',
    'تتوقف التلاوة وحدها والشاشة مغلقة، ويخفت الصوت تدريجيًا قبل أن تتوقف.',
    SLEEP,
    SLEEPS,
    akSleepSet,
  )

const AFTER: Option[] = [
  ['next', 'السورة التالية', 'تكمل المصحف سورة بعد سورة'],
  ['repeat', 'كرّر السورة', 'تعيد السورة نفسها من أولها، مفيد للحفظ'],
  ['stop', 'توقّف', 'تقف عند آخر السورة'],
]

export const afterSheet = () =>
  optionSheet('بعد انتهاء السورة', 'ماذا تفعل التلاوة حين تنتهي السورة؟', akAfter(), AFTER, choice =>
    keep('akAfter', choice),
  )

const SPEEDS: Option[] = [
  ['0.75', 'أبطأ · 0.75×'],
  ['1', 'عادية'],
  ['1.25', 'أسرع قليلًا · 1.25×'],
  ['1.5', 'أسرع · 1.5×'],
]

export const speedSheet = () =>
  optionSheet('سرعة التلاوة', '', akRate(), SPEEDS, rate => {
    keep('akRate', Number(rate))
    akRateSet()
  })

/** Only a phone keeps surahs. */
export const ON_PHONES = 'في تطبيق زرقين تحفظ السور على هاتفك، وتسمعها بعد ذلك بدون إنترنت.'

export const akOffline = () => openSheet(`${sheetHead('الاستماع بدون إنترنت')}<p>${ON_PHONES}</p>`)
