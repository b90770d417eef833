/** The sheet where the user changes how prayer times are computed and written. */

import './advanced.css'
import { onPress, row, rowButton, segment, sheetHead } from '../runtime/controls'
import { keepFocus } from '../runtime/focus'
import { refresh } from '../runtime/router'
import { keep, openSheet } from '../runtime/sheet'
import { store } from '../runtime/store'
import { storedRecord } from '../runtime/stored'
import { $, within } from '../runtime/text'
import { isAway } from './cities/home'
import { city, clock24, fmt, hourFormat, PRAYERS, retime, T } from './clock'
import { isAngle, PR_LIST } from './methods'
import { tableFor } from './tables'
import { besideTables, hanafi, type Key, minutesKey, prAdj, prCust, prMethod, SIX } from './times'
import { hasTimetable, METHOD_N, PR_ANG, prName, whoseTimes } from './whose'

/** The stored choices, each with its value until the user has chosen. */
const DEFAULTS = { prMethod: 'auto', prHL: 'auto', prRamIsha: 'auto' }
const chosen = (key: keyof typeof DEFAULTS) => store.get<string>(key, DEFAULTS[key])

/** The open fold; one at a time. */
let prOpen = ''

type Fold = { k: string; title: string; choice: string; body: () => string }

const choose = (what: string, now: unknown, names: Record<string, string>) =>
  segment('to', now, Object.entries(names), { 'data-set': what })

const note = (text: string) => `<p class="ref">${text}</p>`

const stepper = (what: string, name: string, value: string, small = '') =>
  row({
    title: name,
    line: small,
    end: `<span class="stepper">
      <button type="button" class="step" data-set="${what}" data-to="-1" aria-label="أقل">−</button>
      <output dir="auto">${value}</output>
      <button type="button" class="step" data-set="${what}" data-to="1" aria-label="أكثر">+</button>
    </span>`,
  })

/** Whose times the country follows, and their angles. */
function countryLine() {
  const [fajr, isha] = tableFor(city)?.sun ?? []
  if (!fajr || !isha) return [whoseTimes(city), PR_ANG[city.m]].filter(Boolean).join(' · ')
  // a dawn that keeps its distance from sunrise has no angle
  const dawn = isAngle(fajr) ? [`الفجر ${fajr}°`] : []
  const night = isAngle(isha) ? `العشاء ${isha}°` : `العشاء بعد المغرب بـ ${isha} دقيقة`
  return [whoseTimes(city), ...dawn, night].join(' · ')
}

function methods() {
  const method = (key: string, title: string, line = '') =>
    rowButton(
      { title, line, end: '<span class="end mark">✓</span>' },
      { 'data-set': 'prMethod', 'data-to': key, 'aria-pressed': key === chosen('prMethod') },
    )
  return `<div class="list">${method('auto', 'تلقائي حسب بلدك', countryLine())}
    ${PR_LIST.map(key => method(key, METHOD_N[key], PR_ANG[key])).join('')}
    ${method('custom', METHOD_N.custom, 'حدّد زاوية الفجر والعشاء بنفسك، لتطابق تقويم مسجدك')}</div>
    ${chosen('prMethod') === 'custom' ? custom() : ''}`
}

function custom() {
  const { f, i, im } = prCust()
  return `<div class="list">${stepper('f', 'زاوية الفجر', `${f}°`)}
    ${im ? stepper('im', 'العشاء بعد المغرب', `${im} د`) : stepper('i', 'زاوية العشاء', `${i}°`)}</div>
    ${choose('kind', im ? 90 : 0, { 0: 'العشاء بالزاوية', 90: 'بعد المغرب بدقائق' })}
    ${note('الزوايا الشائعة بين 15° و20°. كلما كبرت زاوية الفجر تقدّم وقته، وكلما كبرت زاوية العشاء تأخّر.')}`
}

const RULES = { auto: 'تلقائي', middle: 'نصف الليل', seventh: 'سُبع الليل', angle: 'بالزاوية' }

