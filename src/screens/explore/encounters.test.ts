import { trapAreas } from '../../rules/beasts/trapAreas'
import type { MapCells } from '../../rules/island/mapRecords'
import { getProbability, getWhichItem } from './encounters'

const data: MapCells = {
  squaresIndex: 3,
  entrance: { x: 2, y: 1, looking: 'down' },
  '1,2': { trigger: 'text' },
  '4,2': { trigger: 'sign' },
}
const look = (x: number, y: number, more = {}) => getWhichItem({ data, x, y, ground: 'g--E', ...more }, () => 0)

it('finds doors first, then what the map says, and wild beasts on open ground only', () => {
  expect(look(2, 1)).toMatchObject({ looking: 'down', key: '1,2' })
  expect(look(2, 4)).toMatchObject({ trigger: 'sign', key: '4,2' })
  expect(look(9, 9)).toEqual({ beast: 'wolf', chance: 8 })
  expect(look(9, 9, { ground: 'w--S', asset: 'b--E' })).toBeTruthy()
  for (const cell of [{ ground: 'p--E' }, { ground: 'tn111' }, { ground: 'w--S' }, { asset: 'clearS' }, { data: {} }])
    expect(look(9, 9, cell)).toBeUndefined()
})

it('meets the beasts of the road by its segment', () => {
  const met = (version?: number) => look(9, 9, { data: { squaresIndex: 'auto' }, version })?.beast
  const firstOf = (area: number) => trapAreas[area]?.beasts[0]?.img
  expect([met(0), met(4), met(19), met(20), met()]).toEqual([19, 20, 32, 0, 0].map(firstOf))
})

it.each([
  { beast: 'wolf', chance: 8, difficulty: 1, inThousand: 81 },
  { beast: 'blackwolf', chance: 8, difficulty: 3, inThousand: 81 },
  { beast: 'blackwolf', chance: 8, difficulty: 2, inThousand: 41 },
  { beast: 'blackwolf', chance: 8, difficulty: 1, inThousand: 21 },
  { beast: 'blackwolf', chance: '12', difficulty: 1, inThousand: 21 },
  { beast: 'wolf', chance: '100', difficulty: 1, inThousand: 1000 },
  { beast: 'wolf', difficulty: 1, inThousand: 0 },
  { trigger: 'sign', difficulty: 1, inThousand: 1000 },
  { trigger: 'sign', probability: true, chance: '50', difficulty: 1, inThousand: 501 },
])('$beast $trigger with a chance of $chance on level $difficulty: $inThousand in 1000', ({ difficulty, inThousand, ...item }) => {
  const draws = Array.from({ length: 1000 }, (_, draw) => getProbability(item, difficulty, () => (draw + 0.5) / 1000))
  expect(draws.filter(Boolean)).toHaveLength(inThousand)
})
