/** The Seerah: for each part its picture, then one for every station. No person is ever shown. */

import { birds, camel, caravan, elephant, ewe, horse, packCamel, sheep } from './illustration/animals'
import { picture, type Row, sheet } from './illustration/compose'
import { fort, grotto, house, jar, tent, town, village, well } from './illustration/dwellings'
import { basin, bread, dates, waterskin } from './illustration/food'
import { cave, hall, porch, room } from './illustration/frames'
import { court, firstMosque, greenDome, oldKaaba, risingKaaba, stoneOnCloak } from './illustration/holy'
import { cliff, downs, dunes, meadow, mount, peaks, plain, road, trench } from './illustration/lands'
import { ROCK, SAND } from './illustration/lights'
import { brokenStele, ruin, sanctuary } from './illustration/monuments'
import { banner, bow, lamp, letter, mat, mushaf, scales } from './illustration/objects'
import { sandals } from './illustration/pilgrim'
import { afloat, aloft, at, many } from './illustration/place'
import {
  acacia,
  bareTree,
  boulder,
  flowers,
  fruitTree,
  olive,
  palm,
  sprout,
  tree,
  verge,
} from './illustration/plants'
import { ship } from './illustration/vessels'
import { pool, sea } from './illustration/waters'
import {
  cloudbank,
  fog,
  gale,
  lowSun,
  milkyWay,
  motes,
  rain,
  shaft,
  smallMoon,
  starTrails,
  sunrays,
  thunderhead,
} from './illustration/weather'
import type { Scene } from './pen'

// biome-ignore format: a table
const COVER: Row = ['twilight', 36, 18, peaks(64, 20), aloft(greenDome, 50, 68, -56), aloft(palm, 14, 69, 30, 20, 69, 23, 80, 69, 25, 87, 69, 32), court(68)]

