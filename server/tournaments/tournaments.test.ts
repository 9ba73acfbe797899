/*
 * Plays the weekly league tournaments through the server's requests, on a clock that the tests
 * advance themselves. All tests share one server and run in order, so players, tables and time
 * carry over from one to the next. waitFor steps from cycle to cycle, while join, attack and
 * ownMatch do what a player does in between. Cycle 0 takes entries, the fields stand by cycle 2,
 * and round n runs from cycle 2n to 2n + 2, or for round six to cycle 0 of the next week.
 */
import { after, before, it } from 'node:test'
import { expect } from 'expect'
import type { MatchRecord } from '../../src/rules/battles/battleRecords'
import { HOUR, MINUTE } from '../../src/rules/clock'
import { buildBracket, getCurrentUserMatchUp } from '../../src/rules/contests/brackets'
import type { BracketResults, TournamentCycle, TournamentRecord, TournamentUser } from '../../src/rules/contests/tournamentRecords'
import type { PrivateMessage } from '../../src/rules/social/messageRecords'
import { startTestServer, type TestPlayer, type TestServer } from '../testServer'
import { weekAt } from './cycle'
import { draftFields } from './fields'

let server: TestServer
before(async () => {
  server = await startTestServer()
})
after(() => server.stop())

type Data = { currentTournament?: string; cycleObj: TournamentCycle; tournaments: TournamentRecord[] }
const dataFor = async (player: TestPlayer) => (await player.ask('get-tournaments-data', { username: player.username })).answer as Data

/** Moves on to the beginning of a cycle. */
async function waitFor(player: TestPlayer, cycle: number) {
  // Goes one cycle at a time. In the wanted cycle it returns at once and leaves the clock alone; a
  // cycle that has passed is reached in the following week.
  for (;;) {
    const { cycleObj } = await dataFor(player)
    if (cycleObj.cycle === cycle) return
    server.context.clock.advance(Number(cycleObj.next_run) - server.context.clock.now() + 1)
  }
}

const join = (player: TestPlayer, { cycleObj: { start_date: tournamentTimestamp, tourny_league: league } }: Data) =>
  player.ask('add-user-to-tournament', { username: player.username, beast: 'wolf', tournamentTimestamp, league })

const options = [{ spanish: 'perro', english: 'dog', correct: 3 }, { spanish: 'gato' }]
const answers = (attacker: number, attack: number) => [
  { which: 'questions', attacker, attack, answer: 'dog', answerSpanish: 'perro', finalArray: options },
]
const beast = { img: 'wolf', level: 70, attack: 200, life: 50_000, speed: 33, name: '', loyalty: 0 }

async function attack(player: TestPlayer, d_username: string, tournament_key: string) {
  // The id holds the time before the clock moves on, so two attacks on the same opponent get
  // different ids.
  const id = `${server.context.clock.now()}-${player.username}>${d_username}`
  server.context.clock.advance(MINUTE)
  const sides = { a_img: 'wolf', d_img: 'wolf', a_level: 70, a_attack: 200, a_life: 50_000, d_level: 70, d_attack: 200, d_life: 50_000 }
  // Tournament, timestamp and round are made up: the records read later show Bronze-1 and round 1,
  // which can't come from here.
  const of = { tournament_key, tournament: 'Gold-7', tournament_timestamp: 1, tournament_round: 6, expiration: '9999999999999' }
  const battle = { id, d_username, ...sides, ...of, beast: JSON.stringify(beast), id_token: await player.token() }
  const { status } = await server.request('submit-start-attack', { language: 'Spanish', battle })
  if (status !== 200) return status
  return (await player.ask('submit-attack', { battleId: id, arenaQuestions: answers(1000, 200), a_message: '' })).status
}

const ownMatch = async (player: TestPlayer) => {
  const { currentTournament, tournaments, cycleObj } = await dataFor(player)
  // Finds nothing for a player without a tournament, so the helper needs one who has a place in a
  // field.
  const { users } = tournaments.find(({ tournament }) => tournament === currentTournament)!
  return { users: users!, match: getCurrentUserMatchUp(buildBracket(users, 2), users, cycleObj.cycle, player.username) }
}

