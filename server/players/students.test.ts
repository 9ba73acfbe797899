/*
 * Checks the tables of students and the places that profiles give, through the running server.
 * Uploads fill the tables; the results are read once from the public address and once from a
 * player's own profile, which have to agree. The server and its clock are shared, so the last
 * test, which moves the clock by weeks, affects whatever would run after it.
 */
import { after, before, it } from 'node:test'
import { expect } from 'expect'
import { DAY } from '../../src/rules/clock'
import type { ClassCompetitionTotals } from '../../src/rules/contests/classRecords'
import type { ProfileRecord, RankingRow } from '../../src/rules/contests/rankingRecords'
import { startTestServer, type TestPlayer, type TestServer } from '../testServer'
import { setBanned } from './banning'

let server: TestServer
before(async () => {
  server = await startTestServer()
})
after(() => server.stop())

/**
 * A scope is "all" or the name of a class. A refused request gives no rows, so its status has to
 * be looked at to tell it from an empty class.
 */
const read = async (scope: string, language = 'Spanish') => {
  const response = await fetch(`${server.address}api/quillmere/get-users/${scope}/${language}`)
  return { status: response.status, rows: response.ok ? ((await response.json()) as RankingRow[]) : [] }
}
/**
 * Sends the grade in both forms: 11 goes as "L3" to be shown and as the number 11 to be ordered
 * by.
 */
const upload = (player: TestPlayer, grade: number, correct: number) =>
  player.ask('update-user', {
    lastDataUpload: 0,
    isLogin: 'loggingIn',
    stored_data: '{"coins":1}',
    xp: correct,
    beasts: 3,
    grade: grade > 8 ? `L${grade - 8}` : grade,
    grade_number: grade,
    questionsAnsweredCorrectly: correct,
    curBeast: { img: 'whitetiger', name: 'Grown White Tiger', level: 12 },
  })
/**
 * Players ask for themselves here, so a rank is the one they would see in their own profile.
 */
const profile = async (player: TestPlayer) => (await player.ask('get-user-profile', { username: player.username })).answer as ProfileRecord

it('orders the best hundred by grade, then by right answers', async () => {
  const [ann, bea, cid] = await server.known('Ann', 'Bea', 'Cid')
  await upload(ann!, 500, 70_000)
  await upload(bea!, 500, 90_000)
  await upload(cid!, 0, 2)
  const { rows } = await read('all')
  // Three have uploaded, yet the table is full: simulated players fill the other places.
  expect(rows).toHaveLength(100)
  // Both have grade 500, so 90,000 right answers put Bea before Ann. The grade is shown as L492,
  // which is 500 less 8.
  expect(rows.slice(0, 2)).toMatchObject([
    { username: 'Bea', grade: 'L492', xp: 90_000, current_beast: 'Grown Whitetiger', current_beast_level: 12 },
    { username: 'Ann', questions_answered_correctly: 70_000 },
  ])
  expect(rows.some(({ username }) => username === 'Cid')).toBe(false)
  // Cid has no rank rather than one beyond a hundred.
  expect(await Promise.all([ann!, cid!].map(async player => (await profile(player)).global_rank))).toEqual([2, undefined])
  // An unknown course is refused with 404, an unknown class is just empty.
  expect([(await read('all', 'Klingon')).status, (await read('nobody%20here')).rows]).toEqual([404, []])
})

it('lists every member of a class, and gives the places in it, but none to who is banned', async () => {
  const [dan, eve, fay] = await Promise.all(['Dan', 'Eve', 'Fay'].map(name => server.player(name)))
  const group = { password: 'aullido', type: 'basic', students_max: 100, expiration: 9e12 }
  expect((await dan!.ask('create-class', { ...group, name: 'LosLobos' })).answer).toBe(true)
  // Joined in small letters and read in capitals below, it is still the one class, shown as
  // "LosLobos".
  for (const player of [eve!, fay!]) await player.ask('join-class', { className: 'loslobos', password: 'aullido' })
  await upload(dan!, 3, 100)
  await upload(eve!, 4, 40)
  await upload(fay!, 5, 29)
  const { rows } = await read('LOSLOBOS')
  expect(rows.map(row => [row.username, row.class]).sort()).toEqual(['Dan', 'Eve', 'Fay'].map(name => [name, 'LosLobos']))
  // Eve's grade 4 beats Dan's 3 in spite of fewer right answers. Fay has the highest grade, but
  // her 29 answers are one short of the minimum; the list above shows her all the same.
  expect(await Promise.all([dan!, eve!, fay!].map(async player => (await profile(player)).class_rank))).toEqual([2, 1, undefined])

  const totals = { shouldDoWeekly: false, correct: 0, incorrect: 0, shouldDoClass: true, dailyTotal: 5, weeklyTotal: 5 }
  await eve!.ask('submit-total-correct', totals)
  await setBanned(server.context.store, { name: 'Eve', banned: true })
  const { dailyWeekly } = (await dan!.ask('get-class-competition-totals')).answer as ClassCompetitionTotals
  // The ban takes Eve out of the class table and the competition alike, and Dan moves up to the
  // first place.
  for (const table of [(await read('loslobos')).rows, dailyWeekly]) expect(table.map(row => row.username).sort()).toEqual(['Dan', 'Fay'])
  expect((await profile(dan!)).class_rank).toBe(1)
})

it('tells which events a player has won, and how many likes they got', async () => {
  const gus = await server.player('Gus')
  const hal = await server.player('Hal')
  await upload(gus, 1, 5)
  const comment = { id: 'cw-1', spanish: 'la llave', english: 'the key', type: 'commonWords', title: 'A tip', comment: 'Sing it' }
  const own = (await gus.ask('create-comment', { ...comment, beast: 'wolf', class_name: '' })).answer
  // Gus likes his own comment too, yet the profile below counts one like: only Hal's.
  for (const player of [hal, gus]) await player.ask('like-comment', { id: own })
  const weekly = { shouldDoWeekly: true, correct: 900_000, incorrect: 0, shouldDoClass: false, dailyTotal: 0, weeklyTotal: 0 }
  // Each round hands in a total, then moves the clock on a week, so that the event is over when
  // the profile is read.
  for (let week = 0; week < 4; week++) {
    await gus.ask('submit-total-correct', weekly)
    server.context.clock.advance(7 * DAY)
    await profile(gus)
  }
  // One week in four counts right answers.
  expect(await profile(gus)).toMatchObject({ likes: 1, weekly_event_wins: 1 })
  // Deleting frees the name. Whoever takes it next starts with no likes and no wins.
  await gus.ask('delete-user', { username: 'Gus' })
  const other = await server.player('Gus')
  await upload(other, 1, 5)
  expect(await profile(other)).toMatchObject({ likes: 0, weekly_event_wins: 0 })
})
