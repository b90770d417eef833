/** Things that stand by a window, about 200 units wide, foot or middle at the origin. */
import {
  across,
  ball,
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
  round,
  type Size,
  shape,
  slant,
  soft,
  times,
} from './pen'

export const GOLD = ['#ffe9b8', '#e8b878', '#9a6444'] as const
const gold = () => across([0, GOLD[1]], [0.3, GOLD[0]], [0.6, GOLD[1]], [1, GOLD[2]])

export const shadow = (x: number, y: number, rx: number, ry: number, strength = 0.5) =>
  soft(
    `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="#120a2a" opacity="${strength}"/>`,
    ry * 0.7,
    ry * 0.5,
  )

/** A pointed arch with its foot in the middle at (x, y). */
export const archway = (x: number, y: number, w: number, h: number) => {
  const [l, r, s] = [x - w / 2, x + w / 2, y - h + w * 0.72]
  return `M${n1(l)} ${n1(y)}V${n1(s)}C${n1(l)} ${n1(s - w * 0.4)} ${n1(x - w * 0.24)} ${n1(s - w * 0.58)} ${n1(x)} ${n1(y - h)}C${n1(x + w * 0.24)} ${n1(s - w * 0.58)} ${n1(r)} ${n1(s - w * 0.4)} ${n1(r)} ${n1(s)}V${n1(y)}Z`
}

interface Room {
  wall: [top: string, foot: string]
  table: [back: string, front: string]
  light: string
  /** The table's edge from the top. */
  edge: number
  /** Arched windows: their middles, their size, and what is seen through all of them. */
  at: number[]
  wide: number
  high: number
  view: (size: Size) => string
}
/** A wall, its windows, and a table that catches their light. */
export function room({ w, h }: Size, { wall, table, light, edge: y, at, wide, high, view }: Room) {
  const sill = y - high * 0.045
  const openings = at.map(x => archway(x, sill, wide, high)).join('')
  const frames = at.map(x => archway(x, sill, wide * 1.12, high + wide * 0.09)).join('')
  const outer = at.map(x => archway(x, sill, wide * 1.2, high + wide * 0.15)).join('')
  return [
    rect(0, 0, w, y, down([0, wall[0]], [1, wall[1]])),
    ...at.map(x => glow(x, sill - high * 0.5, wide * 1.3, light, 0.32, high)),
    shape(outer, mix(wall[1], light, 0.12), 'opacity=".5"'),
    shape(frames, down([0, mix(wall[0], light, 0.22)], [1, mix(wall[1], light, 0.5)])),
    clip(
      openings,
      put(0, sill - high, view({ w, h: high })) +
        soft(line(openings, mix(wall[0], '#000000', 0.3), wide * 0.06, 'opacity=".75"'), wide * 0.02),
    ),
    ...at.map(x => rect(x - wide * 0.66, sill, wide * 1.32, high * 0.022, mix(wall[1], light, 0.62))),
    rect(0, y, w, h - y, down([0, table[0]], [1, table[1]])),
    rect(0, y, w, Math.max(1, h * 0.004), light, 'opacity=".5"'),
    glow(w / 2, y + (h - y) * 0.2, wide * 1.6, light, 0.34, (h - y) * 0.7),
    ...at.map(x => glow(x, y + (h - y) * 0.08, wide * 0.8, light, 0.16, (h - y) * 0.3)),
  ].join('')
}

