/** Where the user chooses the city: from the list, or by the device's position. */

import { sheetHead } from '../../runtime/controls'
import { I, ic } from '../../runtime/icons'
import { closeSheet, openSheet, toast } from '../../runtime/sheet'
import { store } from '../../runtime/store'
import { $, $$, esc, norm } from '../../runtime/text'
import { EN } from '../../runtime/translation/lang'
import { tl } from '../../runtime/translation/translate'
import { city, setCity } from '../clock'
import { METHOD_N } from '../methods'
import { CITIES, CITY_EN, cityGroups, gpsPlace, TRANSLATED } from './cities'
import { type City, pointOf } from './place'

/** What follows a choice, as the opener of the sheet wants it. */
let picked: () => void

/** The number in the list, or -1 for a place made from the device's position. */
function pickCity(chosen: City, index: number) {
  setCity(chosen, index)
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

/** Latin accents go too: "sao paulo" finds São Paulo. */
const fold = (text: string) => norm(text).normalize('NFD').replace(/\p{M}/gu, '').toLowerCase()

/** A name as the page shows it; names without a translation stay as they are. */
const shown = (name: string) => (EN && TRANSLATED.has(name) ? tl(name) : '')
const name = (text: string) => (shown(text) ? `<b>${esc(text)}</b>` : `<b data-ar lang="ar">${esc(text)}</b>`)

const cityHTML = (i: number) => {
  const { n, m } = CITIES[i]
  const mark = CITIES[i] === city ? '<span class="end mark">✓</span>' : ''
  return `<button type="button" class="row" data-city="${i}">
    <span class="grow">${name(n)}<small>${METHOD_N[m]}</small></span>${mark}</button>`
}

const groupHTML = ([country, cities]: [string, number[]]) =>
  `<details ${cities.some(i => CITIES[i] === city) ? 'open' : ''}>
    <summary class="row"><span class="grow">${name(country)}</span><span class="end">${cities.length}</span><span class="end turn">‹</span></summary>
    ${cities.map(cityHTML).join('')}</details>`

/** Every group with its cities and their search keys, folded once. */
const index = (groups: [string, number[]][]) =>
  $$<HTMLDetailsElement>('#cityList details').map((group, g) => {
    const buttons = group.querySelectorAll<HTMLElement>('[data-city]')
    const cities = groups[g][1].map((i, b) => {
      const { n, c } = CITIES[i]
      return { button: buttons[b], key: fold(`${n} ${c} ${CITY_EN.get(n) ?? ''} ${shown(n)} ${shown(c)}`) }
    })
    return { group, cities }
  })

export function citySheet(then: () => void) {
  picked = then
  const groups = cityGroups(name => shown(name) || name)
  const here = city.gps
    ? `نحدد مواقيتك بدقة من موقعك · مختار الآن: ${esc(city.n)}`
    : 'نحدد مواقيتك بدقة من موقعك'
  openSheet(`${sheetHead('اختر مدينتك', '')}
    <button type="button" class="card tint herecard" id="cityHere"><span class="ico">${ic(I.pin)}</span>
      <span class="grow"><b>موقعي الحالي</b><small>${here}</small></span></button>
    <div class="cityfind"><label class="findbox">${ic(I.search)}<input id="cityFind" type="search" autocomplete="off"
      placeholder="ابحث عن مدينتك أو دولتك"></label></div>
    <div id="cityList">${groups.map(groupHTML).join('')}
      <p class="ref center" id="cityNone" hidden>لم نجد مدينة بهذا الاسم. ابحث باسم دولتك، أو اختر «موقعي الحالي».</p></div>`)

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
    const left = $$('#cityList [data-city]:not([hidden])')
    if (left.length === 1) left[0].click()
  })
  find.addEventListener('input', () => {
    const query = fold(find.value.trim())
    for (const { group, cities } of all) {
      let found = false
      for (const { button, key } of cities) {
        const fits = key.includes(query)
        button.hidden = !fits
        found ||= fits
      }
      group.hidden = !found
      if (query) group.open = found
    }
    $('#cityNone')!.hidden = all.some(({ group }) => !group.hidden)
  })
}
