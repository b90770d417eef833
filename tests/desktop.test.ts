/** The road of one prayer call, from the page's schedule to the week's log, and what may happen on it. */
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { delimiter, join } from 'node:path'
import { expect, onTestFinished, test, vi } from 'vitest'
import { HOUR, MINUTE } from '../app/desk/next'
import type { PrayerKey } from '../bridge/messages'
import { DAY, LEFT, openDesk, RIGHT, soon } from './desk'

// Two minutes of real time for a test, where vitest would give up after five seconds. This holds
// for the whole file, so a hang shows late.
vi.setConfig({ testTimeout: 120_000 })

type Opened = Awaited<ReturnType<typeof openDesk>>

/** Goes to the adhan, and gives the pause's page once it counts. */
async function callTo(k: PrayerKey, { desk, timeOf, leapTo, until }: Opened) {
  // The leap stops 20 seconds short, and until covers the rest, so the moment of the call is
  // walked through and not jumped over. Sleeping across it is another case, tested further down.
  await leapTo(timeOf(k) - 20_000)
  await until(timeOf(k))
  const pause = await desk.page('pause')
  // The window can be there before its count is. An empty #left means nothing has been counted
  // yet, so reading or pressing earlier would be a race.
  await soon(() => pause.text('#left')).not.toBe('')
  return pause
}

/** The user types in another program. */
const turnAway = (desk: Opened['desk']) => desk.run(({ kept }) => void (kept.inFront = false))

/** The page of this program that has the keys. */
const focused = (desk: Opened['desk']) =>
  desk.run(({ BrowserWindow }) => BrowserWindow.getFocusedWindow()?.webContents.getURL())

/**
 * With two displays the pause on LEFT has this address and the one on RIGHT has it without the
 * query. The tests compare it with the focused page to see who has the keys.
 */
const BUTTONS = 'app://kelvar/desk/pause.html?main=1'

/** A script runner of macOS that only writes down what it was told. */
function scriptRunner() {
  const folder = mkdtempSync(join(tmpdir(), 'zarqen-path-'))
  onTestFinished(() => rmSync(folder, { recursive: true }))
  // Written empty at once, so told() gives '' before the first script and does not throw for want
  // of a file.
  writeFileSync(join(folder, 'told'), '')
  // The mode makes it executable, and >> adds to what was written before. The folder is filled in
  // here, while "$@" is left for the shell.
  writeFileSync(join(folder, 'osascript'), `#!/bin/sh\necho "$@" >> "${folder}/told"`, { mode: 0o755 })
  // The folder stands first in PATH, so a search for osascript finds this one before the system's
  // own.
  return {
    PATH: folder + delimiter + process.env.PATH,
    told: () => readFileSync(join(folder, 'told'), 'utf8'),
  }
}

