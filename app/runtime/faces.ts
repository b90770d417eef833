/** Letters that a single language needs: no other fetches them. They join the app's own face. */
import { LANG, type Lang } from './translation/lang'

/** The style sheet, and a letter of those it brings. */
const FACES: Partial<Record<Lang, [load: () => Promise<unknown>, letter: string]>> = {
  tr: [() => import('./faces/turkish.css'), 'Ş'],
  bn: [() => import('./faces/bengali.css'), 'ক'],
}

/** Awaited before the first view, so that it is laid out once, and never in a stand-in face. */
export async function loadFaces() {
  const [load, letter = ''] = FACES[LANG] ?? []
  await load?.()
  if (letter)
    await Promise.allSettled(
      [400, 500, 600, 700].map(weight => document.fonts.load(`${weight} 1em "IBM Plex Sans Arabic"`, letter)),
    )
}
