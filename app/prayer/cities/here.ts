/** Where the device is, as far as it can tell. */
import { toast } from '../../runtime/sheet'
import { city } from '../clock'
import { cityName, type Point } from './geo'

/** `rough` is how far off the position may be, in metres. */
export type Here = Point & { rough: number }

/** The roughest position that counts, in metres: the network's address may give one in another city or country. */
const ROUGH = 15_000

export const NOT_FOUND = 'لم نتمكن من تحديد موقعك هنا، فاختر مدينتك من القائمة'

/** Whoever was found, or is home again, sees whose times he has now. */
export const tellCity = () => toast(`مواقيت الصلاة الآن حسب ${cityName(city)}`)

type Coords = Pick<GeolocationCoordinates, 'latitude' | 'longitude' | 'accuracy'>

const toHere = ({ latitude, longitude, accuracy: rough }: Coords): Here | undefined =>
  rough < ROUGH ? { lat: +latitude.toFixed(4), lng: +longitude.toFixed(4), rough } : undefined

/** For a hidden page, which is given no position: on the desktop other windows may be seen. */
export async function findUnseen() {
  const found = await window.desk?.invoke('desk:where')
  return found ? toHere(found) : undefined
}

/** The device's position, to about ten metres; nothing where it can't be had. */
export function findHere(options: PositionOptions): Promise<Here | undefined> {
  return new Promise(done => {
    if (!navigator.geolocation) return done(undefined)
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => done(toHere(coords)),
      () => done(undefined),
      options,
    )
  })
}
