/** The question of the day: the same for everyone, and answered once. */
import { dayIdx } from '../runtime/days'
import { judge } from '../runtime/quiz'
import {
  drawStep,
  markAnswer,
  NOTE,
  type Option,
  onChoice,
  optionsHTML,
  questionHTML,
  tell,
  verdictHTML,
} from '../runtime/quizcard'
import { store } from '../runtime/store'
import { EN } from '../runtime/translation/lang'
import { QUIZ_BANK } from './banks'
import { PROPHET_QUIZ } from './questions/stories'

/**
 * The stories' questions are in Arabic only, and stand together for a month of days. Other languages step over
 * all of them: stepping to the first one after would ask that one for the whole month.
 */
export function todaysQuestion() {
  const pool = Object.values(QUIZ_BANK).flatMap(({ l }) => l)
  const stories = PROPHET_QUIZ.flatMap(({ l }) => l)
  const at = (dayIdx(9973) * 7) % pool.length
  return pool[EN && stories.includes(pool[at]) ? (at + stories.length) % pool.length : at]
}

/** The question turns at midnight in UTC, so its answer is kept by that date. */
const answerKey = () => `qod:${new Date().toISOString().slice(0, 10)}`

function qodHTML() {
  const [question, options] = todaysQuestion()
  const turned = options.map((_, i): Option => {
    const stored = (i + dayIdx(4)) % options.length
    return [stored, options[stored]]
  })
  return questionHTML(question) + optionsHTML(turned) + NOTE
}

export function askOfToday(box: HTMLElement) {
  const key = answerKey()
  const answered = (right: boolean) =>
    tell(
      box,
      verdictHTML(
        right,
        right ? '✅ إجابة صحيحة' : '❌ في المرة القادمة',
        'سؤال جديد غدًا إن شاء الله. وفي «اختبر معلوماتك» أسئلة أكثر.',
      ),
    )
  drawStep(box, qodHTML())
  const chosen = store.get<unknown>(key, null)
  if (typeof chosen === 'number') {
    markAnswer(box, 0, chosen)
    return answered(chosen === 0)
  }
  onChoice(box, '.opt', pressed => {
    store.set(key, Number(pressed.dataset.qa))
    answered(judge(box, 0, pressed))
    // the options are closed, and nothing leads on that would take the keyboard
    box.querySelector<HTMLElement>('[tabindex]')?.focus({ preventScroll: true })
  })
}
