/** Fetching the model, once. Nothing is stored unless all of it has come. */
import { ASR_MODEL } from '../runtime/hosts'
import { ASR_SIZE, GFILES, isFile, MODEL_KEY } from './files'

/** Where the model can be had; empty when nowhere. */
export const ASR_REMOTE: string = ASR_MODEL

const STALL = 25_000

/** One attempt. It is given up when nothing arrives for 25 seconds; `total` is 0 where none is announced. */
export async function dlOnce(address: string, progress: (got: number, total: number) => void) {
  const stop = new AbortController()
  let stall: ReturnType<typeof setTimeout> | undefined
  const awake = () => {
    clearTimeout(stall)
    stall = setTimeout(() => stop.abort(new Error('stalled')), STALL)
  }
  try {
    awake()
    const answer = await fetch(address, { cache: 'no-store', signal: stop.signal })
    if (!isFile(answer) || !answer.body) throw new Error(`no file: ${answer.status}`)
    const total = Number(answer.headers.get('content-length'))
    const reader = answer.body.getReader()
    const pieces: Uint8Array[] = []
    let got = 0
    for (let piece = await reader.read(); !piece.done; piece = await reader.read()) {
      awake()
      pieces.push(piece.value)
      progress((got += piece.value.length), total)
    }
    if (got < total) throw new Error('short')
    const whole = new Uint8Array(got)
    let at = 0
    for (const piece of pieces) {
      whole.set(piece, at)
      at += piece.length
    }
    return whole.buffer
  } finally {
    clearTimeout(stall)
    stop.abort()
  }
}

/** The model's bytes, and no other file's. */
export async function dlBytes(address: string, progress: (got: number) => void) {
  const bytes = await dlOnce(address, progress)
  if (bytes.byteLength !== ASR_SIZE) throw new Error(`not the model: ${bytes.byteLength} bytes`)
  return bytes
}

let running: Promise<unknown> | undefined
let tell: (part: number) => void

/** Downloads and stores the model. Who asks while that runs joins it, and is told how far it is, from 0 to 1. */
export function fetchModel(progress: typeof tell) {
  tell = progress
  return (running ??= dlBytes(ASR_REMOTE, got => tell(Math.min(1, got / ASR_SIZE)))
    .then(bytes => GFILES.set(MODEL_KEY, bytes))
    .finally(() => (running = undefined)))
}
