/** What grows. */
import { hills, range } from '../nature'
import { ball, chance, clip, disc, down, draw, line, mix, n1, put, shape } from '../pen'
import type { Layer } from './compose'
import { LEAF, ROCK, WOOD } from './lights'
import type { Paint, Thing } from './place'
import { curved, limb, mottled, outline, oval, shaken, turned } from './strokes'

export const palm: Thing = ({ tone, random }) => {
  const [green, bark, ripe] = [tone('#548a58'), tone('#946a4c'), tone('#ff9a3c')]
  // The crown's centre, up to 10 off the foot's middle. Stem, fronds and dates are all placed from
  // it, so the tree stays joined whichever way it leans.
  const [tx, ty] = [(random() - 0.5) * 20, -71]
  // An angle of 0 points straight up and a positive one leans right. Fronds take their numbers
  // from the same `random` as the rest of the palm, so an added or moved call changes what is
  // drawn after it.
  const frond = (angle: number, colour: string) => {
    const [long, dx, dy] = [27 + random() * 7, Math.sin(angle), -Math.cos(angle)]
    // A point on the frond's rib, from the crown at `t` = 0 to the tip at 1. The power of 2.4
    // keeps the droop near the tip, and sideways fronds sag more: 13 units at the end against 2
    // for an upright one.
    const along = (t: number) => [
      tx + dx * long * t * (1.12 - t * 0.1),
      ty + dy * long * t + (2 + Math.abs(dx) * 11) * t ** 2.4,
    ]
    const leaflets = draw(26, i => {
      // Leaflets start at 0.16 to leave a bare stalk. The point 0.04 further back gives the rib's
      // direction, from which one leaflet turns to either side. The 1.12 in the size keeps the
      // root's argument at 0.12 or more, so the tip still has leaflets.
      const t = 0.16 + (i / 25) * 0.84
      const [[x, y], [bx, by]] = [along(t), along(t - 0.04)]
      const size = 6.4 * Math.min(1, 0.3 + t * 1.8) * (1.12 - t) ** 0.5
      return draw(2, k => {
        const turn = Math.atan2(y - by, x - bx) + (k - 0.5) * (1.5 - t * 0.7)
        return `M${n1(x)} ${n1(y)}l${n1(Math.cos(turn) * size)} ${n1(Math.sin(turn) * size + size * 0.16)}`
      })
    })
    return line(`M${draw(8, i => `${along(i / 7).map(n1)} `)}${leaflets}`, colour, 0.42)
  }
  const crown = (count: number, open: number, colour: (angle: number) => string) =>
    draw(count, i => {
      // The last index with its greatest jitter is `count` - 1 + 0.7, which equals the divisor, so
      // the angles stay between -`open` and `open`.
      const angle = ((i + random() * 0.7) / (count - 0.3) - 0.5) * open * 2
      return frond(angle, colour(angle))
    })
  // The trunk is 6 wide at the foot and 3.4 at the crown. The same path is also the clip for the
  // scars, which are drawn far wider than the trunk.
  const stem = `M-3 0Q${n1(tx * 0.2 - 1.7)} -38 ${n1(tx - 1.7)} ${ty}h3.4Q${n1(tx * 0.2 + 1.9)} -38 3 0Z`
  const scars = clip(
    stem,
    line(
      draw(38, i => `M-16 ${n1(-i * 1.9)}l32 ${i % 2 ? 3 : -3}`),
      mix(bark.dark, bark.mid, 0.5),
      0.4,
    ),
  )
  const dates = draw(60, i =>
    disc(
      tx + (i % 2 ? 4 : -4) + (random() + random() - 1) * 2.4,
      ty + 3 + random() * 6,
      0.5,
      mix(ripe.lit, ripe.dark, 0.15 + random() * 0.6),
    ),
  )
  // Drawn from back to front. The dark rear crown opens to 2.15 radians, past the horizontal, so
  // its outer fronds hang behind the trunk; the narrower front crown covers the dates' top and the
  // trunk's end, with lighter fronds on the right, where the light comes from.
  return (
    crown(15, 2.15, () => green.dark) +
    shape(stem, bark.dark) +
    scars +
    dates +
    crown(10, 1.5, angle => mix(green.mid, angle > 0 ? green.lit : green.dark, 0.35))
  )
}

