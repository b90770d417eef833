/** What happens in the air. */
import { clouds, galaxy, mist, moon, rays, sun } from '../nature'
import { chance, disc, down, draw, glow, line, mix, n1, put, rect, shape, soft } from '../pen'
import { type Layer, SCREEN, U } from './compose'
import { oval, shaken } from './strokes'

export const milkyWay: Layer = stage =>
  draw(3, i => put(i * 34 - 60, i * 44 - 70, galaxy(stage, stage.seed + i), 1, 'opacity=".7"'))
export const sunrays: Layer = ({ sun, light, seed }) => rays(sun.x, sun.y, 1100, light.key, 0.3, seed)
export const fog =
  (y: number, height = 16): Layer =>
  stage =>
    mist(stage, y * U, height * U, mix(stage.light.haze, stage.light.key, 0.25), 0.75, stage.seed)

/** A floor of clouds, seen from above. */
export const cloudbank =
  (y: number): Layer =>
  stage =>
    draw(3, i =>
      clouds(stage, {
        from: (y + i * 12 - 6) * U,
        to: (y + i * 22 + 34) * U,
        lit: mix(stage.light.key, stage.light.cloud[0], i * 0.4),
        shade: mix(stage.light.haze, stage.light.fill, i * 0.5),
        cover: 0.74 - i * 0.05,
        grain: [0.004 - i * 0.0008, 0.014 - i * 0.003],
        seed: stage.seed + i,
      }),
    )

/** One heavy cloud, `wide` to each side. */
export const thunderhead =
  (x: number, y: number, wide: number): Layer =>
  ({ w, light, seed }) => {
    const random = chance(seed)
    // x counts in hundredths of the picture's width, so 50 is the middle, while y and wide count
    // in steps of U.
    const [middle, r] = [(x * w) / 100, wide * U]
    const paint = down(
      [0, mix(light.cloud[1], light.cloud[0], 0.6)],
      [0.45, light.cloud[1]],
      [1, mix(light.cloud[1], light.near, 0.6)],
    )
    // Puffs pile into a dome: the first at the middle (i = 0, t = 0) rises r * 0.5 above the base
    // line, one at t = 1 or -1 not at all. The lift shrinks as i grows, so the later puffs settle
    // along the flat base.
    const puffs = draw(60, i => {
      const [t, size] = [random() * 2 - 1, (0.1 + random() * 0.12) * r]
      return oval(
        middle + t * r,
        y * U - (1 - i / 60) * (1 - t * t) * r * 0.5,
        size * 1.5,
        size * 0.8,
        paint,
        'opacity=".8"',
      )
    })
    // The veil of rain hangs from the base line to 64 U, whatever y is, so a lower cloud gets a
    // shorter one. Its foot lies r * 0.2 further left than its top, and it fades out on the way
    // down.
    const veil = shape(
      `M${middle - r * 0.8} ${y * U}h${r * 1.6}L${middle + r * 0.6} ${64 * U}h${-r * 1.6}Z`,
      down([0, light.cloud[1], 0.7], [1, light.cloud[1], 0]),
    )
    // The veil goes in first, because SVG paints in order and the puffs have to cover its upper
    // edge.
    return soft(veil, 30, 4) + shaken(soft(puffs, 11), '.009 .014', 120, seed, '1')
  }

const streaks =
  (count: number, dx: number, dy: number): Layer =>
  ({ w, h, light, seed }) => {
    const random = chance(seed)
    return draw(count, () => {
      // One k from 0.3 to 1.3 scales both length and width, so long streaks are also thick.
      // Squaring favours the short, thin ones. Rain at k = 1 moves 18 left and 62 down, 1.7 wide.
      const k = 0.3 + random() ** 2
      const d = `M${n1(random() * w)} ${n1(random() * h)}l${n1(dx * k)} ${n1(dy * k)}`
      return line(d, light.key, k * 1.7, `opacity="${n1(0.06 + random() * 0.2)}"`)
    })
  }
export const rain = streaks(800, -18, 62)
/**
 * Both layers get the same stage; the streaks lie over the fog and run almost level, rising 22 for
 * 190 to the right.
 */
export const gale: Layer = (stage, behind) =>
  fog(64, 50)(stage, behind) + soft(streaks(300, 190, -22)(stage, behind), 5, 0.8)

export const lightning =
  (x: number, y: number): Layer =>
  ({ w, seed }) => {
    const random = chance(seed)
    // Draws one segment, then calls itself from that segment's end with one step less and a
    // slightly thinner line.
    const bolt = (left: number, top: number, steps: number, width: number): string => {
      if (steps < 1) return ''
      const [dx, dy] = [(random() - 0.5) * 52, ((y - 8) * U) / 16]
      // A fork starts at width 1.4, under the limit of 2, so it can't fork again. It gets half the
      // steps left: from 15 that is 7.5, which makes seven segments before the count falls below
      // 1.
      const fork = width > 2 && random() < 0.28 ? bolt(left, top, steps / 2, 1.4) : ''
      return (
        line(`M${n1(left)} ${n1(top)}l${n1(dx)} ${n1(dy)}`, '#fffaf0', width) +
        fork +
        bolt(left + dx, top + dy, steps - 1, width * 0.96)
      )
    }
    // Sixteen steps, each a sixteenth of the way from 8 U to y, bring the main bolt down exactly
    // to y. Sideways it wanders up to 26 a step, so its foot is not fixed at x.
    const flash = bolt((x * w) / 100, 8 * U, 16, 4.4)
    // The doubled flash makes the blurred halo stronger; the sharp bolt comes last, on top.
    return glow((x * w) / 100, 14 * U, 420, '#e6e2ff', 0.6, 260) + soft(flash + flash, 8) + flash
  }