/** An open mushaf; its pages are ruled and empty. */
export function mushaf(stand = true) {
  const edge = (s: number, t: number, from = 0, to = 1) => {
    const top = [
      [0, -8],
      [26, -27],
      [70, -27],
      [100, -14],
    ]
    const foot = [
      [0, 66],
      [30, 45],
      [76, 43],
      [110, 57],
    ]
    const p = top.map(([x, y], i) => [x + (foot[i][0] - x) * t, y + (foot[i][1] - y) * t])
    const at = (k: number) =>
      [0, 1].map(
        a =>
          p[0][a] * (1 - k) ** 3 +
          3 * p[1][a] * k * (1 - k) ** 2 +
          3 * p[2][a] * k * k * (1 - k) +
          p[3][a] * k ** 3,
      )
    return times(17, i => at(from + ((to - from) * i) / 16)).map(([x, y]) => `${n1(s * x)} ${n1(y)}`)
  }
  const area = (s: number, a: number, b: number, from: number, to: number) =>
    `M${[...edge(s, a, from, to), ...edge(s, b, from, to).reverse()].join('L')}Z`
  const half = (s: number) => {
    const paper = [
      [0, '#b98f86'],
      [0.07, '#ead2b8'],
      [0.3, '#fff9ec'],
      [0.75, '#fff3dc'],
      [1, '#ecd3b2'],
    ] as [number, string][]
    const fill =
      s > 0 ? across(...paper) : across(...paper.map(([at, c]) => [1 - at, c] as [number, string]).reverse())
    const rules = draw(9, i => `<path d="M${edge(s, 0.19 + i * 0.078, 0.2, 0.86).join('L')}"/>`)
    return [
      draw(
        5,
        i =>
          `<path transform="translate(${s * (5 - i) * 0.9} ${(5 - i) * 2})" d="${area(s, 0, 1, 0, 1)}" fill="${i % 2 ? '#e3c6a6' : '#b58d7c'}"/>`,
      ),
      shape(area(s, 0, 1, 0, 1), fill),
      line(area(s, 0.07, 0.93, 0.11, 0.94), '#c98f4e', 1.5, 'opacity=".85"'),
      line(area(s, 0.1, 0.9, 0.135, 0.92), '#8e7cc3', 0.7, 'opacity=".8"'),
      `<g fill="none" stroke="#8a6f8e" stroke-width=".8" opacity=".38">${rules}</g>`,
    ].join('')
  }
  const cover = (s: number) => `M0 72C${s * 30} 54 ${s * 78} 52 ${s * 118} 70L${s * 106} -14L0 0Z`
  const leg = (s: number, colour: string) =>
    shape(
      `M${s * -104} 70L${s * -88} 66Q${s * -20} 92 ${s * 6} 108Q${s * 52} 134 ${s * 76} 168L${s * 56} 168Q${s * 40} 146 ${s * -8} 121Q${s * -50} 98 ${s * -104} 70Z`,
      colour,
    )
  const wood = down([0, '#c48a66'], [1, '#5d3348'])
  return [
    stand
      ? shadow(0, 168, 105, 9, 0.6) +
        put(0, -7, leg(1, '#4c2a41') + leg(-1, '#4c2a41'), 0.93) +
        leg(1, wood) +
        leg(-1, wood)
      : shadow(0, 76, 125, 9, 0.6),
    shape(cover(1) + cover(-1), '#54305e'),
    half(-1),
    half(1),
    line('M0-7V66', '#8a5f66', 1.6, 'opacity=".6"'),
  ].join('')
}

/** A lantern with a flame; hung or standing. */
export function lantern(glass = '#ffb66b', metal: readonly string[] = ['#e6b27c', '#8b5a58', '#3a2146']) {
  const brass = across([0, metal[1]], [0.28, metal[0]], [0.6, metal[1]], [1, metal[2]])
  const pane = (x: number, w: number, dim: number) => {
    const d = archway(x, -36, w * 0.8, 70)
    const lattice = draw(
      4,
      i =>
        `<path d="M${x - w} ${-44 - i * 17}l${w * 2} -${w * 1.2}M${x - w} ${-44 - i * 17 - w * 1.2}l${w * 2} ${w * 1.2}"/>`,
    )
    return clip(
      d,
      `${shape(d, mix(glass, '#7a3358', dim))}${glow(0, -66, 40, '#fff6cf', 1 - dim)}<g stroke="${metal[2]}" stroke-width="1" opacity=".45">${lattice}</g>`,
    )
  }
  return [
    glow(0, -70, 190, glass, 0.55),
    shape('M-36 0H36L30-9H-30Z M-30-9H30L46-30H-46Z', brass),
    shape('M-46-30H46L50-112H-50Z', brass),
    pane(-33.5, 18, 0.35),
    pane(0, 40, 0),
    pane(33.5, 18, 0.35),
    shape('M-58-112H58L54-120H-54Z', brass),
    shape('M-46-120C-46-146-22-152-11-168H11C22-152 46-146 46-120Z', brass),
    `<g fill="none" stroke="${metal[2]}" opacity=".4"><path d="M-17-120C-17-146-8-152-4-168M17-120C17-146 8-152 4-168"/></g>`,
    shape('M-14-168H14L10-178H-10Z', brass),
    `<circle cy="-190" r="11" fill="none" stroke="${metal[0]}" stroke-width="3.4"/>`,
    glow(0, -66, 46, '#fff3c4', 0.75),
  ].join('')
}

