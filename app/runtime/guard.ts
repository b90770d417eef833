/** The way back: one history entry of the app's own, and the layers that a back step closes first. */

type Layer = { shown: () => boolean; close: () => void }
type LayerName = 'onboarding' | 'sheet' | 'article' | 'reader'

const ORDER: LayerName[] = ['onboarding', 'sheet', 'article', 'reader']
const layers = new Map<LayerName, Layer>()

export const layer = (name: LayerName, what: Layer) => layers.set(name, what)
export const layerShown = (name: LayerName) => layers.get(name)?.shown() ?? false
export const topLayer = () => ORDER.find(layerShown)
export const closeLayer = (name: LayerName) => layers.get(name)?.close()

/** Makes sure of the history entry that a step back will take. */
export function navGuard() {
  if (history.state?.g) return
  try {
    history.pushState({ g: 1 }, '')
  } catch {}
}
