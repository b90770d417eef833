/** What the page reader gets of the players. It comes with the reader, so a press never waits for code. */
import { closed } from '../quran/reader/reader'
import { recite, wordVoice } from '../quran/recite'
import { store } from '../runtime/store'
import { PL, playCur, playList, stopAudio } from './ayahplayer'
import { plFull, start as startFullPlayer } from './fullplayer'
import { lsOpen } from './listensheet'
import { recPicker } from './picker'
import { plMin, start as startBar, tucked } from './playerbar'
import { akSecond, akSeconds, keepSecond } from './reached'
import { recKey } from './reciters'
import { RECITERS } from './voices'
import { WREC, wdPlay, wdPrepare, wdRec, wdStop } from './wordaudio'

export function start() {
  // from now on the reached second has an owner
  if (akSecond()) keepSecond(...akSeconds().at(-1)!)
  Object.assign(recite, {
    tool: () => (tucked() ? plMin(false) : lsOpen()),
    listen: () => lsOpen(),
    play: playList,
    playing: () => !!PL,
    player: plFull,
    again: playCur,
    reciter: () => RECITERS[recKey()].n,
    pickReciter: recPicker,
  } satisfies typeof recite)
  Object.assign(wordVoice, {
    play: wdPlay,
    prepare: wdPrepare,
    voices: WREC,
    chosen: wdRec,
    choose: key => store.set('wdRec', key),
  } satisfies typeof wordVoice)
  closed.push(stopAudio, wdStop)
  startBar()
  startFullPlayer()
}
