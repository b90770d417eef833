/** Nothing gets in: the bridge, the links and the content policy, tried from a real page. */
import { expect, test, vi } from 'vitest'
import { MAPS, OVERPASS } from '../app/runtime/hosts'
import { openDesk, soon } from './desk'

vi.setConfig({ testTimeout: 120_000 })

/** The bridge as a page without manners would use it. */
type Loose = Record<'send' | 'invoke' | 'on', (channel: string, value?: unknown) => Promise<unknown>>
declare const desk: Loose
declare const heard: unknown[]

test('the bridge passes only listed messages of the right form', async () => {
  const { desk: program, app, state } = await openDesk({ saved: { set: { pill: true } } })
  await program.page('pill')
  const options = await program.run(({ windows }) => windows().map(one => one.options.webPreferences))
  expect(options).toMatchObject(Array(3).fill({ contextIsolation: true, sandbox: true }))
  expect(await app.run(() => Object.keys(desk))).toEqual(['platform', 'send', 'invoke', 'on'])

  await program.run(({ ipcMain, kept }) => {
    ipcMain.on('mini:state', () => kept.opened.push('sent'))
    ipcMain.handle('desk:schedule', () => kept.opened.push('asked'))
  })
  const refusal = await app.run(() => {
    Object.assign(window, { heard: [] })
    for (const channel of ['secret', 'desk:mcmd']) desk.on(channel, (...all: unknown[]) => heard.push(all))
    desk.send('mini:state')
    return desk.invoke('desk:schedule').catch(error => error.message)
  })
  await program.run(({ windows }) => windows()[0].webContents.send('secret', 1))
  expect(refusal).toBe('channel')

  const all = async () => [
    await state(),
    await app.run(() => desk.invoke('mini:media', 'state')),
    await program.windows('pill'),
  ]
  await soon(async () => (await program.windows('pill'))[0].shown).toBe(true)
  const before = await all()
  await app.run(async () => {
    const { media, lists } = (await desk.invoke('mini:media', 'state')) as Record<string, object>
    for (const odd of [null, 7, 'x', [], { list: 'x' }])
      for (const channel of ['desk:store', 'desk:schedule', 'desk:media', 'desk:mlists'])
        desk.send(channel, odd)
    desk.send('desk:media', { ...media, k: '<img>' })
    desk.send('desk:mlists', { ...lists, stations: [{}] })
    await desk.invoke('mini:set', { mode: 'loud', pauseMin: 'ten', sound: 0, other: true, constructor: 1 })
    for (const odd of [-3, 'many', 'Infinity']) await desk.invoke('mini:count', odd)
    await desk.invoke('pill:move', { dx: 'Infinity', dy: {} })
    for (const idle of [
      'pause:done',
      'pause:later',
      'pause:skip',
      'mini:prayed',
      'mini:update',
      'toast:action',
    ])
      await desk.invoke(idle, 'done')
    for (const ask of [{ a: 'erase' }, { a: 'vol', v: 'x' }, { a: 'surah', s: 18 }])
      await desk.invoke('mini:media', ask)
  })
  expect(await all()).toEqual(before)
  expect(await app.run(() => heard)).toEqual([[{ a: 'surah', s: 18 }]])
  expect(await program.run(({ kept }) => kept.opened)).toEqual([])
})

test('links open only web addresses, and outside; a page runs and reaches only what the policy names', async () => {
  const { desk: program, app, mini } = await openDesk()
  const opened = () => program.run(({ kept }) => kept.opened)
  for (const url of ['file:///etc/passwd', 'ftp://a.test/', 'desk/pause.html', 'HTTPS://a.test/1'])
    await app.run(url => void open(url), url)
  await soon(opened).toEqual(['https://a.test/1'])
  await mini.run(() => location.assign('http://a.test/2'))
  await soon(opened).toEqual(['https://a.test/1', 'http://a.test/2'])
  expect(await program.run(({ windows }) => windows().map(one => one.webContents.getURL()))).toEqual([
    'app://kelvar/',
    'app://kelvar/desk/mini.html',
  ])

  for (const page of [app, mini]) {
    await page.run(
      async hosts => {
        Object.assign(window, { heard: [] })
        addEventListener('securitypolicyviolation', ({ effectiveDirective, blockedURI }) =>
          heard.push(`${effectiveDirective} ${blockedURI}`),
        )
        for (const host of hosts) await fetch(host).catch(() => {})
        document.body.append(Object.assign(document.createElement('script'), { text: 'heard.push("ran")' }))
        document.body.insertAdjacentHTML('beforeend', '<img src="https://a.test/" onerror="heard.push(0)">')
      },
      [...OVERPASS, MAPS],
    )
    await soon(() => page.run(() => heard.toSorted())).toEqual([
      `connect-src ${MAPS}`,
      'img-src https://a.test/',
      'script-src-attr inline',
      'script-src-elem inline',
    ])
  }
})
