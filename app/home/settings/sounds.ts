/** The settings' groups for the adhan, the notifications and the sound of reminders. */

import {
  ADHANS,
  ADM_K,
  ADM_N,
  type AdhanEntry,
  adhMode,
  N_SOUNDS,
  NOTIFS,
  notifs,
  remTone,
  setAdhMode,
  TONE_SND,
  WAKE_SND,
} from '../../prayer/alerts'
import { filesOf } from '../../prayer/recordings'
import { caption, ico, onPress, row, segment, toggle } from '../../runtime/controls'
import { hasFile } from '../../runtime/files'
import { I, ic } from '../../runtime/icons'
import { keep } from '../../runtime/sheet'
import { store } from '../../runtime/store'
import { $, $$, pressOnly } from '../../runtime/text'
import { markVoices } from './adhanvoices'
import { type Group, numberSegment, setting } from './groups'
import { onTrial, tried, tryOut } from './tryout'

/** One value of a store key: a round mark, a name, and perhaps a sound to try. */
const pick = (key: string, value: string, chosen: unknown, name: string, trial: string) =>
  `<div class="row pick"><label><input type="radio" name="${key}" value="${value}" ${value === chosen ? 'checked' : ''}>${name}</label>${trial}</div>`

const storePicks = (body: HTMLElement) =>
  onPress(body, {
    '.pick input': input => {
      const { name, value } = input as HTMLInputElement
      keep(name, value)
    },
  })

const listen = (sound: string) =>
  `<button type="button" class="round" data-sound="${sound}" aria-label="استمع"></button>`

/** The title of a choice that is kept, but that only a phone would act on. */
const phoneOnly = (title: string) => `<span>${title}</span> <span class="badge phone">على الهاتف فقط</span>`

const fileOf = (sound: string) => `audio/wake/${sound}.mp3`

/** The tones and wake-up sounds that this machine was found to have. Kept, so that a redraw moves nothing. */
const present = new Set<string>()

const toneOf = (key: string) => `tone_${key}`

/** The marked choice: a tone that this machine lacks is silence here, though the phone's choice is kept. */
function toneHere() {
  const tone = remTone()
  return TONE_SND.includes(tone) && !present.has(toneOf(tone)) ? 'off' : tone
}

/** Only a sound that is there is offered. */
function offer(body: HTMLElement) {
  for (const button of body.querySelectorAll<HTMLElement>('[data-sound]')) {
    const sound = button.dataset.sound!
    const mark = () => (button.closest<HTMLElement>('.pick')!.hidden = !present.has(sound))
    mark()
    void hasFile(fileOf(sound)).then(there => {
      if (there) present.add(sound)
      else present.delete(sound)
      mark()
      const tone = body.querySelector<HTMLInputElement>(`[name=nSound][value=${toneHere()}]`)
      if (tone) tone.checked = true
    })
  }
}

function markPlaying() {
  for (const button of $$('#main [data-sound]')) {
    const on = tried() === button.dataset.sound
    button.ariaPressed = String(on)
    button.innerHTML = ic(on ? I.pause : I.play)
  }
}

const tryTone = (sound: string) => void tryOut(sound, [fileOf(sound)])

const adhanHTML =
  () => `${row({ icon: 'bell', title: 'الأذان عند دخول الوقت', line: 'تنبيه بصوت المؤذن الذي تختاره' })}
  <p class="ref joined">على الآيفون يُسمح بصوت الإشعار حتى 30 ثانية فقط، فستسمع أول 30 ثانية من الأذان. أما على أندرويد فيعمل الأذان كاملًا.</p>
  <div role="radiogroup" aria-label="صوت الأذان">${ADHANS.map(({ k, n, s }) =>
    pick('adhan', k, store.get('adhan', 'haram'), caption(n, s), k === 'system' ? '' : listen(k)),
  ).join('')}</div>`

const ENTRIES = Object.keys(ADM_K) as AdhanEntry[]

function modeLine() {
  const other = ENTRIES.filter(entry => adhMode(entry) !== 'adhan').length
  return other ? `اخترت لـ ${other} ${other > 1 ? 'صلوات' : 'صلاة'}` : 'الأذان لكل الصلوات'
}

/** Whether the fold below is open. Closed by a redraw, it would move everything under it. */
let modesOpen = false

const adhModeHTML = () => `<details class="fold" id="adhModes" ${modesOpen ? 'open' : ''}>
  <summary class="row">${ico('bell')}${caption(phoneOnly('الأذان لكل صلاة'), modeLine())}</summary>
  <p class="ref joined">اختر لكل صلاة: الأذان، أو تنبيهًا عاديًا بلا أذان، أو بدون. والجمعة لها اختيارها، فإن كنت في المسجد وقتها اجعلها «بدون».</p>
  <p class="ref joined"><b>هذه الاختيارات لا تغيّر الأذان على هذا الجهاز.</b></p>
  ${ENTRIES.map(entry =>
    row(
      { title: ADM_K[entry], end: segment('way', adhMode(entry), Object.entries(ADM_N)) },
      { 'data-entry': entry },
    ),
  ).join('')}</details>`

