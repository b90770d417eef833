/** Counts the rak'ahs with a beginner: one tap after each. */
import './salahmode.css'
import { ic } from '../runtime/icons'
import { redraw, type View } from '../runtime/router'
import { goBtn } from '../runtime/sections'
import { $, $$, vib } from '../runtime/text'

/** The prayers of the salah mode, each with its number of rakat. */
export const SM_PR: readonly [name: string, total: number][] = [
  ['الفجر', 2],
  ['الظهر', 4],
  ['العصر', 4],
  ['المغرب', 3],
  ['العشاء', 4],
  ['سنة أو نافلة', 2],
  ['الوتر', 1],
]

/** The prayer under way: its number in the list and the present rak'ah. Lasts until the app closes. */
let SM: { p: number; r: number; done: boolean } | undefined

const rakahs = (n: number) => (n === 1 ? 'ركعة واحدة' : n === 2 ? 'ركعتان' : `${n} ركعات`)

const chooser = () => `
  <p class="lead">اختر الصلاة، وضع الهاتف أمامك، واضغط على الشاشة بعد كل ركعة. يذكّرك التطبيق بما تقرأ، ومتى التشهد، ومتى السلام.</p>
  <div class="grid smgrid">${SM_PR.map(
    ([name, total], i) =>
      `<button type="button" class="card" data-sm="${i}"><b>${name}</b><small>${rakahs(total)}</small></button>`,
  ).join('')}</div>
  <p class="ref">الوتر هنا ركعة، وهي أقلّه عند الجمهور. وهو عند الحنفية ثلاث ركعات بسلام واحد.</p>
  ${goBtn('learnsalah', 'تعلّم ما يُقال في الصلاة ‹', 'link')}
  <p class="ref">للمبتدئين والمسلمين الجدد. والأصل أن يخشع المصلي ويحفظ صلاته، فهذا عون على التعلّم فقط.</p>`

/** What to say and do in this rak'ah. */
export function steps(r: number, total: number) {
  const list = [
    r <= 2 ? 'اقرأ: الفاتحة ثم ما تيسّر من القرآن' : 'اقرأ: الفاتحة فقط',
    'ثم الركوع، فالرفع، فالسجدتان',
  ]
  let sit = ''
  if (r === total) sit = 'ثم التشهد الأخير والصلاة الإبراهيمية، ثم السلام'
  else if (r === 2) sit = 'ثم اجلس للتشهد الأوسط'
  return { list, sit }
}

/** The rak'ahs as a row of dots: prayed, present, to come. */
const dots = (r: number, total: number) =>
  `<span class="smdots">${Array.from({ length: total }, (_, i) => `<i class="${i < r - 1 ? 'on' : i < r ? 'now' : ''}"></i>`).join('')}</span>`

function rakah(r: number, total: number) {
  const { list, sit } = steps(r, total)
  return `${dots(r, total)}
    <b>الركعة ${r} من ${total}</b>
    ${list.map(line => `<span>${line}</span>`).join('')}
    ${sit && `<span class="smsit">${sit}</span>`}
    <small>اضغط بعد إتمام الركعة</small>`
}

const finished = () => `<span class="smdone">${ic('<path d="M5 12.8l4.6 4.6L19 7.4"/>')}</span>
  <b>تقبّل الله منك</b>
  <span>أتممت صلاتك</span>`

function stage({ p, r, done }: NonNullable<typeof SM>) {
  const [name, total] = SM_PR[p]
  return `<button type="button" class="card smstage" id="smTap">
      <small>${name}</small>${done ? finished() : rakah(r, total)}
    </button>
    <div class="smends">
      <button type="button" class="btn soft" id="smBack">${done ? 'صلاة أخرى' : 'تراجع ركعة'}</button>
      <button type="button" class="btn soft" id="smEnd">إنهاء</button>
    </div>`
}

function go(next: typeof SM) {
  SM = next
  redraw('salahmode')
}

/** With the focus on the stage, the space bar counts too. */
function begin(p: number) {
  go({ p, r: 1, done: false })
  $('#smTap')!.focus({ preventScroll: true })
}

/** Back to the choice, with the focus on the prayer that was counted. */
function leave({ p }: NonNullable<typeof SM>) {
  go(undefined)
  $(`[data-sm="${p}"]`)!.focus({ preventScroll: true })
}

function tap() {
  if (!SM || SM.done) return
  vib(20)
  const last = SM.r === SM_PR[SM.p][1]
  go(last ? { ...SM, done: true } : { ...SM, r: SM.r + 1 })
}

export const salahmode: View = {
  root: 'in-salahmode',
  title: () => 'وضع الصلاة',
  tab: 'prayer',
  render: () => (SM ? stage(SM) : chooser()),
  after: () => {
    for (const button of $$('[data-sm]'))
      button.addEventListener('click', () => begin(Number(button.dataset.sm)))
    $('#smTap')?.addEventListener('click', tap)
    $('#smBack')?.addEventListener('click', () => {
      if (SM?.done) leave(SM)
      else if (SM) go({ ...SM, r: Math.max(1, SM.r - 1) })
    })
    $('#smEnd')?.addEventListener('click', () => SM && leave(SM))
  },
}
