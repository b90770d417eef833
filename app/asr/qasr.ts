/** From sound to words: log-mel features as Kaldi computes them, one run of a CTC model, greedy decoding. */
import type * as Ort from 'onnxruntime-web'

/** A word in the model's spelling, and its start in seconds. */
export type HeardWord = { w: string; t: number }

/** Samples in a second. */
export const SR = 16_000

/** The model's vocabulary: the blank, 29 letters, and the mark before each word (data-ar). */
export const TOK = ['<blk>', ...'ءابتثجحخدذرزسشصضطظعغفقكلمنهوي▁']
const BLANK = 0
const WORD_MARK = 30

const FRAME = 400
const SHIFT = 160
const FFT = 512
const BANDS = 80
const EMPHASIS = 0.97
const FLOOR = 2 ** -23
/** The model needs this many frames, and gives one of its own for every 40 ms. */
const LEAST_FRAMES = 10
const OUTPUT_STEP = 0.04

const table = (length: number, value: (i: number) => number) =>
  Float64Array.from({ length }, (_, i) => value(i))

const POVEY = table(FRAME, i => (0.5 - 0.5 * Math.cos((2 * Math.PI * i) / (FRAME - 1))) ** 0.85)
const COS = table(FFT / 2, i => Math.cos((2 * Math.PI * i) / FFT))
const SIN = table(FFT / 2, i => -Math.sin((2 * Math.PI * i) / FFT))
const REVERSED = Uint16Array.from({ length: FFT }, (_, i) =>
  Number.parseInt([...i.toString(2).padStart(9, '0')].reverse().join(''), 2),
)

const mel = (hertz: number) => 1127 * Math.log(1 + hertz / 700)

/** Triangles from 20 to 7600 Hz, evenly spaced in mel: the first bin of each, and its weights from there on. */
const FILTERS = Array.from({ length: BANDS }, (_, band) => {
  const width = (mel(7600) - mel(20)) / (BANDS + 1)
  const centre = mel(20) + (band + 1) * width
  const all = table(FFT / 2, bin => 1 - Math.abs(mel((SR * bin) / FFT) - centre) / width)
  return { first: all.findIndex(weight => weight > 0), weights: all.filter(weight => weight > 0) }
})

/** A Fourier transform in place, on input that stands in bit-reversed order. */
function transform(re: Float64Array, im: Float64Array) {
  for (let half = 1; half < FFT; half *= 2) {
    const stride = FFT / (2 * half)
    for (let k = 0; k < half; k++) {
      const cos = COS[k * stride]
      const sin = SIN[k * stride]
      for (let a = k; a < FFT; a += 2 * half) {
        const b = a + half
        const x = re[b] * cos - im[b] * sin
        const y = re[b] * sin + im[b] * cos
        re[b] = re[a] - x
        im[b] = im[a] - y
        re[a] += x
        im[a] += y
      }
    }
  }
}

/** The frame that starts here, without its mean. Beyond its ends the sound is mirrored. */
function readFrame(samples: Float32Array, start: number, frame: Float64Array) {
  const n = samples.length
  let sum = 0
  for (let i = 0; i < FRAME; i++) {
    const at = start + i
    sum += frame[i] = samples[at < 0 ? -at - 1 : at < n ? at : 2 * n - at - 1] ?? 0
  }
  for (let i = 0; i < FRAME; i++) frame[i] -= sum / FRAME
}

/** The features of samples between -1 and 1: T rows of 80 values, one row for every 10 ms. */
export function fbank(samples: Float32Array) {
  const T = Math.floor((samples.length + SHIFT / 2) / SHIFT)
  const data = new Float32Array(T * BANDS)
  const frame = new Float64Array(FRAME)
  const re = new Float64Array(FFT)
  const im = new Float64Array(FFT)
  for (let t = 0; t < T; t++) {
    readFrame(samples, t * SHIFT + (SHIFT - FRAME) / 2, frame)
    re.fill(0)
    im.fill(0)
    for (let i = 0; i < FRAME; i++) re[REVERSED[i]] = (frame[i] - EMPHASIS * frame[i ? i - 1 : 0]) * POVEY[i]
    transform(re, im)
    for (let band = 0; band < BANDS; band++) {
      const { first, weights } = FILTERS[band]
      let power = 0
      for (let i = 0; i < weights.length; i++) power += weights[i] * (re[first + i] ** 2 + im[first + i] ** 2)
      data[t * BANDS + band] = Math.log(Math.max(power, FLOOR))
    }
  }
  return { data, T }
}

/** The words in T rows of V scores: the best token of each row, a run of one token counting once. */
export function ctc(scores: ArrayLike<number>, T: number, V: number) {
  const words: HeardWord[] = []
  let open: HeardWord | undefined
  let before = BLANK
  for (let t = 0; t < T; t++) {
    let best = BLANK
    let top = -1e30
    for (let token = 0; token < V; token++)
      if (scores[t * V + token] > top) top = scores[t * V + (best = token)]
    if (best === WORD_MARK) open = undefined
    else if (best !== BLANK && best !== before) {
      if (!open) words.push((open = { w: '', t: t * OUTPUT_STEP }))
      open.w += TOK[best]
    }
    before = best
  }
  return { text: words.map(({ w }) => w).join(' '), words }
}

let loaded: { ort: typeof Ort; session: Ort.InferenceSession } | undefined

async function load(ort: typeof Ort, model: Uint8Array) {
  const options = { executionProviders: ['wasm'], graphOptimizationLevel: 'all' } as const
  loaded = { ort, session: await ort.InferenceSession.create(model, options) }
  return loaded.session
}

async function recognize(samples: Float32Array) {
  if (!loaded) throw new Error('QASR not loaded')
  const { ort, session } = loaded
  const { data, T } = fbank(samples)
  if (T < LEAST_FRAMES) return { text: '', words: [] }
  const { log_probs, log_probs_len } = await session.run({
    x: new ort.Tensor('float32', data, [1, T, BANDS]),
    x_lens: new ort.Tensor('int64', BigInt64Array.of(BigInt(T)), [1]),
  })
  return ctc(log_probs.data as Float32Array, Number(log_probs_len.data[0]), log_probs.dims[2])
}

/** The recogniser. `load` hands it the inference runtime and the model's bytes. */
export const QASR = { fbank, ctc, load, recognize, TOK, SR }
