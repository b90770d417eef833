/** The page where the user pins sections and puts them in order. */
import './mysecs.css'
import { redraw, type View } from '../runtime/router'
import { type Section, secCount, WORLDS } from '../runtime/sections'
import { keep, toast } from '../runtime/sheet'
import { store } from '../runtime/store'
import { $$ } from '../runtime/text'
import { keysIn, mySecs, newTag, secIcon, sections, sectionsOf } from './pins'

const MOST = 8

const pinned = (s: Section, i: number, all: Section[]) => `<div class="row">
  ${secIcon(s)}<b class="grow">${s.n}</b>
  <button type="button" class="round" data-up="${s.k}" aria-label="أعلى" ${i ? '' : 'disabled'}>↑</button>
  <button type="button" class="round" data-down="${s.k}" aria-label="أسفل" ${i < all.length - 1 ? '' : 'disabled'}>↓</button>
  <button type="button" class="round" data-unpin="${s.k}" aria-label="إزالة">✕</button></div>`

const choice = (s: Section, on: boolean) => `<button type="button" class="row" data-pin="${s.k}">
  ${secIcon(s)}<span class="grow"><b>${s.n}${newTag(s.k)}</b><small>${s.d}</small></span>
  <span class="star ${on ? 'on' : ''}" role="img" aria-label="${on ? 'مثبّت' : 'غير مثبّت'}">${on ? '★' : '☆'}</span></button>`

function save(keys: string[]) {
  keep('mySecs', keys)
  redraw('mysecs')
}

/** Moves a section. Its buttons go along, so the next Enter moves it on. */
function move(key: string, step: 1 | -1) {
  const keys = mySecs()
  const from = keys.indexOf(key)
  keys.splice(from + step, 0, ...keys.splice(from, 1))
  save(keys)
}

function toggle(key: string) {
  const keys = mySecs()
  if (keys.includes(key)) save(keys.filter(k => k !== key))
  else if (keys.length >= MOST) toast('اختر 8 أقسام على الأكثر')
  else save([...keys, key])
}

export const mysecs: View = {
  root: 'in-mysecs',
  title: () => 'أقسامي',
  render() {
    const keys = mySecs()
    const open = keysIn('pickOpen')
    const groups = WORLDS.map(w => {
      const all = sectionsOf(w)
      const stars = all.filter(s => keys.includes(s.k)).length
      return `<details class="fold" data-group="${w.id}" ${open.includes(w.id) ? 'open' : ''}>
        <summary><b class="grow">${w.n}</b><small>${secCount(all.length)}${stars ? ` · ★ ${stars}` : ''}</small></summary>
        ${all.map(s => choice(s, keys.includes(s.k))).join('')}</details>`
    })
    return `<p class="lead">اضغط ☆ على الأقسام الأهم لديك (حتى 8)، ورتّبها بالسهمين.</p>
      ${keys.length ? `<div class="list pinned">${sections(keys).map(pinned).join('')}</div>` : ''}<div class="folds">${groups.join('')}</div>`
  },
  after() {
    for (const fold of $$<HTMLDetailsElement>('#main .fold'))
      fold.addEventListener('toggle', () => {
        const others = keysIn('pickOpen').filter(id => id !== fold.dataset.group)
        store.set('pickOpen', fold.open ? [...others, fold.dataset.group] : others)
      })
    for (const button of $$('#main [data-pin], #main [data-up], #main [data-down], #main [data-unpin]'))
      button.addEventListener('click', () => {
        const { pin, unpin, up, down } = button.dataset
        if (pin ?? unpin) toggle((pin ?? unpin)!)
        else if (up) move(up, -1)
        else if (down) move(down, 1)
      })
  },
}
