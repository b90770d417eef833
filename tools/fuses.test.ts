import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, onTestFinished, test } from 'vitest'
import { turnOff } from './fuses'

const switches = (states: string, version = '\x01') =>
  `dL7pKGdnNz796PbbjQWNKmHXBZaB9tsX${version}${String.fromCharCode(states.length)}${states}`

test('three switches go off, for each processor, and nothing else of the program changes', () => {
  const folder = mkdtempSync(join(tmpdir(), 'zarqen-fuses-'))
  onTestFinished(() => rmSync(folder, { recursive: true }))
  const file = join(folder, 'program')
  const off = (program: string) => {
    writeFileSync(file, program, 'latin1')
    turnOff(file)
    return readFileSync(file, 'latin1')
  }
  expect(off(`a1${switches('10111r11')}\xff1${switches('1111')}1`)).toBe(
    `a1${switches('00001r11')}\xff1${switches('0100')}1`,
  )
  for (const other of ['no switches', switches('11111', '\x02'), switches('11')])
    expect(() => off(other)).toThrow('switches')
})
