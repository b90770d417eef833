/**
 * Pictures of a view for the eye: npm run look -- prayer "settings" --lang=ar,en --look=light,dark --width=400,1280
 * Each line of the sheet is a language; `app/runtime/keys.ts` has all views. More: --at=2026-03-01T12:00
 * --store='{"city2":3}' --click='#homeCity' --run='JavaScript in the page' --height=860 (or "full") --out=name
 */
import { mkdirSync, writeFileSync } from 'node:fs'
import { chromium, type Page } from 'playwright-core'
import { furnish, needBrowser } from './browser'
import build from './build'
import { serve } from './serve'

const DEFAULTS = {
  lang: 'ar,en',
  look: 'light,dark',
  width: '400,1280',
  height: '860',
  at: '',
  store: '{}',
  click: '',
  run: '',
  out: '',
}

export default async function look(args: string[]) {
  const options = { ...DEFAULTS }
  for (const arg of args) {
    const [, key, value] = /^--(\w+)=(.*)$/s.exec(arg) ?? []
    if (key && key in options) options[key as keyof typeof DEFAULTS] = value
  }
  const views = args.filter(arg => !arg.startsWith('--'))
  if (!views.length) throw new Error('Which view? npm run look -- today')
  await build()
  mkdirSync('.cache/look', { recursive: true })
  const { url, server } = await serve('dist/app')
  const browser = await chromium.launch({ executablePath: needBrowser({ unseen: true }) })

  const shot = async (view: string, lang: string, mode: string, width: number) => {
    const height = Number(options.height) || 860
    const context = await browser.newContext({ viewport: { width, height } })
    const page = await context.newPage()
    page.on('pageerror', error => console.log(`${view} ${lang}: ${error.message}`))
    if (options.at) await page.clock.install({ time: new Date(options.at) })
    await furnish(page, { lang, theme3: { mode }, ...JSON.parse(options.store) })
    await page.goto(`${url}#${view}`)
    await page.waitForSelector('body[data-v]')
    for (const selector of options.click.split('>>').filter(s => s.trim())) await page.click(selector.trim())
    if (options.run) await page.evaluate(options.run)
    await settle(page)
    const fullPage = options.height === 'full'
    // else what lies far below the window's edge is left out
    if (fullPage) await page.addStyleTag({ content: '#main * { content-visibility: visible !important }' })
    const png = await page.screenshot({ fullPage })
    await context.close()
    return `<img src="data:image/png;base64,${png.toString('base64')}">`
  }

  try {
    for (const view of views) {
      const lines: string[] = []
      for (const lang of options.lang.split(',')) {
        const shots = options.width
          .split(',')
          .flatMap(width => options.look.split(',').map(mode => shot(view, lang, mode, Number(width))))
        lines.push(`<div>${(await Promise.all(shots)).join('')}</div>`)
      }
      const sheet = await browser.newPage({ viewport: { width: 800, height: 600 } })
      await sheet.setContent(
        `<style>body{margin:0;display:inline-block;background:#888}div{display:flex;gap:8px;padding:4px;align-items:start}</style>${lines.join('')}`,
      )
      const file = `.cache/look/${options.out || view}.png`
      writeFileSync(file, await sheet.locator('body').screenshot())
      await sheet.close()
      console.log(file)
    }
  } finally {
    await browser.close()
    server.close()
  }
}

async function settle(page: Page) {
  await page.waitForLoadState('networkidle')
  await page.evaluate(() => document.fonts.ready)
  await page.waitForTimeout(400)
}
