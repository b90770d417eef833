/**
 * Draws the app's pictures: node tools/run.mjs art/scenes [name …]; without a name, all of them. They are markup, made
 * with `pen` and the motifs of `nature`, `buildings` and `things`. Two kits stand on these: `illustration/` composes
 * the scenes of the stories and of the pilgrimage from rows of data; `landscape/` paints the grounds of the share
 * pictures as the eye would see them, pixel by pixel.
 */
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { chromium } from 'playwright-core'
import sharp from 'sharp'
import { needBrowser } from '../browser'
import { adhkar } from './adhkar'
import { cards } from './cards'
import { grounds } from './grounds'
import { hours } from './hours'
import { memorisation } from './memorisation'
import { papers } from './papers'
import { grain, type Scene, takeDefs } from './pen'
import { pilgrimage } from './pilgrimage'
import { progress } from './progress'
import { prophets } from './prophets'
import { seerah } from './seerah'
import { saveThumb } from './thumbs'

/** A list of scenes is a sheet: one file that holds them one below the other. */
const SCENES: Record<string, Scene | Scene[]> = {
  ...grounds,
  ...papers,
  ...hours,
  ...cards,
  ...adhkar,
  ...memorisation,
  ...progress,
  ...prophets,
  ...seerah,
  ...pilgrimage,
}

const face = (weight: number) => {
  const file = `node_modules/@fontsource/ibm-plex-sans-arabic/files/ibm-plex-sans-arabic-latin-${weight}-normal.woff2`
  return `@font-face{font-family:Plex;font-weight:${weight};src:url(data:font/woff2;base64,${readFileSync(file, 'base64')})}`
}

export default async function scenes(names: string[]) {
  const browser = await chromium.launch({ executablePath: needBrowser({ unseen: true }) })
  const wanted = Object.keys(SCENES).filter(name => !names.length || names.some(word => name.includes(word)))
  const fonts = `<style>${face(500)}${face(600)}</style>`
  const queue = [...wanted]
  const shoot = async ({ w, h, draw, quality = 82, grain: strength }: Scene, type: 'jpeg' | 'png') => {
    const inner = draw({ w, h }) + grain({ w, h }, strength)
    const svg = `<svg width="${w}" height="${h}" style="display:block">${takeDefs()}${inner}</svg>`
    const page = await browser.newPage({ viewport: { width: w, height: h } })
    await page.setContent(`${fonts}<body style="margin:0">${svg}`, { timeout: 120_000 })
    await page.evaluate(() => document.fonts.ready)
    const image = await page.screenshot({ type, timeout: 120_000, ...(type === 'jpeg' && { quality }) })
    await page.close()
    return image
  }
  const single = async (scene: Scene) =>
    scene.tight
      ? sharp(await shoot(scene, 'png'))
          .jpeg({ quality: scene.quality, mozjpeg: true })
          .toBuffer()
      : shoot(scene, 'jpeg')
  const stack = async (scenes: Scene[]) => {
    const panels: Buffer[] = []
    for (const scene of scenes) panels.push(await shoot(scene, 'png'))
    return sharp(panels, { join: { across: 1 } })
      .removeAlpha()
      .webp({ quality: scenes[0].quality, effort: 6, smartSubsample: true })
      .toBuffer()
  }
  const work = async () => {
    for (let name = queue.shift(); name; name = queue.shift()) {
      const scene = SCENES[name]
      const [file, image] = Array.isArray(scene)
        ? [`app/public/art/${name}.webp`, await stack(scene)]
        : [`app/public/${name.startsWith('bg/') ? 'desk' : 'art/v2'}/${name}.jpg`, await single(scene)]
      mkdirSync(file.slice(0, file.lastIndexOf('/')), { recursive: true })
      writeFileSync(file, image)
      await saveThumb(name, image)
      console.log(`${name} ${(image.length / 1024).toFixed(0)} KB`)
    }
  }
  await Promise.all([work(), work(), work()]).finally(() => browser.close())
}
