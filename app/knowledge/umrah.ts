/** The umrah: a counter for the seven circuits, and its steps. */
import './umrah.css'
import { quoted } from '../quran/ayat'
import { qReady } from '../quran/model'
import { ART2 } from '../runtime/art'
import { onPress, segment } from '../runtime/controls'
import { DAY, now } from '../runtime/days'
import { keepFocus } from '../runtime/focus'
import type { View } from '../runtime/router'
import { keep } from '../runtime/sheet'
import { numberOr, storedNumber, storedRecord } from '../runtime/stored'
import { $, $$, vib } from '../runtime/text'
import { noteHTML } from './lessons'
import { steps } from './steps'
import { STEPS } from './texts/guides'

/** The picture of each of `STEPS`. */
const UM_ART = [
  'um-ihram',
  'um-mahzurat',
  'um-tawaf',
  'um-maqam',
  'um-sai',
  'um-halq',
  'um-makkah',
  'um-madinah',
]

const CIRCUITS = [1, 2, 3, 4, 5, 6, 7]

const COUNTERS = {
  tawaf: {
    name: 'عداد الطواف',
    done: 'تمّ الطواف ✓',
    next: ['صلّ الآن ركعتين خلف المقام.'],
    way: () => 'يبدأ الشوط من الحجر الأسود وينتهي عنده.',
    sofar: (made: number) => `تمّ ${made} من 7، فاضغط حين تُتمّ الشوط ${made + 1}.`,
  },
  sai: {
    name: 'عداد السعي',
    done: 'تمّ السعي ✓',
    next: ['احلق الآن أو قصّر.', 'هذا في العمرة، أما القارن والمفرد فيبقيان على إحرامهما.'],
    way: (made: number) => (made % 2 ? 'من المروة إلى الصفا' : 'من الصفا إلى المروة'),
    // "circuit" would be taken for there and back, which makes fourteen
    sofar: (made: number) =>
      made % 2 ? `تمّ ${made} من 7، فاضغط حين تصل إلى الصفا.` : `تمّ ${made} من 7، فاضغط حين تصل إلى المروة.`,
  },
}

type Mode = keyof typeof COUNTERS

let umMode: Mode = 'tawaf'

/** A circuit takes minutes: a press this soon after the last one is a hand that shakes. */
const SAME_PRESS = 1500
/** How long ago a counter was last changed. */
const since = (mode: Mode) => Math.abs(+now() - numberOr(storedRecord('um:at')[mode]))

/** What was counted a day ago belongs to another umrah. */
const circuits = (mode = umMode) =>
  since(mode) < DAY ? CIRCUITS.filter(n => n <= storedNumber(`um:${mode}`)).length : 0

/** The circuits that "start again" has just cleared: the link lies near the ring, and may have been hit by mistake. */
let cleared = 0

const count = (made: number) =>
  keep(`um:${umMode}`, made) && keep('um:at', { ...storedRecord('um:at'), [umMode]: +now() })

function counterHTML() {
  const { done, next, way, sofar } = COUNTERS[umMode]
  const made = circuits()
  const modes = Object.entries(COUNTERS).map(([mode, { name }]) => [mode, name] as const)
  const marks = CIRCUITS.map(n => `<li class="${n <= made ? 'made' : n === made + 1 ? 'now' : ''}">${n}</li>`)
  return `${segment('um', umMode, modes, { id: 'umSeg' })}
    <div class="counter"><img src="${ART2(`um-${umMode}`)}" alt="">
      <div class="count"><ol class="circuits">${marks.join('')}</ol>
        <button type="button" id="umBtn" style="--turn:${made / 7}turn" aria-disabled="${made === 7}">
          <b>${made === 7 ? done : `أتممت الشوط ${made + 1}`}</b></button>
        ${made === 7 ? next.map(line => `<p>${line}</p>`).join('') : `<p>${way(made)}</p><p class="sofar">${sofar(made)}</p>`}
        <button type="button" class="link" id="umReset">ابدأ من جديد</button>
        ${cleared ? `<button type="button" class="link" id="umUndo">ارجع إلى ${cleared} من 7</button>` : ''}</div></div>`
}

/** Only the counter is drawn again: a step that is being read stays open. */
function drawCounter() {
  const card = $('#umCard')!
  const refocus = keepFocus(card)
  card.innerHTML = counterHTML()
  refocus()
  onPress(card, {
    '[data-um]': button => {
      umMode = button.dataset.um as Mode
      cleared = 0
      drawCounter()
    },
    '#umBtn': finish,
    '#umReset': () => startFrom(0, circuits() % 7 || cleared),
    '#umUndo': () => startFrom(cleared),
  })
}

function startFrom(made: number, undo = 0) {
  if (!count(made)) return
  cleared = undo
  drawCounter()
}

function finish() {
  if (since(umMode) < SAME_PRESS || circuits() === 7 || !count(circuits() + 1)) return
  vib(30)
  cleared = 0
  drawCounter()
}

function fillAyat() {
  for (const slot of $$('.in-umrah [data-ay]')) {
    const [surah, ayah, from, to] = slot.dataset.ay!.split(':').map(Number)
    const words = quoted(surah, ayah).split(' ')
    slot.textContent = `﴿${words.slice(from, to || undefined).join(' ')}﴾`
  }
}

export const umrah: View = {
  root: 'in-lessons in-umrah',
  title: () => 'دليل العمرة',
  moment: () =>
    (['tawaf', 'sai'] as const).filter(mode => storedNumber(`um:${mode}`) && !circuits(mode)).join(),
  render: () => `<div class="card" id="umCard"></div>
    ${steps(
      STEPS.map(([title, body], i) => [title, body, UM_ART[i]]),
      { meanings: false },
    )}
    ${noteHTML('وتُستخرج التصاريح والحجوزات من تطبيق «نُسُك» الرسمي.')}`,
  after() {
    if (!circuits()) umMode = 'tawaf'
    drawCounter()
    void qReady.then(quran => quran && fillAyat())
  },
}
