/** The places of Makkah and Madinah, then and now. */
import { arcade, dome, minaret } from '../buildings'
import { chance, clip, disc, down, draw, glow, line, mix, n1, put, rect, shape } from '../pen'
import { archway } from '../things'
import { type Layer, SCREEN, U } from './compose'
import { lamplight } from './dwellings'
import { BRASS, CLAY, FLAME, LIME, tone, WOOD } from './lights'
import type { Paint, Thing } from './place'
import { block, curved, halo, limb, masonry, oval, tongue, turned, upright } from './strokes'

/** The two walls that show of the Kaaba, each drawn flat from x = 0 and then laid back from their corner. */
const walls = (front: string, side: string) =>
  `<g transform="matrix(1 .05 0 1 -48 -3.2)">${front}</g><g transform="matrix(.56 -.09 0 1 16 0)">${side}</g>`

/**
 * The height is 84 on a wall 64 wide, drawn twice in flat coordinates and slanted by `walls`. The
 * roof is given in final coordinates, so a change to the wall or to those matrices must be carried
 * over to it by hand.
 */
export const kaaba: Thing = ({ tone, random }) => {
  const [cloth, marble] = [tone('#1c1824'), tone(LIME)]
  const gold = mix(tone(BRASS).lit, '#f2c46d', 0.6)
  const ink = mix(cloth.dark, '#08060e', 0.6)
  // Both faces share this drawing and differ in their fill. The streaks take new random numbers at
  // each call, so the folds are not the same on the two faces.
  const wall = (fill: string) =>
    rect(0, -84, 64, 84, fill) +
    line(
      draw(9, i => `M${n1(3 + i * 7 + random() * 3)} -58V-5`),
      ink,
      1.2,
      'opacity=".3"',
    ) +
    line('M0-70H64M0-62H64', gold, 0.9) +
    draw(3, i => rect(2 + i * 21, -68.4, 18, 4.8, gold, 'rx="2.4" opacity=".85"')) +
    draw(4, i => turned(8 + i * 16, -57, 45, rect(-1.3, -1.3, 2.6, 2.6, gold))) +
    rect(0, -4, 64, 4, marble.lit)
  const door =
    rect(14, -50, 16, 36, down([0, gold], [1, mix(gold, '#9a6444', 0.6)])) +
    line(
      `M15.6-48.4h12.8v32.8h-12.8ZM15.6-43h12.8M15.6-39h12.8${archway(22, -16, 7, 19)}`,
      ink,
      0.55,
      'opacity=".7"',
    )
  // The corners are the tops of the walls after their slant. The front's (0, -84) becomes (-48,
  // -87.2), and the side's (64, -84) becomes about (51.8, -89.8). The near corner is set 1 lower
  // than the walls' -84, so that no gap opens there.
  const roof = shape('M-48-87.2L-12.2-92.4L51.8-89.8L16-83Z', mix(cloth.lit, ink, 0.35))
  // The roof comes first and the walls cover its near edge. The door goes on the front alone.
  return roof + walls(wall(ink) + door, wall(down([0, mix(cloth.lit, ink, 0.2)], [1, cloth.dark])))
}

/**
 * `rows` counts courses of 7. Fewer than 9 means a wall still being built, which adds the corners
 * laid ahead and the loose stones on the ground.
 */
const stoneHouse =
  (rows: number): Thing =>
  ({ tone, random }) => {
    const stone = tone('#a8928c')
    // A wall that is still rising has its corners laid ahead.
    const ahead = () =>
      put(
        0,
        -rows * 7,
        masonry(0, 13, 2, 7, stone, random) +
          masonry(38, 26, 1, 7, stone, random) +
          masonry(51, 13, 3, 7, stone, random),
      )
    const wall = () => masonry(0, 64, rows, 7, stone, random) + (rows < 9 ? ahead() : '')
    const door = rect(16, -28, 14, 28, tone('#302430').dark)
    // Stones lie left and right in turn, 54 to 84 from the middle. A later one lies a little lower
    // and so in front of those before it.
    const loose =
      rows < 9
        ? draw(9, i =>
            turned(
              (i % 2 ? 1 : -1) * (54 + random() * 30),
              2 + i * 0.6,
              random() * 16 - 8,
              block(0, 0, 11, 6.5, stone),
            ),
          )
        : ''
    // The veils of dark and light make one face shaded and the other bright. They are `rows` × 7
    // high, so the stones laid ahead above them keep their own tone.
    return (
      walls(
        wall() + rect(0, -rows * 7, 64, rows * 7, stone.dark, 'opacity=".4"') + door,
        wall() + rect(0, -rows * 7, 64, rows * 7, stone.lit, 'opacity=".4"'),
      ) + loose
    )
  }
