/*
 * Plays devices against a started test server and checks who owns a name, which copy of a game
 * survives, and what an account may still do once it is banned or deleted. Most steps hand the
 * upload_date of one answer to the next request, which is how the server tells a device that is up
 * to date from one that is behind. All tests share one server with its database and clock: names
 * stay taken, advanced time stays advanced, and one test relies on a name that an earlier one
 * took. A new test therefore needs a new name.
 */
import { after, before, it } from 'node:test'
import { expect } from 'expect'
import { DAY, endOfDay } from '../../src/rules/clock'
import type { ParentalControls } from '../../src/rules/social/parentalControls'
import { startTestServer, type TestServer } from '../testServer'

let server: TestServer
before(async () => {
  server = await startTestServer()
})
after(() => server.stop())

/**
 * A lastDataUpload of 0 stands for a device that has no copy from the server yet. What is in more
 * comes last, so it can replace the grade too.
 */
const upload = (lastDataUpload: number, stored_data: string, more: object = {}) => ({ lastDataUpload, stored_data, grade: 2, ...more })

it('gives a name to one account, in every letter case, and answers a repeated creation like the first', async () => {
  const ann = await server.player('Ann')
  expect(await ann.ask('new-user', { username: 'ANN' })).toEqual({ status: 200, answer: true })
  expect(await ann.ask('new-user', { username: 'Ann', language: 'French' })).toEqual({ status: 200, answer: true })
  await ann.ask('update-user', upload(0, '{"coins":1}'))
  // Ann has uploaded a game by now, so this account can't move to another name; Hal below, who has
  // not, can.
  expect(await ann.ask('new-user', { username: 'Bea' })).toEqual({ status: 401, answer: undefined })
  const other = await server.account()
  expect((await other.ask('new-user', { username: 'ann' })).status).toBe(401)
  expect((await server.request('does-user-exist', { language: 'Spanish', username: 'aNN' })).answer).toBe(true)
  // A name that every plain JavaScript object inherits must not pass for a player.
  expect((await server.request('does-user-exist', { language: 'Spanish', username: '__proto__' })).answer).toBe(false)
  // A course with nothing but zeros is listed when the request comes from that course, but not
  // when it comes from Spanish, the course that is sent unless a test names another.
  await ann.ask('new-user', { username: 'Ann', language: 'German', grade: 0, xp: 0, beasts: 0 })
  expect((await ann.ask('get-languages', { language: 'German' })).answer).toMatchObject({ german: true })
  const { answer } = await ann.ask('get-languages')
  expect(answer).toMatchObject({ spanish: true, french: true })
  // Taken by mistake.
  expect(answer).not.toHaveProperty('german')
  // Another device may be playing it.
  expect((await ann.ask('get-languages', { language: 'German' })).answer).toMatchObject({ german: true })
})

