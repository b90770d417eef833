/** Things of the hand and of the house that a story turns on. */
import { clip, disc, down, draw, glow, line, mix, n1, put, rect, shape } from '../pen'
import { lantern as brassLantern, mushaf as openMushaf } from '../things'
import { BRASS, FLAME, LIME, ROCK, WOOD } from './lights'
import type { Paint, Thing } from './place'
import { block, curved, halo, limb, outline, oval, tongue, turned, upright } from './strokes'

/**
 * The pattern drops an ellipse only when it is the very first element of the borrowed markup, and
 * stops at its first closing slash; if that drawing begins with anything else, it passes through
 * unchanged. The light is a second list entry, apart from the body.
 */
export const lantern: Thing = () => [
  put(0, 0, brassLantern().replace(/^<ellipse.*?\/>/, ''), 0.5),
  halo(0, -36, 110, 0.45),
]
/**
 * The borrowed book is moved up 86 units and reduced to about half, to fit the measure used here,
 * where the ground is y 0 and height runs into negative y.
 */
export const mushaf: Thing = () => [put(0, -86, openMushaf(), 0.51), glow(0, -76, 110, FLAME, 0.25)]

/**
 * The points climb from the foot at 0 0 to a height of 99, then bend down again to 18 -92, which
 * makes the crook. This must stay a single string: `brokenStaff` casts the result, and a list
 * turned into text would put commas into the markup.
 */
export const staff: Thing = ({ tone }) => {
  const wood = tone(WOOD)
  return limb(
    '0 0 1, 2 -24 1.3, 2.4 -46 1.5, 5 -66 1.4, 5.4 -86 1.7, 7 -95 1.9, 11 -99 1.9, 16 -97 1.7, 18 -92 1.3',
    mix(wood.mid, wood.dark, 0.4),
  )
}
/**
 * The whole staff is turned by 84 degrees, so it lies almost flat towards the right, and a short
 * stump runs left from x -16. The sixteen splinters fall between x -16 and -4, which covers the
 * gap at the break.
 */
export const brokenStaff: Thing = paint =>
  turned(-6, -2, 84, staff(paint) as string) +
  limb('-16 -1 1.3, -44 -5 1.1', paint.tone(WOOD).dark) +
  draw(16, () => disc(-16 + paint.random() * 12, paint.random() * 3 - 1, 0.4, paint.tone(WOOD).lit))

/**
 * Crossed logs and seven stones form the first entry, light and flames the second. Of the thirteen
 * tongues number 6 is the middle one: it stands 74 to 100 high, while the outermost lose 54 more
 * and reach 20 to 46. They also lean outwards, two degrees per step with up to six either way by
 * chance. Every other tongue is mirrored, and at opacity .6 they brighten where they overlap. The
 * sparks rise from 60 to 160 above the ground.
 */
export const fire: Thing = ({ tone, random }) => [
  limb('-34 -2 5, 26 -14 4', tone(WOOD).dark) +
    limb('34 -2 5, -24 -14 4', tone(WOOD).dark) +
    draw(7, i => oval(-45 + i * 15, 1, 8, 5, tone(ROCK).dark)),
  halo(0, -30, 230, 0.6) +
    glow(0, 2, 200, FLAME, 0.6, 34) +
    draw(13, i =>
      turned(
        (i - 6) * 4.2,
        -6,
        (i - 6) * 2 + random() * 12 - 6,
        put(
          0,
          0,
          tongue(0, 0, 100 - Math.abs(i - 6) * 9 - random() * 26),
          i % 2 ? '-.6 1' : '.6 1',
          'opacity=".6"',
        ),
      ),
    ) +
    draw(26, () => disc((random() - 0.5) * 70, -60 - random() * 100, random() * 1.1, '#ffd98a')),
]

/**
 * The handle is drawn before the bowl so that its ends vanish behind the clay; the dark oval on
 * top is the filling hole.
 */