/** Prayer beads laid in a loose ring. */
export function beads(colour: [lit: string, mid: string, dark: string], r = 8, rx = 92, ry = 40) {
  const fill = ball([0, colour[0]], [0.45, colour[1]], [1, colour[2]])
  const brass = ball([0, GOLD[0]], [0.5, GOLD[1]], [1, GOLD[2]])
  const ring = times(33, i => {
    const a = Math.PI / 2 + ((i + 0.5) / 33) * Math.PI * 2
    const k = 1 + 0.09 * Math.sin(a * 2 + 0.7) + 0.05 * Math.sin(a * 3)
    return { x: Math.cos(a) * rx * k, y: Math.sin(a) * ry * k, brass: i === 10 || i === 22 }
  }).sort((a, b) => a.y - b.y)
  const front = ry * 0.97
  const bead = (x: number, y: number, size: number, paint: string) =>
    disc(x, y, size, paint) + disc(x - size * 0.34, y - size * 0.38, size * 0.2, '#fff', 'opacity=".75"')
  const tassel = draw(
    13,
    i =>
      `<path d="M${rx * 0.14 + 9} ${front + 23}q${6 + i * 1.6} ${9 + (i % 3)} ${12 + i * 2.4} ${30 - i * 0.9}"/>`,
  )
  return [
    soft(
      ring.map(b => disc(b.x + r * 0.5, b.y + r * 0.9, r, '#120a2a')).join(''),
      r * 0.45,
      r * 0.3,
      'opacity=".5"',
    ),
    ...ring.map(b => bead(b.x, b.y, b.brass ? r * 0.8 : r, b.brass ? brass : fill)),
    `<ellipse cx="${rx * 0.07 + 2}" cy="${front + 11}" rx="${r * 0.72}" ry="${r * 1.5}" transform="rotate(-28 ${rx * 0.07 + 2} ${front + 11})" fill="${brass}"/>`,
    `<g fill="none" stroke="${colour[1]}" stroke-width="1.3">${tassel}</g>`,
    bead(rx * 0.14 + 8, front + 22, r * 0.62, brass),
  ].join('')
}

/** A prayer rug lying away from the eye, its niche at the far end. */
export function rug(
  colours: [field: string, border: string, line: string],
  depth = 120,
  far = 62,
  near = 108,
) {
  const at = (u: number, v: number) => {
    const t = v / (v + (1 - v) * (near / far))
    return [u * (far + (near - far) * t), -depth * (1 - t)]
  }
  const path = (points: number[][]) => `M${points.map(([u, v]) => at(u, v).map(n1).join(' ')).join('L')}Z`
  const box = (u: number, a: number, b: number) =>
    path([
      [-u, a],
      [u, a],
      [u, b],
      [-u, b],
    ])
  const niche = (k: number) => {
    const top = times(13, i => {
      const t = i / 12
      return [k * (1 - t ** 1.5), 0.36 - 0.2 * Math.sin((t * Math.PI) / 2) ** 0.9]
    })
    return path([[-k, 0.92], ...top.map(([u, v]) => [-u, v]), ...top.reverse(), [k, 0.92]])
  }
  const [field, border, thread] = colours
  const fringe = draw(
    47,
    i =>
      `<path d="M${at(-1 + i / 23, 1)
        .map(n1)
        .join(' ')}v5M${at(-1 + i / 23, 0)
        .map(n1)
        .join(' ')}v-2.4"/>`,
  )
  const studs = draw(26, i => {
    const spots = [
      [-0.885, 0.06 + i * 0.035],
      [0.885, 0.06 + i * 0.035],
    ]
    return spots
      .map(([u, v]) =>
        path([
          [u - 0.035, v],
          [u, v - 0.011],
          [u + 0.035, v],
          [u, v + 0.011],
        ]),
      )
      .join('')
  })
  const lamp = path([
    [-0.05, 0.36],
    [0.05, 0.36],
    [0.11, 0.44],
    [0.06, 0.52],
    [-0.06, 0.52],
    [-0.11, 0.44],
  ])
  return [
    soft(shape(box(1.04, -0.01, 1.03), '#120a2a', 'opacity=".55"'), 5, 2),
    `<g stroke="${thread}" stroke-width="1" opacity=".8">${fringe}</g>`,
    shape(box(1, 0, 1), border),
    shape(studs, thread, 'opacity=".75"'),
    shape(box(0.78, 0.045, 0.965), thread),
    shape(box(0.755, 0.05, 0.96), mix(border, field, 0.55)),
    shape(niche(0.64), thread),
    shape(niche(0.6), field),
    line(`M${at(0, 0.2).map(n1).join(' ')}L${at(0, 0.36).map(n1).join(' ')}`, thread, 0.9),
    shape(lamp, thread),
  ].join('')
}

