import { AppState } from 'react-native'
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

it('ends a pause when the game leaves the screen, where timers stand still', async () => {
  jest.useFakeTimers()
  let time = 0
  jest.spyOn(performance, 'now').mockImplementation(() => (time += 10))
  // On a busy machine the texts before had pauses too.
  const listen = jest.spyOn(AppState, 'addEventListener').mockClear()
  const whole = gather(textPieces('x'.repeat(120_000)))
  for (let step = 0; step < 20; step++) await null
  expect(listen).toHaveBeenCalledTimes(1)
  AppState.currentState = 'background'
  listen.mock.lastCall![1]('background')
  expect((await whole).join('')).toHaveLength(120_000)
})
