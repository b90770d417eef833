/** Things of the hand and of the house that a story turns on. */
import { clip, disc, down, draw, glow, line, mix, n1, put, rect, shape } from '../pen'
import { lantern as brassLantern, mushaf as openMushaf } from '../things'
import { BRASS, FLAME, LIME, ROCK, WOOD } from './lights'
import type { Paint, Thing } from './place'
import { block, curved, halo, limb, oval, shaken, tongue, turned, upright } from './strokes'

export const lantern: Thing = () => [
  put(0, 0, brassLantern().replace(/^<ellipse.*?\/>/, ''), 0.5),
  halo(0, -36, 110, 0.45),
]
export const mushaf: Thing = () => [put(0, -86, openMushaf(), 0.51), glow(0, -76, 110, FLAME, 0.25)]

export const staff: Thing = ({ tone }) => {
  const wood = tone(WOOD)
  return limb(
    '0 0 1, 2 -24 1.3, 2.4 -46 1.5, 5 -66 1.4, 5.4 -86 1.7, 7 -95 1.9, 11 -99 1.9, 16 -97 1.7, 18 -92 1.3',
    mix(wood.mid, wood.dark, 0.4),
  )
}
export const brokenStaff: Thing = paint =>
  turned(-6, -2, 84, staff(paint) as string) +
  limb('-16 -1 1.3, -44 -5 1.1', paint.tone(WOOD).dark) +
  draw(16, () => disc(-16 + paint.random() * 12, paint.random() * 3 - 1, 0.4, paint.tone(WOOD).lit))

export const fire: Thing = ({ tone, random }) => {
  const wood = tone(WOOD).dark
  const flames = (count: number, tall: number, fill: string) =>
    draw(count, i => {
      const off = i / (count - 1) - 0.5
      const high = tall * (1 - Math.abs(off) * 1.1) * (0.75 + random() * 0.35)
      return turned(
        off * tall * 0.56,
        -4,
        off * 16,
        shape(`M0 0C-20-4-14 ${n1(-high * 0.5)} 0 ${n1(-high)}C14 ${n1(-high * 0.5)} 20-4 0 0Z`, fill),
      )
    })
  const blaze =
    flames(9, 104, down([0, '#d9402c', 0.7], [1, '#ff8a3c'])) +
    flames(7, 76, down([0, '#ff9a3c'], [1, '#ffd070'])) +
    flames(4, 42, '#fff3c4')
  const hearth =
    limb('-34 -2 4, 26 -10 3', wood) +
    limb('34 -2 4, -24 -10 3', wood) +
    draw(7, i => oval(-45 + i * 15, 1, 8, 4, tone(ROCK).dark))
  const sparks = draw(26, () => disc((random() - 0.5) * 70, -60 - random() * 90, random() * 0.9, '#ffd98a'))
  return [
    shaken(blaze, '.06 .03', 16, 4, '.4') + hearth,
    glow(0, -30, 220, '#ff8a3c', 0.5) + glow(0, 2, 200, FLAME, 0.55, 34) + sparks,
  ]
}

export const lamp: Thing = ({ tone }) => {
  const clay = tone('#e09a62')
  const body =
    line('M-40-28C-70-46-72-8-38-14', clay.mid, 5) +
    shape(
      'M-20 0L-16-6C-56-14-50-40-8-42C16-42 28-34 56-42C54-22 30-10 12-6L16 0Z',
      down([0, '#f0b070'], [0.5, clay.mid], [1, clay.dark]),
    ) +
    oval(-10, -37, 14, 3.4, clay.dark)
  return [body, halo(52, -62, 300, 0.55) + glow(30, 4, 240, FLAME, 0.4, 36) + tongue(52, -40, 54)]
}

export const scales: Thing = ({ tone }) => {
  const brass = tone('#d99a48')
  const pan = (x: number, y: number, heap: number) =>
    line(`M${x - 15} ${y + 44}L${x} ${y}L${x + 15} ${y + 44}M${x} ${y}v44`, brass.dark, 0.7) +
    shape(`M${x - 13} ${y + 44}q13 ${-heap} 26 0Z`, tone('#ffe0a0').lit) +
    shape(`M${x - 17} ${y + 44}q17 17 34 0Z`, curved(brass))
  return (
    shape('M-20 0Q-4-4-2.4-16L-1.6-92L0-100L1.6-92L2.4-16Q4-4 20 0Z', curved(brass)) +
    line('M-44-82Q-20-90 0-85Q20-90 44-82', mix(brass.mid, brass.lit, 0.5), 2.4) +
    disc(0, -85, 4, brass.lit) +
    pan(-44, -82, 17) +
    pan(44, -82, 17)
  )
}

const RULED = (count: number, left: number, top: number, w: number, gap: number) =>
  draw(count, i => `M${left} ${top + i * gap}h${w}`)
