/** What grows on the land of a landscape. Sizes are in the land's own units: the eye is at height 1. */

import { drift, noise } from '../noise'
import { blend, chance, colour, times } from '../pen'
import type { Growth, Spot, View } from './paint'

type Plant = (view: View, spot: Spot) => void

/** Tries so many places in the picture's lower part, and plants those that suit, the farthest first. */
const sow =
  (tries: number, suits: (spot: Spot, luck: number) => boolean, plant: Plant): Growth =>
  view => {
    const { w, h, horizon, random } = view
    const top = horizon - 0.2 * w
    // Tries are meant for a square of side w and cut to the height in use: with w 2000 and h - top
    // 1000, half of them are made. Starting above the horizon reaches hills that rise over it;
    // going 0.03 w below the picture lets plants rooted just outside reach in.
    const spots = times(Math.round((tries * (h - top)) / w), () =>
      view.spot(random() * w, top + random() * (h + 0.03 * w - top)),
    )
    // A place without land gives no spot and is dropped before it takes a luck number.
    const chosen = spots.filter((spot): spot is Spot => !!spot && suits(spot, random()))
    // Plants paint straight over each other, so the far ones must come first; at equal distance
    // the one higher in the picture does.
    for (const spot of chosen.sort((a, b) => b.z - a.z || a.py - b.py)) plant(view, spot)
  }

/** Evenly over the ground between two distances: the near ground has more pixels, and gets fewer to each. */
const between = (near: number, far: number, full: number) => (spot: Spot, luck: number) =>
  spot.z > near && spot.z < far && luck < (spot.z / full) ** 2

/**
 * dx and dy lead from the foot to the tip, with negative dy upwards. The control point has most of
 * the height but little of the sideways way, so the stroke starts steep and bends over near its
 * end.
 */
function stroke({ pen }: View, paint: string, width: number, x: number, y: number, dx: number, dy: number) {
  Object.assign(pen, { strokeStyle: paint, lineWidth: width, lineCap: 'round' })
  pen.beginPath()
  pen.moveTo(x, y)
  pen.quadraticCurveTo(x + dx * 0.2, y + dy * 0.6, x + dx, y + dy)
  pen.stroke()
}

/**
 * The canvas throws an error on a negative radius, so callers must keep rx and ry at zero or more.
 */
function oval({ pen }: View, paint: string, x: number, y: number, rx: number, ry = rx, turn = 0) {
  pen.fillStyle = paint
  pen.beginPath()
  pen.ellipse(x, y, rx, ry, turn, 0, 2 * Math.PI)
  pen.fill()
}

/** Stands of trees to both sides, which leave the view open. */
export const aside = ({ x, z }: Spot) => Math.abs(x / z) + noise(x * 0.5, z * 0.45) * 0.16 > 0.42 - z * 0.017

export function pines(
  tint: string,
  far: number,
  tries: number,
  size = 0.15,
  suits = (_: Spot) => true,
): Growth {
  const green = colour(tint)
  // Thins the near pines: with far at 30 the full density starts at 18, and at 9 a quarter of the
  // spots remain.
  const near = between(0, far, far * 0.6)
  return sow(
    tries,
    (spot, luck) => near(spot, luck) && suits(spot),
    ({ pen, random }, { px, py, z, scale, seen }) => {
      // Height in land units grows slowly with distance, by about 2.3 at z = 20, so far pines
      // shrink less than perspective alone would make them.
      const high = size * z ** 0.28 * (0.6 + random() * 0.7)
      const tall = high * scale
      const paint = pen.createLinearGradient(0, py, 0, py - tall)
      paint.addColorStop(0, seen(green, 0))
      paint.addColorStop(1, seen(green, random() * 0.7, high))
      pen.fillStyle = paint
      pen.beginPath()
      // Both halves run from the tip down in one path. Every step goes out to a drooping bough end
      // and back to 0.4 of that reach, which gives the jagged edge. The foot ends a tenth of the
      // height below the spot, so the tree doesn't hover.
      for (const side of [-1, 1]) {
        pen.moveTo(px, py - tall)
        for (let t = 0.04; t < 1; t += 0.05) {
          const out = side * tall * t * (0.15 + random() * 0.14)
          pen.lineTo(px + out, py - tall * (1 - t) + Math.abs(out) * 0.3)
          pen.lineTo(px + out * 0.4, py - tall * (1 - t))
        }
        pen.lineTo(px - side * 0.4, py + tall * 0.1)
      }
      pen.fill()
    },
  )
}

