/** The note in the corner: one at a time, never taking the focus. */
import { type BrowserWindow, type Rectangle, screen } from 'electron'
import { STAY } from '../app/desk/next'
import type { Note } from '../bridge/messages'
import { deskWindow, IS_MAC, onEveryWorkspace, UNFOCUSED } from './page'
import { pillBounds } from './pill'
import { live } from './state'

const WIDTH = 384
const HEIGHT = 150
const MARGIN = 14

let window: BrowserWindow | undefined
let closing: NodeJS.Timeout | undefined

const overlap = (a: Rectangle, b: Rectangle) =>
  a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height

/** Puts the note in its corner, clear of the strip. */
export function placeToast() {
  const { workArea: area } = screen.getPrimaryDisplay()
  const x = area.x + area.width - WIDTH - MARGIN
  const y = IS_MAC ? area.y + 10 : area.y + area.height - HEIGHT - MARGIN
  const bounds = { x, y, width: WIDTH, height: HEIGHT }
  const strip = pillBounds()
  if (strip && overlap(strip, bounds)) bounds.y = IS_MAC ? strip.y + strip.height : strip.y - HEIGHT
  window?.setBounds(bounds)
}

function show() {
  placeToast()
  window?.showInactive()
}

function create() {
  const made = deskWindow('toast.html', {
    width: WIDTH,
    height: HEIGHT,
    transparent: true,
    hasShadow: false,
    ...UNFOCUSED,
  })
  onEveryWorkspace(made)
  // By now the note may be closed again.
  made.once('ready-to-show', () => live.note && show())
  made.on('closed', () => {
    window = undefined
  })
  return made
}

export function showToast(note: Note) {
  live.note = note
  if (window) {
    window.webContents.send('toast:update', note)
    show()
  } else window = create()
  clearTimeout(closing)
  if (STAY[note.kind]) closing = setTimeout(closeToast, STAY[note.kind] * 1000)
}

export function closeToast() {
  clearTimeout(closing)
  live.note = null
  window?.webContents.send('toast:update', null)
  window?.hide()
}