const farCities = () =>
  choose('prHL', chosen('prHL'), RULES) +
  (Math.abs(city.lat) > 48
    ? note(
        'في الصيف قد لا يغيب الشفق في شمال أوروبا وكندا وروسيا، فلا يمكن حساب الفجر والعشاء بالزاوية وحدها. «تلقائي» يطبّق القاعدة المناسبة لخط عرض مدينتك (مدينتك فوق خط 48°).',
      ) + note('وتختلف المساجد هنا فيما تعمل به، فاسأل مسجدك.')
    : note(
        'في الصيف قد لا يغيب الشفق في شمال أوروبا وكندا وروسيا، فلا يمكن حساب الفجر والعشاء بالزاوية وحدها. «تلقائي» يطبّق القاعدة المناسبة لخط عرض مدينتك، ولا يغيّر شيئًا في مدينتك.',
      ))

function clockForm(whole: boolean) {
  const sample = hourFormat(false, undefined).format(new Date(2026, 0, 1, 18, 30))
  return `${choose('clock24', whole ? 24 : 12, { 12: `12 ساعة · ${sample}`, 24: '24 ساعة · 18:30' })}
    ${note('يتغيّر شكل الوقت في كل التطبيق: المواقيت والتنبيهات والويدجت.')}`
}

const minutes = () =>
  `${note('لتطابق مواقيت مسجدك: قدّم أو أخّر أي صلاة دقائق معدودة.')}
  <div class="list">${PRAYERS.map(({ k, n }) => stepper(k, n, String(prAdj(k)), fmt(T[k]))).join('')}</div>`

const corrected = () => SIX.filter(prAdj).length

function folds(): Fold[] {
  const method = chosen('prMethod')
  const whole = clock24()
  const moved = corrected()
  const all: (Fold | false)[] = [
    {
      k: 'm',
      title: 'طريقة الحساب',
      choice: method === 'auto' ? `تلقائي · ${prName()}` : prName(),
      body: methods,
    },
    {
      k: 'a',
      title: 'وقت العصر',
      choice: hanafi() ? 'الحنفي' : 'الجمهور',
      body: () =>
        choose('prAsr', hanafi() ? 'hanafi' : 'shafi', { shafi: 'الجمهور', hanafi: 'الحنفي' }) +
        note(
          tableFor(city)?.hanafi
            ? 'الجمهور (الشافعي والمالكي والحنبلي): يدخل العصر حين يصير ظل الشيء مثله. الحنفي، وهو مذهب أكثر المسلمين في بلد مدينتك: حين يصير ظل الشيء مثليه، فيتأخر العصر قرابة ساعة.'
            : 'الجمهور (الشافعي والمالكي والحنبلي)، وهو الأصل: يدخل العصر حين يصير ظل الشيء مثله. الحنفي: حين يصير ظل الشيء مثليه، فيتأخر العصر قرابة ساعة.',
        ),
    },
    prMethod() === 'UmmAlQura' && {
      k: 'r',
      title: 'العشاء في رمضان',
      choice: chosen('prRamIsha') === 'auto' ? 'بعد المغرب بساعتين' : 'كباقي السنة',
      body: () =>
        choose('prRamIsha', chosen('prRamIsha'), {
          auto: 'بعد المغرب بساعتين',
          off: 'كباقي السنة (90 دقيقة)',
        }) +
        note(
          'في تقويم أم القرى الرسمي يكون العشاء في رمضان بعد المغرب بساعتين بدل ساعة ونصف، كما في الحرمين.',
        ),
    },
    {
      k: 'h',
      title: 'المدن البعيدة عن خط الاستواء',
      choice: Object.entries(RULES).find(([key]) => key === chosen('prHL'))?.[1] ?? RULES.auto,
      body: farCities,
    },
    { k: 'c', title: 'شكل الوقت', choice: whole ? '24 ساعة' : '12 ساعة', body: () => clockForm(whole) },
    {
      k: 'd',
      title: 'ضبط يدوي بالدقائق',
      choice: moved ? `مضبوط لـ ${moved} ${moved > 1 ? 'صلوات' : 'صلاة'}` : 'بدون',
      body: minutes,
    },
  ]
  return all.filter(fold => !!fold)
}