export const star8 = (r: number) =>
  `M${times(16, i => {
    const [a, k] = [(i * Math.PI) / 8, i % 2 ? r * 0.765 : r]
    return `${n1(Math.sin(a) * k)} ${n1(-Math.cos(a) * k)}`
  }).join('L')}Z`

/** A wooden wireless with a lit dial. */
export function radio() {
  const wood = down([0, '#c98a6b'], [0.12, '#a2626a'], [1, '#4f2b4c'])
  const net = draw(8, i =>
    draw(6, k => `<path transform="translate(${-96 + i * 15 + 7} ${-112 + k * 15})" d="${star8(8.6)}"/>`),
  )
  const ticks = draw(17, i => `<path d="M${34 + i * 4.4} -100v${i % 4 ? 5 : 9}"/>`)
  const knob = (x: number) =>
    disc(x, -38, 14, '#2c1738') +
    disc(x, -39.5, 12.5, ball([0, GOLD[0]], [0.5, GOLD[1]], [1, GOLD[2]])) +
    line(`M${x} -49v6`, '#5d3348', 2)
  return [
    shadow(0, 2, 138, 9, 0.65),
    line('M92-138L128-236', '#e6c7a4', 2.2),
    disc(128, -236, 3.6, GOLD[0]),
    `<path d="M-62-138v-9a12 12 0 0 1 12-12H50a12 12 0 0 1 12 12v9" fill="none" stroke="#8b5a58" stroke-width="6"/>`,
    rect(-106, -8, 22, 10, '#2c1738'),
    rect(84, -8, 22, 10, '#2c1738'),
    rect(-128, -140, 256, 134, wood, 'rx="24"'),
    rect(-128, -140, 256, 134, 'none', 'rx="24" stroke="#ffd9b0" stroke-opacity=".35" stroke-width="1.5"'),
    rect(-112, -126, 132, 106, '#2c1738', 'rx="13"'),
    clip(
      'M-110-124H18V-22H-110Z',
      `<g fill="none" stroke="#e0a878" stroke-width="1.15" opacity=".8">${net}</g>`,
    ),
    glow(70, -92, 70, '#ffc27a', 0.5),
    rect(30, -118, 84, 48, round([0, '#fff0c4'], [0.6, '#ffc987'], [1, '#e0935f']), 'rx="9"'),
    `<g stroke="#6b3a45" stroke-width="1.3">${ticks}</g>`,
    line('M80-112V-76', '#b3362f', 1.8),
    knob(50),
    knob(94),
  ].join('')
}

/** Closed books lying on each other, the lowest first. */
export function pile(colours: string[], seed = 1) {
  const random = chance(seed)
  let y = 0
  return (
    shadow(0, 0, 108, 8, 0.6) +
    colours
      .map(colour => {
        const [w, h, x] = [150 + random() * 46, 19 + random() * 9, (random() - 0.5) * 22]
        y -= h
        const cover = across(
          [0, mix(colour, '#ffffff', 0.1)],
          [0.2, mix(colour, '#ffffff', 0.25)],
          [1, mix(colour, '#140a2a', 0.45)],
        )
        const bands = [0.1, 0.16, 0.8, 0.86]
          .map(at => rect(x - w / 2 + w * at, y, 2, h, GOLD[1], 'opacity=".8"'))
          .join('')
        return `${rect(x - w / 2, y, w, h - 0.8, cover, 'rx="4.5"')}${bands}${disc(x, y + h / 2, h * 0.2, GOLD[1], 'opacity=".8"')}${rect(x - w / 2 + 3, y + 0.6, w - 6, 1.2, '#fff', 'opacity=".25" rx=".6"')}`
      })
      .join('')
  )
}

