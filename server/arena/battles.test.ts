/*
 * Plays whole arena battles against one test server: an attacker starts and submits answers, a
 * defender starts and submits his, and the lists, ratings and messages are read back afterwards.
 * The helpers send what a game would send, and their last parameters let a test replace single
 * fields with wrong or unusual ones. Server, store and clock are shared by all tests, so they use
 * their own player names and only ever move time forward. The order of calls matters within a
 * battle, and several tests check what happens when it is broken. Some states that requests can't
 * reach quickly are written into the store directly.
 */
import { after, before, it } from 'node:test'
import { expect } from 'expect'
import { courseIds, loadCourse } from '../../content'
import { readableQuestions } from '../../src/questions/recordedQuestions'
import type { ArenaResultRow, MatchRecord } from '../../src/rules/battles/battleRecords'
import { DAY, HOUR } from '../../src/rules/clock'
import type { ArenaRow } from '../../src/rules/contests/rankingRecords'
import type { ChatMessage } from '../../src/rules/social/messageRecords'
import { complaintsOf, startTestServer, type TestPlayer, type TestServer, until } from '../testServer'
import { buildCourses } from '../warmUp'

let server: TestServer
before(async () => {
  server = await startTestServer()
  await buildCourses()
})
after(() => server.stop())

/**
 * A function and not a value, because the tests move the clock between calls.
 */
const now = () => server.context.clock.now()
/** A beast that nobody attacks by himself, and that no lesson waits for. */
const cub = { img: 'wolf', level: 1, attack: 4, life: 40 }
/**
 * `attacker` comes back as `a_speed` in the result rows, and `attack` as `a_attack`. The answer
 * 'dog' must be among the choices in `finalArray`, or the server refuses the question.
 */
const question = (attacker: number, attack?: number) => ({
  which: 'questions',
  startTime: 5,
  attacker,
  attack,
  sentenceMatches: [],
  answer: 'dog',
  answerSpanish: 'perro',
  finalArray: [{ spanish: 'perro', english: 'dog', correct: 3 }, { spanish: 'gato' }],
})
/**
 * The middle question has no `attack`. JSON leaves out undefined fields, so this list and the
 * stored text still compare equal.
 */
const questions = [question(2000, 500.5), question(999999999999), question(1500, 900)]

/**
 * Joins the global arena unless `body` asks for the even one. Rated attacks are refused for
 * players who haven't joined, so tests that need such a player use `server.player` instead.
 */
async function member(name: string, body: object = {}): Promise<TestPlayer> {
  const player = await server.player(name)
  await player.ask('join-arena', body)
  return player
}

/**
 * Counts on over all tests, so that no two starts share an id by accident.
 */
let begun = 0
/** What the game sends at the start of an attack. */
async function start(attacker: TestPlayer, defender: string, change: object = {}, more: object = {}) {
  // The id names both sides, as in '1000000-Ann>Ben'. It is also what the function returns, even
  // where `change` puts another id into the request.
  const id = `${1_000_000 + begun++}-${attacker.username}>${defender}`
  // Gives the fields of one side their prefix: for 'a' that makes a_img, a_level, a_attack with
  // 400 and a_life with 40.
  const side = (letter: string) =>
    Object.fromEntries(Object.entries({ ...cub, attack: 400 }).map(([field, value]) => [`${letter}_${field}`, value]))
  // All of this is false or not for the game to decide. The server has to replace or drop it,
  // which the first test checks.
  const claims = { a_username: 'Nobody', a_rating: 9999, d_rating: 9999, w_points: 500, status: 'defended', winner: attacker.username }
  // `change` is spread last, so a test can override the defaults as well as the claims.
  const battle = { id, ...side('a'), ...side('d'), d_username: defender, beast: JSON.stringify(cub), practice: null, ...claims, ...change }
  const body = { language: 'Spanish', usernames: [attacker.username, defender], battle: { ...battle, id_token: await attacker.token() } }
  return { id, ...(await server.request('submit-start-attack', { ...body, ...more })) }
}
const submit = (attacker: TestPlayer, battleId: string, arenaQuestions: object[] = questions) =>
  attacker.ask('submit-attack', { battleId, arenaQuestions, a_message: 'Have fun!' })
