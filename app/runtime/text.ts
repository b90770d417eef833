/** Small helpers for elements, numbers, markup and Arabic counting. */

export const $ = <T extends HTMLElement = HTMLElement>(selector: string) =>
  document.querySelector<T>(selector)
export const $$ = <T extends HTMLElement = HTMLElement>(selector: string) => [
  ...document.querySelectorAll<T>(selector),
]

/** Makes this the pressed one in its row of choices. */
export function pressOnly(button: Element) {
  for (const one of button.parentElement!.children) one.ariaPressed = String(one === button)
}

const AR = '٠١٢٣٤٥٦٧٨٩'

/** The value as text, in Western digits. */
export const ar = (value: unknown) => String(value).replace(/[٠-٩]/g, d => String(AR.indexOf(d)))

/** The number in Arabic-Indic digits, for the Mushaf's own places. */
export const toAI = (value: number | string) => String(value).replace(/\d/g, d => AR[+d])

/** The value, or the end of the range that it passes. */
export const within = (least: number, value: number, most: number) => Math.min(most, Math.max(least, value))

export const pad = (value: unknown) => String(value).padStart(2, '0')

/** Escapes a text for an element's content, or for an attribute's value between double quotes. */
export const esc = (value: unknown) =>
  String(value).replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/>/g, '&gt;').replace(/"/g, '&quot;')

/** One, two (nominative), two (genitive), 3 to 10, 11 and above. */
const AR_N: Record<string, [string, string, string, string, string]> = {
  سورة: ['سورة واحدة', 'سورتان', 'سورتين', 'سور', 'سورة'],
  يوم: ['يوم واحد', 'يومان', 'يومين', 'أيام', 'يومًا'],
  صفحة: ['صفحة واحدة', 'صفحتان', 'صفحتين', 'صفحات', 'صفحة'],
  آية: ['آية واحدة', 'آيتان', 'آيتين', 'آيات', 'آية'],
  نجمة: ['نجمة واحدة', 'نجمتان', 'نجمتين', 'نجوم', 'نجمة'],
  صلاة: ['صلاة واحدة', 'صلاتان', 'صلاتين', 'صلوات', 'صلاة'],
  سؤال: ['سؤال واحد', 'سؤالان', 'سؤالين', 'أسئلة', 'سؤالًا'],
  جزء: ['جزء واحد', 'جزءان', 'جزأين', 'أجزاء', 'جزءًا'],
  ذكر: ['ذكر واحد', 'ذكران', 'ذكرين', 'أذكار', 'ذكرًا'],
  دقيقة: ['دقيقة واحدة', 'دقيقتان', 'دقيقتين', 'دقائق', 'دقيقة'],
}

/** "3 سور", "يومان": the count of a noun as Arabic says it. */
export function nOf(count: number, noun: string, genitive = false): string {
  const n = Number(count)
  const forms = AR_N[noun]
  if (!forms) return `${n} ${noun}`
  const [one, two, twoGenitive, few, many] = forms
  if (n === 1) return one
  if (n === 2) return genitive ? twoGenitive : two
  const rest = n % 100
  if (rest >= 3 && rest <= 10) return `${n} ${few}`
  return `${n} ${rest === 0 ? noun : many}`
}

/** Arabic without its signs, and one letter for all that are written alike; what is typed goes through `fold`. */
export const norm = (text: string) =>
  text
    .replace(/[\u064B-\u065F\u0670\u06D6-\u06ED\u08F0-\u08F3\u0640]/g, '')
    .replace(/[أإآٱ]/g, 'ا')
    .replace(/ى/g, 'ي')
    .replace(/ة/g, 'ه')
    .replace(/ؤ/g, 'و')
    .replace(/ئ/g, 'ي')

/** Arabic without marks and punctuation, to compare how two texts begin. */
export const nk = (text: string) =>
  text
    .replace(/[\u064B-\u065F\u0670\u06D6-\u06ED\u08F0-\u08F3\u0640،,.؛:﴿﴾«»]/g, '')
    .replace(/\s+/g, ' ')
    .trim()

export function shuffle<T>(list: readonly T[]): T[] {
  const out = [...list]
  for (let i = out.length - 1; i > 0; i--) {
    const j = Math.floor(Math.random() * (i + 1))
    ;[out[i], out[j]] = [out[j], out[i]]
  }
  return out
}

/** Vibrates, where the device can. */
export function vib(pattern: number | number[]) {
  try {
    navigator.vibrate?.(pattern)
  } catch {}
}
