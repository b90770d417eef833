import { spawn } from 'node:child_process'
import { mkdtempSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, test } from 'vitest'

/** Writes without end, each time one more, and tells what was written. */
const WRITER = `
  import { writeWhole } from './main/file.ts'
  const filler = 'x'.repeat(200_000)
  for (let n = Number(process.argv.at(-1)) + 1; ; n++) {
    writeWhole(process.argv.at(-2), JSON.stringify({ n, filler }))
    console.log(n)
  }`

/** Kills the writer at some moment; gives the last number that it told. */
async function writeAndKill(file: string, from: number) {
  const child = spawn(process.execPath, [
    '--import',
    'tsx',
    '--input-type=module',
    '-e',
    WRITER,
    file,
    `${from}`,
  ])
  let last = from
  child.stdout.on('data', text => {
    if (last === from) setTimeout(() => child.kill('SIGKILL'), Math.random() * 40)
    last = Number(`${text}`.trim().split('\n').at(-1))
  })
  await new Promise(ended => child.on('close', ended))
  return last
}

test('killed a hundred times while it writes, the file is whole and holds the last state', async () => {
  const lane = async () => {
    const folder = mkdtempSync(join(tmpdir(), 'zarqen-file-'))
    const file = join(folder, 'desk.json')
    let n = 0
    for (let i = 0; i < 10; i++) {
      const told = await writeAndKill(file, n)
      expect(told).toBeGreaterThan(n)
      n = JSON.parse(readFileSync(file, 'utf8')).n
      expect(n).toBeGreaterThanOrEqual(told)
    }
    rmSync(folder, { recursive: true })
  }
  await Promise.all(Array.from({ length: 10 }, lane))
}, 180_000)