// biome-ignore format: a table
const PARTS: [cover: Row, ...stations: Row[]][] = [
  [ // Before the prophethood
    ['sunrise', 60, 36, peaks(62, 36, 54), plain(61), at(village, 22, 68, 17, 80, 68, 17), at(oldKaaba, 50, 73, 30), verge(0)],
    ['gold', 70, 36, peaks(61, 32, 64), plain(60), at(village, 80, 66, 12), at(oldKaaba, 58, 70, 19), at(tree, 28, 84, 64), at(tent, 80, 82, 15), verge(0)],
    ['dust', 78, 40, peaks(62, 28, 70), plain(61), at(oldKaaba, 80, 66, 11), at(elephant, 34, 86, -34), aloft(birds(70), 56, 28, 50), verge(0)],
    ['dawn', 30, 58, lowSun(30, 55), peaks(62, 30, 30), plain(61), at(town, 40, 68, 20), at(house, 58, 86, 38), at(palm, 82, 86, 48), verge(0)],
    ['morning', 24, 22, downs(60, 24), meadow(59, '#c0b878'), at(tent, 62, 76, 26, 88, 69, 14), at(camel, 34, 70, 14), many(sheep, 8, 8, 78, 60, 92, 11), verge(100)],
    ['sunrise', 64, 40, peaks(61, 24, 64), meadow(60, '#c0b878'), at(tent, 18, 68, 11), at(basin, 50, 86, 24), motes(50, 66, 18, 30), verge(0)],
    ['dusk', 30, 50, peaks(63, 22, 30), dunes(62, 9), road(32, 63, 44), at(acacia, 70, 80, 42), at(packCamel, 52, 82, 20)],
    ['night', 70, 18, peaks(62, 26), plain(61), at(oldKaaba, 50, 68, 15), at(house, 24, 82, 34, 76, 84, -36), at(palm, 6, 84, 46)],
    ['gold', 26, 42, peaks(61, 34, 28), meadow(60, '#c0b078'), at(acacia, 78, 78, 42), many(sheep, 13, 10, 70, 70, 92, 12), verge(100)],
    ['twilight', 50, 28, peaks(64, 24), aloft(village, 50, 68, 16), room(22, 50, 78), at(mat, 50, 94, 44), at(scales, 50, 88, 48), at(lamp, 26, 88, 11, 74, 88, -11)],
    ['sunrise', 76, 40, peaks(61, 18), dunes(60, 10), at(village, 88, 65, 10), at(caravan, 46, 80, 19)],
    ['morning', 78, 22, peaks(61, 30), plain(60), at(village, 14, 67, 14, 86, 67, 14), at(risingKaaba, 50, 78, 54), at(stoneOnCloak, 50, 95, 24), verge(0)],
    ['stars', 30, 58, milkyWay, peaks(66, 16), plain(65), at(village, 16, 72, 9), mount(60, 80, 58, 52), aloft(grotto, 59, 38, 3.4), verge(100)],
  ],
  [ // The call in Makkah
    ['dawn', 66, 56, smallMoon(68, 20), peaks(64, 20), plain(64), mount(50, 74, 54, 52), at(village, 22, 78, 13, 80, 79, 13), verge(0)],
    ['dawn', 52, 58, sunrays, smallMoon(57, 28), peaks(66, 18, 50), plain(65), cave(52), motes(50, 62, 30, 70)],
    ['night', 22, 18, peaks(61, 30), plain(61), at(town, 66, 69, 22), at(house, 42, 86, 44), at(jar, 62, 88, 12), verge(100)],
    ['sunrise', 72, 38, sunrays, peaks(61, 28, 70), plain(60), at(town, 72, 69, 16), at(oldKaaba, 68, 76, 17), mount(22, 92, 48, 56), verge(100)],
    ['noon', 52, 16, peaks(60, 24), plain(59, SAND), at(village, 84, 64, 11), at(boulder, 44, 86, 24), at(sprout, 60, 88, 17), at(bareTree, 14, 78, 26), verge(0)],
    ['gold', 28, 42, peaks(61, 18, 40, '#90a878'), sea(61), afloat(ship, 56, 80, 50, 28, 67, 15), aloft(birds(6), 36, 24, 14)],
    ['morning', 50, 30, sunrays, peaks(62, 16), plain(61), mount(18, 72, 50, 48), mount(82, 72, 48, 48), at(oldKaaba, 50, 74, 22), at(bow, 76, 94, 30), verge(0)],
    ['dust', 50, 40, peaks(62, 22), plain(61), cliff(4, 80, 70, 60, ROCK), cliff(98, 80, 66, 58, ROCK), at(tent, 42, 74, 11, 58, 78, 14), at(bareTree, 22, 92, 30), at(jar, 64, 91, 10)],
    ['storm', 36, 46, peaks(62, 28, 36), plain(61), at(house, 62, 80, 30), at(bareTree, 24, 84, 46, 38, 82, 34), rain, verge(100)],
    ['dusk', 62, 44, peaks(62, 38, 62), meadow(61, '#a0a870'), at(fort, 22, 68, 18), road(24, 68, 56), many(boulder, 9, 26, 80, 70, 95, 4), at(fruitTree, 82, 86, 42), verge(0)],
    ['stars', 60, 58, starTrails(50, 16), downs(65, 14), meadow(64), at(sanctuary, 50, 72, 32), at(olive, 14, 84, 30, 86, 84, 28)],
    ['moon', 50, 22, peaks(62, 22), plain(61), mount(10, 78, 52, 54), mount(92, 78, 48, 52), many(tent, 6, 32, 64, 68, 68, 6), at(lamp, 48, 86, 11)],
  ],
  [ // Madinah
    ['gold', 68, 36, peaks(61, 22), plain(60), many(palm, 16, 0, 64, 100, 69, 30), at(firstMosque, 50, 74, 32), at(palm, 12, 86, 56, 90, 86, 50)],
    ['sunrise', 54, 44, dunes(60), many(palm, 7, 54, 62, 70, 63, 7), at(packCamel, 42, 71, 11, 51, 70, 10), cave(48)],
    ['morning', 76, 20, peaks(60, 18), plain(59), many(palm, 12, 0, 63, 100, 68, 30), at(firstMosque, 44, 78, 36), at(camel, 86, 88, -24), verge(0)],
    ['twilight', 38, 26, peaks(62, 22, 54), dunes(61, 8), road(54, 65, 46), at(oldKaaba, 54, 66, 13), porch, at(mat, 50, 97, 30)],
    ['dawn', 66, 58, thunderhead(30, 24, 40), peaks(62, 20), dunes(61, 10), shaft(46, 80, 22), at(well, 44, 86, 26), at(banner('#48b088'), 62, 84, 44), at(tent, 16, 74, 13)],
    ['gold', 14, 38, plain(63), mount(62, 67, 42, 90, '#c98470'), mount(28, 86, 16, 30), aloft(bow, 28, 73, 24), many(palm, 4, 74, 78, 100, 86, 34)],
    ['moon', 76, 22, peaks(61, 20), plain(60), many(tent, 8, 0, 63, 100, 68, 11), many(banner('#803848'), 6, 6, 64, 96, 68, 16), thunderhead(30, 28, 44), gale, trench(81)],
    ['jade', 72, 36, peaks(61, 20), plain(60, '#d0c090'), at(acacia, 46, 82, 64), many(tent, 4, 66, 66, 100, 72, 10), at(well, 14, 78, 16), at(letter, 56, 90, 10), verge(0)],
    ['gold', 22, 36, plain(62), cliff(64, 72, 24, 84, ROCK), aloft(fort, 64, 49, 19), many(palm, 12, 0, 72, 100, 82, 26), at(letter, 30, 92, 15, 42, 96, 15), verge(100)],
    ['dusk', 50, 50, downs(62, 14), meadow(61, '#b0a070'), at(ruin, 86, 65, 10), at(banner('#48b088'), 40, 86, 62), at(boulder, 36, 88, 6, 44, 89, 5, 52, 88, 5), verge(100)],
    ['sunrise', 68, 36, sunrays, peaks(62, 34, 62), plain(61), at(village, 14, 68, 16, 88, 68, 16), at(oldKaaba, 48, 78, 38), at(banner('#48b088'), 22, 86, 36, 72, 86, 36), at(brokenStele, 34, 90, 13), verge(100)],
    ['dawn', 52, 58, peaks(63, 20), plain(62), mount(8, 84, 62, 64), mount(96, 84, 58, 62), fog(68), road(52, 63), at(banner('#48b088'), 50, 82, 30)],
    ['noon', 30, 16, dunes(56, 16), at(caravan, 34, 66, 7), at(caravan, 56, 84, 16)],
    ['gold', 30, 38, sunrays, peaks(62, 18), plain(61), mount(60, 74, 30, 54), many(tent, 18, 0, 72, 100, 82, 8), at(packCamel, 30, 92, 26), verge(100)],
    ['night', 24, 22, peaks(62, 16), plain(61), many(palm, 9, 0, 65, 100, 70, 28), at(firstMosque, 52, 78, 30),  motes(52, 50, 20, 20), verge(100)],
  ],
  [ // His traits
    ['moon', 50, 24, peaks(63, 16), dunes(62, 7), pool(50, 80, 34), at(palm, 30, 79, 52, 36, 75, 36, 65, 75, 40, 71, 80, 56)],
    ['twilight', 50, 32, peaks(72, 34, 50), cloudbank(58)],
    ['sunrise', 50, 40, peaks(64, 16), plain(63), many(palm, 7, 0, 65, 100, 69, 22), hall(3), at(mushaf, 50, 92, 44)],
    ['jade', 28, 34, downs(60, 22), meadow(59), at(tree, 68, 82, 60), at(ewe, 42, 86, -19, 53, 88, 10), aloft(birds(5, '#ffffff'), 42, 28, 16), many(flowers, 14, 0, 95, 100, 103, 14)],
    ['sunrise', 34, 34, plain(62), many(palm, 4, 24, 65, 46, 69, 28), room(34), at(sandals, 42, 90, 19), at(jar, 70, 84, 28), at(bread, 82, 89, 13)],
    ['gold', 50, 36, downs(61, 16), meadow(60), mount(6, 74, 44, 52), mount(96, 74, 42, 52), many(sheep, 46, 24, 65, 76, 78, 6), many(sheep, 16, 12, 80, 88, 95, 11)],
    ['night', 74, 20, peaks(62, 18), plain(61), at(village, 76, 67, 14), many(palm, 6, 56, 66, 100, 70, 22), at(horse, 40, 86, 42), verge(0)],
    ['sunrise', 24, 40, plain(60), many(palm, 9, 0, 63, 100, 67, 26), at(firstMosque, 66, 72, 26), pool(44, 88, 18), at(well, 24, 86, 34), at(jar, 56, 90, 15), verge(100)],
    ['dusk', 66, 48, peaks(64, 14), plain(63), at(palm, 70, 68, 28), room(66), at(mat, 44, 92, 46), at(dates, 42, 86, 11), at(waterskin, 12, 78, 14)],
    ['stars', 40, 58, milkyWay, plain(63), many(palm, 7, 0, 65, 100, 69, 24), porch, at(mat, 50, 94, 36), at(lamp, 70, 86, -11)],
  ],
]

/**
 * Turns the tables into named entries that `scenes` can draw. In each part the first row becomes
 * the cover, a single picture at 1280 by 720, and the remaining rows become one sheet in the order
 * written. The first part has thirteen rows, so it gives `seerah-0` and a `ch/sr0` of twelve
 * stations. The number is the part's place in PARTS, so a part put in between renames those after
 * it. Names are matched by substring: asking for `seerah` draws the five covers, while the sheets
 * need a word such as `sr0`.
 */
export const seerah: Record<string, Scene | Scene[]> = Object.fromEntries([
  ['seerah-cover', picture(COVER)],
  ...PARTS.flatMap(([cover, ...stations], g) => [
    [`seerah-${g}`, picture(cover, 1280, 720)],
    [`ch/sr${g}`, sheet(stations)],
  ]),
])
