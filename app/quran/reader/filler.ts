/** The worker that fits pages: it is sent a picture and a fit, and answers with the new picture. */
import type { Fit } from './fill'
import { type Bitmap, reduce } from './reduce'
import { filledHeight, stretch } from './taller'
import { readPage } from './webp'

/** A bitmap as a file. It isn't packed, which would take longer than all the rest. */
function file({ data, width, height, bytes }: Bitmap) {
  const greys = Uint32Array.from({ length: bytes === 1 ? 256 : 0 }, (_, grey) => grey * 0x010101)
  const from = 54 + greys.byteLength
  const [type, planes, top] = [0x4d42, 1 | (bytes << 19), -height]
  const numbers = new Int32Array([from + data.length, 0, from, 40, width, top, planes, 0, 0, 0, 0, 0, 0])
  return new Blob([new Uint16Array([type]), numbers, greys, data], { type: 'image/bmp' })
}

function fitted(plain: ArrayBuffer, { aspect, width }: Fit) {
  let page = readPage(plain)
  const tall = filledHeight(page.width, page.height, aspect)
  if (tall) page = stretch(page, tall)
  // Rounded down: a picture one row too tall for its box would be scaled again.
  const height = width ? Math.floor((width * (page.height - 0.5)) / page.width) : page.height
  return file(reduce(page, width || page.width, height))
}

addEventListener('message', ({ data: [plain, wanted] }: MessageEvent<[ArrayBuffer, Fit]>) =>
  postMessage(fitted(plain, wanted)),
)
