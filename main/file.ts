/** Files that stand whole whenever the program ends: each is written beside its old one, and then takes its name. */
import { renameSync, rmSync, writeFileSync } from 'node:fs'
import { rename, rm, writeFile } from 'node:fs/promises'

/** Those that could not be written the last time: the disk is full, or gone. */
export const unwritten = new Set<string>()

/** Tells whether the file was written. */
export function writeWhole(file: string, text: string) {
  const fresh = `${file}.new`
  try {
    writeFileSync(fresh, text, { flush: true })
    renameSync(fresh, file)
    return unwritten.delete(file) || true
  } catch {
    unwritten.add(file)
    // half a file would take the last room from all others
    rmSync(fresh, { force: true, recursive: true })
    return false
  }
}

/** The same for a long text, while the program goes on. */
export async function writeMeanwhile(file: string, text: string) {
  const fresh = `${file}.new`
  try {
    await writeFile(fresh, text, { flush: true })
    await rename(fresh, file)
    return unwritten.delete(file) || true
  } catch {
    unwritten.add(file)
    await rm(fresh, { force: true, recursive: true })
    return false
  }
}
