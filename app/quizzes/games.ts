/** The menu of quizzes and games. */
import './games.css'
import { Q } from '../quran/model'
import { ART2, thumb } from '../runtime/art'
import { caption, ico, onPress, rowButton } from '../runtime/controls'
import type { View } from '../runtime/router'
import { toast } from '../runtime/sheet'
import { storedNumber } from '../runtime/stored'
import { nOf } from '../runtime/text'
import { EN } from '../runtime/translation/lang'
import { CAT_ICO, QUIZ_BANK, TF_BANK } from './banks'
import { play } from './choice'

/** The cards' pictures, by category or else by kind. */
const QIMG: Record<string, string | undefined> = {
  quran: 'q-quran',
  prophets: 'q-prophets',
  seerah: 'q-seerah',
  sahaba: 'q-sahaba',
  ibadat: 'q-ibadat',
  baqarah: 'q-baqarah',
  tf: 'q-tf',
  speed: 'q-speed',
  completeB: 'q-baqarah',
  complete: 'q-quran',
  which: 'q-quran',
  order: 'q-quran',
}

/**
 * The kinds that can be played before the Quran's text has loaded. They match the keys of
 * `FROM_BANKS` in game.ts; a new kind that needs no Quran has to be named in both places, or its
 * card will only ask the reader to wait.
 */
const WITHOUT_QURAN = ['quiz', 'speed', 'tf']

/**
 * The category decides the picture before the kind does: `quiz` with `baqarah` gets `q-baqarah`,
 * while `complete` without a category gets `q-quran`. Where there is no picture the icon is looked
 * up by category alone, so a card without a category needs its kind in `QIMG`. The two data
 * attributes are what the press handler later passes to `play`.
 */
function card(kind: string, title: string, line: string, category = '') {
  const picture = QIMG[category || kind]
  return `<button type="button" class="card row" data-game="${kind}" data-cat="${category}">
    ${picture ? thumb(picture) : ico(...CAT_ICO[category])}${caption(title, line)}</button>`
}

/**
 * `flatMap` lets a hidden bank vanish, since an empty array adds nothing to the list. Hiding only
 * removes the card: `play` can still draw from such a bank by its key, as it does for any other.
 */
const categories = () =>
  Object.entries(QUIZ_BANK).flatMap(([key, { n, l, hide }]) =>
    hide ? [] : card('quiz', n, EN ? `${l.length} سؤال` : nOf(l.length, 'سؤال'), key),
  )

/**
 * The count is read from the bank, so the line stays true when questions are added or removed.
 */
function baqarahLine() {
  const { length } = QUIZ_BANK.baqarah.l
  return `${EN ? `${length} سؤال` : nOf(length, 'سؤال')} عن قصصها وأحكامها وفضلها`
}

const group = (heading: string, ...cards: string[]) =>
  `<h2 class="sec">${heading}</h2><div class="games">${cards.join('')}</div>`

/**
 * The score is read from the store at each drawing, so coming back from a game shows the new
 * total.
 */
const scoreCard = () => `<div class="card row total"><img src="${ART2('q-trophy')}" alt="">
  ${caption(`مجموع إجاباتك الصحيحة: <em>${storedNumber('score')}</em>`, 'كل إجابة صحيحة تقرّبك من وسام «المتسابق».')}</div>`

/**
 * This button carries `data-go` and no `data-game`, so the handler in `after` does not take it for
 * a game. `sqpick` is a view of its own, listed in index.ts.
 */
const surahCard = () =>
  rowButton(
    { icon: 'brain', title: 'اختبر حفظك في السور', line: '114 سورة، ولكل سورة أسئلتها من نصها' },
    { class: 'card tint', 'data-go': 'sqpick' },
  )

export const games: View = {
  root: 'in-games',
  title: () => 'اختبر معلوماتك',
  render: () =>
    scoreCard() +
    surahCard() +
    group(
      'أسئلة دينية',
      ...categories(),
      card('tf', 'صواب أم خطأ؟', `${TF_BANK.length} معلومة، ومع كل إجابة تصحيحها`),
      card('speed', 'تحدّي الدقيقة', 'أجب عن أكبر عدد من الأسئلة في 60 ثانية'),
    ) +
    group(
      'تحدّي سورة البقرة',
      card('quiz', 'أسئلة سورة البقرة', baqarahLine(), 'baqarah'),
      card('completeB', 'أكمل الآية من البقرة', 'آيات من سورة البقرة فقط'),
    ) +
    group(
      'مع القرآن كله',
      card('complete', 'أكمل الآية', 'فيها كلمة ناقصة، اختر الكلمة الصحيحة'),
      card('which', 'من أي سورة؟', 'ستظهر لك آية، وعليك أن تعرف من أي سورة هي'),
      card('order', 'رتّب الآية', 'كلمات الآية مبعثرة، رتّبها ترتيبًا صحيحًا'),
    ),
  // `Q` is looked at when a card is pressed, not when the menu is drawn. A menu opened while the
  // Quran is still loading therefore starts working without being drawn again. Until then a card
  // such as `order` only shows the message, while `tf` plays at once.
  after: () =>
    onPress('#main', {
      '[data-game]': ({ dataset: { game, cat } }) =>
        Q || WITHOUT_QURAN.includes(game!) ? play(game!, cat) : toast('انتظر قليلًا حتى يكتمل تحميل المصحف'),
    }),
}
