/** The line of light, brighter as the minutes pass. */
import { $ } from '../runtime/text'
import { MINUTE } from './next'

async function begin() {
  const opened = Date.now()
  const info = await window.desk?.invoke('thread:info')
  const start = info?.start ?? opened
  setInterval(() => {
    const minutes = (Date.now() - start) / MINUTE
    $('.thread')!.style.opacity = Math.min(1, 0.45 + Math.max(0, minutes) / 55).toFixed(2)
  }, 5000)
}

void begin()
