/** node tools/run.mjs <tool> …: installs what is missing, then runs tools/<tool>.ts. */
import { spawnSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import { accessSync, constants, existsSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'

// Wherever this was started, paths begin in the project's folder.
process.chdir(fileURLToPath(new URL('..', import.meta.url)))

const STAMP = 'node_modules/.zarqen'

function fail(what, todo) {
  console.error(`\n${what}\n${todo}`)
  process.exit(1)
}

/** What the program answers to --quit while another still runs. */
const RUNNING = 2

/** Windows deletes no file in use, and elsewhere a running program would lose its own parts. */
function endRunning() {
  const main = 'dist/main.js'
  const electron = 'node_modules/electron'
  if (!existsSync(main) || !readFileSync(main, 'utf8').includes('--quit')) return
  const ways = [[process.execPath, '--import', 'tsx', '--import', './tools/shell/alias.ts', main]]
  if (existsSync(`${electron}/path.txt`))
    ways.push([join(electron, 'dist', readFileSync(`${electron}/path.txt`, 'utf8')), '.'])
  for (const [program, ...args] of ways) {
    const ask = () => spawnSync(program, [...args, '--quit'], { stdio: 'ignore', timeout: 10_000 }).status
    if (ask() !== RUNNING) continue
    console.log('Zarqen is running. It ends now, since its packages change; npm start opens it again.')
    for (let tries = 0; ask() === RUNNING; tries++)
      if (tries > 20)
        fail('Zarqen is still running.', 'End it from its icon beside the clock and start again.')
  }
}

/** Who may only read here can open what another user has built, and install nothing. */
function mayWrite() {
  try {
    accessSync('.', constants.W_OK)
    return true
  } catch {
    return false
  }
}

/** Whether npm itself was run here: it keeps a record of what it has put there. */
function isInstalled() {
  const packages = file => JSON.parse(readFileSync(file, 'utf8')).packages
  try {
    const there = packages('node_modules/.package-lock.json')
    return Object.entries(packages('package-lock.json')).every(
      ([path, { version, optional }]) => !path || (there[path] ? there[path].version === version : optional),
    )
  } catch {
    return false
  }
}

function install() {
  const [major, minor] = process.versions.node.split('.').map(Number)
  if (major < 20 || (major === 20 && minor < 19))
    fail(`Node ${process.versions.node} is too old.`, 'Install Node 22.12 or newer from nodejs.org.')
  const lock = createHash('sha256').update(readFileSync('package-lock.json')).digest('hex')
  if (existsSync(STAMP) && readFileSync(STAMP, 'utf8') === lock) return
  if (!existsSync(STAMP) && isInstalled()) return writeFileSync(STAMP, lock)
  if (!mayWrite())
    fail(`You may not write in ${process.cwd()}.`, 'Put Zarqen in a folder of your own and start again.')
  endRunning()
  console.log('Installing packages …')
  // on Windows npm is a script, which only a shell can run
  const npm = spawnSync('npm ci --no-audit --no-fund --loglevel=error', {
    stdio: ['ignore', 'inherit', 'inherit'],
    shell: true,
  })
  if (npm.status !== 0)
    fail(
      'The packages could not be installed.',
      'End Zarqen if it is running, check the connection to the npm registry, and start again.',
    )
  writeFileSync(STAMP, lock)
}

// Vite takes the rest for a part of the address.
if (/[#?]/.test(process.cwd()))
  fail(`Zarqen can't be built in ${process.cwd()}.`, 'Put it in a folder without # and ? in its path.')
install()
const { register } = await import('tsx/esm/api')
register()
// For the scripts that a tool forks.
process.execArgv.push('--import', 'tsx')
await import('./cli.ts')
