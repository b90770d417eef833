/** The settings panel of the small window, as markup. */
import type { MiniState, Settings } from '../../bridge/messages'
import { ic } from '../runtime/icons'

type Choices = { key: keyof Settings; name: string; note?: string; choices: [number, string][] }
type Switch = { key: keyof Settings; name: string; note: string }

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
  { key: 'login', name: 'يعمل مع تشغيل الجهاز', note: 'يبدأ في الخلفية بهدوء' },
]

export function settingsPanel({ set, platform, version }: MiniState) {
  const choices = ({ key, name, note, choices }: Choices) => {
    const buttons = choices.map(
      ([value, label]) =>
        `<button type="button" data-set="${key}" data-value="${value}" aria-pressed="${set[key] === value}">${label}</button>`,
    )
    return `<div class="row"><b>${name}</b>${note ? `<small>${note}</small>` : ''}<div class="seg">${buttons.join('')}</div></div>`
  }
  const toggle = ({ key, name, note }: Switch) =>
    `<button type="button" class="row flip" role="switch" aria-checked="${set[key]}" data-set="${key}" data-to="${!set[key]}">
      <span><b>${name}</b><small>${note}</small></span><i></i></button>`
  const keys = platform === 'darwin' ? '⌘ ⌥ G' : 'Ctrl + Alt + G'
  return `<header><button type="button" class="round" data-panel="close" aria-label="رجوع">${ic('@back')}</button><h1>إعدادات سطح المكتب</h1></header>
    <div class="rows">${CHOICES.map(choices).join('')}${SWITCHES.map(toggle).join('')}
      <p>افتح هذه النافذة من أي مكان: <kbd class="ltr">${keys}</kbd></p>
      <button type="button" class="quit" data-ask="mini:quit">خروج من زرقين</button>
      <small class="ltr">${version}</small></div>`
}
