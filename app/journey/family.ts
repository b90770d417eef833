/** A khatma shared out among a family. Each device has its own copy, and a code carries one to another. */
import './family.css'
import { appName } from '../runtime/brand'
import { cardHead, onPress, own, progressBar, row, sheetHead } from '../runtime/controls'
import { I, ic } from '../runtime/icons'
import { ask } from '../runtime/question'
import { redraw, type View } from '../runtime/router'
import { closeSheet, keep, openSheet, toast } from '../runtime/sheet'
import { store } from '../runtime/store'
import { dayWith } from '../runtime/stored'
import { $, esc, nOf } from '../runtime/text'
import { EN, RTL } from '../runtime/translation/lang'
import { tl } from '../runtime/translation/translate'
import { figure, footnote } from './figures'
import { juzPages, juzTiles, mkJuzSheet } from './juz'
import { send } from './send'

/** Who reads the juz, whether it is done, and the marked pages of one that isn't. */
type Juz = { p: string; d: boolean; pg?: Record<number, 1> }
/** A khatma's name, its juz in order, and when they were shared out: the next may have the same name and people. */
export type Family = { n: string; j: Juz[]; at?: number }

/** The most signs that a name in a code may have, and a whole code: thirty such names stay well below that. */
const LONGEST_NAME = 200
const LONGEST_CODE = 40_000

/** Messengers cut a text at 4,096 signs. In bytes, thirty such people and a title leave room for the words around. */
const LONGEST_SENT = 3_900
const PERSON = 72
const TITLE = 120
const cut = (name: string, bytes: number) =>
  new TextDecoder().decode(new TextEncoder().encode(name.trim()).slice(0, bytes), { stream: true })

const isRecord = (value: unknown): value is Record<string, unknown> =>
  !!value && typeof value === 'object' && !Array.isArray(value)
const textOf = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : ''
const marked = (pages: number[]) => Object.fromEntries(pages.map(page => [page, 1 as const]))

/** The khatma in form, from what a code or the store holds; null where that is none. */
export function familyOf(value: unknown): Family | null {
  if (!isRecord(value) || !Array.isArray(value.j) || value.j.length !== 30 || !value.j.every(isRecord))
    return null
  const n = textOf(value.n)
  const j = value.j.map(({ p, d, pg }, i) => {
    const juz = { p: textOf(p), d: d === true || d === 1 }
    return !juz.d && isRecord(pg) ? { ...juz, pg: marked(juzPages(i + 1).filter(page => pg[page])) } : juz
  })
  if ([n, ...j.map(({ p }) => p)].some(name => name.length > LONGEST_NAME)) return null
  return { n, j, ...(Number.isSafeInteger(value.at) && { at: value.at as number }) }
}

/** The family khatma on this device, or null. */
const kh = () => familyOf(store.get('famKhatma', null))

const coded = (family: Family) =>
  `ZN1.${btoa(String.fromCharCode(...new TextEncoder().encode(JSON.stringify(family))))}`

/** The khatma as a text to send: whole, or if that is too long without the pages of juz that aren't done. */
export function khCode(family: Family) {
  const whole = coded(family)
  if (whole.length <= LONGEST_SENT) return whole
  return coded({ ...family, j: family.j.map(({ p, d }) => ({ p, d })) })
}

/** The khatma of the first code in a text, or null. */
export function khRead(text: string) {
  const [, body] = /ZN1\.([A-Za-z0-9+/=]+)/.exec(text) ?? []
  if (!body || body.length > LONGEST_CODE) return null
  try {
    const bytes = Uint8Array.from(atob(body), sign => sign.charCodeAt(0))
    return familyOf(JSON.parse(new TextDecoder('utf-8', { fatal: true }).decode(bytes)))
  } catch {
    return null
  }
}

/** Each person with their juz, in the order of their first. */
const people = ({ j }: Family) => [
  ...Map.groupBy(
    j.map((juz, i) => ({ ...juz, number: i + 1 })),
    ({ p }) => p,
  ),
]

function save(family: Family | null) {
  const kept = keep('famKhatma', family)
  if (kept) redraw('khatma')
  return kept
}

function begin() {
  const [title, list] = [$<HTMLInputElement>('#famName')!, $<HTMLTextAreaElement>('#famPeople')!]
  const names = list.value
    .split('\n')
    .map(line => cut(line, PERSON))
    .filter(Boolean)
  if (!names.length) return toast('اكتب اسمًا واحدًا على الأقل')
  const n = cut(title.value, TITLE) || 'ختمة جماعية'
  const j = Array.from({ length: 30 }, (_, i) => ({ p: names[i % names.length], d: false }))
  if (!keep('famKhatma', { n, j, at: Date.now() })) return
  title.value = list.value = ''
  redraw('khatma')
}

const isDone = ({ j }: Family) => j.every(({ d }) => d)

