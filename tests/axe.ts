/** What axe-core finds in the view on show, but for its false alarms. */
import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import type { Page } from 'playwright-core'

const SOURCE = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8')

const TAGS = ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa', 'best-practice']

/** The rule, where it errs, and why it does. */
const FALSE_ALARMS: [rule: string, at: string, why: string][] = [
  ['label-content-name-mismatch', '.step', '"A−" is a drawing of what its name says'],
  ['label-content-name-mismatch', '#tzRing, #gardenGo', 'the phrase on it is its description'],
  ['color-contrast', '.outside', 'the words around a recited passage are faint on purpose'],
]

export async function axe(page: Page): Promise<string[]> {
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(SOURCE)
  return page.evaluate(
    async ([tags, alarms]) => {
      // biome-ignore lint/suspicious/noExplicitAny: it brings its types only to those who import it
      const { run } = (window as any).axe
      const found = await run('#main', { runOnly: tags, resultTypes: ['violations'], preload: false })
      type Violation = { id: string; nodes: { target: string[]; html: string }[] }
      return (found.violations as Violation[]).flatMap(({ id, nodes }) =>
        nodes
          .filter(({ target }) => {
            const at = document.querySelector(target[0])
            return !alarms.some(([rule, where]) => rule === id && at?.matches(where))
          })
          .map(({ html }) => `${id}: ${html.slice(0, 120)}`),
      )
    },
    [TAGS, FALSE_ALARMS] as const,
  )
}
