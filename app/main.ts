/** How the app starts, and the table of its contents. */
import './runtime/fonts.css'
import './runtime/icons.css'
import './runtime/frame.css'
import './runtime/kit.css'
import * as home from './home'
import * as runtime from './runtime'
import { applyName } from './runtime/brand'
import { afterHook, show, VIEWS, type Views } from './runtime/router'
import { openSheet } from './runtime/sheet'
import { firstTheme } from './runtime/theme'
import { markPage } from './runtime/translation/lang'

declare global {
  interface Window {
    __S?: { show: typeof show; VIEWS: typeof VIEWS; afterHook: typeof afterHook; openSheet: typeof openSheet }
  }
}

type Feature = { views?: Views; start: () => void }

/** From the ground up: a later one may stand on all before it. */
const FEATURES: Record<string, Feature> = { runtime, home }

function begin() {
  for (const { views } of Object.values(FEATURES)) Object.assign(VIEWS, views)
  for (const [name, feature] of Object.entries(FEATURES)) {
    try {
      feature.start()
    } catch (error) {
      console.error(`${name} is missing:`, error)
    }
  }
  applyName()
  const first = decodeURIComponent(location.hash.slice(1))
  show(VIEWS[first] ? first : 'today')
}

/** Handles for looking into a running app. */
function handles() {
  if (location.search.includes('viewscan')) window.__S = { show, VIEWS, afterHook, openSheet }
}

markPage()
firstTheme()
handles()
begin()
