/** On the audio thread: hands the microphone's samples to the page in blocks, however busy the page is. */

declare class AudioWorkletProcessor {
  readonly port: MessagePort
}
declare function registerProcessor(name: string, processor: typeof AudioWorkletProcessor): void

const BLOCK = 2048

class Tap extends AudioWorkletProcessor {
  #block = new Float32Array(BLOCK)
  #filled = 0

  process(inputs: Float32Array[][]) {
    for (const sample of inputs[0]?.[0] ?? []) {
      this.#block[this.#filled++] = sample
      if (this.#filled < BLOCK) continue
      this.port.postMessage(this.#block)
      this.#filled = 0
    }
    return true
  }
}

registerProcessor('qm-tap', Tap)

export {}
