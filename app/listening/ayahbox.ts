/** The ayah that whole-Quran listening has reached, with the word that is being read. */
import { ayahText, pageAttr } from '../quran/ayat'
import { Q } from '../quran/model'
import { $, esc, toAI } from '../runtime/text'
import { tellPlayback } from './players'
import { akSur } from './reached'
import { findSecond } from './sameplace'
import { akTim, ayahAt, isTimed, otherRiwayah, type Timing, wordAt } from './timings'
import { RECITERS } from './voices'
import { AK, akAudio, akPos, akVoice } from './wholequran'

/** Of the reciter and surah `k` the timings: undefined while they are on their way, null when there are none. */
const AKN: { k: string; T?: Timing[] | null } = { k: '' }
/** What the box holds: an ayah or a note, the ayah's words, and the lit one. */
let shown: { box?: HTMLElement; what: string; words: HTMLElement[]; lit: number } = {
  what: '',
  words: [],
  lit: -1,
}

/** The words of an ayah, without the signs that stand between them. */
const akWords = (surah: number, ayah: number) =>
  ayahText(surah, ayah)
    .split(/\s+/)
    .filter(word => /[^\u06D6-\u06ED]/.test(word))

const ayahHTML = (surah: number, ayah: number) => `
  <p class="q" lang="ar" dir="rtl" tabindex="0">${akWords(surah, ayah)
    .map(word => `<span>${esc(word)}</span>`)
    .join(' ')}&nbsp;<i>${toAI(ayah)}</i></p>
  <div class="akref"><span>الآية ${ayah} من ${Q!.surahs[surah - 1][2]}</span>
    <button type="button" class="link" ${pageAttr(surah, ayah)}>افتح في المصحف ‹</button></div>`

function noteOf(voice: string) {
  if (otherRiwayah(voice))
    return `هذه التلاوة برواية ${RECITERS[voice].s.split(' · ')[0]}، فلا تُعرض الآية معها لأن المصحف هنا برواية حفص`
  if (!isTimed(voice)) return 'تظهر الآية مع التلاوة مع أغلب القرّاء، مثل الحصري والمنشاوي والقطامي والعفاسي'
  if (AKN.T !== null) return '…'
  return navigator.onLine
    ? 'لا تظهر الآيات مع هذه التلاوة الآن'
    : 'تظهر الآية هنا مع التلاوة حين يتصل الهاتف بالإنترنت'
}

function fill(box: HTMLElement, what: string, html: () => string) {
  if (box === shown.box && what === shown.what) return
  const onLink = box.contains(document.activeElement)
  box.innerHTML = html()
  shown = { box, what, words: [...box.querySelectorAll<HTMLElement>('.q > span')], lit: -1 }
  if (onLink) box.querySelector('button')?.focus({ preventScroll: true })
}

function light(index: number) {
  if (index === shown.lit) return
  shown.words[shown.lit]?.classList.remove('on')
  shown.lit = index
  const word = shown.words[index]
  if (!word) return
  word.classList.add('on')
  const text = word.parentElement!
  if (text.scrollHeight > text.clientHeight + 4)
    text.scrollTop = word.offsetTop + (word.offsetHeight - text.clientHeight) / 2
}

/** An answer for a surah or a reciter that has been left meanwhile is dropped. */
async function fetchTimings(key: string, voice: string, surah: number) {
  Object.assign(AKN, { k: key, T: undefined })
  const timings = await akTim(voice, surah)
  await findSecond(voice)
  if (AKN.k !== key) return
  AKN.T = timings
  // without a line the timings are asked for again once the recording comes
  if (!timings) akAudio.addEventListener('loadedmetadata', () => (AKN.k = ''), { once: true })
  tellPlayback()
  akNowPaint()
}

/** Brings the box up to date. It is written anew only when the ayah changes. */
function akNowPaint() {
  const box = $('#akAy')
  if (!box || !Q) return
  const [voice, surah] = [akVoice(), akSur()]
  const key = `${voice}:${surah}`
  if (AKN.k !== key) void fetchTimings(key, voice, surah)
  if (!AKN.T) return fill(box, noteOf(voice), () => `<p class="ref">${noteOf(voice)}</p>`)
  const ms = akPos() * 1000
  const timing = ayahAt(AKN.T, ms)
  fill(box, `${surah}:${timing.a}`, () => ayahHTML(surah, timing.a))
  light(wordAt(timing, ms, shown.words.length))
}

let looping = false

function frame() {
  looping = AK.on && !akAudio.paused && !!$('#akAy')
  akNowPaint()
  if (looping) requestAnimationFrame(frame)
}

/** Paints now, and every frame for as long as the box is on screen and the recording plays. */
export function akLoop() {
  if (looping) akNowPaint()
  else frame()
}
