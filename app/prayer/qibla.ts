/** The direction of the Kaaba from the chosen city, on a dial that follows the device's compass. */
import './qibla.css'
import { I, ic } from '../runtime/icons'
import { cur, type View } from '../runtime/router'
import { $, esc, vib } from '../runtime/text'
import { askCity } from './cities/ask'
import { cityName, KAABA, toKaaba } from './cities/geo'
import { NOT_FOUND } from './cities/here'
import { city, cityMoment, doubtful } from './clock'

const RAD = Math.PI / 180

const turn = (angle: number) => ((angle % 360) + 360) % 360
/** The shorter way from one heading to another, -180 to 180. */
const apart = (from: number, to: number) => turn(to - from + 180) - 180

/** Degrees from north, clockwise. */
export function qiblaBearing() {
  const [from, to] = [city.lat * RAD, KAABA.lat * RAD]
  const east = (KAABA.lng - city.lng) * RAD
  const y = Math.sin(east) * Math.cos(to)
  const x = Math.cos(from) * Math.sin(to) - Math.sin(from) * Math.cos(to) * Math.cos(east)
  return turn(Math.atan2(y, x) / RAD)
}

const DIRECTIONS = [
  'ناحية الشمال',
  'ناحية الشمال الشرقي',
  'ناحية الشرق',
  'ناحية الجنوب الشرقي',
  'ناحية الجنوب',
  'ناحية الجنوب الغربي',
  'ناحية الغرب',
  'ناحية الشمال الغربي',
]
/** The point of the compass nearest to a bearing. */
export const dirName = (bearing: number) => DIRECTIONS[Math.round(bearing / 45) % 8]

/** The list has one point for all of Makkah, at the Kaaba itself: from there it has no direction. */
const atKaaba = () => !city.gps && toKaaba(city) < 1

/** How rough, in metres, a stored position counts that doesn't tell. */
const UNKNOWN = 15_000

/** Near the Kaaba a rough position may lie on its other side. */
const tooRough = () => !!city.gps && (city.rough ?? UNKNOWN) / 1000 > toKaaba(city) / 10

/** Whether the way there has a direction that can be shown: Riyadh's would turn Jeddah away from the Kaaba. */
const qiblaKnown = () => !doubtful() && !atKaaba() && !tooRough()

const CHOOSE = 'اختر مدينتك'

const ROUGHLY = 'موقعك معروف بالتقريب'

/** So many km round the Kaaba are Makkah; from Taif or Jeddah the list's own point has a direction that holds. */
const IN_MAKKAH = 40

/** The direction in a few words. */
export function qiblaLine() {
  if (doubtful()) return CHOOSE
  if (atKaaba()) return 'أنت في مكة المكرمة'
  const bearing = qiblaBearing()
  return tooRough() ? ROUGHLY : `${Math.round(bearing)}° ${dirName(bearing)}`
}

function ticks() {
  const lines = Array.from({ length: 72 }, (_, i) => {
    const [kind, length] = i % 18 === 0 ? ['main', 13] : i % 6 === 0 ? ['mid', 10] : ['', 6]
    return `<path class="${kind}" d="M150 14v${length}" transform="rotate(${i * 5} 150 150)"/>`
  })
  return `<g class="ticks">${lines.join('')}</g>`
}

/** From north round to the qibla. */
function arc(bearing: number) {
  const at = (angle: number) =>
    `${(150 + 74 * Math.sin(angle * RAD)).toFixed(1)} ${(150 - 74 * Math.cos(angle * RAD)).toFixed(1)}`
  const way = apart(0, bearing)
  return `<path class="arc" d="M${at(0)}A74 74 0 0 ${way > 0 ? 1 : 0} ${at(way)}"/>`
}

function compass() {
  const bearing = qiblaBearing()
  const needle = !qiblaKnown()
    ? `<span class="kaaba centre">${ic(I.kaaba)}</span>`
    : `<div class="needle" style="rotate:${bearing.toFixed(1)}deg">
        <svg viewBox="0 0 300 300" aria-hidden="true"><path class="ray" d="M150 26l6 124a6 6 0 0 1-12 0z"/><path class="tail" d="M146 152l4 62 4-62z"/><circle class="hub" cx="150" cy="150" r="5"/></svg>
        <span class="kaaba" style="--b:${bearing.toFixed(1)}deg">${ic(I.kaaba)}</span>
      </div>`
  return `<div class="compass" id="qbC">
    <i class="top"></i>
    <div class="dial" id="qbD">
      <svg viewBox="0 0 300 300" aria-hidden="true"><circle class="face" cx="150" cy="150" r="146"/>${ticks()}${qiblaKnown() ? arc(bearing) : ''}</svg>
      <b class="n">ش</b><b class="s">ج</b><b class="e">ق</b><b class="w">غ</b>
      ${needle}
    </div>
  </div>`
}

