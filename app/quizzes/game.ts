/** The one view that every quiz and game plays in; its argument names the kind. */
import './game.css'
import { Q, whenQuran } from '../quran/model'
import { runQuiz } from '../runtime/quiz'
import type { View } from '../runtime/router'
import { $ } from '../runtime/text'
import { completeAyah, orderAyah, whichSurah } from './ayah-games'
import { classicQuiz, oneMinute, trueOrFalse } from './bank-games'
import { nextSet } from './choice'
import { playSurah, surahHead } from './surah-test'

type Game = (box: HTMLElement) => void

const quiz: Game = box => runQuiz(box, nextSet)

const FROM_BANKS = new Map<string, Game>([
  ['quiz', quiz],
  ['tf', trueOrFalse],
  ['speed', oneMinute],
])

const FROM_QURAN = new Map<string, Game>([
  ['complete', box => completeAyah(box, false)],
  ['completeB', box => completeAyah(box, true)],
  ['which', whichSurah],
  ['order', orderAyah],
])

/** The way back from another screen names no kind, and finds the same game. */
let kind = ''

/** The surah of a kind like "sq18", else 0. */
function surahOfKind() {
  const surah = Number(/^sq(\d+)$/.exec(kind)?.[1])
  return surah <= 114 ? surah : 0
}

export const game: View = {
  root: 'in-game',
  title: () => 'اختبر معلوماتك',
  render(asked?: string) {
    kind = asked ?? kind
    const surah = surahOfKind()
    return `${surah && Q ? surahHead(surah) : ''}<div class="card" id="gameBox"></div>`
  },
  after() {
    const box = $('#gameBox')!
    const surah = surahOfKind()
    const made: Game | undefined = surah ? () => playSurah(box, surah) : FROM_QURAN.get(kind)
    if (made && !whenQuran('game'))
      box.innerHTML = '<p class="ref center">انتظر قليلًا حتى يكتمل تحميل المصحف</p>'
    else if (made) made(box)
    else if (FROM_BANKS.has(kind)) FROM_BANKS.get(kind)!(box)
    else classicQuiz(box, () => quiz(box))
  },
}
