/** Draws the brand's pictures and the program's icons from one mark. Run after a change of the mark. */
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { chromium } from 'playwright-core'
import { DROP, drops } from '../../app/runtime/brand'
import { needBrowser } from '../browser'

/**
 * Only the outer svg tags are stripped from drops, so its contents land inside this svg. The mask
 * and the gmG fill are found by id, so those ids must exist in the page.
 */
const mark = (fill: string) =>
  `<svg viewBox="0 0 100 124" width="100%" height="100%">${drops.replace(/^<svg[^>]*>|<\/svg>$/g, '')}<path d="${DROP}" fill="${fill}" mask="url(#gmM)"/></svg>`

/**
 * Embedded as base64 because the markup is set straight into a page, with no folder from which a
 * relative font path could be resolved. The read happens on import, relative to the working
 * directory.
 */
const amiri = readFileSync('node_modules/@fontsource/amiri/files/amiri-arabic-700-normal.woff2').toString(
  'base64',
)
const word = (
  colour: string,
) => `<style>@font-face{font-family:A;src:url(data:font/woff2;base64,${amiri})}</style>
  <div style="font:700 104px/190px A;color:${colour};text-align:center;direction:rtl">زرقيـــن</div>`
/**
 * Percentage padding counts from the parent's width, and border-box keeps it inside the full
 * height. In the 1024 icon the box is about 840 wide, so the mark gets about 554 of its height.
 */
const tile = `<div style="height:100%;padding:17% 0;box-sizing:border-box;border-radius:22.5%;background:linear-gradient(160deg,#3a2c5c,#1d1442)">${mark('url(#gmG)')}</div>`
const tray = mark('#000')
/** With a dark edge, a pixel wide: the drop's light end would be lost on a light taskbar. */
const EDGE = ['1px 0', '-1px 0', '0 1px', '0 -1px'].map(to => `drop-shadow(${to} 0 #3a2c5c)`).join(' ')
/**
 * The inset leaves the one pixel that the edge needs; without it the shadow would be cut off at
 * the picture's border.
 */
const outlined = `<div style="position:absolute;inset:1px;filter:${EDGE}">${mark('url(#gmG)')}</div>`

const PICTURES: [file: string, width: number, height: number, markup: string][] = [
  ['app/public/brand/mark.png', 160, 198, mark('url(#gmG)')],
  ['app/public/brand/wordmark.png', 360, 190, word('#3f3266')],
  ['app/public/brand/wordmark-light.png', 360, 190, word('#f3ecff')],
  ['assets/icon.png', 1024, 1024, `<div style="position:absolute;inset:9%">${tile}</div>`],
  ['assets/trayTemplate.png', 18, 18, tray],
  ['assets/trayTemplate@2x.png', 36, 36, tray],
  ['assets/tray-32.png', 32, 32, outlined],
  ['assets/tray-16.png', 16, 16, outlined],
]

export default async function brand() {
  const browser = await chromium.launch({ executablePath: needBrowser() })
  mkdirSync('app/public/brand', { recursive: true })
  mkdirSync('assets', { recursive: true })
  for (const [file, width, height, markup] of PICTURES) {
    const page = await browser.newPage({ viewport: { width, height } })
    await page.setContent(`<style>body{margin:0;height:100vh;overflow:hidden}</style>${markup}`)
    // A screenshot taken before the embedded font is ready could show the word in a fallback face.
    await page.evaluate(() => document.fonts.ready)
    writeFileSync(file, await page.screenshot({ omitBackground: true }))
    await page.close()
  }
  await browser.close()
}
