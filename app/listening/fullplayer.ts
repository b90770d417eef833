/** The sheet of the running playlist: what plays, and everything that can be changed while it does. */
import './sheets.css'
import { ayahText, ayPage } from '../quran/ayat'
import { type Choice, onPress, progressBar, sheetHead, titledSegment } from '../runtime/controls'
import { closeSheet, openSheet } from '../runtime/sheet'
import { store } from '../runtime/store'
import { $, esc, pressOnly } from '../runtime/text'
import {
  ayahTitle,
  PL,
  playCur,
  plJump,
  plNext,
  plPrev,
  plRate,
  plRateSet,
  plRepeats,
  plSleepSet,
  plSounds,
  plToggle,
  plWaits,
} from './ayahplayer'
import { lsOpen } from './listensheet'
import { reciterButton, recPicker } from './picker'
import { onPlayback } from './players'
import { type Playlist, repeatsOf } from './playlist'
import { recKey } from './reciters'
import { timesChoices } from './repeats'
import { SLEEP } from './sleep'
import { RATES } from './speed'
import { key, paintKey, playKey } from './transport'

function positionHTML({ list, i }: Playlist) {
  if (list.length > 40) return progressBar(i + 1, list.length)
  const dots = list.map(
    (ayah, k) =>
      `<button type="button" data-dot="${k}" class="${k < i ? 'past' : ''}" aria-current="${k === i}" aria-label="${ayahTitle(ayah)}" title="${ayahTitle(ayah)}"></button>`,
  )
  return `<div class="dots">${dots.join('')}</div>`
}

function nowHTML(pl: Playlist) {
  const ayah = pl.list[pl.i]
  return `<div class="plnow"><p class="q" dir="rtl" tabindex="0">${esc(ayahText(...ayah).replace(/۞\s*/g, ''))}</p>
    <p class="ref">${ayahTitle(ayah)} · صفحة ${ayPage(...ayah)}</p></div>
    ${positionHTML(pl)}
    <p class="ref ends"><span>الآية ${pl.i + 1} من ${pl.list.length}</span><span>${repeatsOf(pl, 'المدى دائمًا').join(' · ')}</span></p>`
}

const speeds = RATES.map((rate): Choice => [rate, rate === 1 ? 'عادية' : `<bdi dir="ltr">${rate}×</bdi>`])
const sleeps = [0, 15, 30, 60].map((minutes): Choice => [minutes, minutes ? `${minutes} د` : 'بدون'])

/** The repeats on offer, and the list's own: whoever learns by heart may have asked for more. */
const eachCounts = (rep: number) => [...new Set([2, 3, 5, rep])].filter(n => n > 1)

function setRepeats(which: 'rep' | 'all', button: HTMLElement) {
  const times = Number(button.dataset[which])
  store.set(which === 'rep' ? 'lsRep' : 'lsAll', times)
  plRepeats(which, times)
}

/** The playlist as the sheet last showed it. */
let drawn: Playlist | null = null

/** Opens the sheet of the running playlist. */
export function plFull() {
  if (!PL) return
  const scrolled = isOpen() ? $('#sheet')!.scrollTop : 0
  drawn = PL
  openSheet(
    `${sheetHead('المشغّل')}${reciterButton(recKey(), 'اضغط لتغيير القارئ')}${nowHTML(PL)}
    <div class="transport">${key('pfPrev', 'prev', 'الآية السابقة')}${playKey('تشغيل أو إيقاف', 'id="pfPlay"')}${key('pfNext', 'next', 'الآية التالية')}</div>
    ${titledSegment('كرّر كل آية', 'rep', PL.rep, timesChoices('مرة', eachCounts(PL.rep)))}
    ${titledSegment('ثم كرّر المدى كله', 'all', PL.all, timesChoices('لا'))}
    ${titledSegment('السرعة', 'rate', plRate(), speeds)}${titledSegment('مؤقّت النوم', 'sleep', SLEEP, sleeps)}
    <button type="button" class="btn soft wide" id="pfRange">غيّر المدى أو نقطة البداية</button>`,
    'in-listen in-transport',
  )
  $('#sheet')!.scrollTop = scrolled
  paintKey($('#pfPlay')!, plSounds(), plWaits())
  onPress('#sheet', {
    '#recBtn': pickReciter,
    '#pfPrev': plPrev,
    '#pfPlay': plToggle,
    '#pfNext': () => PL!.i + 1 < PL!.list.length && plNext(),
    '[data-dot]': dot => plJump(Number(dot.dataset.dot)),
    '[data-rep]': button => setRepeats('rep', button),
    '[data-all]': button => setRepeats('all', button),
    '[data-rate]': button => plRateSet(Number(button.dataset.rate)),
    '[data-sleep]': button => plSleepSet(Number(button.dataset.sleep)),
    '[data-rate], [data-sleep]': pressOnly,
    '#pfRange': () => lsOpen(),
  })
}

function pickReciter() {
  recPicker(() => {
    playCur()
    if (PL) plFull()
    else closeSheet()
  })
}

const isOpen = () => !!$('#sheet:not([hidden]) #pfPlay')

/** The sheet follows the recitation, and leaves with it. */
function follow() {
  if (!isOpen()) return
  if (!PL) closeSheet()
  else if (PL !== drawn) plFull()
  else paintKey($('#pfPlay')!, plSounds(), plWaits())
}

export function start() {
  onPlayback.push(follow)
}
