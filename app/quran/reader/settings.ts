/** How the Mushaf looks and behaves. Every choice acts at once on the page under the sheet. */

import './sheets.css'
import { onPress, row, rowButton, segment, sheetHead, toggle } from '../../runtime/controls'
import { I, type Icon, ic } from '../../runtime/icons'
import { toastUndo } from '../../runtime/question'
import { keep, openSheet, toast } from '../../runtime/sheet'
import { store } from '../../runtime/store'
import { $, pressOnly } from '../../runtime/text'
import { activePos, chooseFor, positions, posList, readingName } from '../positions'
import { recite } from '../recite'
import { RD_AUTO, rdAutoSheet } from './autoturn'
import {
  type Ground,
  type Layout,
  layoutShown,
  rBg,
  rBgSet,
  rDecoSet,
  rNight,
  setLayout,
  toggleNight,
  writingSize,
  ZLV,
} from './look'
import { rAwake } from './meanwhile'
import { placesMoved, renderPage } from './reader'
import { el, page } from './state'
import { rtTile } from './tile'

/** The settings that are on or off, with their first values. */
const FIRST = { mFill: true, mRub: true, rNoCol: false, rFrm: false, rdPin: false, jzTip: true, rAwake: true }
type Flag = keyof typeof FIRST

const isOn = (flag: Flag) => store.get<unknown>(flag, FIRST[flag]) === true

const LAYOUTS: [Layout, name: string, icon: Icon, line: string][] = [
  ['wide', 'ملء العرض', 'wide', 'في النوافذ القصيرة تملأ الصفحة العرض بخط أكبر، ومرّر لأسفل لتكملها'],
  ['one', 'صفحة كاملة', 'one', 'الصفحة كاملة على الشاشة، كالمصحف المطبوع'],
  ['two', 'صفحتان', 'two', 'صفحتان متقابلتان، أنسب والهاتف بالعرض أو على الجهاز اللوحي'],
  ['text', 'نص مكتوب', 'typed', 'نص المصحف مكتوبًا بخط مجمع الملك فهد بدل الصفحة المصوّرة'],
]

const group = (title: string, rows: string[]) =>
  `<h3>${title}</h3><div class="list ropts">${rows.join('')}</div>`

const switchRow = (flag: Flag, icon: Icon, title: string, line: string) =>
  row({ icon, title, line, end: toggle(title, isOn(flag), { id: flag }) })

const swatch = (colour: string, name: string) => `<i class="swatch" style="--c:${colour}"></i> ${name}`

function tipHTML() {
  const text =
    'المس أي كلمة في المصحف لمسة مطوّلة، أو انقر عليها مرتين على الكمبيوتر، فتظهر لك خياراتها: معنى الكلمة، وتفسير الآية، والاستماع من عندها، والنسخ، والمشاركة، والحفظ في المفضلة.'
  return `<div class="rtip">${ic(I.tap)}<p><b>اختيار آية أو كلمة</b>${text}</p></div>`
}

function pageHTML() {
  const fills = { false: 'كما في المصحف', true: 'يملأ الشاشة' }
  const quarters = { true: 'عند التقليب', false: 'بدون' }
  const grounds = { app: 'فاتح', night: 'ليلي', auto: 'تلقائي' }
  return group('الصفحة', [
    row({
      icon: 'fill',
      title: 'حجم الصفحة',
      line: '«يملأ الشاشة» تتباعد فيه السطور قليلًا لتصل الصفحة إلى الأشرطة، وتملأ الشاشة كلها حين تخفي الأشرطة بلمسة',
      end: segment('value', isOn('mFill'), Object.entries(fills), {
        id: 'mFill',
        'aria-label': 'حجم الصفحة',
      }),
    }),
    row({
      icon: 'quarter',
      title: 'علامات الأرباع والأحزاب',
      line: 'تظهر بجانب السطر الذي يبدأ عنده الربع وأنت تقلّب الصفحة، ولا تغطي شيئًا من الصفحة',
      end: segment('value', isOn('mRub'), Object.entries(quarters), {
        id: 'mRub',
        'aria-label': 'علامات الأرباع',
      }),
    }),
    row({
      icon: 'sun',
      title: 'الوضع',
      end: `${segment('value', rBg(), Object.entries(grounds), { id: 'rBg', 'aria-label': 'الوضع' })}
      <small id="rBgLine"${rBg() === 'auto' ? '' : ' hidden'}>ليلي من المغرب إلى الفجر حسب مواقيت مدينتك</small>`,
    }),
    row({
      icon: 'words',
      title: 'حجم الخط',
      line: 'الأحجام الكبيرة تعرض المصحف مكتوبًا بخط كبير',
      end: segment('value', writingSize(), ZLV, { id: 'rdZoom', 'aria-label': 'حجم الخط' }),
    }),
  ])
}

function ornamentHTML() {
  const colours = { false: swatch('#3FA34D', 'ملوّنة'), true: swatch('#8A8A8A', 'بدون ألوان') }
  return group('الزخرفة', [
    row({
      icon: 'palette',
      title: 'ألوان الزخرفة',
      line: 'أسماء السور وأول صفحتين',
      end: segment('value', isOn('rNoCol'), Object.entries(colours), {
        id: 'rNoCol',
        'aria-label': 'ألوان الزخرفة',
      }),
    }),
    switchRow('rFrm', 'frame', 'إطار حول الصفحة', 'زخرفة كالمصحف المطبوع'),
  ])
}

