/** The folding of the searches in the app's own texts. Not in text.ts, which comes with every start. */
import { norm } from './text'

/** The letters that Urdu writes in its own way, and the Arabic ones that a search takes them for (data-ar). */
const URDU: Record<string, string> = { ی: 'ي', ک: 'ك', ہ: 'ه', ھ: 'ه', ۃ: 'ه' }

/**
 * What a search compares, in every language: without case, vowel marks, accents and apostrophes. "Jumu’ah" is
 * found by "jumuah", "İzmir" and "Isparta" by an i of either kind, and a surah by its name as Urdu writes it.
 */
export const fold = (text: string) =>
  norm(text.toLowerCase())
    .normalize('NFD')
    .replace(/[\u0300-\u036F'’]/g, '')
    .replace(/ı/g, 'i')
    .replace(/[یکہھۃ]/g, letter => URDU[letter])
    .replace(/\u00A0/g, ' ')