export const lamp: Thing = ({ tone }) => {
  const clay = tone('#e09a62')
  const body =
    line('M-40-28C-70-46-72-8-38-14', clay.mid, 5) +
    shape(
      'M-20 0L-16-6C-56-14-50-40-8-42C16-42 28-34 56-42C54-22 30-10 12-6L16 0Z',
      down([0, '#f0b070'], [0.5, clay.mid], [1, clay.dark]),
    ) +
    oval(-10, -37, 14, 3.4, clay.dark)
  // The flame starts at 52 -40, just inside the tip of the spout at 56 -42, and the halo is
  // centred on it. Moving the spout means moving both. The tongue comes last so that the light
  // does not wash over it.
  return [body, halo(52, -62, 300, 0.55) + glow(30, 4, 240, FLAME, 0.4, 36) + tongue(52, -40, 54)]
}

/**
 * The beam ends at 44 either side and 82 up, and the two pans hang from exactly these points. Both
 * get the same height and the same heap, so the scales stand level.
 */
export const scales: Thing = ({ tone }) => {
  const brass = tone('#d99a48')
  // The point x, y is where the pan hangs; its cords drop 44 units and spread 15 to each side. A
  // quadratic curve rises to half its control height, so a heap of 17 stands 8.5 above the rim.
  // The dish is painted last and closes off the heap's lower edge.
  const pan = (x: number, y: number, heap: number) =>
    line(`M${x - 15} ${y + 44}L${x} ${y}L${x + 15} ${y + 44}M${x} ${y}v44`, brass.dark, 0.7) +
    shape(`M${x - 13} ${y + 44}q13 ${-heap} 26 0Z`, tone('#ffe0a0').lit) +
    shape(`M${x - 17} ${y + 44}q17 17 34 0Z`, curved(brass))
  // The stand and beam come first, so the knob at the centre and the cords of the pans lie over
  // them.
  return (
    shape('M-20 0Q-4-4-2.4-16L-1.6-92L0-100L1.6-92L2.4-16Q4-4 20 0Z', curved(brass)) +
    line('M-44-82Q-20-90 0-85Q20-90 44-82', mix(brass.mid, brass.lit, 0.5), 2.4) +
    disc(0, -85, 4, brass.lit) +
    pan(-44, -82, 17) +
    pan(44, -82, 17)
  )
}

/**
 * Gives path data, not markup, so a whole block of lines becomes one path with one stroke and one
 * opacity. With 7 lines from -70 and a gap of 7.4 the last one lies at -25.6.
 */
const RULED = (count: number, left: number, top: number, w: number, gap: number) =>
  draw(count, i => `M${left} ${top + i * gap}h${w}`)
/** An open scroll; its lines spell nothing. */
export const scroll: Thing = ({ tone }) => {
  const [page, wood] = [tone('#fff3d8'), tone(WOOD)]
  // The rod runs from -97 to -3 and the rolled sheet from -88 to -12, so the rod sticks out by 9
  // at both ends.
  const roll = (x: number) =>
    line(`M${x} -3V-97`, wood.mid, 5) + rect(x - 9, -88, 18, 76, curved(page), 'rx="3"')
  // The rolls are painted after the page: each covers x 53 to 71 on its side and so hides the
  // page's edge at 58.
  return (
    shape('M-58-85Q0-79 58-85V-15Q0-9-58-15Z', down([0, page.lit], [1, mix(page.lit, page.mid, 0.5)])) +
    line(RULED(7, -40, -70, 80, 7.4), wood.mid, 1, 'opacity=".45"') +
    roll(-62) +
    roll(62)
  )
}
/**
 * A rolled sheet lying on its side. The two ovals at x 70 show its open end, and the outer one has
 * a half height of 13 to match the 26 of the roll. The band is a little taller than the roll so
 * that it seems to go round it, and the seal sits on the band.
 */
export const letter: Thing = ({ tone }) => {
  const page = tone('#fff3d8')
  return (
    rect(-70, -26, 140, 26, down([0, page.lit], [1, page.mid]), 'rx="5"') +
    oval(70, -13, 6, 13, page.mid) +
    oval(70, -13, 3, 7, page.dark) +
    rect(-5, -26.5, 10, 27, tone('#c0404e').mid) +
    disc(0, -11, 10, tone('#c0404e').lit)
  )
}
export const tablets: Thing = ({ tone }) => {
  const stone = tone(LIME)
  // Built once and set down twice. The feet are 52 apart, the slab's own width, so the two meet at
  // the bottom and lean away from each other above.
  const slab =
    block(0, 0, 52, 92, stone, 0.12) + line(RULED(9, -19, -80, 32, 8), stone.dark, 1.1, 'opacity=".4"')
  return [turned(-25, 0, -7, slab) + turned(27, 2, 5, slab), halo(0, -50, 150, 0.25)]
}
/**
 * The pens fan out from -20 to 19 degrees in steps of 13, with lengths alternating between 66 and
 * 74 before the slanted tip. They start at y -20, inside the pot, which is painted afterwards up
 * to -38 and hides their lower ends.
 */
