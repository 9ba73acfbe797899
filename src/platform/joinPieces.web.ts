/** So many pieces are copied at once without holding up a frame. */
const TOGETHER = 10

/**
 * One blob, which the browser writes and sends by itself. It is put together from a few: for every one of them the page waits for the
 * browser, and one alone would copy a whole game at once.
 */
export async function joinPieces(pieces: AsyncIterable<string>): Promise<string | Blob> {
  const encoder = new TextEncoder()
  const blobs: Blob[] = []
  let bytes: Uint8Array<ArrayBuffer>[] = []
  for await (const piece of pieces) {
    bytes.push(encoder.encode(piece))
    if (bytes.length < TOGETHER) continue
    blobs.push(new Blob(bytes))
    bytes = []
  }
  return new Blob([...blobs, ...bytes])
}
