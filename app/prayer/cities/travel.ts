/** The times follow the user on a journey, and a card on the home screen says so. */

import './travel.css'
import { withTexts, withTowns } from '../../layers/load'
import { layerShown } from '../../runtime/guard'
import { I, ic } from '../../runtime/icons'
import { afterHook } from '../../runtime/router'
import { sheetOpen, toast } from '../../runtime/sheet'
import { store } from '../../runtime/store'
import { storedNumber } from '../../runtime/stored'
import { $ } from '../../runtime/text'
import { cityChosen, foundIn, keepZone, lastHere, onJourney } from '../city'
import { city, doubtful, keepHere, ownZone, setCity } from '../clock'
import { tellTraveller } from './ask'
import { deviceZone } from './geo'
import { findHere, findUnseen, type Here, NOT_FOUND, tellCity } from './here'
import { isAway, keepHome, liveHere, travelsHere } from './home'
import { nearKaaba, whatChanges } from './moved'

const MINUTE = 60_000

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

/**
 * Who is home again has his city again, and is no traveller any more. On another journey to the same country he may be
 * elsewhere in it, and is asked.
 */
function comeHome() {
  const back = cityChosen() && doubtful() && lastHere()
  if (!back || isAway(back[0])) return
  store.set('travel', null)
  setCity(...back)
  tellCity()
}

/**
 * Once the device has the zone of the user's city, that zone is kept, and the next one tells that he has left. He may
 * have chosen the city before his journey there.
 */
function settle() {
  comeHome()
  if (doubtful() || foundIn() === deviceZone()) return
  if (!foundIn()) keepHome(city)
  keepZone()
  keepHere()
}

/** When the device was last looked for, also for a full store: each look draws the home screen, which looks again. */
let looked = 0

const lately = () => Date.now() - Math.max(looked, storedNumber('trvAt')) < 15 * MINUTE

/** Moves the city to the device when it is clearly elsewhere. Never asks for the permission. */
async function travelCheck(force = false) {
  settle()
  if (!navigator.geolocation) return
  if (document.hidden) return lookUnseen()
  if (!force && lately()) return
  const state = await permission()
  if (state ? state === 'granted' : store.get('geoOK', false)) await look()
}

/**
 * Only a position that is known to so many metres moves him unasked. A rougher one is that of the network's address, as on
 * a PC without Wi-Fi: it may be his provider's city or, behind a VPN, another country.
 */
const SURE = 1000
const isSure = (here: Here | undefined): here is Here => !!here && here.rough < SURE

/** With its window closed, too, the program calls by the times of where he is. This look doesn't put off the next. */
async function lookUnseen() {
  const here = store.get('geoOK', false) ? await findUnseen() : undefined
  if (isSure(here)) await arrive(here)
}

/** Looks for the device and moves the city there. Tells whether it was found. */
async function look() {
  looked = Date.now()
  store.set('trvAt', looked)
  const here = await findHere({ timeout: 15_000, maximumAge: (nearKaaba(city) ? 1 : 10) * MINUTE })
  if (!isSure(here)) return false
  await arrive(here)
  store.set('geoOK', true)
  return true
}

async function arrive(here: Here) {
  const change = whatChanges(cityChosen() ? city : undefined, here, ownZone())
  travelsHere(here)
  if (change) {
    const { gpsPlace } = await withTowns(import('./cities'))
    setCity(gpsPlace(here.lat, here.lng, here.rough), -1)
  } else keepZone()
  if (change === 'moved') tellCity()
}

/** Asks once, on a later launch, whether the times may follow the user. */
async function geoAsk() {
  const settled = store.get('geoOK', false) || store.get('geoAsked', false)
  if (!navigator.geolocation || settled || layerShown('onboarding') || sheetOpen()) return
  // nobody sees a question in a hidden window, or behind the day's message, where Enter would allow it unseen
  if (document.hidden || $('.cheer')) return void setTimeout(geoAsk, 6000)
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

/** His yes is answered, and kept, found or not: the next starts look for him, and nobody asks again. */
async function allowed() {
  store.set('geoOK', true)
  if (await look()) tellCity()
  else toast(NOT_FOUND)
}

/** The traveller's card. There is none while his city is in doubt: he may be at home again. */
const travelCard = () =>
  onJourney() && !doubtful()
    ? `<div class="card travelcard"><span class="ico">${ic(I.plane)}</span>
        <span class="grow"><b>أنت على سفر</b><small>مواقيتك الآن حسب مكانك الجديد</small></span>
        <span class="acts"><button type="button" class="btn soft small" id="trvPray">صلاة المسافر</button>
          <button type="button" class="link" id="trvHome">لست مسافرًا</button></span></div>`
    : ''

/** Looks for the device after each drawing of the home screen, and puts the traveller's card on it. */
function trvHook() {
  void travelCheck()
  const card = travelCard()
  if (!card || $('#main .travelcard')) return
  const prayer = $('#main .view > .mprayer')
  if (prayer) prayer.insertAdjacentHTML('afterend', card)
  else ($('#main .view') ?? $('#main'))?.insertAdjacentHTML('afterbegin', card)
  $('#trvPray')!.addEventListener('click', tellTraveller)
  $('#trvHome')!.addEventListener('click', () => {
    liveHere(city)
    $('#main .travelcard')!.remove()
    toast('حسنًا، هذا مكانك الآن')
  })
}

export function start() {
  settle()
  setTimeout(travelCheck, 2500, true)
  setTimeout(geoAsk, 6000)
  // on the road the window may stay open all day
  setInterval(travelCheck, 30 * MINUTE)
  // a new zone tells that he has arrived
  let zone = deviceZone()
  setInterval(() => {
    if (zone === deviceZone()) return
    zone = deviceZone()
    void travelCheck(true)
  }, 5000)
  document.addEventListener('visibilitychange', () => {
    if (!document.hidden) setTimeout(travelCheck, 1200)
  })
  // on arrival the lid is often opened before there is a network, by which most laptops are found
  addEventListener('online', () => setTimeout(travelCheck, 1200, true))
  afterHook('today', trvHook)
  afterHook('qibla', () => void (nearKaaba(city) && travelCheck(true)))
}
