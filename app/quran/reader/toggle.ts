/** The bars come and go, and the page grows or shrinks from its old place to its new one. */
import { store } from '../../runtime/store'
import { useText, wideNow } from './look'
import { fillSwap } from './neighbours'
import { clearHl, drawnRect } from './overlay'
import { barsShown, el, ZM } from './state'

export function toggleBars() {
  if (barsShown() && store.get<unknown>('rdPin', false) === true) return
  const calm = ZM.s > 1 || useText() || wideNow() || matchMedia('(prefers-reduced-motion: reduce)').matches
  const from = drawnRect(el.main())
  el.reader().classList.toggle('ui')
  if (useText()) return
  for (const running of el.pane().getAnimations()) running.cancel()
  clearHl()
  void fillSwap()
  const to = drawnRect(el.main())
  if (calm || !from.height || !to.height) return
  const pane = el.pane().getBoundingClientRect()
  const transformOrigin = `${to.left + to.width / 2 - pane.left}px ${to.top - pane.top}px`
  const dx = from.left - to.left + (from.width - to.width) / 2
  const transform = `translate(${dx}px, ${from.top - to.top}px) scale(${from.width / to.width}, ${from.height / to.height})`
  el.pane().animate(
    [
      { transformOrigin, transform },
      { transformOrigin, transform: 'none' },
    ],
    { duration: 240, easing: 'cubic-bezier(.25,.8,.3,1)' },
  )
}
