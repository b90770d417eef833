/** Files that stand whole whenever the program ends, and on a full disk as they were. Each tells whether it was written. */
import { appendFileSync, renameSync, rmSync, statSync, truncateSync, writeFileSync } from 'node:fs'

/** Writes a new file beside the old one, whose name it then takes. */
export function writeWhole(file: string, text: string) {
  const fresh = `${file}.new`
  try {
    writeFileSync(fresh, text, { flush: true })
    renameSync(fresh, file)
    return true
  } catch {
    // half a file would take the last room from all others
    try {
      rmSync(fresh, { force: true, recursive: true })
    } catch {}
    return false
  }
}

/** Adds to the end of a file that is there. */
export function addTo(file: string, text: string) {
  const { size } = statSync(file)
  try {
    appendFileSync(file, text)
    return true
  } catch {}
  try {
    truncateSync(file, size)
  } catch {}
  return false
}
