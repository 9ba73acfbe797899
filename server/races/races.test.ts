/*
 * Plays whole races over real socket connections against one server that all tests share.
 * openScreen stands in for a player's game, openRoom puts a host and a guest into a locked room,
 * and beginRace starts it and hands back the questions. A test sets up its wait for an event
 * before it sends what brings the event about, since an event that nobody listens for is lost.
 * Time passes mostly by moving the server's clock, which is not set back between tests, and rooms
 * can outlast their test, so every test takes player and room names of its own.
 */
import { after, before, it } from 'node:test'
import { setTimeout as pause } from 'node:timers/promises'
import { expect } from 'expect'
import { io, type Socket } from 'socket.io-client'
import { end, launch } from '../../e2e/launch.mjs'
import { HOUR, MINUTE, now, SECOND } from '../../src/rules/clock'
import type { JoinedRace, RacePlayer, RaceQuestion, RaceResultRecord } from '../../src/rules/contests/raceRecords'
import { originOf, pauseFor } from '../limits'
import { startServer } from '../start'
import { complaintsOf, startTestServer, type TestPlayer, type TestServer, until } from '../testServer'

let server: TestServer
/**
 * Every socket that openScreen opens, so that all are closed before the server stops, even when a
 * test fails halfway.
 */
const sockets: Socket[] = []
before(async () => {
  server = await startTestServer()
})
after(async () => {
  for (const socket of sockets) socket.close()
  await server.stop()
})

type Positions = Record<string, RacePlayer>

/** A race screen without a screen. `hear` waits for the next event of a name that suits. */
async function openScreen(player: TestPlayer, { address = server.address, room = '', enteredAs = '', takesGifts = false } = {}) {
  // The promise resolves before the socket is connected. The caller can therefore still listen for
  // the very first events, and what it emits meanwhile is held back by socket.io until the
  // connection stands.
  const token = await player.token()
  const auth = { id_token: token, course: 'Spanish', room, entrance: enteredAs, takesGifts }
  // The path names the socket.io namespace, so an address has to end in a slash. forceNew gives
  // every screen a connection of its own, as if each were another device.
  const socket = io(`${address}language-dash`, { auth, transports: ['websocket'], forceNew: true })
  sockets.push(socket)
  const hear = <Values extends unknown[]>(event: string, suits: (...values: Values) => unknown = () => true) =>
    new Promise<Values>((tell, fail) => {
      // This limit runs in real time, whatever the server's clock says. Without unref a wait that
      // nobody needs any more would keep the process alive for two minutes.
      const timer = setTimeout(() => fail(new Error(`${player.username} never heard ${event}`)), 2 * MINUTE).unref()
      const listen = (...values: unknown[]) => {
        // An event that doesn't suit is passed over, and the listener stays for the next one.
        if (!suits(...(values as Values))) return
        clearTimeout(timer)
        socket.off(event, listen)
        tell(values as Values)
      }
      socket.on(event, listen)
    })
  const entrance = (name: string, isCreated: 'isCreated' | false) => [player.username, `${player.username}-1`, 'wolf', name, isCreated]
  // The third value is the start of the race. A test that waits for it to be truthy waits until
  // the race has begun.
  const positions = (suits: (players: Positions, start?: number) => unknown) =>
    hear<[Positions, object, number?]>('update-positions', (players, _present, start) => suits(players, start))
  // A refusal resolves to its text instead of rejecting, so tests compare either with a string or
  // with an object. The wait that loses goes on listening, but its late rejection does no harm,
  // because Promise.race has already taken charge of it.
  const joined = () =>
    Promise.race([
      hear<[string, JoinedRace, boolean, string]>('join-success').then(([name, race, isAdmin, admin]) => ({ name, race, isAdmin, admin })),
      hear<[string]>('join-failure').then(([text]) => text),
    ])
  return {
    socket,
    hear,
    positions,
    // The fee is of unknown type so that a test can also send what is no number.
    create(name: string, { players = 2, type = 'all', total = 10, password = '', fee = 0 as unknown } = {}) {
      const answer = joined()
      const settings = [players, type, 'all', 'Spanish', total, true, '🇪🇸', password]
      // The message goes by position: five values of the entrance, eight settings and six nulls
      // put the token in twentieth place, with the fee behind it. join fills the same places, with
      // null for settings that only the one who opens the room chooses.
      socket.emit('join-race', ...entrance(name, 'isCreated'), ...settings, ...Array(6).fill(null), token, fee)
      return answer
    },
    join(name: string, password = '') {
      const answer = joined()
      socket.emit(
        'join-race',
        ...entrance(name, false),
        null,
        null,
        null,
        'Spanish',
        null,
        null,
        '🇫🇷',
        password,
        ...Array(6).fill(null),
        token,
      )
      return answer
    },
    // The value next is the index of the question after the answered one, so the first answer
    // sends 1. The steps are only what the screen claims.
    answer: (isRight: boolean, next: number, steps = 1) => socket.emit(isRight ? 'advance' : 'goBack', steps, next, token),
    send: (event: string, ...values: unknown[]) => socket.emit(event, ...values, token),
  }
}

