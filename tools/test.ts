/** Types, style, units and journeys; the last line counts them. */
import { spawnSync } from 'node:child_process'
import { createVitest } from 'vitest/node'
import { bringBrowser } from './browser'
import { makeData } from './data'

function check(name: string, command: string, ...args: string[]) {
  const ended = spawnSync(process.execPath, [`node_modules/${command}`, ...args], { stdio: 'inherit' })
  console.log(`${ended.status === 0 ? '✓' : '✗'} ${name}`)
  return ended.status === 0
}

export default async function test(filters: string[]) {
  bringBrowser()
  await makeData()
  const checks = filters.length
    ? []
    : [
        check('types', 'typescript/bin/tsc', '--noEmit'),
        check('style', '@biomejs/biome/bin/biome', 'check', '--error-on-warnings', '--max-diagnostics=40'),
      ]
  const vitest = await createVitest('test', { watch: false, passWithNoTests: false })
  await vitest.start(filters)
  const states = vitest.state
    .getTestModules()
    .flatMap(module => [
      ...[...module.children.allTests()].map(one => one.result().state),
      ...(module.errors().length ? ['failed' as const] : []),
    ])
  const errors = vitest.state.getUnhandledErrors().length
  await vitest.close()
  const passed = [...states.filter(s => s === 'passed'), ...checks.filter(ok => ok)].length
  const failed = states.filter(s => s === 'failed').length + checks.filter(ok => !ok).length + errors
  console.log(`${passed} passed, ${failed} failed`)
  return failed || !passed ? 1 : 0
}
