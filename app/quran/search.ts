/** Searching the Quran in a view of its own. */

import type { View } from '../runtime/router'
import { goAttr } from '../runtime/sections'
import { nOf } from '../runtime/text'
import { readNames } from './called'
import {
  card,
  form,
  hintHTML,
  hitsOf,
  LOADING,
  NEAR,
  NOTHING,
  paint,
  partCard,
  parts,
  surahCard,
} from './hits'
import { plainHits, prepare } from './match'
import { nameShown, Q, qReady } from './model'
import type { Hit } from './nearby'
import { openAyah } from './open'

const VIEW_HINT = 'البحث في المصحف كله، ولا يلزم كتابة التشكيل.'

/** `SEARCHQ` is a query handed over by the app-wide search. A later showing has none. */
function after(SEARCHQ = '') {
  const { box, info, list } = parts('qFind')

  function run() {
    if (!Q) {
      info.textContent = LOADING
      return
    }
    const typed = box.value
    const found = hitsOf(typed, plainHits)
    const hits = found ?? []
    const inIndex = (surah: number) => goAttr('mushaf', nameShown(surah))
    const named = [...partCard(typed), ...surahCard(typed, () => 'فهرس السور', inIndex)]
    const count = nOf(hits.length, 'آية', true)
    if (hits.length > 40) info.textContent = `وجدنا ${count}، وهذه أول 40 منها`
    else if (hits.length) info.textContent = `وجدنا ${count}`
    else if (!found) info.textContent = VIEW_HINT
    else info.innerHTML = named.length ? '' : hintHTML(NOTHING, typed)
    const heading = hits.every(({ rank }) => rank === 4) ? `<h3>${NEAR}</h3>` : ''
    const draw = (hit: Hit, i: number) => (i ? '' : heading) + card(hit, `data-row="${hit.row}"`)
    paint(list, named, hits, draw, 40, () => (info.textContent = `وجدنا ${count}`))
  }

  box.value = SEARCHQ
  box.addEventListener('input', run)
  list.addEventListener('click', e => {
    const row = (e.target as Element).closest<HTMLElement>('[data-row]')?.dataset.row
    if (!row) return
    const [surah, ayah, page] = Q!.search[+row]
    void openAyah(page, surah, ayah)
  })
  box.focus()
  readNames()
  if (SEARCHQ) run()
  if (Q) prepare()
  else void qReady.then(run)
}

export const search: View = {
  root: 'in-hits',
  title: () => 'البحث في القرآن',
  tab: 'mushaf',
  render: () => form('qFind', 'اكتب كلمة، مثلاً: الصبر', VIEW_HINT),
  after,
}
