/** The page reader's life: opening, drawing the current page, turning, closing. */
import { takeFocus } from '../../runtime/focus'
import { navGuard } from '../../runtime/guard'
import { I, type Icon, ic } from '../../runtime/icons'
import { cur, redraw, refresh } from '../../runtime/router'
import { closeSheet } from '../../runtime/sheet'
import { $ } from '../../runtime/text'
import { wear } from '../../runtime/theme'
import { JUZ_N } from '../../runtime/translation/suras'
import { tl } from '../../runtime/translation/translate'
import { type Ayah, juzOfPage, pageSurah } from '../ayat'
import { Q, qReady, sName } from '../model'
import { jumpedTo, pagesSeen } from '../positions'
import { mHeadHTML, plainHeadHTML } from './header'
import { pagesShown, rDecoSet, rNightSet, spreadOn, useText, wideSet, zReset } from './look'
import { clearHl } from './overlay'
import { pageURL, prepare, urlDone } from './pictures'
import { clampPage, el, loadSeq, nextLoad, PAGES, page, readerOpen, setPage, turnDir } from './state'
import { renderMushaf } from './typed'

/** Steps after each completed drawing, after the opening and after the closing; filled by the reader's other parts. */
export const drawn: (() => void)[] = []
export const opened: (() => void)[] = []
export const closed: (() => void)[] = []

const LOADING = 'جاري تحميل الصفحة…'
const FAILED = 'تعذّر تحميل الصفحة. تأكد من الاتصال بالإنترنت وحاول مرة أخرى.'

const tool = (id: string, icon: Icon, label: string) =>
  `<button type="button" id="${id}">${ic(I[icon])}<span>${label}</span></button>`

const markup = () => `
  <header class="rbar rtop">
    <button type="button" class="round" id="rClose" aria-label="رجوع"><svg class="i" viewBox="0 0 24 24" aria-hidden="true"><path d="M5 12h14M13 6l6 6-6 6"/></svg></button>
    <button type="button" class="rname" id="rSura"></button><button type="button" class="rname" id="rJuz"></button>
    <button type="button" class="rname" id="rPage"></button>
    <button type="button" class="round" id="rMore" aria-label="إعدادات المصحف">${ic(I.gear)}</button>
  </header>
  <div id="stage" tabindex="-1">
    <i class="edge ahead"></i><i class="edge behind"></i>
    <div id="pimg"><div id="leaf"><div id="pimgHead" class="mhead" data-ar></div>
      <div id="pgs" class="pgs"><img id="pageImg" alt="" decoding="sync" draggable="false"><img id="pageImg2" alt="" decoding="sync" draggable="false" hidden></div>
      <div id="pimgNo" data-ar></div></div><p id="pLoading" role="status" hidden></p></div>
    <div id="mp" class="mp" tabindex="-1" hidden></div>
  </div>
  <section id="rText" class="unseen" aria-label="نص الصفحة" aria-describedby="rKeys"></section>
  <p id="rKeys" class="lptip">السهمان ↑ ↓ لآية أخرى، و⇧ مع ← → لكلمة منها، وEnter لخياراتها</p>
  <p id="rSaid" class="unseen" role="status"></p>
  <footer class="rbar rtools">
    ${tool('tListen', 'headphones', 'استماع')}${tool('tTafsirB', 'book', 'تفسير')}
    ${tool('tNightB', 'moon', 'ليلي')}${tool('tFindB', 'search', 'بحث')}${tool('tMoreB', 'grid', 'المزيد')}
  </footer>`

/** Wiring of the markup, once it exists. */
export const built: (() => void)[] = []

function build() {
  if ($('#stage')) return
  el.reader().innerHTML = markup()
  for (const step of built) step()
  if (!Q) void qReady.then(() => void (readerOpen() && renderPage()))
}

function cover(covered: boolean) {
  el.reader().hidden = !covered
  document.body.classList.toggle('reading', covered)
  if (!covered) wear()
}

let giveFocusBack: (() => void) | undefined

/** The surah that was asked for. Where several stand on a page, the bar names it for as long as it is there. */
let asked = 0

export function openReader(p?: unknown, surah = 0, reading?: string) {
  navGuard()
  build()
  asked = surah
  setPage(clampPage(p))
  jumpedTo(page, reading)
  cover(true)
  giveFocusBack ??= takeFocus(el.reader())
  el.reader().classList.add('ui')
  rDecoSet()
  const drawing = renderPage()
  for (const step of opened) step()
  return drawing
}

export function closeReader() {
  nextLoad()
  cover(false)
  giveFocusBack?.()
  giveFocusBack = undefined
  for (const img of [el.main(), el.second()]) img.removeAttribute('src')
  for (const step of closed) step()
  if (tellsPlaces()) redraw()
}

/** Whether the view tells what has been read. */
const tellsPlaces = () => ['today', 'mushaf', 'mykh', 'wird'].includes(cur)

