/** The reader's bars. */

import { I, ic } from '../../runtime/icons'
import { $ } from '../../runtime/text'
import { mushafIndex } from './contents'
import { mhSheet } from './facts'
import { lookChanged, rNight, toggleNight } from './look'
import { closeReader } from './reader'
import { el } from './state'

/** The night button offers the other look. */
export function nbPaint() {
  const button = $('#tNightB')
  if (!button) return
  const night = rNight()
  button.innerHTML = `${ic(night ? I.sun : I.moon)}<span>${night ? 'فاتح' : 'ليلي'}</span>`
  button.setAttribute('aria-pressed', String(night))
}

/** What the bars' buttons open. */
export function wireBars(open: {
  settings?: () => void
  tools?: () => void
  tafsir?: () => void
  find?: () => void
  listen?: () => void
}) {
  const press = (id: string, action?: () => void) => action && $(id)?.addEventListener('click', action)
  press('#rClose', closeReader)
  press('#rSura', () => mushafIndex('s'))
  press('#rJuz', () => mushafIndex('j'))
  press('#rMore', open.settings)
  press('#tListen', open.listen)
  press('#tTafsirB', open.tafsir)
  press('#tNightB', toggleNight)
  press('#tFindB', open.find)
  press('#tMoreB', open.tools)
  lookChanged.push(nbPaint)
  el.pane()
    .querySelector('#pimgHead')!
    .addEventListener('click', e => {
      const part = (e.target as Element).closest<HTMLElement>('[data-mh]')
      if (!part) return
      e.stopPropagation()
      mhSheet(part.dataset.mh)
    })
}
