/** Looks into the running program and shows single pieces, steered by ZARQEN_DEBUG and ZARQEN_TEST. */
import { writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { app, screen } from 'electron'
import { fardOf } from '../app/desk/next'
import { dayKey } from '../app/runtime/days'
import { pad } from '../app/runtime/text'
import type { Prayer } from '../bridge/messages'
import { hushAll } from './hush'
import { toggleMini } from './mini'
import { closePause, openPause, pauseWindows } from './pause'
import { prayedNow } from './prayed'
import { live } from './state'
import { openThread, threadWindow } from './thread'
import { showToast } from './toast'
import { tip } from './tray'

const { ZARQEN_DEBUG: debug, ZARQEN_TEST: piece } = process.env

const say = (...words: unknown[]) => console.log(...words)
const later = (ms: number, act: () => void) => setTimeout(act, ms)

export function logSchedule() {
  if (!debug || !live.sched) return
  const { city, adhan, list } = live.sched
  const time = (at: Date) => `${pad(at.getHours())}:${pad(at.getMinutes())}`
  const first = fardOf(list).slice(0, 5)
  say('SCHED', city, adhan, list.length, ...first.map(p => `${p.n}@${time(new Date(p.at))}`))
}

async function photograph() {
  const [first] = pauseWindows()
  if (first) {
    const picture = await first.webContents.capturePage()
    writeFileSync(join(app.getPath('temp'), 'zarqen-pause.png'), picture.toPNG())
    const display = screen.getPrimaryDisplay().bounds
    const state = [first.getBounds(), display, first.isAlwaysOnTop(), first.isVisible()]
    say('PAUSE', pauseWindows().length, ...state.map(value => JSON.stringify(value)))
  }
  closePause()
  say('CLOSED', pauseWindows().length)
}

function threadState() {
  const line = threadWindow()
  say('THREAD', JSON.stringify(line?.getBounds()), line?.isAlwaysOnTop(), line?.isVisible())
  if (live.thread) prayedNow(live.thread.p)
  say('THREAD CLOSED', !!live.thread, !!threadWindow())
}

const pieces: Record<string, (p: Prayer) => void> = {
  thread(p) {
    openThread(p)
    if (debug) later(5000, threadState)
  },
  hush: () => void hushAll().then(() => say('HUSHED')),
  pause(p) {
    openPause(p)
    if (debug) later(5000, () => void photograph())
  },
  adhan: p =>
    showToast({
      kind: 'adhan',
      title: 'حان الآن وقت العصر',
      text: 'حيّ على الصلاة، حيّ على الفلاح',
      p,
      adhan: null,
    }),
  pre: p =>
    showToast({ kind: 'pre', title: 'العصر بعد 5 دقائق', text: 'استعد للصلاة، وأنهِ ما في يدك على مهل', p }),
  mini: toggleMini,
}

export function startProbe() {
  if (piece)
    later(6000, () => pieces[piece]?.({ k: 'asr', n: 'العصر', at: Date.now(), day: dayKey(), fard: true }))
  const life = Number(debug)
  if (!debug || !Number.isFinite(life)) return
  later(life, () => {
    say('TRAY', tip)
    app.quit()
  })
}
