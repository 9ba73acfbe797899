/*
 * Plays whole weeks of the contest against one test server, over its requests and its race
 * sockets. The tests share the server, its store and its clock, which they move forward by hand,
 * so they run in order and each begins by going on to a new first run. The usual path is to wait
 * for a run, enter it, join its room by socket, answer the questions and then ask for the results.
 */
import { after, before, it } from 'node:test'
import { expect } from 'expect'
import { io, type Socket } from 'socket.io-client'
import { DAY, MINUTE, SECOND } from '../../src/rules/clock'
import type { JoinedRace, RacePlayer, RaceResultRecord } from '../../src/rules/contests/raceRecords'
import { oneTimeTitles } from '../../src/rules/rewards/titles'
import type { PrivateMessage } from '../../src/rules/social/messageRecords'
import { startTestServer, type TestPlayer, type TestServer, until } from '../testServer'

let server: TestServer
before(async () => {
  server = await startTestServer()
})
const sockets: Socket[] = []
after(() => {
  for (const socket of sockets) socket.close()
  return server.stop()
})

type Track = {
  title: string
  nid: number
  questions: number
  cycle: { cycle: number; phase: string; next_run_timestamp: number }
  players: { username: string; points: number; wins: number; last_qualifier: number }[]
  results?: { username: string; reward: number }[]
  matches: (RaceResultRecord & { phase: number })[]
  finalsMatches: RaceResultRecord[]
}
const eventsFor = async (player: TestPlayer) =>
  (await player.ask('get-cycle-events-and-players', { username: player.username })).answer as { bw: Track; reg: Track }

/**
 * Asks for the events, moves the clock to the next time they announce, at most a day at a step,
 * and asks again. The clock only goes forward, so waiting for a cycle that is already over leads
 * into the following week.
 */
async function waitFor(player: TestPlayer, cycle: number, phase = 'waiting'): Promise<Track> {
  for (;;) {
    const { bw } = await eventsFor(player)
    if (bw.cycle.cycle === cycle && bw.cycle.phase === phase) return bw
    server.context.clock.advance(Math.min(bw.cycle.next_run_timestamp - server.context.clock.now(), DAY))
  }
}
/**
 * Sends the cycle of the `Track` it is given, not the current one. Passing an older `Track` is how
 * the test below tries to enter a run that is over.
 */
const enter = (player: TestPlayer, { nid, cycle: { cycle } }: Track) =>
  player.ask('insert-qualifier-player', { username: player.username, flag: '🇪🇸', icon: 'wolf', nid, cycle })

const countRaces = async (player: TestPlayer) => {
  const { answer } = await player.ask('get-tournament-result-list', { tournamentId: null, tournamentName: null })
  return (answer as RaceResultRecord[]).length
}

/** Races in the event's room until the finish, and says in which room that was. */
async function race(player: TestPlayer, nid: number, whileWaiting = async () => {}): Promise<{ name: string; race: JoinedRace }> {
  const token = await player.token()
  // Counted before the race, so that the end of `race` can tell when a new result has been stored.
  const before = await countRaces(player)
  const socket = io(`${server.address}language-dash`, { auth: { id_token: token, course: 'Spanish', room: '' }, transports: ['websocket'] })
  const entrance = [player.username, `${player.username}-1`, 'wolf', 'Verbathlon', false, null, null, null, 'Spanish', null, null, '🇪🇸']
  // The listeners are set before `join-race` is sent, so that no reply can be missed.
  const joined = new Promise<{ name: string; race: JoinedRace }>((tell, fail) => {
    socket.on('join-success', (name: string, race: JoinedRace) => tell({ name, race }))
    socket.on('join-failure', (text: string) => fail(new Error(text)))
  })
  const finished = new Promise<void>(tell =>
    socket.on('update-positions', (players: Record<string, RacePlayer>, _present, started?: number) => {
      // Every update after the start leads to one more answer, until the player's own time is set.
      // The clock moves 4 seconds if the start still lies ahead, and half a second otherwise.
      const own = players[player.username]!
      if (own.time) return tell()
      if (!started) return
      // Nobody reads quicker.
      server.context.clock.advance(server.context.clock.now() < started ? 4 * SECOND : SECOND / 2)
      socket.emit('advance', 1, own.questionIndex + 1, token)
    }),
  )
  socket.emit('join-race', ...entrance, 'anything', ...Array(5).fill(null), nid, token)
  const answer = await joined.catch(error => {
    socket.close()
    throw error
  })
  // Must come before the clock moves: a run can be joined for 10 minutes at most, so after the 11
  // minutes below it has begun.
  await whileWaiting()
  server.context.clock.advance(11 * MINUTE)
  await finished
  server.context.clock.advance(20 * MINUTE)
  // The player's finish doesn't mean that the race has been stored. Returning before the count
  // grows would let a test look for points too early.
  await until(
    () => countRaces(player),
    count => count > before,
  )
  socket.close()
  return answer
}

