/** What kings and peoples of old set up. Their idols are bare stones. */
import type { Stone } from '../buildings'
import { clip, disc, down, draw, line, mix, n1, put, rect, shape } from '../pen'
import { archway, star8 } from '../things'
import { lamplight, merlons } from './dwellings'
import { BRASS, CLAY, LIME, ROCK, SAND } from './lights'
import type { Thing } from './place'
import { block, curved, halo, mottled, shaken, turned, upright } from './strokes'

export const pyramid: Thing = ({ tone }) => {
  const { lit, mid, dark } = tone(SAND)
  const whole = 'M-92 0L0-100L92 0L18 3Z'
  return (
    shape(whole, down([0, mix(mid, dark, 0.4)], [1, mid])) +
    shape('M0-100L92 0L18 3Z', down([0, lit], [1, mix(lit, mid, 0.35)])) +
    clip(
      whole,
      line(
        draw(24, i => `M-92 ${-i * 4}H92`),
        dark,
        0.35,
        'opacity=".3"',
      ),
    )
  )
}

export const obelisk: Thing = ({ tone }) => {
  const stone = tone(SAND)
  return (
    shape('M-6-5L-4-91L0-100L4-91L6-5Z', upright(stone)) +
    shape('M2-5L1.4-91L0-100L4-91L6-5Z', stone.lit) +
    line('M-1.6-86V-12', stone.dark, 1.5, 'stroke-dasharray="1 3 .1 3 3 3" opacity=".5"') +
    block(0, 0, 17, 6, stone)
  )
}

const shaft = (stone: Stone, x: number, w: number, h: number, whole = true) =>
  shape(
    `M${x - w / 2} 0V${-h + (whole ? 0 : w * 0.5)}l${w * 0.3} ${whole ? 0 : -w * 0.2}l${w * 0.2} ${whole ? 0 : w * 0.2}L${x + w / 2} ${-h}V0Z`,
    curved(stone),
  ) +
  line(
    draw(3, i => `M${n1(x + (i - 1) * w * 0.27)} 0V${n1(w * 0.6 - h)}`),
    stone.dark,
    w * 0.04,
    'opacity=".35"',
  ) +
  block(x, 0, w * 1.4, w * 0.35, stone) +
  (whole
    ? shape(
        `M${x - w / 2} ${-h + w * 0.8}q0 ${-w * 0.5} ${-w * 0.35} ${-w * 0.8}h${w * 1.7}q${-w * 0.35} ${w * 0.3} ${-w * 0.35} ${w * 0.8}Z`,
        curved(stone),
      )
    : '')

/** The gate of an Egyptian palace. */
export const pylon: Thing = ({ tone }) => {
  const [stone, blue, red] = [tone(SAND), tone('#3f9ab0'), tone('#d0504e')]
  const wing = (s: number) =>
    [
      rect(s > 0 ? 100 : -190, -46, 90, 46, stone.dark),
      draw(5, i => shaft(stone, s * (122 + i * 15.5), 7.5, 46)),
      block(s * 146, -46, 94, 8, stone, 0),
      shape(
        `M${s * 20} 0L${s * 26} -88H${s * 102}L${s * 114} 0Z`,
        down([0, mix(stone.mid, stone.lit, 0.7)], [1, stone.mid]),
      ),
      shape(`M${s * 26} -88q0-5 ${s * -4} -9H${s * 106}q${s * -4} 4 ${s * -4} 9Z`, stone.lit),
      line(`M${s * 28} -84H${s * 101}`, blue.mid, 2.4) + line(`M${s * 28} -80H${s * 101}`, red.mid, 1.2),
      line(
        draw(7, i => `M${s * (36 + i * 9.4)} -70V-12`),
        stone.dark,
        2.2,
        'stroke-dasharray="2 5 .1 4 5 4" opacity=".25"',
      ),
    ].join('')
  return (
    wing(-1) +
    wing(1) +
    rect(-26, -62, 52, 62, upright(stone)) +
    shape('M-26-62l-4-8H30l-4 8Z', stone.lit) +
    rect(-12, -48, 24, 48, stone.gap) +
    lamplight(stone, 0, -20, 60)
  )
}

