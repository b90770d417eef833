import { expect, test, vi } from 'vitest'
import { ADHKAR } from '../../adhkar/adhkar'
import { TZ } from '../../adhkar/beads'
import { DEAD_GENERAL } from '../../adhkar/texts/departed'
import { DUAS } from '../../adhkar/texts/duas'
import { MYD_SUGG, OTH_OCC, SELF_DUAS } from '../../adhkar/texts/forothers'
import { RUQYAH_DUAS } from '../../adhkar/texts/ruqyah'
import { MEANINGS } from '../../layers/en/tables/meanings'
import { nk } from '../../runtime/text'
import { meaningOf } from '../../runtime/translation/said'
import { setMeanings } from '../../runtime/translation/tables'
import { HAJJ_STEPS, ISTIKHARA, SALAH_STEPS, SPECIAL_STEPS } from './guides'
import { NM_STEPS } from './life'
import { RAMADAN_DUAS } from './seasons'

vi.hoisted(() => localStorage.setItem('app4:lang', '"en"'))

test('each dhikr and dua shows a meaning of its own, so does what a guide has one say, and each meaning is shown', () => {
  setMeanings(MEANINGS, {})
  const said = [
    ...[...Object.values(ADHKAR), ...Object.values(DUAS)].flatMap(({ l }): object[] => l),
    ...[...RUQYAH_DUAS, ...DEAD_GENERAL, ...SELF_DUAS, ...OTH_OCC.flatMap(([, , l]) => l)],
  ].flatMap(entry => ('x' in entry ? (entry.x as string) : []))
  const own = [...new Set([...said, ...MYD_SUGG.map(({ t }) => t)])].map(meaningOf)
  // One text written twice, with its marks in another order, comes up here too.
  expect(own.filter((meaning, i) => own.indexOf(meaning) < i)).toEqual([])

  const guides = [...HAJJ_STEPS, ...SALAH_STEPS, ...SPECIAL_STEPS, ...NM_STEPS].flatMap(([, body]) =>
    [...body.matchAll(/<p class="tx">([^<]*)<\/p>/g)].map(match => match[1]),
  )
  const shown = [...own, ...[...guides, ...TZ, ISTIKHARA.x, ...RAMADAN_DUAS.map(({ x }) => x)].map(meaningOf)]
  expect([...new Set(shown)].toSorted()).toEqual(MEANINGS.map(([, meaning]) => meaning).toSorted())
  expect(new Set(MEANINGS.map(([opening]) => nk(opening))).size).toBe(MEANINGS.length)
})