it('runs a week: a preliminary once, heats and points, the final with medals, a record and chests', async () => {
  const [ann, bob] = [await server.player('Ann'), await server.player('Bob')]
  const first = await waitFor(ann, 0)
  // The run is open, but Ann has no entry in it yet, so no room is found for her. Bob fails below
  // for the same reason while Ann has already entered.
  await expect(race(ann, first.nid)).rejects.toThrow('Unable to join match')
  // The way into the room failed: the next try is answered alike.
  for (let time = 0; time < 2; time++)
    expect(await enter(ann, first)).toMatchObject({ status: 200, answer: { username: 'Ann', last_qualifier: 0 } })
  await expect(race(bob, first.nid)).rejects.toThrow('Unable to join match')
  const heat = await race(ann, first.nid)
  expect(heat.name).toMatch(/~Prelim 1 - 1$/)
  expect(heat.race.verbathlonTitle).toBe(first.title)

  const { bw } = await eventsFor(ann)
  expect(bw.players.find(({ username }) => username === 'Ann')).toMatchObject({ wins: 1, points: 15 })
  expect(bw.matches.filter(({ phase }) => phase === 0).length).toBe(3)
  const again = await waitFor(ann, 1)
  // `first` still carries cycle 0 while run 1 is open, hence the conflict.
  expect((await enter(ann, first)).status).toBe(409)
  await enter(ann, again)
  // Who loses the page while waiting comes back, until the race begins.
  await race(ann, again.nid, async () => expect(await enter(ann, again)).toMatchObject({ status: 200, answer: { last_qualifier: 1 } }))
  // Entering again was fine while waiting, but is refused once the race has been run.
  expect((await enter(ann, again)).status).toBe(402)

  for (const cycle of [2, 3]) {
    await enter(ann, await waitFor(ann, cycle))
    // The id depends on track and week alone, so the one from the first run still serves here.
    await race(ann, first.nid)
  }
  // Runs 4 and 5 pass without Ann. The final needs an entry of its own, even with points from the
  // preliminaries.
  const last = await waitFor(ann, 6)
  await enter(ann, last)
  const final = await race(ann, last.nid)
  // Ann is the one real player with points, so simulated players fill the other nine places.
  expect(final.race.finalistsAndAlternates?.finalists).toHaveLength(10)
  const over = (await eventsFor(ann)).bw
  expect(over.results?.[0]).toMatchObject({ username: 'Ann', reward: 20 })
  expect(over.finalsMatches).toHaveLength(1)

  const { finals, all } = (await ann.ask('get-medal-rankings')).answer as {
    finals: Record<string, unknown>[]
    all: Record<string, unknown>[]
  }
  expect(finals[0]).toMatchObject({ title: last.title, gold_username: 'Ann', gold_flag: '🇪🇸' })
  expect(all.find(({ event_name }) => event_name === last.title)).toMatchObject({ first: 'Ann' })
  const { answer } = await ann.ask('fetch-verbathlon-match', { nid: finals[0]!.nid, title: 'verbathlonF' })
  expect(answer).toMatchObject({ type: 'verbathlonF', winner: 'Ann' })
  const [letter] = (await ann.ask('get-private-messages')).answer as PrivateMessage[]
  // The reward is JSON text inside the letter, and its amount matches the 20 in the results above.
  expect(JSON.parse(letter!.reward!)).toEqual({ which: 'add', type: 'superChests', amount: 20 })
  expect(oneTimeTitles.find(({ id }) => id === letter!.win_type)?.title).toBe(`Gold Medalist in ${last.title}`)
})

