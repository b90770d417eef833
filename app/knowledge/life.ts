/** Advice for every day, each piece with its evidence. */
import type { View } from '../runtime/router'
import { topicHTML } from './lessons'
import { LIFE } from './texts/life'

export const life: View = {
  root: 'in-lessons',
  title: () => 'حياة المسلم',
  render() {
    const groups = LIFE.map(
      ([name, tips]) => `<h2 class="sec">${name}</h2>${tips.map(tip => topicHTML(...tip)).join('')}`,
    )
    return `<p class="lead">نصائح يومية للدين والدنيا، ولكل نصيحة دليلها.</p>${groups.join('')}`
  },
}
