/** How the app starts, and the table of its contents. */
import './runtime/fonts.css'
import './runtime/icons.css'
import './runtime/frame.css'
import './runtime/overlays.css'
import './runtime/kit.css'
import './runtime/readsize.css'
import './runtime/translation/direction.css'
import * as home from './home'
import { deskBridge } from './home/desktop'
import { openOnb } from './home/onboarding'
import { loadLayers } from './layers/load'
import * as prayer from './prayer'
import { T } from './prayer/clock'
import * as quran from './quran'
import { nightHours } from './quran/reader/look'
import { wordSheet } from './quran/reader/word'
import { ghrbSheet } from './quran/wordmeaning'
import * as runtime from './runtime'
import { applyName } from './runtime/brand'
import { cheer } from './runtime/cheer'
import { afterHook, attempt, show, VIEWS, type Views } from './runtime/router'
import { noteBox, openSheet, toast } from './runtime/sheet'
import { store } from './runtime/store'
import { firstTheme } from './runtime/theme'
import { EN, LANG, markPage } from './runtime/translation/lang'
import { EN_D, EN_R, L2D, L2R } from './runtime/translation/tables'
import { watchPage } from './runtime/translation/watch'

declare global {
  interface Window {
    __D?: { EN_D: typeof EN_D; EN_R: typeof EN_R; L2D: typeof L2D; L2R: typeof L2R }
    __W?: { wordSheet: typeof wordSheet; ghrbSheet: typeof ghrbSheet }
    __S?: typeof SCREENS
  }
}

const debug = location.search.includes('dictdebug')

type Feature = { views?: Views; start: () => void }

/** From the ground up: a later one may stand on all before it. */
const FEATURES: Record<string, Feature> = { runtime, quran, prayer, home }

function begin() {
  for (const { views } of Object.values(FEATURES)) Object.assign(VIEWS, views)
  nightHours.of = () => T
  for (const [name, feature] of Object.entries(FEATURES)) attempt(`${name} is missing:`, feature.start)
  applyName()
  watchPage()
  const first = location.hash.slice(1)
  show(VIEWS[first] ? first : 'today')
  if (store.get<unknown>('onbDone4', false) !== true) attempt('No welcome:', openOnb)
  if (window.desk) deskBridge(window.desk)
}

const SCREENS = { show, VIEWS, afterHook, openSheet, toast, noteBox, cheer }

/** Handles for looking into a running app. */
function handles() {
  if (debug) {
    window.__D = { EN_D, EN_R, L2D, L2R }
    window.__W = { wordSheet, ghrbSheet }
  }
  if (location.search.includes('viewscan')) window.__S = SCREENS
}

/** In Arabic nothing is fetched; in other languages the page stays blank until it can be read. */
async function open() {
  markPage()
  firstTheme()
  if (EN || debug) await loadLayers(LANG, debug)
  handles()
  begin()
}

void open()
