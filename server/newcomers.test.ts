/*
 * Checks that crowds of new accounts, often from one address, can't take prizes, places or room
 * from other players, and that honest newcomers still get in. The tests share one server and its
 * clock, so what one adds or advances is there for those after it. A crowd is made through the
 * same requests as a single player, and the clock is moved to the hour at which a rule matters.
 * Where a limit has to be used up first, it is filled directly in the store.
 */
import { after, before, it } from 'node:test'
import { expect } from 'expect'
import { DAY, HOUR, MINUTE } from '../src/rules/clock'
import { type BossesClanRow, bossCategories, type ClanRecord } from '../src/rules/contests/clanRecords'
import type { ArenaRow } from '../src/rules/contests/rankingRecords'
import { solveTask } from '../src/rules/entryTask'
import type { ChatMessage, PrivateMessage } from '../src/rules/social/messageRecords'
import { monthlyRowOf, weeklyTypeOf } from './calendar/events'
import { dayOf, monthOf, weekOf } from './calendar/periods'
import { examAt } from './contests/rounds'
import { pauseFor } from './limits'
import { complaintsOf, startTestServer, type TestPlayer, type TestServer, until } from './testServer'

let server: TestServer
before(async () => {
  // One proxy stands before it, and names the address that a request comes from.
  await complaintsOf(async () => {
    server = await startTestServer({ proxies: 1 })
  })
})
after(() => server.stop())

/** Somebody's script makes new accounts as fast as it can. */
const SCRIPT = '203.0.113.9'
/**
 * Names are numbered from 0, so `crowd('Raid', 18)` gives Raid0 to Raid17, who sign up at the same
 * time and, unless told otherwise, behind the address of the script.
 */
const crowd = (name: string, count: number, address = SCRIPT) =>
  Promise.all(Array.from({ length: count }, (_, place) => server.player(`${name}${place}`, 'Spanish', address)))

const answers = [
  {
    which: 'questions',
    attacker: 900,
    attack: 20,
    answer: 'dog',
    finalArray: [
      { spanish: 'perro', english: 'dog' },
      { spanish: 'gato', english: 'cat' },
    ],
  },
]
/**
 * Counted up for each attack, so that the same two can fight twice under different ids:
 * 1000000-Raid0>Vera, then 1000001-Raid0>Vera.
 */
let begun = 0

/** Gives the id of the attack, if it was let through. */
async function attack(attacker: TestPlayer, defender: string): Promise<string | undefined> {
  const id = `${1_000_000 + begun++}-${attacker.username}>${defender}`
  // Gives both sides the same beast, in eight fields from `a_level` to `d_img`.
  const sides = Object.fromEntries(
    ['a', 'd'].flatMap(side => [
      [`${side}_level`, 1],
      [`${side}_attack`, 9],
      [`${side}_life`, 40],
      [`${side}_img`, 'wolf'],
    ]),
  )
  const battle = { id, ...sides, d_username: defender, beast: '{"img":"wolf","level":1}', id_token: await attacker.token() }
  const { status } = await server.request('submit-start-attack', { language: 'Spanish', battle })
  // A refused start is an answer that the tests count. Once a start is let through, the rest of
  // the attack has to succeed.
  if (status !== 200) return undefined
  expect((await attacker.ask('submit-attack', { battleId: id, arenaQuestions: answers })).status).toBe(200)
  return id
}
/**
 * Plays both steps of a defense, which the defender wins by 100 to 0.
 */
async function defend(defender: TestPlayer, battleId: string): Promise<void> {
  await defender.ask('submit-start-defense', { battleId, d_level: 1, d_attack: 9, d_life: 40, d_img: 'wolf' })
  const { status } = await defender.ask('submit-defense', { battleId, d_percent: 100, a_percent: 0, d_won: 1, a_won: 0, results: '[]' })
  expect(status).toBe(200)
}
const rowOf = async (username: string) =>
  ((await server.request('get-arena-rankings', { language: 'Spanish', username })).answer as [null, ArenaRow[]])[1].find(
    row => row.username === username,
  )

