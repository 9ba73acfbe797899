/*
 * These tests play the end of a day, a week and a month on a real test server and check who is
 * paid. Rows go straight into the store, the server's clock is moved past the end, and what
 * players then find is asked for by ordinary requests, so that the turning of the contests happens
 * as it does in the game. Server and clock are shared by the tests and time runs only forward, so
 * each test starts where the one before has left off. A language of its own keeps the players and
 * contests of one case apart from those of the others.
 */
import { after, before, it } from 'node:test'
import { expect } from 'expect'
import { DAY, HOUR, MINUTE } from '../../src/rules/clock'
import type { ClassCompetitionTotals } from '../../src/rules/contests/classRecords'
import { GRADUATE } from '../../src/rules/course/grades'
import type { PrivateMessage } from '../../src/rules/social/messageRecords'
import { monthlyRowOf, weeklyTypeOf } from '../calendar/events'
import { dayOf, monthOf, nameOf, weekOf } from '../calendar/periods'
import { cycleAt } from '../clans/cycle'
import { setBanned } from '../players/banning'
import { simulatedPlayers } from '../simulated/players'
import { startTestServer, type TestPlayer, type TestServer } from '../testServer'
import { weekAt } from '../tournaments/cycle'
import { FINAL } from '../verbathlon/events'
import { countHeat, heatName } from '../verbathlon/heats'
import { eventWeekAt } from '../verbathlon/schedule'
import { leagueAt } from './rounds'

let server: TestServer
before(async () => {
  server = await startTestServer()
})
after(() => server.stop())

/** A day, a week, a month, a season of the clans and all else end at this moment. */
const END = Date.UTC(2027, 1, 1)
/**
 * With half a day to go, the periods that close at `END` are still running: 31 January 2027, 12:00
 * UTC, a Sunday.
 */
const noon = END - DAY / 2

/** Five friends of one class and one clan, who have stood in this order in every contest. */
const cast = ['Ann', 'Bea', 'Cyd', 'Dan', 'Eve'] as const
type Friends = Record<(typeof cast)[number], TestPlayer>

const { stringify } = JSON
/**
 * Column names come from the keys of each row, so rows of one call may differ in their columns.
 * They are put into the SQL as they stand, while the values go in as parameters.
 */
const insert = async (table: string, rows: readonly Record<string, unknown>[]) => {
  for (const row of rows) {
    const columns = Object.keys(row)
    // Objects and arrays alike become JSON text. A column that holds an SQL array therefore needs
    // a literal such as '{1,0}' as a string, as `scores` and `wins` have below.
    const values = Object.values(row).map(value => (value !== null && typeof value === 'object' ? stringify(value) : value))
    await server.context.store.query(`insert into ${table} (${columns}) values (${columns.map((_, place) => `$${place + 1}`)})`, values)
  }
}

