/** The desktop program for one test: real windows, and a clock that stands until the test moves it. */
import { expect, onTestFinished } from 'vitest'
import type { PrayerKey } from '../bridge/messages'
import { launch } from '../tools/shell/drive'

export const DAY = '2026-03-03'
export const LEFT = { x: 0, y: 0, width: 1280, height: 720 }
export const RIGHT = { x: 1280, y: 0, width: 1024, height: 768 }

/** For what takes real time, on a machine that may be busy. */
export const soon = <T>(look: () => T) => expect.poll(look, { timeout: 30_000, interval: 50 })

export async function openDesk(options: Parameters<typeof launch>[0] = {}) {
  const desk = await launch({
    at: Date.parse(`${DAY}T01:00:00Z`),
    displays: [LEFT],
    platform: 'linux',
    ...options,
    store: { onbDone4: true, tourDone: true, dmOn: false, lang: 'ar', ...options.store },
    env: { TZ: 'Asia/Riyadh', ...options.env },
  })
  onTestFinished(async () => {
    await desk.remove()
    expect(desk.output).not.toContain('page error')
  })
  const app = await desk.page('index')
  const mini = await desk.page('mini')
  const state = () => mini.run(() => window.desk!.invoke('mini:state'))
  await soon(async () => (await state()).sched?.list).toHaveLength(12)
  // the players' end of the bridge comes a moment after the schedule's
  await soon(() => mini.run(() => window.desk!.invoke('mini:media', 'state'))).toMatchObject({
    media: { k: null },
  })
  const { list } = (await state()).sched!

  /** Today's time of that prayer, brought on to the clock's next step. */
  const timeOf = (k: PrayerKey) => Math.ceil(list.find(p => p.k === k)!.at / 10_000) * 10_000
  const now = () => desk.run(() => Date.now())
  const until = async (time: number) => desk.advance(time - (await now()), 600_000)
  const leapTo = async (time: number) => desk.leap(time - (await now()))
  const shown = async (page: string) => (await desk.windows(page)).filter(window => window.shown)
  const logged = async (k: PrayerKey) => (await state()).log[DAY]?.[k]
  const tray = () => desk.run(({ kept }) => ({ tip: kept.trays[0].tooltip, title: kept.trays[0].title }))
  const clickTray = () => desk.run(({ kept }) => void kept.trays[0].emit('click'))

  /** Opens the tray's menu, presses the item that begins so, and gives the labels it had. */
  const menu = (press = '') =>
    desk.run(({ kept }, press) => {
      kept.trays[0].emit('right-click')
      const items = kept.trays[0].menu!.items.flatMap(item => [item, ...(item.submenu?.items ?? [])])
      if (press) items.find(item => item.label?.startsWith(press))!.click()
      return items.map(item => item.label)
    }, press)

  return { desk, app, mini, state, timeOf, until, leapTo, shown, logged, tray, clickTray, menu }
}
