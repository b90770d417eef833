/** The page reader's life: opening, drawing the current page, turning, closing. */
import { navGuard } from '../../runtime/guard'
import { I, ic } from '../../runtime/icons'
import { redraw } from '../../runtime/router'
import { closeSheet } from '../../runtime/sheet'
import { $, ar } from '../../runtime/text'
import { JUZ_N } from '../../runtime/translation/suras'
import { juzOfPage } from '../ayat'
import { Q, sName } from '../model'
import { activePos, lastRead, positions, savePos, setActive } from '../positions'
import { recite } from '../recite'
import { mHeadHTML } from './header'
import { layLoad } from './lines'
import { pagesShown, rDecoSet, rNightSet, spreadOn, useText, wideSet, zReset } from './look'
import { pageURL } from './pictures'
import { clampPage, el, loadSeq, nextLoad, PAGES, page, readerOpen, setPage, turnDir } from './state'
import { renderMushaf } from './typed'

/** Steps after each completed drawing, after the opening and after the closing; filled by the reader's other parts. */
export const drawn: (() => void)[] = []
export const opened: (() => void)[] = []
export const closed: (() => void)[] = []

const LOADING = 'جاري تحميل الصفحة…'
const FAILED = 'تعذّر تحميل الصفحة. تأكد من الاتصال بالإنترنت وحاول مرة أخرى.'

const tool = (id: string, icon: string, label: string) =>
  `<button type="button" id="${id}">${ic(I[icon] ?? `@${icon}`)}<span>${label}</span></button>`

const markup = () => `
  <header class="rbar rtop">
    <button type="button" class="round" id="rClose" aria-label="رجوع"><svg class="i" viewBox="0 0 24 24" aria-hidden="true"><path d="M5 12h14M13 6l6 6-6 6"/></svg></button>
    <button type="button" class="rname" id="rSura"></button><button type="button" class="rname" id="rJuz"></button>
    <button type="button" class="round" id="rMore" aria-label="إعدادات المصحف">${ic(I.gear)}</button>
  </header>
  <div id="stage">
    <div id="pimg" class="pgs"><div id="pimgHead" class="mhead" data-ar></div>
      <div id="pgs"><img id="pageImg" alt="" draggable="false"><img id="pageImg2" alt="" draggable="false" hidden></div>
      <div id="pimgNo"></div><p id="pLoading" role="status" hidden>${LOADING}</p></div>
    <div id="mp" class="mp" hidden></div>
  </div>
  <footer class="rbar rtools">
    ${recite.listen ? tool('tListen', 'headphones', 'استماع') : ''}${tool('tTafsirB', 'book', 'تفسير')}
    ${tool('tNightB', 'moon', 'ليلي')}${tool('tFindB', 'search', 'بحث')}${tool('tMoreB', 'grid', 'المزيد')}
  </footer>`

/** Wiring of the markup, once it exists. */
export const built: (() => void)[] = []

function build() {
  if ($('#stage')) return
  el.reader().innerHTML = markup()
  rDecoSet()
  for (const step of built) step()
}

export function openReader(p?: unknown) {
  navGuard()
  void layLoad()
  build()
  setPage(clampPage(p))
  el.reader().hidden = false
  el.reader().classList.add('ui')
  document.body.classList.add('still')
  void renderPage()
  for (const step of opened) step()
}

export function closeReader() {
  recite.stop?.()
  el.reader().hidden = true
  document.body.classList.remove('still')
  for (const step of closed) step()
  redraw('mushaf')
}

/** Makes a reading the active one and opens the reader at its page. */
export function openPosition(key: string, p = positions()[key]) {
  setActive(key)
  openReader(p)
}

export function goLastRead() {
  const { p, k } = lastRead()
  openPosition(k, p)
}

export const openSura = (s: number) => openReader(Q?.surahs[s - 1]?.[3])

const pageFacts = (p: number) =>
  `سورة ${sName(Q?.pages[p - 1][0][0] ?? 1)} · الجزء ${JUZ_N[juzOfPage(p) - 1]}`

function heads(shown: number[]) {
  const [first] = Q?.pages[page - 1] ?? []
  $('#rSura')!.textContent = `سورة ${sName(first?.[0] ?? 1)}`
  $('#rJuz')!.textContent = `الجزء ${JUZ_N[juzOfPage(page) - 1]}`
  const two = shown.length === 2
  $('#pimgHead')!.innerHTML = two ? shown.map(p => `<span>${pageFacts(p)}</span>`).join('') : mHeadHTML(page)
  $('#pimgNo')!.textContent = shown.map(ar).join(' · ')
  el.pane().classList.toggle('onehead', !two)
  el.reader().classList.toggle('p12', page <= 2)
}

function note(text: string | null) {
  const loading = $('#pLoading')!
  loading.hidden = text === null
  loading.textContent = text ?? ''
  el.main().style.opacity = text === LOADING ? '.35' : ''
}

/** Tells whether the pictures are on screen; a later drawing or a failure says no. */
async function showPictures(shown: number[], seq: number) {
  const slow = setTimeout(() => seq === loadSeq && note(LOADING), 180)
  try {
    const urls = await Promise.all(shown.map(p => pageURL(p)))
    if (seq !== loadSeq) return false
    const pictures = [el.main(), el.second()]
    pictures[1].hidden = shown.length < 2
    urls.forEach((url, i) => {
      const p = shown[i]
      if (pictures[i].getAttribute('src') !== url) pictures[i].src = url
      pictures[i].dataset.p = String(p)
      pictures[i].alt = i ? `صفحة ${p}` : `صفحة ${p} من مصحف المدينة النبوية`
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

/** The next pages are made ready without anyone waiting for them. */
function lookAhead() {
  for (const p of [page + 1, page - 1, page + 2, page + 3])
    if (p >= 1 && p <= PAGES) pageURL(p).catch(() => {})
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
  savePos(page, shown[shown.length - 1])
  zReset()
  heads(shown)
  rNightSet()
  const text = useText()
  el.text().hidden = !text
  el.pane().hidden = text
  wideSet()
  el.stage().scrollTop = 0
  if (text) renderMushaf()
  else if (await showPictures(shown, seq)) lookAhead()
  else return
  slideIn(text ? el.text() : el.pages(), direction)
  setPage(page)
  for (const step of drawn) step()
}

/** Goes to a page without an animation. */
export function goTo(p: number) {
  setPage(p)
  closeSheet()
  return renderPage()
}

/** One step on or back: a page, or a pair where two are shown. Pages 1 and 2 stand alone. */
export function turn(direction: 1 | -1) {
  let next = page + direction
  if (spreadOn() && next > 2) {
    const right = page % 2 ? page : page - 1
    next = page <= 2 ? 3 : right + 2 * direction
    if (next === 1) next = 2
  }
  if (next < 1 || next > PAGES) return false
  setPage(next, direction)
  closeSheet()
  void renderPage()
  return true
}

export { activePos, readerOpen }
