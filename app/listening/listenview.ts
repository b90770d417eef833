/** The screen of whole-Quran listening: the player, its options, and the reciter. */
import './listenview.css'
import { Q, sName, whenQuran } from '../quran/model'
import { onPress, rowButton } from '../runtime/controls'
import { dayKey } from '../runtime/days'
import { ic } from '../runtime/icons'
import { cur, refresh, type View } from '../runtime/router'
import { $, pad } from '../runtime/text'
import { akLoop } from './ayahbox'
import { akFavHTML, akMinutes, akProgHTML, akWirdHTML, wireCards } from './listencards'
import { afterSheet, akOffline, sleepSheet, speedSheet } from './options'
import { recPick } from './picker'
import { onPlayback } from './players'
import { akMemSheet, akPageSheet } from './rangesheets'
import { akFav, akPage, akSur } from './reached'
import { fullName } from './reciters'
import { SLEEP } from './sleep'
import { akFavToggle, akList } from './surahlist'
import { key, paintKey, playKey, WAITING } from './transport'
import { RECITERS } from './voices'
import {
  AK,
  akAfter,
  akAudio,
  akLength,
  akLost,
  akMove,
  akPause,
  akPos,
  akRate,
  akRecSet,
  akResume,
  akSeek,
  akVoice,
  akWaits,
} from './wholequran'

/** 4:05, or from an hour on 1:04:05. */
function akFmt(seconds: number) {
  const whole = Math.max(0, Math.floor(seconds) || 0)
  const [hours, minutes] = [Math.floor(whole / 3600), Math.floor(whole / 60) % 60]
  return `${hours ? `${hours}:${pad(minutes)}` : minutes}:${pad(whole % 60)}`
}

const playing = () => AK.on && !AK.paused

function sleepLabel() {
  if (!SLEEP) return 'مؤقّت النوم'
  if (SLEEP === 'end') return 'النوم · بعد السورة'
  return SLEEP === 60 ? 'النوم · ساعة' : `النوم · ${SLEEP} د`
}

const AFTER = { next: 'السورة التالية', repeat: 'كرّر السورة', stop: 'توقّف بعدها' }

function optionsHTML() {
  const loved = akFav().includes(akSur())
  const options: [id: string, icon: string, label: string, lit?: boolean][] = [
    ['akFind', 'search', 'ابحث عن سورة'],
    ['akOnePage', 'one', 'استمع لصفحة'],
    ['akSleep', 'moonstar', sleepLabel(), !!SLEEP],
    [
      'akAfter',
      'repeat',
      // "next surah" is also what skips there
      `<span class="unseen">بعد انتهاء السورة</span><span>${AFTER[akAfter()]}</span>`,
      akAfter() !== 'next',
    ],
    ['akRate', 'speed', akRate() === 1 ? 'السرعة عادية' : `السرعة ${akRate()}×`, akRate() !== 1],
    ['akMem', 'brain', 'التكرار للحفظ'],
    ['akOff', 'offline', 'بدون إنترنت'],
    ['akLove', 'fav', loved ? 'في المفضلة' : 'أضف للمفضلة', loved],
  ]
  return options
    .map(
      ([id, icon, label, lit]) =>
        `<button type="button" id="${id}" class="${lit ? 'on' : ''}">${ic(`@${icon}`)}<span>${label}</span></button>`,
    )
    .join('')
}

const skip = (by: number, label: string, text: string) =>
  `<button type="button" class="round key skip" data-skip="${by}" aria-label="${label}" title="${label}"><bdi dir="ltr">${text}</bdi></button>`

const playerHTML = () => `<div class="card akcard"><div class="stage">
    <p id="akPg"></p>
    <button type="button" id="akName" title="اختر السورة"><b>${Q ? `سورة ${sName(akSur())}` : '…'}</b>${ic('@down')}</button>
    <div id="akAy"></div>
    <div class="time"><span id="akAt"></span><input type="range" id="akBar" min="0" max="1" step="1" value="0" aria-label="موضعك في السورة"><span id="akLen"></span></div>
    <div class="transport">${key('akPrev', 'prev', 'السورة السابقة')}${skip(-15, 'رجوع 15 ثانية', '−15')}
      ${playKey(playing() ? 'إيقاف مؤقت' : 'تشغيل', 'id="akPlay"')}
      ${skip(15, 'تقديم 15 ثانية', '+15')}${key('akNext', 'next', 'السورة التالية')}</div>
  </div><div class="options">${optionsHTML()}</div></div>`