/** A mass of leaves, brighter towards the light. */
function foliage({ tone, random }: Paint, colour: string, x: number, y: number, rx: number, ry: number) {
  const { lit, mid, dark } = tone(colour)
  // Shades run from dark to bright. `leaves` gathers one path for each shade, so 230 strokes end
  // up in six elements.
  const shades = [dark, mix(dark, mid, 0.5), mid, mix(mid, lit, 0.3), mix(mid, lit, 0.6), mix(mid, lit, 0.9)]
  const leaves = shades.map(() => '')
  for (let i = 0; i < 230; i++) {
    // The square root spreads the leaves evenly over the oval; a plain random radius would crowd
    // them in the middle.
    const [a, r] = [random() * 6.28, Math.sqrt(random())]
    const [u, v] = [Math.cos(a) * r, Math.sin(a) * r]
    // Right and up are brighter. At `u` 0.5, `v` -0.5 and a random 0.5 the sum is 3.9, so shade 4;
    // the opposite point gives 0.3, so shade 0. The clamp keeps the index inside the six shades.
    const shade = Math.max(0, Math.min(5, Math.round(1.2 + u * 1.2 - v * 2.4 + random() * 1.8)))
    leaves[shade] +=
      `M${n1(x + u * rx)} ${n1(y + v * ry)}l${n1(random() * 2.6 - 1.3)} ${n1(random() * 1.4 - 0.7)}`
  }
  // The smaller oval fills the gaps between strokes, while the loose strokes alone form the ragged
  // rim. Bright shades come last and lie on top.
  return (
    oval(x, y + ry * 0.1, rx * 0.74, ry * 0.66, shades[1]) + draw(6, i => line(leaves[i], shades[i], 1.5))
  )
}

/** A trunk that forks again and again; tells where its twigs end. */
function boughs({ tone, random }: Paint, depth: number, spread: number, stem = 29) {
  const tips: number[][] = []
  const colour = tone('#80583f').dark
  // Draws one limb, then calls itself for the limbs that fork from its end; `left` counts the
  // forkings still to come and ends the recursion at 0.
  const grow = (x: number, y: number, turn: number, long: number, r: number, left: number): string => {
    const [ex, ey] = [x + Math.sin(turn) * long * spread, y - Math.cos(turn) * long]
    // The limb tapers to 0.66 of its radius, the same share the next limbs start with, so changing
    // one factor alone leaves a step at the joint.
    const own = limb(
      `${x} ${y} ${r}, ${(x + ex) / 2 + (random() - 0.5) * 4} ${(y + ey) / 2} ${r * 0.74}, ${ex} ${ey} ${r * 0.66}`,
      colour,
    )
    // The ends of the last two generations count as tips. At depth 3 there are 1, 3, 6 and 12
    // limbs, which makes 18 tips.
    if (left < 2) tips.push([ex, ey])
    if (!left) return own
    const forks = left === depth ? 3 : 2
    return (
      own +
      draw(forks, i =>
        grow(
          ex,
          ey,
          turn * 0.85 + (i - (forks - 1) / 2) * (0.6 + random() * 0.6),
          (left === depth ? 23 : long * 0.76) * (0.74 + random() * 0.5),
          r * 0.66,
          left - 1,
        ),
      )
    )
  }
  return { wood: grow(0, 0, (random() - 0.5) * 0.3, stem, 4.8, depth), tips }
}

const crowned =
  (colour: string, stem: number, spread: number, rx: number, ry: number, fruit?: string): Thing =>
  paint => {
    // `tips` must be known before leaves and fruit can be placed. Fruit offsets are drawn before
    // the foliage takes its numbers, so a fruiting tree's leaves differ from those of a plain one
    // with the same seed, yet the fruit is joined last to lie on top.
    const { wood, tips } = boughs(paint, 3, spread, stem)
    const off = () => (paint.random() - 0.5) * 20
    const fruits = fruit
      ? tips.map(([x, y]) => disc(x + off(), y + off() / 2, 1.5, paint.tone(fruit).lit))
      : []
    return [wood, ...tips.map(([x, y]) => foliage(paint, colour, x, y, rx, ry)), ...fruits].join('')
  }
export const tree = crowned(LEAF, 25, 1, 16, 13)
export const fruitTree = crowned(LEAF, 25, 1, 16, 13, '#ff6a4d')
export const olive = crowned('#93ad86', 20, 1.1, 14, 11)
export const acacia = crowned('#86a05c', 33, 1.4, 19, 4)
export const bareTree: Thing = paint => boughs(paint, 6, 1.1).wood
/**
 * Nine clumps climb in steps of 9.6. Their half-width follows a sine: about 7.8 at the foot, 10 at
 * the fourth clump and 2.8 at the top.
 */
export const cypress: Thing = paint =>
  draw(9, i => foliage(paint, '#3f7a58', 0, -12 - i * 9.6, 10 * Math.sin(0.9 + i * 0.245), 12))

