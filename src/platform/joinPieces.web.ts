/**
 * One blob, which the browser writes and sends without holding up a frame. A blob of each piece would: for every one of them the page
 * waits for the browser.
 */
export async function joinPieces(pieces: AsyncIterable<string>): Promise<string | Blob> {
  const encoder = new TextEncoder()
  const bytes: Uint8Array<ArrayBuffer>[] = []
  for await (const piece of pieces) bytes.push(encoder.encode(piece))
  return new Blob(bytes)
}
