/** Letters that a single language needs: no other fetches them. They join the app's own face, of which they are. */

import latin from '@fontsource-variable/ibm-plex-sans/files/ibm-plex-sans-latin-ext-wght-normal.woff2'
import bengali from '@fontsource-variable/noto-sans-bengali/files/noto-sans-bengali-bengali-wght-normal.woff2'
import { LANG, type Lang } from './translation/lang'

/** A file, and the letters that are taken from it. */
const FACES: Partial<Record<Lang, [file: string, letters: string]>> = {
  // İ, Ş and Ğ
  tr: [latin, 'U+100-2BA, U+300-36F, U+1E00-1EFF, U+20A0-20BF'],
  bn: [bengali, 'U+951-952, U+964-965, U+980-9FE, U+200C-200D, U+20B9, U+25CC'],
}

/** Awaited before the first view, so that it is laid out once, and never in a stand-in face. */
export async function loadFaces() {
  const [file, unicodeRange] = FACES[LANG] ?? []
  if (!file) return
  const face = new FontFace('IBM Plex Sans Arabic', `url("${file}")`, { unicodeRange, weight: '100 700' })
  document.fonts.add(await face.load())
}
