/** The rules of recitation, each with an example from the Mushaf, and a test that has no end. */
import { qReady, whenQuran } from '../quran/model'
import { bring } from '../runtime/load'
import { pickQs, runQuiz } from '../runtime/quiz'
import { quizBanks } from '../runtime/quizbanks'
import type { View } from '../runtime/router'
import { $ } from '../runtime/text'
import { tl } from '../runtime/translation/translate'
import { ayahHTML, fold, noteHTML } from './lessons'
import { type Rule, TAJ, TAJ_INTRO, TAJ_SOURCES } from './texts/tajweed'

/** The Mushaf's words in its own face, and the remark that may follow them. */
function exampleHTML(example: string) {
  const [, words, remark] = /^«(.*)»\s*(.*)$/.exec(tl(example)) ?? ['', example, '']
  return `<p class="example"><b>المثال:</b> <span dir="rtl">«<span class="qi">${words}</span>»</span> <span>${remark}</span></p>`
}

const ruleHTML = ([name, explanation, example, ayah]: Rule) =>
  fold(name, `<p>${explanation}</p>${exampleHTML(example)}${ayahHTML(ayah)}`)

async function startQuiz(box: HTMLElement) {
  // with the Quran the view is drawn anew, and a question with it
  await qReady
  const bank = await bring(quizBanks.questions('tajweed'))
  if (bank && box.isConnected) runQuiz(box, () => pickQs(bank, 10))
}

export const tajweed: View = {
  root: 'in-lessons',
  tab: 'mushaf',
  title: () => 'التجويد',
  render: () => `<p class="lead">${TAJ_INTRO}</p>
    ${TAJ.map(({ g, l }) => `<h2 class="sec">${g}</h2><div class="folds">${l.map(ruleHTML).join('')}</div>`).join('')}
    <h2 class="sec">اختبر نفسك في التجويد</h2><p class="sub">أسئلة كثيرة تأتيك واحدًا بعد واحد، وتتغير في كل مرة</p>
    <div class="card" id="tjQuiz"></div>${noteHTML(TAJ_SOURCES)}`,
  after() {
    whenQuran('tajweed')
    void startQuiz($('#tjQuiz')!)
  },
}
