/** The outside world for one test: every host, by its real name, answered on loopback. */
import { generateKeyPairSync, sign } from 'node:crypto'
import { once } from 'node:events'
import * as http from 'node:http'
import * as https from 'node:https'
import { type AddressInfo, connect } from 'node:net'
import { onTestFinished } from 'vitest'

/** One value of DER: its tag, its length, its parts. */
function der(tag: number, ...parts: Buffer[]) {
  const body = Buffer.concat(parts)
  const { length } = body
  const size = length < 128 ? [length] : length < 256 ? [0x81, length] : [0x82, length >> 8, length & 255]
  return Buffer.concat([Buffer.from([tag, ...size]), body])
}

/** The least certificate that a browser can read; it is told to trust any. */
function selfSigned() {
  const { publicKey, privateKey } = generateKeyPairSync('ec', { namedCurve: 'P-256' })
  const hex = (text: string) => Buffer.from(text, 'hex')
  const list = (...parts: Buffer[]) => der(0x30, ...parts)
  const ecdsaWithSha256 = list(der(6, hex('2a8648ce3d040302')))
  const name = list(der(0x31, list(der(6, hex('550403')), der(12, Buffer.from('outside')))))
  const valid = list(...['200101000000Z', '491231000000Z'].map(time => der(23, Buffer.from(time))))
  const key = publicKey.export({ type: 'spki', format: 'der' })
  const signed = list(der(2, hex('01')), ecdsaWithSha256, name, valid, name, key)
  const whole = list(signed, ecdsaWithSha256, der(3, hex('00'), sign('sha256', signed, privateKey)))
  return {
    key: privateKey.export({ type: 'pkcs8', format: 'pem' }),
    cert: `-----BEGIN CERTIFICATE-----\n${whole.toString('base64')}\n-----END CERTIFICATE-----`,
  }
}

async function portOf(server: http.Server) {
  onTestFinished(() => server.close().closeAllConnections())
  await once(server.listen(0, '127.0.0.1'), 'listening')
  return (server.address() as AddressInfo).port
}

/** The same for `open`, whose browser is shared: its page goes outside through a proxy. */
export async function proxied(answer: http.RequestListener) {
  const secure = await portOf(https.createServer(selfSigned(), answer))
  const proxy = http.createServer(answer).on('connect', (_, page) => {
    const host = connect(secure, '127.0.0.1', () => page.write('HTTP/1.1 200 OK\r\n\r\n'))
    page.pipe(host).pipe(page)
    page.on('error', () => host.destroy())
    host.on('error', () => page.destroy())
  })
  return {
    proxy: { server: `127.0.0.1:${await portOf(proxy)}`, bypass: '127.0.0.1,localhost' },
    ignoreHTTPSErrors: true,
  }
}

/** Gives the `system` for `openDesk`. */
export async function outside(answer: http.RequestListener) {
  const plain = await portOf(http.createServer(answer))
  const secure = await portOf(https.createServer(selfSigned(), answer))
  return { outside: { 80: plain, 443: secure }, switches: ['--ignore-certificate-errors'] }
}