it('keeps the newest game and hands it to a device that holds an older one', async () => {
  const player = await server.player('Cora')
  const first = (await player.ask('update-user', upload(0, '{"coins":1}'))).answer as { success: boolean; upload_date: number }
  expect(first.success).toBe(true)

  const second = (await player.ask('update-user', upload(first.upload_date, '{"coins":2}'))).answer as { upload_date: number }
  expect(second.upload_date).toBeGreaterThan(first.upload_date)
  // This device still names the first date although the second copy has replaced it, so it gets
  // the newer game back and its own coins are not kept.
  const refused = await player.ask('update-user', upload(first.upload_date, '{"coins":0}'))
  expect(refused.answer).toEqual({
    upload_date: second.upload_date,
    userData: [{ username: 'Cora', language: 'Spanish', upload_date: second.upload_date, stored_data: '{"coins":2}' }],
  })

  await player.ask('update-user', upload(second.upload_date, '', { grade: 3 }))
  const held = { stored_data: '{"coins":2}', upload_date: second.upload_date }
  expect((await player.ask('get-user-data')).answer).toMatchObject([held])
  // The first is cut off, while the other two are valid JSON but no object with the fields of a
  // game. All must be refused before they replace the copy.
  for (const unreadable of ['{"coins":', 'null', '[]']) {
    expect((await player.ask('update-user', upload(second.upload_date, unreadable))).status).toBe(400)
  }
  // Without a known date an upload still wins if it comes from a log-in: the game with 9 coins
  // replaces the one with 2.
  await player.ask('update-user', upload(0, '{"coins":9}', { isLogin: 'loggingIn' }))
  expect((await player.ask('get-user-data')).answer).toMatchObject([{ stored_data: '{"coins":9}' }])

  // Whoever leaves while an upload is under way names the copies of which nothing was heard.
  const leave = (unansweredUploads: number[]) => player.ask('update-user', upload(second.upload_date, '{"coins":2}', { unansweredUploads }))
  // The currentDate inside the copy is what unansweredUploads is compared with. The device has
  // missed the answer to this upload, so its date is out of date: naming only 60 doesn't cover the
  // kept copy of 70 and brings that one back, while 60 and 70 together prove that the copy is its
  // own.
  const own = (await player.ask('update-user', upload(0, '{"coins":7,"currentDate":70}', { isLogin: 'loggingIn' }))).answer as typeof second
  expect((await leave([60])).answer).toMatchObject({ upload_date: own.upload_date, userData: [{}] })
  expect((await leave([60, 70])).answer).toMatchObject({ success: true })
})

it('leaves a copy as it is when nothing was played since, and completes it for a page that is closed, but no other copy', async () => {
  const player = await server.player('Lou')
  const held = async () => ((await player.ask('get-user-data')).answer as { upload_date: number; stored_data: string }[])[0]!
  const wordData = { gato: { correct: 1 }, perro: { correct: 1 } }
  const copy = { coins: 1, arenaRank: 3, wordData, currentDate: 70 }
  await player.ask('update-user', upload(0, JSON.stringify(copy), { mark: 'a' }))
  const first = await held()
  // The text differs from the kept copy, but the mark is the same, and that alone says that
  // nothing was played. The old date comes back and the stored text stays whole.
  const opened = upload(first.upload_date, '{"coins":1,"currentDate":80}', { mark: 'a' })
  expect((await player.ask('update-user', opened)).answer).toEqual({ success: true, upload_date: first.upload_date })
  expect(await held()).toEqual(first)

  // Who looks into another course and comes back finds this one at the next log-in.
  await player.ask('new-user', { username: 'Lou', language: 'French' })
  await player.ask('update-user', { ...upload(0, '{"coins":9}', { mark: 'f' }), language: 'French' })
  const last = async () => ((await player.ask('get-user-data', { language: null })).answer as { language: string }[])[0]!.language
  const atFirst = await last()
  // Without this step the Spanish course could be opened in the same millisecond in which the
  // French one was uploaded, and which of them was last would be left to chance.
  server.context.clock.advance(1000)
  await player.ask('update-user', opened)
  // Opening a course again makes it the last one although its copy and its upload_date stay as
  // they were, so the time of opening has to be kept apart from them.
  expect([atFirst, await last(), await held()]).toEqual(['French', 'Spanish', first])

  const items = { gato: { correct: 2 } }
  // Somebody logs in elsewhere, and while the course is on its way the game goes on here.
  const late = upload(first.upload_date - 1, '{"coins":1}', { mark: 'old', isLogin: 'loggingIn' })
  // A log-in wins with a date of 0, as above, but not with an older date that is known: here the
  // kept copy is newer by one and is handed back.
  expect((await player.ask('update-user', late)).answer).toMatchObject({ upload_date: first.upload_date, userData: [first] })
  expect(await held()).toEqual(first)

  // Only changed words are in items, while count is how many words there must be after joining.
  // The kept copy has gato and perro, and gato is merely changed, so 2 fits and 3 shows that the
  // two don't belong together.
  const newsOf = (count: number) =>
    JSON.stringify({ game: { coins: 2, currentDate: 90 }, answered: { wordData: { items, count }, letterData: { items: {}, count: 0 } } })
  const say = (lastDataUpload: number, more: object) => player.ask('complete-user', { lastDataUpload, news: newsOf(2), ...more })
  expect((await say(first.upload_date, { mark: 'b', news: newsOf(3) })).status).toBe(409)
  expect((await say(first.upload_date, { mark: 'b' })).answer).toMatchObject({ success: true })
  const second = await held()
  // The fields of game replace the old ones as a whole, so arenaRank is gone because the news
  // doesn't have it. Words are joined one by one instead: perro stays from the old copy and gato
  // takes its new value.
  const whole = { coins: 2, currentDate: 90, wordData: { ...wordData, gato: { correct: 2 } }, letterData: {} }
  expect(JSON.parse(second.stored_data)).toEqual(whole)

  // It doesn't go on from this copy, unless the copy is one that the same device has sent.
  expect((await say(first.upload_date, { mark: 'c', unansweredUploads: [60] })).status).toBe(409)
  expect(await held()).toEqual(second)
  // The date is still that of the first copy, but the kept one has 90 as its currentDate, which is
  // in the list now. That is enough to go on from it.
  expect((await say(first.upload_date, { mark: 'c', unansweredUploads: [60, 90] })).answer).toMatchObject({ success: true })
  expect((await player.ask('complete-user', { lastDataUpload: 9e15, news: '{"game":' })).status).toBe(400)
})