/**
 * Whether theirs was shared out after mine (above 0) or before. Of two that don't tell, the finished one is older. One
 * of mine that doesn't may be the same: then theirs has all that was done in it.
 */
function later(theirs: Family, mine: Family) {
  if (theirs.at && !mine.at && mine.j.every(({ d }, i) => !d || theirs.j[i].d)) return 0
  if (theirs.at || mine.at) return (theirs.at ?? 0) - (mine.at ?? 0)
  return Number(isDone(mine)) - Number(isDone(theirs))
}

const isSameName = (mine: Family, theirs: Family) =>
  mine.n === theirs.n && mine.j.every(({ p }, i) => p === theirs.j[i].p)

/** A khatma's name. The one that it has when it was given none is the app's own text. */
const nameOf = ({ n }: Family) => (n === 'ختمة جماعية' ? tl(n) : n)

const replaces = (mine: Family, theirs: Family) =>
  `${
    isDone(mine)
      ? 'تمّت ختمتكم، وهذا رمز ختمة أخرى تحلّ محلّها.'
      : 'هذا رمز ختمة أخرى. ستحلّ محلّ ختمتكم، ويُمحى ما أتممتم منها.'
  }<span class="ref">${own(nameOf(theirs))}</span>`
const MAY_BE_EARLIER = 'قد يكون هذا الرمز من ختمة سابقة لكم. هل تضيف ما أُتمّ فيها إلى ختمتكم هذه؟'

/** Takes in a code. The same khatma gets its done juz; any other gives way to it, if that is meant. */
async function receive(text: string) {
  const [mine, theirs] = [kh(), khRead(text)]
  if (!theirs) return toast('الرمز غير صحيح')
  const order = mine && isSameName(mine, theirs) ? later(theirs, mine) : 1
  if (!mine || order > 0) {
    if (mine && !(await ask(replaces(mine, theirs), 'انضم إلى الختمة'))) return
    if (save(theirs)) toast(`انضممت إلى «${nameOf(theirs)}»`)
    return
  }
  if (order < 0 && !(await ask(MAY_BE_EARLIER, 'أضفه'))) return
  const j = mine.j.map((juz, i) => ({ ...juz, d: juz.d || theirs.j[i].d }))
  if (save({ ...mine, at: mine.at ?? theirs.at, j })) toast('أُضيف تقدّمهم إلى ختمتك')
}

function juzSheet(juz: number) {
  const pages = juzPages(juz)
  const stored = () => kh()!.j[juz - 1]
  // one that came done in a code has no pages of its own
  const read = () => (stored().d ? marked(pages) : (stored().pg ?? {}))
  /** The juz is done exactly when all its pages are marked. */
  const mark = (these: number[], praise: boolean) => {
    const family = kh()!
    const d = these.length === pages.length
    family.j[juz - 1] = { p: stored().p, d, ...(!d && { pg: marked(these) }) }
    if (keep('famKhatma', family) && d && praise) toast('تقبّل الله منكم 🤍')
  }
  mkJuzSheet(juz, {
    who: stored().p,
    read,
    markPage(page, on) {
      const before = read()
      mark(
        pages.filter(each => (each === page ? on : before[each])),
        !stored().d,
      )
    },
    markAll: on => mark(on ? pages : [], true),
  })
}

async function sendShares(family: Family) {
  const lines = people(family).map(
    ([name, juz]) => `${name}: ${tl('الأجزاء')} ${juz.map(({ number }) => number).join(RTL ? '، ' : ', ')}`,
  )
  const went = await send([nameOf(family), ...lines].join('\n'), 'نُسخ التوزيع، الصقه في رسالة')
  if (!went && !navigator.share) toast('النسخ غير متاح هنا')
}

async function sendCode(family: Family) {
  const how = tl(`افتح «${appName}» ← الختمة الجماعية، والصق هذا الرمز`)
  const message = `${nameOf(family)}: ${how}\n${khCode(family)}`
  if (await send(message, 'نُسخ الرمز، أرسله لعائلتك')) return
  openSheet(`${sheetHead('رمز الختمة')}<div class="writing">
    <textarea class="field" id="famMessage" rows="6" readonly aria-label="رمز الختمة">${esc(message)}</textarea></div>
    <p class="ref">انسخ النص وأرسله</p>`)
  const field = $<HTMLTextAreaElement>('#famMessage')!
  field.focus()
  field.select()
}

const codeField = (id: string, rows: number) =>
  `<textarea class="field" id="${id}" rows="${rows}" dir="ltr" spellcheck="false" placeholder="ZN1…" aria-label="رمز الختمة"></textarea>`