/**
 * Eleven courses make 77, a finished wall without loose stones.
 */
export const oldKaaba = stoneHouse(11)
/**
 * Five courses make 35, and the highest corner adds three more for 56.
 */
export const risingKaaba = stoneHouse(5)

/** The Black Stone on the cloak by which the clans lifted it. */
export const stoneOnCloak: Thing = ({ tone }) => {
  const cloth = tone('#ffffff')
  const folds = line('M-120-4Q-60-14-30-22M110-8Q60-14 30-22M-60-42L-20-30M70-44L24-30', cloth.mid, 1.6)
  return (
    shape(
      'M-150 0Q-90-20-84-48Q0-38 96-50Q100-22 146-4Q0-12-150 0Z',
      down([0, cloth.mid], [0.5, cloth.lit]),
    ) +
    folds +
    oval(0, -36, 24, 16, curved(tone('#2c2430')))
  )
}

/** The arcades and minarets round the Kaaba's court. */
export const haram: Thing = ({ tone }) => {
  const stone = tone(LIME)
  // Painted from back to front. The first four minarets in the list are 104 high and the last two
  // 84, so the order of the places matters. The domes, 22 apart from -319 to 319, stand at -19,
  // the top of the front arcade, which is painted last.
  return [
    ...[-190, -150, 150, 190, -72, 72].map((x, i) =>
      put(x, 0, minaret(i < 4 ? 104 : 84, stone, 'cairo', 0.03)),
    ),
    put(0, -19, arcade(640, 17, stone, 60)),
    draw(30, i => put(-319 + i * 22, -19, dome(5, stone, 'round', 0.1))),
    put(0, 0, arcade(660, 19, stone, 45)),
  ].join('')
}

/** A polished floor from `y` on, with rings of white round (50, `middle`) for those who circle there. */
export const court =
  (y: number, middle?: number): Layer =>
  ({ w, h, light, seed }, behind) => {
    const [marble, random, top] = [
      tone({ ...light, key: mix(light.key, '#fff0dc', 0.6) }, '#ffffff'),
      chance(seed),
      y * U,
    ]
    // Without `middle` the count is 0, so the callback that needs it is not run. Radii go from 190
    // to 950, with more of them small. The ovals are flattened to 0.15, and larger ones are
    // centred slightly lower, as if seen from above at a slant.
    const rings = draw(middle ? 190 : 0, () => {
      const r = 190 + random() ** 1.2 * 760
      // Eight pairs of dash and gap. The cube keeps most dashes short, up to 26, with gaps of 8 to
      // 68, so a ring reads as many separate figures. The random offset keeps the rings from
      // starting at the same point.
      const dashes = `stroke-dasharray="${draw(8, () => `${n1(random() ** 3 * 26)} ${n1(8 + random() * 60)} `)}" stroke-dashoffset="${n1(random() * 3000)}"`
      return oval(
        w / 2,
        middle! * U + r * 0.035,
        r,
        r * 0.15,
        'none',
        `stroke="${random() < 0.3 ? '#ffd9a0' : '#fff'}" stroke-width="${n1(2.4 + r / 190)}" opacity="${n1(0.25 + random() * 0.5)}" stroke-linecap="round" ${dashes}`,
      )
    })
    const joints =
      draw(41, i => `M${w / 2 + (i - 20) * 60} ${top}L${w / 2 + (i - 20) * 260} ${h}`) +
      draw(9, i => `M0 ${n1(top + (i / 8) ** 2 * (h - top))}H${w}`)
    // What was drawn so far is mirrored about `top`: with `top` at 600, a thing at 500 shows at
    // 700. A layer that comes after the court is therefore not reflected in it.
    const image = `<g transform="translate(0 ${2 * top}) scale(1 -1)" style="filter:blur(5px)">${behind}</g>`
    // The marble is laid over the reflection, 0.76 opaque at the far edge and 0.95 at the near
    // one, so the mirror image fades towards the viewer.
    const floor = rect(
      0,
      top,
      w,
      h - top,
      down([0, mix(marble.lit, marble.mid, middle ? 0.6 : 0.25), 0.76], [1, marble.mid, 0.95]),
    )
    // The clip is needed because the mirrored picture also puts whatever lay below `top` above it,
    // where it would cover the scene.
    return clip(
      `M0 ${top}H${w}V${h}H0Z`,
      `${image}${floor}${line(joints, marble.dark, 1.6, 'opacity=".3"')}<g ${SCREEN}>${glow(w / 2, top + 70, 800, light.key, 0.3, 150)}${rings}</g>`,
    )
  }