const foldHTML = ({ k, title, choice, body }: Fold) =>
  `<div class="option">${rowButton({ title, line: choice, end: '<span class="end turn">‹</span>' }, { 'data-set': 'open', 'data-to': k, 'aria-expanded': k === prOpen })}
    ${k === prOpen ? `<div class="inside">${body()}</div>` : ''}</div>`

/** Whether the user chose another Asr than the country's. Away from home it may differ unchosen, and doesn't count. */
const otherSchool = () => !isAway(city) && hanafi() !== !!tableFor(city)?.hanafi

const changed = () =>
  chosen('prMethod') !== 'auto' || otherSchool() || chosen('prHL') !== 'auto' || corrected() > 0

function draw() {
  $('#prOpts')!.innerHTML = `<div class="list">${folds().map(foldHTML).join('')}</div>
    ${changed() ? '<button type="button" class="btn soft wide" data-set="reset">الرجوع إلى الإعداد الأصلي</button>' : ''}`
  onPress('#prOpts', { button: pressed })
}

const keepMinutes = (key: Key, minutes: number) =>
  keep('prAdj', { ...storedRecord('prAdj'), [minutesKey(key)]: minutes })

function change(what: string, to: string) {
  const step = Number(to)
  besideTables()
  if (what in DEFAULTS || what === 'prAsr') keep(what, to)
  else if (what === 'clock24') keep(what, to === '24')
  else if (what === 'kind') keep('prCustom', { ...prCust(), im: step })
  else if (what === 'im') keep('prCustom', { ...prCust(), im: within(60, prCust().im + 5 * step, 150) })
  else if (what === 'f' || what === 'i') {
    const angle = Number((prCust()[what] + step / 2).toFixed(1))
    keep('prCustom', { ...prCust(), [what]: within(10, angle, 22) })
  } else if (what === 'reset') {
    for (const [key, value] of Object.entries(DEFAULTS)) keep(key, value)
    for (const key of SIX) keepMinutes(key, 0)
    // without a choice of his own he has the Asr of his home
    if (otherSchool()) store.drop('prAsr')
    prOpen = ''
  } else {
    const key = what as Key
    keepMinutes(key, within(-30, prAdj(key) + step, 30))
  }
}

function pressed(button: HTMLElement) {
  const { set = '' } = button.closest<HTMLElement>('[data-set]')!.dataset
  const { to = '' } = button.dataset
  if (set === 'open') prOpen = to === prOpen ? '' : to
  else {
    change(set, to)
    retime()
    refresh()
  }
  const refocus = keepFocus($('#prOpts')!)
  draw()
  refocus()
  // a frame later the fold has its height in the reader's language
  if (set === 'open')
    requestAnimationFrame(() => $('#prOpts .option:has(.inside)')?.scrollIntoView({ block: 'nearest' }))
}

/** The sheet of the calculation's advanced options, with this one open. */
export function prSheet(fold = prOpen) {
  prOpen = fold
  const whose = hasTimetable(city)
    ? 'كل شيء هنا مضبوط تلقائيًا على الطريقة الرسمية في بلد مدينتك. افتح أي بند فقط إن أردت تغييره.'
    : 'كل شيء هنا مضبوط تلقائيًا، لكن ليس عندنا تقويم رسمي لبلد مدينتك، فقارن المواقيت بمسجدك. افتح أي بند فقط إن أردت تغييره.'
  openSheet(
    `${sheetHead('خيارات المواقيت المتقدمة')}
    ${changed() ? '' : note(whose)}
    <div id="prOpts"></div>`,
    'in-advanced',
  )
  draw()
}
