/** Twenty pictures for a phone's screen, with an ayah or a hadith on each, or without words. */
import './wallpapers.css'
import { artBg } from '../journey/brand'
import { artImg, cover, forScreen, keepPicture, preview, surface } from '../journey/canvas'
import { DAWN, pictured } from '../journey/designs'
import { artPicCard, FORMATS } from '../journey/picture'
import { ayatReference } from '../journey/share'
import { selectedHadith } from '../knowledge/swap'
import { HADITH40 } from '../knowledge/texts/hadith'
import { ayatText } from '../quran/item'
import { Q, qReady } from '../quran/model'
import { ART2 } from '../runtime/art'
import { type Choice, onPress, segment, sheetHead } from '../runtime/controls'
import { redraw, type View } from '../runtime/router'
import { keep, openSheet } from '../runtime/sheet'
import { store } from '../runtime/store'
import { $, $$, esc, pad } from '../runtime/text'
import { tl } from '../runtime/translation/translate'

/** Some ayat, or a hadith by its place in `HADITH40`, counted from 1. */
type Passage = [surah: number, first: number, last?: number] | number
type Wall = { img: string; passage: Passage }

// biome-ignore format: ten to a line
const PASSAGES: Passage[] = [
  [94, 5, 6], [13, 28], [20, 25, 28], [42, 19], [3, 8], [2, 152], [55, 13], [26, 80], [20, 46], 10,
  11, [112, 1, 4], 14, 1, [3, 139], 12, [2, 153], [18, 10], [2, 152], [94, 5, 6],
]

const WALLS = PASSAGES.map((passage, i): Wall => ({ img: `sn-${pad(i + 1)}`, passage }))

function wallText({ passage }: Wall) {
  if (typeof passage === 'number') return tl(HADITH40[passage - 1][0])
  return ayatText(...passage)
}

function wallRef({ passage }: Wall) {
  if (typeof passage === 'number')
    return `${tl('قال رسول الله صلى الله عليه وسلم')} · ${tl(HADITH40[passage - 1][1])}`
  const [surah, first, last] = passage
  const [, name, ayat] = Q!.surahs[surah - 1]
  return first === 1 && last === ayat ? tl(`سورة ${name}`) : ayatReference(...passage)
}

/** The design that a wallpaper's words are set on. */
const wallTh = ({ img }: Wall) => pictured(img, img)

const wordless = () => store.get<unknown>('wallPlain', false) === true

const withWords = (wall: Wall, scale = 1) =>
  artPicCard({
    text: wallText(wall),
    ref: wallRef(wall),
    quran: typeof wall.passage !== 'number',
    th: wallTh(wall),
    fmt: 'wall',
    scale,
  })

async function withoutWords({ img }: Wall) {
  const pen = surface(FORMATS.wall.w, FORMATS.wall.h)
  const picture = await artImg(ART2(img))
  if (picture) cover(pen, picture)
  else artBg(pen, DAWN)
  return pen.canvas
}

/** Draws the tiles one after the other, for as long as they are on screen. */
async function drawTiles(tiles: HTMLImageElement[]) {
  if (!(await qReady)) return
  for (const [i, tile] of tiles.entries()) {
    // pictures that are at hand come without a pause: leave the page room to answer
    await new Promise(requestAnimationFrame)
    if (!tile.isConnected) return
    tile.src = preview(await withWords(WALLS[i], 0.3), 0.85)
  }
}

/** A wallpaper's name, and whose words it bears. */
const nameOf = (i: number) =>
  [tl(`خلفية ${i + 1}`), ...(wordless() || !Q ? [] : [wallRef(WALLS[i])])].join(' · ')

async function openWall(i: number) {
  if (!wordless() && !Q) return
  openSheet(
    `${sheetHead('الخلفية')}<img id="wallImg" alt="${esc(nameOf(i))}">
    <button type="button" class="btn wide" id="wallKeep">حفظ ومشاركة</button>`,
    'in-walls',
  )
  const shown = $<HTMLImageElement>('#wallImg')!
  const drawing = wordless() ? withoutWords(WALLS[i]) : withWords(WALLS[i])
  onPress('#sheet', { '#wallKeep': async () => keepPicture(await drawing, `zarqen-wallpaper-${i + 1}.jpg`) })
  shown.src = preview(forScreen(await drawing))
}

const KINDS: Choice[] = [
  [false, 'بآيات وأحاديث'],
  [true, 'بدون كلام'],
]

const wallpapers: View = {
  root: 'in-walls',
  title: () => 'الخلفيات',
  render() {
    const tiles = WALLS.map(
      ({ img }, i) =>
        `<button type="button" data-wall="${i}" aria-label="${esc(nameOf(i))}"><img src="${ART2(img)}" alt="" loading="lazy" decoding="async"></button>`,
    )
    const help = wordless()
      ? 'صور هادئة لشاشة جوالك بلا كتابة عليها. اضغط على أي صورة لتفتحها بحجمها الكامل وتحفظها.'
      : 'خلفيات بآيات وأحاديث، لكل منها صورة تحمل معناها. اضغط على أي خلفية لتفتحها بحجمها الكامل وتحفظها.'
    return `${segment('plain', wordless(), KINDS)}<p class="lead">${help}</p><div class="walls">${tiles.join('')}</div>`
  },
  after() {
    onPress('#main', {
      '[data-plain]': button => {
        keep('wallPlain', button.dataset.plain === 'true')
        redraw('wallpapers')
      },
      '[data-wall]': tile => openWall(Number(tile.dataset.wall)),
    })
    if (!wordless()) void drawTiles($$('.walls img'))
  },
}

/** The view, once the hadith are in the reader's language. */
export const wallpapersView = () => selectedHadith().then(() => wallpapers)
