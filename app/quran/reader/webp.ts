/**
 * Reads the picture of a printed page as `tools/quran/` packs it: lossless WebP (RFC 9649) whose pixels are places in a
 * table of colours. The browser takes several times as long, since it spreads them over thirteen megabytes.
 */
export type Page = {
  /** Row by row, in whole bytes; the first pixel of a byte lies in its lowest bits. */
  data: Uint8Array<ArrayBuffer>
  width: number
  height: number
  /** Bytes to a row, and bits to a pixel. */
  row: number
  bits: number
  /** Each from the lowest byte on: green, red, blue. */
  colours: Uint32Array
  /** A byte of white pixels. */
  paper: number
}

/** A code by whatever bits may come next: the value that they begin with, and in its lowest four bits their number. */
function codeOf(lengths: number[]) {
  if (lengths.filter(Boolean).length < 2) return new Uint16Array([lengths.findIndex(Boolean) << 4])
  const longest = Math.max(...lengths)
  const code = new Uint16Array(1 << longest)
  for (let length = 1, next = 0; length <= longest; length++, next <<= 1)
    lengths.forEach((own, value) => {
      if (own !== length) return
      let from = 0
      for (let bit = 0; bit < length; bit++) from |= ((next >> bit) & 1) << (length - 1 - bit)
      for (let at = from; at < code.length; at += 1 << length) code[at] = (value << 4) | length
      next++
    })
  return code
}

/** The order in which the lengths of a code's own code are given. */
const ORDER = [17, 18, 0, 1, 2, 3, 4, 5, 16, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15]

/** The pixels around the next one, from the nearest on: how far to its left, and how many rows up. */
const NEAR = Array.from({ length: 128 }, (_, i) => [(i % 16) - 7, i >> 4])
  .filter(([left, up]) => up || left > 0)
  .sort(([a, b], [c, d]) => a * a + b * b - c * c - d * d || Math.abs(a) - Math.abs(c) || c - a)

export function readPage(file: ArrayBuffer): Page {
  // four bytes more, so that the last bits are read like all others
  const bytes = new Uint8Array(file.byteLength + 4)
  bytes.set(new Uint8Array(file))
  const view = new DataView(bytes.buffer)
  let at = 8 * 21

  const ahead = () => view.getUint32(at >> 3, true) >>> (at & 7)
  const read = (bits: number) => {
    const value = ahead() & ((1 << bits) - 1)
    at += bits
    return value
  }
  const decode = (code: Uint16Array) => {
    const entry = code[ahead() & (code.length - 1)]
    at += entry & 15
    return entry >> 4
  }
  /** A length or a distance: its size is coded, what is left of it follows. */
  const amount = (size: number) => {
    if (size < 4) return size + 1
    const left = (size - 2) >> 1
    return ((2 + (size & 1)) << left) + read(left) + 1
  }

  function readCode(values: number) {
    const lengths: number[] = Array(values).fill(0)
    if (read(1)) {
      const two = read(1)
      lengths[read(read(1) ? 8 : 1)] = 1
      if (two) lengths[read(8)] = 1
      return codeOf(lengths)
    }
    const own: number[] = Array(ORDER.length).fill(0)
    for (const length of ORDER.slice(0, 4 + read(4))) own[length] = read(3)
    const code = codeOf(own)
    let given = read(1) ? 2 + read(2 + 2 * read(3)) : values
    for (let i = 0, last = 8; i < values && given--; ) {
      const length = decode(code)
      if (length < 16) lengths[i++] = length
      if (length && length < 16) last = length
      if (length === 16) for (let times = 3 + read(2); times--; ) lengths[i++] = last
      if (length === 17) i += 3 + read(3)
      if (length === 18) i += 11 + read(7)
    }
    return codeOf(lengths)
  }

  /** Fills it row by row: with green, red and blue from the lowest byte on, or with green where it holds bytes. */
  function fill<T extends Uint8Array | Uint32Array>(picture: T, width: number, tiled = false) {
    if (read(1)) throw new Error('has a cache of colours')
    // each square of a large picture can have codes of its own
    const tile = tiled && read(1) ? 2 + read(3) : 31
    const across = Math.ceil(width / 2 ** tile)
    const groups = new Uint32Array(across * Math.ceil(picture.length / width / 2 ** tile))
    if (tile < 31) fill(groups, across)
    const codes = Array.from({ length: 1 + Math.max(...groups.map(group => group & 0xffff)) }, () =>
      [280, 256, 256, 256, 40].map(readCode),
    )
    for (let i = 0; i < picture.length; ) {
      const group = groups[(Math.floor(i / width) >> tile) * across + ((i % width) >> tile)] & 0xffff
      const [greens, reds, blues, alphas, distances] = codes[group]
      const green = decode(greens)
      if (green < 256) {
        picture[i++] = green | (decode(reds) << 8) | (decode(blues) << 16)
        decode(alphas)
        continue
      }
      const end = i + amount(green - 256)
      const distance = amount(decode(distances))
      const [left, up] = NEAR[distance - 1] ?? [distance - NEAR.length, 0]
      const back = Math.max(1, up * width + left)
      for (; i < end; i++) picture[i] = picture[i - back]
    }
    return picture
  }

  const [width, height] = [1 + read(14), 1 + read(14)]
  read(4)
  if (read(3) !== 7) throw new Error('has no table of colours')
  const count = 1 + read(8)
  const colours = fill(new Uint32Array(count), count)
  // each is given as what it adds to the one before, byte by byte
  for (let i = 1; i < count; i++)
    for (const byte of [0xff, 0xff00, 0xff0000])
      colours[i] = (colours[i] & ~byte) | ((colours[i] + (colours[i - 1] & byte)) & byte)
  if (read(1)) throw new Error('has more than a table of colours')

  const bits = [1, 2, 4].find(bits => count <= 2 ** bits) ?? 8
  const row = Math.ceil((width * bits) / 8)
  const paper = (colours.indexOf(0xffffff) * 0xff) / ((1 << bits) - 1)
  return { data: fill(new Uint8Array(row * height), row, true), width, height, row, bits, colours, paper }
}