/** A reading was put back where it stood, perhaps after the reader was closed. */
export function placesMoved() {
  if (readerOpen()) void renderPage()
  else if (tellsPlaces()) refresh()
}

/** The surah that the bar names. */
export const surahOn = () => (Q?.pages[page - 1].some(([s]) => s === asked) ? asked : pageSurah(page))

/** Where that surah begins on a page; the page's first ayah, if it is not there. */
export function firstOn(p = page): Ayah {
  const ayat = Q!.pages[p - 1]
  const [surah, ayah] = ayat.find(([s]) => s === surahOn()) ?? ayat[0]
  return [surah, ayah]
}

function heads(shown: number[]) {
  $('#rSura')!.textContent = Q ? `سورة ${sName(surahOn())}` : ''
  $('#rJuz')!.textContent = Q ? `الجزء ${JUZ_N[juzOfPage(page) - 1]}` : ''
  $('#rPage')!.textContent = shown.join(' · ')
  $('#rPage')!.ariaLabel = `صفحة ${page}`
  $('#pimgHead')!.innerHTML = shown.length > 1 ? shown.map(plainHeadHTML).join('') : mHeadHTML(page)
  $('#pimgNo')!.textContent = shown.join(' · ')
}

function note(text: string | null) {
  const loading = $('#pLoading')!
  loading.hidden = text === null
  loading.textContent = text ?? ''
}

/** A page on show stays as it is until it is fitted anew. */
const address = (p: number, img: HTMLImageElement) =>
  urlDone(p) ?? ((img.dataset.p === String(p) && img.getAttribute('src')) || pageURL(p))

/** Shows the pictures, and tells whether they are on screen: not after a later drawing or a failure. */
async function showPictures(shown: number[], seq: number) {
  const pictures = [el.main(), el.second()]
  const slow = setTimeout(() => seq === loadSeq && note(LOADING), 180)
  try {
    const urls = await Promise.all(shown.map((p, i) => address(p, pictures[i])))
    if (seq !== loadSeq) return false
    urls.forEach((url, i) => {
      const p = shown[i]
      if (pictures[i].getAttribute('src') !== url) pictures[i].src = url
      pictures[i].dataset.p = String(p)
      pictures[i].alt = tl(i ? `صفحة ${p}` : `صفحة ${p} من مصحف المدينة النبوية`)
    })
    note(null)
    return true
  } catch {
    if (seq === loadSeq) note(FAILED)
    return false
  } finally {
    clearTimeout(slow)
  }
}

/** Once the new page is on screen, the next ones are made ready without anyone waiting for them. */
function lookAhead(shown: number[], seq: number) {
  const near = (shown.length > 1 ? [2, 3, -1, -2] : [1, -1, 2, 3]).map(step => shown[0] + step)
  const pages = near.filter(p => p >= 1 && p <= PAGES)
  setTimeout(() => prepare(pages, () => seq === loadSeq), 100)
}

function slideIn(box: HTMLElement, direction: number) {
  box.classList.remove('turn-a', 'turn-b')
  if (!direction) return
  void box.offsetWidth
  box.classList.add(direction > 0 ? 'turn-a' : 'turn-b')
}

export async function renderPage() {
  const seq = nextLoad()
  const shown = pagesShown()
  const direction = turnDir
  pagesSeen(shown)
  zReset()
  clearHl()
  heads(shown)
  rNightSet()
  const text = useText()
  el.text().hidden = !text
  el.pane().hidden = text
  el.second().hidden = shown.length < 2
  if (shown.length < 2) el.second().removeAttribute('src')
  el.reader().classList.toggle('facing', shown.length > 1)
  el.reader().classList.toggle('p12', page <= 2)
  wideSet()
  el.stage().scrollTop = 0
  if (text) renderMushaf()
  else if (await showPictures(shown, seq)) lookAhead(shown, seq)
  else return
  slideIn(text ? el.text() : el.pages(), direction)
  setPage(page)
  for (const step of drawn) step()
}

/** Jumps to a page, which slides in when it is given a direction, and opens the reader if it is closed. */
export function goTo(p: number, direction = 0, surah = 0) {
  closeSheet()
  if (!readerOpen()) return openReader(p, surah)
  asked = surah
  setPage(p, direction)
  jumpedTo(page)
  return renderPage()
}

/** One step on or back: a page, or a pair where two are shown. Pages 1 and 2 stand alone. */
export function turn(direction: 1 | -1, slides = true) {
  let next = page + direction
  if (spreadOn() && next > 2) {
    const right = page % 2 ? page : page - 1
    next = page <= 2 ? 3 : right + 2 * direction
    if (next === 1) next = 2
  }
  if (next < 1 || next > PAGES) return false
  setPage(next, slides ? direction : 0)
  void renderPage()
  return true
}
