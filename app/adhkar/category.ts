/** One group of adhkar, card by card or as a list. A press on a card counts it. */
import './dhikr.css'
import './category.css'
import { countDhikr, plantPalm } from '../prayer/tally'
import { whenQuran } from '../quran/model'
import { ART2 } from '../runtime/art'
import { cheer } from '../runtime/cheer'
import { onPress, segment } from '../runtime/controls'
import { GN } from '../runtime/profile'
import { onShow, redraw, unasked, type View } from '../runtime/router'
import { keep, sheetOpen } from '../runtime/sheet'
import { $, nk, vib } from '../runtime/text'
import { EN, RTL } from '../runtime/translation/lang'
import { ADHKAR, type CategoryId, type Entry } from './adhkar'
import { entryBody } from './body'
import { adCnt, adIdx, adKeep, adLeft, adRound, type Counts, dzLevel, dzRecord, TIMES } from './counts'
import { adCat, adOne, cardOf, dzFocus, dzMode, inDeck, openDeck, setDeck, turnTo, turnToEntry } from './deck'
import { dzAskHTML, levelHTML } from './level'
import { actionsHTML, pressAction } from './recite'
import { focusRing, paintRing, pulse, ringHTML } from './ring'
import { wireSwipe } from './swipe'
import { DHIKR_HADITH, DZ_VIRT } from './texts/virtues'
import { dzAddPlay, dzIn, dzvPlay, dzvStop } from './voice'

/** The titles with one letter drawn out (data-ar). */
const DZFX: Partial<Record<CategoryId, string>> = {
  sabah: 'أذكار الصبـــاح',
  masa: 'أذكار المســـاء',
  nawm: 'أذكار النـــوم',
  wake: 'أذكار الاستيقـــاظ',
  salah: 'أذكار بعد الصـــلاة',
  salat: 'أذكار الصـــلاة',
  karb: 'أذكار الهم والكـــرب',
  istighfar: 'الاستغفـــار والتوبة',
  salawat: 'الصـــلاة على النبي ﷺ',
  baqiyat: 'الباقيات الصالحـــات',
  daily: 'أذكار اليوم والليلـــة',
  travel: 'أذكار السفـــر',
  rain: 'أذكار المطـــر',
  musiba: 'المصيبـــة والمرض',
}

function dzVirt(i: number) {
  const virtue = DZ_VIRT[adCat]?.[i]
  return virtue ? `<p class="virtue t-sun">✨<b>فضله:</b> ${virtue}</p>` : ''
}

/** The fewer its words, the larger a dhikr is set. */
function length(entry: Entry) {
  if (!('x' in entry)) return 'sura' in entry && entry.sura > 100 ? '' : 'long'
  const letters = nk(entry.x).length
  return letters < 45 ? 'brief' : letters > 200 ? 'long' : ''
}

function cardHTML(i: number, said = 0) {
  const entry = ADHKAR[adCat].l[i]
  const source = `<span class="ref">${entry.r}</span>`
  // a long one goes with the words, and not with the ring, which stays in sight
  const wordy = entry.r.length > 24
  return `<div class="card dz ${length(entry)} ${said >= entry.c ? 'done' : ''}" data-i="${i}">
    <div class="words" id="dzWords${i}">${entryBody(entry)}</div>${dzVirt(i)}${wordy ? source : ''}
    <footer>${wordy ? '' : source}${actionsHTML(i)}${ringHTML(said, entry.c, `dzWords${i}`)}</footer></div>`
}

const dzCards = (counts: Counts) =>
  inDeck()
    .map(i => cardHTML(i, counts[i]))
    .join('')

/** How much of all that is shown has been said, in percent. */
function percent(counts: Counts) {
  const sum = (of: (i: number) => number) => adIdx(adCat).reduce((all, i) => all + of(i), 0)
  const times = TIMES[adCat]
  return (100 * sum(i => Math.min(times[i], counts[i] ?? 0))) / sum(i => times[i])
}

function updAdProg(counts: Counts) {
  const done = percent(counts)
  $('#dzProg')!.ariaValueNow = String(Math.floor(done))
  $('#dzProg i')!.style.width = `${done}%`
}

const NAV = `<div class="dznav"><button type="button" class="btn soft small" id="dzPrev">السابق</button>
  <span id="dzPos" aria-live="polite"></span><button type="button" class="btn soft small" id="dzNext">التالي</button></div>`

/** What the counts on screen hold for, and how many cards a beginner's week has. */
const moment = () => `${adRound(adCat)} ${adIdx(adCat).length}`
let drawn = ''
/** Whether the counts have just begun anew. */
let anew = false