it('plays a week: joined, cut to a bracket, fought in rounds, won by one', async () => {
  const [ann, bob] = [await server.player('Ann'), await server.player('Bob')]
  await waitFor(ann, 0)
  const data = await dataFor(ann)
  expect(data).toMatchObject({ currentTournament: 'Bronze-1', cycleObj: { tourny_league: 'Bronze' } })
  expect(
    (await ann.ask('add-user-to-tournament', { beast: 'wolf', tournamentTimestamp: data.cycleObj.start_date, league: 'Gold' })).status,
  ).toBe(404)
  // Ann joins twice and gets the same answer; an entry is keyed by language, week and player, so
  // she still has one place.
  for (const player of [ann, ann, bob]) expect(await join(player, data)).toEqual({ status: 200, answer: 'Bronze-1' })

  // Simulated players leave a place until the end.
  await waitFor(ann, 1)
  server.context.clock.advance(11.9 * HOUR)
  expect((await dataFor(ann)).tournaments.map(({ users }) => users!.length)).toEqual([16, 32, 63])
  await waitFor(ann, 2)
  expect((await join(await server.player('Cyd'), data)).status).toBe(404)
  const { tournaments } = await dataFor(ann)
  // No league pays less than the one below.
  expect(tournaments.map(({ rewards }) => JSON.parse(rewards!))).toEqual(Array(3).fill([0, 10_000, 7500, 5000]))
  expect(tournaments.map(({ tournament, users }) => [tournament, users!.length])).toEqual([
    ['Gold-1', 16],
    ['Bronze-1', 64],
    ['Silver-1', 32],
  ])
  const { match } = await ownMatch(ann)
  expect(match).toMatchObject({ attacks: 2, wins: 0, losses: 0 })

  // Only for the two of a match, in its own round, as often as attacks are left.
  const stranger = (await ownMatch(bob)).match
  // Bob's match is running, but Ann isn't in it: 403. A key of round two during round one gives
  // 404, a text that is no key 400.
  expect(await attack(ann, stranger.opponent!, stranger.match_id!)).toBe(403)
  expect(await attack(ann, match.opponent!, match.match_id!.replace('-r1', '-r2'))).toBe(404)
  expect(await attack(ann, match.opponent!, 'anything')).toBe(400)
  for (const status of [200, 200, 409]) expect(await attack(ann, match.opponent!, match.match_id!)).toBe(status)
  const { answer } = await ann.ask('get-tournament-attacks-defenses', { tournament_key: match.match_id })
  expect((answer as MatchRecord[]).filter(({ a_username }) => a_username === 'Ann')).toMatchObject([
    { tournament: 'Bronze-1', tournament_round: 1 },
    { tournament: 'Bronze-1', tournament_round: 1 },
  ])

  // The opponent has attacked too, and the attacks wait among the player's defences.
  server.context.clock.advance(11 * HOUR)
  const [defenses] = (await ann.ask('get-arena-defenses', { evenArena: false, dataToUpdate: { curBeast: beast, xp: 0 } })).answer as [
    MatchRecord[],
  ]
  const left = (await ownMatch(ann)).match
  // With two wins on either side the match is decided and no attack of the opponent need be
  // waiting, so only an open match is checked.
  if (Math.max(left.wins!, left.losses!) < 2) expect(defenses.some(({ tournament_key }) => tournament_key === match.match_id)).toBe(true)

  for (let round = 1; round <= 6; round++) {
    // Round 1 is over at cycle 4, round 5 at cycle 12, and round 6 when the next week begins.
    await waitFor(ann, round === 6 ? 0 : 2 * round + 2)
    const name = (['round_one', 'round_two', 'round_three', 'round_four', 'round_five', 'round_six'] as const)[round - 1]!
    const users = (
      await ann.ask('get-tournament-users', {
        tournamentTimestamp: data.cycleObj.start_date,
        tournament: 'Bronze-1',
        league: 'Bronze',
        cycle: 13,
      })
    ).answer as TournamentUser[]
    // A loser is held below 2, so this counts the winners: 32 after round one, then 16, 8, 4, 2
    // and 1.
    expect(users.filter(user => user[name] === 2)).toHaveLength(64 / 2 ** round)
  }
  // What simulated players have fought among themselves agrees with their wins.
  const silver = { tournamentTimestamp: data.cycleObj.start_date, tournament: 'Silver-1', league: 'Silver', cycle: 13 }
  // 32 players need five rounds, so round5 holds a single match.
  const [final] = buildBracket((await ann.ask('get-tournament-users', silver)).answer as TournamentUser[], 2).round5!
  const fought = (await ann.ask('get-tournament-attacks-defenses', { tournament_key: final!.match_id })).answer as MatchRecord[]
  for (const side of ['a', 'b'] as const) {
    expect(fought.filter(({ winner }) => winner === final![`username_${side}`])).toHaveLength(final![`wins_${side}`])
  }
  const past = (await ann.ask('get-all-tournaments')).answer as TournamentRecord[]
  const results = past.slice(0, 3).map(({ results }) => JSON.parse(results!) as BracketResults)
  // The empty name is added as a fifth, so a size of 5 proves four different names, none of them
  // empty.
  for (const { first, second, thirdOne, thirdTwo } of results) expect(new Set([first, second, thirdOne, thirdTwo, '']).size).toBe(5)
})

