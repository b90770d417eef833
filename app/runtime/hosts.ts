/** Every outside service that the app asks or links to. Pages can fetch from no other: see main/policy.ts. */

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

/** Recitation, a file for each ayah: `/<folder>/SSSAAA.mp3`. The mirror has the same folders. */
export const AYAH_AUDIO = 'https://everyayah.com/data'
export const AYAH_MIRROR = 'https://mirrors.quranicaudio.com/everyayah'

/**
 * A file for each surah: `/<timed path><n>.mp3` or `/quran/<folder>/SSS.mp3`; the second host has `/<folder>SSS.mp3`.
 */
export const SURAH_AUDIO = 'https://download.quranicaudio.com'
export const SURAH_SECOND = 'https://cdn.mp3quran.net/audio'

/** When each word of a surah's file is read: `/<reciter>/audio_files?chapter=<n>&segments=true`. */
export const WORD_TIMINGS = 'https://api.qurancdn.com/api/qdc/audio/reciters'
/** When each ayah is read: `?surah=<n>&read=<recording>`. */
export const AYAH_TIMINGS = 'https://www.mp3quran.net/api/v3/ayat_timing'

/** One word spoken: `/wbw/SSS_AAA_WWW.mp3`. */
export const WORD_AUDIO = 'https://audio.qurancdn.com'
/** The recordings that the verse service names by their path alone. */
export const VERSE_AUDIO = 'https://verses.quran.com'

/** The radio: two stations as MP3, two as HLS. */
export const RADIO_CAIRO = 'https://stream.radiojar.com/8s5u5tpdtwzuv'
export const RADIO_SAUDI = 'https://stream.radiojar.com/0tpy1h0kxtzuv'
export const RADIO_QURAN = 'https://win.holol.com/live/quran/playlist.m3u8'
export const RADIO_SUNNAH = 'https://win.holol.com/live/sunnah/playlist.m3u8'
/** The MP3 stations hand each listener on to another relay, over plain http too. */
export const RADIO_RELAYS = 'http://*.radiojar.com:*'

/** Recordings of the ruqyah: `/<stem>.mp3`. */
export const RUQYAH = 'https://archive.org/download/113IsdaaratRoqya'

/** The file of the recogniser's model. Empty: no download is offered. */
export const ASR_MODEL = ''

/** Where the services above hand a request on to. The policy is checked again after each redirect. */
export const REDIRECTS = [
  'https://*.everyayah.com',
  'https://*.quranicaudio.com',
  'https://*.qurancdn.com',
  'https://*.mp3quran.net',
  'https://*.holol.com',
  'https://*.archive.org',
]

/** A playlist of videos on the Seerah; `SR_YT_BY` in seerahcover.ts names its presenter. Empty: not offered. */
export const SR_YT = ''

/**
 * The app's own web site and its pages in the phone stores. What has no address yet is not offered. The grounds of
 * pictures bear the site: once it changes, `node tools/run.mjs art/scenes sn- sp-` draws them again.
 */
export const SITE = ''
export const APP_STORE = ''
export const PLAY_STORE = ''
