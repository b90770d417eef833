/** The user's whole progress in one file, and back. */

import { dayKey } from '../runtime/days'
import { closeSheet, openSheet, toast } from '../runtime/sheet'
import { rawEntries, replaceEntries } from '../runtime/store'
import { $ } from '../runtime/text'
import { LOC } from '../runtime/translation/lang'

const NAME = 'زرقين'

export const bkFile = () =>
  new File(
    [JSON.stringify({ app: 'zarqen', v: 1, at: Date.now(), d: rawEntries() })],
    `zarqen-backup-${dayKey()}.json`,
    { type: 'application/json' },
  )

export async function bkOut() {
  const file = bkFile()
  if (navigator.canShare?.({ files: [file] })) {
    try {
      await navigator.share({ files: [file], title: NAME })
      return
    } catch (error) {
      if ((error as Error).name === 'AbortError') return
    }
  }
  const link = document.createElement('a')
  link.href = URL.createObjectURL(file)
  link.download = file.name
  document.body.append(link)
  link.click()
  setTimeout(() => {
    URL.revokeObjectURL(link.href)
    link.remove()
  }, 1500)
}

type Backup = { at?: number; entries: Record<string, string> }

/** The app's own entries of a backup, or nothing when the text is none. */
export function readBackup(text: string): Backup | undefined {
  try {
    const file = JSON.parse(text)
    if (file?.app !== 'zarqen' || typeof file.d !== 'object' || !file.d) return undefined
    const own = Object.entries(file.d).filter(
      (entry): entry is [string, string] => entry[0].startsWith('app4:') && typeof entry[1] === 'string',
    )
    const at = Number.isFinite(file.at) ? file.at : undefined
    return own.length ? { at, entries: Object.fromEntries(own) } : undefined
  } catch {
    return undefined
  }
}

const dateOf = (at: number) => {
  try {
    return new Intl.DateTimeFormat(LOC, { day: 'numeric', month: 'long', year: 'numeric' }).format(at)
  } catch {
    return ''
  }
}

export async function bkIn(file: File) {
  const text = await file.text().catch(() => undefined)
  if (text === undefined) return
  const backup = readBackup(text)
  if (!backup) return toast('هذا الملف ليس نسخة من زرقين')
  const date = backup.at === undefined ? '' : dateOf(backup.at)
  openSheet(`<div class="sheethead"><b>استرجاع النسخة</b></div>
    <p>ستحلّ بيانات الملف محلّ بياناتك الحالية على هذا الجوال. التسجيلات الصوتية للتسميع لا تنتقل.</p>
    ${date && `<p class="ref"><span>تاريخ النسخة:</span> <b>${date}</b></p>`}
    <button type="button" class="btn wide" id="bkGo">استرجع النسخة</button>
    <button type="button" class="link center" data-close>إلغاء</button>`)
  $('#bkGo')!.addEventListener('click', () => {
    const restored = replaceEntries(backup.entries)
    closeSheet()
    toast(restored ? 'تم استرجاع تقدّمك ✓' : 'لا تتسع ذاكرة التطبيق لهذه النسخة، وبقيت بياناتك كما هي')
    if (restored) setTimeout(() => location.reload(), 900)
  })
}