it('costs nobody his season when a crowd of new accounts attacks him, and makes nobody first', async () => {
  const [vera, otto] = await server.known('Vera', 'Otto')
  const script = await crowd('Raid', 18)
  for (const player of [vera!, otto!, ...script]) await player.ask('join-arena')
  // 18 raiders attack twice each, all raiders at once but each with his own two in turn. Of the 36
  // attacks 25 get through, and the refused ones are undefined.
  const attacks = (await Promise.all(script.map(async raider => [await attack(raider, 'Vera'), await attack(raider, 'Vera')]))).flat()
  expect(attacks.filter(Boolean)).toHaveLength(25)
  // Others find room, and those whom everybody knows count.
  expect(await attack(otto!, 'Vera')).toBeDefined()

  const [nina, ...friends] = script
  // Raid0 beats the 17 other raiders, one after another, yet 5 of these wins count.
  for (const friend of friends) await defend(nina!, (await attack(friend, 'Raid0'))!)
  expect(await rowOf('Raid0')).toMatchObject({ wins: 5, losses: 0 })
  // After a day the open attacks have run out. Vera left 26 unanswered, 25 of the script and one
  // of Otto, and a single loss is counted.
  server.context.clock.advance(DAY + MINUTE)
  await vera!.ask('get-languages')
  const open = () => server.context.store.query("select id from arena_battles where defender = 'vera' and status = 'attacked'")
  expect(await until(open, left => left.length === 0)).toEqual([])
  expect(await rowOf('Vera')).toMatchObject({ wins: 0, losses: 1, rating: 1184 })
})

it('lets no newcomer win an event or lead the students by what his game claims, and believes it the next day', async () => {
  const { clock } = server.context
  // The claims below are about correct answers, so both the event of the week and that of the
  // month have to count these.
  const counting = () => weeklyTypeOf(weekOf(clock.now())) === 'totalCorrect' && monthlyRowOf(monthOf(clock.now())).type === 'correctCup'
  while (!counting()) clock.advance(7 * DAY)
  // Leaves a day and an hour of the week, so that the next day still belongs to the same one.
  clock.advance(weekOf(clock.now()).end - DAY - HOUR - clock.now())
  const [liar] = await crowd('Liar', 1)
  const claimed = 1_000_000
  const month = { type: 'correctCup', amount: claimed }
  const totals = { shouldDoWeekly: true, correct: claimed, incorrect: 0, shouldDoClass: true, dailyTotal: claimed, weeklyTotal: claimed }
  const game = { stored_data: '{}', lastDataUpload: 0, grade_number: 500, questionsAnsweredCorrectly: claimed }
  // Claims the same huge numbers in each way a game can, then looks where they have put him. A
  // prize means a place among the first 50; `student` is undefined while he has no rank. With
  // `currentDate` the totals are sent for that day.
  const claim = async (currentDate?: string) => {
    const { answer: recorded } = await liar!.ask('submit-total-correct', { ...totals, month, currentDate })
    await liar!.ask('update-user', game)
    const { answer: weekly } = await liar!.ask('get-weekly-event-rankings')
    const { answer: monthly } = await liar!.ask('get-monthly-event-leaderboard')
    const { answer: profile } = await liar!.ask('get-user-profile', { username: 'Liar0' })
    // He has to be in the table even without a prize: if he were missing, this would throw.
    const placeIn = (rows: unknown) => (rows as { username: string; rank: number }[]).find(({ username }) => username === 'Liar0')!.rank
    const places = [weekly, (monthly as { currentMonth: unknown }).currentMonth].map(placeIn)
    return { recorded, prizes: places.map(place => place <= 50), student: (profile as { global_rank?: number }).global_rank }
  }
  // Of the million he claims, 200 are recorded on his first day, and he is told that he is ranked.
  expect(await claim()).toEqual({
    recorded: { dailyTotal: 200, weeklyTotal: 200, isRanked: true },
    prizes: [false, false],
    student: undefined,
  })
  // Nor does he on the next day for the one before.
  const yesterday = dayOf(clock.now()).end
  clock.advance(yesterday + MINUTE - clock.now())
  // The date is the last millisecond of the day before, so the limit of that day still holds.
  expect(await claim(new Date(yesterday - 1).toISOString())).toMatchObject({ recorded: { dailyTotal: 200, weeklyTotal: 200 } })
  // Sent for the new day, the million is believed and replaces the 200.
  expect(await claim()).toMatchObject({ recorded: { weeklyTotal: claimed }, prizes: [true, true], student: 1 })
})

