/** Runs the tool named first, and says in a line or two what went wrong. */
export {}

const [name, ...args] = process.argv.slice(2)
try {
  const tool = await import(`./${name}.ts`)
  process.exitCode = (await tool.default(args)) ?? 0
} catch (error) {
  console.error(`\n${name} failed: ${error instanceof Error ? error.message : error}`)
  if (process.env.DEBUG) console.error(error)
  process.exitCode = 1
}
