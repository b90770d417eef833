/** From 900 px on, the tabs stand in a rail along the start edge, under the app's name. */
import { appName } from './brand'
import { fitTitle } from './lettering'
import { $ } from './text'

export function start() {
  const wide = matchMedia('(min-width: 900px)')
  const measure = () => document.documentElement.classList.toggle('desk', wide.matches)
  measure()
  wide.addEventListener('change', () => {
    measure()
    // it may have been fitted beside a rail that is gone now
    fitTitle()
  })
  if (!$('.deskbrand'))
    $('nav.tabs')?.insertAdjacentHTML(
      'afterbegin',
      `<div class="deskbrand"><b>${appName}</b><small>كل ما يحتاجه المسلم في يومه</small></div>`,
    )
}
