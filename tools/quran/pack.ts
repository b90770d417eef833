/**
 * One of the processes that draw the pages: it is sent the number of a pack, writes its four pages end to end,
 * and answers with their lengths, marks and boxes. Processes and not threads, because a picture is packed on the few
 * helper threads that all of a process share.
 */
import { readFileSync, writeFileSync } from 'node:fs'
import type { Canvas } from '@napi-rs/canvas'
import sharp from 'sharp'
import type { Quran } from '../../app/quran/model'
import { packBoxes } from './boxes'
import type { Layout, Word } from './layout'
import { drawOpening, openingWords } from './opening'
import { drawPage, type Marks, marksOf, type SetWord, setPage, WIDTH } from './page'

export type Order = { pack: number; from: string; to: string }
export type Packed = { pack: number; lengths: number[]; marks: Record<number, Marks>; boxes: number[] }

const packName = (pack: number) => `pack${String(pack).padStart(3, '0')}.webp`

/** The nearest of so many even steps, for every value of a channel. */
const steps = (count: number) =>
  Uint8Array.from({ length: 256 }, (_, i) => Math.round((Math.round((i / 255) * count) / count) * 255))
const GREYS = steps(7)
const COLOURS = steps(15)

/** Without loss, or noise would count as ink; a few shades are enough for the edges of letters and ornament. */
async function picture(canvas: Canvas): Promise<Uint8Array> {
  const { width, height } = canvas
  const pixels = canvas.data()
  const raw = new Uint8Array(width * height * 3).fill(255)
  for (let from = 0, to = 0; to < raw.length; from += 4, to += 3) {
    const red = pixels[from]
    const green = pixels[from + 1]
    const blue = pixels[from + 2]
    if (red === green && red === blue) {
      if (red < 255) raw[to] = raw[to + 1] = raw[to + 2] = GREYS[red]
    } else {
      raw[to] = COLOURS[red]
      raw[to + 1] = COLOURS[green]
      raw[to + 2] = COLOURS[blue]
    }
  }
  return sharp(raw, { raw: { width, height, channels: 3 } })
    .webp({ lossless: true, effort: 1, quality: 20 })
    .toBuffer()
}

async function makePack({ pack, from, to }: Order): Promise<Packed> {
  const { layout, surahs } = read(from)
  const basmala = (layout[0][1][1] as Word[]).filter(([, , , end]) => !end)
  const pictures: Uint8Array[] = []
  const marks: Packed['marks'] = {}
  const words: SetWord[][] = []
  for (let page = pack * 4 + 1; page <= pack * 4 + 4; page++) {
    const lines = layout[page - 1]
    if (page < 3) {
      const opening = await picture(drawOpening(page, lines, basmala, surahs[page - 1]))
      writeFileSync(`${to}/p00${page}.webp`, opening)
      pictures.push(opening)
      words.push(...openingWords(page, lines, basmala))
      continue
    }
    const set = setPage(page, lines, basmala)
    marks[page] = marksOf(set)
    words.push(...set.map(line => line.words))
    pictures.push(await picture(drawPage(lines, set, surahs)))
  }
  writeFileSync(`${to}/${packName(pack)}`, Buffer.concat(pictures))
  return { pack, lengths: pictures.map(({ length }) => length), marks, boxes: packBoxes(words, WIDTH) }
}

let data: { layout: Layout; surahs: Quran['surahs'] } | undefined

function read(folder: string) {
  data ??= {
    layout: JSON.parse(readFileSync(`${folder}/layout.json`, 'utf8')),
    surahs: JSON.parse(readFileSync(`${folder}/quran.json`, 'utf8')).surahs,
  }
  return data
}

sharp.concurrency(1)
process.on('message', async (order: Order) => process.send!(await makePack(order)))
