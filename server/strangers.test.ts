/*
 * Sends a running test server what careless or ill-meaning callers might send, and checks what it
 * refuses, what it still answers and who has to wait. The tests share one server, with its
 * database, its clock and its counts of tries. So they use player names and forwarded addresses of
 * their own, and each move of the clock holds for the tests after it. Most requests go over HTTP,
 * while some tests reach into the tables or use up a limit directly, to get at once to a state
 * that would take hundreds of requests.
 */
import { after, before, it } from 'node:test'
import { expect } from 'expect'
import { DAY, MINUTE } from '../src/rules/clock'
import { checkPassword } from './identity/logins'
import { pauseFor } from './limits'
import { complaintsOf, startTestServer, type TestPlayer, type TestServer } from './testServer'

let server: TestServer
before(async () => {
  // One proxy stands before it, and names the address that a request comes from.
  await complaintsOf(async () => {
    // The name `ghost` is what the test of reserved names relies on. What the server complains of
    // at its start is caught and dropped.
    server = await startTestServer({ proxies: 1, admins: ['ghost'] })
  })
})
after(() => server.stop())

/**
 * Posts as if from `address`, which the server believes because of `proxies: 1`. Gives the status
 * alone, so it suits tests that ask who is let in and not what is answered.
 */
const from = async (address: string, path: string, body: object) =>
  (
    await fetch(server.address + path, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', 'X-Forwarded-For': address },
      body: JSON.stringify(body),
    })
  ).status

it('ends a token with its session', async () => {
  const ann = await server.player('Ann')
  // One token serves both requests. Fetching a new one after signing out would test the session
  // and not the token that was given out before.
  const id_token = await ann.token()
  const ask = async () => (await server.request('get-languages', { language: 'Spanish', id_token })).status
  expect(await ask()).toBe(200)
  await server.identity('sign-out', { refresh: ann.refresh })
  expect(await ask()).toBe(401)
})

it('keeps the names of administrators, names that sound like theirs, and names that no form lets through, from everybody', async () => {
  // `Ghost` differs from the name in the settings by its capital alone. Each name is tried by a
  // new account, and stands in the compared object so that a failure tells which one got through.
  for (const username of ['Ghost', 'Admin', 'moderator2', 'TheQuillmereTeam', 'Al', 'Ann Marie', '<b>Ann</b>', 'x'.repeat(20)]) {
    const account = await server.account()
    expect({ username, status: (await account.ask('new-user', { username })).status }).toEqual({ username, status: 401 })
  }
})

it('shows the profile of a player whose game sends nonsense', async () => {
  const eve = await server.player('Eve')
  // Turning this object into a text or a number throws, since neither of its two methods can be
  // called. It is still valid JSON, so it arrives as it is.
  const nonsense = { toString: 1, valueOf: 1 }
  await eve.ask('update-user', {
    stored_data: '{}',
    lastDataUpload: 0,
    xp: nonsense,
    grade: nonsense,
    titles: nonsense,
    curBeast: nonsense,
  })
  expect(await eve.ask('get-user-profile', { username: 'Eve' })).toMatchObject({ status: 200, answer: { username: 'Eve', xp: 0 } })
  // Objects 50,000 deep, put together as text so that nothing here has to walk through them:
  // 250,000 characters to open, one digit, 50,000 to close.
  const deep = `${'{"a":'.repeat(50_000)}1${'}'.repeat(50_000)}`
  const body = `{"id_token":"${await eve.token()}","language":"Spanish","stored_data":"{}","lastDataUpload":0,"curBeast":${deep}}`
  const headers = { 'Content-Type': 'application/json' }
  expect((await fetch(`${server.address}api/quillmere/update-user`, { method: 'POST', headers, body })).status).toBe(400)
})

