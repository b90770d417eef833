/** Decorated Arabic headings and the fitting of the bar's title. Never for Quran text. */
import { $, esc } from './text'
import { EN } from './translation/lang'

const swash = (word: string) => `<span class="swash">${word}</span>`

/** data-ar */
const FANCY: Record<string, string | undefined> = {
  'القرآن الكريم': `<span class="nw">${swash('القرآن')} الكريم</span>`,
  'أذكار اليوم والليلة': 'أذكار اليوم والليلـــة',
  'يوم الجمعة': 'يوم <span class="fatha3">الجمعَـــة</span>',
  'ركن الأطفال': `${swash('ركن')} الأطفال`,
  بستانك: swash('بستانك'),
  متابعتي: swash('متابعتي'),
  'قصص وتعلّم': `${swash('قصص')} وتعلّم`,
  'رحلتي مع الله': `${swash('رحلتي')} مع الله`,
  الأذكار: swash('الأذكار'),
  الأذان: swash('الأذان'),
  المصحف: swash('المصحف'),
  'المصحف الشريف': `${swash('المصحف')} الشريف`,
  الأدعية: 'الأدعيـــة',
  'السيرة النبوية': 'السيـــرة النبوية',
}

export const isFancy = (title: string) => !EN && Object.hasOwn(FANCY, title)
/** A title in its ornate lettering where it has one, as markup. */
export const fancy = (title: string) =>
  isFancy(title) ? `<span class="fx">${FANCY[title]}</span>` : esc(title)

/** The letters that a kashida may follow (data-ar). */
export const JOINS = 'بتثجحخسشصضطظعغفقكمنهيئى'

/** The word with one joint stretched, the last that can be; a lam is never parted from its alef. */
export function kash(word: string) {
  const letters = [...word]
  for (let i = letters.length - 2; i > 0; i--) {
    const next = letters[i + 1]
    if (JOINS.includes(letters[i]) && next >= '\u0622' && next <= '\u064A' && next !== 'ء')
      return `${letters.slice(0, i + 1).join('')}ـــ${letters.slice(i + 1).join('')}`
  }
  return word
}

/** Shrinks the bar's title until it fits on its line; one that still doesn't takes two. */
export function fitTitle() {
  const title = $('#barTitle')!
  title.style.fontSize = title.style.whiteSpace = ''
  if (!title.textContent.trim()) return
  // while one recites from memory there is no bar to measure: it is back in the next frame
  if (!title.clientWidth) return void requestAnimationFrame(() => title.clientWidth && fitTitle())
  let size = Number.parseFloat(getComputedStyle(title).fontSize)
  const floor = EN ? 13 : 15
  while (title.scrollWidth > title.clientWidth + 1 && size > floor) {
    size = Math.max(floor, size - 1)
    title.style.fontSize = `${size}px`
  }
  if (title.scrollWidth > title.clientWidth + 1) title.style.whiteSpace = 'normal'
}
