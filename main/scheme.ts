/** The app's own address, app://kelvar/, behind which the app's folder lies. */
import { protocol } from 'electron'
import { ROOT } from './page'
import { answer } from './serve'

/** To be called before the app is ready. */
export function registerScheme() {
  const privileges = {
    standard: true,
    secure: true,
    supportFetchAPI: true,
    stream: true,
    corsEnabled: true,
    codeCache: true,
  }
  protocol.registerSchemesAsPrivileged([{ scheme: 'app', privileges }])
}

const isPage = (url: string) => /(\/|\.html)$/.test(new URL(url).pathname)

/** A page that isn't there fails to load, which its window hears: a text in its place would cover the screen. */
export function serveScheme() {
  protocol.handle('app', async request => {
    const given = await answer(ROOT, request)
    return given.status === 404 && isPage(request.url) ? Response.error() : given
  })
}
