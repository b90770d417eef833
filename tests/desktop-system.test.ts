/** What Windows and macOS each ask of the program, and what its pages may use of the machine. */
import { resolve } from 'node:path'
import { expect, test, vi } from 'vitest'
import type { Page } from '../tools/shell/drive'
import { openDesk, soon } from './desk'

vi.setConfig({ testTimeout: 120_000 })

const loginSwitch = (mini: Page) =>
  mini.run(() => {
    const { ariaChecked, disabled } = document.querySelector<HTMLButtonElement>('[data-set=login]')!
    return { on: ariaChecked === 'true', disabled }
  })

test('the times follow the position only after the user has said yes', async () => {
  const frankfurt = { latitude: 50.11, longitude: 8.68, accuracy: 50 }
  const { desk, app, state } = await openDesk({
    store: { city2: 5, geoOpens: 1 },
    system: { position: frankfurt },
  })
  const stored = () => app.run(() => ['trvAt', 'geoOK'].filter(key => `app4:${key}` in localStorage))
  await desk.advance(6000, 1000)
  await soon(() => app.text('#geoYes')).toBe('اسمح بالموقع')
  expect([await stored(), (await state()).sched!.city]).toEqual([[], 'الرياض'])
  await app.press('#geoYes')
  await soon(() => app.run(() => localStorage['app4:cityGPS'])).toContain('فرانكفورت')
})

test.each(['closed', 'minimized'])(
  'with its window %s the program follows him by the strip, which is seen',
  async how => {
    const { desk, app } = await openDesk({
      args: how === 'closed' ? ['--hidden'] : [],
      saved: { set: { pill: true } },
      store: { city2: 5 },
      system: { position: { latitude: 21.42, longitude: 39.83, accuracy: 50 } },
    })
    if (how === 'minimized') await desk.run(({ windows }) => windows()[0].minimize())
    await soon(() => app.run(() => document.hidden)).toBe(true)
    await app.run(() => localStorage.setItem('app4:geoOK', 'true'))
    await desk.advance(30 * 60_000, 60_000)
    await soon(() => app.run(() => localStorage['app4:cityGPS'])).toContain('مكة')
  },
)

test('a system that refuses the icon beside the clock hears the call to prayer all the same', async () => {
  const { desk, timeOf, leapTo, until } = await openDesk({
    store: { city2: 5 },
    system: { trayless: true },
    errors: 'ignore',
  })
  await leapTo(timeOf('asr') - 20_000)
  await until(timeOf('asr'))
  await desk.page('pause')
})

test('pages get the position, the microphone, a wake lock and to write the clipboard, and nothing else', async () => {
  const { desk, app } = await openDesk({
    platform: 'darwin',
    system: { switches: ['--use-fake-device-for-media-stream'] },
  })
  const granted = await app.run(async () => {
    const names =
      'geolocation microphone camera clipboard-write clipboard-read screen-wake-lock notifications'
    const states = names.split(' ').map(name => navigator.permissions.query({ name } as PermissionDescriptor))
    const all = await Promise.all(states)
    return names.split(' ').filter((_, i) => all[i].state === 'granted')
  })
  expect(granted).toEqual(['geolocation', 'microphone', 'clipboard-write', 'screen-wake-lock'])
  const captured = await app.run(async () => {
    const tries = [{ audio: true }, { video: true }].map(what => navigator.mediaDevices.getUserMedia(what))
    return (await Promise.allSettled(tries)).map(({ status }) => status)
  })
  expect(captured).toEqual(['fulfilled', 'rejected'])

  const answers = await desk.run(async ({ session: { defaultSession }, kept }) => {
    const { request } = defaultSession
    const asked = {
      position: await request('geolocation'),
      screen: await request('display-capture', ['audio']),
      program: await request('openExternal'),
      microphone: await request('media', ['audio']),
      withCamera: await request('media', ['audio', 'video']),
      unnamed: await request('media', []),
    }
    kept.microphone = false
    return { ...asked, refusedToMacOS: await request('media', ['audio']) }
  })
  expect(Object.entries(answers).flatMap(([what, yes]) => (yes ? what : []))).toEqual([
    'position',
    'microphone',
  ])
})

test('Windows: a login entry disabled in the Task Manager stays so, until the switch is pressed', async () => {
  const loginItem = { openAtLogin: true, enabled: false }
  const execPath = 'C:\\Users\\Ali Hasan\\electron.exe'
  const { desk, mini } = await openDesk({ platform: 'win32', execPath, system: { loginItem } })
  const entry = () => desk.run(({ kept }) => kept.loginItem)
  expect(await entry()).toEqual({ ...loginItem, args: [resolve('.'), '--hidden'] })
  await soon(() => loginSwitch(mini)).toEqual({ on: false, disabled: false })
  await mini.press('[data-set=login]')
  await soon(() => loginSwitch(mini)).toEqual({ on: true, disabled: false })
  expect(await entry()).toMatchObject({ openAtLogin: true, enabled: true })
})

