/** Living beside the clock: the main window, the tray, the small window, the strip and the notes. */
import {
  copyFileSync,
  existsSync,
  mkdirSync,
  mkdtempSync,
  readFileSync,
  renameSync,
  rmSync,
  symlinkSync,
  utimesSync,
  writeFileSync,
} from 'node:fs'
import { tmpdir } from 'node:os'
import { join, resolve } from 'node:path'
import { setTimeout as wait } from 'node:timers/promises'
import { expect, onTestFinished, test, vi } from 'vitest'
import { HOUR, MINUTE } from '../app/desk/next'
import { launch } from '../tools/shell/drive'
import { DAY, openDesk, soon } from './desk'

vi.setConfig({ testTimeout: 120_000 })

test('closing hides the window and says so once; a second start brings it back; quitting saves', async () => {
  const { desk, mini, shown, menu } = await openDesk({ args: ['--hidden'], saved: { kept: 1 } })
  expect(await shown('index')).toEqual([])
  const close = () => desk.run(({ windows }) => windows()[0].close())
  const held = () => desk.run(({ kept }) => kept.trays[0].menu?.items.at(-1)?.label)
  expect(await held(), 'Linux tells of no right click').toBe('خروج من زرقين')
  expect(await (await launch({ folder: desk.folder })).ended).toBe(0)
  await soon(() => shown('index')).toHaveLength(1)
  await close()
  await soon(() => shown('toast')).toHaveLength(1)
  const note = await desk.page('toast')
  await soon(() => note.text('b')).toBe('زرقين ما زال معك')
  await desk.advance(14_000)
  await menu('افتح زرقين')
  await close()
  expect([await shown('index'), await shown('toast')]).toEqual([[], []])

  await mini.press('[data-set=sound]')
  await menu('بدون تنبيه')
  await desk.run(({ windows }) => {
    const { webContents } = windows()[0]
    const press = (key: string) =>
      webContents.emit('before-input-event', { preventDefault() {} }, { type: 'keyDown', key, control: true })
    for (const key of '++=-') press(key)
  })
  // The clock stands, so only quitting can write this.
  expect(await desk.quit()).toBe(0)
  expect(desk.saved()).toMatchObject({ set: { sound: false, mode: 'off' }, toldHide: true, kept: 1, zoom: 2 })
})

test('what the page stored outlives a forced end, and is written at once when the user turns away', async () => {
  const { desk, app } = await openDesk({ platform: 'win32' })
  const flushes = (event: string) =>
    desk.run(({ kept, windows }, event) => {
      const before = kept.flushes
      windows()[0].emit(event)
      return kept.flushes - before
    }, event)
  for (const event of ['hide', 'blur', 'minimize', 'query-session-end'])
    expect([event, await flushes(event)]).toEqual([event, 1])

  await app.press('#barNight')
  const chosen = await app.run(look)
  expect(chosen).toContain('mode')
  await wait(3000)
  await desk.run(async ({ browser }) => {
    const { processInfo } = await browser().send('SystemInfo.getProcessInfo')
    process.kill(processInfo.find(({ type }) => type === 'browser')!.id, 'SIGKILL')
  })
  await desk.ended
  const again = await openDesk({ folder: desk.folder })
  expect(await again.app.run(look)).toBe(chosen)
})

/** What the program's own file tells of the page's store. */
function inFile(file: string) {
  const lines = existsSync(file) ? readFileSync(file, 'utf8').split('\n') : []
  return Object.fromEntries(lines.flatMap(line => JSON.parse(line).entries))
}

const look = () => localStorage.getItem('app4:theme3')

test('what the page stored outlives the loss of its store, and nothing older takes its place', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'zarqen-'))
  // Electron's file. Its store is another one, and may hold less than the browser's.
  writeFileSync(join(folder, 'store.jsonl'), '{"last":99,"entries":[["app4:theme3","{}"]]}')
  let { desk, app } = await openDesk({ folder })
  const file = join(folder, 'browser/store.jsonl')
  await app.press('#barNight')
  const chosen = await app.run(look)
  expect(chosen).toContain('mode')
  await soon(() => inFile(file)['app4:theme3']).toBe(chosen)

  const losses = [
    () => {},
    () => writeFileSync(join(folder, 'browser/Default/Local Storage/leveldb/CURRENT'), ''),
    () => rmSync(file),
  ]
  for (const lose of losses) {
    await desk.quit()
    lose()
    ;({ desk, app } = await openDesk({ folder }))
    expect(await app.run(look)).toBe(chosen)
    expect(inFile(file)['app4:theme3']).toBe(chosen)
  }
})

