import sharp from 'sharp'
import { expect, test } from 'vitest'
import { reduce } from './reduce'

test.each([
  ['in colours', 352, 566],
  ['in greys', 1101, 1771],
])('a page %s reduced to %i by %i is what an image library makes of it', async (look, width, height) => {
  const saturation = look === 'in greys' ? 0 : 1
  const picture = await sharp('app/public/mushaf/p001.webp').modulate({ saturation }).png().toBuffer()
  const source = () => sharp(picture).ensureAlpha()
  const { data, info } = await source().raw().toBuffer({ resolveWithObject: true })
  const ours = reduce({ ...info, data: new Uint8ClampedArray(data) }, width, height).data
  const theirs = await source()
    .resize(width, height, { fit: 'fill', fastShrinkOnLoad: false })
    .raw()
    .toBuffer()
  expect(theirs.reduce((sum, value, i) => sum + Math.abs(value - ours[i]), 0) / ours.length).toBeLessThan(1.5)
})
