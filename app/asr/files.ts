/**
 * Where the model lies: in the web view's store of large files, or beside the app. Page and worker both ask.
 *
 * It is a CTC model in ONNX of over 10 MB. It takes `x` (float, 1 × T × 80: Kaldi's log-mel features of 16 kHz sound
 * between -1 and 1) and `x_lens` (int64), and gives `log_probs` (1 × T′ × 31, a row for every 40 ms, the tokens in the
 * order of `TOK` in qasr.ts) and `log_probs_len`. Put it at `MODEL_FILE` in app/public/, or give its address as
 * `ASR_MODEL` in runtime/hosts.ts, where that hands on to in `REDIRECTS`, and its exact size here.
 */

export const MODEL_KEY = 'asr-model'
export const MODEL_FILE = 'asr/model.int8.onnx'

/** The bytes of the published model. A download of another size is something else. */
export const ASR_SIZE = 36_081_762

/** A missing file may be answered with a page, and a hotel's network answers everything with one. */
export const isFile = (answer: Response) =>
  answer.ok && !/html/i.test(answer.headers.get('content-type') ?? '')

let opened: Promise<IDBDatabase> | undefined

const database = () =>
  (opened ??= new Promise<IDBDatabase>((done, fail) => {
    const request = indexedDB.open('zarqen-files', 1)
    request.onupgradeneeded = () => request.result.createObjectStore('f')
    request.onsuccess = () => done(request.result)
    request.onerror = () => fail(request.error)
  }).catch(error => {
    opened = undefined
    throw error
  }))

async function transact<T>(mode: IDBTransactionMode, ask: (files: IDBObjectStore) => IDBRequest<T>) {
  const transaction = (await database()).transaction('f', mode)
  const request = ask(transaction.objectStore('f'))
  return new Promise<T>((done, fail) => {
    transaction.oncomplete = () => done(request.result)
    // a full disk aborts without an error event
    transaction.onabort = () => fail(transaction.error)
  })
}

/** The store of large files, each whole under its key. */
export const GFILES = {
  has: async (key: string) => (await transact('readonly', files => files.count(key))) > 0,
  get: (key: string) => transact<ArrayBuffer | undefined>('readonly', files => files.get(key)),
  set: (key: string, bytes: ArrayBuffer) => transact('readwrite', files => files.put(bytes, key)),
  drop: (key: string) => transact('readwrite', files => files.delete(key)),
}
