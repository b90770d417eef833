/** The steps of umrah and the days of hajj. */

import { birds } from './illustration/animals'
import { picture, type Row } from './illustration/compose'
import { jar } from './illustration/dwellings'
import { basin, dates, pebbles } from './illustration/food'
import { hall, room } from './illustration/frames'
import { court, gallery, greenDome, haram, jamrah, kaaba, maqam, marker, minaTent } from './illustration/holy'
import { mount, peaks, plain, road } from './illustration/lands'
import { bow, mushaf } from './illustration/objects'
import { comb, flask, forbidden, ihram, roundel, sandals, scissors } from './illustration/pilgrim'
import { aloft, at, many, onMarble } from './illustration/place'
import { palm, tree } from './illustration/plants'
import { sunrays } from './illustration/weather'
import type { Scene } from './pen'

// biome-ignore format: a table
const STEPS: Record<string, Row> = {
  'um-ihram': ['sunrise', 51, 34, peaks(64, 24, 52), plain(63), road(55, 63), at(palm, 14, 68, 28, 20, 67, 20, 82, 68, 26), hall(3), at(ihram, 45, 84, 32), at(sandals, 72, 87, 19), at(jar, 20, 82, 24)],
  'um-mahzurat': ['twilight', 51, 23, peaks(66, 22), plain(65), hall(3), aloft(roundel, 16.7, 66, 36, 50, 66, 36, 83.3, 66, 36), aloft(flask, 16.7, 60, 25), aloft(scissors, 50, 60, 25), aloft(bow, 84, 61, 26), aloft(forbidden, 16.7, 66, 36, 50, 66, 36, 83.3, 66, 36)],
  'um-tawaf': ['night', 66, 18, peaks(58, 22), aloft(haram, 50, 62, 46), court(62, 74), aloft(kaaba, 50, 77, 46)],
  'um-maqam': ['sunrise', 78, 36, aloft(haram, 50, 64, 44), court(64), onMarble(kaaba, 36, 72, 56), onMarble(maqam, 62, 84, 56)],
  'um-sai': ['gold', 52, 50, gallery],
  'um-halq': ['gold', 70, 30, peaks(60, 20), aloft(haram, 60, 68, 44), room(70), at(ihram, 18, 86, 22), at(scissors, 39, 86, 54), at(comb, 54, 89, 17), at(basin, 74, 87, 24)],
  'um-makkah': ['twilight', 54, 26, peaks(58, 20), aloft(haram, 50, 64, 34), court(64, 68), aloft(kaaba, 50, 69, 24), hall(3), at(mushaf, 30, 90, 30), at(jar, 70, 88, 24), at(dates, 79, 90, 12)],
  'um-madinah': ['gold', 72, 36, peaks(64, 18), aloft(greenDome, 50, 70, 60), aloft(palm, 20, 71, 30, 26, 71, 24, 76, 71, 28, 83, 71, 33), court(70)],
  'hj-tarwiyah': ['morning', 76, 22, peaks(58, 34, 50), plain(57), many(minaTent, 90, 0, 59, 100, 68, 6), many(minaTent, 44, -2, 70, 102, 82, 11), many(minaTent, 12, -2, 86, 102, 97, 19)],
  'hj-arafah': ['gold', 70, 40, sunrays, peaks(62, 18), plain(61), mount(48, 76, 36, 62), aloft(marker, 48, 41, 15), many(minaTent, 40, 0, 76, 100, 90, 8), at(tree, 8, 92, 30, 93, 90, 26)],
  'hj-nahr': ['sunrise', 74, 38, peaks(62, 30, 70), many(minaTent, 40, 0, 62, 100, 65, 4), court(65), onMarble(jamrah, 46, 76, 50), at(pebbles, 50, 90, 20)],
  'hj-tashreeq': ['twilight', 70, 20, peaks(60, 30, 50), plain(59), many(minaTent, 70, 0, 60, 100, 68, 5), court(68), onMarble(jamrah, 22, 74, 24, 46, 78, 31, 75, 83, 39)],
  'hj-wada': ['dusk', 72, 34, peaks(60, 22), aloft(haram, 50, 66, 42), court(66, 74), aloft(kaaba, 48, 76, 38), aloft(birds(12), 40, 26, 26)],
}

export const pilgrimage: Record<string, Scene> = Object.fromEntries(
  Object.entries(STEPS).map(([name, row]) => [name, picture(row, 1280, 720)]),
)
