/** Fetches what no package ships and the folder still lacks. The app does without it; the next run tries again. */
import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { saveIn } from '../save'
import { type Ask, asker, PATIENCE, Unreachable } from './ask'

export type Wanted = {
  /** What the app lacks without it. Several files may share one name. */
  name: string
  file: string
  /** The file and those that go with it, checked; else it throws, with the reason in a few words. */
  get: (ask: Ask) => Promise<Record<string, string | Uint8Array>>
}
export type Source = { address: string; wanted: Wanted[] }

type Failure = { wanted: Wanted; why: string }

export const lacking = (folder: string, { wanted }: Source) =>
  wanted.filter(({ file }) => !existsSync(join(folder, file)))

/** "Arabic tafsirs, adhan recordings (1 of 4)" */
export function named(some: Wanted[], sources: Source[]) {
  const count = (list: Wanted[], name: string) => list.filter(one => one.name === name).length
  const all = sources.flatMap(source => source.wanted)
  return [...new Set(some.map(one => one.name))]
    .map(name => {
      const [these, of] = [count(some, name), count(all, name)]
      return these < of ? `${name} (${these} of ${of})` : name
    })
    .join(', ')
}

/** One after the other, which is all that a free service should be asked for. */
async function fetchFrom(folder: string, source: Source, patience: typeof PATIENCE) {
  const ask = asker(source.address, patience)
  const failures: Failure[] = []
  let gone: Unreachable | undefined
  for (const wanted of lacking(folder, source)) {
    try {
      if (gone) throw gone
      const { [wanted.file]: content, ...beside } = await wanted.get(ask)
      for (const [name, extra] of Object.entries(beside)) saveIn(folder, name, extra)
      // last, since it is the sign that all is there
      saveIn(folder, wanted.file, content)
    } catch (error) {
      if (error instanceof Unreachable) gone = error
      failures.push({ wanted, why: (error as Error).message })
    }
  }
  return failures
}

/** Says one line, and none when all is there. */
export async function fetchOnce(
  folder: string,
  sources: Source[],
  { say = (text: string): unknown => process.stdout.write(text), patience = PATIENCE } = {},
) {
  if (!sources.some(source => lacking(folder, source).length)) return
  const start = performance.now()
  say('Fetching once what no package has … ')
  const failures = (await Promise.all(sources.map(source => fetchFrom(folder, source, patience)))).flat()
  if (!failures.length) return void say(`${((performance.now() - start) / 1000).toFixed(1)} s\n`)
  const missed = failures.map(({ wanted }) => wanted)
  const reasons = [...new Set(failures.map(({ why }) => why))].join('; ')
  say(`${reasons}. Until a later start the app lacks: ${named(missed, sources)}.\n`)
}
