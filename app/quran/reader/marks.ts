/** Marks on the Mushaf: the three that move from ayah to ayah, those the user names, and the list of them all. */

import './sheets.css'
import { ONWARD, onPress, sheetHead } from '../../runtime/controls'
import { toastUndo } from '../../runtime/question'
import { closeSheet, closeThen, keep, openSheet, toast } from '../../runtime/sheet'
import { store } from '../../runtime/store'
import { $, esc } from '../../runtime/text'
import { tl } from '../../runtime/translation/translate'
import { ayPage, pageSurah } from '../ayat'
import { nameShown, Q, sName } from '../model'
import { recentPages } from './meanwhile'
import { paintAyc, RIB } from './paint'
import { goTo } from './reader'
import { AKM, akmAll, aycAll, colourOf, MY_MARK, type NamedMark, rMarks } from './records'
import { page } from './state'
import { rGoAyah } from './toayah'
import { onWhichPage } from './which'

/** A page with the name of its surah. */
const rPageName = (p: number, surah = pageSurah(p)) => (Q ? `سورة ${sName(surah)} · صفحة ${p}` : `صفحة ${p}`)

const markRow = (attributes: string, colour: string, name: string, line: string, end = '') =>
  `<button type="button" class="row" ${attributes}>${RIB(colour)}<span class="grow"><b>${name}</b><small>${line}</small></span>${end}</button>`

function akmPut(key: string, at: ReturnType<typeof akmAll>[string]) {
  const kept = keep('akm', { ...akmAll(), [key]: at })
  paintAyc()
  return kept
}

/** Puts one of the three marks on the ayah, or takes it off when it is there already. */
function akmToggle(key: string, name: string, s: number, a: number) {
  const before = akmAll()[key]
  const here = before?.s === s && before.a === a
  if (!akmPut(key, here ? undefined : { s, a, p: ayPage(s, a) || page, t: Date.now() })) return
  closeSheet()
  if (here) toast(`أُزيلت ${name}`)
  else toastUndo(`وُضعت ${name}`, before && (() => akmPut(key, before)))
}

/** The sheet that puts one of the marks on an ayah. */
export function akmSheet(s: number, a: number) {
  const all = akmAll()
  const rows = AKM.map(([key, name, description, colour], i) => {
    const at = all[key]
    const now = at ? `الآن: ${sName(at.s)} ${at.a} · صفحة ${at.p}` : 'لم تضعها بعد'
    const here = at?.s === s && at.a === a
    return markRow(`data-akm="${i}" aria-pressed="${here}"`, colour, name, `${description} · ${now}`)
  })
  openSheet(
    `${sheetHead('علامة على الآية')}<p class="sub">سورة ${sName(s)} · الآية ${a}</p>
    <div class="list marks">${rows.join('')}</div>
    <button type="button" class="btn soft wide" id="akmNamed">علامة باسم من اختيارك</button>`,
    'in-rsheet',
  )
  onPress('#sheet', {
    '[data-akm]': button => {
      const [key, name] = AKM[Number(button.dataset.akm)]
      akmToggle(key, name, s, a)
    },
    '#akmNamed': () => closeThen(() => akmNamed(s, a)),
  })
}

/** The mark goes first in the list, by default in place of its like: one so named at the same place. */
const putFirst = (
  mark: NamedMark,
  replaces = (old: NamedMark) => old.n === mark.n && old.p === mark.p && old.s === mark.s && old.a === mark.a,
) => keep('marks', [mark, ...rMarks().filter(old => !replaces(old))])

/** Asks for a name. The sheet stays, with what was typed, until `save` tells that the mark is kept. */
function askName(head: string, offered: string, unnamed: string, save: (name: string) => boolean) {
  openSheet(
    `${head}<form class="naming">
    <input class="field" id="markName" maxlength="30" autocomplete="off" placeholder="اسم العلامة" aria-label="اسم العلامة" value="${esc(offered)}">
    <button type="submit" class="btn wide">احفظ العلامة</button></form>`,
    'in-rsheet',
  )
  const field = $<HTMLInputElement>('#markName')!
  field.form!.addEventListener('submit', e => {
    e.preventDefault()
    const name = field.value.trim() || unnamed
    if (!save(name)) return
    closeSheet()
    paintAyc()
    toast(`حُفظت العلامة «${name}»`)
  })
  field.focus()
  field.select()
}

/** Asks for a name, and puts a mark so named on an ayah. */
function akmNamed(s: number, a: number) {
  const p = ayPage(s, a) || page
  askName(
    `${sheetHead('علامة باسم من اختيارك')}
    <p class="sub">سمّها باسمٍ يذكّرك بها، مثل: ورد الفجر، أو آية أحفظها لابني، أو أتدبّرها الليلة</p>
    <p class="where">سورة ${sName(s)} · الآية ${a} · صفحة ${p}</p>`,
    '',
    `${tl(`سورة ${sName(s)}`)} ${a}`,
    n => putFirst({ n, p, s, a }),
  )
}

