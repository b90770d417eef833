/** Animals, in outline only: none has a face. They look to the right. */
import { clip, disc, down, draw, line, mix, put, rect, shape } from '../pen'
import type { Paint, Thing } from './place'
import { limb, outline, oval, turned } from './strokes'

/** A body over its four legs, the two far ones darker. */
function beast({ tone }: Paint, colour: string, body: string, legs: string[], more = '') {
  const { mid, dark } = tone(colour)
  const coat = mix(mid, dark, 0.45)
  // The order of `legs` matters: the first two are the far ones and take the darkest tone. The
  // body then covers the tops of all the legs, and `more`, a tail or a trunk, lies over the body.
  return (
    legs.map((leg, i) => limb(leg, i < 2 ? dark : coat)).join('') +
    shape(outline(body), coat) +
    (more && limb(more, coat))
  )
}

/**
 * The ground is at y 0 and up is negative. The body is a closed loop of x and y pairs, from the
 * rump over hump and head and back along the belly. Legs and tail are runs of x, y and thickness:
 * the first leg thins from 7 at the hip to 1.6 above the foot.
 */
export const camel: Thing = paint =>
  beast(
    paint,
    '#c99a6a',
    '-42 -62, -36 -72, -25 -80, -13 -91, -2 -92, 8 -82, 18 -73, 28 -67, 38 -66, 45 -73, 48 -86, 50 -94, 50 -100, 54 -97, 62 -97, 72 -94, 73 -89, 66 -87, 59 -86, 57 -76, 52 -62, 42 -54, 30 -52, 20 -48, 6 -45, -10 -47, -22 -53, -32 -52, -41 -55',
    [
      '14 -56 7, 12 -38 3.4, 11 -27 2.9, 9 -21 1.8, 4 -5 1.6, 6 -2 2.4, 9 -1 1.4',
      '-30 -60 8, -25 -42 4.4, -28 -28 2.7, -26 -22 1.8, -20 -5 1.6, -18 -2 2.4, -15 -1 1.4',
      '19 -58 8, 22 -40 3.8, 26 -28 3, 26 -22 1.9, 29 -5 1.6, 31 -2 2.4, 34 -1 1.4',
      '-34 -62 8.4, -35 -44 4.8, -43 -29 2.8, -43 -22 1.9, -45 -5 1.6, -43 -2 2.4, -40 -1 1.4',
    ],
    '-41 -64 1.6, -46 -54 1, -47 -42 1.5',
  )

export const packCamel: Thing = paint => {
  const [cloth, sack] = [paint.tone('#d0504e'), paint.tone('#f0d6a8')]
  // The load is fitted to the camel's back by fixed coordinates, so a change to the camel's
  // outline has to be followed here. Cloth, trim, sack and straps each lie over the one before.
  return [
    camel(paint),
    shape('M-27-80Q-8-106 11-81L12-58H-27Z', down([0, cloth.lit], [1, cloth.mid])),
    line('M-27-62H12', sack.lit, 1.4),
    line(
      draw(9, i => `M${-26 + i * 4.6}-58v4`),
      cloth.mid,
      1,
    ),
    rect(-21, -88, 27, 20, down([0, sack.lit], [1, sack.mid]), 'rx="7"'),
    line('M-14-90V-68M-1-90V-68', cloth.dark, 1),
  ].join('')
}
/**
 * Five camels 135 apart, centred on the origin, with odd ones 2 lower and sizes between 0.92 and 1
 * so that they do not look stamped. The rope runs from a camel's muzzle to x 100, about where the
 * rump of the one ahead begins (135 − 42 = 93). The foremost has none.
 */
export const caravan: Thing = paint =>
  draw(5, i =>
    put(
      -270 + i * 135,
      (i % 2) * 2,
      `${packCamel(paint)}${i < 4 ? line('M68-88Q84-56 100-68', paint.tone('#80583f').dark, 0.9) : ''}`,
      1 - (i % 3) * 0.04,
    ),
  )

/**
 * The mane is a separate shape laid over the finished body, since `beast` paints the body in a
 * single coat. The tail swells from 2 to 4.4 and then runs out to 0.6.
 */