export function grass(
  tint: string,
  high: number,
  far: number,
  tries = 150_000,
  suits = (_: Spot) => true,
): Growth {
  const green = colour(tint)
  const near = between(0, far, 6)
  return sow(
    tries,
    (spot, luck) => near(spot, luck) && suits(spot),
    (view, { px, py, x, z, scale, seen }) => {
      const { random } = view
      const tall = high * scale * (0.4 + random() * 0.8)
      // The noise changes slowly over the ground and lights whole patches alike; the random part
      // sets single blades apart. The sum can leave the range 0 to 1, hence the clamp below.
      const sun = 0.5 + 0.4 * noise(x * 0.8, z * 0.9) + (random() - 0.5) * 0.7
      stroke(
        view,
        seen(green, Math.min(1, Math.max(0, sun))),
        Math.max(0.6, scale * 0.004),
        px,
        py,
        (random() - 0.4) * tall * 0.7,
        -tall,
      )
    },
  )
}

export function flowers(...tints: string[]): Growth {
  const petals = tints.map(colour)
  // The same luck serves both tests. At z = 3.5 it must be under 0.25, so the noise needs to beat
  // -0.15 at most; from 7 on it can near 1, and then the noise must reach almost 0.6.
  const inDrifts = (spot: Spot, luck: number) =>
    between(0, 16, 7)(spot, luck) && noise(spot.x * 0.9, spot.z * 0.7) > luck - 0.4
  return sow(34_000, inDrifts, (view, { px, py, x, z, scale, seen }) => {
    const { random } = view
    // Slow noise gives neighbours the same colour, and the random part mixes in the next ones.
    // Adding 2 keeps the index from going negative. With noise 0, random 0.5 and three tints, 4.7
    // becomes 4 and picks tint 1. At least one tint must be given.
    const tint = petals[Math.floor((noise(x * 0.6 + 30, z * 0.6) + 2 + random() * 0.7) * 2) % petals.length]
    const [r, y] = [scale * 0.011 * (0.6 + random() * 0.7), py - scale * 0.07]
    for (let i = 0; i < 5; i++)
      oval(
        view,
        seen(tint, 0.6 + random() * 0.4),
        px + Math.cos(i * 1.26) * r,
        y + Math.sin(i * 1.26) * r * 0.6,
        r * 0.7,
        r * 0.55,
      )
    oval(view, seen(colour('#e8a838'), 1), px, y, r * 0.35)
  })
}

/** An ear of wheat on its stalk, `tall` pixels high. */
function ear(view: View, x: number, y: number, tall: number, paint: (sun: number) => string) {
  const { pen, random } = view
  const lean = (random() - 0.35) * tall * 0.3
  stroke(view, paint(0.15 + random() * 0.3), Math.max(0.6, tall * 0.008), x, y, lean, -tall * 0.72)
  pen.save()
  pen.translate(x + lean, y - tall * 0.72)
  // The stalk's curve ends in the direction (lean * 0.8, -tall * 0.288), so this turn lets the ear
  // carry on in line with it.
  pen.rotate(Math.atan2(lean * 0.8, tall * 0.29))
  const grain = tall * 0.0135
  const sun = 0.5 + random() * 0.5
  // Under 46 pixels single grains would be lost, so one oval stands for the whole ear.
  if (tall < 46) oval(view, paint(sun), 0, -tall * 0.1, grain * 1.7, tall * 0.12)
  else
    for (let i = 19; i >= 0; i--) {
      // Grains alternate sides and go in from the top down, so lower ones overlap those above.
      // Their fullness is 0.68 at the bottom, 1 near i = 8 and 0.47 at the top.
      const [side, up, full] = [i % 2 ? 1 : -1, -i * grain * 0.86, Math.sin(0.75 + i * 0.1)]
      stroke(
        view,
        paint(sun),
        grain * 0.11,
        side * grain * full,
        up,
        side * grain * (1.2 + random() * 2.2),
        -grain * 9,
      )
      oval(
        view,
        paint(sun * 0.35),
        side * grain * 0.72 * full,
        up,
        grain * 0.86 * full,
        grain * 1.65,
        side * 0.4,
      )
      oval(
        view,
        paint(sun),
        side * grain * 0.9 * full,
        up - grain * 0.3,
        grain * 0.58 * full,
        grain * 1.25,
        side * 0.4,
      )
    }
  pen.restore()
}

