/** The guides that teach an act of worship one step at a time. */
import { surahLines } from '../quran/item'
import { qReady } from '../quran/model'
import { loadTafsir } from '../quran/tafsir'
import type { View } from '../runtime/router'
import { $$ } from '../runtime/text'
import { EN, QTR } from '../runtime/translation/lang'
import { duaHTML, noteHTML, topicHTML } from './lessons'
import { steps } from './steps'
import { ECLIPSE, HAJJ_STEPS, ISTIKHARA, SALAH_STEPS, SPECIAL_STEPS } from './texts/guides'

const guide = (title: string, render: () => string): View => ({
  root: 'in-lessons',
  title: () => title,
  render,
})

export const hajj = guide('دليل الحج', () => steps(HAJJ_STEPS) + noteHTML('وتُستخرج التصاريح من تطبيق «نُسُك».'))
export const learnsalah: View = {
  ...guide('تعلّم الوضوء والصلاة', () => steps(SALAH_STEPS)),
  // in place, so that a step that is being read stays open
  async after() {
    await Promise.all([qReady, EN && loadTafsir(QTR[0])])
    for (const slot of $$('.lesson [data-sura]')) slot.innerHTML = surahLines(Number(slot.dataset.sura))
  },
}
export const special = guide('صلوات خاصة', () =>
  steps(SPECIAL_STEPS, { end: topicHTML('صلاة الكسوف', ECLIPSE.how, ECLIPSE.hadith) }),
)
export const istikhara = guide(
  'صلاة الاستخارة',
  () => topicHTML('كيف تصلّيها', ISTIKHARA.how) + duaHTML(ISTIKHARA),
)
