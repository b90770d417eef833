/** The pages turn by themselves every few minutes. */

import { onPress, segment, sheetHead } from '../../runtime/controls'
import { closeSheet, openSheet, sheetOpen, toast } from '../../runtime/sheet'
import { recite } from '../recite'
import { turn } from './reader'

/** Minutes between two turns; 0 is off. */
export let RD_AUTO = 0
let timer: ReturnType<typeof setInterval>

/** A recitation turns its own pages, and an open sheet holds the reader's attention. */
function tick() {
  if (recite.playing() || sheetOpen()) return
  if (!turn(1)) rdAutoSet(0)
}

/** Turns the page by itself every so many minutes; 0 ends that. */
export function rdAutoSet(minutes: number) {
  RD_AUTO = minutes
  clearInterval(timer)
  if (minutes) timer = setInterval(tick, minutes * 60_000)
}

/** The sheet of the automatic turning. */
export function rdAutoSheet() {
  const choices = [0, 1, 2, 3, 5].map((m): [number, string] => [m, m ? `${m} د` : 'متوقف'])
  openSheet(`${sheetHead('تقليب تلقائي')}<p class="sub">تتقلب الصفحة وحدها وأنت تقرأ، كل كم دقيقة؟</p>
    ${segment('value', RD_AUTO, choices, { id: 'rdAuto', 'aria-label': 'تقليب تلقائي' })}`)
  onPress('#sheet', {
    '#rdAuto button': button => {
      rdAutoSet(Number(button.dataset.value))
      closeSheet()
      toast(RD_AUTO ? `تتقلب الصفحة كل ${RD_AUTO} دقيقة` : 'التقليب التلقائي متوقف')
    },
  })
}
