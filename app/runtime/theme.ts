/** Light, dark or black, and the size of the app's text. */

import { segment } from './controls'
import { keepFocus } from './focus'
import { keep } from './sheet'
import { store } from './store'

/** The looks that can be chosen, with their names. */
const MODES = { light: 'فاتح', dark: 'غامق', black: 'أسود', auto: 'حسب الجهاز' }
type Mode = keyof typeof MODES
type Theme = { accent: string; font: string; pattern: string; mode: Mode }

const ACCENT = { dark: '#B9A9E8', light: '#5B4A8B' }
const SIZES: [number, string][] = [
  [1, 'عادي'],
  [1.1, 'كبير'],
  [1.2, 'أكبر'],
]

const modeIn = (key: string) => {
  const mode = store.get<Partial<Theme> | null>(key, null)?.mode
  return mode && Object.hasOwn(MODES, mode) ? mode : undefined
}

const theme: Theme = { accent: 'zarqen', font: 'sans', pattern: 'plain', mode: 'dark' }

const system = () => matchMedia('(prefers-color-scheme: dark)')
export const isDark = () =>
  theme.mode === 'dark' || theme.mode === 'black' || (theme.mode === 'auto' && system().matches)

/** A #rrggbb colour with this opacity. */
export function hexA(colour: string, alpha: number) {
  const channel = (at: number) => Number.parseInt(colour.slice(at, at + 2), 16)
  return `rgba(${channel(1)},${channel(3)},${channel(5)},${alpha})`
}

const listeners: (() => void)[] = []
/** For drawings that take their colours from the theme. */
export const onTheme = (redraw: () => void) => listeners.push(redraw)

const textSize = () => {
  const size = store.get<unknown>('uiz', 1)
  return SIZES.some(([value]) => value === size) ? (size as number) : 1
}

/** The look that an open page was given for itself. */
let worn: boolean | undefined

function paint() {
  const dark = worn ?? isDark()
  const root = document.documentElement
  const colour = dark ? ACCENT.dark : ACCENT.light
  root.classList.toggle('dark', dark)
  root.classList.toggle('black', dark && theme.mode === 'black')
  root.classList.toggle('largest', textSize() === SIZES.at(-1)![0])
  const values = {
    '--uiz': String(textSize()),
    '--accent': colour,
    '--accent-soft': hexA(colour, dark ? 0.16 : 0.13),
    '--accent-glow': hexA(colour, dark ? 0.22 : 0.2),
    '--accent-ink': dark ? '#1B1530' : '#F7F6F2',
    '--quran-bg': hexA(colour, dark ? 0.16 : 0.12),
  }
  for (const [name, value] of Object.entries(values)) root.style.setProperty(name, value)
  for (const redraw of listeners) redraw()
}

function applyTheme() {
  keep('theme3', theme)
  paint()
}

/** Sheets and notes go with the page that they open over: no white one by night. Without a look, the app's own holds. */
export function wear(dark?: boolean) {
  if (worn === dark) return
  const before = worn ?? isDark()
  worn = dark
  if ((worn ?? isDark()) !== before) paint()
}

export function setMode(mode: string) {
  if (!Object.hasOwn(MODES, mode)) return
  theme.mode = mode as Mode
  applyTheme()
}

export const appearanceHTML = () => `
  <h3>الإضاءة</h3>
  ${segment('mode', theme.mode, Object.entries(MODES))}
  <h3>حجم الخط في التطبيق</h3>
  ${segment('uiz', textSize(), SIZES)}`

/** The stored look, before the first paint. */
export function firstTheme() {
  theme.mode = modeIn('theme3') ?? modeIn('theme2') ?? 'dark'
  applyTheme()
}

export function start() {
  system().addEventListener('change', () => {
    if (theme.mode === 'auto') applyTheme()
  })
  document.addEventListener('click', e => {
    const button = (e.target as Element).closest<HTMLElement>('[data-mode], [data-uiz]')
    if (!button) return
    if (button.dataset.uiz) keep('uiz', Number(button.dataset.uiz))
    setMode(button.dataset.mode ?? theme.mode)
    const box = button.closest('[data-appearance]')
    if (!box) return
    const refocus = keepFocus(box)
    box.innerHTML = appearanceHTML()
    refocus()
  })
}
