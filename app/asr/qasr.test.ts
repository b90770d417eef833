import * as ort from 'onnxruntime-web'
import { expect, test } from 'vitest'
import { toneModel, toneVoice } from '../../tests/tones'
import { ctc, fbank, QASR, TOK } from './qasr'

test('the features are those that the model was trained on', () => {
  const { data, T } = fbank(
    Float32Array.from({ length: 8000 }, (_, i) => ((31 * i * i + 17 * i) % 1009) / 1009 - 0.5),
  )
  expect(T).toBe(50)
  const known = {
    0: [-3.943, -2.912, -1.668, 2.726, 5.713],
    25: [-5.319, -3.604, -1.551, 3.341, 5.105],
    49: [-5.59, -4.613, -1.763, 1.434, 6.484],
  }
  for (const [frame, values] of Object.entries(known))
    expect([0, 1, 10, 40, 79].map(band => data[+frame * 80 + band])).toEqual(
      values.map(v => expect.closeTo(v, 2)),
    )
})

test('silence lies on the floor, and a sound shorter than a frame is still a number', () => {
  expect([...new Set(fbank(new Float32Array(1600)).data)]).toEqual([expect.closeTo(-15.9424, 3)])
  expect(fbank(new Float32Array(90).fill(0.5)).data.every(Number.isFinite)).toBe(true)
  expect([0, 1519, 1520, 16_000].map(n => fbank(new Float32Array(n)).T)).toEqual([0, 9, 10, 100])
})

test.each([
  ['بب.ب', [['بب', 0]]],
  ['ببب', [['ب', 0]]],
  [
    '▁.▁قل▁▁.هو',
    [
      ['قل', 0.12],
      ['هو', 0.32],
    ],
  ],
  [
    'ب▁ب',
    [
      ['ب', 0],
      ['ب', 0.08],
    ],
  ],
  ['....', []],
])('the best tokens %s decode to their words', (best, words) => {
  const scores = [...best].flatMap(sign =>
    TOK.map((token, i) => (token === sign || (sign === '.' && !i) ? 0 : -5)),
  )
  expect(ctc(scores, best.length, TOK.length).words.map(({ w, t }) => [w, +t.toFixed(2)])).toEqual(words)
})

test('a model in the real runtime turns sound into timed words', async () => {
  const sound = toneVoice([['قُلۡ', 'هُوَ', 'ٱللَّهُ']])
  await expect(QASR.recognize(sound)).rejects.toThrow('QASR not loaded')
  ort.env.wasm.numThreads = 1
  await QASR.load(ort, toneModel())
  const { text, words } = await QASR.recognize(sound)
  expect(text).toBe('قل هو الله')
  expect(words.map(({ t }) => t)).toEqual([0.68, 1.22, 1.76].map(t => expect.closeTo(t, 1)))
  expect(await QASR.recognize(sound.subarray(8000, 9519))).toEqual({ text: '', words: [] })
})
