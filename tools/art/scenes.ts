/** Draws the app's pictures: node tools/run.mjs art/scenes [name …]; without a name, all of them. */
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { chromium } from 'playwright-core'
import { findBrowser } from '../browser'
import { cards } from './cards'
import { hours } from './hours'
import { grain, type Scene, takeDefs } from './pen'

const SCENES: Record<string, Scene> = { ...hours, ...cards }

const face = (weight: number) => {
  const file = `node_modules/@fontsource/ibm-plex-sans-arabic/files/ibm-plex-sans-arabic-latin-${weight}-normal.woff2`
  return `@font-face{font-family:Plex;font-weight:${weight};src:url(data:font/woff2;base64,${readFileSync(file, 'base64')})}`
}

export default async function scenes(names: string[]) {
  const browser = await chromium.launch({ executablePath: findBrowser() })
  const wanted = Object.keys(SCENES).filter(name => !names.length || names.some(word => name.includes(word)))
  const fonts = `<style>${face(500)}${face(600)}</style>`
  const queue = [...wanted]
  const work = async () => {
    for (let name = queue.shift(); name; name = queue.shift()) {
      const { w, h, draw, quality = 82, grain: strength } = SCENES[name]
      const inner = draw({ w, h }) + grain({ w, h }, strength)
      const svg = `<svg width="${w}" height="${h}" style="display:block">${takeDefs()}${inner}</svg>`
      const page = await browser.newPage({ viewport: { width: w, height: h } })
      await page.setContent(`${fonts}<body style="margin:0">${svg}`)
      await page.evaluate(() => document.fonts.ready)
      const file = `app/public/${name.startsWith('bg/') ? 'desk' : 'art/v2'}/${name}.jpg`
      mkdirSync(file.slice(0, file.lastIndexOf('/')), { recursive: true })
      const jpeg = await page.screenshot({ type: 'jpeg', quality, timeout: 120_000 })
      writeFileSync(file, jpeg)
      console.log(`${name} ${(jpeg.length / 1024).toFixed(0)} KB`)
      await page.close()
    }
  }
  await Promise.all([work(), work(), work()]).finally(() => browser.close())
}
