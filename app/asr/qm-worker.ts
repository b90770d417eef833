/** The recogniser's own thread, so that neither the page nor the microphone waits for the model. */
import engine from 'onnxruntime-web/ort-wasm-simd-threaded.wasm?url'
import * as ort from 'onnxruntime-web/wasm'
import { ASR_SIZE, GFILES, isFile, MODEL_FILE, MODEL_KEY } from './files'
import { type HeardWord, QASR } from './qasr'

export type Request = { t: 'init'; id?: undefined } | { t: 'rec'; id: number; x: Float32Array }
/** An error without `id` is a failed start. */
export type Answer =
  { t: 'ready' } | { t: 'rec'; id: number; words: HeardWord[] } | { t: 'err'; id?: number; e: string }

/** The model from beside the app: this file lies one folder below the page. */
async function besideTheApp() {
  const answer = await fetch(`../${MODEL_FILE}`)
  const bytes = isFile(answer) && (await answer.arrayBuffer())
  if (!bytes || bytes.byteLength < 1_000_000) throw new Error(`missing ${MODEL_FILE}`)
  return bytes
}

async function load() {
  ort.env.wasm.numThreads = 1
  ort.env.wasm.wasmPaths = { wasm: new URL(engine, location.href) }
  const stored = await GFILES.get(MODEL_KEY).catch(() => undefined)
  try {
    await QASR.load(ort, new Uint8Array(stored ?? (await besideTheApp())))
  } catch (error) {
    // it is not the model, and would keep the download from being offered again
    if (stored && stored.byteLength !== ASR_SIZE) await GFILES.drop(MODEL_KEY)
    throw error
  }
}

let loaded = false

async function answer(request: Request): Promise<Answer> {
  try {
    if (!loaded) await load()
    loaded = true
    if (request.t === 'init') return { t: 'ready' }
    return { t: 'rec', id: request.id, words: (await QASR.recognize(request.x)).words }
  } catch (error) {
    return { t: 'err', id: request.id, e: error instanceof Error ? error.message : String(error) }
  }
}

/** One request after the other: a new listening may ask while the last pass of the old one still runs. */
let turn = Promise.resolve()

addEventListener('message', ({ data }: MessageEvent<Request>) => {
  if (data?.t === 'init' || data?.t === 'rec') turn = turn.then(async () => postMessage(await answer(data)))
})
