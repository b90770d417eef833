/** The ruqyah: a whole recording to listen to, and its passages and duas to read. */
import './dhikr.css'
import './ruqyah.css'
import { waiting } from '../listening/element'
import { announce } from '../listening/mediakeys'
import { onPlayback, type Steered, tellPlayback } from '../listening/players'
import { Recording } from '../listening/recording'
import { NET_FAIL } from '../listening/retry'
import { paintKey, playKey } from '../listening/transport'
import { RECITERS } from '../listening/voices'
import { Q, whenQuran } from '../quran/model'
import { LOADING, onPress } from '../runtime/controls'
import { RUQYAH } from '../runtime/hosts'
import type { View } from '../runtime/router'
import { keep, toast } from '../runtime/sheet'
import { store } from '../runtime/store'
import { $, $$, pad } from '../runtime/text'
import { entryBody } from './body'
import { duaCard, sourced } from './duacard'
import { RUQYAH_DUAS, RUQYAH_PASSAGES } from './texts/ruqyah'

/** The recordings: whose it is, by the one list that tells it, and its file in the archive. */
const RUQ = [
  { key: 'afasy', stem: '085' },
  { key: 'sudais', stem: '098' },
  { key: 'ghamdi', stem: '012' },
  { key: 'ajmi', stem: '014' },
  { key: 'muaiqly', stem: '049' },
]

/** The ruqyah's own player. It plays on when its screen is left. */
let recording: Recording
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
  paintKey(button, rqOn, waiting(recording.element))
  button.ariaLabel = button.title = rqOn ? 'إيقاف مؤقت' : 'تشغيل'
  for (const chip of $$('[data-reciter]')) chip.ariaPressed = String(chip.dataset.reciter === rqCur().key)
  const { at, length } = recording
  $('#rqTime')!.textContent = timeLine(at, length)
  $('#rqLine')!.style.width = `${length && (100 * at) / length}%`
}

function rqStop() {
  if (!rqOn) return
  rqOn = false
  recording.pause()
  tellPlayback()
}

const player: Steered = {
  get element() {
    return recording.element
  },
  lasting: true,
  on: () => rqOn || (recording.loaded && recording.at > 0),
  sounds: () => rqOn,
  pause: rqStop,
  play: () => rqOn || rqPlay(),
  stop() {
    rqStop()
    recording.leave()
    tellPlayback()
  },
  about: () => ['الرقية الشرعية', RECITERS[rqCur().key].n],
}

/** The reciter whose recording is in use. */
let voice = ''

/** Starts the chosen recording where it was left, or pauses it. */
function rqPlay() {
  if (rqOn) return rqStop()
  const { key, stem } = rqCur()
  rqOn = true
  if (voice === key && recording.loaded) recording.resume()
  else recording.play(player, `${RUQYAH}/${stem}.mp3`, voice === key ? recording.from : 0)
  voice = key
  announce(player, ...player.about!())
}

function choose(key: string) {
  if (key === rqCur().key) return
  const wasOn = rqOn
  rqStop()
  recording.leave()
  recording.from = 0
  keep('ruqRec', key)
  if (wasOn) rqPlay()
  else rqPaint()
}

function start() {
  recording = new Recording(why => {
    if (!recording.retries) rqStop()
    toast(why === 'missing' ? 'تعذّر تشغيل الرقية الآن، حاول بعد قليل' : NET_FAIL)
  })
  const { element } = recording
  for (const event of ['timeupdate', 'durationchange']) element.addEventListener(event, rqPaint)
  element.addEventListener('ended', () => {
    recording.from = element.currentTime = 0
    rqStop()
  })
  onPlayback.push(rqPaint)
}

const chip = ({ key }: (typeof RUQ)[number]) =>
  `<button type="button" class="chip" data-reciter="${key}">${RECITERS[key].n}</button>`

const rqHTML = () => `<div class="card tint listen">
  <header>${playKey('تشغيل', 'id="rqPlay"')}
    <span class="grow"><b>استمع إلى الرقية الشرعية</b><span class="ref" id="rqTime"></span></span></header>
  <span class="progress"><i id="rqLine"></i></span>
  <h3 id="rqWho">القارئ</h3><div class="chips" role="group" aria-labelledby="rqWho">${RUQ.map(chip).join('')}</div>
  <p class="ref">آيات الرقية وأذكارها كاملة بصوت القارئ. تحتاج إلى اتصال بالإنترنت، وتستمر والشاشة مغلقة.</p></div>`

export const ruqyah: View = {
  root: 'in-dhikr in-ruqyah in-transport',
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
