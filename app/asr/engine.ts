/** The page's end of the recogniser's worker, and whether it is to be used. */
import { store } from '../runtime/store'
import { GFILES, isFile, MODEL_FILE, MODEL_KEY } from './files'
import type { HeardWord } from './qasr'
import type { Answer, Request } from './qm-worker'

/** A worker that the system ends for lack of memory says nothing: its silence has to tell. */
const PATIENCE = 60_000

/** The number under which the start waits; requests count from 1. */
const START = 0

let worker: Worker | undefined
let ready: Promise<unknown> | undefined
let qmId = START
const qmWait = new Map<number, (answer: Answer) => void>()

/** From the model's spelling to the everyday one. */
let spelling: Record<string, string | undefined> | undefined

/**
 * Who listens: the model on this device, or the web view's own recogniser, which in the desktop program has no service.
 */
export const hzEngine = () =>
  !window.desk && store.get<unknown>('hzEngine', 'model') === 'system' ? 'system' : 'model'

/** Whether the model is chosen, and could run here. */
export const qmWanted = () =>
  hzEngine() === 'model' && typeof WebAssembly === 'object' && !!navigator.mediaDevices?.getUserMedia

/** Whether the model is at hand without a download. */
export async function asrHave() {
  if (await GFILES.has(MODEL_KEY).catch(() => false)) return true
  return fetch(MODEL_FILE, { method: 'HEAD', cache: 'no-store' }).then(
    answer => isFile(answer) && Number(answer.headers.get('content-length')) > 10_000_000,
    () => false,
  )
}

/** Whether there is a worker, ready or starting. */
export const qmAlive = () => !!worker

/** Ends the worker and fails all who wait for it. The next request starts a new one. */
export function qmDrop(why: string) {
  worker?.terminate()
  worker = ready = undefined
  for (const settle of qmWait.values()) settle({ t: 'err', e: why })
}

function ask(request: Request) {
  const id = request.id ?? START
  return new Promise<HeardWord[]>((done, fail) => {
    worker!.postMessage(request, request.t === 'rec' ? [request.x.buffer] : [])
    const timer = setTimeout(() => qmDrop('timeout'), PATIENCE)
    qmWait.set(id, answer => {
      clearTimeout(timer)
      qmWait.delete(id)
      if (answer.t === 'err') fail(new Error(answer.e))
      else done(answer.t === 'rec' ? answer.words : [])
    })
  })
}

function receive({ data }: MessageEvent<Answer>) {
  if (data.t === 'ready') qmWait.get(START)?.(data)
  else if (data.id !== undefined) qmWait.get(data.id)?.(data)
  else if (data.t === 'err') qmDrop(data.e)
}

/** Loads the table of spellings. Without it the words pass as the model spells them. */
async function loadSpelling() {
  spelling ??= await fetch('asr/spelling.json')
    .then(answer => answer.json())
    .catch(() => undefined)
}

/** Settles when the worker is ready. It then stays for all later listenings. */
export async function qmLoad() {
  if (!worker) {
    worker = new Worker(new URL('./qm-worker.ts', import.meta.url), { type: 'module' })
    worker.onmessage = receive
    worker.onerror = failure => {
      failure.preventDefault()
      qmDrop('the worker failed')
    }
    ready = ask({ t: 'init' })
    void loadSpelling()
  }
  await ready
}

/** The words in these samples, which the worker takes over. */
export async function qmRec(x: Float32Array) {
  await qmLoad()
  return ask({ t: 'rec', id: ++qmId, x })
}

/** A word of the model in everyday spelling; that may be two words. */
export const qmWord = (word: string) => spelling?.[word] ?? word
