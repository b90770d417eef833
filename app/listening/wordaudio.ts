/** One word of the Quran, heard alone or cut out of a reciter's recording of its ayah. */
import type { WordAt } from '../quran/recite'
import { wordsOf } from '../quran/words'
import { toast } from '../runtime/sheet'
import { ends, interrupts, type Player } from '../runtime/sounding'
import { store } from '../runtime/store'
import { $ } from '../runtime/text'
import { plainAddress, wdSeg, wdSpan } from './wordtimes'

/** The voices of a word, each reciter's with its number at the verse service. */
export const WREC: [key: string, label: string, id?: number][] = [
  ['plain', 'بلا تجويد'],
  ['husary', 'الحصري', 6],
  ['muallim', 'الحصري المعلّم', 12],
  ['minshawi', 'المنشاوي', 9],
]

const voice = () => WREC.find(([key]) => key === store.get('wdRec', '')) ?? WREC[1]

/** The key of the chosen voice. */
export const wdRec = () => voice()[0]

const OFFLINE = 'تحتاج إلى اتصال بالإنترنت لسماع الكلمة'

/** The element of the plain voice; the context of the others, and what it plays. */
const WAUD = new Audio()
let WCTX: AudioContext | undefined
let WSRC: AudioBufferSourceNode | undefined
/** The last twelve recordings, decoded. */
const WBUF = new Map<string, AudioBuffer>()
/** Raised by every play: what waits for an earlier one does nothing. */
let token = 0

const context = () => (WCTX ??= new AudioContext())

/** A recording, decoded. */
async function wdBuf(address: string) {
  const known = WBUF.get(address)
  if (known) return known
  const answer = await fetch(address, { signal: AbortSignal.timeout(60_000) })
  if (!answer.ok) throw new Error(`recording: ${answer.status}`)
  const sound = await context().decodeAudioData(await answer.arrayBuffer())
  WBUF.set(address, sound)
  if (WBUF.size > 12) WBUF.delete(WBUF.keys().next().value!)
  return sound
}

/** Whether a word sounds, or will again after a breath. */
let saying = false

function over(asked: boolean) {
  if (!saying) return
  saying = false
  ends(asked)
}

function silence() {
  token++
  WSRC?.stop()
  WSRC = undefined
  WAUD.pause()
}

/** Silences the word, and its repeats. */
export function wdStop() {
  silence()
  over(false)
}

/** Silences a word at a command from outside: whoever does that doesn't want the recitation that it interrupted. */
function hush() {
  silence()
  over(true)
}

const player: Player = { on: () => saying, sounds: () => saying, pause: hush, play: () => {}, stop: hush }

/** Plays so many times with a breath between, until another play begins. `once` calls back at its end. */
function repeat(mine: number, times: number, once: (ended: () => void) => void) {
  if (mine !== token) return
  if (!times) return over(false)
  if (!saying) interrupts(player)
  saying = true
  once(() => setTimeout(() => repeat(mine, times - 1, once), 400))
}

async function playPlain([surah, ayah, index]: WordAt, times: number, mine: number) {
  const address = await plainAddress(surah, ayah, index, wordsOf(surah, ayah))
  if (mine !== token) return
  WAUD.src = address
  repeat(mine, times, ended => {
    const silent = () => {
      if (mine !== token) return
      wdStop()
      toast(OFFLINE)
    }
    // a file that never comes raises no error
    const patience = setTimeout(silent, 15_000)
    WAUD.onended = () => {
      clearTimeout(patience)
      ended()
    }
    WAUD.onerror = silent
    WAUD.play().catch(silent)
  })
}

function joinNote(before: boolean, after: boolean) {
  if (before && after) return 'تُقرأ مع ما قبلها وما بعدها لأنها متصلة بهما في التلاوة'
  if (before) return 'تُقرأ مع الكلمة التي قبلها لأنها متصلة بها في التلاوة'
  return after ? 'تُقرأ مع الكلمة التي بعدها لأنها متصلة بها في التلاوة' : ''
}

/** Plays a word cut out of a reciter's ayah, and tells which neighbours are read, too. */
async function playCut([surah, ayah, index]: WordAt, id: number, times: number, mine: number) {
  void context().resume()
  const words = wordsOf(surah, ayah)
  const { u, tm } = await wdSeg(id, surah, ayah, words.length)
  if (!tm[index + 1]) throw new Error('no time for this word')
  const [first, last] = wdSpan(words, tm, index)
  const buffer = await wdBuf(u)
  const start = Math.max(0, tm[first + 1]![0] / 1000 - 0.04)
  const end = Math.min(buffer.duration, tm[last + 1]![1] / 1000 + 0.08)
  if (start >= buffer.duration) throw new Error('the recording is cut')
  repeat(mine, times, ended => {
    WSRC = new AudioBufferSourceNode(context(), { buffer })
    WSRC.connect(context().destination)
    WSRC.onended = ended
    WSRC.start(0, start, Math.max(0.1, end - start))
  })
  return joinNote(first < index, last > index)
}

/** Plays a word in the chosen voice. */
export async function wdPlay(word: WordAt, times = 1) {
  silence()
  const mine = token
  const [button, join] = [$('#wdPlay')!, $('#wdJoin')!]
  const [, , id] = voice()
  join.hidden = true
  // not `disabled`: that would take the keyboard's focus away
  button.ariaDisabled = 'true'
  try {
    const note = id ? await playCut(word, id, times, mine) : await playPlain(word, times, mine)
    if (mine === token && note) Object.assign(join, { textContent: note, hidden: false })
  } catch {
    if (mine === token) over(false)
    if (mine === token)
      toast(navigator.onLine ? 'تعذّر صوت القارئ لهذه الكلمة، فاستمع إليها بلا تجويد' : OFFLINE)
  }
  if (mine === token) button.ariaDisabled = null
}

/** Fetches what the first press will need. */
export function wdPrepare([surah, ayah]: WordAt) {
  const [, , id] = voice()
  if (!id) return
  wdSeg(id, surah, ayah, wordsOf(surah, ayah).length)
    .then(({ u }) => wdBuf(u))
    .catch(() => {})
}
