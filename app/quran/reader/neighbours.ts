/** The next page waits to the left of the current one, the previous to its right. */
import { otherFit } from './fill'
import { mHeadHTML } from './header'
import { gap, pagesShown, spreadOn, useText } from './look'
import { paintAyc } from './paint'
import { pageURL, urlDone, urlKey } from './pictures'
import { el, loadSeq, PAGES, page, readerOpen } from './state'

/** 1 is the page ahead, -1 the page behind. */
export function neighbour(direction: number) {
  const img = el.pages().querySelector<HTMLImageElement>(direction > 0 ? '#pgNbL' : '#pgNbR')!
  return { img, wrap: img.parentElement!, head: img.previousElementSibling! }
}

export function buildNeighbours() {
  for (const id of ['pgNbL', 'pgNbR'])
    el.pages().insertAdjacentHTML(
      'beforeend',
      `<div class="pgnbw" aria-hidden="true" hidden><div class="mhead nbh" inert></div><img id="${id}" class="pgnb" alt="" draggable="false"></div>`,
    )
}

const off = () => spreadOn() || useText() || !readerOpen()

export function placeNeighbours() {
  for (const direction of [1, -1])
    neighbour(direction).wrap.style.left = `calc(${-direction} * (100% + ${gap()}px))`
}

async function load(direction: number) {
  const { img, wrap, head } = neighbour(direction)
  const n = page + direction
  const key = off() || n < 1 || n > PAGES ? '' : urlKey(n)
  if (key) head.innerHTML = mHeadHTML(n)
  if (img.dataset.key === key && !wrap.hidden) return
  img.dataset.key = key
  img.removeAttribute('src')
  wrap.hidden = true
  const url = key && (await pageURL(n).catch(() => ''))
  if (!url || img.dataset.key !== key) return
  img.src = url
  img.dataset.p = String(n)
  wrap.hidden = false
}

let later: ReturnType<typeof setTimeout>

/** The right pages beside the new one, then those that a toggle of the bars will need. */
async function syncNeighbours() {
  clearTimeout(later)
  placeNeighbours()
  await Promise.all([load(1), load(-1)])
  if (useText() || !readerOpen()) return
  if (!off()) paintAyc()
  clearTimeout(later)
  later = setTimeout(prepareToggle, 600)
}

/**
 * After a drawing, a toggle of the bars and a zoom: the pages in the fit that they need now, at once when that
 * is ready, and only then their neighbours.
 */
export async function fillSwap() {
  const seq = loadSeq
  const shown = useText() ? [] : [el.main(), el.second()].filter(img => img.src)
  const pages = shown.map(img => Number(img.dataset.p))
  if (!pages.every(urlDone)) await Promise.allSettled(pages.map(p => pageURL(p)))
  if (seq !== loadSeq || shown.some((img, i) => img.dataset.p !== String(pages[i]))) return
  shown.forEach((img, i) => {
    const url = urlDone(pages[i])
    if (url && url !== img.getAttribute('src')) img.src = url
  })
  await syncNeighbours()
}

function prepareToggle() {
  const fit = otherFit()
  if (!fit || useText() || !readerOpen()) return
  const pages = spreadOn() ? pagesShown() : [page, page + 1, page - 1]
  for (const p of pages) if (p > 2 && p <= PAGES) pageURL(p, fit).catch(() => {})
}
