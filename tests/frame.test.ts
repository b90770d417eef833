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
  const page = await open({ view: 'today', errors: /on purpose/ })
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
  const page = await open({ width: 400, errors: /on purpose/ })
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

test.each([
  ['settings', 'settings'],
  ['constructor', 'today'],
  ['%', 'today'],
])('the address #%s opens %s', async (view, first) => {
  const page = await open({ view })
  expect(await page.getAttribute('body', 'data-v')).toBe(first)
})

test('a long title shrinks, down to its floor, and follows the window', async () => {
  const page = await open({ width: 400 })
  await page.evaluate(() => {
    const { VIEWS, show } = window.__S!
    VIEWS.long = { title: () => 'عنوان طويل '.repeat(4), render: () => '' }
    show('long')
  })
  const size = () => page.evaluate(() => getComputedStyle(document.querySelector('#barTitle')!).fontSize)
  await expect.poll(size).toBe('15px')
  await page.setViewportSize({ width: 1280, height: 800 })
  await expect.poll(size).toBe('25px')
})

test('a sheet takes the keyboard, holds it and gives it back; a redraw keeps it', async () => {
  const page = await open()
  await page.evaluate(() => {
    const { VIEWS, show, openSheet } = window.__S!
    const sheet = () => {
      openSheet('<button id="a">a</button><button disabled>-</button><button id="b">b</button>')
      document.querySelector('#b')!.addEventListener('click', sheet)
    }
    VIEWS.keys = {
      render: () => '<button id="again">again</button><button id="opener">open</button>',
      after: () => {
        document.querySelector('#again')!.addEventListener('click', () => show('keys', undefined, false))
        document.querySelector('#opener')!.addEventListener('click', sheet)
      },
    }
    show('keys')
  })
  await page.focus('#again')
  const walk = [
    ['Enter', 'again'],
    ['Tab', 'opener'],
    ['Enter', 'sheet'],
    ['Tab', 'a'],
    ['Tab', 'b'],
    ['Enter', 'b'],
    ['Tab', 'a'],
    ['Shift+Tab', 'b'],
    ['Escape', 'opener'],
  ]
  for (const [i, [key, id]] of walk.entries()) {
    await page.keyboard.press(key)
    expect(await page.evaluate(() => document.activeElement!.id), `step ${i}`).toBe(id)
  }
  expect(await page.isHidden('#sheet')).toBe(true)
})

test('the keyboard keeps its place where the control under it is gone after a redraw', async () => {
  const rem = (id: string) => ({ id, t: id, h: '10:00', on: true })
  const page = await open({ view: 'reminders', store: { myRem: ['a', 'b', 'c'].map(rem), bigq: { s: 2 } } })
  const at = () => page.evaluate(() => ({ ...(document.activeElement as HTMLElement).dataset }))
  const press = async (selector: string) => {
    await page.focus(selector)
    await page.keyboard.press('Enter')
  }
  await press('[data-remdel=b]')
  await expect.poll(at).toEqual({ remon: 'c' })
  await press('[data-remdel=c]')
  await expect.poll(at).toEqual({ remon: 'a' })

  await page.evaluate(() => window.__S!.show('bigq'))
  await page.waitForSelector('[data-sura="3"]')
  await press('[data-sura="3"]')
  await expect.poll(at).toEqual({ sura: '4' })
})

test('a short note starts its time anew, a notice waits for none, a celebration stays', async () => {
  const page = await open({ at: '2026-01-13T10:00', store: { cheerSound: false } })
  await page.evaluate(() => window.__S!.show('settings'))
  await page.clock.pauseAt('2026-01-13T10:05')
  await page.clock.runFor(20_000)
  const notice = (title: string) => page.evaluate(text => !!window.__S!.noteBox(text, ''), title)
  await page.evaluate(() => window.__S!.toast('one'))
  expect([await notice('<b>first'), await notice('second')]).toEqual([true, false])
  await page.evaluate(() => void window.__S!.cheer({ title: 'done' }))
  await page.clock.runFor(1000)
  await page.evaluate(() => window.__S!.toast('two'))
  await page.clock.runFor(2799)
  expect([await page.isVisible('#toast'), await page.textContent('.notebox b')]).toEqual([true, '<b>first'])
  await page.clock.runFor(1)
  expect(await page.isVisible('#toast')).toBe(false)
  await page.clock.runFor(6600)
  expect(await notice('third')).toBe(true)
  await page.keyboard.press('Tab')
  await page.keyboard.press('Enter')
  expect(await page.locator('.cheer').count()).toBe(1)
  await page.clock.runFor(300)
  expect(await page.locator('.cheer').count()).toBe(0)
})