export function wheat(tint: string, far: number): Growth {
  const gold = colour(tint)
  return sow(130_000, between(0, far, 9), (view, { px, py, x, z, scale, seen }) => {
    const wave = 0.85 + 0.3 * noise(x * 0.6, z * 0.9)
    ear(view, px, py + scale * 0.06, scale * 0.34 * (0.8 + view.random() * 0.4), sun =>
      seen(gold, Math.min(1, sun * wave)),
    )
  })
}

/** Ears right before the eye, taller towards the edges; those behind are out of focus. */
export function ears(lit: string, shade: string): Growth {
  const [bright, dark] = [colour(lit), colour(shade)]
  return view => {
    const { w, h, horizon, pen, random } = view
    for (const [count, blur, size] of [
      [150, 5, 0.72],
      [60, 2, 0.86],
      [30, 0, 1],
    ]) {
      for (let i = 0; i < count; i++) {
        const u = (i + random()) / count - 0.5
        // In the sharp front row an ear in the middle tops out 0.05 to 0.25 w below the horizon;
        // at the edges the square of u lifts it by 0.175 w, which keeps the centre open.
        const top = horizon + w * (0.05 - 0.7 * u * u * size + random() * 0.2)
        const tall = w * 0.62 * size
        const paint = (sun: number) => `rgb(${blend(dark, bright, sun * (0.3 + size * 0.7)).map(Math.round)})`
        // A further stalk runs on from the ear's foot by the full height h, so that no cut end
        // shows in the picture.
        stroke(view, paint(0.2), tall * 0.008, (u + 0.5) * w, top + tall, 0, h)
        ear(view, (u + 0.5) * w, top + tall, tall, paint)
      }
      // The canvas is drawn blurred onto itself, so everything painted so far softens, the land
      // included, and the rearmost ears are blurred twice. The last row has blur 0 and stays
      // sharp.
      if (!blur) continue
      pen.filter = `blur(${(blur * w) / 2000}px)`
      pen.drawImage(pen.canvas, 0, 0)
      pen.filter = 'none'
    }
  }
}

/** Where the rows of a lavender field run: 1 along their middle, 0 on the paths. */
export const rows = (x: number, z: number) => Math.abs(Math.cos((x - z * 0.06) * 3.3))

export function lavender(far: number): Growth {
  const [deep, pale, green] = ['#7048c8', '#c9a2ff', '#50605a'].map(colour)
  const inRows = (spot: Spot, luck: number) => between(0, far, 6)(spot, luck) && rows(spot.x, spot.z) > 0.5
  return sow(420_000, inRows, (view, { px, py, x, z, scale, seen }) => {
    const { random } = view
    // Zero on a row's middle and opposite in sign on its two sides, so stems lean out towards the
    // paths. Because inRows keeps rows above 0.5, the tangent stays below about 1.73.
    const outward = Math.tan((x - z * 0.06) * 3.3) * 0.4 + (random() - 0.5) * 0.6
    const tall = scale * 0.075 * (0.6 + random() * 0.7)
    const sun = rows(x, z) ** 3 * (0.35 + random() * 0.65)
    if (z < 8) stroke(view, seen(green, sun * 0.5), scale * 0.002, px, py, outward * tall, -tall)
    // Nearer than 8 a flower is four blobs that climb the stem and get narrower; beyond that one
    // blob without a stalk is enough.
    for (let i = 0; i < (z < 8 ? 4 : 1); i++) {
      const k = 1 + i * 0.13
      oval(
        view,
        seen(blend(deep, pale, sun), sun),
        px + outward * tall * k,
        py - tall * k,
        scale * (0.0062 - i * 0.0008),
        scale * 0.0075,
      )
    }
  })
}

/** The first land under u, from the top down, that is nearer than `within`. */
function footing({ w, h, spot }: View, u: number, within: number) {
  // Scans one pixel column downwards, so the first hit is the skyline of the near land. If nothing
  // is near enough it returns undefined; tree relies on a hit at its u.
  for (let py = 0; py < h; py++) {
    const found = spot((u + 0.5) * w, py)
    if (found && found.z < within) return found
  }
}

