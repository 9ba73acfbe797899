import { jsonPieces } from './jsonPieces'

it('gives the whole record, piece by piece', async () => {
  const record = {
    name: 'Ann',
    absent: undefined,
    none: null,
    list: [1, undefined, { deep: { deeper: 'ñ' } }],
    empty: {},
    words: 'x'.repeat(120_000),
  }
  const pieces: string[] = []
  for await (const piece of jsonPieces(record)) pieces.push(piece)
  expect(pieces.length).toBeGreaterThan(1)
  expect(JSON.parse(pieces.join(''))).toEqual(JSON.parse(JSON.stringify(record)))
})
