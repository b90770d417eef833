/** The user's own sections, the mark on new ones, and those opened last. */
import { I, ic } from '../runtime/icons'
import type { ViewKey } from '../runtime/keys'
import { isView, redraw, type View } from '../runtime/router'
import { goBtn, SEC, type Section, secCount, WORLDS, type World } from '../runtime/sections'
import { keep, toast } from '../runtime/sheet'
import { store } from '../runtime/store'
import { storedList } from '../runtime/stored'
import { $$ } from '../runtime/text'

const NEW_SECS: ViewKey[] = ['tajweed', 'review', 'women']
const MOST = 8

const list = (key: string) => [...new Set(storedList(key).filter(item => typeof item === 'string'))]

/** A section exists once its view does. */
export const section = (key: string): Section | undefined => (isView(key) ? SEC[key] : undefined)
export const sections = (keys: string[]) => keys.flatMap(key => section(key) ?? [])

/** A group's sections, as far as they exist. */
export const sectionsOf = (w: World) => sections(w.l.map(([key]) => key))

export const mySecs = () => list('mySecs').filter(section)

const newTag = (key: ViewKey) =>
  NEW_SECS.includes(key) && !list('seenSecs').includes(key) ? '<span class="newtag">جديد</span>' : ''

/** Runs at every show: a section once opened is no longer new, and stands first among the recent. */
export function markSeen(key: string) {
  if (!SEC[key]) return
  const seen = list('seenSecs')
  if (!seen.includes(key)) store.set('seenSecs', [...seen, key])
  store.set('recentSecs', [key, ...list('recentSecs').filter(k => k !== key)].slice(0, 4))
}

export const secIcon = (s: Section) => `<span class="ico secico t-${s.c}">${ic(I[s.i])}</span>`

export const tile = (s: Section) =>
  goBtn(s.k, `${secIcon(s)}<b>${s.n}${newTag(s.k)}</b><small>${s.d}</small>`, `card key t-${s.c}`)

/** Looks like a search box, and leads to the search. */
export const findBar = (text: string) => goBtn('find', `${ic(I.search)}<span>${text}</span>`, 'findbar')

const pill = (s: Section) => goBtn(s.k, `${ic(I[s.i])}<span>${s.n}</span>`, `secpill t-${s.c}`)

export function mySecsHTML() {
  const pins = sections(mySecs())
  const favourites = section('favs') && storedList('favs').length > 0
  if (!pins.length && !favourites)
    return goBtn(
      'mysecs',
      `${ic(I.star)}<span class="grow">ثبّت أقسامك المفضلة هنا</span><span>‹</span>`,
      'pinhint',
    )
  return `<div class="pinhead"><h3>أقسامي</h3>${goBtn('mysecs', pins.length ? 'تعديل' : '＋ أضف', 'link')}</div>
    <div class="pills">${favourites ? goBtn('favs', `${ic(I.star)}<span>مفضلتي</span>`, 'secpill t-sun') : ''}${pins.map(pill).join('')}</div>`
}

export function recentHTML() {
  const recent = sections(list('recentSecs'))
  return recent.length ? `<h3>آخر ما فتحته</h3><div class="pills">${recent.map(pill).join('')}</div>` : ''
}

const pinned = (s: Section, i: number, all: Section[]) => `<div class="row">
  ${secIcon(s)}<b class="grow">${s.n}</b>
  <button type="button" class="round" data-up="${i}" aria-label="أعلى" ${i ? '' : 'disabled'}>↑</button>
  <button type="button" class="round" data-down="${i}" aria-label="أسفل" ${i < all.length - 1 ? '' : 'disabled'}>↓</button>
  <button type="button" class="round" data-unpin="${s.k}" aria-label="إزالة">✕</button></div>`

const choice = (s: Section, on: boolean) => `<button type="button" class="row" data-pin="${s.k}">
  ${secIcon(s)}<span class="grow"><b>${s.n}${newTag(s.k)}</b><small>${s.d}</small></span>
  <span class="star ${on ? 'on' : ''}" role="img" aria-label="${on ? 'مثبّت' : 'غير مثبّت'}">${on ? '★' : '☆'}</span></button>`

function save(keys: string[]) {
  keep('mySecs', keys)
  redraw('mysecs')
}

function swap(i: number, j: number) {
  const keys = mySecs()
  ;[keys[i], keys[j]] = [keys[j], keys[i]]
  save(keys)
}

function toggle(key: string) {
  const keys = mySecs()
  if (keys.includes(key)) save(keys.filter(k => k !== key))
  else if (keys.length >= MOST) toast('اختر 8 أقسام على الأكثر')
  else save([...keys, key])
}

export const mysecs: View = {
  title: () => 'أقسامي',
  render() {
    const keys = mySecs()
    const open = list('pickOpen')
    const groups = WORLDS.map(w => {
      const all = sectionsOf(w)
      const stars = all.filter(s => keys.includes(s.k)).length
      return all.length
        ? `<details class="fold" data-group="${w.id}" ${open.includes(w.id) ? 'open' : ''}>
            <summary><b class="grow">${w.n}</b><small>${secCount(all.length)}${stars ? ` · ★ ${stars}` : ''}</small></summary>
            ${all.map(s => choice(s, keys.includes(s.k))).join('')}</details>`
        : ''
    })
    return `<p class="ref">اضغط ☆ على الأقسام الأهم لديك (حتى 8)، ورتّبها بالسهمين.</p>
      ${keys.length ? `<div class="list pinned">${sections(keys).map(pinned).join('')}</div>` : ''}${groups.join('')}`
  },
  after() {
    for (const fold of $$<HTMLDetailsElement>('#main .fold'))
      fold.addEventListener('toggle', () => {
        const others = list('pickOpen').filter(id => id !== fold.dataset.group)
        store.set('pickOpen', fold.open ? [...others, fold.dataset.group] : others)
      })
    for (const button of $$('#main [data-pin], #main [data-up], #main [data-down], #main [data-unpin]'))
      button.addEventListener('click', () => {
        const { pin, unpin, up, down } = button.dataset
        if (pin ?? unpin) toggle((pin ?? unpin)!)
        else if (up) swap(+up, +up - 1)
        else if (down) swap(+down, +down + 1)
      })
  },
}
