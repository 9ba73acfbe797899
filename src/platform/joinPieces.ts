/** Puts a long text together from its pieces, as the store and the network take it. */
export async function joinPieces(pieces: AsyncIterable<string>): Promise<string | Blob> {
  const all: string[] = []
  for await (const piece of pieces) all.push(piece)
  return all.join('')
}
