/** A tool that works on one page asks which, when two face each other. */
import './sheets.css'
import { onPress, sheetHead } from '../../runtime/controls'
import { openSheet } from '../../runtime/sheet'
import { tl } from '../../runtime/translation/translate'
import { ayLabel } from '../ayat'
import { Q } from '../model'
import { sideMark } from './header'
import { pagesShown } from './look'
import { firstOn } from './reader'

function choice(p: number) {
  return `<button type="button" class="rt" data-which="${p}">${sideMark(p)}<b>صفحة ${p}</b>
    ${Q ? `<small data-ar dir="auto">${tl(ayLabel(firstOn(p)))}</small>` : ''}</button>`
}

/** The choices stand as the pages do, in every language. */
export function onWhichPage(use: (p: number) => void) {
  const pages = pagesShown()
  if (pages.length < 2) return use(pages[0])
  openSheet(
    `${sheetHead('على أي صفحة؟')}<div class="rtiles which">${pages.map(choice).join('')}</div>`,
    'in-rsheet',
  )
  onPress('#sheet', { '[data-which]': button => use(Number(button.dataset.which)) })
}