/** Two players in a room that simulated racers don't enter. */
async function openRoom(name: string, names: [string, string], settings = {}) {
  const players = await Promise.all(names.map(username => server.player(username)))
  const [host, guest] = await Promise.all(players.map(player => openScreen(player)))
  // The password keeps company out, since invite turns away from a locked room. Other settings are
  // spread after it and can replace it. The room has to stand before the guest joins, or he is
  // told that it is not there.
  await host!.create(name, { password: 'owl', ...settings })
  await guest!.join(name, 'owl')
  return { host: host!, guest: guest!, players }
}

async function beginRace(host: Awaited<ReturnType<typeof openScreen>>) {
  const questions = host.hear<[string]>('start-success')
  const started = host.positions((_, start) => start)
  // The name sent along doesn't decide anything: 'whoever' starts the race here, while a guest who
  // sends the host's name is refused in another test.
  host.socket.emit('start-match', 'whoever')
  const list: RaceQuestion[] = JSON.parse((await questions)[0])
  await started
  server.context.clock.advance(5 * SECOND)
  return list
}

it('races: one answer for each question, two steps for a sentence, and a result for both', async () => {
  const { host, guest, players } = await openRoom('4711', ['Ann', 'Berta'])
  const heard = guest.hear<[string]>('start-success')
  const questions = await beginRace(host)
  // With a total of 10 drawRace goes on until it has 2 * 10 + 20 = 40 questions, which are five
  // mixed rounds of eight.
  expect(questions.length).toBeGreaterThan(20)
  // The other one may have tried to open the room as well, and then holds none yet.
  expect(JSON.parse((await heard)[0])).toEqual(questions)
  // Common words, verbs and numbers all have the type 'questions', so the six kinds of a mixed
  // race show as four here.
  expect(new Set(questions.map(([item]) => item!.specialType ?? item!.type))).toEqual(
    new Set(['questions', 'matching', 'sentences', 'grammar']),
  )

  // The seed shuffles each round, so the first question can be of any kind, and the expected
  // position has to follow it.
  const isSentence = questions[0]![0]!.type === 'sentences'
  // Only the first of these three counts, and not with the 9 steps it claims. The second answers
  // the same question again, and the third jumps ahead to 7.
  host.answer(true, 1, 9)
  host.answer(true, 1)
  host.answer(true, 7)
  const [first] = await host.positions(({ Ann }) => Ann!.questionIndex === 1)
  expect(first.Ann).toMatchObject({ position: isSentence ? 2 : 1, correct: 1, lastAnswer: 'correct' })

  // Nobody falls behind the start: a wrong answer at position 0 uses up the question and leaves
  // the position at 0.
  guest.answer(false, 1)
  const [second] = await guest.positions(({ Berta }) => Berta!.incorrect === 1)
  expect(second.Berta).toMatchObject({ position: 0, questionIndex: 1 })

  server.context.clock.advance(2 * MINUTE)
  const finished = host.positions(({ Ann, Berta }) => Ann!.time && Berta!.time)
  // Ann gives ten more right answers, at least eleven steps in all for a goal of 10. Berta answers
  // the whole list wrongly, and whoever runs out of questions before the goal gets the time 9999.
  for (let next = 2; next < 12; next++) host.answer(true, next)
  for (let next = 2; next <= questions.length; next++) guest.answer(false, next)
  const [last] = await finished
  expect(last.Ann!.time).toBeGreaterThan(5)
  expect(last.Berta!.time).toBe(9999)

  // The loser asks here, so the result is shown to be kept for both. The question is repeated
  // until the list is no longer empty.
  const ask = async () =>
    (await players[1]!.ask('get-tournament-result-list', { tournamentId: null, tournamentName: null })).answer as RaceResultRecord[]
  expect(await until(ask, results => results.length > 0)).toMatchObject([
    { name: '4711', first: 'Ann', winner: 'Ann', second: 'Berta', second_time: 9999, grade: 14 },
  ] satisfies Partial<RaceResultRecord>[])
})

