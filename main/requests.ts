/** Everything that pages may ask of the main process. What they send is checked before it is kept. */
import { app, ipcMain } from 'electron'
import type { PlayerCommand, PlayerLists, PlayerState, Prayer, Requests, Schedule } from '../bridge/messages'
import { hideMini, miniState, tellPlayer, toggleMini } from './mini'
import { endPause, pauseInfo } from './pause'
import { keepPill, movePill } from './pill'
import { logSchedule } from './probe'
import { fitting, isRecord, live, logSet, setCount, setSet } from './state'
import { closeThread, openThread, prayedNow } from './thread'
import { closeToast } from './toast'
import { updateTray } from './tray'
import { getUpdate } from './update'
import { showMain, win } from './window'

const KEYS = ['fajr', 'sunrise', 'dhuhr', 'asr', 'maghrib', 'isha']

const text = (value: unknown) => (typeof value === 'string' ? value : '')

const isPrayer = (value: unknown): value is Prayer =>
  isRecord(value) &&
  KEYS.includes(value.k as string) &&
  typeof value.n === 'string' &&
  Number.isFinite(value.at) &&
  typeof value.fard === 'boolean'

/** A report without a list leaves the last schedule in place. */
function schedule(value: unknown): Schedule | null {
  if (!isRecord(value) || !Array.isArray(value.list)) return live.sched
  return { city: text(value.city), adhan: text(value.adhan), list: value.list.filter(isPrayer) }
}

const reports: Record<string, (value: unknown) => void> = {
  'desk:schedule'(value) {
    live.sched = schedule(value)
    updateTray()
    logSchedule()
  },
  'desk:media'(value) {
    if (!isRecord(value)) return
    live.media = value as PlayerState
    tellPlayer(live.media)
  },
  'desk:mlists'(value) {
    if (isRecord(value)) live.mlists = value as PlayerLists
  },
}

const answers: { [C in keyof Requests]: (value: unknown) => ReturnType<Requests[C]> } = {
  'mini:state': miniState,
  'mini:set'(part) {
    setSet(fitting(part))
    return miniState()
  },
  'mini:go'(view) {
    hideMini()
    showMain(text(view))
  },
  'mini:count': setCount,
  'mini:hide': hideMini,
  'mini:quit': () => app.quit(),
  'mini:update'() {
    hideMini()
    getUpdate()
  },
  'mini:prayed'() {
    prayedNow()
    return miniState()
  },
  'mini:media'(ask) {
    if (ask === 'state') return { media: live.media, lists: live.mlists }
    if (isRecord(ask)) win?.webContents.send('desk:mcmd', ask as PlayerCommand)
    return true
  },
  'pause:info': pauseInfo,
  'pause:done'() {
    endPause('done')
    closeThread()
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
  'pill:click': toggleMini,
  'pill:move'(by) {
    if (isRecord(by)) movePill(Number(by.dx) || 0, Number(by.dy) || 0)
  },
  'pill:moved': keepPill,
  'toast:info': () => live.note,
  'toast:close': closeToast,
  'toast:action'(action) {
    const note = live.note
    closeToast()
    if (action === 'done' && note?.p) {
      logSet(note.p, 'done')
      if (live.thread?.p.at === note.p.at) closeThread()
    }
    if (action === 'go' && note?.go) showMain(note.go)
    if (action === 'update') getUpdate()
  },
}

export function listen() {
  for (const [channel, hear] of Object.entries(reports)) ipcMain.on(channel, (_event, value) => hear(value))
  for (const [channel, answer] of Object.entries(answers))
    ipcMain.handle(channel, (_event, value) => answer(value))
}
