/** The saved recitations: their list, and one of them with its mistakes and the user's voice. */
import './recitations.css'
import './slips.css'
import { isHeard } from '../asr/recorder'
import { clock24, hourFormat } from '../prayer/clock'
import { nameShown, Q, whenQuran } from '../quran/model'
import { ico, LOADING, onPress, progressBar, segment } from '../runtime/controls'
import { back } from '../runtime/frame'
import { I, ic } from '../runtime/icons'
import { ask } from '../runtime/question'
import { redraw, show, stack, type View } from '../runtime/router'
import { goBtn } from '../runtime/sections'
import { type Card, sharing } from '../runtime/sharing'
import { keep } from '../runtime/sheet'
import { esc } from '../runtime/text'
import { LOC, RTL } from '../runtime/translation/lang'
import { tl } from '../runtime/translation/translate'
import { nothingCard, offerRecital, picture } from './forms'
import { hzFlawless, type Moment } from './match'
import { choiceOf, hzOpen, hzWords } from './passage'
import { hzPlayAll, playAllButton } from './playback'
import {
  HZ_KEEP,
  hzKeep,
  hzOlder,
  hzPrune,
  hzSess,
  hzSessDel,
  hzSessRef,
  type Saved,
  type WordTime,
} from './saved'
import { hzPlayBtn, playMoment, slipRow } from './slips'

const modeName = ({ mode }: Saved) => (mode === 'tajweed' ? 'بالتجويد' : 'قراءة عادية')
const dayOf = ({ at }: Saved) =>
  new Date(at).toLocaleDateString(LOC, { weekday: 'long', day: 'numeric', month: 'long' })
const timeOf = ({ at }: Saved) => hourFormat(clock24(), undefined).format(at)

/** Whether a recitation has no mistake, and no word that may have been another. */
const isFlawless = ({ E }: Saved) => hzFlawless(E.map(([, kind]) => ({ kind })))

/** A recitation's mistakes in words: none at all, or how many. Where there was only a remark, nothing. */
function mistakesOf(saved: Saved) {
  if (isFlawless(saved)) return 'بلا أخطاء'
  return saved.err ? `الأخطاء: ${saved.err}` : ''
}

/** How far a recitation came, and how it went. */
function outcome(saved: Saved) {
  const { i, n, err } = saved
  const far = i >= n ? 'أتممته' : `قرأت ${i} من ${n} كلمة`
  const how = mistakesOf(saved)
  return `<span class="outcome"><span>${far}</span>${how && ` · <span class="${err ? 'some' : 'none'}">${how}</span>`}</span>`
}

const heading = (saved: Saved) =>
  `<span class="heading"><b>${hzSessRef(saved)}</b><span class="badge">${modeName(saved)}</span></span>`

const card = (saved: Saved) => `<div class="card recitation">
  <button type="button" class="row" data-go="hzSession" data-arg="${esc(saved.id)}">
    <span class="grow">${heading(saved)}<small data-ar>${dayOf(saved)} · ${timeOf(saved)}${hasVoice(saved) ? ic(I.play) : ''}</small>${outcome(saved)}</span></button>
  <button type="button" class="round" data-delete="${esc(saved.id)}" aria-label="احذف هذا التسميع">×</button></div>`

/** Whether the voice can be played: the sound of an earlier run is gone. */
const hasVoice = ({ recs }: Saved) => recs.some(isHeard)

const NONE_YET = nothingCard(
  picture('empty-review'),
  'لا توجد تسميعات بعد',
  'كل تسميع تسمّعه يُحفظ هنا بصوتك وأخطائه، لتسمع نفسك بعدها.',
  goBtn('hifz', 'ابدأ التسميع', 'btn'),
)

const DELETE_ONE = 'حذف هذا التسميع وتسجيله؟'

async function deleteListed(question: string, ids: string[]) {
  if (!(await ask(question, 'حذف'))) return
  hzSessDel(ids)
  redraw('hzSessions')
}

/** Sets for how many days recitations are kept. A shorter period deletes at once. */
async function keepFor(days: number) {
  if (hzOlder(days).length && !(await ask('حذف التسميعات الأقدم من ذلك؟', 'حذف'))) return
  if (keep('hzKeep', days)) redraw('hzSessions')
}

