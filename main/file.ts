/** Files that stand whole whenever the program ends: each is written beside its old one, and then takes its name. */
import { renameSync, rmSync, writeFileSync } from 'node:fs'
import { rename, rm, statfs, writeFile } from 'node:fs/promises'
import { dirname } from 'node:path'
import { setTimeout as wait } from 'node:timers/promises'

const SCAN = 1000

/** Those that could not be written the last time: the disk is full, or gone. */
export const unwritten = new Set<string>()

/** The room on the disk of this file. */
export async function freeBytes(file: string) {
  const { bavail, bsize } = await statfs(dirname(file))
  return bavail * bsize
}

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
    try {
      rmSync(fresh, { force: true, recursive: true })
    } catch {}
    return false
  }
}

/** Removes a file that is needed no more. Windows refuses that while a virus scanner reads it: then it stays. */
export async function discard(file: string) {
  unwritten.delete(file)
  await rm(file, { force: true, recursive: true }).catch(() => {})
}

/** The same for a long text, while the program goes on. */
export async function writeMeanwhile(file: string, text: string) {
  const fresh = `${file}.new`
  try {
    // tried again and again, half of it would wear the disk out
    if ((await freeBytes(file)) < Buffer.byteLength(text)) throw new Error('no room')
    await writeFile(fresh, text, { flush: true })
    // Windows refuses that while a virus scanner reads what is new: no sign of a full disk
    await rename(fresh, file).catch(() => wait(SCAN).then(() => rename(fresh, file)))
    return unwritten.delete(file) || true
  } catch {
    unwritten.add(file)
    await discard(fresh)
    return false
  }
}
