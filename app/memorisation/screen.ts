/** Reciting from memory: the covered page between its bar and its dock. */
import '../quran/reader/typed.css'
import './screen.css'
import './slips.css'
import { asrCan, asrPromo } from '../asr/offer'
import { Q, sName, whenQuran } from '../quran/model'
import { LOADING, type Markup, onPress } from '../runtime/controls'
import { back } from '../runtime/frame'
import { I, ic } from '../runtime/icons'
import { painted } from '../runtime/load'
import { cur, onShow, RD_BACK, show, stack, type View } from '../runtime/router'
import { keep } from '../runtime/sheet'
import { $ } from '../runtime/text'
import { hint, hzFit, hzOnPage, hzPaint, hzSay, hzShow, showHeard, wireGestures } from './covered'
import { watch } from './follow'
import { hzErrOpen, panelHTML, panelOpen, wirePanel } from './mistakes'
import { hzSetSheet } from './options'
import { HZ, hzBuild, hzData } from './passage'
import { hzBusy, hzFail, hzStart, hzStop, NO_EAR, onScreen, stopWhenDisturbed } from './session'
import { mutData } from './similar'
import { HZJ } from './tajweed'

const READY = 'اضغط الميكروفون واقرأ من حفظك'
const ARROW = '<path d="M5 12h14M13 6l6 6-6 6"/>'

const topBar = () => `<div class="hztop">
  <button type="button" class="round" id="hzBack" aria-label="رجوع">${ic(ARROW)}</button>
  <button type="button" class="hzname" id="hzSura" data-options>سورة ${sName(HZ.W[0].s)}</button>
  <button type="button" class="hzname" id="hzPageNo" data-options>صفحة ${HZ.pg}</button>
  <button type="button" class="round" id="hzSet" data-options aria-label="إعدادات التسميع">${ic(I.gear)}</button></div>`

const tool = (id: string, icon: string, name: string, more: Markup = '') =>
  `<button type="button" class="hztool" id="${id}">${ic(icon)}<span>${name}</span>${more}</button>`

const dock = () => `<div class="hzdock">
  <bdi id="hzCount" dir="ltr" title="الكلمات التي قرأتها من كلمات التسميع"></bdi>
  <div class="hzlines"><p id="hzMsg" role="status">${READY}</p>
    <p id="hzHeard" dir="rtl" data-ar aria-hidden="true"></p><p id="hzGlanced" class="unseen q" role="status"></p></div>
  <div class="hztools">${tool('hzEye', '@eye', 'النص')}${tool('hzHint', I.awake, 'تلميح')}
    <button type="button" class="hzmic idle" id="hzMic" aria-label="ابدأ التسميع">${ic(I.mic)}</button>
    ${tool('hzAgain', '@again', 'من جديد')}${tool('hzMine', I.list, 'أخطائي', '<b id="hzBadge" hidden></b>')}</div></div>`

function leave() {
  if (stack.length || RD_BACK) back()
  else void show('mushaf', undefined, false)
}

function switchText(button: HTMLElement) {
  keep('hzShow', !hzShow())
  button.ariaPressed = String(hzShow())
  hzPaint()
}

function startOver() {
  hzStop()
  hzErrOpen(false)
  hzBuild()
  hzPaint()
  showHeard([])
  void ready()
}

/** What the microphone can do is said before it is pressed. */
async function ready() {
  hzSay(READY)
  const can = await asrCan()
  const mic = $('#hzMic')
  if (!mic || hzBusy()) return
  mic.classList.toggle('deaf', !can)
  if (!can) hzSay(NO_EAR)
}

/** The words get their places and their rules, unless the recitation has begun without them. */
async function bringPageData() {
  if (hzOnPage() && HZJ) return
  // megabytes, which would hold up the screen itself
  await painted()
  await Promise.all([hzData(), mutData()])
  if (cur !== 'hifz' || HZ.on || HZ.i) return
  hzBuild()
  hzPaint()
}

let sizes: ResizeObserver
let offer: ReturnType<typeof setTimeout>

/** The memorisation screen. Every drawing of it begins a new recitation. */
export const HIFZ_VIEW: View = {
  root: 'in-hifz in-typed in-slips',
  tab: 'mushaf',
  title: () => 'التسميع',
  start() {
    watch(onScreen)
    stopWhenDisturbed()
    sizes = new ResizeObserver(hzFit)
    onShow(() => {
      hzStop()
      sizes.disconnect()
      clearTimeout(offer)
    })
  },
  render() {
    if (!Q) return LOADING
    hzBuild()
    return `<div class="hifz"><h1 class="unseen">التسميع</h1>${topBar()}
      <div class="hzroom"><div id="hzStage" hidden><div class="mp" id="hzPage"></div></div><div id="hzText"></div></div>
      ${dock()}${panelHTML()}</div>`
  },
  after() {
    if (!whenQuran('hifz')) return
    hzPaint()
    void ready()
    void bringPageData()
    sizes.observe($('#hzStage')!)
    offer = setTimeout(() => hzBusy() || asrPromo(), 700)
    $('#hzEye')!.ariaPressed = String(hzShow())
    onPress('#main', {
      '#hzBack': leave,
      '[data-options]': hzSetSheet,
      '#hzEye': switchText,
      '#hzHint': (_, press) => hint(press),
      '#hzMic': () => (hzBusy() ? hzFail('توقّف التسميع') : hzStart()),
      '#hzAgain': startOver,
      '#hzMine': () => hzErrOpen(true),
    })
    wireGestures($('.hzroom')!)
    wirePanel()
  },
  back() {
    const open = panelOpen()
    hzErrOpen(false)
    return open
  },
}
