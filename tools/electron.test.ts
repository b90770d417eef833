import { mkdirSync, mkdtempSync, rmSync, utimesSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, onTestFinished, test, vi } from 'vitest'
import { bringElectron } from './electron'

const FAILS = `console.error('TypeError: fetch failed\\n    at download (get.js:1:1)\\n'); process.exit(1)`
const SUCCEEDS = `require('fs').writeFileSync(__dirname + '/path.txt', 'program')`

/** A project whose installer does as it is told. */
function project() {
  const root = mkdtempSync(join(tmpdir(), 'zarqen-electron-'))
  onTestFinished(() => rmSync(root, { recursive: true }))
  vi.spyOn(console, 'log').mockImplementation(() => {})
  const folder = join(root, 'node_modules/electron')
  mkdirSync(join(folder, 'dist'), { recursive: true })
  const write = (name: string, text: string) => writeFileSync(join(folder, name), text, { mode: 0o755 })
  write('package.json', '{"version":"1.0.0"}')
  write('dist/program', '#!/bin/sh\n')
  write('install.js', FAILS)
  return { root, write, program: join(folder, 'dist/program') }
}

type Project = ReturnType<typeof project>

const FAILED = { why: 'TypeError: fetch failed' }

test.skipIf(process.platform === 'win32').each<[string, (made: Project) => unknown, boolean]>([
  ['the user installs it by hand', ({ write }) => write('path.txt', 'program'), false],
  ['a day has passed', ({ root }) => utimesSync(join(root, '.cache/no-electron'), 0, 0), false],
  ['another version is wanted', ({ write }) => write('package.json', '{"version":"2.0.0"}'), false],
  ['the user asks for it now', () => {}, true],
])('a failed download is told of at each start, and not tried again until %s', (_, change, now) => {
  const made = project()
  const { root, write, program } = made
  expect(bringElectron({ root })).toEqual(FAILED)
  write('install.js', SUCCEEDS)
  expect(bringElectron({ root })).toEqual(FAILED)
  change(made)
  expect(bringElectron({ root, now })).toEqual({ program })
})

test("the installer is told to go through npm's proxy", () => {
  const { root, write } = project()
  onTestFinished(() => void vi.unstubAllEnvs())
  for (const name of ['https_proxy', 'HTTPS_PROXY']) vi.stubEnv(name, undefined)
  vi.stubEnv('npm_config_https_proxy', 'http://proxy.test:3128')
  write(
    'install.js',
    'const { env } = process; console.error(env.ELECTRON_GET_USE_PROXY, env.HTTPS_PROXY); process.exit(1)',
  )
  expect(bringElectron({ root }).why).toBe('true http://proxy.test:3128')
})
