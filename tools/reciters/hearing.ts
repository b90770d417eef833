/** The two ways in which the app hears a recitation, each with an ear that gets some letters wrong. */
import { below, type Chance, oneOf } from './chance'
import type * as App from './follower'
import type { ModelWord, Transcript } from './follower'
import type { Said } from './reciters'

/** `wrong` is the share of letters that the ear gets wrong. */
type Task = { app: typeof App; said: Said[]; wrong: number; chance: Chance }
/** The words said since the last step, which word ought to be expected now, and what the app is given, if anything. */
export type Step = { said: string; next: number; heard?: Transcript; until: 'now' | 'breath' | 'end' }

const LETTERS = 'ءابتثجحخدذرزسشصضطظعغفقكلمنهوي'
const ALIKE = ['سصث', 'تطد', 'دضت', 'ذظز', 'حهخ', 'قكغ', 'عءا', 'نم', 'لرن', 'بمف', 'وي', 'جش']

/** Of the wrong letters 60 % are changed, mostly for a like sound, 25 % are lost, and behind 15 % one is put in. */
function misheard(word: string, wrong: number, chance: Chance) {
  const hear = (letter: string) => {
    if (letter === ' ' || chance() >= wrong) return letter
    const kind = chance()
    if (kind >= 0.85) return letter + oneOf(chance, LETTERS)
    if (kind >= 0.6) return ''
    const like = ALIKE.filter(set => set.includes(letter))
      .join('')
      .replaceAll(letter, '')
    return oneOf(chance, like && chance() < 0.75 ? like : LETTERS)
  }
  return [...word].map(hear).join('')
}

/** A text that grows. At times a word comes half at first; a breath makes all final; after a minute it begins anew. */
function asText({ app, said, wrong, chance }: Task): Step[] {
  const steps: Step[] = []
  let text = ''
  let next = 0
  for (const one of said) {
    const word = misheard(app.spelled(app.letters(one.word)), wrong, chance)
    const half = word.slice(0, Math.max(2, Math.ceil(word.length / 2)))
    if (chance() < 0.4) steps.push({ said: '', next, heard: { text: text + half }, until: 'now' })
    text += `${word} `
    next = one.next
    const breath = one.pause > 0.4
    const ends = breath && text.split(' ').length > 60
    steps.push({ said: one.word, next, heard: { text }, until: ends ? 'end' : breath ? 'breath' : 'now' })
    if (ends) text = ''
  }
  return [...steps, { said: '', next, heard: { text: '' }, until: 'end' }]
}

/** Sound is made in steps of 10 ms, and the app looks for something to recognise every 0.8 s. */
const STEP = 160
const STEPS_IN_SECOND = 100
const STEPS_IN_PASS = 80
const QUIET = 0.0009
const LOUD = 0.137

/** How loud twelve Arabic words are from beginning to end, from 0 to 9. */
const LOUDNESS = `
  10579864323346788663 588764322223657656465433453 4565533333323222354122356986644
  2774332222122233687655300113355342 4885432221243457876542111111123575643 2233458876531111111110211344222244654433
  5888877665544332222122125553322333777645 388651111111113589865211245531114476652222222
  467432221111111111468875421113765533222236575543 102586335777766666544433346222235797977867566564534
  1214886411137630000000111368765411124444232222234867655 223476444322222453100000001225886442001026555332222346877654
`.match(/\d+/g)!

/** A word in time. One that a stretch cuts, or ends just behind, is heard worse. A space splits it in two. */
type Spoken = { from: number; to: number; whole: string; cut: string; runsOn: boolean }

function inTime({ app, said, wrong, chance }: Task) {
  let now = 0.6
  return said.map(({ word, pause }): Spoken => {
    const letters = app.letters(word)
    const from = now
    const to = from + (0.27 + 0.084 * letters.length) * (0.85 + 0.3 * chance())
    now = to + pause
    const heard = misheard(letters, wrong, chance)
    const split = chance() < wrong / 8 ? 1 + below(chance, heard.length) : heard.length
    return {
      from,
      to,
      whole: `${heard.slice(0, split)} ${heard.slice(split)}`.trim(),
      cut: misheard(letters, Math.min(0.5, 2 * wrong + 0.02), chance),
      runsOn: chance() < wrong / 4,
    }
  })
}

/** The loudness of each step, to a while after the last word. */
function loudnessOf(spoken: Spoken[], chance: Chance) {
  const levels = new Float32Array((spoken.at(-1)!.to + 2.5) * STEPS_IN_SECOND).fill(QUIET)
  for (const { from, to } of spoken) {
    const word = oneOf(chance, LOUDNESS)
    const first = Math.round(from * STEPS_IN_SECOND)
    const length = Math.round(to * STEPS_IN_SECOND) - first
    const loudness = (k: number) => Number(word[Math.floor((k * word.length) / length)]) / 9
    for (let k = 0; k < length; k++) levels[first + k] += LOUD * loudness(k)
  }
  return levels
}

/** What a model makes of the sound between two moments. */
function recognised(spoken: Spoken[], from: number, to: number) {
  const words: ModelWord[] = []
  let open: ModelWord | undefined
  for (const word of spoken) {
    if (word.to <= from + 0.05 || word.from >= to - 0.05) continue
    const letters = word.from < from + 0.05 || word.to > to - 0.15 ? word.cut : word.whole
    const length = (word.to - word.from) / letters.length
    for (const [k, letter] of [...letters].entries()) {
      const t = word.from + k * length
      if (t + length / 2 <= from || t + length / 2 >= to) continue
      if (letter === ' ') open = undefined
      else if (open) open.w += letter
      else words.push((open = { w: letter, t: Math.max(0, t - from) }))
    }
    if (!word.runsOn) open = undefined
  }
  return words
}

/** A sound, of which the app has one stretch after the other recognised while it goes on. */
function asSound(task: Task): Step[] {
  const { app, said, chance } = task
  const spoken = inTime(task)
  const levels = loudnessOf(spoken, chance)
  const ear = app.listen((from, to) => recognised(spoken, from, to))
  const sound = new Float32Array(STEPS_IN_PASS * STEP)
  const steps: Step[] = []
  let ended = 0
  for (let at = 0; at + STEPS_IN_PASS <= levels.length; at += STEPS_IN_PASS) {
    for (let k = 0; k < STEPS_IN_PASS; k++) sound.fill(levels[at + k], k * STEP, (k + 1) * STEP)
    const heard = ear.take(sound)
    const first = ended
    while (spoken[ended]?.to * STEPS_IN_SECOND <= at + STEPS_IN_PASS) ended++
    const words = said.slice(first, ended).map(({ word }) => word)
    steps.push({ said: words.join(' '), next: said[ended - 1]?.next ?? 0, heard, until: 'now' })
  }
  return [...steps, { said: '', next: said.at(-1)!.next, heard: ear.all(), until: 'end' }]
}

export const HEARING = { text: asText, sound: asSound }
export type Hearing = keyof typeof HEARING
