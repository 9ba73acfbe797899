/*
 * Plays the life of clans through requests to a test server: founding and joining, wars from
 * line-up to purse, the weekly bosses, and the lists in which clans appear. The tests share one
 * server, store and clock, and the clock is only moved forward, so each takes players and clans of
 * its own names and must not count on a certain hour. Rows are written straight to the store where
 * requests would be too slow or couldn't bring about the case. Simulated players and clans fill
 * the places that real ones leave empty.
 */
import { after, before, it } from 'node:test'
import { expect } from 'expect'
import type { MatchRecord } from '../../src/rules/battles/battleRecords'
import { DAY, HOUR, MINUTE } from '../../src/rules/clock'
import type {
  BossesClanRow,
  BossesMemberRow,
  BossesWeekRecord,
  ClanMemberRow,
  ClanRecord,
  ClanWarRecord,
} from '../../src/rules/contests/clanRecords'
import { weekOf } from '../calendar/periods'
import { startTestServer, type TestPlayer, type TestServer } from '../testServer'

let server: TestServer
before(async () => {
  server = await startTestServer()
})
after(() => server.stop())

/**
 * For a player without a clan the answer carries `noClan` instead of the clan's data.
 */
const own = async (player: TestPlayer) => (await player.ask('get-clan-data')).answer as ClanRecord & { noClan?: boolean }
const found = (player: TestPlayer, clanName: string) => player.ask('create-clan', { username: player.username, clanName, slogan: 'Hi' })

it('founds a clan, lets players in, and gives each the rights of their role', async () => {
  const [ann, bob, cyd] = [await server.player('Ann'), await server.player('Bob'), await server.player('Cyd')]
  expect((await own(ann)).noClan).toBe(true)
  expect(await found(ann, 'Night Owls')).toEqual({ status: 200, answer: true })
  // The founder's repeated request is answered like the first, so a lost answer does no harm.
  expect((await found(ann, 'Night Owls')).status).toBe(200)
  // Names are compared without regard to case, and those of simulated clans are taken as well.
  for (const name of ['night owls', 'Star Readers']) expect((await found(bob, name)).status).toBe(409)
  const clan = 'Night Owls'
  for (const player of [bob, cyd]) expect((await player.ask('request-to-join', { clan })).answer).toBe(true)
  // The names come as one text with ", " after each, the last one included. Whoever splits it gets
  // an empty text at the end.
  expect((await own(ann)).pending_requests).toBe('Bob, Cyd, ')
  // Bob has merely asked to join, so he can't let himself in.
  expect((await bob.ask('accept-request-to-join', { clan, member: 'Bob', pendingRequests: '' })).status).toBe(403)
  for (const member of ['Bob', 'Cyd']) expect((await ann.ask('accept-request-to-join', { clan, member })).answer).toBe(true)
  expect(await own(bob)).toMatchObject({ clan, leader: 'Ann', admins: '', count: 3, pending_requests: '', ready_for_clanwar: 1 })
  // A member has to leave before asking at another clan.
  expect((await bob.ask('request-to-join', { clan: 'Star Readers' })).status).toBe(402)

  // Bob is a plain member until Ann promotes him. After that he may remove Cyd, but not the
  // leader, which is a conflict (409) and not a missing right (403).
  expect((await bob.ask('promote-member', { clan, member: 'Bob' })).status).toBe(403)
  expect((await ann.ask('promote-member', { clan, member: 'Bob' })).answer).toBe(true)
  expect((await bob.ask('kick-member', { clan, member: 'Ann' })).status).toBe(409)
  expect((await bob.ask('kick-member', { clan, member: 'Cyd' })).answer).toBe(true)
  expect((await own(cyd)).noClan).toBe(true)

  // Who leads hands over by leaving; the last one closes the door.
  await ann.ask('leave-current-clan', { leader: 'Ann', clan })
  // Ann was the leader and Bob the one member left, so the clan passes to him.
  expect(await own(bob)).toMatchObject({ leader: 'Bob', count: 1 })
  await bob.ask('leave-current-clan', { leader: 'Bob', clan })
  expect((await ann.ask('get-only-clan-data', { clan })).status).toBe(402)
})

