import { expect, test } from 'vitest'
import { SM_PR, steps } from './salahmode'

/** F: al-Fatihah with more · f: alone · m: middle sitting · e: last sitting and salam */
test.each([
  ['الفجر', 'F Fe'],
  ['الظهر', 'F Fm f fe'],
  ['المغرب', 'F Fm fe'],
  ['سنة أو نافلة', 'F Fe'],
  ['الوتر', 'Fe'],
])('the rakahs of %s', (name, course) => {
  const total = SM_PR.find(([n]) => n === name)![1]
  const told = Array.from({ length: total }, (_, i) => {
    const { list, sit } = steps(i + 1, total)
    const recite = list[0].includes('تيسّر') ? 'F' : 'f'
    return recite + (sit.includes('الأوسط') ? 'm' : sit.includes('السلام') ? 'e' : '')
  })
  expect(told.join(' ')).toBe(course)
})
