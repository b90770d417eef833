/** How the app starts, and the table of its contents. */
import './runtime/fonts.css'
import './runtime/drawn'
import './runtime/frame.css'
import './runtime/overlays.css'
import './runtime/kit.css'
import './runtime/readsize.css'
import './runtime/translation/direction.css'
import * as adhkar from './adhkar'
import * as home from './home'
import { deskBridge } from './home/desktop'
import * as journey from './journey'
import * as knowledge from './knowledge'
import { loadLayers, loadTexts, withTexts } from './layers/load'
import * as listening from './listening'
import * as memorisation from './memorisation'
import * as prayer from './prayer'
import { keepRiyadh, loadCity } from './prayer/city'
import { followTables, T } from './prayer/clock'
import * as quizzes from './quizzes'
import * as quran from './quran'
import { qReady } from './quran/model'
import { fetchReader } from './quran/open'
import { nightHours } from './quran/reader/state'
import * as runtime from './runtime'
import { applyName } from './runtime/brand'
import { cheer } from './runtime/cheer'
import { loadFaces } from './runtime/faces'
import type { ViewKey } from './runtime/keys'
import { bring, whenIdle } from './runtime/load'
import {
  afterHook,
  attempt,
  fetchView,
  isView,
  onScreen,
  shared,
  show,
  TABS,
  VIEWS,
  type Views,
} from './runtime/router'
import { noteBox, openSheet, toast } from './runtime/sheet'
import { store } from './runtime/store'
import { firstTheme } from './runtime/theme'
import { markPage } from './runtime/translation/lang'
import { EN_D, EN_R, L2D, L2R } from './runtime/translation/tables'
import { watchPage } from './runtime/translation/watch'

declare global {
  interface Window {
    __D?: { EN_D: typeof EN_D; EN_R: typeof EN_R; L2D: typeof L2D; L2R: typeof L2R }
    __W?: Awaited<ReturnType<typeof wordSheets>>
    __S?: typeof SCREENS
  }
}

const debug = location.search.includes('dictdebug')

type Feature = { views?: Views; start?: () => void }

/** From the ground up: a later one may stand on all before it. */
const FEATURES: Record<string, Feature> = {
  runtime,
  quran,
  prayer,
  listening,
  adhkar,
  memorisation,
  knowledge,
  journey,
  quizzes,
  home,
}

function begin() {
  for (const { views } of Object.values(FEATURES)) Object.assign(VIEWS, views)
  nightHours.of = () => T
  shared.push(() => loadTexts())
  for (const [name, feature] of Object.entries(FEATURES))
    attempt(`${name} is missing:`, () => feature.start?.())
  applyName()
  watchPage()
}

/** The view that the address names; today where there is none, or it can't be had. */
async function firstView() {
  const named = location.hash.slice(1)
  if (isView(named)) await show(named)
  if (!onScreen) await show('today')
}

/** Who looks in may add views under keys of their own. */
const SCREENS = {
  show: show as (key: string, arg?: unknown, push?: boolean) => Promise<void>,
  VIEWS: VIEWS as Record<string, Views[ViewKey]>,
  afterHook: afterHook as (key: string, step: () => void) => void,
  openSheet,
  toast,
  noteBox,
  cheer,
  everyHit: async () => (await import('./home/search/find')).everyHit(),
}

async function wordSheets() {
  await fetchReader()
  const { wordSheet } = await import('./quran/reader/word')
  const { ghrbSheet } = await import('./quran/wordmeaning')
  return { wordSheet, ghrbSheet }
}

/** Handles for looking into a running app. */
function handles() {
  if (debug) {
    window.__D = { EN_D, EN_R, L2D, L2R }
    void wordSheets().then(sheets => (window.__W = sheets))
  }
  if (location.search.includes('viewscan')) window.__S = SCREENS
}

/** The page stays blank until it can be read, and shows the times of no other place than the user's. */
async function open() {
  markPage()
  firstTheme()
  keepRiyadh()
  const welcomed = store.get<unknown>('onbDone4', false) === true
  const [welcome] = await Promise.all([
    welcomed ? undefined : bring(withTexts(import('./home/onboarding'))),
    bring(loadCity().then(followTables)),
    loadLayers(debug),
    loadFaces().catch(() => {}),
  ])
  begin()
  handles()
  await firstView()
  if (welcome) attempt('No welcome:', welcome.openOnb)
  if (window.desk) deskBridge(window.desk)
  await qReady
  await whenIdle([...TABS.map(tab => () => fetchView(tab)), fetchReader])
}

void open()