const startDefense = (defender: TestPlayer, battleId: string) =>
  defender.ask('submit-start-defense', { battleId, d_level: 9, d_attack: 400, d_life: 20_000, d_img: 'lion' })
/**
 * Both percentages are equal, so who wins depends on how a draw is decided.
 */
const result = { d_percent: 60.5, a_percent: 60.5, d_won: 2, a_won: 1, results: '[]', d_message: 'Respect!' }
const submitDefense = (defender: TestPlayer, battleId: string, change: object = {}) =>
  defender.ask('submit-defense', { battleId, ...result, ...change })

const listed = async (player: TestPlayer, language = 'Spanish', beast: object = cub) => {
  const { answer } = await player.ask('get-arena-defenses', { language, evenArena: false, dataToUpdate: { curBeast: beast, xp: 900 } })
  return (answer as [MatchRecord[]])[0]
}
/**
 * The tutorial's opponent may turn up beside real battles, so the lists below leave him out before
 * they count.
 */
const isLesson = ({ a_username }: MatchRecord) => a_username === 'Tollan7'
const open = async (player: TestPlayer) => (await listed(player)).filter(record => !isLesson(record))
/**
 * Asked without a player's token, so this is the view of a stranger: the messages of both sides
 * come back empty.
 */
const matches = async (username: string) =>
  ((await server.request('get-match-list', { language: 'Spanish', username })).answer as MatchRecord[]).filter(record => !isLesson(record))
const rowOf = async (username: string) =>
  ((await server.request('get-arena-rankings', { language: 'Spanish' })).answer as [null, ArenaRow[]])[1].find(
    row => row.username === username,
  )!

it('lets two players fight one after the other, and believes only itself about names and ratings', async () => {
  const [ann, ben, eve] = [await member('Ann'), await member('Ben'), await member('Eve')]
  const { id, answer } = await start(ann, 'Ben')
  expect(answer).toBe(true)
  // Until the answers are in, the defender neither sees the battle nor can begin it.
  expect([await open(ben), (await startDefense(ben, id)).status]).toEqual([[], 409])

  // An outsider gets the same 404 as somebody who asks for an id that doesn't exist.
  expect((await submit(eve, id)).status).toBe(404)
  expect((await submit(ann, '5-Ann>Ben')).status).toBe(404)
  expect((await submit(ann, id)).answer).toBe(true)
  // A repeated submission is answered like the first, so a game may send it again after a lost
  // reply. The other question in it must not replace the stored ones, as the comparison with
  // `questions` below shows.
  expect((await submit(ann, id, [question(1, 9e9)])).answer).toBe(true)
  const [record] = await open(ben)
  // The names and ratings are the server's own: 'Nobody' and 9999 from the claims are gone.
  expect(record).toMatchObject({ id, status: 'attacked', winner: null, a_username: 'Ann', a_rating: 1200, d_rating: 1200 })
  expect(record).toMatchObject({ a_message: 'Have fun!', expiration: null, class: null, a_life: 40 })
  expect(record!.questions).toBe(JSON.stringify(questions))
  expect(JSON.stringify(record)).not.toMatch(/id_token|w_points/)

  // A result counts only after the defense was begun, even though the battle is open for Ben.
  expect((await submitDefense(ben, id)).status).toBe(409)
  expect((await startDefense(eve, id)).status).toBe(404)
  // Beginning twice is allowed, for the same reason as submitting twice.
  for (const _ of ['once', 'again']) expect((await startDefense(ben, id)).answer).toBe(true)
  // A battle that was begun leaves the list, so it can't be looked at and then taken up afresh.
  expect(await open(ben)).toEqual([])
  // The text is no JSON. The refusal must leave the battle as it was, since the proper result is
  // accepted right after.
  expect((await submitDefense(ben, id, { results: 'nothing' })).status).toBe(400)
  // The defender has won a draw, whatever comes after.
  for (const d_percent of [60.5, 0]) {
    expect((await submitDefense(ben, id, { d_percent, winner: 'Ann', winnerRating: 1 })).answer).toBe(true)
  }
  expect(await matches('Ann')).toMatchObject([{ id, a_message: '', d_message: '' }])
  // Both players see the messages, and `d_percent` is still 60.5: the second result, with 0, was
  // accepted but changed nothing.
  for (const player of [ann, ben]) {
    const { answer } = await player.ask('get-match-list', { username: player.username })
    const match = (answer as MatchRecord[]).find(record => !isLesson(record))
    expect(match).toMatchObject({
      id,
      status: 'defended',
      winner: 'Ben',
      loser: 'Ann',
      ...result,
      w_points: 16,
      l_points: 16,
      d_img: 'lion',
    })
  }
  // The winner gains what the loser gives up: 1200 + 16 = 1216 and 1200 - 16 = 1184. The repeated
  // result must not move the ratings a second time.
  expect([await rowOf('Ben'), await rowOf('Ann')]).toMatchObject([
    { rating: 1216, wins: 1, losses: 0 },
    { rating: 1184, wins: 0, losses: 1 },
  ])
})

