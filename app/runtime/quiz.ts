/** The runner that every multiple-choice quiz shares, the choice of its questions, and the score. */
import { newBadge } from './badge'
import type { Question } from './quizbanks'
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
} from './quizcard'
import { store } from './store'
import { numberOr, storedNumber, storedRecord } from './stored'
import { shuffle } from './text'

/** Up to n of the list, the least seen first; each counts as seen once more, by its text. */
export function pickQs<T extends readonly [string, ...unknown[]]>(list: readonly T[], n: number): T[] {
  const seen = storedRecord('qSeen')
  const times = ([text]: T) => numberOr(seen[text])
  const picked = shuffle(list)
    .sort((a, b) => times(a) - times(b))
    .slice(0, n)
  for (const one of picked) seen[one[0]] = times(one) + 1
  store.set('qSeen', seen)
  return picked
}

/** One more right answer, in whichever quiz or game. */
export function addScore() {
  const score = storedNumber('score') + 1
  if (store.set('score', score) && score === 10) newBadge('quiz', 'وسام جديد: المتسابق ✨')
}

/** Marks the answer, counts it if it is right, and tells whether it is. */
export function judge(box: HTMLElement, right: string | number, pressed: HTMLElement) {
  const isRight = pressed.dataset.qa === String(right)
  markAnswer(box, right, pressed.dataset.qa!)
  if (isRight) addScore()
  buzz(isRight)
  return isRight
}

export function praise(right: number, n: number) {
  if (right === n) return 'ما شاء الله، علامة كاملة!'
  return right / n >= 0.7 ? 'أحسنت، أداء طيب' : 'راجع وحاول مرة أخرى'
}

/** Plays set after set in the box: `make` gives each, and `done` hears how it ended. */
export function runQuiz(box: HTMLElement, make: () => Question[], done?: (right: number, n: number) => void) {
  const list = make()
  let right = 0

  function ask(i: number) {
    if (i === list.length) return end()
    const [question, options, note] = list[i]
    const head = headHTML(i, list.length, `<span class="badge">صحيح: ${right}</span>`)
    drawStep(box, head + questionHTML(question) + optionsHTML(shuffled(options)) + NOTE)
    onChoice(box, '.opt', pressed => {
      const isRight = judge(box, 0, pressed)
      if (isRight) right++
      if (isRight && !note) return void setTimeout(() => pressed.isConnected && ask(i + 1), 850)
      const verdict = isRight ? 'إجابة صحيحة' : 'الإجابة الصحيحة باللون الأخضر'
      const next = i + 1 < list.length ? 'السؤال التالي' : 'النتيجة'
      tell(box, verdictHTML(isRight, verdict, note, next), () => ask(i + 1))
    })
  }

  function end() {
    done?.(right, list.length)
    const body = `<p class="qscore">${right} من ${list.length}</p><p>${praise(right, list.length)}</p>`
    drawStep(box, endHTML('النتيجة', body, 'أسئلة جديدة'))
    onChoice(box, '[data-next]', () => runQuiz(box, make, done))
  }

  ask(0)
}
