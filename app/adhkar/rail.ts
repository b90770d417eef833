/** A line of chips that is longer than the column. */
import { $ } from '../runtime/text'

/**
 * Brings the pressed chip to the middle once the chips are translated, and again once their face has come;
 * leaves the page's own scroll alone.
 */
export function centreRail() {
  const rail = $('#main .rail')
  const chip = rail?.querySelector<HTMLElement>('[aria-pressed="true"]')
  if (!chip) return
  const centre = () => {
    rail!.scrollLeft = chip.offsetLeft + (chip.offsetWidth - rail!.clientWidth) / 2
  }
  requestAnimationFrame(() => {
    centre()
    void document.fonts.ready.then(centre)
  })
}
