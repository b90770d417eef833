/** All that the simulated reciters know of the app. */
import { existsSync, readFileSync } from 'node:fs'
import { readFile } from 'node:fs/promises'
import { pathToFileURL } from 'node:url'

/** A word of the passage, in the Mushaf's spelling; `end` is true for the last of its ayah. */
export type Word = { s: number; a: number; w: string; end: boolean }
/** What the follower has against word `i`. A mark that doesn't count is a remark. */
export type Mark = { i: number; kind: string; heard: string; counts: boolean }
export type Reading = 'plain' | 'tajweed'
/** A word as the model spells it, `t` seconds into its stretch. */
export type ModelWord = { w: string; t: number }
/** All that was heard so far. Only the model tells the times. */
export type Transcript = { text: string; segs?: [start: number, length: number][]; breath?: boolean }

if (!existsSync('app/public/quran.json'))
  throw new Error("The app's data is missing: run `npm run data` first.")

const project = (file: string) => import(pathToFileURL(file).href)
const data = (file: string) => JSON.parse(readFileSync(`app/public/${file}`, 'utf8'))

// What the app's files ask of a page.
const store: Record<string, string> = {}
Object.assign(globalThis, {
  localStorage: {
    getItem: (key: string) => store[key] ?? null,
    setItem: (key: string, text: string) => (store[key] = text),
    removeItem: (key: string) => delete store[key],
  },
  fetch: async (file: string) => new Response(await readFile(`app/public/${file}`)),
  document: { fonts: { add() {} } },
  FontFace: class {
    load = async () => this
  },
})

const model = await project('app/quran/model.ts')
const { HZ, hzBuild, hzData, hzWords, isPassed } = await project('app/memorisation/passage.ts')
const { hzDone, hzFlush, hzText } = await project('app/memorisation/follow.ts')
const { hzSim, remembered } = await project('app/memorisation/letters.ts')
const { hzFlawless, hzReal } = await project('app/memorisation/match.ts')
const { newHearing, nextPass, settle, transcript } = await project('app/asr/stretch.ts')
const { newTape, writer } = await project('app/asr/tape.ts')
const { skeleton } = await project('tools/quran/spelling.ts')
const spelling: Record<string, string> = data('asr/spelling.json')
const twins: Record<string, [s: number, a: number, length: number, here: number, there: number][]> =
  data('hzmutash.json')
await model.start()
await hzData()

/** A word as the model spells it, and as people do. */
export const letters: (word: string) => string = skeleton
export const spelled = (word: string) => (Object.hasOwn(spelling, word) ? spelling[word] : word)

const allWords = [
  ...new Set<string>(
    model.Q.pages.flat().flatMap(([, , , , text]: string[]) => text.split(' ').map(letters)),
  ),
]
/** The word of the Quran that is most like this one. */
export const likest: (word: string) => string = remembered((word: string) => {
  const likeness: number[] = allWords.map(other => hzSim(letters(word), other))
  return allWords[likeness.indexOf(Math.max(...likeness))]
})

export const ayah = (s: number, a: number): Word[] => hzWords({ s, a, r: 'one' })
/** The ayat that share some words with this one: which, how many words, and where those begin here and there. */
export const similar = (s: number, a: number) => twins[`${s}:${a}`] ?? []

/** Opens a page for a new recitation. */
export function begin(page: number, reading: Reading): Word[] {
  const [s, a] = model.Q.pages[page - 1][0]
  store['app4:hz'] = JSON.stringify({ s, a, r: 'page' })
  store['app4:hzMode'] = JSON.stringify(reading)
  hzBuild()
  Object.assign(HZ, { on: true })
  HZ.rec.push({ t0: Date.now(), url: null })
  return HZ.W
}

/** Listening through the model: given more of a sound (16 kHz), the app may have a stretch of it recognised. */
export function listen(recognise: (from: number, to: number) => ModelWord[]) {
  const hearing = newHearing(newTape(60))
  const write = writer(hearing, 16_000)
  return {
    take(sound: Float32Array): Transcript | undefined {
      write(sound)
      const pass = nextPass(hearing)
      if (!pass) return
      const heard = recognise(pass.from / 16_000, pass.to / 16_000)
      settle(
        hearing,
        pass,
        heard.map(({ w, t }) => ({ w: spelled(w), t })),
      )
      return { ...transcript(hearing, 3), breath: pass.kind === 'closed' }
    },
    all: (): Transcript => transcript(hearing),
  }
}

/**
 * Hands on what was heard until now, when the last words may still change, until a breath, or until listening ends; it
 * ends as when stop is pressed.
 */
export function hear({ text, segs, breath }: Transcript, until: 'now' | 'breath' | 'end') {
  if (text || until !== 'end') hzText(text, until === 'now' && breath ? 'breath' : until, segs)
  else hzFlush()
}

/** The word that is expected next, and whether the passage has come to its end. */
export const expected = (): number => HZ.i
export const done: () => boolean = hzDone
export const marks = (): Mark[] =>
  HZ.E.map(({ i, kind, heard }: Mark) => ({ i, kind, heard, counts: hzReal({ kind }) }))
/** Whether the app says at the end that there was no mistake at all. */
export const praised = () => done() && HZ.W.every(isPassed) && hzFlawless(HZ.E)
