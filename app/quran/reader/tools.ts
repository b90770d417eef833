/** Every tool of the reader in one sheet. */

import './sheets.css'
import { onPress, progressBar, rowButton, sheetHead } from '../../runtime/controls'
import type { Icon } from '../../runtime/icons'
import type { ViewKey } from '../../runtime/keys'
import { toastUndo } from '../../runtime/question'
import { setReturn, show } from '../../runtime/router'
import { sharing } from '../../runtime/sharing'
import { closeSheet, closeThen, keep, openSheet, toast } from '../../runtime/sheet'
import { store } from '../../runtime/store'
import { $ } from '../../runtime/text'
import { rangeList } from '../ayat'
import { mkCount, mkGet, mkToday } from '../khatma'
import { Q } from '../model'
import { rNoteSheet } from '../notes'
import { activePos, moveReading, positions } from '../positions'
import { recite } from '../recite'
import { offerMeanings } from '../wordmeaning'
import { mushafIndex } from './contents'
import { rFindSheet } from './find'
import { markPage, rMarksSheet } from './marks'
import { rReadMin } from './meanwhile'
import { closeReader, firstOn, openReader, placesMoved } from './reader'
import { rdScrub } from './scrub'
import { rSettingsSheet } from './settings'
import { PAGES, page } from './state'
import { openTafsir } from './tafsir-sheet'
import { rtTile } from './tile'
import { onWhichPage } from './which'

type Tool = [id: string, name: string, icon: Icon, press: () => unknown, on?: boolean]

function leaveFor(view: ViewKey) {
  closeReader()
  show(view)
}

function repeatPage(p: number) {
  if (!Q) return
  const [s, a] = Q.pages[p - 1][0]
  closeSheet()
  store.set('lsAll', 0)
  recite.play(rangeList(s, a, 'page'), 0)
  toast('تُقرأ الصفحة وتُعاد دائمًا')
}

function pickReciter() {
  recite.pickReciter(() => {
    recite.again()
    closeSheet()
  })
}

const playerOr = (otherwise: () => void) => () => (recite.playing() ? recite.player() : otherwise())

function listening(): Tool[] {
  const { listen } = recite
  const noTimer = () => toast('شغّل الاستماع أولًا، ثم اختر مؤقّت النوم من المشغّل')
  return [
    ['rtListen', 'استمع للصفحة', 'headphones', listen],
    ['rtPlayer', recite.playing() ? 'المشغّل' : 'استمع من آية', 'play', playerOr(listen)],
    ['rtLoop', 'كرّر الصفحة دائمًا', 'repeat', () => onWhichPage(repeatPage)],
    ['rtReciter', 'اختر القارئ', 'voice', pickReciter],
    ['rtSleep', 'مؤقّت النوم', 'moonstar', playerOr(noTimer)],
  ]
}

function hintAtMeanings() {
  closeSheet()
  toast('اضغط مطوّلًا على أي آية: معاني كلماتها وتفسيرها وأكثر')
}

function designFrom(p: number) {
  if (Q) closeThen(() => sharing.shareAyah(...firstOn(p)))
}

const understanding = (): Tool[] => [
  ['rtTafsir', 'التفسير', 'book', openTafsir],
  ['rtWords', 'معاني الكلمات', 'words', hintAtMeanings],
  ['rtNote', 'اكتب تدبّر', 'pen', rNoteSheet],
  ['rtNotes', 'تدبّراتي', 'notebook', () => leaveFor('notes')],
  ['rtShare', 'صمّم صورة', 'image', () => onWhichPage(designFrom)],
  ['rtFind', 'ابحث في المصحف', 'search', rFindSheet],
]

/** The way back from memorising leads to this page. */
function memorise() {
  if (!Q) return
  const [s, a] = firstOn()
  const [p, reading] = [page, activePos()]
  store.set('hz', { s, a })
  leaveFor('hifz')
  setReturn({ v: 'hifz', go: () => openReader(p, s, reading) })
}

function repeatEach() {
  store.set('lsRange', 'page')
  recite.listen()
}

function markHifz(p: number) {
  closeSheet()
  const before = positions().hifz
  if (!moveReading('hifz', p)) return
  const told = `علّمنا موضع حفظك: صفحة ${p}، ووردك في الختمة كما هو`
  const undo = () => {
    moveReading('hifz', before)
    placesMoved()
  }
  toastUndo(told, before === p ? undefined : undo)
}

