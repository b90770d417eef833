/** The parts that every quiz and game is drawn with: the question, its options, the verdict, the end. */
import './quizcard.css'
import { ART2 } from './art'
import { type Markup, onPress, progressBar } from './controls'
import { secondHalf } from './presses'
import { esc, shuffle, vib } from './text'

export type Option = [value: string | number, text: Markup]

/** Options in a chance order, each with its place in the record. */
export const shuffled = (options: Markup[]) => shuffle(options.map((text, i): Option => [i, text]))

const isLong = ([, text]: Option) => text.replace(/<[^>]*>/g, '').length > 22

export function optionsHTML(options: Option[]) {
  const buttons = options.map(
    ([value, text]) => `<button type="button" class="opt" data-qa="${esc(value)}">${text}</button>`,
  )
  return `<div class="opts ${options.some(isLong) ? 'long' : ''}">${buttons.join('')}</div>`
}

/** Where the next question comes at once, it is read out after what became of the last answer. */
export const questionHTML = (question: Markup, wasRight?: boolean) => {
  const verdict = wasRight ? 'إجابة صحيحة' : '❌ غير صحيح'
  const said = wasRight === undefined ? '' : `<p class="unseen">${verdict}</p>`
  return `<div class="qtext" tabindex="-1">${said}${question}</div>`
}

/** Which question this is, and how far the set has come. */
export const headHTML = (i: number, n: number, beside: Markup = '') =>
  `<div class="qhead"><b>سؤال ${i + 1} من ${n}</b>${beside}</div>
  ${progressBar(i, n)}`

const picture = (name: string, kind: string) => `<img class="${kind}" src="${ART2(name)}" alt="">`

/** What follows an answer: the verdict beside its picture, what more there is to say, and the way on. */
export const verdictHTML = (right: boolean, verdict: Markup, more: Markup = '', next = '') =>
  `<div class="qsaid">${picture(right ? 'q-correct' : 'q-wrong', 'qmark')}
    <span class="grow"><b>${verdict}</b>${more && `<span class="qmore">${more}</span>`}</span></div>
  ${next && `<button type="button" class="btn wide" data-next>${next}</button>`}`

/** Where `tell` writes. */
export const NOTE = '<div class="qnote" role="status"></div>'

export const endHTML = (title: Markup, body: Markup, again: string) =>
  `<div class="qend" tabindex="-1">${picture('q-trophy', 'qtrophy')}<h3>${title}</h3>${body}
    <button type="button" class="btn" data-next>${again}</button></div>`

/**
 * Draws a step of a quiz, whose options are others though they look alike. The keyboard follows to its text, where a
 * second Enter presses nothing.
 */
export function drawStep(box: HTMLElement, markup: Markup) {
  const { activeElement } = document
  const follow = box.childElementCount > 0 && (activeElement?.contains(box) || box.contains(activeElement))
  box.classList.add('in-quiz')
  box.innerHTML = markup
  secondHalf()
  if (follow) box.querySelector<HTMLElement>('[tabindex]')?.focus()
}

export const onChoice = (box: HTMLElement, selector: string, act: (control: HTMLElement) => void) =>
  onPress(box, { [selector]: act })

export function say(box: HTMLElement, markup: Markup) {
  const note = box.querySelector('.qnote')
  if (note) note.innerHTML = markup
}

/** Closes the question, and shows which option was the right one. */
export function markAnswer(box: HTMLElement, right: string | number, chosen: string | number) {
  for (const option of box.querySelectorAll<HTMLButtonElement>('.opt')) {
    option.disabled = true
    if (option.dataset.qa === String(right)) {
      option.classList.add('right')
      // for those who can't see which one is green
      option.title = 'إجابة صحيحة'
    } else if (option.dataset.qa === String(chosen)) option.classList.add('wrong')
  }
  // a verdict that can be seen may follow, and takes its place
  if (String(right) === String(chosen)) say(box, '<span class="unseen">إجابة صحيحة</span>')
}

export const buzz = (right: boolean, short = 15) => vib(right ? short : [40, 30, 40])

/** Shows a verdict under the options, and waits for its button. */
export function tell(box: HTMLElement, verdict: Markup, next = () => {}) {
  const missed = box.querySelector('.opt.wrong') && box.querySelector('.opt.right')
  say(box, verdict + (missed ? `<span class="unseen">${missed.innerHTML}</span>` : ''))
  onChoice(box, '[data-next]', next)
  box.querySelector<HTMLElement>('[data-next]')?.focus()
}
