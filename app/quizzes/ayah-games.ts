/** The games made from the Quran's own text: complete the ayah, which surah, order the ayah. */
import { ayahText } from '../quran/ayat'
import { nameShown, sName } from '../quran/model'
import { addScore, judge } from '../runtime/quiz'
import {
  buzz,
  drawStep,
  NOTE,
  onChoice,
  optionsHTML,
  questionHTML,
  say,
  shuffled,
  tell,
  verdictHTML,
} from '../runtime/quizcard'
import { norm } from '../runtime/text'
import { completeRound, orderRound, type Worded, whichRound } from './ayah-rounds'
import { quoted, sqQv, wordsOf } from './drawing'

const heading = (title: string) => `<div class="qhead"><b>${title}</b></div>`

const place = ({ surah, ayah }: Worded) => `<span class="ref">سورة ${sName(surah)} · الآية ${ayah}</span>`

function askOnce(box: HTMLElement, question: string, options: string[], ifWrong: string, again: () => void) {
  drawStep(box, question + optionsHTML(shuffled(options)) + NOTE)
  onChoice(box, '.opt', pressed => {
    const isRight = judge(box, 0, pressed)
    tell(box, verdictHTML(isRight, isRight ? 'إجابة صحيحة، أحسنت!' : ifWrong, '', 'آية أخرى'), again)
  })
}

export function completeAyah(box: HTMLElement, baqarahOnly: boolean) {
  const round = completeRound(baqarahOnly)
  askOnce(
    box,
    heading(baqarahOnly ? 'أكمل الآية من سورة البقرة' : 'أكمل الآية') +
      questionHTML(quoted(round.words, round.hidden) + place(round)),
    round.options.map(sqQv),
    'الكلمة الصحيحة باللون الأخضر.',
    () => completeAyah(box, baqarahOnly),
  )
}

export function whichSurah(box: HTMLElement) {
  const { surah, ayah, options } = whichRound()
  askOnce(
    box,
    heading('من أي سورة؟') + questionHTML(quoted(wordsOf(ayahText(surah, ayah)))),
    options.map(n => `<span data-ar>${nameShown(n)}</span>`),
    'الإجابة الصحيحة باللون الأخضر.',
    () => whichSurah(box),
  )
}

export function orderAyah(box: HTMLElement) {
  const { bank, ...round } = orderRound()
  const buttons = bank.map(
    (word, i) => `<button type="button" class="opt" data-qa="${i}">${sqQv(word)}</button>`,
  )
  drawStep(
    box,
    `<div class="qhead"><b>رتّب الآية</b>${place(round)}</div>
    <p class="q placed" tabindex="-1" aria-live="polite"></p><div class="words">${buttons.join('')}</div>${NOTE}`,
  )
  let built = 0
  onChoice(box, '.opt', pressed => {
    const isDue = norm(bank[Number(pressed.dataset.qa)]) === norm(round.words[built])
    buzz(isDue, 10)
    pressed.classList.toggle('wrong', !isDue)
    say(box, isDue ? '' : '<span class="unseen">❌ غير صحيح</span>')
    if (!isDue) return void setTimeout(() => pressed.classList.remove('wrong'), 500)
    pressed.toggleAttribute('disabled')
    box.querySelector('.placed')!.textContent = round.words.slice(0, ++built).join(' ')
    if (built < bank.length) return box.querySelector<HTMLElement>('.opt:enabled')!.focus()
    addScore()
    tell(box, verdictHTML(true, 'ما شاء الله، رتّبتها ترتيبًا صحيحًا!', '', 'آية أخرى'), () => orderAyah(box))
  })
}
