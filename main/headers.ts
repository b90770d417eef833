/** What the listed services lack for a page whose address is app://, and what they miss in its requests. */
import { session } from 'electron'
import { OVERPASS, SITE } from '../app/runtime/hosts'
import { originsOf, SERVICES } from './policy'

const ALLOW_ORIGIN = 'access-control-allow-origin'

/** A web address that names the app. Until it has a site, one that can never be somebody else's. */
const REFERER = SITE || 'https://zarqen.invalid/'

const only = (origins: string[]) => ({ urls: origins.map(origin => `${origin}/*`) })

export function addHeaders() {
  const { webRequest } = session.defaultSession
  // Without this header a file plays in an audio element, but can't be fetched. Two of them count as none.
  webRequest.onHeadersReceived(only(SERVICES), ({ responseHeaders = {} }, answer) => {
    const others = Object.entries(responseHeaders).filter(([name]) => name.toLowerCase() !== ALLOW_ORIGIN)
    answer({ responseHeaders: { ...Object.fromEntries(others), [ALLOW_ORIGIN]: ['*'] } })
  })
  // The map's search refuses some requests that name no page, and app:// names none.
  webRequest.onBeforeSendHeaders(only(originsOf(OVERPASS)), ({ requestHeaders }, answer) =>
    answer({ requestHeaders: { ...requestHeaders, Referer: REFERER } }),
  )
}
