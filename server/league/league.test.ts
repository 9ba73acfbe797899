/*
 * Drives the League through a test server, from joining and posting scores to the places and wins
 * that come of them. The helpers send requests shaped like those of the game, and `goTo` moves the
 * server's clock to a round that fits. All cases share this one server and its clock. Each case
 * therefore goes on to a later round and uses player names of its own, which keeps its rows apart
 * from those of the cases before it.
 */
import { after, before, describe, it } from 'node:test'
import { expect } from 'expect'
import { DAY, HOUR, MINUTE } from '../../src/rules/clock'
import { attackKeys, getTotalPoints, type LeagueBossRow, type LeagueMemberRow } from '../../src/rules/contests/league'
import { leagueAt, type Round } from '../contests/rounds'
import { startTestServer, type TestPlayer, type TestServer } from '../testServer'

let server: TestServer
before(async () => {
  server = await startTestServer()
})
after(() => server.stop())

type Data = [members: LeagueMemberRow[], bosses: LeagueBossRow[], title: string, grade: number]
const fighter = { beast: 'Infant Wolf', level: 12, league: false }
/**
 * `beast` comes after the spread, so a caller can look in with another beast than the one the
 * player joined with. Looking alone enrols nobody.
 */
const look = async ({ ask, username }: TestPlayer, grade: number | string = 0, beast = fighter.beast) =>
  (await ask('get-league-data', { ...fighter, grade, username, beast })).answer as Data
/** The game sends along whom it has seen in the League: in a large one these are four hundred. */
const seen = Array(400).fill({ id: 'somebody', username: 'Somebody', class: 'Owls', total: 333.3, ...fighter })
async function join({ ask, username }: TestPlayer, grade: number | string = 0): Promise<LeagueMemberRow> {
  const { answer } = await ask('join-league', { ...fighter, grade, username, leagueData: seen })
  return (answer as [unknown, unknown, LeagueMemberRow])[2]
}
/** Sends a row as the game does: the first value at the end, one left out, and the course twice. */
async function post({ token }: TestPlayer, row: LeagueMemberRow, scores: Partial<LeagueMemberRow>) {
  // Overwriting a field keeps its position, so the scores land where the row had them. That
  // matters because the list below carries no names.
  const fought = { ...row, ...scores }
  // Takes `id` off the front and puts the total behind `grade`, which leaves 16 values in
  // `values`.
  const [first, ...values] = [...Object.values(fought), getTotalPoints(fought)]
  // Without `id`, index 10 is `language`: three fields and seven attacks come before it. It is
  // dropped there and sent twice after `id` instead.
  const body = [...values.toSpliced(10, 1), first, 'Spanish', 'Spanish', await token()]
  // 15 values remain of the 16, then come `id`, the course twice and the token: 15 + 1 + 2 + 1 =
  // 19. A new field in the row fails here first.
  expect(body).toHaveLength(19)
  return (await server.request('update-league-attack', body)).status
}
const own = ([members]: Data, { username }: TestPlayer) => members.find(row => row.username === username)

/** Goes to the beginning of a round, or so much later. */
function goTo(fits: (round: Round) => boolean = round => !round.isWeekly, later = 0): Round {
  const { clock, settings } = server.context
  let round = leagueAt(clock.now(), settings)
  // Steps on before it tests, so the running round is never chosen, even if it fits. Its start is
  // already past, and the clock would have to go back.
  do round = leagueAt(round.end, settings)
  while (!fits(round))
  clock.advance(round.start + later - clock.now())
  return round
}

