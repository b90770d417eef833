/** The card of the day's message: a short passage on the hereafter or on good deeds, the same one for everybody. */
import './message.css'
import { npPlaying } from '../listening/mediakeys'
import { fullName } from '../listening/reciters'
import { stateSign } from '../listening/transport'
import { adhanSounds } from '../prayer/recordings'
import { ayahText, quoted } from '../quran/ayat'
import { ayahRange, numbered } from '../quran/item'
import { qTr } from '../quran/meaning'
import { sName } from '../quran/model'
import type { Run } from '../quran/reflections'
import { MARK } from '../runtime/brand'
import { riseCard } from '../runtime/cheer'
import { onPress } from '../runtime/controls'
import { DAY, now, utcDay } from '../runtime/days'
import { refresh } from '../runtime/router'
import { sharing } from '../runtime/sharing'
import { store } from '../runtime/store'
import { $ } from '../runtime/text'
import { tl } from '../runtime/translation/translate'
import { dmPlay, dmPlaying, dmRec, dmStop, dmWaits, onRecital } from './messagevoice'

// biome-ignore format: a passage after another
const DM: Run[] = [
  [99, 7, 8], [3, 185], [18, 110], [16, 97], [2, 281], [59, 18], [3, 133], [57, 21], [18, 46], [29, 64], [28, 77],
  [87, 16, 17], [23, 115], [21, 47], [2, 110], [39, 53], [18, 107, 108], [103, 1, 3], [3, 30], [6, 32], [80, 34, 37],
  [63, 10], [23, 99, 100], [35, 5], [16, 96], [11, 114], [4, 124], [50, 19], [89, 23, 24], [89, 27, 30], [69, 24],
  [10, 26], [55, 60], [3, 92], [19, 76], [17, 19], [42, 20],
]

function dmToday(): Run {
  const days = (utcDay(now()) - Date.UTC(2026, 0, 1)) / DAY
  return DM[((days % DM.length) + DM.length) % DM.length]
}

const TITLE = 'رسالة اليوم من القرآن'

function paintPlay() {
  const button = $('#dmPlay')
  if (!button) return
  button.classList.toggle('on', dmPlaying())
  button.innerHTML = `${stateSign(dmPlaying(), dmWaits())}<span>بصوت الشيخ ${fullName(dmRec())}</span>`
}

function design([surah, first, last]: Run, reference: string) {
  const ayat = ayahRange(first, last).map(ayah => `${ayahText(surah, ayah)} ﴿${ayah}﴾`)
  sharing.shareCard({ text: ayat.join(' '), ref: tl(reference) }, 'صمّم صورة للآية', `ayah-${surah}-${first}`)
}

export function showMessage() {
  const passage = dmToday()
  const [surah, first, last] = passage
  const ayat = ayahRange(first, last)
  const reference = last
    ? `سورة ${sName(surah)} · الآيات ${first}–${last}`
    : `سورة ${sName(surah)} · الآية ${first}`
  const overlay = riseCard(
    `<div class="cheercard dm" role="dialog" aria-label="${TITLE}">${MARK}<b>${TITLE}</b>
      <div class="dmtext"><p class="q">${ayat.map(ayah => numbered(quoted(surah, ayah), ayah)).join(' ')}</p>
        ${[...new Set(ayat.map(ayah => qTr(surah, ayah)))].join('')}</div>
      <small class="ref">${reference}</small>
      <button type="button" class="btn soft wide" id="dmPlay"></button>
      <button type="button" class="btn wide leave">بسم الله، نبدأ اليوم</button>
      <button type="button" class="link leave" id="dmShare">شارك الآية</button></div>`,
    'in-message in-transport',
    () => {
      dmStop()
      // the notes that waited behind the card
      refresh('today')
    },
  )
  onRecital(paintPlay)
  paintPlay()
  onPress(overlay, {
    '#dmPlay': () => (dmPlaying() ? dmStop() : dmPlay(passage)),
    '#dmShare': () => design(passage, reference),
  })

  if (store.get<unknown>('dmAuto', true) === false) return
  const begin = async () => {
    if (await adhanSounds()) return
    if (overlay.matches('.in') && !dmPlaying() && !npPlaying()) dmPlay(passage)
  }
  setTimeout(begin, 500)
  // a browser may hold the sound back until the first touch
  overlay.addEventListener('click', press => (press.target as Element).closest('button') || begin())
}
