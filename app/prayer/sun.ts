/** What the calculator lacks: Asr to the second, and how low the sun gets. */
import { DAY, utcDay } from '../runtime/days'

const RAD = Math.PI / 180

/** How far the sun stands north of the equator, in radians; good to a hundredth of a degree. */
function declination(time: number) {
  const days = time / DAY - 10_957.5
  const anomaly = (357.529 + 0.98560028 * days) * RAD
  const longitude = 280.459 + 0.98564736 * days + 1.915 * Math.sin(anomaly) + 0.02 * Math.sin(2 * anomaly)
  return Math.asin(Math.sin(23.438 * RAD) * Math.sin(longitude * RAD))
}

/** How far below the horizon the sun gets that night, in degrees, as the calculator reckons: by that of 0 h UTC. */
export const depthAtNight = (date: Date, latitude: number) =>
  90 - Math.abs(latitude + declination(utcDay(date)) / RAD)

/**
 * By how many milliseconds Asr comes later than the calculator has it, which measures the noon shadow by the
 * sun of 0 h UTC. In spring and autumn that is up to a minute.
 */
export function asrDelay(date: Date, asr: Date, latitude: number, shadow: number) {
  const place = latitude * RAD
  const sun = declination(+asr)
  /** How long after noon Asr begins, in ms, if the noon shadow is that of a sun with the declination `noon`. */
  const time = (noon: number) => {
    const height = Math.atan(1 / (shadow + Math.tan(Math.abs(place - noon))))
    const turn = (Math.sin(height) - Math.sin(place) * Math.sin(sun)) / (Math.cos(place) * Math.cos(sun))
    return (Math.acos(turn) / (2 * Math.PI)) * DAY
  }
  return time(sun) - time(declination(utcDay(date)))
}