/** What the five have done until the noon of the last day. */
async function play(language: string): Promise<Friends> {
  const { store, settings } = server.context
  // The first three letters make names unique across the cases: Ann is AnnSpa in Spanish and
  // AnnFre in French.
  const own = language.slice(0, 3)
  const players = await Promise.all(cast.map(name => server.player(name + own, language)))
  const friends = Object.fromEntries(cast.map((name, place) => [name, players[place]])) as Friends
  const keys = players.map(({ username }) => username.toLowerCase())
  // Whoever was created after a round began counts as a newcomer and is left out of the tables
  // that older players see. With 0 the five are older than any round here.
  await store.query('update players set created = 0 where key = any($1)', [keys])
  // Builds one row for each friend and gives points by place: 5 for Ann, 4 for Bea, down to 1 for
  // Eve. This is what keeps their order the same in every table filled with it.
  const each = (row: (player: string, points: number, place: number) => Record<string, unknown>) =>
    keys.map((player, place) => ({ language, ...row(player, 5 - place, place) }))

  // Keys are in lower case: 'clan spa' and 'classspa' for Spanish. The Russian case names its clan
  // by hand as 'clan rus', so it depends on this pattern.
  const [clan, group] = [`clan ${own}`, `class${own}`].map(name => name.toLowerCase())
  await insert('clans', [{ language, key: clan, name: clan, slogan: '', created: 0 }])
  // `place && 2` gives Ann role 0 and the other four role 2. Ann needs hers to throw Bea out in
  // the Russian case.
  await insert(
    'clan_members',
    each((player, _, place) => ({ player, real_player: player, clan, role: place && 2, joined: place })),
  )
  await insert(
    'class_members',
    each(player => ({ player, class: group, joined: 0 })),
  )

  const [week, month] = [nameOf('week', weekOf(noon)), nameOf('month', monthOf(noon))]
  // Scores run from 5,000,000 for Ann to 1,000,000 for Eve, the same in the event of the week and
  // in that of the month, so Ann wins both.
  const scored = (period: string, type: string) =>
    each((player, points) => ({ player, period, type, score: points * 1_000_000, updated: noon }))
  await insert('event_scores', [...scored(week, weeklyTypeOf(weekOf(noon))), ...scored(month, monthlyRowOf(monthOf(noon)).type)])
  // The global arena has seasons of a month and the even one seasons of a week, so each row needs
  // the id of its own kind of period.
  for (const [arena, season] of [
    ['global', monthOf(noon).id],
    ['even', weekOf(noon).id],
  ] as const)
    await insert(
      'arena_ratings',
      each((player, points) => ({ player, arena, season, rating: 9000 + points, wins: 9 })),
    )
  for (const period of [nameOf('day', dayOf(noon)), week])
    await insert(
      'class_totals',
      each((player, points) => ({ player, class: group, period, total: points * 1_000_000 })),
    )

  // Of the five only Ann joins the League. Her seven scores of 1000 add up to the 7000 of the row,
  // and she joins as a graduate because a first place brings a title in no other grade.
  const round = leagueAt(noon, settings).start
  const scores = '{1000,1000,1000,1000,1000,1000,1000}'
  await insert('league_members', [
    { language, player: keys[0], round, grade: GRADUATE, score: 7000, scores, reached: round, beast: 'Wolf', level: 9, joined: round },
  ])
  const results = ['common_words', 'numbers', 'verbs', 'grammar', 'sentences', 'speech', 'all']
  for (const category of results)
    await insert(
      'clan_boss_results',
      each(player => ({ player, clan, week: weekOf(noon).id, category, result: 100 })),
    )

  // Nine wars won, in each of which all of the five have won their purse.
  const fighters = players.map(({ username }) => ({ key: username.toLowerCase(), username }))
  // Two wins decide a duel, so nothing is left to attack in any of the five pairings.
  const outcome = fighters.map(() => ({ a_wins: 2, b_wins: 0, a_attacks: 0, b_attacks: 0 }))
  const enemies = (cycle: number) => ({
    key: `enemies ${cycle}`,
    name: 'Enemies',
    fighters: fighters.map(() => ({ key: '', username: '' })),
  })
  // The cycle that runs at noon is left out: with an id of 100 the wars would be those of 91 to
  // 99. At 250 a purse, nine of them make the 2250 that some cases expect.
  const { id } = cycleAt(noon, settings)
  for (let cycle = id - 9; cycle < id; cycle++)
    await insert('clan_wars', [
      { language, id: `${cycle}-${clan}`, cycle, sides: { a: { key: clan, name: clan, fighters }, b: enemies(cycle) }, outcome },
    ])

  // In the final Ann is one battle ahead of Bea.
  const tournament = { language, week: weekAt(noon, settings).id }
  const [ann, bea, cyd] = players.map(({ username }) => ({ key: username.toLowerCase(), username, beast: 'wolf' }))
  const others = simulatedPlayers(language)
    .slice(60, 65)
    .map(({ key, username }) => ({ key, username, beast: 'wolf', wins: [1] }))
  const [x1, x2, x3, x4, x5] = others
  // Neighbours have met, and the number at each index is the wins of that round. In the first Ann
  // beat x1, Cyd x2, Bea x3 and x4 beat x5, each by 2 to 1. In the second Ann beat Cyd and Bea
  // beat x4, again by 2 to 1, which leaves Ann and Bea for the final.
  const users = [{ ...ann, wins: [2, 2] }, x1, { ...cyd, wins: [2, 1] }, x2, { ...bea, wins: [2, 2] }, x3, { ...x4, wins: [2, 1] }, x5]
  await insert('tournament_entries', [{ ...tournament, player: keys[0], tournament: 'Bronze-1', beast: 'wolf', joined: 0 }])
  await insert('tournaments', [
    { ...tournament, name: 'Bronze-1', league: 'Bronze', start: weekAt(noon, settings).start, users, rounds: 2 },
  ])
  // Two rounds are over, so the final is the third, hence `r3`. The status must not be 'pending',
  // since such battles don't count.
  const final = { tournament_key: `${tournament.week}.Bronze-1.0-r3`, status: 'defended', deadline: 0, created: noon, arena: 'global' }
  // `updated` is in seconds, unlike `created`, which is in milliseconds.
  const record = { winner: players[0]!.username, updated: noon / 1000 }
  await insert('arena_battles', [
    { ...final, language, id: `final ${own}`, attacker: keys[0], real_attacker: keys[0], defender: keys[1], record },
  ])

  // Bea has made a tournament, in which she has beaten Cyd and meets Ann next.
  const made = { name: 'Cup', key: 'cup', best_of: 1, type: 'verbs', grade: 1, questions: 5, show_flags: true, stage: 'active' }
  await insert('custom_tournaments', [{ ...made, language, admin: keys[1], created: noon }])
  const [cup] = await store.query<{ id: number }>('select id from custom_tournaments where language = $1', [language])
  // Position decides who meets whom: Ann at 0 has beaten the simulated player at 1, and Bea at 2
  // has beaten Cyd at 3. The winners of these two pairs, with one win each, face each other next.
  const won = [ann, others[0], bea, cyd, ...others.slice(1)] as { key: string; username: string }[]
  await insert(
    'custom_players',
    won.map(({ key, username }, position) => ({
      ...{ tournament: cup!.id, player: key, real_player: keys.includes(key) ? key : null, username, beast: 'wolf', flag: '', position },
      wins: position === 0 || position === 2 ? '{1,0,0,0,0,0}' : '{0,0,0,0,0,0}',
      raced: noon,
    })),
  )

  const of = { language, track: 'bw', week: eventWeekAt(noon, settings).id, cycle: FINAL } as const
  // The shortest time wins: Ann finishes in 30, Bea in 31 and so on to 34 for Eve.
  const finishers = players.map(({ username }, place) => ({ key: username.toLowerCase(), username, icon: '', flag: '', time: 30 + place }))
  await countHeat(store, { ...of, name: heatName(of, 1), finishers, created: noon })
  return friends
}

