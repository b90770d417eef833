/** The sections, and what people look for beside them, as the app's search knows them. */
import { RECITERS } from '../../listening/voices'
import type { ViewKey } from '../../runtime/keys'
import { type Findable, SECTIONS } from '../../runtime/sections'
import { tl } from '../../runtime/translation/translate'

const GROUP = 'الأقسام'

/** Pages and settings that are no section, and that people look for by name. */
const BESIDE: Findable[] = [
  {
    group: GROUP,
    view: 'mutash',
    title: 'المتشابهات',
    text: 'آيات تتشابه في ألفاظها، يخطئ فيها الحفّاظ كثيرًا',
    thing: 'mutash',
  },
  {
    group: GROUP,
    view: 'khatma',
    title: 'الختمة الجماعية',
    text: 'وزّع أجزاء القرآن الثلاثين على أفراد العائلة أو الأصحاب، وتابعوا الختمة معًا',
    thing: 'khatma',
  },
  { group: GROUP, view: 'settings', title: 'الإعدادات', thing: 'settings' },
  { group: GROUP, view: 'settings', title: 'صوت الأذان', thing: 'adhan' },
  { group: GROUP, view: 'settings', title: 'المذهب وطريقة الحساب', thing: 'madhab' },
  { group: GROUP, view: 'settings', title: 'وضع كبار السن', thing: 'seniors' },
  { group: GROUP, view: 'settings', title: 'تعديل التاريخ الهجري', thing: 'hijri' },
  {
    group: GROUP,
    view: 'settings',
    title: 'نقل تقدّمك',
    text: 'احفظ نسخة',
    thing: 'backup',
  },
  {
    group: GROUP,
    view: 'prayer',
    sheet: 'traveller',
    title: 'صلاة المسافر',
    thing: 'traveller',
  },
]

/** By what else a section is known: the prayer times by each prayer, the women's section by what it opens first. */
const ALSO: Partial<Record<ViewKey, string[]>> = {
  prayer: ['الفجر', 'الظهر', 'العصر', 'المغرب', 'العشاء'],
  women: ['أيام العذر'],
}

const reciters = () =>
  Object.values(RECITERS)
    .flatMap(({ n }) => [n, tl(n)])
    .join(' ')

export const sectionsToFind = (): Findable[] => [
  ...SECTIONS.map(({ k, n, d }) => ({
    group: GROUP,
    view: k,
    title: n,
    also: ALSO[k],
    text: d,
    thing: k,
    words: k === 'reciters' ? reciters() : '',
  })),
  ...BESIDE,
]