it('refuses what a room may not be, and whoever may not enter', async () => {
  const host = await openScreen(await server.player('Carla'))
  // Each entry spoils one setting and leaves the others at their defaults. 'constructor' is there
  // because every plain object has a property of that name, so a bare lookup by type would find
  // something.
  const wrong = [{ fee: 1001 }, { fee: -1 }, { fee: 0.5 }, { fee: '5' }, { players: 11 }, { total: 5 }, { type: 'constructor' }]
  for (const settings of wrong) expect(await host.create('1', settings)).toBe('This room cannot be opened.')
  expect(await host.create('12~Prelim - 3')).toBe('This room cannot be opened.')
  // The refused attempts above have left no room behind, and the name is free for the next line.
  expect(await host.join('1')).toBe('This room is not there any more.')
  expect(await host.create('1', { password: 'owl' })).toMatchObject({ isAdmin: true, admin: 'Carla' })
  const guest = await openScreen(await server.player('Dora'))
  expect(await guest.join('1', 'fox')).toBe('Wrong password.')
  expect(await guest.create('1')).toBe('There is already a room with this name.')
  expect(await guest.join('1', 'owl')).toMatchObject({ isAdmin: false, admin: 'Carla' })
  const refused = guest.hear('start-failure')
  guest.socket.emit('start-match', 'Carla')
  await refused
})

it('puts a room aside that it can not read, and gives its name to a new one', async () => {
  const host = await openScreen(await server.player('Ella'))
  // A room's id is its language and its name, so opening '99' comes upon this row, whose state has
  // none of the fields of a room.
  await server.context.store.query("insert into race_rooms (id, language, state, created) values ('Spanish 99', 'Spanish', '{}', 0)")
  const complaints = await complaintsOf(async () => expect(await host.create('99')).toMatchObject({ isAdmin: true }))
  expect(complaints).toEqual([expect.stringContaining('"Spanish 99" is put aside')])
})

const TOO_MANY = 'Too many tries. Please try again later.'

it('keeps one open room for each player, and not for ever', async () => {
  const paul = await server.player('Paul')
  const [first, second, guest] = [await openScreen(paul), await openScreen(paul), await openScreen(await server.player('Rosa'))]
  await first.create('20')
  await guest.join('20')
  // Both the host's first screen and his guest have to leave when he opens another room.
  const left = [first, guest].map(screen => screen.hear('leave-match'))
  expect(await second.create('21')).toMatchObject({ isAdmin: true })
  await Promise.all(left)
  const rooms = second.hear<[object]>('update-rooms')
  second.send('join-room-sub', 'Spanish')
  // Rooms of earlier tests may still be listed, so only names that begin with 2 are compared.
  expect(Object.keys((await rooms)[0]).filter(name => name.startsWith('2'))).toEqual(['21'])
  const ended = second.hear('leave-match')
  server.context.clock.advance(HOUR + MINUTE)
  await ended
})

