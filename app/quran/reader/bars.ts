/** The reader's bars. */

import { I, ic } from '../../runtime/icons'
import { $ } from '../../runtime/text'
import { recite } from '../recite'
import { keepInSight } from './beside'
import { mushafIndex } from './contents'
import { mhSheet } from './facts'
import { rFindSheet } from './find'
import { lookChanged, rNight, toggleNight } from './look'
import { closeReader } from './reader'
import { rSettingsSheet } from './settings'
import { page } from './state'
import { openTafsir } from './tafsir-sheet'
import { rToolsSheet } from './tools'

/** The night button offers the other look. */
function nbPaint() {
  const button = $('#tNightB')!
  const night = rNight()
  button.innerHTML = `${ic(night ? I.sun : I.moon)}<span>${night ? 'فاتح' : 'ليلي'}</span>`
  button.setAttribute('aria-pressed', String(night))
}

export function wireBars() {
  const actions = {
    '#rClose': closeReader,
    '#rSura': () => mushafIndex('s'),
    '#rJuz': () => mushafIndex('j'),
    '#rPage': () => mushafIndex('p'),
    '#rMore': rSettingsSheet,
    '#tListen': () => recite.tool(),
    '#tTafsirB': () => openTafsir(),
    '#tNightB': toggleNight,
    '#tFindB': rFindSheet,
    '#tMoreB': rToolsSheet,
  }
  for (const [id, action] of Object.entries(actions))
    $(id)!.addEventListener('click', () => {
      keepInSight(page)
      action()
    })
  lookChanged.push(nbPaint)
  $('#pimgHead')!.addEventListener('click', e => {
    const part = (e.target as Element).closest<HTMLElement>('[data-mh]')
    if (!part) return
    e.stopPropagation()
    mhSheet(part.dataset.mh)
  })
}