export const horse: Thing = paint =>
  beast(
    paint,
    '#a06a4c',
    '-42 -58, -36 -68, -22 -70, -6 -66, 8 -69, 18 -80, 29 -93, 39 -98, 41 -105, 44 -97, 50 -91, 59 -76, 57 -71, 52 -72, 44 -79, 39 -80, 35 -68, 32 -54, 24 -42, 8 -38, -10 -40, -22 -45, -38 -47',
    [
      '22 -50 7, 36 -40 3.4, 41 -35 2.6, 36 -22 1.6, 33 -18 2.3',
      '-28 -54 10, -22 -38 5, -27 -25 2.6, -21 -7 1.7, -19 -2 2.5',
      '20 -50 8, 21 -33 3.6, 21 -23 2.6, 21 -7 1.7, 23 -2 2.5',
      '-32 -57 11, -34 -39 5.4, -44 -26 2.7, -47 -7 1.7, -46 -2 2.5',
    ],
    '-39 -66 2, -49 -68 3, -57 -58 4.4, -61 -42 3.6, -68 -30 .6',
  ) + shape(outline('39 -99, 26 -97, 14 -86, 2 -70, 12 -72, 24 -86'), paint.tone('#50342c').dark)

/**
 * Here the last argument of `beast` is the trunk, tapering from 10 to 2. Ear and tusk follow on
 * top; the ear takes the middle tone, lighter than the coat, or it would vanish against the body.
 * The grey is written twice and must be changed in both places.
 */
export const elephant: Thing = paint =>
  beast(
    paint,
    '#9a8f96',
    '-62 -58, -54 -80, -32 -91, -6 -90, 14 -92, 30 -99, 48 -96, 59 -80, 58 -62, 44 -55, 30 -48, 16 -33, -14 -29, -44 -35, -59 -42',
    [
      '6 -44 10, 5 -22 7.4, 4 -7 7.6',
      '-32 -44 11, -29 -22 7.4, -29 -7 7.6',
      '20 -52 13, 23 -24 8, 24 -7 8',
      '-48 -52 14, -49 -24 8.4, -52 -7 8',
    ],
    '52 -72 10, 61 -54 6.4, 63 -34 4.6, 62 -18 3.4, 67 -10 2.6, 73 -13 2',
  ) +
  shape(outline('34 -90, 18 -92, 7 -78, 13 -58, 26 -50, 35 -66'), paint.tone('#9a8f96').mid) +
  shape('M50-60Q60-44 78-50Q62-38 46-55Z', paint.tone('#fff6e4').lit)

function woolly({ tone, random }: Paint, grazing: boolean) {
  const [wool, skin] = [tone('#fff3e0'), tone('#6a4c44').dark]
  // Lays 46 tufts in a spiral. A turn of 2.4 radians, close to the golden angle, keeps them from
  // lining up in spokes, and the root spreads them evenly over the area. The radius shrinks as `i`
  // grows, so the inner tufts overlap the outer ones.
  const fleece = draw(46, i => {
    const [a, r] = [i * 2.4, Math.sqrt(1 - i / 46)]
    const [u, v] = [Math.cos(a) * r, Math.sin(a) * r]
    // The unit disc is stretched to 38 by 17 round (0, −54). Wool is lit from above: a tuft at the
    // very top is mixed by 0.95, one at the bottom would get −0.05 and is held at 0. The sum stays
    // below 1, so no upper limit is needed.
    return disc(
      u * 38,
      -54 + v * 17,
      9 + random() * 3,
      mix(wool.mid, wool.lit, Math.max(0, 0.45 - v * 0.5 + u * 0.15)),
    )
  })
  // Drawn round its own origin, so that the same head can be set low and tipped down for grazing
  // or high and nearly level for standing.
  const head =
    shape(outline('-6 -8, 6 -10, 18 -2, 24 6, 19 11, 6 9, -6 5'), skin) +
    turned(-3, -3, 140, oval(7, 0, 8, 3, skin))
  // The fleece follows the legs and the neck to hide where they join the body, and the head comes
  // last. Odd legs bend back by 2 so that the four are not parallel.
  return [
    ...[-32, -22, 20, 29].map((x, i) => limb(`${x} -40 5, ${x - (i % 2) * 2} -18 2.6, ${x} -2 2.3`, skin)),
    limb(grazing ? '32 -52 15, 52 -30 9' : '32 -58 15, 46 -76 10', mix(wool.mid, wool.lit, 0.5)),
    fleece,
    grazing ? turned(56, -24, 50, head) : turned(52, -80, 6, head),
  ].join('')
}
/**
 * A little over half graze, and three in ten are mirrored and so look to the left. The random
 * numbers are drawn in a fixed order, pose, tufts, mirror, so changing the number of tufts changes
 * what follows from the same source.
 */
