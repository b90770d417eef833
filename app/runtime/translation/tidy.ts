/** Takes sentences about an unfinished app out of the notes of a view; what is then empty is hidden. */
import { $, $$ } from '../text'

const PHRASES = [
  'سيُراجع|سيراجعه|في النموذج|التطبيق الكامل|فيديوهات الشرح لاحقًا',
  'full app|real app|prototype|reviewed by|Video links will',
  'vraie application|application (?:réelle|finale|complète)|revu par|liens vidéo',
  'aplikasi sebenarnya|prototipe?|ditinjau|Aplikasi lengkap|Tautan video',
  'gerçek uygulama|gözden geçirilecek|Tam uygulama|Video bağlantı',
  'اصل ایپ|پروٹوٹائپ|جائزہ (?:لیں|لے|لیا)|مکمل ایپ|ویڈیو کے لنک',
  'আসল অ্যাপে|প্রোটোটাইপ|পর্যালোচনা করবেন|পূর্ণ অ্যাপে|ভিডিও লিঙ্ক',
].join('|')

const ENDS = '.!؟?۔।'
const FOUND = new RegExp(PHRASES)
const SENTENCE = new RegExp(`[^${ENDS}«»]*(?:${PHRASES})[^${ENDS}]*[${ENDS}]?\\s*`, 'g')

export const tidy = (text: string) =>
  FOUND.test(text)
    ? text
        .replace(SENTENCE, cut => (/^\s/.test(cut) ? ' ' : ''))
        .replace(/[،,]\s*$/, '.')
        .trim()
    : text

function tidyNotes() {
  for (const note of $$('#main .note')) {
    if (!FOUND.test(note.textContent) || note.closest('[data-ar]')) continue
    const walk = document.createTreeWalker(note, NodeFilter.SHOW_TEXT)
    const texts: Text[] = []
    while (walk.nextNode()) texts.push(walk.currentNode as Text)
    for (const text of texts) {
      if (!text.parentElement || text.parentElement.closest('[data-ar]')) continue
      const kept = tidy(text.data)
      if (kept === text.data) continue
      const around = text.parentElement.closest<HTMLElement>('.note, p')
      text.data = kept
      if (around && !around.textContent.trim()) around.hidden = true
    }
  }
}

let timer: ReturnType<typeof setTimeout> | undefined

/** Looks at the notes after the present burst of changes. */
export function tidySoon() {
  if (!$('#main .note')) return
  clearTimeout(timer)
  timer = setTimeout(tidyNotes)
}