it('tells the room of a challenge how it ended', async () => {
  const [rae, sid] = [await member('Rae'), await member('Sid')]
  const challenge = { practice: 'even', challenge: 'global', challenge_name: 'global' }
  const { id } = await start(rae, 'Sid', challenge)
  await submit(rae, id)
  await startDefense(sid, id)
  // The message shows whole percentages: 83.7 becomes 84, and the attacker's 60.5 becomes 61.
  await submitDefense(sid, id, { d_percent: 83.7 })
  // The global room is the third list in the answer, and the message just sent stands first in it.
  const [, , global] = (await rae.ask('get-messages-with-clan')).answer as ChatMessage[][]
  const { is_challenge, challenge_obj } = global![0]!
  expect(is_challenge).toBe(true)
  expect(JSON.parse(challenge_obj!)).toMatchObject({
    winner: 'Sid',
    winnerPercent: 84,
    winnerWins: 2,
    winnerBeast: { img: 'lion' },
    isEven: true,
    loser: 'Rae',
    loserPercent: 61,
    loserWins: 1,
    loserBeast: { img: 'wolf' },
  })
})

it('tells each side once how a battle has ended', async () => {
  const [amy, bea] = [await member('Amy'), await member('Bea')]
  // Keeps only id and status, so that the lists can be compared exactly.
  const told = async (player: TestPlayer, more: object = {}) => {
    const { answer } = await player.ask('get-unseen-attacks', { username: player.username, evenArena: false, ...more })
    return (answer as MatchRecord[]).map(({ id, status }) => ({ id, status }))
  }
  // One battle in each direction: Bea will defend hers in time, while Amy lets the other one pass.
  const [defended, missed] = [await start(amy, 'Bea'), await start(bea, 'Amy')]
  await submit(amy, defended.id)
  await submit(bea, missed.id)
  // Nothing has ended yet. Asking now must not mark the battles as told, or their ends would be
  // lost later.
  expect(await told(amy)).toEqual([])
  await startDefense(bea, defended.id)
  await submitDefense(bea, defended.id)
  server.context.clock.advance(DAY)
  // Whoever has defended knows the end.
  expect(await told(bea)).toEqual([{ id: missed.id, status: 'forfeit' }])
  // Asking for the other arena returns nothing and uses nothing up: the next call still gets both
  // battles.
  expect(await told(amy, { evenArena: true })).toEqual([])
  // The newest end comes first: the forfeit came a day after the defense. Amy hears of one as the
  // defender and of the other as the attacker.
  expect(await told(amy)).toEqual([
    { id: missed.id, status: 'forfeit' },
    { id: defended.id, status: 'defended' },
  ])
  expect(await told(amy)).toEqual([])
  // Telling marks the battles as told, so it needs the player's own token, and a bare username is
  // refused.
  expect((await server.request('get-unseen-attacks', { language: 'Spanish', username: 'Amy', evenArena: false })).status).toBe(401)
})

