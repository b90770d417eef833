import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { Element } from '../../tests/element'
import { seed, withQuran } from '../../tests/stand-in'
import type { Ayah } from '../quran/ayat'
import { store } from '../runtime/store'

const notes = vi.hoisted((): string[] => [])
vi.mock('../runtime/sheet', () => ({
  toast: (note: string) => notes.push(note),
  keep: (key: string, value: unknown) => store.set(key, value),
}))

const NET_FAIL = 'تعذّر تحميل التلاوة، تأكد من اتصالك بالإنترنت'
const MISSING = 'هذه التلاوة غير متوفّرة الآن بصوت هذا القارئ'
const GOOD_NIGHT = 'توقفت التلاوة، تصبح على خير'
const wait = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000)
const names = (sources: string[]) => sources.map(source => /[^/]*$/.exec(source)![0].replace('.mp3', ''))
const files = (element: Element) => names(element.sources)

let ay: typeof import('./ayahplayer')
let ak: typeof import('./wholequran')
let rd: typeof import('./radio')
let keys: typeof import('./mediakeys')
let sleep: typeof import('./sleep')
let [surah, stream] = [] as Element[]

beforeEach(async () => {
  vi.resetModules()
  vi.stubGlobal('Audio', Element)
  vi.stubGlobal('navigator', {})
  await withQuran()
  vi.stubGlobal('fetch', () => Promise.reject(new Error('offline')))
  ay = await import('./ayahplayer')
  ak = await import('./wholequran')
  rd = await import('./radio')
  keys = await import('./mediakeys')
  sleep = await import('./sleep')
  ;[surah, stream] = [ak.akAudio, rd.rdA] as unknown as Element[]
  Element.heard = []
  notes.length = 0
  vi.useFakeTimers({ now: new Date(2026, 2, 5, 12) })
})

afterEach(() => vi.useRealTimers())

