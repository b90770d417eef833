import { defineConfig } from 'vitest/config'
import { FIREFOX } from './tools/browser.ts'

export default defineConfig({
  test: {
    // Firefox gives the keys to one window at a time
    fileParallelism: !FIREFOX,
    setupFiles: 'tests/stand-in.ts',
    // A test that runs the start finds nobody there, and never goes outside.
    env: { QURANENC_URL: 'http://127.0.0.1:1/', COMMONS_URL: 'http://127.0.0.1:1/' },
    // what a test sets by `vi.stubEnv`, such as its time zone, ends with it
    unstubEnvs: true,
    testTimeout: 90_000,
    expect: { poll: { timeout: 15_000 } },
    hookTimeout: 60_000,
    projects: [
      { extends: true, test: { name: 'units', include: ['{app,main,tools}/**/*.test.ts'] } },
      // only these need the built app, and a browser
      {
        extends: true,
        test: { name: 'journeys', include: ['tests/**/*.test.ts'], globalSetup: 'tests/browser.ts' },
      },
    ],
  },
})
