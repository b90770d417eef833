import { execFile } from 'node:child_process'
import { expect, onTestFinished, test, vi } from 'vitest'
import { hushAll } from './hush'

vi.mock('node:child_process', () => ({ execFile: vi.fn() }))
vi.mock('./window', () => ({ win: undefined }))

test("on Windows a hidden PowerShell pauses the others, and one that hangs can't hold the adhan back", async () => {
  const { platform } = process
  Object.defineProperty(process, 'platform', { value: 'win32' })
  onTestFinished(() => void Object.defineProperty(process, 'platform', { value: platform }))
  vi.useFakeTimers()
  const ended = vi.fn()
  void hushAll().then(ended)
  const [file, args, options] = vi.mocked(execFile).mock.lastCall!
  expect([file, args!.at(-2), options]).toEqual([
    'powershell.exe',
    '-EncodedCommand',
    { windowsHide: true, timeout: 7000 },
  ])
  expect(Buffer.from(args!.at(-1)!, 'base64').toString('utf16le')).toMatch(/zarqen\|electron.*TryPauseAsync/s)
  await vi.advanceTimersByTimeAsync(7499)
  expect(ended).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(1)
  expect(ended).toHaveBeenCalled()
})
