/** What is recited for healing and protection. */
import { type Entry, Q_FAL, Q_IKH, Q_KURSI, Q_NAS } from '../entry'
import { ARQIK, SHAFI } from './shared'

export const RUQYAH_PASSAGES: Entry[] = [
  { sura: 1, c: 1, r: 'الفاتحة' },
  Q_KURSI(),
  { qs: 2, qa: 285, qb: 286, c: 1, r: 'آخر آيتين من سورة البقرة' },
  { ...Q_IKH(3), r: '3 مرات' },
  { ...Q_FAL(3), r: '3 مرات' },
  { ...Q_NAS(3), r: '3 مرات' },
]

export const RUQYAH_DUAS: { x: string; r: string }[] = [
  { x: SHAFI, r: 'رواه البخاري' },
  { x: ARQIK, r: 'رواه مسلم' },
  { x: 'أَعُوذُ بِكَلِمَاتِ اللَّهِ التَّامَّةِ، مِنْ كُلِّ شَيْطَانٍ وَهَامَّةٍ، وَمِنْ كُلِّ عَيْنٍ لَامَّةٍ', r: 'رواه البخاري' },
]
