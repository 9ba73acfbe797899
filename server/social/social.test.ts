/*
 * Puts a running test server through its chat rooms, likes, player news, private letters with
 * their gifts, and bans. Requests go through `ask`, as the game sends them, while direct queries
 * and imported functions prepare what a test needs and sometimes check what was stored. All tests
 * share one server, so its rows, its players and the advance of its clock carry over from one test
 * to the next. That is why they use names of their own, filter by text or id, or look at the
 * newest entry first.
 */
import { after, before, it } from 'node:test'
import { expect } from 'expect'
import type { RaceResultRecord } from '../../src/rules/contests/raceRecords'
import { parseList } from '../../src/rules/json'
import type { ChatMessage, PrivateMessage } from '../../src/rules/social/messageRecords'
import { monthOf } from '../calendar/periods'
import { addMember, roles } from '../clans/clans'
import { setClassOf } from '../classes/members'
import { setBanned } from '../players/banning'
import { keepRecord } from '../races/results'
import { startTestServer, type TestPlayer, type TestServer } from '../testServer'

let server: TestServer
before(async () => {
  server = await startTestServer()
})
after(() => server.stop())

/**
 * Writes the membership straight into the store. The clan goes in by its key: "star readers" shows
 * up as "Star Readers" in the messages.
 */
const joinClan = (player: string, clan: string) => addMember(server.context.store, 'Spanish', clan, player, roles.leader, 0)
/**
 * Goes past `post-message`, so a row can land in a room its author doesn't belong to. The author
 * is fixed as 'ann', and the foreign key on `player` demands that she exists before the first
 * call.
 */
const write = (room: string, owner: string, message: string) =>
  server.context.store.query(
    "insert into chat_messages (language, room, owner, player, post, created) values ('Spanish', $1, $2, 'ann', $3, $4)",
    [room, owner, JSON.stringify({ username: 'Ann', message }), server.context.clock.now()],
  )

it('reads out the rooms of the player’s own class and clan, whatever the game names', async () => {
  const player = await server.player('Ann')
  await setClassOf(server.context.store, 'ann', 'Spanish', 'owls', 0)
  // Each text names its own room and owner, so an answer shows where it came from. For the global
  // room the owner is empty, which leaves "global " with a space at the end.
  for (const [room, owner] of [
    ['class', 'owls'],
    ['class', 'cats'],
    ['clan', 'hawks'],
    ['global', ''],
  ])
    await write(room!, owner!, `${room} ${owner}`)
  // Ann asks for the class "cats" and the clan "hawks", but belongs to "owls" and to no clan. The
  // answer must follow her membership: one message from the owls and an empty clan room.
  const { answer } = await player.ask('get-messages-with-clan', { className: 'cats', clanName: 'hawks' })
  const [ofClass, ofClan, global, news, practice] = answer as ChatMessage[][]
  expect(ofClass).toMatchObject([{ message: 'class owls', likes: 0, users_liked: false }])
  expect(ofClan).toEqual([])
  expect(global![0]).toMatchObject({ message: 'global ' })
  // This test wrote one message to the global room and none to the other two, yet each holds more
  // than five. Whatever fills them must still have distinct ids, run from newest to oldest and not
  // lie in the future.
  for (const room of [global!, news!, practice!]) {
    expect(room.length).toBeGreaterThan(5)
    expect(new Set(room.map(({ id }) => id)).size).toBe(room.length)
    const times = room.map(({ timestamp }) => Number(timestamp))
    // The copy matters: `sort` works in place, so without it the list would be compared with
    // itself and pass in any order.
    expect(times).toEqual([...times].sort((one, other) => other - one))
    expect(times[0]).toBeLessThanOrEqual(server.context.clock.now())
  }
})

