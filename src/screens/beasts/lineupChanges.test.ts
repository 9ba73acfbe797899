import type { BeastRecord, SpiritRecord } from '../../rules/beasts/beastRecords'
import { getBeastsWithoutSpirits, giveSpirit, movesToPlace, stepThrough } from './lineupChanges'

const beast = (id: number, more: Partial<BeastRecord> = {}) => ({ id, img: 'wolf', level: 10, loyalty: 5, ...more }) as BeastRecord
const [main, second, free] = [beast(0), beast(1), beast(2)]
const lineup = [main, second, false, false, false] as const

it.each([
  { what: 'a free beast replaces the one there', picked: free, place: 1, moves: [[free, 1]] },
  {
    what: 'two beasts of the line-up change places',
    picked: second,
    place: 0,
    moves: [
      [second, 0],
      [main, 1],
    ],
  },
  {
    what: 'a slot beast leaves its place empty',
    picked: second,
    place: 3,
    moves: [
      [second, 3],
      [false, 1],
    ],
  },
  { what: 'the main beast never leaves its place empty', picked: main, place: 2, moves: [] },
  { what: 'nothing moves onto itself', picked: second, place: 1, moves: [] },
])('$what', ({ picked, place, moves }) => expect(movesToPlace(lineup, picked, place)).toEqual(moves))

it('lists the beasts that a spirit can enter: level, then loyalty', () => {
  const spirit = {} as SpiritRecord
  const beasts = [
    beast(1),
    beast(2, { level: 12 }),
    beast(3, { level: 12, loyalty: 7 }),
    beast(4, { spirit }),
    beast(5, { img: 'boa' }),
    null,
  ]
  expect(getBeastsWithoutSpirits(beasts, 'wolf').map(({ id }) => id)).toEqual([3, 2, 1])
})

it('gives the spirit to the beast in the collection and in the line-up', () => {
  const spirit = { name: 'Moon', beast: 'wolf' } as SpiritRecord
  const places = { curBeast: main, slot1: second, slot2: false, slot3: false, slot4: false } as const
  const change = giveSpirit(places, [beast(0), beast(1), free], 0, spirit)
  expect(change).toEqual({ beasts: [beast(0, { spirit }), beast(1), free], curBeast: beast(0, { spirit }) })
  expect(giveSpirit(places, [free], 2, spirit)).toEqual({ beasts: [beast(2, { spirit })] })
})

it.each([
  [[true, false, true, false, true], 0, 1, 2],
  [[true, false, true, false, true], 4, 1, 0],
  [[true, false, true, false, true], 0, -1, 4],
  [[true, false, true, false, true], 2, -1, 0],
  [[true, false, false, false, false], 0, -1, 0],
] as const)('of the places %j, from %i by %i comes %i', (held, from, way, next) => {
  expect(stepThrough(held, from, way)).toBe(next)
})
