/** The pictures of the screens that count: the week's reckoning, the prayer's presence, the year, the favourites. */
import { at, still } from './cards'
import { hour, land } from './hours'
import { clouds, hills, mist, palm, range, rays, sky, stars } from './nature'
import { disc, down, draw, glow, line, put, rect, round, type Scene, shape, slant, soft } from './pen'
import { beads, GOLD, inkwell, lantern, pile, rug, shadow, star8 } from './things'

/** A wide window shows only the middle two thirds of its height. */
const banner = (draw: Scene['draw']): Scene => ({ w: 1260, h: 540, draw, quality: 78 })

/** A balance at rest. */
function scales() {
  const brass = down([0, GOLD[0]], [0.5, GOLD[1]], [1, GOLD[2]])
  const pan = (x: number) =>
    line(`M${x - 30} -62L${x} -152L${x + 30} -62M${x} -152V-62`, GOLD[1], 1.2) +
    shape(`M${x - 36} -62H${x + 36}Q${x + 26} -40 ${x} -40Q${x - 26} -40 ${x - 36} -62Z`, brass) +
    line(`M${x - 36} -62H${x + 36}`, GOLD[0], 2)
  return [
    shadow(0, 0, 70, 8),
    shape('M-40 0Q-38 -10 -14 -14Q-6 -18 -4 -34V-168H4V-34Q6 -18 14 -14Q38 -10 40 0Z', brass),
    pan(-82),
    pan(82),
    line('M-84 -153Q-40 -150 0 -164Q40 -150 84 -153', GOLD[1], 4.5),
    put(0, -178, shape(star8(12), GOLD[0])),
    disc(0, -162, 6, GOLD[0]),
  ].join('')
}

const gilt = (r: number) =>
  soft(shape(star8(r), '#1d1442', 'opacity=".5" transform="translate(0 5)"'), r / 16) +
  shape(star8(r), slant([0, GOLD[0]], [0.55, GOLD[1]], [1, GOLD[2]]))

const STAR = 'M0 -50L14 -19L48 -15L23 8L29 41L0 24L-29 41L-23 8L-48 -15L-14 -19Z'
const fiveStar = () =>
  `<path d="${STAR}" fill="${slant([0, '#fffaf0'], [1, '#ffd08a'])}" stroke="#ffe9b8" stroke-width="6" stroke-linejoin="round"/>`

export const progress: Record<string, Scene> = {
  'muhasaba-hero': banner(size =>
    still(
      size,
      'night',
      [
        at(size, 0.5, 0.79, 0.6, scales()),
        at(size, 0.27, 0.78, 0.38, lantern()),
        at(size, 0.7, 0.78, 0.26, pile(['#5b4a8b', '#a8435c', '#2e3a66'], 2)),
        at(size, 0.79, 0.78, 0.26, inkwell()),
      ].join(''),
      { at: [0.16, 0.5, 0.84], wide: 0.56, high: 0.6, edge: 0.66 },
    ),
  ),
  'khushu-hero': banner(size =>
    still(
      size,
      'dawn',
      [
        at(size, 0.5, 0.84, 0.56, rug(['#2f6a66', '#5b4a8b', '#f2c48d'], 100)),
        at(size, 0.29, 0.72, 0.3, lantern()),
        at(size, 0.72, 0.72, 0.22, beads(['#ffe9b8', '#e8b878', '#7a4a38'], 9)),
      ].join(''),
      { at: [0.26, 0.5, 0.74], wide: 0.4, high: 0.44, edge: 0.53 },
    ),
  ),
  // seven lamps, one for each day
  'week-report': banner(size => {
    const { w, h } = size
    const cord = (x: number) => h * (0.2 + 0.16 * Math.sin((Math.PI * x) / w))
    const lamp = (i: number) => {
      const x = 0.125 * (i + 1)
      return at(size, x, cord(w * x) / h + 0.3, 0.3, lantern())
    }
    return [
      land(size, hour('maghrib'), { seed: 27, light: [0.56, -0.02], lake: true }),
      line(
        `M0 ${cord(0)}${draw(40, i => `L${(w * (i + 1)) / 40} ${cord((w * (i + 1)) / 40)}`)}`,
        '#e6b27c',
        2,
      ),
      draw(7, lamp),
    ].join('')
  }),
  // words stand in its sky
  'harvest-hero': banner(size => {
    const { w, h } = size
    const ground = range(9, h * 0.97, h * 0.05, w * 0.5, 0.3)
    const grove = (places: number[], tall: number, colour: string) =>
      places.map((x, i) =>
        palm(w * x, ground(w * x), h * tall * (1 - (i % 3) * 0.16), colour, i % 2 ? 0.07 : -0.06, i),
      )
    return [
      sky(size, [0, '#241a52'], [0.55, '#5a3f84'], [0.8, '#c98496'], [0.94, '#fbd2a0']),
      stars(size, h * 0.6, 120, 12, 0.9),
      glow(w / 2, h * 0.92, w * 0.4, '#ffd49a', 0.8, h * 0.3),
      hills(size, range(5, h * 0.9, h * 0.08, w * 0.3, 0.4), '#a5739a'),
      mist(size, h * 0.93, 60, '#f0bba8', 0.7),
      ...grove([0.2, 0.25, 0.3, 0.345, 0.39, 0.6, 0.645, 0.69, 0.74, 0.79], 0.25, '#5d4177'),
      ...grove([0.04, 0.1, 0.155, 0.95, 0.89, 0.84], 0.6, '#261b4a'),
      hills(size, ground, '#261b4a'),
    ].join('')
  }),
  'best-week': {
    w: 256,
    h: 256,
    draw: () =>
      [
        rect(0, 0, 256, 256, round([0, '#8a68ac'], [1, '#2a1c55'])),
        rays(128, 128, 170, '#ffe3b0', 0.5, 3),
        put(
          128,
          128,
          gilt(108) + disc(0, 0, 66, GOLD[2]) + disc(0, 0, 62, round([0, '#7a5aa6'], [1, '#3a2a70'])),
        ),
        put(128, 131, fiveStar(), 0.85),
      ].join(''),
  },
  'empty-favs': {
    w: 360,
    h: 360,
    draw: size =>
      [
        sky(size, [0, '#241a52'], [0.6, '#6a5596'], [0.9, '#e8a9ac']),
        stars(size, 260, 70, 3, 1),
        glow(180, 150, 150, '#ffd9a0', 0.7),
        put(180, 150, fiveStar(), 1.35),
        clouds(size, {
          from: 200,
          to: 460,
          lit: '#ffd3c4',
          shade: '#6a5596',
          cover: 0.6,
          seed: 8,
          grain: [0.006, 0.016],
        }),
      ].join(''),
  },
}
