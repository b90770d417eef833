/** Everything that can be set, in folding groups. */

import './settings.css'
import { prSheet } from '../../prayer/advanced'
import { askCity } from '../../prayer/cities/ask'
import { cityName } from '../../prayer/cities/geo'
import { city, cityMoment, hijri } from '../../prayer/clock'
import { udhrCard } from '../../prayer/excuse'
import { prSummary, whoseTimes } from '../../prayer/whose'
import { ART2 } from '../../runtime/art'
import { ico, onPress, row, rowButton, segment, toggle } from '../../runtime/controls'
import { now } from '../../runtime/days'
import { applyBig, applyRS, isBig, RS } from '../../runtime/readsize'
import { redraw, type View } from '../../runtime/router'
import { keep, toast } from '../../runtime/sheet'
import { store } from '../../runtime/store'
import { storedList } from '../../runtime/stored'
import { $$, esc, pressOnly } from '../../runtime/text'
import { appearanceHTML } from '../../runtime/theme'
import { LANGUAGE, langName, langSheet } from '../language'
import { personHTML, personWire } from '../person'
import { startTour } from '../tour'
import { about, share } from './about'
import { backup } from './backup'
import { type Group, numberSegment, setting } from './groups'
import { message } from './messagegroup'
import { adhan, notifications, reminderSounds } from './sounds'

const person: Group = {
  title: 'ملفك',
  icon: 'people',
  html: () =>
    rowButton(
      { icon: 'star', title: 'أقسامي المفضلة', line: 'اختر الأقسام التي تظهر في أعلى صفحة الأقسام' },
      { 'data-go': 'mysecs' },
    ) +
    personHTML('اسمك', 'ليناديك التطبيق به', 'اختياري') +
    `<div data-appearance>${appearanceHTML()}</div>`,
  wire: personWire,
}

const sample = (picture: string, name: string) =>
  `<i style="background-image:url(${ART2(picture)})"></i>${name}`

const sky: Group = {
  title: 'سماء كارت الصلاة',
  icon: 'sun',
  html: () =>
    `<div class="skies">${segment('sky', store.get<unknown>('skyStyle', 'photo'), [
      ['photo', sample('sky-maghrib', 'صور طبيعية')],
      ['art', sample('prayer-maghrib', 'رسم')],
    ])}</div>`,
  wire: body =>
    onPress(body, {
      '[data-sky]': button => {
        if (!keep('skyStyle', button.dataset.sky)) return
        pressOnly(button)
        toast('تم، ستظهر في الرئيسية')
      },
    }),
}

const place: Group = {
  title: 'الموقع',
  icon: 'pin',
  html: () =>
    rowButton({ icon: 'pin', title: esc(cityName(city)), line: whoseTimes(city) ?? '' }, { id: 'setCity' }),
  wire: body => onPress(body, { '#setCity': () => askCity() }),
}

const calculation: Group = {
  title: 'خيارات المواقيت المتقدمة',
  icon: 'gear',
  html: () => `<p class="ref">المواقيت مضبوطة تلقائيًا لمدينتك. هنا فقط لمن يريد تغيير المذهب أو طريقة الحساب أو ضبط الدقائق.</p>
    ${rowButton({ icon: 'sun', title: 'المذهب وطريقة الحساب', line: `<span id="setPrSub">${prSummary()}</span>` }, { id: 'setPr' })}`,
  wire: body => onPress(body, { '#setPr': () => prSheet() }),
}

/** A sign stands before its number, also in a line that runs from the right. */
const signed = (days: string) => `<span>&lrm;</span>${days}`

const reading: Group = {
  title: 'القراءة والتاريخ',
  icon: 'calendar',
  html: () => `${row({ title: 'وضع كبار السن', line: 'خط أكبر وأزرار أكبر في التطبيق كله', end: toggle('وضع كبار السن', isBig(), { id: 'setBig' }) })}
    ${setting('حجم خط الأذكار والقراءة', '', numberSegment('rs', 1, RS))}
    ${setting(
      'تعديل التاريخ الهجري',
      `إذا اختلف تقويم بلدك عن تقويم أم القرى بيوم بسبب رؤية الهلال · اليوم: ${hijri(now())}`,
      numberSegment('hijriAdj', 0, [
        [-1, signed('−1 يوم')],
        [0, 'كما هو'],
        [1, signed('+1 يوم')],
      ]),
    )}
    ${setting(
      'تذكير قبل الصلاة',
      'تنبيه خفيف قبل دخول وقت كل صلاة',
      numberSegment('preMin', 0, [
        [0, 'بلا'],
        [10, '10 دقائق'],
        [15, '15 دقيقة'],
        [20, '20 دقيقة'],
      ]),
    )}`,
  wire: body =>
    onPress(body, {
      '#setBig': () => {
        const on = !isBig()
        keep('bigMode', on)
        keep('rs', on ? 1.3 : 1)
        applyRS()
        applyBig()
        redraw()
      },
    }),
}

const GROUPS = [
  person,
  share,
  sky,
  message,
  place,
  calculation,
  reading,
  adhan,
  notifications,
  reminderSounds,
  backup,
  about,
]

/** The open groups, by their Arabic titles in every language. */
const opened = () => storedList('setOpen')

function keepOpen(title: string, open: boolean) {
  const titles = opened()
  if (titles.includes(title) !== open)
    store.set('setOpen', open ? [...titles, title] : titles.filter(other => other !== title))
}

const groupHTML = ({ title, icon, html }: Group) =>
  `<details class="fold setgroup" data-title="${title}" ${opened().includes(title) ? 'open' : ''}>
    <summary>${ico(icon)}<b class="grow">${title}</b></summary><div class="setbody">${html()}</div></details>`

function chooseNumber(button: HTMLElement) {
  const key = button.closest<HTMLElement>('[data-key]')!.dataset.key!
  keep(key, Number(button.dataset.value))
  if (key === 'rs') applyRS()
  redraw()
}

export const settings: View = {
  root: 'in-settings',
  title: () => 'الإعدادات',
  moment: cityMoment,
  render: () => `${udhrCard()}
    <div class="folds"><div class="list setlang">${rowButton({ icon: 'globe', title: `<span data-ar>${LANGUAGE}</span>`, line: `<span data-ar>${langName()}</span>` }, { id: 'setLang' })}</div>
    ${GROUPS.map(groupHTML).join('')}
    <button type="button" class="btn soft wide" id="setTour">جولة سريعة في التطبيق</button></div>`,
  after() {
    for (const [i, fold] of $$<HTMLDetailsElement>('#main .setgroup').entries()) {
      fold.addEventListener('toggle', () => keepOpen(GROUPS[i].title, fold.open))
      GROUPS[i].wire?.(fold)
    }
    onPress('#main', {
      '[data-key] button': chooseNumber,
      '#setLang': () => langSheet(),
      '#setTour': () => startTour(true),
    })
  },
}
