/** The tray's menu, and the application menu of macOS. */
import { app, Menu, type MenuItemConstructorOptions } from 'electron'
import { HOUR } from '../app/desk/next'
import type { Settings } from '../bridge/messages'
import { refreshMini, toggleMini } from './mini'
import { IS_MAC } from './page'
import { prayedNow } from './prayed'
import { live, S, setSet } from './state'
import { closeToast } from './toast'
import { getUpdate } from './update'
import { showMain } from './window'

const SEPARATOR: MenuItemConstructorOptions = { type: 'separator' }

const MODES: [Settings['mode'], string][] = [
  ['pause', 'وقفة الصلاة (شاشة هادئة)'],
  ['notify', 'تنبيه في الركن مع الأذان'],
  ['off', 'بدون تنبيه'],
]

/** Also silences a call that sounds, which in its corner can't be reached by keys. */
function snooze(until: number) {
  live.snoozeUntil = until
  if (until && live.note?.kind === 'adhan') closeToast()
  refreshMini()
}

/** Built afresh each time it opens. */
export function trayMenu() {
  const { upd, thread } = live
  const snoozed = Date.now() < live.snoozeUntil
  return Menu.buildFromTemplate([
    ...(upd ? [{ label: `نزّل النسخة الجديدة ${upd.v}`, click: getUpdate }, SEPARATOR] : []),
    { label: 'افتح زرقين', click: () => showMain() },
    { label: 'النافذة الصغيرة', click: toggleMini },
    SEPARATOR,
    {
      label: 'عند الأذان',
      submenu: MODES.map(([mode, label]) => ({
        label,
        type: 'radio',
        checked: S.set.mode === mode,
        click: () => setSet({ mode }),
      })),
    },
    ...(thread
      ? [{ label: `صليت ${thread.p.n}، الحمد لله`, click: () => prayedNow(thread.p) }, SEPARATOR]
      : []),
    snoozed
      ? { label: 'أعد التنبيهات الآن', click: () => snooze(0) }
      : { label: 'أوقف التنبيهات ساعة', click: () => snooze(Date.now() + HOUR) },
    SEPARATOR,
    { label: 'خروج من زرقين', click: () => app.quit() },
  ])
}

export function setAppMenu() {
  if (!IS_MAC) return Menu.setApplicationMenu(null)
  Menu.setApplicationMenu(
    Menu.buildFromTemplate([
      {
        label: 'زرقين',
        submenu: [
          { label: 'عن زرقين', role: 'about' },
          SEPARATOR,
          { label: 'إخفاء', role: 'hide' },
          { label: 'خروج', accelerator: 'Command+Q', click: () => app.quit() },
        ],
      },
      {
        label: 'تحرير',
        submenu: [
          { label: 'نسخ', role: 'copy' },
          { label: 'لصق', role: 'paste' },
          { label: 'تحديد الكل', role: 'selectAll' },
          // On macOS a text field gets these keys only through the menu.
          { role: 'cut', visible: false },
          { role: 'undo', visible: false },
          { role: 'redo', visible: false },
        ],
      },
      {
        label: 'نافذة',
        submenu: [
          { label: 'تصغير', role: 'minimize' },
          { label: 'إغلاق', role: 'close' },
          { label: 'ملء الشاشة', role: 'togglefullscreen' },
        ],
      },
    ]),
  )
}
