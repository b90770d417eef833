/** Code and data that come when they are needed. */
import { toast } from './sheet'
import { speaker } from './sounding'
import { $ } from './text'
import { glued } from './translation/lang'

const statusOf = (url: string) =>
  fetch(url, { method: 'HEAD', cache: 'no-store' }).then(
    ({ status }) => status,
    () => 0,
  )

/**
 * Whether the app was built anew since this page came: the parts that it names are gone for good, and a new page is
 * there.
 */
const outdated = async () =>
  (await statusOf($<HTMLScriptElement>('script[type=module]')!.src)) === 404 &&
  (await statusOf(location.href)) === 200

/**
 * Waits for what the user has just asked for. When it can't be had, a note says so and nothing comes back; a page that
 * an update has left behind loads again, unless that would cut off what he hears.
 */
export async function bring<T>(coming: Promise<T>): Promise<T | undefined> {
  try {
    return await coming
  } catch (error) {
    console.error('Not loaded:', error)
    if (!(await outdated())) toast('تعذّر فتح هذه الصفحة، حاول مرة أخرى')
    else if (speaker()?.sounds()) toast('حُدّث التطبيق: أوقف الصوت ثم حاول مرة أخرى')
    else location.reload()
  }
}

/** Ends when what was just drawn is on the screen. A hidden window paints nothing, and waits a moment only. */
export const painted = () =>
  new Promise<void>(done => {
    requestAnimationFrame(() => setTimeout(done))
    setTimeout(done, 100)
  })

/** Fetches ahead what the next press may need: one thing at a time, while the page has nothing else to do. */
export async function whenIdle(loads: (() => Promise<unknown>)[]) {
  let idle: IdleDeadline | undefined
  for (const load of loads) {
    // one idle period, of up to 50 ms, has room for several, and a key is heard between any two
    if (idle?.timeRemaining()) await new Promise(next => setTimeout(next))
    else idle = await new Promise<IdleDeadline>(begun => requestIdleCallback(begun))
    // the press itself asks again, and tells of a failure
    await load().catch(() => {})
  }
}

const lists = new Map<string, Promise<unknown[] | null>>()

/** A data file that holds a list, kept once it has come. A failure is forgotten: the next call asks again. */
export function loadList<T>(file: string) {
  let load = lists.get(file)
  if (!load) {
    load = fetch(file)
      .then(async answer => (answer.ok ? JSON.parse(glued(await answer.text())) : null))
      .catch(() => null)
      .then(list => {
        if (Array.isArray(list) && list.length) return list
        lists.delete(file)
        return null
      })
    lists.set(file, load)
  }
  return load as Promise<T[] | null>
}