/** All that somebody finds when he comes back: letters with what lies in them, places to collect for, and what counts for good. */
async function gainsOf({ ask, username }: TestPlayer, language: string): Promise<string> {
  const answer = async <Answer>(name: string, body = {}) => (await ask(name, { language, ...body })).answer as Answer
  const letters = (await answer<PrivateMessage[]>('get-private-messages')).filter(({ reward }) => reward)
  // Sorted from the largest down, so that the expected text doesn't depend on the order in which
  // letters arrive.
  const amounts = letters.map(({ reward }) => (JSON.parse(reward!) as { amount: number }).amount).sort((one, other) => other - one)
  // Asked for its effect, as the answer is dropped: a League win is counted when its winner comes
  // back. It must come before the counts are read below, or Ann would have three wins instead of
  // four.
  await answer('get-league-data', { username, grade: GRADUATE, beast: 'Wolf', level: 9 })
  const { classObj } = await answer<ClassCompetitionTotals>('get-class-competition-totals')
  const { daily, weekly, class: cup } = classObj.last_places!
  const wins = await server.context.store.query<{ key: string }>(
    `select key from counts where player = $1 and language = $2 and key in ('weekly_event_wins', 'monthly_event_wins', 'league_wins', 'gold_medals')`,
    [username.toLowerCase(), language],
  )
  // Purses lie here and not in a letter once their owner has left the clan. The sum is 0 for
  // whoever is still a member.
  const { rewards } = await answer<{ rewards: string }>('get-remote-rewards', { taken: [] })
  const purses = (JSON.parse(rewards) as { amount: number }[]).reduce((sum, { amount }) => sum + amount, 0)
  return `letters ${amounts}; class ${daily} ${weekly} ${cup}; won ${wins.length}; sent ${purses}`
}

