/** node tools/run.mjs <tool> …: installs what is missing, then runs tools/<tool>.ts. */
import { spawnSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import { existsSync, readFileSync, writeFileSync } from 'node:fs'

const STAMP = 'node_modules/.zarqen'

function fail(what, todo) {
  console.error(`\n${what}\n${todo}`)
  process.exit(1)
}

function install() {
  const [major, minor] = process.versions.node.split('.').map(Number)
  if (major < 20 || (major === 20 && minor < 19))
    fail(`Node ${process.versions.node} is too old.`, 'Install Node 20.19 or newer from nodejs.org.')
  const lock = createHash('sha256').update(readFileSync('package-lock.json')).digest('hex')
  if (existsSync(STAMP) && readFileSync(STAMP, 'utf8') === lock) return
  console.log('Installing packages …')
  const npm = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    stdio: ['ignore', 'inherit', 'inherit'],
    shell: process.platform === 'win32',
  })
  if (npm.status !== 0)
    fail('The packages could not be installed.', 'Check the connection to the npm registry and start again.')
  writeFileSync(STAMP, lock)
}

install()
const { register } = await import('tsx/esm/api')
register()
// For the scripts that a tool forks.
process.execArgv.push('--import', 'tsx')
await import('./cli.ts')
