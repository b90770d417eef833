/** The prophets' stories: for each its cover, then a picture for every chapter. No person is ever shown. */

import {
  ant,
  birds,
  camel,
  caravan,
  crow,
  ewe,
  flukes,
  hoopoe,
  horse,
  packCamel,
  ram,
  sheep,
  shoal,
  whale,
} from './illustration/animals'
import { picture, type Row, sheet } from './illustration/compose'
import {
  city,
  fort,
  house,
  jar,
  lastBrick,
  sack,
  spring,
  stall,
  tent,
  tower,
  town,
  village,
  well,
} from './illustration/dwellings'
import { bread, cup, dates, fruit, table, waterskin } from './illustration/food'
import { cave, cell, hall, room } from './illustration/frames'
import { court, niche, oldKaaba, risingKaaba } from './illustration/holy'
import { cliff, downs, dunes, meadow, mount, peaks, plain, road } from './illustration/lands'
import { ROCK, SAND } from './illustration/lights'
import {
  brokenStele,
  carved,
  obelisk,
  pillars,
  plinth,
  pylon,
  pyramid,
  ruin,
  sanctuary,
  stele,
  throne,
  ziggurat,
} from './illustration/monuments'
import {
  anvil,
  banner,
  bow,
  brokenStaff,
  cradle,
  fire,
  lamp,
  lantern,
  letter,
  mail,
  mat,
  pens,
  scales,
  scroll,
  shirt,
  staff,
  tablets,
} from './illustration/objects'
import { sandals } from './illustration/pilgrim'
import { afloat, aloft, at, many, onMarble } from './illustration/place'
import {
  acacia,
  bareTree,
  boulder,
  cypress,
  dryWheat,
  flowers,
  fruitTree,
  gourd,
  grass,
  greenWheat,
  olive,
  palm,
  reeds,
  sprout,
  tree,
  trunk,
  verge,
  wheat,
} from './illustration/plants'
import { ark, arkFrame, chest, ship, tossedArk } from './illustration/vessels'
import { depths, parted, pool, sea, stream, waves } from './illustration/waters'
import {
  cloudbank,
  fog,
  gale,
  gloom,
  lightning,
  lowSun,
  milkyWay,
  motes,
  rain,
  shaft,
  smallMoon,
  star,
  starBow,
  starTrails,
  sunrays,
  thunderhead,
} from './illustration/weather'
import type { Scene } from './pen'