/** The argument is a group's key, and behind it perhaps the place of the entry that was asked for: "salat 4". */
function render(opened?: string) {
  const [group = '', place = ''] = opened?.split(' ') ?? []
  const entry = place && Object.hasOwn(TIMES, group) ? Number(place) : undefined
  if (Object.hasOwn(TIMES, group)) openDeck(group as CategoryId, entry)
  // whoever seeks one dhikr gets it, and is asked another time
  if (!dzLevel() && entry === undefined) return dzAskHTML()
  const shown = inDeck()
  anew = drawn !== (drawn = moment())
  if (opened || anew || adOne >= shown.length) setDeck(Math.max(0, shown.indexOf(entry ?? adLeft(adCat)[0])))
  const mode = dzMode()
  const counts = adCnt(adCat)
  const done = percent(counts)
  return `<div class="dzhero" data-group="${adCat}" style="background-image:url(${ART2(`dz-${adCat}`)})" aria-hidden="true"></div>
    ${segment('mode', mode, [
      ['one', 'كل ذكر على حدة'],
      ['list', 'القائمة كاملة'],
    ])}
    <div class="progress" id="dzProg" role="progressbar" aria-labelledby="barTitle" aria-valuenow="${Math.floor(done)}"><i style="width:${done}%"></i></div>
    ${mode === 'one' ? NAV : ''}
    <div id="dzList" class="${mode === 'one' ? 'one' : ''}">${dzCards(counts)}</div>
    <div class="dzfoot">${levelHTML(adCat)}</div>`
}

function celebrate() {
  const recorded = dzRecord(adCat)
  cheer({
    title: GN('ما شاء الله، أحسنت!', 'ما شاء الله، أحسنتِ!'),
    body: `${GN('أتممت', 'أتممتِ')} ${ADHKAR[adCat].n}، تقبّل الله منا ومنك.`,
    html: `<p><b>من فضل الذكر</b><br>${DHIKR_HADITH}</p>`,
    small: recorded ? 'سُجّل لك في جدول المحاسبة 🌟' : '',
  })
}

/** So soon, in ms, nobody has read the card that came by itself: a press was meant for the one before it. */
const UNREAD = 500
let cameAt = -UNREAD

/** A finished card is seen for a moment; then the next unsaid one after it comes. */
function goOn(from: number, left: number[]) {
  const shown = inDeck()
  const next = left.find(i => shown.indexOf(i) > shown.indexOf(from))
  const card = next === undefined ? null : cardOf(next)
  if (!card) return
  const one = dzMode() === 'one'
  setTimeout(
    () => {
      if (!card.isConnected) return
      if (one) {
        cameAt = performance.now()
        return turnToEntry(next!)
      }
      if (document.activeElement?.closest('.dz') === cardOf(from)) focusRing(card)
      card.scrollIntoView({
        block: card.offsetHeight < innerHeight * 0.7 ? 'center' : 'start',
        behavior: 'smooth',
      })
    },
    one ? 450 : 350,
  )
}

function count(i: number) {
  const { c, palm } = ADHKAR[adCat].l[i]
  const counts = adCnt(adCat)
  const said = (counts[i] ?? 0) + 1
  if (said > c || performance.now() - cameAt < UNREAD) return
  counts[i] = said
  adKeep(adCat, counts)
  countDhikr()
  vib(12)
  if (palm) plantPalm()

  const card = cardOf(i)!
  paintRing(card, said, c)
  pulse(card)
  updAdProg(counts)
  if (said < c) return
  const left = adLeft(adCat, counts)
  if (left.length) goOn(i, left)
  else if (adIdx(adCat).includes(i)) celebrate()
}

function press(e: MouseEvent) {
  const target = e.target as Element
  const card = target.closest<HTMLElement>('.dz')
  if (!card) return
  const i = Number(card.dataset.i)
  const button = target.closest('button')
  const near = (part: string, margin: number) => e.detail > 0 && dzIn(card.querySelector(part), e, margin)
  if (button?.matches('.ring')) count(i)
  else if (button && !('voice' in button.dataset)) pressAction(button, i)
  else if (button || near('[data-voice]', 10)) dzvPlay(i)
  // a press that just misses a button is not meant as a dhikr
  else if (!target.closest('footer, .dz > .ref') || near('.ring', 6)) {
    count(i)
    focusRing(card)
  }
}

function arrows(e: KeyboardEvent) {
  const step = { ArrowLeft: -1, ArrowRight: 1 }[e.key]
  const covered = sheetOpen() || $('.cheer.in, .reading')
  if (step && $('#dzList.one') && !covered && !(e.altKey || e.metaKey || e.ctrlKey))
    turnTo(adOne + (RTL ? -step : step))
}

const focusFront = () => focusRing($('.dz.cur'))

/** Turns to the next card or back. After a press of the mouse the keys go on counting. */
function turnBy(step: number, { detail }: MouseEvent) {
  turnTo(adOne + step)
  if (detail) focusFront()
}

function after(group?: string) {
  onPress('#main', {
    '[data-level]': button => {
      keep('dzLevel', button.dataset.level)
      setDeck(0)
      scrollTo(0, 0)
      redraw()
      focusFront()
    },
    '[data-mode]': button => {
      keep('dzMode2', button.dataset.mode)
      redraw()
    },
    '#dzPrev': (_, e) => turnBy(-1, e),
    '#dzNext': (_, e) => turnBy(1, e),
  })
  const list = $('#dzList')
  if (!list) return
  whenQuran('adhkarCat')
  dzFocus()
  if (group || (anew && document.activeElement === document.body)) focusFront()
  list.addEventListener('click', press)
  if (dzMode() === 'one') wireSwipe(list)
  void dzAddPlay()
}

export const adhkarCat: View = {
  root: 'in-dhikr in-category in-transport',
  tab: 'adhkar',
  title: () => (!EN && DZFX[adCat]) || ADHKAR[adCat].n,
  moment,
  start() {
    // a new day draws the cards anew, and silences nobody
    onShow(() => unasked || dzvStop())
    document.addEventListener('keydown', arrows)
  },
  render,
  after,
}