/** An inkwell with a reed pen. */
export const inkwell = () =>
  [
    shadow(0, 0, 34, 5, 0.6),
    shape('M10-40L66-138L71-135L20-38Z', across([0, '#d9a676'], [1, '#7d4a45'])),
    shape(
      'M-26 0C-34-14-30-30-16-36H16C30-30 34-14 26 0Z',
      ball([0, '#b9a9e8'], [0.4, '#5b4a8b'], [1, '#231545']),
    ),
    rect(-17, -44, 34, 9, across([0, GOLD[1]], [0.3, GOLD[0]], [1, GOLD[2]]), 'rx="2"'),
  ].join('')

/** Sand that runs while the questions do. */
export function hourglass() {
  const glass = 'M-44-150C-44-112-8-104-5-84C-8-64-44-56-44-18H44C44-56 8-64 5-84C8-104 44-112 44-150Z'
  const sand = down([0, '#ffe3a8'], [1, '#e79c62'])
  return [
    shadow(0, 2, 72, 8, 0.6),
    glow(0, -84, 110, '#ffc987', 0.4),
    rect(-54, -154, 6, 140, gold()),
    rect(48, -154, 6, 140, gold()),
    shape(glass, '#e6dcff', 'opacity=".22"'),
    clip(
      glass,
      shape('M-50-128Q0-116 50-128L5-84H-5Z', sand) +
        shape('M-50-14H50V-26Q18-32 0-56Q-18-32-50-26Z', sand) +
        rect(-1.1, -86, 2.2, 40, '#ffe3a8'),
    ),
    line(glass, '#fff', 2, 'opacity=".6"'),
    line('M-34-140C-33-118-14-110-9-98M-34-28C-33-44-22-52-14-60', '#fff', 4, 'opacity=".5"'),
    rect(-66, -168, 132, 16, gold(), 'rx="6"'),
    rect(-66, -16, 132, 16, gold(), 'rx="6"'),
  ].join('')
}

/** A closed mushaf standing, its cover tooled in gold. */
export function bound(colour = '#5b4a8b') {
  const cover = slant([0, mix(colour, '#ffffff', 0.22)], [0.5, colour], [1, mix(colour, '#120a2a', 0.55)])
  const corner = 'M0 0H36Q30 12 18 16Q12 30 0 36Z'
  return [
    shadow(6, 0, 84, 9, 0.65),
    rect(-60, -186, 132, 186, '#2c1738', 'rx="6"'),
    rect(-58, -182, 126, 178, across([0, '#fff3dc'], [1, '#d8b596']), 'rx="3"'),
    rect(-70, -188, 130, 188, cover, 'rx="7"'),
    rect(-70, -188, 15, 188, '#120a2a', 'opacity=".25" rx="7"'),
    `<g fill="none" stroke="${GOLD[1]}">${rect(-47, -178, 97, 168, 'none', 'rx="3" stroke-width="2.4"')}${rect(-42, -173, 87, 158, 'none', 'rx="2" stroke-width=".9"')}</g>`,
    put(
      1.5,
      -94,
      `${shape(star8(33), GOLD[1])}${shape(star8(29), colour)}${shape(star8(22), GOLD[1])}${shape(star8(13), colour)}${disc(0, 0, 5, GOLD[0])}`,
      '1 1.22',
    ),
    ...[
      ['1 1', -41, -172],
      ['-1 1', 44, -172],
      ['1 -1', -41, -16],
      ['-1 -1', 44, -16],
    ].map(([flip, x, y]) =>
      put(x as number, y as number, shape(corner, GOLD[1], 'opacity=".85"'), flip as string),
    ),
  ].join('')
}

export const cup = () =>
  [
    shadow(0, 2, 62, 8, 0.6),
    glow(0, -110, 150, '#ffd08a', 0.5),
    `<path d="M-50-158C-96-160-92-100-40-96M50-158C96-160 92-100 40-96" fill="none" stroke="${GOLD[1]}" stroke-width="9"/>`,
    shape('M-56-172H56C56-112 38-80 11-70V-44H-11V-70C-38-80-56-112-56-172Z', gold()),
    `<ellipse cy="-172" rx="56" ry="8" fill="#8f5a42"/><ellipse cy="-173" rx="56" ry="8" fill="none" stroke="${GOLD[0]}" stroke-width="3"/>`,
    shape('M-11-46H11L30-24H-30Z', gold()),
    rect(-42, -24, 84, 24, across([0, '#6f559f'], [0.3, '#8e7cc3'], [1, '#2e1d52']), 'rx="5"'),
    put(0, -126, `${shape(star8(23), '#fff5d8')}${shape(star8(17), GOLD[1])}`),
  ].join('')