it('opens another tournament when a league’s first one is full', () => {
  const week = weekAt(server.context.clock.now(), { tournamentMinutes: 720 })
  const entries = Array.from({ length: 64 }, (_, place) => ({
    key: `p${place}`,
    username: `P${place}`,
    beast: 'wolf',
    wins: [],
    tournament: 'Gold-1',
    joined: place,
  }))
  const sizes = (time: number) => draftFields('Spanish', week, entries, time).map(({ name, users }) => [name, users.length])
  expect(sizes(week.start + week.length)).toContainEqual(['Gold-1', 64])
  expect(sizes(week.start + week.length)).toContainEqual(['Gold-2', expect.any(Number)])
  // Two lengths after the start Gold-2 is no longer listed: all 64 entries name Gold-1, and nobody
  // has joined the second.
  expect(sizes(week.start + 2 * week.length).map(([name]) => name)).toEqual(['Gold-1', 'Silver-1', 'Bronze-1'])
})

it('pays the winner of a final by letter and moves him up', async () => {
  const [dan, eve] = [await server.player('Dan'), await server.player('Eve')]
  // Eight players need three rounds and the row below has two of them decided, so the clock must
  // stand in round three, which begins with cycle 6.
  await waitFor(dan, 6)
  const { start_date } = (await dataFor(dan)).cycleObj
  // Dan and Eve, places 0 and 4, have won two rounds in different halves and meet in the final.
  // Ana2 and Ana5, places 2 and 6, won once and then lost, which makes them the two thirds.
  const users = ['Dan', 'Ana1', 'Ana2', 'Ana3', 'Eve', 'Ana4', 'Ana5', 'Ana6'].map((username, place) => ({
    key: username.toLowerCase(),
    username,
    beast: 'wolf',
    wins: place % 4 === 0 ? [2, 2] : place === 2 || place === 6 ? [2, 0] : [0],
  }))
  const { store } = server.context
  await store.query(
    `insert into tournaments select language, week, 'Silver-9', 'Silver', start, $1, 2 from tournaments where name = 'Silver-1' and start = $2`,
    [JSON.stringify(users), start_date],
  )
  for (const player of [dan, eve]) {
    // The field alone isn't enough: bringOwnMatchAttacks passes over a player without an entry for
    // the week.
    await store.query(
      "insert into tournament_entries select 'Spanish', week, $1, name, 'wolf', 0 from tournaments where name = 'Silver-9'",
      [player.username.toLowerCase()],
    )
  }
  const { match } = await ownMatch(dan)
  expect(match).toMatchObject({ opponent: 'Eve', attacks: 2 })
  for (let time = 0; time < 2; time++) expect(await attack(dan, 'Eve', match.match_id!)).toBe(200)

  // Eve never defends.
  await waitFor(dan, 0)
  const past = (await dan.ask('get-all-tournaments')).answer as TournamentRecord[]
  const { results } = past.find(({ tournament }) => tournament === 'Silver-9')!
  // Battles that Eve leaves unanswered are ended before the round is decided, so Dan's two attacks
  // count as the two wins he needs.
  expect(JSON.parse(results!)).toMatchObject({ first: 'Dan', second: 'Eve', thirdOne: 'Ana2', thirdTwo: 'Ana5' })
  // Of up to 16 players only the winner moves up. Eve, as second, gets no row and stays in the
  // lowest league.
  expect((await dataFor(dan)).cycleObj.tourny_league).toBe('Gold')
  expect((await dataFor(eve)).cycleObj.tourny_league).toBe('Bronze')
  const letters = (await dan.ask('get-private-messages')).answer as PrivateMessage[]
  expect(letters.map(({ reward, win_type }) => [JSON.parse(reward!), win_type])).toEqual([
    [{ which: 'add', type: 'coins', amount: 10_000 }, 'silver_tournament_winner'],
  ])
})

it('leaves nobody the place of a player who has gone, whatever the next one is called', async () => {
  const gus = await server.player('Gus')
  await waitFor(gus, 0)
  await join(gus, await dataFor(gus))
  await waitFor(gus, 2)
  const { opponent } = (await ownMatch(gus)).match
  await gus.ask('delete-user')

  // Keys are made from names, so whatever was left under the old key would show up for this
  // player.
  const next = await server.player('Gus')
  expect((await dataFor(next)).currentTournament).toBeUndefined()
  await waitFor(next, 4)
  const users = (await dataFor(next)).tournaments.flatMap(({ users }) => users!)
  expect(users.find(({ username }) => username === opponent)).toMatchObject({ round_one: 2 })
  // The arrays must agree in length too: exactly one place is empty, and none bears the name Gus.
  expect(users.filter(({ username }) => ['', 'Gus'].includes(username))).toMatchObject([{ username: '', round_one: 0 }])
})
