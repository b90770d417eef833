/** The prophets, the Seerah, the hadith and the tips, as the app's search knows them. */
import type { Findable } from '../runtime/sections'
import { applyEnglishContent, applyEnglishGuides, selectedHadith } from './swap'
import { LIFE } from './texts/life'
import { PROPHETS } from './texts/prophets'
import { SEERAH } from './texts/seerah'

export async function storiesToFind(): Promise<Findable[]> {
  await applyEnglishContent()
  const stations = SEERAH.flatMap(part => part.l)
  return [
    ...PROPHETS.map(
      ([title, , text]): Findable => ({ group: 'قصص الأنبياء', view: 'prophets', title, text }),
    ),
    ...stations.map(
      ([, title, text]): Findable => ({ group: 'السيرة النبوية', view: 'seerah', title, text }),
    ),
  ]
}

/** They open the tab that holds them. */
export const hadithToFind = async (): Promise<Findable[]> =>
  (await selectedHadith()).map(([title, text]) => ({
    group: 'الأحاديث',
    view: 'hadith',
    arg: 'm',
    title,
    text,
  }))

export async function tipsToFind(): Promise<Findable[]> {
  await applyEnglishGuides()
  const tips = LIFE.flatMap(([, group]) => group)
  return tips.map(([title, text]) => ({ group: 'نصائح يومية', view: 'life', title, text }))
}
