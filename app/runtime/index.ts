import * as brand from './brand'
import * as drafts from './drafts'
import * as frame from './frame'
import * as passed from './passed'
import * as presses from './presses'
import * as readsize from './readsize'
import * as sheet from './sheet'
import * as theme from './theme'
import * as wide from './wide'

/** Safari never tells when it is idle: there, a moment later is taken for it, for as long as elsewhere. */
function knowIdle() {
  window.requestIdleCallback ??= run =>
    window.setTimeout(() => {
      const end = performance.now() + 50
      run({ didTimeout: false, timeRemaining: () => Math.max(0, end - performance.now()) })
    }, 10)
}

export function start() {
  knowIdle()
  for (const part of [presses, brand, drafts, readsize, sheet, theme, frame, wide, passed]) part.start()
}
