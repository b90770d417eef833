/** Passing a message on to someone. */
import { toast } from '../runtime/sheet'

/** Passes a text on by the platform's share sheet, else by the clipboard with this note. Tells whether it went. */
export async function send(text: string, copied: string) {
  try {
    if (navigator.share) await navigator.share({ text })
    else await navigator.clipboard.writeText(text).then(() => toast(copied))
    return true
  } catch {
    return false
  }
}
