/** One browser and one server for all journeys of a run. */
import { chromium } from 'playwright-core'
import type { TestProject } from 'vitest/node'
import { FIREFOX, needBrowser } from '../tools/browser'
import build from '../tools/build'
import { serve } from '../tools/serve'
import { launchFirefox } from './firefox'

declare module 'vitest' {
  export interface ProvidedContext {
    browser: string
    url: string
  }
}

/**
 * The address bar's own pages double what a new window costs. This list takes the place of Playwright's, so it repeats
 * from that.
 */
const OFF = [
  ...[
    'WebUIOmniboxPopup',
    'WebUIOmniboxAimPopup',
    'AimEnabled',
    'LensOverlay',
    'OptimizationHints',
    'MediaRouter',
  ],
  ...[
    'AvoidUnnecessaryBeforeUnloadCheckSync',
    'DestroyProfileOnBrowserClose',
    'HttpsUpgrades',
    'PaintHolding',
  ],
]

const launchChromium = () =>
  chromium.launchServer({
    executablePath: needBrowser({ unseen: true }),
    args: [
      `--disable-features=${OFF.join()}`,
      '--autoplay-policy=no-user-gesture-required',
      // screens ask their services unbidden: in a journey nobody is there, unless it says who
      '--host-resolver-rules=MAP * ~NOTFOUND , EXCLUDE 127.0.0.1 , EXCLUDE localhost',
    ],
  })

export default async function setup(project: TestProject) {
  await build()
  const { url, server } = await serve('dist/app')
  const browser = await (FIREFOX ? launchFirefox() : launchChromium())
  project.provide('browser', browser.wsEndpoint())
  project.provide('url', url)
  return async () => {
    await browser.close()
    server.close()
  }
}
