import { defineConfig } from 'vitest/config'

export default defineConfig({
  test: {
    include: ['{app,main,tools,tests}/**/*.test.ts'],
    globalSetup: 'tests/browser.ts',
    setupFiles: 'tests/stand-in.ts',
    testTimeout: 90_000,
    expect: { poll: { timeout: 15_000 } },
    hookTimeout: 60_000,
  },
})
