import { renameSync, writeFileSync } from 'node:fs'

/** Writes beside the file and renames: whenever the program ends, a whole file stands there. */
export function writeWhole(file: string, text: string) {
  writeFileSync(`${file}.new`, text, { flush: true })
  renameSync(`${file}.new`, file)
}
