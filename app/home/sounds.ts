/** The settings' groups for the adhan, the notifications and the sound of reminders. */
import { ADH_PLAY, adhanPreview, onVoices } from '../prayer/adhan'
import {
  ADHANS,
  ADM_K,
  ADM_N,
  type AdhanMode,
  N_SOUNDS,
  NOTIFS,
  notifs,
  remTone,
  TONE_SND,
  WAKE_SND,
} from '../prayer/alerts'
import { I, ic } from '../runtime/icons'
import { store } from '../runtime/store'
import { $, $$ } from '../runtime/text'
import type { Group } from './settings'

/** One of a list: a round mark, a name, and a sound to try. */
const pick = (data: string, on: boolean, name: string, line: string, trial = '') => `<div class="row pick">
  <button type="button" class="grow" ${data} role="radio" aria-checked="${on}"><i class="dot"></i><span><b>${name}</b>${line && `<small>${line}</small>`}</span></button>${trial}</div>`

const listen = (data: string, playing = false) =>
  `<button type="button" class="round" ${data} aria-label="استمع" aria-pressed="${playing}">${ic(playing ? I.pause : I.play)}</button>`

function voicesHTML() {
  const chosen = store.get('adhan', 'haram')
  return ADHANS.map(({ k, n, s }) =>
    pick(
      `data-adhan="${k}"`,
      k === chosen,
      n,
      s,
      k === 'system' ? '' : listen(`data-try-adhan="${k}"`, ADH_PLAY === k),
    ),
  ).join('')
}

function paintVoices() {
  const box = $('#adhVoices')
  if (!box) return
  box.innerHTML = voicesHTML()
  for (const row of box.querySelectorAll<HTMLElement>('[data-adhan]'))
    row.addEventListener('click', () => {
      store.set('adhan', row.dataset.adhan)
      paintVoices()
    })
  for (const trial of box.querySelectorAll<HTMLElement>('[data-try-adhan]'))
    trial.addEventListener('click', () => void adhanPreview(trial.dataset.tryAdhan!))
}

const modes = () => store.get<Record<string, AdhanMode> | null>('adhMode', null) ?? {}

function modeLine() {
  const other = Object.keys(ADM_K).filter(k => ['notify', 'off'].includes(modes()[k])).length
  return other ? `اخترت لـ ${other} ${other > 1 ? 'صلوات' : 'صلاة'}` : 'الأذان لكل الصلوات'
}

const modesHTML = () => `<details class="fold"><summary><span class="ico">${ic(I.bell)}</span>
  <span class="grow"><b>الأذان لكل صلاة</b><small id="admLine">${modeLine()}</small></span></summary><div class="foldbody">
  <p class="ref">اختر لكل صلاة: الأذان، أو تنبيهًا عاديًا بلا أذان، أو بدون. والجمعة لها اختيارها، فإن كنت في المسجد وقتها اجعلها «بدون».</p>
  ${Object.entries(ADM_K)
    .map(([k, n]) => {
      const mode = Object.hasOwn(ADM_N, modes()[k] ?? '') ? modes()[k] : 'adhan'
      const buttons = Object.entries(ADM_N).map(
        ([m, name]) =>
          `<button type="button" data-mode-of="${k}" data-adm="${m}" aria-pressed="${m === mode}">${name}</button>`,
      )
      return `<h3>${n}</h3><div class="seg">${buttons.join('')}</div>`
    })
    .join('')}</div></details>`

function wireModes() {
  for (const button of $$('[data-mode-of]'))
    button.addEventListener('click', () => {
      store.set('adhMode', { ...modes(), [button.dataset.modeOf!]: button.dataset.adm })
      for (const each of button.parentElement!.children)
        each.setAttribute('aria-pressed', String(each === button))
      $('#admLine')!.textContent = modeLine()
    })
}

const adhan: Group = {
  title: 'صوت الأذان',
  icon: 'bell',
  html: () => `<div class="card line"><span class="ico">${ic(I.bell)}</span><span class="grow"><b>الأذان عند دخول الوقت</b><small>تنبيه بصوت المؤذن الذي تختاره</small></span></div>
    <div class="list" id="adhVoices" role="radiogroup" aria-label="صوت الأذان"></div>${modesHTML()}`,
  wire() {
    paintVoices()
    onVoices(paintVoices)
    wireModes()
  },
}

