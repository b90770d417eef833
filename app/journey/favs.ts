/** The favourites in one place, sorted into coloured groups. */
import './favs.css'
import { ayahText } from '../quran/ayat'
import { type Favourite, favs, picturePassage, starIco } from '../quran/favs'
import { ayahRange, ayatPlace, ended } from '../quran/item'
import { Q, whenQuran } from '../quran/model'
import { ART2 } from '../runtime/art'
import { onPress, rowButton, sheetHead } from '../runtime/controls'
import { I, ic } from '../runtime/icons'
import { takeOut } from '../runtime/question'
import { redraw, type View } from '../runtime/router'
import { sharing } from '../runtime/sharing'
import { keep, openSheet } from '../runtime/sheet'
import { store } from '../runtime/store'
import { dayWith } from '../runtime/stored'
import { esc } from '../runtime/text'
import { EN, RTL } from '../runtime/translation/lang'
import { tl } from '../runtime/translation/translate'

/** The groups that a favourite can be put in. */
const FAV_G = [
  { key: 'love', name: 'أحبها', colour: '#D9667F' },
  { key: 'hifz', name: 'للحفظ', colour: '#3F9A94' },
  { key: 'tadab', name: 'للتدبّر', colour: '#D99A3E' },
  { key: 'dua', name: 'للدعاء', colour: '#7C6BD6' },
]
type Group = (typeof FAV_G)[number]

const groupOf = ({ g }: Favourite) => FAV_G.find(({ key }) => key === g)
const named = ({ name, colour }: Group) => `<i class="dot" style="background:${colour}"></i>${name}`
const textOr = (value: unknown) => (typeof value === 'string' ? value : '')

/** A hadith stays in the language in which it was starred: Arabic, or English and what is laid over it. */
const inArabic = (text: string) => /^\P{L}*\p{Script=Arabic}/u.test(text)

const favText = (text: string) => (inArabic(text) ? text : tl(text))

/** Whether the Quran is there, and has these ayat. */
const real = (s: number, a: number, b: number) =>
  [s, a, b].every(Number.isInteger) && a >= 1 && b <= (Q?.surahs[s - 1]?.[2] ?? 0)

function words(one: Favourite) {
  if (one.k === 'ayah') {
    const { s, a, b } = one
    const text = (ayah: number) => (a < b ? ended(ayahText(s, ayah), ayah) : esc(ayahText(s, ayah)))
    const ayat = ayahRange(a, b).map(text)
    return `<p class="q">﴿${ayat.join(' ')}﴾</p>`
  }
  const text = esc(favText(textOr(one.t)))
  if (!text) return ''
  return inArabic(textOr(one.t))
    ? `<p class="tx">${text}</p>`
    : `<p class="latin" dir="${EN && RTL ? 'auto' : 'ltr'}" data-ar>${text}</p>`
}

function card(one: Favourite, i: number) {
  const group = groupOf(one)
  const ayat = one.k === 'ayah'
  const known = !ayat || real(one.s, one.a, one.b)
  // a stored record may name who tells of reciting the ayat
  const source = ayat && known ? ayatPlace(one.s, one.a, one.b) : textOr(one.r)
  const itsWords = `aria-describedby="fav${i}"`
  return `<div class="card fav ${group ? 'tint' : ''}" data-fav="${esc(one.id)}" ${group ? `style="--tint:${group.colour}"` : ''}>
    <div id="fav${i}">${known ? words(one) : ''}</div><div class="source"><span class="ref grow">${esc(source)}</span>
      <button type="button" class="round" data-picture ${itsWords} aria-label="صمّم صورة" title="صمّم صورة">${ic(I.image)}</button>
      <button type="button" class="round" data-unstar="${esc(one.id)}" ${itsWords} aria-label="إزالة" title="إزالة">${starIco(true)}</button></div>
    <button type="button" class="chip" data-group ${itsWords}>${group ? named(group) : '＋ ضعها في مجموعة'}</button></div>`
}

const none =
  () => `<div class="card nothing"><img src="${ART2('empty-favs')}" alt=""><b>لا شيء في مفضلتك بعد</b>
  <p>اضغط على النجمة بجانب أي ذكر أو حديث، أو على «مفضلة» حين تحدد آية في المصحف، وستجدها هنا.</p></div>`

function list(all: Favourite[]) {
  const inUse = FAV_G.filter(group => all.some(one => groupOf(one) === group))
  const chosen = inUse.find(({ key }) => key === store.get('favG', 'all'))
  const chip = (group?: Group) =>
    `<button type="button" class="chip" data-filter="${group?.key ?? 'all'}" aria-pressed="${group === chosen}">${group ? named(group) : 'الكل'}</button>`
  const shown = chosen ? all.filter(one => groupOf(one) === chosen) : all
  return `<p class="lead">ما حفظته من أذكار وأحاديث وآيات، في مكان واحد. ضع كل واحدة في مجموعة بلونها لتجدها بسرعة.</p>
    ${inUse.length ? `<div class="chips">${chip()}${inUse.map(chip).join('')}</div>` : ''}${shown.map(card).join('')}`
}

function save(all: Favourite[]) {
  keep('favs', all)
  redraw('favs')
}

function groupSheet(one: Favourite) {
  const choice = (group: Group) => {
    const on = group === groupOf(one)
    return rowButton(
      { title: named(group), end: on ? '<span class="end mark">✓</span>' : '' },
      { 'data-into': group.key, 'aria-pressed': on },
    )
  }
  const out = groupOf(one) ? rowButton({ title: 'بلا مجموعة', end: '' }, { 'data-into': '' }) : ''
  openSheet(
    `${sheetHead('ضعها في مجموعة')}<div class="list">${FAV_G.map(choice).join('')}${out}</div>`,
    'in-favs',
  )
  onPress('#sheet', {
    '[data-into]': ({ dataset }) =>
      save(favs().map(each => (each.id === one.id ? { ...each, g: dataset.into || undefined } : each))),
  })
}

function picture(one: Favourite) {
  if (one.k !== 'ayah') sharing.shareText(favText(textOr(one.t)), textOr(one.r), false)
  else if (real(one.s, one.a, one.b)) picturePassage(one)
}

function unstar(one: Favourite) {
  const at = favs().findIndex(({ id }) => id === one.id)
  takeOut('أُزيلت من مفضلتي', at, favs, all => keep('favs', all))
}

/** A press inside a card, for its favourite if that still is one. */
const onCard = (act: (one: Favourite) => void) => (button: HTMLElement) => {
  const one = favs().find(({ id }) => id === button.closest<HTMLElement>('[data-fav]')!.dataset.fav)
  if (one) act(one)
}

export const favourites: View = {
  root: 'in-favs',
  title: () => 'مفضلتي',
  moment: dayWith('favs'),
  render() {
    const all = favs()
    return all.length ? list(all) : none()
  },
  after() {
    whenQuran('favs')
    onPress('#main', {
      '[data-filter]': ({ dataset }) => {
        store.set('favG', dataset.filter)
        redraw('favs')
      },
      '[data-group]': onCard(groupSheet),
      '[data-picture]': onCard(picture),
      '[data-unstar]': onCard(unstar),
    })
  },
}