it('takes the last words of a page whose upload was still on its way', async () => {
  const player = await server.player('Uma')
  const wordData = { gato: { correct: 1 } }
  // No word has changed, so items is empty, yet count is 1 because the kept copy holds gato.
  // Leaving out letterData altogether is allowed as well.
  const news = JSON.stringify({ game: { coins: 9, currentDate: 2 }, answered: { wordData: { items: {}, count: 1 } } })
  let { upload_date } = (await player.ask('update-user', upload(0, JSON.stringify({ wordData, currentDate: 0 }), { mark: 'start' })))
    .answer as {
    upload_date: number
  }
  // Either request may reach the database first, so several rounds give both orders a chance to
  // occur.
  for (let round = 0; round < 8; round++) {
    const underWay = JSON.stringify({ coins: round, wordData, currentDate: 1 })
    // The last words name the upload under way by its currentDate of 1, so they fit whether the
    // kept copy is still the old one or already that upload. Each request has its own mark, or it
    // could be taken for one in which nothing was played.
    const [last] = await Promise.all([
      player.ask('complete-user', { lastDataUpload: upload_date, unansweredUploads: [1], news, mark: `${round} last` }),
      player.ask('update-user', upload(upload_date, underWay, { mark: `${round} under way` })),
    ])
    expect(last.answer).toMatchObject({ success: true })
    const [{ stored_data, upload_date: date }] = (await player.ask('get-user-data')).answer as [
      { stored_data: string; upload_date: number },
    ]
    // The outcome is the same in both orders: coins is 9 and never the number of the round, so an
    // upload that arrives late must not undo the last words.
    expect(JSON.parse(stored_data)).toEqual({ coins: 9, currentDate: 2, wordData })
    // Each round starts from the copy that the one before has left; with an older date the next
    // upload would be refused.
    upload_date = date
  }
})

it('counts the days on which somebody came to any device, and none that are still to come', async () => {
  const player = await server.player('Ria')
  const today = endOfDay(server.context.clock.now())
  const come = async (dailyLogin: number, dailyLoginStreak: number, language = 'Spanish') => {
    const { answer } = await player.ask('get-remote-rewards', { language, dailyLogin, dailyLoginStreak })
    return (answer as { logins: object }).logins
  }
  // The first device came yesterday, on its 88th day in a row. The second comes today and knows of
  // one day only, in another course, and the two join to 88 + 1 = 89.
  await come(today - DAY, 88)
  const joined = { dailyLogin: today, dailyLoginStreak: 89 }
  expect(await come(today, 1, 'French')).toEqual(joined)
  // A day after the end of today is ignored, and the kept streak comes back unchanged. A day long
  // past, as in the next line, doesn't shorten the streak either.
  expect(await come(today + 400 * DAY, 90)).toEqual(joined)
  expect(await come(today - 9 * DAY, 3)).toEqual(joined)
  // A request that tells of no days gets no logins in its answer.
  expect((await player.ask('get-remote-rewards')).answer).not.toHaveProperty('logins')
})

