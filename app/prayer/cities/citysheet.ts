/** Where the user chooses the city: from the list, or by the device's position. */

import './citysheet.css'
import { sheetHead } from '../../runtime/controls'
import { fold } from '../../runtime/fold'
import { I, ic } from '../../runtime/icons'
import { closeSheet, openSheet, toast } from '../../runtime/sheet'
import { store } from '../../runtime/store'
import { $, $$, esc } from '../../runtime/text'
import { EN } from '../../runtime/translation/lang'
import { enTx, tl } from '../../runtime/translation/translate'
import { cityIndex } from '../city'
import { city, setCity } from '../clock'
import { whoseTimes } from '../tables'
import { CITIES, CITY_EN, cityGroups, gpsPlace } from './cities'
import { type City, cityName, pointOf } from './place'
import { COUNTRY_EN } from './world'

/** What follows a choice, as the opener of the sheet wants it. */
let picked: () => void
/** The number of the city whose times count, or -1. */
let chosen: number

/** The number in the list, or -1 for a place made from the device's position. */
function pickCity(place: City, index: number) {
  setCity(place, index)
  closeSheet()
  picked()
}

const NOT_FOUND = 'لم نتمكن من تحديد موقعك هنا، فاختر مدينتك من القائمة'

function locate() {
  if (!navigator.geolocation) return toast(NOT_FOUND)
  toast('جارٍ تحديد موقعك…')
  navigator.geolocation.getCurrentPosition(
    found => {
      const { lat, lng } = pointOf(found)
      store.set('geoOK', true)
      pickCity(gpsPlace(lat, lng), -1)
    },
    () => toast(NOT_FOUND),
    { timeout: 10_000, maximumAge: 3_600_000 },
  )
}

const shownCity = (place: City) => tl(cityName(place))
/** From the list first: the tables know Tunis and Algiers by the names of their countries. */
const shownCountry = (country: string) => tl((EN && COUNTRY_EN[country]) || country)
const name = (text: string) => `<b data-ar>${esc(text)}</b>`

/** Other spellings that people look a city up by (data-ar). */
const ALSO: Record<string, string[] | undefined> = {
  'مكة المكرمة': ['مكة', 'mecca', 'makkah', 'mekah', 'mekkah'],
  'المدينة المنورة': ['المدينة', 'medina', 'madinah', 'মদীনা'],
  القدس: ['al-quds', 'یروشلم'],
  فاس: ['fez'],
  مراكش: ['marrakech'],
  مومباي: ['bombay', 'بمبئی', 'বোম্বে'],
  كلكتا: ['calcutta', 'کولکاتا', 'کولکتہ', 'কোলকাতা'],
  بنغالور: ['bengaluru', 'ব্যাঙ্গালোর'],
  دكا: ['ڈھاکا'],
  شيتاغونغ: ['chattogram', 'চিটাগাং', 'চিটাগং'],
  لندن: ['لنڈن', 'লণ্ডন'],
  برادفورد: ['بریڈ فورڈ'],
  نيويورك: ['نیو یارک', 'নিউ ইয়র্ক'],
  سمرقند: ['সমরখন্দ'],
}

const cityHTML = (i: number) => {
  const mark = i === chosen ? '<span class="end mark">✓</span>' : ''
  return `<button type="button" class="row" data-city="${i}">
    <span class="grow">${name(shownCity(CITIES[i]))}<small>${whoseTimes(CITIES[i])}</small></span>${mark}</button>`
}

const groupHTML = ([country, cities]: [string, number[]]) =>
  `<details ${cities.includes(chosen) ? 'open' : ''}>
    <summary class="row"><span class="grow">${name(shownCountry(country))}</span><span class="end">${cities.length}</span><span class="end turn">‹</span></summary>
    ${cities.map(cityHTML).join('')}</details>`

/** How well a city answers the search, the best first. */
const [EXACT, BEGINS, HOLDS, NONE] = [0, 1, 2, 3]

