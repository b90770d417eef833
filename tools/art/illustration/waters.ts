/** Seas, streams and pools, which mirror what stands behind them. */
import { glitter } from '../nature'
import { rise, swell } from '../noise'
import {
  across,
  chance,
  clip,
  disc,
  down,
  draw,
  glow,
  line,
  mix,
  n1,
  put,
  rect,
  shape,
  soft,
  times,
} from '../pen'
import { type Layer, SCREEN, type Stage, U } from './compose'
import { lying, winding } from './lands'
import { tone } from './lights'
import { crags } from './relief'
import { mottled, shaken } from './strokes'

const WATER = '#4f9cc0'

function mirror(stage: Stage, behind: string, y: number) {
  const { w, h, light, seed } = stage
  const deep = tone(light, WATER)
  // The flip sends a height v to 2y - v, so what stands 20 above the shore appears 20 below it.
  // The image starts 30 higher and is stretched 60 past either side, so that the shaking does not
  // pull bare edges into view; `sea` clips off the surplus.
  const image = `<svg x="-60" y="${y - 30}" width="${w + 120}" height="${h - y + 90}" viewBox="0 ${y - 30} ${w} ${h - y + 90}" preserveAspectRatio="none"><g transform="translate(0 ${2 * y}) scale(1 -1)">${behind}</g></svg>`
  // The haze lies beneath to fill any holes the shaking leaves. The tint above the image thickens
  // from 0.2 to 0.72, so the reflection fades towards the viewer.
  return [
    rect(0, y, w, h - y, light.haze),
    shaken(image, '.003 .075', 30, seed, '2 .6'),
    rect(0, y, w, h - y, down([0, deep.mid, 0.2], [1, deep.dark, 0.72])),
    glitter(stage.sun.x, y + 3, 150, (h - y) * 0.8, light.key, seed),
  ].join('')
}

export const sea =
  (y: number): Layer =>
  (stage, behind) =>
    clip(`M0 ${y * U}H${stage.w}V${stage.h}H0Z`, mirror(stage, behind, y * U))

/**
 * Streams and pools do not mirror the scene; their colour is taken from the sky's.
 */
function inland(stage: Stage, outline: string) {
  const { w, h, light, seed } = stage
  const blue = tone(light, WATER)
  const random = chance(seed)
  const flecks = draw(260, () => {
    const y = h * (0.6 + random() * 0.4)
    // Nearer flecks are longer: at most 7.5 at 0.6 of the height and 67.5 at the foot.
    return `M${n1(random() * w)} ${n1(y)}h${n1((y / h - 0.55) * 150 * random())}`
  })
  const water = shape(
    outline,
    down(
      [0, light.sky[3]],
      [0.35, mix(light.sky[2], '#6cb4dc', light.lamp ? 0.25 : 0.6)],
      [1, mix(light.sky[1], blue.mid, 0.6)],
    ),
  )
  const bank = soft(line(outline, light.near, 14, 'opacity=".3"'), 9, 4)
  return (
    bank +
    shaken(water + clip(outline, line(flecks, light.key, 1.6, 'opacity=".6"')), '.008 .07', 44, seed, '.5')
  )
}
export const stream =
  (x: number, y: number, to = 50, wide = 24): Layer =>
  stage =>
    inland(stage, winding(stage, x, y, to, wide))

export const pool =
  (x: number, y: number, wide: number): Layer =>
  stage => {
    const [cx, cy, r] = [(x * stage.w) / 100, y * U, wide * U]
    // Two half arcs, because an SVG arc that ends where it starts is not drawn. The ellipse is
    // 0.16 as high as it is wide.
    const oval = (k: number) =>
      `M${cx - r * k} ${cy}a${r * k} ${r * k * 0.16} 0 1 0 ${r * k * 2} 0a${r * k} ${r * k * 0.16} 0 1 0 ${-r * k * 2} 0Z`
    return (
      inland(stage, oval(1)) +
      draw(4, i => line(oval(0.1 + i * 0.16), stage.light.key, 1.6, `opacity="${0.6 - i * 0.13}"`))
    )
  }

export const waves =
  (y: number, tall = 16): Layer =>
  stage => {
    // The foam is judged by `at / high`, which is twice the crest's value, so the share of white
    // water stays the same whatever `tall` is.
    const [crest, noise] = [crags(stage.seed, 5, 0.36), swell(stage.seed + 1)]
    const high = tall * U
    return lying(
      stage,
      y,
      '#3f86a8',
      (x, z) => high * crest(x / 1300 + noise(x / 500, z / 500) * 0.2, z / 900) * 2,
      (x, z, at) =>
        rise(1.1, 1.7, at / high + noise(x / 30, z / 12) * 0.17 + noise(x / 8, z / 4) * 0.12) * 0.85,
    )
  }

