/** The Seerah's own page: its cover and its parts, which open the long text. */
import './seerah.css'
import { ART2 } from '../runtime/art'
import { onPress } from '../runtime/controls'
import { I, ic } from '../runtime/icons'
import type { View } from '../runtime/router'
import { store } from '../runtime/store'
import { artFonts, artLead, artOpen } from './article'
import { keptSection, keptStation, type Text } from './leftoff'
import { SEERAH_LINE, SR_ORD, seerahCounts, seerahSources, seerahTitle } from './seerahcover'
import { bkImg } from './stories'
import { SEERAH, type SeerahPart } from './texts/seerah'

const TEXT: Text = { kind: 'sr', i: 0 }

const partCard = ({ g, l }: SeerahPart, i: number) =>
  `<button type="button" class="card" data-bksr="${i}"><img src="${bkImg('srg', i)}" alt="">
    <span><small>${SR_ORD[i] ?? ''}</small><b>${g}</b><small>${l.length} محطة</small></span></button>`

export const seerah: View = {
  root: 'in-seerah',
  start: artFonts,
  title: () => 'السيرة النبوية',
  render() {
    const begun = keptSection(TEXT) > 0 || keptStation(TEXT) > 0
    const underWay = begun && !store.get('bkd:sr', 0)
    return `<div class="front" style="background-image:url(${ART2('um-madinah')})"><div>
        <h2>${seerahTitle()}</h2><p>${SEERAH_LINE}</p><hr><small>${seerahCounts()}</small></div></div>
      <button type="button" class="btn wide" id="srOpen">${ic(I.two)}<span>${underWay ? 'تابع القراءة' : 'اقرأ السيرة'}</span></button>
      <div class="parts">${SEERAH.map(partCard).join('')}</div>${seerahSources()}`
  },
  /** The search names the part and the station that it has found. */
  after(asked?: string) {
    onPress('#main', {
      '#srOpen': () => artOpen('sr'),
      '[data-bksr]': card => artOpen('sr', 0, Number(card.dataset.bksr)),
    })
    const [part, station] = asked?.split(' ').map(Number) ?? []
    if (asked) artLead('sr', 0, part, station)
  },
}
