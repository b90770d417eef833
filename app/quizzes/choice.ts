/** Which category the next quiz draws from. It is kept between games, for as long as the app runs. */
import { pickQs } from '../runtime/quiz'
import { show } from '../runtime/router'
import { EN } from '../runtime/translation/lang'
import { QUIZ_ALL, QUIZ_BANK } from './banks'
import { PROPHET_QUIZ } from './questions/stories'

/** A key of `QUIZ_BANK`; without one, the general pool. */
let quizCat: string | undefined

export const nextSet = () => pickQs(quizCat ? QUIZ_BANK[quizCat].l : QUIZ_ALL, 10)

export function play(kind: string, category?: string) {
  quizCat = category
  void show('game', kind)
}

/** The stories' own questions are in Arabic; elsewhere those on all prophets play. The last story has the Seerah's. */
export function playStory(prophet: number) {
  if (prophet === PROPHET_QUIZ.length) play('quiz', 'seerah')
  else if (EN) play('prophets', 'prophets')
  else play('quiz', `pr${prophet}`)
}