describe('ayah by ayah', () => {
  const THREE: Ayah[] = [
    [1, 1],
    [1, 2],
    [1, 3],
  ]
  const heard = () =>
    names(Element.heard)
      .map(Number)
      .map(file => file % 1000)
      .join('')

  test.each([
    [3, 2, '111222111222', false],
    [0, 2, '1111111111111', true],
    [1, 0, '1212121212121', true],
  ])('each %i times and all %i times is %s', (rep, all, order, goesOn) => {
    ay.playList(THREE.slice(0, 2), all, rep)
    for (let i = 0; i < 12; i++) Element.last.end()
    expect([heard(), !!ay.PL, notes]).toEqual([order, goesOn, goesOn ? [] : ['انتهت التلاوة']])
  })

  test.each([
    [1, 2],
    [7.5, 7.5],
    [45, 30],
  ])('an ayah of %d s leaves %d s to repeat it', async (length, pause) => {
    seed({ plTeach: true })
    ay.playList(THREE)
    Element.last.end(length)
    await wait(pause - 0.1)
    expect(heard()).toBe('1')
    await wait(0.1)
    expect(heard()).toBe('12')
  })

  test.each([
    ['npNext', '12'],
    ['npPrev', '11'],
    ['npPlay', '11'],
    ['npPause', '1'],
  ] as const)('%s during that pause ends it', async (key, order) => {
    seed({ plTeach: true })
    ay.playList(THREE)
    Element.last.end(5)
    keys[key]()
    await wait(10)
    expect(heard()).toBe(order)
  })

  test.each([
    ['husary', 'mirrors.quranicaudio.com'],
    ['sudais', 'everyayah.com'],
  ])(
    'a file of %s that breaks off is asked for again, the second time of %s, and for ten minutes',
    async (reciter, host) => {
      seed({ reciter })
      ay.playList(THREE)
      for (const seconds of [1, 2, 10, 500, 100]) {
        Element.last.sound()
        await Element.last.fail()
        expect([notes.length, ay.plSounds()]).toEqual([+(seconds > 2), true])
        await wait(seconds)
      }
      const [, again, third] = Element.heard.map(source => new URL(source).host)
      expect([again, third]).toEqual(['everyayah.com', host])
      await Element.last.fail()
      await wait(5)
      expect([notes, ay.PL?.i, ay.plSounds()]).toEqual([[NET_FAIL, NET_FAIL], 0, false])
    },
  )

  test('a passage that was paused, or broke off, goes on at its ayah', async () => {
    const { recital } = await import('./recital')
    const passage = recital(() => {})
    passage.play(THREE, 'husary', '')
    Element.last.end()
    passage.pause()
    passage.resume()
    expect(heard()).toBe('122')
    for (const seconds of [1, 2, 600]) {
      await Element.last.fail()
      await wait(seconds)
    }
    expect([heard(), notes, passage.sounds()]).toEqual(['12222', [NET_FAIL], false])
    passage.resume()
    expect(heard()).toBe('122222')
  })

  test('a pause between two tries is kept, and a refused start waits for the button', async () => {
    ay.playList(THREE)
    await Element.last.fail()
    keys.npPause()
    await wait(60)
    expect([heard(), notes]).toEqual(['1', []])
    keys.npPlay()
    await Element.last.fail('NotAllowedError')
    expect([heard(), notes]).toEqual(['11', ['اضغط تشغيل لتبدأ التلاوة']])
  })

  test('an ayah that breaks off goes on at its second; the next one is loaded meanwhile, in the other element', async () => {
    ay.playList(THREE)
    const first = Element.last
    first.sound(9)
    await first.run(3)
    await first.fail()
    await wait(1)
    first.end(9)
    expect(names(Element.heard)).toEqual(['001001', '001001#t=3', '001002'])
    expect([Element.last === first, names(Element.last.sources)]).toEqual([false, ['001002']])
  })

  test('on a slow line one recording comes after another: a copy ends once its ayah loads in an element', async () => {
    const copies: [string, AbortSignal][] = []
    const never = (address: string, { signal }: RequestInit) => {
      copies.push([address, signal!])
      return new Promise(() => {})
    }
    vi.stubGlobal('fetch', never)
    const ended = () => copies.map(([, signal]) => signal.aborted)
    ay.playList(THREE)
    const first = Element.last
    first.networkState = 2
    first.sound(30)
    await first.run(5)
    expect(copies).toEqual([])
    first.networkState = 1
    await first.run(10)
    expect([names(copies.map(([address]) => address)), ended()]).toEqual([['001002'], [false]])
    await first.run(3)
    expect(ended()).toEqual([true, false])
    first.end(30)
    expect([names(Element.last.sources), Element.last === first]).toEqual([['001002'], false])
  })

  test('the sleep timer outlasts a stop', async () => {
    ay.playList(THREE)
    ay.plSleepSet(15)
    ay.stopAudio()
    await wait(880)
    ay.playList(THREE)
    Element.last.sound()
    await Element.last.run(5 + 16)
    expect([ay.PL, sleep.SLEEP, notes.at(-1)]).toEqual([null, 0, 'انتهى مؤقّت النوم'])
  })

  test('at most eight recordings are held, never less the one that plays; a page is not held', async () => {
    const { AYB, ayPre, aySrc } = await import('./ahead')
    vi.stubGlobal(
      'fetch',
      async (address: string) => new Response(address === 'page' ? '<p>' : new Uint8Array(9)),
    )
    const released = vi.spyOn(URL, 'revokeObjectURL')
    for (const address of ['page', ...'123456789']) {
      ayPre(address, '1')
      await vi.waitFor(() => expect(AYB.get(address)).not.toBe(''))
    }
    expect([[...AYB.keys()].join(''), released.mock.calls.length]).toEqual(['156789', 3])
    expect([aySrc('1').slice(0, 5), aySrc('2')]).toEqual(['blob:', '2'])
  })
})

