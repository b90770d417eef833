/**
 * The program for macOS and Windows, one folder each in release/, ready to be signed and put into an installer.
 * npm run package -- --zips=FOLDER takes Electron's archives from there and downloads nothing.
 */
import { cpSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import sharp from 'sharp'
import build from './build'
import { notFetched } from './data'
import { proxy } from './electron'
import { secure } from './fuses'

const STAGE = '.cache/package'

const TARGETS = [
  { platform: 'darwin', arch: 'arm64' },
  { platform: 'darwin', arch: 'x64' },
  { platform: 'win32', arch: 'x64' },
] as const

/** What macOS shows when it asks the user's leave. */
const REASONS = {
  Microphone: 'يستمع زرقين إلى تلاوتك ليتابع حفظك.',
  Location: 'يحسب زرقين مواقيت الصلاة واتجاه القبلة من موقعك.',
  LocationWhenInUse: 'يحسب زرقين مواقيت الصلاة واتجاه القبلة من موقعك.',
  AppleEvents: 'يوقف زرقين مشغّلات الصوت عند الأذان.',
}

const read = (file: string) => JSON.parse(readFileSync(file, 'utf8'))
const picture = (size: number) => sharp('assets/icon.png').resize(size).png().toBuffer()

/** The icon of macOS: named blocks, each with its length, inside one more. */
async function icns() {
  const block = (name: string, body: Buffer) => {
    const head = Buffer.from(name.padEnd(8))
    head.writeUInt32BE(8 + body.length, 4)
    return Buffer.concat([head, body])
  }
  const sizes = Object.entries({ ic11: 32, ic12: 64, ic07: 128, ic08: 256, ic09: 512, ic10: 1024 })
  const blocks = await Promise.all(sizes.map(async ([name, size]) => block(name, await picture(size))))
  return block('icns', Buffer.concat(blocks))
}

/** The icon of Windows: a table of sizes and places, then the pictures. */
async function ico() {
  const sizes = [16, 24, 32, 48, 64, 256]
  const pictures = await Promise.all(sizes.map(picture))
  let place = 6 + 16 * sizes.length
  const rows = sizes.map((size, i) => {
    const row = Buffer.from([size % 256, size % 256, 0, 0, 1, 0, 32, 0, ...Array(8).fill(0)])
    row.writeUInt32LE(pictures[i].length, 8)
    row.writeUInt32LE(place, 12)
    place += pictures[i].length
    return row
  })
  return Buffer.concat([Buffer.from([0, 0, 1, 0, sizes.length, 0]), ...rows, ...pictures])
}

/** All is bundled: the program is dist/ and a record that names its main script. */
async function stage() {
  const { name, version, description, type, main } = read('package.json')
  const record = { name, productName: 'Zarqen', author: 'Zarqen', version, description, type, main }
  rmSync(STAGE, { recursive: true, force: true })
  mkdirSync(`${STAGE}/program`, { recursive: true })
  cpSync('dist', `${STAGE}/program/dist`, { recursive: true })
  writeFileSync(`${STAGE}/program/package.json`, JSON.stringify(record, null, 2))
  writeFileSync(`${STAGE}/icon.icns`, await icns())
  writeFileSync(`${STAGE}/icon.ico`, await ico())
}

export default async function pack(args: string[]) {
  const electronZipDir = args.find(arg => arg.startsWith('--zips='))?.slice('--zips='.length)
  const electronVersion = read('node_modules/electron/package.json').version
  await build()
  const lacks = notFetched()
  if (lacks) console.log(`These programs will lack: ${lacks}. npm run data fetches them.`)
  await stage()
  Object.assign(process.env, proxy())
  await import(new URL('fetch/tell.js', import.meta.url).href)
  const { packager } = await import('@electron/packager')
  for (const target of TARGETS) {
    const folders = await packager({
      ...target,
      electronVersion,
      electronZipDir,
      dir: `${STAGE}/program`,
      icon: `${STAGE}/icon`,
      out: 'release',
      overwrite: true,
      prune: false,
      // The pages' files are read in slices; from an archive each would first be copied out whole.
      asar: false,
      asarIntegrityDigest: false,
      appBundleId: 'com.zarqen.desktop',
      appCategoryType: 'public.app-category.lifestyle',
      usageDescription: REASONS,
    })
    for (const folder of folders) {
      secure(folder, 'Zarqen', target.platform === 'darwin')
      console.log(folder)
    }
  }
  // Both have one folder for their data, and with it one lock.
  console.log('Before you try one, end the Zarqen that runs from the sources: it would only come forward.')
}
