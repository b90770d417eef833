/** The new Muslim's page: a path through the app to tick off, and what to learn first. */
import './newmuslim.css'
import { cardHead, onPress, progressBar, row } from '../runtime/controls'
import { keepFocus } from '../runtime/focus'
import { GN } from '../runtime/profile'
import type { View } from '../runtime/router'
import { goAttr } from '../runtime/sections'
import { keep, toast } from '../runtime/sheet'
import { storedRecord } from '../runtime/stored'
import { $ } from '../runtime/text'
import { steps } from './steps'
import { NM_PATH, NM_STEPS } from './texts/life'

const ticked = (step: number) => storedRecord('nmPath')[step] === true

function stepHTML([title, line, view, arg]: (typeof NM_PATH)[number], i: number) {
  // the first step stands on this page
  const name = view === 'newmuslim' ? `<button type="button" data-nmread>${title}</button>` : title
  const tick = `<button type="button" class="check" data-nm="${i}" aria-pressed="${ticked(i)}" aria-label="أتممت ${title}">✓</button>`
  const start =
    view === 'newmuslim'
      ? ''
      : `<button type="button" class="btn soft small" ${goAttr(view, String(arg ?? ''))} aria-describedby="nmStep${i}">ابدأ ‹</button>`
  return row(
    { title: `<i>${i + 1}.</i> <span id="nmStep${i}">${name}</span>`, line, end: start + tick },
    { class: ticked(i) ? 'done' : undefined },
  )
}

/** The path with its ticks. */
function nmPathHTML() {
  const done = NM_PATH.filter((_, i) => ticked(i)).length
  return `<header class="t-leaf">${cardHead('مسارك خطوة بخطوة', `${done} من ${NM_PATH.length}`)}
    ${progressBar(done, NM_PATH.length)}</header>
    ${NM_PATH.map(stepHTML).join('')}`
}

function tick(button: HTMLElement) {
  const step = Number(button.dataset.nm)
  if (!keep('nmPath', { ...storedRecord('nmPath'), [step]: !ticked(step) })) return
  if (ticked(step)) toast(GN('أحسنت، بارك الله فيك', 'أحسنتِ، بارك الله فيكِ'))
  drawPath()
}

/** Only the path is drawn again: a step that is being read stays open. */
function drawPath() {
  const path = $('#nmPath')!
  const refocus = keepFocus(path)
  path.innerHTML = nmPathHTML()
  refocus()
  onPress(path, {
    '[data-nm]': tick,
    '[data-nmread]': () => {
      const step = $<HTMLDetailsElement>('.in-newmuslim details')!
      step.open = true
      step.scrollIntoView({ behavior: 'smooth' })
    },
  })
}

export const newmuslim: View = {
  root: 'in-lessons in-newmuslim',
  title: () => 'دليل المسلم الجديد',
  render: () => `<div class="list" id="nmPath"></div>${steps(NM_STEPS)}`,
  after: drawPath,
}