it('lets a player who has never played choose another name', async () => {
  const player = await server.player('Hal')
  // Ann was taken in the first test. The refusal must leave Hal as he is, which the next request
  // shows, and only the successful change frees the old name.
  expect((await player.ask('new-user', { username: 'Ann' })).status).toBe(401)
  expect((await player.ask('get-languages')).status).toBe(200)
  expect((await player.ask('new-user', { username: 'Hank' })).status).toBe(200)
  expect((await server.request('does-user-exist', { username: 'Hal' })).answer).toBe(false)
})

it('shuts a banned player out, who only hears of the ban and may leave', async () => {
  const player = await server.player('Moe')
  // The ban is written straight into the table, where the key is the name in lower case.
  await server.context.store.query("update players set banned = true where key = 'moe'")
  expect((await player.ask('get-remote-rewards')).answer).toMatchObject({ banned: true })
  expect((await player.ask('update-user', upload(0, '{}'))).status).toBe(403)
  // Moe has never played and could otherwise change his name as Hal does, so the ban has to be
  // checked before that.
  expect((await player.ask('new-user', { username: 'Moe the Second' })).status).toBe(403)
  await server.identity('create-email-account', { refresh: player.refresh, email: 'moe@example.org', password: 'correct horse' })
  const logIn = async (password: string) => (await server.request('get-user-with-login', { username: 'moe', password })).status
  // Only the right password reveals the ban; a wrong one gets the same 401 as for any other
  // player.
  expect([await logIn('correct horse'), await logIn('wrong')]).toEqual([403, 401])
  expect((await player.ask('delete-user')).answer).toBe(true)
})

it('keeps a game with a name that was cut in the middle of a character', async () => {
  const player = await server.player('Nia')
  // The name holds a backslash, the six characters of an escape written out as text, a real NUL
  // and the first half of the wolf's surrogate pair. PostgreSQL's jsonb takes neither of the last
  // two, so each becomes U+FFFD, while the written-out escape must survive untouched.
  const curBeast = { name: `Rex \\ \\u0000 \0${'🐺'.charAt(0)}`, level: 3 }
  expect((await player.ask('update-user', upload(0, JSON.stringify({ curBeast }), { curBeast }))).answer).toMatchObject({ success: true })
  const { answer } = await player.ask('get-user-profile', { username: 'Nia' })
  expect(JSON.parse((answer as { beast: string }).beast)).toEqual({ name: 'Rex \\ \\u0000 \ufffd\ufffd', level: 3 })
})

it('refuses whoever claims to be somebody else', async () => {
  const victim = await server.player('Dora')
  await victim.ask('update-user', upload(0, '{"coins":5}'))
  const thief = await server.player('Eve')
  // The username comes after the spread and so replaces any other, while the token is still that
  // of Eve.
  const stolen = { ...upload(0, '{"coins":0}'), username: 'Dora', isLogin: 'loggingIn' }
  expect((await thief.ask('update-user', stolen)).status).toBe(403)
  expect((await thief.ask('delete-user', { username: 'Dora' })).status).toBe(403)
  expect((await victim.ask('get-user-data', { username: 'DORA' })).answer).toMatchObject([{ stored_data: '{"coins":5}' }])
  // The refused deletion must not have hit the account that asked for it either.
  expect((await server.request('does-user-exist', { username: 'Eve' })).answer).toBe(true)
})

