/** The reader of the long texts: a layer over the whole window that scrolls, and keeps one's place. */
import './article.css'
import { SAHIH } from '../quran/meaning'
import { Q, qReady } from '../quran/model'
import { openSura } from '../quran/open'
import { loadTafsir } from '../quran/tafsir'
import { onPress, rowButton, segment, sheetHead } from '../runtime/controls'
import { takeFocus } from '../runtime/focus'
import { back } from '../runtime/frame'
import { layer, navGuard } from '../runtime/guard'
import { I, ic } from '../runtime/icons'
import { quizBanks } from '../runtime/quizbanks'
import { readingSize } from '../runtime/readsize'
import { cur, onShow, redraw } from '../runtime/router'
import { closeSheet, keep, openSheet, type Root } from '../runtime/sheet'
import { store } from '../runtime/store'
import { storedNumber } from '../runtime/stored'
import { $, $$, esc, pressOnly } from '../runtime/text'
import { EN, QTR } from '../runtime/translation/lang'
import { artPrHTML, artSrHTML } from './articlepage'
import { keepPlace, keptSection, keptStation, type Text } from './leftoff'
import { PR_NAME, prxLoad, prxPending } from './stories'

/** The text that is open, or was last. */
const ART: Text = { kind: 'sr', i: 0 }

const SIZES = [
  [16, 'صغير'],
  [19, 'عادي'],
  [22, 'كبير'],
  [25, 'أكبر'],
] as const

/** A section that is gone to lies this far under the top edge, and counts as reached a little lower. */
const UNDER_BAR = 56
const REACHED = 80

let saveTimer: ReturnType<typeof setTimeout> | undefined
let giveFocusBack: (() => void) | undefined
/** Whether the search has led here, and not the page that lists the text: the way back then leads past that page. */
let led = false
/** The place to which the search has led. Up to there none is kept, so that one's own stays; -1 keeps every place. */
let unkept = -1

const shown = () => $('#article')?.hidden === false
const page = () => $('#artPage')!
const sections = () => $$('#artPage section')

/** The size of the text in pixels. Until one is chosen, the reading size of the other texts decides. */
function artFs() {
  const chosen = SIZES.find(([size]) => size === storedNumber('artFs'))
  const off = ([size]: (typeof SIZES)[number]) => Math.abs(size - 19 * readingSize())
  return (chosen ?? SIZES.toSorted((one, other) => off(one) - off(other))[0])[0]
}
const applySize = () => page().style.setProperty('--fs', `${artFs()}px`)

/** The place of the last of these that the reader has come to; -1 before the first. */
const lastReached = (places: HTMLElement[]) =>
  places.findLastIndex(({ offsetTop }) => offsetTop - REACHED <= page().scrollTop)

/** The last section that the reader has come to. */
const reached = () => Math.max(0, lastReached(sections()))

/** The section that the page is gliding to. */
let aim: number | undefined

const stations = (k: number) => [...(sections()[k]?.querySelectorAll<HTMLElement>('.station') ?? [])]

/** A place as a number, which grows as one reads on. */
const placeAt = (section: number, station: number) => 100 * section + station

function artSave() {
  clearTimeout(saveTimer)
  if (!shown()) return
  const { scrollTop, clientHeight, scrollHeight } = page()
  const k = reached()
  const station = lastReached(stations(k)) + 1
  const place = placeAt(k, station)
  if (place <= unkept) {
    // who goes back to the very top reads on from there
    if (!place) unkept = 0
    return
  }
  keepPlace(ART, k, scrollTop + clientHeight >= scrollHeight - 60, station)
}

const glide = (): ScrollBehavior => (matchMedia('(prefers-reduced-motion)').matches ? 'instant' : 'smooth')

/** Scrolls to a section, or to its nth station; the keyboard goes on from there. */
function artGo(k: number, behavior = glide(), station = 0) {
  const section = sections()[k]
  if (!section) return
  section.focus({ preventScroll: true })
  const place = stations(k)[station - 1] ?? section
  aim = k
  page().scrollTo({ top: place.offsetTop - UNDER_BAR, behavior })
}

/** Whoever chooses a section reads on from there. */
function choose({ dataset }: HTMLElement) {
  unkept &&= -1
  artGo(Number(dataset.section))
}

/** The line that is read under the bar stays where it is, whatever this does to the text. */
function holdLine(change: () => void) {
  const line = $$('#artPage :is(p, h1, h2, h3, li, dd, .plate)').find(
    block => block.getBoundingClientRect().bottom > UNDER_BAR,
  )
  const box = () => line?.getBoundingClientRect() ?? new DOMRect()
  const { top, height } = box()
  const share = Math.max(0, UNDER_BAR - top) / (height || 1)
  change()
  page().scrollTop += box().top + share * box().height - (top + share * height)
}

function toTop() {
  page().focus({ preventScroll: true })
  page().scrollTo({ top: 0, behavior: glide() })
}

function paintBar() {
  const { scrollTop, clientHeight, scrollHeight } = page()
  const read = Math.min(1, scrollTop / Math.max(1, scrollHeight - clientHeight))
  $('#artRead')!.style.width = `${read * 100}%`
  $('#artBar')!.classList.toggle('solid', scrollTop > 120)
}

function scrolled() {
  paintBar()
  clearTimeout(saveTimer)
  saveTimer = setTimeout(artSave, 400)
}

