/*
 * Plays through tournaments that players make themselves: founding, joining, ordering, starting,
 * racing and winning, up to the list that others choose from. Small helpers send the requests, and
 * `race` drives a real socket through a whole match. All tests share one server and its clock,
 * which they move on by hand to let hours and days pass. What one test founds is still there for
 * the next, so names of players and tournaments must not repeat.
 */
import { after, before, it } from 'node:test'
import { expect } from 'expect'
import { io, type Socket } from 'socket.io-client'
import { DAY, HOUR, MINUTE, SECOND } from '../../src/rules/clock'
import { buildBracket } from '../../src/rules/contests/brackets'
import type { RacePlayer, RaceResultRecord } from '../../src/rules/contests/raceRecords'
import type { TournamentRecord, TournamentUser } from '../../src/rules/contests/tournamentRecords'
import { startTestServer, type TestPlayer, type TestServer, until } from '../testServer'

let server: TestServer
before(async () => {
  server = await startTestServer()
})
after(() => server.stop())

const form = {
  tournamentSize: 8,
  bestOfNumber: 1,
  selectedType: 'verbs',
  selectedGrade: 14,
  showFlags: true,
  password: '',
  matchQuestions: 5,
}
/**
 * `more` comes last and so replaces any field of the form, such as the empty password that leaves
 * a tournament open.
 */
const create = (player: TestPlayer, tournamentName: string, more = {}) =>
  player.ask('create-custom-tournament', { ...form, tournamentName, username: player.username, ...more })
const join = (player: TestPlayer, tournamentName: string, password = '') =>
  player.ask('join-custom-tournament', {
    tournamentName,
    tournamentTimestamp: 1,
    flag: '🇪🇸',
    beast: 'wolf',
    username: player.username,
    password,
  })
const usersOf = async (player: TestPlayer, tournament: string) =>
  (await player.ask('get-tournament-users', { tournamentTimestamp: 1, cycle: 1, tournament, league: 'Custom' })).answer as TournamentUser[]
/**
 * Found by its exact name in the list that `player` gets. It must be listed: a tournament that has
 * waited too long for its start is left out, and then this gives undefined.
 */
const recordOf = async (player: TestPlayer, name: string) =>
  ((await player.ask('get-custom-tournaments')).answer as TournamentRecord[]).find(({ tournament }) => tournament === name)!

it('lets players in who know the password, and only its maker run a tournament', async () => {
  const [ann, bob] = [await server.player('Ann'), await server.player('Bob')]
  expect((await create(ann, 'Owls', { password: 'hoo' })).answer).toMatchObject({
    stage: 'signup',
    admin: 'Ann',
    best_of: 1,
    league: 'Custom',
  })
  // Names that differ in capitals alone count as one. A taken name is no error: the status is 200
  // and the answer false.
  expect(await create(bob, 'OWLS')).toEqual({ status: 200, answer: false })
  expect(JSON.stringify(await recordOf(bob, 'Owls'))).not.toContain('hoo')
  expect((await recordOf(bob, 'Owls')).private_password).toBeTruthy()
  // The order matters. An empty and a wrongly written password are refused, the right one lets Bob
  // in, and after that he needs none, since he is in already.
  for (const [password, status] of [
    ['', 403],
    ['Hoo', 403],
    ['hoo', 200],
    ['', 200],
  ] as const) {
    expect({ password, status: (await join(bob, 'Owls', password)).status }).toEqual({ password, status })
  }
  await join(ann, 'Owls', 'hoo')
  // An hour brings no company here, as it does to the open tournament below: behind a password
  // there are still just the two who joined, in the order in which they came.
  server.context.clock.advance(HOUR)
  const users = await usersOf(ann, 'Owls')
  expect(users.map(({ username }) => username)).toEqual(['Bob', 'Ann'])

  const [{ id }] = users as [TournamentUser]
  // Turns the two places round: Bob goes from 0 to 1, Ann from 1 to 0.
  const swapped = users.map((user, place) => ({ ...user, position: 1 - place }))
  // Names Bob as the admin, which must not help him: who may start it can't depend on what the
  // request says.
  const tournamentObj = { tournament: 'Owls', admin: 'Bob', random_order: false }
  const orders: [string, object, number][] = [
    ['change-tournament-positions', { arrayOfUsers: swapped }, 200],
    ['set-tournament-nickname', { nickname: 'Bobby', id }, 200],
    ['start-custom-tournament', { tournamentObj }, 422],
  ]
  // Bob tries each order first and gets 403, then Ann gives the same one. Her start fails as well,
  // with 422, because two players are too few.
  for (const [name, body, status] of orders) {
    expect({ name, status: (await bob.ask(name, body)).status }).toEqual({ name, status: 403 })
    expect({ name, status: (await ann.ask(name, body)).status }).toEqual({ name, status })
  }
  expect((await usersOf(ann, 'Owls')).map(({ username, nickname }) => nickname ?? username)).toEqual(['Ann', 'Bobby'])
})