test('a call: the note, silence, the pause, later, the line of light, the last call, prayed', async () => {
  const { PATH, told } = scriptRunner()
  const { desk, app, mini, timeOf, until, leapTo, shown, logged, tray, clickTray, menu } = await openDesk({
    displays: [LEFT, RIGHT],
    platform: 'darwin',
    env: { PATH },
  })
  // The listener has to be there before the call. It leaves a class on the body, which can still
  // be read after the message has gone by.
  await app.run(() => window.desk!.on('desk:hush', () => document.body.classList.add('hushed')))
  const hushed = () => app.run(() => document.body.classList.contains('hushed'))

  await leapTo(timeOf('asr') - 6 * MINUTE)
  await until(timeOf('asr') - 5 * MINUTE)
  const note = await desk.page('toast')
  await soon(() => note.text('b')).toBe('العصر بعد 5 دقائق')
  await soon(() => shown('toast')).toHaveLength(1)
  expect(await tray()).toEqual({ tip: 'زرقين · العصر بعد 5 د', title: ' العصر 5 د' })
  await until(timeOf('asr') - 10_000)
  // The keys are elsewhere when the call comes, so the focus found on the pause afterwards was
  // taken by the pause itself.
  await turnAway(desk)
  // Ten seconds before the call the note has gone by itself, and nothing has been covered, hushed
  // or told to a player yet.
  expect([await shown('toast'), await shown('pause'), await hushed(), told()]).toEqual([[], [], false, ''])

  await until(timeOf('asr'))
  const covering = { level: 'screen-saver', everyWorkspace: true }
  await soon(() => shown('pause')).toMatchObject([
    { bounds: LEFT, url: BUTTONS, ...covering },
    { bounds: RIGHT, url: 'app://kelvar/desk/pause.html', ...covering },
  ])
  expect([await hushed(), await logged('asr')]).toEqual([true, 'due'])
  expect(await focused(desk)).toBe(BUTTONS)
  if (process.platform !== 'win32') expect(told()).toMatch(/Music.*pause.*Spotify.*pause.*Podcasts.*pause/)
  const pause = await desk.page('pause')
  await soon(() => pause.text('figcaption')).toMatch(/^سورة /)
  expect([await pause.text('#name'), await pause.text('#left'), await pause.text('#done')]).toEqual([
    'العصــر',
    '10:00',
    'صليت، الحمد لله · بعد 3:00',
  ])
  // close() is a request that a window may refuse. Both pauses must still be shown after it.
  await desk.run(({ windows }) => {
    for (const window of windows()) if (window.level === 'screen-saver') window.close()
  })
  expect(await shown('pause')).toHaveLength(2)

  // So soon a press was meant for what lay there before.
  await pause.run(() => {
    const press = new MouseEvent('click', { bubbles: true, detail: 1 })
    document.querySelector('#later')!.dispatchEvent(press)
  })
  // Still 'due': the click was dropped. The press that follows gets through and makes it 'later'.
  expect(await logged('asr')).toBe('due')
  await pause.press('#later')
  // One line for two displays, on LEFT, four pixels high. It ignores the mouse, so what lies under
  // it can still be clicked.
  await soon(() => shown('thread')).toMatchObject([
    { bounds: { ...LEFT, height: 4 }, ignoresMouse: true, ...covering },
  ])
  expect([await desk.windows('pause'), await logged('asr')]).toEqual([[], 'later'])
  expect(await menu()).toContain('صليت العصر، الحمد لله')
  await desk.advance(15 * MINUTE, 5 * MINUTE)
  const line = await desk.page('thread')
  // Read from the element's own style and not the computed one, so the page has to set the opacity
  // inline.
  expect(await line.run(() => document.querySelector<HTMLElement>('.thread')!.style.opacity)).toBe('0.72')

  // The edge is tested from both sides: 20 minutes and 10 seconds before maghrib there is no
  // pause, and ten seconds later there is.
  await until(timeOf('maghrib') - 20 * MINUTE - 10_000)
  expect(await desk.windows('pause')).toEqual([])
  await desk.advance(10_000)
  const last = await desk.page('pause')
  await soon(() => last.text('#left')).toBe('5:00')
  expect([await last.text('#call'), await last.text('#done')]).toEqual([
    'قبل أن يخرج الوقت',
    'صليت، الحمد لله',
  ])
  // Asked past the buttons, straight at the program: the last call cannot be postponed again, and
  // the answer is false.
  expect(await last.run(() => window.desk!.invoke('pause:later'))).toBe(false)

  // In its very last second: the time must not run out over a prayer done.
  await desk.advance(5 * MINUTE - 1000, MINUTE)
  await last.press('#done')
  // One second of the five minutes was left at the press, so these two seconds run past the end.
  // The log must keep 'done' and not fall to what an unanswered pause leaves.
  await desk.advance(2000, 500)
  await soon(() => logged('asr')).toBe('done')
  expect([await desk.windows('pause'), await desk.windows('thread')]).toEqual([[], []])

  await clickTray()
  await soon(() => mini.text('#week h2 small')).toBe('1 من 1')
  // The last column of the week is today, and its dots follow the order of the prayers, so asr is
  // the third.
  const today = () => [...document.querySelectorAll('#week td:last-child i')].map(dot => dot.className)
  expect(await mini.run(today)).toEqual(['', '', 'done', '', ''])
  await desk.advance(300)
  expect(desk.saved().log).toEqual({ [DAY]: { asr: 'done' } })
})

// Both rows have the same log, and the hour decides which prayer waits. At 16:00 it is asr; at
// 14:00 on a Friday it is dhuhr, although asr is marked 'later' too.
test.each([
  [DAY, '16:00', 'العصر'],
  ['2026-03-06', '14:00', 'الجمعة أو الظهر'],
])(
  'what was postponed before a restart still waits, and is no longer the Friday prayer',
  async (day, time, name) => {
    const log = { [day]: { dhuhr: 'later', asr: 'later' } }
    // The offset is written out, so the start is the same moment whatever time zone the tests run
    // in.
    const opened = await openDesk({ at: Date.parse(`${day}T${time}:00+03:00`), saved: { log } })
    await soon(() => opened.shown('thread')).toHaveLength(1)
    expect(await opened.menu()).toContain(`صليت ${name}، الحمد لله`)
    await soon(() => opened.mini.text('#waiting')).toContain(`لم تصلِّ ${name} بعد`)
  },
)