it('lets a player who was invited by the leader in at once, and only once', async () => {
  const [dan, eve, fay] = [await server.player('Dan'), await server.player('Eve'), await server.player('Fay')]
  await found(dan, 'Inkwell')
  const letter = { language: 'Spanish', from_clan: 'Inkwell', invite_to_clan: true }
  // The invitation is written straight into the table. Its receiver is Eve's key, the name in
  // lower case, and its id is what a request to join has to show.
  const [{ id }] = (await server.context.store.query<{ id: number }>(
    "insert into private_messages (language, sender, receiver, message, created) values ('Spanish', 'dan', 'eve', $1, 0) returning id",
    [JSON.stringify(letter)],
  )) as [{ id: number }]
  // Fay comes first with Eve's letter, while it is still unused. That she stays outside is
  // therefore due to the receiver's name and not to a spent letter.
  for (const player of [fay, eve]) await player.ask('request-to-join', { clan: 'Inkwell', inviteId: id })
  expect((await own(eve)).clan).toBe('Inkwell')
  expect((await own(fay)).noClan).toBe(true)
})

// Uma and 17 inserted members make 18 of 20, so five invited guests compete for two places.
it('has no more members than places, however many come at once', async () => {
  const uma = await server.player('Uma')
  await found(uma, 'Full House')
  const { store } = server.context
  await store.query(
    `insert into clan_members (player, language, clan, role, joined)
     select 'member' || number, 'Spanish', 'full house', 2, 0 from generate_series(1, 17) as number`,
  )
  const guests = await Promise.all(['Gua', 'Gub', 'Guc', 'Gud', 'Gue'].map(name => server.player(name)))
  // The ids are matched to the guests by their place, so the letters are inserted in the order of
  // the guests.
  const letters = await store.query<{ id: number }>(
    `insert into private_messages (language, sender, receiver, message, created)
     select 'Spanish', 'uma', unnest($1::text[]), '{"from_clan": "Full House", "invite_to_clan": true}', 0 returning id`,
    [guests.map(({ username }) => username.toLowerCase())],
  )
  // The requests run at the same time on purpose. If counting the members and adding one weren't
  // held together, several guests could see the same free place and the clan would grow past 20.
  await Promise.all(guests.map((guest, place) => guest.ask('request-to-join', { clan: 'Full House', inviteId: letters[place]!.id })))
  expect(await own(uma)).toMatchObject({ count: 20, max_count: 20 })
})

it('brings a lone player company: others ask to join, and simulated clans open their doors', async () => {
  const [gil, hal] = [await server.player('Gil'), await server.player('Hal')]
  await found(gil, 'One Man Band')
  // Nobody real leads this clan, so Hal's request is answered as time passes, not by another
  // request.
  await hal.ask('request-to-join', { clan: 'Paper Lanterns' })
  server.context.clock.advance(2 * HOUR)
  // The empty text after the last ", " is cut off, or it would count as one who asks.
  const asking = (await own(gil)).pending_requests!.split(', ').slice(0, -1)
  expect(asking.length).toBeGreaterThanOrEqual(4)
  await gil.ask('accept-request-to-join', { clan: 'One Man Band', member: asking[0] })
  await gil.ask('reject-request-to-join', { clan: 'One Man Band', member: asking[1] })
  const after = await own(gil)
  // Gil and the one he accepted. The rejected one has to vanish from the requests just like the
  // accepted one.
  expect(after.count).toBe(2)
  for (const name of asking.slice(0, 2)) expect(after.pending_requests).not.toContain(name)
  expect(await own(hal)).toMatchObject({ clan: 'Paper Lanterns', count: 4 })
})

// ---------------------------------------------------------------- wars

const size = 5
/**
 * The beast is as strong as the figures sent with the attacks and defences below, so both sides of
 * a battle are equal.
 */
const wolf = { img: 'wolf', level: 50, attack: 400, life: 25_000, speed: 33, name: '', loyalty: 0 }
const options = [{ spanish: 'perro', english: 'dog', correct: 3 }, { spanish: 'gato' }]
const answers = [{ which: 'questions', attacker: 1000, attack: 300, answer: 'dog', answerSpanish: 'perro', finalArray: options }]

/** The next moment at which the attacks or the defences begin, or the war ends. */
async function wait(player: TestPlayer, phase: 0 | 1 | 2) {
  for (;;) {
    const { answer } = await player.ask('get-clan-data')
    const now = (answer as ClanRecord).phase!
    if (now.number === phase) return
    server.context.clock.advance(Number(now.next_run) - server.context.clock.now() + 1)
  }
}

