/** How far a story has been read. It is counted in scenes: the story's paragraphs, cut to a short length. */
import { store } from '../runtime/store'
import { storedNumber } from '../runtime/stored'
import { styX } from './stories'
import { PROPHETS } from './texts/prophets'

/** Scene `j` of the `n` in chapter `k` of `nc`, whose title is `ct`; `h` is its text. */
type Scene = { t: 'sc'; k: number; j: number; n: number; nc: number; ct: string; h: string }
type Entry = Scene | { t: 'cover' } | { t: 'end' }

const words = (text: string) => text.match(/\S+/g)?.length ?? 0

/** A paragraph's scenes. A long one is cut between sentences, but never before the ayat that one leads to. */
export function stySplit(text: string) {
  if (words(text) <= 70) return [text]
  const scenes: string[] = []
  for (const sentence of text.trim().split(/(?<=[.!؟?])\s+(?!\s|\{\{)/)) {
    const joined = `${scenes.at(-1)} ${sentence}`
    if (scenes.length && words(joined) <= 55) scenes[scenes.length - 1] = joined
    else scenes.push(sentence)
  }
  return scenes
}

/** A story's cover, scenes and end; the cover alone while its file is away. */
export function styBuild(i: number): Entry[] {
  const story = styX(i)
  if (!story) return [{ t: 'cover' }]
  const scenes = (story.chapters ?? []).flatMap(({ t: ct, p }, k, { length: nc }) =>
    p.flatMap(stySplit).map((h, j, { length: n }): Scene => ({ t: 'sc', k, j, n, nc, ct, h })),
  )
  return [{ t: 'cover' }, ...scenes, { t: 'end' }]
}

/** A story's reading time in minutes; 0 while its file is away. A quotation counts as six words. */
export function styMin(i: number) {
  const text = styX(i)
    ?.chapters?.flatMap(({ p }) => p)
    .join(' ')
  if (text === undefined) return 0
  return Math.max(1, Math.round(words(text.replace(/\{\{q:.*?\}\}/g, 'q q q q q q')) / 120))
}

const count = (key: string) => Math.max(0, Math.floor(storedNumber(key)))

/** Whether a story was read to its end. */
export const styDone = (i: number) => !!store.get(`bkd:pr${i}`, 0)

/** The kept place in a story's scenes, and how many it had then; 0 for both where none was kept. */
export const keptScene = (i: number) => ({ at: count(`sty:${i}`), of: count(`styn:${i}`) })

export function storyStatus(i: number) {
  if (styDone(i)) return 'done'
  return keptScene(i).at ? 'part' : 'new'
}

/** How much of a story is read, in whole percent; nothing where no place was kept. */
export function storyProgress(i: number) {
  const { at, of } = keptScene(i)
  return of ? Math.round((Math.min(at + 1, of) / of) * 100) : undefined
}

/** The story that was opened or read last. */
export function lastStory() {
  const i = storedNumber('sty:last', -1)
  return i in PROPHETS ? i : undefined
}

/** The reader has reached this section: the place kept is the first scene of the chapter before it. */
export function keepScene(i: number, section: number) {
  const scenes = styBuild(i)
  const at = scenes.findIndex(scene => scene.t === 'sc' && scene.k === section - 1)
  store.set(`sty:${i}`, Math.max(0, at))
  store.set(`styn:${i}`, scenes.length)
}