describe('the League', () => {
  it('fights until the evening and shows its results until midnight', async () => {
    const ann = await server.player('LgAnn')
    const { start } = goTo()
    expect(start % DAY).toBe(0)
    const [members, bosses, title, grade] = await look(ann, 'L3')
    // Ann has only looked, so the list is empty. The grade 'L3' is answered as 9, the graduates.
    expect([members, bosses.length, title, grade]).toEqual([[], 7, 'Graduates', 9])
    expect(bosses[0]).toMatchObject({ fighting: true, nextTime: start + 20 * HOUR, current_event: '' })
    server.context.clock.advance(20 * HOUR)
    // Once the fighting is over, `nextTime` changes from the closing time to the end of the round,
    // four hours later.
    expect((await look(ann))[1][0]).toMatchObject({ fighting: false, nextTime: start + DAY })
    expect((await ann.ask('join-league', { ...fighter, grade: 0 })).status).toBe(409)
  })

  it('takes each score once, from its own member and for its own round', async () => {
    const [bea, cid] = [await server.player('LgBea'), await server.player('LgCid')]
    const round = goTo()
    const row = await join(bea, 4)
    expect(Object.keys(row).join()).toBe(
      'id,username,beast,level,attack1,attack2,attack3,attack4,attack5,attack6,attack7,language,league,class,date_joined,grade',
    )
    // Joining twice gives back the same row, with the same `date_joined`.
    expect(await join(bea, 4)).toEqual(row)
    const strange = await server.request('join-league', { ...fighter, grade: 0, language: 'Spanish', id_token: 'no token' })
    // Cid sends Bea's row with his own token: a row is taken only from the member it belongs to.
    expect([await post(cid, row, { attack1: 100 }), strange.status]).toEqual([403, 403])
    expect(await post(bea, row, { attack1: 101 })).toBe(400)
    // The same again was only asked about twice. An older row changes nothing.
    for (const [scores, status] of [
      [{ attack1: 100 }, 200],
      [{ attack1: 100 }, 200],
      [{ attack1: 70 }, 409],
      [{ attack2: '45.5' }, 200],
    ] as const)
      expect([scores, await post(bea, row, scores)]).toEqual([scores, status])
    // Each post carried zeros for the other bosses, yet `attack1` is still 100 after the post of
    // `attack2`. The text '45.5' has become a number. Looking in with another beast changes the
    // beast shown, while the grade stays the 4 she joined with, though she asked for 5.
    expect(own(await look(bea, 5, 'Young Wolf'), bea)).toEqual({ ...row, attack1: 100, attack2: 45.5, beast: 'Young Wolf' })
    // Begun in time, posted a little later.
    server.context.clock.advance(round.closes + MINUTE - server.context.clock.now())
    expect(await post(bea, row, { attack3: 12.5 })).toBe(200)
    server.context.clock.advance(5 * MINUTE)
    // Six minutes after the close is too late, while one minute after it was still accepted.
    expect(await post(bea, row, { attack4: 100 })).toBe(409)
    server.context.clock.advance(round.end - server.context.clock.now())
    expect(own(await look(bea, 4), bea)).toBeUndefined()
    await join(bea, 4)
    // `row` still belongs to the round before. Having joined the new one doesn't make it valid
    // again.
    expect(await post(bea, row, { attack5: 100 })).toBe(409)
  })

  it('is one for all grades in its own week, and counts for the event', async () => {
    const [dan, eve] = [await server.player('LgDan'), await server.player('LgEve')]
    const round = goTo(round => round.isWeekly)
    const row = await join(dan, 'L1')
    await join(eve, 2)
    const all = { attack1: 100, attack2: 100, attack3: 100, attack4: 100, attack5: 100, attack6: 100, attack7: 100 }
    expect(await post(dan, row, all)).toBe(200)
    const [members, [first]] = await look(eve, 2)
    // Eve asks for grade 2 and still finds Dan, who joined as 'L1', in first place.
    expect([members[0]?.username, first?.current_event]).toEqual(['LgDan', 'theLeague'])
    expect((await eve.ask('get-ranks', { username: 'LgDan' })).answer).toMatchObject({ theLeagueRank: { rank: 1 } })
    // Eve has joined but has no point, and without a point there is no place: rank 0 rather than
    // last.
    expect((await eve.ask('get-ranks', { username: 'LgEve' })).answer).toMatchObject({ theLeagueRank: { rank: 0, reward: 0 } })
    server.context.clock.advance(round.final - server.context.clock.now())
    // Several looks after the places are final must count the win once. The points, `first_place`
    // and `league_wins` below would show a second count.
    await look(dan, 'L1')
    await look(dan, 'L1')
    const [, second] = (await look(dan, 'L1'))[0]
    expect((await dan.ask('get-ranks', { username: second!.username })).answer).toMatchObject({ theLeagueRank: { rank: 2 } })
    const events = (await dan.ask('get-weekly-event-rankings', { type: 'theLeague' })).answer as { username: string }[]
    expect(events.find(({ username }) => username === 'LgDan')).toMatchObject({ points: 14, first_place: 1 })
    expect((await dan.ask('get-user-profile', { username: 'LgDan' })).answer).toMatchObject({ league_wins: 1 })

    // The next morning a new round has begun.
    server.context.clock.advance(round.end + HOUR - server.context.clock.now())
    // The rank of the finished week can still be read after the next round has begun, now with its
    // reward.
    expect((await dan.ask('get-ranks', { username: 'LgDan' })).answer).toMatchObject({ theLeagueRank: { rank: 1, reward: 100 } })
  })

  it('counts the win of somebody who left before the places were sure', async () => {
    const hal = await server.player('LgHal')
    const round = goTo()
    await post(hal, await join(hal, 'L1'), Object.fromEntries(attackKeys.map(attack => [attack, 100])))
    const wins = async () => (await hal.ask('get-user-profile', { username: 'LgHal' })).answer
    server.context.clock.advance(round.closes - server.context.clock.now())
    await look(hal, 'L1')
    // At the close Hal is ahead, but the places are not final yet, so nothing is counted.
    expect(await wins()).toMatchObject({ league_wins: 0 })
    // Hal asks for nothing in these two days, so his round ends without him. His next look must
    // still bring the win, and the second look must not add another.
    server.context.clock.advance(2 * DAY)
    await look(hal, 'L1')
    await look(hal, 'L1')
    expect(await wins()).toMatchObject({ league_wins: 1 })
  })

  it('lists a class and the graduates with their totals', async () => {
    const [fay, gus] = [await server.player('LgFay'), await server.player('LgGus')]
    // `undefined` keeps the default, a round outside the League's week. 19 hours in, there is
    // still one hour left to fight.
    goTo(undefined, 19 * HOUR)
    const className = (await fay.ask('place-in-class')).answer as string
    await post(fay, await join(fay, 4), { attack1: '33.3' })
    await join(gus, 'L1')
    const list = async (body: object) => (await fay.ask('get-specific-league-users', body)).answer as LeagueMemberRow[]
    const classmates = await list({ grade: 'all', className })
    expect(classmates.find(({ username }) => username === 'LgFay')).toMatchObject({ total: 33.3, grade: 4 })
    expect(classmates.length).toBeGreaterThan(3)
    expect((await list({ grade: 9 })).map(({ username }) => username)).toContain('LgGus')
    // An empty class name finds nobody, instead of everybody who has no class.
    expect(await list({ grade: 'all', className: '' })).toEqual([])
  })
})
