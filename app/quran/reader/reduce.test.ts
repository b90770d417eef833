import { readFileSync } from 'node:fs'
import sharp from 'sharp'
import { expect, test } from 'vitest'
import { reduce } from './reduce'
import { readPage } from './webp'

const file = (name: string) => readFileSync(`app/public/mushaf/${name}`)

function picture(p: number) {
  if (p <= 2) return file(`p00${p}.webp`)
  const [pack, from, length] = JSON.parse(String(file('index.json')))[p - 1]
  return file(`pack${String(pack).padStart(3, '0')}.webp`).subarray(from, from + length)
}

test.each([
  ['as printed, the opening page', 1, 1418, 2281, 0],
  ['as printed, with a title', 50, 1418, 2280, 0],
  ['as printed, of greys', 300, 1418, 2280, 0],
  ['reduced, with a title', 50, 353, 566, 1.5],
  ['reduced, of greys', 300, 1101, 1771, 1.5],
])('a page %s, is what an image library makes of it', async (_, p, width, height, most) => {
  const ours = reduce(readPage(new Uint8Array(picture(p)).buffer), width, height)
  const theirs = await sharp(picture(p))
    .removeAlpha()
    .resize(width, height, { fit: 'fill', fastShrinkOnLoad: false })
    .raw()
    .toBuffer()
  const row = ours.data.length / height
  const off = theirs.reduce((sum, value, i) => {
    const [pixel, byte] = [Math.floor(i / 3), (2 - (i % 3)) % ours.bytes]
    return (
      sum + Math.abs(value - ours.data[Math.floor(pixel / width) * row + (pixel % width) * ours.bytes + byte])
    )
  }, 0)
  expect(off / theirs.length).toBeLessThanOrEqual(most)
})
