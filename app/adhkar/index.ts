import { withMeanings, withTables } from '../layers/load'
import type { Views } from '../runtime/router'

/** Duas share many source lines with the adhkar, so both tables come with either. */
const withTexts = <T>(code: Promise<T>, ...more: string[]) =>
  withMeanings(withTables(code, 'adhkar', 'duas', ...more))

export const views: Views = {
  adhkar: async () => (await withTables(import('./hub'), 'adhkar')).adhkar,
  adhkarCat: async () => (await withTexts(import('./category'), 'reciters')).adhkarCat,
  tasbih: async () => (await withTables(import('./tasbih'), 'adhkar')).tasbih,
  mydhikr: async () => (await withTables(import('./mydhikr'), 'adhkar')).mydhikr,
  duas: async () => (await withTexts(import('./duas'))).duas,
  loved: async () => (await withTexts(import('./departed'))).loved,
  forothers: async () => (await withTexts(import('./forothers'))).forothers,
  ruqyah: async () => (await withTexts(import('./ruqyah'), 'reciters')).ruqyah,
  names99: async () => (await withTables(import('./names99'), 'adhkar', 'names')).names99,
  mood: async () => (await withTables(import('./feelings'), 'duas')).feelingsView('mood'),
  moodv: async () => (await withTables(import('./feelings'), 'duas')).feelingsView('moodv'),
}
