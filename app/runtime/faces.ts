/** Letters that a single language needs: no other fetches them. They join the app's own face, of which they are. */

import latin from '@fontsource-variable/ibm-plex-sans/files/ibm-plex-sans-latin-ext-wght-normal.woff2'
import bengali from '@fontsource-variable/noto-sans-bengali/files/noto-sans-bengali-bengali-wght-normal.woff2'
import { LANG, type Lang } from './translation/lang'

/** The weights that each of the app's own families has: a line is composed from faces of one weight only. */
const UI = { 'IBM Plex Sans Arabic': [400, 500, 600, 700] }
const BOOK = { Amiri: [400, 700] }

/** A file, the letters that are taken from it, and the families that lack them. */
const FACES: Partial<Record<Lang, [file: string, letters: string, families: Record<string, number[]>]>> = {
  // İ, Ş and Ğ
  tr: [latin, 'U+100-2BA, U+300-36F, U+1E00-1EFF, U+20A0-20BF', UI],
  bn: [bengali, 'U+951-952, U+964-965, U+980-9FE, U+200C-200D, U+20B9, U+25CC', { ...UI, ...BOOK }],
}

/** Awaited before the first view, so that it is laid out once, and never in a stand-in face. */
export async function loadFaces() {
  const [file, unicodeRange, families = {}] = FACES[LANG] ?? []
  const faces = Object.entries(families).flatMap(([family, weights]) =>
    weights.map(weight => {
      // headings are set for the small letters of the book's face, which these are not
      const sizeAdjust = family in BOOK && weight === 700 ? '86%' : '100%'
      const how = { unicodeRange, weight: `${weight}`, sizeAdjust }
      return new FontFace(family, `url("${file}")`, how)
    }),
  )
  for (const face of await Promise.all(faces.map(one => one.load()))) document.fonts.add(face)
}