/** Every group with its cities, their names and their search keys, folded once. */
const index = (groups: [string, number[]][]) =>
  $$<HTMLDetailsElement>('#cityList details').map((element, g) => {
    const [country, numbers] = groups[g]
    const land = `${country} ${shownCountry(country)} ${COUNTRY_EN[country] ?? ''}`
    const buttons = element.querySelectorAll<HTMLElement>('[data-city]')
    const cities = numbers.map((i, b) => {
      const { n, english = '' } = CITIES[i]
      const names = [n, english, enTx(n), shownCity(CITIES[i]), ...(ALSO[n] ?? [])].map(fold)
      const key = `${names.join(' ')} ${fold(`${n} ${land} ${CITY_EN.get(n) ?? ''}`)}`
      return { element: buttons[b], names, key, rank: HOLDS }
    })
    return { element, cities, rank: HOLDS }
  })

function rankOf({ names, key }: { names: string[]; key: string }, query: string) {
  if (!query) return HOLDS
  if (names.includes(query)) return EXACT
  if (names.some(name => name.startsWith(query))) return BEGINS
  return key.includes(query) ? HOLDS : NONE
}

/** Shows those that fit, by rank. They move in the page itself, so that the keys go the same way. */
function arrange(rows: { element: HTMLElement; rank: number }[]) {
  for (const { element, rank } of rows) element.hidden = rank === NONE
  const left = rows.filter(({ rank }) => rank < NONE).sort((a, b) => a.rank - b.rank)
  left.forEach(({ element }, i) => {
    const before = left[i - 1]?.element
    if (before && element.compareDocumentPosition(before) & Node.DOCUMENT_POSITION_FOLLOWING)
      before.after(element)
  })
}

export function citySheet(then: () => void) {
  picked = then
  chosen = cityIndex()
  const groups = cityGroups(shownCountry, shownCity)
  const here = city.gps
    ? `نحدد مواقيتك بدقة من موقعك · مختار الآن: ${esc(cityName(city))}`
    : 'نحدد مواقيتك بدقة من موقعك'
  openSheet(
    `${sheetHead('اختر مدينتك')}
    <button type="button" class="card tint herecard" id="cityHere"><span class="ico">${ic(I.pin)}</span>
      <span class="grow"><b>موقعي الحالي</b><small>${here}</small></span></button>
    <div class="cityfind"><label class="findbox">${ic(I.search)}<input id="cityFind" type="search" autocomplete="off"
      placeholder="ابحث عن مدينتك أو دولتك" aria-label="ابحث عن مدينتك أو دولتك"></label></div>
    <div id="cityList">${groups.map(groupHTML).join('')}
      <p class="ref center" id="cityNone" hidden>لم نجد مدينة بهذا الاسم. ابحث باسم دولتك، أو اختر «موقعي الحالي».</p></div>`,
    'in-city',
  )

  $('#cityHere')!.addEventListener('click', locate)
  $('#cityList')!.addEventListener('click', e => {
    const button = (e.target as Element).closest<HTMLElement>('[data-city]')
    if (button) pickCity(CITIES[+button.dataset.city!], +button.dataset.city!)
  })

  const all = index(groups)
  const find = $<HTMLInputElement>('#cityFind')!
  find.focus({ preventScroll: true })
  find.addEventListener('keydown', e => {
    if (e.key !== 'Enter' || e.isComposing) return
    e.preventDefault()
    const left = all.flatMap(group => group.cities).filter(({ rank }) => rank < NONE)
    const exact = left.filter(({ rank }) => rank === EXACT)
    const meant = exact.length ? exact : left
    if (meant.length === 1) meant[0].element.click()
  })
  find.addEventListener('input', () => {
    const query = fold(find.value.trim())
    for (const group of all) {
      for (const city of group.cities) city.rank = rankOf(city, query)
      group.rank = Math.min(...group.cities.map(({ rank }) => rank))
      arrange(group.cities)
      if (query) group.element.open = group.rank < NONE
    }
    arrange(all)
    $('#cityNone')!.hidden = all.some(({ rank }) => rank < NONE)
  })
}
