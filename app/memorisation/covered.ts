/** The page of the Mushaf with the passage covered, and the lines of the dock under it. */
import { Q, sName } from '../quran/model'
import { LAY, pageRows0 } from '../quran/reader/lines'
import { fitLines, linesHTML } from '../quran/reader/typeset'
import type { Markup } from '../runtime/controls'
import { redraw } from '../runtime/router'
import { keep } from '../runtime/sheet'
import { store } from '../runtime/store'
import { $, $$, esc } from '../runtime/text'
import { hzReal } from './match'
import { type Choice, HZ, isList, isPassed, type Mistake, passedOf } from './passage'

const GLANCE = 1800

/** Whether the words that are still to be said show faintly. */
export const hzShow = () => store.get<unknown>('hzShow', false) === true

/** Whether the words have their places on the page; else they stand as one paragraph. */
export const hzOnPage = () => !!LAY && !!HZ.W[0]?.p

/** The page of the expected word, or of the last one. */
const pageNow = () => (HZ.W[HZ.i] ?? HZ.W.at(-1)).p!

const wordAt = (j: number) => $(`.hzw[data-j="${j}"]`)

/** Whether word j is still to be said: it lies ahead, or the reciter began behind it. */
const isAhead = (j: number) => j >= HZ.i || !isPassed(HZ.W[j])

/** The tag over a wrong word with what was heard in its place. */
const hzSaid = (mistake?: Mistake) => (mistake ? `<i class="hztag">${esc(mistake.heard) || '—'}</i>` : '')

/** A word of the passage as it stands now. What is covered is also kept from a screen reader. */
function wordHTML(j: number) {
  const mistake = HZ.E.findLast(({ i }) => i === j)
  const found = mistake && (hzReal(mistake) ? 'amiss' : 'amiss remark')
  const state = found ?? (isAhead(j) ? 'covered' : 'said')
  const marks = `class="hzw ${state}${j === HZ.i ? ' next' : ''}" data-j="${j}"`
  return `<span ${marks} aria-hidden="${state === 'covered' && !hzShow()}">${HZ.W[j].w}${hzSaid(mistake)}</span>`
}

/** Fits the lines to the room between the bars. */
export function hzFit() {
  const page = $('#hzPage')
  const lines = $('#hzPage .lines')
  if (!page || !lines?.checkVisibility()) return
  page.style.removeProperty('--text-width')
  page.style.setProperty('--text-width', `${fitLines(lines, HZ.pg <= 2)}px`)
}

/** Names the surah of the expected word: a passage may lead through several. */
function nameSurah() {
  const title = $('#hzSura')
  const surah = (HZ.W[HZ.i] ?? HZ.W.at(-1)).s
  if (!title || title.dataset.surah === String(surah)) return
  title.dataset.surah = String(surah)
  title.textContent = `سورة ${sName(surah)}`
}

/** What the room can't show all at once goes along with the reciter. */
function followNext() {
  const next = wordAt(HZ.i)
  const room = $(hzOnPage() ? '.hzroom' : '#hzText')!
  if (!next || room.scrollHeight <= room.clientHeight) return
  const [word, seen] = [next.getBoundingClientRect(), room.getBoundingClientRect()]
  if (word.top < seen.top || word.bottom > seen.bottom - Math.min(120, seen.height / 3))
    next.scrollIntoView({ block: 'center', behavior: 'smooth' })
}

/** Draws page p. */
function hzPage(p: number) {
  const page = $('#hzPage')
  if (!page || !LAY?.[p - 1]) return
  HZ.pg = p
  $('#hzPageNo')!.textContent = `صفحة ${p}`
  nameSurah()
  for (const choice of $$<HTMLSelectElement>('#hzPg')) choice.value = String(p)
  const inPassage = new Map<number, number>()
  HZ.W.forEach((word, j) => {
    if (word.p === p) inPassage.set(word.li! * 1000 + word.wi!, j)
  })
  const lines = linesHTML(pageRows0(p), ([, , text, isMark], li, wi) => {
    const j = inPassage.get(li * 1000 + wi)
    return j === undefined ? `<span class="${isMark ? 'hzend' : 'outside'}">${text}</span>` : wordHTML(j)
  })
  page.innerHTML = `<div class="lines">${lines}</div>`
  page.classList.toggle('open', p <= 2)
  hzFit()
  followNext()
  if (document.fonts.status === 'loading') void document.fonts.ready.then(hzFit)
}

