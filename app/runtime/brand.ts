/** The app's name and marks. */
import { $$ } from './text'
import { tl } from './translation/translate'

export const appName = 'زرقين'

export const logoHTML = () => `<span class="logo" role="img" aria-label="${appName}" data-ar>
  <img class="onlight" src="brand/wordmark.png" alt=""><img class="ondark" src="brand/wordmark-light.png" alt="">
</span>`

/** The app's sign, as markup. */
export const MARK = '<img class="mark" src="brand/mark.png" alt="" aria-hidden="true">'

/** The name's first letter stands in the banner's icon. */
export function applyName() {
  for (const element of $$('.brandName')) element.textContent = appName
  for (const icon of $$('#bannerIc')) {
    icon.dataset.ar = ''
    icon.textContent = [...appName.replace(/[\u064B-\u0652]/g, '')][0]
  }
  document.title = tl(appName)
}

/** The mark's outline in a box of 100 by 124, and what is cut out of it: a dome, its stem and a crescent. */
export const DROP = 'M50 2C62 20 92 46 92 78A42 42 0 0 1 8 78C8 46 38 20 50 2Z'
export const DROP_CUTS =
  'M22 124V98C22 82 40 78 50 62C60 78 78 82 78 98V124Z' +
  'M49.15 53.85a.85 .85 0 0 1 1.7 0v5.8a.85 .85 0 0 1-1.7 0Z' +
  'M54.5 49.6A6.4 6.4 0 1 1 54.5 38.4A5 5 0 1 0 54.5 49.6Z'

/** Shapes that every drawing of the mark refers to; they live once, where nothing hides them. */
export const drops = `<svg width="0" height="0" style="position:absolute" aria-hidden="true" focusable="false"><defs>
  <linearGradient id="gmG" x1=".15" y1=".05" x2=".85" y2=".95">
    <stop offset="0" stop-color="#8E7CC3"/><stop offset=".55" stop-color="#E08A9A"/><stop offset="1" stop-color="#F2C48D"/>
  </linearGradient>
  <mask id="gmM" maskUnits="userSpaceOnUse" x="0" y="0" width="100" height="124">
    <rect width="100" height="124" fill="#fff"/>
    <path d="${DROP_CUTS}" fill="#000"/>
  </mask>
</defs></svg>`

export function start() {
  document.body.insertAdjacentHTML('afterbegin', drops)
}
