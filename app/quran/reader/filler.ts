/** The worker that fits pages: it is sent a picture and a fit, and answers with the new picture or nothing. */
import type { Fit } from './fill'
import { reduce } from './reduce'
import { filledHeight, type Pixels, stretch } from './taller'

const paper = (width: number, height: number) =>
  new OffscreenCanvas(width, height).getContext('2d', { alpha: false, willReadFrequently: true })!

async function pixelsOf(plain: Blob): Promise<Pixels> {
  const picture = await createImageBitmap(plain)
  const { width, height } = picture
  const source = paper(width, height)
  source.drawImage(picture, 0, 0)
  picture.close()
  return source.getImageData(0, 0, width, height)
}

async function fitted(plain: Blob, { aspect, width }: Fit) {
  let page = await pixelsOf(plain)
  const tall = filledHeight(page.width, page.height, aspect)
  if (tall) page = stretch(page, tall)
  // Rounded down: a picture one row too tall for its box would be scaled again.
  if (width) page = reduce(page, width, Math.floor((width * (page.height - 0.5)) / page.width))
  const target = paper(page.width, page.height)
  target.putImageData(new ImageData(page.data, page.width), 0, 0)
  // At full size JPEG is written and read several times faster; among small letters its noise would show.
  return target.canvas.convertToBlob(width ? { type: 'image/png' } : { type: 'image/jpeg', quality: 0.92 })
}

addEventListener('message', async ({ data: [plain, wanted] }: MessageEvent<[Blob, Fit]>) =>
  postMessage(await fitted(plain, wanted).catch(() => undefined)),
)
