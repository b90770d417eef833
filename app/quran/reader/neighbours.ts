/** The next page waits to the left of the current one, the previous to its right. */
import { ASP, fillAspect, mFillOn } from './fill'
import { mHeadHTML } from './header'
import { pagesShown, useText } from './look'
import { frameOut, frmPaint, paintLater } from './paint'
import { pageURL, urlKey } from './pictures'
import { rubWidth } from './quarters'
import { el, PAGES, page, readerOpen, ZM } from './state'

type Side = { sign: -1 | 1; wrap: HTMLElement; img: HTMLImageElement; head: HTMLElement }

let sides: Side[] = []

/** -1 lies to the left and holds the next page. */
export const neighbour = (direction: number) => sides.find(side => side.sign === -direction)

export const gap = () => Math.max(rubWidth() + 18, Math.round(0.34 * innerWidth)) + 2 * frameOut()

const off = () => pagesShown().length > 1 || ZM.s > 1 || useText() || el.pane().hidden || !readerOpen()

export function buildNeighbours() {
  sides = ([-1, 1] as const).map(sign => {
    const wrap = document.createElement('div')
    wrap.className = 'pgnbw'
    wrap.hidden = true
    const img = document.createElement('img')
    img.className = 'pgnb'
    img.alt = ''
    img.draggable = false
    img.addEventListener('load', () => {
      placeNeighbours()
      paintLater(60)
    })
    const head = document.createElement('div')
    head.className = 'mhead nbh'
    head.dataset.ar = ''
    head.setAttribute('aria-hidden', 'true')
    wrap.append(img)
    el.pages().append(wrap, head)
    return { sign, wrap, img, head }
  })
}

export function placeNeighbours() {
  const main = el.main()
  const head = el.pane().querySelector<HTMLElement>('#pimgHead')!
  const space = gap()
  el.pages().dataset.gap = String(space)
  for (const { sign, wrap, img, head: copy } of sides) {
    const n = page - sign
    const hide = off() || n < 1 || n > PAGES || !img.getAttribute('src')
    wrap.hidden = hide
    copy.hidden = hide || !head.offsetHeight
    if (hide) continue
    const shift = sign * (main.offsetWidth + space)
    Object.assign(wrap.style, {
      left: `${main.offsetLeft + shift}px`,
      top: `${main.offsetTop}px`,
      width: `${main.offsetWidth}px`,
      height: `${main.offsetHeight}px`,
    })
    Object.assign(copy.style, {
      left: `${head.offsetLeft - el.pages().offsetLeft + shift}px`,
      top: `${head.offsetTop - el.pages().offsetTop}px`,
      width: `${head.offsetWidth}px`,
      height: `${head.offsetHeight}px`,
    })
  }
}

let later: ReturnType<typeof setTimeout>

/** After each drawing: the right pages beside the new one, and those that a toggle of the bars will need. */
export async function syncNeighbours() {
  if (off()) return placeNeighbours()
  await Promise.all(
    sides.map(async ({ sign, img, head }) => {
      const n = page - sign
      if (n < 1 || n > PAGES) {
        img.removeAttribute('src')
        delete img.dataset.key
        return
      }
      const key = urlKey(n, fillAspect(n))
      head.innerHTML = mHeadHTML(n)
      if (img.dataset.key === key && img.getAttribute('src')) return
      img.dataset.key = key
      img.dataset.p = String(n)
      const url = await pageURL(n).catch(() => undefined)
      if (url && img.dataset.key === key) img.src = url
    }),
  )
  placeNeighbours()
  frmPaint()
  clearTimeout(later)
  later = setTimeout(otherFilling, 600)
}

function otherFilling() {
  const aspect = ASP[el.reader().classList.contains('ui') ? 0 : 1]
  if (!aspect || !mFillOn() || off()) return
  for (const p of [page, page + 1, page - 1]) if (p > 2 && p <= PAGES) pageURL(p, aspect).catch(() => {})
}
