/** More are never said, and each is held against what was heard. */
const MOST = 64

/** "Mi [padre/papá] cocina." is two sentences: what counts for each other stands in brackets. */
export function everyWording(text: string): string[] {
  let found = ['']
  for (const [place, piece] of text.split(/\[([^\]]*)\]/).entries()) {
    const ways = place % 2 ? piece.split('/') : [piece]
    found = ways.flatMap(way => found.map(start => start + way)).slice(0, MOST)
  }
  return found
}
