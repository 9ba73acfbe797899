import { now, SECOND } from '../../rules/clock'
import type { ArenaRow } from '../../rules/contests/rankingRecords'
import { getIndexOfNearestBeast, getNextOpponent } from './nextOpponent'

const seconds = () => Math.floor(now() / SECOND)
/** Places 1, 2, 3 … with ratings that fall by ten. */
const table = (length: number, change: (rank: number) => Partial<ArenaRow> = () => ({})): ArenaRow[] =>
  Array.from({ length }, (_, place) => {
    const rating = 2000 - 10 * place
    const row = { username: `P${place + 1}`, rank: place + 1, rating, mmr: rating, xp: 900, last_login_seconds: seconds() - 60 }
    return { ...row, beast: JSON.stringify({ level: 20 }), ...change(place + 1) }
  })
const beast = { level: 20 }
const away = { last_login_seconds: seconds() - 172_801 }
const strong = { beast: JSON.stringify({ level: 60 }) }
const next = (rows: ArenaRow[], rank: number, attacked: string[] = [], luck = 0) =>
  getNextOpponent(
    rows[rank - 1]!,
    rows,
    attacked.map(d_username => ({ d_username })),
    undefined,
    false,
    beast,
    () => luck,
  )?.username
const levels = (...of: (number | undefined)[]) => of.map((level, place) => ({ username: `${place}`, beast: JSON.stringify({ level }) }))

it.each<{ name: string; found?: string; rows: ArenaRow[]; rank: number; attacked?: string[]; luck?: number }>([
  { name: 'nobody else is there', rows: table(1), rank: 1 },
  { name: 'the others were away for two days', rows: table(9, rank => (rank === 4 ? {} : away)), rank: 4 },
  { name: 'the row above is as near as the one below', found: 'P9', rows: table(30), rank: 10 },
  { name: 'the nearest were attacked', found: 'P12', rows: table(30), rank: 10, attacked: ['P9', 'P11', 'P8'] },
  { name: 'all were attacked', found: 'P3', rows: table(4), rank: 1, attacked: ['P2', 'P4', 'P3', 'P2'] },
  { name: 'the player is first', found: 'P6', rows: table(30), rank: 1, attacked: ['P2', 'P3', 'P4', 'P5'] },
  { name: 'an equal beast stands further off', found: 'P13', rows: table(30, rank => (rank === 13 ? {} : strong)), rank: 10 },
  { name: 'there are two beginners', found: 'P14', rows: table(30, rank => ({ xp: rank === 10 || rank === 14 ? 650 : 700 })), rank: 10 },
  {
    name: 'the player is the only beginner',
    found: 'P30',
    rows: table(30, rank => ({ xp: rank === 10 ? 650 : 700 })),
    rank: 10,
    luck: 0.99,
  },
  { name: 'others are there as classmates only', found: 'P1', rows: table(4, rank => (rank > 2 ? { rank: undefined } : {})), rank: 2 },
])('when $name: $found', ({ found, rows, rank, attacked, luck }) => {
  expect(next(rows, rank, attacked, luck)).toBe(found)
})

it.each([
  { rating: 1350, found: 'P26' },
  { rating: 1351, found: 'P9' },
])('goes by the table from a rating of 1351 on: $rating', ({ rating, found }) => {
  const rows = table(30, rank => ({ mmr: rank === 10 ? 9999 : 1000 + rank }))
  expect(getNextOpponent({ ...rows[9]!, rating }, rows, [], undefined, false, beast)?.username).toBe(found)
})

it.each([
  [levels(32, 8, 20.5), 2],
  [levels(32, 8), 0],
  [levels(90, 95), 0],
  [levels(undefined, 60), 1],
  [[], 0],
])('finds the beast nearest in level', (rows, place) => {
  expect(getIndexOfNearestBeast(rows, beast)).toBe(place)
})
