import { withMeanings, withTables, withTwin } from '../layers/load'
import type { Views } from '../runtime/router'
import { EN } from '../runtime/translation/lang'
import { addMeanings } from '../runtime/translation/tables'
import { applyEnglishContent, applyEnglishGuides, selectedHadith } from './swap'

/** The code of a view, once what it reads is there too. */
const beside = async <T>(code: Promise<T>, ...more: unknown[]) => (await Promise.all([code, ...more]))[0]

/** A page that has one say something: the meanings of those words come with it. */
async function guide<T>(code: Promise<T>, table: string) {
  const own =
    EN &&
    withTwin(import('../layers/en/tables/guides'), 'guides').then(twin => addMeanings(twin.GUIDE_MEANINGS))
  return beside(withMeanings(withTables(code, table)), own)
}

const guides = () => guide(import('./guides'), 'guides')
const seasons = () => withTables(import('./seasons'), 'seasons')
const women = () => withTables(import('./women'), 'women')
const book = <T>(code: Promise<T>) => beside(withTables(code, 'stories'), applyEnglishContent())

export const views: Views = {
  hajj: async () => (await guides()).hajj,
  istikhara: async () => (await guides()).istikhara,
  learnsalah: async () => (await guides()).learnsalah,
  special: async () => (await guides()).special,
  umrah: async () => (await beside(withTables(import('./umrah'), 'umrah'), applyEnglishGuides())).umrah,
  ramadan: async () => (await withMeanings(withTables(seasons(), 'duas'))).ramadan,
  fasting: async () => (await seasons()).fasting,
  zakat: async () => (await withTables(import('./zakat'), 'seasons')).zakat,
  calendar: async () => (await withTables(import('./calendar'), 'seasons')).calendar,
  life: async () => (await beside(import('./life'), applyEnglishGuides())).life,
  newmuslim: async () => (await guide(import('./newmuslim'), 'newmuslim')).newmuslim,
  women: async () => (await women()).women,
  udhr: async () => (await women()).excused,
  tajweed: async () => (await withTables(import('./tajweed'), 'tajweed')).tajweed,
  seerah: async () => (await book(import('./seerah'))).seerah,
  prophets: async () => (await book(import('./prophets'))).prophets,
  hadith: async () => (await beside(withTables(import('./hadith'), 'hadith'), selectedHadith())).hadith,
  velmor: async () => (await withTables(import('./forty-view'), 'hadith')).velmor,
}
