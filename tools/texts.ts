/**
 * Which texts the reader of another language would miss. First the files are compared, then every view is
 * opened in English. `npm run texts -- prayer fr` compares the files of these folders only.
 */
import { chromium } from 'playwright-core'
import { needBrowser } from './browser'
import build from './build'
import { serve } from './serve'
import { check } from './texts/check'
import type { Finding } from './texts/findings'
import { scanViews } from './texts/views'

function list(title: string, found: Finding[]) {
  if (found.length) console.log(`\n${title}: ${found.length}`)
  for (const { file, text, note } of found)
    console.log(`  ${file}  ${JSON.stringify(text)}${note ? `  (${note})` : ''}`)
  return found.length
}

async function onScreen() {
  await build()
  const browser = await chromium.launch({ executablePath: needBrowser({ unseen: true }) })
  const { url, server } = await serve('dist/app')
  try {
    return await scanViews(browser, url)
  } finally {
    await browser.close()
    server.close()
  }
}

export default async function texts(folders: string[]) {
  const report = await check()
  const asked = ({ file }: Finding) => !folders.length || folders.some(name => file.includes(`/${name}`))
  const faults =
    list('Without a translation', report.missing.filter(asked)) +
    list('Twice in the tables', report.doubled.filter(asked)) +
    list('In the tables, but nowhere in the app', report.leftOver.filter(asked)) +
    list('Out of form', report.form.filter(asked)) +
    list('Arabic on an English screen', folders.length ? [] : await onScreen())

  const none = folders.length ? 'Nothing to mend in these files.' : 'Every text is there in every language.'
  console.log(faults ? `\n${faults} to mend` : none)
  return faults ? 1 : 0
}