/** Where the tournament that Bea has made stands: who runs it, and who meets in the second round. */
async function cupOf({ ask }: TestPlayer, language: string): Promise<string> {
  const { answer: all } = await ask('get-custom-tournaments', { language })
  const { answer } = await ask('get-tournament-users', { language, tournamentTimestamp: 1, tournament: 'Cup', league: 'Custom' })
  const users = answer as { username: string; round_one: number; round_two: number }[]
  const [{ admin }] = all as [{ admin: string }]
  // The two digits are the wins of the first and the second round: 'Ann 11' has won both, 'Ann 10'
  // has yet to play the second. A player who is gone has an empty name and shows as '-'.
  return `${admin}: ${users.slice(0, 4).map(({ username, round_one, round_two }) => `${username.slice(0, 3) || '-'} ${round_one}${round_two}`)}`
}

/**
 * Creating a class moves the player out of the old one. In the Russian case Bea is therefore first
 * of the day and the week in her new class, which itself comes second in the Cup.
 */
const leaveGroups = async ({ ask }: TestPlayer, language: string) => {
  await ask('leave-current-clan', { language })
  await ask('create-class', { language, name: `New${language}`, password: 'owls', type: 'basic', students_max: 9, expiration: 9e12 })
}

type Deed = (friends: Friends, language: string) => Promise<unknown>
type Case = {
  language: string
  /** Before the end, or after it, when nobody has looked yet. */
  during?: Deed
  after?: Deed
  /**
   * How long nobody looks after the end and after `after`; an hour if left out.
   */
  away?: number
  /**
   * Only the friends named here are asked, so whoever has been deleted or banned must not be
   * listed.
   */
  gains: Partial<Record<(typeof cast)[number], string>>
  cup: string
}

/**
 * Letters: the arena's 5000, 3500 and 2500, the tournament's 5000, 4000 and 3000, 2500 for the season of the clan wars, 500 for the week of
 * the bosses, and the chests of the Verbathlon. Class: the places of the day, of the week and in the Cup. Won: the events of the week and the
 * month, the League, and a medal. Sent: purses of clan wars.
 */
