import { jsonPieces, textPieces } from './pieces'

async function gather(from: AsyncIterable<string>): Promise<string[]> {
  const pieces: string[] = []
  for await (const piece of from) pieces.push(piece)
  return pieces
}

it('gives the whole record, piece by piece', async () => {
  const record = {
    name: 'Ann',
    absent: undefined,
    none: null,
    list: [1, undefined, { deep: { deeper: 'ñ' } }],
    empty: {},
    words: 'x'.repeat(120_000),
  }
  const pieces = await gather(jsonPieces(record))
  expect(pieces.length).toBeGreaterThan(1)
  expect(JSON.parse(pieces.join(''))).toEqual(JSON.parse(JSON.stringify(record)))
})

it('tears no character apart', async () => {
  const text = `x${'🐺'.repeat(60_000)}`
  const pieces = await gather(textPieces(text))
  expect(pieces.length).toBeGreaterThan(1)
  expect(pieces.map(piece => new TextDecoder().decode(new TextEncoder().encode(piece))).join('')).toBe(text)
})
