/** Recordings fetched whole before their turn, so that one ayah follows another without a gap. */

/** The copies in memory, by their recordings' addresses; empty while one is on its way. The oldest stands first. */
export const AYB = new Map<string, string>()

/** Ends the fetch of the copy that is on its way. */
let fetching: AbortController | undefined

/** Which recording's copy is on its way. */
export const ayComing = () => [...AYB.keys()].find(address => !AYB.get(address))

/** The copy when it is ready, else the address itself. */
export const aySrc = (address: string) => AYB.get(address) || address

export function forget(address: string) {
  const copy = AYB.get(address)
  if (copy) URL.revokeObjectURL(copy)
  if (copy === '') fetching!.abort()
  AYB.delete(address)
}

/** What an element is to load. If it has no copy, it gets the line to itself: a copy on its way ends. */
export function ayLoads(address: string) {
  const coming = ayComing()
  if (coming && !AYB.get(address)) forget(coming)
  return aySrc(address)
}

async function fetchCopy(address: string) {
  const { signal } = (fetching = new AbortController())
  try {
    const answer = await fetch(address, { signal: AbortSignal.any([signal, AbortSignal.timeout(120_000)]) })
    // a network's login page is no recording
    if (!answer.ok || answer.headers.get('content-type')?.startsWith('text/')) throw new Error('no sound')
    const sound = await answer.blob()
    if (!signal.aborted) AYB.set(address, URL.createObjectURL(sound))
  } catch {
    if (!signal.aborted) AYB.delete(address)
  }
}

/** Fetches a recording ahead. Beyond eight the oldest go until six are left, but never the one that plays. */
export function ayPre(address: string, playing: string) {
  const known = AYB.get(address)
  AYB.delete(address)
  AYB.set(address, known ?? '')
  if (known === undefined) void fetchCopy(address)
  if (AYB.size <= 8) return
  for (const old of [...AYB.keys()]) if (AYB.size > 6 && old !== playing) forget(old)
}
