import { readdirSync } from 'node:fs'
import { resolve } from 'node:path'
import type * as Postcss from 'postcss'
import { defineConfig, type Plugin, type Rolldown } from 'vite'

const pagesIn = (folder: string) =>
  readdirSync(resolve(import.meta.dirname, folder))
    .filter(file => file.endsWith('.html'))
    .map(file => resolve(import.meta.dirname, folder, file))

/** The main page paints nothing before its script has set language and colours. The build drops the mark. */
const renderBlocking: Plugin = {
  name: 'render-blocking',
  transformIndexHtml: {
    order: 'post',
    handler: html =>
      html.replace('<script type="module" crossorigin', '<script type="module" blocking="render"'),
  },
}

const FIRST_FACES = /(ibm-plex-sans-arabic-(arabic|latin)-[4-7]00|amiri-(arabic|latin)-700)-.*\.woff2$/

/** The first view's faces come beside the script, so that it is laid out once, and never in a stand-in face. */
const earlyFonts: Plugin = {
  name: 'early-fonts',
  transformIndexHtml: (_html, { path, bundle = {} }) =>
    Object.keys(path === '/index.html' ? bundle : {})
      .filter(file => FIRST_FACES.test(file))
      .map(file => ({
        tag: 'link',
        attrs: { rel: 'preload', as: 'font', crossorigin: true, href: `./${file}` },
        injectTo: 'head',
      })),
}

/** Chromium reads woff2, and no language here is written in Cyrillic letters. */
const leanFaces: Postcss.Plugin = {
  postcssPlugin: 'lean-faces',
  AtRule: {
    'font-face': face => {
      face.walkDecls('src', source => {
        if (source.value.includes('cyrillic')) face.remove()
        source.value = source.value.replace(/,\s*url\([^)]+\.woff\) format\('woff'\)/, '')
      })
    },
  },
}

/** A language's texts reach the page as two files: those of the first view, and those of all others. */
const TABLES = /[\\/]layers[\\/](\w+)[\\/](start[\\/])?(?!cities|search)\w+\.json$/

function tablesFile(id: string) {
  const [, lang, start] = TABLES.exec(id) ?? []
  return `${start ? 'words' : 'more'}-${lang}`
}

/** The pages that load this module at their start. */
function pagesWith(id: string, graph: Rolldown.ChunkingContext, seen = new Set<string>()): string[] {
  if (seen.has(id)) return []
  seen.add(id)
  const { isEntry, importers = [] } = graph.getModuleInfo(id) ?? {}
  return isEntry ? [id] : importers.flatMap(importer => pagesWith(importer, graph, seen))
}

/** The start comes as two files, however many screens share its modules: its own, and what the small pages use too. */
function startFile(id: string, graph: Rolldown.ChunkingContext) {
  const pages = pagesWith(id, graph)
  if (pages.some(page => page.endsWith('index.html'))) return pages.length > 1 ? 'ground' : 'start'
}

export default defineConfig({
  root: 'app',
  base: './',
  build: {
    outDir: '../dist/app',
    emptyOutDir: true,
    target: 'chrome130',
    // a language's texts, which come after the first view
    chunkSizeWarningLimit: 900,
    modulePreload: { polyfill: false },
    rolldownOptions: {
      // a slow machine needn't read what the time went to
      checks: { bundlerTimings: false },
      input: ['app', 'app/desk'].flatMap(pagesIn),
      output: {
        chunkFileNames: ({ facadeModuleId }) =>
          `assets/${/layers.en.start.lines/.test(facadeModuleId ?? '') ? 'rules-en' : '[name]'}-[hash].js`,
        codeSplitting: {
          groups: [
            { debugName: 'words', test: TABLES, name: tablesFile },
            { debugName: 'start', name: startFile },
          ],
        },
      },
    },
  },
  css: { postcss: { plugins: [leanFaces] } },
  worker: { format: 'es' },
  json: { stringify: true },
  plugins: [renderBlocking, earlyFonts],
})