it('answers before it has ended all that came due while the server rested', async () => {
  const [ulla, vitus] = [await member('Ulla'), await member('Vitus')]
  const { id } = await start(ulla, 'Vitus')
  await submit(ulla, id)
  const { store } = server.context
  // Used for the insert and the select alike, so that the columns keep the same order in both.
  const copied = 'language, arena, attacker, defender, status, deadline, record, created, real_attacker, real_defender'
  // Makes 200 copies that are due at once, with new ids formed by adding a number to the first
  // one.
  await store.query(
    `insert into arena_battles (id, due, ${copied}) select id || n, $2, ${copied} from arena_battles, generate_series(1, 200) n where id = $1`,
    [id, now()],
  )
  const due = async () => (await store.query<{ count: number }>('select count(*) from arena_battles where due <= $1', [now()]))[0]!.count
  // An unrelated request is enough to set the ending of due battles in motion.
  await vitus.ask('get-languages')
  // Some battles are still due when the answer has arrived, so the answer did not wait for them.
  // The next line then waits until the rest is done without a further request.
  expect(await due()).toBeGreaterThan(0)
  expect(await until(due, count => count === 0)).toBe(0)
})

it('lists the battles of a match in a tournament, what was said for the two players alone', async () => {
  const [eli, fox] = [await server.player('Eli'), await server.player('Fox')]
  // Begun as plain practice, which needs no running tournament. The key is written in afterwards.
  const match = await start(eli, 'Fox', { practice: 'normal' })
  await submit(eli, match.id)
  // Both places are needed: `battlesOf` looks for a filled `tournament_key` column and then
  // compares the key inside `record`.
  await server.context.store.query(
    `update arena_battles set tournament_key = 't7', record = record || '{"tournament_key":"t7"}' where id = $1`,
    [match.id],
  )
  const words = async (player: TestPlayer, tournament_key: string) =>
    ((await player.ask('get-tournament-attacks-defenses', { tournament_key })).answer as MatchRecord[]).map(({ id, a_message }) => [
      id,
      a_message,
    ])
  expect(await words(fox, 't7')).toEqual([[match.id, 'Have fun!']])
  // Gil may see the battle, but he is neither of the two players, so the message is blank for him.
  expect(await words(await server.player('Gil'), 't7')).toEqual([[match.id, '']])
  expect(await words(fox, 't8')).toEqual([])
})

it('counts one of the starts that a game sends for one attack', async () => {
  const [cleo, dan] = [await member('Cleo'), await member('Dan')]
  const [first, second, third] = [await start(cleo, 'Dan'), await start(cleo, 'Dan'), await start(cleo, 'Dan')]
  // The second one comes once more, by a slower way.
  expect((await start(cleo, 'Dan', { id: second.id })).answer).toBe(true)
  // Only the latest start is left. The late repeat of the second one was answered with true, yet
  // it neither came back nor pushed out the third.
  expect((await matches('Cleo')).map(({ id, status }) => [id, status])).toEqual([[third.id, 'pending']])
  // The replaced starts take no answers any more, so one attack can't reach the defender several
  // times.
  expect(await Promise.all([first, second, third].map(async ({ id }) => (await submit(cleo, id)).status))).toEqual([404, 404, 200])
  expect(await open(dan)).toHaveLength(1)
})

