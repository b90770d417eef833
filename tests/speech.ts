/** A stand-in for the web view's speech recogniser, which has no service behind it here. */
import type { Page } from 'playwright-core'

type Listening = {
  on: boolean
  onresult?: (event: unknown) => void
  onerror?: (event: unknown) => void
  onend?: () => void
}

declare global {
  interface Window {
    speech?: Listening
  }
}

/** From now on the page's recogniser is `window.speech`. Written as text: no compiler adds its helpers to it. */
export const standInSpeech = (page: Page) =>
  page.evaluate(`void (window.SpeechRecognition = class {
    start() { window.speech = this; this.on = true }
    stop() { this.on = false }
  })`)

export const listening = (page: Page) => page.waitForFunction(() => window.speech?.on)

/** The session's whole text so far. */
export const say = (page: Page, transcript: string, isFinal = false) =>
  page.evaluate(result => window.speech!.onresult?.({ results: [result] }), { 0: { transcript }, isFinal })