/** Comes into the final of a track, and says when its race begins. */
async function comeToFinal(player: TestPlayer, nid: number) {
  const token = await player.token()
  const socket = io(`${server.address}language-dash`, { auth: { id_token: token, course: 'Spanish', room: '' }, transports: ['websocket'] })
  // Left open for the test that called, and closed in `after`.
  sockets.push(socket)
  // Resolves at the first update that carries a start time; later ones change nothing. It is set
  // before joining, so a caller can move the clock first and await it afterwards.
  const begun = new Promise<Record<string, RacePlayer>>(tell =>
    socket.on('update-positions', (racers, _present, started?: number) => started && tell(racers)),
  )
  const { username } = player
  const entrance = [username, `${username}-1`, 'wolf', 'Verbathlon', false, null, null, null, 'Spanish', null, null, '🇪🇸', 'anything']
  socket.emit('join-race', ...entrance, ...Array(5).fill(null), nid, token)
  await new Promise(tell => socket.once('join-success', tell))
  return { socket, begun, answer: (next: number) => socket.emit('advance', 1, next, token) }
}

it('waits for a finalist who answers nothing as long as the race may take, and counts that final once', async () => {
  const { store, clock } = server.context
  const [cid, dan] = [await server.player('Cid'), await server.player('Dan')]
  // The clock stands after the final of the test before. Going to run 0 first leads into a new
  // week with a final of its own.
  await waitFor(cid, 0)
  const { nid } = await waitFor(cid, 6)
  for (const player of [cid, dan]) await enter(player, await waitFor(cid, 6))
  // Neither has raced a preliminary, and without points they would only watch. This has to happen
  // before they join, because the finalists are read from the entries at that moment. The keys are
  // the names in lower case.
  await store.query('update verbathlon_entries set points = 1000 where player = any($1)', [['cid', 'dan']])
  const [own, idle] = [await comeToFinal(cid, nid), await comeToFinal(dan, nid)]
  clock.advance(11 * MINUTE)
  const begins = clock.now()
  await Promise.all([own.begun, idle.begun])
  clock.advance(4 * SECOND)
  // Cid's answers keep the updates coming, and each moves the clock by 2 seconds. It ends when
  // everybody but Dan has a time, so that the final is waiting for Dan alone.
  const othersAreThere = new Promise<void>(tell =>
    own.socket.on('update-positions', ({ Cid, Dan, ...others }: Record<string, RacePlayer>) => {
      clock.advance(2 * SECOND)
      if (!Cid!.time || Object.values(others).some(({ time }) => !time)) own.answer(Cid!.questionIndex + 1)
      else tell()
    }),
  )
  own.answer(1)
  await othersAreThere
  const { bw } = await eventsFor(cid)
  // Sets the clock to one minute less than there are questions, counted from the beginning. With
  // 20 questions that is minute 19, when there are no results yet; two minutes more make it 21,
  // and the final ends without Dan.
  clock.advance(begins + (bw.questions - 1) * MINUTE - clock.now())
  expect((await eventsFor(cid)).bw.results).toBeUndefined()
  clock.advance(2 * MINUTE)
  const over = await until(
    () => eventsFor(cid),
    ({ bw }) => bw.results,
  )
  // The array must match in length too: ten places, with Dan last and without a reward.
  expect(over.bw.results).toMatchObject([{ username: 'Cid', reward: 20 }, ...Array(8).fill({}), { username: 'Dan', reward: 0 }])
  // Hours later the final must still be there once, however often the events are asked for.
  clock.advance(3 * 60 * MINUTE)
  expect((await eventsFor(cid)).bw.finalsMatches).toHaveLength(1)
})

it('begins a final without a real finalist for whoever has come to watch', async () => {
  const eve = await server.player('Eve')
  await waitFor(eve, 0)
  const final = await waitFor(eve, 6)
  // Eve joins the final without points, so she gets into its room but not among the finalists.
  await enter(eve, final)
  const { begun } = await comeToFinal(eve, final.nid)
  server.context.clock.advance(11 * MINUTE)
  const racers = Object.values(await begun)
  // All ten racers are simulated, and Eve is listed beside them without playing.
  expect(racers.filter(({ isPlaying }) => isPlaying)).toHaveLength(10)
  expect(racers.find(({ username }) => username === 'Eve')?.isPlaying).toBe(false)
})
