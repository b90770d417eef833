import { expect, test } from 'vitest'
import { own, row, rowButton, segment, toggle } from './controls'

const HOSTILE = '"><img src=x>'

test.each([
  ['a value', segment('k', '', [[HOSTILE, 'name']])],
  ['a label', toggle(HOSTILE, true, {})],
  ['an attribute', rowButton({ title: 'title' }, { 'data-arg': HOSTILE })],
  ['a class', row({ title: 'title' }, { class: HOSTILE })],
  ["the user's words", row({ title: own(HOSTILE) })],
])('%s stays text', (_, markup) => {
  expect(markup).toContain('&quot;&gt;&lt;img')
  expect(markup).not.toContain('<img')
})
