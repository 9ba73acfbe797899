/** A blob: the browser writes and sends it without holding up a frame, as it would for a long text. */
export async function joinPieces(pieces: AsyncIterable<string>): Promise<string | Blob> {
  const blobs: Blob[] = []
  for await (const piece of pieces) blobs.push(new Blob([piece]))
  return new Blob(blobs)
}