export const pens: Thing = ({ tone }) =>
  draw(4, i =>
    turned(
      -6 + i * 4,
      -20,
      -20 + i * 13,
      shape(`M-2 0V${-66 - (i % 2) * 8}l4-8V0Z`, curved(tone('#e0b070'))),
    ),
  ) + shape('M-15 0Q-22-20-14-38H14Q22-20 15 0Z', curved(tone('#4a8a9a')))

/**
 * The dark oval has the same half width, 36, and the same height, -96, as the upper edge of the
 * cup, so it reads as the opening. Change them together.
 */
export const cup: Thing = ({ tone }) => {
  const gold = tone(BRASS)
  return [
    shape('M-36-96H36C36-62 22-50 6-44V-18Q8-6 26 0H-26Q-8-6-6-18V-44C-22-50-36-62-36-96Z', curved(gold)) +
      oval(0, -96, 36, 5, gold.dark) +
      line('M-33-80Q0-72 33-80', gold.dark, 3, 'stroke-dasharray=".1 7"'),
    halo(12, -72, 90, 0.3),
  ]
}

/**
 * Shared by `heaped` and `basin`. The rim lies at y -44 and reaches 70 to each side; whatever
 * fills the bowl is placed by these numbers.
 */
const bowl = (paint: Paint, colour: string) =>
  shape('M-70-44H70C64-14 40-6 24-4V0H-24V-4C-40-6-64-14-70-44Z', curved(paint.tone(colour))) +
  line('M-64-32Q0-22 64-32', paint.tone(colour).dark, 2.4, 'stroke-dasharray=".1 7" opacity=".6"')
/**
 * Makes a heap from the size of one fruit and its colours, of which there must be at least one,
 * since the index is taken modulo their count. The four rows hold 3, 5, 7 and 9 pieces, 24 in all,
 * each row centred: the last spans -58 to 58. It lies at -45 to -41, about the height of the rim,
 * and the bowl painted over it hides the lower halves. Adding the row to the index shifts the
 * colours from row to row.
 */
const heaped =
  (rx: number, ry: number, ...colours: string[]): Thing =>
  paint =>
    draw(4, row =>
      draw(3 + row * 2, i =>
        turned(
          (i - 1 - row) * 14.5,
          -72 + row * 9 + paint.random() * 4,
          paint.random() * 90 - 45,
          oval(0, 0, rx, ry, curved(paint.tone(colours[(i + row) % colours.length]))),
        ),
      ),
    ) + bowl(paint, '#d9a468')
/**
 * Long ovals of 11 by 6 make dates, nearly round ones of 10 by 9.5 make fruit; the random tilt of
 * up to 45 degrees shows mainly on the dates.
 */
export const dates = heaped(11, 6, '#8a4428', '#a85a2c')
export const fruit = heaped(10, 9.5, '#e0504a', '#8a52a0', '#f0b048', '#a0c060')
/**
 * Alternate stones lie at -8 and 2, which gives two staggered rows; the odd ones reach a little
 * below the ground line.
 */
export const pebbles: Thing = paint =>
  draw(7, i =>
    turned(
      (i - 3) * 34 + paint.random() * 10,
      -8 + (i % 2) * 10,
      paint.random() * 40 - 20,
      oval(0, 0, 14, 10, curved(paint.tone('#d9c9c0'))),
    ),
  )
/**
 * The bright oval matches the rim of `bowl`, and the water inside it is 6 narrower on each side,
 * so a ring of metal stays visible. Both must follow the bowl to look open.
 */
export const basin: Thing = paint => [
  bowl(paint, BRASS) +
    oval(0, -44, 70, 11, paint.tone(BRASS).lit) +
    oval(0, -43.4, 64, 8, down([0, '#8fc9e0'], [1, '#e6f6f6'])),
  halo(0, -44, 150, 0.3),
]
/**
 * Built from the bottom up: the loaves are 32 high but rise by only 19, so each covers the upper
 * part of the one below. The sideways shift and the tilt grow with the stack, from -4 to 6
 * degrees.
 */
