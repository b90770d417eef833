/** The keyboard's place on the page: kept through a new drawing, and held inside a dialog. */

const STOPS = 'button, a[href], input, select, textarea, summary, [tabindex]'

const stops = (root: Element) => [...root.querySelectorAll<HTMLElement>(STOPS)]

/** What tells a control from its neighbours, whatever its state or language. */
const marks = (control: HTMLElement) => control.tagName + control.id + JSON.stringify({ ...control.dataset })

const kind = (control: HTMLElement) => control.tagName + control.id + Object.keys(control.dataset)

/**
 * Call before drawing `root` anew, and the answer afterwards: the control that had the focus gets it again,
 * unless the drawing has put it elsewhere.
 */
export function keepFocus(root: Element) {
  const had = document.activeElement
  if (!(had instanceof HTMLElement) || !root.contains(had)) return () => {}
  const mine = marks(had)
  const alike = () => stops(root).filter(control => marks(control) === mine)
  const place = alike().indexOf(had)
  const { selectionStart: from, selectionEnd: to } = had as Partial<HTMLInputElement>
  return () => {
    if (document.activeElement !== document.body) return
    const control = alike()[place]
    control?.focus({ preventScroll: true })
    // who writes goes on where they were, and not at the end
    if (typeof from === 'number') (control as HTMLInputElement | undefined)?.setSelectionRange(from, to!)
  }
}

/**
 * As `keepFocus`, for a whole view, where what had the focus may be gone. "Next" may have become another's "next":
 * then the same place has it again. After a row was deleted it goes to what has moved up, as far from the end as what
 * followed the row; but not to the next "delete", nor into a field.
 */
export function keepPlace(root: Element) {
  const before = stops(root)
  const at = before.indexOf(document.activeElement as HTMLElement)
  if (at < 0) return () => {}
  const refocus = keepFocus(root)
  const marked = before.map(marks)
  const lost = kind(before[at])
  return () => {
    refocus()
    if (document.activeElement !== document.body) return
    const now = stops(root)
    const fewer = now.length < before.length
    const moved = now.findIndex((control, i) => marks(control) !== marked[i])
    const place = fewer ? Math.max(0, now.length - (before.length - at - 1)) : moved < 0 ? at : moved
    const others = [...now.slice(place), ...now.toReversed()].filter(
      control => !control.matches('input, textarea') && !(fewer && kind(control) === lost),
    )
    const same = now.length === before.length && kind(now[at]) === lost ? [now[at]] : []
    for (const control of [...same, ...others]) {
      control.focus({ preventScroll: true })
      // one that is hidden or disabled doesn't take it
      if (document.activeElement === control) return
    }
  }
}

/**
 * After a new view was drawn into `main`: unless it took the focus itself, the control that once led away from it
 * gets it, or else the view as a whole, whose name is then told. What lies over the views keeps it.
 */
export function arrive(main: HTMLElement, ledAway?: () => void) {
  const at = document.activeElement
  if (!(at instanceof HTMLElement) || (at !== main && main.contains(at))) return
  if (at !== document.body && !main.parentElement!.contains(at)) return
  at.blur()
  ledAway?.()
  if (document.activeElement === document.body) main.focus({ preventScroll: true })
}

/** Gives a dialog the focus; the answer hands it back to where it was. */
export function takeFocus(dialog: HTMLElement) {
  const had = document.activeElement
  const mine = had instanceof HTMLElement ? marks(had) : ''
  dialog.tabIndex = -1
  dialog.focus({ preventScroll: true })
  return () => {
    const ours = document.activeElement === document.body || dialog.contains(document.activeElement)
    if (!ours || !(had instanceof HTMLElement)) return
    // the page under the dialog may have been drawn anew
    const back = had.isConnected ? had : stops(document.body).find(control => marks(control) === mine)
    back?.focus({ preventScroll: true })
  }
}

/** Tab goes round inside the dialog, and a note that belongs to it, instead of wandering off to the page behind it. */
export function tabWithin(dialog: HTMLElement, e: KeyboardEvent, note?: HTMLElement) {
  if (e.key !== 'Tab') return
  const all = [...stops(dialog), ...(note ? stops(note) : [])].filter(
    one => one.tabIndex >= 0 && !one.matches(':disabled') && one.checkVisibility(),
  )
  if (e.shiftKey) all.reverse()
  const at = document.activeElement as HTMLElement
  const next = all[all.indexOf(at) + 1] ?? null
  if (at !== dialog && dialog.contains(at) && dialog.contains(next)) return
  e.preventDefault()
  ;(next ?? all[0])?.focus()
}
