/** The microphone and the worker through every wait and failure, on stand-ins that answer when they are told to. */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { withFiles } from '../../tests/stand-in'
import { qmDrop } from './engine'
import { qmStart, qmStop } from './mic'
import { SR } from './qasr'
import type { Answer, Request } from './qm-worker'

function gate() {
  const ends = { resolve() {}, reject(_?: Error) {} }
  return {
    promise: new Promise<void>((resolve, reject) => Object.assign(ends, { resolve, reject })),
    ...ends,
  }
}

const WAITS = ['microphone', 'worker', 'worklet'] as const
let gates: Record<(typeof WAITS)[number], ReturnType<typeof gate>>
let open: Set<object>
let workers: Worker[]
let speak: (block: Float32Array) => void

class Worker {
  onmessage?: (event: { data: Answer }) => void
  onerror?: (event: Event) => void
  asked: number[] = []
  constructor() {
    workers.push(this)
  }
  postMessage(request: Request) {
    if (request.t === 'rec') this.asked.push(request.id)
    else
      gates.worker.promise.then(
        () => this.onmessage?.({ data: { t: 'ready' } }),
        () => this.onmessage?.({ data: { t: 'err', e: 'missing model' } }),
      )
  }
  hears = (w: string) =>
    this.onmessage!({ data: { t: 'rec', id: this.asked.shift()!, words: [{ w, t: 0.3 }] } })
  terminate() {}
}

const node = { connect: () => node }

class AudioContext {
  sampleRate = SR
  audioWorklet = { addModule: () => gates.worklet.promise }
  constructor() {
    open.add(this)
  }
  resume = async () => {}
  close = async () => open.delete(this)
  createMediaStreamSource = () => node
}

class AudioWorkletNode {
  port = { onmessage(_: { data: Float32Array }) {} }
  constructor() {
    speak = data => this.port.onmessage({ data })
  }
}

async function getUserMedia() {
  await gates.microphone.promise
  const track = { stop: () => open.delete(track) }
  open.add(track)
  return { getTracks: () => [track] }
}

const listener = { heard: vi.fn(), interrupted: vi.fn(), lost: vi.fn() }
const passes = (count = 1) => vi.advanceTimersByTimeAsync(200 * count)
const phrase = () => speak(Float32Array.from({ length: 2 * SR }, (_, i) => (i % 3200 < 2400 ? 0.3 : 0)))

function pass(...waits: (typeof WAITS)[number][]) {
  for (const wait of waits) gates[wait].resolve()
  return passes(0)
}

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  withFiles()
  const page = {
    Worker,
    AudioContext,
    AudioWorkletNode,
    navigator: { mediaDevices: { getUserMedia } },
    location: { search: '' },
  }
  for (const [name, value] of Object.entries(page)) vi.stubGlobal(name, value)
  gates = {
    microphone: gate(),
    worker: gate(),
    worklet: gate(),
  }
  open = new Set()
  workers = []
})

afterEach(() => {
  qmStop()
  qmDrop('the test is over')
  vi.useRealTimers()
})

test.each(WAITS)('a stop while it waits for the %s leaves nothing open', async wait => {
  const start = qmStart(listener)
  await pass(...WAITS.slice(0, WAITS.indexOf(wait)))
  qmStop()
  await pass(...WAITS)
  expect([await start, open.size]).toEqual([undefined, 0])
})

test.each(['microphone', 'worker'] as const)(
  'a start that fails at the %s leaves nothing open',
  async wait => {
    const failed = expect(qmStart(listener)).rejects.toThrow()
    await pass(...WAITS.slice(0, WAITS.indexOf(wait)))
    gates[wait].reject(new Error('refused'))
    await failed
    expect(open.size).toBe(0)
  },
)

test('a second start overtakes the first: one capture, and no old word in the new recitation', async () => {
  const [first, second] = [qmStart(listener), qmStart(listener)]
  await pass(...WAITS)
  expect([await first, !!(await second), open.size]).toEqual([undefined, true, 2])
  phrase()
  await passes()
  await qmStart(listener)
  phrase()
  await passes()
  workers[0].hears('old')
  workers[0].hears('new')
  await passes(0)
  expect(listener.heard.mock.calls.map(([{ text }]) => text)).toEqual(['new'])
})

test.each([
  ['crashes', () => workers[0].onerror!(new Event('error'))],
  ['falls silent', () => passes(300)],
])('a worker that %s is told of, and replaced at the next pass', async (_, die) => {
  await Promise.all([qmStart(listener), pass(...WAITS)])
  phrase()
  await passes()
  await die()
  await passes()
  workers[1].hears('again')
  await passes(0)
  expect(listener.interrupted).toHaveBeenCalledOnce()
  expect(qmStop()?.text).toBe('again')
})

test('when no new worker comes up, it says that it cannot listen', async () => {
  await Promise.all([qmStart(listener), pass(...WAITS)])
  gates.worker = gate()
  workers[0].onerror!(new Event('error'))
  phrase()
  await passes()
  gates.worker.reject()
  await passes(20)
  expect(listener.lost.mock.calls).toEqual([['model']])
})
