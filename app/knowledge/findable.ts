/** The prophets, the Seerah, the hadith, the lessons and the tips, as the app's search knows them. */
import type { ViewKey } from '../runtime/keys'
import { type Findable, SEC } from '../runtime/sections'
import { EN } from '../runtime/translation/lang'
import { velmorLoad, worded } from './forty'
import { applyEnglishContent, applyEnglishGuides, selectedHadith } from './swap'
import { ECLIPSE, HAJJ_STEPS, SALAH_STEPS, SPECIAL_STEPS, STEPS } from './texts/guides'
import { LIFE, NM_STEPS, WORDS } from './texts/life'
import { PROPHETS } from './texts/prophets'
import { FASTING, FASTS, RAMADAN_FAST } from './texts/seasons'
import { SEERAH } from './texts/seerah'
import { WOMEN } from './texts/women'

/** The stories and the Seerah's stations, which open in their reader. */
export async function storiesToFind(): Promise<Findable[]> {
  await applyEnglishContent()
  return [
    ...PROPHETS.map(
      ([title, , text], i): Findable => ({
        group: 'قصص الأنبياء',
        view: 'prophets',
        title,
        text,
        part: String(i),
        thing: `prophets ${i + 1}`,
      }),
    ),
    ...SEERAH.flatMap(({ l }, k) =>
      l.map(
        ([, title, text], i): Findable => ({
          group: 'السيرة النبوية',
          view: 'seerah',
          title,
          text,
          part: `${k} ${i + 1}`,
          thing: `seerah ${k + 1}.${i + 1}`,
          at: `#artPage section:nth-of-type(${k + 1}) :nth-child(${i + 1} of .station) h3`,
        }),
      ),
    ),
  ]
}

const HADITH = 'الأحاديث'

/** The selected hadith open the tab that holds them; each of the forty has its page. */
export async function hadithToFind(): Promise<Findable[]> {
  const [selected, forty] = await Promise.all([selectedHadith(), velmorLoad()])
  return [
    ...selected.map(
      ([title, text], i): Findable => ({
        group: HADITH,
        view: 'hadith',
        arg: 'm',
        title,
        text,
        at: `:nth-child(${i + 1} of .selected)`,
        within: true,
      }),
    ),
    ...(forty ?? []).map(
      ({ n, h, ar, tr }): Findable => ({
        group: HADITH,
        view: 'velmor',
        arg: String(n),
        title: worded(h) ?? '',
        also: [...(h.ar ? [h.ar] : []), String(n)],
        thing: `velmor ${n}`,
        text: EN ? `${worded(tr)} ${ar}` : ar,
      }),
    ),
  ]
}

type Lesson = [title: string, text: string, ...more: unknown[]]

/** The cards of a page, in the order in which it shows them. */
const lessons = (view: ViewKey, group: string, cards: Lesson[], card = '.fold'): Findable[] =>
  cards.map(([title, text], i) => ({
    group,
    view,
    title,
    text,
    at: `:nth-child(${i + 1} of ${card})`,
    thing: `${view} ${i + 1}`,
  }))

export async function lessonsToFind(): Promise<Findable[]> {
  await applyEnglishGuides()
  const guides: [ViewKey, Lesson[]][] = [
    ['learnsalah', SALAH_STEPS],
    ['newmuslim', NM_STEPS],
    ['women', WOMEN],
    ['special', SPECIAL_STEPS],
    ['hajj', HAJJ_STEPS],
    ['umrah', STEPS],
  ]
  const tips = LIFE.flatMap(([, group]) => group)
  return [
    ...guides.flatMap(([view, cards]) => lessons(view, SEC[view]!.n, cards)),
    ...lessons('life', 'نصائح يومية', tips, '.topic'),
    ...lessons('fasting', SEC.fasting!.n, [[FASTING, RAMADAN_FAST.how]]),
    ...FASTS.map(
      ([title, , text], i): Findable => ({
        group: SEC.fasting!.n,
        view: 'fasting',
        title,
        text,
        at: `:nth-child(${i + 1} of .fast)`,
      }),
    ),
    ...lessons('special', SEC.special!.n, [['صلاة الكسوف', ECLIPSE.how]], '.topic').map(found => ({
      ...found,
      thing: 'special eclipse',
    })),
    ...lessons('newmuslim', SEC.newmuslim!.n, WORDS, '.words li').map((found, i) => ({
      ...found,
      thing: `word ${i + 1}`,
    })),
  ]
}
