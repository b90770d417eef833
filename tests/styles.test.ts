/** Style sheets apply in the order of the user's visits, so none that comes late may reach beyond its screen. */
import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { expect, test } from 'vitest'

const read = (file: string) => readFileSync(file, 'utf8')
const all = (text: string, pattern: RegExp) => [...text.matchAll(pattern)].map(found => found[1])
const twice = (names: string[]) => names.filter((name, i) => names.indexOf(name) !== i)

/** The file, and all that comes with it at once. */
function reach(file: string, seen = new Set<string>()) {
  if (seen.has(file)) return seen
  seen.add(file)
  if (!file.endsWith('.ts')) return seen
  for (const name of all(read(file), /^(?:import|export) (?!type )(?:[^'=]*? from )?'(\.[^']+)'/gm)) {
    const path = join(dirname(file), name)
    reach([`${path}.ts`, join(path, 'index.ts')].find(existsSync) ?? path, seen)
  }
  return seen
}

/** The heads of each rule: its own, after those that it lies in. */
function rulesOf(sheet: string) {
  const rules: string[][] = []
  const heads = ['']
  for (const sign of read(sheet).replace(/\/\*.*?\*\//gs, '')) {
    if (sign === '{') {
      rules.push(heads.map(head => head.trim()))
      heads.push('')
    } else if (sign === '}') heads.splice(-2, 2, '')
    else if (sign === ';') heads.splice(-1, 1, '')
    else heads.push(heads.pop() + sign)
  }
  return rules
}

const files = readdirSync('app', { recursive: true, encoding: 'utf8' })
  .filter(file => !/^(desk|public|layers)\b|\.test\.ts$/.test(file))
  .map(file => join('app', file))
const scripts = files.filter(file => file.endsWith('.ts'))
const sheets = files.filter(file => file.endsWith('.css'))
const start = reach(join('app', 'main.ts'))
const late = sheets.filter(sheet => !start.has(sheet))
/** What only gives something its name reaches nowhere. */
const rootsOf = (sheet: string) =>
  rulesOf(sheet)
    .filter(heads => heads.length === 1 && !/^@(keyframes|font-face|position-try)/.test(heads[0]))
    .flat()
const keyframesOf = (sheet: string) => all(read(sheet), /@keyframes ([\w-]+)/g)

test('a sheet that loads on demand nests under one root of its own', () => {
  expect(late.length).toBeGreaterThan(0)
  for (const sheet of late)
    expect(rootsOf(sheet), sheet).toEqual([expect.stringMatching(/^:where\(\.[\w-]+\)$/)])
  expect(twice(late.flatMap(rootsOf))).toEqual([])
})

test('what lies around a root is written before its `&`, or the rule would match nothing', () => {
  const around = /^ +((?::root|#(?:main|sheet|reader|onb)|\.(?:en|dark|black|desk|big))(?![\w-])[^&\n]*)$/gm
  for (const sheet of late) expect(all(read(sheet), around), sheet).toEqual([])
})

test('a screen that names a root brings its sheet, and every root is named', () => {
  const named = (script: string) =>
    all(read(script), /'((?:in-[\w-]+ ?)+)'/g).flatMap(roots =>
      roots.split(' ').map(root => `:where(.${root})`),
    )
  for (const script of scripts.filter(script => named(script).length)) {
    const has = reach(script)
    const brought = late.filter(sheet => has.has(sheet)).flatMap(rootsOf)
    expect(brought, script).toEqual(expect.arrayContaining(named(script)))
  }
  const roots = late.flatMap(rootsOf).filter(root => root.includes('.in-'))
  expect(new Set(scripts.flatMap(named))).toEqual(new Set(roots))
})

test("keyframes have one name each, and a sheet plays only its own and the start's", () => {
  expect(twice(sheets.flatMap(keyframesOf))).toEqual([])
  const shared = sheets.filter(sheet => start.has(sheet)).flatMap(keyframesOf)
  for (const sheet of sheets)
    for (const played of all(read(sheet), /animation(?:-name)?: ([a-z][\w-]*)/g))
      expect(['none', ...shared, ...keyframesOf(sheet)], sheet).toContain(played)
})

/** A selector without brackets: each `:has()` is `HAS`, and `:is()` what it names. */
function flat(selector: string): string {
  const flatter = selector.replace(/:([\w-]+)\(([^()]*)\)/g, (_, name, inner) => {
    if (name === 'has' || inner.includes('HAS')) return 'HAS'
    return /^(is|where)$/.test(name) ? inner.replaceAll(',', '') : `:${name}`
  })
  return flatter === selector ? selector : flat(flatter)
}

test('what is styled after a `:has()` has a name, or each change on the page would style all of it anew', () => {
  for (const sheet of sheets)
    for (const heads of rulesOf(sheet)) {
      const around = flat(heads.slice(0, -1).join(' '))
      // only who needs high contrast has these
      if (around.includes('forced-colors')) continue
      for (const last of flat(heads.at(-1)!).split(','))
        expect(`${around} ${last.trim()}`, sheet).not.toMatch(/HAS.* (\*|:[\w-]+)+$/)
    }
})
