/** Recitations are kept on a phone only. Here the two screens of downloads, which an address can name, say so. */
import { ico } from '../runtime/controls'
import type { View } from '../runtime/router'
import { store } from '../runtime/store'
import { DEFAULT_RECITER, RECITERS, TEACHING } from './voices'

/** The name of a reciter or of a teaching recitation. */
const dlName = (key: string): string | undefined => (RECITERS[key] ?? TEACHING[key])?.n

export const dl: View = {
  title: () => 'الاستماع بدون إنترنت',
  tab: 'mushaf',
  render: () => `<div class="card nothing">${ico('headphones')}
    <p>التلاوات تعمل بالإنترنت. وتنزيلها للاستماع بدون إنترنت متاح في تطبيق الهاتف.</p></div>`,
}

export const dlr: View = {
  ...dl,
  title: () => (dlName(store.get('dlRec', '')) ?? RECITERS[DEFAULT_RECITER].n).split(' · ')[0],
}
