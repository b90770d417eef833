import { I, type Icon, ic } from '../../runtime/icons'

/** A tile of the reader's sheets; one that can be on or off is told which. */
export const rtTile = (id: string, name: string, icon: Icon, on?: boolean) =>
  `<button type="button" class="rt" id="${id}"${on === undefined ? '' : ` aria-pressed="${on}"`}>${ic(I[icon])}<span>${name}</span></button>`