it('refuses attacks that can’t be', async () => {
  const [fay, gus] = [await member('Fay'), await server.player('Gus')]
  // Fay has joined the arena and Gus hasn't: a rated attack on him gets 403, while the same attack
  // as practice gets 200. The id '1-Gus>Marisol88' is refused because it names another attacker
  // than the one who sends it. The last row is an ordinary attack, which shows that the refusals
  // before it came from the changed fields and not from the opponent.
  const cases: [defender: string, change: object, more: object, status: number][] = [
    ['Nobody', {}, {}, 404],
    ['Fay', {}, {}, 400],
    ['Gus', {}, {}, 403],
    ['Gus', { practice: 'normal' }, {}, 200],
    ['Marisol88', { id: '1-Gus>Marisol88' }, {}, 400],
    ['Marisol88', {}, { isClass: true }, 403],
    ['Marisol88', { clan_war: '{"war_id":1}' }, {}, 400],
    ['Marisol88', { tournament_key: 'a1', expiration: String(now() + DAY) }, {}, 400],
    ['Marisol88', { tournament_key: '1.Gold-1.0-r1', expiration: String(now() + DAY) }, {}, 404],
    ['Marisol88', { a_life: 0 }, {}, 400],
    ['Marisol88', { a_attack: 1_000_000 }, {}, 400],
    ['Marisol88', {}, {}, 200],
  ]
  for (const [defender, change, more, status] of cases) {
    // Defender and change are part of the comparison so that a failure shows which case it was.
    expect({ defender, change, status: (await start(fay, defender, change, more)).status }).toEqual({ defender, change, status })
  }
  // Gus can attack in practice without having joined. What is refused here is the kind of
  // question, which the server doesn't know.
  expect((await submit(gus, (await start(gus, 'Fay', { practice: 'even' })).id, [{ which: 'song', attacker: 1 }])).status).toBe(400)
})

it('takes no answers that can’t be asked again or given, and buries nobody in attacks', async () => {
  const [lea, max] = [await member('Lea'), await member('Max')]
  const { id } = await start(lea, 'Max')
  // In turn: an answer that is no text, an answer missing from the choices, a choice that is null,
  // an attack far too strong, and a question that is far too long.
  const forged = [
    { ...question(1), answer: 5 },
    { ...question(1), answer: 'zzz' },
    { ...question(1), finalArray: [null] },
    question(1, 1e9),
    { ...question(1), pairs: ['x'.repeat(20_000)] },
  ]
  // A refused submission leaves the battle waiting, so the proper answers still go through at the
  // end.
  for (const answers of forged) expect((await submit(lea, id, [answers])).status).toBe(400)
  // Eleven questions are too many, whereas the test with the simulated defender submits ten.
  expect((await submit(lea, id, Array(11).fill(question(1)))).status).toBe(400)
  expect((await submit(lea, id)).status).toBe(200)

  // Submits only if the start was accepted, because an attack takes up room with the defender once
  // its answers are in.
  const attack = async () => {
    const { id, status } = await start(lea, 'Max', { practice: 'normal' })
    if (status === 200) await submit(lea, id)
    return status
  }
  // The rated attack from before counts for itself, and three more are open then.
  expect([await attack(), await attack(), await attack(), await attack()]).toEqual([200, 200, 200, 429])
  // One that was heard of may be announced again.
  expect((await start(lea, 'Max', { practice: 'normal', id: (await open(max))[0]!.id })).status).toBe(200)
  // One rated attack and three in practice. The repeated announcement added none.
  expect(await open(max)).toHaveLength(4)
})

it('lets no crowd of practice attacks stand in the way of those that count', async () => {
  const [una, vic] = [await member('Una'), await member('Vic')]
  await submit(una, (await start(una, 'Vic')).id)
  const { store, clock } = server.context
  // Fifty attackers fill the list, which holds 50. `$1` serves as deadline and as creation time,
  // so these rows are also newer than Una's. Sorted by time alone, they would push hers out.
  await store.query(
    `insert into arena_battles (id, language, arena, attacker, defender, status, deadline, record, created, real_defender)
     select number::text, 'Spanish', 'global', 'crowd' || number, 'vic', 'attacked', $1, '{"practice": "normal"}', $1, 'vic'
     from generate_series(1, 50) as number`,
    [clock.now() + DAY],
  )
  // The crowd blocks further practice against Vic, but a rated attack on him still goes through.
  expect((await start(una, 'Vic', { practice: 'normal' })).status).toBe(429)
  expect((await start(una, 'Vic')).status).toBe(200)
  // Una's attack is listed because `openDefenses` puts rated battles before practice when it picks
  // the 50, and sorts by time only afterwards.
  expect((await open(vic)).map(({ a_username }) => a_username)).toContain('Una')
})

