/**
 * Electron's switches of package time. Left on, any program could start Zarqen as a plain Node, and use what the user
 * has allowed it, such as the microphone.
 */
import { spawnSync } from 'node:child_process'
import { readFileSync, writeFileSync } from 'node:fs'

/** The switches stand behind this text, twice in a program for two processors: version, number, and a 0 or 1 each. */
const MARK = 'dL7pKGdnNz796PbbjQWNKmHXBZaB9tsX'
const VERSION = 1
/** runAsNode, nodeOptions and nodeCliInspect. */
const OFF = [0, 2, 3]

export function turnOff(file: string) {
  const program = readFileSync(file)
  let at = program.indexOf(MARK)
  if (at < 0) throw new Error(`${file} has no switches that Electron documents.`)
  for (; at >= 0; at = program.indexOf(MARK, at + 1)) {
    const [version, number] = program.subarray(at + MARK.length, at + MARK.length + 2)
    if (version !== VERSION || number <= Math.max(...OFF))
      throw new Error(`${file} has other switches than those known here.`)
    for (const i of OFF) program.write('0', at + MARK.length + 2 + i)
  }
  writeFileSync(file, program)
}

const FRAMEWORK = 'Contents/Frameworks/Electron Framework.framework'

/** macOS opens no changed program before it is signed again; only a Mac can do that. */
export function secure(folder: string, name: string, isMac: boolean) {
  if (!isMac) return turnOff(`${folder}/${name}.exe`)
  const framework = `${folder}/${name}.app/${FRAMEWORK}`
  turnOff(`${framework}/Versions/A/Electron Framework`)
  if (process.platform !== 'darwin') return console.log('Sign this program before you try it on a Mac:')
  const { status, stderr } = spawnSync('codesign', ['--sign', '-', '--force', '--deep', framework])
  if (status !== 0) throw new Error(`codesign failed: ${stderr}`)
}