it('hands out the player’s own inbox, without those who are blocked', async () => {
  const player = await server.player('Bob')
  await server.player('Cyd')
  await server.player('Troll')
  await setClassOf(server.context.store, 'bob', 'Spanish', 'owls', 0)
  // The position in this list becomes the time of the letter, so the numbers expected below name
  // the rows: 0 and 1 went to Bob, 2 to Cyd, 3 to all, 4 to the owls and 5 to the cats.
  const messages = [
    { sender: 'ann', receiver: 'bob' },
    { sender: 'troll', receiver: 'bob' },
    { sender: 'ann', receiver: 'cyd' },
    { sender: null, audience: 'all' },
    { sender: 'ann', audience: 'class', owner: 'owls' },
    { sender: 'ann', audience: 'class', owner: 'cats' },
  ]
  // The foreign key on `sender` needs a player with the key 'ann', whom the first test has made.
  for (const [created, { sender, receiver, audience, owner = '' }] of messages.entries()) {
    await server.context.store.query(
      "insert into private_messages (language, sender, receiver, audience, owner, message, created) values ('Spanish', $1, $2, $3, $4, '{}', $5)",
      [sender, receiver ?? null, audience ?? null, owner, created],
    )
  }
  // Claims the class "cats" each time, though Bob is in "owls". Letter 5 must therefore never
  // appear, and 4 must.
  const read = async (blockedUsers: string[]) =>
    ((await player.ask('get-private-messages', { blockedUsers, className: 'cats' })).answer as PrivateMessage[]).map(
      ({ timestamp }) => timestamp,
    )
  expect(await read(['troll'])).toEqual([4, 3, 0])
  expect(await read([])).toEqual([4, 3, 1, 0])
  // Coins that were sent stay, without his words and his name.
  const [gift] = await server.context.store.query<{ id: number }>(
    `insert into private_messages (language, sender, receiver, message, created)
     values ('Spanish', 'troll', 'bob', '{"from_username": "Troll", "message": "Boo!", "reward": "{}"}', 2) returning id`,
  )
  // The gift has the time 2 and so stands between 3 and 0. Cyd's letter has the same time but
  // isn't Bob's to read.
  const { answer } = await player.ask('get-private-messages', { blockedUsers: ['troll'] })
  expect(answer).toMatchObject([
    { timestamp: 4 },
    { timestamp: 3 },
    { id: gift!.id, from_username: 'Quillmere', message: '', reward: '{}' },
    { timestamp: 0 },
  ])
  // Only the reward kept this letter in view while its sender is blocked. Once it is taken, the
  // letter disappears from the filtered inbox.
  await player.ask('collect-message-reward', { id: gift!.id })
  expect(await read(['troll'])).toEqual([4, 3, 0])

  // Whoever takes the name next finds an inbox of their own.
  await player.ask('delete-user')
  // The letters to the old Bob went with his row, by the cascade on `receiver`. The new one isn't
  // in the owls either, which leaves only number 3, the letter to all.
  const next = await server.player('Bob')
  expect((await next.ask('get-private-messages')).answer).toMatchObject([{ timestamp: 3 }])
})

const beast = { name: 'Rex', level: 14, attack: 5, speed: 4, life: 30, loyalty: 2, img: 'tiger' }
/**
 * The answer is a list of rooms in a fixed order: class, clan, global, news, practice. The tests
 * pick them by position, so [2] is global and [3] is news.
 */
const rooms = async (player: TestPlayer) => (await player.ask('get-messages-with-clan')).answer as ChatMessage[][]
/**
 * Shared by `say` and `writeTo`, so that each call counts as a new try. A message with the same
 * timestamp from the same author is taken for a repetition.
 */
let time = 0
/**
 * `more` is spread last and may replace any field, even the timestamp. `room` is "global",
 * "practice", "clan" or the key of a class.
 */
const say = (player: TestPlayer, room: string, message: string, more = {}) =>
  player.ask('post-message', { class: room, message, current_beast: beast, timestamp: ++time, ...more })

