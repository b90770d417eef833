/** Where people lived: houses, walls, tents, wells and markets. */
import type { Stone } from '../buildings'
import { clip, disc, down, draw, glow, line, mix, n1, put, rect, shape, times } from '../pen'
import { archway } from '../things'
import { CLAY, FLAME, LIME, ROCK, WOOD } from './lights'
import type { Paint, Thing } from './place'
import { boulder } from './plants'
import { block, curved, halo, limb, masonry, oval, shaken, upright } from './strokes'

/**
 * The width is shared out among a whole number of teeth, so the row ends exactly at `left` + `w`:
 * for 92 wide at size 9, `count` is 10 and a tooth is 9.2 wide. `left` is an edge, not a middle.
 * The feet start 0.3 below `y`, which sinks them into the wall beneath.
 */
export const merlons = (left: number, y: number, w: number, size: number, fill: string) => {
  const count = Math.round(w / size)
  return shape(
    draw(
      count,
      i =>
        `M${n1(left + (i * w) / count)} ${n1(y + 0.3)}l${n1(w / count / 2)} ${n1(-size * 0.9)}l${n1(w / count / 2)} ${n1(size * 0.9)}Z`,
    ),
    fill,
  )
}
/**
 * A stone without a lamp gives an empty string, so callers can join the result to their markup
 * without a test of their own.
 */
export const lamplight = (stone: Stone, x: number, y: number, r: number) =>
  stone.lamp ? glow(x, y, r, FLAME, stone.lamp * 0.8) : ''

/**
 * `x` is the middle of the house and `y` its foot. `below` carries the walls further down while
 * the roof stays at `y - h`, since it is added to both the block's foot and its height. The random
 * numbers are taken in order, so one more call here changes the rest of the picture for the same
 * seed.
 */
function home(
  { tone, random }: Paint,
  x: number,
  y: number,
  w: number,
  h: number,
  colour: string,
  below = 0,
) {
  const stone = tone(mix(colour, random() < 0.5 ? LIME : ROCK, random() * 0.5))
  // One to three windows, at 0.34 and 0.14 of the width left of the middle and 0.06 right of it.
  // They are made before the roll for merlons below, so that roll depends on how many windows
  // there were.
  const holes = times(1 + Math.floor(random() * 3), i => {
    const [at, up, burns] = [x - w * 0.34 + i * w * 0.2, y - h * 0.62, random() < 0.55]
    return (
      shape(archway(at, up, w * 0.075, w * 0.16), burns ? stone.gap : stone.dark) +
      (burns ? lamplight(stone, at, up - w * 0.07, w * 0.3) : '')
    )
  })
  // The block comes first because the teeth, the row of beam ends, the door and the windows are
  // painted on it.
  return [
    block(x, y + below, w, h + below, stone),
    random() < 0.5 ? merlons(x - w / 2, y - h, w, w / 9, mix(stone.mid, stone.lit, 0.5)) : '',
    draw(6, i => disc(x - w * 0.43 + i * w * 0.115, y - h * 0.9, w * 0.014, stone.dark)),
    shape(archway(x - w * 0.12, y, w * 0.17, w * 0.36), stone.dark),
    ...holes,
  ].join('')
}

const settlement =
  (wide: number, rows: number, colour: string): Thing =>
  paint =>
    draw(rows, k => {
      // The farthest row is painted first, so nearer houses cover it: with four rows, `k` = 0
      // gives `back` = 3.
      const back = rows - 1 - k
      // Rows narrow with distance. For the town, half the front row is 250 and half the last is
      // 250 × (1 − 0.6375), about 91, which makes 15 houses in front and 5 at the back.
      const half = wide * (1 - (back / rows) * 0.85)
      const count = Math.max(1, Math.round(half / 17))
      return draw(count, i => {
        // A house gets its own slot along the row and stands between 0.2 and 0.8 of it, so the
        // places look loose without leaving large holes. Houses of 26 to 42 may still overlap
        // their neighbours.
        const x = -half + ((i + 0.2 + paint.random() * 0.6) * half * 2) / count
        // A back row stands 17 higher for each step, and the same 17 is passed as `below`, so its
        // walls still reach the ground at 0 and no gap shows beneath them. Squaring the random
        // number makes low houses commoner than high ones.
        return home(
          paint,
          x,
          -back * 17,
          26 + paint.random() * 16,
          20 + paint.random() ** 2 * 26,
          colour,
          back * 17,
        )
      })
    })
/**
 * Two rows: 8 houses in front and 4 behind.
 */
