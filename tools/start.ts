/** Prepares what is missing and opens the app. */
import { spawn } from 'node:child_process'
import { homedir } from 'node:os'
import { join } from 'node:path'
import { findBrowser } from './browser'
import build from './build'
import { serve } from './serve'

/** The store belongs to the address, so the port stays the same from start to start. */
const PORT = 47_860

const home: Partial<Record<NodeJS.Platform, string>> = {
  darwin: join(homedir(), 'Library/Application Support/Zarqen'),
  win32: join(process.env.APPDATA ?? homedir(), 'Zarqen'),
}
const dataFolder =
  home[process.platform] ?? join(process.env.XDG_CONFIG_HOME ?? join(homedir(), '.config'), 'zarqen')

const hasDisplay = () =>
  process.platform !== 'linux' || !!(process.env.DISPLAY || process.env.WAYLAND_DISPLAY)

export default async function start(args: string[]) {
  await build()
  const { url, server } = await serve('dist/app', PORT).catch(() => serve('dist/app'))
  const browser = findBrowser()
  if (args.includes('--web') || !hasDisplay() || !browser) {
    console.log(`Zarqen is at ${url}  (Ctrl+C ends it)`)
    return
  }
  const window = spawn(
    browser,
    [
      `--app=${url}`,
      `--user-data-dir=${join(dataFolder, 'browser')}`,
      '--window-size=1280,860',
      '--no-first-run',
      '--autoplay-policy=no-user-gesture-required',
      ...(process.getuid?.() === 0 ? ['--no-sandbox'] : []),
    ],
    { stdio: 'ignore' },
  )
  console.log('Zarqen is open. Close its window to end.')
  window.on('exit', () => server.close())
}
