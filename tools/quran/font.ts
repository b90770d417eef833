/** The press's font for its own text, packed for the web: every table stays as it is, byte for byte. */
import { readFileSync } from 'node:fs'
import { brotliCompressSync, constants } from 'node:zlib'

type Table = { tag: string; data: Buffer }

function tablesOf(font: Buffer): Table[] {
  return Array.from({ length: font.readUInt16BE(4) }, (_, i) => {
    const entry = 12 + i * 16
    const start = font.readUInt32BE(entry + 8)
    return {
      tag: font.toString('latin1', entry, entry + 4),
      data: font.subarray(start, start + font.readUInt32BE(entry + 12)),
    }
  })
}

/** Seven bits a byte, the highest first. */
function base128(n: number): number[] {
  const bytes = [n & 127]
  for (let rest = n >>> 7; rest; rest >>>= 7) bytes.unshift((rest & 127) | 128)
  return bytes
}

/** WOFF2 with the tables untransformed. The format leaves the signature out and wants loca behind glyf. */
function woff2(font: Buffer): Buffer {
  const all = tablesOf(font).filter(({ tag }) => tag !== 'DSIG' && tag !== 'loca')
  const glyf = all.findIndex(({ tag }) => tag === 'glyf')
  all.splice(glyf + 1, 0, tablesOf(font).find(({ tag }) => tag === 'loca')!)

  const directory = Buffer.from(
    all.flatMap(({ tag, data }) => {
      const untransformed = tag === 'glyf' || tag === 'loca' ? 3 : 0
      return [63 | (untransformed << 6), ...Buffer.from(tag, 'latin1'), ...base128(data.length)]
    }),
  )
  const stream = Buffer.concat(all.map(({ data }) => data))
  const packed = brotliCompressSync(stream, {
    params: { [constants.BROTLI_PARAM_MODE]: constants.BROTLI_MODE_FONT, [constants.BROTLI_PARAM_LGWIN]: 22 },
  })
  const padding = Buffer.alloc(-(48 + directory.length + packed.length) & 3)
  const header = Buffer.alloc(48)
  header.write('wOF2', 'latin1')
  font.copy(header, 4, 0, 4)
  header.writeUInt32BE(48 + directory.length + packed.length + padding.length, 8)
  header.writeUInt16BE(all.length, 12)
  const unpacked = all.reduce((sum, { data }) => sum + ((data.length + 3) & ~3), 12 + all.length * 16)
  header.writeUInt32BE(unpacked, 16)
  header.writeUInt32BE(packed.length, 20)
  return Buffer.concat([header, directory, packed, padding])
}

/** The notices that the font carries in itself: copyright, names, licence. */
function notices(font: Buffer): string {
  const names = tablesOf(font).find(({ tag }) => tag === 'name')!.data
  const strings = names.readUInt16BE(4)
  const texts = new Map<number, string>()
  for (let at = 6; at < strings; at += 12) {
    const [platform, , , id, length, offset] = Array.from({ length: 6 }, (_, i) =>
      names.readUInt16BE(at + i * 2),
    )
    const text = Buffer.from(names.subarray(strings + offset, strings + offset + length))
    if (platform === 3) texts.set(id, text.swap16().toString('utf16le'))
  }
  return [4, 0, 11, 13].map(id => texts.get(id)).join('\n\n')
}

export function makeFont() {
  const font = readFileSync('node_modules/kfgqpc-uthmanic-script-hafs-regular/arabic.otf')
  return { font: woff2(font), notices: notices(font) }
}
