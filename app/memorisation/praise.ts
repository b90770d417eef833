/** The celebrations of plans and the quiz, each with its hadith. */
import { cheer } from '../runtime/cheer'
import { GN } from '../runtime/profile'

/** The hadith, by what each is said for. */
export const HADITH = {
  begun: '«أحب الأعمال إلى الله أدومها وإن قلّ» متفق عليه',
  memorised: '«الماهر بالقرآن مع السفرة الكرام البررة» متفق عليه',
  reviewed: '«تعاهدوا هذا القرآن، فوالذي نفس محمد بيده لهو أشد تفلّتًا من الإبل في عُقُلها» متفق عليه',
  finished: '«خيركم من تعلّم القرآن وعلّمه» رواه البخاري',
  repeated: '«من قرأ حرفًا من كتاب الله فله به حسنة، والحسنة بعشر أمثالها» رواه الترمذي',
}

export const FINISHED = 'ما شاء الله، أتممت هذه الخطة'
export const LOGGED = 'سُجّل لك في جدول المحاسبة 🌟'

export const cheerMemorised = (small: string) =>
  cheer({ title: GN('بارك الله في حفظك', 'بارك الله في حفظكِ'), body: HADITH.memorised, small })

export const cheerReviewed = (small: string) =>
  cheer({ title: 'أحسنت المراجعة 🌟', body: HADITH.reviewed, small })