export const maqam: Thing = ({ tone }) => {
  const gold = tone(BRASS)
  // The same arch is filled with light and then clips the lattice, whose crossing bars are 20 wide
  // and would otherwise stick out of the narrow panes.
  const pane = (x: number, w: number) => {
    const d = archway(x, -18, w, 40)
    return (
      shape(d, down([0, '#b9764a'], [1, '#ffe6b0'])) +
      clip(
        d,
        line(
          draw(14, i => `M${x - 10} ${-i * 5}l20-14M${x + 10} ${-i * 5}l-20-14`),
          gold.dark,
          0.5,
        ),
      )
    )
  }
  // The parts are stacked by hand: a base of 6, a step of 7, the cage from -13 to -62, a ledge,
  // the cap and a small dome. A change in one height must be passed on to those above it.
  const body = [
    block(0, 0, 54, 6, tone('#586058')) + block(0, -6, 48, 7, tone(LIME)),
    rect(-21, -62, 42, 49, curved(gold)) + pane(0, 15) + pane(-15, 8) + pane(15, 8),
    rect(-23, -65, 46, 4, curved(gold), 'rx="1"'),
    shape('M-20-65C-20-76-10-80-6-81H6C10-80 20-76 20-65Z', curved(gold)),
    put(0, -80, dome(6, gold, 'keel', 0.7)),
  ].join('')
  return [body, halo(0, -36, 60, 0.35)]
}

/** The Prophet's mosque ﷺ as it stands today. */
export const greenDome: Thing = ({ tone }) => {
  const stone = tone(LIME)
  const leaf = tone('#2fae7a')
  // The spread keeps the other properties of the toned stone, and its three shades are replaced by
  // deeper greens.
  const green = {
    ...leaf,
    lit: mix(leaf.lit, '#6fd0a0', 0.5),
    mid: mix(leaf.mid, '#1f8060', 0.6),
    dark: mix(leaf.dark, '#0f4438', 0.5),
  }
  // Minarets more than 120 from the middle are 70 high, the other two 80. The block under the
  // green dome goes from -18 to -30, where the dome is set. The arcade comes last and hides the
  // feet of what stands behind it.
  return [
    ...[-150, -98, 112, 160].map(x => put(x, 0, minaret(Math.abs(x) > 120 ? 70 : 80, stone, 'cairo', 0.028))),
    put(-44, -19, dome(10, tone('#d9dce6'), 'keel')),
    put(33, 0, minaret(104, stone, 'cairo', 0.04)),
    block(-2, -18, 48, 12, stone, 0.2),
    put(-2, -30, dome(22, green, 'keel', 0.36)),
    put(0, 0, arcade(560, 21, stone, 36)),
  ].join('')
}

/**
 * There are two blades for each unit of width, so a roof of 240 has 480. They start just above the
 * dark strip at `y` and hang over its lower edge.
 */