test('Windows leaves the keys where he types: Escape and Alt+F4 bring them to the pause, and are given back', async () => {
  const opened = await openDesk({ platform: 'win32', displays: [LEFT, RIGHT] })
  const { desk, shown } = opened
  const keys = () => desk.run(({ kept }) => [...kept.shortcuts.keys()])
  const before = await keys()
  // Four ways out of a pause, one for each prayer, as every one of them has to give the keys back.
  const ways = { dhuhr: 'pause:done', asr: 'pause:skip', maghrib: 'pause:end', isha: 'pause:later' } as const
  for (const prayer of ['dhuhr', 'asr', 'maghrib', 'isha'] as const) {
    await turnAway(desk)
    // another program may have taken one of them
    const free = prayer === 'dhuhr' ? ['Escape', 'Alt+F4'] : ['Alt+F4']
    // Escape stays taken for the rest of the loop, so asr, maghrib and isha have Alt+F4 alone. A
    // shortcut that cannot be had must not keep the other from being registered.
    if (prayer === 'asr') await desk.run(({ kept }) => void kept.takenShortcuts.push('Escape'))
    const pause = await callTo(prayer, opened)
    await soon(() => shown('pause')).toHaveLength(2)
    // No window of this program is focused, hence undefined. The shortcuts held before stay first,
    // and those of the pause come after them.
    expect([await focused(desk), await keys()]).toEqual([undefined, [...before, ...free]])
    await desk.run(({ kept }, key) => kept.shortcuts.get(key)!(), free[0])
    expect(await focused(desk)).toBe(BUTTONS)
    // The callback returns nothing, so the answer is not waited for: the page that asks is closed
    // by what it asks for.
    await pause.run(way => void window.desk!.invoke(way), ways[prayer])
    await soon(keys).toEqual(before)
  }
  expect(await desk.windows('pause')).toEqual([])
})

test("with the app's page gone the call comes all the same, and the page comes back", async () => {
  const opened = await openDesk()
  const { desk, app, timeOf, leapTo, shown, logged, state } = opened
  await leapTo(timeOf('asr') - 9000)
  // Nine seconds less eight: the page dies one second before the call, and the two seconds that
  // follow carry the clock one second past it.
  await desk.advance(8000)
  await app.crash()
  await desk.advance(2000)
  await soon(() => shown('pause')).toHaveLength(1)
  expect(await logged('asr')).toBe('due')

  await desk.leap(24 * HOUR)
  await desk.advance(1000)
  await soon(async () => (await state()).sched!.list[0].at).toBeGreaterThan(timeOf('isha'))
})

test('a pause whose page dies, or no longer counts, gives the screens back', async () => {
  const opened = await openDesk({ displays: [LEFT, RIGHT] })
  const { desk, logged } = opened
  await (await callTo('dhuhr', opened)).crash()
  // One page of the two was crashed, yet both windows must go, or the other display would stay
  // covered.
  await soon(() => desk.windows('pause')).toEqual([])
  expect(await logged('dhuhr')).toBe('due')

  const stuck = await callTo('asr', opened)
  await stuck.run(() => {
    // Timer ids in a page are small whole numbers counted upwards, so clearing the first hundred
    // stops its count without closing it.
    for (let timer = 0; timer < 100; timer++) clearInterval(timer)
  })
  // The ten minutes of the count are over and the windows still stand. Ten seconds later they are
  // gone without the page's help, and the log says 'pause', as after a count that ran out.
  await desk.advance(10 * MINUTE, 5 * MINUTE)
  expect(await desk.windows('pause')).toHaveLength(2)
  await desk.advance(10_000)
  expect([await desk.windows('pause'), await logged('asr')]).toEqual([[], 'pause'])
})

test('two displays become one: the one that stays has the buttons, the line and the strip', async () => {
  const saved = { set: { pill: true }, pillPos: { x: 30, y: 40 } }
  const opened = await openDesk({ displays: [LEFT, RIGHT], saved })
  const { desk, shown } = opened
  await soon(() => shown('pill')).toMatchObject([{ bounds: saved.pillPos }])
  const pause = await callTo('asr', opened)
  expect(await shown('pill')).toEqual([])
  // shift() takes LEFT out of the list before the event is sent, so a listener that asks for the
  // displays finds RIGHT alone.
  await desk.run(({ kept, screen }) => void screen.emit('display-removed', {}, kept.displays.shift()))
  // The same id: the window with the buttons was moved and not made anew, so its page and its
  // count live on.
  await soon(() => desk.windows('pause')).toMatchObject([{ id: pause.id, bounds: RIGHT, shown: true }])
  await pause.press('#later')
  await soon(() => shown('thread')).toMatchObject([{ bounds: { ...RIGHT, height: 4 } }])
  // The strip was hidden during the pause. It comes back on the remaining display and not at the
  // saved 30, 40.
  expect(await shown('pill')).toMatchObject([{ bounds: { x: 2078, y: 674, width: 210, height: 44 } }])
})

