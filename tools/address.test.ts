import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { createServer, type Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterAll, expect, test } from 'vitest'
import { servePage } from './address'

const folder = mkdtempSync(join(tmpdir(), 'zarqen-address-'))
const root = join(folder, 'app')
mkdirSync(root)
writeFileSync(join(root, 'index.html'), '<title>زرقين</title>')
afterAll(() => rmSync(folder, { recursive: true }))

const stranger = async (port = 0) => {
  const server = createServer((_, answer) => answer.end('<title>other</title>'))
  await new Promise<void>(done => server.listen(port, '127.0.0.1', done))
  return server
}
const portOf = (server: Server) => (server.address() as AddressInfo).port
const end = (server: Server) => new Promise(done => server.close(done).closeAllConnections())

test('a second start finds the first, and beside a stranger no store is taken for another', async () => {
  const free = [await stranger(), await stranger()]
  const ports = free.map(portOf)
  const [first, second] = ports.map(port => `http://127.0.0.1:${port}/`)
  const start = () => servePage(root, ports, join(folder, 'kept/port'))

  // another program holds the first port
  await end(free[1])
  expect(await start()).toEqual({ url: second })
  expect(await start()).toEqual({ url: second, running: true })
  // it has ended since; the store stays where it was
  await end(free[0])
  expect(await start()).toEqual({ url: second, running: true })

  writeFileSync(join(folder, 'kept/port'), String(ports[0]))
  const other = await stranger(ports[0])
  expect(await start()).toEqual({ url: second, running: true, instead: first })
  await end(other)
})
