/** Recites for `tools/reciters.ts`, which sends one job after the other. */
import * as app from './follower'
import { follow, heardPages, type Outcome, type Setting } from './recite'

export type Job = { setting: Setting; readings: app.Reading[]; pages: number; seed: string }

process.on('disconnect', () => process.exit())
process.on('message', async ({ setting, readings, pages, seed }: Job) => {
  const outcomes: Outcome[] = []
  for (const heard of heardPages({ app, pages, seed }, setting)) {
    outcomes.push(...readings.map(reading => follow(app, heard, reading)))
    // learns whether anyone still waits
    await new Promise(setImmediate)
  }
  process.send!(outcomes)
})
process.send!('ready')
