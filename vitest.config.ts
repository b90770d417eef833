import { defineConfig } from 'vitest/config'

export default defineConfig({
  test: {
    include: ['{app,main,tools,tests}/**/*.test.ts'],
    globalSetup: 'tests/browser.ts',
    setupFiles: 'tests/stand-in.ts',
    // A test that runs the start finds nobody there, and never goes outside.
    env: { QURANENC_URL: 'http://127.0.0.1:1/', COMMONS_URL: 'http://127.0.0.1:1/' },
    testTimeout: 90_000,
    expect: { poll: { timeout: 15_000 } },
    hookTimeout: 60_000,
  },
})