export const village = settlement(130, 2, CLAY)
export const town = settlement(250, 4, CLAY)

/** One house with its door open and a lamp inside. */
export const house: Thing = paint => {
  const stone = paint.tone(CLAY)
  const body = [
    home(paint, -52, 0, 56, 48, CLAY),
    block(4, 0, 92, 78, stone),
    merlons(-42, -78, 92, 9, mix(stone.mid, stone.lit, 0.5)),
    line(
      draw(7, i => `M${-36 + i * 9} -68l-2 2`),
      stone.dark,
      2,
    ),
    rect(-25, -47, 30, 3, stone.dark),
    rect(-21, -44, 22, 44, down([0, '#f0a060'], [1, '#ffe9b8'])),
    shape('M-21-44L-13-41V-1L-21 0Z', paint.tone(WOOD).dark),
    shape(archway(13, -48, 7, 13), '#ffd08a'),
  ].join('')
  // The light is kept apart from the body as a second string. Its patch on the ground starts from
  // x = -13 to 1, the part of the doorway that the open leaf leaves free, and widens to 64 at its
  // far end.
  return [body, halo(-8, -20, 70, 0.45) + shape('M-13 0H1L30 22H-34Z', down([0, FLAME, 0.6], [1, FLAME, 0]))]
}

/**
 * `x` is the middle and the foot is at 0. The shaft tapers from 1.16 to 0.88 of `w`, and the
 * parapet on top is a full `w` wide, so it juts out. `h` counts the shaft alone; parapet and teeth
 * come on top of it.
 */
const turret = (stone: Stone, x: number, w: number, h: number) =>
  shape(`M${x - w * 0.58} 0L${x - w * 0.44} ${-h}H${x + w * 0.44}L${x + w * 0.58} 0Z`, curved(stone)) +
  rect(x - w / 2, -h - w * 0.2, w, w * 0.22, curved(stone)) +
  merlons(x - w / 2, -h - w * 0.2, w, w / 5, mix(stone.mid, stone.lit, 0.4)) +
  shape(archway(x, -h * 0.7, w * 0.13, w * 0.34), stone.gap)
/**
 * With a shaft of 92, a parapet of 4.8 and teeth of about 4, it comes to roughly 101 high.
 */
export const tower: Thing = ({ tone }) => turret(tone(CLAY), 0, 24, 92)

/**
 * `behind` must return a single string, as `settlement` does: the cast to string does not convert
 * a pair of body and light.
 */
const walled =
  (colour: string, behind: Thing): Thing =>
  paint => {
    const stone = paint.tone(colour)
    // The houses come first, raised by 22 and shrunk to 0.72, so the wall hides their feet and the
    // back rows look over it. Seven courses of 5 make the wall's 35, the height that the shading
    // and the merlons rely on. The gate and its two turrets come last, over the wall.
    return [
      put(0, -22, behind(paint) as string, 0.72),
      masonry(-170, 340, 7, 5, stone, paint.random),
      rect(-170, -35, 340, 35, upright(stone), 'opacity=".6"'),
      merlons(-170, -35, 340, 6, stone.mid),
      ...[-170, -98, 98, 170].map(x => turret(stone, x, 20, 44)),
      rect(-22, -48, 44, 48, upright(stone)),
      shape(archway(0, 0, 22, 36), stone.gap) + lamplight(stone, 0, -14, 50),
      turret(stone, -26, 20, 58) + turret(stone, 26, 20, 58),
    ].join('')
  }
export const fort = walled('#c9a088', settlement(120, 4, ROCK))
/**
 * At 0.72 the half width of 220 becomes 158, which keeps the middles of the houses within the
 * wall's 170.
 */
export const city = walled(LIME, settlement(220, 4, LIME))

export const tent: Thing = ({ tone }) => {
  const [hair, band] = [tone('#7a4c48'), tone('#f6dcb8')]
  // The outline is used twice, once to fill the roof and once to clip the seams, so that these end
  // at its edge.
  const roof = 'M-112-40Q-78-52-56-78Q-30-62 0-92Q30-62 56-78Q78-52 112-40Q60-50 0-47Q-60-50-112-40Z'
  // The poles are painted before the roof, which covers them but for their tips: the middle one
  // reaches -97, above a peak at -92.
  const body = [
    line('M-112-40L-150 0M112-40L150 0M-100-42L-124 2M100-42L124 2', band.mid, 0.7),
    shape('M-104-46H104L110 0H-110Z', upright(hair)),
    line('M-106-26H106M-108-14H108', band.mid, 2.6, 'opacity=".6"'),
    line('M-107-20H107', tone('#d0504e').lit, 3, 'stroke-dasharray="1 6"'),
    shape(
      'M-22-50H22Q26-18 44 0H-44Q-26-18-22-50Z',
      hair.lamp ? down([0, '#e08a50'], [1, '#ffe6b0']) : hair.dark,
    ),
    line('M0 0V-97M-56-76v-7M56-76v7', tone(WOOD).dark, 2),
    shape(roof, curved(hair)),
    clip(roof, line('M-112-48Q0-66 112-48M-112-56Q0-80 112-56', band.mid, 2, 'opacity=".55"')),
  ].join('')
  // The lamp decides here as it does for the doorway above: without one the door is dark and the
  // light is an empty string.
  return [body, hair.lamp ? halo(0, -16, 120, 0.4) + glow(0, 8, 110, FLAME, 0.5, 18) : '']
}

