import { describe, expect, test } from 'vitest'
import { seed } from '../../tests/stand-in'
import { store } from '../runtime/store'
import { akRec, ayahReciters, recFavs, recKey, recLand, recRecent, recSet, recSort } from './reciters'
import { akFull, eaUrl, mirrored } from './sources'
import { AK_FULL, AK_MQ, AK_QDC, DL_ORDER, EA_DIR, EA_MIRROR, REC_LANDS, REC_RANK, RECITERS } from './voices'

describe('the voices', () => {
  test('each has whole surahs and a country of the list; the ranked ones have single ayat', () => {
    const sizes = [RECITERS, AK_FULL, AK_QDC, AK_MQ, EA_MIRROR].map(table => Object.keys(table).length)
    expect(sizes).toEqual([63, 63, 10, 50, 15])
    expect(ayahReciters()).toHaveLength(27)
    for (const key of Object.keys(RECITERS)) expect(REC_LANDS).toContain(recLand(key))
    for (const order of [REC_RANK, DL_ORDER]) expect(order.toSorted()).toEqual(Object.keys(EA_DIR).sort())
  })

  test('the unranked follow the ranked, by name', () => {
    const keys = recSort(Object.entries(RECITERS)).map(([key]) => key)
    expect(keys.slice(0, 3)).toEqual(['minshawi', 'minshawi_mj', 'husary'])
    expect(keys.slice(27, 30)).toEqual(['akhdar', 'nufais', 'amer'])
  })

  test.each([
    [eaUrl('husary', 2, 255), 'everyayah.com/data/Husary_128kbps/002255.mp3'],
    [eaUrl('constructor', 1, 1), 'everyayah.com/data/Husary_128kbps/001001.mp3'],
    [
      mirrored(eaUrl('muallim', 1, 1)),
      'mirrors.quranicaudio.com/everyayah/Husary_Muallim_128kbps/001001.mp3',
    ],
    [akFull('basit', 9), 'download.quranicaudio.com/qdc/abdul_baset/murattal/9.mp3'],
    [akFull('dosari', 9), 'download.quranicaudio.com/quran/yasser_ad-dussary/009.mp3'],
    [akFull('qatami', 9), 'cdn.mp3quran.net/audio/nasser-qatami/r1/009.mp3'],
    [akFull('jibreel', 9), 'download.quranicaudio.com/quran/muhammad_jibreel/complete/009.mp3'],
    [akFull('gone', 9), 'download.quranicaudio.com/quran/mahmood_khaleel_al-husaree/009.mp3'],
  ])('%s', (address, expected) => expect(address).toBe(`https://${expected}`))
})

describe('the choice', () => {
  test.each([
    ['ajmi', 'ajmi', 'ajmi'],
    ['mustafa', 'husary', 'husary'],
    ['abkar', 'husary', 'husary'],
    ['gone', 'husary', 'gone'],
    ['toString', 'husary', 'toString'],
  ])('a stored %s reads as %s and is kept as %s', (reciter, chosen, kept) => {
    seed({ reciter })
    expect([recKey(), akRec(), store.get('reciter', '')]).toEqual([chosen, chosen, kept])
  })

  test('keys that are gone are passed over and stay stored', () => {
    seed({ recRecent: ['gone', 'basit', 'afasy', 'ajmi', 'jaber', 'rifai'], recFav: ['gone', 'amer', 7] })
    recSet('afasy')
    recSet('gone')
    expect(recRecent()).toEqual(['basit', 'ajmi', 'jaber'])
    expect(store.get('recRecent', [])).toEqual(['afasy', 'gone', 'basit', 'ajmi', 'jaber', 'rifai'])
    expect(recFavs()).toEqual(['amer'])
  })
})