const cases: Record<string, Case> = {
  'nobody leaves': {
    language: 'Spanish',
    gains: {
      Ann: 'letters 5000,5000,2500,500,20; class 1 1 1; won 4; sent 0',
      Bea: 'letters 4000,3500,2500,500,12; class 2 2 1; won 0; sent 0',
      Cyd: 'letters 3000,2500,2500,500,8; class 3 3 1; won 0; sent 0',
    },
    cup: 'BeaSpa: Ann 10,Aur 00,Bea 10,Cyd 00',
  },
  'the second one deletes herself': {
    language: 'French',
    // Gone before the end, Bea has no place in the arena, so Cyd moves up and gets 3500 instead of
    // 2500. The tournament still pays him 3000, as he lost to Ann before the final.
    during: ({ Bea }) => Bea.ask('delete-user'),
    gains: {
      Ann: 'letters 5000,5000,2500,500,20; class 1 1 1; won 4; sent 0',
      Cyd: 'letters 3500,3000,2500,500,8; class 2 2 1; won 0; sent 0',
    },
    cup: 'AnnFre: Ann 11,Aur 00,- 10,Cyd 00',
  },
  'she does so when all is over': {
    language: 'German',
    // Her request is the first in this course after the end, and contests are turned before it is
    // answered. The arena has thus placed her already and Cyd stays third with 2500, while the
    // class closes the gap.
    after: ({ Bea }) => Bea.ask('delete-user'),
    gains: {
      Ann: 'letters 5000,5000,2500,500,20; class 1 1 1; won 4; sent 0',
      Cyd: 'letters 3000,2500,2500,500,8; class 2 2 1; won 0; sent 0',
    },
    cup: 'AnnGer: Ann 11,Aur 00,- 10,Cyd 00',
  },
  'she is banned': {
    language: 'Italian',
    // Written to the store without a request. Cyd keeps the third place in the arena, unlike after
    // a deletion, but moves up in the class.
    during: ({ Bea }) => setBanned(server.context.store, { name: Bea.username, banned: true }),
    gains: {
      Ann: 'letters 5000,5000,2500,500,20; class 1 1 1; won 4; sent 0',
      Cyd: 'letters 3000,2500,2500,500,8; class 2 2 1; won 0; sent 0',
    },
    cup: 'AnnIta: Ann 11,Aur 00,- 10,Cyd 00',
  },
  'she is thrown out of the clan and changes the class': {
    language: 'Russian',
    // Out of the clan before the end, Bea misses the 2500 of the war season and the 500 of the
    // bosses. What she won in the arena, the tournament and the race stays hers, and her nine
    // purses are sent after her.
    during: async ({ Ann, Bea }, language) => {
      await Ann.ask('kick-member', { language, clan: 'clan rus', member: Bea.username })
      await leaveGroups(Bea, language)
    },
    gains: {
      Ann: 'letters 5000,5000,2500,500,20; class 1 1 1; won 4; sent 0',
      Bea: 'letters 4000,3500,12; class 1 1 2; won 0; sent 2250',
      Cyd: 'letters 3000,2500,2500,500,8; class 2 2 1; won 0; sent 0',
    },
    cup: 'BeaRus: Ann 10,Aur 00,Bea 10,Cyd 00',
  },
  'the winner leaves clan and class when all is over': {
    language: 'Korean',
    // Ann leaves after the clan's letters have been settled, so she keeps the 2500 and the 500
    // that Bea lost above, and her purses follow her.
    after: ({ Ann }, language) => leaveGroups(Ann, language),
    gains: {
      Ann: 'letters 5000,5000,2500,500,20; class 1 1 1; won 4; sent 2250',
      Cyd: 'letters 3000,2500,2500,500,8; class 3 3 1; won 0; sent 0',
    },
    cup: 'BeaKor: Ann 10,Aur 00,Bea 10,Cyd 00',
  },
  // What the game pays for the last week and month comes by letter then: 1000 and a beast for the events, 700 for the classes.
  'nobody comes for three months': {
    language: 'Thai',
    away: 90 * DAY,
    gains: {
      Ann: 'letters 5000,5000,2500,1000,700,500,20,1; class 0 0 0; won 4; sent 0',
      Cyd: 'letters 3000,2500,2500,1600,570,500,500,8; class 0 0 0; won 0; sent 0',
    },
    cup: 'BeaTha: Ann 10,Aur 00,Bea 10,Cyd 00',
  },
}

it('pays what has been won, whoever leaves and however late the next one comes', async () => {
  const { clock } = server.context
  // The clock can only be moved by a difference, so a moment is reached by adding what is missing
  // until then.
  clock.advance(noon - clock.now())
  const played = new Map<string, Friends>()
  // Every course is filled before the clock passes the end, since no case could be played at that
  // noon afterwards.
  for (const { language, during } of Object.values(cases)) {
    const friends = await play(language)
    played.set(language, friends)
    await during?.(friends, language)
  }
  clock.advance(END + MINUTE - clock.now())
  // The cases share one clock, so their waits add up: the second begins an hour after the first.
  // The one of 90 days has to stay last, or the others would be looked at months too late.
  for (const [name, { language, after, away = HOUR, gains, cup }] of Object.entries(cases)) {
    const friends = played.get(language)!
    await after?.(friends, language)
    clock.advance(away)
    const found: Case['gains'] = {}
    for (const who of Object.keys(gains) as (typeof cast)[number][]) found[who] = await gainsOf(friends[who], language)
    // The name is compared along with the rest so that a failure tells which case it belongs to.
    expect({ name, gains: found, cup: await cupOf(friends.Ann, language) }).toEqual({ name, gains, cup })
  }
})

