/** The test of what is memorised: one question at a time, an ayah to reflect on, and the result. */
import { type Ayah, ayahText } from '../quran/ayat'
import { Q, whenQuran } from '../quran/model'
import { cheer, chime } from '../runtime/cheer'
import { ico, LOADING } from '../runtime/controls'
import {
  buzz,
  drawStep,
  endHTML,
  headHTML,
  markAnswer,
  NOTE,
  type Option,
  onChoice,
  optionsHTML,
  questionHTML,
  tell,
  verdictHTML,
} from '../runtime/quizcard'
import { redraw, type View } from '../runtime/router'
import { goBtn } from '../runtime/sections'
import { $, esc } from '../runtime/text'
import { MUYASSAR, meaningHTML, tafsirKey, translationKey } from './explain'
import { banner, nothingCard } from './forms'
import { hpLog, hpLogSet, hpRef } from './portions'
import { HADITH } from './praise'
import { type Asked, hqBuild, type Question } from './quiz'

const WELL_DONE = ['أحسنت! 🌟', 'ما شاء الله! 👏', 'حفظ متين 💪']

/** The quiz on screen: its questions, the one that is asked, and the right answers. */
let HQ = { q: [] as Question[], i: 0, right: 0 }
/** Where the meaning of the last question's ayah comes from, if from anywhere. */
let meanings: string | undefined

const about = (y: Ayah, question: string, text: string) =>
  headHTML(HQ.i, HQ.q.length) +
  questionHTML(`${question}<p class="q" dir="rtl">${esc(text)}</p><span class="ref">${hpRef([y])}</span>`)

function ask(box: HTMLElement, { t, y, stem, ans, opts }: Asked) {
  const question =
    t === 'c' ? about(y, 'أكمل الآية', `${stem}\u00A0…`) : about(y, 'ما الآية التي تلي هذه الآية؟', stem)
  const options = opts.map((text, i): Option => [i, `<span class="qv">${esc(text)}</span>`])
  drawStep(box, question + optionsHTML(options) + NOTE)
  // three options stand badly in two columns
  box.querySelector('.opts')!.classList.add('long')
  onChoice(box, '.opt', option => {
    const chosen = Number(option.dataset.qa)
    const right = opts[chosen] === ans
    markAnswer(box, opts.indexOf(ans), chosen)
    buzz(right)
    if (right) {
      HQ.right++
      chime()
    }
    const verdict = right ? WELL_DONE[HQ.i % 3] : 'الإجابة الصحيحة باللون الأخضر 👆'
    tell(box, verdictHTML(right, verdict, '', 'التالي ‹'), () => {
      HQ.i++
      drawQuestion(box)
    })
  })
}

function reflect(box: HTMLElement, y: Ayah) {
  const onward = (name: string) => `<button type="button" class="btn wide" data-next>${name}</button>`
  const toResult = (meaning = '') => tell(box, meaning + onward('النتيجة ‹'), () => result(box))
  const hint = meanings
    ? 'تأمّل الآية: ماذا تدعوك إليه؟ وما الذي تريد أن تعمل به اليوم منها؟ فكّر قليلًا، ثم اقرأ معناها.'
    : 'تأمّل الآية: ماذا تدعوك إليه؟ وما الذي تريد أن تعمل به اليوم منها؟'
  drawStep(box, `${about(y, 'سؤال تدبّر 🤍', `﴿${ayahText(...y)}﴾`)}<p class="lead center">${hint}</p>${NOTE}`)
  const key = meanings
  if (!key) return toResult()
  tell(box, onward(key === MUYASSAR ? 'اقرأ معناها في التفسير الميسر' : 'اقرأ معناها'), async () =>
    toResult(`<div class="card tint">${await meaningHTML(key, y)}</div>`),
  )
}

function result(box: HTMLElement) {
  const { q, right } = HQ
  const all = q.length - 1
  const passed = right >= all - 1
  const title = passed ? 'ما شاء الله، حفظك متين! 🌟' : 'أحسنت المحاولة، والمراجعة تزيده ثباتًا 🌱'
  const score = `أجبت عن ${right} من ${all}`
  drawStep(
    box,
    endHTML(title, `<p>${score}</p>`, 'اختبار جديد') + goBtn('plans', 'العودة إلى خططي', 'link center'),
  )
  onChoice(box, '[data-next]', () => redraw('hquiz'))
  hpLogSet({ q: Math.max(hpLog().q, right) })
  if (passed) cheer({ title, body: `${score}. ${HADITH.finished}` })
}

function drawQuestion(box: HTMLElement) {
  const question = HQ.q[HQ.i]
  if (question.t === 'r') reflect(box, question.y)
  else ask(box, question)
}

const tooLittle = () =>
  nothingCard(
    ico('award'),
    'أضف ما تحفظه أولًا',
    'ابدأ خطة في «خطط الحفظ والمراجعة» أو أضف سورًا في «مراجعة الحفظ»، ثم عُد للاختبار.',
    goBtn('plans', 'خطط الحفظ والمراجعة', 'btn'),
  )

const hquiz: View = {
  root: 'in-planning in-quiz',
  title: () => 'اختبر حفظك',
  tab: 'mushaf',
  render() {
    if (!Q) return LOADING
    HQ = { q: hqBuild() ?? [], i: 0, right: 0 }
    return banner('quiz-hero') + (HQ.q.length ? '<div class="card" id="hqBox"></div>' : tooLittle())
  },
  after() {
    if (whenQuran('hquiz') && HQ.q.length) drawQuestion($('#hqBox')!)
  },
}

export async function quizView() {
  meanings = (await tafsirKey()) ?? translationKey
  return hquiz
}
