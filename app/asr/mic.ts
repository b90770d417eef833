/** Listening through the model: the microphone into one buffer, and pass after pass over what is being said. */

import { qmAlive, qmDrop, qmLoad, qmRec, qmWord } from './engine'
import { SR } from './qasr'
import tapFile from './qm-tap.ts?worker&url'
import { type Hearing, newHearing, nextPass, settle, type Transcript, transcript } from './stretch'
import { cut, writer } from './tape'

type Listener = {
  /** all that was heard so far; at a breath it is final, else its last words may still change */
  heard: (said: Transcript, breath: boolean) => void
  /** the worker has died, and another is being started */
  interrupted: () => void
  /** nothing more can be heard */
  lost: (what: 'model' | 'microphone') => void
}

/** The listening of the moment. Every start and stop raises `run`: what has waited under another number gives up. */
const QM: { run: number; ctx?: AudioContext; stream?: MediaStream; hearing?: Hearing } = { run: 0 }

const REST = 200
const MOST_FAILURES = 5

export function letGo(stream?: MediaStream) {
  for (const track of stream?.getTracks() ?? []) track.stop()
}

/** Frees whatever is open, in every state. Of a live listening it gives all that was heard. */
export function qmStop() {
  const { ctx, stream, hearing } = QM
  QM.run++
  QM.ctx = QM.stream = QM.hearing = undefined
  letGo(stream)
  ctx?.close().catch(() => {})
  return hearing && transcript(hearing)
}

function newContext() {
  try {
    return new AudioContext({ sampleRate: SR })
  } catch {
    return new AudioContext()
  }
}

/** The node that hands on the samples: a worklet, or where there is none a processor on the page's thread. */
async function newTap(ctx: AudioContext, take: (block: Float32Array) => void): Promise<AudioNode> {
  try {
    await ctx.audioWorklet.addModule(tapFile)
    const tap = new AudioWorkletNode(ctx, 'qm-tap')
    tap.port.onmessage = ({ data }) => take(data)
    return tap
  } catch {
    const tap = ctx.createScriptProcessor(4096, 1, 1)
    tap.onaudioprocess = ({ inputBuffer }) => take(inputBuffer.getChannelData(0))
    return tap
  }
}

/** One pass. It fails when the worker does. */
async function qmTick(hearing: Hearing, listener: Listener) {
  const pass = nextPass(hearing)
  if (!pass) return
  if (!qmAlive()) listener.interrupted()
  const words = await qmRec(cut(hearing, pass.from, pass.to))
  if (QM.hearing !== hearing) return
  const spelled = words.map(({ w, t }) => ({ w: qmWord(w), t }))
  settle(hearing, pass, spelled)
  const said = transcript(hearing, 3)
  if (said.text) listener.heard(said, pass.kind === 'closed')
  return true
}

/** A pass that fails is made again on the grown stretch; only when one after the other does is it given up. */
async function qmLoop(hearing: Hearing, listener: Listener) {
  let failures = 0
  while (QM.hearing === hearing) {
    try {
      if (await qmTick(hearing, listener)) failures = 0
    } catch {
      if (QM.hearing !== hearing) return
      if (++failures === MOST_FAILURES) {
        qmDrop('it fails on every pass')
        return listener.lost('model')
      }
    }
    await new Promise(rested => setTimeout(rested, REST))
  }
}

async function open(listener: Listener, stopped: () => boolean) {
  const ctx = (QM.ctx = newContext())
  ctx.resume().catch(() => {})
  const stream = await navigator.mediaDevices.getUserMedia({
    audio: { channelCount: 1, echoCancellation: false, noiseSuppression: false, autoGainControl: true },
  })
  if (stopped()) return void letGo(stream)
  QM.stream = stream
  await qmLoad()
  if (stopped()) return
  const hearing = newHearing()
  const tap = await newTap(ctx, writer(hearing, ctx.sampleRate))
  if (stopped()) return
  ctx.createMediaStreamSource(stream).connect(tap).connect(ctx.destination)
  for (const track of stream.getTracks()) track.onended = () => listener.lost('microphone')
  QM.hearing = hearing
  void qmLoop(hearing, listener)
  return stream
}

/**
 * Gives the microphone's stream once it listens, and nothing if it was stopped before. A failure leaves nothing open.
 */
export async function qmStart(listener: Listener) {
  qmStop()
  if (location.search.includes('qmdebug')) Object.assign(window, { __QM: QM })
  const { run } = QM
  const stopped = () => QM.run !== run
  try {
    return await open(listener, stopped)
  } catch (error) {
    if (stopped()) return
    qmStop()
    throw error
  }
}
