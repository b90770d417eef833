/** Everything that can be set. */
import type { View } from '../runtime/router'
import { appearanceHTML } from '../runtime/theme'

export const settings: View = {
  title: () => 'الإعدادات',
  render: () => `<div class="card" data-appearance>${appearanceHTML()}</div>`,
}
