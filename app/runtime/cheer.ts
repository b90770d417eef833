/** The celebration: a card, a ring of flying glyphs and four tones. */
import { ART2 } from './art'
import { tabWithin, takeFocus } from './focus'
import type { Root } from './sheet'
import { store } from './store'
import { vib } from './text'

let context: AudioContext | undefined
/** The app's one context for tones it makes itself. */
const cheerAC = () => (context ??= new AudioContext())

export function chime() {
  if (!store.get<boolean>('cheerSound', true)) return
  try {
    const ac = cheerAC()
    void ac.resume()
    ;[523.25, 659.25, 783.99, 1046.5].forEach((frequency, i) => {
      const at = ac.currentTime + i * 0.11
      const tone = ac.createOscillator()
      const gain = ac.createGain()
      tone.frequency.value = frequency
      gain.gain.setValueAtTime(0, at)
      gain.gain.linearRampToValueAtTime(0.16, at + 0.02)
      gain.gain.exponentialRampToValueAtTime(0.001, at + 0.9)
      tone.connect(gain).connect(ac.destination)
      tone.start(at)
      tone.stop(at + 1)
    })
  } catch {}
}

const GLYPHS = ['✦', '✧', '💧', '⭐', '✨']

function burst() {
  return Array.from({ length: 18 }, (_, k) => {
    const angle = (k / 18) * 6.283
    const radius = 110 + (k % 3) * 30
    const x = Math.round(Math.cos(angle) * radius)
    const y = Math.round(Math.sin(angle) * radius)
    return `<i style="--x:${x}px;--y:${y}px;animation-delay:${(k % 5) * 0.04}s">${GLYPHS[k % 5]}</i>`
  }).join('')
}

/**
 * Lays a card over everything, also over a sheet. It leaves at Escape, at a press beside it, and at one of its `leave`
 * buttons; `left` is called then.
 */
export function riseCard(card: string, root?: Root, left = () => {}) {
  const overlay = document.createElement('div')
  overlay.className = `cheer ${root ?? ''}`
  overlay.innerHTML = card
  document.body.append(overlay)
  const dialog = overlay.firstElementChild as HTMLElement
  if (!dialog.ariaLabel) dialog.ariaLabelledByElements = [...dialog.querySelectorAll('h2, h3, b')].slice(0, 1)
  const giveFocusBack = takeFocus(dialog)
  const leave = () => {
    overlay.classList.remove('in')
    giveFocusBack()
    setTimeout(() => overlay.remove(), 300)
    left()
  }
  overlay.addEventListener('keydown', e => {
    tabWithin(dialog, e)
    if (e.key !== 'Escape') return
    e.stopPropagation()
    leave()
  })
  overlay.addEventListener('click', e => {
    if (e.target === overlay || (e.target as Element).closest('.leave')) leave()
  })
  requestAnimationFrame(() => overlay.classList.add('in'))
  return overlay
}

/** Everything given is markup: callers escape what is not the app's own text. */
export function cheer({ title = '', body = '', small = '', emoji = '', html = '' }) {
  chime()
  vib([20, 40, 20])
  const picture = `<img class="mark" src="${ART2('cheer')}" alt="" aria-hidden="true">`
  return riseCard(`<div class="cheercard" role="dialog" aria-live="polite">
    <div class="burst" aria-hidden="true">${burst()}</div>
    ${emoji ? `<em class="mark">${emoji}</em>` : picture}
    <b>${title}</b>${body && `<p>${body}</p>`}${html}${small && `<small class="ref">${small}</small>`}
    <button type="button" class="btn wide leave">الحمد لله</button></div>`)
}
