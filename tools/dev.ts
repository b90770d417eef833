/** The page app with live reload, in any browser. */
import { createServer } from 'vite'
import { makeData } from './data'

export default async function dev(args: string[]) {
  await makeData()
  const server = await createServer({ server: { port: Number(args[0]) || 5173 } })
  await server.listen()
  server.printUrls()
}
