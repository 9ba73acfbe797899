/*
 * Plays weekly and monthly events through the requests of a test server: submitting totals,
 * reading rankings and results, and crossing from one period into the next. All tests share one
 * server and its clock, which they only move forward, so each begins at the time where the one
 * before has stopped. goTo jumps to a period with the wanted event, and answer unwraps what a
 * request brings.
 */
import { after, before, it } from 'node:test'
import { expect } from 'expect'
import { DAY, MINUTE } from '../../src/rules/clock'
import type { WeeklyEvent } from '../../src/rules/contests/rankingRecords'
import { settle } from '../arena/ratings'
import { monthlyRowOf, weeklyTypeOf } from '../calendar/events'
import { monthOf, type Period, weekOf } from '../calendar/periods'
import { startTestServer, type TestPlayer, type TestServer } from '../testServer'

let server: TestServer
before(async () => {
  server = await startTestServer()
})
after(() => server.stop())

/** Moves the clock to the middle of the next period that the condition holds for. */
function goTo(periodOf: (now: number) => Period, fits: (period: Period) => boolean): Period {
  // The search begins with the period after the running one, so the clock can't be sent back, and
  // a second call for the same event finds a fresh period. The middle keeps the test far from both
  // edges.
  const { clock } = server.context
  let period = periodOf(periodOf(clock.now()).end)
  while (!fits(period)) period = periodOf(period.end)
  clock.advance((period.start + period.end) / 2 - clock.now())
  return period
}
/**
 * The cast checks nothing: a refused request shows up only in the expectations that follow.
 */
const answer = async <Answer>(player: TestPlayer, name: string, body?: object) => (await player.ask(name, body)).answer as Answer
const totals = { shouldDoWeekly: true, incorrect: 5, shouldDoClass: true, dailyTotal: 100 }

it('has a new week the moment the old one ends', async () => {
  const player = await server.player('Ann')
  const [event] = await answer<[WeeklyEvent]>(player, 'get-weekly-event')
  server.context.clock.advance(Number(event.date_cron_ends) - server.context.clock.now())
  const [next, previous] = await answer<[WeeklyEvent, WeeklyEvent]>(player, 'get-weekly-event')
  expect(previous).toEqual(event)
  expect(Number(next.date_cron_ends)).toBeGreaterThan(server.context.clock.now())
})

it('has the next season for clocks that are some minutes ahead', async () => {
  const player = await server.player('Bee')
  const { clock } = server.context
  // Four minutes before the month ends the answer already names the end of the next one. A day
  // later is surely in that next month, so monthOf finds it from there.
  clock.advance(monthOf(clock.now()).end - 4 * MINUTE - clock.now())
  const { end_date } = await answer<{ end_date: number }>(player, 'get-brightway-season')
  expect(end_date).toBe(monthOf(clock.now() + DAY).end)
})

it('ranks the largest total of a player, and shows the results once the week is over', async () => {
  const player = await server.player('Bea')
  const week = goTo(weekOf, period => weeklyTypeOf(period) === 'totalCorrect')
  const correct = 90_000
  await player.ask('submit-total-correct', { ...totals, correct, weeklyTotal: correct })
  // The smaller totals change nothing: 3 leaves the week at 90,000, and 1 leaves the day at 100.
  // The answer tells the game what is kept.
  expect(await answer(player, 'submit-total-correct', { ...totals, correct: 3, weeklyTotal: 3, dailyTotal: 1 })).toEqual({
    dailyTotal: 100,
    weeklyTotal: correct,
  })
  const rows = await answer<{ rank: number }[]>(player, 'get-weekly-event-rankings', { type: 'totalCorrect' })
  expect(rows[0]).toMatchObject({ username: 'Bea', correct, incorrect: 5 })
  expect(rows.length).toBeGreaterThan(50)
  // Ranks run 1, 2, 3 without gaps or shared places.
  expect(rows.map(({ rank }) => rank)).toEqual(rows.map((_, place) => place + 1))
  expect(await answer(player, 'get-ranks', { username: 'Bea' })).toMatchObject({ weeklyEventRank: { rank: 1, reward: 100 } })

  server.context.clock.advance(week.end - server.context.clock.now())
  const results = await answer<{ top_ten: string; next_season_end: number }>(player, 'get-last-weeks-results')
  // The end of a week is the first moment of the next, so weekOf(week.end) is the week now
  // running.
  expect(results).toMatchObject({ type: 'totalCorrect', date_beginning: week.start, next_season_end: weekOf(week.end).end })
  // An empty object matches any row, but the length must fit: exactly ten rows, with Bea in front.
  expect(JSON.parse(results.top_ten)).toMatchObject([{ username: 'Bea', correct }, ...Array(9).fill({})])

  // The place in the finished week is still told after its end.
  expect(await answer(player, 'get-ranks', { username: 'Bea' })).toMatchObject({ weeklyEventRank: { rank: 1, reward: 100 } })

  // Last week's total, from a game that has not heard of the new event.
  const late = await answer(player, 'submit-total-correct', { ...totals, correct, weeklyTotal: correct, dailyTotal: 0 })
  expect(late).toEqual({ dailyTotal: 0, weeklyTotal: 0 })
})