it('leaves exams to those who were here before, and shows a newcomer that he takes part', async () => {
  const { clock, settings } = server.context
  const [amy] = await server.known('Amy')
  // The end of the current exam leads to the one after it, which can be joined from its first
  // minute, whatever the hour at which the test begins.
  const exam = examAt(examAt(clock.now(), settings).end, settings)
  clock.advance(exam.start + MINUTE - clock.now())
  const cheats = await crowd('Cheat', 5)
  for (const { ask, token, username } of [amy!, ...cheats]) {
    expect((await ask('join-exam', { grade: 1 })).status).toBe(200)
    // The newcomers hand in better results than Amy, so nothing but their newness can keep them
    // out of her table.
    const result = username === 'Amy' ? ['90.0', 100] : ['100.0', 1]
    // This request takes a list instead of an object: the result, then the name, the language and
    // the token.
    expect((await server.request('update-exam', [...result, username, 'Spanish', await token()])).status).toBe(200)
  }
  const cheatsSeenBy = async ({ ask, username }: TestPlayer) => {
    const [rows] = (await ask('get-exam-data', { username, grade: 1 })).answer as [{ username: string }[]]
    return rows.filter(row => row.username.startsWith('Cheat')).length
  }
  // Amy sees none of the five, while each newcomer is to believe that he takes part: the first of
  // them sees all five.
  expect([await cheatsSeenBy(amy!), await cheatsSeenBy(cheats[0]!)]).toEqual([0, 5])
  // The results stand until the next day, when all of them have played on two.
  clock.advance(exam.closes + HOUR - clock.now())
  // A request on a later day is what shows that they came back. Even so, the exam that began
  // before stays as it was.
  for (const { ask } of cheats) await ask('get-languages')
  expect(await cheatsSeenBy(amy!)).toBe(0)
})

it('gives the week of the clan bosses to no clan that was made up on its last day', async () => {
  const { clock } = server.context
  const { start: timestamp_key, end } = weekOf(clock.now())
  // An hour is left of the week when the clan is founded.
  clock.advance(end - HOUR - clock.now())
  const [chief, ...others] = await crowd('Boss', 3)
  await chief!.ask('create-clan', { clanName: 'Sunday Kings', slogan: '' })
  for (const { ask, username } of others) {
    await ask('request-to-join', { clan: 'Sunday Kings' })
    // A request must be there before it can be accepted, so the members join one by one.
    await chief!.ask('accept-request-to-join', { clan: 'Sunday Kings', member: username })
  }
  // Sends a full result for each boss and each of the three members, under the key of the week in
  // which the clan was founded.
  const fight = async () => {
    for (const attack_key of bossCategories)
      for (const { ask } of [chief!, ...others])
        await ask('update-boss-result', { clan: 'Sunday Kings', result: 100, attack_key, timestamp_key })
  }
  await fight()
  // Now the week has been over for a minute. The second fight still names the old week, as a game
  // would that sends its results late.
  clock.advance(HOUR + MINUTE)
  await fight()
  clock.advance(15 * MINUTE)
  const letters = (await chief!.ask('get-private-messages')).answer as PrivateMessage[]
  expect(letters.filter(({ win_type }) => win_type === 'clan_bosses_winner')).toEqual([])
  const clans = (await chief!.ask('get-bosses-clans', { timestamp_key })).answer as BossesClanRow[]
  // The clan is listed for the week, but none of its results count.
  expect(clans.find(({ clan }) => clan === 'Sunday Kings')).toMatchObject({ total: 0 })
})

it('lists the clans that have members, and one’s own, when a crowd has founded hundreds', async () => {
  const { store } = server.context
  // Ends each insert below with the last column and its source, for 400 rows from crowd1 to
  // crowd400. Accounts come first, then players, clans and members, so that a row finds those it
  // names.
  const founded = "'crowd' || n from generate_series(1, 400) n"
  await store.query(`insert into accounts (created, id) select 0, ${founded}`)
  await store.query(`insert into players (created, key, username, account_id) select 0, 'crowd' || n, 'crowd' || n, ${founded}`)
  await store.query(`insert into clans (language, slogan, created, name, key) select 'Spanish', '', 0, 'crowd' || n, ${founded}`)
  await store.query(
    `insert into clan_members (language, role, joined, player, clan, real_player) select 'Spanish', 0, 0, 'crowd' || n, 'crowd' || n, ${founded}`,
  )
  const [olga, pavel] = [await server.player('Olga'), await server.player('Pavel')]
  await olga.ask('create-clan', { clanName: 'Two Friends', slogan: '' })
  await pavel.ask('request-to-join', { clan: 'Two Friends' })
  await olga.ask('accept-request-to-join', { clan: 'Two Friends', member: 'Pavel' })
  const lone = await server.player('Quentin')
  await lone.ask('create-clan', { clanName: 'Lone Wolf', slogan: '' })
  const listed = ((await lone.ask('get-clan-rankings')).answer as ClanRecord[]).map(({ name }) => name)
  // More than 400 clans exist, and 301 are listed. The clan with two members is among them, and
  // the reader's own, with nobody but himself, comes last.
  expect([listed.length, listed.includes('Two Friends'), listed.at(-1)]).toEqual([301, true, 'Lone Wolf'])
})

