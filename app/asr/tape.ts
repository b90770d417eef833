/** The sound of one listening at 16 kHz. Samples are numbered from its start, however long it lasts. */
import { SR } from './qasr'

export type Tape = {
  buf: Float32Array
  /** the number of the buffer's first sample, and how many there have been in all */
  first: number
  n: number
  /** where the stretch begins that is being said */
  seg: number
}

/** How far back the room's noise is measured. */
export const MEMORY = 20 * SR

export const newTape = (seconds = 20 * 60): Tape => ({
  buf: new Float32Array(seconds * SR),
  first: 0,
  n: 0,
  seg: 0,
})

/** A full buffer keeps what is still needed, and at most half of itself. */
function makeRoom(tape: Tape) {
  const from = Math.max(Math.min(tape.seg, tape.n - MEMORY), tape.n - tape.buf.length / 2)
  tape.buf.copyWithin(0, from - tape.first)
  tape.first = from
  tape.seg = Math.max(tape.seg, from)
}

/** Gives the function that takes blocks of this rate; at a higher one than ours, samples are averaged. */
export function writer(tape: Tape, rate: number) {
  const ratio = rate / SR
  let sum = 0
  let count = 0
  return (block: Float32Array) => {
    for (const sample of block) {
      sum += sample
      if (++count < ratio) continue
      if (tape.n - tape.first === tape.buf.length) makeRoom(tape)
      tape.buf[tape.n++ - tape.first] = sum / count
      sum = 0
      count -= ratio
    }
  }
}

/** A copy of these samples. */
export const cut = ({ buf, first }: Tape, from: number, to: number) => buf.slice(from - first, to - first)

/** The loudness of a span: the root mean square of every second sample. What is not there is silence. */
export function qmRms({ buf, first, n }: Tape, from: number, to: number) {
  let sum = 0
  let count = 0
  for (let i = Math.max(first, from); i < to; i += 2, count++) if (i < n) sum += buf[i - first] ** 2
  return count && Math.sqrt(sum / count)
}