export const hzSessions: View = {
  root: 'in-recitations',
  tab: 'mushaf',
  title: () => 'تسميعاتي',
  render() {
    if (!Q) return LOADING
    hzPrune()
    const all = hzSess()
    if (!all.length) return NONE_YET
    const lead = all.some(hasVoice)
      ? `آخر تسميعاتك (${all.length})، بصوتك وأخطائك. اضغط على أي تسميع لتسمعه كاملًا أو تسمع كلمة بعينها.`
      : 'اضغط على أي تسميع لترى أخطاءه، أو لتسمّعه مرة أخرى.'
    return `<p class="lead">${lead}</p>
      ${all.map(card).join('')}
      <div class="card keeping"><b>امسح التسميعات تلقائيًا بعد</b>
        <p class="ref">التسجيلات تأخذ مساحة على جوالك، فتُمسح وحدها بعد المدة التي تختارها.</p>
        ${segment('keep', hzKeep(), HZ_KEEP)}</div>
      <button type="button" class="link center remove" id="hzsClear">امسح كل التسميعات</button>`
  },
  after() {
    if (!whenQuran('hzSessions')) return
    void offerRecital()
    const all = hzSess().map(({ id }) => id)
    onPress('#main', {
      '[data-delete]': mark => deleteListed(DELETE_ONE, [mark.dataset.delete!]),
      '#hzsClear': () => deleteListed('حذف كل التسميعات وتسجيلاتها؟ لا يمكن التراجع.', all),
      '[data-keep]': period => keepFor(Number(period.dataset.keep)),
    })
  },
}

/** The report of a recitation for a picture, which nothing translates later. */
function hzRepCard(saved: Saved): Card {
  const { s, a, ls, la, i, n, at } = saved
  const surah = (number: number) => `${tl('سورة')} ${nameShown(number)}`
  const ayat = a === la ? `${tl('الآية')} ${a}` : `${tl('الآيات')} ${a}–${la}`
  const passage = s === ls ? `${surah(s)} · ${ayat}` : `${surah(s)} – ${surah(ls)}`
  const far = i >= n ? tl('أتممته') : `${i} / ${n} ${tl('كلمة')}`
  const day = new Date(at).toLocaleDateString(LOC, { day: 'numeric', month: 'long', year: 'numeric' })
  return {
    text: [`${tl('سمّعتُ من حفظي')} ${passage}`, far, tl(mistakesOf(saved))].filter(Boolean).join(' · '),
    ref: `${day} · ${tl(modeName(saved))}`,
    quran: false,
    dir: RTL ? 'rtl' : 'ltr',
  }
}

/** The id of the recitation on show. */
let hzSCur: unknown

const shown = () => hzSess().find(({ id }) => id === hzSCur)

const momentOf = (time?: WordTime): Moment | null => (time ? { r: time[0], t: time[1], d: time[2] } : null)

function mistakes({ E, st, wt, recs }: Saved) {
  const words = E.length ? hzWords(choiceOf(st)) : []
  const rows = E.flatMap(([j, kind, heard, note, at]) =>
    words[j] ? slipRow({ kind, heard, note }, words[j], hzPlayBtn(momentOf(at || wt[j]), recs)) : [],
  )
  return rows.length ? `<h2 class="sec">الأخطاء والملاحظات</h2><div class="list">${rows.join('')}</div>` : ''
}

function remove({ id }: Saved) {
  hzSessDel([id])
  if (stack.at(-1) === 'hzSessions') back()
  else void show('hzSessions', undefined, false)
}

/** One recitation, by its id; without one, the last that was shown. */
export const hzSession: View = {
  root: 'in-recitations in-slips',
  tab: 'mushaf',
  title: () => 'تسميع',
  render(id = hzSCur) {
    hzSCur = id
    if (!Q) return LOADING
    const saved = shown()
    if (!saved)
      return nothingCard(ico('wave'), 'لم نجد هذا التسميع.', '', goBtn('hzSessions', 'تسميعاتي', 'btn'))
    return `<div class="card report">${heading(saved)}<small data-ar>${dayOf(saved)}</small>${outcome(saved)}
        ${progressBar(saved.i, saved.n || 1)}
        ${saved.recs.length ? playAllButton() : '<p class="ref">لا يوجد تسجيل لهذا التسميع</p>'}
        <div class="actions">
          <button type="button" class="btn soft" id="hzsAgain">${ic(I.mic)}<span>سمّعه مرة أخرى</span></button>
          <button type="button" class="btn soft" id="hzsShare">${ic(I.share)}<span>شارك تقرير التسميع</span></button></div></div>
      ${mistakes(saved)}<button type="button" class="link center remove" id="hzsDelete">احذف هذا التسميع</button>`
  },
  after() {
    const saved = whenQuran('hzSession') && shown()
    if (!saved) return
    onPress('#main', {
      '[data-all]': () => hzPlayAll(saved.recs),
      '[data-moment]': button => playMoment(button, saved.recs),
      '#hzsAgain': () => keep('hzMode', saved.mode) && hzOpen(choiceOf(saved.st)),
      '#hzsShare': () => sharing.shareCard(hzRepCard(saved), 'تقرير التسميع', 'zarqen-tasmee'),
      '#hzsDelete': async () => (await ask(DELETE_ONE, 'حذف')) && remove(saved),
    })
  },
}