/** A broad tree, so many widths tall, on the skyline of the near land. */
export function tree(u: number, size: number, tint: string): Growth {
  const [leaf, bark] = [colour(tint), colour('#40302c')]
  return view => {
    const { random } = view
    const { px, py, seen } = footing(view, u, 8)!
    const unit = size * view.w
    const tips: number[][] = []
    // Each bough splits in two until forks reaches 0, seven generations in all. Those with forks
    // below 4 leave their ends in tips: 8 + 16 + 32 + 64 = 120 clumps of leaves. Sideways growth
    // is stretched by 1.3 for a broad crown.
    const bough = (x: number, y: number, turn: number, long: number, thick: number, forks: number) => {
      const [dx, dy] = [Math.sin(turn) * long * 1.3, -Math.cos(turn) * long]
      stroke(view, seen(bark, 0.1), thick, x, y, dx, dy)
      if (forks < 4) tips.push([x + dx, y + dy])
      for (const side of forks ? [-1, 1] : [])
        bough(
          x + dx,
          y + dy,
          turn * 0.9 + side * (0.3 + random() * 0.34),
          long * (0.7 + random() * 0.14),
          thick * 0.64,
          forks - 1,
        )
    }
    bough(px, py + 6, 0.04, unit * 0.27, unit * 0.075, 6)
    for (const [x, y] of tips)
      for (let i = 0; i < 110; i++) {
        // The square root spreads leaves evenly over the clump; a plain random radius would crowd
        // them in the centre.
        const [a, r] = [random() * 6.28, Math.sqrt(random())]
        // Canvas y grows downwards, so a negative sine is the upper side: the top rim gets 0.6 to
        // 0.9, the underside 0.2 at most.
        const sun = Math.max(0, -Math.sin(a) * r * 0.7 + random() * 0.3 - 0.1)
        oval(
          view,
          seen(leaf, sun),
          x + Math.cos(a) * r * unit * 0.095,
          y + Math.sin(a) * r * unit * 0.055,
          unit * 0.01,
          unit * 0.005,
          random() * 3,
        )
      }
  }
}

/** Cypresses along the crests between two distances. */
export function cypresses(near: number, far: number): Growth {
  const green = colour('#38603c')
  // Direction and the logarithm of distance, in place of x and z, make copses that keep a similar
  // size in the picture however far off they are.
  const inCopses = ({ x, z }: Spot) => z > near && z < far && noise((x / z) * 9, Math.log(z) * 9) > 0.55
  return sow(9000, inCopses, (view, { px, py, scale, seen }) => {
    const { random } = view
    const slim = random() < 0.55
    const [tall, wide] = slim ? [0.42 + random() * 0.2, 0.055] : [0.2 + random() * 0.08, 0.13]
    for (let i = 0; i < 170; i++) {
      const [t, side] = [random(), random() * 2 - 1]
      // The outline is about half as wide at the foot, widest near t = 0.4 and almost closed at
      // the top. The root for the stout kind fills it out; the sine stays positive over this
      // range.
      const out = side * wide * Math.sin(0.55 + t * 2.5) ** (slim ? 1 : 0.5)
      oval(
        view,
        seen(green, Math.max(0, t * 0.4 - side * 0.5)),
        px + out * scale,
        py - t * tall * scale,
        scale * 0.02,
        scale * 0.03,
      )
    }
  })
}

/** A palm's u, its distance, its height in widths and its lean. */
type Palm = [u: number, far: number, tall: number, lean: number]