/** Daylight through a gap in the clouds, falling on (x, y). */
export const shaft =
  (x: number, y: number, wide = 14): Layer =>
  ({ w, sun, light, seed }) => {
    const random = chance(seed)
    const [foot, colour] = [(x * w) / 100, mix(light.key, '#fff0cc', 0.6)]
    // Nine beams, with t from -wide * U to wide * U. At the top they are spread by a fifth of t,
    // at the foot by all of it, so they fan out from the sun. Each widens from 14 to wide * 4.
    const beams = draw(9, i => {
      const t = (i / 4 - 1) * wide * U
      const d = `M${n1(sun.x + t * 0.2)} -30h14L${n1(foot + t + wide * 2)} ${y * U}h${-wide * 4}Z`
      return shape(d, down([0, colour, 0.2 + random() * 0.25], [0.8, colour, 0.1], [1, colour, 0]))
    })
    return `<g ${SCREEN}>${soft(beams, 8)}${glow(sun.x, 0, 380, colour, 0.7, 240)}${glow(foot, y * U, wide * U * 2.4, colour, 0.55, wide * 5)}</g>`
  }

/**
 * Drawn round the origin, for put to place. The curves between the four points have their control
 * point in the centre, which pulls the sides inwards.
 */
const sparkle = (r: number) =>
  glow(0, 0, r * 3.4, '#ffe9c4', 0.7) +
  shape(`M0 ${-r}Q0 0 ${r} 0Q0 0 0 ${r}Q0 0 ${-r} 0Q0 0 0 ${-r}Z`, '#fffaf0') +
  disc(0, 0, r * 0.2, '#fff')
export const star =
  (x: number, y: number, size = 3): Layer =>
  ({ w }) =>
    put((x * w) / 100, y * U, sparkle(size * U))

/** So many bright stars in a bow over the middle. */
export const starBow =
  (count: number, y = 44): Layer =>
  ({ w }) =>
    draw(count, i => {
      // The angle runs from 0.1 to 0.9 of a half turn, so the first star stands on the right and
      // the last on the left. Takes a count of two or more, as it divides by count - 1.
      const a = Math.PI * (0.1 + (0.8 * i) / (count - 1))
      return put(w / 2 + Math.cos(a) * 430, y * U - Math.sin(a) * 270, sparkle(i % 2 ? 15 : 20))
    })
export const smallMoon =
  (x: number, y: number): Layer =>
  ({ w, light }) =>
    moon((x * w) / 100, y * U, 28, -38, '#fff3d8', light.sky[1])
export const lowSun =
  (x: number, y: number): Layer =>
  ({ w }) =>
    sun((x * w) / 100, y * U, 32, '#fff3d0', '#ffbd80', 0.9)

/** The trails that the stars draw round (x, y) in a night. */
export const starTrails =
  (x: number, y: number): Layer =>
  ({ w, seed }) => {
    const random = chance(seed)
    const trails = draw(330, () => {
      // The power of 0.7 pushes more trails outwards, where the circles are longer.
      const [r, turn] = [20 + random() ** 0.7 * 950, random() * 360]
      // Each trail turns by the same 0.42 radians, about 24 degrees, so its length grows with r:
      // about 8 at radius 20 and 407 at 970.
      const d = `M${n1(r)} 0A${n1(r)} ${n1(r)} 0 0 1 ${n1(r * Math.cos(0.42))} ${n1(r * Math.sin(0.42))}`
      return line(
        d,
        random() < 0.3 ? '#ffdcb0' : '#cfd6ff',
        0.8 + random() * 1.4,
        `opacity="${n1(0.1 + random() ** 2 * 0.6)}" transform="rotate(${n1(turn)})"`,
      )
    })
    return put((x * w) / 100, y * U, glow(0, 0, 420, '#b9b4f0', 0.3) + trails + sparkle(14))
  }

/** Specks of gold adrift round (x, y). */
export const motes =
  (x: number, y: number, wide: number, count = 60): Layer =>
  ({ w, seed }) => {
    const random = chance(seed)
    // Two random numbers added and centred on zero make small offsets likelier than large ones, so
    // the specks gather round (x, y) and thin out towards the rim.
    const off = () => (random() + random() - 1) * wide * U
    return draw(count, () => {
      const r = 1 + random() ** 3 * 3
      return put(
        (x * w) / 100 + off(),
        y * U + off() * 0.7,
        glow(0, 0, r * 6, '#ffcf80', 0.5) + disc(0, 0, r, '#fff0c4'),
      )
    })
  }

export const gloom: Layer = ({ w, h, light }) =>
  rect(0, 0, w, h, down([0, light.near, 0.35], [1, light.near, 0.1]))