/**
 * Starts and finishes one attack in a war. A refused start is returned at once, so the tests can
 * tell 403, 404 and 409 apart; otherwise the status is that of handing in the answers.
 */
async function attack(player: TestPlayer, clan_war: string, d_username: string) {
  // The id is made of the time and both names. Moving the clock right after it gives a second
  // attack on the same opponent another id.
  const id = `${server.context.clock.now()}-${player.username}>${d_username}`
  server.context.clock.advance(MINUTE)
  const sides = { a_img: 'wolf', d_img: 'wolf', a_level: 50, a_attack: 400, a_life: 25_000, d_level: 50, d_attack: 400, d_life: 25_000 }
  const battle = {
    id,
    d_username,
    ...sides,
    beast: JSON.stringify(wolf),
    clan_war,
    expiration: '9999999999999',
    id_token: await player.token(),
  }
  // The token travels inside the battle here, so this goes through the server's plain request and
  // not through `ask`.
  const { status } = await server.request('submit-start-attack', { language: 'Spanish', battle })
  if (status !== 200) return status
  return (await player.ask('submit-attack', { battleId: id, arenaQuestions: answers, a_message: 'Ha!' })).status
}

it('fights a war: line-ups, two attacks a side, one winner and one purse in each pairing', async () => {
  const teams = [
    { clan: 'Red Pens', names: ['Rea', 'Reb', 'Rec', 'Red', 'Ree'] },
    { clan: 'Blue Pens', names: ['Bla', 'Blb', 'Blc', 'Bld', 'Ble'] },
  ]
  const players = new Map<string, TestPlayer>()
  for (const { clan, names } of teams) {
    // One after the other, as the first of each team has to found the clan before the others can
    // ask and be let in.
    for (const [place, name] of names.entries()) {
      const player = await server.player(name)
      players.set(name, player)
      if (place === 0) {
        await found(player, clan)
        continue
      }
      await player.ask('request-to-join', { clan })
      await players.get(names[0]!)!.ask('accept-request-to-join', { clan, member: name })
    }
  }
  const [rea, bla] = [players.get('Rea')!, players.get('Bla')!]
  // Line-ups are handed in before the war begins, while phase 0 runs.
  await wait(rea, 0)
  for (const { clan, names } of teams) {
    const lineup = names.map(username => ({ username }))
    // The second of each team is a plain member and may not set the line-up; the founder may.
    expect((await players.get(names[1]!)!.ask('submit-lineup', { clan, lineup })).status).toBe(403)
    expect((await players.get(names[0]!)!.ask('submit-lineup', { clan, lineup })).answer).toBe(true)
  }
  expect((JSON.parse((await own(bla)).lineup!) as ClanMemberRow[]).map(({ username }) => username)).toEqual(teams[1]!.names)

  await wait(rea, 1)
  const read = async () => ((await rea.ask('get-current-clan-war', { clan: 'Red Pens' })).answer as ClanWarRecord[])[0]!
  const war = await read()
  // Which clan becomes a and which b isn't settled beforehand, so the fields are named by the side
  // that the Red Pens got.
  const side = war.clan_a === 'Red Pens' ? 'a' : 'b'
  const other = side === 'a' ? 'b' : 'a'
  expect(war).toMatchObject({ size, phase: 1, [`pos1_${side}_username`]: 'Rea', [`pos1_${other}_username`]: 'Bla', pos1_a_attacks: 2 })
  // An attack names its war and its place as JSON text, with a key such as "pos1_a_".
  const keyOf = (side: string, place = 1) => JSON.stringify({ war_id: war.war_id, key: `pos${place}_${side}_` })
  // Place 2 belongs to Reb, so Rea may not attack from there. A war that doesn't exist is told
  // apart with 404.
  expect(await attack(rea, keyOf(side, 2), 'Blb')).toBe(403)
  expect(await attack(rea, JSON.stringify({ war_id: '1-nobody', key: 'pos1_a_' }), 'Bla')).toBe(404)

  expect(await attack(rea, keyOf(side), 'Bla')).toBe(200)
  // One of the two attacks is used, but it brings no win before the defender has answered.
  expect(await read()).toMatchObject({ [`pos1_${side}_attacks`]: 1, [`pos1_${side}_wins`]: 0 })
  const defences = async (player: TestPlayer) =>
    (
      (await player.ask('get-arena-defenses', { evenArena: false, dataToUpdate: { curBeast: { ...wolf, level: 1 } } })).answer as [
        MatchRecord[],
      ]
    )[0]
  const [first] = await defences(bla)
  const beast = { d_level: 50, d_attack: 400, d_life: 25_000, d_img: 'wolf' }
  // Bla answers Rea's first attack and loses it, which gives Rea her first win. Her second attack
  // and Bla's own are left open until the war ends.
  await bla.ask('submit-start-defense', { battleId: first!.id, ...beast })
  await bla.ask('submit-defense', { battleId: first!.id, d_percent: 10, a_percent: 90, d_won: 0, a_won: 2, results: '[]' })
  expect(await attack(rea, keyOf(side), 'Bla')).toBe(200)
  // A third attack is one too many for the pairing.
  expect(await attack(rea, keyOf(side), 'Bla')).toBe(409)
  expect(await attack(bla, keyOf(other), 'Rea')).toBe(200)

  // Who deletes his player leaves the pairing to the opponent.
  await players.get('Ble')!.ask('delete-user')
  // The pairing is decided at once: the full two wins for the Red Pens, no attacks left, and an
  // empty name where Ble stood.
  expect(await read()).toMatchObject({ [`pos5_${side}_wins`]: 2, [`pos5_${side}_attacks`]: 0, [`pos5_${other}_username`]: '' })

  // Nobody answers what is open: both are forfeited, the older one first, and the later win counts no more.
  await wait(rea, 0)
  const [last] = (await rea.ask('get-last-clan-war', { clan: 'Red Pens' })).answer as ClanWarRecord[]
  // Rea has one win from the answered attack and gets the second from the open one, so the pairing
  // is decided before Bla's open attack is looked at. The clan's 2 are pairings: the first, and
  // the fifth that Ble left.
  const score = { [`pos1_${side}_wins`]: 2, [`pos1_${other}_wins`]: 0, [`clan_${side}_wins`]: 2, [`clan_${other}_wins`]: 0 }
  expect(last).toMatchObject({ phase: 0, winner: 'Red Pens', loser: 'Blue Pens', pos1_reward: 1, pos2_reward: 0, ...score })
  expect(await own(rea)).toMatchObject({ wins: 1, losses: 0, ties: 0 })

  // Reads the battles of one pairing by their messages. Both fighters see the words, while Reb,
  // who isn't part of it, gets the same three battles with empty ones.
  const battles = async (player: TestPlayer, war_key: string) =>
    ((await player.ask('get-war-attacks-defenses', { war_id: war.war_id, war_key })).answer as MatchRecord[]).map(
      ({ a_message }) => a_message,
    )
  expect(await battles(bla, 'pos1_')).toEqual(['Ha!', 'Ha!', 'Ha!'])
  expect(await battles(players.get('Reb')!, 'pos1_')).toEqual(['', '', ''])
  // Rea's refused attack from the second place has left no battle behind.
  expect(await battles(bla, 'pos2_')).toEqual([])

  const collect = async (player: TestPlayer, gift?: string) =>
    player.ask('set-war-reward-collected', { war_id: war.war_id, position: 'pos1_', gift })
  expect((await collect(bla)).status).toBe(403)
  // Two requests at once pay one purse: one of them changes a row, the other none.
  const payments = await Promise.all([collect(rea), collect(rea)])
  expect(payments.map(({ answer }) => (answer as { changedRows: number }).changedRows).sort()).toEqual([0, 1])

  // Rea has her purse already. Without its row she can collect again, this time with a name for
  // the gift.
  await server.context.store.query('delete from clan_purses')
  // The first answer was lost: the purse is still there, until the game has it.
  for (const _ of ['once', 'again']) expect((await collect(rea, 'purse')).answer).toEqual({ changedRows: 1 })
  // The pattern allows exactly one object in the list, so collecting twice under the same name
  // must not double the 250.
  expect((await rea.ask('get-remote-rewards', { taken: [] })).answer).toMatchObject({
    rewards: expect.stringMatching(/^\[\{[^}]*"amount":250[^}]*\}\]$/),
  })
  // Here the game confirms that it has the gift. From then on its name changes nothing any more.
  await rea.ask('get-remote-rewards', { taken: ['purse'] })
  expect((await collect(rea, 'purse')).answer).toEqual({ changedRows: 0 })

  // The next player and the next clan of these names have won nothing yet.
  for (const player of players.values()) await player.ask('delete-user')
  // The name is the same but the player is new, so a right to the purse that hung on the name
  // alone would show here.
  const next = await server.player('Rea')
  expect((await collect(next)).status).toBe(403)
  await found(next, 'Red Pens')
  expect(await own(next)).toMatchObject({ wins: 0, rating: 1200 })
})