it('shows every table, and nothing long in it, whatever some games have sent', async () => {
  const long = 'x'.repeat(9_000)
  // Each beast is wrong in another way: a number for a name, a long text in a known field, in an
  // unknown one, and in an object inside.
  const beasts = { mia: { name: 5, img: 'wolf', level: long }, max: { name: long, img: 'wolf', notes: long, spirit: { name: long } } }
  for (const player of await server.known('mia', 'max')) {
    const curBeast = beasts[player.username as keyof typeof beasts]
    const summary = { grade: long, grade_number: 14, questionsAnsweredCorrectly: 9e6, curBeast }
    await player.ask('update-user', { stored_data: '{}', lastDataUpload: 0, ...summary })
    await player.ask('join-arena')
    await player.ask('get-arena-defenses', { evenArena: false, dataToUpdate: { curBeast, xp: 9 } })
  }
  const { store, clock } = server.context
  // Written straight into the table, so that the list of class 3 has both players as well as the
  // list of all.
  await store.query(
    "insert into class_members (player, language, class, joined) select key, 'Spanish', '3', 0 from players where key in ('mia', 'max')",
  )
  const ann = await server.player('Una')
  const check = async () => {
    const students = ['all', '3'].map(async scope => (await fetch(`${server.address}api/quillmere/get-users/${scope}/Spanish`)).json())
    const others = [ann.ask('get-class-competition-totals', { className: '3' }), ann.ask('get-arena-rankings')]
    for (const table of await Promise.all([...students, ...others])) {
      const text = JSON.stringify(table)
      // Both players must still be listed, so leaving out a broken row doesn't pass. Of the 9,000
      // letters fewer than 300 may stand in a row, which leaves room for a shortened text.
      expect([text.includes('"mia"'), text.includes('"max"'), text.includes('x'.repeat(300))]).toEqual([true, true, false])
    }
  }
  await check()
  // Older servers kept them as they came.
  for (const [name, curBeast] of Object.entries(beasts)) {
    // This goes past whatever an upload checks, so the second look tests the reading alone. The
    // merge replaces these three fields of the summary and keeps the others.
    await store.query('update games set summary = summary || $1 where player = $2', [
      JSON.stringify({ curBeast, xp: { a: 1 }, grade: long }),
      name,
    ])
    await store.query('update arena_players set snapshot = $1 where player = $2', [JSON.stringify({ curBeast, xp: 9 }), name])
  }
  clock.advance(MINUTE)
  await check()
})

it('makes whoever types wrong passwords wait, and not the owner', async () => {
  const fay = await server.player('Fay')
  await server.identity('create-email-account', { refresh: fay.refresh, email: 'fay@example.org', password: 'correct horse' })
  const logIn = (address: string, password: string) => from(address, 'api/quillmere/get-user-with-login', { username: 'Fay', password })
  // Three guesses are judged and the fourth is turned away. The right password then works from
  // another address, so the wait doesn't lie on the account as a whole.
  for (const status of [401, 401, 401, 429]) expect(await logIn('203.0.113.5', 'guess')).toBe(status)
  expect(await logIn('198.51.100.7', 'correct horse')).toBe(200)
})

it('lets a known device in, and tells others the true time, when a whole school is locked out', async () => {
  const school = '203.0.113.77'
  const tess = await server.player('Tess')
  const login = { email: 'tess@example.org', password: 'correct horse' }
  await server.identity('create-email-account', { refresh: tess.refresh, ...login })
  const { device } = await server.identity<{ device: string }>('token', { refresh: tess.refresh })
  const enter = (fields: object) => from(school, 'api/quillmere/get-user-with-login', { username: 'Tess', ...fields })
  const { store, clock } = server.context
  // Right passwords count for nothing, so a whole school may log in at once.
  for (let time = 0; time < 5; time++) expect(await enter({ password: login.password })).toBe(200)
  // Uses up 600 tries of the address in one call, which itself needs no wait. From then on even
  // the right password gets 429 there.
  expect(await pauseFor(store, 'passwords', school, clock.now(), 600)).toBe(0)
  expect(await enter({ password: login.password })).toBe(429)
  // One wrong password more each six seconds: nobody is locked out for longer.
  expect(await pauseFor(store, 'passwords', school, clock.now(), 0)).toBeLessThanOrEqual(6)
  // One known device among those named is enough, though the address is still locked out.
  expect(await enter({ password: login.password, devices: ['another', device] })).toBe(200)
  // A known device gets round the wait of its address, but not round a limit on guesses: after
  // three wrong ones it has to wait too.
  for (const status of [401, 401, 401, 429]) expect(await enter({ password: 'guess', devices: [device] })).toBe(status)
})

