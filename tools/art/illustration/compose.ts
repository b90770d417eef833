/**
 * A row of data becomes a picture: its light, where that stands, then its layers from far to near.
 * Places are hundredths of the picture's width and height, sizes hundredths of its height.
 */
import { clouds, moon, sky, stars, sun } from '../nature'
import { ball, disc, down, glow, put, rect, round, type Scene, type Size } from '../pen'
import { LIGHTS, type Light } from './lights'

export interface Stage extends Size {
  /** A wall or a roof changes it for all that follows. */
  light: Light
  sun: { x: number; y: number }
  /** 1 when the light comes from the right, else -1. */
  side: number
  seed: number
}
/** Markup to lay over `behind`, which is all drawn so far. */
export type Layer = (stage: Stage, behind: string) => string
export type Row = [light: keyof typeof LIGHTS, x: number, y: number, ...layers: Layer[]]

/** Every stage is this high, whatever the picture's pixels; `U` is a hundredth of it. */
const HEIGHT = 900
export const U = HEIGHT / 100
export const SCREEN = 'style="mix-blend-mode:screen"'

function heavens(stage: Stage) {
  const { light, seed, side, h } = stage
  const { x, y } = stage.sun
  const [lit, shade, cover] = light.cloud
  const layer = (from: number, to: number, grain: [number, number], strength: number) =>
    clouds(stage, { from, to, grain, strength, lit, shade, cover, seed: seed + to, light: [side * 8, 10] })
  const bodies = {
    sun: () => sun(x, y, 30, '#fffbea', light.key, 0.95),
    crescent: () => moon(x, y, 32, side * -38, '#fff3d8', light.sky[1]),
    moon: () =>
      glow(x, y, 420, light.key, 0.5) +
      disc(x, y, 46, ball([0, '#fffdf0'], [0.7, '#f3f0dc'], [1, '#cfdcd6'])),
  }
  return [
    sky(stage, [0, light.sky[0]], [0.26, light.sky[1]], [0.5, light.sky[2]], [0.66, light.sky[3]]),
    light.stars ? stars(stage, h * 0.6, light.stars, seed, 1.35) : '',
    glow(x, Math.max(y, h * 0.5), 900, light.sky[3], 0.6, 380),
    layer(-h * 0.3, h * 0.5, [0.0014, 0.0048], 0.85),
    layer(h * 0.26, h * 0.66, [0.0016, 0.014], 0.8),
    light.body ? bodies[light.body]() : '',
  ].join('')
}

function compose(size: Size, [name, x, y, ...layers]: Row) {
  const [w, h] = [Math.round((HEIGHT * size.w) / size.h), HEIGHT]
  const light: Light = LIGHTS[name]
  const place = { x: (x * w) / 100, y: y * U }
  const stage: Stage = { w, h, light, sun: place, side: x < 50 ? -1 : 1, seed: x * 7 + y * 13 }
  let picture = heavens(stage)
  for (const layer of layers) {
    stage.seed++
    picture += layer(stage, picture)
  }
  const bloom = light.body === 'sun' ? glow(place.x, place.y, 620, light.key, 0.3, 460) : ''
  const corners = rect(
    -w * 0.2,
    -h * 0.3,
    w * 1.4,
    h * 1.5,
    round([0.55, light.near, 0], [1, light.near, 0.5]),
  )
  const foot = rect(0, h * 0.75, w, h * 0.25, down([0, light.near, 0], [1, light.near, 0.3]))
  return put(0, 0, `${picture}<g ${SCREEN}>${bloom}</g>${corners}${foot}`, size.h / h)
}

export const picture = (row: Row, w = 1600, h = 900): Scene => ({
  w,
  h,
  quality: 70,
  tight: true,
  grain: 0.035,
  draw: size => compose(size, row),
})

/** The pictures of a text's chapters, which go one below the other into one file. */
export const sheet = (rows: Row[]) => rows.map(row => ({ ...picture(row, 960, 540), quality: 78 }))
