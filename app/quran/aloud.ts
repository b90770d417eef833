/** Reads a text aloud in the device's own voice. */
import { toast } from '../runtime/sheet'
import { begins, type Player } from '../runtime/sounding'

const UNAVAILABLE = 'القراءة الصوتية غير متاحة في هذا المتصفح'

/** Voices break off in the middle of a long text: they get it in short pieces, cut after a sentence. */
function pieces(text: string) {
  const flat = text.replace(/\s+/g, ' ').trim()
  return flat.match(/[^.!?\u061F\u060C]{1,180}[.!?\u061F\u060C]?/g) ?? (flat ? [flat] : [])
}

/** The piece being spoken. A cancelled piece also reports its end, and must not start the next. */
let current: SpeechSynthesisUtterance | undefined

export const speaking = () => !!current

let over = () => {}

export function hush() {
  const spoke = speaking()
  current = undefined
  window.speechSynthesis?.cancel()
  if (spoke) over()
}

const player: Player = { on: speaking, sounds: speaking, pause: hush, play: () => {}, stop: hush }

/** `ended` is called after the last piece, and when the voice fails or is silenced. */
export function readAloud(text: string, lang: string, ended: () => void) {
  if (!window.speechSynthesis) return toast(UNAVAILABLE)
  begins(player)
  over = ended
  const waiting = [...pieces(text)]
  const voice = speechSynthesis.getVoices().find(each => each.lang.startsWith(lang.slice(0, 2)))

  function next() {
    current = undefined
    if (!waiting.length) return ended()
    const piece = Object.assign(new SpeechSynthesisUtterance(waiting.shift()), { lang, rate: 0.95 })
    if (voice) piece.voice = voice
    piece.onend = () => piece === current && next()
    piece.onerror = () => {
      if (piece !== current) return
      current = undefined
      toast(UNAVAILABLE)
      ended()
    }
    current = piece
    speechSynthesis.speak(piece)
  }
  next()
}