it('sends the prize of an event only after who was not there to collect it', async () => {
  const { clock } = server.context
  const language = 'Portuguese'
  const players = [await server.player('Here', language), await server.player('Away', language)]
  const event = weekOf(clock.now())
  const scored = { language, period: nameOf('week', event), type: weeklyTypeOf(event), score: 5_000_000, updated: 0 }
  const rated = { language, arena: 'even', season: event.id, rating: 9000, wins: 9 }
  for (const { username } of players) {
    await insert('event_scores', [{ ...scored, player: username.toLowerCase() }])
    await insert('arena_ratings', [{ ...rated, player: username.toLowerCase() }])
  }
  clock.advance(event.end + HOUR - clock.now())
  // This one visit, an hour after the event has ended, is all that sets the two players apart;
  // score and rating are equal.
  await players[0]!.ask('get-arena-defenses', { language, evenArena: false, dataToUpdate: {} })
  clock.advance(7 * DAY)
  const letters = await Promise.all(players.map(({ ask }) => ask('get-private-messages', { language })))
  const told = letters.map(({ answer }) => (answer as PrivateMessage[]).filter(({ message }) => message.startsWith('The event')).length)
  expect(told).toEqual([0, 1])
})

it('leaves a pairing of a clan war decided whose winner is gone, and sends a purse after who has only left the clan', async () => {
  const { clock, settings } = server.context
  const language = 'Arabic'
  const [mia, ned, ole] = [await server.player('Mia', language), await server.player('Ned', language), await server.player('Ole', language)]
  // A fighter's place in the list is his pairing: the first of one side meets the first of the
  // other, as `pos1_`.
  const sideOf = (key: string, names: string[]) => ({
    ...{ key, name: key },
    fighters: names.map(username => ({ key: username.toLowerCase(), username })),
  })
  const cycle = cycleAt(clock.now(), settings)
  const id = `${cycle.id}-pens`
  await insert('clans', [{ language, key: 'pens', name: 'Pens', slogan: '', created: 0 }])
  await insert(
    'clan_members',
    ['ned', 'ole'].map(player => ({ language, player, real_player: player, clan: 'pens', role: 0, joined: 0 })),
  )
  // Simulated players have no purse.
  const guest = simulatedPlayers(language)[0]!
  await insert('clan_members', [{ language, player: guest.key, clan: 'pens', role: 2, joined: 0 }])
  const sides = { a: sideOf('pens', ['Mia', 'Ned', 'Ole', guest.username, '']), b: sideOf('caps', ['Pia', 'Quin', 'Rob', 'Sue', 'Tim']) }
  await insert('clan_wars', [{ language, id, cycle: cycle.id, sides }])
  const winners = { pos1_: 'Mia', pos2_: 'Ned', pos4_: guest.username }
  // The winners are listed twice, so each has the two wins that decide a pairing. `place` runs
  // from 0 to 5 and gives each battle its id and its order in time.
  for (const [place, [war_key, winner]] of [...Object.entries(winners), ...Object.entries(winners)].entries()) {
    const record = { war_id: id, war_key, winner, updated: place }
    const attacker = winner.toLowerCase()
    const real_attacker = winner === guest.username ? null : attacker
    const battle = { language, id: `war ${place}`, arena: 'global', attacker, real_attacker, defender: 'pia', status: 'defended', record }
    await insert('arena_battles', [{ ...battle, clan_war: true, deadline: 0, created: place }])
  }
  // Both go while the war is still on: Mia's account disappears, whereas Ned only leaves the clan
  // and can still be paid.
  await mia.ask('delete-user')
  await ned.ask('leave-current-clan', { language })
  const read = async () => ((await ole.ask('get-specific-clan-war', { language, war_id: id })).answer as object[])[0]
  // Mia's name is gone from the first pairing, but her two wins must stand.
  const decided = { pos1_a_username: '', pos1_a_wins: 2, pos1_b_wins: 0, pos2_a_wins: 2 }
  expect(await read()).toMatchObject(decided)
  clock.advance(cycle.end - clock.now())
  // The same wins are expected once the cycle is over, when Ole's view shows no reward for Ned's
  // pairing. Ned finds his 250 among his own rewards instead.
  expect(await read()).toMatchObject({ ...decided, phase: 0, pos2_reward: 0 })
  expect((await ned.ask('get-remote-rewards', { language, taken: [] })).answer).toMatchObject({ rewards: expect.stringContaining('250') })
  // The guest has won a pairing too, but has no purse to be sent after him, and throwing him out
  // must work all the same.
  expect((await ole.ask('kick-member', { language, clan: 'Pens', member: guest.username })).answer).toBe(true)
})
