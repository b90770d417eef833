import { withMeanings } from '../layers/load'
import type { Views } from '../runtime/router'

export { start } from './counts'

export const views: Views = {
  adhkar: async () => (await import('./hub')).adhkar,
  adhkarCat: async () => (await withMeanings(import('./category'))).adhkarCat,
  tasbih: async () => (await withMeanings(import('./tasbih'))).tasbih,
  mydhikr: async () => (await import('./mydhikr')).mydhikr,
  duas: async () => (await withMeanings(import('./duas'))).duas,
  loved: async () => (await withMeanings(import('./departed'))).loved,
  forothers: async () => (await withMeanings(import('./forothers'))).forothers,
  ruqyah: async () => (await withMeanings(import('./ruqyah'))).ruqyah,
  names99: async () => (await withMeanings(import('./names99'))).names99,
  mood: async () => (await import('./feelings')).feelingsView('mood'),
  moodv: async () => (await import('./feelings')).feelingsView('moodv'),
}
