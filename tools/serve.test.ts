import { get } from 'node:http'
import { expect, onTestFinished, test } from 'vitest'
import { serve } from './serve'

const FOREIGN = { 'sec-fetch-site': 'cross-site', 'sec-fetch-mode': 'no-cors' }
const LINK = { 'sec-fetch-site': 'cross-site', 'sec-fetch-mode': 'navigate', 'sec-fetch-user': '?1' }

test('only its own pages, and who calls it himself, get an answer', async () => {
  const { url, server } = await serve('assets')
  onTestFinished(() => void server.close())
  const ask = (headers: Record<string, string>) =>
    new Promise(done =>
      get(`${url}icon.png`, { headers }, ({ statusCode, headers }) =>
        done([statusCode, headers['cross-origin-resource-policy']]),
      ).on('error', () => done('no answer')),
    )
  const welcome = [200, 'same-origin']
  const cases: [Record<string, string>, unknown][] = [
    [{}, welcome],
    [{ 'sec-fetch-site': 'same-origin' }, welcome],
    [{ ...LINK, 'sec-fetch-dest': 'document' }, welcome],
    [{ ...LINK, 'sec-fetch-dest': 'iframe' }, 'no answer'],
    [{ ...FOREIGN, 'sec-fetch-dest': 'image' }, 'no answer'],
    [{ ...FOREIGN, 'sec-fetch-site': 'same-site' }, 'no answer'],
    [{ host: 'zarqen.attacker.test' }, 'no answer'],
  ]
  for (const [headers, answer] of cases) expect([headers, await ask(headers)]).toEqual([headers, answer])
})