it('puts a message into the rooms of its author alone, whoever it claims to be from', async () => {
  const dan = await server.player('Dan')
  const eve = await server.player('Eve')
  await setClassOf(server.context.store, 'dan', 'Spanish', 'owls', 0)
  await joinClan('dan', 'star readers')
  // The class and the clan are false and must give way to what the server knows of Dan. The rank
  // is taken over as sent, so 7 comes back.
  const claims = { class_name: 'Admin', clan_name: 'Hawks', top_100_rank: 7 }
  for (const room of ['global', 'practice', 'owls', 'clan'])
    expect(await say(dan, room, `To ${room}`, claims)).toEqual({ status: 200, answer: `To ${room}` })
  await say(dan, 'clan', 'Line-up!')
  const [ofClass, ofClan, global, , practice] = await rooms(dan)
  expect([ofClass![0]!.message, global![0]!.message, practice![0]!.message]).toEqual(['To owls', 'To global', 'To practice'])
  expect(ofClan).toMatchObject([{ message: 'Line-up!', clan_name: 'Star Readers' }, { message: 'To clan' }])
  expect(global![0]).toMatchObject({ username: 'Dan', class_name: 'owls', clan_name: 'Star Readers', top_100_rank: 7 })
  // The beast was sent as an object but comes back as JSON text, so it has to be parsed before
  // comparing.
  expect(JSON.parse(global![0]!.current_beast!)).toEqual(beast)

  // Eve belongs to no class: she reads the global message, while her class room is empty rather
  // than an error.
  expect([(await rooms(eve))[2]![0]!.message, (await rooms(eve))[0]]).toEqual(['To global', []])
  // A class and a clan she isn't in, and the news, which aren't open to chat messages.
  for (const room of ['owls', 'clan', 'news']) expect((await say(eve, room, 'Let me in')).status).toBe(403)
  expect((await say(eve, 'global', 'x'.repeat(253))).status).toBe(400)
  // The answer was lost, and the game asks again for the same try.
  for (const timestamp of [77, 77, 78]) await say(dan, 'global', 'Again!', { timestamp })
  // Three requests with the timestamps 77, 77 and 78 leave two messages, as the second 77 is the
  // first one again.
  expect((await rooms(dan))[2]!.filter(({ message }) => message === 'Again!')).toHaveLength(2)
})

it('counts a like once, and only of what the player can see', async () => {
  const fay = await server.player('Fay')
  const gus = await server.player('Gus')
  await setClassOf(server.context.store, 'fay', 'Spanish', 'cats', 0)
  await say(fay, 'global', 'Like me')
  await say(fay, 'cats', 'Not you')
  // `hidden` is from the room of the cats, which Gus isn't in. `seen` is the newest global
  // message, and `others` are the older ones.
  const [[hidden], , [seen, ...others]] = (await rooms(fay)) as [ChatMessage[], unknown, ChatMessage[]]
  // Stored messages have plain numbers from a bigserial as ids. An id with any other character
  // belongs to a simulated player, whose message has no row but can be liked all the same.
  const simulated = others.find(({ id }) => /\D/.test(String(id)))!
  for (const { id } of [seen!, simulated]) {
    expect(await gus.ask('like-chat-message', { id })).toEqual({ status: 200, answer: true })
    expect((await gus.ask('like-chat-message', { id })).status).toBe(401)
  }
  // A message out of sight, an id that isn't a number and a number without a row all give the same
  // 404, so Gus can't tell that the hidden one exists.
  for (const id of [hidden!.id, 'made-up', '99999999']) expect((await gus.ask('like-chat-message', { id })).status).toBe(404)
  // The count is the same for everyone, while `users_liked` depends on who reads: true for Gus,
  // false for Fay.
  expect((await rooms(gus))[2]![0]).toMatchObject({ message: 'Like me', likes: 1, users_liked: true })
  expect((await rooms(fay))[2]![0]).toMatchObject({ likes: 1, users_liked: false })
  // The like also earns the author a point. The second, refused one must not add another, so the
  // score stays at 1.
  const [score] = await server.context.store.query("select score from event_scores where player = 'fay' and type = 'likes'")
  expect(score).toEqual({ score: 1 })
})

it('keeps the news of players back until an administrator has read it', async () => {
  const hal = await server.player('Hal')
  // On a bad line the same may come three times.
  for (let time = 0; time < 3; time++)
    expect((await hal.ask('post-news', { message: 'Buy this!', image_url: '', category: 'Ads' })).answer).toBe(true)
  const posted = async () => (await rooms(hal))[3]!.map(({ message }) => message)
  // Even the author doesn't see the message while it waits for approval.
  expect(await posted()).not.toContain('Buy this!')
  // Approves every row of Hal's in the news at once. If the three tries had left three rows, all
  // of them would appear below.
  await server.context.store.query("update chat_messages set approved = true where room = 'news' and player = 'hal'")
  expect((await posted()).filter(message => message === 'Buy this!')).toHaveLength(1)
})

/**
 * Names no addressee at all, so a test fills in just the one it is about. The beast is JSON text
 * here, unlike in `say`.
 */
const letter = { to_username: '', to_class: null, to_clan: null, to_all: false, invite_to_clan: false, beast: JSON.stringify(beast) }
/**
 * The answer to a letter that was accepted is its id, which the tests use to collect, withdraw or
 * find it.
 */
const writeTo = (player: TestPlayer, to_username: string, message: string, more = {}) =>
  player.ask('post-private-message', { ...letter, to_username, message, timestamp: ++time, ...more })