function pasteSheet() {
  openSheet(`${sheetHead('ألصق الرمز')}<div class="writing">${codeField('famPasted', 4)}
    <button type="button" class="btn wide" id="famUpdate">تحديث الختمة</button></div>`)
  const field = $<HTMLTextAreaElement>('#famPasted')!
  field.focus()
  onPress('#sheet', {
    '#famUpdate': () => {
      closeSheet()
      receive(field.value)
    },
  })
}

async function startOver() {
  const sure = isDone(kh()!)
    ? ask('تمّت ختمتكم. هل تبدؤون ختمة جديدة؟', 'ختمة جديدة')
    : ask('حذف هذه الختمة؟<span class="ref">يُمحى توزيع الأجزاء وما أتممتم منها.</span>', 'احذف')
  if (await sure) save(null)
}

/** Three first names (data-ar: each script has its own). */
const EXAMPLES = !EN ? 'أحمد\nمريم\nيوسف' : 'Ahmad\nMaryam\nYusuf'

const form = () => `<h2 class="sec">ختمة جماعية 📖</h2>
  <p class="sub">وزّع أجزاء القرآن الثلاثين على أفراد العائلة أو الأصحاب، وتابعوا الختمة معًا</p>
  <div class="card writing">
    <label><b>اسم الختمة</b><input class="field" id="famName" data-draft="family" maxlength="${LONGEST_NAME}" autocomplete="off" placeholder="مثل: ختمة العائلة في رمضان"></label>
    <label><b>المشاركون</b> <span class="ref">اكتب كل اسم في سطر</span>
      <textarea class="field" id="famPeople" data-draft="familyPeople" rows="5" placeholder="${EXAMPLES}"></textarea></label>
    <button type="button" class="btn wide" id="famBegin">وزّع الأجزاء وابدأ</button></div>
  ${footnote('تُحفظ الختمة على جهازك، وتشاركها مع المشاركين برمز ترسله لهم.')}
  <div class="card">${cardHead('وصلك رمز ختمة؟')}<p class="sub">ألصقه هنا لتنضم إلى ختمة عائلتك أو أصحابك</p>
    <div class="writing">${codeField('famCode', 3)}
    <button type="button" class="btn soft wide" id="famJoin">انضم إلى الختمة</button></div></div>`

function person([name, juz]: ReturnType<typeof people>[number]) {
  const done = juz.filter(({ d }) => d).length
  const of = EN ? `${juz.length} أجزاء` : nOf(juz.length, 'جزء', true)
  return row({
    title: own(name),
    end: `<span class="end ${done === juz.length ? 'mark' : ''}">${done} من ${of}</span>`,
  })
}

const tile = ({ p, d }: Family['j'][number]) => ({
  done: d,
  below: `${d ? '<span role="img" aria-label="تمّ">✓</span>' : ''}<small dir="auto" data-ar>${esc(p)}</small>`,
})

function progress(family: Family) {
  const done = family.j.filter(({ d }) => d).length
  return `<div class="card tint sofar"><p>${own(nameOf(family))}</p>${figure(`${done} من 30`, '')}${progressBar(done, 30)}
      ${done === 30 ? '<p>ما شاء الله، تمّت الختمة 🤍</p>' : ''}</div>
    <div class="list people">${people(family).map(person).join('')}</div>
    ${juzTiles(juz => tile(family.j[juz - 1]))}
    ${footnote('اضغط على الجزء لتعلّم صفحاته، أو لتعلّمه كله حين يتمّه صاحبه.')}
    <div class="actions"><button type="button" class="btn soft" id="famShares">${ic(I.share)}مشاركة التوزيع</button>
      <button type="button" class="btn soft" id="famAnew">ختمة جديدة</button></div>
    <div class="card">${cardHead('شارك الختمة مع العائلة')}
      <p class="sub">أرسل الرمز للمشاركين. من يلصقه هنا يرى التوزيع والتقدّم، وحين يُتمّ أحدكم جزءه يرسل رمزه الجديد فتتجمّع الأجزاء عند الجميع.</p>
      <div class="actions"><button type="button" class="btn" id="famCopy">انسخ رمز الختمة</button>
        <button type="button" class="btn soft" id="famPaste">ألصق رمزًا وصلك</button></div></div>`
}

export const khatma: View = {
  root: 'in-figures in-juz in-family',
  title: () => 'الختمة الجماعية',
  tab: 'mushaf',
  moment: dayWith('famKhatma'),
  render() {
    const family = kh()
    return family ? progress(family) : form()
  },
  after() {
    onPress('#main', {
      '#famBegin': begin,
      '#famJoin': () => receive($<HTMLTextAreaElement>('#famCode')!.value),
      '[data-juz]': ({ dataset }) => juzSheet(Number(dataset.juz)),
      '#famShares': () => sendShares(kh()!),
      '#famAnew': startOver,
      '#famCopy': () => sendCode(kh()!),
      '#famPaste': pasteSheet,
    })
  },
}