export const well: Thing = ({ tone, random }) => {
  const [stone, wood] = [tone(CLAY), tone(WOOD)]
  // The front of the round wall, between two flattened arcs. It clips the straight courses of
  // masonry to a round shape and is then laid over them as shading. Six courses of 7.4, begun 8
  // below the ground, reach from 8 to about -36 and so cover it from top to bottom.
  const drum = 'M-40-34A40 8 0 0 0 40-34V-3A40 8 0 0 1-40-3Z'
  // Posts and mouth come before the drum, which hides the feet of the posts. The rope and the
  // bucket hang in front.
  return [
    limb('-36 -20 2.6, -35 -60 2.2, -33 -98 2', wood.dark) +
      limb('36 -20 2.6, 35 -60 2.2, 33 -98 2', wood.mid),
    limb('-42 -91 2, 42 -92 2', wood.mid),
    oval(0, -34, 40, 8, stone.lit) + oval(0, -34, 31, 5, tone('#201828').dark),
    clip(
      drum,
      put(0, 8, masonry(-44, 88, 6, 7.4, stone, random)) + shape(drum, curved(stone), 'opacity=".55"'),
    ),
    disc(0, -88, 6, wood.dark) + disc(0, -88, 2, wood.lit),
    line('M6-88V-68L0-58M6-68L12-58M-6-88Q-14-60-35-52', stone.lit, 0.9),
    shape('M-2-58H14L12-44Q6-42 0-44Z', curved(wood)),
  ].join('')
}

/**
 * The handles are painted before the body, which covers their ends. The result is one string, as
 * `stall` and the shelf in `room` need when they cast it.
 */
export const jar: Thing = ({ tone }) => {
  const clay = tone('#d98a5c')
  return [
    line('M12-88C40-92 40-66 28-60M-12-88C-40-92-40-66-28-60', clay.mid, 4),
    shape('M-16 0C-46-34-44-64-12-78V-92L-17-100H17L12-92V-78C44-64 46-34 16 0Z', curved(clay)),
    line('M-34-54Q0-44 34-54M-35-46Q0-36 35-46', clay.dark, 1.4, 'opacity=".5"'),
  ].join('')
}
/**
 * Two random numbers added together crowd the grains towards the middle of the heap. The rolled
 * rim follows and hides the heap's lower edge. The grains take 150 random numbers for one sack.
 */
export const sack: Thing = ({ tone, random }) => {
  const [cloth, grain] = [tone('#d9bc94'), tone('#ffd47a')]
  return [
    shape('M-38 0C-54-24-48-56-38-74H38C48-56 54-24 38 0Q0 6-38 0Z', curved(cloth)),
    shape('M-38-76Q0-116 38-76Z', down([0, grain.lit], [1, grain.mid])),
    draw(50, () =>
      oval((random() + random() - 1) * 28, -78 - random() * 12, 1.5, 0.8, grain.dark, 'opacity=".4"'),
    ),
    shape(
      'M-42-80Q0-68 42-80Q47-72 42-64Q0-52-42-64Q-47-72-42-80Z',
      curved(cloth),
      `stroke="${cloth.dark}" stroke-width=".7"`,
    ),
    line('M-26-54Q-34-30-26-8M22-52Q30-34 26-16', cloth.dark, 1, 'opacity=".35"'),
  ].join('')
}

