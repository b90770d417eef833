/** Measures the built app in a real browser; each file in tools/bench/ gives some lines of the table. */
import { readdirSync } from 'node:fs'
import { type Browser, chromium } from 'playwright-core'
import { furnish, needBrowser } from './browser'
import build from './build'
import { serve } from './serve'

export type Row = { what: string; ms: number; beside: string; base: number; goal?: string; unit?: string }
export type Bench = (browser: Browser, url: string) => Promise<Row[]>

export const median = (list: number[]) => list.toSorted((a, b) => a - b)[Math.floor(list.length / 2)]

/** The app with these records at a place of its address, once it has come to rest. */
export async function opened(browser: Browser, address: string, records = {}) {
  const page = await browser.newPage({ viewport: { width: 1280, height: 860 } })
  await furnish(page, records)
  // the compiler wraps named functions in this helper, which the page lacks
  await page.addInitScript('window.__name = one => one')
  await page.goto(address, { waitUntil: 'networkidle' })
  return page
}

export default async function bench(names: string[]) {
  const found = readdirSync('tools/bench').flatMap(file => /^(.+)\.ts$/.exec(file)?.[1] ?? [])
  const all = [...new Set(['start', ...found])]
  const chosen = all.filter(name => !names.length || names.includes(name))
  if (!chosen.length) throw new Error(`"${names}" is none of: ${all.join(' · ')}`)
  await build()
  const { url, server } = await serve('dist/app')
  // the whole browser loads pages of its own beside each new one, which the desktop program doesn't
  const browser = await chromium.launch({ executablePath: needBrowser({ unseen: true }) })
  const round = (n: number) => (n < 10 ? n.toFixed(1) : n.toFixed(0))
  try {
    for (const name of chosen) {
      const rows: Row[] = await (await import(`./bench/${name}.ts`)).default(browser, url)
      for (const { what, ms, beside, base, goal, unit = 'ms' } of rows)
        console.log(
          `${what.padEnd(44)} ${round(ms).padStart(6)} ${unit}   ${beside}: ${round(base)} ${unit}${goal ? `   goal: ${goal}` : ''}`,
        )
    }
  } finally {
    await browser.close()
    server.close()
  }
}
