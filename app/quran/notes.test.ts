import { expect, test } from 'vitest'
import { store } from '../runtime/store'
import { addToNote } from './notes'

test('a reflection added from elsewhere also joins the draft that will replace the note', () => {
  store.set('notes', { 42: 'saved' })
  store.set('noteDrafts', { 42: 'saved, and more' })
  for (let i = 0; i < 2; i++) addToNote(42, 'added')
  expect([store.get('notes', {}), store.get('noteDrafts', {})]).toEqual([
    { 42: 'saved\n\nadded' },
    { 42: 'saved, and more\n\nadded' },
  ])
})

test('a draft that another window wrote meanwhile stays', () => {
  store.set('noteDrafts', { 42: 'here' })
  addToNote(42, 'added')
  store.set('noteDrafts', { 7: 'there', 42: 'here' })
  addToNote(42, 'more')
  expect(store.get('noteDrafts', {})).toEqual({ 7: 'there', 42: 'here\n\nmore' })
})
