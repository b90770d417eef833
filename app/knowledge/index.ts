import { withMeanings } from '../layers/load'
import type { Views } from '../runtime/router'
import { applyEnglishContent, applyEnglishGuides, selectedHadith } from './swap'

/** The code of a view, once what it reads is there too. */
const beside = async <T>(code: Promise<T>, ...more: unknown[]) => (await Promise.all([code, ...more]))[0]

const guides = () => withMeanings(import('./guides'))
const book = <T>(code: Promise<T>) => beside(code, applyEnglishContent())

export const views: Views = {
  hajj: async () => (await guides()).hajj,
  istikhara: async () => (await guides()).istikhara,
  learnsalah: async () => (await guides()).learnsalah,
  special: async () => (await guides()).special,
  umrah: async () => (await beside(withMeanings(import('./umrah')), applyEnglishGuides())).umrah,
  ramadan: async () => (await withMeanings(import('./seasons'))).ramadan,
  fasting: async () => (await import('./seasons')).fasting,
  zakat: async () => (await import('./zakat')).zakat,
  calendar: async () => (await import('./calendar')).calendar,
  life: async () => (await beside(import('./life'), applyEnglishGuides())).life,
  newmuslim: async () => (await withMeanings(import('./newmuslim'))).newmuslim,
  women: async () => (await import('./women')).women,
  udhr: async () => (await import('./women')).excused,
  tajweed: async () => (await import('./tajweed')).tajweed,
  seerah: async () => (await book(import('./seerah'))).seerah,
  prophets: async () => (await book(import('./prophets'))).prophets,
  hadith: async () => (await beside(import('./hadith'), selectedHadith())).hadith,
  velmor: async () => (await import('./forty-view')).velmor,
}
