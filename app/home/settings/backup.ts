/** The user's whole progress in one file, and back. */
import './backup.css'
import { appName } from '../../runtime/brand'
import { ico, onPress, sheetHead } from '../../runtime/controls'
import { dayKey } from '../../runtime/days'
import { keepFile } from '../../runtime/save'
import { closeSheet, NO_STORE, openSheet, toast } from '../../runtime/sheet'
import { rawEntries, refused, replaceEntries } from '../../runtime/store'
import { $ } from '../../runtime/text'
import { LOC } from '../../runtime/translation/lang'
import type { Group } from './groups'

const bkFile = () =>
  new File(
    [JSON.stringify({ app: 'zarqen', v: 1, at: Date.now(), d: rawEntries() })],
    `zarqen-backup-${dayKey()}.json`,
    { type: 'application/json' },
  )

const bkOut = () => (refused() ? toast(NO_STORE) : keepFile(bkFile(), appName))

type Backup = { at?: number; entries: Record<string, string> }

/** The app's own entries of a backup, or nothing when the text is none. */
function readBackup(text: string): Backup | undefined {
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

const NO_PLACE = 'لا تتسع ذاكرة التطبيق لهذه النسخة، وبقيت بياناتك كما هي'

/** No store holds that much; only to read it could end the page. */
const MOST_BYTES = 32 * 1024 * 1024

async function bkIn(file: File) {
  if (file.size > MOST_BYTES) return toast(NO_PLACE)
  const text = await file.text().catch(() => undefined)
  if (text === undefined) return
  const found = readBackup(text)
  if (!found) return toast('هذا الملف ليس نسخة من زرقين')
  const date = found.at === undefined ? '' : dateOf(found.at)
  openSheet(
    `<div class="restore">${sheetHead('استرجاع النسخة', '')}
    <p>ستحلّ بيانات الملف محلّ بياناتك الحالية على هذا الجوال. التسجيلات الصوتية للتسميع لا تنتقل.</p>
    ${date && `<div class="list"><p class="row">${ico('calendar')}<span class="grow"><small>تاريخ النسخة:</small> <b data-ar>${date}</b></span></p></div>`}
    <div class="two"><button type="button" class="btn" id="bkGo">استرجع النسخة</button>
      <button type="button" class="btn soft" data-close>إلغاء</button></div></div>`,
    'in-backup',
  )
  $('#bkGo')!.addEventListener('click', () => restore(found))
}

function restore({ entries }: Backup) {
  closeSheet()
  if (!replaceEntries(entries)) return toast(NO_PLACE)
  toast('تم استرجاع تقدّمك ✓')
  setTimeout(() => location.reload(), 900)
}

export const backup: Group = {
  title: 'نقل تقدّمك',
  icon: 'gear',
  html: () => `<div class="carry"><p>احفظ ختمتك وحفظك وأذكارك وإعداداتك في ملف، ثم افتحه على جوالك الجديد. لا حساب ولا خادم: الملف عندك أنت.</p>
    <div class="two"><button type="button" class="btn" id="bkOut">احفظ نسخة</button>
      <button type="button" class="btn soft" id="bkIn">استرجع نسخة</button></div>
    <input type="file" id="bkFile" accept=".json,application/json" hidden></div>`,
  wire(body) {
    const picker = $<HTMLInputElement>('#bkFile')!
    onPress(body, { '#bkOut': bkOut })
    onPress(body, { '#bkIn': () => picker.click() })
    picker.addEventListener('change', () => {
      const file = picker.files?.[0]
      picker.value = ''
      if (file) void bkIn(file)
    })
  },
}
