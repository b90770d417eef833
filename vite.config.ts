import { existsSync, readdirSync } from 'node:fs'
import { resolve } from 'node:path'
import { defineConfig, type Plugin } from 'vite'

const desk = resolve(import.meta.dirname, 'app/desk')
const deskPages = existsSync(desk) ? readdirSync(desk).filter(f => f.endsWith('.html')) : []

/** The main page paints nothing before its script has set language and colours. The build drops the mark. */
const renderBlocking: Plugin = {
  name: 'render-blocking',
  transformIndexHtml: {
    order: 'post',
    handler: html =>
      html.replace('<script type="module" crossorigin', '<script type="module" blocking="render"'),
  },
}

/** A language's small tables reach the page as one file. */
const TABLES = /[\\/]layers[\\/](\w+)[\\/][\w-]+\.json$/

export default defineConfig({
  root: 'app',
  base: './',
  build: {
    outDir: '../dist/app',
    emptyOutDir: true,
    target: 'chrome130',
    modulePreload: { polyfill: false },
    rolldownOptions: {
      input: ['app/index.html', ...deskPages.map(f => `app/desk/${f}`)],
      output: {
        codeSplitting: {
          groups: [{ debugName: 'words', test: TABLES, name: id => `words-${TABLES.exec(id)?.[1]}` }],
        },
      },
    },
  },
  json: { stringify: true },
  plugins: [renderBlocking],
})