it('answers the others while somebody asks for rooms without end', async () => {
  const [flood, calm] = [await openScreen(await server.player('Sara')), await openScreen(await server.player('Tom'))]
  const refused = flood.hear('join-failure', text => text === TOO_MANY)
  // None of these is awaited. A reply doesn't say which request it belongs to, so the first one
  // settles all twenty promises at once.
  for (let name = 100; name < 120; name++) void flood.create(String(name), { total: 100 })
  await refused
  const cut = flood.hear('disconnect')
  // A lone number in place of the long list of values: such messages too must count, until the
  // server cuts the connection.
  for (let name = 0; name < 2000; name++) flood.socket.emit('join-race', name)
  await cut
  expect(await calm.create('22')).toMatchObject({ isAdmin: true })
})

it('lets nobody guess the password of a room', async () => {
  const [host, guest] = [await openScreen(await server.player('Uta')), await openScreen(await server.player('Veit'))]
  await host.create('23', { password: 'owl' })
  const answers: unknown[] = []
  // Tries 0 to 29 are answered as wrong, and the thirty-first is turned away. With 10 seconds
  // after each, 300 seconds lie between the first and the last, so waiting a little between
  // guesses doesn't help.
  for (let time = 0; time < 31; time++) {
    answers.push(await guest.join('23', `guess ${time}`))
    server.context.clock.advance(10 * SECOND)
  }
  expect([answers[0], answers[29], answers[30]]).toEqual(['Wrong password.', 'Wrong password.', TOO_MANY])
  // Once the tries are used up even the right password is refused. Otherwise the answer would
  // still tell a good guess from a bad one.
  expect(await guest.join('23', 'owl')).toBe(TOO_MANY)
})

it('keeps whoever has raced in the results after he has left', async () => {
  // Numbers are worth one step each, so exactly ten right answers reach the goal of 10.
  const { host, guest } = await openRoom('24', ['Wanda', 'Xaver'], { type: 'numbers' })
  await beginRace(host)
  server.context.clock.advance(15 * SECOND)
  const finished = guest.positions(({ Wanda }) => Wanda!.time)
  for (let next = 1; next <= 10; next++) host.answer(true, next)
  const [{ Wanda }] = await finished
  const away = guest.positions(({ Wanda }) => Wanda!.disconnected)
  const over = guest.positions(({ Xaver }) => Xaver!.time)
  for (let next = 1; next <= 10; next++) guest.answer(true, next)
  await over
  host.socket.close()
  await away
  server.context.clock.advance(MINUTE)
  // Only a list that still holds Wanda suits. Had she been dropped with her connection, this wait
  // would end in an error.
  const written = guest.positions(({ Wanda }) => Wanda)
  guest.answer(true, 11)
  expect((await written)[0].Wanda).toMatchObject({ time: Wanda!.time, isPlaying: true })
})

it('leads whoever watches back to his room, and the host to the questions', async () => {
  // With one lane, taken by the host, the guest can only watch.
  const { host, guest, players } = await openRoom('25', ['Yara', 'Zita'], { players: 1 })
  const gone = host.positions(({ Zita }) => Zita?.disconnected)
  guest.socket.close()
  await gone
  // No join message is sent: the room named on connecting is enough to lead him back, still as one
  // who watches.
  const back = await openScreen(players[1]!, { room: '25' })
  await back.positions(({ Zita }) => !Zita!.isPlaying && !Zita!.disconnected)

  // Made into text again, because the server sends the list as JSON text and the checks below
  // compare it whole.
  const questions = JSON.stringify(await beginRace(host))
  host.socket.close()
  const again = await openScreen(players[0]!, { room: '25' })
  expect(await again.hear('start-success')).toEqual([questions])
  const anew = await openScreen(players[0]!)
  const heard = anew.hear('start-success')
  // The race is running, so the host who asks to open the same name gets back into it, with the
  // same questions, instead of into a new room.
  expect(await anew.create('25')).toMatchObject({ isAdmin: true })
  expect(await heard).toEqual([questions])
})

