import { once } from 'node:events'
import { createServer, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { expect, onTestFinished, test, vi } from 'vitest'
import { dlBytes, dlOnce } from './download'
import { ASR_SIZE } from './files'

async function host(answer: (response: ServerResponse) => void) {
  const server = createServer((_, response) => answer(response)).listen(0, '127.0.0.1')
  onTestFinished(() => server.close().closeAllConnections())
  await once(server, 'listening')
  return `http://127.0.0.1:${(server.address() as AddressInfo).port}/model`
}

test.each<[string, (response: ServerResponse) => void]>([
  ['is not found', response => response.writeHead(404).end()],
  [
    'is a page',
    response => response.writeHead(200, { 'content-type': 'text/HTML' }).end(Buffer.alloc(ASR_SIZE)),
  ],
  ['has no length and is something else', response => response.writeHead(200).end(Buffer.alloc(2_000_000))],
  [
    'ends early',
    response =>
      response.writeHead(200, { 'content-length': ASR_SIZE }).write('half', () => response.destroy()),
  ],
])('a download that %s fails', async (_, answer) => {
  await expect(dlBytes(await host(answer), () => {})).rejects.toThrow()
})

test('a slow download goes on, and one that is silent for 25 s is given up', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  onTestFinished(() => void vi.useRealTimers())
  let line: ServerResponse
  const address = await host(response => (line = response).write('a'))
  const got: number[] = []
  const download = dlOnce(address, count => {
    got.push(count)
    vi.advanceTimersByTime(count < 3 ? 24_000 : 25_000)
    if (count < 3) line.write('a')
  })
  await expect(download).rejects.toThrow('stalled')
  expect(got).toEqual([1, 2, 3])
})
