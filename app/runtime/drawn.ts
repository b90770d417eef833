/**
 * The icons that the start may show, drawn in the page itself: a mask costs a document for each, and the first
 * view has twenty. drawn-more.ts has the others.
 */

import plane from '@phosphor-icons/core/assets/regular/airplane-tilt.svg?raw'
import bed from '@phosphor-icons/core/assets/regular/bed.svg?raw'
import bell from '@phosphor-icons/core/assets/regular/bell.svg?raw'
import quran from '@phosphor-icons/core/assets/regular/book-open-text.svg?raw'
import bookmark from '@phosphor-icons/core/assets/regular/bookmark-simple.svg?raw'
import calendar from '@phosphor-icons/core/assets/regular/calendar-dots.svg?raw'
import check from '@phosphor-icons/core/assets/regular/check-circle.svg?raw'
import clock from '@phosphor-icons/core/assets/regular/clock.svg?raw'
import fajr from '@phosphor-icons/core/assets/regular/cloud-moon.svg?raw'
import coin from '@phosphor-icons/core/assets/regular/coins.svg?raw'
import compass from '@phosphor-icons/core/assets/regular/compass.svg?raw'
import drop from '@phosphor-icons/core/assets/regular/drop.svg?raw'
import game from '@phosphor-icons/core/assets/regular/game-controller.svg?raw'
import gear from '@phosphor-icons/core/assets/regular/gear-six.svg?raw'
import globe from '@phosphor-icons/core/assets/regular/globe-simple.svg?raw'
import heart from '@phosphor-icons/core/assets/regular/heart.svg?raw'
import home from '@phosphor-icons/core/assets/regular/house-simple.svg?raw'
import image from '@phosphor-icons/core/assets/regular/image.svg?raw'
import list from '@phosphor-icons/core/assets/regular/list-checks.svg?raw'
import search from '@phosphor-icons/core/assets/regular/magnifying-glass.svg?raw'
import pin from '@phosphor-icons/core/assets/regular/map-pin.svg?raw'
import award from '@phosphor-icons/core/assets/regular/medal.svg?raw'
import moon from '@phosphor-icons/core/assets/regular/moon.svg?raw'
import moonstar from '@phosphor-icons/core/assets/regular/moon-stars.svg?raw'
import mosque from '@phosphor-icons/core/assets/regular/mosque.svg?raw'
import pause from '@phosphor-icons/core/assets/regular/pause.svg?raw'
import pen from '@phosphor-icons/core/assets/regular/pencil-simple-line.svg?raw'
import play from '@phosphor-icons/core/assets/regular/play.svg?raw'
import quote from '@phosphor-icons/core/assets/regular/quotes.svg?raw'
import radio from '@phosphor-icons/core/assets/regular/radio.svg?raw'
import scroll from '@phosphor-icons/core/assets/regular/scroll.svg?raw'
import share from '@phosphor-icons/core/assets/regular/share-network.svg?raw'
import shield from '@phosphor-icons/core/assets/regular/shield-check.svg?raw'
import sparkle from '@phosphor-icons/core/assets/regular/sparkle.svg?raw'
import widget from '@phosphor-icons/core/assets/regular/squares-four.svg?raw'
import grid from '@phosphor-icons/core/assets/regular/squares-four.svg?raw'
import star from '@phosphor-icons/core/assets/regular/star.svg?raw'
import names from '@phosphor-icons/core/assets/regular/star-and-crescent.svg?raw'
import sun from '@phosphor-icons/core/assets/regular/sun.svg?raw'
import palm from '@phosphor-icons/core/assets/regular/tree-palm.svg?raw'
import people from '@phosphor-icons/core/assets/regular/users-three.svg?raw'
import wave from '@phosphor-icons/core/assets/regular/waveform.svg?raw'
import asr from '../art/asr.svg?raw'
import dua from '../art/dua.svg?raw'
import kaaba from '../art/kaaba.svg?raw'
import nabawi from '../art/nabawi.svg?raw'
import sunrise from '../art/sunrise.svg?raw'
import sunset from '../art/sunset.svg?raw'
import tasbih from '../art/tasbih.svg?raw'
import { ic, shapes } from './icons'

Object.assign(shapes, {
  sun,
  moon,
  moonstar,
  fajr,
  bed,
  heart,
  drop,
  star,
  sparkle,
  home,
  plane,
  radio,
  compass,
  quran,
  pen,
  wave,
  bookmark,
  search,
  game,
  palm,
  award,
  globe,
  coin,
  scroll,
  people,
  quote,
  calendar,
  widget,
  shield,
  names,
  play,
  pause,
  pin,
  bell,
  check,
  mosque,
  clock,
  image,
  list,
  grid,
  gear,
  share,
  nabawi,
  kaaba,
  tasbih,
  dua,
  sunrise,
  asr,
  sunset,
})

for (const place of document.querySelectorAll<HTMLElement>('[data-icon]'))
  place.outerHTML = ic(`@${place.dataset.icon}`)
