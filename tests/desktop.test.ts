import { expect, test } from 'vitest'
import { launch } from '../tools/shell/drive'

test('starts with the main window shown and the small one hidden, and quits', async () => {
  const desk = await launch({ at: Date.parse('2026-03-01T12:00:00') })
  const main = await desk.page('kelvar/')
  await desk.advance(10_000)
  expect(await main.run(() => Object.keys(window.desk!))).toEqual(['platform', 'send', 'invoke', 'on'])
  const shown = await desk.run(({ BrowserWindow }) =>
    BrowserWindow.getAllWindows().map(window => [window.webContents.getURL(), window.isVisible()]),
  )
  expect(shown).toEqual([
    ['app://kelvar/', true],
    ['app://kelvar/desk/mini.html', false],
  ])
  expect(await desk.quit()).toBe(0)
})
