/** The designer: a sheet in which a text gets its size and design, and leaves as a picture. */
import './share.css'
import { ayatPlace, ayatText } from '../quran/item'
import { Q } from '../quran/model'
import { SMALL } from '../runtime/art'
import { type Choice, onPress, segment, sheetHead } from '../runtime/controls'
import { I, ic } from '../runtime/icons'
import { sharesFile } from '../runtime/save'
import { type Card, MOST_AYAT } from '../runtime/sharing'
import { keep, openSheet } from '../runtime/sheet'
import { store } from '../runtime/store'
import { storedNumber } from '../runtime/stored'
import { $, esc, pressOnly } from '../runtime/text'
import { tl } from '../runtime/translation/translate'
import { forScreen, keepPicture, preview } from './canvas'
import { ART_TH, type Design } from './designs'
import { artCard } from './picture'

/** The ayat a to b of surah s. */
type Range = { s: number; a: number; b: number }

const SIZES: Choice[] = [
  ['snap', 'سناب وستوري'],
  ['post', 'بوست'],
]
const FIRST_PHOTO = ART_TH.findIndex(design => design.photo)

const storedSize = () => (store.get<unknown>('cardFmt', 'post') === 'snap' ? 'snap' : 'post')
const storedDesign = () =>
  ART_TH[Math.min(storedNumber('cardTh', FIRST_PHOTO), ART_TH.length - 1)] ?? ART_TH[FIRST_PHOTO]

function rangeRow({ s, a, b }: Range) {
  const full = b === Q!.surahs[s - 1][2] || b - a + 1 >= MOST_AYAT
  return `<div class="range"><b>الآيات</b><span class="stepper">
    <button type="button" class="step" id="shLess" aria-label="آية أقل" ${b > a ? '' : 'disabled'}>−</button>
    <output>${b > a ? `من ${a} إلى ${b}` : `الآية ${a}`}</output>
    <button type="button" class="step" id="shMore" aria-label="أضف الآية التالية" ${full ? 'disabled' : ''}>+</button>
  </span></div>`
}

function swatch(design: Design, chosen: Design) {
  const picture = design.post ?? design.img
  return `<button type="button" data-th="${ART_TH.indexOf(design)}" aria-pressed="${design === chosen}"
    aria-label="${design.n}" title="${design.n}" style="background:linear-gradient(150deg,${design.bg});color:${design.line}">
    ${picture ? `<img src="${SMALL(picture)}" alt="">` : '<i></i>'}</button>`
}

const swatches = (chosen: Design) =>
  ART_TH.toSorted((one, other) => Number(!one.photo) - Number(!other.photo))
    .map(design => swatch(design, chosen))
    .join('')

const keepButton = () =>
  sharesFile(new File([], 'a.png', { type: 'image/png' }))
    ? `${ic(I.share)}<span>مشاركة</span>`
    : `${ic(I.image)}<span>احفظ الصورة</span>`

/** Opens the designer, and settles when its first picture is drawn. */
export function shareCard({ rng, ...card }: Card & { rng?: Range }, title: string, file: string) {
  let fmt: 'post' | 'snap' = storedSize()
  let th = storedDesign()
  openSheet(
    `${sheetHead(title)}<div class="designer">
      <div class="choices">${rng ? rangeRow(rng) : ''}${segment('fmt', fmt, SIZES)}
        <div class="swatches" role="group" aria-label="التصميم">${swatches(th)}</div></div>
      <div class="stage"><img id="shImg" alt="${esc(card.ref ?? '')}" hidden></div>
      <button type="button" class="btn wide" id="shKeep">${keepButton()}</button></div>`,
    'in-share',
  )
  const shown = $<HTMLImageElement>('#shImg')!
  let draws = 0
  let current: { canvas: HTMLCanvasElement; name: string } | undefined

  async function draw() {
    const [turn, name] = [++draws, `${file}-${fmt}.png`]
    const canvas = await artCard({ ...card, fmt, th })
    if (turn !== draws || !shown.isConnected) return
    current = { canvas, name }
    Object.assign(shown, { src: preview(forScreen(canvas)), hidden: false })
  }

  function choose(button: HTMLElement, key: string, value: unknown) {
    keep(key, value)
    pressOnly(button)
    return draw()
  }

  onPress('#sheet', {
    '#shLess': () => shareAyah(rng!.s, rng!.a, rng!.b - 1),
    '#shMore': () => shareAyah(rng!.s, rng!.a, rng!.b + 1),
    '[data-fmt]': button => {
      fmt = button.dataset.fmt as typeof fmt
      return choose(button, 'cardFmt', fmt)
    },
    '[data-th]': button => {
      th = ART_TH[Number(button.dataset.th)]
      return choose(button, 'cardTh', ART_TH.indexOf(th))
    },
    '#shKeep': () => current && keepPicture(current.canvas, current.name),
  })
  $('.swatches [aria-pressed="true"]')!.scrollIntoView({ block: 'nearest', inline: 'center' })
  return draw()
}

/** "سورة البقرة · الآية 255", in the reader's language. */
export const ayatReference = (s: number, a: number, b = a) => tl(ayatPlace(s, a, b))

export async function shareAyah(s: number, a: number, last = a) {
  if (!Q) return
  const b = Math.max(a, last)
  const card = { text: ayatText(s, a, b), ref: ayatReference(s, a, b), rng: { s, a, b } }
  if (b === a) return shareCard(card, 'صمّم صورة للآية', `ayah-${s}-${a}`)
  return shareCard(card, 'صمّم صورة للآيات', `ayah-${s}-${a}-${b}`)
}

export const shareText = (text: string, reference = '', quran = false) =>
  shareCard({ text, ref: tl(reference), quran }, quran ? 'صمّم صورة للآية' : 'صمّم صورة للمشاركة', 'zarqen')
