/** Who sounds. Every player reports here when it begins, and none needs to know of the others. */

export type Player = {
  /** Whether it is in use, sounding or paused. */
  on: () => boolean
  /** Whether it is meant to be heard now, even if its connection keeps it waiting. */
  sounds: () => boolean
  pause: () => void
  /** Goes on after a pause. */
  play: () => void
  stop: () => void
  next?: () => void
  previous?: () => void
  /** Listening for a long while, as to the radio: it replaces another of its kind, and only interrupts any other. */
  lasting?: boolean
  /** The call to prayer doesn't pause it. */
  throughAdhan?: boolean
}

/** All that have been heard since the start, the latest first. */
let players: readonly Player[] = []
/** Called when anybody begins to sound here: a microphone that hears the user recite is not to hear others. */
export const onSound: (() => void)[] = []
/** Who goes on when something brief has ended. */
let interrupted: Player | undefined

/** The one that commands are meant for: who sounds, or else sounded last and is still in use. */
export const speaker = () => players.find(player => player.on())

export const sounding = () => players.filter(player => player.sounds())

/**
 * A browser may have the app open in several tabs, each with players of its own. The desktop program's windows that
 * call to prayer listen here too.
 */
let tabs: BroadcastChannel | undefined

function tellTabs(news: 'begins' | 'adhan') {
  if (!tabs) {
    tabs = new BroadcastChannel('sounding')
    tabs.onmessage = ({ data }) => (data === 'adhan' ? hushHere() : quietHere())
  }
  tabs.postMessage(news)
}

function quietHere() {
  interrupted = undefined
  for (const player of sounding()) player.pause()
}

/** Pauses whoever sounds, for the user's own recitation into the microphone. */
export function quiet() {
  tellTabs('begins')
  quietHere()
}

/** Silences whoever sounds, the call to prayer too. For every beginning, also after a pause. */
export function begins(player: Player) {
  tellTabs('begins')
  for (const listener of onSound) listener()
  interrupted = undefined
  const others = players.filter(other => other !== player)
  players = [player, ...others]
  for (const other of others) {
    if (player.lasting && other.lasting && other.on()) other.stop()
    else if (other.sounds()) other.pause()
  }
}

/** The same for something brief, after which the other goes on. */
export function interrupts(player: Player) {
  const others = sounding().filter(one => one !== player)
  const before = interrupted
  begins(player)
  interrupted = before ?? others.find(one => one.on())
}

/** Something brief has ended, and who was interrupted goes on; but nobody after a pause that the user asked for. */
export function ends(asked = false) {
  const other = interrupted
  interrupted = undefined
  if (!asked && other?.on()) other.play()
}

function hushHere() {
  interrupted = undefined
  for (const listener of onSound) listener()
  for (const player of sounding()) if (!player.throughAdhan) player.pause()
}

/**
 * The call to prayer pauses whoever sounds; a press on play goes on from there. A page is itself the player of the call
 * when no desktop program calls.
 */
export function hushAll(call?: Player) {
  tellTabs('adhan')
  hushHere()
  if (call) players = [call, ...players.filter(player => player !== call)]
}
