/** Where the user chooses the city: from the list, or by the device's position. */

import './citysheet.css'
import { enterTakes, sheetHead } from '../../runtime/controls'
import { I, ic } from '../../runtime/icons'
import { bestOf, HOLDS, NEAR, NONE, readAhead } from '../../runtime/names'
import { closeSheet, openSheet, toast } from '../../runtime/sheet'
import { store } from '../../runtime/store'
import { $, $$, esc } from '../../runtime/text'
import { cityIndex } from '../city'
import { city, doubtful, setCity } from '../clock'
import { whoseTimes } from '../whose'
import { CITIES, cityGroups, gpsPlace, nearTo } from './cities'
import { type City, cityName } from './geo'
import { findHere, NOT_FOUND, tellCity } from './here'
import { keepHome, keepTown } from './home'
import { bringTowns, citiesSought, cityKeys, places, shownCity, shownCountry } from './sought'

/** What follows a choice, as the opener of the sheet wants it. */
let picked: () => void
/** The number of his city, or -1: while he is asked for it none bears a tick. */
let chosen: number

function pickCity(place: City) {
  const keep = place.gps ? keepTown : keepHome
  keep(place)
  setCity(place, CITIES.indexOf(place))
  closeSheet()
  picked()
}

async function locate() {
  toast('جارٍ تحديد موقعك…')
  // an hour ago he may have been in another city
  const here = await findHere({ timeout: 10_000, maximumAge: 0 })
  if (!here) return toast(NOT_FOUND)
  pickCity(gpsPlace(here.lat, here.lng, here.rough))
  tellCity()
  store.set('geoOK', true)
}

const name = (text: string) => `<b data-ar>${esc(text)}</b>`

const cityHTML = (i: number) => {
  const mark = i === chosen ? '<span class="end mark">✓</span>' : ''
  return `<button type="button" class="row" data-city="${i}">
    <span class="grow">${name(shownCity(CITIES[i]))}<small>${whoseTimes(CITIES[i])}</small></span>${mark}</button>`
}

const groupHTML = ([country, cities]: [string, number[]]) =>
  `<details ${cities.includes(chosen) ? 'open' : ''}>
    <summary class="row"><span class="grow">${name(shownCountry(country))}</span><span class="end">${cities.length}</span><span class="end turn">‹</span></summary>
    ${cities.map(cityHTML).join('')}</details>`

/** A town's row tells its country and the nearest city: its name alone may be that of several. */
function townHTML(i: number, meant: boolean) {
  const near = nearTo(places[i])
  const line = [shownCountry(places[i].c), near && shownCity(near)].filter(Boolean).join(' · ')
  return `<button type="button" class="row" data-city="${i}"${meant ? ' data-meant' : ''}>
    <span class="grow">${name(cityName(places[i]))}<small data-ar>${esc(line)}</small></span></button>`
}

/** So many further towns are shown at most: one more letter brings the others. */
const MOST_TOWNS = 12

/** The further towns that answer, the best first. */
const townsHTML = (rank: number[], meant: number | undefined) =>
  [...rank.keys()]
    .filter(i => i >= CITIES.length && rank[i] < NONE)
    .sort((a, b) => rank[a] - rank[b])
    .slice(0, MOST_TOWNS)
    .map(i => townHTML(i, i === meant))
    .join('')

type Row = { element: HTMLElement; rank: number; leads?: boolean }

/** Every group with its cities. */
const listed = (groups: [string, number[]][]) =>
  $$<HTMLDetailsElement>('#cityList details').map((element, g) => {
    const buttons = element.querySelectorAll<HTMLElement>('[data-city]')
    const cities = groups[g][1].map((i, b): Row & { i: number } => ({ i, element: buttons[b], rank: HOLDS }))
    return { element, cities, rank: HOLDS }
  })

/**
 * Shows the rows that answer: the best first, the others in their order. They move in the page itself, so that the keys
 * go the same way. Each move costs time, so there are `most` at most: these are given back.
 */
function arrange(rows: Row[], most: number) {
  const head = rows[0].element.parentElement!.firstElementChild!
  rows.forEach((row, i) => {
    row.element.hidden = row.rank === NONE
    if (row.leads) (rows[i - 1]?.element ?? head).after(row.element)
    row.leads = false
  })
  const best = rows.filter(({ rank }) => rank < HOLDS).sort((a, b) => a.rank - b.rank)
  const leading = best.slice(0, most)
  for (const row of leading.toReversed()) {
    head.after(row.element)
    row.leads = true
  }
  return leading
}

export function citySheet(then: () => void, sought = '') {
  picked = then
  chosen = doubtful() ? -1 : cityIndex()
  const groups = cityGroups(shownCountry, shownCity)
  const here =
    city.gps && !doubtful()
      ? `نحدد مواقيتك بدقة من موقعك · مختار الآن: ${esc(cityName(city))}`
      : 'نحدد مواقيتك بدقة من موقعك'
  openSheet(
    `${sheetHead('اختر مدينتك')}
    <button type="button" class="card tint herecard" id="cityHere"><span class="ico">${ic(I.pin)}</span>
      <span class="grow"><b>موقعي الحالي</b><small>${here}</small></span></button>
    <div class="cityfind"><label class="findbox">${ic(I.search)}<input id="cityFind" type="search" aria-controls="cityList" autocomplete="off"
      placeholder="ابحث عن مدينتك أو دولتك" aria-label="ابحث عن مدينتك أو دولتك"></label></div>
    <div id="cityList"><p class="ref center" id="cityNone" hidden>لم نجد مدينة بهذا الاسم. اختر أقرب مدينة إليك، أو «موقعي الحالي».</p>
      ${groups.map(groupHTML).join('')}
      <div id="cityTowns"></div></div>`,
    'in-city',
  )

  $('#cityHere')!.addEventListener('click', locate)
  $('#cityList')!.addEventListener('click', e => {
    const button = (e.target as Element).closest<HTMLElement>('[data-city]')
    if (button) pickCity(places[+button.dataset.city!])
  })

  const all = listed(groups)
  readAhead(cityKeys)
  const further = async () => {
    if (!(await bringTowns())) return
    // a row that moves loses the focus
    const focused = document.activeElement as HTMLElement
    narrow()
    focused.focus({ preventScroll: true })
    readAhead(cityKeys)
  }
  const find = $<HTMLInputElement>('#cityFind')!
  find.focus({ preventScroll: true })
  enterTakes(find, '#cityList')
  const narrow = () => {
    const typed = find.value.trim()
    const { rank, meant } = citiesSought(typed)
    if (typed) void further()
    for (const group of all) {
      for (const city of group.cities) {
        city.rank = rank[city.i]
        city.element.toggleAttribute('data-meant', city.i === meant)
      }
      group.rank = Math.min(...group.cities.map(({ rank }) => rank))
      arrange(group.cities, 1)
      if (typed) group.element.open = group.rank < NONE
    }
    const leading = arrange(all, 8)
    const [none, towns] = [$('#cityNone')!, $('#cityTowns')!]
    towns.innerHTML = townsHTML(rank, meant)
    none.hidden = rank.some(one => one < NEAR)
    // the towns stand behind the cities that answer as well, and before the others
    const best = bestOf(rank.slice(CITIES.length))
    if (best < HOLDS) (leading.findLast(group => group.rank <= best)?.element ?? none).after(towns)
    else none.parentElement!.append(towns)
  }
  find.addEventListener('input', narrow)
  if (!sought) return
  find.value = sought
  narrow()
}