const resultsOf = async (player: TestPlayer, tournamentName: string, tournamentId: string) => {
  const list = { tournamentId, tournamentName, username: player.username }
  return (await player.ask('get-tournament-result-list', list)).answer as RaceResultRecord[]
}

/** Opens the race of a match and answers everything right. */
async function race(player: TestPlayer, tournament: string, match: string): Promise<void> {
  const token = await player.token()
  const socket: Socket = io(`${server.address}language-dash`, {
    auth: { id_token: token, course: 'Spanish', room: '' },
    transports: ['websocket'],
  })
  // The server takes these by their position, so none can be left out or moved. `join-race` below
  // adds the tournament and the token behind them.
  const entrance = [player.username, `${player.username}-1`, 'wolf', match, 'isCreated', 2, 'all', 0, 'Spanish', 99, true, '🇪🇸', '']
  await new Promise<void>((tell, fail) => {
    let asked = 0
    socket.on('join-failure', text => fail(new Error(text)))
    // Each update brings about the next step, so the race drives itself: first the start is asked
    // for, then one question after another is answered, until the player's own time is set.
    socket.on('update-positions', (players: Record<string, RacePlayer>, _present, started?: number) => {
      const own = players[player.username]!
      if (own.time) return tell()
      // Nobody reads quicker.
      if (started) server.context.clock.advance((server.context.clock.now() < started ? 4 : 2) * SECOND)
      // Answers the question that the last update showed, and so causes the next update. The clock
      // has been moved on before, by 4 seconds while the start lies ahead and by 2 once it is
      // past.
      if (started) socket.emit('advance', 1, own.questionIndex + 1, token)
      // Alone nobody can begin, and so win against nobody.
      else if (asked++ === 0 || Object.keys(players).length === 2) socket.emit('start-match', player.username)
      if (!started) server.context.clock.advance(4 * SECOND)
    })
    // Sent after the listeners are set, so that the first update can't be missed.
    socket.emit('join-race', ...entrance, tournament, 1, 0, 1, [], 'Nobody', token)
  })
  server.context.clock.advance(10 * MINUTE)
  // The result is written without the socket being told, so it is asked for until it is there. The
  // socket stays open as long.
  await until(
    () => resultsOf(player, tournament, match),
    results => results.length > 0,
  )
  socket.close()
}

it('fills an open tournament with company, races its matches, and finds a winner', async () => {
  const [eve, fay] = [await server.player('Eve'), await server.player('Fay')]
  await create(eve, 'Open Cup')
  await join(eve, 'Open Cup')
  server.context.clock.advance(HOUR)
  // Eve alone has joined. Within the hour simulated players have taken the other seven places.
  expect(await usersOf(eve, 'Open Cup')).toHaveLength(8)
  // A simulated player makes room.
  await join(fay, 'Open Cup')
  const users = await usersOf(eve, 'Open Cup')
  const isReal = ({ username }: TournamentUser) => ['Eve', 'Fay'].includes(username)
  expect([users.length, users.filter(isReal).length]).toEqual([8, 2])
  // Eve and Fay get the places 0 and 1 and meet in the first round, the simulated players get 2 to
  // 7.
  const ordered = [...users.filter(isReal), ...users.filter(user => !isReal(user))].map((user, position) => ({ ...user, position }))
  await eve.ask('change-tournament-positions', { arrayOfUsers: ordered })
  const started = (await eve.ask('start-custom-tournament', { tournamentObj: { tournament: 'Open Cup', random_order: false } })).answer
  expect(started).toMatchObject({ stage: 'active', user_count: 8 })

  // Reads the players anew each time, since their wins make the bracket. The 1 is the number of
  // wins that a best of one needs, and `other` is the side on which Eve doesn't stand.
  const ownMatch = async (round: 1 | 2 | 3) => {
    const users = await usersOf(eve, 'Open Cup')
    const match = buildBracket(users, 1)[`round${round}`]!.find(({ username_a, username_b }) => [username_a, username_b].includes('Eve'))!
    return { match, other: match.username_a === 'Eve' ? 'b' : 'a' } as const
  }
  // Fay stays away: Eve decides, once, and not for both.
  const { match: first } = await ownMatch(1)
  const win = { tournament_round: 1, currentWins: 0, removeWin: false, adminUsername: 'Eve', tournamentName: 'Open Cup' }
  const setWinner = (id: unknown) => eve.ask('set-tournament-match-winner', { ...win, id })
  // The same request twice must count once, as when somebody clicks twice. Side a has to be Eve's:
  // the later rounds look for her, and would find no match if she were out.
  for (let time = 0; time < 2; time++) expect((await setWinner(first.username_key_a)).answer).toBe('round_one')
  // The match is decided, so its other side can't be given a win too.
  expect((await setWinner(first.username_key_b)).status).toBe(409)

  // Eight players make three rounds, and the first was decided by hand. The hour before each of
  // the others gives the simulated matches time to end, so that Eve has somebody to race.
  for (const round of [2, 3] as const) {
    server.context.clock.advance(HOUR)
    const { match } = await ownMatch(round)
    await race(eve, 'Open Cup', match.match_vs_id)
    // The win may reach the bracket later than the result reaches its list, so this is waited for
    // on its own.
    const after = await until(
      () => ownMatch(round),
      ({ match }) => match.wins_a || match.wins_b,
    )
    expect([after.match.wins_a, after.match.wins_b]).toEqual(after.other === 'b' ? [1, 0] : [0, 1])
    const [record] = await resultsOf(eve, 'Open Cup', match.match_vs_id)
    expect(record).toMatchObject({
      type: 'tournament',
      winner: 'Eve',
      first: 'Eve',
      second: expect.any(String),
      questions: 5,
      vocab: 'verbs',
    })
  }
  // Nobody has to end it: the win in the last match does.
  expect((await recordOf(eve, 'Open Cup')).stage).toBe('finished')
})