describe('the whole Quran', () => {
  const place = () => ['akS', 'akT', 'akPage'].map(key => store.get(key, null))

  test.each([
    ['next', 113, 0, '113 114', [1, 0, 1], 'ختمت المصحف استماعًا، تقبّل الله منك 🤍'],
    ['stop', 18, 0, '18', [18, 0, 293], 'انتهت سورة الكهف'],
    ['next', 112, 114, '112 113 114', [114, 0, 604], 'تمّ الورد، تقبّل الله منك'],
    ['repeat', 112, 114, '112 112 112 112 112', [112, 0, 604], undefined],
  ])(
    'with "%s" after a surah, from %i and a wird up to %i, it plays %s',
    (akAfter, first, last, order, kept, note) => {
      seed({ akAfter })
      ak.akGo(first, last)
      for (let i = 0; i < 4; i++) surah.end()
      expect([files(surah).join(' '), place(), notes[0], ak.AK.on]).toEqual([order, kept, note, !note])
    },
  )

  test('sleep after the surah holds for whichever plays, and not for another day', () => {
    ak.akGo(18)
    ak.akSleepSet('end')
    keys.npNext()
    surah.end()
    expect([ak.AK.on, notes.at(-1)]).toEqual([false, GOOD_NIGHT])
    ak.akStart()
    ak.akSleepSet('end')
    ak.akStop()
    ak.akStart()
    surah.end()
    expect(files(surah).at(-1)).toBe('20')
  })

  test('sleep in 15 minutes fades from the volume it finds, and leaves that', async () => {
    vi.stubGlobal('window', { desk: { send() {} } })
    seed({ deskVol: 0.5 })
    ak.akGo(2)
    surah.sound(5000)
    ak.akSleepSet('15')
    await surah.run(885 + 3)
    expect(surah.volume).toBeCloseTo(0.4)
    await surah.run(12)
    expect([ak.AK.on, Math.round(surah.volume * 1000)]).toEqual([true, 0])
    await surah.run(1)
    expect([ak.AK.on, surah.volume, notes.at(-1), store.get('akT', 0)]).toEqual([false, 0.5, GOOD_NIGHT, 900])
    expect(store.get('akMin', {})).toEqual({ '2026-03-05': 885 })
  })

  test('whose computer slept over the time hears nothing when it wakes', async () => {
    ak.akGo(2)
    surah.sound(5000)
    ak.akSleepSet('30')
    await surah.run(60)
    vi.setSystemTime(Date.now() + 8 * 3_600_000)
    await surah.run(2)
    expect([ak.AK.on, surah.volume, notes.at(-1)]).toEqual([false, 1, GOOD_NIGHT])
  })

  test.each([
    ['no timer', () => ak.akSleepSet('0'), 0],
    ['another timer', () => ak.akSleepSet('30'), 30],
    ['a pause', () => [ak.akPause(), ak.akResume()], 0],
  ] as const)('who asks for %s while the voice sinks is awake, and hears on', async (_, ask, timer) => {
    ak.akGo(2)
    surah.sound(5000)
    ak.akSleepSet('15')
    await surah.run(885 + 5)
    ask()
    expect(surah.volume).toBe(1)
    await surah.run(30)
    expect([ak.AK.on, surah.volume, sleep.SLEEP]).toEqual([true, 1, timer])
  })

  test('a failure is tried twice at its second, and anew once it has played on; another refusal stops at once', async () => {
    ak.akGo(2)
    surah.sound()
    await surah.run(300)
    for (const seconds of [1.2, 2.4]) {
      await surah.fail()
      await wait(seconds)
    }
    surah.sound()
    await surah.run(5)
    for (const seconds of [1.2, 2.4, 10]) {
      await surah.fail()
      await wait(seconds)
    }
    expect(files(surah)).toEqual(['2', '2#t=300', '2#t=300', '2#t=305', '2#t=305', '2#t=305'])
    expect([ak.AK.on, notes]).toEqual([true, [NET_FAIL]])
    ak.akStop()
    expect(store.get('akT', 0)).toBe(305)
    ak.akStart()
    await surah.fail('NotAllowedError')
    expect([ak.AK.on, notes.length]).toEqual([false, 2])
  })

  test('the first surah ever heard is counted, and the second follows it', async () => {
    ak.akStart()
    surah.sound(40)
    await surah.run(36)
    surah.end(40)
    expect([files(surah), Object.keys(store.get('akHeard', {}))]).toEqual([['1', '2'], ['1']])
  })

  test('who moves within the surah while it is paused goes on from there', async () => {
    let seekto: MediaSessionActionHandler | null = null
    const setActionHandler = (_: string, handler: typeof seekto) => (seekto = handler)
    vi.stubGlobal('navigator', { mediaSession: { setActionHandler, setPositionState() {} } })
    vi.stubGlobal('MediaMetadata', class {})
    vi.stubGlobal('location', { href: 'http://localhost/' })
    ak.akGo(2)
    surah.sound()
    await surah.run(9)
    ak.akPause()
    seekto!({ action: 'seekto', seekTime: 300 })
    ak.akResume()
    expect([files(surah), surah.currentTime, store.get('akT', 0)]).toEqual([['2'], 300, 300])
  })

  test('a pause before the recording has loaded keeps the saved second', () => {
    seed({ akS: 2, akT: 300 })
    ak.akStart()
    ak.akPause()
    ak.akResume()
    expect(files(surah)).toEqual(['2#t=300', '2#t=300'])
  })

  test('a wird is heard aside, also when it ends on another day; who then moves elsewhere means it', () => {
    const before = { akS: 2, akT: 300, akPage: 9 }
    seed(before)
    ak.akGo(67, 67)
    surah.sound(60)
    ak.akStop()
    ak.AK.stopAfter = 0
    ak.akStart()
    surah.end()
    expect([place(), notes.at(-1)]).toEqual([Object.values(before), 'تمّ الورد، تقبّل الله منك'])
    ak.akGo(67, 67)
    ak.akGo(36)
    ak.akStop()
    expect(place()).toEqual([36, 0, 440])
  })

  test('a long wird that waits for a short one is gone on with; one hardly begun, or begun again, is not', async () => {
    const [quran, half] = [
      [66, 300, 560],
      [2, 1400, 15],
    ]
    seed({ akS: 66, akT: 300, akPage: 560 })
    const hear = async (first: number, second: number) => {
      ak.akGo(first, first)
      surah.sound(5000)
      await surah.run(second)
      ak.akStop()
    }
    const finish = () => {
      ak.akStart()
      surah.end()
      return place()
    }
    await hear(67, 200)
    await hear(2, 1400)
    await hear(36, 20)
    await hear(67, 200)
    await hear(67, 0)
    expect([finish(), finish(), finish(), finish()]).toEqual([half, quran, [67, 0, 562], [68, 0, 564]])
  })

  test.each([
    ['previous', 112, 114, ['npPrev'], '112 111 112 113 114'],
    ['next and back', 67, 67, ['npNext', 'npPrev'], '67 68 67'],
  ] as const)('%s out of a wird leaves the place before it where it was', (_, first, last, steps, order) => {
    const before = { akS: 2, akT: 300, akPage: 9 }
    seed(before)
    ak.akGo(first, last)
    for (const step of steps) keys[step]()
    while (ak.AK.on) surah.end()
    expect([files(surah).join(' '), place()]).toEqual([order, Object.values(before)])
  })

  test.each([
    ['a surah that the service lacks', 404, MISSING, 3],
    ['a gate that answers with its own page', 200, NET_FAIL, 120],
    ['a hiccup of the service', 503, NET_FAIL, 120],
  ])('%s stops a wird there; but for the first, only after ten minutes', async (_, status, note, most) => {
    vi.stubGlobal('fetch', async () => new Response(null, { status }))
    ak.akGo(112, 114)
    surah.end()
    let failures = 0
    for (; ak.AK.on; failures++) {
      await surah.fail()
      await wait(5)
    }
    expect([new Set(files(surah)).size, place(), notes.at(-1)]).toEqual([2, [113, 0, 604], note])
    expect(Math.abs(failures - most)).toBeLessThan(3)
    ak.akStart()
    surah.end()
    surah.end()
    expect(notes.at(-1)).toBe('تمّ الورد، تقبّل الله منك')
  })

  test('what could not begin has stopped, also after a pause, and stays so when the line is back', async () => {
    const fails = async () => {
      for (let failures = 0; failures < 3; failures++) {
        await surah.fail()
        await wait(5)
      }
      const asked = surah.sources.length
      await wait(600)
      return [ak.AK.on, surah.sources.length - asked, notes.splice(0)]
    }
    ak.akGo(2)
    expect(await fails()).toEqual([false, 0, [NET_FAIL]])
    ak.akStart()
    surah.sound()
    await surah.run(9)
    ak.akPause()
    surah.readyState = 1
    ak.akResume()
    expect(await fails()).toEqual([false, 0, [NET_FAIL]])
    expect(store.get('akT', 0)).toBe(9)
  })

  test('the answer of a slow service is waited for, the longer the oftener it was asked', async () => {
    ak.akGo(2)
    const asked = []
    for (const seconds of [12, 6, 25, 6, 55]) {
      await wait(seconds)
      asked.push(surah.sources.length)
    }
    expect(asked).toEqual([1, 2, 2, 3, 3])
  })

  test('a recording that ends before its last ayah is cut: it is no surah heard, and is asked for again', async () => {
    const verse_timings = Array.from({ length: 4 }, (_, i) => ({
      ...{ verse_key: `112:${i + 1}`, timestamp_from: i * 9000, timestamp_to: (i + 1) * 9000 },
    }))
    vi.stubGlobal('fetch', async () => Response.json({ audio_files: [{ verse_timings }] }))
    ak.akGo(112)
    surah.sound(20)
    await wait(0)
    surah.end(20)
    await wait(1.2)
    expect([files(surah), store.get('akHeard', null)]).toEqual([['112', '112#t=20'], null])
    surah.end(36)
    expect(files(surah).at(-1)).toBe('113')
  })

  test("a headset's pause is the user's, and after an hour listening has ended", async () => {
    ak.akGo(2)
    surah.sound()
    await surah.run(9)
    surah.pause()
    await wait(59 * 60)
    expect([ak.AK.on, surah.paused]).toEqual([true, true])
    await wait(2 * 60)
    expect([ak.AK.on, store.get('akT', 0)]).toEqual([false, 9])
  })

  test('also while it still loads', async () => {
    ak.akGo(2)
    surah.pause()
    ay.playList([[1, 1]])
    Element.last.pause()
    await wait(60)
    expect([ak.AK.paused > 0, ay.plSounds(), surah.paused, Element.last.paused]).toEqual([
      true,
      false,
      true,
      true,
    ])
  })
})

