/** A picture from the press to its showing, once its ground has loaded; and the garden at its fullest. */
import { type Bench, median, opened, type Row } from '../bench'

/** Runs in the page. A baseline puts the finished picture on a canvas and encodes it, which the browser alone needs. */
async function pictures([buttons, picture]: string[]) {
  const [ms, base]: number[][] = [[], []]
  const shown = () => document.querySelector<HTMLImageElement>(picture)
  for (const measured of [false, true])
    for (const button of document.querySelectorAll<HTMLElement>(buttons)) {
      shown()?.removeAttribute('src')
      await new Promise(requestAnimationFrame)
      let start = performance.now()
      button.click()
      while (!shown()?.src) await new Promise(later => setTimeout(later))
      await shown()!.decode()
      if (!measured) continue
      ms.push(performance.now() - start)
      start = performance.now()
      const { naturalWidth: width, naturalHeight: height } = shown()!
      const canvas = Object.assign(document.createElement('canvas'), { width, height })
      canvas.getContext('2d', { willReadFrequently: true })!.drawImage(shown()!, 0, 0)
      canvas.toDataURL('image/jpeg', 0.92)
      base.push(performance.now() - start)
    }
  return { ms, base }
}

/** Runs in the page. Reading a pixel makes the canvas finish its drawing. */
async function garden() {
  const ms: number[] = []
  for (let i = 0; i < 20; i++) {
    await new Promise(requestAnimationFrame)
    const start = performance.now()
    document.querySelector<HTMLElement>('#gardenGo')!.click()
    document.querySelector('canvas')!.getContext('2d')!.getImageData(0, 0, 1, 1)
    ms.push(performance.now() - start)
  }
  return ms
}

const LONGEST = { favs: [{ id: 'ay:2:282', k: 'ayah', s: 2, a: 282, b: 282, r: 'سورة البقرة · الآية 282' }] }

// biome-ignore format: a table
const CASES: [what: string, view: string, store: object, buttons: string, picture: string][] = [
  ['Post of 2:282, slowest of 26 designs', 'favs', LONGEST, '[data-th]', '#shImg'],
  ['Story of 2:282, slowest of 26 designs', 'favs', { ...LONGEST, cardFmt: 'snap' }, '[data-th]', '#shImg'],
  ['Wallpaper, slowest of 20', 'wallpapers', {}, '[data-wall]', '#wallImg'],
  ['Certificate, slowest of 4', 'badges', { palms: 1 }, '[data-tpl]', '#certImg'],
]

const bench: Bench = async (browser, url) => {
  const rows: Row[] = []
  for (const [what, view, store, buttons, picture] of CASES) {
    const page = await opened(browser, `${url}#${view}`, store)
    if (view === 'favs') await page.click('[data-picture]')
    await page.waitForSelector(buttons)
    const { ms, base } = await page.evaluate(pictures, [buttons, picture])
    await page.close()
    rows.push({
      what,
      ms: Math.max(...ms),
      beside: 'only encoding it',
      base: median(base),
      goal: 'under 300 ms',
    })
  }
  const press = async (palms: number) => {
    const page = await opened(browser, `${url}#garden`, { palms })
    return median(await page.evaluate(garden).finally(() => page.close()))
  }
  // a garden of 600 is full, and a press draws nothing any more
  const [ms, base] = [await press(570), await press(1)]
  return [
    ...rows,
    { what: 'Garden: a press at 570 palms', ms, beside: 'at a few', base, goal: 'under 16 ms' },
  ]
}
export default bench
