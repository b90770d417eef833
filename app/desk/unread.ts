/** So soon, in ms, nobody has read what came on the screen: a press was meant for what lay there before. */
const UNREAD = 500

let cameAt = 0

export const came = () => {
  cameAt = performance.now()
}

/** From now on the page drops such presses, those on something new (`came`) too. */
export function dropUnread() {
  document.addEventListener('visibilitychange', came)
  for (const type of ['mousedown', 'click'] as const)
    addEventListener(
      type,
      event => {
        if (!event.detail || performance.now() - cameAt >= UNREAD) return
        event.stopImmediatePropagation()
        event.preventDefault()
      },
      true,
    )
}