export const stall: Thing = paint => {
  const [wood, pale] = [paint.tone(WOOD), paint.tone(LIME)]
  const dyed = paint.tone(['#d0504e', '#4a8a9a', '#8a62b0'][Math.floor(paint.random() * 3)])
  // Even stripes are dyed and odd ones pale. A stripe is 13 wide at the top and 17 at the hem, so
  // the eight spread from 104, the width of the back wall, to 136.
  const awning = draw(8, i => {
    const { lit, mid } = i % 2 ? pale : dyed
    return shape(`M${-52 + i * 13} -96h13L${-51 + i * 17} -70q-8.5 10-17 0Z`, down([0, mid], [1, lit]))
  })
  // The awning is painted after the goods, as it hangs in front of them. On the counter, whose top
  // is at -26, stand a sack, a jar and a sack.
  return [
    rect(-52, -90, 104, 90, wood.dark, 'opacity=".85"'),
    line('M-60 0V-74M60 0V-74', wood.mid, 3),
    block(0, 0, 100, 26, wood, 0.06),
    draw(3, i => put(-32 + i * 32, -26, (i % 2 ? jar : sack)(paint) as string, i % 2 ? 0.32 : 0.24)),
    put(-50, 4, sack(paint) as string, 0.3) + put(56, 4, jar(paint) as string, 0.42),
    awning + lamplight(wood, 0, -50, 70),
  ].join('')
}

/** A fine house that lacks one brick, at its corner, where the light comes through. */
export const lastBrick: Thing = ({ tone, random }) => {
  const stone = tone(LIME)
  // The frame is drawn first, 3 wider and 2 higher than the opening, whose fill then covers the
  // inner part of the stroke.
  const opening = (x: number, y: number, w: number, h: number) =>
    line(archway(x, y, w + 3, h + 2), stone.lit, 3) +
    shape(archway(x, y, w, h), down([0, '#8a5058'], [1, '#e0a070']))
  // Thirteen courses of 6 make the wall's 78. The bright brick fills the eleventh course from the
  // ground, -66 to -60, and ends at the wall's right edge; the halo returned below is centred on
  // it.
  const body = [
    masonry(-78, 156, 13, 6, stone, random) + rect(-78, -78, 156, 78, upright(stone), 'opacity=".35"'),
    merlons(-80, -81, 160, 6, stone.mid) + block(0, -78, 162, 3.4, stone, 0),
    opening(0, -3, 28, 52) + opening(-44, -24, 14, 28) + opening(44, -24, 14, 28),
    block(0, 1, 172, 4, stone, 0),
    rect(66.8, -66, 11.4, 6, '#fff6dc'),
  ]
  return [body.join(''), halo(72, -63, 70, 0.95)]
}

/** The mouth of a small cave, with a light in it. */
export const grotto: Thing = () => [
  shape('M-50 0L-34-60L6-100L38-50L52 0Z', down([0, '#b9643c'], [1, '#ffe0a0'])),
  halo(0, -36, 420, 0.6),
]

/** Water welling up among stones. */
export const spring: Thing = paint => {
  const { random } = paint
  // Half a ring of stones. Angles from π give a negative sine and so the far side, higher in the
  // picture; angles from 0 give the near side.
  const stones = (from: number, count: number, size: number) =>
    draw(count, i => {
      // A stone keeps to its own share of the half ring, so the stones spread all along it.
      const a = from + ((i + random()) / count) * Math.PI
      return put(
        Math.cos(a) * 152,
        -16 + Math.sin(a) * 30,
        boulder(paint) as string,
        size * (0.4 + random() ** 2),
      )
    })
  const { lit, mid } = paint.tone('#8fd4f0')
  const water = shaken(
    oval(0, -22, 156, 31, down([0, mix(lit, '#d9f0f6', 0.5)], [1, mix(mid, '#3f86b8', 0.5)])),
    '.02 .1',
    16,
    2,
  )
  const rings = draw(5, i =>
    oval(0, -22, 30 + i * 24, 5 + i * 4.6, 'none', `stroke="#f0fbff" opacity="${n1(0.7 - i * 0.13)}"`),
  )
  const gush = shaken(
    shape('M-34-22Q-14-28-8-50Q0-62 8-50Q14-28 34-22Z', down([0, '#ffffff'], [1, '#c4e6f6', 0.5])),
    '.16',
    13,
    2,
    '.4',
  )
  // The sum of two random numbers gathers the drops over the gush, and the square keeps more of
  // them low.
  const drops = draw(40, () =>
    disc((random() + random() - 1) * 36, -30 - random() ** 2 * 50, random() * 1.3, '#f0fbff'),
  )
  // Far stones, then water, then near stones, so that the pool lies between them. The drops were
  // already made above, so their random numbers come before those of the stones.
  return [
    stones(Math.PI, 12, 0.3) + water + rings + gush + stones(0, 7, 0.15),
    drops + glow(0, -36, 170, '#bfe6ff', 0.35),
  ]
}
