/** The corner note. */
import type { Note, NoteAction } from '../../bridge/messages'
import { ic } from '../runtime/icons'
import { $, esc } from '../runtime/text'
import { playAdhan, stopAdhan } from './adhan'
import { clauses, STAY } from './next'
import { came, dropUnread } from './unread'

const ICONS: Partial<Record<Note['kind'], string>> = {
  pre: 'clock',
  adhan: 'prayer',
  daily: 'quran',
  dhikr: 'tasbih',
  update: 'download',
}

type Act = [NoteAction | 'mute', string]

const ACTS: Partial<Record<Note['kind'], Act[]>> = {
  adhan: [
    ['done', 'صليت'],
    ['mute', 'إيقاف الأذان'],
  ],
  daily: [['go', 'افتح']],
  update: [
    ['update', 'نزّل التحديث'],
    ['later', 'لاحقًا'],
  ],
}

const desk = window.desk!
const card = $('.toast')!

const icon = (name: string) => ic(`@${name}`)

function markup(note: Note) {
  const acts = (ACTS[note.kind] ?? []).filter(
    ([act]) => (act !== 'mute' || note.adhan) && (act !== 'done' || !note.excused),
  )
  const buttons = acts.map(([act, label]) => `<button type="button" data-act="${act}">${label}</button>`)
  return `<span class="mark">${icon(ICONS[note.kind] ?? 'moon')}</span>
    <div class="words"><b>${esc(note.title)}</b><p>${clauses(esc(note.text))}</p>
      ${buttons.length ? `<div class="acts">${buttons.join('')}</div>` : ''}</div>
    <button type="button" class="close" title="إغلاق" aria-label="إغلاق">${icon('close')}</button>
    <span class="left" style="animation: empty ${STAY[note.kind]}s linear"></span>`
}

const dropMute = () => $('[data-act=mute]')?.remove()

function show(note: Note | null) {
  stopAdhan()
  card.hidden = !note
  if (!note) return
  came()
  card.innerHTML = markup(note)
  card.className = `toast ${note.kind}`
  void card.offsetWidth
  card.classList.add('in')
  if (note.adhan) playAdhan(note.adhan, () => void desk.invoke('toast:close'), dropMute)
}

card.onclick = event => {
  const button = (event.target as Element).closest('button')
  if (!button) return
  stopAdhan()
  const act = button.dataset.act
  if (!act) void desk.invoke('toast:close')
  else if (act === 'mute') dropMute()
  else void desk.invoke('toast:action', act as NoteAction)
}

dropUnread()
document.documentElement.classList.toggle('mac', desk.platform === 'darwin')
desk.on('toast:update', show)
void desk.invoke('toast:info').then(show)
