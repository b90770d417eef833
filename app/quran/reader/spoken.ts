/** The page as text, for whoever can't see its picture; by the same lines an ayah is chosen without a mouse. */
import { sheetOpen } from '../../runtime/sheet'
import { $, $$, esc, within } from '../../runtime/text'
import { quoted } from '../ayat'
import { forOtherFaces, type PageAyah, Q, sName, splitNum } from '../model'
import { recite } from '../recite'
import { wordsOf } from '../words'
import { ayahSheet } from './ayah'
import { layLoad } from './lines'
import { pagesShown, useText, wideNow } from './look'
import { clearHl, markAyah } from './overlay'
import { firstOn, surahOn, turn } from './reader'
import { el, PAGES, page } from './state'
import { wpick } from './word'

/** No surah but these has the basmala over its first ayah: one has it as an ayah, the other not at all. */
const NO_BASMALA = [1, 9]

// a voice knows the signs of the standard, not those of the press's font
const quran = (text: string) => `<span class="q">${esc(forOtherFaces(text))}</span>`

const ayahHTML = ([s, a, , , text]: PageAyah) => {
  const opening = a > 1 ? '' : `<h3>سورة ${sName(s)}</h3>`
  const basmala = a > 1 || NO_BASMALA.includes(s) ? '' : `<p>${quran(quoted(1, 1))}</p>`
  return `${opening}${basmala}<p>${quran(splitNum(text)[0])}
    <button type="button" data-s="${s}" data-a="${a}" tabindex="-1">الآية ${a}</button></p>`
}

/** A screen reader keeps the arrow keys to itself while a page is read with it. */
const turnHTML = (step: 1 | -1, name: string) =>
  `<button type="button" data-turn="${step}" tabindex="-1">${name}</button>`

const say = (markup: string) => ($('#rSaid')!.innerHTML = markup)

let written = ''

/** After each drawing: a page that is new is written, and told unless a recitation would be talked over. */
export function writePage() {
  const shown = pagesShown()
  const now = `${shown} ${!!Q}`
  if (!Q || now === written) return
  written = now
  const box = $('#rText')!
  const chosen = box.contains(document.activeElement)
  const text = shown.map(p => `<h2>صفحة ${p}</h2>${Q!.pages[p - 1].map(ayahHTML).join('')}`)
  if (!shown.includes(1)) text.unshift(turnHTML(-1, 'الصفحة السابقة'))
  if (!shown.includes(PAGES)) text.push(turnHTML(1, 'الصفحة التالية'))
  box.innerHTML = text.join('')
  const [s, a] = firstOn()
  const first = $(`#rText [data-s="${s}"][data-a="${a}"]`)!
  first.tabIndex = 0
  if (chosen) first.focus({ preventScroll: true })
  if (!recite.playing()) say(`صفحة ${page} · سورة ${sName(surahOn())}`)
}

/** The chosen ayah's word, when one is meant. */
let word: number | undefined

const ayahOf = ({ dataset }: HTMLElement) => [Number(dataset.s), Number(dataset.a)] as const

async function light(button: HTMLElement) {
  await layLoad()
  if (document.activeElement !== button) return
  markAyah(...ayahOf(button), word)
  if (useText() || wideNow()) el.stage().querySelector('.ahl')?.scrollIntoView({ block: 'nearest' })
}

function stepWord(button: HTMLElement, step: number) {
  const words = wordsOf(...ayahOf(button))
  word = within(0, (word ?? (step > 0 ? -1 : words.length)) + step, words.length - 1)
  say(quran(words[word]))
  void light(button)
}

function keys(e: KeyboardEvent) {
  const buttons = $$('#rText [data-a]')
  const at = buttons.indexOf(e.target as HTMLElement)
  if (at < 0 || e.altKey || e.ctrlKey || e.metaKey) return
  const to = { ArrowDown: at + 1, ArrowUp: at - 1, Home: 0, End: buttons.length - 1 }[e.key]
  if (to !== undefined) buttons[to]?.focus({ preventScroll: true })
  else if (e.shiftKey && e.key === 'ArrowLeft') stepWord(buttons[at], 1)
  else if (e.shiftKey && e.key === 'ArrowRight') stepWord(buttons[at], -1)
  else return
  e.preventDefault()
  // or the page would scroll, or turn
  e.stopPropagation()
}

export function wireText() {
  const box = $('#rText')!
  box.addEventListener('keydown', keys)
  box.addEventListener('focusin', ({ target }) => {
    const chosen = target as HTMLElement
    if (chosen.dataset.turn) return
    for (const button of $$('#rText [data-a]')) button.tabIndex = button === chosen ? 0 : -1
    chosen.ariaDescribedByElements = [chosen.previousElementSibling!]
    void light(chosen)
  })
  box.addEventListener('focusout', () => {
    // what has been chosen stays lit under its sheet
    if (sheetOpen()) return
    word = undefined
    clearHl()
  })
  box.addEventListener('click', ({ target }) => {
    const button = (target as Element).closest('button')
    if (!button) return
    if (button.dataset.turn) turn(Number(button.dataset.turn) as 1 | -1)
    else if (word === undefined) ayahSheet(...ayahOf(button))
    else wpick(...ayahOf(button), word)
  })
}

export const forgetPage = () => (written = '')
