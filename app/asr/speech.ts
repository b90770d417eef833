/** Listening through the web view's own recogniser. It ends its sessions as it likes, and is started again. */

type Recogniser = {
  lang: string
  continuous: boolean
  interimResults: boolean
  onresult: ((event: { results: Iterable<SpeechRecognitionResult> }) => void) | null
  onerror: ((event: { error: string }) => void) | null
  onend: (() => void) | null
  start: () => void
  stop: () => void
}

type SpeechListener = {
  /** a session begins: its text starts from nothing */
  begun: () => void
  /** all that this session has heard */
  heard: (text: string, final: boolean) => void
  /** the recogniser's error code, or "restarts" when its sessions keep ending at once */
  failed: (code: string) => void
}

/** The recogniser, while it is in use. */
let hzWeb: Recogniser | undefined
let began = 0
/** Sessions in a row that ended at once. A stop does not clear it. */
let quickEnds = 0

/** Starts one session. */
function hzListen(recogniser: Recogniser, listener: SpeechListener) {
  if (hzWeb !== recogniser) return
  began = Date.now()
  listener.begun()
  try {
    recogniser.start()
  } catch {}
}

/** Starts the next session when one has ended. */
function hzRestart(recogniser: Recogniser, listener: SpeechListener) {
  quickEnds = Date.now() - began < 1500 ? quickEnds + 1 : 0
  if (quickEnds >= 3) listener.failed('restarts')
  else setTimeout(() => hzListen(recogniser, listener), 80)
}

/** Starts to listen, and tells whether the web view has a recogniser. */
export function speechStart(listener: SpeechListener) {
  const offered = globalThis as Partial<Record<`${'' | 'webkit'}SpeechRecognition`, new () => Recogniser>>
  const Recognition = offered.SpeechRecognition ?? offered.webkitSpeechRecognition
  if (!Recognition) return false
  const recogniser = Object.assign(new Recognition(), {
    lang: 'ar-SA',
    continuous: true,
    interimResults: true,
  })
  recogniser.onresult = event => {
    const results = [...event.results]
    listener.heard(results.map(result => result[0].transcript).join(' '), !!results.at(-1)?.isFinal)
  }
  recogniser.onerror = ({ error }) => listener.failed(error)
  recogniser.onend = () => hzRestart(recogniser, listener)
  hzWeb = recogniser
  hzListen(recogniser, listener)
  return true
}

/** Stops listening. What the recogniser reports after this is not heard: it would land in the next recitation. */
export function speechStop() {
  if (!hzWeb) return
  hzWeb.onresult = hzWeb.onerror = hzWeb.onend = null
  hzWeb.stop()
  hzWeb = undefined
}
