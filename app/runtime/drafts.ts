/** What is being written in a view outlives the buttons beside it, a new drawing and a look elsewhere. */
import { $$ } from './text'

/** By what its field says in `data-draft`. A field is emptied when its text has been kept: that ends the draft. */
const drafts = new Map<string, string>()

const fields = () => $$<HTMLInputElement | HTMLTextAreaElement>('#main [data-draft]')

export function noteDrafts() {
  for (const { dataset, value } of fields()) drafts.set(dataset.draft!, value)
}

export function fillDrafts() {
  for (const field of fields()) {
    const draft = drafts.get(field.dataset.draft!)
    if (!draft) continue
    field.value = draft
    field.dispatchEvent(new Event('input'))
  }
}
