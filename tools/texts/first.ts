/** The code that the main page starts with: all that is imported from there, and not brought later. */
import { existsSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { parseSync } from 'vite'

export function firstCode(file = join('app', 'main.ts'), found = new Set([join('app', 'index.html')])) {
  if (found.has(file)) return found
  found.add(file)
  for (const { moduleRequest, entries } of parseSync(file, readFileSync(file, 'utf8')).module.staticImports) {
    const path = join(dirname(file), moduleRequest.value)
    const code = [`${path}.ts`, join(path, 'index.ts')].find(existsSync)
    const runs = !entries.length || entries.some(entry => !entry.isType)
    if (code && runs && moduleRequest.value.startsWith('.')) firstCode(code, found)
  }
  return found
}
