/**
 * Simulated reciters recite to the page that follows: `npm run reciters`, some minutes on four cores. It tells how often
 * a word is blamed that was said rightly, and how often a real mistake goes by. A seed gives the same recitations
 * whatever the follower does, so the figures before a change and after it can be compared one by one.
 *
 *   -- --only "the ayah again" --wrong 0 --pages 100    these reciters, by a part of the name; letters heard wrong, in %
 *   -- --only "the ayah again" --wrong 0 --show         the first recitation that goes wrong, step by step
 */
import { fork } from 'node:child_process'
import { availableParallelism } from 'node:os'
import { parseArgs } from 'node:util'
import { HEARING, type Hearing } from './reciters/hearing'
import type { Outcome, Setting } from './reciters/recite'
import { RECITERS } from './reciters/reciters'
import { showFailure } from './reciters/show'
import { type Score, scoreOf, tables } from './reciters/table'
import type { Job } from './reciters/worker'

/** The known names that have one of these parts in them. */
function named<T extends string>(known: T[], ...parts: string[]) {
  const found = known.filter(name => parts.some(part => name.includes(part)))
  if (!found.length) throw new Error(`"${parts}" is none of: ${known.join(' · ')}`)
  return found
}

/** Hands the settings to the workers, the slowest first. */
async function recited(settings: Setting[], job: Omit<Job, 'setting'>, workers: number) {
  const waiting = [...settings]
  const outcomes = new Map<Setting, Outcome[]>()
  const work = () =>
    new Promise<void>((done, fail) => {
      const worker = fork(new URL('reciters/worker.ts', import.meta.url), { serialization: 'advanced' })
      process.on('exit', () => worker.kill('SIGKILL'))
      let setting: Setting | undefined
      worker.on('message', (message: Outcome[] | 'ready') => {
        if (setting) outcomes.set(setting, message as Outcome[])
        setting = waiting.pop()
        if (setting) worker.send({ ...job, setting } satisfies Job)
        else worker.disconnect()
      })
      worker.on('exit', code => (code === 0 ? done() : fail(new Error('A worker has failed.'))))
    })
  await Promise.all(Array.from({ length: workers }, work))
  return outcomes
}

export default async function reciters(args: string[]) {
  const { values: options } = parseArgs({
    args,
    options: {
      pages: { type: 'string', default: '16' },
      seed: { type: 'string', default: '1' },
      only: { type: 'string', multiple: true, default: [''] },
      wrong: { type: 'string', default: '0,2,5,10,20' },
      hearing: { type: 'string', default: '' },
      reading: { type: 'string', default: '' },
      workers: { type: 'string', default: String(Math.min(4, availableParallelism())) },
      show: { type: 'boolean' },
    },
  })
  const pages = Number(options.pages)
  const { seed } = options
  const readings = named(['plain', 'tajweed'], options.reading)
  const hearings = named(Object.keys(HEARING) as Hearing[], options.hearing)
  const names = named(Object.keys(RECITERS), ...options.only)
  const shares = options.wrong.split(',').map(percent => Number(percent) / 100)
  const settings = shares.flatMap(wrong =>
    hearings.flatMap(hearing => names.map((reciter): Setting => ({ reciter, hearing, wrong }))),
  )
  // ends the workers too
  for (const signal of ['SIGINT', 'SIGTERM']) process.once(signal, () => process.exit(1))
  if (options.show)
    return showFailure({ app: await import('./reciters/follower'), pages, seed }, settings, readings)

  const outcomes = await recited(settings, { readings, pages, seed }, Number(options.workers))
  const scores = readings.flatMap(reading =>
    settings.map((setting): Score => {
      const own = outcomes.get(setting)!.filter(outcome => outcome.reading === reading)
      return { ...setting, reading, ...scoreOf(own) }
    }),
  )
  console.log(tables(scores))
}