/** Lays the open text out, at this section and station. */
function fill(k: number, station = 0) {
  const { kind, i } = ART
  const hadFocus = page().contains(document.activeElement)
  $('#artTitle')!.textContent = kind === 'pr' ? PR_NAME(i) : 'السيرة النبوية'
  page().innerHTML = kind === 'pr' ? artPrHTML(i) : artSrHTML()
  if (hadFocus) page().focus({ preventScroll: true })
  onPress(page(), {
    '[data-section]': choose,
    '[data-story]': card => artOpen('pr', Number(card.dataset.story)),
    '[data-seerah]': () => artOpen('sr'),
    '[data-top]': toTop,
    '[data-surah]': button => {
      artClose(true)
      void openSura(Number(button.dataset.surah))
    },
    '[data-quiz]': () => {
      artClose(true)
      quizBanks.playStory(i)
    },
  })
  // by then the page's watcher has translated the text and set its ayat, which moves the sections
  queueMicrotask(() => {
    page().scrollTop = 0
    if (k > 0 || station > 0) artGo(k, 'instant', station)
    paintBar()
  })
}

/** What a story still lacks is filled in as it comes: its chapters at the kept place, its ayat where one is. */
function awaitStory() {
  const again = (place: () => number) => (came: unknown) => {
    if (came && shown() && ART.kind === 'pr') fill(place())
  }
  if (prxPending()) void prxLoad().then(again(() => keptSection(ART)))
  const here = () => aim ?? reached()
  if (!Q) void qReady.then(again(here))
  if (EN && !SAHIH) void loadTafsir(QTR[0]).then(again(here))
}

function sizeSheet() {
  openSheet(sheetHead('حجم الخط') + segment('fs', artFs(), SIZES))
  onPress('#sheet', {
    '[data-fs]': button => {
      keep('artFs', Number(button.dataset.fs))
      holdLine(applySize)
      pressOnly(button)
    },
  })
}

function contentsSheet() {
  const rows = sections().map((section, k) =>
    rowButton(
      { title: `<i>${k + 1}</i><span>${esc(section.dataset.title)}</span>`, end: '' },
      { 'data-section': k, 'aria-current': k === reached() },
    ),
  )
  openSheet(`${sheetHead('الفهرس')}<div class="list sections">${rows.join('')}</div>`, 'in-article')
  onPress('#sheet', {
    '[data-section]': entry => {
      closeSheet()
      choose(entry)
    },
  })
}

/** An open sheet takes its keys before they come here. */
function keys(e: KeyboardEvent) {
  if (e.key !== 'Escape') return
  e.preventDefault()
  artClose()
}

/** Builds the layer, once. */
function artEnsure() {
  if ($('#article')) return
  const root: Root = 'in-article'
  const button = (id: string, label: string, icon: string) =>
    `<button type="button" class="round" id="${id}" aria-label="${label}">${ic(icon)}</button>`
  $('#reader')!.insertAdjacentHTML(
    'beforebegin',
    `<div id="article" class="${root}" role="dialog" aria-labelledby="artTitle" hidden>
      <div id="artBar">${button('artBack', 'رجوع', '<path d="M5 12h14M13 6l6 6-6 6"/>')}<b id="artTitle"></b>
        ${button('artSize', 'حجم الخط', I.words)}${button('artIndex', 'الفهرس', '<path d="M9 6.5h11M9 12h11M9 17.5h11M4.5 6.5h.01M4.5 12h.01M4.5 17.5h.01"/>')}<i id="artRead"></i></div>
      <article id="artPage" tabindex="-1"></article></div>`,
  )
  // the text has the focus again when the sheet closes, so that the keys go on scrolling
  const overText = (openIt: () => void) => () => {
    page().focus({ preventScroll: true })
    openIt()
  }
  onPress('#artBar', {
    '#artBack': () => artClose(),
    '#artSize': overText(sizeSheet),
    '#artIndex': overText(contentsSheet),
  })
  page().addEventListener('scroll', scrolled, { passive: true })
  page().addEventListener('scrollend', () => (aim = undefined))
  document.addEventListener('keydown', keys)
  layer('article', { shown, close: artClose })
  // a notice may lead to another view, or into the Mushaf, while one reads
  onShow((next, on) => next !== on && artClose(true))
  document.addEventListener(
    'click',
    e => (e.target as Element).closest('[data-open]') && artClose(true),
    true,
  )
}

/** One letter of each script, whose face is a file of its own (data-ar). */
const LETTERS = 'aب'

/** For the pages that lead here: with the book's face at hand, the first text is laid out once and not twice. */
export function artFonts() {
  for (const weight of [400, 700]) document.fonts.load(`${weight} 1em Amiri`, LETTERS).catch(() => {})
}

function cover(covered: boolean) {
  $('#article')!.hidden = !covered
  document.body.classList.toggle('reading', covered)
}

/**
 * Opens a story or the Seerah, at this section and station or where it was left; also in place of the one that is open.
 */
export function artOpen(kind: Text['kind'], i = 0, section?: number, station?: number) {
  artEnsure()
  artSave()
  Object.assign(ART, { kind, i: kind === 'pr' ? i : 0 })
  applySize()
  if (section === undefined) fill(keptSection(ART), keptStation(ART))
  else fill(section, station)
  if (!shown()) {
    navGuard()
    cover(true)
    giveFocusBack = takeFocus($('#article')!)
    page().focus({ preventScroll: true })
  }
  if (kind === 'sr') return
  store.set('sty:last', i)
  awaitStory()
}

/** Opens a text for the search, and not for the page that lists it. */
export function artLead(kind: Text['kind'], i: number, section?: number, station = 0) {
  artOpen(kind, i, section, station)
  led = true
  unkept = section === undefined ? -1 : placeAt(section, station)
}

/** Keeps the place and closes. Unless `quiet`, the page that it was opened from shows the new progress. */
function artClose(quiet = false) {
  if (!shown()) return
  artSave()
  const past = led
  led = false
  unkept = -1
  cover(false)
  giveFocusBack?.()
  if (quiet) return
  if (past) back()
  else if (cur === 'prophets' || cur === 'seerah') redraw()
}
