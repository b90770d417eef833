/** The panel over the page: the mistakes of this recitation, and in tajweed reading the rules to listen for. */
import { sheetHead } from '../runtime/controls'
import { keepFocus, tabWithin, takeFocus } from '../runtime/focus'
import { I, ic } from '../runtime/icons'
import { keep, toast } from '../runtime/sheet'
import { record } from '../runtime/store'
import { $, esc } from '../runtime/text'
import { tl } from '../runtime/translation/translate'
import { HZ, isPassed, type Mistake } from './passage'
import { hzHush, hzPlayAll, playAllButton } from './playback'
import { mutOf, mutSheet } from './similar'
import { hzPlayBtn, playMoment, slipRow, wordHead } from './slips'
import { type Lessons, listenedFor, TJ, TJ_CLS, tjChips, tjLessons } from './tajweed'

let lessons: Lessons = {}

const links = () => HZ.rec.map(({ url }) => url)
const playable = () => links().filter(link => link !== null)

/** How often the user has marked each rule as said wrong. */
const ruleCounts = () =>
  record<number>('hzTjErr', (code, count) => Object.hasOwn(TJ, code) && Number.isSafeInteger(count))

function entry(mistake: Mistake) {
  const word = HZ.W[mistake.i]
  const mixedUp = (mistake.kind === 'wrong' || mistake.kind === 'skip') && mutOf(word.s, word.a).length
  const similar = mixedUp
    ? `<button type="button" class="link" data-similar="${mistake.i}">آيات تشبهها ‹</button>`
    : ''
  const chips = HZ.mode === 'tajweed' ? tjChips(word.tj) : ''
  return slipRow(mistake, word, hzPlayBtn(mistake.at, links()), similar + chips)
}

const entries = () =>
  HZ.E.length
    ? `<h3>أخطاؤك في هذا التسميع</h3><div class="list">${HZ.E.toReversed().map(entry).join('')}</div>`
    : ''

function review() {
  const rows: string[] = []
  for (let j = HZ.i - 1; j >= 0 && rows.length < 40; j--) {
    const word = HZ.W[j]
    if (isPassed(word) && listenedFor(word.tj).length)
      rows.push(
        `<div class="slip">${wordHead(word, tjChips(word.tj, j, HZ.TM), hzPlayBtn(word.at, links()))}</div>`,
      )
  }
  return rows.length
    ? `<h3>راجع تجويدك</h3><p class="sub">استمع إلى قراءتك في كل كلمة، واضغط على الحكم إن رأيت أنك أخطأت فيه.</p>
      <div class="list">${rows.join('')}</div>`
    : ''
}

function repeatedRule([code, count]: [string, number]) {
  const [name, how] = TJ[code]
  const video = lessons[TJ_CLS[code]]?.video
  const lesson = video
    ? `<a class="btn soft" href="${esc(video)}" target="_blank" rel="noopener">${ic(I.play)}<span>شاهد درسًا عنه</span></a>`
    : ''
  return `<div class="card tint t-sun repeated"><b>تكرّر معك خطأ في ${name} (${count} مرات)</b><p>${how}</p>
    ${lesson}<button type="button" class="link" data-reset="${code}">أتقنته، صفّر العدّاد</button></div>`
}

const repeated = () =>
  Object.entries(ruleCounts())
    .filter(([, count]) => count >= 3)
    .sort(([, a], [, b]) => b - a)
    .slice(0, 3)
    .map(repeatedRule)
    .join('')

function listHTML() {
  const whole = !HZ.on && playable().length ? playAllButton() : ''
  return whole + (HZ.mode === 'tajweed' ? repeated() + entries() + review() : entries())
}

export const panelHTML = () => `<div id="hzPanel" hidden><div class="hzdim" data-shut></div>
  <div class="hzsheet" role="dialog" aria-modal="true" aria-label="مراجعة التسميع"><div class="grab"></div>
    ${sheetHead('مراجعة التسميع', '<button type="button" class="link" data-shut>إغلاق</button>')}
    <div id="hzErrs"></div></div></div>`

export const panelOpen = () => $('#hzPanel')?.hidden === false

/** Draws the list anew. While the panel is closed nobody sees it, and the recitation has the time. */
export function hzErrs() {
  if (!panelOpen()) return
  const list = $('#hzErrs')!
  const refocus = keepFocus(list)
  list.innerHTML = listHTML() || '<p class="lead center">لا أخطاء حتى الآن</p>'
  refocus()
  if (document.activeElement === document.body) list.parentElement!.focus({ preventScroll: true })
}

let giveFocusBack: (() => void) | undefined

/** Opens the panel, if it has something to show, or closes it. */
export function hzErrOpen(open: boolean) {
  const panel = $('#hzPanel')
  if (!panel || open === panelOpen()) return
  if (open && !listHTML()) return toast('لا أخطاء حتى الآن')
  panel.hidden = !open
  if (!open) {
    hzHush()
    return giveFocusBack?.()
  }
  giveFocusBack = takeFocus($('.hzsheet')!)
  hzErrs()
}

function switchMark(word: string, code: string) {
  const mark = `${word}:${code}`
  const wrong = !HZ.TM.has(mark)
  const counts = ruleCounts()
  if (!keep('hzTjErr', { ...counts, [code]: Math.max(0, (counts[code] ?? 0) + (wrong ? 1 : -1)) })) return
  if (wrong) HZ.TM.add(mark)
  else HZ.TM.delete(mark)
  toast(wrong ? `سُجّل خطأ في ${TJ[code][0]}` : 'أُلغي')
  hzErrs()
}

function resetRule(code: string) {
  keep('hzTjErr', { ...ruleCounts(), [code]: undefined })
  hzErrs()
}

function press(e: MouseEvent) {
  const control = (e.target as Element).closest<HTMLElement>('button, [data-shut]')
  if (!control) return
  const { shut, all, similar, moment, rule, word, reset } = control.dataset
  if (shut !== undefined) hzErrOpen(false)
  else if (all !== undefined) hzPlayAll(playable())
  else if (similar) void mutSheet(HZ.W[+similar].s, HZ.W[+similar].a)
  else if (moment) playMoment(control, links())
  else if (rule && word) switchMark(word, rule)
  else if (rule) toast(TJ[rule].map(tl).join(': '))
  else if (reset) resetRule(reset)
}

export function wirePanel() {
  const panel = $('#hzPanel')!
  panel.addEventListener('click', press)
  panel.addEventListener('keydown', e => {
    tabWithin($('.hzsheet')!, e)
    if (e.key !== 'Escape') return
    e.preventDefault()
    hzErrOpen(false)
  })
  void tjLessons().then(table => (lessons = table))
}
