/** The band that carries a surah's name: a white field for the name, a vine at either side. */
import { type Canvas, createCanvas, type SKRSContext2D } from '@napi-rs/canvas'
import { drawName } from './line'
import { cartouche, DEEP, GOLD, GREEN, PALE, rim, vine, WHITE } from './ornament'

const WIDTH = 1418
const HEIGHT = 152
const [LEFT, TOP] = [27, 12]
/** The height of the name's field, to the middle of its rim. */
const FIELD = 96

export function drawGround(context: SKRSContext2D) {
  const middle = HEIGHT / 2
  const frame = (inset: number, colour: string, width: number) => {
    context.strokeStyle = colour
    context.lineWidth = width
    context.strokeRect(LEFT + inset, TOP + inset, WIDTH - 2 * (LEFT + inset), HEIGHT - 2 * (TOP + inset))
  }
  context.fillStyle = GREEN
  context.fillRect(LEFT + 8, TOP + 8, WIDTH - 2 * (LEFT + 8), HEIGHT - 2 * (TOP + 8))
  frame(1.5, GOLD, 3)
  frame(8.5, GOLD, 3)

  for (const way of [1, -1]) {
    context.save()
    context.translate(WIDTH / 2, middle)
    context.scale(way, 1)
    vine(context, 344, 0, 38.5, 4, { stem: PALE, leaf: PALE, flower: GOLD, heart: WHITE })
    context.restore()
  }
  const field = cartouche(WIDTH / 2, middle, 700, FIELD)
  // cut out, for the paper to show through
  context.globalCompositeOperation = 'destination-out'
  context.fill(field)
  context.globalCompositeOperation = 'source-over'
  rim(context, field, [
    [DEEP, 9],
    [GOLD, 5],
  ])
}

let ground: Canvas | undefined

export function drawBand(context: SKRSContext2D, name: string, top: number) {
  if (!ground) {
    ground = createCanvas(WIDTH, HEIGHT)
    drawGround(ground.getContext('2d'))
  }
  context.drawImage(ground, 0, top)
  context.fillStyle = '#000'
  drawName(context, ['سورة', ...name.split(' ')], [WIDTH / 2, top + HEIGHT / 2], FIELD - 18, 72)
}
