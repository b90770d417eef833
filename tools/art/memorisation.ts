/** The pictures of memorisation: two banners, a palm in four stages of its growth, and a day without review. */
import { at, band, square, still } from './cards'
import { hills, mist, palm, range, sky, stars, sun } from './nature'
import { across, ball, down, glow, line, put, type Scene, type Size, shape } from './pen'
import { bound, hourglass, inkwell, lantern, mushaf, pile, shadow } from './things'

/** The screens show a strip through the middle, so everything stands there. */
const STRIP = { at: [0.08, 0.29, 0.5, 0.71, 0.92], wide: 0.32, high: 0.3, edge: 0.58 }

const GREEN = '#2c5a45'

/** A leaf of length 100 that stands on the origin, turned by so many degrees. */
const leaf = (turn: number, size: number) =>
  `<g transform="rotate(${turn}) scale(${size / 100})">
    ${shape('M0 0C-34-24-26-74 6-100C30-66 30-22 0 0Z', across([0, '#9ccf8c'], [0.5, '#4f9463'], [1, GREEN]))}
    ${line('M0 0Q0-52 5-92', '#dff0c0', 1.3, 'opacity=".7"')}</g>`

/** A seed in the soil, lit from the left. */
const SEED = () =>
  `<g transform="rotate(-18)"><ellipse rx="36" ry="19" fill="${ball([0, '#f3cf9a'], [0.55, '#b67a4c'], [1, '#5f3730'])}"/>
    ${line('M-26 1Q0-6 26 0', '#6b3f30', 2.4, 'opacity=".7"')}</g>`

/** One piece of land, on which the sun stands higher as the palm grows. */
const stage = (day: number, grown: (x: number, y: number) => string) =>
  square(276, (size: Size) => {
    const { w, h } = size
    const [x, y] = [w / 2, h * 0.8]
    return [
      sky(size, [0, ['#3a2a66', '#584487', '#7a6fb5', '#8f9bd6'][day]], [0.42, '#d9a3b0'], [0.66, '#fbdcae']),
      day ? '' : stars(size, h * 0.3, 16, 3),
      sun(w * 0.26, h * (0.62 - day * 0.06), 13, '#fff6dc', '#ffd49a', 0.9),
      hills(size, range(2, h * 0.67, 34, 150, 0.45), '#c79aae'),
      mist(size, h * 0.7, 34, '#f6cbb4', 0.7),
      hills(size, range(7, h * 0.75, 12, 260, 0.3), down([0, '#b9857f'], [1, '#4a2f55'])),
      glow(x, y, 90, '#ffdca4', 0.45, 26),
      shadow(x, y + 2, 26, 4, 0.4),
      grown(x, y),
    ].join('')
  })

export const memorisation: Record<string, Scene> = {
  'hifz-hero': band(size =>
    still(
      size,
      'gold',
      [
        at(size, 0.5, 0.41, 0.33, mushaf()),
        at(size, 0.35, 0.66, 0.26, lantern()),
        at(size, 0.65, 0.67, 0.2, pile(['#5b4a8b', '#a8435c', '#2e3a66'], 2)),
      ].join(''),
      STRIP,
    ),
  ),
  'quiz-hero': band(size =>
    still(
      size,
      'dusk',
      [
        at(size, 0.5, 0.69, 0.34, bound()),
        at(size, 0.385, 0.69, 0.24, hourglass()),
        at(size, 0.61, 0.68, 0.22, inkwell()),
      ].join(''),
      STRIP,
    ),
  ),
  'empty-review': square(330, size => still(size, 'noon', at(size, 0.5, 0.84, 0.56, bound()))),
  'stage-seed': stage(0, (x, y) => put(x + 20, y - 26, leaf(14, 34)) + put(x, y - 14, SEED())),
  'stage-sprout': stage(1, (x, y) =>
    put(
      x,
      y + 2,
      line('M0 0C-7-26 7-44 2-72', '#4f9463', 5) + put(0, -42, leaf(-62, 60)) + put(2, -68, leaf(40, 70)),
    ),
  ),
  'stage-young': stage(2, (x, y) => put(x, y + 2, palm(0, 0, 170, GREEN, 0.01, 4), '1.25 0.86')),
  'stage-palm': stage(3, (x, y) =>
    [
      palm(x - 52, y, 120, '#4c6a58', -0.1, 5),
      palm(x + 56, y, 100, '#4c6a58', 0.1, 6),
      palm(x - 6, y + 4, 216, GREEN, 0.04, 3),
    ].join(''),
  ),
}