let dragged = false

function paintTime(second: number) {
  const bar = $<HTMLInputElement>('#akBar')!
  $('#akAt')!.textContent = bar.ariaValueText = akFmt(second)
  bar.style.setProperty('--along', `${(Number(bar.value) / Number(bar.max)) * 100}%`)
}

/** What changes while it plays. */
function akPaint() {
  const bar = $<HTMLInputElement>('#akBar')
  if (!bar) return
  const length = Math.floor(akLength())
  $('#akPg')!.textContent = akLost() ? WAITING : `صفحة ${akPage()} من 604`
  if ($('#akMinutes')) $('#akMinutes')!.textContent = akMinutes()
  $('#akLen')!.textContent = length ? akFmt(length) : '--:--'
  paintKey($('#akPlay')!, playing(), akWaits())
  akLoop()
  if (dragged) return
  Object.assign(bar, { max: length || 1, value: length && Math.floor(akPos()), disabled: !length })
  paintTime(akPos())
}

function wireBar() {
  const bar = $<HTMLInputElement>('#akBar')!
  dragged = false
  bar.addEventListener('input', () => {
    dragged = true
    paintTime(Number(bar.value))
  })
  bar.addEventListener('change', () => akSeek(Number(bar.value)))
  // a knob that is put back where it was tells of no change
  for (const end of ['change', 'pointerup', 'blur'])
    bar.addEventListener(end, () => setTimeout(() => (dragged = false)))
}

function pickReciter() {
  const rows = Object.entries(RECITERS).map(([key, { s }]): [string, { n: string; s: string }] => [
    key,
    { n: fullName(key), s },
  ])
  recPick(rows, akVoice(), akRecSet)
}

/** All that the markup tells of the player. */
const state = () => [playing(), akSur(), akVoice(), SLEEP].join()
let drawn = ''

function follow() {
  if (cur !== 'audiokhatma') return
  if (drawn === state()) akPaint()
  else refresh()
}

export const audiokhatma: View = {
  root: 'in-listening in-transport',
  title: () => 'استمع إلى القرآن',
  tab: 'mushaf',
  moment: dayKey,
  start() {
    onPlayback.push(follow)
    for (const event of ['timeupdate', 'durationchange', 'seeked']) akAudio.addEventListener(event, akPaint)
  },
  render() {
    drawn = state()
    const reciter = {
      icon: 'voice',
      title: fullName(akVoice()),
      line: 'اضغط لاختيار قارئ آخر أو البحث عنه',
    } as const
    return `<p class="lead">استمع إلى المصحف كله سورة بعد سورة، بتلاوة متصلة، ويحفظ التطبيق موضعك لتكمل من حيث توقفت.</p>
      ${playerHTML()}${Q ? akProgHTML() + akFavHTML() + akWirdHTML() : ''}
      <h2 class="sec">القارئ</h2><div class="list">${rowButton(reciter, { id: 'akRec' })}</div>
      <p class="ref">تتوقف التلاوة وحدها بعد المدة التي تختارها، وتستمر والشاشة مغلقة. وتحتاج التلاوة إلى اتصال بالإنترنت.</p>`
  },
  after() {
    akPaint()
    if (!whenQuran('audiokhatma')) return
    wireBar()
    wireCards()
    onPress('#main', {
      '#akPlay': () => (playing() ? akPause() : akResume()),
      '#akPrev': () => akMove(Math.max(1, akSur() - 1)),
      '#akNext': () => akMove(Math.min(114, akSur() + 1)),
      '[data-skip]': button => akSeek(akPos() + Number(button.dataset.skip)),
      '#akName, #akFind': akList,
      '#akOnePage': akPageSheet,
      '#akSleep': sleepSheet,
      '#akAfter': afterSheet,
      '#akRate': speedSheet,
      '#akMem': akMemSheet,
      '#akOff': akOffline,
      '#akLove': () => akFavToggle(akSur()),
      '#akRec': pickReciter,
    })
  },
}
