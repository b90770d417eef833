/** What one looks out of: a cave, a room, a hall, a cell. What follows one stands inside it. */
import { chance, clip, define, down, draw, glow, line, mix, n1, put, rect, shape, soft, times } from '../pen'
import { archway } from '../things'
import { type Layer, SCREEN, type Stage, U } from './compose'
import { jar } from './dwellings'
import { CLAY, FLAME, LIME, ROCK, tone, WOOD } from './lights'
import { block, curved, limb, masonry, shaken } from './strokes'

/**
 * This comes to 648 in the stage's own units, the line where wall and floor meet for `indoors`,
 * `hall` and `cell`.
 */
const FLOOR = 72 * U
/**
 * A sheet over the whole picture with `holes` cut out by the even-odd rule, so the holes must be
 * closed paths that do not overlap. The margin of 80 keeps the sheet's outer edge out of sight
 * when a filter shakes it.
 */
const around = ({ w, h }: Stage, holes: string, fill: string) =>
  shape(`M-80-80H${w + 80}V${h + 80}H-80Z${holes}`, fill, 'fill-rule="evenodd"')

/** `inner` with the bumps of stone or plaster. */
const rough = (inner: string, grain: number, depth: number, seed: number) =>
  `<g filter="${define(
    id => `<filter id="${id}" x="0" y="0" width="1" height="1" color-interpolation-filters="sRGB">
      <feTurbulence type="fractalNoise" baseFrequency="${grain} ${grain * 1.6}" numOctaves="5" seed="${seed}"/>
      <feDiffuseLighting surfaceScale="${depth}"><feDistantLight azimuth="300" elevation="55"/></feDiffuseLighting>
      <feComposite in2="SourceGraphic" operator="arithmetic" k1="1.2"/><feComposite in2="SourceGraphic" operator="in"/></filter>`,
  )}">${inner}</g>`

export const cave =
  (x: number): Layer =>
  stage => {
    const { w, light, seed } = stage
    const [rock, random, middle] = [tone(light, ROCK), chance(seed), (x * w) / 100]
    // Fifteen points round a ring. The top is narrower and leans to the right, and the bottom is
    // cut flat where the sine goes below -0.72. For a radius of 1 it runs from about 122 down to
    // 688. New random numbers are taken at each call, so no two rings share an outline.
    const mouth = (k: number) =>
      `M${times(15, i => {
        const a = (i / 15) * Math.PI * 2
        const [r, up] = [k * (0.9 + random() * 0.2), Math.sin(a)]
        return `${n1(middle + Math.cos(a) * 400 * r * (1 - up * 0.3) + up * 50)} ${n1(450 - Math.max(-0.72, up) * 330 * r)}`
      }).join('L')}Z`
    // Rings go from far to near. The holes grow from 1 to 1.72, so a nearer ring leaves part of
    // the one behind in view.
    const rings = draw(4, i => {
      // The weight for `i` from 0 to 3 is 0, 0.52, 0.78 and 1, so the rock darkens quickly at
      // first as it comes nearer.
      const fill = mix(mix(rock.mid, rock.lit, 0.35), mix(rock.dark, light.near, 0.6), (i / 3) ** 0.6)
      const hole = mouth(1 + i * 0.24)
      // The soft dark line is painted before its own ring and so falls on the ring behind. The
      // first has no rock behind it, so its line is made invisible.
      return (
        soft(line(hole, light.near, 26, 'opacity=".5"'), 12, 12, i ? '' : 'opacity="0"') +
        rough(shaken(around(stage, hole, fill), '.012', 46, seed + i), 0.008, 15, seed + i)
      )
    })
    return `${rings}<g ${SCREEN}>${glow(middle, 470, 640, light.key, 0.2)}${glow(middle, 760, 460, light.key, 0.35, 90)}</g>`
  }

