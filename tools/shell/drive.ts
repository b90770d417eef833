/** Starts the desktop program over the stand-in, for tests that look into it and move its time. */
import { type ChildProcess, fork } from 'node:child_process'
import { existsSync, mkdirSync, mkdtempSync, readFileSync, writeFileSync } from 'node:fs'
import { rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join, resolve } from 'node:path'
import { setTimeout as wait } from 'node:timers/promises'
import type { Shell, Start } from './driven'

type Options = Start & {
  /** The data folder, when it is not to be a fresh one. */
  folder?: string
  /** What desk.json holds at the start. */
  saved?: object
  env?: NodeJS.ProcessEnv
  args?: string[]
  /** The main script, when it is not the built one. */
  program?: string
  /** A test that has the program write an error hides it. */
  errors?: 'inherit' | 'ignore'
}

type Answer = { id: number; value?: unknown; error?: string }

export class Desk {
  #last = 0
  #waiting = new Map<number, (answer: Answer) => void>()
  output = ''
  readonly ended: Promise<number | null>

  constructor(
    readonly process: ChildProcess,
    readonly folder: string,
  ) {
    process.on('message', answer => this.#waiting.get((answer as Answer).id)?.(answer as Answer))
    process.stdout?.on('data', text => {
      this.output += text
    })
    this.ended = new Promise(ended => {
      process.on('exit', code => {
        for (const [id, done] of this.#waiting) done({ id, error: `the program has ended\n${this.output}` })
        ended(code)
      })
    })
  }

  /** Runs a function in the main process. It travels as text: whatever it needs comes in `value`. */
  run<T, V = undefined>(fn: (shell: Shell, value: V) => T, value?: V): Promise<Awaited<T>> {
    return new Promise((done, fail) => {
      const id = ++this.#last
      this.#waiting.set(id, answer => {
        this.#waiting.delete(id)
        if (answer.error) fail(new Error(answer.error))
        else done(answer.value as Awaited<T>)
      })
      this.process.send({ id, run: `${fn}`, value }, error => error && fail(error))
    })
  }

  advance = (ms: number, step = 10_000) =>
    this.run(({ advance }, [ms, step]) => advance(ms, step), [ms, step] as const)

  /** The date changes and no timer notices, as in a sleep or when the clock is set. */
  leap = (ms: number) => this.run(({ leap }, ms) => leap(ms), ms)

  /** The windows that show a page of this name, oldest first; the app's own is "index". */
  async windows(name: string) {
    const all = await this.run(({ windows }) =>
      windows().map(window => ({
        id: window.id,
        url: window.webContents.getURL(),
        shown: window.isVisible(),
        bounds: window.getBounds(),
        level: window.level,
        everyWorkspace: window.everyWorkspace,
        ignoresMouse: window.ignoresMouse,
        options: window.options,
      })),
    )
    return all.filter(({ url }) => (name === 'index' ? url.endsWith('/') : url.includes(`/${name}.html`)))
  }

  /** The first page of this name, once it is there. */
  async page(name: string): Promise<Page> {
    for (;;) {
      const [window] = await this.windows(name)
      if (window) {
        await this.run(
          ({ windows }, id) => windows().find(one => one.id === id)?.webContents.loaded,
          window.id,
        )
        return new Page(this, window.id)
      }
      await wait(50)
    }
  }

  /** What the program has written, or nothing. */
  saved() {
    const file = join(this.folder, 'desk.json')
    return existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : undefined
  }

  async quit() {
    await this.run(({ app }) => void setImmediate(() => app.quit())).catch(() => {})
    return this.ended
  }

  /** Ends the program, whatever state it is in, and removes its data folder. */
  async remove() {
    const force = setTimeout(() => this.process.kill('SIGKILL'), 20_000)
    await this.quit()
    clearTimeout(force)
    await rm(this.folder, { recursive: true, force: true, maxRetries: 10 })
  }
}

export class Page {
  constructor(
    readonly desk: Desk,
    readonly id: number,
  ) {}

  run<T, V = undefined>(fn: (value: V) => T, value?: V): Promise<Awaited<T>> {
    return this.desk.run(
      ({ BrowserWindow }, [id, code]) =>
        BrowserWindow.getAllWindows()
          .find(window => window.id === id)!
          .webContents.executeJavaScript(code, true),
      [this.id, `(${fn})(${JSON.stringify(value)})`] as const,
    ) as Promise<Awaited<T>>
  }

  text = (selector: string) =>
    this.run(selector => document.querySelector<HTMLElement>(selector)?.textContent ?? '', selector)

  press = (selector: string) =>
    this.run(selector => document.querySelector<HTMLElement>(selector)!.click(), selector)

  /** Ends the page's process. */
  crash = () =>
    this.desk.run(({ windows }, id) => {
      const page = windows().find(window => window.id === id)!.webContents
      const gone = new Promise(done => page.once('render-process-gone', () => done(null)))
      page.session!.send('Page.crash').catch(() => {})
      return gone
    }, this.id)
}

export async function launch(options: Options = {}): Promise<Desk> {
  const { folder, saved, env, args = [], program = 'dist/main.js', errors = 'inherit', ...start } = options
  const data = folder ?? mkdtempSync(join(tmpdir(), 'zarqen-'))
  mkdirSync(data, { recursive: true })
  if (saved) writeFileSync(join(data, 'desk.json'), JSON.stringify(saved))
  const { DISPLAY: _, WAYLAND_DISPLAY: __, ...rest } = process.env
  const shell = resolve(import.meta.dirname)
  const child = fork(program, [`--user-data-dir=${data}`, ...args], {
    execArgv: ['tsx', join(shell, 'alias.ts'), join(shell, 'driven.ts')].flatMap(file => ['--import', file]),
    env: { ...rest, ...env },
    stdio: ['ignore', 'pipe', errors, 'ipc'],
  })
  child.send(start)
  return new Desk(child, data)
}