const thatch = ({ tone, random }: Paint, left: number, w: number, y: number) => {
  const { lit, mid, dark } = tone('#b0a060')
  return (
    rect(left, y - 3, w, 4, dark) +
    draw(w * 2, () =>
      line(
        `M${n1(left + random() * w)} ${n1(y - 5 + random() * 2)}l${n1(random() * 9 - 5)} ${n1(4 + random() * 5)}`,
        mix(mid, lit, random()),
        0.7,
      ),
    )
  )
}
/** The mosque as it was first built: mud brick, palm trunks and a roof of fronds. */
export const firstMosque: Thing = paint => {
  const [clay, wood] = [paint.tone(CLAY), paint.tone(WOOD)]
  // From back to front: inner wall, trunks, roof, outer wall. The two stretches of outer wall end
  // at -26 and 26 and leave the entrance between them. They are 27 high against trunks of 60, so
  // the shaded hall shows above them.
  const body = [
    rect(-110, -60, 220, 60, clay.lamp ? down([0, '#8a4c40'], [1, '#f0b070']) : clay.dark),
    draw(8, i => limb(`${-101 + i * 29} 0 2.8, ${-101 + i * 29} -60 2.3`, i % 2 ? wood.dark : wood.mid)),
    thatch(paint, -120, 240, -62),
    masonry(-150, 124, 5, 5.4, clay, paint.random) + masonry(26, 124, 5, 5.4, clay, paint.random),
    ...[-150, -26, 26, 150].map(x => block(x, 0, 11, 35, clay, 0.4)),
  ].join('')
  // The glow needs a lamp, as does the warm inner wall; otherwise the second string is empty.
  return [body, clay.lamp ? halo(0, -26, 130, 0.35) + glow(0, 6, 70, FLAME, 0.6, 14) : '']
}

/** One of the white tents of Mina. */
export const minaTent: Thing = ({ tone }) => {
  const cloth = tone('#ffffff')
  // The roof is painted whole in a middle tone and its right part again in the lit one, which
  // gives it a ridge. With a lamp, the doorway takes the tone for a lit opening.
  return (
    block(0, 0, 150, 40, cloth, 0.34) +
    shape('M-80-38Q-22-56-6-100H6Q22-56 80-38Z', mix(cloth.mid, cloth.lit, 0.4)) +
    shape('M2-100H6Q22-56 80-38H26Q8-60 2-100Z', cloth.lit) +
    shape('M-40 0L-26-30L-12 0Z', cloth.lamp ? cloth.gap : cloth.dark) +
    lamplight(cloth, -26, -10, 50)
  )
}

/** The white pillar on the hill of Arafah. */
export const marker: Thing = ({ tone }) => {
  const stone = tone('#ffffff')
  // A base of 10 and a shaft of 82 reach -92, where the point begins that ends at -100.
  return (
    block(0, 0, 44, 10, stone) + block(0, -10, 20, 82, stone, 0.45) + shape('M-10-92L0-100L10-92Z', stone.lit)
  )
}

/** One of the walls at which pebbles are thrown, in its basin and under its canopy. */
export const jamrah: Thing = ({ tone, random }) => {
  const [stone, cloth] = [tone('#c9b4a4'), tone('#ffffff')]
  // The outline clips the straight courses to curved edges and is laid over them once more as
  // shading.
  const wall = 'M-30-6V-62Q0-68 30-62V-6Q0 0-30-6Z'
  // The dark oval, the inside of the basin, is painted before the wall and the basin's front after
  // it, so the wall stands within. The canopy comes last, over the tops of its poles.
  return [
    line('M-62 0L-66-78M62 0L66-78', cloth.mid, 1.4),
    oval(0, -9, 54, 7, stone.dark),
    clip(wall, masonry(-30, 60, 14, 5, stone, random) + shape(wall, curved(stone), 'opacity=".5"')),
    shape('M-54-9A54 7 0 0 0 54-9V0A54 7 0 0 1-54 0Z', curved(cloth)),
    shape('M-72-76Q-22-82-5-100H5Q22-82 72-76Q36-78 24-71Q0-77-24-71Q-36-78-72-76Z', curved(cloth)),
  ].join('')
}

