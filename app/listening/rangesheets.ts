/** Two sheets that hand a page, or some ayat of the surah, over to the ayah player in the page reader. */
import './sheets.css'
import { type Ayah, ayPage } from '../quran/ayat'
import { Q, sName } from '../quran/model'
import { openReader } from '../quran/open'
import { recite } from '../quran/recite'
import { type Choice, onPress, row, sheetHead, titledSegment, toggle } from '../runtime/controls'
import { layerShown } from '../runtime/guard'
import { closeSheet, keep, openSheet, toast } from '../runtime/sheet'
import { store } from '../runtime/store'
import { $, nOf, pressOnly, within } from '../runtime/text'
import { akPage, akSur } from './reached'
import { recKey, recSet } from './reciters'
import { among, TIMES, timesChoices } from './repeats'
import { RECITERS } from './voices'
import { akVoice } from './wholequran'

/** Plays ayat in the reader, in the voice of whole-Quran listening where that has every ayah. */
async function handOver(ayat: Ayah[], all: number, each: number) {
  closeSheet()
  if (!recSet(akVoice())) toast(`القارئ: ${RECITERS[recKey()].n}`)
  await openReader(ayPage(...ayat[0]), ayat[0][0])
  if (layerShown('reader')) recite.play(ayat, all, each)
}

const numberRow = (id: string, label: string, value: number, max: number, [less, more]: string[]) =>
  `<div class="bound"><b><label for="${id}">${label}</label></b>
    <span><button type="button" class="step" data-for="${id}" data-by="-1" aria-label="${less}">−</button>
    <input class="field" id="${id}" type="number" min="1" max="${max}" value="${value}">
    <button type="button" class="step" data-for="${id}" data-by="1" aria-label="${more}">+</button></span></div>`

const field = (id: string) => $<HTMLInputElement>(`#${id}`)!

const numberIn = (id: string, least = 1) =>
  within(least, Math.round(Number(field(id).value)) || least, Number(field(id).max))

function step({ dataset }: HTMLElement) {
  field(dataset.for!).value = String(numberIn(dataset.for!) + Number(dataset.by))
}

const launch = (label: string) =>
  `<div class="launch"><p class="ref" id="akSum" role="status"></p><button type="button" class="btn wide" id="akBegin">${label}</button></div>`

const pageAyat = () => Q!.pages[numberIn('akPageNo') - 1].map(([surah, ayah]): Ayah => [surah, ayah])

function pageSummary() {
  const [[surah, first], [lastSurah, last]] = [pageAyat()[0], pageAyat().at(-1)!]
  $('#akSum')!.textContent =
    surah === lastSurah
      ? `سورة ${sName(surah)} · من الآية ${first} إلى الآية ${last}`
      : `سورة ${sName(surah)} · من الآية ${first} إلى سورة ${sName(lastSurah)} الآية ${last}`
}

/** The sheet that plays one page. */
export function akPageSheet() {
  let all = among(TIMES, store.get('lsAll', 0), 0)
  openSheet(
    `${sheetHead('استمع لصفحة')}${numberRow('akPageNo', 'رقم الصفحة (١–٦٠٤)', akPage(), 604, ['الصفحة السابقة', 'الصفحة التالية'])}
    ${titledSegment('كم مرة تُعاد الصفحة', 'all', all, timesChoices('1 مرة'))}${launch('استمع للصفحة')}`,
    'in-listen',
  )
  const fix = () => {
    field('akPageNo').value = String(numberIn('akPageNo'))
    pageSummary()
  }
  fix()
  field('akPageNo').addEventListener('input', pageSummary)
  field('akPageNo').addEventListener('change', fix)
  onPress('#sheet', {
    '[data-by]': button => {
      step(button)
      fix()
    },
    '[data-all]': button => {
      all = Number(button.dataset.all)
      pressOnly(button)
    },
    '#akBegin': () => {
      store.set('lsAll', all)
      return handOver(pageAyat(), all, 1)
    },
  })
}

const EACH: Choice[] = [
  [1, 'مرة'],
  [3, '3'],
  [5, '5'],
  [10, '10'],
  [0, '<span role="img" aria-label="∞ دائمًا">∞</span>'],
]
const eachTimes = () => among([1, 3, 5, 10, 0], store.get('akMRep', 3), 3)
const allTimes = () => among([1, 3, 0], store.get('akMAll', 1), 1)

/** Puts both fields within the surah and in order, and tells what they hold. */
function fixRange() {
  const from = numberIn('akFrom')
  const to = numberIn('akTo', from)
  field('akFrom').value = String(from)
  field('akTo').value = String(to)
  const [each, all] = [eachTimes(), allTimes()]
  $('#akSum')!.textContent = [
    `من الآية ${from} إلى الآية ${to}`,
    nOf(to - from + 1, 'آية'),
    each > 1 ? `كل آية ${each} مرات` : each ? 'كل آية مرة' : 'كل آية دائمًا',
    ...(all === 1 ? [] : [all ? `ثم المدى ${all} مرات` : 'ثم المدى دائمًا']),
  ].join(' · ')
  return [from, to]
}

/** The sheet that repeats some ayat of the present surah, to learn them. */
export function akMemSheet() {
  const surah = akSur()
  const count = Q!.surahs[surah - 1][2]
  const steps = ['الآية السابقة', 'الآية التالية']
  let teach = store.get<unknown>('plTeach', false) === true
  openSheet(
    `${sheetHead(`التكرار للحفظ · سورة ${sName(surah)}`)}
    ${numberRow('akFrom', 'من الآية', 1, count, steps)}${numberRow('akTo', 'إلى الآية', Math.min(count, 5), count, steps)}
    ${titledSegment('كرّر كل آية', 'rep', eachTimes(), EACH)}
    ${titledSegment('ثم كرّر المدى كله', 'all', allTimes(), timesChoices('لا', [3]))}
    ${row({ title: 'مهلة لتردّد بعد كل آية', line: 'يسكت القارئ بقدر الآية لتعيدها بصوتك', end: toggle('مهلة للترديد', teach, { id: 'akTeach' }) })}
    ${launch('ابدأ التكرار في المصحف')}`,
    'in-listen',
  )
  fixRange()
  for (const id of ['akFrom', 'akTo']) field(id).addEventListener('change', fixRange)
  onPress('#sheet', {
    '[data-by]': step,
    '[data-rep]': button => keep('akMRep', Number(button.dataset.rep)),
    '[data-all]': button => keep('akMAll', Number(button.dataset.all)),
    '[data-rep], [data-all]': pressOnly,
    '[data-by], [data-rep], [data-all]': fixRange,
    '#akTeach': button => (button.ariaChecked = String((teach = !teach))),
    '#akBegin': () => {
      const [from, to] = fixRange()
      store.set('plTeach', teach)
      const ayat = Array.from({ length: to - from + 1 }, (_, i): Ayah => [surah, from + i])
      return handOver(ayat, allTimes(), eachTimes())
    },
  })
}
