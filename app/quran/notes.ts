/** The user's reflections: one note for each page of the Mushaf. */
import './text.css'
import { sheetHead } from '../runtime/controls'
import { I, ic } from '../runtime/icons'
import { redraw, type View } from '../runtime/router'
import { closeSheet, keep, openSheet, toast } from '../runtime/sheet'
import { store } from '../runtime/store'
import { $, esc } from '../runtime/text'
import { clampPage, page } from './reader/state'

/** By page. Numbers as keys keep themselves in ascending order. */
function allNotes(): Record<string, string> {
  const kept = Object.entries(store.get<Record<string, string> | null>('notes', null) ?? {})
  return Object.fromEntries(
    kept.filter(([p, note]) => p === String(clampPage(p)) && typeof note === 'string' && note.trim()),
  )
}

/** An empty note is removed. Tells whether the store kept it. */
const saveNote = (p: number, note: string) => keep('notes', { ...allNotes(), [p]: note || undefined })

/** Adds a paragraph to a page's note, unless it stands there already. */
export function addToNote(p: number, paragraph: string) {
  const note = allNotes()[p]
  if (!note) return saveNote(p, paragraph)
  return `\n${note}\n`.includes(`\n${paragraph}\n`) || saveNote(p, `${note}\n\n${paragraph}`)
}

export function rNoteSheet() {
  const p = page
  openSheet(`${sheetHead(`تدبّر · صفحة ${p}`)}
    <div class="writing"><textarea class="field" id="noteText" rows="6" placeholder="اكتب ما لفت نظرك في هذه الصفحة…">${esc(allNotes()[p] ?? '')}</textarea>
    <button type="button" class="btn wide" id="noteSave">احفظ</button></div>`)
  const field = $<HTMLTextAreaElement>('#noteText')!
  field.focus()
  field.setSelectionRange(field.value.length, field.value.length)
  $('#noteSave')!.addEventListener('click', () => {
    if (!saveNote(p, field.value.trim())) return
    closeSheet()
    redraw('notes')
    toast('حُفظ في تدبّراتي')
  })
}

const card = ([p, note]: [string, string]) => `<div class="card pagenote">
  <header><b>صفحة ${p}</b><button type="button" class="link" data-open="${p}">افتح الصفحة</button></header>
  <p data-ar>${esc(note)}</p></div>`

const none = () => `<div class="card nonotes"><span class="ico">${ic(I.pen)}</span>
  <p>لم تكتب تدبّرات بعد. افتح أي صفحة في المصحف واضغط «المزيد» في الأسفل، ثم «اكتب تدبّر»، لتكتب ما لفت نظرك.</p></div>`

export const notes: View = {
  title: () => 'تدبّراتي',
  tab: 'mushaf',
  render: () => Object.entries(allNotes()).map(card).join('') || none(),
}