/** The long gallery between Safa and Marwah, with its green lights. */
export const gallery: Layer = ({ w, h, light }) => {
  const stone = { lit: '#fff3e0', mid: '#c4aec4', dark: '#54447c' }
  // The vanishing point: the bays, the lines on the floor and the last glow are placed by it.
  const [x, y] = [w / 2, h * 0.56]
  const bays = draw(9, i => {
    // Nine frames from far to near, a nearer one larger by 1/0.74. The first is scaled to about
    // 0.11 and the last to 1.22, which brings its foot to about 907, just past the bottom edge at
    // 900.
    const k = 0.74 ** (8 - i) * 1.22
    // Distance washes the colour towards the light: 0.8 of the way for the farthest frame, not at
    // all for the nearest.
    const far = (colour: string) => mix(colour, light.key, (8 - i) * 0.1)
    const openings = draw(5, n => archway((n - 2) * 860, 330, 700, 800))
    // Three frames of the nine have a green bar; for the others this is an empty string, which
    // makes `lamp` below fall back to a hanging lamp.
    const green =
      i === 4 || i === 5 || i === 6
        ? glow(0, -400, 620, '#3fe08a', 0.7, 260) + rect(-200, -400, 400, 12, '#a6ffcc', 'rx="8"')
        : ''
    const lamp =
      green ||
      line('M0-470V-370', far(stone.dark), 3) + halo(0, -356, 110, 0.7) + disc(0, -356, 14, '#fff6dc')
    // The four piers stand midway between the five arches, at ±430 and ±1290, and get a light band
    // at the top and a dark one at the foot.
    const piers = draw(
      4,
      n =>
        rect((n - 1.5) * 860 - 92, 10, 184, 26, far(stone.lit)) +
        rect((n - 1.5) * 860 - 92, 280, 184, 50, far(stone.dark)),
    )
    // Placing a frame at the vanishing point and scaling it there makes the row run into the
    // distance. The `Z` is taken out of the outlines so that the strokes do not close the arches.
    return put(
      x,
      y,
      shape(
        `M-9000-900H9000V330H-9000Z${openings}`,
        down([0, far(stone.dark)], [0.3, far(stone.dark)], [1, far(stone.mid)]),
        'fill-rule="evenodd"',
      ) +
        line(openings.replaceAll('Z', ''), far(stone.mid), 56) +
        line(openings.replaceAll('Z', ''), far(stone.lit), 14) +
        piers +
        lamp,
      k,
    )
  })
  const lanes = draw(13, i => `M${x} ${y}L${x + (i - 6) * 260} ${h}`)
  const floor =
    rect(0, y, w, h - y, down([0, light.key], [1, stone.mid])) +
    line(lanes, stone.dark, 1.4, 'opacity=".25"') +
    glow(x, y + 190, 360, '#3fe08a', 0.4, 70)
  // The first rectangle covers the whole picture, so nothing drawn by earlier layers shows
  // through. The bays come after the floor and the last glow hides the far end.
  return rect(0, 0, w, h, light.key) + floor + bays + glow(x, y, 260, '#fff6dc', 0.8)
}

/** A niche in a wall, with a lamp hanging in it. */
export const niche: Thing = ({ tone, random }) => {
  const stone = tone(CLAY)
  // Fourteen courses of 7 make the panel's 98. The pale arch goes under the smaller dark one and
  // so remains as a border round it; the lamp hangs in front of both.
  const body = [
    masonry(-46, 92, 14, 7, stone, random) + rect(-46, -98, 92, 98, upright(stone), 'opacity=".55"'),
    shape(archway(0, 0, 60, 90), stone.lit) +
      line(archway(0, 2, 54, 87), stone.dark, 2.4, 'stroke-dasharray=".1 8" opacity=".4"'),
    shape(archway(0, 0, 47, 80), down([0, stone.dark], [0.5, '#d98a54'], [1, '#8a4c44'])),
    line('M0-80V-68L-7-53M0-68L7-53', stone.dark, 0.5),
    shape('M-7-53H7Q6-45 0-44Q-6-45-7-53Z', tone(BRASS).dark) + tongue(0, -53, 8),
  ].join('')
  return [body, halo(0, -56, 60, 0.55) + glow(0, 5, 70, FLAME, 0.5, 12)]
}
