/** Draws the pictures that the reader lays around a page: its frame, the quarter marks, the band of typed pages. */
import { mkdirSync, writeFileSync } from 'node:fs'
import { createCanvas, Path2D, type SKRSContext2D } from '@napi-rs/canvas'
import { drawGround } from '../quran/band'
import { DEEP, GOLD, GREEN, PALE, rim, rosette, scallops, star, vine, WHITE } from '../quran/ornament'

/**
 * The path is relative, so it resolves against the directory in which the process was started.
 */
const OUT = 'app/public/art/ic'
const VINE = { stem: PALE, leaf: PALE, flower: GOLD, heart: WHITE }

/**
 * Each picture gets a fresh canvas and replaces a file of the same name. The folder has to exist
 * by then, which is why `mushaf` creates it before the first call.
 */
function save(name: string, width: number, height: number, draw: (context: SKRSContext2D) => void) {
  const canvas = createCanvas(width, height)
  draw(canvas.getContext('2d'))
  writeFileSync(`${OUT}/${name}.png`, canvas.toBuffer('image/png'))
}

/** Three by three tiles of 152: the reader keeps the corners and repeats the sides. */
const TILE = 152

function frame(context: SKRSContext2D) {
  const size = 3 * TILE
  // A stroke lies half on either side of its line: inset 66 with width 88 covers 22 to 110.
  const ring = (inset: number, width: number, colour: string) => {
    context.strokeStyle = colour
    context.lineWidth = width
    context.strokeRect(inset, inset, size - 2 * inset, size - 2 * inset)
  }
  ring(10, 8, GOLD)
  ring(66, 88, GREEN)
  // The picture turns about its centre, so one upper side serves for all four. The clip keeps the
  // vine between 110 and 346 along the side, clear of the corners, and `restore` must undo it
  // before the next turn.
  for (const side of [0, 1, 2, 3]) {
    context.save()
    context.translate(size / 2, size / 2)
    context.rotate((side * Math.PI) / 2)
    context.beginPath()
    context.rect(-size / 2 + 110, -size / 2, size - 220, TILE)
    context.clip()
    vine(context, -TILE * 1.5, -size / 2 + 66, TILE / 4, 6, VINE)
    context.restore()
  }
  // These come after the vine, so that the gold covers both edges of the green band, at 22 and
  // 110.
  ring(22, 8, GOLD)
  ring(110, 8, GOLD)
  for (const x of [66, size - 66])
    for (const y of [66, size - 66]) {
      // The square spans 22 to 110, the width of the band, and its stroke ends at 114, inside the
      // corner tile of 152.
      context.fillStyle = GREEN
      context.fillRect(x - 44, y - 44, 88, 88)
      context.strokeStyle = GOLD
      context.lineWidth = 8
      context.strokeRect(x - 44, y - 44, 88, 88)
      context.fillStyle = PALE
      context.fill(star(x, y, 8, 40, 27))
      rosette(context, [x, y], 24, 8, GOLD, WHITE)
    }
}

/**
 * The keys end the file names, as in rub-arch-dk, and the values fill the fields.
 */
const LOOKS = { '': '#fffaf0', '-dk': '#1b2a28' }

function outline(context: SKRSContext2D, path: Path2D, fill: string) {
  rim(context, path, [
    [DEEP, 14],
    [GOLD, 8],
  ])
  context.fillStyle = fill
  context.fill(path)
}

/** A field between two pointed arches, one upright, one hanging. */
function arches(x: number, y: number, half: number, straight: number, rise: number) {
  // The outline runs up the left side, over the upper point, down the right side and through the
  // lower point. In height it covers twice `straight` plus `rise`: 167 to 487 for the arch at 327.
  const path = new Path2D()
  path.moveTo(x - half, y + straight)
  for (const [side, way] of [
    [-1, -1],
    [1, 1],
  ]) {
    const foot = y + way * straight
    const point = foot + way * rise
    path.lineTo(x + side * half, foot)
    // The first handle stands straight above or below the foot, so the side flows into the curve
    // without a corner. The last one comes in at a slant, which keeps the tip pointed.
    path.bezierCurveTo(
      x + side * half,
      foot + way * rise * 0.62,
      x + side * half * 0.2,
      point - way * rise * 0.3,
      x,
      point,
    )
    path.bezierCurveTo(
      x - side * half * 0.2,
      point - way * rise * 0.3,
      x - side * half,
      foot + way * rise * 0.62,
      x - side * half,
      foot,
    )
  }
  path.closePath()
  return path
}

/** A drop, a flower and a point on the axis, above (way -1) or below a field. */
function finial(context: SKRSContext2D, x: number, y: number, length: number, way: number) {
  context.save()
  context.translate(x, y)
  // The drawing below grows downwards only; a `way` of -1 turns it over.
  context.scale(1, way)
  context.fillStyle = GOLD
  context.fillRect(-2, 0, 4, length)
  for (const [at, radius, fill] of [
    [length * 0.2, 22, GREEN],
    [length * 0.62, 13, GREEN],
  ] as const)
    rosette(context, [0, at], radius, 8, fill, GOLD)
  context.fillStyle = GOLD
  context.beginPath()
  context.moveTo(0, length)
  context.bezierCurveTo(-11, length - 26, -7, length - 40, 0, length - 44)
  context.bezierCurveTo(7, length - 40, 11, length - 26, 0, length)
  context.fill()
  context.restore()
}

export default function mushaf() {
  mkdirSync(OUT, { recursive: true })
  save('mframe', 3 * TILE, 3 * TILE, frame)
  save('sura', 1418, 152, context => drawGround(context))
  for (const [look, fill] of Object.entries(LOOKS)) {
    // The fields come after the finials and hide their roots. The upper one starts at 178, 11
    // inside the arch, and ends at 12, as far from the edge as the lower one at 642 of 654.
    save(`rub-arch${look}`, 200, 654, context => {
      finial(context, 100, 178, 166, -1)
      finial(context, 100, 476, 166, 1)
      outline(context, arches(100, 327, 88, 72, 88), fill)
    })
    save(`rub-hizb${look}`, 200, 718, context => {
      finial(context, 100, 250, 240, -1)
      finial(context, 100, 468, 240, 1)
      outline(context, scallops(100, 359, 84, 122, 16, 7), fill)
    })
  }
}
