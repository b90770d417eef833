/** What is being written in a view outlives the buttons beside it, a look elsewhere, and the end of the program. */
import { record, store } from './store'
import { $$ } from './text'

type Drafts = Record<string, string>

/** So many drafts are kept: some belong to a day, and nobody asks for them after it. */
const KEPT = 20

/** All drafts, once a full store had no room for them. */
let homeless: Drafts | undefined

/** The drafts by their fields' `data-draft`, the latest last. */
const drafts = (): Drafts => homeless ?? record<string>('drafts', (_, text) => typeof text === 'string')

const fields = () => $$<HTMLInputElement | HTMLTextAreaElement>('#main [data-draft]')

function keepDrafts(all: Drafts) {
  const latest = Object.fromEntries(Object.entries(all).slice(-KEPT))
  homeless = store.set('drafts', latest) ? undefined : latest
}

/** A field is emptied when its text has been kept: that ends the draft. */
export function noteDrafts() {
  const all = drafts()
  let changed = false
  for (const { dataset, value, defaultValue } of fields()) {
    const key = dataset.draft!
    const text = value === defaultValue ? '' : value
    if (text === (all[key] ?? '')) continue
    delete all[key]
    if (text) all[key] = text
    changed = true
  }
  if (changed) keepDrafts(all)
}

/** Ends a draft whose text stays in its field once it was kept, or whose use is gone. The field needn't show. */
export function endDraft(key: string) {
  for (const field of fields()) if (field.dataset.draft === key) field.defaultValue = field.value
  const { [key]: _, ...others } = drafts()
  keepDrafts(others)
}

export function fillDrafts() {
  const all = drafts()
  for (const field of fields()) {
    const draft = all[field.dataset.draft!]
    if (!draft) continue
    field.value = draft
    field.dispatchEvent(new Event('input'))
  }
}

export function start() {
  addEventListener('input', e => (e.target as HTMLElement).dataset?.draft && noteDrafts())
}