test('the sleep timer ends whoever recites by then, not only the one that it was set for', async () => {
  ak.akGo(2)
  ak.akSleepSet('15')
  ay.playList([[1, 1]])
  Element.last.sound()
  await Element.last.run(885 + 16)
  expect([ay.PL, ak.AK.paused > 0, notes.at(-1)]).toEqual([null, true, 'انتهى مؤقّت النوم'])
  ay.plSleepSet(15)
  rd.rdPlay(0)
  stream.sound()
  await stream.run(885 + 16)
  expect([rd.rdOn, notes.at(-1)]).toEqual([-1, GOOD_NIGHT])
})

describe('the radio', () => {
  test('a stream that stalls is connected anew; after three tries it is told, and one that was heard is tried on for ten minutes', async () => {
    rd.rdPlay(0)
    for (const seconds of [4, 4, 6, 4, 4, 4]) {
      expect(rd.rdOn).toBe(0)
      const connections = stream.sources.length
      stream.sound()
      await stream.run(seconds)
      for (let waited = 0; waited < 21 && stream.sources.length === connections; waited++) await wait(1)
    }
    const told = ['تعذّر تشغيل البث الآن، حاول بعد قليل']
    expect([stream.sources.length, rd.rdOn, notes]).toEqual([6, 0, told])
    for (let second = 0; second < 610; second += 5) {
      await stream.fail()
      await wait(5)
    }
    expect([rd.rdOn, notes]).toEqual([-1, told])
    rd.rdPlay(1)
    for (let failures = 0; failures < 4; failures++) {
      await stream.fail()
      await wait(3)
    }
    expect([rd.rdOn, notes]).toEqual([-1, [...told, ...told]])
  })
})

