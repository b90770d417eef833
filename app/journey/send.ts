/** Passing a message on to someone. */
import { toast } from '../runtime/sheet'

/** By the platform's share sheet, else by the clipboard and with this note. Tells whether it went. */
export async function send(text: string, copied: string) {
  try {
    if (navigator.share) await navigator.share({ text })
    else await navigator.clipboard.writeText(text).then(() => toast(copied))
    return true
  } catch {
    return false
  }
}