it('finds a lone clan a simulated opponent who attacks and answers', async () => {
  const ida = await server.player('Ida')
  await found(ida, 'Solo Players')
  server.context.clock.advance(DAY)
  // Four companions and Ida make five, as many as a line-up needs.
  for (const member of (await own(ida)).pending_requests!.split(', ').slice(0, 4)) {
    await ida.ask('accept-request-to-join', { clan: 'Solo Players', member })
  }
  await wait(ida, 0)
  // The line-up follows the ranking, so Ida's place in it isn't known beforehand and is looked up
  // further down.
  const members = (await ida.ask('get-member-rankings', { clan: 'Solo Players' })).answer as ClanMemberRow[]
  expect((await ida.ask('submit-lineup', { clan: 'Solo Players', lineup: members })).answer).toBe(true)
  await wait(ida, 1)
  // The phases are passed one by one. In phase 2 the opponent's attacks wait for Ida's answer.
  await wait(ida, 2)
  const { answer } = await ida.ask('get-arena-defenses', { evenArena: false, dataToUpdate: { curBeast: wolf } })
  // The list may also hold ordinary arena battles, which name no war.
  const attacks = (answer as [MatchRecord[]])[0].filter(({ clan_war }) => clan_war)
  expect(attacks).toHaveLength(2)
  expect(JSON.parse(attacks[0]!.questions!)).toHaveLength(21)
  await wait(ida, 0)
  const wars = (await ida.ask('get-all-clan-wars', { clan: 'Solo Players' })).answer as ClanWarRecord[]
  expect(wars).toHaveLength(1)
  const [details] = (await ida.ask('get-specific-clan-war', { war_id: wars[0]!.war_id })).answer as ClanWarRecord[]
  const place = members.findIndex(({ username }) => username === 'Ida') + 1
  // This is the opponent's side, unlike `side` in the test above. Ida answers neither attack, so
  // both wins go there.
  const side = details!.clan_a === 'Solo Players' ? 'b' : 'a'
  expect(details).toMatchObject({ [`pos${place}_${side}_wins`]: 2, clan_a_wins: wars[0]!.clan_a_wins })
})

