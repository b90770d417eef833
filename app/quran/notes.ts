/** The user's reflections: one note for each page of the Mushaf. */
import './notes.css'
import { ico, onPress, segment, sheetHead } from '../runtime/controls'
import { toastUndo } from '../runtime/question'
import { redraw, type View } from '../runtime/router'
import { closeSheet, keep, openSheet } from '../runtime/sheet'
import { record, store } from '../runtime/store'
import { $, esc, pressOnly } from '../runtime/text'
import { pagesShown } from './reader/look'
import { clampPage, page } from './reader/state'

const isNote = (p: string, note?: string) =>
  p === String(clampPage(p)) && typeof note === 'string' && !!note.trim()

/** The notes by page. Numbers as keys keep themselves in ascending order. */
const allNotes = () => record<string>('notes', isNote)

/** The drafts that a full store had no room for. */
let homeless: Record<string, string | undefined> = {}

/** The drafts by page: what was typed and is not yet saved. Another window may have written the others. */
const drafts = (): Record<string, string | undefined> => ({
  ...record<string>('noteDrafts', (_, text) => typeof text === 'string'),
  ...homeless,
})

function setDraft(p: number, text?: string) {
  const draft = text === (allNotes()[p] ?? '') ? undefined : text
  homeless = store.set('noteDrafts', { ...drafts(), [p]: draft }) ? {} : { ...homeless, [p]: draft }
}

/** What a page's field opens with. */
const textOf = (p: number) => drafts()[p] ?? allNotes()[p] ?? ''

/** An empty note is removed. Tells whether the store kept it. */
const saveNote = (p: number, note: string) => keep('notes', { ...allNotes(), [p]: note || undefined })

function withParagraph(note: string | undefined, paragraph: string) {
  if (!note) return paragraph
  return `\n${note}\n`.includes(`\n${paragraph}\n`) ? note : `${note}\n\n${paragraph}`
}

/** Adds a paragraph to a page's note, unless it stands there already; and to its draft, which will replace it. */
export function addToNote(p: number, paragraph: string) {
  const kept = saveNote(p, withParagraph(allNotes()[p], paragraph))
  if (kept && drafts()[p] !== undefined) setDraft(p, withParagraph(drafts()[p], paragraph))
  return kept
}

function saveDrafts(pages: number[]) {
  const before = allNotes()
  for (const p of pages) {
    const draft = drafts()[p]
    if (draft !== undefined && !saveNote(p, draft.trim())) return
    setDraft(p)
  }
  closeSheet()
  redraw('notes')
  // only a note that was written over is lost
  const replaced = pages.filter(p => before[p] && !allNotes()[p]?.includes(before[p]))
  const undo = () => {
    for (const p of replaced) {
      // the new text is a draft again
      const text = textOf(p) || undefined
      if (saveNote(p, before[p])) setDraft(p, text)
    }
    if ($('#noteText')?.checkVisibility()) rNoteSheet()
  }
  toastUndo('حُفظ في تدبّراتي', replaced.length ? undo : undefined)
}

/** The note of the page on show, or of either of two. It opens where a draft waits. */
export function rNoteSheet() {
  const pages = pagesShown()
  const waits = (p: number) => drafts()[p] !== undefined
  let p = [page, ...pages].find(waits) ?? page
  const choices = pages.map(p => [p, `صفحة ${p}`] as const)
  openSheet(`${sheetHead(pages.length > 1 ? 'تدبّر' : `تدبّر · صفحة ${p}`)}<div class="writing">
    ${pages.length > 1 ? segment('note', p, choices, { dir: 'rtl' }) : ''}
    <textarea class="field" id="noteText" rows="6" placeholder="اكتب ما لفت نظرك في هذه الصفحة…"></textarea>
    <p class="ref" id="noteDraft">${DRAFT} <button type="button" class="link">احذف المسودة</button></p>
    <button type="button" class="btn wide" id="noteSave">احفظ</button></div>`)
  const field = $<HTMLTextAreaElement>('#noteText')!
  const typed = new Set<number>()
  const fill = () => {
    field.value = textOf(p)
    $('#noteDraft')!.hidden = !waits(p)
    field.focus()
  }
  fill()
  field.addEventListener('input', () => {
    typed.add(p)
    setDraft(p, field.value)
  })
  // the field shows what another window writes on this page
  addEventListener('storage', function follow() {
    if (!field.isConnected) removeEventListener('storage', follow)
    else if (field.value !== textOf(p)) fill()
  })
  // taking the deletion back deletes what was typed since, and can be taken back as well
  const replaceDraft = (on: number, text?: string) => {
    const draft = drafts()[on]
    setDraft(on, text)
    if (field.isConnected) fill()
    if (draft !== undefined) toastUndo('حُذفت المسودة', () => replaceDraft(on, draft))
  }
  onPress('#sheet', {
    '[data-note]': button => {
      pressOnly(button)
      p = Number(button.dataset.note)
      fill()
    },
    '#noteDraft button': () => replaceDraft(p),
    // a saved note is replaced only by what was typed in this sheet
    '#noteSave': () => saveDrafts(pages.filter(one => one === p || typed.has(one) || !allNotes()[one])),
  })
}

const DRAFT = 'هذه مسودة لم تُحفظ بعد.'

/** Each page that has a note or a draft, with both. */
function written() {
  const [saved, unsaved] = [allNotes(), drafts()]
  const pages = Object.keys({ ...saved, ...unsaved }).filter(
    p => isNote(p, saved[p]) || isNote(p, unsaved[p]),
  )
  return pages.map(p => [p, saved[p], unsaved[p]?.trim()] as const)
}

const text = (note?: string) => (note ? `<p data-ar>${esc(note)}</p>` : '')

const card = ([p, saved, draft]: ReturnType<typeof written>[number]) => `<div class="card pagenote">
  <header><b>صفحة ${p}</b><button type="button" class="link" data-open="${p}">افتح الصفحة</button></header>
  ${text(saved)}${draft ? `<p class="ref">${DRAFT}</p>${text(draft)}` : ''}</div>`

const none = () => `<div class="card nothing">${ico('pen')}
  <p>لم تكتب تدبّرات بعد. افتح أي صفحة في المصحف واضغط «المزيد» في الأسفل، ثم «اكتب تدبّر»، لتكتب ما لفت نظرك.</p></div>`

export const notes: View = {
  root: 'in-notes',
  title: () => 'تدبّراتي',
  tab: 'mushaf',
  // a sheet over it, or a second window, may write meanwhile
  moment: () => written().join(),
  render: () => written().map(card).join('') || none(),
}