export const bread: Thing = ({ tone }) => {
  const crust = tone('#f0b870')
  return draw(3, i =>
    turned(
      i * 6 - 6,
      -14 - i * 19,
      i * 5 - 4,
      oval(0, 0, 62, 16, down([0, crust.lit], [1, crust.dark])) +
        line('M-28-8l10 6M-4-10l10 6M20-9l10 6', crust.mid, 2),
    ),
  )
}
/**
 * The board rests at -34 and is 8 thick, so its top is at -42, where the three dishes are set
 * down. The legs reach 36 and so end inside the board, leaving no gap.
 */
export const table: Thing = paint => {
  const wood = paint.tone(WOOD)
  // These casts hold because bread, fruit and dates each return one string. A dish with a halo,
  // such as `basin`, returns a list and would need joining first.
  const laid = [
    put(-56, -42, bread(paint) as string, 0.42),
    put(4, -42, fruit(paint) as string, 0.52),
    put(66, -42, dates(paint) as string, 0.34),
  ]
  // The cloth is painted over the board and its middle point hangs to -8; the dishes come last and
  // stand upon it.
  return (
    block(-76, 0, 9, 36, wood) +
    block(76, 0, 9, 36, wood) +
    block(0, -34, 200, 8, wood, 0) +
    shape('M-44-42H44L40-16L0-8L-40-16Z', down([0, paint.tone(LIME).lit], [1, paint.tone(LIME).mid])) +
    laid.join('')
  )
}
/**
 * The outline swells into the body on the left and narrows to the mouth near 58 -92. The pale line
 * crosses that neck as its tie.
 */
export const waterskin: Thing = ({ tone }) => {
  const hide = tone('#a06a48')
  return (
    shape(
      outline(
        '-58 -10, -62 -40, -66 -58, -50 -54, -10 -64, 26 -62, 44 -76, 58 -92, 68 -82, 56 -62, 56 -28, 34 -2, -20 0',
      ),
      curved(hide),
    ) +
    line('M44-80L60-66', tone(LIME).lit, 3) +
    line('M-56-54Q-10-20 50-70', hide.dark, 2)
  )
}

/**
 * Painted from back to front: hood, bedding, box, slats, then the frame with its legs and rocker.
 * The list is joined because there is no light to keep apart. The slats stand 11 apart at the top
 * and 9.5 at the bottom, so they slant with the sides of the box. The rocker's curve sinks to -2,
 * and half its stroke of 4 brings it to the ground.
 */
export const cradle: Thing = ({ tone }) => {
  const [wood, cloth] = [tone('#d09a62'), tone(LIME)]
  return [
    shape('M-62-48C-66-100-20-108 0-88L-14-48Z', curved(cloth)) +
      line('M-56-50Q-54-86-22-96M-40-50Q-38-78-10-92', cloth.dark, 0.8, 'opacity=".4"'),
    shape('M-30-46Q10-62 58-48Z', cloth.lit),
    shape('M-64-50H64L54-14H-54Z', upright(wood)),
    line(
      draw(11, i => `M${-55 + i * 11} -46L${-47.5 + i * 9.5} -18`),
      wood.dark,
      2.6,
      'opacity=".5"',
    ),
    line('M-64-50H64M-40-14V-4M40-14V-4M-68-12Q0 8 68-12', wood.lit, 4),
  ].join('')
}

/**
 * One closed outline for both `shirt` and `mail`, which also uses it as a clip. The neck sits at
 * -92, close to the rail of the rack at -90.
 */
const SHIRT = 'M-10-92Q0-82 10-92L26-88L50-62L39-53L25-67L30-14Q0-9-30-14L-25-67L-39-53L-50-62L-26-88Z'
/**
 * The posts stand at 58 to each side, clear of the sleeves, which end at 50. It has to be drawn
 * before the garment so that the rail runs behind the cloth.
 */