test('macOS, packaged: the switch shows what the system will do, and what it was told there stays', async () => {
  const { desk, mini } = await openDesk({
    platform: 'darwin',
    system: { packaged: true, loginAllowed: false },
  })
  const registered = () => desk.run(({ kept }) => kept.loginItem.openAtLogin)
  expect(await registered()).toBe(true)
  await soon(() => loginSwitch(mini)).toEqual({ on: false, disabled: false })
  expect(await mini.text('[data-set=login] small')).toContain('إعدادات النظام')
  await desk.run(({ kept }) => void (kept.loginAllowed = true))
  await mini.press('[data-set=login]')
  await soon(() => loginSwitch(mini)).toEqual({ on: true, disabled: false })
  await desk.advance(300)

  const again = await openDesk({
    platform: 'darwin',
    saved: desk.saved(),
    system: { packaged: true, loginItem: { openAtLogin: false } },
  })
  await soon(() => loginSwitch(again.mini)).toEqual({ on: false, disabled: false })
  expect(await again.desk.run(({ kept }) => kept.loginItem.openAtLogin)).toBe(false)
})

test('Windows: the note stands clear of the strip; both stay on top and take presses', async () => {
  const displays = [{ x: 0, y: 0, width: 1920, height: 1080 }]
  const saved = { set: { mode: 'notify', sound: false } }
  const { desk, mini, shown, timeOf, leapTo } = await openDesk({ platform: 'win32', displays, saved })
  const pill = await desk.page('pill')
  await soon(() => shown('pill')).toMatchObject([{ bounds: { y: 986 } }])
  await leapTo(timeOf('dhuhr'))
  await desk.advance(10_000)
  await soon(() => shown('toast')).toMatchObject([{ bounds: { y: 836, height: 150 } }])
  for (const name of ['toast', 'pill', 'mini']) {
    const [{ level, options }] = await desk.windows(name)
    expect([name, level, options.focusable]).toEqual([name, 'pop-up-menu', undefined])
  }
  await mini.press('[data-set=pill]')
  await soon(() => shown('toast')).toMatchObject([{ bounds: { y: 876 } }])
  await mini.press('[data-set=pill]')
  await soon(() => shown('toast')).toMatchObject([{ bounds: { y: 836 } }])

  // The strip takes the focus as a press begins, and tells of the press as it ends.
  await pill.run(() => {
    document.querySelector('.pill')!.setPointerCapture = Object
  })
  const pointer = (type: string) =>
    pill.run(async type => {
      document.querySelector('.pill')!.dispatchEvent(new PointerEvent(type))
      await window.desk!.invoke('mini:state')
    }, type)
  async function slowPress() {
    await desk.run(
      ({ windows }, id) =>
        void windows()
          .find(one => one.id === id)!
          .emit('blur'),
      mini.id,
    )
    await pointer('pointerdown')
    await desk.advance(600)
    await pointer('pointerup')
    return (await shown('mini')).length
  }
  expect([await slowPress(), await slowPress(), await slowPress()]).toEqual([1, 0, 1])

  // The second press of a double click falls on the small window, which has come over the strip.
  await soon(() => mini.run(() => document.hidden)).toBe(false)
  const modeAfterPress = () =>
    mini.run(async () => {
      const press = new MouseEvent('click', { bubbles: true, detail: 1 })
      document.querySelector('[data-value=off]')!.dispatchEvent(press)
      return (await window.desk!.invoke('mini:state')).set.mode
    })
  expect(await modeAfterPress()).toBe('notify')
  await desk.advance(600)
  expect(await modeAfterPress()).toBe('off')
})

test('macOS, from the sources: no start at login, timers that never nap, its own icon, the keys of text, no black screen', async () => {
  const { desk, mini, shown } = await openDesk({ platform: 'darwin' })
  await soon(() => loginSwitch(mini)).toEqual({ on: false, disabled: true })
  const system = await desk.run(({ kept: { loginItem, dockIcon, userDefaults, applicationMenu } }) => ({
    loginItem,
    dockIcon,
    userDefaults,
    hidden: applicationMenu!.items[1].submenu!.items.flatMap(item =>
      item.visible === false ? item.role : [],
    ),
  }))
  expect(system).toEqual({
    loginItem: {},
    dockIcon: resolve('dist/assets/icon.png'),
    userDefaults: { NSAppSleepDisabled: true },
    hidden: ['cut', 'undo', 'redo'],
  })

  await soon(() => shown('index')).toHaveLength(1)
  const hiddenInFullScreen = await desk.run(async ({ windows }) => {
    const [main] = windows()
    main.setFullScreen(true)
    await main.settled()
    return new Promise(done => main.once('hide', () => done(main.isFullScreen())).close())
  })
  expect(hiddenInFullScreen).toBe(false)
})
