/** What keeps a slip from destroying anything: a way back after it, or a question before it. */
import { type Markup, onPress } from './controls'
import { navGuard } from './guard'
import { atHand, secondHalf } from './presses'
import { followMoment, redraw } from './router'
import { toast, withdrawQuestion } from './sheet'
import { $ } from './text'
import { enEl } from './translation/watch'

/**
 * Asks before something is lost. The system's own box speaks English, and on Windows leaves fields deaf to keys.
 * `if (await ask('حذف هذه القراءة؟', 'حذف')) …` True only for a press on `yes`: Escape, the scrim, a step back,
 * and a view, sheet or question that comes in between all mean no. An open sheet stays under it as it is.
 */
export function ask(question: Markup, yes: Markup = 'نعم', no: Markup = 'إلغاء') {
  withdrawQuestion()
  navGuard()
  const box = document.createElement('dialog')
  box.className = 'question'
  box.role = 'alertdialog'
  box.innerHTML = `<div><p>${question}</p><div class="two">
    <button type="button" class="btn soft" value="no" autofocus>${no}</button>
    <button type="button" class="btn" value="yes">${yes}</button></div></div>`
  onPress(box, { '.btn': button => box.close(button.getAttribute('value')!) })
  // its content fills it, so only a press on the scrim lands on the box itself
  box.addEventListener('click', e => e.target === box && box.close())
  // what lies under it hears no key: the reader would turn its pages
  box.addEventListener('keydown', e => e.stopPropagation())
  document.body.append(box)
  box.ariaLabelledByElements = [box.querySelector('p')!]
  enEl(box)
  box.showModal()
  // a slip of the hand that has asked can't say yes
  if (atHand(box.querySelector('[value=yes]')!)) box.classList.add('aside')
  return new Promise<boolean>(answer =>
    box.addEventListener('close', () => {
      box.remove()
      answer(box.returnValue === 'yes')
    }),
  )
}

type Slip = { message: string; undo: () => unknown }

/** What single presses took away or moved. The note shows the last one, and once it has left, all of them stand. */
let slips: Slip[] = []

const wayBack = () => $('#toast:not([hidden]) button')

/**
 * A note of a press whose owner couldn't put back from memory what it took away or moved: its button or Ctrl+Z does.
 * Without `undo` nothing was lost, and it is a note like any other.
 */
export function toastUndo(message: string, undo?: () => unknown) {
  if (!undo) return toast(message)
  if (!wayBack()) slips = []
  slips.push({ message, undo })
  showLast()
}

/** Takes one out of a view's list at once. The way back puts it where it stood, with all that `read` gives of it. */
export function takeOut<T>(message: string, at: number, read: () => T[], write: (list: T[]) => boolean) {
  const one = read()[at]
  if (one === undefined || !write(read().toSpliced(at, 1))) return
  redraw()
  toastUndo(message, () => write(read().toSpliced(at, 0, one)))
}

function showLast() {
  const { message, undo } = slips.at(-1)!
  toast(message, 10_000)
  const note = $('#toast')!
  note.insertAdjacentHTML('beforeend', ' <button type="button" class="link">تراجع</button>')
  const button = wayBack()!
  // the keyboard's place stays where it was
  button.addEventListener('mousedown', e => e.preventDefault())
  let place: HTMLElement | null
  button.addEventListener('focus', e => (place = e.relatedTarget as HTMLElement | null))
  button.addEventListener('click', () => {
    if (document.activeElement === button) place?.focus({ preventScroll: true })
    note.hidden = true
    // a double click is one press
    secondHalf()
    slips.pop()
    undo()
    followMoment()
    if (note.hidden && slips.length) showLast()
  })
  // added again, it is still heard once
  addEventListener('keydown', undoByKey)
}

function undoByKey(e: KeyboardEvent) {
  // a key that bears no Latin letter is known by its place; a field takes back its own typing
  const isZ = /^[a-z]$/i.test(e.key) ? /z/i.test(e.key) : e.code === 'KeyZ'
  const meant = isZ && (e.ctrlKey || e.metaKey) && !e.shiftKey && !$('input:focus, textarea:focus')
  const button = wayBack()
  if (!meant || !button) return
  // the browser would take back what was typed last, too, in whichever field
  e.preventDefault()
  button.click()
}
