/** The mosques around the user, from the open map's data, asked for only on request. */
import { ONWARD } from '../runtime/controls'
import './mosques.css'
import { MAPS, OVERPASS } from '../runtime/hosts'
import { I, ic } from '../runtime/icons'
import type { View } from '../runtime/router'
import { $, esc } from '../runtime/text'
import { LANG } from '../runtime/translation/lang'
import { kmBetween, type Point } from './cities/geo'
import { findHere } from './cities/here'

type Mosque = Point & { name: string; far: number }
type Found = {
  lat?: number
  lon?: number
  center?: { lat: number; lon: number }
  tags?: Record<string, string>
}

/** Metres from one position to another. */
const geoDist = (lat1: number, lng1: number, lat2: number, lng2: number) =>
  kmBetween({ lat: lat1, lng: lng1 }, { lat: lat2, lng: lng2 }) * 1000

const mapsTo = (lat: number, lng: number) => `${MAPS}/dir/?api=1&destination=${lat},${lng}&travelmode=walking`
const mapsNear = () => `${MAPS}/search/${encodeURIComponent('مسجد')}`

const RADII = [3000, 8000]
/** A position that may be further off than this, in metres, tells no way to a mosque. */
const STREET = 300
/** So many ms all services together may take: a little more than one of them is given. */
const PATIENCE = 25_000
/** After so many ms without a word the next service is asked, too. */
const SILENCE = 5000

/** A service is asked for so many mosques at most, and doesn't give the nearest first. */
const MOST = 60

function queryFor(radius: number, { lat, lng }: Point) {
  const kind = '["amenity"="place_of_worship"]["religion"="muslim"]'
  const around = `(around:${radius},${lat},${lng});`
  return `[out:json][timeout:20];(node${kind}${around}way${kind}${around});out center ${MOST};`
}

async function askOne(host: string, query: string, signal: AbortSignal): Promise<Found[]> {
  const answer = await fetch(host, {
    method: 'POST',
    headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
    body: `data=${encodeURIComponent(query)}`,
    signal,
  })
  const { elements, remark } = await answer.json()
  // out of time it answers all the same, with what it had found by then and a remark
  if (answer.ok && elements && (elements.length || !remark)) return elements
  throw new Error(remark ?? answer.statusText)
}

/** One service after the other; the first that answers is believed. */
async function ask(query: string) {
  const signal = AbortSignal.timeout(PATIENCE)
  const asked: Promise<Found[]>[] = []
  for (const host of OVERPASS) {
    asked.push(askOne(host, query, signal))
    const silent = new Promise<undefined>(done => setTimeout(done, SILENCE))
    const found = await Promise.race([Promise.any(asked).catch(() => undefined), silent])
    if (found) return found
  }
  return Promise.any(asked)
}

/** In a large city a service leaves out any of the others, also the nearest: there it is asked for a closer round. */
async function around(here: Point, radius: number): Promise<Found[]> {
  const found = await ask(queryFor(radius, here))
  const nearer = found.length < MOST || radius < STREET ? [] : await around(here, Math.round(radius / 3))
  return nearer.length ? nearer : found
}

/** The 15 nearest, within 3 km or else within 8. */
async function search(here: Point): Promise<Mosque[]> {
  for (const radius of RADII) {
    const found = await around(here, radius)
    if (!found.length) continue
    return found
      .flatMap(({ lat, lon, center, tags = {} }) => {
        const at = { lat: lat ?? center?.lat, lng: lon ?? center?.lon }
        if (typeof at.lat !== 'number' || typeof at.lng !== 'number') return []
        const name = tags[`name:${LANG}`] ?? tags.name ?? tags['name:ar'] ?? ''
        return [{ lat: at.lat, lng: at.lng, name, far: geoDist(here.lat, here.lng, at.lat, at.lng) }]
      })
      .sort((a, b) => a.far - b.far)
      .slice(0, 15)
  }
  return []
}

/** Number and unit of the distance, and the minutes on foot. */
function wayTo(metres: number) {
  const minutes = Math.max(1, Math.round(metres / 80))
  return metres >= 1000
    ? [(metres / 1000).toFixed(1), 'كيلومتر', minutes]
    : [Math.round(metres / 10) * 10, 'متر', minutes]
}

function row({ lat, lng, name, far }: Mosque, known: boolean) {
  const [number, unit, minutes] = wayTo(far)
  const way = `<small><span>${number}</span> <span>${unit}</span> · <span>${minutes}</span> <span>دقائق مشيًا</span></small>`
  return `<a class="row" href="${mapsTo(lat, lng)}" target="_blank" rel="noopener">
    <span class="ico t-leaf">${ic(I.mosque)}</span>
    <span class="grow"><b${name && ' data-ar'}>${esc(name) || 'مسجد'}</b>${known ? way : ''}</span>
    ${ONWARD}
  </a>`
}

const NO_PLACE = 'تعذّر تحديد موقعك، فاسمح للتطبيق بالموقع أو افتح الخريطة'
const NO_ANSWER = 'تعذّر البحث الآن، فتأكد من الإنترنت أو افتح الخريطة'
const ROUGHLY = 'موقعك معروف بالتقريب، فهذه مساجد منطقتك دون مسافاتها'
const NONE = 'لم نجد مساجد مسجّلة قريبة منك، فافتح الخريطة'

async function find() {
  const [status, list] = [$('#msqSt')!, $('#msqL')!]
  const button = $<HTMLButtonElement>('#msqGo')!
  const say = (text: string) => (status.textContent = text)
  button.disabled = true
  try {
    say('جارٍ تحديد موقعك…')
    const here = await findHere({ enableHighAccuracy: true, timeout: 12_000, maximumAge: 300_000 })
    // what lies around there would be no nearer to the user than others
    if (!here || here.rough > RADII[1]) return say(NO_PLACE)
    say('نبحث عن المساجد القريبة منك…')
    const near = await search({ lat: round3(here.lat), lng: round3(here.lng) })
    if (!near.length) return say(NONE)
    const known = here.rough <= STREET
    say('')
    button.hidden = true
    const rows = near.map(mosque => row(mosque, known)).join('')
    list.innerHTML = `${known ? '' : `<p class="ref">${ROUGHLY}</p>`}<div class="list">${rows}</div>`
  } catch {
    say(NO_ANSWER)
  } finally {
    button.disabled = false
  }
}

/** About a hundred metres: all that the search needs to know. */
const round3 = (degrees: number) => Math.round(degrees * 1000) / 1000

export const mosques: View = {
  root: 'in-mosques',
  title: () => 'المساجد القريبة',
  render: () => `<div class="card nothing finder">
      <span class="ico t-leaf">${ic(I.mosque)}</span>
      <h2>أقرب مسجد إليك</h2>
      <p id="msqSt" role="status">نستعمل موقعك لهذا البحث فقط، ولا نحفظه.</p>
      <button type="button" class="btn" id="msqGo">ابحث عن المساجد حولي</button>
    </div>
    <div id="msqL"></div>
    <p class="mapslink"><a class="btn soft" href="${mapsNear()}" target="_blank" rel="noopener">افتح الخريطة</a></p>`,
  after: () => $('#msqGo')!.addEventListener('click', find),
}
