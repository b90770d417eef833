/** The groups of duas. */
import type { Icon } from '../../runtime/icons'
import type { Dua } from '../dua'
import type { Category } from '../entry'
import { SUNNAH } from './sunnah'

export type DuaGroupId =
  | 'quran'
  | 'anbiya'
  | 'sunnah'
  | 'jawami'
  | 'parents'
  | 'rizq'
  | 'shifa'
  | 'occasions'
  | 'istiadha'
  | 'tawba'
  | 'thabat'
  | 'akhira'
  | 'nafs'
  | 'mine'

/** Each group's name and duas, in the order in which the groups are shown. */
export const DUAS: Record<DuaGroupId, { n: string; l: Dua[] }> = {
  quran: {
    n: 'من القرآن',
    l: [
      { qs: 2, qa: 201 },
      { qs: 2, qa: 286 },
      { qs: 3, qa: 8 },
      { qs: 3, qa: 16 },
      { qs: 3, qa: 53 },
      { qs: 3, qa: 147 },
      { qs: 3, qa: 193 },
      { qs: 3, qa: 194 },
      { qs: 7, qa: 23 },
      { qs: 7, qa: 126 },
      { qs: 10, qa: 85 },
      { qs: 10, qa: 86 },
      { qs: 14, qa: 40 },
      { qs: 14, qa: 41 },
      { qs: 18, qa: 10 },
      { qs: 20, qa: 25 },
      { qs: 20, qa: 26 },
      { qs: 20, qa: 27 },
      { qs: 20, qa: 28 },
      { qs: 20, qa: 114 },
      { qs: 23, qa: 97 },
      { qs: 23, qa: 98 },
      { qs: 23, qa: 109 },
      { qs: 23, qa: 118 },
      { qs: 25, qa: 74 },
      { qs: 26, qa: 83 },
      { qs: 26, qa: 84 },
      { qs: 26, qa: 85 },
      { qs: 28, qa: 16 },
      { qs: 60, qa: 4 },
      { qs: 60, qa: 5 },
      { qs: 2, qa: 128 },
      { qs: 3, qa: 9 },
      { qs: 3, qa: 192 },
      { qs: 7, qa: 151 },
      { qs: 11, qa: 47 },
      { qs: 17, qa: 80 },
      { qs: 23, qa: 29 },
      { qs: 25, qa: 65 },
      { qs: 26, qa: 87 },
      { qs: 29, qa: 30 },
      { qs: 37, qa: 100 },
      { qs: 40, qa: 8 },
      { qs: 40, qa: 9 },
      { qs: 59, qa: 10 },
    ],
  },
  anbiya: {
    n: 'أدعية الأنبياء',
    l: [
      { qs: 7, qa: 23, who: 'آدم' },
      { qs: 71, qa: 28, who: 'نوح' },
      { qs: 14, qa: 40, who: 'إبراهيم' },
      { qs: 14, qa: 41, who: 'إبراهيم' },
      { qs: 2, qa: 127, who: 'إبراهيم وإسماعيل' },
      { qs: 12, qa: 101, who: 'يوسف' },
      { qs: 28, qa: 24, who: 'موسى' },
      { qs: 21, qa: 83, who: 'أيوب' },
      { qs: 21, qa: 87, who: 'يونس' },
      { qs: 27, qa: 19, who: 'سليمان' },
      { qs: 21, qa: 89, who: 'زكريا' },
      { qs: 23, qa: 26, who: 'نوح' },
      { qs: 11, qa: 47, who: 'نوح' },
      { qs: 26, qa: 83, who: 'إبراهيم' },
      { qs: 37, qa: 100, who: 'إبراهيم' },
      { qs: 20, qa: 25, who: 'موسى' },
      { qs: 28, qa: 16, who: 'موسى' },
      { qs: 7, qa: 151, who: 'موسى' },
      { qs: 3, qa: 38, who: 'زكريا' },
      { qs: 29, qa: 30, who: 'لوط' },
      { qs: 38, qa: 35, who: 'سليمان' },
    ],
  },
  // The plea to benefit from what one is taught stands here twice, on purpose.
  sunnah: {
    n: 'من السنة',
    l: [
      SUNNAH.firmHeart,
      SUNNAH.wrongedMyself,
      SUNNAH.benefitMe,
      SUNNAH.pardon,
      SUNNAH.remembrance,
      SUNNAH.light,
      SUNNAH.everySide,
      SUNNAH.hearingAndSight,
      SUNNAH.theOne,
      SUNNAH.theBestower,
      SUNNAH.everLiving,
      SUNNAH.distress,
      SUNNAH.yunus,
      SUNNAH.istikhara,
      SUNNAH.nightPraise,
      SUNNAH.nightOpening,
      SUNNAH.bowing,
      SUNNAH.yourPleasure,
      SUNNAH.mendMe,
      SUNNAH.qunut,
      SUNNAH.blessing,
      SUNNAH.benefitMe,
      SUNNAH.afterDawn,
      SUNNAH.turnOurHearts,
    ],
  },
  jawami: {
    n: 'جوامع الدعاء',
    l: [
      SUNNAH.bothWorlds,
      SUNNAH.piety,
      SUNNAH.setRight,
      SUNNAH.allGood,
      SUNNAH.rightAim,
      SUNNAH.fiveGifts,
      SUNNAH.wellBeing,
      SUNNAH.goodDeeds,
      SUNNAH.byYourKnowledge,
      SUNNAH.shareOfAwe,
      SUNNAH.helpMe,
    ],
  },
  parents: {
    n: 'للوالدين والأولاد',
    l: [
      { qs: 17, qa: 24 },
      { qs: 14, qa: 41 },
      { qs: 71, qa: 28 },
      { qs: 25, qa: 74 },
      { qs: 46, qa: 15 },
      { qs: 3, qa: 38 },
      { qs: 14, qa: 40 },
      { qs: 37, qa: 100 },
      { qs: 2, qa: 128 },
    ],
  },
  rizq: {
    n: 'الرزق والهم',
    l: [
      SUNNAH.lawful,
      SUNNAH.worry,
      SUNNAH.grief,
      SUNNAH.yourMercy,
      SUNNAH.poverty,
      SUNNAH.crushingDebt,
      SUNNAH.sinAndDebt,
      SUNNAH.hunger,
    ],
  },
  shifa: {
    n: 'الشفاء والمريض',
    l: [SUNNAH.healer, SUNNAH.atTheBedside, SUNNAH.noHarm, SUNNAH.jibril, SUNNAH.pain, SUNNAH.diseases],
  },
  occasions: {
    n: 'المناسبات',
    l: [
      SUNNAH.wedding,
      SUNNAH.farewell,
      SUNNAH.crescent,
      SUNNAH.anger,
      SUNNAH.wind,
      SUNNAH.theirProvision,
      SUNNAH.gathering,
      SUNNAH.iftar,
      SUNNAH.bereaved,
      SUNNAH.calamity,
      SUNNAH.rain,
      SUNNAH.afterRain,
      SUNNAH.afflicted,
      SUNNAH.hosts,
      SUNNAH.sneeze,
    ],
  },
  istiadha: {
    n: 'الاستعاذة من الشرور',
    l: [
      SUNNAH.lostFavour,
      SUNNAH.doneAndUndone,
      SUNNAH.senses,
      SUNNAH.cowardice,
      SUNNAH.suddenDeath,
      SUNNAH.straying,
      SUNNAH.perfectWords,
      { qs: 23, qa: 97 },
      { qs: 23, qa: 98 },
    ],
  },
  tawba: {
    n: 'التوبة والمغفرة',
    l: [
      SUNNAH.master,
      SUNNAH.repentance,
      SUNNAH.turning,
      SUNNAH.everySin,
      SUNNAH.errors,
      SUNNAH.eastAndWest,
      { qs: 7, qa: 23 },
      { qs: 3, qa: 16 },
      { qs: 23, qa: 118 },
    ],
  },
  thabat: {
    n: 'الهداية والثبات',
    l: [
      SUNNAH.firmHeart,
      SUNNAH.turnOurHearts,
      SUNNAH.submission,
      SUNNAH.rightAim,
      { qs: 1, qa: 6 },
      { qs: 3, qa: 8 },
      { qs: 2, qa: 250 },
      { qs: 3, qa: 147 },
      { qs: 18, qa: 10 },
    ],
  },
  akhira: {
    n: 'الجنة وحسن الخاتمة',
    l: [
      SUNNAH.paradise,
      SUNNAH.heatOfTheFire,
      SUNNAH.fourTrials,
      SUNNAH.dayOfRising,
      SUNNAH.goodEnd,
      { qs: 3, qa: 193 },
      { qs: 3, qa: 194 },
      { qs: 25, qa: 65 },
      { qs: 26, qa: 85 },
    ],
  },
  nafs: {
    n: 'صلاح النفس والخُلق',
    l: [SUNNAH.pureSoul, SUNNAH.character, SUNNAH.vices, SUNNAH.purifyMe, SUNNAH.ownSelf, { qs: 59, qa: 10 }],
  },
  // The user's own duas come from the store.
  mine: { n: 'دعواتي', l: [] },
}

/** Each group's icon and the colour of its badge. */
export const DCAT_I: Record<DuaGroupId, [icon: Icon, colour: Category['c']]> = {
  quran: ['book', ''],
  anbiya: ['star', 'moon'],
  sunnah: ['nabawi', 'sun'],
  jawami: ['sparkle', 'sea'],
  parents: ['people', 'rose'],
  rizq: ['coin', 'sun'],
  shifa: ['drop', 'sea'],
  occasions: ['calendar', ''],
  istiadha: ['shield', 'moon'],
  tawba: ['hands', 'rose'],
  thabat: ['compass', 'sea'],
  akhira: ['palm', 'sun'],
  nafs: ['heart', 'rose'],
  mine: ['pen', ''],
}