it('gives a defender a day, and then the win to the attacker', async () => {
  const [hal, ida] = [await member('Hal'), await member('Ida')]
  // Hal's attack will go undefended. Ida starts two against the same defender, and the second
  // takes the place of the first.
  const [missed, unfinished, practice] = [await start(hal, 'Ida'), await start(ida, 'Hal'), await start(ida, 'Hal', { practice: 'normal' })]
  // The day begins with the answers: a battle left open takes nothing from it.
  server.context.clock.advance(DAY)
  await submit(hal, missed.id)
  expect(practice.status).toBe(200)
  expect((await submit(ida, practice.id)).status).toBe(200)
  // Age is not the reason, for the practice battle is just as old and was accepted. This one was
  // replaced by the later start.
  expect((await submit(ida, unfinished.id)).status).toBe(404)
  // One second before the day is over, a defense can still be begun.
  server.context.clock.advance(DAY - 1000)
  expect((await startDefense(hal, practice.id)).status).toBe(200)
  // Now the day is over for both battles. The one that was never begun is closed, while the one
  // begun in time may still be finished.
  server.context.clock.advance(HOUR / 2)
  expect((await startDefense(ida, missed.id)).status).toBe(409)
  expect((await submitDefense(hal, practice.id)).status).toBe(200)
  const list = await matches('Ida')
  expect(list.find(({ id }) => id === missed.id)).toMatchObject({ status: 'forfeit', winner: 'Hal', w_points: 16 })
  // Hal wins the practice battle too, but it brings no points.
  expect(list.find(({ id }) => id === practice.id)).toMatchObject({ status: 'defended', winner: 'Hal', w_points: 0 })
  // One win and not two: the forfeit is rated, the practice isn't.
  expect(await rowOf('Hal')).toMatchObject({ wins: 1, losses: 0 })
})

it('has simulated players defend themselves within the hour', async () => {
  const jo = await member('Joe')
  // The lives are high enough that no beast falls before the ten questions are through.
  const { id } = await start(jo, 'Marisol88', { a_life: 20_000, d_life: 20_000, d_attack: 400 })
  // Ten hits of 900 take 9000 from a life of 20,000. That leaves 11,000, which is the 55 percent
  // expected below.
  await submit(jo, id, Array(10).fill(question(1, 900)))
  expect((await matches('Joe'))[0]).toMatchObject({ status: 'attacked', winner: null })
  server.context.clock.advance(HOUR)
  const [match] = await matches('Joe')
  expect(match).toMatchObject({ status: 'defended', winner: 'Joe', a_won: 10, d_won: 0, a_percent: 100, d_percent: expect.closeTo(55) })
  const rows = JSON.parse(match!.results!) as ArenaResultRow[]
  expect(rows).toHaveLength(10)
  expect(rows[0]).toMatchObject({ answer: 'dog', a_speed: 1, a_attack: 900, d_speed: expect.any(Number) })
  // `updated` is in seconds and lies before the present: the defense is dated to its own moment
  // within the hour, not to the request that brought it out.
  expect(match!.updated * 1000).toBeLessThan(now())
  expect((await rowOf('Joe')).rating).toBe(1200 + match!.w_points!)
})

it('has them attack members of the arena now and then, with questions that can be asked again', async () => {
  const kim = await member('Kim')
  // `member` has joined the global arena already, so Kim now belongs to both.
  await kim.ask('join-arena', { evenArena: true })
  // A battle may be listed in more than one look. Sets of ids count it once.
  const found = { global: new Set<string>(), even: new Set<string>() }
  // Fifty-six looks, half a day apart, make 28 days.
  for (let look = 0; look < 8 * 7; look++) {
    server.context.clock.advance(DAY / 2)
    const ask = async () => {
      const { answer } = await kim.ask('get-arena-defenses', { evenArena: true, dataToUpdate: { curBeast: cub, xp: 900 } })
      const [defenses, evenDefenses] = answer as [MatchRecord[], MatchRecord[]]
      return { global: defenses.filter(record => !isLesson(record)), even: evenDefenses }
    }
    const defenses = await ask()
    // Looking again at the same moment must give the same battles, so attacks come with time and
    // not with the number of requests.
    expect(await ask()).toEqual(defenses)
    for (const arena of ['global', 'even'] as const) {
      for (const { id, questions, timestamp } of defenses[arena]) {
        // `readableQuestions` has to accept the questions of simulated attackers as well: seven in
        // the even arena, ten in the global one.
        expect(readableQuestions(questions)).toHaveLength(arena === 'even' ? 7 : 10)
        expect(timestamp * 1000).toBeLessThanOrEqual(now())
        found[arena].add(id)
      }
    }
  }
  // Four weeks, and the even arena opens for one of them.
  expect(found.global.size).toBeGreaterThan(4 * 7)
  // Together with the line before, this asks for more than 28 and fewer than 112 attacks, so on
  // average between one and four a day.
  expect(found.global.size).toBeLessThan(4 * 7 * 4)
  expect(found.even.size).toBeGreaterThan(3)
  expect(found.even.size).toBeLessThan(found.global.size / 2)
})

