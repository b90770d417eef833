/**
 * Outside Arabic the long tables are not translated text by text: their English twins are written into them,
 * row for row. Whoever reads a table waits for its function here first; calling one again changes nothing.
 */
import { EN } from '../runtime/translation/lang'

/** `SEERAH` and `PROPHETS`. A prophet keeps his surah. */
export async function applyEnglishContent() {
  if (!EN) return
  const [{ SEERAH }, { SEERAH_EN }, { PROPHETS, PR_LES }, { PROPHETS_EN, PR_LES_EN }] = await Promise.all([
    import('./texts/seerah'),
    import('../layers/en/tables/seerah'),
    import('./texts/prophets'),
    import('../layers/en/tables/prophets'),
  ])
  Object.assign(SEERAH, SEERAH_EN)
  Object.assign(PR_LES, PR_LES_EN)
  for (const [i, [name, story, refs]] of PROPHETS_EN.entries())
    PROPHETS[i] = [name, PROPHETS[i][1], story, refs]
}

/** The umrah's `STEPS` and the tips of `LIFE`. */
export async function applyEnglishGuides() {
  if (!EN) return
  const [{ STEPS }, { LIFE }, { STEPS_EN, LIFE_EN }] = await Promise.all([
    import('./texts/guides'),
    import('./texts/life'),
    import('../layers/en/tables/guides'),
  ])
  Object.assign(STEPS, STEPS_EN)
  Object.assign(LIFE, LIFE_EN)
}

/** `HADITH40` with `HADITH_MORE` behind it, 28 in all, and their explanations. The sources stay Arabic. */
export async function selectedHadith() {
  const [{ HADITH40, HADITH_MORE, HD_SH }, twin] = await Promise.all([
    import('./texts/hadith'),
    EN ? import('../layers/en/tables/hadith') : undefined,
  ])
  if (twin) {
    for (const [i, text] of twin.HADITH40_EN.entries()) HADITH40[i][0] = text
    Object.assign(HD_SH, twin.HD_SH_EN)
  }
  const first = HD_SH.length - HADITH_MORE.length
  for (const [i, [text, source, english]] of HADITH_MORE.entries())
    HADITH40[first + i] = [EN ? english : text, source]
  return HADITH40
}
