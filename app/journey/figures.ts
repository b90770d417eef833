/** The forms in which the counting screens show their numbers. A screen that uses them names this root too. */
import './figures.css'
import { ART2 } from '../runtime/art'
import type { Markup } from '../runtime/controls'
import { dayKey, noonOf, utcDay } from '../runtime/days'
import { LOC } from '../runtime/translation/lang'

/** 12,345 in every language. */
const grouped = (n: number) => n.toLocaleString('en-US')

const formats: Partial<Record<string, Intl.DateTimeFormat>> = {}

/**
 * The weekday of the day with this key, in the reader's language. The platform's short Thursday in Bengali is a long
 * one.
 */
export const weekday = (day: string, length: 'short' | 'long' = 'short') =>
  (formats[length] ??= new Intl.DateTimeFormat(LOC, { weekday: length, timeZone: 'UTC' }))
    .format(utcDay(noonOf(day)))
    .replace(/^বৃহস্পতি$/, 'বৃহ')

export const banner = (picture: string) => `<img class="scene" src="${ART2(picture)}" alt="">`

/** A number over what it counts. */
export const figure = (value: number | string, label: Markup, kind = '') =>
  `<div class="figure ${/^0%?$/.test(`${value}`) ? 'none ' : ''}${kind}"><b>${typeof value === 'number' ? grouped(value) : value}</b><small>${label}</small></div>`

/** A circle for each day, filled where `done` says so. */
export function dayDots(days: string[], done: (day: string) => unknown) {
  const dot = (day: string) =>
    `<li class="${done(day) ? 'done' : ''}" ${day === dayKey() ? 'aria-current="date"' : ''}>
      <i>${done(day) ? '✓' : ''}</i><small data-ar>${weekday(day)}</small></li>`
  return `<ol class="daydots">${days.map(dot).join('')}</ol>`
}

export const footnote = (text: Markup) => `<p class="ref footnote">${text}</p>`