/** An open scroll; its lines spell nothing. */
export const scroll: Thing = ({ tone }) => {
  const [page, wood] = [tone('#fff3d8'), tone(WOOD)]
  const roll = (x: number) =>
    line(`M${x} -3V-97`, wood.mid, 5) + rect(x - 9, -88, 18, 76, curved(page), 'rx="3"')
  return (
    shape('M-58-85Q0-79 58-85V-15Q0-9-58-15Z', down([0, page.lit], [1, mix(page.lit, page.mid, 0.5)])) +
    line(RULED(7, -40, -70, 80, 7.4), wood.mid, 1, 'opacity=".45"') +
    roll(-62) +
    roll(62)
  )
}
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
  const slab =
    block(0, 0, 52, 92, stone, 0.12) + line(RULED(9, -19, -80, 32, 8), stone.dark, 1.1, 'opacity=".4"')
  return [turned(-25, 0, -7, slab) + turned(27, 2, 5, slab), halo(0, -50, 150, 0.25)]
}
export const pens: Thing = ({ tone }) =>
  draw(4, i =>
    turned(
      -6 + i * 4,
      -20,
      -20 + i * 13,
      shape(`M-2 0V${-66 - (i % 2) * 8}l4-8V0Z`, curved(tone('#e0b070'))),
    ),
  ) + shape('M-15 0Q-22-20-14-38H14Q22-20 15 0Z', curved(tone('#4a8a9a')))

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

const SHIRT = 'M-10-92Q0-82 10-92L26-88L50-62L39-53L25-67L30-14Q0-9-30-14L-25-67L-39-53L-50-62L-26-88Z'
const rack = ({ tone }: Paint) => line('M-58 0V-96M58 0V-96M-64-90H64', tone(WOOD).mid, 2.6)
/** A shirt laid out on a rug. */
export const shirt: Thing = paint => {
  const [cloth, rug, gold] = [paint.tone('#ffffff'), paint.tone('#b0405c'), paint.tone(BRASS)]
  const sewn =
    shape(
      SHIRT,
      down([0, mix(cloth.lit, '#ffffff', 0.4)], [1, cloth.lit]),
      `stroke="${cloth.mid}" stroke-width=".6"`,
    ) +
    line('M-12-66Q-16-40-14-14M8-60Q13-36 11-13M-25-67L-26-86M25-67L26-86', cloth.mid, 1) +
    line('M-10-91Q0-79 10-91M0-85V-66M-29-18Q0-13 29-18', gold.mid, 2)
  const under =
    shape('M-84-48H84L112 0H-112Z', upright(rug)) +
    line('M-79-44H79L100-4H-100Z', gold.lit, 1.2, 'stroke-dasharray="4 3"')
  return [`${under}<g transform="matrix(1.15 -.06 .3 .46 14 0)">${sewn}</g>`, halo(0, -24, 110, 0.25)]
}
export const mail: Thing = paint => {
  const iron = paint.tone('#c9d0e0')
  const links = draw(27, row =>
    draw(30, i => `M${n1(-52 + i * 3.5 + (row % 2) * 1.75)} ${-92 + row * 3}a1.6 1.9 0 0 0 3.2 0`),
  )
  return rack(paint) + shape(SHIRT, curved(iron)) + clip(SHIRT, line(links, iron.dark, 0.6))
}
export const anvil: Thing = ({ tone }) => [
  block(0, 0, 62, 44, tone(WOOD)) +
    shape(
      'M-26-44Q-10-54-16-68L-42-72V-86H30Q52-86 70-82Q48-68 18-68Q10-54 26-44Z',
      curved(tone('#8088a0')),
    ) +
    rect(-24, -91, 48, 5, '#ffb060', 'rx="2"'),
  halo(0, -90, 130, 0.7),
]

export const banner =
  (colour: string): Thing =>
  ({ tone }) => {
    const cloth = tone(colour)
    return (
      line('M0 0V-100', tone(WOOD).dark, 1.4) +
      shape('M0-96C14-102 24-88 50-92L40-82L52-72C28-66 16-80 0-72Z', curved(cloth))
    )
  }
export const bow: Thing = ({ tone }) => {
  const wood = tone(WOOD)
  return (
    line('M0 0Q0-8 10-18Q24-34 15-50Q24-66 10-82Q0-92 0-100', wood.dark, 3.2) +
    line('M0-2V-98', tone(LIME).lit, 0.5) +
    draw(3, i =>
      turned(
        -12 - i * 3,
        0,
        -3 - i * 6,
        line('M0 0V-64', wood.dark, 1.2) + shape('M0-52L-3-57V-66L0-62L3-66V-57Z', tone(LIME).lit),
      ),
    )
  )
}

/** A mat of palm leaves, lying on the floor. */
export const mat: Thing = ({ tone }) => {
  const straw = tone('#e0c088')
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
