/** The games that draw on the written questions: true or false, the one-minute challenge, the classic quiz. */
import { I, ic } from '../runtime/icons'
import { addScore, judge, pickQs } from '../runtime/quiz'
import {
  buzz,
  drawStep,
  endHTML,
  headHTML,
  markAnswer,
  NOTE,
  onChoice,
  optionsHTML,
  questionHTML,
  shuffled,
  tell,
  verdictHTML,
} from '../runtime/quizcard'
import { keep, toast } from '../runtime/sheet'
import { storedNumber } from '../runtime/stored'
import { shuffle } from '../runtime/text'
import { QUIZ_ALL, TF_BANK } from './banks'
import { nextSet } from './choice'

function end(box: HTMLElement, title: string, line: string, again: () => void) {
  drawStep(box, endHTML(title, `<p>${line}</p>`, 'العب مرة أخرى'))
  onChoice(box, '[data-next]', again)
}

export function trueOrFalse(box: HTMLElement) {
  const QUIZ = pickQs(TF_BANK, 10)
  let right = 0
  const ask = (i: number) => {
    if (i === QUIZ.length)
      return end(box, 'انتهيت!', `أجبت إجابة صحيحة عن ${right} من ${QUIZ.length}.`, () => trueOrFalse(box))
    const [statement, truth, fact] = QUIZ[i]
    const options = optionsHTML([
      [1, '✅ صحيح'],
      [0, '❌ خطأ'],
    ])
    drawStep(box, headHTML(i, QUIZ.length) + questionHTML(statement) + options + NOTE)
    onChoice(box, '.opt', pressed => {
      const isRight = judge(box, truth, pressed)
      if (isRight) right++
      const next = i + 1 < QUIZ.length ? 'السؤال التالي' : 'النتيجة'
      tell(box, verdictHTML(isRight, isRight ? '✅ صحيح!' : '❌ غير صحيح', fact, next), () => ask(i + 1))
    })
  }
  ask(0)
}

const MINUTE = 60

export function oneMinute(box: HTMLElement) {
  const QUIZ = shuffle(QUIZ_ALL)
  const best = storedNumber('speedBest')
  let right = 0
  let left = MINUTE

  const ask = (i: number, wasRight?: boolean) => {
    const [question, options] = QUIZ[i % QUIZ.length]
    drawStep(
      box,
      `<div class="qhead"><b>تحدّي الدقيقة</b><span class="badge clock" role="timer">${ic(I.timer)}<span>${left}</span></span></div>
      <span class="progress time"><i style="width:${(left / MINUTE) * 100}%"></i></span>
      <p class="ref tally">الإجابات الصحيحة: ${right} · أفضل نتيجة لك: ${best}</p>
      ${questionHTML(question, wasRight)}${optionsHTML(shuffled(options))}`,
    )
    onChoice(box, '.opt', pressed => {
      const isRight = pressed.dataset.qa === '0'
      if (isRight) {
        right++
        addScore()
      }
      buzz(isRight, 12)
      ask(i + 1, isRight)
    })
  }

  const timeUp = () => {
    const word = right >= 8 ? 'ما شاء الله، ممتاز!' : 'حاول مرة أخرى واكسر رقمك.'
    end(box, 'انتهى الوقت!', `أجبت إجابة صحيحة عن ${right} في دقيقة. ${word}`, () => oneMinute(box))
    if (right > best && keep('speedBest', right)) toast(`رقم قياسي جديد: ${right}`)
  }

  const speedT = setInterval(() => {
    if (!box.isConnected || !--left) clearInterval(speedT)
    if (!box.isConnected) return
    if (!left) return timeUp()
    box.querySelector('.clock span')!.textContent = String(left)
    box.querySelector<HTMLElement>('.time i')!.style.width = `${(left / MINUTE) * 100}%`
  }, 1000)
  ask(0)
}

/** One card after another, with no word between them. */
export function classicQuiz(box: HTMLElement, again: () => void) {
  const QUIZ = nextSet()
  let right = 0
  const ask = (i: number, wasRight?: boolean) => {
    if (i === QUIZ.length)
      return end(box, 'أتممت المسابقة', `أجبت إجابة صحيحة عن ${right} من ${QUIZ.length}. ما شاء الله!`, again)
    const [question, options] = QUIZ[i]
    drawStep(
      box,
      headHTML(i, QUIZ.length) + questionHTML(question, wasRight) + optionsHTML(shuffled(options)),
    )
    onChoice(box, '.opt', pressed => {
      const isRight = pressed.dataset.qa === '0'
      markAnswer(box, 0, pressed.dataset.qa!)
      if (isRight) {
        right++
        addScore()
      }
      setTimeout(() => pressed.isConnected && ask(i + 1, isRight), 1200)
    })
  }
  ask(0)
}
