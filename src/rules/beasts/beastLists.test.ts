import { arrangeBeasts, arrangeSpirits } from './beastLists'
import type { BeastRecord, SpiritRecord } from './beastRecords'

const beast = (id: BeastRecord['id'], fields: Partial<BeastRecord> = {}): BeastRecord => ({
  id,
  name: 'Wolf',
  img: 'wolf',
  level: 20,
  attack: 1,
  speed: 1,
  life: 1,
  loyalty: 5,
  pointsOfFive: 0,
  ...fields,
})

it('shows every beast once, and the current one as it is now', () => {
  const live = beast('b', { level: 30 })
  expect(arrangeBeasts([beast('a'), null, beast('b'), beast('a')], live, 'none')).toEqual([beast('a'), live])
})

it.each([
  ['level', ['old', 'dragon', 'wolf', 'young']],
  ['rarity', ['dragon', 'wolf', 'young', 'old']],
  ['type', ['dragon', 'wolf', 'young', 'old']],
  ['recent', ['old', 'young', 'wolf', 'dragon']],
  ['loyalty', ['young', 'old', 'wolf', 'dragon']],
])('orders beasts by %s', (order, ids) => {
  const beasts = [
    beast('wolf', { timestamp: 2 }),
    beast('young', { level: 1, loyalty: 90, timestamp: 3 }),
    beast('dragon', { img: 'dragon', timestamp: 1 }),
    beast('old', { level: 50 }),
  ]
  expect(arrangeBeasts(beasts, null, order).map(({ id }) => id)).toEqual(ids)
})

const spirit = (name: string, fields: Partial<SpiritRecord> = {}): SpiritRecord => ({
  name,
  rarity: 2,
  beast: 'wolf',
  attack: '5%',
  life: '5%',
  timestamp_seconds: 1,
  ...fields,
})

it('orders spirits and tells who holds them', () => {
  const spirits = [spirit('weak'), spirit('strong', { life: '20%' }), spirit('rare', { rarity: 3 }), spirit('dragon', { beast: 'dragon' })]
  const { sorted, hash } = arrangeSpirits(spirits, [beast('a', { spirit: spirit('strong') }), false, beast('b')])
  expect(sorted.map(({ name }) => name)).toEqual(['rare', 'strong', 'dragon', 'weak'])
  expect(hash).toEqual({ '1-strong': 'a' })
  expect(arrangeSpirits(spirits, [], 'rarity').sorted[0]?.name).toBe('dragon')
})
