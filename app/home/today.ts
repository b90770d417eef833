/** The first screen. */
import { pname } from '../runtime/profile'
import type { View } from '../runtime/router'
import { esc } from '../runtime/text'

const greeting = () => (pname() ? 'أهلًا' : 'أهلًا بك')

export const today: View = {
  render: () => `<p class="hello">${greeting()} ${esc(pname())}</p>`,
}
