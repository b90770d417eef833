/** The players' end of the bridge: tells the small window what plays, and obeys its buttons. */
import type { Desk, PlayerState } from '../../bridge/messages'

const SILENT: PlayerState = { k: null, t: '', s: '', on: false, rec: '', st: -1, vol: 1, fav: [], sur: 0 }

export function startRemote(desk: Desk) {
  desk.send('desk:media', SILENT)
}