export const ziggurat: Thing = ({ tone }) => {
  const stone = tone(CLAY)
  const tiers = draw(4, i => {
    const [w, y] = [220 - i * 50, -i * 21]
    return (
      block(0, y, w, 21, stone, 0.22) +
      line(
        draw(Math.floor(w / 11), k => `M${n1(-w / 2 + 6 + k * 11)} ${y - 3}v-13`),
        stone.dark,
        1.6,
        'opacity=".35"',
      )
    )
  })
  const stairs = 'M-26 0L-14-84H-2L2 0Z'
  return (
    tiers +
    block(0, -84, 34, 16, stone) +
    rect(-11, -95, 7, 11, stone.gap) +
    shape(stairs, mix(stone.mid, stone.lit, 0.6)) +
    clip(
      stairs,
      line(
        draw(28, i => `M-30 ${-i * 3}H4`),
        stone.dark,
        0.6,
        'opacity=".5"',
      ),
    )
  )
}

export const pillars: Thing = ({ tone }) => {
  const stone = tone(SAND)
  return (
    draw(6, i => shaft(stone, -65 + i * 26, 10, 88)) +
    block(0, -88, 156, 9, stone, 0.05) +
    merlons(-78, -97, 156, 7, stone.mid) +
    block(0, 4, 176, 5, stone, 0.05)
  )
}
export const ruin: Thing = ({ tone, random }) => {
  const stone = tone(SAND)
  return [
    ...[36, 88, 88, 56, 22, 64].map((h, i) => shaft(stone, -75 + i * 29, 11, h, h > 80)),
    block(-33, -88, 50, 9, stone),
    draw(7, () =>
      turned(
        (random() - 0.5) * 210,
        3 + random() * 3,
        random() * 40 - 20,
        block(0, 0, 10 + random() * 14, 8, stone),
      ),
    ),
  ].join('')
}

/** A front carved into rock. */
export const carved: Thing = ({ tone }) => {
  const stone = tone('#eeb088')
  const face = mix(stone.mid, stone.lit, 0.55)
  const ledge = (y: number, w: number) =>
    rect(-w / 2, y, w, 2.4, stone.lit) + rect(-w / 2 + 1, y + 2.4, w - 2, 2.2, stone.dark, 'opacity=".6"')
  const steps = (s: number) => shape(`M0-82${draw(5, () => `h${s * 5.6}v-3.4`)}V-82Z`, face)
  return [
    shape('M-35 0V-98Q0-108 35-98V0Z', down([0, stone.dark, 0.8], [1, stone.dark, 0.4])),
    rect(-28, -82, 56, 82, down([0, face], [1, stone.mid])) + steps(1) + steps(-1),
    ledge(-82, 60) + ledge(-70, 62) + ledge(-60, 58),
    ...[-25, 25, -11, 11].map((x, i) => block(x, 0, i < 2 ? 5 : 3.4, i < 2 ? 56 : 34, stone, 0.5)),
    shape('M-15-37L0-47L15-37Z', stone.lit) + ledge(-37, 30),
    rect(-7, -29, 14, 29, stone.gap) + lamplight(stone, 0, -12, 34),
  ].join('')
}

