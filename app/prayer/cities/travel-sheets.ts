/** The question whether the times may follow the user, and the traveller's prayer. */
import './travel-sheets.css'
import { sheetHead } from '../../runtime/controls'
import { I, ic } from '../../runtime/icons'
import { closeSheet, openSheet } from '../../runtime/sheet'
import { $ } from '../../runtime/text'
import { type Saying, sayingHTML } from '../sayings'

export function askSheet(allowed: () => void) {
  openSheet(
    `<div class="geoask"><span class="ico">${ic(I.pin)}</span>
    <h2>خلّي مواقيت الصلاة تتظبط لوحدها</h2>
    <p>لو سمحت للتطبيق بموقعك، المواقيت والأذان يتغيروا وحدهم كلما سافرت أو رجعت، من غير ما تغيّر مدينتك بنفسك. موقعك لا يخرج من جهازك.</p>
    <button type="button" class="btn wide" id="geoYes">اسمح بالموقع</button>
    <button type="button" class="link" data-close>مش دلوقتي</button></div>`,
    'in-travel',
  )
  $('#geoYes')!.addEventListener('click', () => {
    closeSheet()
    allowed()
  })
}

/** What a journey allows. */
const TRAVEL: { opening: string; rulings: [lead: string, text: string][]; saying: Saying } = {
  opening: 'السفر الذي يبلغ مسافة القصر، وهي نحو 80 كم فأكثر عند أكثر العلماء، يباح لك فيه:',
  rulings: [
    ['القصر:', 'تصلّي الظهر والعصر والعشاء ركعتين ركعتين، ولا يُقصر الفجر ولا المغرب. وهو واجب عند الحنفية.'],
    [
      'الجمع:',
      'تجمع الظهر مع العصر، والمغرب مع العشاء، في وقت الأولى أو الثانية، إذا احتجت إلى ذلك، عند أكثر العلماء، ولا يجيزه الحنفية إلا في عرفة ومزدلفة.',
    ],
    [
      'مدة الإقامة:',
      'إن نويت الإقامة أربعة أيام فأكثر فأتمّ صلاتك، وعند الحنفية خمسة عشر يومًا فأكثر. وإن كنت لا تدري متى ترجع فاقصر حتى تعود، وحدّه الشافعية بثمانية عشر يومًا.',
    ],
    ['صلاة الجماعة:', 'إن صلّيت خلف إمام مقيم فصلّها معه أربعًا.'],
  ],
  saying: ['«صدقة تصدّق الله بها عليكم، فاقبلوا صدقته»', 'رواه مسلم'],
}

export function travelSheet() {
  const { opening, rulings, saying } = TRAVEL
  openSheet(
    `${sheetHead('صلاة المسافر')}
    <p>${opening}</p>
    <ul class="rulings">${rulings.map(([lead, text]) => `<li><b>${lead}</b> ${text}</li>`).join('')}</ul>
    <p>${sayingHTML(saying)}</p>`,
    'in-travel',
  )
}
