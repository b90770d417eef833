/** Everything that can be set, in folding groups. */

import { prSheet } from '../prayer/advanced'
import { citySheet } from '../prayer/cities/citysheet'
import { city, hijri } from '../prayer/clock'
import { udhrCard } from '../prayer/excuse'
import { METHOD_N } from '../prayer/methods'
import { prSummary } from '../prayer/times'
import { now } from '../runtime/days'
import { I, ic } from '../runtime/icons'
import { isF, profile, setProfile } from '../runtime/profile'
import { applyBig, applyRS, RS } from '../runtime/readsize'
import { redraw, VIEWS, type View } from '../runtime/router'
import { goBtn } from '../runtime/sections'
import { toast } from '../runtime/sheet'
import { store } from '../runtime/store'
import { $, $$, esc } from '../runtime/text'
import { appearanceHTML } from '../runtime/theme'
import { creditsHTML, freeHTML, rateApp, shareApp } from './about'
import { bkIn, bkOut } from './backup'
import { langName, langSheet } from './language'
import { genderHTML, genderWire } from './person'
import { soundGroups } from './sounds'
import { startTour } from './tour'

export type Group = { title: string; icon: string; html: () => string; wire?: () => void }

/** A choice of one value of a store key; the pressed one is the stored one, compared as text. */
function segment(key: string, fallback: unknown, choices: [value: unknown, name: string][]) {
  const stored = String(store.get(key, fallback))
  return `<div class="seg" data-key="${key}">${choices
    .map(
      ([value, name]) =>
        `<button type="button" data-value="${value}" aria-pressed="${String(value) === stored}">${name}</button>`,
    )
    .join('')}</div>`
}

const choice = (title: string, line: string, seg: string) =>
  `<div class="card"><b>${title}</b>${line && `<p class="ref">${line}</p>`}${seg}</div>`

const link = (id: string, icon: string, title: string, line: string) =>
  `<button type="button" class="card line" id="${id}"><span class="ico">${ic(I[icon])}</span>
   <span class="grow"><b>${title}</b><small>${line}</small></span><span class="end">‹</span></button>`

const person: Group = {
  title: 'ملفك',
  icon: 'people',
  html: () => `${goBtn(
    'mysecs',
    `<span class="ico">${ic(I.star)}</span><span class="grow"><b>أقسامي المفضلة</b><small>اختر الأقسام التي تظهر في أعلى صفحة الأقسام</small></span><span class="end">‹</span>`,
    'card line',
  )}<div class="card"><label><b>اسمك</b> <small class="ref">ليناديك التطبيق به</small>
    <input class="field" id="setName" maxlength="30" placeholder="اختياري" value="${esc(profile().name)}"></label>${genderHTML()}</div>
    <div class="card" data-appearance>${appearanceHTML()}</div>`,
  wire() {
    const name = $<HTMLInputElement>('#setName')!
    name.addEventListener('input', () => setProfile({ name: name.value.trim() }))
    genderWire($('#main')!)
  },
}

const share: Group = {
  title: 'شارك الأجر',
  icon: 'heart',
  html: freeHTML,
  wire() {
    $('#rateApp')?.addEventListener('click', rateApp)
    $('#shareApp')!.addEventListener('click', shareApp)
  },
}

const sky: Group = {
  title: 'سماء كارت الصلاة',
  icon: 'sun',
  html: () =>
    `<div class="card">${segment('skyStyle', 'photo', [
      ['photo', 'صور طبيعية'],
      ['art', 'رسم'],
    ])}</div>`,
}

const place: Group = {
  title: 'الموقع',
  icon: 'pin',
  html: () => link('setCity', 'pin', esc(city.n), METHOD_N[city.m] ?? ''),
  wire: () => $('#setCity')!.addEventListener('click', () => citySheet()),
}

const calculation: Group = {
  title: 'خيارات المواقيت المتقدمة',
  icon: 'gear',
  html: () => `<p class="ref">المواقيت مضبوطة تلقائيًا على الطريقة الرسمية في بلدك. هنا فقط لمن يريد تغيير المذهب أو طريقة الحساب أو ضبط الدقائق.</p>
    ${link('setPr', 'sun', 'المذهب وطريقة الحساب', `<span id="setPrSub">${prSummary()}</span>`)}`,
  wire: () => $('#setPr')!.addEventListener('click', () => prSheet()),
}