it('lets the host alone swap an observer in, and passes the chat on', async () => {
  const { host, guest } = await openRoom('2', ['Emma', 'Fanny'], { players: 1 })
  guest.send('add-user-to-play', 'Fanny', 'Emma')
  const heard = host.hear<[{ username: string; message: string }[]]>('new-message')
  // The guest signs as Emma, yet the message arrives under Fanny: the sender's name is taken from
  // who he is, not from what he writes.
  guest.send('post-message', 'Emma', 'wolf', 'Hello')
  expect((await heard)[0]).toEqual([{ username: 'Fanny', icon: 'wolf', message: 'Hello' }])
  const swapped = host.positions(({ Fanny }) => Fanny!.isPlaying)
  // The first name goes onto the lane and the second one off it.
  host.send('add-user-to-play', 'Fanny', 'Emma')
  expect((await swapped)[0].Emma!.isPlaying).toBe(false)
})

it('pays the fee back when the room closes without a start, also to whoever has left', async () => {
  const { host, guest, players } = await openRoom('3', ['Gerda', 'Hanna'], { fee: 50 })
  const paid = [host, guest].map(screen => screen.hear('pay-fee-success'))
  const racing = host.positions(({ Gerda, Hanna }) => Gerda!.isPlaying && Hanna!.isPlaying)
  host.socket.emit('pay-fee', 'Gerda')
  guest.socket.emit('pay-fee', 'Hanna')
  await Promise.all([...paid, racing])
  const back = guest.hear<[number]>('pot-obtained')
  const left = guest.hear('leave-match')
  const gone = guest.positions(({ Gerda }) => Gerda!.disconnected)
  host.socket.close()
  // The clock may move only after the server has noticed that Gerda is gone, so that the minute
  // counts as her absence.
  await gone
  server.context.clock.advance(MINUTE)
  expect((await back)[0]).toBe(50)
  await left
  // Gerda has no socket left to hear 'pot-obtained', so her 50 coins wait among her rewards, which
  // arrive as JSON text inside the answer.
  const ask = async () => {
    const { answer } = await players[0]!.ask('get-remote-rewards', { username: 'Gerda' })
    return JSON.parse((answer as { rewards: string }).rewards)
  }
  expect(await until(ask, rewards => rewards.length > 0)).toMatchObject([{ type: 'coins', amount: 50 }])
})

it('gives the pot to the first one across the line', async () => {
  const { host, guest } = await openRoom('4', ['Ida', 'Jana'], { fee: 50, type: 'numbers' })
  for (const screen of [host, guest]) {
    const paid = screen.hear('pay-fee-success')
    screen.socket.emit('pay-fee', 'x')
    await paid
  }
  await beginRace(host)
  server.context.clock.advance(15 * SECOND)
  const pot = guest.hear<[number]>('pot-obtained')
  for (let next = 1; next <= 10; next++) guest.answer(true, next)
  // Two fees of 50 make 100, and the guest can win them as well as the host.
  expect((await pot)[0]).toBe(100)
})

it('keeps what races pay and cost until the game has taken it, whatever the line has lost', async () => {
  const ada = await server.player('Quinta')
  const screen = await openScreen(ada, { takesGifts: true })
  await screen.create('8', { players: 1, password: 'owl', fee: 50, type: 'numbers' })
  // The names in taken are the gifts that the game has already booked. The server may forget
  // those, and hands out the others again.
  const gifts = async (taken: unknown[] = []) => {
    const { answer } = await ada.ask('get-remote-rewards', { taken })
    return JSON.parse((answer as { rewards: string }).rewards) as { gift: string }[]
  }
  const paid = screen.hear<[string]>('pay-fee-success')
  screen.socket.emit('pay-fee', 'x')
  const [fee] = await paid
  // The answer was lost, and the player presses once more.
  const again = screen.hear<[string]>('pay-fee-success')
  screen.socket.emit('pay-fee', 'x')
  // The second press brings the name of the same gift, so a game that books each name once pays
  // only once.
  expect(await again).toEqual([fee])
  expect(await gifts()).toMatchObject([{ action: 'remove', type: 'coins', amount: 50, gift: fee }])

  await beginRace(screen)
  server.context.clock.advance(15 * SECOND)
  const pot = screen.hear<[number, string]>('pot-obtained')
  for (let next = 1; next <= 10; next++) screen.answer(true, next)
  const [amount, name] = await pot
  expect(amount).toBe(50)
  // Asking doesn't use a gift up: the pot comes both times, because only the fee has been
  // confirmed. It is gone when its own name is among the taken.
  for (const _ of ['once', 'again']) expect(await gifts([fee])).toMatchObject([{ action: 'add', type: 'coins', amount: 50, gift: name }])
  expect(await gifts([fee, name])).toEqual([])
})