describe('one at a time', () => {
  const ayat = () => ay.playList([[1, 1]])
  const state = () => [ak.AK.on && !ak.AK.paused, rd.rdOn >= 0 && !rd.RD_PAUSE, ay.plSounds()]

  test('whoever begins silences who sounds, and the keys are for the one that is heard', () => {
    ak.akGo(2)
    ayat()
    expect(state()).toEqual([false, false, true])
    keys.npToggle()
    expect(state()).toEqual([false, false, false])
    keys.npToggle()
    expect(state()).toEqual([false, false, true])
    rd.rdPlay(1)
    expect([state(), ak.AK.on]).toEqual([[false, true, false], false])
    keys.npNext()
    expect([rd.rdOn, Element.last]).toEqual([2, stream])
    ak.akStart()
    expect([state(), rd.rdOn]).toEqual([[true, false, false], -1])
    keys.npStop()
    keys.npPlay()
    expect(state()).toEqual([false, false, true])
  })

  test("the system's display knows of a pause where nothing sounded, or its key would ask for another pause", async () => {
    const session = { playbackState: '', setActionHandler() {}, setPositionState() {} }
    vi.stubGlobal('navigator', { mediaSession: session })
    vi.stubGlobal('MediaMetadata', class {})
    vi.stubGlobal('location', { href: 'http://localhost/' })
    seed({ plTeach: true })
    ayat()
    Element.last.end(5)
    expect(session.playbackState).toBe('playing')
    keys.npPause()
    expect(session.playbackState).toBe('paused')
    ak.akGo(2)
    surah.sound()
    surah.pause()
    await wait(1)
    expect([ak.AK.paused > 0, session.playbackState]).toEqual([true, 'paused'])
  })

  test('a word lets the other go on; a pause meanwhile is for both', async () => {
    const { ends, interrupts } = await import('../runtime/sounding')
    const word = { on: () => false, sounds: () => false, pause() {}, play() {}, stop() {} }
    ak.akGo(2)
    interrupts(word)
    interrupts(word)
    expect(state()).toEqual([false, false, false])
    ends()
    expect(state()).toEqual([true, false, false])
    interrupts(word)
    ends(true)
    expect(state()).toEqual([false, false, false])
  })

  test('the call to prayer pauses all but the whole Quran, and a press on play goes on from there', async () => {
    const { ends, hushAll, interrupts } = await import('../runtime/sounding')
    const word = { on: () => false, sounds: () => false, pause() {}, play() {}, stop() {} }
    const silent = [false, false, false]
    const called = async () => {
      hushAll()
      ends()
      await wait(60 * 60)
      return state()
    }
    ak.akGo(2)
    hushAll()
    expect(state()).toEqual([true, false, false])
    ay.playList([
      [3, 1],
      [3, 2],
      [3, 3],
    ])
    ay.plJump(2)
    expect(await called()).toEqual(silent)
    keys.npPlay()
    expect([state(), ay.PL?.i]).toEqual([[false, false, true], 2])
    interrupts(word)
    expect(await called()).toEqual(silent)
    keys.npPlay()
    expect([state(), ay.PL?.i]).toEqual([[false, false, true], 2])
    rd.rdPlay(1)
    expect(await called()).toEqual(silent)
    keys.npPlay()
    expect([state(), rd.rdOn]).toEqual([[false, true, false], 1])
  })

  test("the keyboard's key to play goes on after a long pause and after the sleep timer; a passage that was stopped is over", async () => {
    const session: Record<string, () => void> = {}
    const setActionHandler = (action: string, handler: () => void) => (session[action] = handler)
    vi.stubGlobal('navigator', { mediaSession: { setActionHandler, setPositionState() {} } })
    vi.stubGlobal('MediaMetadata', class {})
    vi.stubGlobal('location', { href: 'http://localhost/' })
    ak.akGo(2)
    surah.sound()
    await surah.run(9)
    session.pause()
    await wait(62 * 60)
    // the system has no key for an element without a source
    expect([ak.AK.on, files(surah), surah.src]).toEqual([false, ['2'], surah.sources[0]])
    session.play()
    expect([state(), files(surah).at(-1)]).toEqual([[true, false, false], '2#t=9'])
    ak.akSleepSet('15')
    await wait(15 * 60 + 2)
    expect(ak.AK.on).toBe(false)
    session.play()
    expect(state()).toEqual([true, false, false])
    rd.rdPlay(1)
    session.stop()
    session.play()
    expect([state(), rd.rdOn]).toEqual([[false, true, false], 1])
    session.stop()
    ayat()
    session.stop()
    session.play()
    expect(state()).toEqual([false, false, false])
  })

  test.each(['npPause', 'npStop'] as const)('%s during a word is silence', async key => {
    seed({ wdRec: 'plain' })
    vi.stubGlobal('document', { querySelector: () => ({}) })
    const { wdPlay } = await import('./wordaudio')
    ak.akGo(2)
    await wdPlay([1, 1, 0])
    expect([state(), keys.npPlaying()]).toEqual([[false, false, false], true])
    keys[key]()
    expect([state(), keys.npPlaying()]).toEqual([[false, false, false], false])
  })

  test('whoever presses play ends the call to prayer; the next surah leaves it alone, and pause ends it first', async () => {
    const { hushAll, interrupts, ends } = await import('../runtime/sounding')
    let calls = false
    const silence = () => (calls = false)
    const call = { on: () => calls, sounds: () => calls, pause: silence, play() {}, stop: silence }
    const word = { on: () => false, sounds: () => false, pause() {}, play() {}, stop() {} }
    const during = (act: () => void) => {
      hushAll(call)
      calls = true
      act()
      return [calls, ...state()]
    }
    ak.akGo(113)
    expect(during(() => surah.end())).toEqual([true, true, false, false])
    expect(surah.sources.at(-1)).toContain('114')
    expect(during(keys.npPause)).toEqual([false, true, false, false])
    expect(during(() => interrupts(word))).toEqual([false, false, false, false])
    ends()
    expect(state()).toEqual([true, false, false])
    ak.akPause()
    expect(during(ak.akResume)).toEqual([false, true, false, false])
    expect(during(ayat)).toEqual([false, false, false, true])
    expect(during(() => rd.rdPlay(0))).toEqual([false, false, true, false])
  })
})

