/** The players' end of the bridge: tells the small window what plays, and falls silent for the adhan. */
import type { Desk, PlayerState } from '../../bridge/messages'
import { adhanStop } from '../prayer/adhan'
import { recite } from '../quran/recite'
import { VIEWS } from '../runtime/router'

const SILENT: PlayerState = { k: null, t: '', s: '', on: false, rec: '', st: -1, vol: 1, fav: [], sur: 0 }

function hush() {
  recite.stop?.()
  adhanStop()
}

export function startRemote(desk: Desk) {
  desk.on('desk:hush', hush)
  desk.send('desk:mlists', { recs: [], lands: [], stations: [], surahs: [], views: Object.keys(VIEWS) })
  desk.send('desk:media', SILENT)
}