export const sheep: Thing = paint =>
  put(0, 0, woolly(paint, paint.random() < 0.55), paint.random() < 0.3 ? '-1 1' : 1)
export const ewe: Thing = paint => woolly(paint, false)
/**
 * The horn is placed on the standing head by fixed coordinates, so a ram must not be drawn
 * grazing.
 */
export const ram: Thing = paint =>
  woolly(paint, false) +
  limb(
    '55 -88 4.6, 47 -95 4.8, 37 -93 4.4, 32 -83 3.8, 36 -73 3, 45 -71 2.2, 50 -77 1',
    paint.tone('#d0a070').mid,
  )

/**
 * Three wing poses round the origin, taken in turn, so neighbours in a flock differ.
 */
const FLIGHTS = [
  'M0 0C-8-12-22-16-40-8C-24-10-12-4-3 5L0 9L3 5C12-4 24-10 40-8C22-16 8-12 0 0Z',
  'M0 0C-6-14-16-24-32-28C-20-18-12-6-3 5L0 9L3 5C12-6 22-14 36-20C18-20 8-12 0 0Z',
  'M0 0C-12-8-26-4-36 10C-24 2-12 2-3 6L0 9L3 6C12 2 24 0 38 6C26-6 12-8 0 0Z',
]
/** So many birds in flight round the origin. */
export const birds =
  (count: number, colour = '#100818'): Thing =>
  ({ tone, random }) =>
    draw(count, i => {
      // Each bird gets its own slice of the 260 units and a random place inside it, which prevents
      // both clumps and an even row. With five birds a slice is 52 wide, and the first lies
      // between −130 and −78.
      const x = ((i + random()) / count - 0.5) * 260
      const bird = shape(
        FLIGHTS[i % 3],
        mix(tone(colour).dark, colour, 0.6),
        `stroke="${colour}" stroke-width="1.5" stroke-opacity=".6"`,
      )
      // The flock climbs to the right, by 20 at x 100, with a scatter of up to 56 that favours the
      // middle. Squaring the random number makes small birds more common. The power of `count`
      // shrinks larger flocks: one bird keeps 0.45 to 1.05, ten come out at about 0.17 to 0.4.
      return turned(
        x,
        -x * 0.2 + (random() + random() - 1) * 56,
        random() * 40 - 26,
        bird,
        (0.45 + random() ** 2 * 0.6) * count ** -0.42,
      )
    })

/**
 * The body shared by `crow` and `hoopoe`. Beaks, wings and crest are fitted to it by hand, so
 * moving a point here affects both birds.
 */
const PERCHED =
  '-62 -24, -34 -44, -10 -62, 8 -72, 16 -85, 28 -88, 36 -80, 33 -68, 30 -50, 16 -32, -4 -26, -28 -28, -58 -18'
const SHANKS = 'M2-28L0-14L4 0h8M12-30L11-14L16 0h8'
export const crow: Thing = ({ tone }) => {
  const { mid, dark } = tone('#3a3448')
  return (
    line(SHANKS, dark, 2) +
    shape(outline(PERCHED), dark) +
    shape('M33-85Q48-83 55-76L32-73Z', dark) +
    shape(outline('14 -62, 10 -44, -14 -32, -50 -26, -16 -52'), mid)
  )
}
export const hoopoe: Thing = ({ tone }) => {
  const [rust, black, white] = [tone('#ffa85c'), tone('#2c2434').dark, tone('#ffffff').lit]
  // Kept as a value because it serves twice: as the black wing and as the clip that cuts the white
  // bars to its edge.
  const wing = outline('10 -60, 8 -42, -14 -30, -60 -19, -62 -25, -18 -55')
  // The crest fans out from one point on the head in steps of 15 degrees, from −84 to 21, and is
  // drawn first so that the body hides the roots of the feathers.
  return [
    draw(8, i =>
      turned(23, -83, -84 + i * 15, oval(0, -14, 2.8, 14, rust.lit) + oval(0, -25, 2.3, 3.8, black)),
    ),
    line(SHANKS, black, 1.8),
    shape(outline(PERCHED), down([0, rust.lit], [1, rust.mid])),
    shape('M35-82Q54-80 68-68Q52-76 34-76Z', black),
    shape(wing, black),
    clip(
      wing,
      line(
        draw(4, i => `M${-8 - i * 12} -62q-2 22 12 40`),
        white,
        4,
      ),
    ),
  ].join('')
}

