/** The radio's stations. */
import './radioview.css'
import { ART2 } from '../runtime/art'
import { ico, onPress } from '../runtime/controls'
import type { View } from '../runtime/router'
import { $$ } from '../runtime/text'
import { EN } from '../runtime/translation/lang'
import { onPlayback } from './players'
import { RD_PAUSE, rdA, rdOn, rdPlay, STATIONS } from './radio'
import { paintKey, playKey } from './transport'

const title = () => (EN ? 'إذاعة القرآن الكريم' : 'إذاعـــة <span class="swash">القرآن</span> الكريم')

const cards = () =>
  STATIONS.map(
    ({ n, s, c, live }, i) => `<div class="card row station">${ico(live ? 'live' : 'radio', c)}
      <span class="grow"><b id="rdName${i}">${n}</b><small>${s}</small><small class="onair">${live ? '● بث مباشر' : '● مباشر'}</small></span>
      ${playKey('تشغيل', `data-station="${i}" aria-describedby="rdName${i}"`)}</div>`,
  )

function rdPaint() {
  $$('#main [data-station]').forEach((button, station) => {
    const on = station === rdOn && !RD_PAUSE
    paintKey(button, on, rdA.paused || rdA.readyState < rdA.HAVE_FUTURE_DATA || !!rdA.error)
    button.ariaLabel = on ? 'إيقاف' : 'تشغيل'
    button.parentElement!.classList.toggle('on', on)
  })
}

export const radio: View = {
  root: 'in-radio in-transport',
  title: () => 'إذاعة القرآن',
  start: () => onPlayback.push(rdPaint),
  render: () => `
    <div class="banner" style="background-image:url(${ART2('radio-banner')})"><h2>${title()}</h2><p>تلاوات مباشرة على مدار الساعة</p></div>
    ${cards().join('')}
    <p class="ref">يحتاج البث إلى اتصال بالإنترنت، ويستمر حتى لو خرجت من التطبيق أو أغلقت الشاشة.</p>`,
  after() {
    rdPaint()
    onPress('#main', { '[data-station]': button => rdPlay(Number(button.dataset.station)) })
  },
}