test('a disk that takes nothing more is told at once, and again each day until it does', async () => {
  const { desk, app, shown } = await openDesk({ store: { lang: 'en', missAsk: false } })
  const file = join(desk.folder, 'browser/store.jsonl')
  await soon(() => existsSync(file)).toBe(true)
  rmSync(file)
  mkdirSync(file)
  await app.press('#barNight')
  const told = async (after = 10_000) => {
    await desk.advance(after)
    const notes = await Promise.all(
      (await shown('toast')).map(async () => (await desk.page('toast')).text('b')),
    )
    return [...notes, await app.text('.notebox.disk b')]
  }
  const full = ['القرص ممتلئ، فتعذّر الحفظ', 'Could not save: the storage is full']
  await soon(() => told(1000)).toEqual(full)
  await app.run(() => location.reload())
  await soon(() => app.text('.notebox.disk b')).toBe('')
  await soon(async () => (await told()).at(-1)).toBe(full[1])
  await desk.advance(20_000)
  await app.press('.notebox.disk .x')
  await desk.advance(HOUR, MINUTE)
  expect(await told()).toEqual([''])
  await desk.leap(23 * HOUR)
  await soon(told).toEqual(full)

  rmSync(file, { recursive: true })
  await desk.advance(20_000)
  await soon(told).toEqual([''])
  expect(inFile(file)['app4:theme3']).toBe(await app.run(look))
})

/** The built program in a folder of its own, which a test may build anew. */
function copyOfBuild() {
  const folder = mkdtempSync(join(tmpdir(), 'zarqen-build-'))
  onTestFinished(() => rmSync(folder, { recursive: true }))
  mkdirSync(join(folder, 'dist'))
  for (const file of ['package.json', 'dist/main.js', 'dist/desk.cjs']) copyFileSync(file, join(folder, file))
  for (const part of ['dist/app', 'dist/assets']) symlinkSync(resolve(part), join(folder, part), 'junction')
  const mark = join(folder, 'dist/.built')
  writeFileSync(mark, '')
  const pages = join(folder, 'dist/app')
  return { program: join(folder, 'dist/main.js'), pages, buildAnew: () => utimesSync(mark, 1e10, 1e10) }
}

test('a page that is not there, as while the app is built anew, covers no screen, and is asked for again', async () => {
  const { program, pages } = copyOfBuild()
  const { desk, app, timeOf, leapTo, logged } = await openDesk({ program })
  const covering = () =>
    desk.run(({ windows }) => windows().filter(({ level }) => level === 'screen-saver').length)
  await leapTo(timeOf('dhuhr') - 10_000)
  renameSync(pages, `${pages}-away`)
  await desk.advance(10_000)
  await soon(() => logged('dhuhr')).toBe('due')
  await soon(covering).toBe(0)

  await app.crash()
  await desk.advance(3000)
  renameSync(`${pages}-away`, pages)
  await desk.advance(3000)
  await soon(() => app.run(() => document.body.dataset.v)).toBe('today')
})

test('a second start after a new build starts the program afresh; asked to quit, it ends', async () => {
  const { program, buildAnew } = copyOfBuild()
  const begin = async () => {
    const { desk } = await openDesk({ program })
    await desk.run(({ app }) => void (app.relaunch = ({ args = [] } = {}) => console.log('again', ...args)))
    return {
      desk,
      second: async (...args: string[]) => (await launch({ folder: desk.folder, program, args })).ended,
    }
  }
  const first = await begin()
  expect(await first.second()).toBe(0)
  buildAnew()
  expect(await first.second()).toBe(0)
  expect(await first.desk.ended).toBe(0)
  expect(first.desk.output).toContain('again')

  const other = await begin()
  expect(await other.second('--quit')).toBe(2)
  expect(await other.desk.ended).toBe(0)
  expect(await other.second('--quit')).toBe(0)
  expect(other.desk.output).not.toContain('again')
})

