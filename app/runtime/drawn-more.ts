/** The icons that today never shows. They come with the first view that is fetched, and with the reader. */

import wide from '@phosphor-icons/core/assets/regular/arrows-horizontal.svg?raw'
import fill from '@phosphor-icons/core/assets/regular/arrows-out-line-vertical.svg?raw'
import kid from '@phosphor-icons/core/assets/regular/baby.svg?raw'
import two from '@phosphor-icons/core/assets/regular/book-open.svg?raw'
import brain from '@phosphor-icons/core/assets/regular/brain.svg?raw'
import live from '@phosphor-icons/core/assets/regular/broadcast.svg?raw'
import quarter from '@phosphor-icons/core/assets/regular/chart-pie-slice.svg?raw'
import copy from '@phosphor-icons/core/assets/regular/copy.svg?raw'
import one from '@phosphor-icons/core/assets/regular/file-text.svg?raw'
import flag from '@phosphor-icons/core/assets/regular/flag.svg?raw'
import frame from '@phosphor-icons/core/assets/regular/frame-corners.svg?raw'
import tap from '@phosphor-icons/core/assets/regular/hand-tap.svg?raw'
import hash from '@phosphor-icons/core/assets/regular/hash.svg?raw'
import headphones from '@phosphor-icons/core/assets/regular/headphones.svg?raw'
import awake from '@phosphor-icons/core/assets/regular/lightbulb.svg?raw'
import mic from '@phosphor-icons/core/assets/regular/microphone.svg?raw'
import notebook from '@phosphor-icons/core/assets/regular/notebook.svg?raw'
import palette from '@phosphor-icons/core/assets/regular/palette.svg?raw'
import tack from '@phosphor-icons/core/assets/regular/push-pin.svg?raw'
import repeat from '@phosphor-icons/core/assets/regular/repeat.svg?raw'
import rows from '@phosphor-icons/core/assets/regular/rows.svg?raw'
import slider from '@phosphor-icons/core/assets/regular/sliders-horizontal.svg?raw'
import stack from '@phosphor-icons/core/assets/regular/stack.svg?raw'
import rays from '@phosphor-icons/core/assets/regular/sun-dim.svg?raw'
import words from '@phosphor-icons/core/assets/regular/text-aa.svg?raw'
import typed from '@phosphor-icons/core/assets/regular/text-t.svg?raw'
import timer from '@phosphor-icons/core/assets/regular/timer.svg?raw'
import voice from '@phosphor-icons/core/assets/regular/user-sound.svg?raw'
import { shapes } from './icons'

Object.assign(shapes, {
  live,
  brain,
  rays,
  kid,
  mic,
  headphones,
  copy,
  words,
  tap,
  palette,
  frame,
  fill,
  one,
  two,
  wide,
  typed,
  tack,
  timer,
  repeat,
  awake,
  voice,
  flag,
  hash,
  slider,
  stack,
  notebook,
  rows,
  quarter,
})
