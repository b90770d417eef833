/** Of one surah, the ayat that resemble others. */
import { Q, surahAyat, whenQuran } from '../quran/model'
import { ico, LOADING } from '../runtime/controls'
import { awaitFile, redraw, type View } from '../runtime/router'
import { storedRecord } from '../runtime/stored'
import { ayahRow, nothingCard, onAyahRow, onSelect, surahSelect } from './forms'
import { suraName } from './portions'
import { MUT, mutData, mutOf, mutSheet } from './similar'
import { isSurah } from './single'

/** The surah on show; 0 until the first drawing. */
let mtSur = 0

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
  render(surah?: string) {
    mtSur = [Number(surah), mtSur, storedRecord('hz').s].find(isSurah) ?? 2
    return Q && MUT ? render() : LOADING
  },
  after() {
    whenQuran('mutash')
    if (!MUT) void awaitFile('mutash', () => mutData().then(() => MUT))
    onSelect({
      mtSurah: surah => {
        mtSur = surah
        redraw('mutash')
      },
    })
    onAyahRow(mutSheet)
  },
}