test('the small window stands whole at the tray, counts by the day, and opens the app', async () => {
  const { desk, app, mini, shown, clickTray, menu, state } = await openDesk({
    platform: 'win32',
    store: { hijriAdj: -1 },
  })
  await desk.run(
    ({ kept }) => void Object.assign(kept.trays[0], { bounds: { x: 1200, y: 684, width: 24, height: 32 } }),
  )
  const leave = () =>
    desk.run(
      ({ windows }, id) =>
        void windows()
          .find(one => one.id === id)!
          .emit('blur'),
      mini.id,
    )
  await clickTray()
  // the second half of a double click begins by taking the focus
  await leave()
  await desk.run(({ kept }) => void kept.trays[0].emit('double-click'))
  expect(await shown('mini')).toMatchObject([{ bounds: { x: 902, y: 6, width: 372, height: 668 } }])
  await soon(() => mini.text('#dates b')).toContain('13 رمضان')
  expect(await mini.text('#line')).toContain('اليوم 13')
  await menu('أوقف التنبيهات')
  await soon(() => mini.text('#line')).toContain('التنبيهات متوقفة ساعة')

  await mini.press('#dhikr p')
  const pressFocused = () => (document.activeElement as HTMLElement).click()
  await mini.run(() => document.querySelector<HTMLElement>('[data-dhikr=one]')!.focus())
  await mini.run(pressFocused)
  await mini.run(pressFocused)
  expect([await mini.text('.count b'), (await state()).tasbih]).toEqual(['3', 3])
  await soon(() => app.run(() => localStorage.getItem('app4:dzTotal'))).toBe('3')
  await mini.press('[data-go=qibla]')
  await soon(() => app.run(() => document.body.dataset.v)).toBe('qibla')
  expect(await shown('mini')).toEqual([])

  await desk.leap(24 * HOUR)
  await desk.run(({ kept }) => kept.shortcuts.get('Control+Alt+G')!())
  await soon(() => mini.text('.count b')).toBe('0')
  expect(await mini.text('#line')).not.toContain('التنبيهات')
  await leave()
  expect(await shown('mini')).toEqual([])

  const pill = await desk.page('pill')
  await desk.advance(MINUTE + 20_000)
  await soon(() => pill.text('.pill')).toMatch(/^الفجربعد \d/)
  await pill.run(async () => {
    await window.desk!.invoke('pill:move', { dx: -5000, dy: -100 })
    await window.desk!.invoke('pill:moved')
  })
  await desk.advance(300)
  expect(desk.saved().pillPos).toEqual({ x: 0, y: 526 })
  expect(await shown('pill')).toMatchObject([{ bounds: { width: 210, height: 44 } }])

  // a backup was restored that has no city
  await app.run(() => window.desk!.send('desk:schedule', { city: '', adhan: 'haram', list: [], hijriAdj: 0 }))
  await desk.advance(20_000)
  await soon(() => pill.text('.pill')).toBe('زرقين')
})

test("notes: the adhan's stays until it is answered, and Friday's opens al-Kahf", async () => {
  const saved = { set: { mode: 'notify' } }
  const { desk, app, mini, shown, logged, timeOf, leapTo, menu } = await openDesk({ saved })
  await leapTo(timeOf('dhuhr'))
  await desk.advance(10 * MINUTE, 5 * MINUTE)
  const note = await desk.page('toast')
  await soon(() => note.text('b')).toBe('حان الآن وقت الظهر')
  expect([(await shown('toast')).length, await desk.windows('pause')]).toEqual([1, []])
  await note.press('[data-act=done]')
  await soon(() => logged('dhuhr')).toBe('done')
  expect(await shown('toast')).toEqual([])

  // the app knows it, and what is marked there is known here
  const marks = () => app.run(day => localStorage.getItem(`app4:prayed:${day}`), DAY)
  await soon(marks).toBe('{"dhuhr":true}')
  await mini.press('[data-go=prayer]')
  await soon(() => app.text('[data-pray=fajr]')).not.toBe('')
  await app.press('[data-pray=fajr]')
  await soon(() => logged('fajr')).toBe('done')
  await app.press('[data-pray=fajr]')
  await soon(() => logged('fajr')).toBeUndefined()

  // whoever has no mouse can't reach the note, but the tray's menu
  await leapTo(timeOf('asr'))
  await desk.advance(10_000)
  await soon(() => note.text('b')).toBe('حان الآن وقت العصر')
  await menu('أوقف التنبيهات')
  await soon(() => shown('toast')).toEqual([])
  await menu('أعد التنبيهات')

  await leapTo(Date.parse(`${DAY}T10:00:00+03:00`) + 3 * 24 * HOUR)
  // within a minute the page has told the new day's prayers
  await soon(() => desk.advance(10_000).then(() => note.text('b'))).toBe('يوم الجمعة')
  await note.press('[data-act=go]')
  await soon(() => app.text('#reader:not([hidden])')).toContain('الكهف')
})

test("the small window's player shows what the app plays, and passes a choice back", async () => {
  const { app, mini, clickTray } = await openDesk()
  await app.run(() => {
    window.desk!.on('desk:mcmd', command => (document.title = JSON.stringify(command)))
    window.desk!.send('desk:mlists', {
      recs: [
        ['a', 'A', 'far'],
        ['b', '<B>', 'near'],
      ],
      lands: ['empty', 'near'],
      stations: [],
      surahs: ['one', 'two'],
    })
    const state = { t: 'two', s: '', on: true, rec: 'a', st: -1, vol: 1, fav: ['gone', 'a'], sur: 2 }
    window.desk!.send('desk:media', { k: 'quran', ...state })
  })
  await clickTray()
  const groups = () =>
    [...document.querySelectorAll('optgroup')].map(one => `${one.label}: ${one.textContent}`)
  await soon(() => mini.run(groups)).toEqual(['المفضّلون: A', 'near: <B>', 'far: A'])
  expect(await mini.text('[data-play=surah] :checked')).toBe('2. two')
  await mini.run(() => {
    const reciters = document.querySelector<HTMLSelectElement>('[data-play=rec]')!
    reciters.value = 'b'
    reciters.dispatchEvent(new Event('change', { bubbles: true }))
  })
  await soon(() => app.run(() => document.title)).toBe('{"a":"rec","k":"b"}')
})
