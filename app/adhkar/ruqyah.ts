/** The ruqyah: a whole recording to listen to, and its passages and duas to read. */
import './dhikr.css'
import './ruqyah.css'
import { npButtons, npShow, npState } from '../listening/nowplaying'
import { players, silence } from '../listening/players'
import { NET_FAIL } from '../listening/retry'
import { RECITERS } from '../listening/voices'
import { Q, whenQuran } from '../quran/model'
import { LOADING, onPress } from '../runtime/controls'
import { RUQYAH } from '../runtime/hosts'
import { I, ic } from '../runtime/icons'
import type { View } from '../runtime/router'
import { keep, toast } from '../runtime/sheet'
import { store } from '../runtime/store'
import { $, $$, pad } from '../runtime/text'
import { entryBody } from './body'
import { duaCard, sourced } from './duacard'
import { RUQYAH_DUAS, RUQYAH_PASSAGES } from './texts/ruqyah'

/** The recordings: whose it is, and its file in the archive. */
const RUQ = [
  { key: 'afasy', stem: '085' },
  { key: 'sudais', stem: '098' },
  { key: 'ghamdi', stem: '012' },
  { key: 'ajmi', stem: '014' },
  { key: 'muaiqly', stem: '049' },
]

/** The ruqyah's own player. It plays on when its screen is left. */
let rqA: HTMLAudioElement
let rqOn = false

const rqCur = () => RUQ.find(({ key }) => key === store.get<unknown>('ruqRec', '')) ?? RUQ[0]

const rqFmt = (seconds: number) => `${Math.floor(seconds / 60)}:${pad(Math.floor(seconds % 60))}`

/** A length is shown only once the recording has told it. */
function timeLine(at: number, length: number) {
  if (at) return length ? `${rqFmt(at)} / ${rqFmt(length)}` : rqFmt(at)
  return length >= 60 ? `نحو ${Math.round(length / 60)} دقيقة` : RECITERS[rqCur().key].n
}

function rqPaint() {
  const button = $('#rqPlay')
  if (!button) return
  if (button.dataset.on !== String(rqOn)) {
    button.dataset.on = String(rqOn)
    button.ariaLabel = rqOn ? 'إيقاف مؤقت' : 'تشغيل'
    button.innerHTML = ic(rqOn ? I.pause : I.play)
  }
  for (const chip of $$('[data-reciter]')) chip.ariaPressed = String(chip.dataset.reciter === rqCur().key)
  const length = Number.isFinite(rqA.duration) ? rqA.duration : 0
  $('#rqTime')!.textContent = timeLine(rqA.currentTime, length)
  $('#rqLine')!.style.width = `${length && (100 * rqA.currentTime) / length}%`
}

function rqStop() {
  if (rqOn) npState('paused')
  rqOn = false
  rqA.pause()
  rqPaint()
}

function failed(note: string) {
  if (rqOn) toast(note)
  rqStop()
}

/** Starts the chosen recording where it was left, or pauses it. */
function rqPlay() {
  if (rqOn) return rqStop()
  silence('quran', 'radio')
  const { key, stem } = rqCur()
  const address = `${RUQYAH}/${stem}.mp3`
  // an element that has failed tries again only with a fresh source
  if (rqA.src !== address || rqA.error) rqA.src = address
  rqOn = true
  rqPaint()
  rqA.play().catch(error => error.name === 'AbortError' || failed(NET_FAIL))
  npShow('الرقية الشرعية', RECITERS[key].n)
  npState('playing')
  npButtons({ play: () => rqOn || rqPlay(), pause: rqStop, stop: rqStop })
}

function choose(key: string) {
  if (key === rqCur().key) return
  const wasOn = rqOn
  rqStop()
  // an empty source would raise an error, and that would stop the next recording
  rqA.removeAttribute('src')
  rqA.load()
  keep('ruqRec', key)
  if (wasOn) rqPlay()
  else rqPaint()
}

function start() {
  rqA = Object.assign(new Audio(), { preload: 'none', ontimeupdate: rqPaint, ondurationchange: rqPaint })
  rqA.onerror = () => failed('تعذّر تشغيل الرقية الآن، حاول بعد قليل')
  rqA.onended = () => {
    rqA.currentTime = 0
    rqStop()
  }
  players.ruqyah = { on: () => rqOn, stop: rqStop }
}

const chip = ({ key }: (typeof RUQ)[number]) =>
  `<button type="button" class="chip" data-reciter="${key}">${RECITERS[key].n}</button>`

const rqHTML = () => `<div class="card tint listen">
  <header><button type="button" id="rqPlay"></button>
    <span class="grow"><b>استمع إلى الرقية الشرعية</b><span class="ref" id="rqTime"></span></span></header>
  <span class="progress"><i id="rqLine"></i></span>
  <h3 id="rqWho">القارئ</h3><div class="chips" role="group" aria-labelledby="rqWho">${RUQ.map(chip).join('')}</div>
  <p class="ref">آيات الرقية وأذكارها كاملة بصوت القارئ. تحتاج إلى اتصال بالإنترنت، وتستمر والشاشة مغلقة.</p></div>`

export const ruqyah: View = {
  root: 'in-dhikr in-ruqyah',
  title: () => 'الرقية الشرعية',
  start,
  render: () => `${rqHTML()}<h2 class="sec">نص الرقية</h2>
    ${Q ? RUQYAH_PASSAGES.map(passage => sourced(entryBody(passage), passage.r)).join('') : LOADING}
    <h2 class="sec">من السنة</h2>${RUQYAH_DUAS.map(dua => duaCard(dua)).join('')}`,
  after() {
    whenQuran('ruqyah')
    rqPaint()
    onPress('#main', { '#rqPlay': rqPlay, '[data-reciter]': ({ dataset }) => choose(dataset.reciter!) })
  },
}
