/** What the journeys through the settings share. */
import type { Page } from 'playwright-core'

/** Opens the group of this Arabic title, and waits until that is remembered. */
export async function unfold(page: Page, title: string) {
  await page.click(`[data-title="${title}"] > summary`)
  await page.waitForFunction(t => localStorage['app4:setOpen']?.includes(t), title)
}

/** Does what makes the page load again, and waits for the new one. */
export async function reloadBy(page: Page, act: () => Promise<unknown>) {
  await Promise.all([page.waitForEvent('load'), act()])
  await page.waitForSelector('body[data-v]')
}
