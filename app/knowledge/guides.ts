/** The guides that teach an act of worship one step at a time. */
import type { View } from '../runtime/router'
import { duaHTML, noteHTML, topicHTML } from './lessons'
import { steps } from './steps'
import { HAJJ_STEPS, ISTIKHARA, SALAH_STEPS, SPECIAL_STEPS } from './texts/guides'

const guide = (title: string, render: () => string): View => ({
  root: 'in-lessons',
  title: () => title,
  render,
})

export const hajj = guide('دليل الحج', () => steps(HAJJ_STEPS) + noteHTML('وتُستخرج التصاريح من تطبيق «نُسُك».'))
export const learnsalah = guide('تعلّم الوضوء والصلاة', () => steps(SALAH_STEPS))
export const special = guide('صلوات خاصة', () => steps(SPECIAL_STEPS))
export const istikhara = guide(
  'صلاة الاستخارة',
  () => topicHTML('كيف تصلّيها', ISTIKHARA.how) + duaHTML(ISTIKHARA),
)