/** The sea standing in two walls, with a dry way between them. */
export const parted: Layer = stage => {
  const { w, h, light, seed } = stage
  const random = chance(seed)
  const [blue, horizon] = [tone(light, WATER), h * 0.62]
  // A point on the right-hand wall: `t` runs from the far end at 0 to the viewer at 1, `up` from
  // foot to top. At `t` = 1 the foot is at 1.24 of the height and the top above 0, so the wall
  // leaves the picture on both sides. The sine bulges its middle by up to 70.
  const point = (t: number, up: number) => {
    const [foot, top] = [horizon + t * h * 0.62, horizon - 56 - t ** 0.8 * h * 0.66]
    return [w / 2 + 34 + t * w * 0.47 + Math.sin(up * Math.PI) * t * 70, foot + (top - foot) * up]
  }
  const path = (points: number[][]) => `M${points.map(p => p.map(n1).join(' ')).join('L')}`
  const wall = () => {
    const crest = times(41, i => point(i / 32, 1 + Math.sin(i * 0.9 + random()) * 0.018))
    // The crest runs outwards and the foot comes back, so the closed outline does not cross
    // itself. Both go on to `t` = 1.25, beyond the frame.
    const outline = `${path([...crest, ...times(41, i => point((40 - i) / 32, 0))])}Z`
    const falls = draw(150, () => {
      const [t, from] = [random() ** 1.4 * 1.1, random()]
      // Each streak covers about a third of the wall's height and is held at the top by the
      // minimum.
      const run = path(times(8, i => point(t, Math.min(1, from + i * 0.05))))
      return line(
        run,
        random() < 0.6 ? '#9fe6e6' : '#0b2148',
        1 + t * 9 * random(),
        `opacity="${n1(random() * 0.34)}"`,
      )
    })
    const spray = draw(420, () => {
      const t = random() * 1.1
      // About seven in ten drops fly around the crest, the others stay close to the foot.
      const [x, y] = point(t, random() < 0.7 ? 0.97 + random() ** 2 * 0.11 : random() * 0.03)
      return disc(x, y, (1 + t * 4) * random() ** 2, '#f3fbff', 'opacity=".75"')
    })
    const body = shape(
      outline,
      across([0, mix(light.haze, '#7fd0d0', 0.6)], [0.2, '#2f8aa6'], [0.55, '#17467a'], [1, blue.dark]),
    )
    const foam = soft(line(path(crest), '#7fe0dc', 70, 'opacity=".5"'), 24)
    const fish = draw(26, () => {
      const t = 0.25 + random() * 0.6
      const [x, y] = point(t, 0.3 + random() * 0.35)
      return put(x, y, shape('M-10 0Q0-6 8-1L13-4V4L8 1Q0 6-10 0Z', '#0b2148', 'opacity=".4"'), t * 3)
    })
    const surf = (run: string) =>
      soft(line(run, '#e6f6ff', 46, 'opacity=".4"'), 16) +
      shaken(line(run, '#f3fbff', 15, 'opacity=".8"'), '.035', 60, seed, '1')
    // Only the water is shaken and mottled; fish, surf and spray are laid on afterwards and keep
    // clear of the blotches.
    const water = mottled(shaken(body + clip(outline, falls + foam), '.008 .02', 50, seed, '1'), 0.007, seed)
    return water + fish + surf(path(crest)) + surf(path(times(41, i => point(i / 32, 0)))) + spray
  }
  // `wall` runs twice on the same `random`, so the flipped left wall has its own streaks, fish and
  // spray and is no exact mirror image.
  return `${wall()}<g transform="translate(${w} 0) scale(-1 1)">${wall()}</g><g ${SCREEN}>${glow(w / 2, horizon, 380, light.key, 0.6)}</g>`
}

/** Under the sea, with what light comes down from above. */
export const depths: Layer = stage => {
  const { w, h, seed, sun } = stage
  const random = chance(seed)
  const shafts = draw(16, () => {
    const [x, wide] = [(random() - 0.5) * 520, 8 + random() * 40]
    // A shaft that starts `x` from the sun ends about 2.5 times as far out and four times as wide,
    // so the rays fan. It begins above the picture and fades out at 0.9 of its length, which hides
    // both ends.
    return shape(
      `M${sun.x + x} -20h${wide}l${x * 1.5 + wide * 2} ${h}h${-wide * 4}Z`,
      down([0, '#b4f0ec', random() * 0.4], [0.9, '#b4f0ec', 0]),
    )
  })
  // Squaring the random height crowds the glints towards the top.
  const surface = draw(70, () =>
    line(
      `M${n1(random() * w)} ${n1(random() ** 2 * 110)}h${n1(random() * 190)}`,
      '#b4f0ec',
      3,
      'opacity=".25"',
    ),
  )
  return [
    rect(0, 0, w, h, down([0, '#1f6a88'], [0.4, '#123f68'], [1, '#070f2c'])),
    glow(sun.x, 0, 700, '#a6ece6', 0.75, 520),
    shaken(surface, '.01 .04', 40, seed, '1'),
    soft(shafts, 9),
    draw(130, () =>
      disc(random() * w, random() * h, 1 + random() ** 5 * 5, '#b4f0ec', `opacity="${n1(random() * 0.4)}"`),
    ),
  ].join('')
}
