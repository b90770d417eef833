import * as brand from './brand'
import * as drafts from './drafts'
import * as frame from './frame'
import * as passed from './passed'
import * as presses from './presses'
import * as readsize from './readsize'
import * as sheet from './sheet'
import * as theme from './theme'
import * as wide from './wide'

export function start() {
  for (const part of [presses, brand, drafts, readsize, sheet, theme, frame, wide, passed]) part.start()
}