/** A palm of height 1 with its foot at the origin: a ringed trunk, and fronds that arch out to every side. */
function palm(view: View, lean: number, leaf: (sun: number) => string, bark: (sun: number) => string) {
  const { random } = view
  const [cx, cy] = [lean, -0.76]
  for (let t = 0; t < 1; t += 0.008) {
    // The trunk leaves the ground upright and bends more with height, reaching lean at t = 1,
    // where the crown sits.
    const [x, y, r] = [lean * t ** 1.7, cy * t, 0.0135 + 0.011 * (1 - t) ** 5 - t * 0.003]
    const ring = random() * 0.3
    oval(view, bark(ring * 0.5), x, y, r + ring * 0.004, 0.007)
    oval(view, bark(0.45 + ring * 1.5), x + r * 0.42, y, r * 0.5, 0.0045)
  }
  const fronds = times(34, i => ({ round: i * 2.4, up: -0.55 + (i / 33) * 1.95 + random() * 0.15 }))
  // Fronds with a smaller sine count as farther back and are painted first, so those in front
  // cover them.
  for (const { round, up } of fronds.sort((a, b) => Math.sin(a.round) - Math.sin(b.round))) {
    const long = 0.25 + random() * 0.06
    const out = Math.cos(round) * Math.cos(up)
    // A frond's path from the crown: the rise is linear in t, the sag grows faster, so it arches
    // over. Flat fronds sag most.
    const at = (t: number) => [
      cx + out * long * t * (1.12 - 0.12 * t),
      cy - Math.sin(up) * long * t + long * t ** 2.3 * (0.12 + 0.4 * Math.cos(up)),
    ]
    const sun = 0.3 + up * 0.22 + out * 0.3 + random() * 0.2
    for (let t = 0.03; t < 1; t += 0.026) {
      const [[x, y], [nx, ny]] = [at(t), at(t + 0.026)]
      stroke(view, leaf(sun), 0.004 * (1.2 - t), x, y, nx - x, ny - y)
      // Leaflets lengthen up to t = 0.29 and shorten again towards the tip.
      const size = 0.062 * Math.min(1, t * 3.5) * (1.12 - t) ** 0.5
      for (const side of [-1, 1]) {
        const turn = Math.atan2(ny - y, nx - x) + side * (0.95 - t * 0.55 + random() * 0.14)
        const dy = Math.sin(turn) * size + size * 0.3
        stroke(view, leaf(sun - dy * 5 + random() * 0.15), 0.0026, x, y, Math.cos(turn) * size, dy)
      }
    }
  }
}

/** Palms in these colours, as they look in the shade and in the sun. */
export function palms(
  leaves: [shade: string, lit: string],
  trunks: [shade: string, lit: string],
  ...all: Palm[]
): Growth {
  const shaded =
    ([shade, lit]: string[]) =>
    (sun: number) =>
      `rgb(${blend(colour(shade), colour(lit), Math.min(1, Math.max(0, sun))).map(Math.round)})`
  return view => {
    const { w, horizon, pen } = view
    // Palms are painted in the order given, so one that stands behind another must come earlier in
    // the list.
    for (const [i, [u, far, tall, lean]] of all.entries()) {
      pen.save()
      // From an eye at height 1 the ground drops below the horizon by a share of 1 / far: at
      // distance 10 the foot is 0.095 w down.
      pen.translate((u + 0.5) * w, horizon + (0.95 * w) / far)
      pen.scale(tall * w, tall * w)
      for (let r = 0.03; r < 0.2; r += 0.012) oval(view, '#28182808', -r * 0.6, 0.004, r, r * 0.14)
      // Its own seed from its place in the list keeps each palm's shape when others are added
      // after it.
      palm({ ...view, random: chance(i + 1) }, lean, shaded(leaves), shaded(trunks))
      pen.restore()
    }
  }
}

/** Frays all that lies below the horizon, as the wind does with clouds. */
export const wisps: Growth = ({ w, h, horizon, pen }) => {
  const top = Math.round(horizon - 0.012 * w)
  // One copy is read and the other written; with a single one, pixels already moved would be
  // smeared again further down.
  const [from, to] = [pen.getImageData(0, 0, w, h).data, pen.getImageData(0, 0, w, h)]
  for (let py = top; py < h; py++) {
    // The shift starts at zero and grows with the root of the depth, to 0.016 w at a quarter width
    // down, so no seam shows at the top.
    const reach = Math.sqrt((py - top) / w) * w * 0.032
    for (let px = 0; px < w; px++) {
      const [x, y] = [(px / w) * 26, (py / w) * 40]
      const [dx, dy] = [drift(x, y, 5, 0.6) * reach, drift(x + 40, y, 5, 0.6) * reach * 0.7]
      const sum = [0, 0, 0]
      // Averages 24 samples on a spiral that covers a disc evenly, which blurs more where the
      // shift is larger.
      for (let i = 0; i < 24; i++) {
        const r = Math.sqrt(i / 24) * reach * 0.55
        const sx = Math.min(w - 1, Math.max(0, Math.round(px + dx + Math.cos(i * 2.4) * r)))
        const sy = Math.min(h - 1, Math.round(py + dy + Math.sin(i * 2.4) * r))
        for (let c = 0; c < 3; c++) sum[c] += from[(sy * w + sx) * 4 + c] / 24
      }
      to.data.set(sum, (py * w + px) * 4)
    }
  }
  pen.putImageData(to, 0, 0)
}
