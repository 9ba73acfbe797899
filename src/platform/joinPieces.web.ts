/** So many pieces are copied at once without holding up a frame. */
const TOGETHER = 10

/**
 * One blob, which the browser writes and sends by itself. It is put together from a few: for every one of them the page waits for the
 * browser, and one alone would copy a whole game at once.
 */
export async function joinPieces(pieces: AsyncIterable<string>): Promise<string | Blob> {
  const blobs: Blob[] = []
  let waiting: string[] = []
  for await (const piece of pieces) {
    waiting.push(piece)
    if (waiting.length < TOGETHER) continue
    blobs.push(new Blob(waiting))
    waiting = []
  }
  return new Blob([...blobs, ...waiting])
}