/** A wall with `holes` down to `sill`, and a floor on which their light falls. */
function indoors(stage: Stage, holes: string, sill: number, colour: string, dressing: string) {
  const { w, h, light, side } = stage
  const stone = tone({ ...light, fill: mix(light.fill, '#8a4a78', 0.5) }, colour)
  // Read from right to left: the sill is moved to 0, the holes are flipped, flattened to 0.42 and
  // slanted, then set 14 below the floor's edge. A point 100 above the sill lands 42 further down
  // the floor and 50 to the left when the light comes from the right.
  const fallen = `<g transform="translate(0 ${FLOOR + 14}) matrix(1 0 ${side * 0.5} -.42 0 0) translate(0 ${-sill})">${shape(holes, light.key, 'opacity=".3"')}</g>`
  const wall = around(
    stage,
    holes,
    down([0, mix(stone.dark, light.near, 0.6)], [0.8, mix(stone.mid, stone.dark, 0.4)]),
  )
  // The wall reaches below the floor line, so the floor has to be painted after it. The dressing
  // lies between the wall and the window's edge, and the light is screened over the finished
  // surfaces.
  const inside = [
    rough(wall, 0.014, 1.1, stage.seed),
    dressing,
    line(holes, mix(stone.mid, stone.lit, 0.6), 16, 'stroke-linejoin="round"'),
    rough(rect(0, FLOOR, w, h - FLOOR, down([0, stone.mid], [1, stone.dark])), 0.02, 1.2, stage.seed),
    soft(rect(0, FLOOR - 8, w, 16, light.near, 'opacity=".45"'), 1, 5),
    `<g ${SCREEN}>${soft(fallen, 7)}${clip(`M0 0V${h}H${w}V0Z${holes}`, soft(shape(holes, mix(light.sky[3], FLAME, 0.3), 'opacity=".6"'), 70))}</g>`,
  ].join('')
  // Layers that follow get this warmer light. It is a new object, so the shared entry in `LIGHTS`
  // stays as it was. Callers that took their light or stone before calling keep the earlier one.
  stage.light = { ...light, key: mix(light.key, '#ffdca8', 0.7), fill: mix(light.fill, '#a87080', 0.45) }
  return inside
}

/** A room of clay with a window at each `x`; across from a single one there is a shelf in the wall. */
export const room =
  (...xs: number[]): Layer =>
  stage => {
    const { w, light, seed } = stage
    const stone = tone(light, CLAY)
    // A single window may be wider, as it has the wall to itself.
    const wide = xs.length > 1 ? 270 : 440
    const holes = xs.map(x => archway((x * w) / 100, 600, wide, 490)).join('')
    const teeth = shape(
      draw(40, i => `M${(i * w) / 40} 62l${w / 80} -30l${w / 80} 30Z`),
      stone.lit,
      'opacity=".13"',
    )
    const frieze = teeth + line(`M0 24H${w}M0 72H${w}`, stone.lit, 3, 'opacity=".16"')
    // The jar gets a paint made here, with its colours drawn towards the fill light, so it sits in
    // the shade of the recess. The second jar is smaller, 0.64 against 0.9.
    const recess = (x: number, i: number) =>
      shape(archway(x, 340, 104, 160), light.near, `opacity=".55" stroke="${stone.mid}" stroke-width="7"`) +
      put(
        x,
        338,
        jar({ tone: colour => tone(light, mix(colour, light.fill, 0.4)), random: chance(seed) }) as string,
        0.9 - i * 0.26,
      )
    // With a window at 30 in a picture 1600 wide, the recesses stand at 1264 and 1414; with one at
    // 50 or beyond, they stand at 192 and 342.
    const shelf = xs.length > 1 ? '' : draw(2, i => recess(w * (xs[0] < 50 ? 0.79 : 0.12) + i * 150, i))
    // The sills are joined on after `indoors`, because they must cover the foot of the window's
    // edge at 600.
    const sills = xs.map(x => block((x * w) / 100, 616, wide + 60, 20, stone, 0))
    return indoors(stage, holes, 600, CLAY, frieze + shelf) + sills.join('')
  }

