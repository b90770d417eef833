/** node --import tsx --import ./tools/shell/alias.ts dist/main.js: the release's main script over this shell. */
import { register } from 'node:module'

const electron = new URL('electron.ts', import.meta.url).href
const hook = `export const resolve = (name, context, next) =>
  next(name === 'electron' ? ${JSON.stringify(electron)} : name, context)`
register(`data:text/javascript,${encodeURIComponent(hook)}`)
