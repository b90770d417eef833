import { spawn } from 'node:child_process'
import { existsSync, mkdirSync, mkdtempSync, rmSync, utimesSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join, resolve } from 'node:path'
import { expect, onTestFinished, test, vi } from 'vitest'
import { bringElectron, leaveOpen } from './electron'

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

test.skipIf(process.platform === 'win32')('a program that lies there and fails is not fetched again', () => {
  const { root, write } = project()
  write('path.txt', 'program')
  write('dist/program', '#!/bin/sh\necho "No usable sandbox!" >&2\nexit 133\n')
  write('install.js', SUCCEEDS)
  expect(bringElectron({ root })).toEqual({ why: 'No usable sandbox!', broken: true })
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

test('why a download failed is told by its cause', () => {
  const { root, write } = project()
  write(
    'install.js',
    "fetch('http://nobody.invalid').catch(error => { console.error(error.stack); process.exit(1) })",
  )
  expect(bringElectron({ root }).why).toContain('nobody.invalid')
})

test('the program outlives the terminal that opened it, and a failure is told, however late', async () => {
  const { root, write, program } = project()
  write(
    'dist/program',
    `#!${process.execPath}
    setTimeout(() => require('fs').writeFileSync(process.env.ZARQEN_SHOWN, ''), 1000)
    setTimeout(() => require('fs').writeFileSync('${root}/lived', ''), 3000)`,
  )
  const code = `
    import { leaveOpen } from ${JSON.stringify(resolve('tools/electron.ts'))}
    process.exitCode = (await leaveOpen(${JSON.stringify(program)}, []))?.code ?? 42`
  const terminal = spawn(process.execPath, ['--import', 'tsx', '--input-type=module', '-e', code], {
    detached: true,
  })
  expect(await new Promise(ended => terminal.on('exit', ended))).toBe(42)
  try {
    process.kill(-terminal.pid!, 'SIGHUP')
  } catch {}
  await expect.poll(() => existsSync(join(root, 'lived'))).toBe(true)
  write('dist/program', '#!/bin/sh\nsleep 4\necho "libnss3.so is missing" >&2\nexit 3\n')
  expect(await leaveOpen(program, [])).toEqual({ code: 3, why: 'libnss3.so is missing' })
})
