/** The prayer pause. Every display shows the call; the one with `main` in its address has the rest. */
import type { PauseInfo, Prayer } from '../../bridge/messages'
import { $ } from '../runtime/text'
import { playAdhan, stopAdhan } from './adhan'
import { clockText, DAY, MINUTE, minSec } from './next'
import { drawStars } from './stars'
import { came, dropUnread } from './unread'

const FARD = ['fajr', 'dhuhr', 'asr', 'maghrib', 'isha']
const NAMES: Record<string, string> = {
  fajr: 'الفجــر',
  dhuhr: 'الظهــر',
  asr: 'العصــر',
  maghrib: 'المغرب',
  isha: 'العشــاء',
}

type Place = { surah: number; ayat: number[]; name: string }

const AYAT: Place[] = [
  { surah: 2, ayat: [45], name: 'سورة البقرة' },
  { surah: 2, ayat: [238], name: 'سورة البقرة' },
  { surah: 20, ayat: [14], name: 'سورة طه' },
  { surah: 23, ayat: [1, 2], name: 'سورة المؤمنون' },
]
const FRIDAY: Place = { surah: 62, ayat: [9], name: 'سورة الجمعة' }

const RING = 282.7
const HOLD = 3000
const FAREWELL = 1600

const desk = window.desk!

const isJumuah = (p: Prayer) => p.n === 'الجمعة'

function showSky(key: string) {
  const picture = new Image()
  picture.onload = () => {
    const sky = $('#sky')!
    sky.style.backgroundImage = `url("${picture.src}")`
    sky.classList.add('on', key)
    $('#stars')!.hidden = true
  }
  picture.src = `bg/${key}.jpg`
}

function showCall({ p, city, last }: PauseInfo) {
  $('#name')!.textContent = isJumuah(p) ? 'الجمعــة' : (NAMES[p.k] ?? p.n)
  $('#when')!.textContent = clockText(p.at) + (city ? ` · ${city}` : '')
  if (last) $('#call')!.textContent = 'قبل أن يخرج الوقت'
}

/** The text comes from the Quran's own file; without it the pause has no ayah. */
async function showAyah(p: Prayer) {
  const turn = Math.floor(p.at / DAY) + Math.max(0, FARD.indexOf(p.k))
  const { surah, ayat, name } = isJumuah(p) ? FRIDAY : AYAT[turn % AYAT.length]
  const quran: { pages: [number, number, number, number, string][][] } = await (
    await fetch('../quran.json')
  ).json()
  const rows = quran.pages.flat().filter(([s, a]) => s === surah && ayat.includes(a))
  $('#ayah blockquote')!.textContent = rows.map(row => row[4]).join(' ')
  $('#ayah figcaption')!.textContent = name
  $('#ayah')!.classList.add('in')
}

/** The main process's time. It runs on when the computer's clock is set back, and leaps over a sleep. */
function clockOf(start: number) {
  const date = Date.now()
  const steady = performance.now()
  return () => start + Math.max(Date.now() - date, performance.now() - steady)
}

function countDown(info: PauseInfo) {
  const now = clockOf(info.now)
  const done = $<HTMLButtonElement>('#done')!
  const total = Math.max(1, info.until - info.start)
  const opensAt = info.p.at + info.prayedAfter * MINUTE
  const step = () => {
    const left = Math.max(0, info.until - now())
    $('#left')!.textContent = minSec(left)
    $('#arc')!.style.strokeDashoffset = String(RING * (1 - left / total))
    const wait = Math.ceil((opensAt - now()) / 1000)
    done.disabled = wait > 0
    done.textContent = `صليت، الحمد لله${wait > 0 ? ` · بعد ${minSec(wait * 1000)}` : ''}`
    if (left) return
    clearInterval(timer)
    void desk.invoke('pause:end')
  }
  const timer = setInterval(step, 500)
  step()
  done.onclick = () => {
    clearInterval(timer)
    stopAdhan()
    $('#amen')!.hidden = false
    $('main')!.inert = $('footer')!.inert = true
    setTimeout(() => desk.invoke('pause:done'), FAREWELL)
  }
}

function wireWays(info: PauseInfo) {
  const later = $('#later')!
  later.hidden = $('#hint')!.hidden = info.last
  later.onclick = () => {
    stopAdhan()
    void desk.invoke('pause:later')
  }
  const mute = $('#mute')!
  const quiet = () => {
    mute.style.visibility = 'hidden'
  }
  mute.onclick = () => {
    stopAdhan()
    quiet()
  }
  if (info.sound && !info.adhanPlayed) playAdhan(info.adhan, quiet, quiet)
  else quiet()
  wireHold($('#hold')!)
}

function wireHold(hold: HTMLElement) {
  let timer = 0
  const release = () => {
    clearTimeout(timer)
    hold.classList.remove('held')
  }
  const leave = () => {
    stopAdhan()
    void desk.invoke('pause:skip')
  }
  const press = () => {
    release()
    hold.classList.add('held')
    timer = window.setTimeout(leave, HOLD)
  }
  hold.onpointerdown = press
  hold.onpointerup = hold.onpointerleave = hold.onpointercancel = release
  hold.onkeydown = event => {
    if (![' ', 'Enter'].includes(event.key)) return
    event.preventDefault()
    if (!event.repeat) press()
  }
  hold.onkeyup = hold.onblur = release
  // the mouse counts its clicks, and the keys make none here: this one is a screen reader's, which can't hold
  hold.onclick = event => {
    if (!event.detail) leave()
  }
}

async function begin() {
  dropUnread()
  drawStars($<HTMLCanvasElement>('#stars')!)
  window.addEventListener('keydown', event => {
    if (event.key === 'Escape' || (event.key === 'F4' && event.altKey)) event.preventDefault()
  })
  const main = location.search.includes('main=1')
  document.body.classList.toggle('far', !main)
  const info = await desk.invoke('pause:info')
  if (!info) return
  showSky(info.p.k)
  showCall(info)
  if (!main) return
  $('#ayah')!.hidden = $('#ways')!.hidden = $('footer')!.hidden = false
  came()
  countDown(info)
  wireWays(info)
  await showAyah(info.p).catch(() => {})
}

void begin()
