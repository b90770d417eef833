/** Teaching a child: the voice, the surah and the repeats, and the ayat with their meanings. */
import './forms.css'
import './teach.css'
import { ayahText } from '../quran/ayat'
import { ended } from '../quran/item'
import { nameShown, Q, surahAyat, whenQuran } from '../quran/model'
import { type Choice, ico, LOADING, onPress, segment, sheetHead } from '../runtime/controls'
import { cur, onShow, redraw, type View } from '../runtime/router'
import { keep, openSheet } from '../runtime/sheet'
import { $, $$, esc, pressOnly } from '../runtime/text'
import { lettersHTML, lettersOf } from '../runtime/translation/said'
import { meaningHTML, tafsirKey, translationKey } from './explain'
import { isSurah } from './single'
import { HIFZ_SURAS, KV, kidsHzStop, lesson, teach, teachFrom } from './teach'

const TEACHERS = {
  mteach: {
    title: 'احفظ مع الشيخ المنشاوي والأطفال 🎧',
    how: 'يقرأ الشيخ الآية ثم يردّدها الأطفال بعده، فردّدها معهم حتى تحفظها',
    credit:
      'التلاوة: «المصحف المعلّم» بصوت الشيخ محمد صديق المنشاوي رحمه الله مع ترديد الأطفال، من موقع EveryAyah.',
  },
  muallim: {
    title: 'احفظ مع الشيخ الحصري 🎧',
    how: 'استمع إلى الآية، ثم ردّدها بعده حتى تحفظها',
    credit: 'التلاوة: «المصحف المعلّم» بصوت الشيخ محمود خليل الحصري رحمه الله، من موقع EveryAyah.',
  },
}

const VOICES: Choice[] = [
  ['mteach', 'مع الأطفال'],
  ['muallim', 'الشيخ الحصري'],
]

const REPEATS: Choice[] = [
  [1, '1 مرة'],
  [3, '3 مرات'],
  [5, '5 مرات'],
  [0, '∞ بلا توقف'],
]

const [START, WHOLE, STOP] = ['▶ ابدأ الحفظ', '▶ السورة كاملة', '⏸ إيقاف']

/** Where the meanings come from, if from anywhere. */
let meanings: string | undefined

const ayahRow = ([ayah, text]: [number, string]) => `<div class="row" dir="rtl">
  <button type="button" class="q grow" data-ayah="${ayah}">${ended(text, ayah)}${lettersHTML(lettersOf(`${lesson.s}:${ayah}`))}</button>
  ${meanings ? `<button type="button" class="badge" data-meaning="${ayah}">معناها</button>` : ''}</div>`

/** Opened at a surah, it is for whoever learns that one, and no child's page. */
let own = false

function render(surah?: string) {
  const chosen = isSurah(Number(surah))
  own ||= chosen
  teach(chosen ? Number(surah) : lesson.s)
  const { title, how, credit } = TEACHERS[KV() === 'mteach' ? 'mteach' : 'muallim']
  const chips = HIFZ_SURAS.map(
    s =>
      `<button type="button" class="chip" data-surah="${s}" aria-pressed="${s === lesson.s}" data-ar>${nameShown(s) || s}</button>`,
  )
  return `<div class="card tint teacher">${ico(own ? 'wave' : 'kid')}<div><b>${title}</b><p class="ref">${how}</p></div></div>
    ${segment('voice', KV(), VOICES)}<div class="chips">${chips.join('')}</div>
    <div class="card repeating"><b>تكرار كل آية</b>${segment('repeat', lesson.rep, REPEATS)}</div>
    <div class="two playing"><button type="button" class="btn" id="teachStart">${START}</button>
      <button type="button" class="btn soft" id="teachWhole">${WHOLE}</button></div>
    <p class="ref center">أو اضغط على أي آية لتبدأ منها</p>
    <div class="list">${Q ? surahAyat(lesson.s).map(ayahRow).join('') : LOADING}</div>
    <p class="ref"><span>${credit}</span> <span>وفيه جزء عمّ كاملًا. التلاوة تعمل بالإنترنت.</span></p>`
}

function showPlayer() {
  if (!$('#teachWhole')) return
  $('#teachStart')!.textContent = lesson.on && !lesson.full ? STOP : START
  $('#teachWhole')!.textContent = lesson.full ? STOP : WHOLE
  for (const [i, ayah] of $$('#main [data-ayah]').entries())
    ayah.ariaCurrent = String(lesson.on && i === lesson.i)
  $('#main [aria-current=true]')?.scrollIntoView({ behavior: 'smooth', block: 'center' })
}

/** The sheet with an ayah's meaning. */
async function kidsMeaning(surah: number, ayah: number) {
  const meaning = await meaningHTML(meanings!, [surah, ayah])
  if (cur !== 'teachq') return
  const text = `<p class="q portion" dir="rtl">${esc(ayahText(surah, ayah))}</p>`
  openSheet(sheetHead('معنى الآية') + text + meaning, 'in-planning')
}

const teachq: View = {
  root: 'in-teach',
  title: () => (own ? 'استمع وردّد' : 'علّم ابنك القرآن'),
  start() {
    lesson.tell = showPlayer
    onShow((next, left) => {
      if (left === 'teachq') kidsHzStop()
      else if (next === 'teachq') own = false
    })
  },
  render,
  after() {
    if (!whenQuran('teachq')) return
    onPress('#main', {
      '[data-surah]': ({ dataset }) => {
        lesson.s = Number(dataset.surah)
        redraw('teachq')
      },
      '[data-voice]': ({ dataset }) => {
        keep('kidsVoice', dataset.voice)
        redraw('teachq')
      },
      '[data-repeat]': button => {
        lesson.rep = lesson.left = Number(button.dataset.repeat)
        pressOnly(button)
      },
      '#teachStart': () => (lesson.on ? kidsHzStop() : teachFrom(lesson.i)),
      '#teachWhole': () => (lesson.on ? kidsHzStop() : teachFrom(0, true)),
      '[data-ayah]': ({ dataset }) => teachFrom(Number(dataset.ayah) - 1),
      '[data-meaning]': ({ dataset }) => kidsMeaning(lesson.s, Number(dataset.meaning)),
    })
  },
}

export async function teachView() {
  meanings = translationKey ?? (await tafsirKey())
  return teachq
}