const layoutLine = () => LAYOUTS.find(([key]) => key === layoutShown())![3]

const layoutHTML = () => `<h3>طريقة العرض</h3>
  <div class="rtiles" id="rLayout" role="group" aria-label="طريقة العرض">
    ${LAYOUTS.map(([key, name, icon]) => rtTile(`lay-${key}`, name, icon, key === layoutShown())).join('')}
  </div><p class="ref" id="rLayoutLine">${layoutLine()}</p>`

function readingHTML() {
  const readings = posList().map(({ k }): [string, string] => [k, readingName(k)])
  return group('أثناء القراءة', [
    switchRow('rdPin', 'tack', 'الشريطان ظاهران دائمًا', 'من غير ما تلمس الصفحة'),
    switchRow('jzTip', 'bell', 'تنبيه بداية الجزء والحزب', 'رسالة صغيرة وأنت تقلّب الصفحات'),
    rowButton({ icon: 'voice', title: 'القارئ', line: recite.reciter() }, { id: 'rReciter' }),
    switchRow('rAwake', 'awake', 'الشاشة لا تنطفئ', 'ما دام المصحف مفتوحًا'),
    rowButton(
      { icon: 'timer', title: 'تقليب تلقائي', line: RD_AUTO ? `كل ${RD_AUTO} دقيقة` : 'متوقف' },
      { id: 'rAuto' },
    ),
    row({
      icon: 'bookmark',
      title: 'تُحسب قراءتك على',
      end: segment('value', activePos(), readings, { id: 'rPos', 'aria-label': 'تُحسب قراءتك على' }),
    }),
  ])
}

function decorate() {
  rDecoSet()
  void renderPage()
}

function pinBars() {
  if (isOn('rdPin')) el.reader().classList.add('ui')
  void renderPage()
}

/** A press on one of a few choices; the one in force does nothing. */
const choosing = (choose: (value: string) => unknown) => (button: HTMLElement) => {
  if (button.ariaPressed === 'true') return
  pressOnly(button)
  choose(button.dataset.value!)
}

const storing = (key: string, apply: () => unknown) =>
  choosing(value => {
    keep(key, JSON.parse(value))
    apply()
  })

const flipping = (flag: Flag, apply?: () => unknown) => (button: HTMLElement) => {
  keep(flag, !isOn(flag))
  button.ariaChecked = String(isOn(flag))
  apply?.()
}

/** The page on show becomes this reading's place. */
function moveHere(key: string) {
  const before = positions()[key]
  const takeBack = chooseFor(key)
  void renderPage()
  if (before === page) return
  toastUndo('انتقلت القراءة إلى هنا', () => {
    takeBack()
    placesMoved()
    if ($('#rPos')?.checkVisibility()) rSettingsSheet()
  })
}

/** The sheet of the reader's settings. */
export function rSettingsSheet() {
  openSheet(
    `${sheetHead('إعدادات المصحف')}${tipHTML()}${pageHTML()}${ornamentHTML()}${layoutHTML()}${readingHTML()}
    <button type="button" class="link" id="rReset">رجّع الإعدادات الأصلية</button>`,
    'in-rsheet',
  )
  onPress('#sheet', {
    '#mFill button': storing('mFill', renderPage),
    '#mRub button': storing('mRub', renderPage),
    '#rBg button': button => {
      pressOnly(button)
      rBgSet(button.dataset.value as Ground)
      $('#rBgLine')!.hidden = rBg() !== 'auto'
    },
    '#rdZoom button': storing('rdZoom', renderPage),
    '#rNoCol button': storing('rNoCol', rDecoSet),
    '#rFrm': flipping('rFrm', decorate),
    '#rLayout button': button => {
      pressOnly(button)
      setLayout(button.id.slice('lay-'.length) as Layout)
      $('#rLayoutLine')!.textContent = layoutLine()
      void renderPage()
    },
    '#rdPin': flipping('rdPin', pinBars),
    '#jzTip': flipping('jzTip'),
    '#rReciter': () => recite.pickReciter(rSettingsSheet),
    '#rAwake': flipping('rAwake', rAwake),
    '#rAuto': rdAutoSheet,
    '#rPos button': choosing(moveHere),
    '#rReset': rSettingsReset,
  })
}

/** The settings of the page's look. Only older stores have the first three. */
const LOOK = [
  ...['rTone', 'rDim', 'rThk', 'rdZoom', 'rNoCol', 'rFrm', 'spread', 'wideRead', 'mushafText'],
  ...['mAuto', 'rdPin', 'jzTip', 'mFill'],
]

/** Puts the page's look back as it was at first. */
function rSettingsReset() {
  for (const key of LOOK) store.drop(key)
  if (rNight()) toggleNight()
  decorate()
  toast('رجعت إعدادات المصحف كما كانت')
  rSettingsSheet()
}
