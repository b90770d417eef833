/** What the groups of the settings have in common. */
import { type Choice, type Markup, row, segment } from '../../runtime/controls'
import type { Icon } from '../../runtime/icons'
import { store } from '../../runtime/store'

/** `wire` gets the group's own element, so that it never hears a control of another screen. */
export type Group = { title: string; icon: Icon; html: () => string; wire?: (body: HTMLElement) => void }

/** A segment over a number in the store; the screen stores the press and draws itself again. */
export const numberSegment = (key: string, fallback: number, choices: readonly Choice[]) =>
  segment('value', store.get<unknown>(key, fallback), choices, { 'data-key': key })

/** A caption with its control: beside it where there is room, else under it. */
export const setting = (title: Markup, line: Markup, end: Markup) =>
  row({ title, line, end }, { class: 'setting' })
