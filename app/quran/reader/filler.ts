/** The worker that fills pages: it is sent a picture and an aspect, and answers with the taller picture or nothing. */
import { filledHeight, stretch } from './stretch'

const paper = (width: number, height: number) =>
  new OffscreenCanvas(width, height).getContext('2d', { alpha: false, willReadFrequently: true })!

async function fill(plain: Blob, aspect: number) {
  const picture = await createImageBitmap(plain)
  const { width, height } = picture
  const tall = filledHeight(width, height, aspect)
  if (!tall) return undefined
  const source = paper(width, height)
  source.drawImage(picture, 0, 0)
  picture.close()
  const pixels = stretch(source.getImageData(0, 0, width, height), tall)
  const target = paper(width, tall)
  target.putImageData(new ImageData(pixels, width), 0, 0)
  // Written and read several times faster than WebP or PNG, and flat white stays white.
  return target.canvas.convertToBlob({ type: 'image/jpeg', quality: 0.92 })
}

addEventListener('message', async ({ data: [plain, aspect] }: MessageEvent<[Blob, number]>) =>
  postMessage(await fill(plain, aspect).catch(() => undefined)),
)
