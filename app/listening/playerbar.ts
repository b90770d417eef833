/** The ayah player in the page reader: its bar under the page, and the page that follows the recitation. */
import './playerbar.css'
import { type Ayah, ayPage } from '../quran/ayat'
import { pagesShown } from '../quran/reader/look'
import { built, renderPage } from '../quran/reader/reader'
import { showRecited } from '../quran/reader/recited'
import { el, page, readerOpen, setPage } from '../quran/reader/state'
import { followTafsir } from '../quran/reader/tafsir-sheet'
import { onPress } from '../runtime/controls'
import { $ } from '../runtime/text'
import {
  ayahTitle,
  onAyah,
  PL,
  plLost,
  plNext,
  plSounds,
  plToggle,
  plWaits,
  reciting,
  stopAudio,
  teaching,
} from './ayahplayer'
import { plFull } from './fullplayer'
import { onPlayback } from './players'
import { repeatsOf } from './playlist'
import { key, paintKey, playKey, WAITING } from './transport'
import { RECITERS } from './voices'

const ROOT = 'in-player in-transport'

/** Whether a playlist is loaded and its bar folded away. */
export const tucked = () => !!PL && el.reader().classList.contains('plmin')

/** Folds the bar away, or brings it back. */
export function plMin(folded: boolean) {
  el.reader().classList.toggle('plmin', folded)
}

function build() {
  el.stage().insertAdjacentHTML(
    'afterend',
    `<div id="player" class="${ROOT}" role="group" aria-label="المشغّل" hidden><div>
      ${key('plBack', 'down', 'رجوع لأدوات المصحف')}${playKey('تشغيل أو إيقاف', 'id="plPlay"')}
      <button type="button" class="grow" id="plInfo"><b id="plTitle"></b><small id="plSub"></small></button>
      ${key('plNext', 'next', 'الآية التالية')}${key('plMore', 'slider', 'المشغّل وخياراته')}${key('plStop', 'halt', 'إيقاف التلاوة')}
    </div></div>`,
  )
  onPress('#player', {
    '#plBack': fold,
    '#plPlay': plToggle,
    '#plInfo, #plMore': plFull,
    '#plNext': plNext,
    '#plStop': stopAudio,
  })
}

/** The way back to the bar is among the reader's tools. */
function fold() {
  plMin(true)
  el.reader().classList.add('ui')
  $('#tListen')!.focus()
}

const inParts = (texts: string[]) => texts.map(text => `<span>${text}</span>`).join('<i> · </i>')

function paint() {
  const bar = $('#player')
  if (!bar) return
  // the keyboard's place doesn't leave with the bar
  if (!PL && bar.contains(document.activeElement)) $('#tListen')!.focus()
  bar.hidden = !PL
  $('#tListen')!.classList.toggle('on', !!PL)
  if (!PL) return showRecited(undefined)
  const line = [RECITERS[reciting].n, ...repeatsOf(PL, 'تكرار المدى دائمًا')]
  $('#plTitle')!.innerHTML = inParts(ayahTitle(PL.list[PL.i]).split(' · '))
  const instead = teaching ? 'ردّد الآية…' : plLost() && WAITING
  $('#plSub')!.innerHTML = instead || inParts(line)
  paintKey($('#plPlay')!, plSounds(), plWaits())
}

/** A turn holds the page's thread, which the next recording needs in order to begin: it waits this long. */
const SOUND_FIRST = 80
let turning: ReturnType<typeof setTimeout>

function turnTo(its: number) {
  if (!its || !readerOpen()) return
  const turns = !pagesShown().includes(its)
  if (turns) {
    setPage(its, its > page ? 1 : -1)
    void renderPage()
  }
  followTafsir(its, turns)
}

function follow(ayah: Ayah) {
  if (!readerOpen()) return
  plMin(false)
  showRecited(ayah)
  clearTimeout(turning)
  turning = setTimeout(() => turnTo(ayPage(...ayah)), SOUND_FIRST)
}

export function start() {
  built.push(build)
  onAyah.push(follow)
  onPlayback.push(paint)
}
