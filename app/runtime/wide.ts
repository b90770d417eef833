/** From 900 px on, the tabs stand in a rail along the start edge, under the app's name. */
import { fitTitle } from './lettering'
import { $ } from './text'
import { EN } from './translation/lang'

export function start() {
  const wide = matchMedia('(min-width: 900px)')
  const measure = () => document.documentElement.classList.toggle('desk', wide.matches)
  measure()
  wide.addEventListener('change', () => {
    measure()
    // it may have been fitted beside a rail that is gone now
    fitTitle()
  })
  const [name, line] = EN
    ? ['Zarqen', 'All a Muslim needs in a day']
    : ['زرقين', 'كل ما يحتاجه المسلم في يومه']
  if (!$('.deskbrand'))
    $('nav.tabs')?.insertAdjacentHTML(
      'afterbegin',
      `<div class="deskbrand" data-ar><b>${name}</b><small>${line}</small></div>`,
    )
}