it('counts for the running month what the game counts, and nothing else', async () => {
  const player = await server.player('Cleo')
  const submit = async (type: string, amount: number) => (await player.ask('update-monthly-leaderboard', { type, amount })).status
  goTo(monthOf, period => monthlyRowOf(period).type === 'correctCup')
  // The 5 is accepted, but the board below still shows 70,000: the larger total is kept, they
  // aren't added. battlesWon isn't the event of this month, hence 409.
  expect([await submit('correctCup', 70_000), await submit('correctCup', 5), await submit('battlesWon', 9)]).toEqual([200, 200, 409])
  expect(await submit('correctCup', -1)).toBe(400)
  const board = await answer<{ currentMonth: object[] }>(player, 'get-monthly-event-leaderboard')
  expect(board.currentMonth[0]).toMatchObject({ username: 'Cleo', m_questions_answered_correctly: 70_000 })
  // Of equals the better one of the arena stands in front, and without battles there the first to score.
  const [dee] = await server.known('Dee')
  await dee!.ask('update-monthly-leaderboard', { type: 'correctCup', amount: 70_000 })
  const firstTwo = async () => {
    const { currentMonth } = await answer<{ currentMonth: { username: string }[] }>(player, 'get-monthly-event-leaderboard')
    return currentMonth.slice(0, 2).map(({ username }) => username)
  }
  // Both have 70,000 and no battles, so the earlier time of scoring decides.
  expect(await firstTwo()).toEqual(['Cleo', 'Dee'])
  const { store, clock } = server.context
  // The won battle gives Dee a rating in the global arena, which a month compares before the time.
  await settle(store, { language: 'Spanish', arena: 'global', winner: 'dee', loser: 'marisol88', now: clock.now() })
  expect(await firstTwo()).toEqual(['Dee', 'Cleo'])

  // It may come with the totals of the day and the week.
  const both = { ...totals, correct: 1, weeklyTotal: 1, month: { type: 'correctCup', amount: 80_000 } }
  expect(await answer(player, 'submit-total-correct', both)).toMatchObject({ isRanked: true })
  // 80,000 against 70,000: the rating only matters between equal scores.
  expect(await firstTwo()).toEqual(['Cleo', 'Dee'])

  const likes = goTo(monthOf, period => monthlyRowOf(period).type === 'likes')
  // The same body in a month of likes: its correctCup total no longer belongs to the running
  // event.
  expect(await answer(player, 'submit-total-correct', both)).toMatchObject({ isRanked: false })
  // Here the type does fit the month, and is refused all the same: likes aren't taken as a total
  // from the game.
  expect(await submit('likes', 70_000)).toBe(409)
  server.context.clock.advance(likes.end - server.context.clock.now())
  const results = await answer<{ top_ten: string }>(player, 'get-last-months-results')
  // No likes were accepted from a player in these tests, so simulated players fill the ten rows.
  expect(JSON.parse(results.top_ten)).toHaveLength(10)
})

it('gives simulated players’ names to nobody', async () => {
  const account = await server.account()
  // Refused as a new name, yet reported as existing, whatever the case of its letters.
  expect((await account.ask('new-user', { username: 'marisol88' })).status).toBe(401)
  expect((await server.request('does-user-exist', { username: 'Marisol88' })).answer).toBe(true)
})