describe('two tabs share the place, and each has its player', () => {
  let akSur: () => number
  beforeEach(async () => {
    akSur = (await import('./reached')).akSur
  })

  function otherTab(surah: number, second: number) {
    store.set('akS', surah)
    store.set('akT', second)
    store.set('akBy', { husary: second })
  }

  test('who has listened on in the other tab goes on from there', () => {
    ak.akGo(107)
    ak.akPause()
    otherTab(109, 5)
    ak.akResume()
    expect([files(surah).at(-1), akSur()]).toEqual(['109#t=5', 109])
  })

  test('what sounds keeps its name and is the one that counts, wherever the other tab has moved', async () => {
    ak.akGo(107)
    surah.sound(60)
    store.set('akRec', 'sudais')
    otherTab(109, 500)
    expect(akSur()).toBe(107)
    await surah.run(59)
    expect([store.get('akS', 0), store.get('akHeard', {})]).toEqual([107, { 107: 1 }])
    expect(store.get('akBy', {})).toEqual({ [ak.AK.voice]: expect.any(Number) })
    surah.end()
    expect(files(surah).at(-1)).toBe('108')
  })
})

describe('another reciter', () => {
  /** An ayah of the first lasts 10 s, of the second 6 s; the third reads another riwayah. */
  const [FIRST, SECOND, THIRD] = ['husary', 'sudais', 'qazabri']
  const timings = (seconds: number) => ({
    audio_files: [
      {
        verse_timings: Array.from({ length: 286 }, (_, i) => ({
          verse_key: `2:${i + 1}`,
          timestamp_from: i * seconds * 1000,
          timestamp_to: (i + 1) * seconds * 1000,
        })),
      },
    ],
  })

  test('goes on at the same ayah, and back; one without timings begins the surah and costs nobody his place', async () => {
    const { AK_QDC } = await import('./voices')
    vi.stubGlobal('fetch', async (address: string) =>
      Response.json(timings(address.includes(`/${AK_QDC[FIRST][0]}/`) ? 10 : 6)),
    )
    seed({ akS: 2, akT: 1005, akRec: FIRST })
    ak.akStart()
    ak.akPause()
    const goesOn = async (reciter: string) => {
      ak.akRecSet(reciter)
      await wait(0)
      expect(ak.AK.paused).not.toBe(0)
      ak.akResume()
      await wait(0)
      const at = files(surah).at(-1)
      ak.akPause()
      return at
    }
    expect(await goesOn(SECOND)).toBe('2#t=600')
    expect(await goesOn(THIRD)).toMatch(/2$/)
    expect(await goesOn(SECOND)).toBe('2#t=600')
    ak.akStop()
    ak.akRecSet(FIRST)
    ak.akStart()
    await wait(0)
    expect(files(surah).at(-1)).toBe('2#t=1000')
  })

  test('who tries others that are timed finds his place again with the one who is not', async () => {
    vi.stubGlobal('fetch', async () => Response.json(timings(6)))
    seed({ akS: 2, akT: 3600, akBy: { [FIRST]: 12, [THIRD]: 3600 }, akRec: THIRD })
    ak.akStart()
    for (const [reciter, from] of [
      ['minshawi', '2#t=12'],
      [SECOND, '2#t=12'],
      [THIRD, '002#t=3600'],
    ]) {
      ak.akRecSet(reciter)
      await wait(0)
      expect(files(surah).at(-1)).toBe(from)
    }
  })

  test('is heard soon, also while the service of the timings is silent', async () => {
    vi.stubGlobal('fetch', () => new Promise(() => {}))
    seed({ akS: 2, akT: 600, akBy: { minshawi: 300, [FIRST]: 600 }, akRec: SECOND })
    ak.akStart()
    await wait(3)
    expect(files(surah)).toEqual(['2'])
  })

  test('chosen without a connection goes on at the same ayah once there is one', async () => {
    seed({ akS: 2, akT: 1005, akBy: { [FIRST]: 1005 }, akRec: SECOND })
    ak.akStart()
    await wait(0)
    await surah.fail()
    const { AK_QDC } = await import('./voices')
    vi.stubGlobal('fetch', async (address: string) =>
      Response.json(timings(address.includes(`/${AK_QDC[FIRST][0]}/`) ? 10 : 6)),
    )
    await wait(1.2)
    surah.sound()
    await wait(0)
    expect(files(surah).at(-1)).toBe('2#t=600')
  })

  test('finds the ayah also where several begin within one second', async () => {
    const [{ AK_QDC }, { keepSecond }, { findSecond, secondOf }] = await Promise.all([
      import('./voices'),
      import('./reached'),
      import('./sameplace'),
    ])
    vi.stubGlobal('fetch', async (address: string) =>
      Response.json(timings(address.includes(`/${AK_QDC[FIRST][0]}/`) ? 0.4 : 6)),
    )
    seed({ akS: 2 })
    keepSecond(FIRST, 4.5)
    await findSecond(SECOND)
    expect(secondOf(SECOND)).toBe(11 * 6)
  })
})
