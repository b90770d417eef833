/** The two ornamented opening pages: where their lines and ayat stand, in a space 1418 wide and 2281 high. */
type Segment = [ayah: number, left: number, right: number]
type Opening = { s: number; L: [top: number, bottom: number, segments: Segment[]][] }

export const SPACE = { w: 1418, h: 2281 }

export const P12: Record<number, Opening | undefined> = {
  1: {
    s: 1,
    L: [
      [678, 849, [[1, 355, 1065]]],
      [854, 1011, [[2, 213, 1202]]],
      [
        1016,
        1184,
        [
          [3, 767, 1344],
          [4, 76, 767],
        ],
      ],
      [
        1189,
        1346,
        [
          [5, 327, 1349],
          [6, 71, 327],
        ],
      ],
      [
        1351,
        1523,
        [
          [6, 676, 1314],
          [7, 101, 676],
        ],
      ],
      [1528, 1696, [[7, 228, 1192]]],
      [1701, 1843, [[7, 426, 994]]],
    ],
  },
  2: {
    s: 2,
    L: [
      [
        845,
        1008,
        [
          [1, 1024, 1202],
          [2, 217, 1024],
        ],
      ],
      [
        1013,
        1186,
        [
          [2, 1027, 1334],
          [3, 80, 1027],
        ],
      ],
      [
        1191,
        1348,
        [
          [3, 683, 1349],
          [4, 65, 683],
        ],
      ],
      [1353, 1521, [[4, 90, 1329]]],
      [1521, 1688, [[5, 222, 1192]]],
      [1693, 1840, [[5, 420, 999]]],
    ],
  },
}
