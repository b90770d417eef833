/** A tiny model that hears tones, and a voice that speaks in them: the published model's stand-in. */
import proto from 'onnx-proto'
import { SR, TOK } from '../app/asr/qasr'
import { skeleton } from '../tools/quran/spelling'

const { ModelProto, TensorProto } = proto.onnx
const { FLOAT, INT64 } = TensorProto.DataType

/** Token k sounds in this band of the features. */
const bandOf = (token: number) => 17 + 2 * token

/** An ONNX file: every fourth frame, one band for each token, and a little more for the blank. `size` pads it. */
export function toneModel(size = 0): Uint8Array {
  const V = TOK.length
  const whole = (name: string, value: number) => ({ name, dataType: INT64, dims: [1], int64Data: [value] })
  const port = (name: string, elemType: number, ...dims: (number | string)[]) => {
    const dim = dims.map(one => (typeof one === 'string' ? { dimParam: one } : { dimValue: one }))
    return { name, type: { tensorType: { elemType, shape: { dim } } } }
  }
  const step = (opType: string, input: string[], output: string) => ({ opType, input, output: [output] })
  const ear = Array.from({ length: 80 * V }, (_, i) => +(i % V > 0 && Math.floor(i / V) === bandOf(i % V)))
  const graph = {
    name: 'tones',
    input: [port('x', FLOAT, 1, 'T', 80), port('x_lens', INT64, 1)],
    output: [port('log_probs', FLOAT, 1, 'U', V), port('log_probs_len', INT64, 1)],
    initializer: [
      ...Object.entries({ zero: 0, one: 1, three: 3, four: 4, far: 2 ** 30 }).map(pair => whole(...pair)),
      { name: 'ear', dataType: FLOAT, dims: [80, V], floatData: ear },
      { name: 'bias', dataType: FLOAT, dims: [V], floatData: TOK.map((_, token) => +(token === 0)) },
    ],
    node: [
      step('Slice', ['x', 'zero', 'far', 'one', 'four'], 'fourth'),
      step('MatMul', ['fourth', 'ear'], 'bands'),
      step('Add', ['bands', 'bias'], 'log_probs'),
      step('Add', ['x_lens', 'three'], 'rounded'),
      step('Div', ['rounded', 'four'], 'log_probs_len'),
    ],
  }
  const padded = (length: number) =>
    ModelProto.encode({
      irVersion: 8,
      opsetImport: [{ version: 13 }],
      graph,
      docString: ' '.repeat(length),
    }).finish()
  // a long text takes three more bytes to tell its length
  return padded(size && size - padded(0).length - 3)
}

const silence = (seconds: number): number[] => Array(Math.round(seconds * SR)).fill(0)

/** 120 ms with soft edges, then 60 ms of nothing. */
function tone(token: number, amplitude: number) {
  const hertz = 700 * (Math.exp((31.7486 + (bandOf(token) + 1) * 34.0154) / 1127) - 1)
  const length = 0.12 * SR
  const sound = Array.from({ length }, (_, i) => {
    const edge = Math.min(1, Math.min(i, length - i) / (0.01 * SR))
    return amplitude * edge * Math.sin((2 * Math.PI * hertz * i) / SR)
  })
  return [...sound, ...silence(0.06)]
}

/** Ayat, each a list of the Mushaf's words, with a breath of `pause` seconds after each. */
export function toneVoice(ayat: string[][], { pause = 0.6, lead = 0.5, amplitude = 0.4 } = {}) {
  const word = (text: string) =>
    [...`▁${skeleton(text)}`].flatMap(token => tone(TOK.indexOf(token), amplitude))
  const spoken = ayat.flatMap(words => [...words.flatMap(word), ...silence(pause)])
  return Float32Array.from([...silence(lead), ...spoken, ...silence(1.5)])
}

/** The samples as a sound file. */
export function wav(samples: Float32Array) {
  const data = Buffer.from(Int16Array.from(samples, sample => sample * 32_767).buffer)
  const numbers = (...values: number[]) => Buffer.from(Uint32Array.from(values).buffer)
  const format = numbers(16, 1 | (1 << 16), SR, 2 * SR, 2 | (16 << 16))
  const parts = ['RIFF', numbers(36 + data.length), 'WAVEfmt ', format, 'data', numbers(data.length), data]
  return Buffer.concat(parts.map(part => Buffer.from(part)))
}
