/** Draws the 604 pages on every core, and writes what the reader finds them by. */
import { fork } from 'node:child_process'
import { mkdirSync, renameSync, rmSync, writeFileSync } from 'node:fs'
import { availableParallelism } from 'node:os'
import type { Order, Packed } from './pack'

const PACKS = 151

/** Reads layout.json and quran.json of the folder; its mushaf/ is replaced once all is drawn. */
export async function makePages(folder: string) {
  const to = `${folder}/mushaf.new`
  rmSync(to, { recursive: true, force: true })
  mkdirSync(to)
  const packs: Packed[] = []
  let next = 0
  const draw = () =>
    new Promise<void>((done, fail) => {
      const child = fork(new URL('./pack.ts', import.meta.url))
      const order = () => {
        if (next < PACKS) child.send({ pack: next++, from: folder, to } satisfies Order)
        else child.disconnect()
      }
      child.on('message', (packed: Packed) => {
        packs.push(packed)
        if (process.stdout.isTTY) process.stdout.write(`\rMushaf pages … ${packs.length * 4} of 604 `)
        order()
      })
      child.on('exit', code => (code ? fail(new Error('A page could not be drawn.')) : done()))
      order()
    })
  await Promise.all(Array.from({ length: availableParallelism() }, draw))

  packs.sort((a, b) => a.pack - b.pack)
  const index = packs.flatMap(({ pack, lengths }) => {
    let offset = 0
    return lengths.map(length => {
      offset += length
      return [pack, offset - length, length]
    })
  })
  writeFileSync(`${to}/index.json`, JSON.stringify(index))
  writeFileSync(`${to}/marks.json`, JSON.stringify(Object.assign({}, ...packs.map(({ marks }) => marks))))
  writeFileSync(`${to}/words.bin`, Uint8Array.from(packs.flatMap(({ boxes }) => boxes)))
  rmSync(`${folder}/mushaf`, { recursive: true, force: true })
  renameSync(to, `${folder}/mushaf`)
}