it('goes on when a battle can’t end', async () => {
  const olga = await member('Olga')
  const { id } = await start(olga, 'Marisol88')
  await submit(olga, id)
  // With a JSON null for a record the battle can't be ended, although it will be due.
  await server.context.store.query("update arena_battles set record = 'null' where id = $1", [id])
  server.context.clock.advance(DAY)
  // The request that comes upon the broken battle must still succeed, and the trouble goes to the
  // log alone.
  const complaints = await complaintsOf(async () => expect((await olga.ask('get-languages')).status).toBe(200))
  expect(complaints).toEqual([expect.stringContaining(id)])
  // The server is shared, so the broken row has to go before later tests come upon it.
  await server.context.store.query('delete from arena_battles where id = $1', [id])
})

it('forgets the battles of a player who leaves', async () => {
  // Ned has to join so that he can be attacked and has a row, but nothing is sent in his name.
  const [mia] = [await member('Mia'), await member('Ned')]
  await submit(mia, (await start(mia, 'Ned')).id)
  await mia.ask('delete-user')
  // Long enough for the battle to have been forfeited. Had it stayed, Ned would now show a loss.
  server.context.clock.advance(2 * DAY)
  expect(await matches('Ned')).toEqual([])
  expect(await rowOf('Ned')).toMatchObject({ wins: 0, losses: 0 })
})

/**
 * Tells whether a course has enough words to build on: its first list of verbs must have more than
 * five. The others are left out below.
 */
const isWritten = (course: string) => loadCourse(course)!.vocab.verbsList[0]!.words.length > 5

it('lets the tutorial’s opponent wait for everybody who may enter, in each course', async () => {
  const lou = await server.player('Lou')
  // At level 1 there is no lesson yet. At level 4, as with `grown`, there is.
  expect(await listed(lou)).toEqual([])
  const grown = { ...cub, level: 4 }
  for (const language of courseIds.filter(isWritten)) {
    // `others` has to be empty, so that there is exactly one lesson in each course. `lesson?.`
    // lets a missing one show up as a failed comparison that names the language.
    const [lesson, ...others] = await listed(lou, language, grown)
    expect({ language, others, length: readableQuestions(lesson?.questions).length }).toEqual({ language, others: [], length: 4 })
  }
  const [lesson] = await listed(lou, 'Spanish', grown)
  server.context.clock.advance(3 * DAY)
  const [renewed] = await listed(lou, 'Spanish', grown)
  // An ordinary attack would have lapsed after a day. The lesson keeps its id and questions for
  // three, and only its timestamp is renewed.
  expect(renewed).toMatchObject({ id: lesson!.id, a_username: 'Tollan7', questions: lesson!.questions })
  expect(renewed!.timestamp * 1000).toBeGreaterThan(now() - HOUR)
  await startDefense(lou, lesson!.id)
  await submitDefense(lou, lesson!.id)
  // Once defended, the lesson doesn't return, unlike one that was merely left waiting.
  expect(await listed(lou, 'Spanish', grown)).toEqual([])
  // The opponent's name counts as taken, in small letters too, so no player can register under it.
  expect((await server.request('does-user-exist', { username: 'tollan7' })).answer).toBe(true)
})
