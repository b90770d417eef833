/** The sections, and what people look for beside them, as the app's search knows them. */
import { RECITERS } from '../listening/voices'
import type { ViewKey } from '../runtime/keys'
import { type Findable, SECTIONS } from '../runtime/sections'
import { tl } from '../runtime/translation/translate'
import { searchWords } from './words'

const GROUP = 'الأقسام'

/** Pages and settings that are no section, and that people look for by name. */
const BESIDE: Findable[] = [
  {
    group: GROUP,
    view: 'mutash',
    title: 'المتشابهات',
    text: 'آيات تتشابه في ألفاظها، يخطئ فيها الحفّاظ كثيرًا',
    words: searchWords('mutash'),
  },
  { group: GROUP, view: 'settings', title: 'الإعدادات', words: searchWords('settings') },
  { group: GROUP, view: 'settings', title: 'صوت الأذان', words: searchWords('adhan') },
  {
    group: GROUP,
    view: 'settings',
    title: 'نقل تقدّمك',
    text: 'احفظ نسخة',
    words: searchWords('backup'),
  },
  {
    group: GROUP,
    view: 'prayer',
    sheet: 'traveller',
    title: 'صلاة المسافر',
    words: searchWords('traveller'),
  },
]

/** The prayer times are also known by each prayer. */
const ALSO: Partial<Record<ViewKey, string[]>> = {
  prayer: ['الفجر', 'الظهر', 'العصر', 'المغرب', 'العشاء'],
}

const reciters = () => Object.values(RECITERS).map(({ n }) => `${n} ${tl(n)}`)

export const sectionsToFind = (): Findable[] => [
  ...SECTIONS.map(({ k, n, d }) => ({
    group: GROUP,
    view: k,
    title: n,
    also: ALSO[k],
    text: d,
    words: k === 'reciters' ? `${searchWords(k)} ${reciters()}` : searchWords(k),
  })),
  ...BESIDE,
]