it('lets others log in while somebody sets passwords without end', async () => {
  const [eve, gus] = [await server.account(), await server.player('Gus')]
  const login = { email: 'gus@example.org', password: 'correct horse' }
  await server.identity('create-email-account', { refresh: gus.refresh, ...login })
  await server.identity('create-email-account', { refresh: eve.refresh, email: 'eve@example.org', password: 'first one' })
  const set = () => server.identity('set-password', { refresh: eve.refresh, password: 'next one' })
  // Not awaited yet: the hundred requests must still be under way when Gus signs in.
  const setting = Promise.all(Array.from({ length: 100 }, set))
  expect(await server.identity('sign-in', login)).toHaveProperty('refresh')
  // `identity` gives the answer without its status and doesn't throw when refused, so a refusal is
  // known by its code. At least one is needed, or the line was never full and the test shows
  // nothing.
  expect((await setting).filter(answer => (answer as { code?: string }).code === 'auth/too-many-requests').length).toBeGreaterThan(0)
})

it('counts no try that was never judged', async () => {
  const place = { ...server.context, origin: '203.0.113.80' }
  // A refusal is thrown, and becomes its status here: 401 for a judged guess, 429 for one turned
  // away.
  const guess = (name: string) => checkPassword(place, { name, typed: 'guess' }).catch(({ status }) => status)
  // Of one name three are judged and three wait; the line takes no more of it.
  const { store } = server.context
  // Begins the count at -50, so that fifty guesses can't reach the limit on wrong passwords. Any
  // 429 then comes from the crowd at the line.
  await store.query("insert into refused_logins values ('crowded 203.0.113.80', -50, $1)", [server.context.clock.now() + MINUTE])
  const answers = await Promise.all(Array.from({ length: 50 }, () => guess('crowded')))
  const judged = answers.filter(answer => answer !== 429).length
  expect(judged).toBeLessThan(50)
  // Each judged guess adds one to -50, and one turned away adds nothing. With six judged the count
  // is -44.
  expect(await store.query("select count from refused_logins where tried like 'crowded%'")).toEqual([{ count: judged - 50 }])
})

it('keeps a school playing where somebody fills all that its address may add', async () => {
  const school = '203.0.113.78'
  const known = await server.player('Known')
  server.context.clock.advance(DAY)
  const [pupil, newcomer] = [await server.player('Pupil'), await server.player('Newcomer')]
  // The token is fetched without the forwarded address, so just the upload itself comes from the
  // school.
  const upload = async ({ token }: TestPlayer, length: number) =>
    from(school, 'api/quillmere/update-user', {
      id_token: await token(),
      language: 'Spanish',
      lastDataUpload: 9e15,
      stored_data: JSON.stringify({ notes: 'x'.repeat(length) }),
    })
  expect(await upload(pupil, 600_000)).toBe(200)
  const { store, clock } = server.context
  // Uses up what the address may add. The pupil's first 600,000 letters had to be stored before
  // this, since they are more than a newcomer may add afterwards.
  expect(await pauseFor(store, 'growth', school, clock.now(), 2_000_000_000)).toBe(0)
  // A newcomer adds what a first day brings, and who has played before twice as much. What doesn't grow is free.
  const sent: [TestPlayer, length: number, status: number][] = [
    [newcomer, 600_000, 429],
    [newcomer, 300_000, 200],
    [known, 600_000, 200],
    [pupil, 600_000, 200],
    [pupil, 590_000, 200],
  ]
  // One after another, because each upload is measured against what is stored. The newcomer's
  // refused 600,000 must leave nothing behind for the 300,000 to pass, and the pupil's last two
  // are no longer than what he has.
  for (const [player, length, status] of sent)
    expect([player.username, length, await upload(player, length)]).toEqual([player.username, length, status])
})

it('refuses a new password that comes with nonsense', async () => {
  const ask = (query: string, body?: string) =>
    fetch(`${server.address}identity/reset?${query}`, { method: 'POST', headers: body ? { 'Content-Type': 'application/json' } : {}, body })
  expect((await ask('secret=a')).status).toBe(400)
  expect((await ask('secret=a&secret=b', '{"password":"long enough"}')).status).toBe(400)
  // An object with a `length` of 9 would pass for a long enough password if nothing but its length
  // were compared.
  expect((await ask('secret=a', '{"password":{"length":9}}')).status).toBe(400)
})

it('writes a few mails to one address, whoever asks for them', async () => {
  const ask = (place: number) => from(`203.0.113.${place}`, 'identity/send-reset-mail', { email: 'fay@example.org' })
  // Eight different addresses ask at the same moment, so the limit has to hang on the mail
  // address, and has to hold for requests that overlap.
  const answers = await Promise.all(Array.from({ length: 8 }, (_, place) => ask(place)))
  expect(answers.filter(status => status === 200)).toHaveLength(5)
})
