/** Builds dist/: the main script, beside it app/ with all that the pages load, and assets/. */
import { cpSync, existsSync, readdirSync, statSync, writeFileSync } from 'node:fs'
import { builtinModules } from 'node:module'
import { join } from 'node:path'
import { build as bundle } from 'vite'
import { makeData } from './data'

const SOURCES = ['app', 'main', 'bridge', 'assets', 'package-lock.json', 'vite.config.ts']
const STAMP = 'dist/.built'

function newest(path: string): number {
  const found = statSync(path, { throwIfNoEntry: false })
  if (!found?.isDirectory()) return found?.mtimeMs ?? 0
  return Math.max(found.mtimeMs, ...readdirSync(path).map(name => newest(join(path, name))))
}

const isBuilt = () => existsSync(STAMP) && Math.max(...SOURCES.map(newest)) < statSync(STAMP).mtimeMs

/** One script from one entry; `electron` stays an import for the desktop shell to fill. */
const bundleScript = (entry: string, file: string, format: 'es' | 'cjs') =>
  bundle({
    configFile: false,
    logLevel: 'warn',
    build: {
      outDir: 'dist',
      emptyOutDir: false,
      target: 'node20',
      minify: false,
      lib: { entry, formats: [format], fileName: () => file },
      rolldownOptions: { external: [...builtinModules, /^node:/, 'electron'] },
    },
  })

export default async function build() {
  await makeData()
  if (isBuilt()) return
  console.log('Building …')
  await bundle({ logLevel: 'warn' })
  await bundleScript('main/main.ts', 'main.js', 'es')
  // A sandboxed preload is one CommonJS file: it can load no neighbours.
  await bundleScript('bridge/desk.ts', 'desk.cjs', 'cjs')
  cpSync('assets', 'dist/assets', { recursive: true })
  writeFileSync(STAMP, '')
}