it('has one tournament for each player, and none that never begins', async () => {
  const { clock } = server.context
  const [gil, hal] = [await server.player('Gil'), await server.player('Hal')]
  const names = async () => ((await gil.ask('get-custom-tournaments')).answer as TournamentRecord[]).map(({ tournament }) => tournament)
  expect((await create(gil, 'No-Name')).status).toBe(422)
  // Too few come to the first one: its maker tries again.
  expect((await create(gil, 'First Try', { password: 'x' })).status).toBe(200)
  await join(hal, 'First Try', 'x')
  // While the first one is still waiting for players, a new one takes its place, though Hal has
  // joined it already.
  expect((await create(gil, 'Second Try')).status).toBe(200)
  expect(await names()).toContain('Second Try')
  expect(await names()).not.toContain('First Try')
  clock.advance(HOUR)
  await usersOf(gil, 'Second Try')
  // Gil hasn't even joined it himself: after an hour an open tournament has company enough to
  // start.
  expect((await gil.ask('start-custom-tournament', { tournamentObj: { tournament: 'Second Try' } })).status).toBe(200)
  // A tournament that has begun can't be replaced, so its maker has to wait.
  expect((await create(gil, 'Third Try')).status).toBe(409)

  // Nobody joins what is never going to begin.
  await create(hal, 'Last Try')
  // Exactly the longest wait, at which `waitsInVain` already holds: it compares with `<=`.
  clock.advance(7 * DAY)
  expect(await names()).not.toContain('Last Try')
  expect((await join(gil, 'Last Try')).status).toBe(409)
})

it('lists what can be joined before what many newcomers have locked', async () => {
  const [lea, max] = [await server.player('Lea'), await server.player('Max')]
  await create(lea, 'Old Cup')
  await create(max, 'Own Cup', { password: 'secret' })
  server.context.clock.advance(MINUTE)
  const { store, clock } = server.context
  const everybody = "select 'crowd' || n as name from generate_series(1, 45) n"
  // Accounts come first, then players, then tournaments, because the list joins all three. Each of
  // the 45 has a founder of its own, since the list shows one of each founder and would otherwise
  // show a single one.
  await store.query(`insert into accounts (id, created) select name, 0 from (${everybody}) crowd`)
  await store.query(`insert into players (key, username, account_id, created) select name, name, name, 0 from (${everybody}) crowd`)
  await store.query(
    `insert into custom_tournaments (language, key, name, admin, password, best_of, type, grade, questions, show_flags, created)
     select 'Spanish', name, name, name, 'locked', 1, 'all', 1, 5, true, $1 from (${everybody}) crowd`,
    [clock.now()],
  )
  const list = ((await max.ask('get-custom-tournaments')).answer as TournamentRecord[]).map(({ tournament }) => tournament)
  // More than 40 could be listed, so the list is cut there. Max's own comes first in spite of its
  // password, and Lea's open one, though older than the whole crowd, stands before it. Below 10
  // leaves room for what earlier tests have founded.
  expect([list.length, list[0], list.indexOf('Old Cup') < 10]).toEqual([40, 'Own Cup', true])
})
