/** Everything that pages may ask of the main process. What they send is checked before it is kept. */
import { app, type IpcMainEvent, type IpcMainInvokeEvent, ipcMain } from 'electron'
import type { Requests, Sends } from '../bridge/messages'
import { writeAgain } from './disk'
import {
  isChanges,
  isCommand,
  isPlayerLists,
  isPlayerState,
  isPrayer,
  isRecord,
  number,
  settingsIn,
  text,
} from './forms'
import { hideMini, miniState, pressMini, refreshMini, tellPlayer } from './mini'
import { ORIGIN } from './page'
import { endPause, pauseInfo } from './pause'
import { keepPill, movePill } from './pill'
import { hearMarks, prayedNow } from './prayed'
import { logSchedule } from './probe'
import { count, live, setCount, setSet } from './state'
import { keepChanges, otherStore } from './store'
import { openThread, resumeThread } from './thread'
import { closeToast } from './toast'
import { updateTray } from './tray'
import { getUpdate } from './update'
import { where } from './where'
import { showMain, win } from './window'

const reports: Record<keyof Sends, (value: unknown) => void> = {
  'desk:store'(value) {
    if (!isChanges(value)) return
    // a virus scanner may hold a new file for a moment: what is refused twice is told
    if (!keepChanges(value)) setTimeout(writeAgain, 1000)
    hearMarks(value)
  },
  'desk:schedule'(value) {
    if (!isRecord(value) || !Array.isArray(value.list)) return
    const first = !live.sched
    // One time that can't be told, as in polar summers, doesn't silence the others.
    live.sched = {
      city: text(value.city),
      adhan: text(value.adhan),
      list: value.list.filter(isPrayer),
      hijriAdj: number(value.hijriAdj),
      excused: value.excused === true,
    }
    if (first) resumeThread()
    updateTray()
    refreshMini()
    logSchedule()
  },
  'desk:media'(value) {
    if (!isPlayerState(value)) return
    live.media = value
    tellPlayer(value)
  },
  'desk:mlists'(value) {
    if (isPlayerLists(value)) live.mlists = value
  },
}

const answers: { [C in keyof Requests]: (value: unknown) => ReturnType<Requests[C]> } = {
  'mini:state': miniState,
  'mini:set'(part) {
    setSet(settingsIn(part))
    return miniState()
  },
  'mini:go'(view) {
    hideMini()
    showMain(text(view))
  },
  'mini:count'(value) {
    const more = number(value) - count()
    setCount(value)
    if (more > 0) win?.webContents.send('desk:dhikr', more)
  },
  'mini:hide': hideMini,
  'mini:quit': () => app.quit(),
  'mini:update'() {
    hideMini()
    getUpdate()
  },
  'mini:prayed'() {
    if (live.thread) prayedNow(live.thread.p)
    return miniState()
  },
  'mini:media'(ask) {
    if (ask === 'state') return { media: live.media, lists: live.mlists }
    if (isCommand(ask)) win?.webContents.send('desk:mcmd', ask)
    return true
  },
  'pause:info': pauseInfo,
  'pause:done'() {
    const p = live.pause?.p
    endPause('done')
    if (p) prayedNow(p)
  },
  'pause:end': () => endPause('pause'),
  'pause:skip': () => endPause('skip'),
  'pause:later'() {
    if (!live.pause || live.pause.last) return false
    const { p } = live.pause
    endPause('later')
    openThread(p)
    return true
  },
  'thread:info': () => live.thread && { start: live.thread.start, n: live.thread.p.n },
  'pill:click': held => pressMini(number(held)),
  'pill:move'(by) {
    if (isRecord(by)) movePill(number(by.dx), number(by.dy))
  },
  'pill:moved': keepPill,
  'toast:info': () => live.note,
  'toast:close': closeToast,
  'desk:where': where,
  'toast:action'(action) {
    const note = live.note
    closeToast()
    if (action === 'done' && note?.p) prayedNow(note.p)
    if (action === 'go' && note?.go) showMain(note.go)
    if (action === 'update') getUpdate()
  },
}

/** Whether a message comes from a page of the app's own: no other is heard. */
const isOwn = ({ senderFrame }: IpcMainEvent | IpcMainInvokeEvent) => !!senderFrame?.url.startsWith(ORIGIN)

export function listen() {
  for (const [channel, hear] of Object.entries(reports))
    ipcMain.on(channel, (event, value) => isOwn(event) && hear(value))
  for (const [channel, answer] of Object.entries(answers))
    ipcMain.handle(channel, (event, value) => (isOwn(event) ? answer(value) : null))
  ipcMain.on('desk:begin', (event, asked) => {
    // so early a page may not be known by its address, and without an answer its whole store would count as empty
    event.returnValue = event.sender === win?.webContents ? otherStore(asked) : null
  })
}