it('shows nobody what a form would refuse', async () => {
  // Ann already plays, while the account has no name yet and can still ask for one.
  const [ann, account] = [await server.player('Ann'), await server.account()]
  const clan = (clanName: string, slogan: string) => ann.ask('create-clan', { clanName, slogan })
  expect((await account.ask('new-user', { username: 'Shithead7' })).status).toBe(401)
  expect((await clan('Kind Owls', 'You idiot')).status).toBe(422)
  expect((await clan('Kind Owls', 'Log in at http://example.org')).status).toBe(422)
  // A harmless word that merely contains a bad one is let through.
  expect((await clan('Kind Owls', 'We read every day. Scunthorpe!')).status).toBe(200)
  const group = { name: 'idiots7', password: 'feather', type: 'basic', students_max: 9, expiration: 0 }
  // A refused class is told by the answer false, where names and clans are told by their status.
  expect((await ann.ask('create-class', group)).answer).toBe(false)
  // Who has such a name from earlier begins further courses with it.
  const { store, tokens, clock } = server.context
  const { account: id } = tokens.read(await account.token(), clock.now())!
  // Writes the player past the form that has just refused this name with 401, as if it dated from
  // earlier.
  await store.query("insert into players (key, username, account_id, created) values ('shithead7', 'Shithead7', $1, 0)", [id])
  expect((await account.ask('new-user', { username: 'Shithead7' })).status).toBe(200)
})

it('keeps the words of others in sight when a crowd writes', async () => {
  // The answer holds several lists of messages, of which the third is the global chat.
  const global = async (reader: TestPlayer) =>
    ((await reader.ask('get-messages-with-clan')).answer as ChatMessage[][])[2]!.map(({ message }) => message)
  const say = (author: TestPlayer, message: string) =>
    author.ask('post-message', { class: 'global', message, timestamp: message, current_beast: { img: 'wolf', level: 1 } })
  const honest = await server.player('Hanna', 'Spanish', '198.51.100.4')
  await say(honest, 'Hello, I am new here!')
  const script = await crowd('Noise', 3)
  // 90 lines from one address follow the greeting, which has to stay in sight.
  for (const author of script) for (let line = 0; line < 30; line++) await say(author, `${author.username} ${line}`)
  expect(await global(honest)).toContain('Hello, I am new here!')
  const likes = async () => {
    const [, , lines = []] = (await honest.ask('get-messages-with-clan')).answer as ChatMessage[][]
    return lines.find(({ message }) => message === 'Hello, I am new here!')!
  }
  const { id } = await likes()
  // All 32 fans write from one address. The line shows each of their likes, but the author's
  // profile gains 30.
  for (const fan of await crowd('Fan', 32)) expect((await fan.ask('like-chat-message', { id })).status).toBe(200)
  const profile = (await honest.ask('get-user-profile', { username: 'Hanna' })).answer
  expect([(await likes()).likes, profile]).toEqual([32, expect.objectContaining({ likes: 30 })])

  // Whoever writes sees it there, also behind the same address.
  const pupil = await server.player('Paul', 'Spanish', SCRIPT)
  // This pupil shares the address of the noisy script, and is still seen both by himself and by
  // somebody elsewhere.
  await say(pupil, 'Is anybody here?')
  for (const reader of [pupil, honest]) expect(await global(reader)).toContain('Is anybody here?')
})

