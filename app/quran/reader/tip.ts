/** The hint that teaches the long press: once in the app's life, after the reader has stood open for a moment. */
import { ic } from '../../runtime/icons'
import { store } from '../../runtime/store'
import { $ } from '../../runtime/text'
import { el, readerOpen } from './state'

const told = () => store.get<unknown>('lpTip', false) === true

function offer() {
  if (!readerOpen() || told()) return
  // A short note stands in the same place: the hint waits for it.
  if (!$('#toast')!.hidden) return void setTimeout(offer, 600)
  store.set('lpTip', true)
  const tip = document.createElement('div')
  tip.className = 'lptip'
  tip.setAttribute('role', 'status')
  tip.innerHTML = `${ic('@press')}<span>المس أي كلمة مطوّلًا لتظهر خياراتها</span>`
  const out = () => {
    tip.classList.add('out')
    setTimeout(() => tip.remove(), 300)
  }
  tip.addEventListener('click', out)
  setTimeout(out, 3200)
  el.reader().append(tip)
}

/** Offers the tip about the long press, unless the user has had it. */
export function lpTipMaybe() {
  if (!told()) setTimeout(offer, 1200)
}