it('keeps the best result against each boss, for clans of three and more', async () => {
  const [kim, lea] = [await server.player('Kim'), await server.player('Lea')]
  await found(kim, 'Boss Hunters')
  const week = async () =>
    (await kim.ask('get-bosses-phase-and-members', { clan: 'Boss Hunters' })).answer as {
      currentWeek: BossesWeekRecord
      members: BossesMemberRow[]
    }
  const { currentWeek, members } = await week()
  // A clan of one gets no list of members, though the week's seven bosses are told.
  expect([members, JSON.parse(currentWeek.bosses)]).toEqual([[], expect.objectContaining({ length: 7 })])
  server.context.clock.advance(HOUR)
  // Two companions bring the clan to three, the fewest with which it takes part.
  for (const member of (await own(kim)).pending_requests!.split(', ').slice(0, 2)) {
    await kim.ask('accept-request-to-join', { clan: 'Boss Hunters', member })
  }
  const post = (player: TestPlayer, result: unknown, timestamp_key: unknown) =>
    player.ask('update-boss-result', { username: player.username, clan: 'Boss Hunters', result, attack_key: 'common_words', timestamp_key })
  const { timestamp } = (await week()).currentWeek
  // Text and numbers are both taken. 400 is cut to 100, and the lower 12 that follows doesn't
  // replace it, so 100 stands at the end.
  for (const result of ['37.5', 400, '12.0']) expect((await post(kim, result, timestamp)).answer).toBe(true)
  // Lea isn't in the clan whose name she sends.
  expect((await post(lea, 50, timestamp)).status).toBe(403)
  expect((await week()).members.find(({ username }) => username === 'Kim')).toMatchObject({ common_words: 100, total: 100, numbers: 0 })

  const { store, clock } = server.context
  const snapshot = { curBeast: {}, xp: 0 }
  const [, leaders] = (await kim.ask('get-arena-defenses', { evenArena: false, dataToUpdate: snapshot })).answer as [unknown, object[]]
  expect(leaders).toContainEqual(expect.objectContaining({ key: 'bosses_total', bosses_total: 100 }))
  const { id, end } = weekOf(clock.now())
  // Written past the request, which would cut it to 100. So high a result makes the clan the
  // winner, whatever the simulated ones reach.
  await store.query("insert into clan_boss_results values ('Spanish', $1, 'boss hunters', 'kim', 'numbers', 9000)", [id])
  // The last results may come a quarter of an hour late.
  clock.advance(end + 15 * MINUTE - clock.now())
  // The week is over by now, and the winner is told by exactly one letter.
  const letters = (await kim.ask('get-private-messages')).answer as { win_type: string | null }[]
  expect(letters.filter(({ win_type }) => win_type === 'clan_bosses_winner')).toHaveLength(1)
})

