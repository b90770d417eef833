/** Finds an installed Chromium, Chrome or Edge; on Debian as root it can bring one. */
import { spawnSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import type { Page } from 'playwright-core'

const { env, platform } = process

const PLACES: Partial<Record<NodeJS.Platform, string[]>> = {
  darwin: ['Google Chrome', 'Chromium', 'Microsoft Edge'].flatMap(name =>
    ['/Applications', join(env.HOME ?? '', 'Applications')].map(
      at => `${at}/${name}.app/Contents/MacOS/${name}`,
    ),
  ),
  win32: [env.PROGRAMFILES, env['PROGRAMFILES(X86)'], env.LOCALAPPDATA]
    .filter(at => at !== undefined)
    .flatMap(at => [
      `${at}\\Google\\Chrome\\Application\\chrome.exe`,
      `${at}\\Microsoft\\Edge\\Application\\msedge.exe`,
    ]),
}

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'microsoft-edge']

/** The build that has no window: a journey costs half with it. */
const UNSEEN = 'chromium-headless-shell'

const onPath = (names: string[]) =>
  names.flatMap(name => (env.PATH ?? '').split(delimiter).map(at => join(at, name)))

/** The browser's program. CHROMIUM names one outright. */
export function findBrowser({ unseen = false } = {}): string | undefined {
  const names = unseen ? [UNSEEN, ...NAMES] : NAMES
  return [env.CHROMIUM ?? '', ...(PLACES[platform] ?? []), ...onPath(names)].find(
    file => file && existsSync(file),
  )
}

/** Whether the journeys are to run in Firefox. */
export const FIREFOX = env.BROWSER === 'firefox'

/** Playwright itself knows where macOS and Windows keep theirs. */
export const findFirefox = () => onPath(['firefox', 'firefox-esr']).find(existsSync)

/** The browser's program, for a tool that can't do without. */
export function needBrowser(options?: { unseen: boolean }) {
  const found = findBrowser(options)
  if (found) return found
  throw new Error('No Chromium, Chrome or Edge was found. Install one, or name it in CHROMIUM.')
}

export function bringBrowser(): string | undefined {
  const found = findBrowser()
  if (found || platform !== 'linux' || process.getuid?.() !== 0 || !existsSync('/usr/bin/apt-get'))
    return found
  console.log('Installing a browser for the tests …')
  const apt = (...args: string[]) =>
    spawnSync('apt-get', args, {
      stdio: ['ignore', 'ignore', 'inherit'],
      env: { ...env, DEBIAN_FRONTEND: 'noninteractive' },
    })
  apt('update', '-qq')
  apt('install', '-y', '-qq', 'chromium')
  // an older Debian lacks it, and does without
  apt('install', '-y', '-qq', UNSEEN)
  return findBrowser()
}

/** Gives a page its store before it opens: past the welcome, with no message of the day, and with these records. */
export const furnish = (page: Page, records: object = {}) =>
  page.addInitScript(
    all => {
      for (const [key, value] of Object.entries(all))
        localStorage.setItem(`app4:${key}`, JSON.stringify(value))
    },
    { onbDone4: true, tourDone: true, dmOn: false, ...records },
  )
