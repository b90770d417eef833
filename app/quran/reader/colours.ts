/** Colouring an ayah or a word. */

import { onPress } from '../../runtime/controls'
import { closeSheet, keep, toast } from '../../runtime/sheet'
import { EN } from '../../runtime/translation/lang'
import { paintAyc } from './paint'
import { AYC, aycAll, wdcAll } from './records'

/** A colour below 0 takes the colour away. */
function lay(name: string, all: Record<string, number>, key: string, colour: number, note: string) {
  if (colour < 0) delete all[key]
  else all[key] = colour
  if (!keep(name, all)) return
  paintAyc()
  toast(note)
}

/** Colours an ayah; a colour below 0 takes it away. */
export const aycSet = (s: number, a: number, colour: number) =>
  lay('ayc', aycAll(), `${s}:${a}`, colour, colour < 0 ? 'أُزيل لون الآية' : 'لُوّنت الآية')

/** Colours a word; a colour below 0 takes it away. */
export const wdcSet = (s: number, a: number, i: number, colour: number) =>
  lay('wdc', wdcAll(), `${s}:${a}:${i}`, colour, colour < 0 ? 'أُزيل لون الكلمة' : 'لُوّنت الكلمة')

export const colourRow = (label: string, present: number | undefined) => `
  <div class="colours"><b>${label}</b>
    ${present === undefined ? '' : `<button type="button" class="link" data-colour="-1">${EN ? 'بدون ألوان' : 'بدون'}</button>`}
    <div>${AYC.map(
      ([colour, name], i) =>
        `<button type="button" data-colour="${i}" style="--c:${colour}" aria-label="${name}" title="${name}" aria-pressed="${i === present}"></button>`,
    ).join('')}</div>
  </div>`

export function wireColours(set: (colour: number) => void) {
  onPress('#sheet', {
    '[data-colour]': button => {
      set(Number(button.dataset.colour))
      closeSheet()
    },
  })
}
