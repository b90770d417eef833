/** What the desktop program costs while nobody looks at it. */
import { runInNewContext } from 'node:vm'
import { DAY } from '../../app/desk/next'
import type { Bench, Row } from '../bench'
import { textOf } from '../shell/contents'
import { type Desk, launch } from '../shell/drive'

const WATCH = 5000

async function running<T>(options: Parameters<typeof launch>[0], measure: (desk: Desk) => Promise<T>) {
  const desk = await launch({ ...options, store: { onbDone4: true, tourDone: true, dmOn: false, city2: 5 } })
  try {
    await desk.page('index')
    const mini = await desk.page('mini')
    while (!(await mini.run(async () => (await window.desk!.invoke('mini:state')).sched)))
      await desk.advance(0)
    return await measure(desk)
  } finally {
    await desk.remove()
  }
}

/**
 * Five calls with their notes, and the day's reminders. The pages' clocks stand, so that only the main process counts.
 */
async function day(): Promise<Row> {
  const options = {
    at: new Date().setHours(0, 0, 0, 0),
    platform: 'linux' as const,
    saved: { set: { mode: 'notify' } },
  }
  const ms = await running(options, desk =>
    desk.run(async ({ clock }, day) => {
      const before = process.cpuUsage()
      await clock().runTo(Date.now() + day)
      const { user, system } = process.cpuUsage(before)
      return (user + system) / 1000
    }, DAY),
  )
  const before = process.cpuUsage()
  await runInNewContext(`(${textOf('clock.js')})(0); setInterval(() => {}, 10_000); shellClock.runTo(${DAY})`)
  const { user, system } = process.cpuUsage(before)
  const base = (user + system) / 1000
  return {
    what: 'Desktop: CPU time for a day of 8,640 steps',
    ms,
    beside: 'empty steps',
    base,
    goal: 'under a second',
  }
}

/** Paints of all pages together, as the browser's own trace counts them. */
const paints = (desk: Desk) =>
  desk.run(async ({ browser, windows }, watch) => {
    await Promise.all(windows().map(window => window.settled()))
    await new Promise(done => setTimeout(done, 2000))
    let count = 0
    browser().on('Tracing.dataCollected', ({ value }) => {
      count += value.filter(event => event.name === 'Paint').length
    })
    const ended = new Promise(done => browser().on('Tracing.tracingComplete', done))
    await browser().send('Tracing.start', { traceConfig: { includedCategories: ['devtools.timeline'] } })
    await new Promise(done => setTimeout(done, watch))
    await browser().send('Tracing.end')
    await ended
    return count
  }, WATCH)

const hidden = () =>
  running({}, async (desk): Promise<Row> => {
    await desk.run(({ kept }) => void kept.trays[0].emit('click'))
    const base = await paints(desk)
    await desk.run(({ windows }) => {
      for (const window of windows()) window.hide()
    })
    const what = `Desktop: hidden pages, in ${WATCH / 1000} s`
    return { what, ms: await paints(desk), unit: 'paints', beside: 'shown', base, goal: 'none' }
  })

const desk: Bench = async () => [await day(), await hidden()]
export default desk
