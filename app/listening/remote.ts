/** The players' end of the bridge: tells the small window what plays, obeys it, and falls silent for the adhan. */

import type { Desk, PlayerCommand, PlayerLists, PlayerState } from '../../bridge/messages'
import { adhanStop } from '../prayer/adhan'
import { Q } from '../quran/model'
import { attempt } from '../runtime/router'
import { store } from '../runtime/store'
import { within } from '../runtime/text'
import { deskVol, KINDS, npNext, npPrev, npToggle } from './mediakeys'
import { akSur } from './place'
import { players, silence } from './players'
import { RD_PAUSE, rdA, rdLast, rdOn, rdPlay, STATIONS } from './radio'
import { akRec, fullName, isReciter, recFavs, recKey, recLand } from './reciters'
import { AK_FULL, REC_LANDS, RECITERS } from './voices'
import { AK, akAudio, akLength, akMove, akPos, akStart, akVoice } from './wholequran'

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
  if (rdOn >= 0) return { k: 'radio', t: STATIONS[rdOn].n, s: STATIONS[rdOn].s, on: !RD_PAUSE && !rdA.paused }
  if (AK.on) {
    const sur = akSur()
    const [t, s] = [`سورة ${surahNames()[sur - 1]}`, RECITERS[akVoice()].n]
    return { k: 'quran', sur, t, s, on: !AK.paused && !akAudio.paused, pos: akPos(), dur: akLength() }
  }
  if (!players.ayah?.on()) return {}
  return { k: 'ayah', t: 'تلاوة من المصحف', s: RECITERS[recKey()].n, on: !players.ayah.element.paused }
}

const state = (): PlayerState => ({
  ...{ k: null, t: '', s: '', on: false, sur: 0 },
  ...{ rec: akRec(), st: rdOn, vol: deskVol(), fav: recFavs() },
  ...playing(),
})

function setVolume(volume: number) {
  store.set('deskVol', within(0, volume || 0, 1))
  for (const kind of KINDS) if (players[kind]) players[kind].element.volume = deskVol()
}

function listenTo(surah: number) {
  akMove(surah)
  if (!AK.on) akStart()
}

function obey(command: PlayerCommand) {
  const first = KINDS.find(kind => players[kind]?.on())
  switch (command.a) {
    case 'toggle':
      return first ? npToggle() : akStart()
    case 'next':
      return npNext()
    case 'prev':
      return npPrev()
    case 'stop':
      return first && silence(first)
    case 'vol':
      return setVolume(command.v)
    case 'rec':
      if (!isReciter(command.k)) return
      store.set('akRec', command.k)
      return listenTo(akSur())
    case 'surah':
      return listenTo(within(1, Math.round(command.s) || 1, 114))
    case 'station':
      return rdPlay(command.i)
    case 'quran':
      return AK.on || akStart()
    case 'radio':
      return rdOn < 0 && rdPlay(rdLast)
  }
}

/** Whole-Quran listening plays on. */
function hush() {
  silence('ayah', 'radio', 'message')
  adhanStop()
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

  desk.on('desk:hush', hush)
  desk.on('desk:mcmd', command => {
    attempt('player command', () => obey(command))
    setTimeout(report, 350)
  })
  report()
  setInterval(report, 1000)
}