function openHifz() {
  closeSheet()
  void openReader(positions().hifz, 0, 'hifz')
  toast(`موضع حفظك: صفحة ${page}`)
}

const teaching = () => store.get<unknown>('plTeach', false) === true

function toggleTeaching() {
  if (!keep('plTeach', !teaching())) return
  toast(teaching() ? 'المصحف المعلّم: يسكت القارئ بعد كل آية بقدرها لتردّدها' : 'المصحف المعلّم متوقف')
  rToolsSheet()
}

const memorising = (): Tool[] => [
  ['rtHifz', 'الحفظ والتسميع', 'brain', memorise],
  ['rtRepeat', 'استمع وكرّر كل آية', 'repeat', repeatEach],
  ['rtHifzMark', 'علّم موضع حفظك', 'flag', () => onWhichPage(markHifz)],
  ['rtHifzOpen', 'افتح موضع حفظك', 'two', openHifz],
  ['rtTeach', 'المصحف المعلّم', 'mic', toggleTeaching, teaching()],
]

const moving = (): Tool[] => [
  ['rtMark', 'ضع علامة هنا', 'bookmark', () => onWhichPage(markPage)],
  ['rtScrub', 'انتقل بسرعة', 'slider', rdScrub],
  ['rtSurahs', 'السور', 'rows', () => mushafIndex('s')],
  ['rtJuz', 'الأجزاء', 'stack', () => mushafIndex('j')],
  ['rtHizb', 'الأحزاب', 'quarter', () => mushafIndex('h')],
  ['rtPage', 'انتقل لصفحة', 'hash', () => mushafIndex('p')],
  ['rtMarks', 'علاماتي وآخر ما قرأت', 'clock', rMarksSheet],
]

const GROUPS: [title: string, tools: () => Tool[]][] = [
  ['الاستماع', listening],
  ['الفهم', understanding],
  ['الحفظ', memorising],
  ['الانتقال', moving],
]

function pagesLeft(n: number) {
  if (n <= 2) return n === 1 ? 'باقي صفحة واحدة' : 'باقي صفحتان'
  return n <= 10 ? `باقي ${n} صفحات` : `باقي ${n} صفحة`
}

/** Today's portion of the khatma, or without a plan how far it has come. */
function portionHTML() {
  const khatma = mkGet()
  if (!khatma.p?.set) {
    const read = mkCount(khatma)
    const share = Math.max(2, Math.round((read / PAGES) * 100))
    return read ? `<b>ختمتك: ${read} من ${PAGES} صفحة</b>${progressBar(share)}` : ''
  }
  const today = mkToday()
  if (!today) return ''
  let left = 0
  for (let p = today.from; p <= today.to; p++) if (!khatma.r[p]) left++
  return left
    ? `<b>وردك اليوم من صفحة ${today.from} إلى ${today.to} · ${pagesLeft(left)}</b>`
    : '<b>أتممت وردك اليوم، تقبّل الله منك ✓</b>'
}

function rMoreExtra() {
  const [today, week] = rReadMin()
  const time = [today < 1 ? 'وقت القراءة: اليوم أقل من دقيقة' : `وقت القراءة: اليوم ${today} دقيقة`]
  if (week > today) time.push(`هذا الأسبوع ${week} دقيقة`)
  return `<div class="rtoday">${portionHTML()}<small>${time.join(' · ')}</small></div>`
}

/** The sheet of the reader's tools. */
export function rToolsSheet() {
  const groups = GROUPS.map(([title, tools]) => [title, tools()] as const)
  const tiles = (tools: Tool[]) => tools.map(([id, name, icon, , on]) => rtTile(id, name, icon, on)).join('')
  openSheet(
    `${sheetHead('أدوات المصحف')}${rMoreExtra()}
    ${groups.map(([title, tools]) => `<h3>${title}</h3><div class="rtiles">${tiles(tools)}</div>`).join('')}
    <div class="list ropts">${rowButton({ icon: 'gear', title: 'إعدادات المصحف', line: 'الوضع، حجم الخط، الزخرفة، طريقة العرض' }, { id: 'rtSettings' })}</div>`,
    'in-rsheet',
  )
  for (const [id, , , press] of groups.flatMap(([, tools]) => tools))
    onPress('#sheet', { [`#${id}`]: () => press() })
  onPress('#sheet', { '#rtSettings': rSettingsSheet })
  void offerMeanings($('#rtWords')!)
}
