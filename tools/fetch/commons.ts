/** Freely licensed recordings of the adhan, from Wikimedia Commons, stored as they are. */
import { createHash } from 'node:crypto'
import { extname } from 'node:path'
import { FETCHED, type Recorded } from '../../app/prayer/recordings'
import type { Source, Wanted } from './once'

const ORIGINALS: Record<Recorded, { path: string; sha1?: string }> = {
  haram: { path: 'a/a7/Adhan%2C_Great_Mosque_of_Mecca_-_Jan_21%2C_2013.webm' },
  tovrin: { path: '7/7c/33937_ejaz215_call-to-prayer-from-the-prophet-s-mo.ogg' },
  skeld: { path: 'b/b0/Beautiful_adhan.ogg', sha1: 'a1fa4fd942401922c5c3301816384aae86956522' },
  lumar: { path: '7/7d/The_Adhan_-_Muslim_Call_to_Prayer_-_Aaqib_Azeez.mp3' },
}

/** The first bytes of each kind of file, in hexadecimal. An MP3 begins with a tag or with a frame. */
const OPENINGS: Record<string, RegExp> = {
  '.webm': /^1a45dfa3/,
  '.ogg': /^4f676753/,
  '.mp3': /^(494433|ff[ef])/,
}

/** No adhan fits into fewer bytes. */
const LEAST = 100_000

export function commons(address = 'https://upload.wikimedia.org/wikipedia/commons/'): Source {
  const wanted = Object.entries(ORIGINALS).map(([voice, { path, sha1 }]): Wanted => {
    const file = FETCHED[voice as Recorded]
    return {
      name: 'adhan recordings',
      file,
      async get(ask) {
        const { body, measured } = await ask(path)
        const sound = body.length >= LEAST && OPENINGS[extname(file)].test(body.toString('hex', 0, 4))
        const whole = sha1 ? createHash('sha1').update(body).digest('hex') === sha1 : measured
        if (!sound || !whole) throw new Error('Wikimedia Commons gave something other than a whole recording')
        return { [file]: body }
      },
    }
  })
  return { address, wanted }
}
