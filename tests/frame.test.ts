import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { open } from './open'

/** Views to walk through, registered beside the app's own. */
const withViews = async (page: Page) => {
  await page.evaluate(() => {
    const { VIEWS, afterHook } = window.__S!
    for (const name of ['one', 'two'])
      VIEWS[name] = {
        title: () => `منظر ${name}`,
        render: () => `<p>${name}</p><div style="height:3000px"></div>`,
      }
    VIEWS.broken = {
      render: () => {
        throw new Error('on purpose')
      },
    }
    const ran: string[] = []
    afterHook('one', () => {
      throw new Error('on purpose')
    })
    afterHook('one', () => ran.push('second'))
    Object.assign(window, { ran })
  })
  return {
    show: (key: string) => page.evaluate(k => window.__S!.show(k), key),
    state: () =>
      page.evaluate(() => {
        const sheet = document.querySelector<HTMLElement>('#sheet')!.hidden ? '' : '+sheet'
        return document.body.dataset.v + sheet
      }),
  }
}

test('the way back, by the bar and by the platform key', async () => {
  const page = await open({ view: 'today' })
  const { show, state } = await withViews(page)
  const sheet = () => page.evaluate(() => window.__S!.openSheet('<p>sheet</p>'))
  const steps: [what: () => unknown, then: string][] = [
    [() => show('one'), 'one'],
    [() => show('two'), 'two'],
    [() => page.click('#barBack'), 'one'],
    [() => show('two'), 'two'],
    [sheet, 'two+sheet'],
    [() => page.goBack(), 'two'],
    [() => page.goBack(), 'one'],
    [() => page.goBack(), 'today'],
    [sheet, 'today+sheet'],
    [() => page.click('#scrim', { position: { x: 5, y: 5 } }), 'today'],
    [() => show('settings'), 'settings'],
    [() => show('constructor'), 'settings'],
    [() => page.click('[data-tab="today"]'), 'today'],
  ]
  for (const [i, [what, then]] of steps.entries()) {
    await what()
    await expect.poll(state, { message: `step ${i}` }).toBe(then)
  }
  expect(await page.isHidden('#barBack')).toBe(true)
})

test('scroll comes back with the view, and a failing view or step can be left', async () => {
  const page = await open({ width: 400 })
  const { show } = await withViews(page)
  await show('one')
  await page.evaluate(() => scrollTo(0, 900))
  await show('two')
  expect(await page.evaluate(() => scrollY)).toBe(0)
  await page.click('#barBack')
  await expect.poll(() => page.evaluate(() => scrollY)).toBe(900)
  expect(await page.evaluate(() => (window as unknown as { ran: string[] }).ran)).toEqual([
    'second',
    'second',
  ])
  await show('broken')
  expect(await page.textContent('#main')).toBe('')
  await page.click('#barBack')
  expect(await page.textContent('#main p')).toBe('one')
})

test('the look is kept, and the night button leaves the automatic mode', async () => {
  const page = await open({
    store: { theme3: { mode: 'auto', accent: 'pine' } },
    colorScheme: 'dark',
    view: 'settings',
  })
  const classes = () => page.evaluate(() => document.documentElement.className)
  expect(await classes()).toContain('dark')
  await page.click('#barNight')
  expect(await classes()).not.toContain('dark')
  await page.click('.fold:has([data-appearance]) summary')
  await page.click('[data-mode=black]')
  expect(await page.getAttribute('[data-mode=black]', 'aria-pressed')).toBe('true')
  await page.reload()
  await page.waitForSelector('body[data-v]')
  expect(await classes()).toContain('black')
  expect(await page.evaluate(() => localStorage['app4:theme3'])).toContain('"accent":"zarqen"')
})

test('the tabs stand in a rail from 900 px on', async () => {
  const page = await open({ width: 900 })
  const rail = () =>
    page.evaluate(() => document.querySelector('nav.tabs')!.getBoundingClientRect().height > 500)
  expect(await rail()).toBe(true)
  await page.setViewportSize({ width: 899, height: 800 })
  await expect.poll(rail).toBe(false)
})
