import { mkdirSync, renameSync, writeFileSync } from 'node:fs'
import { dirname, join } from 'node:path'

/** Puts a whole file in place at once; a name may hold folders. */
export function saveIn(folder: string, name: string, content: string | Uint8Array) {
  const file = join(folder, name)
  mkdirSync(dirname(file), { recursive: true })
  writeFileSync(`${file}.new`, content)
  renameSync(`${file}.new`, file)
}

/** What one start tells the next. Who may only read here does without. */
export function leaveWord(file: string, text: string) {
  try {
    saveIn('', file, text)
  } catch {}
}