export const stele: Thing = ({ tone, random }) => {
  const stone = tone('#b09a98')
  const [left, right] = [n1(-78 - random() * 22), n1(-80 - random() * 20)]
  const slab =
    shape(`M-23-8L-18 ${left}L8 -98L21 ${right}L24-8Z`, upright(stone)) +
    shape(`M8-98L21 ${right}L24-8H12Z`, stone.lit)
  const marks = line('M-17-66H7M-18-60H8M-10-40l5 9l-3 8l4 10', stone.dark, 0.9, 'opacity=".6"')
  return mottled(shaken(slab + marks, '.08', 4, 3) + block(0, 0, 58, 10, stone), 0.09, 3)
}
export const brokenStele: Thing = ({ tone, random }) => {
  const stone = tone('#b09a98')
  const stump = shape('M-23-8L-21-44L-8-30L3-40L22-22L24-8Z', upright(stone)) + block(0, 0, 58, 10, stone)
  const pieces = draw(6, i =>
    turned(
      34 + i * 11 * (i % 2 ? 1 : -2.2),
      5,
      random() * 50 - 25,
      block(0, 0, i < 2 ? 30 : 9, i < 2 ? 19 : 7, stone),
    ),
  )
  return mottled(stump + pieces, 0.09, 3)
}

export const throne: Thing = ({ tone }) => {
  const [gold, velvet, marble] = [tone(BRASS), tone('#b03a5c'), tone(LIME)]
  return [
    shape(archway(0, -30, 46, 68), curved(gold)) + shape(archway(0, -30, 36, 60), upright(velvet)),
    put(0, -68, shape(star8(8), gold.lit) + disc(0, 0, 3, tone('#3fb0a0').lit)),
    rect(-26, -37, 52, 9, down([0, velvet.lit], [1, velvet.mid]), 'rx="4"'),
    rect(-27, -30, 54, 18, curved(gold)) +
      draw(4, i => shape(archway(-16.5 + i * 11, -12, 7, 13), gold.dark)),
    ...[-28, 28].map(x => rect(x - 3, -48, 6, 36, curved(gold)) + disc(x, -51, 4.2, curved(gold))),
    draw(3, i => block(0, -i * 4, 116 - i * 20, 4, marble, 0.1)),
  ].join('')
}

/** A hall of arches under a low dome: a palace, or a house of prayer before there were minarets. */
export const sanctuary: Thing = ({ tone }) => {
  const [stone, cap] = [tone(LIME), tone('#d9b98a')]
  const cupola = (x: number, y: number, r: number) =>
    rect(x - r, y - r * 0.3, r * 2, r * 0.32, curved(stone)) +
    shape(`M${x - r} ${y - r * 0.3}a${r} ${r * 1.02} 0 0 1 ${r * 2} 0Z`, curved(cap))
  const bay = (x: number, w: number, h: number) =>
    line(archway(x, -5, w + 3, h + 2), stone.lit, 1, 'opacity=".7"') +
    shape(archway(x, -5, w, h), stone.lamp ? down([0, '#d9845a'], [1, stone.gap]) : stone.dark) +
    lamplight(stone, x, -14, w * 1.7)
  return [
    cupola(0, -62, 29) + cupola(-84, -42, 13) + cupola(84, -42, 13),
    block(0, 0, 224, 42, stone, 0.04) + merlons(-112, -42, 224, 5, stone.mid),
    block(0, 0, 68, 62, stone, 0.08) + merlons(-34, -62, 68, 5, stone.mid),
    ...[-94, -72, -50, 50, 72, 94].map(x => bay(x, 13, 27)),
    bay(0, 28, 46),
    block(0, 0, 244, 5, stone, 0),
  ].join('')
}

/** An empty plinth, with ornaments melting before it. */
export const plinth: Thing = ({ tone, random }) => {
  const [stone, gold] = [tone(ROCK), tone(BRASS)]
  const rings = draw(46, () => {
    const x = (random() + random() - 1) * 44
    return turned(
      x,
      -62 - random() * (26 - Math.abs(x) * 0.55),
      random() * 180,
      `<ellipse rx="${n1(4 + random() * 4)}" ry="3.4" fill="none" stroke="${mix('#ffd97a', gold.mid, random() * 0.7)}" stroke-width="1.7"/>`,
    )
  })
  return [
    block(0, 0, 150, 14, stone) + block(0, -14, 104, 36, stone) + block(0, -50, 124, 10, stone) + rings,
    halo(0, -70, 110, 0.5),
  ]
}
