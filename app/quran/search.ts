/** Searching the Quran in a view of its own. */

import type { View } from '../runtime/router'
import { nOf } from '../runtime/text'
import { card, form, LOADING, NOTHING, paint, parts } from './hits'
import { plainHits, prepare } from './match'
import { Q, qReady } from './model'
import { folded } from './spelling'

const VIEW_HINT = 'البحث في المصحف كله، ولا يلزم كتابة التشكيل.'

/** `SEARCHQ` is a query handed over by the app-wide search. A later showing has none. */
function after(SEARCHQ = '') {
  const { box, info, list } = parts('qFind')

  function run() {
    const q = folded(box.value)
    if (!Q) {
      info.textContent = LOADING
      return
    }
    const hits = q.length < 2 ? [] : plainHits(box.value)
    const count = nOf(hits.length, 'آية', true)
    if (hits.length > 40) info.textContent = `وجدنا ${count}، وهذه أول 40 منها`
    else if (hits.length) info.textContent = `وجدنا ${count}`
    else info.textContent = q.length < 2 ? VIEW_HINT : NOTHING
    const cards = hits.slice(0, 40).map(hit => card(hit, `data-open="${Q!.search[hit.row][2]}"`))
    paint(list, cards)
  }

  box.value = SEARCHQ
  box.addEventListener('input', run)
  box.focus()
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
