/** A line of chips that is longer than the column. */
import { $ } from '../runtime/text'

/** Brings the pressed chip to the middle once the chips are translated, and leaves the page's own scroll alone. */
export function centreRail() {
  const rail = $('#main .rail')
  requestAnimationFrame(() => {
    const chip = rail?.querySelector<HTMLElement>('[aria-pressed="true"]')
    if (chip) rail!.scrollLeft = chip.offsetLeft + (chip.offsetWidth - rail!.clientWidth) / 2
  })
}
