/** The two ornamented opening pages: where their ayat stand. Page 1 holds surah 1, page 2 opens surah 2. */

/** The space in which the boxes are given; every page picture has this shape. */
export const SPACE = { w: 1418, h: 2281 }

/** A row for each line: top, bottom, then for each ayah on it its number, left and right. */
export const BOXES: Record<number, number[][]> = {
  1: [
    [678, 849, 1, 355, 1065],
    [854, 1011, 2, 213, 1202],
    [1016, 1184, 3, 767, 1344, 4, 76, 767],
    [1189, 1346, 5, 327, 1349, 6, 71, 327],
    [1351, 1523, 6, 676, 1314, 7, 101, 676],
    [1528, 1696, 7, 228, 1192],
    [1701, 1843, 7, 426, 994],
  ],
  2: [
    [845, 1008, 1, 1024, 1202, 2, 217, 1024],
    [1013, 1186, 2, 1027, 1334, 3, 80, 1027],
    [1191, 1348, 3, 683, 1349, 4, 65, 683],
    [1353, 1521, 4, 90, 1329],
    [1521, 1688, 5, 222, 1192],
    [1693, 1840, 5, 420, 999],
  ],
}

const partsOf = (rows: number[][]) =>
  rows.flatMap(([top, bottom, ...ayat], line) =>
    Array.from({ length: ayat.length / 3 }, (_, i) => {
      const [ayah, left, right] = ayat.slice(3 * i)
      return { line, top, bottom, ayah, left, right }
    }),
  )

/** By page, the box of each stretch of a line that one ayah covers. */
export const P12: Record<number, ReturnType<typeof partsOf>> = { 1: partsOf(BOXES[1]), 2: partsOf(BOXES[2]) }
