/** The welcome of a first start: language, name, gender, city. */
import { cityPicked, citySheet } from '../prayer/cities/citysheet'
import { city } from '../prayer/clock'
import { applyName, logoHTML, MARK } from '../runtime/brand'
import { layer } from '../runtime/guard'
import { I, ic } from '../runtime/icons'
import { profile, setProfile } from '../runtime/profile'
import { show } from '../runtime/router'
import { store } from '../runtime/store'
import { $, esc } from '../runtime/text'
import { langName, langSheet } from './language'
import { genderHTML, genderWire } from './person'
import { startTour } from './tour'

const shown = () => !$('#onb')!.hidden

const saveName = () => setProfile({ name: $<HTMLInputElement>('#onbName')?.value.trim() ?? '' })

export function openOnb() {
  $('#onb')!.hidden = false
  document.body.classList.add('still')
  renderOnb()
}

function closeOnb() {
  saveName()
  $('#onb')!.hidden = true
  document.body.classList.remove('still')
  store.set('onbDone4', true)
  show('today')
  setTimeout(startTour, 700)
}

function renderOnb() {
  $('#onb')!.innerHTML = `<div class="onb">
    <button type="button" class="chip onblang" id="onbLang" aria-label="اللغة · Language" data-ar>${ic(I.globe)}<span>${langName()}</span> ⌄</button>
    <div class="onbhead">${MARK}${logoHTML()}<h1>أهلًا بك</h1>
      <p>مصحف، وأذكار، ومواقيت، وكل ما تحتاجه في يومك، بلا إعلانات.</p></div>
    <div class="card">
      <label><b>ما اسمك؟</b> <small class="ref">اختياري، ليناديك التطبيق به</small>
        <input class="field" id="onbName" maxlength="30" autocomplete="given-name" placeholder="اكتب اسمك" value="${esc(profile().name)}"></label>
      ${genderHTML()}</div>
    <button type="button" class="card onbcity" id="onbCity"><span class="ico t-sun">${ic(I.pin)}</span>
      <span class="grow"><small>مدينتك · نحسب بها مواقيت الصلاة والقبلة</small><b>${esc(city.n)}</b></span><span class="link">اختر مدينتك ‹</span></button>
    <button type="button" class="btn wide" id="onbGo">لنبدأ</button></div>`
  $('#onbName')!.addEventListener('input', saveName)
  genderWire($('#onb')!)
  $('#onbLang')!.addEventListener('click', () => langSheet(saveName))
  $('#onbCity')!.addEventListener('click', () => {
    saveName()
    citySheet()
  })
  $('#onbGo')!.addEventListener('click', closeOnb)
  applyName()
}

export function start() {
  layer('onboarding', { shown, close: () => {} })
  cityPicked.push(() => {
    if (shown()) renderOnb()
    return shown()
  })
}
