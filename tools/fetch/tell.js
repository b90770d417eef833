/** Loaded before what downloads Electron in silence: tells how far a long download is, and why one failed. */
const { fetch } = globalThis

globalThis.fetch = async (...asked) => {
  const answer = await fetch(...asked).catch(({ message, cause }) => {
    throw new Error(cause?.message || cause?.code || message)
  })
  const size = Number(answer.headers.get('content-length'))
  if (!answer.body || size < 10_000_000) return answer
  let come = 0
  let told = 0
  const count = new TransformStream({
    transform(piece, on) {
      come += piece.length
      on.enqueue(piece)
      if ((100 * come) / size < told + 5) return
      told += 5
      process.stdout.write(told < 100 ? `${told} % ` : '100 %\n')
    },
  })
  return new Response(answer.body.pipeThrough(count), answer)
}