export const ant: Thing = ({ tone }) => {
  const { mid, dark } = tone('#80402c')
  return [
    line(
      'M0-44L-22-58L-52 0M6-42L-4-26L-14 0M14-44L34-46L52 0M4-44L-12-50L-32 0M12-42L22-28L26 0M46-66L54-94L78-90M48-64L66-82L86-70',
      dark,
      2.6,
    ),
    turned(-42, -44, -14, oval(0, 0, 29, 19, down([0, mid], [1, dark]))),
    limb('-14 -46 3, -8 -47 6, 2 -46 5, 16 -51 10, 30 -54 4', dark),
    turned(44, -55, 28, oval(0, 0, 16, 12, down([0, mid], [1, dark]))),
  ].join('')
}

export const whale: Thing = ({ tone }) => {
  const { lit, mid, dark } = tone('#4a6a94')
  // Used both as the painted body and as the clip for the pale belly and its grooves, so these can
  // run past the edge without showing outside.
  const body = outline(
    '132 -52, 118 -70, 80 -82, 30 -84, -20 -74, -40 -76, -48 -66, -90 -56, -120 -62, -136 -84, -160 -94, -150 -70, -144 -58, -158 -44, -168 -24, -142 -32, -120 -46, -80 -34, -30 -18, 30 -10, 84 -18, 120 -34',
  )
  // The grooves start close together at the snout, 2 apart, and spread towards the belly.
  const pleats = line(
    draw(7, i => `M134 ${-48 + i * 2}Q70 ${-44 + i * 7} ${-6 - i * 3} ${-30 + i * 3}`),
    dark,
    1,
    'opacity=".6"',
  )
  return [
    shape(body, down([0, mix(mid, lit, 0.4)], [0.45, dark], [1, dark])),
    clip(body, shape('M140-52Q70-44-40-24L30 0L130-10Z', mix(mid, lit, 0.3), 'opacity=".7"') + pleats),
    shape(outline('58 -34, 44 -8, 18 14, -4 20, 12 0, 32 -32'), down([0, dark], [1, mid])),
  ].join('')
}
/** A whale's tail as it dives. */
export const flukes: Thing = ({ tone }) => {
  const { mid, dark } = tone('#4a6a94')
  const tail =
    'M-20 0C-12-20-8-36-10-50C-36-50-66-66-78-98C-54-84-20-96 2-76C22-98 54-90 80-104C68-70 38-52 12-50C12-34 18-16 28 0Z'
  // The pale ellipse at y 0 is the water's surface. It is drawn last to cover the cut end of the
  // tail.
  return (
    shape(tail, down([0, mid], [1, dark])) +
    line(
      'M-60-72v26M-44-60v36M-28-54v20M42-60v32M58-72v40M70-84v22',
      tone('#ffffff').lit,
      0.7,
      'opacity=".6" stroke-dasharray="6 3 1 4"',
    ) +
    oval(4, 0, 40, 2.4, tone('#ffffff').lit, 'opacity=".7"')
  )
}
/**
 * Adding two random numbers gathers the fish towards the middle and thins them out to the edges,
 * at most 130 sideways and 50 up or down.
 */
export const shoal: Thing = ({ tone, random }) =>
  draw(34, () =>
    turned(
      (random() + random() - 1) * 130,
      (random() + random() - 1) * 50,
      random() * 16 - 14,
      shape('M10 0Q0-6-8-1L-13-4V4L-8 1Q0 6 10 0Z', tone('#a6d6e6').lit, 'opacity=".5"'),
      0.4 + random() * 0.5,
    ),
  )