const rack = ({ tone }: Paint) => line('M-58 0V-96M58 0V-96M-64-90H64', tone(WOOD).mid, 2.6)
export const shirt: Thing = paint => {
  const cloth = paint.tone('#ffffff')
  return [
    rack(paint) +
      shape(SHIRT, curved(cloth)) +
      line('M-12-66Q-16-40-14-14M8-60Q13-36 11-13', cloth.dark, 1, 'opacity=".3"') +
      line('M-10-91Q0-81 10-91M0-85V-68M-29-18Q0-13 29-18', paint.tone(BRASS).mid, 1.6),
    halo(0, -56, 90, 0.2),
  ]
}
export const mail: Thing = paint => {
  const iron = paint.tone('#c9d0e0')
  // The links form a plain rectangle of 27 rows by 30, with every second row moved by 1.75, half a
  // step, so that the arcs interlock. They are gathered into one path instead of 810 elements.
  const links = draw(27, row =>
    draw(30, i => `M${n1(-52 + i * 3.5 + (row % 2) * 1.75)} ${-92 + row * 3}a1.6 1.9 0 0 0 3.2 0`),
  )
  // The grid fills the corners beneath the sleeves as well, so it is clipped to the garment's
  // outline.
  return rack(paint) + shape(SHIRT, curved(iron)) + clip(SHIRT, line(links, iron.dark, 0.6))
}
/**
 * The stump is 44 high and the iron stands on it up to -86. The glowing bar runs from -91 to -86,
 * exactly on the face, with the halo centred on it.
 */
export const anvil: Thing = ({ tone }) => [
  block(0, 0, 62, 44, tone(WOOD)) +
    shape(
      'M-26-44Q-10-54-16-68L-42-72V-86H30Q52-86 70-82Q48-68 18-68Q10-54 26-44Z',
      curved(tone('#8088a0')),
    ) +
    rect(-24, -91, 48, 5, '#ffb060', 'rx="2"'),
  halo(0, -90, 130, 0.7),
]

/**
 * Call it with a colour to get the thing itself. The cloth is fixed to the pole between -96 and
 * -72, and the point at 40 -82, set back from the corners, cuts the swallowtail.
 */
export const banner =
  (colour: string): Thing =>
  ({ tone }) => {
    const cloth = tone(colour)
    return (
      line('M0 0V-100', tone(WOOD).dark, 1.4) +
      shape('M0-96C14-102 24-88 50-92L40-82L52-72C28-66 16-80 0-72Z', curved(cloth))
    )
  }
/**
 * The string is a straight line at x 0 while the wood bends to the right. The three arrows stand
 * to the left, 6 apart and leaning further each time, at -4, -11 and -18 degrees; their feathers
 * are at the upper end, so the tips point at the ground.
 */
export const bow: Thing = ({ tone }) => {
  const wood = tone(WOOD)
  return (
    line('M0 0Q0-8 10-18Q24-34 15-50Q24-66 10-82Q0-92 0-100', wood.mid, 2.6) +
    line('M0-2V-98', tone(LIME).lit, 0.5) +
    draw(3, i =>
      turned(
        -18 - i * 6,
        0,
        -4 - i * 7,
        line('M0 0V-64', wood.mid, 0.9) + shape('M0-52L-3-57V-66L0-62L3-66V-57Z', tone(LIME).lit),
      ),
    )
  )
}

/** A mat of palm leaves, lying on the floor. */
export const mat: Thing = ({ tone }) => {
  const straw = tone('#e0c088')
  // The far edge is 220 wide and the near one 300, which makes the mat lie flat. The strands
  // follow the same narrowing: the outermost runs from 110 at the back to 149.6 in front. The two
  // red stripes are drawn over the full 300 and trimmed by the clip, so a new shape needs new
  // factors for the strands.
  const whole = 'M-110-34H110L150 0H-150Z'
  return (
    shape(whole, down([0, straw.mid], [1, straw.lit])) +
    clip(
      whole,
      line(
        draw(45, i => `M${(i - 22) * 5} -34L${(i - 22) * 6.8} 0`),
        straw.dark,
        1.4,
        'stroke-dasharray="1 3" opacity=".4"',
      ) + line('M-150-29H150M-150-6H150', tone('#a0504a').mid, 1.6),
    )
  )
}

