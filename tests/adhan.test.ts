/** The adhan is heard: in the pause, in the corner note and in the page, whatever recordings this machine has. */
import { cpSync, mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { join, resolve } from 'node:path'
import type { Page } from 'playwright-core'
import { expect, onTestFinished, test, vi } from 'vitest'
import { commons } from '../tools/fetch/commons'
import { fetchOnce } from '../tools/fetch/once'
import { listen } from '../tools/serve'
import { openDesk, soon } from './desk'
import { open } from './open'
import { silentMp3 } from './sound'

vi.setConfig({ testTimeout: 120_000 })

/** A minute before it is called in Riyadh. */
const ASR = { at: '2026-03-01T15:26:00+03:00', timezoneId: 'Asia/Riyadh' }

/** A copy of the program whose start could fetch one recording only, and not that of the chosen voice. */
async function programWithOneVoice() {
  mkdirSync('.cache', { recursive: true })
  const folder = mkdtempSync(resolve('.cache/program-'))
  onTestFinished(() => rmSync(folder, { recursive: true }))
  const large = (path: string) => /[\\/](audio|mushaf)$/.test(path)
  cpSync('package.json', join(folder, 'package.json'))
  cpSync('dist', join(folder, 'dist'), { recursive: true, filter: path => !large(path) })
  const { port, server } = await listen(() => new Response(silentMp3(4)))
  await fetchOnce(join(folder, 'dist/app'), [commons(`http://127.0.0.1:${port}/`)], { say() {} })
  server.close()
  return join(folder, 'dist/main.js')
}

test('the desktop program calls with what was fetched, to its end', async () => {
  const program = await programWithOneVoice()
  const { desk, mini, shown, timeOf, leapTo } = await openDesk({
    program,
    saved: { set: { mode: 'notify' } },
  })
  await leapTo(timeOf('dhuhr'))
  await desk.advance(10_000)
  const note = await desk.page('toast')
  await soon(() => note.text('b')).toBe('حان الآن وقت الظهر')
  // only the end of the sound closes it
  await soon(() => shown('toast')).toEqual([])

  await mini.run(() => window.desk!.invoke('mini:set', { mode: 'pause' }))
  await leapTo(timeOf('asr'))
  await desk.advance(10_000)
  const pause = await desk.page('pause')
  await soon(() => pause.run(() => document.getElementById('mute')!.style.visibility)).toBe('hidden')
  const sounded = await pause.run(() => {
    const [file] = performance
      .getEntriesByType('resource')
      .filter(({ name }) => name.endsWith('commons/lumar.mp3'))
    // the page's own clock stands still; an event's does not
    return file && new Event('now').timeStamp - file.startTime
  })
  expect(sounded).toBeGreaterThan(3900)

  // whoever begins to listen ends the call, not its note
  const own = join(program, '../app/audio/adhan')
  mkdirSync(own, { recursive: true })
  writeFileSync(join(own, 'haram.mp3'), silentMp3(120))
  await mini.run(() => window.desk!.invoke('mini:set', { mode: 'notify' }))
  await leapTo(timeOf('maghrib'))
  await desk.advance(10_000)
  await soon(() => note.text('[data-act=mute]')).toBe('إيقاف الأذان')
  await mini.run(() => window.desk!.invoke('mini:media', { a: 'quran' }))
  await soon(() => note.text('[data-act=mute]')).toBe('')
  expect([await note.text('b'), await shown('toast')]).toEqual(['حان الآن وقت المغرب', [expect.anything()]])
})

/** Gives the page these files of audio/adhan/ and no others, and notes in `heard` which of them begin to sound. */
async function having(page: Page, files: string[], broken: string[] = []) {
  await page.route('**/audio/adhan/**', route => {
    const file = route.request().url().split('audio/adhan/')[1]
    if (broken.includes(file)) return route.fulfill({ body: 'no sound' })
    return route.fulfill(files.includes(file) ? { body: silentMp3(20) } : { status: 404 })
  })
  await page.evaluate(`window.heard = []
    const { play } = HTMLMediaElement.prototype
    HTMLMediaElement.prototype.play = function () {
      window.muezzin = this
      return play.call(this).then(() => heard.push(this.src.split('audio/adhan/')[1]))
    }`)
}

test.each([
  ['the chosen voice', ['commons/haram.webm', 'commons/skeld.ogg'], [], 'commons/skeld.ogg'],
  ['the user’s own recording first', ['skeld.mp3', 'commons/skeld.ogg'], [], 'skeld.mp3'],
  [
    'another, when the chosen one is damaged',
    ['commons/tovrin.ogg'],
    ['commons/skeld.ogg'],
    'commons/tovrin.ogg',
  ],
])('the page calls with %s', async (_, files, broken, heard) => {
  const page = await open({ ...ASR, store: { adhan: 'skeld' } })
  await having(page, files, broken)
  await page.clock.runFor(120_000)
  await expect.poll(() => page.evaluate('heard')).toEqual([heard])
})

async function secondTab(page: Page) {
  const other = await page.context().newPage()
  await other.goto(page.url())
  await other.waitForSelector('body[data-v]')
  return other
}

test('a tab that the browser keeps silent leaves the call to another', async () => {
  const page = await open(ASR)
  // as it does until the first touch; here every look into the page counts as one
  await page.evaluate(() => {
    Object.defineProperty(navigator, 'userActivation', { value: { hasBeenActive: false } })
    HTMLMediaElement.prototype.play = () => Promise.reject(new DOMException('', 'NotAllowedError'))
  })
  await page.clock.runFor(85_000)
  await page.waitForSelector('.notebox.call')
  const other = await secondTab(page)
  await having(other, ['haram.mp3'])
  await other.clock.runFor(25_000)
  await expect.poll(() => other.evaluate('heard')).toEqual(['haram.mp3'])
  expect(await page.locator('.notebox.call').count()).toBe(1)
})

test('the tab that does not call tells of the call too, and ends it', async () => {
  const page = await open(ASR)
  const tabs = [page, await secondTab(page)]
  for (const tab of tabs) await having(tab, ['haram.mp3'])
  const calls = () => Promise.all(tabs.map(tab => tab.evaluate('!!window.muezzin && !muezzin.paused')))
  // second by second, as the clocks of two tabs go together
  for (let second = 0; second < 120; second++) await page.clock.runFor(1000)
  await expect.poll(calls).toContain(true)
  const silent = (await calls()).indexOf(false)
  await tabs[silent].click('.notebox.call .go')
  await expect.poll(calls).toEqual([false, false])
  expect(await tabs[1 - silent].locator('.notebox.call').count()).toBe(0)
})

test('the day’s message does not begin over the call of another tab; who presses its play ends the call', async () => {
  const page = await open(ASR)
  await having(page, ['haram.mp3'])
  await page.clock.runFor(120_000)
  await expect.poll(() => page.evaluate('heard')).toEqual(['haram.mp3'])
  const other = await secondTab(page)
  await other.route('https://everyayah.com/**', route => route.fulfill({ body: silentMp3(20) }))
  await other.evaluate(() => window.__S!.show('settings'))
  await other.click('summary:has-text("رسالة اليوم من القرآن")')
  await other.click('#dmTry')
  const recites = () => other.$eval('#dmPlay', button => button.matches('.on'))
  await other.waitForSelector('.in #dmPlay')
  await other.clock.runFor(2000)
  expect([await recites(), await page.evaluate('muezzin.paused')]).toEqual([false, false])
  await other.click('#dmPlay')
  await expect.poll(() => page.evaluate('muezzin.paused')).toBe(true)
  expect([await recites(), await other.locator('.notebox.call').count()]).toEqual([true, 0])
})

test('the settings tell which voices are there, and that without any the call is silent', async () => {
  async function settings(files: string[], lines: unknown[], desk = false) {
    const page = await open({ lang: 'en', store: { setOpen: ['صوت الأذان'] } })
    await having(page, files)
    if (desk) await page.evaluate(() => Object.assign(window, { desk: { send() {} } }))
    await page.evaluate(() => window.__S!.show('settings'))
    const told = page.locator('#adhSilent, [name=adhan] ~ * small')
    await expect.poll(() => told.allTextContents()).toEqual(lines)
  }
  const lacking = 'Not downloaded yet; another voice calls in its place'
  const files = ['commons/haram.webm', 'lumar.mp3']
  const voices = ['Recorded in Makkah', lacking, lacking, 'Your own recording plays in its place']
  const [none, other] = ['Phone only; no call here', 'Phone only; here another voice calls']
  await settings(files, [none, ...voices])
  await settings(files, [other, ...voices], true)
  const silent = [expect.stringMatching(/^The adhan is silent/), none, ...Array(4).fill('Not downloaded yet')]
  await settings([], silent, true)
})