/** Asks for a name, and puts a mark so named on a page. */
function rMarkAdd(p = page) {
  const offered = Q ? tl(`سورة ${sName(pageSurah(p))}`) : ''
  askName(
    `${sheetHead(`علامة على صفحة ${p}`)}
    <p class="sub">سمّها باسمٍ يذكّرك بها، مثل: ورد الفجر، أو وقفت هنا في الحفظ</p>`,
    offered,
    offered || tl(`صفحة ${p}`),
    n => {
      const kept = putFirst({ n, p })
      if (kept) store.set('bookmark', p)
      return kept
    },
  )
}

const isQuick = ({ n, s }: NamedMark) => n === MY_MARK && !s

const putQuick = (p: number) => putFirst({ n: MY_MARK, p }, isQuick) && store.set('bookmark', p)

/** The quick bookmark. There is one, and the list shows it. */
export function markPage(p: number) {
  closeSheet()
  const before = rMarks().find(isQuick)?.p ?? p
  if (putQuick(p)) toastUndo(`وُضعت علامة على صفحة ${p}`, before === p ? undefined : () => putQuick(before))
}

const list = (rows: string[]) => (rows.length ? `<div class="list marks">${rows.join('')}</div>` : '')

function fixedHTML() {
  const all = akmAll()
  return list(
    AKM.flatMap(([key, name, , colour]) => {
      const at = all[key]
      const line = at && `<span data-ar>${nameShown(at.s)}</span> · <span>الآية ${at.a} · صفحة ${at.p}</span>`
      return line ? [markRow(`data-akm="${key}"`, colour, name, line, ONWARD)] : []
    }),
  )
}

const namedHTML = (marks: NamedMark[]) =>
  list(
    marks.map(
      ({ n, p, s }, i) => `<div class="row named">
        <button type="button" class="grow" data-page="${p}" data-surah="${s ?? 0}">
        <b${n === MY_MARK ? '' : ' data-ar'}><bdi>${esc(n)}</bdi></b><small>${rPageName(p, s)}</small></button>
        <button type="button" class="link" data-drop="${i}" aria-label="احذف العلامة">حذف</button></div>`,
    ),
  ) || '<p class="ref none">لم تضع علامة بعد. ضع علامة على أي صفحة، وسمّها باسم يذكّرك بها.</p>'

function recentHTML() {
  const chips = recentPages()
    .filter(({ p }) => p !== page)
    .slice(0, 5)
    .map(({ p }) => `<button type="button" class="chip" data-page="${p}">${rPageName(p)}</button>`)
  return chips.length ? `<h3>آخر ما قرأت</h3><div class="chips">${chips.join('')}</div>` : ''
}

function colouredHTML() {
  const rows = Object.entries(aycAll())
    .map(([key, colour]) => [...key.split(':').map(Number), colour])
    .filter(([s]) => Q?.surahs[s - 1])
    .sort((x, y) => x[0] - y[0] || x[1] - y[1])
    .map(
      ([s, a, colour]) => `<button type="button" class="row"
        data-page="${ayPage(s, a) || Q!.surahs[s - 1][3]}" data-surah="${s}">
        <i class="swatch" style="--c:${colourOf(colour)}"></i><span class="grow">سورة ${sName(s)} · الآية ${a}</span>${ONWARD}</button>`,
    )
  return rows.length ? `<h3>آياتك الملوّنة</h3>${list(rows)}` : ''
}

/** Takes out this very mark, wherever another window has moved it meanwhile, and tells how it is put back. */
function dropMark(mark: NamedMark) {
  const all = rMarks()
  const isIt = (one: NamedMark) => JSON.stringify(one) === JSON.stringify(mark)
  const at = all.findIndex(isIt)
  if (at >= 0 && !keep('marks', all.toSpliced(at, 1))) return undefined
  // both windows may take it back
  return () => rMarks().some(isIt) || keep('marks', rMarks().toSpliced(Math.max(at, 0), 0, mark))
}

/** The sheet of the user's marks and recent pages. */
export function rMarksSheet() {
  const marks = rMarks()
  openSheet(
    `${sheetHead('علاماتي')}${fixedHTML()}
    <button type="button" class="btn soft wide" id="markAdd">+ ضع علامة على هذه الصفحة</button>
    ${namedHTML(marks)}${recentHTML()}${colouredHTML()}`,
    'in-rsheet',
  )
  onPress('#sheet', {
    '#markAdd': () => onWhichPage(rMarkAdd),
    '[data-akm]': button => {
      const at = akmAll()[button.dataset.akm!]
      if (at) void rGoAyah(at.p, at.s, at.a)
    },
    '[data-page]': ({ dataset }) => goTo(Number(dataset.page), 0, Number(dataset.surah ?? 0)),
    '[data-drop]': button => {
      const putBack = dropMark(marks[Number(button.dataset.drop)])
      if (!putBack) return
      paintAyc()
      // drawn anew, the sheet would put another mark under the next press
      const row = button.closest('.named')!
      const [next, previous] = [row.nextElementSibling, row.previousElementSibling]
      toastUndo('حُذفت العلامة', () => {
        putBack()
        paintAyc()
        if (next?.isConnected) next.before(row)
        else if (previous?.isConnected) previous.after(row)
        else if ($('#markAdd')?.checkVisibility()) rMarksSheet()
      })
      const near = next ?? previous
      if (!near) return rMarksSheet()
      row.remove()
      near.querySelector<HTMLElement>('[data-drop]')!.focus({ preventScroll: true })
    },
  })
}