it('keeps the place of a racer whose connection is lost, and lets a lone player race in company', async () => {
  const player = await server.player('Karla')
  const screen = await openScreen(player)
  const alone = screen.positions(players => Object.keys(players).length === 1)
  await screen.create('5', { players: 3, type: 'verbs' })
  await alone
  const company = screen.positions(players => Object.values(players).filter(({ isPlaying }) => isPlaying).length === 3)
  // Company comes one by one, the first 4 seconds after the room was opened and the second after 4
  // + 5 = 9, so a minute is enough to fill the two free lanes.
  server.context.clock.advance(MINUTE)
  await company
  await beginRace(screen)
  screen.answer(true, 1)
  screen.answer(true, 2)
  // The connection is cut only after both answers have counted. Otherwise the place to be kept
  // would not be certain.
  await screen.positions(({ Karla }) => Karla!.questionIndex === 2)
  screen.socket.close()
  const next = await openScreen(player, { room: '5' })
  const [players] = await next.positions(({ Karla }) => Karla)
  expect(players.Karla).toMatchObject({ position: 2, questionIndex: 2, disconnected: false })
  const others = next.positions(found => Object.values(found).every(({ username, position }) => username === 'Karla' || position > 0))
  // One jump of 20 seconds is enough, since answerInTime catches up on every answer that has
  // fallen due by then.
  server.context.clock.advance(20_000)
  await others
})

it('tells a screen that its player has gone on with the race on another device', async () => {
  const { host, guest, players } = await openRoom('11', ['Pia', 'Resi'])
  // The first two values are null because there is no other room to go to. When a host opens his
  // room anew they carry its name and password.
  const sent = guest.hear<[null, null, string]>('leave-match')
  const other = await openScreen(players[1]!)
  expect(await other.join('11')).toMatchObject({ admin: 'Pia' })
  expect((await sent)[2]).toBe('You have gone on in this race on another device.')
  guest.socket.close()

  // The first device had only lost its line, and has it again.
  const late = await openScreen(players[1]!, { room: '11', enteredAs: 'Resi-0' })
  // The screen came back as 'Resi-0', while the entry that holds the place was made as 'Resi-1'.
  // It is sent away instead of pushing out the newer device.
  expect((await late.hear<[null, null, string]>('leave-match'))[2]).toBe('You have gone on in this race on another device.')
  // The chat takes a message from the other device, which shows that it has kept its place.
  const answered = other.hear('post-message-success')
  other.send('post-message', 'Resi', 'wolf', 'Still here')
  await answered
  const begun = other.positions((_, start) => start)
  host.socket.emit('start-match', 'Pia')
  expect((await begun)[0].Resi).toMatchObject({ isPlaying: true, disconnected: false })
})

it('leads everybody into the room that the host has opened anew, and pays the fees back', async () => {
  const { host, guest, players } = await openRoom('6', ['Lena', 'Maria'], { fee: 50 })
  const paid = host.hear('pay-fee-success')
  host.socket.emit('pay-fee', 'Lena')
  await paid
  host.socket.close()
  const led = guest.hear<[string, string]>('leave-match')
  const again = await openScreen(players[0]!)
  const back = again.hear<[number]>('pot-obtained')
  await again.create('6', { password: 'fox' })
  expect((await back)[0]).toBe(50)
  // Name and password are sent to the guest because the new room has another password, which he
  // could not know.
  expect(await led).toEqual(['6', 'fox'])
  expect(await guest.join('6', 'fox')).toMatchObject({ admin: 'Lena' })
})