/** A roof of fronds on the trunks of palms. */
export const porch: Layer = ({ w, light, seed }) => {
  const [wood, frond, random] = [tone(light, WOOD), tone(light, '#8a8a50'), chance(seed)]
  // The tones are moved one step darker, since the posts stand in the shade. A thicker post also
  // ends lower, at 858 for a radius of 44 against 826 for 28, and so looks nearer.
  const post = (x: number, r: number) =>
    rect(
      x - r,
      0,
      r * 2,
      770 + r * 2,
      curved({ ...wood, lit: wood.mid, mid: wood.dark, dark: light.near }),
      'rx="10"',
    ) +
    line(
      draw(36, i => `M${x - r} ${i * 22}l${r} 9l${r} -9`),
      light.near,
      3,
      'opacity=".5"',
    )
  // Blades hang 30 to 120 down; the square makes the short ones commoner.
  const fringe = draw(900, () =>
    line(
      `M${n1(random() * w)} ${n1(random() * 70 - 20)}l${n1(random() * 70 - 35)} ${n1(30 + random() ** 2 * 90)}`,
      mix(light.near, frond.mid, random() * 0.7),
      4,
    ),
  )
  const shade = rect(0, 700, w, 200, down([0, light.near, 0], [0.4, light.near, 0.45], [1, light.near, 0.6]))
  return (
    shade +
    post(w * 0.06, 44) +
    post(w * 0.24, 28) +
    post(w * 0.76, 28) +
    post(w * 0.94, 44) +
    rect(0, 0, w, 50, light.near) +
    fringe +
    limb(`0 44 17, ${w} 50 15`, mix(wood.dark, light.near, 0.5))
  )
}

/** A hall that opens in so many arches. */
export const hall =
  (bays: number): Layer =>
  stage => {
    const stone = tone(stage.light, LIME)
    const bay = stage.w / bays
    // `more` widens the same row of arches: 0 gives the openings and 44 the line of studs round
    // them, so the two stay concentric.
    const arches = (more: number) =>
      draw(bays, i => archway((i + 0.5) * bay, FLOOR, bay * 0.8 + more, 540 + more * 0.8))
    const studs =
      line(arches(44), stone.lit, 7, 'stroke-dasharray=".1 18" opacity=".5"') +
      line('M0 40H9000M0 56H9000', stone.lit, 3, 'opacity=".25"')
    // The height at which the columns stop and their capitals sit. It follows from the width of a
    // bay: with three bays in 1600 it is about 417.
    const spring = FLOOR - 540 + bay * 0.58
    // One more column than there are bays, so the first and last stand on the picture's edges and
    // are half cut off.
    const columns = draw(
      bays + 1,
      i =>
        rect(i * bay - bay * 0.085, spring, bay * 0.17, FLOOR - spring, curved(stone)) +
        block(i * bay, spring + 14, bay * 0.25, 26, stone) +
        block(i * bay, FLOOR + 10, bay * 0.25, 34, stone),
    )
    return indoors(stage, arches(0), FLOOR, LIME, studs) + columns
  }

/** A cell with one barred window at `x`. */
export const cell =
  (x: number): Layer =>
  stage => {
    const { w, light, seed, side } = stage
    const [stone, middle] = [tone(light, '#a89490'), (x * w) / 100]
    const hole = archway(middle, 380, 210, 270)
    // Ten courses of 66 make 660, enough for the wall's 648. The even-odd clip keeps the stones
    // off the floor and out of the window.
    const stones = `<g opacity=".4" clip-path="${define(id => `<clipPath id="${id}"><path clip-rule="evenodd" d="M0 0H${w}V${FLOOR}H0Z${hole}"/></clipPath>`)}">${put(0, FLOOR, masonry(0, w, 10, 66, stone, chance(seed)))}</g>`
    const bars = clip(
      hole,
      line(`${draw(4, i => `M${middle - 66 + i * 44} 100V380`)}M${middle - 110} 270h220`, light.near, 9),
    )
    // The five beams start 43 apart at the window and end 90 apart, shifted by 330 away from the
    // side the light comes from.
    const beams = draw(5, i =>
      shape(
        `M${middle - 100 + i * 43} 230h30L${middle - side * 330 - 150 + i * 90} 800h-66Z`,
        down([0, light.key, 0.34], [1, light.key, 0.08]),
      ),
    )
    // The bars go over the window's edge, which `indoors` has painted, and the beams over both.
    return `${indoors(stage, hole, 380, '#a89490', stones)}${bars}<g ${SCREEN}>${soft(beams, 7)}</g>`
  }