const inboxOf = async (player: TestPlayer) => (await player.ask('get-private-messages')).answer as PrivateMessage[]
/**
 * A reward travels as JSON text inside the request. `amount` is unknown so that amounts the server
 * must refuse, such as 0.5 or -5, can be sent too.
 */
const coins = (amount: unknown) => ({ reward: JSON.stringify({ which: 'add', type: 'coins', amount }) })

it('leaves no letter of a player who has gone to the next one of that name, nor the gifts of the day', async () => {
  const uma = await server.player('Uma')
  const vic = await server.player('Vic')
  const { answer: id } = await writeTo(uma, 'Vic', 'Farewell', coins(3000))
  await uma.ask('delete-user')
  const next = await server.player('Uma')
  // Deleting a player sets `sender` to null in the letters they wrote, so the new Uma has sent
  // nothing.
  expect((await next.ask('get-sent-messages')).answer).toEqual([])
  // The new Uma tries to withdraw the gift of the old one. The next check shows that it is still
  // there, under the old name.
  await next.ask('set-deleted-for-user', { id, realDelete: 'realDelete' })
  expect((await inboxOf(vic))[0]).toMatchObject({ id, from_username: 'Uma', message: 'Farewell' })
  // 3000 coins are all that one player may give in a day. The new Uma can send them in full, so
  // what the old one gave isn't held against her.
  expect((await writeTo(next, 'Vic', 'Hello', coins(3000))).status).toBe(200)
  expect((await vic.ask('collect-message-reward', { id })).answer).toBe(true)
})

it('lets nobody hide a gift behind other letters, and a stranger write only so often', async () => {
  const [wes, xia, yan] = [await server.player('Wes'), await server.player('Xia'), await server.player('Yan')]
  const { answer: gift } = await writeTo(wes, 'Xia', 'For you', coins(5))
  // 250 letters, each a millisecond newer than the gift, would push it out of an inbox cut off by
  // number alone. It must still come, as the last entry.
  await server.context.store.query(
    `insert into private_messages (language, receiver, message, created) select 'Spanish', 'xia', '{}', $1 from generate_series(1, 250)`,
    [server.context.clock.now() + 1],
  )
  expect((await inboxOf(xia)).at(-1)).toMatchObject({ id: gift })
  const statuses = new Set<number>()
  // The set keeps the order of first appearance: [200, 402] means that letters got through at
  // first and that the limit was reached by the 31st at the latest.
  for (let count = 0; count < 31; count++) statuses.add((await writeTo(yan, 'Xia', `Letter ${count}`)).status)
  expect([...statuses]).toEqual([200, 402])
  // Whoever gets an answer is a stranger no more.
  await writeTo(xia, 'Yan', 'Yes?')
  // Yan was refused a moment ago. Xia's letter to Yan is what has changed since.
  expect((await writeTo(yan, 'Xia', 'At last')).status).toBe(200)
  // However many strangers write, friends still can.
  await server.context.store.query("update limits set count = 1000000 where name like '% xia'")
  expect((await writeTo(yan, 'Xia', 'Still here')).status).toBe(200)
})

it('pays a gift to one side when it is taken and taken back at once', async () => {
  const [zoe, noa] = [await server.player('Zoe'), await server.player('Noa')]
  // Gathers the different outcomes of all rounds. Who comes first is a matter of chance, hence ten
  // rounds rather than one.
  const outcomes = new Set<string>()
  for (let round = 0; round < 10; round++) {
    const { answer: id } = await writeTo(zoe, 'Noa', `Round ${round}`, coins(1))
    // Both requests are under way before either is answered, so withdrawal and collection compete
    // for the same letter.
    const [back, taken] = await Promise.all([
      zoe.ask('set-deleted-for-user', { id, realDelete: 'realDelete' }),
      noa.ask('collect-message-reward', { id }),
    ])
    // Sorting makes it irrelevant which side has won: 409 and 200 also become "200,409". A
    // "200,200" would mean that the coins went to both.
    outcomes.add([back.status, taken.status].sort().join())
  }
  expect([...outcomes]).toEqual(['200,409'])
})

