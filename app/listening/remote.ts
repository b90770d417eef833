/** The players' end of the bridge: tells the small window what plays, obeys it, and falls silent for the adhan. */

import type { Desk, PlayerCommand, PlayerLists, PlayerState } from '../../bridge/messages'
import { Q } from '../quran/model'
import { attempt } from '../runtime/router'
import { hushAll } from '../runtime/sounding'
import { store } from '../runtime/store'
import { within } from '../runtime/text'
import { applyVolume, deskVol } from './element'
import { npNext, npPrev, npStop, npToggle } from './mediakeys'
import { heard } from './players'
import { rdOn, rdPlay, rdResume, STATIONS } from './radio'
import { akSur } from './reached'
import { akRec, fullName, isReciter, recFavs, recKey, recLand } from './reciters'
import { WAITING } from './transport'
import { AK_FULL, REC_LANDS, RECITERS } from './voices'
import { AK, akAudio, akLength, akMove, akPos, akRecSet, akResume, akStart, akVoice } from './wholequran'

/** The small window is in Arabic, whatever the app's language. */
const surahNames = () => Q?.surahs.map(([, name]) => name) ?? []

const lists = (): PlayerLists => ({
  recs: Object.keys(AK_FULL).map(key => [key, fullName(key), recLand(key)]),
  lands: REC_LANDS,
  stations: STATIONS.map(station => station.n),
  surahs: surahNames(),
})

/** data-ar */
function playing(): Partial<PlayerState> {
  const player = heard()
  if (!player) return {}
  const on = player.sounds()
  if (rdOn >= 0 && player.live) return { k: 'radio', t: STATIONS[rdOn].n, s: STATIONS[rdOn].s, on }
  if (AK.on && player.element === akAudio) {
    const sur = akSur()
    const [t, s] = [`سورة ${surahNames()[sur - 1]}`, RECITERS[akVoice()].n]
    return { k: 'quran', sur, t, s, on, pos: akPos(), dur: akLength() }
  }
  // a muezzin's preview or the user's own recording is nobody's recitation
  if (!player.about && !player.surah) return {}
  const [t, s] = player.about?.() ?? ['تلاوة من المصحف', RECITERS[recKey()].n]
  return { k: 'ayah', t, s, on, alone: !player.next }
}

const state = (): PlayerState => ({
  ...{ k: null, t: '', s: '', on: false, sur: 0 },
  ...{ rec: akRec(), st: rdOn, vol: deskVol(), fav: recFavs() },
  ...playing(),
  ...(heard()?.lost?.() && { s: WAITING }),
})

function setVolume(volume: number) {
  store.set('deskVol', within(0, volume || 0, 1))
  applyVolume()
}

function listenTo(surah: number) {
  akMove(surah)
  if (!AK.on) akStart()
}

function obey(command: PlayerCommand) {
  switch (command.a) {
    case 'toggle':
      return heard() ? npToggle() : akStart()
    case 'next':
      return npNext()
    case 'prev':
      return npPrev()
    case 'stop':
      return npStop()
    case 'vol':
      return setVolume(command.v)
    case 'rec':
      if (!isReciter(command.k)) return
      akRecSet(command.k)
      return AK.on || akStart()
    case 'surah':
      return listenTo(within(1, Math.round(command.s) || 1, 114))
    case 'station':
      return rdPlay(command.i)
    case 'quran':
      return (AK.on && !AK.paused) || akResume()
    case 'radio':
      return rdResume()
  }
}

export function startRemote(desk: Desk) {
  let complete = false
  let told = ''

  /** Only what has changed is sent; a surah's position counts in steps of five seconds. */
  function report() {
    if (!complete) desk.send('desk:mlists', lists())
    complete = !!Q
    const now = state()
    const text = JSON.stringify({ ...now, pos: Math.floor((now.pos ?? 0) / 5) })
    if (text !== told) desk.send('desk:media', now)
    told = text
  }

  desk.on('desk:hush', () => hushAll())
  desk.on('desk:mcmd', command => {
    attempt('player command', () => obey(command))
    setTimeout(report, 350)
  })
  report()
  setInterval(report, 1000)
}
