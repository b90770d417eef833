/** Asks the maker's manifest whether there is a newer version. */
import { app, net } from 'electron'
import { DAY } from '../app/desk/next'
import { DOWNLOADS, MANIFEST } from '../app/runtime/hosts'
import { isText, text } from './forms'
import { refreshMini } from './mini'
import { IS_MAC, openWeb } from './page'
import { calling, live, S, save } from './state'
import { showToast } from './toast'

type Release = { version?: string; url?: string; arm64?: string; x64?: string }
type Manifest = { mac?: Release; win?: Release; notes?: string; page?: string }

const { env } = process

export function newer(a: string, b: string) {
  const numbers = (version: string) => version.split('.').map(piece => Number(piece) || 0)
  const [left, right] = [numbers(a), numbers(b)]
  for (const i of [0, 1, 2]) {
    const more = (left[i] ?? 0) - (right[i] ?? 0)
    if (more) return more > 0
  }
  return false
}

/** What comes from there is a program that the user will run: nobody on the way may change it. */
const isSafe = (url: unknown) => isText(url) && /^https:\/\//i.test(url)

function download(release: Release, page?: string) {
  const apple = process.arch === 'arm64' || app.runningUnderARM64Translation
  const own = IS_MAC ? [apple ? release.arm64 : release.x64, release.url] : [release.url]
  return [...own, page, DOWNLOADS].find(isSafe)
}

async function ask(address: string): Promise<Manifest | undefined> {
  try {
    const url = `${address}${address.includes('?') ? '&' : '?'}t=${Date.now()}`
    const response = await net.fetch(url, { cache: 'no-store' })
    return response.ok ? ((await response.json()) ?? {}) : undefined
  } catch {
    return undefined
  }
}

export async function checkUpdate() {
  const address = env.ZARQEN_UPDATE_URL || MANIFEST
  const manifest = isSafe(address) && (await ask(address))
  if (!manifest) return
  const release = manifest[IS_MAC ? 'mac' : 'win']
  const v = text(release?.version)
  const url = release && download(release, manifest.page)
  const found = v && url && newer(v, env.ZARQEN_FAKEVER || app.getVersion())
  live.upd = found ? { v, url, notes: text(manifest.notes), page: text(manifest.page) || null } : null
  refreshMini()
  if (live.upd) announce(live.upd.v, live.upd.notes)
}

/** Tells of a newer version once, and again every three days while the older one stays. */
function announce(v: string, notes: string) {
  const told = S.updTold
  if (live.pause || calling() || (told?.v === v && Date.now() - told.at <= 3 * DAY)) return
  showToast({
    kind: 'update',
    title: 'نسخة جديدة من زرقين',
    text: notes || 'نزّلها وثبّتها فوق نسختك، وتبقى إعداداتك كما هي',
  })
  S.updTold = { v, at: Date.now() }
  save()
}

export function getUpdate() {
  if (live.upd) openWeb(live.upd.url)
}