it('brings a gift to its addressee, who takes it once', async () => {
  const ida = await server.player('Ida')
  const jon = await server.player('Jon')
  const kim = await server.player('Kim')
  await ida.ask('create-clan', { username: 'Ida', clanName: 'Hawks', slogan: 'Hi' })
  // The name is found in spite of its capitals. The class and clan given here are false: Ida has
  // no class and has founded the Hawks, and that is what Jon must read.
  const { answer: id } = await writeTo(ida, 'JON', 'For you', {
    ...coins(3000),
    from_class: 'Admin',
    from_clan: 'Star Readers',
    invite_to_clan: true,
  })
  expect(await inboxOf(kim)).not.toContainEqual(expect.objectContaining({ id }))
  expect((await inboxOf(jon))[0]).toMatchObject({
    id,
    from_username: 'Ida',
    from_class: null,
    from_clan: 'Hawks',
    invite_to_clan: true,
    reward_collected: false,
    reward: JSON.stringify({ which: 'add', type: 'coins', amount: 3000 }),
  })
  // `claim` names the try. `more` can put another in its place or add a language.
  const collect = async (player: TestPlayer, more = {}) => player.ask('collect-message-reward', { id, claim: 'one', ...more })
  // Neither a third player nor the sender can take the gift, nor can the addressee while playing
  // another language. To all of them the letter doesn't exist.
  expect((await collect(kim)).status).toBe(404)
  expect((await collect(ida)).status).toBe(404)
  expect((await collect(jon, { language: 'French' })).status).toBe(404)
  // The first answer was lost, and the game asks again for the same try.
  expect([(await collect(jon)).answer, (await collect(jon)).answer]).toEqual([true, true])
  // Another claim is a new try, and the gift is already gone: the answer is false, not an error.
  // The same claim got true twice above.
  expect((await collect(jon, { claim: 'two' })).answer).toBe(false)
  expect((await ida.ask('get-sent-messages')).answer).toMatchObject([{ id, reward_collected: true }])
  // A gift that was collected can no longer be withdrawn, or its coins would count for both sides.
  expect((await ida.ask('set-deleted-for-user', { id, forSender: null, realDelete: 'realDelete' })).status).toBe(409)
})

it('sends nothing but whole coins within the limits of the day, and to one player', async () => {
  const lea = await server.player('Lea')
  await server.player('Max')
  await setClassOf(server.context.store, 'lea', 'Spanish', 'owls', 0)
  // The order counts, for the last three share one daily limit of 3000: 2000 passes, 1001 more
  // would make 3001 and is refused, and 1000 fills it exactly. The refused ones before them use up
  // nothing.
  const cases = [
    { to: 'Nobody1', more: {}, status: 409 },
    { to: 'Marisol88', more: {}, status: 402 },
    { to: 'Lea', more: {}, status: 402 },
    { to: '', more: { to_class: 'owls' }, status: 401 },
    { to: '', more: { to_clan: 'hawks' }, status: 403 },
    { to: '', more: { to_all: true }, status: 403 },
    { to: 'Max', more: { to_all: true, to_class: 'owls' }, status: 400 },
    { to: 'Max', more: coins(0.5), status: 400 },
    { to: 'Max', more: coins(-5), status: 400 },
    { to: 'Max', more: coins(3001), status: 400 },
    { to: 'Max', more: { reward: JSON.stringify({ which: 'set', setObj: { coins: 9 } }) }, status: 400 },
    { to: 'Max', more: coins(2000), status: 200 },
    { to: 'Max', more: coins(1001), status: 400 },
    { to: 'Max', more: coins(1000), status: 200 },
  ]
  // The addressee and the extra fields are compared with themselves only so that a failure shows
  // which case it was.
  for (const { to, more, status } of cases) expect([to, more, (await writeTo(lea, to, 'Hi', more)).status]).toEqual([to, more, status])
  // A gift that the game withdraws frees its coins again.
  const [last] = (await lea.ask('get-sent-messages')).answer as PrivateMessage[]
  // The newest letter is the one with 1000 coins. Withdrawing it takes the day from 3000 back to
  // 2000, so the next 1000 fit again.
  await lea.ask('set-deleted-for-user', { id: last!.id, forSender: null, realDelete: 'realDelete' })
  expect((await writeTo(lea, 'Max', 'Again', coins(1000))).status).toBe(200)
})

