/** The credit that QuranEnc asks for beside its texts: its name, and their version. */
import { esc } from '../runtime/text'

/** What `editions/<file>` holds. `day` is when the text was fetched. */
export type Edition = { version?: string; day: string }

export async function creditOf(file: string) {
  const edition: Edition | null = await fetch(`editions/${file}`)
    .then(answer => answer.json())
    .catch(() => null)
  const from = '<span>عن موقع QuranEnc.com</span>'
  if (!edition) return `(${from})`
  const label = edition.version ? 'الإصدار' : 'نسخة يوم'
  return `(${from} · <span>${label}</span> <bdi dir="ltr">${esc(edition.version ?? edition.day)}</bdi>)`
}
