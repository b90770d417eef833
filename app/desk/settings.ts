/** The settings panel of the small window. Drawn once, so that focus and scrolling outlast a change. */
import type { MiniState, Settings } from '../../bridge/messages'
import { ic } from '../runtime/icons'
import { $$ } from '../runtime/text'

type Choice<K extends keyof Settings = keyof Settings> = [value: Settings[K], label: string]
type Choices = {
  [K in keyof Settings]: { key: K; name: string; note?: string; choices: Choice<K>[] }
}[keyof Settings]
type Switch = { key: keyof Settings; name: string; note: string; disabled?: true }

const minutes = (list: number[]) => list.map((n): [number, string] => [n, `${n} د`])

const CHOICES: Choices[] = [
  {
    key: 'pauseMin',
    name: 'مدة وقفة الصلاة',
    note: 'شاشة هادئة تغطي الجهاز عند الأذان، ثم يعود إليك وحده',
    choices: minutes([5, 10, 15, 20]),
  },
  { key: 'pre', name: 'تنبيه قبل الأذان', choices: [[0, 'بدون'], ...minutes([5, 10, 15])] },
  {
    key: 'nudge',
    name: 'ذكر يمر عليك وأنت تعمل',
    choices: [
      [0, 'بدون'],
      [30, 'كل 30 د'],
      [60, 'كل ساعة'],
      [120, 'كل ساعتين'],
    ],
  },
]

const SWITCHES: Switch[] = [
  { key: 'sound', name: 'صوت الأذان', note: 'بصوت المؤذن الذي اخترته في التطبيق' },
  { key: 'daily', name: 'تذكيرات اليوم', note: 'أذكار الصباح والمساء، والكهف يوم الجمعة' },
  {
    key: 'pill',
    name: 'شريط الصلاة على الشاشة',
    note: 'الصلاة القادمة وكم بقي عليها، فوق الساعة؛ اسحبه لأي مكان',
  },
]

const LOGIN: Switch = { key: 'login', name: 'يعمل مع تشغيل الجهاز', note: 'يبدأ في الخلفية بهدوء' }
const NO_LOGIN: Switch = { ...LOGIN, note: 'لا يتاح على هذا الجهاز', disabled: true }
const ONCE_PACKAGED: Switch = { ...NO_LOGIN, note: 'لا يتاح على هذا الجهاز إلا في النسخة المثبَّتة' }

const ASKS_LOGIN: Switch = { ...LOGIN, note: 'ينتظر إذنك في إعدادات النظام: عناصر تسجيل الدخول' }

/** macOS may hold back what the user wishes here. */
function loginSwitch({ atLogin, platform, set }: MiniState) {
  if (platform !== 'darwin') return atLogin === null ? NO_LOGIN : LOGIN
  if (atLogin === null) return ONCE_PACKAGED
  return set.login && !atLogin ? ASKS_LOGIN : LOGIN
}

const MODES: Choice<'mode'>[] = [
  ['pause', 'وقفة الصلاة'],
  ['notify', 'تنبيه بالأذان'],
  ['off', 'بدون'],
]

const segments = (key: keyof Settings, name: string, choices: Choice[]) =>
  `<div class="seg" role="group" aria-label="${name}">${choices.map(([value, label]) => `<button type="button" data-set="${key}" data-value="${value}">${label}</button>`).join('')}</div>`

const choiceRow = ({ key, name, note, choices }: Choices) =>
  `<div class="row"><b>${name}</b>${note ? `<small>${note}</small>` : ''}${segments(key, name, choices)}</div>`

const switchRow = ({ key, name, note, disabled }: Switch) =>
  `<button type="button" class="row flip" role="switch" data-set="${key}"${disabled ? ' disabled' : ''}><span><b>${name}</b><small>${note}</small></span><i></i></button>`

export const modes = () => segments('mode', 'عند الأذان', MODES)

export const settingsPanel = (state: MiniState) => `
  <header><button type="button" class="round" data-panel="close" aria-label="رجوع">${ic('@back')}</button><h1>إعدادات سطح المكتب</h1></header>
  <div class="rows">${CHOICES.map(choiceRow).join('')}${[...SWITCHES, loginSwitch(state)].map(switchRow).join('')}
    <p>افتح هذه النافذة من أي مكان: <kbd class="ltr">${state.platform === 'darwin' ? '⌘ ⌥ G' : 'Ctrl + Alt + G'}</kbd></p>
    <button type="button" class="quit" data-ask="mini:quit">خروج من زرقين</button>
    <small class="ltr">${state.version}</small></div>`

/** Presses the segments and turns the switches as the settings stand. */
export function showSettings(state: MiniState) {
  const set = { ...state.set, login: state.atLogin === true }
  for (const control of $$('[data-set]')) {
    const now = String(set[control.dataset.set as keyof Settings])
    if (control.role === 'switch') control.ariaChecked = now
    else control.ariaPressed = String(now === control.dataset.value)
  }
}

/** What a press on that control asks for. */
export function changeOf({ dataset: { set, value }, role, ariaChecked }: HTMLElement): Partial<Settings> {
  if (role === 'switch') return { [set!]: ariaChecked !== 'true' }
  const choices: Choice[] = set === 'mode' ? MODES : CHOICES.find(({ key }) => key === set)!.choices
  return { [set!]: choices.find(([choice]) => String(choice) === value)![0] }
}
