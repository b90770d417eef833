/** Builds dist/: the main script, beside it app/ with all that the pages load, and assets/. */
import { existsSync, readdirSync, statSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { build as bundle } from 'vite'

const SOURCES = ['app', 'main', 'bridge', 'assets', 'package-lock.json', 'vite.config.ts']
const STAMP = 'dist/.built'

function newest(path: string): number {
  const found = statSync(path, { throwIfNoEntry: false })
  if (!found?.isDirectory()) return found?.mtimeMs ?? 0
  return Math.max(found.mtimeMs, ...readdirSync(path).map(name => newest(join(path, name))))
}

export const isBuilt = () => existsSync(STAMP) && Math.max(...SOURCES.map(newest)) < statSync(STAMP).mtimeMs

export default async function build() {
  if (isBuilt()) return
  console.log('Building …')
  await bundle({ logLevel: 'warn' })
  writeFileSync(STAMP, '')
}
