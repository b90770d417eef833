/** Which category the next quiz draws from. It is kept between games, for as long as the app runs. */
import { pickQs } from '../runtime/quiz'
import { show } from '../runtime/router'
import { EN } from '../runtime/translation/lang'
import { QUIZ_ALL, QUIZ_BANK } from './banks'

/** A key of `QUIZ_BANK`; without one, the general pool. */
let quizCat: string | undefined

export const nextSet = () => pickQs(quizCat ? QUIZ_BANK[quizCat].l : QUIZ_ALL, 10)

export function play(kind: string, category?: string) {
  quizCat = category
  void show('game', kind)
}

/** The stories' own questions are in Arabic, and the last story has none: then the classic quiz plays. */
export function playStory(prophet: number) {
  const key = `pr${prophet}`
  if (!EN && key in QUIZ_BANK) play('quiz', key)
  else play('prophets', quizCat)
}