/** An ayah's number stays on the line of its last word. */
const paragraph = () =>
  HZ.W.map(({ end, a }, j) =>
    end ? `<span class="last">${wordHTML(j)} <span class="ayno">﴿${a}﴾</span></span>` : wordHTML(j),
  ).join(' ')

/** Draws the passage anew, in the form that can be had. */
export function hzPaint() {
  const [stage, card] = [$('#hzStage'), $('#hzText')]
  if (!stage || !card) return
  const onPage = hzOnPage()
  stage.hidden = !onPage
  card.hidden = onPage
  stage.parentElement!.classList.toggle('faint', hzShow())
  card.innerHTML = onPage ? '' : `<p class="card q" dir="rtl">${paragraph()}</p>`
  if (onPage) hzPage(pageNow())
  hzCount()
}

/** Shows word j as it now stands, and the word that is expected; the page follows that one. */
export function hzMark(j: number) {
  if (hzOnPage() && pageNow() !== HZ.pg) return hzPage(pageNow())
  nameSurah()
  const word = wordAt(j)
  if (word) word.outerHTML = wordHTML(j)
  wordAt(HZ.i)?.classList.add('next')
  followNext()
}

const glances = new WeakMap<Element, ReturnType<typeof setTimeout>>()

/** Shows a covered word for a moment, and says it to whoever can't see that. */
function glance(j: number) {
  const word = isAhead(j) && wordAt(j)
  if (!word) return
  const spoken = $('#hzGlanced')!
  word.classList.add('glanced')
  word.ariaHidden = 'false'
  spoken.innerHTML = HZ.W[j].w
  clearTimeout(glances.get(word))
  const cover = () => {
    // or the same word, asked for again, would be no news
    spoken.textContent = ''
    word.classList.remove('glanced')
    word.ariaHidden = String(word.matches('.covered') && !hzShow())
  }
  glances.set(word, setTimeout(cover, GLANCE))
}

let hinted = -1

/** The hint is the expected word. By keys, which can't point at the others, another press at once goes on to them. */
export function hint({ detail }: MouseEvent) {
  hinted = !detail && wordAt(hinted)?.matches('.glanced') ? hinted + 1 : HZ.i
  glance(hinted)
}

/** Draws the counter of words and the badge of mistakes. */
export function hzCount() {
  const [counter, badge] = [$('#hzCount'), $('#hzBadge')]
  if (!counter || !badge) return
  const mistakes = HZ.E.filter(hzReal).length
  counter.innerHTML = `<b>${passedOf(HZ).length}</b> / ${HZ.W.length}`
  badge.textContent = String(mistakes)
  badge.hidden = !mistakes
}

let lastSaid: { line: Element; markup: Markup } | undefined

/** Sets the message line. The same message is not written twice, or a screen reader would repeat it at every word. */
export function hzSay(markup: Markup) {
  const line = $('#hzMsg')
  if (!line || (lastSaid?.line === line && lastSaid.markup === markup)) return
  line.innerHTML = markup
  lastSaid = { line, markup }
}

/** Shows the last of the heard words. */
export function showHeard(words: string[]) {
  const line = $('#hzHeard')
  if (line) line.textContent = words.slice(-6).join(' ')
}

/** Begins anew with another choice. */
export function choose(choice: Choice) {
  if (keep('hz', choice)) redraw('hifz')
}

/** Turns to page p, and begins anew at its first ayah. */
export function hzGoPage(p: number, kind: Choice['r'] = isList(HZ.r) || HZ.r === 'one' ? 'page' : HZ.r) {
  const first = Q?.pages[p - 1]?.[0]
  if (first) choose({ s: first[0], a: first[1], r: kind })
}

/** A finger's swipe to the right leads to the next page, as in the book; a press on a covered word shows it. */
export function wireGestures(room: HTMLElement) {
  let down: PointerEvent | undefined
  room.addEventListener('pointerdown', e => (down = e.isPrimary && e.pointerType === 'touch' ? e : undefined))
  room.addEventListener('pointerup', e => {
    if (!down) return
    const [across, along] = [e.clientX - down.clientX, e.clientY - down.clientY]
    down = undefined
    if (hzOnPage() && Math.abs(across) >= Math.max(60, 1.4 * Math.abs(along)))
      hzGoPage(HZ.pg + Math.sign(across))
  })
  room.addEventListener('click', e => {
    const word = (e.target as Element).closest<HTMLElement>('.hzw')
    if (word) glance(Number(word.dataset.j))
  })
}