/** The last story has no cover of its own: it takes the Seerah's. */
// biome-ignore format: a table
const STORIES: [cover: Row | null, ...chapters: Row[]][] = [
  [ // Adam
    ['jade', 62, 40, sunrays, peaks(60, 30, 60), meadow(59), stream(58, 60, 66), many(tree, 12, 0, 62, 100, 66, 9), at(tree, 46, 74, 58), aloft(birds(7), 68, 26, 16), many(flowers, 16, 0, 92, 100, 102, 14)],
    ['dawn', 52, 58, milkyWay, peaks(64, 34, 52), sea(64), fog(64, 10), aloft(boulder, 8, 102, 22, 22, 104, 12, 94, 103, 18)],
    ['morning', 72, 24, peaks(58, 28), meadow(58), pool(52, 76, 34), at(acacia, 20, 74, 44), at(camel, 78, 71, 17), at(horse, 66, 84, -20), many(sheep, 4, 24, 80, 40, 88, 8), aloft(birds(9), 52, 28, 20), many(flowers, 12, 0, 96, 100, 103, 14)],
    ['ember', 70, 58, peaks(64, 30, 40), plain(63, '#8a7078'), thunderhead(72, 26, 46), mount(80, 84, 36, 44, '#806870'), at(fire, 46, 80, 20), at(bareTree, 20, 84, 40)],
    ['moon', 26, 26, meadow(60), many(tree, 14, 0, 62, 100, 68, 18), fog(66), stream(28, 64, 18, 16), at(tree, 56, 84, 70), motes(54, 56, 50), many(flowers, 20, 0, 90, 100, 102, 15)],
    ['sunrise', 36, 42, peaks(62, 30, 36), plain(61), sunrays, stream(38, 62, 24, 12), at(boulder, 72, 86, 13, 81, 88, 7), at(sprout, 56, 88, 32), many(flowers, 7, 44, 86, 70, 93, 9), verge(0)],
    ['dusk', 70, 52, peaks(63, 22, 70), plain(62), at(bareTree, 22, 78, 50), at(boulder, 50, 90, 13), aloft(crow, 50, 77.6, 24), aloft(birds(2), 62, 30, 10), verge(0)],
  ],
  [ // Idris
    ['stars', 56, 60, milkyWay, star(64, 22, 3), peaks(66, 20), mount(50, 80, 52, 64), cloudbank(68)],
    ['twilight', 70, 22, peaks(64, 30, 64), sea(64), mount(16, 92, 30, 54), aloft(cypress, 17, 66, 28, 21, 69, 20)],
    ['night', 82, 44, starTrails(46, 24), cloudbank(58)],
  ],
  [ // Nuh
    ['storm', 58, 40, shaft(50, 66, 22), waves(58, 10), aloft(tossedArk, 50, 70, 32), waves(66, 12), rain],
    ['ember', 50, 56, peaks(62, 18), plain(61), at(village, 14, 65, 12, 88, 65, 11), at(stele, 26, 78, 30, 38, 80, 38, 50, 81, 44, 62, 80, 37, 74, 78, 29), verge(100)],
    ['dawn', 82, 56, lowSun(82, 44), smallMoon(20, 18), peaks(63, 16, 80), meadow(62), road(50, 69), at(town, 48, 69, 24), at(palm, 12, 80, 38, 93, 78, 28), verge(0)],
    ['gold', 64, 26, peaks(61, 14), plain(60), at(arkFrame, 48, 78, 42), at(trunk, 82, 88, 16), at(cypress, 7, 76, 34, 12, 74, 26), verge(0)],
    ['storm', 30, 40, lightning(22, 56), mount(84, 64, 30), waves(58, 16), aloft(tossedArk, 52, 67, 26), waves(66, 19), rain],
    ['sunrise', 76, 40, sunrays, peaks(66, 18), sea(66), cliff(44, 84, 32, 66, ROCK), aloft(ark, 44, 52, 18), fog(82), aloft(birds(7, '#ffffff'), 64, 26, 16)],
  ],
  [ // Hud
    ['gold', 76, 34, dunes(58), at(pillars, 48, 71, 38), at(tower, 24, 66, 24, 72, 65, 18)],
    ['noon', 76, 18, dunes(56), at(tower, 14, 62, 22, 86, 62, 18), at(pillars, 50, 70, 34), pool(50, 82, 40), at(palm, 22, 80, 42, 28, 76, 30, 72, 76, 32, 79, 81, 44), many(reeds, 6, 28, 86, 72, 90, 11)],
    ['sunrise', 26, 40, thunderhead(70, 26, 36), dunes(58), at(pillars, 76, 66, 16), meadow(72), stream(60, 72, 56, 16), at(palm, 34, 82, 46, 40, 79, 32), many(greenWheat, 12, 0, 100, 36, 106, 26)],
    ['dusk', 42, 46, dunes(60), at(tower, 62, 68, 40, 88, 68, 46), at(pillars, 75, 71, 36), dunes(78, 10), at(palm, 24, 86, 46)],
    ['dust', 24, 50, dunes(60), thunderhead(62, 38, 70), at(ruin, 58, 74, 32), gale, at(trunk, 30, 84, 17, 66, 92, -21)],
  ],
  [ // Salih
    ['gold', 76, 34, peaks(62, 14), plain(61, SAND), cliff(42, 74, 56, 62), aloft(carved, 42, 73, 36), at(camel, 62, 78, 22), at(palm, 86, 74, 30), verge(0)],
    ['morning', 84, 20, plain(60, SAND), cliff(84, 66, 22, 30), cliff(38, 76, 58, 84), aloft(carved, 24, 75, 28, 38, 76, 36, 52, 75, 28), many(palm, 5, 68, 76, 98, 86, 38), verge(0)],
    ['sunrise', 68, 42, plain(61, SAND), cliff(12, 68, 40, 44), cliff(94, 66, 26, 30), pool(62, 86, 32), at(camel, 44, 83, 42), at(palm, 84, 80, 44), many(grass, 6, 50, 92, 90, 97, 10), verge(0)],
    ['ember', 60, 56, plain(62, SAND), cliff(86, 70, 42, 44), aloft(carved, 84, 70, 22), cliff(8, 67, 28, 36), at(well, 42, 84, 34), at(jar, 55, 87, 12), verge(0)],
    ['dust', 20, 40, lightning(20, 58), plain(62, SAND), cliff(62, 75, 54, 74), aloft(carved, 54, 75, 32, 70, 75, 28), many(boulder, 14, 20, 77, 96, 90, 8), gale],
  ],
  [ // Ibrahim
    ['twilight', 66, 20, milkyWay, peaks(63, 34, 50), plain(62), at(oldKaaba, 50, 73, 38), at(acacia, 22, 74, 22), verge(0)],
    ['gold', 24, 36, plain(61), at(ziggurat, 64, 67, 36), at(village, 28, 69, 15), at(house, 76, 86, 30), at(stele, 42, 80, 19, 49, 81, 23), at(palm, 12, 84, 48)],
    ['dawn', 78, 58, star(22, 24, 4), smallMoon(50, 22), lowSun(78, 52), peaks(64, 16, 78), dunes(63)],
    ['night', 84, 16, plain(62), at(ziggurat, 20, 66, 24), at(brokenStele, 16, 84, 24, 76, 84, 22), at(stele, 90, 82, 34), at(fire, 50, 82, 50),  verge(0)],
    ['sunrise', 50, 46, sunrays, peaks(63, 14, 50), plain(62), mount(35, 65, 20), mount(67, 65, 18), mount(10, 76, 40, 36), mount(90, 76, 38, 36), aloft(birds(4), 50, 28, 22)],
    ['gold', 70, 40, peaks(62, 34, 66), plain(61), at(acacia, 30, 82, 46), at(waterskin, 36, 86, 9), road(66, 62, 62), at(packCamel, 66, 72, 10), verge(0)],
    ['dusk', 80, 50, downs(62, 16), meadow(61, '#b0a870'), at(tree, 22, 76, 56), at(tent, 50, 78, 32), at(table, 52, 91, 16), at(fire, 76, 88, 13), verge(0)],
    ['morning', 76, 24, peaks(62, 34, 52), plain(61), road(50, 72, 36), at(oldKaaba, 50, 73, 32), at(caravan, 18, 72, 8, 82, 76, -9), aloft(birds(8), 36, 26, 16), verge(0)],
  ],
  [ // Lut
    ['dawn', 62, 58, peaks(62, 24, 62), sea(62), plain(72), road(56, 72, 40), at(house, 46, 76, 30), at(olive, 66, 77, 26), at(cypress, 30, 77, 34), verge(0)],
    ['dusk', 22, 48, peaks(62, 22, 22), plain(61), road(56, 72, 40), at(fort, 56, 72, 34), at(palm, 10, 84, 42), verge(100)],
    ['night', 26, 20, peaks(62, 14), plain(62), at(town, 50, 68, 28), at(house, 54, 86, 46), at(palm, 22, 86, 50), verge(100)],
    ['sunrise', 80, 48, peaks(63, 24, 80), plain(62), thunderhead(22, 30, 40), at(ruin, 22, 68, 17), fog(66), road(76, 63, 44), at(olive, 86, 84, 32), verge(0)],
  ],
  [ // Ismail
    ['sunrise', 68, 46, peaks(62, 36, 66), plain(61), at(acacia, 40, 72, 44), at(spring, 54, 81, 20), aloft(birds(7), 58, 26, 16), verge(0)],
    ['noon', 70, 16, peaks(62, 36, 56), plain(61), at(acacia, 40, 82, 54), at(waterskin, 47, 86, 11), at(dates, 56, 87, 8), verge(0)],
    ['gold', 50, 34, peaks(60, 22), plain(60), mount(12, 78, 34, 44), mount(90, 76, 30, 42), at(spring, 50, 90, 22), aloft(birds(5), 50, 48, 14)],
    ['dawn', 34, 58, peaks(63, 32, 34), plain(62), at(acacia, 74, 80, 42), at(ram, 52, 84, 24), at(boulder, 86, 86, 9), many(grass, 6, 10, 88, 90, 97, 10)],
    ['morning', 22, 24, peaks(62, 34, 44), plain(61), at(risingKaaba, 48, 80, 56), at(bow, 78, 90, 28), at(well, 16, 74, 16), verge(0)],
  ],
  [ // Ishaq
    ['gold', 66, 40, downs(61, 18), meadow(60, '#b0b070'), at(olive, 38, 72, 46), at(tent, 56, 74, 22), many(sheep, 6, 64, 76, 90, 84, 7), verge(0)],
    ['twilight', 24, 22, downs(62, 18), meadow(61), at(tent, 52, 80, 38), at(olive, 86, 80, 42), at(jar, 28, 85, 13),  at(table, 52, 93, 15), verge(100)],
    ['sunrise', 62, 40, downs(62, 22), meadow(60), at(olive, 56, 68, 18), room(60), at(cradle, 40, 88, 34), at(jar, 80, 84, 20)],
    ['jade', 76, 32, downs(60, 22), meadow(59), at(olive, 26, 80, 58, 56, 78, 38, 76, 77, 22), at(sprout, 88, 84, 9), many(flowers, 12, 0, 94, 100, 102, 13)],
  ],
  [ // Yaqub
    ['dusk', 62, 48, peaks(62, 18, 62), meadow(61, '#c0a878'), road(60, 62, 70), at(tent, 44, 74, 27), at(olive, 22, 74, 34), at(caravan, 72, 64, -4), verge(0)],
    ['night', 78, 20, milkyWay, downs(62, 18), meadow(61), at(tent, 38, 78, 30), many(sheep, 12, 56, 72, 94, 88, 9), verge(0)],
    ['dust', 72, 44, peaks(61, 14), plain(60), at(pyramid, 84, 62, 11), road(76, 61, 40), at(caravan, 58, 72, 12), at(bareTree, 16, 86, 52), verge(100)],
    ['moon', 56, 28, downs(63, 22), meadow(62), room(56), at(mat, 46, 92, 34), at(lamp, 26, 84, 15)],
    ['sunrise', 74, 42, dunes(60), at(pyramid, 92, 61, 8), at(caravan, 64, 76, -12), at(tent, 18, 84, 22), motes(60, 56, 18, 30), motes(40, 60, 16, 30), motes(24, 66, 10, 20)],
  ],
  [ // Yusuf
    ['stars', 68, 58, starBow(11, 46), smallMoon(42, 32), lowSun(64, 54), dunes(61, 9), at(pyramid, 22, 64, 15, 31, 64, 9), at(well, 50, 76, 30)],
    ['dusk', 70, 50, downs(62, 12), plain(61), at(caravan, 76, 64, -5), at(acacia, 14, 76, 36), at(well, 46, 88, 50), many(grass, 6, 24, 87, 70, 93, 10), verge(100)],
    ['gold', 20, 36, at(pyramid, 30, 62, 18), plain(61, SAND), at(pylon, 66, 70, 30), at(caravan, 30, 84, -15), at(palm, 94, 84, 48), verge(0)],
    ['night', 51, 32, at(pyramid, 30, 64, 16), plain(63, SAND), at(palm, 70, 68, 26, 90, 67, 20), hall(5), at(fruit, 50, 88, 20), at(cup, 64, 88, 15), at(jar, 34, 86, 24), at(lamp, 78, 88, -12)],
    ['morning', 64, 20, aloft(birds(3), 62, 24, 8), cell(62), at(mat, 42, 93, 30), at(jar, 20, 84, 24), at(bread, 46, 88, 12), aloft(crow, 66, 42.6, -11)],
    ['gold', 52, 40, at(pyramid, 76, 62, 18, 88, 62, 11), meadow(61, '#e0c070'), stream(44, 62, 52, 12), many(greenWheat, 40, 0, 72, 38, 100, 20), many(wheat, 40, 62, 72, 100, 100, 20), aloft(greenWheat, 22, 104, 78), aloft(dryWheat, 78, 104, 74)],
    ['noon', 80, 18, plain(62, SAND), at(pylon, 42, 70, 38), at(packCamel, 80, 86, -34), at(sack, 22, 88, 19, 44, 89, 17, 33, 92, 22), aloft(cup, 33, 75, 11)],
    ['sunrise', 50, 44, at(pyramid, 18, 66, 22, 82, 66, 17), dunes(64), hall(3), at(sack, 18, 84, 18, 82, 84, 18), aloft(shirt, 50, 96, 42)],
    ['twilight', 60, 26, starBow(11, 42), lowSun(38, 54), at(pyramid, 16, 66, 20, 84, 66, 16), aloft(palm, 26, 67, 16, 73, 67, 18), court(66), onMarble(throne, 50, 82, 42)],
  ],
  [ // Ayyub
    ['jade', 62, 34, sunrays, peaks(61, 16), meadow(60), cliff(18, 72, 44, 50, ROCK), stream(52, 74, 44, 18), at(spring, 52, 79, 26), at(palm, 74, 76, 46), many(flowers, 14, 16, 82, 88, 94, 9)],
    ['storm', 70, 44, peaks(62, 18), plain(61), at(bareTree, 46, 82, 62), gale, verge(0)],
    ['sunrise', 30, 40, peaks(61, 24, 30), plain(60), stream(56, 78, 40, 20), at(spring, 56, 82, 16), at(boulder, 74, 78, 14, 82, 81, 8), many(grass, 7, 36, 78, 80, 86, 9), verge(0)],
    ['gold', 70, 36, downs(60, 20), meadow(59), at(fruitTree, 26, 78, 54), many(sheep, 7, 48, 68, 92, 76, 7), motes(58, 44, 50, 130), many(wheat, 40, 0, 98, 100, 106, 30)],
  ],
  [ // Shuayb
    ['dusk', 56, 42, peaks(62, 12, 56), plain(61), at(village, 18, 65, 16, 82, 65, 16), at(stall, 14, 76, 26, 86, 76, 26), at(scales, 50, 80, 60), at(sack, 36, 83, 12, 64, 83, 11), verge(0)],
    ['morning', 78, 18, plain(62), at(town, 50, 65, 16), at(stall, 14, 78, 34, 86, 78, 34), at(scales, 50, 90, 62), at(sack, 28, 92, 17, 72, 92, 15), verge(0)],
    ['dawn', 38, 58, peaks(62, 22), plain(61), at(village, 36, 66, 14), room(36), at(mat, 36, 92, 32), at(scales, 70, 86, 40), at(sack, 86, 88, 17)],
    ['dusk', 18, 50, peaks(62, 26, 18), plain(61), at(fort, 64, 76, 44), road(64, 76, 24), at(packCamel, 26, 88, 22), verge(100)],
    ['ember', 50, 56, plain(62), thunderhead(50, 28, 66), many(bareTree, 3, 0, 72, 30, 84, 40), many(bareTree, 3, 72, 72, 100, 84, 40), at(ruin, 50, 78, 28), fog(72)],
  ],
  [ // Musa
    ['sunrise', 50, 30, plain(61, SAND), parted, at(staff, 49, 82, 30)],
    ['dawn', 68, 58, at(pyramid, 22, 61, 14), at(pylon, 72, 61, 15), aloft(palm, 48, 61, 14, 52, 61, 18, 92, 61, 17), sea(61), afloat(chest, 50, 82, 20), many(reeds, 7, 0, 100, 26, 106, 58), many(reeds, 5, 80, 100, 100, 106, 48)],
    ['noon', 24, 18, peaks(60, 24), plain(59), road(30, 60, 18), at(acacia, 76, 78, 48), at(well, 50, 82, 28), many(sheep, 7, 58, 82, 94, 94, 11), verge(0)],
    ['stars', 60, 56, milkyWay, peaks(64, 26), plain(63), mount(62, 76, 52, 64), aloft(fire, 56, 60, 9), at(staff, 22, 92, 44), at(sandals, 32, 93, 11), verge(100)],
    ['morning', 76, 22, at(pylon, 50, 68, 42), court(68), onMarble(obelisk, 12, 74, 58, 88, 74, 58), at(banner('#d0504e'), 24, 76, 30, 72, 76, 30), onMarble(staff, 58, 92, 44)],
    ['dawn', 51, 56, lowSun(50, 50), sunrays, aloft(birds(6), 50, 22, 14), plain(61, SAND), parted],
    ['gold', 34, 30, peaks(64, 22), plain(63), mount(62, 74, 58, 66), fog(34, 20), at(tablets, 28, 90, 36), at(boulder, 14, 92, 14, 42, 94, 7), verge(100)],
    ['jade', 36, 42, peaks(61, 14, 36), sea(60), afloat(ship, 56, 70, 32), aloft(shoal, 40, 86, 12), aloft(boulder, 86, 102, 34, 68, 104, 13)],
    ['sunrise', 62, 42, downs(60, 14), meadow(59), at(city, 74, 62, 10), thunderhead(30, 22, 30), dunes(70, 9), at(tent, 16, 78, 13, 36, 76, 10), pool(58, 88, 24), at(boulder, 62, 86, 18), aloft(birds(12), 44, 44, 18), verge(0)],
  ],
  [ // Harun
    ['twilight', 66, 20, peaks(63, 18), plain(62), mount(48, 68, 44, 56), at(tent, 26, 74, 13, 76, 73, 12), at(palm, 46, 80, 46, 54, 80, 42), verge(0)],
    ['dawn', 50, 58, peaks(63, 26, 50), dunes(62), road(50, 63), at(palm, 30, 86, 58, 37, 86, 52)],
    ['gold', 50, 20, at(pyramid, 8, 64, 26, 94, 64, 18), plain(63, SAND), road(51, 70), at(pylon, 51, 71, 34), at(obelisk, 24, 84, 62, 78, 84, 62), verge(100)],
    ['ember', 30, 56, mount(70, 66, 44), plain(63), many(tent, 7, 0, 66, 100, 71, 10), at(plinth, 48, 86, 34), at(fire, 22, 88, 14, 76, 88, 14)],
    ['sunrise', 72, 44, mount(28, 66, 44), plain(63), many(tent, 6, 50, 66, 100, 72, 9), at(tablets, 50, 88, 30), at(staff, 64, 89, 42), at(olive, 14, 88, 32), verge(100)],
  ],
  [ // Dhul-Kifl
    ['moon', 60, 24, peaks(64, 22), sea(64), cliff(48, 84, 22, 40, ROCK), aloft(olive, 48, 62, 38)],
    ['dust', 72, 40, dunes(58, 18), at(boulder, 40, 82, 12), at(acacia, 50, 82, 48), gale],
    ['jade', 50, 40, sunrays, peaks(60, 26, 50), meadow(59), stream(50, 60), many(cypress, 6, 4, 68, 36, 84, 40), many(fruitTree, 4, 68, 68, 98, 84, 34), many(flowers, 12, 0, 96, 100, 103, 13)],
  ],
  [ // Dawud
    ['sunrise', 62, 36, sunrays, peaks(62, 26, 62), mount(38, 68, 44, 46), meadow(65), aloft(birds(16), 56, 24, 30), at(cypress, 76, 84, 30, 81, 86, 38), verge(0)],
    ['morning', 24, 22, peaks(60, 26, 46), meadow(59, '#b0b070'), stream(46, 60, 52, 34), many(banner('#48b088'), 3, 14, 72, 26, 78, 24), many(banner('#803848'), 14, 62, 63, 98, 70, 14), at(boulder, 22, 92, 9, 30, 94, 5), verge(100)],
    ['dusk', 50, 46, sunrays, peaks(64, 40, 50), sea(64), aloft(birds(26), 50, 30, 40), aloft(cypress, 6, 104, 50, 12, 104, 36)],
    ['ember', 18, 56, peaks(64, 20), room(16, 84), at(mail, 56, 82, 52), at(anvil, 32, 90, 32), motes(32, 56, 12, 30), at(fire, 80, 92, 20)],
    ['moon', 26, 30, meadow(58), at(ewe, 18, 65, -9), many(sheep, 6, 25, 60, 38, 64, 5), room(25), at(niche, 59, 76, 56), at(scales, 82, 88, 30), at(mat, 58, 92, 24)],
  ],
  [ // Sulayman
    ['gold', 68, 34, peaks(62, 18), aloft(sanctuary, 50, 64, 40), aloft(cypress, 16, 64, 26, 21, 64, 20, 80, 64, 22, 85, 64, 28), sea(64), aloft(birds(14), 40, 20, 22), aloft(boulder, 76, 104, 16), aloft(hoopoe, 76, 88.6, -22)],
    ['moon', 26, 22, downs(61, 18), meadow(60, '#b0b070'), at(village, 76, 65, 13), many(sheep, 9, 20, 72, 80, 86, 12), many(wheat, 34, 0, 98, 100, 106, 28)],
    ['morning', 24, 22, peaks(62, 18), aloft(city, 68, 63, 18), aloft(sanctuary, 68, 50, 18), sea(63), afloat(ship, 30, 80, 38, 50, 70, 17), aloft(birds(12), 46, 22, 22)],
    ['gold', 62, 40, peaks(60, 26, 60), plain(59), many(banner('#4a9a80'), 10, 30, 61, 90, 63, 8), mount(18, 90, 22, 36, SAND), at(ant, 36, 88, -11, 54, 90, -13, 74, 92, -16), many(grass, 4, 84, 100, 100, 105, 60)],
    ['sunrise', 76, 40, peaks(62, 26, 76), meadow(61), at(pillars, 74, 67, 15), at(boulder, 36, 98, 26), aloft(hoopoe, 36, 73, 42), at(letter, 62, 92, 15), verge(0)],
    ['twilight', 50, 26, peaks(66, 16), hall(5), sea(72), aloft(shoal, 24, 88, 12, 78, 90, 13), afloat(throne, 50, 80, 50)],
    ['dusk', 50, 50, peaks(66, 16, 50), aloft(sanctuary, 18, 68, 16), plain(67), hall(3), at(brokenStaff, 42, 86, 56), at(ant, 36, 90, 3)],
  ],
  [ // Ilyas
    ['dusk', 68, 36, downs(63, 20), mount(46, 69, 48, 50), meadow(66, '#a0a870'), at(cypress, 62, 80, 34, 67, 82, 26), at(olive, 28, 82, 26), verge(0)],
    ['dust', 24, 36, peaks(62, 28), plain(61), at(pillars, 72, 70, 34), at(stele, 46, 84, 46), at(bareTree, 18, 84, 38), verge(100)],
    ['twilight', 34, 22, peaks(62, 28, 40), meadow(61), stream(40, 62, 30), at(olive, 70, 84, 48), many(flowers, 12, 0, 96, 100, 103, 13)],
  ],
  [ // Al-Yasa
    ['morning', 68, 24, peaks(60, 26, 54), meadow(59), stream(54, 60, 52, 30), at(palm, 40, 74, 46, 45, 72, 34, 66, 73, 32), many(reeds, 8, 0, 98, 100, 105, 26)],
    ['stars', 52, 58, starBow(18, 44), peaks(64, 18, 50), sea(64), many(reeds, 8, 0, 100, 100, 106, 28)],
    ['gold', 34, 42, downs(62, 24), meadow(61), at(cypress, 40, 68, 20), room(36), at(scroll, 68, 86, 32), at(lamp, 42, 88, 13)],
  ],
  [ // Yunus
    ['moon', 58, 20, depths, aloft(shoal, 24, 30, 14, 78, 70, 16), aloft(whale, 52, 64, 34)],
    ['storm', 70, 36, lightning(80, 56), waves(58, 11), aloft(ship, 40, 72, 48), aloft(flukes, 74, 78, 20), waves(75, 10), rain],
    ['moon', 30, 20, depths, gloom, aloft(whale, 54, 84, 46), aloft(shoal, 80, 24, 12, 16, 84, 14)],
    ['sunrise', 76, 44, sea(60), afloat(flukes, 84, 65, 8), dunes(72, 5), at(gourd, 40, 88, 58)],
    ['gold', 24, 34, thunderhead(92, 20, 30), sunrays, aloft(ziggurat, 62, 52, 20), aloft(city, 50, 68, 38), sea(68), aloft(birds(9), 36, 22, 18), many(reeds, 6, 0, 100, 100, 106, 24)],
  ],
  [ // Zakariyya
    ['night', 84, 28, downs(63, 16), meadow(62), at(cypress, 14, 72, 36, 20, 71, 26, 80, 71, 28), hall(3), at(niche, 50, 75, 66), at(mat, 50, 88, 22)],
    ['gold', 26, 30, meadow(62), at(olive, 24, 68, 24), room(24), at(niche, 59, 76, 56), at(fruit, 59, 88, 18), at(pens, 36, 88, 20)],
    ['stars', 70, 58, peaks(64, 16), aloft(city, 72, 67, 14), room(72), at(mat, 44, 92, 34), at(lamp, 30, 82, 16), at(staff, 38, 74, 46)],
    ['sunrise', 74, 38, sunrays, meadow(62), at(sanctuary, 44, 74, 42), at(cypress, 8, 80, 42, 82, 78, 34), aloft(birds(7, '#ffffff'), 62, 22, 16), many(flowers, 16, 0, 94, 100, 103, 15)],
  ],
  [ // Yahya
    ['twilight', 52, 26, peaks(62, 18, 50), sea(62), hall(3), at(scroll, 50, 80, 31), at(pens, 69, 83, 18), at(lamp, 28, 83, 13)],
    ['dawn', 64, 58, downs(62, 20), meadow(61), at(bareTree, 22, 84, 54, 40, 82, 42), motes(58, 72, 12, 24), at(sprout, 58, 88, 26), verge(100)],
    ['morning', 30, 26, peaks(61, 22, 34), sea(61), meadow(76), at(tree, 72, 84, 56), at(mat, 48, 93, 18), at(scroll, 48, 90, 20), aloft(birds(6, '#ffffff'), 40, 30, 16), many(reeds, 6, 0, 80, 26, 94, 26)],
    ['twilight', 84, 18, meadow(62), aloft(sanctuary, 50, 66, 38), court(66), onMarble(lantern, 18, 86, 19, 34, 88, 19, 50, 89, 19, 66, 88, 19, 82, 86, 19)],
  ],
  [ // Isa
    ['dawn', 64, 58, downs(62, 20), meadow(61, '#b0b078'), stream(60, 63, 56, 16), at(palm, 48, 77, 66),  at(dates, 42, 80, 7), many(flowers, 10, 20, 80, 80, 92, 9)],
    ['jade', 50, 34, meadow(60), many(olive, 6, 0, 64, 100, 70, 22), hall(3), at(flowers, 50, 78, 30), at(jar, 50, 90, 20), at(fruit, 68, 90, 14)],
    ['sunrise', 66, 44, sunrays, peaks(63, 18, 66), meadow(62), room(66), at(mat, 44, 93, 32), at(jar, 18, 86, 22)],
    ['gold', 24, 40, peaks(61, 18), plain(60), stream(30, 62, 34, 14), at(palm, 60, 88, 82), at(dates, 70, 91, 10), many(grass, 6, 42, 86, 80, 96, 10), verge(0)],
    ['morning', 76, 22, downs(60, 18), meadow(59), at(city, 34, 68, 26), road(34, 68, 56), at(olive, 84, 86, 40), aloft(birds(5, '#ffffff'), 58, 36, 22), verge(0)],
    ['dawn', 58, 56, downs(61, 20), sea(61), afloat(ship, 18, 68, 16), meadow(74), shaft(52, 86, 20), at(table, 52, 88, 34), verge(0)],
    ['sunrise', 50, 26, sunrays, peaks(74, 30, 50), cloudbank(60)],
  ],
  [ // Muhammad ﷺ
    null,
    ['sunrise', 70, 40, peaks(61, 34, 66), plain(60), at(village, 46, 65, 12, 84, 65, 11), at(oldKaaba, 65, 67, 12), at(acacia, 16, 84, 42), many(sheep, 8, 24, 80, 70, 93, 11), verge(100)],
    ['night', 54, 30, milkyWay, peaks(66, 20), plain(65), at(village, 52, 69, 7), cave(50), motes(50, 70, 30, 50)],
    ['noon', 74, 16, peaks(61, 30), plain(60), at(town, 68, 68, 17), at(oldKaaba, 62, 74, 17), mount(16, 94, 46, 56), verge(100)],
    ['dusk', 72, 48, mount(12, 66, 40), dunes(61), many(palm, 8, 78, 63, 100, 65, 10), at(packCamel, 40, 80, 24, 58, 78, 22)],
    ['morning', 26, 24, sunrays, peaks(62, 32, 44), plain(61), at(village, 16, 68, 16, 86, 68, 16), at(oldKaaba, 50, 78, 42), at(brokenStele, 28, 86, 19, 78, 87, 21), verge(0)],
    ['twilight', 20, 20, peaks(62, 18), plain(61), many(palm, 8, 0, 66, 100, 72, 28), at(lastBrick, 48, 86, 60), verge(100)],
  ],
]

export const prophets: Record<string, Scene | Scene[]> = Object.fromEntries(
  STORIES.flatMap(([cover, ...chapters], i) => {
    const number = String(i + 1).padStart(2, '0')
    return [[`ch/pr${number}`, sheet(chapters)], ...(cover ? [[`prophet-${number}`, picture(cover)]] : [])]
  }),
)
