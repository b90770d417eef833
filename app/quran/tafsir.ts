/** The files of the tafsirs and published translations. */

/** "2:255": text. An ayah explained together with earlier ones stands under the first of them. */
export type Tafsir = Record<string, string>

const loads = new Map<string, Promise<Tafsir | null>>()

/** One load for each file in the app's life; null when it can't be had. One that failed on its way is tried again. */
export function loadTafsir(key: string) {
  let load = loads.get(key)
  if (!load) {
    load = fetch(`tafsir-${key}.json`)
      .then(answer => (answer.ok ? answer.json() : null))
      .catch(() => {
        loads.delete(key)
        return null
      })
    loads.set(key, load)
  }
  return load
}
