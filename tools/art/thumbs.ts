/** Makes the small copies of the pictures that are also shown small: node tools/run.mjs art/thumbs. */
import { readdirSync } from 'node:fs'
import sharp from 'sharp'
import { saveIn } from '../save'

const PICTURES = 'app/public/art/v2'

/**
 * The least width and height of the copies: twice what they take up, for dense screens, and a little more for large
 * text.
 */
const SIZES: [names: RegExp, size: number][] = [
  [/^(dz-(sabah|masa|nawm|salah)|home-quran|np-radio|q-\w+|sp-\d+)$/, 180],
  [/^(prophet-\d+|seerah-cover)$/, 400],
]

export async function saveThumb(name: string, image: Buffer | string) {
  const size = SIZES.find(([names]) => names.test(name))?.[1]
  if (!size) return
  const small = sharp(image).resize({ width: size, height: size, fit: 'outside', withoutEnlargement: true })
  saveIn(`${PICTURES}/small`, `${name}.jpg`, await small.jpeg({ quality: 82, mozjpeg: true }).toBuffer())
}

export default async function thumbs() {
  for (const file of readdirSync(PICTURES)) await saveThumb(file.replace('.jpg', ''), `${PICTURES}/${file}`)
}