it('hides a letter for the side that throws it away', async () => {
  const ned = await server.player('Ned')
  const ola = await server.player('Ola')
  const eve = await server.player('Pip')
  const { answer: id } = await writeTo(ned, 'Ola', 'Hello', { timestamp: 5 })
  // Same author, same timestamp: no second letter is written, and the answer is the id of the
  // first.
  expect((await writeTo(ned, 'Ola', 'Hello', { timestamp: 5 })).answer).toBe(id)
  // Pip is neither sender nor receiver, so this request must change nothing. Ned still finds the
  // letter below.
  await eve.ask('set-deleted-for-user', { id, realDelete: 'realDelete' })
  // `forSender` tells which side throws the letter away. False hides it from Ola's inbox and
  // leaves it among those Ned has sent.
  await ola.ask('set-deleted-for-user', { id, forSender: false })
  expect((await inboxOf(ola)).map(({ id }) => id)).not.toContain(id)
  expect((await ned.ask('get-sent-messages')).answer).toMatchObject([{ id }])
  await ned.ask('set-deleted-for-user', { id, forSender: true })
  expect((await ned.ask('get-sent-messages')).answer).toEqual([])
})

it('writes to the winners of a season once', async () => {
  const { store, clock } = server.context
  const [quin, rex] = [await server.player('Quin'), await server.player('Rex')]
  const month = monthOf(clock.now())
  // Gives Quin a rating in the season that is still running. Rex gets none and serves as the
  // counterpart who must go without a letter.
  await store.query("insert into arena_ratings values ('quin', 'Spanish', 'global', $1, 9000, 5, 0)", [month.id])
  expect(await inboxOf(quin)).not.toContainEqual(expect.objectContaining({ from_username: 'Quillmere' }))
  // Moves the clock exactly to the end of the month. It isn't set back, so the next test runs in
  // the new month.
  clock.advance(month.end - clock.now())
  // Two players look at the same moment, when the letters for the season are due. They must not be
  // written twice.
  await Promise.all([inboxOf(quin), inboxOf(rex)])
  const letters = (await inboxOf(quin)).filter(({ from_username }) => from_username === 'Quillmere')
  // The list must match in length too, so this also shows that there is exactly one letter.
  expect(letters).toMatchObject([{ reward: JSON.stringify({ which: 'add', type: 'coins', amount: 5000 }), reward_collected: false }])
  expect((await quin.ask('collect-message-reward', { id: letters[0]!.id })).answer).toBe(true)
  expect((await inboxOf(rex)).filter(({ from_username }) => from_username === 'Quillmere')).toEqual([])
})

it('keeps what a banned player has written out of sight, until the ban is lifted', async () => {
  const { store } = server.context
  const offender = await server.player('Offender')
  const witness = await server.player('Witness')
  await say(offender, 'global', 'Rude')
  await writeTo(offender, 'Witness', 'Ruder')
  await offender.ask('create-comment', { id: 'n-uno', beast: 'wolf', title: 'Rudest', comment: 'Rudest' })
  await offender.ask('create-clan', { clanName: 'Ruffians', slogan: 'Rudely' })
  const chat_array = JSON.stringify([{ username: 'Offender', icon: 'wolf', message: 'Rudeness' }])
  // Holds only the fields this test needs; the cast stands in for the rest.
  const record = { name: 'Room', winner: 'Witness', chat_array } as RaceResultRecord
  // Witness is entered as a racer, and the race is looked up as Witness below.
  await keepRecord(store, { language: 'Spanish', record, created: 0, racers: ['witness'] })
  // One word for each place: chat, letter, comment, slogan of the clan and chat of a race.
  const words = ['Rude', 'Ruder', 'Rudest', 'Rudely', 'Rudeness']
  const seen = async () => {
    const comments = [await witness.ask('get-comments', { id: 'n-uno' }), await witness.ask('get-recent-comments')]
    const clan = await witness.ask('get-only-clan-data', { clan: 'Ruffians' })
    const races = (await witness.ask('get-tournament-result-list', { tournamentId: null, tournamentName: null })).answer
    // The chat of a race is JSON text. Left unparsed, its quotes would be escaped in `texts`, and
    // "Rudeness" would never be found.
    const saidThere = (races as RaceResultRecord[]).map(race => parseList(race.chat_array))
    const texts = JSON.stringify([await rooms(witness), await inboxOf(witness), comments, clan, saidThere])
    // The quotes make it a search for the whole word. Without them "Rude" would be found in
    // "Rudest" or "Rudely" as well.
    return words.filter(word => texts.includes(`"${word}"`))
  }
  await setBanned(store, { name: 'Offender', banned: true })
  expect(await seen()).toEqual([])
  await setBanned(store, { name: 'Offender', banned: false })
  // Also proves that the search can find all five words, without which the empty result during the
  // ban would mean little.
  expect(await seen()).toEqual(words)
})