export const adhan: Group = {
  title: 'صوت الأذان',
  icon: 'bell',
  html: () => adhanHTML() + adhModeHTML(),
  wire(body) {
    storePicks(body)
    onPress(body, { '[data-sound]': ({ dataset }) => tryOut(dataset.sound!, filesOf(dataset.sound!)) })
    onTrial(markPlaying)
    void markVoices(body)
    const modes = $<HTMLDetailsElement>('#adhModes')!
    modes.addEventListener('toggle', () => (modesOpen = modes.open))
    onPress(modes, {
      '[data-way]': button => {
        setAdhMode(button.closest<HTMLElement>('[data-entry]')!.dataset.entry!, button.dataset.way!)
        pressOnly(button)
        $('#adhModes summary small')!.textContent = modeLine()
      },
    })
  },
}

/** The switches that anything reads here. The desktop program calls to prayer by settings of its own. */
const actsHere = (kind: string) => kind === 'smart' || (kind === 'prayer' && !('desk' in window))

function notifHTML() {
  const on = notifs()
  const rows = NOTIFS.map(({ k, n, d, i, c }) =>
    row({
      icon: i,
      tint: c,
      title: actsHere(k) ? n : phoneOnly(n),
      line: k === 'prayer' && !actsHere(k) ? 'تنبيه الصلاة على هذا الجهاز تضبطه من النافذة الصغيرة' : d,
      end: toggle(n, on[k], { 'data-notif': k }),
    }),
  )
  return `<p class="ref">ما كُتب بجانبه «على الهاتف فقط» يُحفظ اختيارك فيه، ولا أثر له على هذا الجهاز. ولتذكير يظهر في نافذة التطبيق افتح «تذكيراتي» من الأقسام.</p>
    ${rows.join('')}`
}

export const notifications: Group = {
  title: 'التنبيهات',
  icon: 'bell',
  html: notifHTML,
  wire: body =>
    onPress(body, {
      '[data-notif]': button => {
        const kind = button.dataset.notif!
        keep('notifs', { ...notifs(), [kind]: !notifs()[kind] })
        button.ariaChecked = String(notifs()[kind])
      },
    }),
}

const WAKES: [number, string][] = [
  [0, 'بلا'],
  [45, 'قبله بـ 45 دقيقة'],
  [30, 'بـ 30 دقيقة'],
  [15, 'بـ 15 دقيقة'],
]

const tonesHTML = () =>
  Object.entries(N_SOUNDS)
    .map(([k, n]) => pick('nSound', k, toneHere(), caption(n), TONE_SND.includes(k) ? listen(toneOf(k)) : ''))
    .join('')

const wakesHTML = () =>
  Object.entries(WAKE_SND)
    .map(([k, n]) => pick('wakeSnd', k, store.get('wakeSnd', 'voice'), caption(n), listen(`wake_${k}`)))
    .join('')

const nSoundHTML =
  () => `${row({ title: phoneOnly('صوت التذكيرات'), line: 'التذكيرات على هذا الجهاز تظهر بلا صوت' })}
  <p class="ref joined">الأذان يأتي دائمًا بصوت المؤذن الذي اخترته. أما الأذكار والتذكيرات فبصوت طبيعي قصير تختاره، أو بلا صوت</p>
  <div role="radiogroup" aria-label="صوت التذكيرات">${tonesHTML()}</div>
  ${setting(phoneOnly('منبّه الفجر'), 'تنبيه يوقظك قبل أذان الفجر بصوت تختاره. اترك الهاتف على وضع الصوت', numberSegment('fajrWake', 0, WAKES))}
  <p class="ref joined"><b>لا يرنّ هذا المنبّه على هذا الجهاز، فلا تعتمد عليه للاستيقاظ.</b></p>
  ${store.get('fajrWake', 0) ? `<div role="radiogroup" aria-label="منبّه الفجر">${wakesHTML()}</div>` : ''}`

export const reminderSounds: Group = {
  title: 'صوت التذكيرات',
  icon: 'bell',
  html: nSoundHTML,
  wire(body) {
    storePicks(body)
    onPress(body, {
      '[name="nSound"]': input => {
        const tone = (input as HTMLInputElement).value
        if (TONE_SND.includes(tone)) tryTone(toneOf(tone))
      },
    })
    onPress(body, { '[data-sound]': button => tryTone(button.dataset.sound!) })
    offer(body)
    markPlaying()
  },
}
