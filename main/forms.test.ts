import { expect, test } from 'vitest'
import { changeOf, modes, settingsPanel } from '../app/desk/settings'
import type { MiniState } from '../bridge/messages'
import { settingsIn } from './forms'

test('every choice that the small window offers is taken as it is meant', () => {
  const markup = modes() + settingsPanel({ platform: 'win32', set: {} } as MiniState)
  const presses = [...markup.matchAll(/data-set="(\w+)" data-value="(\w+)"/g)].map(([, set, value]) => {
    const change = changeOf({ dataset: { set, value } } as unknown as HTMLElement)
    expect(settingsIn(change)).toEqual(change)
    return `${Object.entries(change)}` === `${set},${value}`
  })
  expect(presses.length).toBeGreaterThan(10)
  expect(presses).not.toContain(false)
})