it('shows the leader of a clan who else would like to join', async () => {
  const leader = await server.player('Lea')
  await leader.ask('create-clan', { clanName: 'Night Owls', slogan: '' })
  const ask = (player: TestPlayer) => player.ask('request-to-join', { clan: 'Night Owls' })
  await Promise.all((await crowd('Knock', 60)).map(ask))
  // The friend asks after 60 others and from another address, and has to be among the first 20
  // names nevertheless.
  await ask(await server.player('Friend', 'Spanish', '198.51.100.5'))
  const { pending_requests } = (await leader.ask('get-clan-data')).answer as ClanRecord
  expect(pending_requests!.split(', ').slice(0, 20)).toContain('Friend')
})

it('saves small games when somebody fills all that may be added at his address, today and tomorrow', async () => {
  const { store, clock } = server.context
  const pupil = await server.player('Pia', 'Spanish', SCRIPT)
  const save = async (length: number) =>
    (await pupil.ask('update-user', { lastDataUpload: 9e15, stored_data: JSON.stringify({ notes: 'x'.repeat(length) }) })).status
  // Uses up three shares at this address: for everybody, for newcomers and for players.
  const fill = async () => {
    for (const share of ['growth', 'growth by newcomers', 'growth by players'] as const)
      await pauseFor(store, share, SCRIPT, clock.now(), 4_000_000_000)
  }
  await fill()
  // With nothing left to share, 16000 and 20000 characters are still saved, while 300000 are
  // refused. The refusal in between doesn't block the next small game.
  expect([await save(16_000), await save(300_000), await save(20_000)]).toEqual([200, 429, 200])
  clock.advance(DAY)
  await fill()
  // A day later the shares are filled again. The small game may have grown to 60000 and then 65000
  // characters, but a leap to 400000 is refused.
  expect([await save(60_000), await save(400_000), await save(65_000)]).toEqual([200, 429, 200])
})

it('lets in at once whoever solves a task, when one pupil keeps his school from signing in', async () => {
  const { store, clock } = server.context
  const school = '203.0.113.50'
  // The teacher comes from another address, so the class exists before the limits of the school
  // are used up.
  const teacher = await server.player('Teacher')
  await teacher.ask('create-class', { name: 'owls7', password: 'feather', type: 'basic', students_max: 40, expiration: 0 })
  // Names the school as the address of each request. The header for a solution is left out when
  // there is none.
  const post = (path: string, body: object, solution = '') =>
    fetch(server.address + path, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', 'X-Forwarded-For': school, ...(solution && { 'Entry-Solution': solution }) },
      body: JSON.stringify(body),
    })
  const solve = async (refused: Response) => solveTask(refused.headers.get('Entry-Task')!, async () => {})
  // Accounts and passwords are limited apart, so both have to be used up: one stands before
  // signing in, the other before joining a class.
  for (const kind of ['accounts', 'passwords'] as const) await pauseFor(store, kind, school, clock.now(), 5_000)

  const signIn = (solution?: string) => post('identity/sign-in-anonymously', {}, solution)
  const refused = await signIn()
  // An old game hears what it always heard.
  expect(await refused.clone().json()).toEqual({ code: 'auth/too-many-requests', seconds: expect.any(Number) })
  const solution = await solve(refused)
  const { refresh } = (await (await signIn(solution)).json()) as { refresh: string }
  const { token: id_token } = await server.identity<{ token: string }>('token', { refresh })
  const request = (name: string, body: object, brought?: string) =>
    post(`api/quillmere/${name}`, { language: 'Spanish', id_token, ...body }, brought)
  expect((await request('new-user', { username: 'Newcomer' })).status).toBe(200)
  const join = (brought?: string) => request('join-class', { className: 'owls7', password: 'feather' }, brought)
  // Read from the inside: the first try is refused with a task, and the second brings its solution
  // and gets in.
  expect((await join(await solve(await join()))).status).toBe(200)

  // Each solution lets one in, and only that of a task which was set here.
  const ownTask = await solveTask('9999999999999.mine.seal', async () => {})
  // Takes a real solution and puts 1 in place of the number at its end, so the task is genuine but
  // the work isn't done.
  const halfDone = (await solve(await signIn())).replace(/\d+$/, '1')
  // Refused are a solution that has already let somebody in, a solved task that the server never
  // set, a wrong number and plain nonsense.
  for (const brought of [solution, ownTask, halfDone, 'nonsense']) expect((await signIn(brought)).status).toBe(400)
})
