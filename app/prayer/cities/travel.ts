/** The times follow the user on a journey, and a card on the home screen says so. */

import './travel.css'
import { withTexts, withTowns } from '../../layers/load'
import { layerShown } from '../../runtime/guard'
import { I, ic } from '../../runtime/icons'
import { afterHook, cur, refresh, TABS } from '../../runtime/router'
import { sheetOpen, toast } from '../../runtime/sheet'
import { store } from '../../runtime/store'
import { storedNumber, storedRecord } from '../../runtime/stored'
import { $ } from '../../runtime/text'
import { cityChosen, onJourney } from '../city'
import { city, setCity } from '../clock'
import { tellTraveller } from './ask'
import { cityName, isPoint, kmBetween, type Point, pointOf } from './geo'

const MINUTE = 60_000
/** In metres. A rougher position, as the network's address gives, may lie in another city or country. */
const ROUGH = 15_000

/** The platform's word on the location permission; nothing where it gives none. */
async function permission() {
  try {
    const { state } = await navigator.permissions.query({ name: 'geolocation' })
    // The desktop program grants it without asking anybody: there only the user's own yes counts.
    return state === 'granted' && window.desk && !store.get('geoOK', false) ? 'prompt' : state
  } catch {
    return undefined
  }
}

function position() {
  return new Promise<GeolocationPosition | undefined>(done =>
    navigator.geolocation.getCurrentPosition(done, () => done(undefined), {
      timeout: 15_000,
      maximumAge: 10 * MINUTE,
    }),
  )
}

/** Moves the city to the device when it is clearly elsewhere. Never asks for the permission. */
async function travelCheck(force = false) {
  if (!navigator.geolocation) return
  if (!force && Date.now() - storedNumber('trvAt') < 15 * MINUTE) return
  const state = await permission()
  if (state ? state !== 'granted' : !store.get('geoOK', false)) return
  store.set('trvAt', Date.now())
  const here = await position()
  if (!here) return
  store.set('geoOK', true)
  if (here.coords.accuracy < ROUGH) await arrive(pointOf(here))
}

async function arrive(here: Point) {
  const far = kmBetween(city, here)
  if (!city.gps && far < 30) return
  const home = homePoint(here)
  const moved = far > 15
  if (moved) {
    const { gpsPlace } = await withTowns(import('./cities'))
    setCity(gpsPlace(here.lat, here.lng), -1)
    toast(`مواقيت الصلاة الآن حسب ${cityName(city)}`)
  }
  const travels = kmBetween(home, here) >= 80
  const changed = travels !== !!store.get('travel', null)
  if (changed) store.set('travel', travels ? { at: Date.now() } : null)
  if ((moved || changed) && TABS.includes(cur)) refresh()
}

/** The city chosen before the first journey. Who never chose one is at home where he is. */
function homePoint(here: Point): Point {
  const kept = storedRecord('homeLoc')
  if (isPoint(kept)) return kept
  const { lat, lng } = cityChosen() ? city : here
  store.set('homeLoc', { lat, lng })
  return { lat, lng }
}

/** Asks once, on a later launch, whether the times may follow the user. */
async function geoAsk() {
  const settled = store.get('geoOK', false) || store.get('geoAsked', false)
  if (!navigator.geolocation || settled || layerShown('onboarding') || sheetOpen()) return
  const launches = storedNumber('geoOpens') + 1
  store.set('geoOpens', launches)
  if (launches < 2) return
  const state = await permission()
  if (state === 'granted') {
    store.set('geoOK', true)
    void travelCheck(true)
  } else if (state !== 'denied') {
    // nobody asked for it: a failure is no news, and the next launch tries again
    const sheets = await withTexts(import('./travel-sheets')).catch(() => undefined)
    if (!sheets || sheetOpen()) return
    store.set('geoAsked', true)
    sheets.askSheet(allowed)
  }
}

async function allowed() {
  if (!(await position())) return
  store.set('geoOK', true)
  store.set('trvAt', 0)
  void travelCheck(true)
}

const travelCard = () =>
  onJourney()
    ? `<div class="card travelcard"><span class="ico">${ic(I.plane)}</span>
        <span class="grow"><b>أنت على سفر</b><small>مواقيتك الآن حسب مكانك الجديد</small></span>
        <span class="acts"><button type="button" class="btn soft" id="trvPray">صلاة المسافر</button>
          <button type="button" class="link" id="trvHome">لست مسافرًا</button></span></div>`
    : ''

/** After each drawing of the home screen. */
function trvHook() {
  void travelCheck()
  const card = travelCard()
  if (!card || $('#main .travelcard')) return
  const prayer = $('#main .view > .mprayer')
  if (prayer) prayer.insertAdjacentHTML('afterend', card)
  else ($('#main .view') ?? $('#main'))?.insertAdjacentHTML('afterbegin', card)
  $('#trvPray')!.addEventListener('click', tellTraveller)
  $('#trvHome')!.addEventListener('click', () => {
    store.set('homeLoc', { lat: city.lat, lng: city.lng })
    store.set('travel', null)
    $('#main .travelcard')!.remove()
    toast('حسنًا، هذا مكانك الآن')
  })
}

export function start() {
  setTimeout(travelCheck, 2500, true)
  setTimeout(geoAsk, 6000)
  document.addEventListener('visibilitychange', () => {
    if (!document.hidden) setTimeout(travelCheck, 1200)
  })
  afterHook('today', trvHook)
}