test('asleep across a prayer nothing is called; waking within its two minutes it is', async () => {
  const { desk, timeOf, leapTo, logged, shown } = await openDesk()
  const wakeAt = async (time: number) => {
    await leapTo(time)
    await desk.run(({ powerMonitor }) => void powerMonitor.emit('resume'))
    await desk.advance(3000)
  }
  await desk.advance(10_000)
  // Two minutes after dhuhr is already too late, and not even 'due' is logged. The 100 seconds
  // after asr are still within the 120.
  await wakeAt(timeOf('dhuhr') + 2 * MINUTE)
  expect([await desk.windows('pause'), await logged('dhuhr')]).toEqual([[], undefined])
  await wakeAt(timeOf('asr') + 100_000)
  await soon(() => shown('pause')).toHaveLength(1)
  await wakeAt(timeOf('asr') + HOUR)
  await soon(() => desk.windows('pause')).toEqual([])
  expect(await logged('asr')).toBe('pause')
})

test('a clock set back makes the pause no longer, and the prayer is called again at its right hour', async () => {
  const opened = await openDesk()
  const { desk, timeOf, until, logged } = opened
  const pause = await callTo('asr', opened)
  await desk.advance(MINUTE, MINUTE)
  await desk.leap(-HOUR)
  await desk.advance(MINUTE, MINUTE)
  // One minute before the leap and one after it: 10:00 less two is 8:00. The count goes by the
  // time that has passed and not by the clock on the wall.
  expect(await pause.text('#left')).toBe('8:00')
  await desk.advance(8 * MINUTE, 4 * MINUTE)
  await soon(() => desk.windows('pause')).toEqual([])
  expect(await logged('asr')).toBe('pause')
  await until(timeOf('asr') + MINUTE)
  await soon(() => desk.windows('pause')).toHaveLength(1)
  // The first pause ended some 50 minutes before asr by the new clock. Its 'pause' in the log must
  // not stop the second call, which writes 'due' over it.
  expect(await logged('asr')).toBe('due')
})

test('a postponed Fajr comes back before sunrise and ends with it; three seconds held leave the pause', async () => {
  const opened = await openDesk()
  const { desk, timeOf, until, shown, logged, menu } = opened
  await (await callTo('fajr', opened)).press('#later')
  await soon(() => shown('thread')).toHaveLength(1)
  await menu()
  // A menu cannot be handed over to the test, so it is kept in the program's own globals, as it is
  // now, for the click at the end.
  await desk.run(({ kept }) => void Object.assign(globalThis, { opened: kept.trays[0].menu }))
  await until(timeOf('sunrise') - 20 * MINUTE)
  const last = await desk.page('pause')
  await soon(() => last.text('#left')).toBe('5:00')
  // Sends one event to the bar and gives back its class, 'held' or ''. With a key it is a keyboard
  // event, without one a pointer event.
  const held = (event: string, key = '') =>
    last.run(
      ([event, key]) => {
        const bar = document.querySelector('#hold')!
        bar.dispatchEvent(key ? new KeyboardEvent(event, { key }) : new PointerEvent(event))
        return bar.className
      },
      [event, key],
    )
  for (const [down, up, key] of [
    ['pointerdown', 'pointerup', ''],
    ['keydown', 'keyup', ' '],
  ]) {
    expect(await held(down, key)).toBe('held')
    await desk.advance(2900)
    expect(await held(up, key)).toBe('')
  }
  // Both holds were let go at 2.9 seconds. Five more seconds without a 'skip' show that neither
  // was still counting.
  await desk.advance(5000)
  expect(await logged('fajr')).toBe('later')
  await held('pointerdown')
  await desk.advance(3000)
  await soon(() => logged('fajr')).toBe('skip')
  // Leaving the pause does not take the line away. Sunrise does.
  expect(await shown('thread')).toHaveLength(1)
  await until(timeOf('sunrise'))
  expect(await desk.windows('thread')).toEqual([])

  // the menu has stayed open since
  await desk.run(() => {
    const { opened } = globalThis as unknown as { opened: Electron.Menu }
    // The prayer's name follows this word in the label, so the start is enough to find it. The
    // item still has to mean Fajr after sunrise, and 'done' replaces 'skip'.
    opened.items.find(({ label }) => label?.startsWith('صليت'))!.click()
  })
  expect(await logged('fajr')).toBe('done')
})
