/** The welcome of a first start: language, name, gender, city. */
import './onboarding.css'
import { askCity } from '../prayer/cities/ask'
import { cityName } from '../prayer/cities/geo'
import { cityChosen } from '../prayer/city'
import { city } from '../prayer/clock'
import { ART2 } from '../runtime/art'
import { logoHTML, MARK } from '../runtime/brand'
import { ico, onPress } from '../runtime/controls'
import { keepFocus } from '../runtime/focus'
import { I, ic } from '../runtime/icons'
import { show } from '../runtime/router'
import { store } from '../runtime/store'
import { $, esc } from '../runtime/text'
import { LANGS, type Lang } from '../runtime/translation/lang'
import { LANGUAGE, langName, langSheet } from './language'
import { personHTML, personWire, saveName } from './person'
import { holdPage, startTour } from './tour'

const onb = () => $('#onb')!
const keepName = () => saveName(onb())

/** Lays the welcome over the page. */
export function openOnb() {
  onb().className = 'in-welcome'
  onb().hidden = false
  // the store also keeps that no city was chosen
  store.set('city2', store.get('city2', null))
  holdPage(true)
  renderOnb()
}

function closeOnb() {
  keepName()
  onb().hidden = true
  store.set('onbDone4', true)
  // the page is held until the tour begins: a note of the day would rise for a moment and be gone
  const tour = !store.get('tourDone', false)
  holdPage(tour)
  show('today')
  if (tour) setTimeout(startTour, 700)
}

/** The page's language and the system's: whoever can't read the one knows the other. */
function languages() {
  const own = navigator.languages
    .map(code => code.slice(0, 2))
    .find(code => Object.hasOwn(LANGS, code)) as Lang
  const names = new Set([langName(), LANGS[own ?? 'en'][0]])
  return [...names].map(name => `<bdi>${name}</bdi>`).join('<span>·</span>')
}

function renderOnb() {
  const refocus = keepFocus(onb())
  onb().innerHTML = `<div class="onb">
    <header class="onbsky"><i class="onbart" style="background-image:url(${ART2('prayer-fajr')})"></i>
      <button type="button" class="onblang" id="onbLang" data-ar aria-label="${LANGUAGE}">${ic(I.globe)}${languages()}</button>
      <div class="onbbrand">${MARK}${logoHTML()}</div>
      <h1>أهلًا بك</h1><p>مصحف، وأذكار، ومواقيت، وكل ما تحتاجه في يومك، بلا إعلانات.</p></header>
    <div class="onbform">
      <div class="card">${personHTML('ما اسمك؟', 'اختياري، ليناديك التطبيق به', 'اكتب اسمك')}</div>
      <button type="button" class="card onbcity" id="onbCity">${ico('pin', 'sun')}
        <small>مدينتك · نحسب بها مواقيت الصلاة والقبلة</small>${cityChosen() ? `<b>${esc(cityName(city))}</b>` : ''}<span class="link">اختر مدينتك ‹</span></button>
      <button type="button" class="btn wide" id="onbGo">لنبدأ</button></div></div>`
  personWire(onb())
  onPress(onb(), { '#onbLang': () => langSheet(keepName) })
  onPress(onb(), {
    '#onbCity': () => {
      keepName()
      askCity(renderOnb)
    },
  })
  onPress(onb(), { '#onbGo': closeOnb })
  refocus()
}
