/** All the adhkar, or the beginner's path that grows by one each week: the question, and where the path stands. */
import { MARK } from '../runtime/brand'
import { nOf } from '../runtime/text'
import { EN } from '../runtime/translation/lang'
import type { CategoryId } from './adhkar'
import { adIdx, dzDay, dzOrder, dzWeek, isWhole } from './counts'

/** The question that comes before the first group. */
export const dzAskHTML = () => `<div class="card dzask">${MARK}
  <h2>هل أنت معتاد على قراءة الأذكار كاملة؟</h2>
  <p>نعرض لك الأذكار بالطريقة التي تناسبك، ويمكنك تغييرها في أي وقت.</p>
  <button type="button" class="btn wide" data-level="full">نعم، أقرؤها كاملة</button>
  <button type="button" class="btn soft wide" data-level="begin">أنا مبتدئ أو غير معتاد عليها</button>
  <p class="ref">المبتدئ يبدأ بذكر واحد يكرّره أسبوعًا، ثم يُضاف له ذكر جديد كل أسبوع مع بيان فضله.</p></div>`

/** The beginner's card. */
function dzBegHTML(group: CategoryId) {
  const [shown, all] = [adIdx(group).length, dzOrder(group).length]
  const days = 7 - (dzDay(group) % 7)
  const next = `ذكر جديد بعد ${nOf(days, 'يوم', !EN)}، فثبّت ما معك.`
  return `<div class="card tint dzpath">
    <b class="grow">المسار المتدرّج · الأسبوع ${dzWeek(group) + 1}</b><span class="badge">${shown} من ${all}</span>
    <p>${shown < all ? next : 'ما شاء الله، وصلت إلى الأذكار كلها!'}</p>
    <button type="button" class="link" data-level="full">أقرأ الأذكار كاملة</button></div>`
}

/** What stands under the cards: the way to the other level, where there is one. */
export function levelHTML(group: CategoryId) {
  if (!isWhole(group)) return dzBegHTML(group)
  return group === 'salat'
    ? ''
    : '<button type="button" class="link center" data-level="begin">مبتدئ؟ ابدأ بذكر واحد كل أسبوع</button>'
}
