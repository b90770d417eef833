/** Starts the desktop program over the stand-in, for tests that look into it and move its time. */
import { type ChildProcess, fork } from 'node:child_process'
import { existsSync, mkdirSync, mkdtempSync, readFileSync, writeFileSync } from 'node:fs'
import { rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join, resolve } from 'node:path'
import type { Shell, Start } from './driven'

type Options = Start & {
  /** The data folder, when it is to outlive the program. */
  folder?: string
  /** What desk.json holds at the start. */
  saved?: object
  env?: NodeJS.ProcessEnv
  args?: string[]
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

  /** The pages shown by windows whose address holds this. */
  async pages(name: string): Promise<Page[]> {
    const ids = await this.run(
      ({ BrowserWindow }, name) =>
        BrowserWindow.getAllWindows()
          .filter(window => window.webContents.getURL().includes(name))
          .map(({ id }) => id),
      name,
    )
    return ids.map(id => new Page(this, id))
  }

  async page(name: string): Promise<Page> {
    for (;;) {
      const [page] = await this.pages(name)
      if (page) return page
      await new Promise(later => setTimeout(later, 50))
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
}

export async function launch({ folder, saved, env, args = [], ...start }: Options = {}): Promise<Desk> {
  const data = folder ?? mkdtempSync(join(tmpdir(), 'zarqen-'))
  mkdirSync(data, { recursive: true })
  if (saved) writeFileSync(join(data, 'desk.json'), JSON.stringify(saved))
  const { DISPLAY: _, WAYLAND_DISPLAY: __, ...rest } = process.env
  const shell = resolve(import.meta.dirname)
  const child = fork('dist/main.js', [`--user-data-dir=${data}`, ...args], {
    execArgv: ['tsx', join(shell, 'alias.ts'), join(shell, 'driven.ts')].flatMap(file => ['--import', file]),
    env: { ...rest, ...env },
    stdio: ['ignore', 'pipe', 'inherit', 'ipc'],
  })
  const desk = new Desk(child, data)
  // After a kill the browser still writes for a moment.
  const clear = () => rm(data, { recursive: true, force: true }).catch(() => setTimeout(clear, 200))
  if (!folder) void desk.ended.then(clear)
  child.send(start)
  return desk
}
