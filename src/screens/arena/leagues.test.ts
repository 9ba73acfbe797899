import type { ArenaRow } from '../../rules/contests/rankingRecords'
import { classmatesIn, cutIntoLeagues, leagueOf, placeInLeague } from './leagues'

const rows = (ranks: (number | undefined)[]): ArenaRow[] => ranks.map(rank => ({ username: `P${rank}`, rank, class: rank ? 7 : 'Owls' }))
const upTo = (length: number) => rows(Array.from({ length }, (_, place) => place + 1))

it('cuts a table into the leagues that it reaches', () => {
  const lengths = (table: (ArenaRow | false)[]) => cutIntoLeagues(table).map(({ rows }) => rows.length)
  expect(lengths([])).toEqual([])
  expect(lengths([false])).toEqual([0])
  expect([upTo(50), upTo(51), upTo(120), upTo(301)].map(lengths)).toEqual([[50], [50, 1], [50, 70], [50, 100, 150, 1]])
  // Of a long table come the best, the player's neighbours, and classmates without a place.
  const long = [...upTo(300), ...rows([4000, 4001, undefined])]
  expect(cutIntoLeagues(long).at(-1)).toMatchObject({ name: 'C League', rows: [{ rank: 4000 }, { rank: 4001 }] })
  expect(classmatesIn(long, 'owls')).toHaveLength(1)
  expect([classmatesIn(long, '7').length, classmatesIn(long, '').length]).toEqual([302, 0])
  expect([1, 50, 51, 150, 151, 301, 4000].map(rank => [leagueOf(rank), placeInLeague(rank)])).toEqual([
    ...[
      [0, 1],
      [0, 50],
      [1, 1],
      [1, 100],
      [2, 1],
      [3, 1],
    ],
    [3, 3700],
  ])
})