const blades = (
  { tone, random }: Paint,
  colour: string,
  count: number,
  head: (fill: string) => string = () => '',
) =>
  draw(count, () => {
    const [x, tall, lean] = [(random() - 0.5) * 46, 45 + random() * 50, (random() - 0.5) * 46]
    const { lit, mid, dark } = tone(colour)
    const shade = random()
    // The stalk is 0.8 wide at the foot and closes to a point at (`x` + `lean`, -`tall`). The head
    // is set one unit below that point, so it overlaps the stalk, and tilts with the lean.
    const stalk = shape(
      `M${n1(x - 0.4)} 0q0 ${n1(-tall * 0.6)} ${n1(lean + 0.4)} ${n1(-tall)}q${n1(0.6 - lean)} ${n1(tall * 0.4)} ${n1(0.8 - lean)} ${n1(tall)}Z`,
      mix(dark, mid, shade),
    )
    return stalk + turned(x + lean, -tall + 1, lean * 1.5, head(mix(mid, lit, shade)))
  })
export const grass: Thing = paint => blades(paint, '#8a9a58', 26)
export const reeds: Thing = paint =>
  blades(paint, LEAF, 14) +
  blades(paint, LEAF, 5, fill =>
    line(
      draw(15, i => `M0 0q${(i - 7) * 0.5} -9 ${(i - 7) * 1.7} ${-15 + (i - 7) ** 2 * 0.13}`),
      fill,
      0.5,
    ),
  )
export const flowers: Thing = paint =>
  blades(paint, LEAF, 12) +
  blades(paint, LEAF, 4, () => {
    // The colour is picked once for a flower, so its six petals match while neighbours may differ.
    const petal = paint.tone(['#ff8a9a', '#ffffff', '#ffd070'][Math.floor(paint.random() * 3)]).lit
    return (
      draw(6, i => turned(0, 0, i * 60, oval(0, -4.4, 2.6, 4, petal))) +
      disc(0, 0, 2, paint.tone('#e09030').lit)
    )
  })

/**
 * Fourteen grains alternate left and right up an ear of about 17 units, growing from the origin so
 * that `blades` can set it on a stalk's tip.
 */
const ear = (fill: string) =>
  draw(14, i =>
    turned(
      i % 2 ? 0.6 : -0.6,
      -i * 1.3,
      i % 2 ? 26 : -26,
      oval(0, -1, 0.72, 1.7, fill) + line('M0-2.4l0-6', fill, 0.1),
    ),
  )
export const wheat: Thing = paint => blades(paint, '#ffd47a', 7, ear)
export const dryWheat: Thing = paint => blades(paint, '#a8763c', 7, ear)
export const greenWheat: Thing = paint => blades(paint, '#9fdc78', 7, ear)

const LOBES = outline('0 0, -9 3, -15 -4, -11 -10, -13 -18, -5 -18, 0 -26, 5 -18, 13 -18, 11 -10, 15 -4, 9 3')
/** A gourd vine, grown into a bower. */
export const gourd: Thing = ({ tone, random }) => {
  const [green, fruit] = [tone('#6cb068'), tone('#e9e08a')]
  // The vine's line, from (-48, 0) up to a height of 84 at about `t` = 0.75 and down again to 72
  // at `t` = 1. Stem, fruit and leaves all follow it.
  const along = (t: number) => [-48 + 100 * t ** 1.7, -Math.sin(t * 2.1) * 84]
  const hanging = draw(4, i => {
    const [x, y] = along(0.5 + i * 0.15)
    const body = shape(outline('0 0, 3 3, 3 10, 7 17, 5 24, 0 26, -5 24, -7 17, -3 10, -3 3'), curved(fruit))
    return (
      line(`M${n1(x)} ${n1(y)}v${16 + (i % 2) * 8}`, green.dark, 0.8) +
      turned(x, y + 15 + (i % 2) * 8, 0, body, 0.85)
    )
  })
  const leaves = draw(64, i => {
    // The first twelve leaves creep along the ground from -70 to -4 and turn at most 50 degrees;
    // the others are scattered over the vine and may turn 130.
    const [x, y] = i < 12 ? [-70 + i * 6, 0] : along(0.1 + random() * 0.9)
    const fill = down([0, mix(green.mid, green.lit, random())], [1, mix(green.mid, green.dark, random())])
    const leaf =
      shape(LOBES, fill) +
      line('M0 0V-21M0 0L-10-15M0 0L10-15M0 0L-11-4M0 0L11-4', green.dark, 0.4, 'opacity=".5"')
    return turned(
      x + (random() - 0.5) * 14,
      y + (random() - 0.5) * 10,
      (random() - 0.5) * (i < 12 ? 100 : 260),
      leaf,
      0.4 + random() * 0.3,
    )
  })
  return line(`M${draw(21, i => `${along(i / 20).map(n1)} `)}`, green.dark, 2.4) + hanging + leaves
}