function words() {
  if (doubtful())
    return `<p>مدينتك · نحسب بها مواقيت الصلاة والقبلة</p>
      <button type="button" class="btn" id="qbCity">${CHOOSE}</button>`
  if (atKaaba())
    return `<h2>أنت في مكة المكرمة</h2>
      <p>استقبل الكعبة من حيث أنت. ولترى اتجاهها بالدرجات اختر «موقعي الحالي» في قائمة المدن.</p>`
  if (tooRough())
    return `<h2>${ROUGHLY}</h2>
      <p>${
        toKaaba(city) < IN_MAKKAH
          ? 'أنت قريب من الكعبة، ولا يكفي هذا لمعرفة اتجاهها من مكانك. فاتّبع محراب أقرب مسجد، أو اسأل من حولك.'
          : NOT_FOUND
      }</p>`
  const bearing = qiblaBearing()
  return `<h2>${Math.round(bearing)}° من الشمال · ${dirName(bearing)}</h2>
    <p><span>${esc(cityName(city))}</span> <span class="arrow">←</span> <span>مكة المكرمة</span></p>`
}

const TURN = 'أدِر هاتفك حتى يشير السهم إلى الأعلى'
const NONE = 'البوصلة غير متاحة على هذا الجهاز، فاستعمل الاتجاه المكتوب'

type Heading = DeviceOrientationEvent & { webkitCompassHeading?: number; webkitCompassAccuracy?: number }
type Permission = { requestPermission?: () => Promise<string> }

/** What the platform says to our reading the compass; `press` where it wants to be asked by a press. */
async function allow() {
  const event = window.DeviceOrientationEvent as Permission | undefined
  try {
    return (await event?.requestPermission?.()) ?? 'granted'
  } catch {
    return 'press'
  }
}

/** Degrees from north that the device faces, where the event tells. */
function headingOf(e: Heading) {
  const own = e.webkitCompassHeading
  const heading = typeof own === 'number' ? own : e.absolute && e.alpha !== null ? 360 - e.alpha : undefined
  return heading === undefined ? undefined : turn(heading + (screen.orientation?.angle ?? 0))
}

function follow() {
  const [frame, dial, line, button] = ['#qbC', '#qbD', '#qbM', '#qbGo'].map(id => $(id)!)
  const kind = 'ondeviceorientationabsolute' in window ? 'deviceorientationabsolute' : 'deviceorientation'
  let heading: number | undefined
  let facing = false

  const say = (text: string) => {
    if (line.dataset.said !== text) line.textContent = line.dataset.said = text
  }
  const read = (event: Event) => {
    if (!dial.isConnected) return removeEventListener(kind, read)
    const e = event as Heading
    const now = headingOf(e)
    if (now === undefined) return
    button.hidden = true
    heading = heading === undefined ? now : heading + apart(heading, now) * 0.25
    dial.style.setProperty('--turn', `${-heading}deg`)
    const was = facing
    facing = Math.abs(apart(heading, qiblaBearing())) < 5
    frame.classList.toggle('facing', facing)
    if (facing && !was) vib(30)
    const accuracy = e.webkitCompassAccuracy ?? 0
    if (facing) say('أنت الآن باتجاه القبلة')
    else say(accuracy < 0 || accuracy > 30 ? 'حرّك هاتفك على شكل رقم 8 لضبط البوصلة' : TURN)
  }
  addEventListener(kind, read)

  const silent = () => heading === undefined && cur === 'qibla' && dial.isConnected
  setTimeout(async () => {
    if (!silent()) return
    const answer = await allow()
    button.hidden = answer !== 'press'
    if (answer !== 'press' && silent()) say(NONE)
  }, 1200)
  button.addEventListener('click', async () => {
    button.hidden = true
    if ((await allow()) === 'granted') setTimeout(() => silent() && say(NONE), 2000)
    else say(NONE)
  })
}

export const qibla: View = {
  root: 'in-qibla',
  title: () => 'القبلة',
  tab: 'prayer',
  moment: cityMoment,
  render: () => `<div class="card qibla">
    ${compass()}
    ${words()}
    <p class="ref" id="qbM" role="status"></p>
    <button type="button" class="btn" id="qbGo" hidden>شغّل البوصلة</button>
  </div>`,
  after: () => {
    $('#qbCity')?.addEventListener('click', () => askCity())
    if (qiblaKnown()) follow()
  },
}