it('removes a player with the account, and frees the name', async () => {
  const player = await server.player('Ida')
  // The token is fetched before the deletion and used for all that follows, as a device would that
  // hasn't heard of it yet.
  const id_token = await player.token()
  const ask = (name: string, body = {}) => server.request(name, { language: 'Spanish', ...body, id_token })
  expect((await ask('delete-user', { username: 'Ida' })).answer).toBe(true)
  // Deleting again answers like the first time, so a device that missed the answer can simply
  // repeat the request.
  expect((await ask('delete-user', { username: 'Ida' })).answer).toBe(true)
  expect((await ask('update-user', upload(0, '{"coins":1}'))).status).toBe(403)
  // The name is free, but not for this token: its account is gone, and a valid signature alone
  // must not bring the player back.
  expect((await ask('new-user', { username: 'Ida' })).status).toBe(401)
  // The game that still plays there must not join again by itself.
  expect(await server.identity('token', { refresh: player.refresh })).toEqual({ code: 'auth/user-disabled' })
  expect((await server.request('does-user-exist', { username: 'Ida' })).answer).toBe(false)
})

it('logs in by name with the password of the account, and pauses after three refusals', async () => {
  const player = await server.player('Fay')
  await player.ask('update-user', upload(0, '{"coins":7}'))
  await server.identity('create-email-account', { refresh: player.refresh, email: 'Fay@example.org', password: 'correct horse' })
  const logIn = (password: string) => server.request('get-user-with-login', { username: 'fay', password })
  expect((await logIn('correct horse')).answer).toMatchObject([{ username: 'Fay', email: 'fay@example.org', stored_data: '{"coins":7}' }])
  // The refusals come at 0, 1 and 2 seconds, and the clock then stands at 3. From here on even the
  // right password gets 429.
  for (const _ of [1, 2, 3]) {
    expect((await logIn('wrong')).status).toBe(401)
    server.context.clock.advance(1_000)
  }
  expect((await logIn('correct horse')).status).toBe(429)
  // The pause began with the first of them, as it does in the game.
  server.context.clock.advance(27_000)
  // The clock is at 3 + 27 = 30 seconds after the first refusal, but only 28 after the third, so a
  // pause of 30 seconds counted from the last would still hold.
  expect((await logIn('correct horse')).status).toBe(200)
  // Attempts at the same moment must be counted one after another: if each read the count before
  // the others had raised it, more than three of the eight would get to try a password.
  const atOnce = await Promise.all(Array.from({ length: 8 }, () => logIn('wrong')))
  expect(atOnce.filter(({ status }) => status === 401)).toHaveLength(3)
})

it('keeps for all courses what a parent has shut, until the password opens it', async () => {
  const player = await server.player('Kim')
  await player.ask('new-user', { username: 'Kim', language: 'French' })
  const now = server.context.clock.now()
  const decide = async (language: string, showChat: boolean, parentalControlsChanged: number, parentalControlsPassword?: string) => {
    const controls = { showChat, showPrivateMessages: true, parentalControlsChanged, parentalControlsPassword }
    return (await player.ask('keep-parental-controls', { language, ...controls })).answer as ParentalControls
  }
  // The device's clock is a day ahead. The server must not keep that time, or decisions made with
  // a correct clock would look older for a whole day.
  const { parentalControlsChanged } = await decide('Spanish', false, now + DAY, 'lock')
  expect(parentalControlsChanged).toBeLessThan(now + DAY)
  // Without the password the later decision changes nothing, and the answer shows what holds,
  // though it was decided in another course.
  expect(await decide('French', true, now + DAY)).toMatchObject({ showChat: false, parentalControlsPassword: 'lock' })
  // The game's own text says that the chat is open, but what the parent has decided is kept with
  // the player and comes back beside the game.
  await player.ask('update-user', { ...upload(0, '{"showChat":true}'), language: 'French' })
  const [row] = (await player.ask('get-user-data', { language: 'French' })).answer as [object]
  expect(row).toMatchObject({ parentalControls: { showChat: false, parentalControlsPassword: 'lock' } })
  server.context.clock.advance(DAY)
  expect(await decide('French', true, now + 2 * DAY, 'lock')).toMatchObject({ showChat: true })
})