export const sprout: Thing = ({ tone }) => {
  const { lit, mid } = tone('#8fdc78')
  const leaf =
    shape('M0 0C4-20 26-26 44-22C40-4 20 6 0 0Z', down([0, lit], [1, mid])) +
    line('M0 0Q20-14 40-21', mid, 0.8)
  return (
    line('M0 0C4-24-4-46 2-74', mid, 2.6) +
    turned(2, -72, -24, leaf) +
    turned(0, -56, -104, leaf, 0.85) +
    turned(1, -34, 8, leaf, 0.6)
  )
}

/** A palm's trunk, torn out and lying. */
export const trunk: Thing = ({ tone, random }) => {
  const wood = tone(WOOD)
  const rings = line(
    draw(22, i => `M${-100 + i * 9} -17q5 8 0 16`),
    wood.dark,
    1.2,
    'opacity=".6"',
  )
  const roots = line(
    draw(12, () => `M100 -9l${n1(8 + random() * 16)} ${n1(random() * 38 - 28)}`),
    wood.dark,
    1.6,
  )
  // The roots start at 100, inside the trunk's end at 102, so the trunk must be drawn over them to
  // hide where they begin.
  return turned(
    0,
    0,
    random() * 10 - 5,
    roots +
      shape('M-106-16L102-20V1L-106 0Z', down([0, wood.lit], [0.4, wood.mid], [1, wood.dark])) +
      rings +
      oval(-106, -8, 4, 8, wood.dark),
  )
}

export const boulder: Thing = ({ tone, random }) => {
  const { lit, mid, dark } = tone(ROCK)
  // One set of random numbers shapes all the faces. They share corners such as `top`, so a corner
  // moved in one path must move in the others or the stone shows a crack.
  const [a, b, seed] = [random() * 34, random() * 50, Math.floor(random() * 99)]
  const top = `${n1(b - 14)} -100`
  const faces = [
    shape(
      `M-84 4L${n1(a / 2 - 84)} ${n1(-36 - a)}L-40 -94L${top}L58 ${n1(a - 84)}L76-36L90 4Z`,
      ball([0, mid], [1, dark]),
    ),
    shape(`M${top}L58 ${n1(a - 84)}L76-36L90 4H48L${n1(38 - a)} -44Z`, down([0, lit, 0.85], [1, mid, 0.6])),
    shape(`M${top}L${n1(38 - a)} -44L-30 ${n1(b / 2 - 74)}L-40 -94Z`, mix(mid, lit, 0.3), 'opacity=".7"'),
  ]
  return mottled(shaken(faces.join(''), '.03', 20, seed), 0.045, seed)
}

/** A dark rise of ground with tufts on it, which closes the front corner at `x`. */
export const verge =
  (x: 0 | 100): Layer =>
  ({ w, h, light, seed }) => {
    const random = chance(seed)
    const bumps = range(seed, 0, 34, 190, 0.5)
    // The rise stands 95 above the picture's foot in its corner, about 16 at a distance of 430,
    // and sinks 30 below it far away, before the bumps are added.
    const top = (at: number) => h + 30 - 125 * Math.exp(-(((at - (x * w) / 100) / 430) ** 2)) + bumps(at)
    const [lit, dark] = [mix(light.near, light.haze, 0.16), light.near]
    // `tone` ignores the colour asked for, so grass and ears take the ground's own two colours and
    // stand as silhouettes.
    const paint: Paint = { random, tone: () => ({ lit, mid: lit, dark, gap: dark }) }
    const tufts = draw(13, () => {
      // The absolute value serves both corners: the distance itself for `x` = 0, the width less
      // the distance for `x` = 100. The power crowds tufts towards the corner.
      const at = Math.abs((x * w) / 100 - random() ** 1.4 * 520)
      return put(
        at,
        top(at) + 10,
        blades(paint, LEAF, 22) + blades(paint, LEAF, 2, ear),
        0.35 + random() ** 2 * 0.9,
      )
    })
    // The tufts are rooted 10 below the edge and drawn first, so the ground covers their feet.
    return tufts + hills({ w, h }, top, down([0, lit], [0.7, dark]))
  }
