/** What floats. */
import { clip, down, draw, line, mix, n1, rect, shape } from '../pen'
import { archway } from '../things'
import { lamplight } from './dwellings'
import { BRASS, LIME, WOOD } from './lights'
import type { Paint, Thing } from './place'
import { block, curved, halo, oval, turned } from './strokes'

/**
 * The keel lies at 0 and the deck at -50. The ark strokes this top edge again as its bright rim,
 * so the two paths must change together.
 */
const HULL = 'M-128-76Q-112-52-70-50H70Q114-52 134-84Q132-22 92 0H-90Q-126-20-128-76Z'
function planked({ tone, random }: Paint, hull: string) {
  const { lit, mid, dark } = tone(WOOD)
  // Each plank is a broad faint stroke with a thin seam 3 units below. Rows step by 7 at the ends
  // but 5.4 amidships, so the planks draw closer there. They run past the hull on both sides and
  // rely on the clip below.
  const planks = draw(
    11,
    i =>
      line(
        `M-140 ${-86 + i * 7}Q-100 ${-50 + i * 5.4} -50 ${-50 + i * 5.4}H50Q100 ${-50 + i * 5.4} 140 ${-90 + i * 7}`,
        random() < 0.5 ? lit : dark,
        4.4,
        'opacity=".16"',
      ) +
      line(
        `M-140 ${-83 + i * 7}Q-100 ${-47 + i * 5.4} -50 ${-47 + i * 5.4}H50Q100 ${-47 + i * 5.4} 140 ${-87 + i * 7}`,
        dark,
        0.6,
      ),
  )
  return (
    shape(hull, down([0, mix(mid, lit, 0.6)], [0.5, mid], [1, dark])) +
    clip(
      hull,
      planks +
        line(
          draw(9, i => `M${(i - 4) * 25} -60Q${(i - 4) * 25} -20 ${(i - 4) * 21} 0`),
          dark,
          1.4,
          'opacity=".45"',
        ),
    )
  )
}

export const ark: Thing = paint => {
  const wood = paint.tone(WOOD)
  // Built from back to front: the cabin's foot at -48 lies under the deck line at -50, so the hull
  // has to come later to hide it. The windows, from -56 to 40, stop short of the lit face, which
  // begins at 49.
  return [
    block(0, -48, 136, 30, wood, 0.14),
    shape('M-80-75L-62-92H58L80-75Z', down([0, wood.mid], [1, wood.dark])),
    line(
      draw(15, i => `M${-58 + i * 8} -91L${-74 + i * 10.5} -76`),
      wood.lit,
      0.5,
      'opacity=".4"',
    ),
    draw(7, i => shape(archway(-56 + i * 16, -59, 6, 11), wood.gap) + lamplight(wood, -56 + i * 16, -64, 16)),
    planked(paint, HULL),
    line('M-128-76Q-112-52-70-50H70Q114-52 134-84', wood.lit, 2.4),
  ].join('')
}
/**
 * A thing may also return a pair, but `ark` joins its parts into one string, which is why the cast
 * holds; it would fail if `ark` began to return shine.
 */
export const tossedArk: Thing = paint => turned(0, 0, -6, ark(paint) as string)

/**
 * Seventeen ribs stand evenly about the middle, from 62 high there to about 79 at the ends.
 * `planked` gets a stepped outline instead of the full hull, so the boards reach high on the left
 * and low on the right, and the bare ribs show above.
 */
export const arkFrame: Thing = paint => {
  const wood = paint.tone(WOOD)
  return [
    line(
      draw(
        17,
        i => `M${(i - 8) * 11} -6Q${(i - 8) * 16} -22 ${(i - 8) * 15} ${n1(-62 - (i - 8) ** 2 * 0.26)}`,
      ),
      wood.mid,
      2.8,
    ),
    line('M-132-90Q-126-20-90-4H92Q132-22 136-98M-124-64Q0-40 128-68', wood.dark, 3.4),
    planked(paint, 'M-126-56H-60V-44H-10V-33H44V-22H118Q108-9 92-2H-90Q-120-18-126-56Z'),
    line(
      `M-100 4L-84-36M-30 5L-26-30M104 4L92-22M52 6L66-70M64 6L76-70${draw(8, i => `M${53.5 + i * 1.6} ${-2 - i * 9}h11.5`)}`,
      wood.lit,
      1.5,
    ),
    draw(4, i => rect(-176 + i * 3, 3 - i * 3.4, 56, 2.8, i % 2 ? wood.lit : wood.mid)),
  ].join('')
}

export const ship: Thing = ({ tone }) => {
  const [wood, sail] = [tone(WOOD), tone(LIME)]
  // One path serves as the sail's fill and as the clip for its seams, so they stay within the
  // cloth.
  const canvas = 'M-44-104Q10-74 58-30Q10-20-36-24Q-22-62-44-104Z'
  return [
    line('M4-10L8-78L-50-18M8-78L62-22', wood.dark, 0.6) + line('M4-10L8-80', wood.dark, 2),
    shape(canvas, curved(sail)),
    clip(
      canvas,
      line(
        draw(8, i => `M${-36 + i * 12} -104q18 44 4 86`),
        sail.dark,
        0.4,
        'opacity=".5"',
      ),
    ),
    line('M-48-107Q10-76 62-27', wood.dark, 1.4),
    shape('M-56-24H-36L-32-15Q20-9 70-25L44 0H-46Z', down([0, wood.mid], [1, wood.dark])),
    line('M-52-13Q10-3 58-15', wood.lit, 0.9, 'opacity=".7"'),
  ].join('')
}

export const chest: Thing = ({ tone }) => {
  const wood = tone('#d9a468')
  const body = [
    block(0, 0, 124, 44, wood, 0.22),
    shape('M-66-42Q-64-76-40-78H40Q64-76 66-42Z', down([0, wood.lit], [1, wood.mid])),
    line('M-62-29H62M-62-14H62M-66-42H66M-62-58H62', wood.dark, 1.2, 'opacity=".6"'),
    line('M-38 0V-42Q-38-70-28-77M22 0V-42Q22-70 16-77', wood.dark, 5),
    rect(-13, -48, 10, 14, tone(BRASS).lit, 'rx="2"'),
    draw(2, i => oval(0, 1, 90 + i * 40, 5 + i * 5, 'none', `stroke="${tone(LIME).lit}" opacity=".5"`)),
  ].join('')
  // The glow is returned apart from the body, so `stand` lays it over the picture without a rim
  // and leaves it out of the reflection.
  return [body, halo(0, -52, 150, 0.2)]
}