const reading: Group = {
  title: 'القراءة والتاريخ',
  icon: 'calendar',
  html: () => `<div class="card line"><span class="grow"><b>وضع كبار السن</b><small>خط أكبر وأزرار أكبر في التطبيق كله</small></span>
    <button type="button" class="sw" role="switch" id="setBig" aria-label="وضع كبار السن" aria-checked="${store.get('bigMode', false)}"></button></div>
    ${choice('حجم خط الأذكار والقراءة', '', segment('rs', 1, RS))}
    ${choice(
      'تعديل التاريخ الهجري',
      `إذا اختلف تقويم بلدك عن تقويم أم القرى بيوم بسبب رؤية الهلال · اليوم: ${hijri(now())}`,
      segment('hijriAdj', 0, [
        [-1, '−1 يوم'],
        [0, 'كما هو'],
        [1, '+1 يوم'],
      ]),
    )}
    ${choice(
      'تذكير قبل الصلاة',
      'تنبيه خفيف قبل دخول وقت كل صلاة',
      segment('preMin', 0, [
        [0, 'بلا'],
        [10, '10 دقائق'],
        [15, '15 دقيقة'],
        [20, '20 دقيقة'],
      ]),
    )}`,
  wire: () =>
    $('#setBig')!.addEventListener('click', () => {
      const on = !store.get<boolean>('bigMode', false)
      store.set('bigMode', on)
      store.set('rs', on ? 1.3 : 1)
      applyRS()
      applyBig()
      redraw()
    }),
}

const backup: Group = {
  title: 'نقل تقدّمك',
  icon: 'gear',
  html: () => `<div class="card"><p>احفظ ختمتك وحفظك وأذكارك وإعداداتك في ملف، ثم افتحه على جوالك الجديد. لا حساب ولا خادم: الملف عندك أنت.</p>
    <div class="two"><button type="button" class="btn" id="bkOut">احفظ نسخة</button><button type="button" class="btn soft" id="bkIn">استرجع نسخة</button></div>
    <input type="file" id="bkFile" accept=".json,application/json" hidden></div>`,
  wire() {
    const picker = $<HTMLInputElement>('#bkFile')!
    $('#bkOut')!.addEventListener('click', bkOut)
    $('#bkIn')!.addEventListener('click', () => picker.click())
    picker.addEventListener('change', () => {
      const file = picker.files?.[0]
      picker.value = ''
      if (file) void bkIn(file)
    })
  },
}

const about: Group = { title: 'عن التطبيق', icon: 'book', html: creditsHTML }

const GROUPS = [person, share, sky, place, calculation, reading, ...soundGroups, backup, about]

const isOpen = (title: string) => {
  const open = store.get<unknown>('setOpen', [])
  return Array.isArray(open) && open.includes(title)
}

function keepOpen(title: string, open: boolean) {
  const kept = store.get<unknown>('setOpen', [])
  const others = (Array.isArray(kept) ? kept : []).filter(t => t !== title)
  store.set('setOpen', open ? [...others, title] : others)
}

/** A pressed choice is stored; the sky tells where it will show, the others show at once. */
function choose(button: HTMLElement) {
  const key = button.closest<HTMLElement>('[data-key]')!.dataset.key!
  const value = button.dataset.value!
  store.set(key, key === 'skyStyle' ? value : Number(value))
  if (key === 'rs') applyRS()
  if (key === 'skyStyle') toast('تم، ستظهر في الرئيسية')
  redraw()
}

export const settings: View = {
  title: () => 'الإعدادات',
  render: () => `${isF() && VIEWS.udhr ? udhrCard() : ''}
    <button type="button" class="card line" id="setLang" data-ar><span class="ico">${ic(I.globe)}</span>
      <span class="grow"><b>اللغة · Language</b><small>${langName()}</small></span><span class="end chev"></span></button>
    ${GROUPS.map(
      ({ title, icon, html }) => `<details class="fold" data-title="${title}" ${isOpen(title) ? 'open' : ''}>
        <summary><span class="ico">${ic(I[icon])}</span><b class="grow">${title}</b></summary><div class="foldbody">${html()}</div></details>`,
    ).join('')}
    <button type="button" class="btn soft wide" id="setTour">جولة سريعة في التطبيق</button>`,
  after() {
    for (const fold of $$<HTMLDetailsElement>('#main .fold'))
      fold.addEventListener('toggle', () => keepOpen(fold.dataset.title!, fold.open))
    for (const group of GROUPS) group.wire?.()
    for (const button of $$('#main [data-key] button')) button.addEventListener('click', () => choose(button))
    $('#setLang')!.addEventListener('click', () => langSheet())
    $('#setTour')!.addEventListener('click', () => startTour(true))
  },
}
