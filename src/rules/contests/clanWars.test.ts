/*
 * Checks the clan rules on small hand-made rows, from names kept as text to line-ups, wars and
 * bosses. The results follow from the arguments alone, except for the seconds at the end: they
 * depend on the clock, which is therefore fixed.
 */
import type { ClanMemberRow, ClanWarRecord } from './clanRecords'
import * as helpers from './clanWars'

it('reads and writes lists of names', () => {
  expect(helpers.makeStringArray('ann, bob, ')).toEqual(['ann', 'bob'])
  // A name counts only with its separator behind it, so `bob` is dropped here.
  expect(helpers.makeStringArray('ann, bob')).toEqual(['ann'])
  expect(helpers.makeStringArray(5)).toEqual([])
  expect(helpers.addToString('', 'kai')).toBe('kai, ')
  expect(helpers.removeFromString('ann, kai, ann, ', 'ann')).toBe('kai, ')
  expect(helpers.removeFromString('ann, ', 'ann')).toBe('')
})

const member = (username: string, ready_for_clanwar: 0 | 1 = 1): ClanMemberRow => ({ username, ready_for_clanwar })
const names = (rows: readonly ClanMemberRow[]) => rows.map(({ username }) => username).join(' ')

it('orders a line-up and its bench', () => {
  const rows = [...'abcdefg'].map(name => member(name))
  expect(names(helpers.moveUser(rows, 0, 'up'))).toBe('a b c d e f g')
  expect(names(helpers.moveUser(rows, 6, 'down'))).toBe('a b c d e f g')
  expect(names(helpers.moveUser(rows, 1, 'up'))).toBe('b a c d e f g')
  // With a size of 5 the last place is index 4, so g and e trade places.
  expect(names(helpers.moveUser(rows, 6, 'last', 5))).toBe('a b c d g f e')
  // `Ann` is the same member as `ann` and isn't added again; bob isn't ready and goes behind cid.
  expect(names(helpers.organizeMembers([member('ann'), member('bob', 0)], [member('Ann'), member('cid')]))).toBe('ann cid bob')
})

// Five pairings need 3 wins: at 2 to 2 neither side has them, and the battles don't count. Four
// need 2: both have them, so the battles decide.
it.each([
  { size: 5, pairings: [3, 2], battles: [6, 9], ahead: 'a' },
  { size: 5, pairings: [2, 2], battles: [9, 2], ahead: undefined },
  { size: 4, pairings: [2, 2], battles: [7, 5], ahead: 'a' },
  { size: 4, pairings: [2, 2], battles: [6, 6], ahead: undefined },
])('war of $size, pairings $pairings, battles $battles: $ahead is ahead', ({ size, pairings, battles, ahead }) => {
  const [clan_a_wins, clan_b_wins] = pairings
  const [clan_a_battles_won, clan_b_battles_won] = battles
  expect(helpers.leadingSide({ size, clan_a_wins, clan_b_wins, clan_a_battles_won, clan_b_battles_won } as ClanWarRecord)).toBe(ahead)
})

it('tells a player of their own pairing', () => {
  // Fields left out read as 0 or an empty name, so kai has no opponent.
  const war = {
    size: 2,
    reward: 250,
    pos1_a_username: 'kai',
    pos2_a_username: 'bob',
    pos2_b_username: 'ann',
    pos2_b_wins: 2,
    pos2_reward: 1,
  }
  const rows = helpers.organizeWarLineups(war as Partial<ClanWarRecord> as ClanWarRecord)
  expect(helpers.getWarAttacks('ann', rows)).toMatchObject({ userWins: 2, enemyWins: 0, enemyName: 'bob', reward: 1 })
  expect(helpers.getWarAttacks('eve', rows)).toEqual({ attacks: 0, enemyAttacks: 0, userWins: 0, enemyWins: 0 })
})

it('puts clans without a war behind all others', () => {
  // One tie puts a rating of 100 before 900; between equal ratings the larger `count` comes first.
  const clans = [
    { name: 'new', rating: 900 },
    { name: 'tied', rating: 100, ties: 1 },
    { name: 'large', rating: 900, count: 5 },
  ]
  expect(helpers.sortClans(clans).map(({ name }) => name)).toEqual(['tied', 'large', 'new'])
})

it('knows who still has a boss to fight', () => {
  const all = { common_words: 1, numbers: '37.5', verbs: 1, grammar: 1, sentences: 1, speech: 1, all: 100 }
  // Day 2 is `verbs`, and the text '0' counts as no attack.
  expect(helpers.checkIfCanAttack([{ username: 'Ann', verbs: '0' }], 'ann', 2)).toBe(true)
  expect(helpers.checkIfCanAttack([{ username: 'Ann', verbs: 45 }], 'ann', 2)).toBe(false)
  expect(helpers.checkIfCanAttack([{ username: 'Bob' }], 'ann', 2)).toBe(false)
  expect([5, 6].map(day => helpers.didCompleteAllAttacks([{ username: 'ann', ...all }], 'Ann', day))).toEqual([false, true])
})

it('counts the seconds until a time', () => {
  jest.useFakeTimers({ now: 1_000_000 })
  // '1090400' lies 90.4 seconds ahead and rounds to 90; 5 is long over and gives the fallback.
  expect([helpers.makeSeconds('1090400'), helpers.makeSeconds(5), helpers.makeSeconds(5, 0), helpers.makeSeconds(undefined)]).toEqual([
    90, 10, 0, 10,
  ])
})