// The figures in the ranking and the list of wars are asked for separately, so the same wars have
// to come out of both.
it('agrees with itself about simulated clans', async () => {
  const max = await server.player('Max')
  const clans = (await max.ask('get-clan-rankings')).answer as ClanRecord[]
  const readers = clans.find(({ name }) => name === 'Star Readers')!
  const wars = (await max.ask('get-all-clan-wars', { clan: 'Star Readers' })).answer as ClanWarRecord[]
  const { answer } = await max.ask('get-clan-war-seasons')
  expect((answer as { results: string }[]).every(({ results }) => JSON.parse(results).length > 5)).toBe(true)
  // Finished wars have phase 0. The list has to begin with the latest ones, as the first so many,
  // wins, losses and ties together, are taken for the running season.
  const season = wars.filter(({ phase }) => phase === 0).slice(0, readers.wins! + readers.losses! + readers.ties!)
  expect(season.filter(({ winner }) => winner === 'Star Readers')).toHaveLength(readers.wins!)
})

it('lists clans as their members see them, also when some have left', async () => {
  // A clan's sum leaves out accounts created on the same day. Ned's and Oda's results have to
  // count here, so the players come from `known` and not from `player`.
  const [ned, oda, pia] = (await server.known('Ned', 'Oda', 'Pia')) as [TestPlayer, TestPlayer, TestPlayer]
  const clan = 'Long Lists'
  await found(ned, clan)
  server.context.clock.advance(HOUR)
  const [companion] = (await own(ned)).pending_requests!.split(', ')
  for (const player of [oda, pia]) await player.ask('request-to-join', { clan })
  for (const member of [companion, 'Oda', 'Pia']) await ned.ask('accept-request-to-join', { clan, member })
  await ned.ask('promote-member', { clan, member: companion })
  const timestamp_key = weekOf(server.context.clock.now()).start
  for (const player of [ned, oda, pia])
    await player.ask('update-boss-result', { username: player.username, clan, result: 30, attack_key: 'common_words', timestamp_key })
  // Oda and Pia leave after fighting, and Oda returns. Ned, the companion and Oda remain, hence
  // the count of 3.
  for (const player of [oda, pia]) await player.ask('leave-current-clan')
  await oda.ask('request-to-join', { clan })
  await ned.ask('accept-request-to-join', { clan, member: 'Oda' })

  const listed = ((await ned.ask('get-clan-rankings')).answer as ClanRecord[]).find(({ name }) => name === clan)
  expect(listed).toMatchObject({ leader: 'Ned', admins: `${companion}, `, count: 3 })
  // The row in the list and the clan asked for by itself have to be equal in every field.
  expect(listed).toEqual((await ned.ask('get-only-clan-data', { clan })).answer)
  const members = (await ned.ask('get-bosses-members', { clan, timestamp_key })).answer as BossesMemberRow[]
  const clans = (await ned.ask('get-bosses-clans', { timestamp_key })).answer as BossesClanRow[]
  const taken = members.reduce((sum, { common_words }) => sum + Number(common_words), 0)
  // Ned's 30 and Oda's 30 from before she left make at least 60; the companion's result comes on
  // top.
  expect(taken).toBeGreaterThanOrEqual(60)
  // If Pia's 30 were still in the sum, the average would be 10 too high. One decimal is compared
  // because the average is rounded to tenths.
  expect(clans.find(row => row.clan === clan)?.common_words).toBeCloseTo(taken / 3, 1)
})
