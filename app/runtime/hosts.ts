/** Every outside service that the app asks or links to. Pages can reach no other: see main/policy.ts. */

/** The maker's manifest that tells of a newer version, and the page to get it from. Empty: the check rests. */
export const MANIFEST = ''
export const DOWNLOADS = ''

/** Search of the map's data; one after the other is asked until one answers. */
export const OVERPASS = [
  'https://overpass-api.de/api/interpreter',
  'https://overpass.kumi.systems/api/interpreter',
  'https://overpass.private.coffee/api/interpreter',
  'https://maps.mail.ru/osm/tools/overpass/api/interpreter',
]

/** The web map, for directions. */
export const MAPS = 'https://www.google.com/maps'

/** The verse service: meanings of the Quran word by word. */
export const VERSES = 'https://api.quran.com'

/** The app's own web site and its pages in the phone stores. What has no address yet is not offered. */
export const SITE = ''
export const APP_STORE = ''
export const PLAY_STORE = ''