/** The two white cloths of ihram, folded. */
export const ihram: Thing = ({ tone }) => {
  const { lit, mid } = tone('#ffffff')
  // Here y is the lower edge and w half the width. The second cloth lies at -29 on a first one 30
  // high, an overlap of one unit that leaves no slit between them.
  const fold = (y: number, w: number) =>
    rect(-w, y - 30, w * 2, 30, down([0, mix(lit, '#ffffff', 0.6)], [0.6, lit], [1, mid]), 'rx="14"') +
    line(`M${-w + 16} ${y - 14}H${w - 2}`, mid, 1.4) +
    line(`M${-w + 30} ${y - 28}v26M${-w + 36} ${y - 28}v26`, mid, 1.2, 'opacity=".5"')
  // The loose end begins at -60, just above the top of the pile, and hangs across both cloths; its
  // thirteen threads continue from its hem at -12 down to -5.
  return (
    fold(0, 84) +
    fold(-29, 78) +
    shape('M6-60H58Q66-40 62-12H14Q16-40 6-60Z', down([0, '#ffffff'], [1, mix(lit, mid, 0.3)])) +
    line(
      draw(13, i => `M${15 + i * 3.8} -12v7`),
      lit,
      1.2,
    )
  )
}
export const sandals: Thing = ({ tone }) => {
  const hide = tone('#b9804f')
  const sole = outline('-58 -8, -44 -17, -6 -16, 34 -21, 60 -13, 46 -2, 0 -3, -40 0')
  // The sole is painted twice, the dark one 4 lower, so that its edge shows as thickness.
  const one =
    put(0, 4, shape(sole, hide.dark)) +
    shape(sole, hide.lit) +
    line('M2-4Q10-42 40-13M6-16Q14-36 26-26', hide.dark, 5)
  // The far sandal is smaller, higher and painted first, so the near one overlaps it.
  return put(22, -20, one, 0.92) + one
}
export const scissors: Thing = ({ tone }) => {
  const [steel, gold] = [tone('#eef0f8'), tone(BRASS)]
  // Here s is 1 or -1 and mirrors both the shape and the turn. The origin is the pivot at -46:
  // before turning, the blade reaches 54 above it, to -100, and the ring 46 below it, to the
  // ground.
  const half = (s: number) =>
    turned(
      0,
      -46,
      s * 16,
      shape(`M-3 14L${s * -4} -10L0-54Q${s * 6} -24 3 14Z`, curved(steel)) +
        line('M0 12V24', gold.mid, 4) +
        oval(s * -3, 35, 8, 11, 'none', `stroke="${gold.lit}" stroke-width="3.4"`),
    )
  // The rivet comes last to cover the place where the halves cross.
  return half(1) + half(-1) + disc(0, -46, 2.4, gold.dark)
}
/**
 * Nineteen teeth stand 7 apart from -63 to 63 and are 3.6 thick, so the gaps are nearly as wide.
 * They begin at -40, behind the back, whose lower edge is at -36 and which is painted over them.
 */
export const comb: Thing = ({ tone }) => {
  const wood = tone('#d09a62')
  return (
    line(
      draw(19, i => `M${-63 + i * 7} -40V-2`),
      wood.mid,
      3.6,
    ) + shape('M-66-36V-52Q0-84 66-52V-36Z', down([0, wood.lit], [1, wood.mid]))
  )
}
/**
 * The gold collar covers -72 to -65 and so hides the top of the neck at -68; the stopper rises
 * from the collar to -100.
 */
export const flask: Thing = ({ tone }) => {
  const [glass, gold] = [tone('#d070a0'), tone(BRASS)]
  return (
    shape('M-14 0C-40-18-34-46-7-56V-68H7V-56C34-46 40-18 14 0Z', curved(glass)) +
    line('M16-44Q26-32 20-18', '#fff', 2.4, 'opacity=".5"') +
    rect(-10, -72, 20, 7, curved(gold), 'rx="2"') +
    shape('M0-72C-14-80-6-90 0-100C6-90 14-80 0-72Z', curved(gold))
  )
}
/** A ring with a stroke through it, to lay over what is forbidden. */
export const forbidden: Thing = () =>
  oval(0, -50, 50, 50, 'none', 'stroke="#c4566e" stroke-width="4.4"') + line('M-35-85L35-15', '#c4566e', 4.4)
/** A pale disc on which a thing stands out. */
export const roundel: Thing = () => disc(0, -50, 50, down([0, '#fff6e8'], [1, '#e6cfd0']), 'opacity=".92"')
