/** What share pictures, wallpapers and certificates all need: a surface, its faces and pictures, and a way out. */
import { keepFile } from '../runtime/save'
import { toast } from '../runtime/sheet'

export type Pen = CanvasRenderingContext2D

export const SANS = '"Thmanyah Sans", "IBM Plex Sans Arabic", sans-serif'

/** A surface off the screen. Its pixels are read back, so it stays in main memory. */
export function surface(width: number, height: number): Pen {
  const canvas = Object.assign(document.createElement('canvas'), { width, height })
  const pen = canvas.getContext('2d', { willReadFrequently: true })!
  pen.imageSmoothingQuality = 'high'
  return pen
}

/** Waits for the faces of these texts, 1.5 s at most. A face comes in parts: only its text tells which are needed. */
export const withFaces = (...uses: [font: string, text: string][]) =>
  Promise.race([
    Promise.allSettled(uses.map(([font, text]) => document.fonts.load(font, text))),
    new Promise(late => setTimeout(late, 1500)),
  ])

const pictures = new Map<string, Promise<HTMLImageElement | null>>()

/** A picture of the app's own, asked for once; null when it fails or is not there after 2.5 s. */
export function artImg(src: string) {
  let load = pictures.get(src)
  if (!load) {
    load = new Promise(settle => {
      const picture = new Image()
      picture.onload = () => settle(picture)
      picture.onerror = () => settle(null)
      setTimeout(() => settle(picture.naturalWidth ? picture : null), 2500)
      picture.src = src
    })
    pictures.set(src, load)
  }
  return load
}

/** Fills the surface with the picture. Of the height that doesn't fit, the share `above` is lost at the top. */
export function cover(pen: Pen, picture: HTMLImageElement, above = 0.5) {
  const { width: W, height: H } = pen.canvas
  const scale = Math.max(W / picture.naturalWidth, H / picture.naturalHeight)
  const [w, h] = [picture.naturalWidth * scale, picture.naturalHeight * scale]
  pen.drawImage(picture, (W - w) / 2, (H - h) * above, w, h)
}

/** A copy with no more pixels than the screen has, which is quicker to show. */
export function forScreen(canvas: HTMLCanvasElement) {
  const scale = Math.min(1, (screen.height * devicePixelRatio) / canvas.height)
  const pen = surface(Math.round(canvas.width * scale), Math.round(canvas.height * scale))
  pen.drawImage(canvas, 0, 0, pen.canvas.width, pen.canvas.height)
  return pen.canvas
}

/** The address under which the screen shows a drawing. A PNG of it would take ten times as long to make. */
export const preview = (canvas: HTMLCanvasElement, quality = 0.92) => canvas.toDataURL('image/jpeg', quality)

/** Shares or saves the drawing as the kind of file that its name tells, and says what became of it. */
export async function keepPicture(canvas: HTMLCanvasElement, name: string) {
  const type = name.endsWith('.jpg') ? 'image/jpeg' : 'image/png'
  const bytes = await new Promise<Blob | null>(done => canvas.toBlob(done, type, 0.92))
  if (!bytes) return toast('تعذّر حفظ الصورة')
  const outcome = await keepFile(new File([bytes], name, { type }))
  if (outcome === 'shared') toast('تمت مشاركة الصورة')
  // the system may still ask where to put it
  if (outcome === 'saving') toast(`تُحفظ الصورة على جهازك باسم ${name}`)
}
