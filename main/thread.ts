/** The line of light: along the top of the screen for as long as a postponed prayer waits. */
import { type BrowserWindow, screen } from 'electron'
import { fardOf, HOUR, MINUTE } from '../app/desk/next'
import type { Prayer } from '../bridge/messages'
import { refreshMini } from './mini'
import { deskWindow, IS_MAC, onEveryWorkspace } from './page'
import { live, S } from './state'

let window: BrowserWindow | undefined

/** Fajr ends at sunrise, every other prayer when the next one comes in. */
export function endOf(p: Prayer) {
  const list = live.sched?.list ?? []
  const sunrise = list.find(one => one.k === 'sunrise' && one.day === p.day)
  const end = p.k === 'fajr' && sunrise ? sunrise : fardOf(list).find(one => one.at > p.at)
  return end?.at ?? p.at + 3 * HOUR
}

function bounds() {
  const { bounds, workArea } = screen.getPrimaryDisplay()
  return { x: bounds.x, y: IS_MAC ? workArea.y : bounds.y, width: bounds.width, height: 4 }
}

function create() {
  const made = deskWindow('thread.html', {
    ...bounds(),
    transparent: true,
    hasShadow: false,
    focusable: false,
    movable: false,
    enableLargerThanScreen: true,
    roundedCorners: false,
  })
  made.setAlwaysOnTop(true, 'screen-saver')
  made.setIgnoreMouseEvents(true)
  onEveryWorkspace(made)
  made.once('ready-to-show', () => {
    made.setBounds(bounds())
    made.showInactive()
  })
  made.on('closed', () => {
    if (window === made) window = undefined
  })
  return made
}

/** On a Friday whoever doesn't go to the mosque prays Dhuhr, at any time until Asr. */
export const asLater = (p: Prayer) => (p.n === 'الجمعة' ? { ...p, n: 'الجمعة أو الظهر' } : p)

export function openThread(p: Prayer) {
  const start = Date.now()
  const end = endOf(p)
  const remindAt = Math.max(start + 10 * MINUTE, end - 20 * MINUTE)
  live.thread = { p: asLater(p), start, end, remindAt, reminded: false }
  window ??= create()
  refreshMini()
}

/** A prayer that was postponed before the program ended still waits, as long as its time lasts. */
export function resumeThread() {
  const now = Date.now()
  const p = live.sched?.list.find(p => S.log[p.day]?.[p.k] === 'later' && p.at <= now && now < endOf(p))
  if (p) openThread(p)
}

export const placeThread = () => window?.setBounds(bounds())

export function closeThread() {
  live.thread = null
  window?.destroy()
  window = undefined
  refreshMini()
}

export const threadWindow = () => window