const notifications: Group = {
  title: 'التنبيهات',
  icon: 'bell',
  html: () =>
    `<div class="list">${NOTIFS.map(
      ({
        k,
        n,
        d,
        i,
        c,
      }) => `<div class="row"><span class="ico ${c && `t-${c}`}">${ic(I[i])}</span><span class="grow"><b>${n}</b><small>${d}</small></span>
      <button type="button" class="sw" role="switch" data-notif="${k}" aria-label="${n}" aria-checked="${notifs()[k]}"></button></div>`,
    ).join('')}</div>`,
  wire() {
    for (const sw of $$('[data-notif]'))
      sw.addEventListener('click', () => {
        const all = notifs()
        const on = !all[sw.dataset.notif!]
        store.set('notifs', { ...all, [sw.dataset.notif!]: on })
        sw.setAttribute('aria-checked', String(on))
      })
  },
}

let trial: HTMLAudioElement | undefined

/** Plays a short sound, or pauses it when it is the one playing. */
function tryOut(file: string) {
  trial ??= new Audio()
  const same = trial.src.endsWith(file) && !trial.paused
  if (same) return trial.pause()
  trial.src = `audio/wake/${file}`
  trial.play().catch(() => {})
}

const choose = (key: string, value: string, rows: HTMLElement[], chosen: HTMLElement) => {
  store.set(key, value)
  for (const row of rows) row.setAttribute('aria-checked', String(row === chosen))
}

const fajrWake = () => Number(store.get<unknown>('fajrWake', 0)) || 0

const WAKES: [number, string][] = [
  [0, 'بلا'],
  [45, 'قبله بـ 45 دقيقة'],
  [30, 'بـ 30 دقيقة'],
  [15, 'بـ 15 دقيقة'],
]

const reminders: Group = {
  title: 'صوت التذكيرات',
  icon: 'bell',
  html: () => `<div class="card"><p class="ref">الأذان يأتي دائمًا بصوت المؤذن الذي اخترته. أما الأذكار والتذكيرات فبصوت طبيعي قصير تختاره، أو بلا صوت</p>
    ${Object.entries(N_SOUNDS)
      .map(([k, n]) =>
        pick(
          `data-tone="${k}"`,
          k === remTone(),
          n,
          '',
          TONE_SND.includes(k) ? listen(`data-try="tone_${k}.mp3"`) : '',
        ),
      )
      .join('')}</div>
    <div class="card"><b>منبّه الفجر</b><p class="ref">تنبيه يوقظك قبل أذان الفجر بصوت تختاره. اترك الهاتف على وضع الصوت</p>
    <div class="seg" data-key="fajrWake">${WAKES.map(([m, n]) => `<button type="button" data-value="${m}" aria-pressed="${m === fajrWake()}">${n}</button>`).join('')}</div>
    ${
      fajrWake()
        ? Object.entries(WAKE_SND)
            .map(([k, n]) =>
              pick(
                `data-wake="${k}"`,
                k === store.get('wakeSnd', 'voice'),
                n,
                '',
                listen(`data-try="wake_${k}.mp3"`),
              ),
            )
            .join('')
        : ''
    }</div>`,
  wire() {
    const tones = $$('[data-tone]')
    for (const row of tones)
      row.addEventListener('click', () => {
        choose('nSound', row.dataset.tone!, tones, row)
        if (TONE_SND.includes(row.dataset.tone!)) tryOut(`tone_${row.dataset.tone}.mp3`)
      })
    const wakes = $$('[data-wake]')
    for (const row of wakes)
      row.addEventListener('click', () => choose('wakeSnd', row.dataset.wake!, wakes, row))
    for (const button of $$('#main [data-try]'))
      button.addEventListener('click', () => tryOut(button.dataset.try!))
  },
}

export const soundGroups = [adhan, notifications, reminders]
