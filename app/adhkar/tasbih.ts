/** The tasbih: a phrase, a target, and one large ring to press. */
import './dhikr.css'
import './tasbih.css'
import { countDhikr, plantPalm } from '../prayer/tally'
import { enMean } from '../quran/meaning'
import { onPress, row, segment, toggle } from '../runtime/controls'
import { toastUndo } from '../runtime/question'
import { redraw, type View } from '../runtime/router'
import { keep, toast } from '../runtime/sheet'
import { store } from '../runtime/store'
import { $, vib } from '../runtime/text'
import { lettersOf } from '../runtime/translation/said'
import { PALM_PHRASE, setTz, TARGETS, TZ, tz } from './beads'
import { centreRail } from './rail'
import { move } from './ring'
import { PALM_HADITH } from './texts/shared'

const AROUND = 2 * Math.PI * 46

const gap = (count: number) => (AROUND * (1 - count / tz().target)).toFixed(1)

/** Whether a finished round leads on to the next phrase. */
const tzAuto = () => store.get<unknown>('tzAuto', true) !== false

/** A phrase in letters that the reader knows. */
const readable = (phrase: string) => lettersOf(phrase) || phrase

/** What the screen shows. */
let drawn = ''
const asStored = () => JSON.stringify(tz())

function render() {
  drawn = asStored()
  const { i, target, count, rounds } = tz()
  const chips = TZ.map(
    (phrase, at) =>
      `<button type="button" class="chip" data-phrase="${at}" aria-pressed="${at === i}" data-ar ${lettersOf(phrase) ? '' : 'lang="ar"'}>${readable(phrase)}</button>`,
  )
  const palm = `<p class="card tint t-leaf palm"><b>🌴 كل تسبيحة هنا تغرس لك نخلة في بستانك</b><span class="ref">${PALM_HADITH}</span></p>`
  const auto = row({
    title: 'انتقل تلقائيًا إلى التسبيح التالي',
    line: 'حين تُتمّ الهدف ينقلك إلى الذكر الذي بعده بدل تصفير العدد',
    end: toggle('انتقال تلقائي', tzAuto(), { id: 'tzAuto' }),
  })
  const targets = TARGETS.map(one => [one, String(one)] as const)
  return `<div class="chips rail">${chips.join('')}</div>
    <button type="button" id="tzRing" aria-label="سبّح" aria-describedby="tzPhrase">
      <svg viewBox="0 0 100 100" aria-hidden="true"><circle cx="50" cy="50" r="46"/>
        <circle id="tzArc" cx="50" cy="50" r="46" stroke-dasharray="${AROUND.toFixed(1)}" stroke-dashoffset="${gap(count)}"/></svg>
      <span class="tx" id="tzPhrase" lang="ar">${TZ[i]}</span><b id="tzCount" aria-live="polite">${count}</b><small>الهدف ${target}</small></button>
    ${enMean({ x: TZ[i] })}
    ${i === PALM_PHRASE ? palm : ''}
    ${segment('target', target, targets, { 'aria-label': `الهدف ${target}` })}
    <div class="list">${auto}
      <div class="row rounds"><button type="button" class="link" id="tzReset">↺ صفّر</button><span>الدورات: <b id="tzRounds">${rounds}</b></span></div></div>`
}

function paint(count: number) {
  drawn = asStored()
  $('#tzArc')!.setAttribute('stroke-dashoffset', gap(count))
  $('#tzCount')!.textContent = String(count)
  $('#tzRounds')!.textContent = String(tz().rounds)
  move($('#tzCount')!, { scale: [1.14, 1] }, 180)
}

function floatPalm() {
  $('#tzRing')!.insertAdjacentHTML('beforeend', '<i class="planted" aria-hidden="true">+1 نخلة</i>')
  const label = $('#tzRing')!.lastElementChild!
  setTimeout(() => label.remove(), 1000)
}

function say() {
  const { i, target, count, rounds } = tz()
  const complete = count + 1 >= target
  countDhikr()
  vib(complete ? [40, 30, 40] : 10)
  if (i === PALM_PHRASE) plantPalm()
  setTz(complete ? { count: 0, rounds: rounds + 1 } : { count: count + 1 })
  if (complete && tzAuto()) {
    setTz({ i: (i + 1) % TZ.length })
    toast(`أتممت دورة، والآن: ${readable(TZ[tz().i])}`)
    // the full ring is seen before the next phrase takes its place
    paint(target)
    setTimeout(() => redraw('tasbih'), 500)
    return
  }
  if (complete) toast('أتممت دورة، ما شاء الله')
  paint(tz().count)
  if (i === PALM_PHRASE) floatPalm()
}

/** Changes the phrase or the target. After a press of the mouse the keys go on counting. */
function choose(change: Parameters<typeof setTz>[0], { detail }: MouseEvent) {
  const before = tz()
  setTz({ ...change, count: 0 })
  redraw()
  if (before.count || before.rounds > tz().rounds) toastUndo('صُفّر العدّاد', () => setTz(before))
  if (detail) $('#tzRing')!.focus({ preventScroll: true })
}

function after() {
  onPress('#main', {
    '#tzRing': say,
    '[data-phrase]': (chip, e) => choose({ i: Number(chip.dataset.phrase) }, e),
    '[data-target]': (button, e) => choose({ target: Number(button.dataset.target) }, e),
    '#tzReset': (_, e) => choose({ rounds: 0 }, e),
    '#tzAuto': button => {
      keep('tzAuto', !tzAuto())
      button.ariaChecked = String(tzAuto())
    },
  })
  centreRail()
  // unless the router gives the focus back to a control that had it
  queueMicrotask(
    () => document.activeElement?.closest('#main *') || $('#tzRing')?.focus({ preventScroll: true }),
  )
}

export const tasbih: View = {
  root: 'in-dhikr in-tasbih',
  tab: 'adhkar',
  // a second window may have counted on
  moment: () => String(asStored() === drawn),
  render,
  after,
}
