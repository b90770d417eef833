/** What the Seerah's page and its article both show: the title, the parts' names, the sources. */
import { ico, ONWARD } from '../runtime/controls'
import { SR_YT } from '../runtime/hosts'
import { esc } from '../runtime/text'
import { EN } from '../runtime/translation/lang'
import { SEERAH } from './texts/seerah'

/** The parts' ordinal headings. */
export const SR_ORD = [
  'الباب الأول',
  'الباب الثاني',
  'الباب الثالث',
  'الباب الرابع',
  'الباب الخامس',
  'الباب السادس',
]

export const SEERAH_LINE = 'حياة النبي ﷺ من المولد إلى الوفاة'

export const seerahTitle = () => (EN ? 'السيرة النبوية' : '<span class="swash">السيــرة</span> النبويــة')

export const seerahCounts = () => `${SEERAH.length} أبواب · ${SEERAH.flatMap(part => part.l).length} محطة`

/** The presenter and the platform of the playlist at `SR_YT`. */
const SR_YT_BY = ''

const listenCard = () => `<a class="card row listen" href="${esc(SR_YT)}" target="_blank" rel="noopener">
  ${ico('play')}<span class="grow"><small>شاهد واستمع</small><b>الحبيب… كأنك تراه</b><small data-ar>${esc(SR_YT_BY)}</small></span>
  ${ONWARD}</a>`

/** The card of the video series, once it has an address, and the note on the sources. */
export const seerahSources = () => `${SR_YT && listenCard()}
  <p class="ref sources">أحاديث هذه السيرة من صحيحي البخاري ومسلم، وتجد أخبارها مبسوطة في «السيرة النبوية» لابن هشام و«الرحيق المختوم» للمباركفوري. وفي بعض التواريخ خلاف يسير بين المؤرخين.</p>`