it('races together through two servers, and goes on when one ends', { skip: !process.env.DATABASE_URL }, async () => {
  const { settings, clock } = server.context
  // Both servers need the same database and the same time. Earlier tests have moved the first
  // clock on, so the second starts with the same shift.
  const other = await startServer({ ...settings, port: 0, clockShift: clock.now() - now() })
  const [nora, olga] = [await server.player('Nora'), await server.player('Olga')]
  const host = await openScreen(nora, { address: other.address })
  const guest = await openScreen(olga)
  await host.create('7', { password: 'owl', type: 'verbs' })
  expect(await guest.join('7', 'owl')).toMatchObject({ admin: 'Nora' })
  const begun = guest.positions((_, start) => start)
  host.socket.emit('start-match', 'Nora')
  await begun
  // Each server has its own clock, and moving just one would let them drift apart.
  for (const { context } of [server, other]) context.clock.advance(10 * SECOND)
  // Olga answers on one server and Nora hears of it on the other. Two verbs make two steps.
  const ahead = host.positions(({ Olga }) => Olga!.position === 2)
  guest.answer(true, 1)
  guest.answer(true, 2)
  await ahead

  await other.stop()
  const further = guest.positions(({ Olga }) => Olga!.position === 3)
  guest.answer(true, 3)
  // Nora's connection ended with her server, but she stays in the race as disconnected.
  expect((await further)[0].Nora!.disconnected).toBe(true)
})

it('lists the rooms of others in front of those of a crowd, and none with a name that no form lets through', async () => {
  const { store, clock } = server.context
  const [honest, rude, late] = await Promise.all(['Wim7', 'Xaver7', 'Yvo7'].map(async name => openScreen(await server.player(name))))
  await honest!.create('815')
  for (const name of ['You idiot', 'Log in at http://example.org']) expect(await rude!.create(name)).toBe('This room cannot be opened.')
  await pauseFor(store, 'rooms before all', originOf('127.0.0.1'), clock.now(), 100)
  await late!.create('816')
  // Copies the row of 816 into 120 rooms, crowd1 to crowd120, each created a little later and with
  // the same value for behind. The server name 'aside' marks them for the deletion at the end.
  await store.query(
    `insert into race_rooms (id, language, server, entry, state, created, behind)
     select id || n, language, 'aside', replace(entry, '816', 'crowd' || n), state, created + n, behind from race_rooms, generate_series(1, 120) n
     where id = 'Spanish 816'`,
  )
  // There are at least 122 rooms now, but the list stops at 100. Room 815 is older than the whole
  // crowd and would be missing if the newest simply came first.
  const list = honest!.hear<[Record<string, object>]>('update-rooms', rooms => Object.keys(rooms).length === 100)
  honest!.send('join-room-sub', 'Spanish')
  expect(Object.keys((await list)[0])).toContain('815')
  await store.query("delete from race_rooms where server = 'aside'")
})

it('races on for whoever comes back through another server when the first one is killed', { skip: !process.env.DATABASE_URL }, async () => {
  const { settings, clock } = server.context
  // The tests before this one have moved the clock on.
  const killed = await launch({ DATABASE_URL: settings.databaseUrl, CLOCK_SHIFT: String(clock.now() - now()), PORT: '0' })
  const [ute, vera] = [await server.player('Ute'), await server.player('Vera')]
  const host = await openScreen(ute, killed)
  const guest = await openScreen(vera)
  await host.create('26', { password: 'owl', type: 'verbs', total: 20 })
  await guest.join('26', 'owl')
  const begun = host.positions((_, start) => start)
  host.socket.emit('start-match', 'Ute')
  await begun
  // These seconds are real, because the clock of the other process can't be moved from here.
  await pause(2 * SECOND)
  // SIGKILL can't be caught, so the server gets no chance to say goodbye or to save anything at
  // the end.
  await end(killed.server, 'SIGKILL')

  const back = await openScreen(ute, { room: '26' })
  await back.positions(({ Ute }) => Ute && !Ute.disconnected)
  server.context.clock.advance(10 * SECOND)
  for (const [screen, name] of [
    [back, 'Ute'],
    [guest, 'Vera'],
  ] as const) {
    // A verb is worth one step, so position 1 shows that the answer has counted, both for Ute, who
    // changed servers, and for Vera, who stayed.
    const counted = screen.positions(players => players[name]!.position === 1)
    screen.answer(true, 1)
    await counted
  }
})
