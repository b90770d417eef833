/** Of one surah, the ayat that resemble others. */
import { Q, surahAyat, whenQuran } from '../quran/model'
import { ico, LOADING } from '../runtime/controls'
import { cur, onShow, redraw, refresh, type View } from '../runtime/router'
import { storedRecord } from '../runtime/stored'
import { ayahRow, nothingCard, onAyahRow, onSelect, surahSelect } from './forms'
import { suraName } from './portions'
import { MUT, mutData, mutOf, mutSheet } from './similar'
import { isSurah } from './single'

/** The surah on show; 0 until the first drawing. */
let mtSur = 0
/** Whether the table was waited for. After a failure too, or the page would load for ever. */
let waited = false

function render() {
  const rows = surahAyat(mtSur).flatMap(([ayah]) => {
    const twins = mutOf(mtSur, ayah).length
    return twins ? ayahRow([mtSur, ayah], 7, `<span class="badge">${twins}</span>`) : []
  })
  const list = `<h3><span>آيات لها متشابهات في هذه السورة:</span> ${rows.length}</h3><div class="list">${rows.join('')}</div>`
  return `<p class="lead">آيات تتشابه في ألفاظها مع آيات أخرى، وهي من أكثر ما يخطئ فيه الحفّاظ. اختر سورة، واضغط على الآية لترى ما يشبهها.</p>
    ${surahSelect('mtSurah', 'السورة', mtSur, surah => `سورة ${suraName(surah)}`)}
    ${rows.length ? list : nothingCard(ico('scroll'), 'لا توجد في هذه السورة آيات تتشابه كثيرًا مع غيرها.')}`
}

export const mutash: View = {
  root: 'in-planning',
  title: () => 'المتشابهات',
  tab: 'mushaf',
  start() {
    // the next opening asks for the file again
    onShow(next => {
      if (next !== 'mutash') waited = false
    })
  },
  render(surah?: string) {
    mtSur = [Number(surah), mtSur, storedRecord('hz').s].find(isSurah) ?? 2
    return Q && (MUT || waited) ? render() : LOADING
  },
  after() {
    whenQuran('mutash')
    if (!MUT && !waited)
      void mutData().then(() => {
        waited = cur === 'mutash'
        refresh('mutash')
      })
    onSelect({
      mtSurah: surah => {
        mtSur = surah
        redraw('mutash')
      },
    })
    onAyahRow(mutSheet)
  },
}
